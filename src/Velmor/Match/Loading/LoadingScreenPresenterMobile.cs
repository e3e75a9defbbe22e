namespace Velmor.UI;

/// <summary>Shown while a match loads, on phones.</summary>
public class LoadingScreenPresenterMobile : Component
{
    public static bool LoadingSave;
    public static DateTime currentDate;
    public static int loadTimeoutForDateTimer = 180;

    static LoadingScreenPresenterMobile() => App.Resetting += () => (LoadingSave, currentDate) = (false, default);

    public void SetLoadingAsyncOperation(SceneLoad operation) { }
    public void Init() { }
    public void OnStartButton() { }
    public void Close() => Object.SetActive(false);
}
