namespace Velmor.UI;

/// <summary>A factory card as the fifth section of the mat: its own action above, the move of one unit below.</summary>
public sealed partial class FactoryMatPlayerSectionPresenter : MatPlayerSectionPresenter
{
    YesNoDialog? question;

    public FactoryCard? Card { get; private set; }

    internal void SetQuestion(YesNoDialog cannotPay) => question = cannotPay;

    /// <summary>Lays the card out. Its buttons stay the same while the card does.</summary>
    public void ShowCard(FactoryCard card)
    {
        if (Card?.CardId != card.CardId) LayOut(card);
        Card = card;
    }

    public override void UpdateSection(TopAction topAction, DownAction downAction, int numberOfWorkers, bool update)
    {
        (topActionPresenter.player, downActionPresenter.player) = (player, player);
        if (update) return;
        topActionPresenter.Reset();
        downActionPresenter.Reset();
    }
}
