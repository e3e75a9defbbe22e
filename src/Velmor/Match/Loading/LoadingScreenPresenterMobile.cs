namespace Velmor.UI;

/// <summary>Covers the screen while a match loads.</summary>
public class LoadingScreenPresenterMobile : Component
{
    public static bool LoadingSave;
    public static DateTime currentDate;
    public static int loadTimeoutForDateTimer = 180;

    static LoadingScreenPresenterMobile() => App.Resetting += () => (LoadingSave, currentDate) = (false, default);

    public static readonly Template<LoadingScreenPresenterMobile> Template = new(parent =>
    {
        var screen = Skin.Group(parent, "LoadingScreenMobile").Add<LoadingScreenPresenterMobile>();
        Image background = Skin.Picture(screen.Object, "Background");
        background.Color = Palette.Night;
        screen.Background = background.Object;
        screen.LoadingProgressSlider = Skin.Slider(screen.Object, "Progress", 0, 1, false).Place(new(0.5f, 0), new(360, 18), new(0, 60));
        screen.LoadingProgressSlider.Interactable = false;
        return screen;
    });

    public SceneObject Background = null!;
    public Slider LoadingProgressSlider = null!;

    public void SetLoadingAsyncOperation(SceneLoad operation)
    {
        Object.SetActive(true);
        StartRoutine(LoadMainScene(operation));
    }

    IEnumerator LoadMainScene(SceneLoad operation)
    {
        while (!operation.IsDone)
        {
            LoadingProgressSlider.SetWithoutNotify(operation.Progress);
            yield return null;
        }
        OnStartButton();
    }

    public void Init() { }

    public void OnStartButton()
    {
        Close();
        SceneController.Instance.DisableLoadingScreenCanvas();
        GameController.Instance.OnLoadingScreenStartButtonClicked(GameController.gameFromSave);
    }

    public void Close() => Object.SetActive(false);
}
