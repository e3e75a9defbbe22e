using System.Xml;

namespace Velmor.GameLogic.Actions;

public class GainRecruit : GainAction
{
    public DownActionType TypeOfDownAction { get; private set; }
    public GainAction? Bonus { get; private set; }

    public GainRecruit() : this(null) { }

    public GainRecruit(GameManager? gameManager) : base(gameManager, 0, 0, false, false, false) => gainType = GainType.Recruit;

    public GainRecruit(GameManager? gameManager, short amount, short maxLevelUpgrade, bool isEncounter) : base(gameManager, amount, maxLevelUpgrade, isEncounter, false, false) => gainType = GainType.Recruit;

    public bool CheckLogic(DownActionType typeOfDownAction, GainAction? bonus) => throw new NotImplementedException();

    public bool SetSectionAndBonus(DownActionType typeOfDownAction, GainAction? bonus) => throw new NotImplementedException();

    public override bool CanExecute() => throw new NotImplementedException();

    public override void Execute() => throw new NotImplementedException();

    public override void Clear() => throw new NotImplementedException();

    public override void ReadXml(XmlReader reader) => throw new NotImplementedException();

    public override void WriteXml(XmlWriter writer) => throw new NotImplementedException();

    public override bool GainAvaliable() => throw new NotImplementedException();

    public override bool IsMaxReached() => throw new NotImplementedException();

    public override LogInfo GetLogInfo() => throw new NotImplementedException();
}
