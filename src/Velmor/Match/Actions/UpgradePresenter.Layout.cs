/*
 * Holds the template that builds this presenter on a skinned group.
 */
namespace Velmor.UI;

public sealed partial class UpgradePresenter
{
    public static readonly Template<UpgradePresenter> Template = new(parent => Skin.Group(parent, "Upgrade").Add<UpgradePresenter>());
}
