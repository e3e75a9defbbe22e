/*
 * Creates the trade presenter with its pool of hex signs and, on phones, the buttons for the kinds
 * of goods.
 */
namespace Velmor.UI;

public sealed partial class TradePresenter
{
    /// <summary>As many hexes as there are workers.</summary>
    const int MostHexes = 8;

    /// <summary>
    /// Stays empty except on phones, so ChooseHex can loop over it everywhere.
    /// </summary>
    Plate[] resourceButtonsMobile = [];

    public static readonly Template<TradePresenter> Template = new(parent =>
    {
        var presenter = Skin.Group(parent, "Trade").Add<TradePresenter>();
        // The signs have a root of their own outside the presenter, so EnableVisuals can switch
        // them together.
        presenter.tradeButtonsMain = new SceneObject("TradeSigns", ui: false);
        // The signs are made once and reused by each trade; hexes beyond the eighth would get
        // none.
        for (int i = 0; i < MostHexes; i++) TradeButtonsPanel.Template.Make(presenter.tradeButtonsMain, active: false).tradePresenter = presenter;
        return presenter;
    });

    /// <summary>Phones: the kinds of goods for the chosen hex.</summary>
    protected override void Furnish(SceneObject more)
    {
        if (!PlatformManager.IsMobile) return;
        resourceButtonsMobile = [.. GameBoard.Goods.Select(good =>
        {
            Plate plate = Skin.Plate(more, $"{good}", TradeButtonsPanel.SignOf(good), 50, 42);
            plate.Click.Bind(() => ResourceSelectedMobile(good));
            return plate;
        })];
    }
}
