/*
 * Builds the card that tells what a faction can do: a head with emblem, names and stars, then the
 * faction ability, then four mech abilities. The template fills the fields that Show later writes
 * to, and leaves the card transparent and inactive until then. A vertical layout group stacks the
 * parts in the order in which they are made, so moving a call moves its part on the card.
 */
namespace Velmor.UI;

public sealed partial class PlayerDashboardPresenter
{
    const float Width = 300;

    /// <summary>Hidden, to the right of the players' strip.</summary>
    public static readonly Template<PlayerDashboardPresenter> Template = new(parent =>
    {
        SceneObject card = Skin.Panel(parent, "PlayerDashboard");
        card.Add<Canvas>().Order = CanvasOrder.HandOver + 1;   // the banner that waits for the next player leaves it readable
        (card.Rect.AnchorMin, card.Rect.AnchorMax, card.Rect.Pivot) = (new(0, 1), new(0, 1), new(0, 1));
        (card.Rect.SizeDelta, card.Rect.AnchoredPosition) = (new(Width, 100), new(202, -8));
        var column = card.Add<VerticalLayoutGroup>();
        (column.Padding, column.Spacing) = (new(12, 12, 10, 12), 7);
        column.ControlWidth = column.ControlHeight = column.ExpandWidth = true;
        // The height follows the content, so the 100 above is only a start; with the pivot at the
        // upper left the card grows downwards.
        card.Add<ContentSizeFitter>().Height = FitMode.Preferred;
        var board = card.Add<PlayerDashboardPresenter>();
        // Show raises the alpha but leaves pointer hits off, so the card does not get in the way
        // of the press that keeps it open.
        board.canvasGroup = card.Add<UiGroup>();
        (board.canvasGroup.Alpha, board.canvasGroup.TakesPointerHits) = (0, false);
        board.MakeHead(Skin.Group(card, "Head").Sized(-1, 48));
        board.factionAbilityTitle = Skin.Title(card, "AbilityName");
        (board.factionAbilityTitle.Align, board.factionAbilityTitle.Size, board.factionAbilityTitle.UpperCase) = (Alignment.MiddleLeft, 14, true);
        board.factionAbilityDescription = Skin.Text(card, "Ability", size: 11.5f);
        // The arrays need their length before MakeAbility writes into them by index.
        // UpdateAbilities loops over the same length.
        board.mechAbilityIcons = new Image[4];
        (board.mechAbilityTitles, board.mechAbilityDescriptions) = (new Label[4], new Label[4]);
        for (int i = 0; i < 4; i++) board.MakeAbility(card, i);
        card.SetActive(false);
        return board;
    });

    void MakeHead(SceneObject head)
    {
        logoSprite = Skin.Picture(head, "Emblem").Place(new(0, 0.5f), new(42), new(22, 0));
        factionName = Skin.Title(head, "Faction").Place(new(0, 1), new(140, 22), new(124, -12));
        (factionName.Align, factionName.Wrap) = (Alignment.MiddleLeft, false);
        playerName = Skin.Text(head, "Player").Place(new(0, 0), new(140, 18), new(124, 12));
        (playerName.Rich, playerName.Wrap, playerName.AutoSize) = (false, false, (8, 12));
        matType = Skin.Text(head, "Mat").Place(new(1, 0), new(96, 18), new(-48, 12));
        (matType.Align, matType.Color) = (Alignment.MiddleRight, Palette.Faded);
        // Star centres run from -76 to -6, measured from the right edge, in steps of 14.
        stars = [.. Enumerable.Range(0, 6).Select(i => Skin.Picture(head, "Star", "StarUnlocked").Place(new(1, 1), new(13), new(-76 + i * 14, -12)))];
    }

    void MakeAbility(SceneObject card, int ability)
    {
        SceneObject row = Skin.Row(card, $"MechAbility{ability}", 9, Alignment.UpperLeft);
        mechAbilityIcons[ability] = Skin.Picture(row, "Sign");
        mechAbilityIcons[ability].Object.KeepWidth(28, 28);
        SceneObject texts = Skin.Column(row, "Texts", 1);
        // The card's 300 less 24 for its side padding and 37 for the sign (28) and the gap (9)
        // leaves 239 for the texts.
        texts.KeepWidth(Width - 24 - 37);
        Label title = mechAbilityTitles[ability] = Skin.Title(texts, "Name");
        (title.Align, title.Size) = (Alignment.MiddleLeft, 13);
        mechAbilityDescriptions[ability] = Skin.Text(texts, "Text", size: 11);
    }
}
