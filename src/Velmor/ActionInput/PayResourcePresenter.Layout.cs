/*
 * Makes the resource payment input as a named group under the given parent.
 */
namespace Velmor.UI;

public sealed partial class PayResourcePresenter
{
    public static readonly Template<PayResourcePresenter> Template = new(parent => Skin.Group(parent, "PayResource").Add<PayResourcePresenter>());
}
