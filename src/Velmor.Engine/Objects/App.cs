namespace Velmor.Engine;

/// <summary>The running program: its frames, its start and its end.</summary>
public static class App
{
    static readonly Picture picture = new();
    static bool quitRequested;

    /// <summary>Puts static values back that outlive a scene. Raised between tests.</summary>
    public static event Action? Resetting;

    /// <summary>Null in tests.</summary>
    public static IBackEnd? BackEnd { get; private set; }
    /// <summary>True from the moment the program begins to end.</summary>
    public static bool IsQuitting { get; private set; }
    /// <summary>Everything is destroyed and written; the host closes its window.</summary>
    public static bool HasEnded { get; private set; }

    /// <param name="backEnd">Draws and plays; left out, the program runs without a window on a hand-driven clock.</param>
    public static void Start(IBackEnd? backEnd = null)
    {
        BackEnd = backEnd;
        ForgetEnd();
        Clock.Start(ownWatch: backEnd != null);
        if (backEnd == null) Prefs.UseMemory();
        else Log.Open(Path.Combine(Folders.Persistent, "velmor.log"));
    }

    public static void Frame(float seconds)
    {
        if (HasEnded) return;
        FrameHooks.FrameIsRunning = false;
        Clock.Advance(seconds);
        AudioSource.Advance();
        MainThread.RunPosted();
        RealTimeTimer.RunDue();
        HttpCall.DeliverFinished();
        Scenes.Advance();

        Input.NextFrame();
        Ui.NextFrame();
        FrameHooks.RunFirst();

        FrameHooks.FrameIsRunning = true;
        FrameHooks.RunFrame();
        Routine.RunDue();
        Tweens.Advance();
        FrameHooks.RunLate();

        Layout.NextFrame();
        Draw();
        Routine.RunEndOfFrame();
        FrameHooks.FrameIsRunning = false;
        Prefs.WriteChanges();
        if (quitRequested) End();
    }

    static void Draw()
    {
        picture.Clear();
        WorldViews.Fill(picture);
        Ui.Fill(picture.Canvases);
        BackEnd?.Draw(picture);
    }

    /// <summary>Ends the program after this frame.</summary>
    public static void Quit() => quitRequested = true;

    /// <summary>The window gained or lost the focus.</summary>
    public static void SetFocus(bool focused) => FrameHooks.Focus(focused);

    /// <summary>The window was minimised or restored.</summary>
    public static void SetPaused(bool paused) => FrameHooks.Pause(paused);

    /// <summary>What the host calls when the window closes between two frames.</summary>
    public static void End()
    {
        if (IsQuitting) return;
        IsQuitting = true;
        FrameHooks.Quit();
        HttpCall.WaitForFlying(TimeSpan.FromSeconds(2));
        Scenes.EndAll();
        Tweens.KillAll();
        Prefs.Save();
        Log.Close();
        HasEnded = true;
    }

    /// <summary>Destroys everything and puts the whole engine back to its start. For tests.</summary>
    public static void Reset()
    {
        FrameHooks.FrameIsRunning = false;
        Scenes.Reset();
        Tweens.KillAll();
        Resetting?.Invoke();
        BackEnd = null;
        ForgetEnd();
    }

    static void ForgetEnd()
    {
        quitRequested = false;
        IsQuitting = false;
        HasEnded = false;
    }
}
