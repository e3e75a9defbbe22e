namespace Velmor.UI;

/// <summary>
/// The steps of all players as a column of signs, the newest at the bottom. Only as many entries exist as can be seen;
/// they always show the log of the present match, so they are complete after loading and undo.
/// </summary>
public sealed partial class ActionLogPresenter : Component
{
    const float BaseScrollingSpeed = 2, FastestAfter = 5, FastestSpeed = 16, EntriesPerSpeed = 2, EntriesPerNotch = 2;

    static ActionLogPresenter? instance;
    public static ActionLogPresenter Instance => instance.Alive()!;

    /// <summary>From the bottom.</summary>
    LogEntry[] entries = [];
    SceneObject column = null!, newLogIndicator = null!;
    UiGroup fading = null!;
    Button toOlder = null!, toNewer = null!;
    /// <summary>Desktop: opens and closes the column.</summary>
    internal Toggle? openTab;

    /// <summary>How many entries lie below the view.</summary>
    float below;
    int logCount;
    /// <summary>The entry under the pointer or finger, and which step it was explained for.</summary>
    LogEntry? pointedAt;
    int held = -1;
    double explainedAt;
    /// <summary>Phones: after a short tap an explanation stays until the next one.</summary>
    bool stays;
    bool changed, userActivityDetected, scrollLog, scrollsToNewer;
    float scrollingTime;

    static ActionLog MatchLog => GameController.GameManager.actionLog;
    int MostBelow => Math.Max(0, logCount - MostSeen);
    /// <summary>Over a factory card the end of the turn and the objectives need the lower end of the column.</summary>
    int MostSeen =>
        PlatformManager.IsStandalone && GameController.Instance.matPlayer.matSection.Count > MatPlayer.FactorySection ? entries.Length - 3 : entries.Length;

    public int LogCount() => logCount;

    /// <summary>Another state of the match is on the board.</summary>
    public void AfterGameLoaded() => MoveLogToTheBottom();

    public void Clear()
    {
        LogReleased();
        logCount = 0;
        ShowEntries();
    }

    /// <summary>Unless the player has closed it.</summary>
    public void Show() => SetActive(openTab is not { IsOn: false });
    public void Hide() => SetActive(false);

    public void SetActive(bool active)
    {
        Object.SetActive(active);
        if (active) MoveLogToTheBottom();
        else LogReleased();
    }

    public void MoveLogToTheBottom()
    {
        logCount = MatchLog.GetLogAmount();
        ScrollTo(0);
    }

    void ScrollTo(float position)
    {
        below = Math.Clamp(position, 0, MostBelow);
        if (below == 0) newLogIndicator.SetActive(false);
        ShowEntries();
    }

    void ShowEntries()
    {
        int newest = logCount - 1 - (int)MathF.Round(below);
        for (int i = 0; i < entries.Length; i++)
        {
            int id = newest - i;
            entries[i].Show(id, i < MostSeen && id >= 0 && id < logCount ? MatchLog.GetLogInfo(id) : null);
        }
        toOlder.Object.SetActive(below < MostBelow);
        toNewer.Object.SetActive(below > 0);
        column.SetActive(logCount > 0);
        FitHeight(Math.Min(logCount, MostSeen));
        // The list moves under the pointer.
        if (pointedAt is { Object.ActiveSelf: true } && pointedAt.Id != held) Explain(pointedAt);
    }

    public void StartScrollingLog(bool toNewer)
    {
        WorldSFXManager.PlaySound(SoundEnum.GuiChatButton, AudioSourceType.Buttons);
        scrollsToNewer = toNewer;
        scrollLog = true;
        userActivityDetected = true;
    }

    public void StopScrollingLog() => (scrollLog, scrollingTime) = (false, 0);

    float GetSpeed() =>
        scrollingTime < 1 ? BaseScrollingSpeed : scrollingTime < FastestAfter ? BaseScrollingSpeed * MathF.Pow(2, scrollingTime - 1) : FastestSpeed;

