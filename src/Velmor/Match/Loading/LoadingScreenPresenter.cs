/*
 * Keeps static values about loading that outlast any one screen; a reset of the program restores
 * two of them, while closing merely deactivates the object.
 */
namespace Velmor.UI;

/// <summary>Shown while a match loads.</summary>
public class LoadingScreenPresenter : Component
{
    public static bool LoadingSave;
    public static DateTime currentDate;
    public static int loadTimeoutForDateTimer = 180;

    static LoadingScreenPresenter() => App.Resetting += () => (LoadingSave, currentDate) = (false, default);

    public void SetLoadingAsyncOperation(SceneLoad operation) { }
    public void Init() { }
    public void OnStartButton() { }
    public void Close() => Object.SetActive(false);
}
