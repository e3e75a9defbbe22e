/*
 * Tells how a BuildPresenter is made: as a group under a given parent.
 */
namespace Velmor.UI;

public sealed partial class BuildPresenter
{
    public static readonly Template<BuildPresenter> Template = new(parent => Skin.Group(parent, "Build").Add<BuildPresenter>());
}
