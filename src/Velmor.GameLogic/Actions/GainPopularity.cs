using System.Xml;

namespace Velmor.GameLogic.Actions;

public class GainPopularity : GainAction
{
    public short AmountOfPopularity { get; private set; }

    public GainPopularity() : this(null) { }

    public GainPopularity(GameManager? gameManager) : base(gameManager, 0, 0, false, false, false) => gainType = GainType.Popularity;

    public GainPopularity(GameManager? gameManager, short amount, short maxLevelUpgrade, bool isEncounter, bool isRecruit, bool isBonusAction) : base(gameManager, amount, maxLevelUpgrade, isEncounter, isRecruit, isBonusAction) => gainType = GainType.Popularity;

    public bool SetPopularity(short amount) => throw new NotImplementedException();

    public bool CheckLogic(short amount) => throw new NotImplementedException();

    public override bool CanExecute() => throw new NotImplementedException();

    public override void Execute() => throw new NotImplementedException();

    public override void Clear() => throw new NotImplementedException();

    public override void ReadXml(XmlReader reader) => throw new NotImplementedException();

    public override void WriteXml(XmlWriter writer) => throw new NotImplementedException();

    public override bool GainAvaliable() => throw new NotImplementedException();

    public override LogInfo GetLogInfo() => throw new NotImplementedException();
}
