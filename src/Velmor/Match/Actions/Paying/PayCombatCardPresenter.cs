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
        if (!HasChoice && !EachClickIsExplained) AnswerByItself(PayFirst);
    }

    /// <summary>Which cards are paid makes a difference.</summary>
    bool HasChoice
    {
        get
        {
            List<CombatCard> hand = action.GetPlayer().combatCards;
            return hand.Count > action.Amount && hand.DistinctBy(card => card.CombatBonus).Count() > 1;
        }
    }

    void PayFirst()
    {
        foreach (CombatCard card in action.GetPlayer().combatCards.Take(action.Amount).ToArray()) OnCardPressed(card);
    }

    public void OnCardPressed(CombatCard card)
    {
        if (!IsOpen || combatCards.Contains(card)) return;
        combatCards.Add(card);
        Hand.LockCard(card);
        Speak();
        if (combatCards.Count < action.Amount || !action.SetCombatCards([.. combatCards])) return;
        OnActionEnded();
        // Whoever has given away the coins that are due beside the card cannot pay after all.
        if (GameController.GameManager.actionManager.GetLastPayAction() != null) OnEndActionConfirmClicked();
    }
}
