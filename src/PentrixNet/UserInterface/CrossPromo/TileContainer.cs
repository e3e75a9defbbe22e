/*
 * Draws one promoted game as a tile and handles the clicks on it. Make builds the parts, then Init
 * must be called to give the tile its product, its place and its texts and to start loading the
 * picture. The picture opens the details, while the button opens the shop, or the details too if
 * there is no shop address. The details replace the pop-up with the tiles, which is hidden
 * meanwhile and shown again on the way back.
 */
using PentrixNet.Analytics;
using PentrixNet.Foundation;
using PentrixNet.Network.RestApi;
using PentrixNet.Utils;
using Velmor;
using static PentrixNet.UserInterface.KitLook;
using NavAction = PentrixNet.Analytics.CROSSPROMO_SCREEN_DISPLAY.screen_previous_nav_action;
using ScreenName = PentrixNet.Analytics.CROSSPROMO_SCREEN_DISPLAY.screen_current;

namespace PentrixNet.UserInterface;

/// <summary>One game on the grid: its picture leads to more about it, its button to the shop.</summary>
public sealed class TileContainer : Component
{
    /// <summary>
    /// The picture leaves this strip free at the bottom and the button fills it, so both take their
    /// measure from here.
    /// </summary>
    const float ButtonHeight = 32;

    ShowcaseProduct? _product;
    Vector2 _cellPositionInGrid;
    Action? _closeDetailsAction;
    /// <summary>
    /// True once loading has come to an end, also when it failed and a default picture stands in. A
    /// failed picture is therefore not asked for again.
    /// </summary>
    bool hasPicture;

    // Set where the object is built.
    public Image Image = null!, ImageButton = null!;
    public Label TextButton = null!, NameLabel = null!;
    public SceneObject Loading = null!;
    public Color ComingSoonColor = Raised, PublishedColor = Brass;

    /// <returns>its place on the grid, from the upper left corner</returns>
    public Area Init(ShowcaseProduct product, int xCellPositionInGrid, int yCellPositionInGrid,
        int cellSizeInPixels, int xSpacing, int ySpacing, Action? closeDetailsAction)
    {
        (_product, _cellPositionInGrid, _closeDetailsAction) = (product, new(xCellPositionInGrid, yCellPositionInGrid), closeDetailsAction);
        NameLabel.Text = product.Name ?? "";
        Loading.SetActive(true);
        Image.Object.SetActive(false);
        bool isSoon = product.Status == ProductStatus.soon;
        ImageButton.Color = isSoon ? ComingSoonColor : PublishedColor;
        TextButton.Color = isSoon ? Faded : OnBrass;
        // A game that is still to come says so even if it has a shop address. Otherwise a missing
        // address gives "learnmore", the same test that TileButton_Clicked makes.
        TextButton.Text = KitLook.Text("CrossPromo.button." + (isSoon ? "comingsoon" : string.IsNullOrEmpty(product.ShopDigitalUrl) ? "learnmore" : "playnow"));

        // A cell is a fifth higher than wide, rounded down: 100 wide gives 120 high. With spacings
        // of 10, a tile of 2 by 2 cells at column 1, row 1 lies at 110, 130 and measures 210 by
        // 250, since it also covers the gaps between its cells.
        int height = cellSizeInPixels + (int)(cellSizeInPixels * 0.2f);
        var area = new Area(xCellPositionInGrid * (cellSizeInPixels + xSpacing), yCellPositionInGrid * (height + ySpacing),
            cellSizeInPixels * product.Tile.Width + xSpacing * (product.Tile.Width - 1), height * product.Tile.Height + ySpacing * (product.Tile.Height - 1));
        this.At(area.X, area.Y, area.Width, area.Height);
        LoadPicture();
        return area;
    }

    // Hiding the pop-up ends what was still being loaded.
    protected override void OnEnabled()
    {
        // _product is null until Init has run. After that, a tile that is shown again starts over
        // with a picture whose loading was cut short.
        if (_product != null && !hasPicture) LoadPicture();
    }

    void LoadPicture() => StartRoutine(CrossPromoCacheManager.LoadProductTileImage(_product!, Image, ShowPicture));

