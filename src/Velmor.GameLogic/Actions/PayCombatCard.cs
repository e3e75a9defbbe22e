/*
 * Pays by giving up combat cards chosen beforehand. SetCombatCards accepts a selection only if its
 * size equals Amount, CanExecute checks that again, and Execute moves the cards from the player to
 * the used ones and marks the step as paid. Clear drops both the mark and the selection.
 */
using System.Xml;
using Velmor.Multiplayer.Messages;

namespace Velmor.GameLogic.Actions;

public class PayCombatCard : PayAction
{
    /// <summary>The card stands for a resource: the payment in resources tells the others of it.</summary>
    bool payAsResource;

    public List<CombatCard> Payment { get; private set; } = [];

    public PayCombatCard() : this(null) { }

    public PayCombatCard(GameManager? gameManager) : this(gameManager, 0, 0, false, false) { }

    public PayCombatCard(GameManager? gameManager, short amount, short maxUpgradeLevel, bool payed, bool payAsResource)
        : base(gameManager, amount, maxUpgradeLevel, payed, false)
    {
        payType = PayType.CombatCard;
        this.payAsResource = payAsResource;
    }

    public override int GetMissingResourceCount() => Math.Max(0, Amount - player.GetCombatCardsCount());

    public bool CheckLogic(List<CombatCard>? cards) => cards != null && cards.Count == Amount;

    /// <summary>
    /// A refused selection leaves the earlier Payment in place. An accepted list is kept itself,
    /// not copied.
    /// </summary>
    public bool SetCombatCards(List<CombatCard>? cards)
    {
        if (!CheckLogic(cards))
            return false;
        Payment = cards!;
        return true;
    }

    /// <summary>
    /// An upgrade lowers Amount, so 2 chosen cards no longer fit once it drops to 1.
    /// </summary>
    public override bool CanExecute() => CheckLogic(Payment);

    public override void Execute()
    {
        foreach (var card in Payment)
        {
            player.RemoveCombatCard(card);
            gameManager.AddUsedCombatCard(card);
        }
        Payed = true;
        if (!payAsResource && gameManager.ReportsStepsOf(player))
            gameManager.OnActionSent(new PayCombatCardMessage(Payment));
    }

    public override void Clear()
    {
        base.Clear();
        Payment = [];
    }

    public override LogInfo GetLogInfo() => new PayNonboardResourceLogInfo(gameManager)
    {
        Type = LogInfoType.PayCombatCard,
        IsEncounter = IsEncounter,
        PlayerAssigned = player.matFaction.faction,
        Resource = payType,
        Amount = Amount,
    };

    /// <summary>
    /// The base call comes first because it sets Payed. Cards already paid have left the player's
    /// hand and are made from their ids; the others are looked up with the player.
    /// </summary>
    public override void ReadXml(XmlReader reader)
    {
        base.ReadXml(reader);
        payAsResource |= reader.Has("AsResource");
        foreach (var child in reader.ReadChildren())
            if (child.Name == "Cards")
                Payment = Payed ? CombatCard.FromIds(child.ReadNumbers()) : player.FindCombatCards(child.ReadNumbers());
    }

    public override void WriteXml(XmlWriter writer)
    {
        base.WriteXml(writer);
        writer.WriteFlag("AsResource", payAsResource);
        writer.WriteNumbers("Cards", Payment.Select(card => card.CardId));
    }
}
