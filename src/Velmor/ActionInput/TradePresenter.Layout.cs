/*
 * Makes the trade input as a named group under the given parent.
 */
namespace Velmor.UI;

public sealed partial class TradePresenter
{
    public static readonly Template<TradePresenter> Template = new(parent => Skin.Group(parent, "Trade").Add<TradePresenter>());
}
