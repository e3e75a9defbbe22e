namespace Velmor.UI;

/// <summary>Which gains are taken without a question.</summary>
public class AutomaticGainPresenter : Component
{
    public void LoadPreferences() { }
    public void UpdateToggles() { }
    public void Close() => Object.SetActive(false);
}
