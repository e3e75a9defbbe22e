/*
 * Makes the produce input as a named group under the given parent.
 */
namespace Velmor.UI;

public sealed partial class ProducePresenter
{
    public static readonly Template<ProducePresenter> Template = new(parent => Skin.Group(parent, "Produce").Add<ProducePresenter>());
}
