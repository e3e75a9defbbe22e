/*
 * Shows the cards of the chosen deck as a grid and one of them large on request. Enabling the
 * album or choosing a tab runs ChangeView, which waits for the pictures and then lets ShowCards
 * build the cells. MaximizeCard puts a card on the stage over the shade, and Leaf moves on from
 * the one in shownLarge. Disabling removes the cards before the bundles are unloaded, since the
 * cells draw sprites from them.
 */
namespace Velmor.UI;

/// <summary>All cards of the game, a tab for each deck. A click shows one of them large.</summary>
public sealed partial class Album : Component
{
    const float GrowSeconds = 0.2f;

    readonly AlbumBundlesLoader bundlesLoader = new();
    Action leave = null!;
    Toggle[] toggles = [];
    Label unlockedCardsValue = null!;
    /// <summary>
    /// Stays null except on mobile, where AddArrows creates it.
    /// </summary>
    Label? itemIndexText;
    ScrollView albumScrollRect = null!;
    SceneObject grid = null!, blur = null!, presentation = null!;

    TabType currentTab = TabType.EncounterCards;
    IReadOnlyList<Sprite> sprites = [];
    /// <summary>
    /// Counted from 0 like the cells, while the card numbers start at 1.
    /// </summary>
    int shownLarge;

    /// <summary>
    /// The cast needs TabType and AlbumDeck.All in the same order; None has no deck and must not
    /// become the current tab.
    /// </summary>
    AlbumDeck Deck => AlbumDeck.All[(int)currentTab];
    /// <summary>
    /// A deck with pictures shows no more cards than sprites were read: 20 sprites for 28 cards
    /// give 20, and none before loading.
    /// </summary>
    int CardCount => Deck.HasPictures ? Math.Min(Deck.Count, sprites.Count) : Deck.Count;
    public bool CardIsMaximized => blur.ActiveInHierarchy;

    /// <summary>The large card leaves first.</summary>
    public void Close()
    {
        if (CardIsMaximized) MinimizeCard(true);
        else leave();
    }

    /// <summary>Does something only for a tab that has just been chosen.</summary>
    public void TabChanged(int id)
    {
        // Changed also fires for the tab being left, whose toggle is off by then.
        if (!toggles[id].IsOn || (TabType)id == currentTab) return;
        currentTab = (TabType)id;
        ChangeView();
        Play(SoundEnum.GuiShowHideMapMarkers);
    }

    void ChangeView()
    {
        grid.DestroyChildren();
        unlockedCardsValue.Text = "";
        StartRoutine(ShowWhenLoaded(currentTab));
    }

    /// <summary>Whoever has chosen another tab meanwhile sees that one.</summary>
    IEnumerator ShowWhenLoaded(TabType tab)
    {
        if (!bundlesLoader.SpritesLoaded(tab)) yield return bundlesLoader.LoadBundle(tab);
        if (tab == currentTab) ShowCards();
    }

    void ShowCards()
    {
        // Going to another tab and back during loading leaves two routines for the same tab; the
        // second must not add its cells to those of the first.
        grid.DestroyChildren();
        sprites = bundlesLoader.GetSprites(currentTab);
        int unlocked = Enumerable.Range(1, CardCount).Count(Deck.IsUnlocked);
        unlockedCardsValue.Text = $"{unlocked}/{CardCount}";
        Vector2 cell = Deck.Cell, pitch = cell + new Vector2(Gap);
        // Centres the columns; the last one needs no gap. Six cells of 150 with gaps of 6 take 930
        // of 932, so left is 1.
        float left = (GridWidth - Deck.Columns * pitch.X + Gap) / 2;
        for (int i = 0; i < CardCount; i++)
        {
            int id = i;
            SceneObject card = AlbumObject.Make(grid, i + 1, Deck, sprites.ElementAtOrDefault(i), () => MaximizeCard(id)).Object;
            // The remainder gives the column, the whole division the row: with six columns, i = 7
            // lands in column 1 of row 1.
            card.At(left + i % Deck.Columns * pitch.X, i / Deck.Columns * pitch.Y, cell.X, cell.Y);
            if (!Deck.HasPictures) AddSmallMat(card, (PlayerMatType)i);
        }
        // The rows are rounded up: 13 cards in six columns make 18 / 6 = 3 rows.
        grid.Sized(GridWidth, (CardCount + Deck.Columns - 1) / Deck.Columns * pitch.Y - Gap);
        albumScrollRect.Position = new(0, 1);
    }

    static void AddSmallMat(SceneObject cell, PlayerMatType type)
    {
        SceneObject mat = LargeCard.Mat(cell, type, 0.46f);
        // The mat lies over the cell and would otherwise keep the click from its button.
        mat.Add<UiGroup>().TakesPointerHits = false;
        cell.Find("Number")?.SetActive(false);
    }

    public void MaximizeCard(int id)
    {
        if (id >= grid.Transform.ChildCount) return;   // the tab is still being read
        // Read before the shade is switched on, as it decides between the two sounds and whether
        // the card grows out of its cell.
        bool isOpen = CardIsMaximized;
        shownLarge = id;
        Play(isOpen ? SoundEnum.MenuHotSeatButton : SoundEnum.EncounterShow);
        blur.SetActive(true);
        presentation.DestroyChildren();
        SceneObject card = LargeCard.Make(presentation, currentTab, id + 1, sprites.ElementAtOrDefault(id));
        card.Add<UiGroup>().TakesPointerHits = false;   // a click anywhere closes it
        if (itemIndexText is { } index) index.Text = $"{id + 1}/{CardCount}";
        if (!isOpen && id < grid.Transform.ChildCount) GrowFrom(grid.Transform.GetChild(id), card);
    }

    static void GrowFrom(Transform cell, SceneObject card)
    {
        // Read before shrinking, because some cards have a scale of their own, such as 1.8 for the
        // factory cards.
        float full = card.Transform.LocalScale.X;
        Vector2 place = card.Rect.AnchoredPosition;   // stays right in a window of another size
        Vector3[] corners = cell.Object.Rect.GetWorldCorners();
        card.Transform.LocalScale = new(full * 0.25f, full * 0.25f, 1);
        // Corners 0 and 2 lie opposite each other, so their mean is the centre of the cell.
        card.Transform.Position = (corners[0] + corners[2]) / 2;
        card.Transform.TweenScale(full, GrowSeconds).Ease(EaseKind.CubicOut);
        card.Rect.TweenAnchoredPosition(place, GrowSeconds).Ease(EaseKind.CubicOut);
    }

    /// <summary>
    /// Adding CardCount keeps the sum from going below zero: with 10 cards, back from 0 gives 9 and
    /// on from 9 gives 0.
    /// </summary>
    void Leaf(int by) => MaximizeCard((shownLarge + by + CardCount) % CardCount);

    public void MinimizeCard(bool sound)
    {
        if (sound) Play(SoundEnum.EncounterShow);
        blur.SetActive(false);
        presentation.DestroyChildren();
    }

    protected override void OnEnabled() => ChangeView();

    protected override void OnDisabled()
    {
        MinimizeCard(false);
        grid.DestroyChildren();
        bundlesLoader.Clear();
    }

    static void Play(SoundEnum sound) => ButtonsSFXManager.Instance.PlaySound(sound);
}
