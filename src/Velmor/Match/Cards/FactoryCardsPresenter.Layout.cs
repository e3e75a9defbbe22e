/*
 * Opens the row of factory cards, captions it, and sends the taken card to the mat. Open must run
 * before cards are made, since it sets cardSize and allows a new choice; OnDisabled later releases
 * the darkness and what was put aside.
 */
namespace Velmor.UI;

public sealed partial class FactoryCardsPresenter
{
    /// <summary>Kept free at both sides of the row.</summary>
    const float Sides = 38, SidesOnPhone = 14;
    const float FlightSeconds = 0.5f;

    Vector2 cardSize;

    public static readonly Template<FactoryCardsPresenter> Template = new(parent =>
    {
        var presenter = Skin.Group(parent, "FactoryCards").Add<FactoryCardsPresenter>();
        presenter.row = Skin.Group(presenter.Object, "Row").Place(new(0.5f), new(100), PlatformManager.IsMobile ? new(0, 22) : new(-18, 32));
        return presenter;
    });

    void Open(int cards)
    {
        (displayedCards, cardChoosen) = (true, false);
        Object.SetActive(true);
        bool isPhone = PlatformManager.IsMobile;
        cardSize = FactoryCardView.SizeFor(cards, isPhone ? Object.Rect.Width - 2 * SidesOnPhone : 960 - 2 * Sides);
        MapDarkness.Instance.Hold(this, [Hub.GetGameHexPresenter(Match.gameBoard.factory)]);
        aside.Take(Hub.playersFactions.Object);
        if (isPhone) BottomBar.Instance.AnimateToState(BottomBar.BottomBarState.Hidden, 0.25f);
    }

    void Caption(Func<(string, string)> words)
    {
        // One slip serves all captions; a new one is made only when the last is gone.
        cardSelectionInfo = cardSelectionInfo.Alive() ?? Slip.Make(Hub.slips, "FactoryCards");
        cardSelectionInfo.Sign.Sprite = SkinPictures.Get("FactoryCard");
        cardSelectionInfo.Say(words);
        cardSelectionInfo.Show();
    }

    /// <summary>The card leaves the row for its place on the mat, while the others go.</summary>
    void FlyToMat(SceneObject card)
    {
        if (Hub.matPlayer.factoryCardSlot is not { } slot) return;
        // Moved out of the row first, because Clear follows at once, hides this object and
        // destroys the row's children.
        card.Transform.SetParent(Object.Parent!.Transform);
        // Corners 0 and 2 lie opposite each other, so their mean is the middle of the slot.
        Vector3[] corners = slot.Rect.GetWorldCorners();
        card.Transform.TweenPosition((corners[0] + corners[2]) / 2, FlightSeconds).Ease(EaseKind.QuadInOut);
        // Clear no longer knows this card, so it destroys itself on arrival.
        card.Transform.TweenScale(0.3f, FlightSeconds).Ease(EaseKind.QuadInOut).Done(card.Destroy);
    }
}
