/// <summary>Shown while the game leaves for the menu or the showroom.</summary>
public class ExitScreenPresenter : Component
{
    public void Show(bool leavingMainScene) { }
    public void UpdateLeavingVendoriaTextVisibility(bool leavingMainScene) { }
    public void Hide() { }
}
