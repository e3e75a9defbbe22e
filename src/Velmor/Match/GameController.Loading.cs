namespace Velmor.UI;

/// <summary>Every way in which another state of the match comes onto the board.</summary>
public sealed partial class GameController
{
    /// <summary>The screens of a running action are being opened again.</summary>
    public bool AdjustingPresenters { get; private set; }

    public void OnLoadingScreenStartButtonClicked(bool loadingSave) { }
    public void LoadGame(string filename) { }
    public void PrepareBeforeUndo() { }
    public void AfterUndo() { }
}
