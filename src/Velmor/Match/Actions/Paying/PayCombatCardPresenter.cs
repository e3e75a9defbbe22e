namespace Velmor.UI;

/// <summary>Lets a person pay with cards of the hand. A card that was clicked is locked, so each is paid once.</summary>
public sealed partial class PayCombatCardPresenter : PaymentPresenter
{
    readonly List<CombatCard> combatCards = [];
    PayCombatCard action = null!;

    public override void ChangeLayoutForAction(BaseAction action)
    {
        this.action = (PayCombatCard)action;
        combatCards.Clear();
        Begin();
        Hand.Open(this.action.GetPlayer().combatCards);
        Hand.PayCardMode(OnCardPressed);
        Hand.FocusCards(true);
        Speak();
    }

    public void OnCardPressed(CombatCard card)
    {
        if (!IsOpen || combatCards.Contains(card)) return;
        combatCards.Add(card);
        Hand.LockCard(card);
        Speak();
        if (combatCards.Count == action.Amount && action.SetCombatCards([.. combatCards])) OnActionEnded();
    }
}
