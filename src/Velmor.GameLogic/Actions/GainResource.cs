using System.Xml;

namespace Velmor.GameLogic.Actions;

public class GainResource : GainAction
{
    public ResourceType ResourceToGain { get; private set; }
    public GameHex? Position { get; private set; }

    public GainResource() : this(null) { }

    public GainResource(GameManager? gameManager) : base(gameManager, 0, 0, false, false, false) => gainType = GainType.Resource;

    public GainResource(GameManager? gameManager, ResourceType resourceToGain, short amount, short maxLevelUpgrade, bool isEncounter) : base(gameManager, amount, maxLevelUpgrade, isEncounter, false, false) => gainType = GainType.Resource;

    public bool CheckLogic(GameHex? hex) => throw new NotImplementedException();

    public bool SetDestinationAmount(GameHex? hex, short amount) => throw new NotImplementedException();

    public override bool CanExecute() => throw new NotImplementedException();

    public override void Execute() => throw new NotImplementedException();

    public override void Clear() => throw new NotImplementedException();

    public override void ReadXml(XmlReader reader) => throw new NotImplementedException();

    public override void WriteXml(XmlWriter writer) => throw new NotImplementedException();

    public override LogInfo GetLogInfo() => throw new NotImplementedException();
}
