namespace Velmor.UI;

/// <summary>The latest messages of the log on the screen, for those who build the game. The key left of "1" shows and hides it.</summary>
public sealed class DebugConsole : Component
{
    public const int MAX_NUMBER_OF_LOGS = 30;

    static DebugConsole? instance;

    readonly List<DebugConsoleLog> consoleLogs = [];
    SceneObject consoleScrollView = null!, consoleContent = null!;

    static DebugConsole() => App.Resetting += () => IsDevelopment = IsDebugBuild;

    /// <summary>Players never see the console.</summary>
    internal static bool IsDevelopment { get; set; } = IsDebugBuild;

#if DEBUG
    const bool IsDebugBuild = true;
#else
    const bool IsDebugBuild = false;
#endif

    public static readonly Template<DebugConsole> Template = new(_ =>
    {
        SceneObject canvas = Skin.Canvas("DebugConsole", CanvasOrder.Top);
        var console = canvas.Add<DebugConsole>();
        ScrollView list = Skin.List(Skin.DarkPlate(canvas, "Window").Fill(8, 8, 8, 200), "List").Fill(8, 8, 8, 8);
        (console.consoleScrollView, console.consoleContent) = (list.Object.Parent!, list.Content);
        console.consoleScrollView.SetActive(false);
        return console;
    });

    protected override void OnCreated()
    {
        if (!IsDevelopment || instance.Alive() != null)
        {
            Object.Destroy();
            return;
        }
        instance = this;
        Object.SurviveSceneChanges();
        Log.Written += OnLogWritten;
    }

    protected override void OnDestroyed()
    {
        Log.Written -= OnLogWritten;
        if (instance == this) instance = null;
    }

    protected override void OnFrame()
    {
        if (Input.KeyUp(Key.BackQuote)) consoleScrollView.SetActive(!consoleScrollView.ActiveSelf);
    }

    /// <summary>Other threads write too.</summary>
    void OnLogWritten(Severity type, string condition, string stackTrace) => MainThread.Post(() =>
    {
        if (!IsDestroyed) NextLine().SetValues(condition, stackTrace, type);
    });

    /// <summary>A new one, or the oldest once more.</summary>
    DebugConsoleLog NextLine()
    {
        DebugConsoleLog line;
        if (consoleLogs.Count < MAX_NUMBER_OF_LOGS) line = DebugConsoleLog.Template.Make(consoleContent);
        else
        {
            line = consoleLogs[0];
            consoleLogs.RemoveAt(0);
            line.Transform.SiblingIndex = consoleLogs.Count;
        }
        consoleLogs.Add(line);
        return line;
    }
}
