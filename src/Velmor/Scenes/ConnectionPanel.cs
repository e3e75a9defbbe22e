/// <summary>Covers the screen while something is being connected, with a text to pass the time.</summary>
public sealed partial class ConnectionPanel : Component
{
    public const string LOADING_TEXTS_LOCALIZATION_CATEGORY = "LoadingTexts";
    const float TimeBetweenDots = 0.4f;
    const int MostDots = 3;

    Label dotText = null!, connectingText = null!;
    Button cancelButton = null!;
    /// <summary>
    /// Kept so that Open and HideConnectionWindow can stop it; otherwise two animations could write
    /// to dotText at once.
    /// </summary>
    Routine? dots;

    /// <summary>Somebody does not want to wait any longer. Only offered while there are listeners.</summary>
    public UiEvent Cancelled { get; } = new();

    public void SetActive(bool active) => Object.SetActive(active);

    public void ShowConnectingWindow()
    {
        Open();
        ChangeConnectingWindowText(RandomText());
    }

    /// <summary>
    /// When the panel is already visible only the text changes: the dots run on, and the cancel
    /// button stays as the last opening left it.
    /// </summary>
    public void ShowCallApiWindow()
    {
        if (!Object.ActiveInHierarchy) Open();
        ChangeConnectingWindowText(RandomText());
    }

    public void ChangeConnectingWindowText(string text) => connectingText.Text = text;

    public void HideConnectionWindow()
    {
        dots?.Stop();
        // A panel that is already hidden returns here, so EndWaiting is not called a second time
        // for the same showing.
        if (!Object.ActiveSelf) return;
        Object.SetActive(false);
        SceneController.Instance.EndWaiting();
    }

    void Open()
    {
        dotText.Text = "";
        SceneController.Instance.EnableCanvas(true);
        // Listeners are looked for only now, so they must subscribe before the panel is opened.
        cancelButton.Object.SetActive(Cancelled.HasHandlers);
        // Must come before the routine starts, because AnimateDots ends as soon as it finds the
        // object inactive.
        Object.SetActive(true);
        dots?.Stop();
        dots = StartRoutine(AnimateDots());
    }

    IEnumerator AnimateDots()
    {
        // Counts 1, 2, 3, 0 and again 1: after three dots (3 + 1) % 4 gives 0, an empty label for
        // one step.
        for (int count = 1; Object.ActiveInHierarchy; count = (count + 1) % (MostDots + 1))
        {
            dotText.Text = new string('.', count);
            yield return Wait.RealSeconds(TimeBetweenDots);
        }
    }

    static string RandomText() =>
        Texts.Terms(LOADING_TEXTS_LOCALIZATION_CATEGORY) is { Count: > 0 } terms ? Texts.Get(terms[Chance.Range(0, terms.Count)]) : "";
}
