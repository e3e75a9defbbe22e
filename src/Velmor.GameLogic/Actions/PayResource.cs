/*
 * Checks, carries out, logs and stores a payment in resources. SetResources keeps a choice of
 * bundles only if CheckLogic accepts it; CanExecute puts the kept choice through the same test
 * again, and Execute then takes the pieces off the hexes without testing anything itself. A combat
 * card travels as a bundle of type combatCard, with the card itself in CardToPay, and is handed on
 * to a PayCombatCard step. The player has to be set before any of this, because the hexes, the
 * hand and the perk are all read through it.
 */
using System.Xml;
using Velmor.Multiplayer.Messages;

namespace Velmor.GameLogic.Actions;

/// <summary>
/// A cost in resources, taken from the hexes the player controls: of one kind, of any kinds, or each of a different kind.
/// Whoever has <see cref="AbilityPerk.Coercion"/> may put a combat card in the place of one piece.
/// </summary>
public class PayResource : PayAction
{
    public List<ResourceBundle> ResourceBundles { get; private set; } = [];
    public ResourceType ResourceToPay { get; private set; }
    public bool AnyResource { get; private set; }
    public bool DifferentResources { get; private set; }
    public CombatCard? CardToPay { get; private set; }

    public PayResource() : this(null) { }

    public PayResource(GameManager? gameManager) : this(gameManager, default(ResourceType), 0, 0, false, false) { }

    public PayResource(GameManager? gameManager, ResourceType resourceToPay, short amount, short maxUpgradeLevel, bool payed, bool isEncounter)
        : base(gameManager, amount, maxUpgradeLevel, payed, isEncounter)
    {
        payType = PayType.Resource;
        ResourceToPay = resourceToPay;
    }

    /// <summary>
    /// Differs from the constructor above only in the type of the second argument: a ResourceType
    /// asks for that kind, a bool for any kind. ResourceToPay then holds a mere default, which the
    /// checks pass over because AnyResource is set.
    /// </summary>
    public PayResource(GameManager? gameManager, bool differentResources, short amount, short maxUpgradeLevel, bool payed, bool isEncounter)
        : this(gameManager, default(ResourceType), amount, maxUpgradeLevel, payed, isEncounter)
    {
        AnyResource = true;
        DifferentResources = differentResources;
    }

    bool CardsStandForResources => player.matFaction.factionPerk == AbilityPerk.Coercion;

    public override int GetMissingResourceCount()
    {
        // A card replaces one piece at most, however many are in the hand: with Amount 3, one
        // fitting piece and five cards, one piece is still missing.
        var cards = CardsStandForResources && player.GetCombatCardsCount() > 0 ? 1 : 0;
        var resources = player.Resources(false);
        // With DifferentResources a kind counts once, so four pieces of one kind and one of
        // another make 2, not 5.
        var held = DifferentResources ? resources.Values.Count(count => count > 0)
            : AnyResource ? resources.Values.Sum()
            : resources.GetValueOrDefault(ResourceToPay);
        return Math.Max(0, Amount - cards - held);
    }

    public bool CheckLogic(List<ResourceBundle>? bundles, CombatCard? card)
    {
        if (bundles == null)
            return false;
        var fields = player.OwnedFields(false);
        var taken = new Dictionary<(GameHex, ResourceType), int>();
        var total = 0;
        var cardUsed = false;
        foreach (var bundle in bundles)
        {
            // Asked before this bundle enters the tally, or its own kind would already count as a
            // repetition.
            if (DifferentResources && (bundle.amount != 1 || taken.Keys.Any(key => key.Item2 == bundle.resourceType)))
                return false;
            // What several bundles take from one hex has to lie there all together.
            var place = (bundle.gameHex, bundle.resourceType);
            // The running sum for this hex and kind: two bundles of 2 from a hex that holds 3 give
            // 2, then 4, and the second one is refused below.
            var amount = taken[place] = taken.GetValueOrDefault(place) + bundle.amount;
            if (bundle.resourceType == ResourceType.combatCard)
            {
                if (cardUsed || !CardsStandForResources || !CanPayWith(card))
                    return false;
                cardUsed = true;
                // The card counts as one piece whatever amount its bundle states, and the continue
                // spares it the tests for hex and kind.
                total++;
                continue;
            }
            if (!AnyResource && bundle.resourceType != ResourceToPay)
                return false;
            // A negative amount could otherwise offset too large a bundle and still bring the
            // total out right.
            if (bundle.amount < 0 || !fields.Contains(bundle.gameHex) || bundle.gameHex.resources.GetValueOrDefault(bundle.resourceType) < amount)
                return false;
            total += bundle.amount;
        }
        // Paying too much fails like paying too little; an empty list passes only for an amount of
        // 0.
        return total == Amount;
    }

    public bool SetResources(List<ResourceBundle>? bundles, CombatCard? card)
    {
        // A refused choice leaves the earlier one in place.
        if (!CheckLogic(bundles, card))
            return false;
        ResourceBundles = bundles!;
        CardToPay = card;
        return true;
    }

