using System.Xml;

namespace Velmor.GameLogic.Actions;

public class GainProduce : GainAction
{
    public OrderedDictionary<GameHex, int> ResourceFields { get; } = [];
    public bool MillProduce { get; set; }
    public int FieldsLeftToProduce { get; private set; }

    public GainProduce() : this(null) { }

    public GainProduce(GameManager? gameManager) : base(gameManager, 0, 0, false, false, false) => gainType = GainType.Produce;

    public GainProduce(GameManager? gameManager, short amount, short maxLevelUpgrade, bool millProduce, bool isEncounter) : base(gameManager, amount, maxLevelUpgrade, isEncounter, false, false) => gainType = GainType.Produce;

    public bool CheckLogic(GameHex? hex, int amount) => throw new NotImplementedException();

    public bool CheckLogic(IReadOnlyDictionary<GameHex, int> fields) => throw new NotImplementedException();

    public bool ExecuteOnce(GameHex? hex, int amount) => throw new NotImplementedException();

    public bool ExecuteOnce() => throw new NotImplementedException();

    public bool AddResourceField(GameHex hex, int amount) => throw new NotImplementedException();

    public void SelectAction() => throw new NotImplementedException();

    public GameHex? GetCurrentField() => throw new NotImplementedException();

    public int GetCurrentAmount() => throw new NotImplementedException();

    public bool ContainsFieldToProduce() => throw new NotImplementedException();

    public override bool CanExecute() => throw new NotImplementedException();

    public override void Execute() => throw new NotImplementedException();

    public override void Upgrade() => throw new NotImplementedException();

    public override void Clear() => throw new NotImplementedException();

    public override void ReadXml(XmlReader reader) => throw new NotImplementedException();

    public override void WriteXml(XmlWriter writer) => throw new NotImplementedException();

    public override bool GainAvaliable() => throw new NotImplementedException();

    public override LogInfo GetLogInfo() => throw new NotImplementedException();
}
