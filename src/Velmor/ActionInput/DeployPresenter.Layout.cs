/*
 * Makes the deploy input as a named group under the given parent.
 */
namespace Velmor.UI;

public sealed partial class DeployPresenter
{
    public static readonly Template<DeployPresenter> Template = new(parent => Skin.Group(parent, "Deploy").Add<DeployPresenter>());
}
