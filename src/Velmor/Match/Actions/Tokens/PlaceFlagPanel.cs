/*
 * Lets the player place a faction token on the attached hex and shows how many are unplaced.
 * ShowPanel offers the sign over a piece; a choice on the phone slip reaches TokenSelected through
 * Choose, which tries to place the token and then hides the sign.
 */
namespace Velmor.UI;

/// <summary>Offers to plant a flag.</summary>
public partial class PlaceFlagPanel : TokenPanelPresenter
{
    public Button placeFlagButton = null!;
    public Label flagAmount = null!;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        // Read again at each enabling; a missing player or token supply shows 0.
        flagAmount.Text = $"{GameController.GameManager.PlayerMaster?.matFaction.FactionTokens?.GetUnplacedTokensCount() ?? 0}";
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
        if (PlatformManager.IsMobile) HideAtOnce();
        else HideTrigger();
    }

    protected override void PreShowTokenPanel() => placeFlagButton.Interactable = false;

    protected override void OnShowTokenPanelComplete()
    {
        base.OnShowTokenPanelComplete();
        placeFlagButton.Interactable = true;
    }

    protected override void PreHideTokenPanel() => placeFlagButton.Interactable = false;
    protected override void Choose(int id) => TokenSelected();

    public void TokenSelected()
    {
        bool isPlaced = attachedGameHex != null && GameController.GameManager.tokenManager.PlaceToken(attachedGameHex.GetGameHexLogic()) != null;
        // The controller hears only of a token that was really placed, while Hide follows in
        // either case.
        if (isPlaced) tokensMenuController.TokenPlaced();
        Hide();
    }
}
