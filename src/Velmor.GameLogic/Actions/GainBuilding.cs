using System.Xml;

namespace Velmor.GameLogic.Actions;

public class GainBuilding : GainAction
{
    public Building? Structure { get; private set; }
    public GameHex? DeployField { get; private set; }

    public GainBuilding() : this(null) { }

    public GainBuilding(GameManager? gameManager) : base(gameManager, 0, 0, false, false, false) => gainType = GainType.Building;

    public GainBuilding(GameManager? gameManager, short amount, short maxLevelUpgrade, bool isEncounter) : base(gameManager, amount, maxLevelUpgrade, isEncounter, false, false) => gainType = GainType.Building;

    public bool CheckLogic(Building? structure, GameHex? hex) => throw new NotImplementedException();

    public bool SetStructureAndLocation(Building? structure, GameHex? hex) => throw new NotImplementedException();

    public override bool CanExecute() => throw new NotImplementedException();

    public override void Execute() => throw new NotImplementedException();

    public override void Clear() => throw new NotImplementedException();

    public override void ReadXml(XmlReader reader) => throw new NotImplementedException();

    public override void WriteXml(XmlWriter writer) => throw new NotImplementedException();

    public override bool GainAvaliable() => throw new NotImplementedException();

    public override bool IsMaxReached() => throw new NotImplementedException();

    public override LogInfo GetLogInfo() => throw new NotImplementedException();
}
