namespace Velmor.GameLogic.Actions;

public class PayPopularity : PayAction
{
    public PayPopularity() : this(null) { }

    public PayPopularity(GameManager? gameManager) : base(gameManager, 0, 0, false, false) => payType = PayType.Popularity;

    public PayPopularity(GameManager? gameManager, short amount, short maxUpgradeLevel, bool payed, bool isEncounter) : base(gameManager, amount, maxUpgradeLevel, payed, isEncounter) => payType = PayType.Popularity;

    public override bool CanExecute() => throw new NotImplementedException();

    public override void Execute() => throw new NotImplementedException();

    public override int GetMissingResourceCount() => throw new NotImplementedException();

    public override LogInfo GetLogInfo() => throw new NotImplementedException();
}
