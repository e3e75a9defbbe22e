namespace Velmor.GameLogic.Actions;

public class PayCoin : PayAction
{
    public PayCoin() : this(null) { }

    public PayCoin(GameManager? gameManager) : base(gameManager, 0, 0, false, false) => payType = PayType.Coin;

    public PayCoin(GameManager? gameManager, short amount, short maxUpgradeLevel, bool payed, bool isEncounter) : base(gameManager, amount, maxUpgradeLevel, payed, isEncounter) => payType = PayType.Coin;

    public override bool CanExecute() => throw new NotImplementedException();

    public override void Execute() => throw new NotImplementedException();

    public override int GetMissingResourceCount() => throw new NotImplementedException();

    public override LogInfo GetLogInfo() => throw new NotImplementedException();
}
