/*
 * Builds the move input together with the exchange panel it refers to.
 */
namespace Velmor.UI;

public sealed partial class MovePresenter
{
    public static readonly Template<MovePresenter> Template = new(parent =>
    {
        var presenter = Skin.Group(parent, "Move").Add<MovePresenter>();
        // A sibling of the move group, not its child, so switching that group off leaves the panel
        // as it is.
        presenter.exchangePanel = Skin.Group(parent, "Exchange").Add<ExchangePanelPresenter>();
        return presenter;
    });
}
