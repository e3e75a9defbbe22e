/*
 * Makes the card payment input as a named group under the given parent.
 */
namespace Velmor.UI;

public sealed partial class PayCombatCardPresenter
{
    public static readonly Template<PayCombatCardPresenter> Template = new(parent => Skin.Group(parent, "PayCombatCard").Add<PayCombatCardPresenter>());
}
