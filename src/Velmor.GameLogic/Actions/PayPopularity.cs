/*
 * Pays with the player's popularity: Held passes reads and writes straight to player.Popularity,
 * so a payment shows there at once, and CreateMessage puts the amount and the encounter flag into
 * the message.
 */
using Velmor.Multiplayer.Messages;

namespace Velmor.GameLogic.Actions;

public class PayPopularity : PayStat
{
    protected override int Held
    {
        get => player.Popularity;
        set => player.Popularity = value;
    }

    public PayPopularity() : this(null) { }

    public PayPopularity(GameManager? gameManager) : this(gameManager, 0, 0, false, false) { }

    public PayPopularity(GameManager? gameManager, short amount, short maxUpgradeLevel, bool payed, bool isEncounter)
        : base(PayType.Popularity, LogInfoType.PayPopularity, gameManager, amount, maxUpgradeLevel, payed, isEncounter) { }

    protected override Message CreateMessage() => new PayPopularityMessage(Amount, IsEncounter);
}
