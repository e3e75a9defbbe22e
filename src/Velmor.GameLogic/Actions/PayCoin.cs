/*
 * Pays with the player's coins: Held passes reads and writes straight to player.Coins, so no
 * separate balance is kept here, and CreateMessage puts the amount and the encounter flag into the
 * message.
 */
using Velmor.Multiplayer.Messages;

namespace Velmor.GameLogic.Actions;

public class PayCoin : PayStat
{
    protected override int Held
    {
        get => player.Coins;
        set => player.Coins = value;
    }

    public PayCoin() : this(null) { }

    public PayCoin(GameManager? gameManager) : this(gameManager, 0, 0, false, false) { }

    public PayCoin(GameManager? gameManager, short amount, short maxUpgradeLevel, bool payed, bool isEncounter)
        : base(PayType.Coin, LogInfoType.PayCoin, gameManager, amount, maxUpgradeLevel, payed, isEncounter) { }

    protected override Message CreateMessage() => new PayCoinMessage(Amount, IsEncounter);
}