    /// <summary>
    /// Tests again because hexes and hand may have changed since the choice was made.
    /// </summary>
    public override bool CanExecute() => CheckLogic(ResourceBundles, CardToPay);

    public override void Execute()
    {
        Payed = true;
        // A card id of -1 tells the receiver that no card was used.
        if (gameManager.ReportsStepsOf(player))
            gameManager.OnActionSent(new PayResourceMessage(CardToPay?.CardId ?? -1, ResourceBundles));
        foreach (var bundle in ResourceBundles)
        {
            if (bundle.resourceType == ResourceType.combatCard)
                PayCard();
            else
                bundle.gameHex.resources[bundle.resourceType] -= bundle.amount;
            if (gameManager.ReplaysSteps())
                RaiseForReplay(bundle);
        }
    }

    public override void Clear()
    {
        base.Clear();
        // A new list instead of emptying the old one, which belongs to the caller of SetResources
        // and has also gone into the message.
        ResourceBundles = [];
        CardToPay = null;
    }

    public override LogInfo GetLogInfo()
    {
        var record = new PayResourceLogInfo(gameManager)
        {
            Type = LogInfoType.PayResource,
            IsEncounter = IsEncounter,
            PlayerAssigned = player.matFaction.faction,
        };
        // Adds up by kind, so 2 and 1 of the same kind from two hexes are logged as 3.
        foreach (var bundle in ResourceBundles)
            record.Resources[bundle.resourceType] = record.Resources.GetValueOrDefault(bundle.resourceType) + bundle.amount;
        return record;
    }

    public override void ReadXml(XmlReader reader)
    {
        base.ReadXml(reader);
        ResourceToPay = (ResourceType)reader.GetNumber("ResToPay");
        // A flag set by the constructor survives when the document lacks it; reading can only
        // switch these on.
        DifferentResources |= reader.Has("Diff");
        AnyResource |= reader.Has("Any");
        if (reader.Has("Card"))
        {
            // An unpaid card is looked up in the hand, so the player and the hand must be there
            // before this step is read. A card not found leaves CardToPay null.
            var id = reader.GetNumber("Card");
            // Once paid, the card is no longer in the hand.
            CardToPay = Payed ? new CombatCard(id) : player.combatCards.Find(card => card.CardId == id);
        }
        // Bundles are added to those already held, so the step has to be fresh or cleared before
        // reading.
        foreach (var child in reader.ReadChildren().Where(child => child.Name == "Bundle"))
        {
            var hex = child.ReadHex(gameManager) ?? throw new XmlException("A paid resource comes from no hex");
            ResourceBundles.Add(new(hex, (ResourceType)child.GetNumber("Type"), child.GetShort("Amount")));
        }
    }

    public override void WriteXml(XmlWriter writer)
    {
        base.WriteXml(writer);
        writer.WriteNumber("ResToPay", (int)ResourceToPay);
        writer.WriteFlag("Diff", DifferentResources);
        writer.WriteFlag("Any", AnyResource);
        if (CardToPay != null)
            writer.WriteNumber("Card", CardToPay.CardId);
        foreach (var bundle in ResourceBundles)
        {
            writer.WriteStartElement("Bundle");
            writer.WriteHex(bundle.gameHex);
            writer.WriteNumber("Type", (int)bundle.resourceType);
            writer.WriteNumber("Amount", bundle.amount);
            writer.WriteEndElement();
        }
    }

    /// <summary>The card has to be in the hand, but other devices do not know the hand of a player who is not theirs.</summary>
    bool CanPayWith(CombatCard? card)
    {
        // Online without a seat, a bot's hand is looked up only for a cost of one fixed kind; with
        // AnyResource the bot is treated like anyone else's player.
        var botOfThisServer = !AnyResource && gameManager.PlayerOwner == null && !player.IsHuman;
        // Offline the hand is looked up for everyone. Where it is not looked up, even a null card
        // passes, so PayCard has to cope with one.
        var trusted = gameManager.IsMultiplayer && player != gameManager.PlayerOwner && !botOfThisServer;
        return trusted || (card != null && player.combatCards.Contains(card));
    }

    void PayCard()
    {
        if (CardToPay != null)
        {
            // The separate step needs its player before it gets its card and runs.
            var payment = new PayCombatCard(gameManager, 1, 0, false, true);
            payment.SetPlayer(player);
            payment.SetCombatCards([CardToPay]);
            payment.Execute();
        }
        gameManager.SetAmountOfCombatCardsLeft();
    }

    void RaiseForReplay(ResourceBundle bundle)
    {
        // Set before the event is raised, so that whoever handles it already finds the mark on the
        // hex. The pieces have left the hex by then.
        bundle.gameHex.skipDownActionPresentationUpdate = true;
        gameManager.EnemyPayResouces(new EnemyPayResourceFromHexInfo
        {
            actionOwner = player.matFaction.faction,
            actionType = LogInfoType,
            fromEncounter = IsEncounter,
            gameHex = bundle.gameHex,
            resourceType = bundle.resourceType,
            amount = bundle.amount,
            allHexes = gameManager.PlayerCurrent!.OwnedFields(false),
        });
    }
}