    void ShowPicture(bool isLoaded)
    {
        hasPicture = true;
        Loading.SetActive(false);
        // On success only the spinner goes away here; Image is left to the loader that was given
        // it.
        if (isLoaded) return;
        // Looks for a picture in the tile's own shape first, such as DefaultTile2x1, and takes the
        // square one if the kit has none.
        Image.Sprite = Picture($"DefaultTile{_product!.Tile.Width}x{_product.Tile.Height}") ?? Picture("DefaultTile1x1");
        Image.Object.SetActive(true);
    }

    public void TileImage_Clicked() => _ShowDetails(NavAction.click_tile);

    public void TileButton_Clicked()
    {
        if (string.IsNullOrEmpty(_product!.ShopDigitalUrl))
        {
            _ShowDetails(NavAction.click_learn_more);
            return;
        }
        AnalyticsEvents.LogCrossPromoRedirectedEvent(_product);
        WebPage.Open(_product.ShopDigitalUrl);
    }

    /// <summary>The pop-up with the tiles hides meanwhile. From the details one comes back to it, or closes both.</summary>
    void _ShowDetails(NavAction action)
    {
        // The tile must lie somewhere under such a pop-up, or the next check fails on null.
        var popup = Object.GetInParents<BaseGroupOfProductPopup>()!;
        // One of the two is still fading out: there would be no way back, or none out.
        if (popup.IsLeaving || Scenes.FindFirst<GameDetailsPopup>() != null) return;
        SceneObject group = popup.Object;
        group.SetActive(false);
        // Read before game_detail is logged, so that the way back can report the screen that was
        // left.
        ScreenName before = AnalyticsEvents.CurrentCrossPromoScreen ?? ScreenName.more_games;
        AnalyticsEvents.LogCrossPromoScreenDisplayEvent(ScreenName.game_detail, action, _product, _cellPositionInGrid);
        // The first action closes the details and then calls what Init was given, leaving the
        // tiles hidden. The second goes back: it shows the tiles, whose OnEnabled picks up
        // unfinished pictures, and then closes the details.
        GameDetailsPopup.InstantiateGameDetails(_product!, details =>
        {
            details.Dismiss();
            _closeDetailsAction?.Invoke();
        }, details =>
        {
            AnalyticsEvents.LogCrossPromoScreenDisplayEvent(before, NavAction.click_back, _product, _cellPositionInGrid);
            group.SetActive(true);
            details.Dismiss();
        });
    }

    internal static TileContainer Make(SceneObject parent)
    {
        SceneObject root = Skin.Group(parent, "Tile");
        var tile = root.Add<TileContainer>();
        SceneObject picture = Skin.Group(root, "Picture").Fill(bottom: ButtonHeight);
        picture.Add<Image>().Color = Raised;
        picture.Add<ClipRect>();
        var details = picture.Add<Button>();
        details.Tints = ControlTints.None;
        details.Click.Bind(tile.TileImage_Clicked);
        tile.Image = CoveringPicture.Make(picture);
        tile.Loading = Spinner(picture, 32, Faded).Object;
        // Darkens the lowest 30 of the picture behind the name. Flat takes no pointer hits, so the
        // strip itself does not keep clicks from the details button.
        Image shade = Flat(picture, "Shade", Ground with { A = 0.75f });
        shade.Rect.AnchorMin = default;
        shade.Rect.AnchorMax = new(1, 0);
        shade.Rect.OffsetMin = default;
        shade.Rect.OffsetMax = new(0, 30);
        tile.NameLabel = Write(shade.Object, "Name", size: 15, font: "BodyBold").Fill(9, 2, 8, 2);
        tile.NameLabel.AutoSize = (11, 15);   // narrow tiles

        SceneObject button = Skin.Group(root, "Button");
        button.Rect.AnchorMin = default;
        button.Rect.AnchorMax = new(1, 0);
        button.Rect.OffsetMin = default;
        button.Rect.OffsetMax = new(0, ButtonHeight);
        tile.ImageButton = button.Add<Image>();
        tile.TextButton = Write(button, "Label", size: 14, align: Alignment.MiddleCenter, font: "BodyBold").Fill(6, 1, 6, 2);
        button.Add<Button>().Click.Bind(tile.TileButton_Clicked);
        RoundOff(root, Ground);
        // The picture is clipped by its ClipRect, so a focus line outside its edge would not be
        // seen.
        details.Reachable(marksInside: true);
        button.Get<Button>()!.Reachable(marksInside: true);
        return tile;
    }
}
