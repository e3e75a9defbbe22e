/*
 * Shows the penalty of the trap on the hex and, in TrapArmed, passes the piece to the tokens
 * controller before the sign goes. The hooks of the base class turn the button on only when the
 * opening has ended.
 */
namespace Velmor.UI;

/// <summary>Offers to arm a sprung trap again.</summary>
public partial class ArmTrapPanel : TokenPanelPresenter
{
    public Image currentTrapImage = null!;
    public Button armTrapButton = null!;
    public Sprite? coinsTrap, popularityTrap, powerTrap, cardsTrap;

    public void ShowPanel(GameHexPresenter hex, UnitPresenter unit)
    {
        // Without a trap token, or with another penalty, the picture stays as it is.
        currentTrapImage.Sprite = (hex.GetGameHexLogic().Token as TrapToken)?.Penalty switch
        {
            PayType.Coin => coinsTrap,
            PayType.Popularity => popularityTrap,
            PayType.Power => powerTrap,
            PayType.CombatCard => cardsTrap,
            _ => currentTrapImage.Sprite,
        };
        Offer(hex, unit);
    }

    public void AttachArmTrapPanel(GameHexPresenter hex) => Attach(hex);

    protected override void PreShowTokenPanel() => armTrapButton.Interactable = false;

    protected override void OnShowTokenPanelComplete()
    {
        base.OnShowTokenPanelComplete();
        armTrapButton.Interactable = true;
    }

    protected override void PreHideTokenPanel() => armTrapButton.Interactable = false;

    public void TrapArmed()
    {
        // If the piece no longer exists nothing is armed, but the sign is hidden all the same.
        if (initiator.Alive()?.UnitLogic is { } unit) tokensMenuController.ArmTrap(unit);
        if (PlatformManager.IsMobile) HideAtOnce();
        else HideTrigger();
    }
}
