/*
 * Settles the cost of an action when a message about its payment is executed on a match. Each
 * Execute looks for a pending payment of its own kind and does nothing without one. Coins,
 * popularity and power go through AcceptPayment, while combat cards and resources are first looked
 * up in this match and offered to the step. An accepted step is marked as paid before the action
 * manager prepares the next action.
 */
using Newtonsoft.Json;
using Velmor.GameLogic;
using Velmor.GameLogic.Actions;

namespace Velmor.Multiplayer.Messages;

public class PayCoinMessage(short amount, bool encounter) : Message, IExecutableMessage
{
    public short amount = amount;
    [JsonProperty(DefaultValueHandling = DefaultValueHandling.Ignore)]
    public bool encounter = encounter;

    public void Execute(GameManager gameManager) => gameManager.AcceptPayment<PayCoin>();
}

public class PayPopularityMessage(short amount, bool encounter) : Message, IExecutableMessage
{
    public short amount = amount;
    [JsonProperty(DefaultValueHandling = DefaultValueHandling.Ignore)]
    public bool encounter = encounter;

    public void Execute(GameManager gameManager) => gameManager.AcceptPayment<PayPopularity>();
}

public class PayPowerMessage(short amount) : Message, IExecutableMessage
{
    public short amount = amount;

    public void Execute(GameManager gameManager) => gameManager.AcceptPayment<PayPower>();
}

public class PayCombatCardMessage(IEnumerable<CombatCard> cards) : Message, IExecutableMessage
{
    /// <summary>
    /// Ids stand for the cards, so that Execute can find them in the hand of its own match's
    /// current player.
    /// </summary>
    public List<int>? cards = [.. cards.Select(card => card.CardId)];

    public void Execute(GameManager gameManager)
    {
        var player = gameManager.PlayerCurrent;
        var paid = player?.CardsInHand(cards);
        // The step must accept the cards before one leaves the hand, so a refusal takes none away.
        // The loop below relies on SetCombatCards refusing null.
        if (gameManager.PendingPayment<PayCombatCard>() is not { } step || !step.SetCombatCards(paid))
            return;
        foreach (var card in paid!)
            player!.RemoveCombatCard(card);
        step.SetPayed(true);
        gameManager.actionManager.PrepareNextAction();
    }
}

public class PayResourceMessage : Message, IExecutableMessage
{
    /// <summary>The combat card paid in place of a resource, or -1.</summary>
    public int cardToPay;
    /// <summary>
    /// The four lists run in parallel: bundles of 2 on (3, 4) and 1 on (5, 6) give posX [3, 5],
    /// posY [4, 6] and amounts [2, 1].
    /// </summary>
    public List<int>? posX;
    public List<int>? posY;
    public List<int>? types;
    public List<int>? amounts;

    public PayResourceMessage(int cardToPay, IReadOnlyCollection<ResourceBundle> bundles)
    {
        this.cardToPay = cardToPay;
        posX = [.. bundles.Select(bundle => bundle.gameHex.posX)];
        posY = [.. bundles.Select(bundle => bundle.gameHex.posY)];
        types = [.. bundles.Select(bundle => (int)bundle.resourceType)];
        amounts = [.. bundles.Select(bundle => bundle.amount)];
    }

    public void Execute(GameManager gameManager)
    {
        var step = gameManager.PendingPayment<PayResource>();
        var bundles = Bundles(gameManager);
        if (step == null || bundles == null)
            return;
        var card = cardToPay == -1 ? null : step.GetPlayer()?.combatCards.Find(held => held.CardId == cardToPay);
        // A null card means either that none was offered (-1) or that the named one is not in the
        // hand; only the second stops the payment.
        if ((cardToPay != -1 && card == null) || !step.SetResources(bundles, card))
            return;
        step.SetPayed(true);
        gameManager.actionManager.PrepareNextAction();
    }

    /// <summary>
    /// Null rejects the whole message, even for one bad entry; four empty lists give an empty
    /// result, which is still offered to the step.
    /// </summary>
    List<ResourceBundle>? Bundles(GameManager gameManager)
    {
        // A missing list has a null count, which differs from every number, so it is refused like
        // a list of another length.
        if (posX == null || posY?.Count != posX.Count || types?.Count != posX.Count || amounts?.Count != posX.Count)
            return null;
        var bundles = new List<ResourceBundle>();
        for (var i = 0; i < posX.Count; i++)
        {
            if (gameManager.HexAt(posX[i], posY[i]) is not { } hex || amounts[i] < 0)
                return null;
            bundles.Add(new ResourceBundle(hex, (ResourceType)types[i], amounts[i]));
        }
        return bundles;
    }
}

static class StatPayments
{
    /// <summary>A cost that needs no choice has been paid.</summary>
    public static void AcceptPayment<T>(this GameManager gameManager) where T : PayStat
    {
        if (gameManager.PendingPayment<T>() is not { } step)
            return;
        step.SetPayed(true);
        gameManager.actionManager.PrepareNextAction();
    }
}
