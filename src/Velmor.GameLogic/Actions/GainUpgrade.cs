using System.Xml;

namespace Velmor.GameLogic.Actions;

public class GainUpgrade : GainAction
{
    public GainAction? GainToUpgrade { get; private set; }
    public PayAction? PayToUpgrade { get; private set; }

    public GainUpgrade() : this(null) { }

    public GainUpgrade(GameManager? gameManager) : base(gameManager, 0, 0, false, false, false) => gainType = GainType.Upgrade;

    public GainUpgrade(GameManager? gameManager, short amount, short maxLevelUpgrade, bool isEncounter) : base(gameManager, amount, maxLevelUpgrade, isEncounter, false, false) => gainType = GainType.Upgrade;

    public bool CheckLogic(GainAction? gain, PayAction? pay) => throw new NotImplementedException();

    public bool SetPayAndGainActions(GainAction? gain, PayAction? pay) => throw new NotImplementedException();

    public override bool CanExecute() => throw new NotImplementedException();

    public override void Execute() => throw new NotImplementedException();

    public override void Clear() => throw new NotImplementedException();

    public override void ReadXml(XmlReader reader) => throw new NotImplementedException();

    public override void WriteXml(XmlWriter writer) => throw new NotImplementedException();

    public override bool GainAvaliable() => throw new NotImplementedException();

    public override bool IsMaxReached() => throw new NotImplementedException();

    public override LogInfo GetLogInfo() => throw new NotImplementedException();
}
