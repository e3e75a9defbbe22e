/*
 * Makes the enlist input as a named group under the given parent.
 */
namespace Velmor.UI;

public sealed partial class EnlistPresenter
{
    public static readonly Template<EnlistPresenter> Template = new(parent => Skin.Group(parent, "Enlist").Add<EnlistPresenter>());
}
