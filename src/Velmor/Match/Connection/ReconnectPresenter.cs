namespace Velmor.UI;

/// <summary>Tells that the game is being joined again.</summary>
public class ReconnectPresenter : Component
{
    public void ChangeActiveState() { }
    public void Activate() { }
    public void ShowError() { }
    public void Deactivate() { }
}
