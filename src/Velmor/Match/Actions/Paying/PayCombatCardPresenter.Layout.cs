namespace Velmor.UI;

public sealed partial class PayCombatCardPresenter
{
    public static readonly Template<PayCombatCardPresenter> Template = new(parent => Skin.Group(parent, "PayCombatCard").Add<PayCombatCardPresenter>());

    protected override void Speak()
    {
        Slip.Sign.Sprite = SkinPictures.Get("CombatCard");
        Slip.Say(Texts.Count("Paying/PayCards", action.Amount), Ask("Paying/ClickCards"));
        Slip.More.DestroyChildren();
        for (int i = 0; i < action.Amount; i++) Skin.CostSlot(Slip.More, $"Slot{i}", "CombatCard", PlatformManager.IsMobile ? 36 : 30).IsDone = i < combatCards.Count;
    }
}
