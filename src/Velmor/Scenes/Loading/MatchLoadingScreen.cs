using Velmor.GameLogic.Services;
using Velmor.Multiplayer;

namespace Velmor.UI;

/// <summary>
/// Covers the window while the match scene loads, and stays until the player presses start. It is filled twice: when the
/// loading begins and when the match stands; tip and picture stay the same.
/// </summary>
public abstract partial class MatchLoadingScreen : Component
{
    const int StepsPerTip = 100;

    /// <summary>What phones say where these tips speak of the mouse.</summary>
    static readonly Dictionary<int, string> tipsForFingers = new() { [58] = "Help/Pinch", [59] = "Help/Hold" };

    /// <summary>The match being loaded comes from a save.</summary>
    public static bool LoadingSave;
    /// <summary>When the countdown of this loading began.</summary>
    public static DateTime currentDate;
    public static int loadTimeoutForDateTimer = 180;
    protected static string tipString = "";

    static MatchLoadingScreen() => App.Resetting += () =>
        (LoadingSave, currentDate, tipString, selectedBackground, loadingContinuation) = (false, default, "", 0, false);

    /// <summary>The player wants to see the match; tells whether it comes from a save.</summary>
    public UiEvent<bool> Started { get; } = new();

    bool readyOnceFlag;
    Routine? timeoutCountdownCR;

    /// <summary>Only people who wait for each other have to be quick.</summary>
    public static bool ShouldTimerRun => MultiplayerController.Instance is { IsMultiplayer: true, SpectatorMode: false, Asynchronous: false };
    public bool IsInTimeoutCountdown => timeoutCountdownCR is { IsDone: false };

    static bool ReturnsToRunningMatch => Match.IsMultiplayer && MultiplayerController.Instance.ReturningToStartedGame;

    static GameManager Match => GameServices.CurrentGame!.GameManager!;
    protected static bool MatchStands => Scenes.Active.Name.Contains(SceneController.SCENE_MAIN_NAME);

    public void SetLoadingAsyncOperation(SceneLoad operation)
    {
        Object.SetActive(true);
        StartButton.Object.SetActive(false);
        Progress.SetActive(true);
        LoadingProgressSlider.SetWithoutNotify(0);
        currentDate = Clock.UtcNow;
        loadingContinuation = false;
        if (ShouldTimerRun && !IsInTimeoutCountdown) DoTimeoutCountdown(loadTimeoutForDateTimer);
        Init();
        StartRoutine(LoadMainScene(operation));
    }

    IEnumerator LoadMainScene(SceneLoad operation)
    {
        yield return Wait.Seconds(FirstWait);
        for (int step = 1; !operation.IsDone; step++)
        {
            LoadingProgressSlider.SetWithoutNotify(operation.Progress);
            if (step % StepsPerTip == 0) UpdateHint();
            yield return Wait.Seconds(0.1f);
        }
        Init();
        yield return null;
        if (Match.IsCampaign || ReturnsToRunningMatch) Begin();   // there is nothing to read here: a lesson was started a moment ago, the others are playing
    }

    public void UpdateHint()
    {
        tipString = Texts.Get(TermOf(Chance.Range(1, Texts.Terms("LoadingScreenTips").Count + 1)));
        CurrentStateInfo.Text = tipString;
    }

    static string TermOf(int tip) =>
        PlatformManager.IsMobile && tipsForFingers.TryGetValue(tip, out string? other) ? other : $"LoadingScreenTips/Tip{tip:000}";

    protected override void OnFrame()
    {
        if (StartButton.Object.ActiveInHierarchy && (Input.KeyDown(Key.Space) || Input.KeyDown(Key.Return))) OnStartButton();
    }

    public void OnStartButton()
    {
        ButtonsSFXManager.Instance.PlaySound(SoundEnum.CommonBgGreenButton);
        Begin();
    }

    void Begin()
    {
        if (readyOnceFlag) return;
        readyOnceFlag = true;
        (bool loadingSave, LoadingSave) = (LoadingSave, false);
        if (IsInTimeoutCountdown) StopCountdown();
        Started.Raise(loadingSave);
        Close();
        SceneController.Instance.DisableLoadingScreenCanvas();
    }

    public void Close() => Object.SetActive(false);

    // The countdown of an online game

    public void DoTimeoutCountdown(float seconds)
    {
        if (IsInTimeoutCountdown) Log.Error("Tried to do timeout countdown when it is already in progress!");
        else if (!ShouldTimerRun) Log.Error("Can't run the timeout timer. Condition is not met!");
        else
        {
            ShowCountdown(!ReturnsToRunningMatch);   // who returns has nothing to press
            timeoutCountdownCR = StartRoutine(CountDown(seconds));
        }
    }

    IEnumerator CountDown(float seconds)
    {
        double target = Clock.RealTime + seconds;
        for (double now = Clock.RealTime; now < target; now = Clock.RealTime)
        {
            if (!ShouldTimerRun)
            {
                StopCountdown();
                yield break;
            }
            UpdateTextTime((float)(target - now));
            yield return null;
        }
        StopCountdown();
        DisconnectBrokenPlayer();
    }

    public void StopCountdown()
    {
        if (!IsInTimeoutCountdown)
        {
            Log.Error("Tried to stop timeout countdown when it is not running!");
            return;
        }
        UpdateTextTime(0);
        ShowCountdown(false);
        Routine running = timeoutCountdownCR!;
        timeoutCountdownCR = null;
        running.Stop();
    }

    void ShowCountdown(bool show)
    {
        CountdownPanel.SetActive(show);
        tipsObject.SetActive(!show);
    }

    public void UpdateTextTime(float time)
    {
        int minutes = (int)MathF.Floor(time / 60);
        playAndStayConnectingTimer.Text = $"{minutes}:{MathF.Floor(time - 60 * minutes):00}";
    }

    /// <summary>Nobody waits for ever for a device that cannot load the match.</summary>
    static void DisconnectBrokenPlayer()
    {
        if (PlayerInfo.me.MapLoaded) return;
        MultiplayerController.Instance.LeaveTimeoutedSyncGame();
        SceneController.Instance.LoadScene(SceneController.SCENE_LOBBY_NAME);
    }
}
