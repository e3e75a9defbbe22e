namespace Velmor.UI;

/// <summary>Passes coins to another player.</summary>
public class PassCoinPresenter : Component
{
    public void Show() { }
    public void Show(Player chosenPlayer) { }
    public void Dismiss() { }
    public void OnUndo() { }
}
