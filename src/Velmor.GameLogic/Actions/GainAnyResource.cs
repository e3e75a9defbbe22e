using System.Xml;

namespace Velmor.GameLogic.Actions;

public class GainAnyResource : GainAction
{
    public int ResourcesLeft { get; private set; }
    public List<OrderedDictionary<ResourceType, int>> Trade { get; } = [];
    public List<GameHex> SelectedFields { get; } = [];

    public GainAnyResource() : this(null) { }

    public GainAnyResource(GameManager? gameManager) : base(gameManager, 0, 0, false, false, false) => gainType = GainType.AnyResource;

    public GainAnyResource(GameManager? gameManager, short amount, short maxLevelUpgrade, bool isEncounter) : base(gameManager, amount, maxLevelUpgrade, isEncounter, false, false) => gainType = GainType.AnyResource;

    public bool CheckLogic(GameHex? hex, int amount, bool isEncounter) => throw new NotImplementedException();

    public bool AddResourceToField(ResourceType resource, GameHex? hex, int amount) => throw new NotImplementedException();

    public override bool CanExecute() => throw new NotImplementedException();

    public override void Execute() => throw new NotImplementedException();

    public override void Clear() => throw new NotImplementedException();

    public override void ReadXml(XmlReader reader) => throw new NotImplementedException();

    public override void WriteXml(XmlWriter writer) => throw new NotImplementedException();

    public override bool GainAvaliable() => throw new NotImplementedException();

    public override LogInfo GetLogInfo() => throw new NotImplementedException();
}
