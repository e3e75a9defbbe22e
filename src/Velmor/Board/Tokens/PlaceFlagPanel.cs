/*
 * Lets the player plant a flag on the attached hex. The button is locked while the panel opens or
 * closes and unlocked once it is fully shown; TokenSelected then places the token and hides the
 * panel. On mobile platforms FlagsPanelMobile is kept in step.
 */
namespace Velmor.UI;

/// <summary>Offers to plant a flag.</summary>
public partial class PlaceFlagPanel : TokenPanelPresenter
{
    public Button placeFlagButton = null!;
    public Label flagAmount = null!;
    FlagsPanelMobile? flagsPanelMobile;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        // Shows 0 when there is no master player or the faction has no tokens.
        flagAmount.Text = $"{GameController.GameManager.PlayerMaster?.matFaction.FactionTokens?.GetUnplacedTokensCount() ?? 0}";
        if (!PlatformManager.IsMobile) return;
        // Looked up at each enabling and may be null; on other platforms it is not looked up at
        // all.
        flagsPanelMobile = FlagsPanelMobile.Instance;
        flagsPanelMobile?.UpdateFlagsPanels();
    }

    public void ShowPanel(GameHexPresenter hex, UnitPresenter unit)
    {
        ExitPanelMobile();
        Offer(hex, unit);
    }

    public void AttachFlagsPanel(GameHexPresenter hex)
    {
        Attach(hex);
        Object.SetActive(true);
    }

    public void EnableRotateTowardsCamera(bool enable) => rotateTowardsCamera.Enabled = enable;

    public override void Hide()
    {
        // The trigger stays only while a mobile panel is in preview; with no mobile panel it is
        // hidden too.
        if (PlatformManager.IsMobile) HidePanelMobile(hideTrigger: flagsPanelMobile is not { isPreview: true });
        else HideTrigger();
    }

    protected override void PreShowTokenPanel() => placeFlagButton.Interactable = false;

    protected override void OnShowTokenPanelComplete()
    {
        base.OnShowTokenPanelComplete();
        placeFlagButton.Interactable = true;
        flagsPanelMobile?.UpdateFlagsPanels();
    }

    protected override void PreHideTokenPanel()
    {
        placeFlagButton.Interactable = false;
        flagsPanelMobile?.PreHideTokenPanel();
    }

    public void TokenSelected()
    {
        // The controller hears of it only if PlaceToken returned a token, but the panel hides
        // either way.
        if (attachedGameHex != null && GameController.GameManager.tokenManager.PlaceToken(attachedGameHex.GetGameHexLogic()) != null) tokensMenuController.TokenPlaced();
        Hide();
    }
}
