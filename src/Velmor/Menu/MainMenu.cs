namespace Velmor.UI;

/// <summary>The controller of the menu scene.</summary>
public class MainMenu : Component
{
    public static void AfterLoadingTheGame() { }
    public void LoadGame(string file) { }
    public void OnLoadSaveClosed() { }
}
