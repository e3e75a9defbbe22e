/*
 * Offers the trap tokens of a supply, where the index of a button, the index of a token and the id
 * given to TokenSelected are the same number. OnEnabled shows which traps are used up, the hooks
 * of the base class switch the buttons around the animation, and TokenSelected places the trap,
 * renews the count and hides the sign.
 */
namespace Velmor.UI;

/// <summary>Offers to lay one of the traps that are left.</summary>
public partial class PlaceTrapPanel : TokenPanelPresenter
{
    const float PlacedAlpha = 0.3f;

    /// <summary>One button per trap, in the order of the supply.</summary>
    public SceneObject buttons = null!;
    public Button coinTrap = null!, popularityTrap = null!, powerTrap = null!, combatCardTrap = null!;
    public Image coinTrapImage = null!, popularityTrapImage = null!, powerTrapImage = null!, combatCardTrapImage = null!;
    public Label tokenLeftAmount = null!;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        UpdateTokensLeft();
        // Only this faction passes, which the cast to TrapToken below relies on.
        if (PlayerCurrent?.matFaction is not { faction: Faction.Dovida, FactionTokens: { } supply }) return;
        for (int id = 0; id < supply.GetTokensCount(); id++)
        {
            if (ControlsOf(((TrapToken)supply.GetToken(id)).Penalty) is not var (button, image)) continue;
            bool isPlaced = supply.GetToken(id).IsTokenPlaced();
            // This only turns buttons off; free traps become usable when the opening has ended.
            if (isPlaced) button.Interactable = false;
            image.Color = image.Color with { A = isPlaced ? PlacedAlpha : 1 };
        }
    }

    (Button, Image)? ControlsOf(PayType penalty) => penalty switch
    {
        PayType.Coin => (coinTrap, coinTrapImage),
        PayType.Popularity => (popularityTrap, popularityTrapImage),
        PayType.Power => (powerTrap, powerTrapImage),
        PayType.CombatCard => (combatCardTrap, combatCardTrapImage),
        _ => null,
    };

    void UpdateTokensLeft() => tokenLeftAmount.Text = $"{PlayerCurrent?.matFaction.FactionTokens?.GetUnplacedTokensCount() ?? 0}";

    public void ShowTrapPanelIcon(GameHexPresenter hex, UnitPresenter unit)
    {
        // A repeated call for the same hex must not start the appearance again; a sign that is
        // already leaving is offered anew.
        if (!IsOfferedAt(hex)) Offer(hex, unit);
    }

    public void AttachTrapsPanel(GameHexPresenter hex) => Attach(hex);

    public override void Hide()
    {
        if (PlatformManager.IsMobile) HideAtOnce();
        else HideTrigger();
    }

    protected override void PreShowTokenPanel() => SwitchButtons(_ => false);

    protected override void OnShowTokenPanelComplete()
    {
        base.OnShowTokenPanelComplete();
        // Without a last moved unit or its supply, the buttons stay off, as PreShowTokenPanel left
        // them.
        if (GameController.GameManager.tokenManager.lastMovedUnit?.Owner.matFaction.FactionTokens is not { } supply) return;
        SwitchButtons(id => id < supply.GetTokensCount() && !supply.GetToken(id).IsTokenPlaced());
    }

    protected override void PreHideTokenPanel() => SwitchButtons(_ => false);

    void SwitchButtons(Func<int, bool> canBeUsed)
    {
        // The child index serves as token id, so the order of the children matters and each child
        // needs a Button.
        for (int id = 0; id < buttons.Transform.ChildCount; id++) buttons.Transform.GetChild(id).Object.Get<Button>()!.Interactable = canBeUsed(id);
    }

    protected override void Choose(int id) => TokenSelected(id);

    public void TokenSelected(int id)
    {
        bool isPlaced = attachedGameHex != null && GameController.GameManager.tokenManager.PlaceToken(attachedGameHex.GetGameHexLogic(), id) != null;
        UpdateTokensLeft();
        if (isPlaced) tokensMenuController.TokenPlaced();
        Hide();
    }
}
