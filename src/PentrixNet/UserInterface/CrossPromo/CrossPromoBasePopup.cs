/*
 * Gives pop-ups about other games a common way to close and, for those that show several games, a
 * grid of tiles. ReloadProducts keeps the products and lays them out, with FindPlace seeking room
 * for each tile. Changes of aspect or display mode set _needsUpdate, and OnLateFrame lays the kept
 * products out again, once however many changes came in. Tiles are handed Dismiss, which fades the
 * pop-up out, destroys it and reports the return.
 */
using PentrixNet.Analytics;
using PentrixNet.Foundation;
using PentrixNet.Network.RestApi;
using PentrixNet.Utils;

namespace PentrixNet.UserInterface;

/// <summary>A pop-up about the publisher's other games.</summary>
public abstract class CrossPromoBasePopup : Component
{
    const string ModuleName = "CrossPromoBasePopup";

    /// <summary>It fades out: a second press changes nothing.</summary>
    internal bool IsLeaving { get; private set; }
    protected ResponsivePopUp? ResponsivePopUp { get; private set; }

    protected override void OnCreated()
    {
        ResponsivePopUp = Object.Get<ResponsivePopUp>();
        // Logged but not fatal: Dismiss then destroys the pop-up without a fade.
        if (ResponsivePopUp == null) QuorLogger.Error(ModuleName, "Missing ResponsivePopUp behavior");
    }

    public virtual void Dismiss()
    {
        if (IsLeaving) return;
        // Set before the fade begins, because the object lives on until the fade ends and could be
        // dismissed again meanwhile.
        IsLeaving = true;
        // An inactive pop-up is not seen, so it is destroyed at once instead of waiting for a
        // fade.
        if (!Object.ActiveInHierarchy || ResponsivePopUp == null) Object.Destroy();
        else ResponsivePopUp._Fade(ResponsivePopUp.FadeType.Out, Object.Destroy);
    }

    /// <summary>The player is back where he was before he looked at other games.</summary>
    protected static void TellThatItIsClosed()
    {
        CoreApplication.Host?.LogBackFromCrossPromo();
        AnalyticsEvents.LogCrossPromoClosedEvent();
    }
}

/// <summary>Shows games as tiles of different sizes on a grid.</summary>
public abstract class BaseGroupOfProductPopup : CrossPromoBasePopup
{
    const int MostRows = 100;

    readonly List<TileContainer> _tilesUI = [];
    ShowcaseProduct[]? _products;
    bool _needsUpdate;

    // Set where the object is built.
    public RectTransform content = null!;
    public int nbColumns = 3, spacingX = 10, spacingY = 10;
    public Template<TileContainer> tileTemplate = new(TileContainer.Make);
    /// <summary>Seen when there is nothing to show.</summary>
    public SceneObject? emptyNotice;

    protected override void OnEnabled()
    {
        if (CoreApplication.Instance?.Preferences is not { } prefs) return;
        prefs.AspectDidChange += SetNeedsUpdate;
        prefs.InterfaceDisplayModeDidChange += SetNeedsUpdate;
    }

    protected override void OnDisabled()
    {
        if (CoreApplication.IsQuitting || !CoreApplication.HasInstance) return;
        CoreApplication.Instance!.Preferences.AspectDidChange -= SetNeedsUpdate;
        CoreApplication.Instance.Preferences.InterfaceDisplayModeDidChange -= SetNeedsUpdate;
    }

    void SetNeedsUpdate() => _needsUpdate = true;

    protected override void OnLateFrame()
    {
        // Before the first products arrive the flag simply stays set; the first layout clears it.
        if (_needsUpdate && _products != null) _ShowGroupOfProducts(_products);
    }

    public override void Dismiss()
    {
        // Has to be asked before the base call, which sets IsLeaving itself. Without this line a
        // second press would report the closing twice.
        if (IsLeaving) return;
        base.Dismiss();
        TellThatItIsClosed();
    }

    /// <param name="products">left out: those that are shown, laid out anew</param>
    public void ReloadProducts(ShowcaseProduct[]? products)
    {
        // With null and nothing kept from before, no layout takes place.
        _products = products ?? _products;
        if (_products != null) _ShowGroupOfProducts(_products);
    }

    protected virtual void _ShowGroupOfProducts(ShowcaseProduct[] products)
    {
        _needsUpdate = false;
        (content.AnchoredPosition, content.SizeDelta) = (default, default);
        // Tiles are made anew at each layout, so nothing outside should hold on to one.
        foreach (TileContainer tile in _tilesUI) tile.Object.Destroy();
        _tilesUI.Clear();
        emptyNotice?.SetActive(products.Length == 0);
        // What is left after the gaps is shared out and rounded down: a width of 320 with 3
        // columns and gaps of 10 gives (320 - 20) / 3 = 100.
        int cell = (int)((content.Width - spacingX * (nbColumns - 1)) / nbColumns);
        var taken = new bool[nbColumns, MostRows];
        foreach (ShowcaseProduct product in products)
        {
            // A product that fits nowhere, for instance one wider than the grid, is left out and
            // the rest go on.
            if (FindPlace(taken, product.Tile.Width, product.Tile.Height) is not { } place) continue;
            TileContainer tile = tileTemplate.Make(content.Object);
            _tilesUI.Add(tile);
            Area area = tile.Init(product, place.Column, place.Row, cell, spacingX, spacingY, Dismiss);
            // Takes the larger value because a small tile may land in a gap further up, which must
            // not shorten the content.
            content.SizeDelta = content.SizeDelta with { Y = MathF.Max(content.Height, area.Y + area.Height) };
        }
    }

    /// <summary>The first free place from above, and takes it.</summary>
    static (int Column, int Row)? FindPlace(bool[,] taken, int width, int height)
    {
        // Sizes come from a server.
        if (width < 1 || height < 1) return null;
        // Goes row by row, from left to right. In 3 columns a 2 x 2 tile takes (0, 0), a 1 x 1
        // then takes (2, 0), and a 2 x 1 finds no two free neighbours before (0, 2). A later 1 x 1
        // still fills the gap at (2, 1).
        for (int row = 0; row + height <= taken.GetLength(1); row++)
            for (int column = 0; column + width <= taken.GetLength(0); column++)
            {
                // A lazy query that runs once for the test and again for the marking. It yields
                // positions and does not read taken, so marking cells while going through it is no
                // problem.
                var cells = from x in Enumerable.Range(column, width) from y in Enumerable.Range(row, height) select (x, y);
                if (cells.Any(cell => taken[cell.x, cell.y])) continue;
                foreach ((int x, int y) in cells) taken[x, y] = true;
                return (column, row);
            }
        return null;
    }
}
