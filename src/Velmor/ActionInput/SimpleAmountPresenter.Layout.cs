namespace Velmor.UI;

public sealed partial class SimpleAmountPresenter
{
    public static readonly Template<SimpleAmountPresenter> Template = new(parent => Skin.Group(parent, "SimpleAmount").Add<SimpleAmountPresenter>());
}
