/*
 * Tells on the slip how many combat cards are due, and rebuilds its slots from combatCards at the
 * start and after each card, so with one of two cards chosen only the first slot is done.
 */
namespace Velmor.UI;

public sealed partial class PayCombatCardPresenter
{
    public static readonly Template<PayCombatCardPresenter> Template = new(parent => Skin.Group(parent, "PayCombatCard").Add<PayCombatCardPresenter>());

    protected override void Speak()
    {
        Slip.Sign.Sprite = SkinPictures.Get("CombatCard");
        Slip.Say(Texts.Count("Paying/PayCards", action.Amount), Ask("Paying/ClickCards"));
        Slip.More.DestroyChildren();
        float size = PlatformManager.IsMobile ? 36 : 30;
        for (int i = 0; i < action.Amount; i++) Skin.CostSlot(Slip.More, $"Slot{i}", "CombatCard", size).IsDone = i < combatCards.Count;
    }
}
