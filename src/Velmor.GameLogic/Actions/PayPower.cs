/*
 * Pays a cost in power: PayStat does the checking, subtracting and logging, while this class tells
 * it where the player's power is kept and which message reports the payment.
 */
using Velmor.Multiplayer.Messages;

namespace Velmor.GameLogic.Actions;

public class PayPower : PayStat
{
    protected override int Held
    {
        get => player.Power;
        set => player.Power = value;
    }

    public PayPower() : this(null) { }

    public PayPower(GameManager? gameManager) : this(gameManager, 0, 0, false) { }

    public PayPower(GameManager? gameManager, short amount, short maxUpgradeLevel, bool payed)
        : base(PayType.Power, LogInfoType.PayPower, gameManager, amount, maxUpgradeLevel, payed, false) { }

    protected override Message CreateMessage() => new PayPowerMessage(Amount);
}
