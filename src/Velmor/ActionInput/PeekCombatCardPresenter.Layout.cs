/*
 * Makes the input for peeking at cards as a named group under the given parent.
 */
namespace Velmor.UI;

public sealed partial class PeekCombatCardPresenter
{
    public static readonly Template<PeekCombatCardPresenter> Template = new(parent => Skin.Group(parent, "PeekCombatCard").Add<PeekCombatCardPresenter>());
}
