namespace Velmor.GameLogic.Actions;

public class PayPower : PayAction
{
    public PayPower() : this(null) { }

    public PayPower(GameManager? gameManager) : base(gameManager, 0, 0, false, false) => payType = PayType.Power;

    public PayPower(GameManager? gameManager, short amount, short maxUpgradeLevel, bool payed) : base(gameManager, amount, maxUpgradeLevel, payed, false) => payType = PayType.Power;

    public override bool CanExecute() => throw new NotImplementedException();

    public override void Execute() => throw new NotImplementedException();

    public override int GetMissingResourceCount() => throw new NotImplementedException();

    public override LogInfo GetLogInfo() => throw new NotImplementedException();
}
