/*
 * Builds the page of the album and fits the large card to the canvas. Make creates the tabs, the
 * counter, the scrolling grid and the dark shade with the stage for one large card, then hands the
 * page back hidden. Enabling it later loads the first tab. The fields filled here are the ones the
 * other half of the class works with.
 */
namespace Velmor.UI;

public sealed partial class Album
{
    const float Gap = 6, GridWidth = 932, Top = 54, Height = 478;

    public static Album Make(SceneObject canvas, Action leave)
    {
        Page page = Skin.Page(canvas, "Album", "MainMenu/Album");
        var album = page.Object.Add<Album>();
        album.leave = leave;
        page.BackButton.Click.Bind(album.Close);
        page.CanBeLow = true;
        SceneObject sheet = page.Sheet;
        Skin.Picture(sheet, "Line", "Separator").At(8, 47, 944, 3).KeepAspect = false;
        SceneObject tabs = Skin.Row(sheet, "Tabs", 2).At(288, 22, 520, 26);
        var group = tabs.Add<ToggleGroup>();
        // The toggles stand in the order of AlbumDeck.All, so the index of a toggle is also its
        // TabType.
        album.toggles = [.. AlbumDeck.All.Select(deck => Skin.Tab(tabs, deck.Name, "MainMenu/Album" + deck.Name, group))];
        // Switched on before the handlers are bound, so TabChanged does not run while the page is
        // being built.
        album.toggles[0].IsOn = true;
        for (int i = 0; i < album.toggles.Length; i++)
        {
            // A for loop has one variable for all rounds; without this copy every handler would
            // see the final value of i.
            int id = i;
            album.toggles[i].Changed.Bind(_ => album.TabChanged(id));
        }
        Skin.Picture(sheet, "CountSign", "Cards").At(860, 14, 22, 22).TakesPointerHits = false;
        album.unlockedCardsValue = Skin.Text(sheet, "Count", size: 14).At(888, 10, 66, 30);
        (album.unlockedCardsValue.Font, album.unlockedCardsValue.Color, album.unlockedCardsValue.Wrap) = ("BodyBold", Palette.Brass, false);

        album.albumScrollRect = Skin.List(sheet, "Cards").Growing(8, Top, 944, Height);
        album.grid = Skin.Group(album.albumScrollRect.Content, "Grid");
        album.blur = Skin.Shade(page.Object, "Large");
        // The shade is one large button, so a click beside the card closes it too.
        album.blur.Add<Button>().Click.Bind(() => album.MinimizeCard(true));
        album.blur.SetActive(false);
        album.presentation = Skin.Group(album.blur, "Stage").Place(new(0.5f), new(Page.Width, Page.Height));
        if (PlatformManager.IsMobile) album.AddArrows();
        page.Object.SetActive(false);
        return album;
    }

    /// <summary>On phones one leafs through the large cards.</summary>
    void AddArrows()
    {
        // The arrows hang on the shade and not on the stage, which is emptied for each new card
        // and scaled with the canvas.
        Skin.IconButton(blur, "Previous", "ArrowLeft").Place(new(0, 0.5f), new(44), new(32, 0)).Click.Bind(() => Leaf(-1));
        Skin.IconButton(blur, "Next", "ArrowRight").Place(new(1, 0.5f), new(44), new(-32, 0)).Click.Bind(() => Leaf(1));
        itemIndexText = Skin.Text(blur, "Index", size: 13).Place(new(1, 0), new(70, 20), new(-40, 16));
        (itemIndexText.Font, itemIndexText.Color, itemIndexText.Align) = ("BodyBold", Palette.Brass, Alignment.MiddleCenter);
    }

    /// <summary>Small canvases show the same card smaller.</summary>
    protected override void OnRectChanged()
    {
        // The tighter side decides: with half the page's width and its full height the scale is
        // 0.5.
        float scale = Math.Min(Rect.Width / Page.Width, Rect.Height / Page.Height);
        // The size can change before Make has created the stage.
        if (presentation.Alive() != null) presentation.Transform.LocalScale = new(scale, scale, 1);
    }
}
