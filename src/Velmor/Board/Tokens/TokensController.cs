namespace Velmor.UI;

/// <summary>Offers to place a flag or a trap, or to arm a trap again, over the piece that moved.</summary>
public class TokensController : Component
{
    public delegate void PlaceToken();
    public static event PlaceToken? OnTokenPlaced;

    public SceneObject placeTrapGroup = null!, placeFlagGroup = null!;
    public PlaceFlagPanel flagsPanel = null!;
    public PlaceTrapPanel trapsPanel = null!;
    public ArmTrapPanel armTrapPanel = null!;
    public TrapTriggered trapAnimation = null!;
    public Unit? unitBeforeMove;

    public void ShowTokensPresenter(Unit? unit, bool show) { }
    public void HidePanels() { }
    public void TokenPlaced() { }
    public void ArmTrap(Unit unit) { }
    public void OnUndo() { }
    public void AfterGameLoad() { }
    public void SetActive(bool active) => Object.SetActive(active);
    public void Clear() { }
}
