namespace Velmor.UI;

/// <summary>Saves the match into a slot and loads it from one.</summary>
public class LoadSaveMenu : Component
{
    public void ActivateSaveLoadWindow(bool loadingGameMode) { }
    public void DeactivateSaveLoadWindow() { }
    public void OnResumeGameClicked() { }
    public void LoadGame(int slotId, bool crashPopupCall) { }
    public bool AutomaticSaveFileCanBeLoaded() => false;
    public void ReadSavedSlots() { }
}
