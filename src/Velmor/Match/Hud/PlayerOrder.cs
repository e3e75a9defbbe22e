namespace Velmor.UI;

/// <summary>The strip of faction logos in turn order.</summary>
public class PlayerOrder : Component
{
    public Image[] logos = [];
    public SceneObject? actionLog;
    public bool blockPassCoins;

    public void UpdateStatus() { }
    public void LogoPressed(int id) { }
    public void LogoHovered(int id) { }
    public void LogoReleased(int id) { }
    public void HidePassCoinPresenter() { }
    public void OnUndo() { }
    public Image[] GetBasicLogos() => logos;
}