    void ScrollLog()
    {
        float step = Clock.UnscaledDeltaTime * GetSpeed() * EntriesPerSpeed;
        ScrollTo(below + (scrollsToNewer ? -step : step));
        scrollingTime += Clock.UnscaledDeltaTime;
        // At the end the button is gone, and nobody tells of its release.
        if (below == (scrollsToNewer ? 0 : MostBelow)) StopScrollingLog();
    }

    /// <summary>New entries pull the list down, unless somebody is looking at older ones.</summary>
    void TakeNewEntries()
    {
        changed = false;
        int added = MatchLog.GetLogAmount() - logCount;
        if (!userActivityDetected || added < 0)
        {
            MoveLogToTheBottom();
            return;
        }
        logCount += added;
        if (added > 0) newLogIndicator.SetActive(logCount > MostSeen);
        ScrollTo(below + added);
    }

    void LogClicked(LogEntry entry)
    {
        if (entry.Id < 0 || entry.Id >= logCount) return;
        Explain(entry);
        (explainedAt, stays) = (Clock.RealTime, false);
        WorldSFXManager.PlaySound(SoundEnum.PlayersBoardShowEnemysboardRelease, AudioSourceType.Buttons);
        userActivityDetected = true;
    }

    void Explain(LogEntry entry)
    {
        (pointedAt, held) = (entry, entry.Id);
        ActionLogInterpreter.Instance.InterpretLog(MatchLog.GetLogInfo(entry.Id), entry.Object);
    }

    void FingerLifted()
    {
        const double LongestTap = 0.4;
        if (Clock.RealTime - explainedAt < LongestTap) stays = true;
        else LogReleased();
    }

    void LogReleased()
    {
        stays = false;
        if (held < 0) return;
        (pointedAt, held) = (null, -1);
        ActionLogInterpreter.Instance?.HideInterpretation();
    }

    void OnLogInfoCreated(LogInfo log, int id) => changed = true;

    /// <summary>A factory card has come or gone below the column.</summary>
    public void FitOverMat() => changed = true;

    protected override void OnCreated()
    {
        instance = this;
        ActionLog.LogInfoCreated += OnLogInfoCreated;
    }

    protected override void OnDestroyed() => ActionLog.LogInfoCreated -= OnLogInfoCreated;
    protected override void OnDisabled()
    {
        LogReleased();
        StopScrollingLog();
    }

    protected override void OnApplicationFocus(bool focused)
    {
        if (!focused) LogReleased();
    }

    protected override void OnFrame()
    {
        if (changed && !GameController.Instance.GameIsLoaded) TakeNewEntries();
        if (scrollLog) ScrollLog();
        if (stays && Input.ButtonDown(0)) LogReleased();
        bool isInTheWay = IsInTheWay;
        (fading.Alpha, fading.TakesPointerHits) = (isInTheWay ? 0 : 1, !isInTheWay);
    }

    /// <summary>Something that can be chosen on the board lies behind the column.</summary>
    bool IsInTheWay
    {
        get
        {
            if (HumanInputHandler.Instance?.GetSelectedPresenter()?.OfferedHexes is not { Count: > 0 } offered || Camera.Main is not { } camera) return false;
            Span<Vector3> corners = stackalloc Vector3[4];
            column.Rect.GetWorldCorners(corners);
            foreach (GameHexPresenter hex in offered)
            {
                Vector2 point = hex.GetWorldPosition();
                Vector3 middle = new(point.X, 0, point.Y), seen = camera.WorldToScreen(middle);
                float radius = Vector3.Distance(seen, camera.WorldToScreen(middle + camera.Transform.Right * HexPlaces.Radius));
                if (seen.X + radius > corners[0].X && seen.X - radius < corners[2].X && seen.Y + radius > corners[0].Y && seen.Y - radius < corners[2].Y)
                    return true;
            }
            return false;
        }
    }
}
