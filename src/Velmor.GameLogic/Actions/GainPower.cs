using System.Xml;

namespace Velmor.GameLogic.Actions;

public class GainPower : GainAction
{
    public short AmountOfPower { get; private set; }

    public GainPower() : this(null) { }

    public GainPower(GameManager? gameManager) : base(gameManager, 0, 0, false, false, false) => gainType = GainType.Power;

    public GainPower(GameManager? gameManager, short amount, short maxLevelUpgrade, bool isEncounter, bool isRecruit, bool isBonusAction) : base(gameManager, amount, maxLevelUpgrade, isEncounter, isRecruit, isBonusAction) => gainType = GainType.Power;

    public bool SetPower(short amount) => throw new NotImplementedException();

    public bool CheckLogic(short amount) => throw new NotImplementedException();

    public override bool CanExecute() => throw new NotImplementedException();

    public override void Execute() => throw new NotImplementedException();

    public override void Clear() => throw new NotImplementedException();

    public override void ReadXml(XmlReader reader) => throw new NotImplementedException();

    public override void WriteXml(XmlWriter writer) => throw new NotImplementedException();

    public override bool GainAvaliable() => throw new NotImplementedException();

    public override LogInfo GetLogInfo() => throw new NotImplementedException();
}
