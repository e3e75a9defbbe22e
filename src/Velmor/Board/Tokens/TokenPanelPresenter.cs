/*
 * Holds what token panels share: their controller, state, attached hex and initiator. Derived
 * panels hook into showing and hiding through the virtual methods.
 */
namespace Velmor.UI;

public enum TokenPanelState { Hidden, ShowAnimation, Visible, HideAnimation }

/// <summary>A sign over a piece that opens into a panel.</summary>
public abstract class TokenPanelPresenter : Component
{
    public TokensController tokensMenuController = null!;
    public TokenPanelState state;
    public GameHexPresenter? attachedGameHex;
    public UnitPresenter? initiator;

    public void Hide() { }
    public void ExitPanelMobile() { }
    protected virtual void PreShowTokenPanel() { }
    /// <summary>
    /// An override must call this, or the state does not become Visible.
    /// </summary>
    protected virtual void OnShowTokenPanelComplete() => state = TokenPanelState.Visible;
    protected virtual void PreHideTokenPanel() { }
}
