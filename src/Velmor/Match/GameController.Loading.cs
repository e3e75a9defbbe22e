namespace Velmor.UI;

/// <summary>The names under which everybody puts another state of the match onto the board.</summary>
public sealed partial class GameController
{
    public MatchLoader loader = null!;

    /// <summary>The button of the loading screen.</summary>
    public void OnLoadingScreenStartButtonClicked(bool loadingSave) => loader.StartRoutine(AfterMapLoad(loadingSave, false));

    public IEnumerator AfterMapLoad(bool saveFileLoaded, bool undo) => loader.AfterMapLoad(saveFileLoaded, undo);

    /// <summary>Loads a save into the running scene. A save that cannot be read changes nothing.</summary>
    /// <returns>whether the match was loaded</returns>
    public bool LoadGame(string filename) => loader.Load(filename);

    public void ClearOnLoad() => loader.Clear();
    public void ResetButtonsAndContextAtLoad() => loader.ResetControls();
    public void PrepareBeforeUndo() => loader.PrepareBeforeUndo();
    public void AfterUndo() => loader.AfterUndo();
    public void CherryPickUpdateAfterLoadGame() => loader.CherryPickUpdateAfterLoadGame();

    public void ClearMarkers()
    {
        gameBoardPresenter.ClearMarkers();
        if (ActionLogInterpreter.IsSupported) ActionLogInterpreter.Instance.Clear();
    }

    public void ClearUnits() => gameBoardPresenter.ClearUnitPresenters();

    public static void CreateSaveFolderIfNotPresent() => Directory.CreateDirectory(Path.Combine(Folders.Persistent, "Saves"));

    internal static void TellLoaded()
    {
        foreach (OnGameLoad listener in OnGameLoaded?.GetInvocationList() ?? []) Guarded.Call(listener.Invoke);
    }
}
