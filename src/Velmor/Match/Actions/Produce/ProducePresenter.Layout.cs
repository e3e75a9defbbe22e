/*
 * Builds the presenter with its pool of production grids, and on phones the slip's controls for an
 * amount. The grids are made once, inactive, and know their presenter; OfferHexes later takes free
 * ones from the pool.
 */
namespace Velmor.UI;

public sealed partial class ProducePresenter
{
    /// <summary>Eight workers on eight hexes, and the mill.</summary>
    const int MostHexes = 9;

    Button produceButtonLess = null!, produceButtonMore = null!;
    Label produceCounterMobile = null!;

    public static readonly Template<ProducePresenter> Template = new(parent =>
    {
        var presenter = Skin.Group(parent, "Produce").Add<ProducePresenter>();
        presenter.GridClipboard = new SceneObject("ProductionGrids", ui: false);
        var grids = Enumerable.Range(0, MostHexes).Select(_ => ProductionGridPresenter.Template.Make(presenter.GridClipboard, active: false));
        // The query above makes grids anew each time it is run through, so it is stored as an
        // array before the loop uses it.
        presenter.productionGridsPool = [.. grids];
        foreach (ProductionGridPresenter grid in presenter.productionGridsPool) grid.producePresenter = presenter;
        return presenter;
    });

    /// <summary>Phones: how much the chosen hex produces.</summary>
    protected override void Furnish(SceneObject more)
    {
        // The three control fields stay null on the desktop, so code that touches them must run on
        // phones only.
        if (!PlatformManager.IsMobile) return;
        produceButtonLess = Skin.Plate(more, "Less", "Minus", 46, 42);
        produceCounterMobile = Skin.Text(more, "Counter", size: 18).Sized(46, 42);
        produceButtonMore = Skin.Plate(more, "More", "Plus", 46, 42);
        (produceCounterMobile.Font, produceCounterMobile.Color, produceCounterMobile.Align) = ("BodyBold", Palette.Ink, Alignment.MiddleCenter);
        produceButtonLess.Click.Bind(OnAmountDecreaseMobile);
        produceButtonMore.Click.Bind(OnAmountIncreaseMobile);
        Slip.CloseButton.Click.Bind(OnXClickedInProduceWindowMobile);
    }
}
