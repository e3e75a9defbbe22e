using System.Diagnostics;

namespace Velmor.TestKit;

/// <summary>A game without a window, on a clock driven by hand. Disposing it destroys everything and fails the test if an error was logged.</summary>
public sealed partial class TestApp : IDisposable
{
    const float Step = 1 / 60f;
    static readonly TimeSpan LongestWait = TimeSpan.FromSeconds(30);

    readonly List<string> errors = [];
    readonly bool phone;
    readonly string folder = Path.Combine(Path.GetTempPath(), "velmor-test-" + Guid.NewGuid().ToString("N"));
    SceneObject? canvas;

    public TestApp(bool phone = false)
    {
        this.phone = phone;
        App.Reset();
        Folders.Persistent = folder;
        Device.Language = "en";   // whoever runs the tests
        App.Start();
        Log.Written += Note;
        Prepare?.Invoke(phone);
    }

    /// <summary>All of the program's start that needs no window; told whether the phone presentation is wanted.</summary>
    public static Action<bool>? Prepare { get; set; }

    /// <summary>A screen canvas for what is being tested. After a scene change it is a new one.</summary>
    public SceneObject Canvas
    {
        get
        {
            if (canvas.Alive() is { } present) return present;
            canvas = new SceneObject("TestCanvas", ui: true);
            var made = canvas.Add<Canvas>();
            made.Order = CanvasOrder.Dialog;
            if (phone) made.Scaling = CanvasScaling.Height;
            return canvas;
        }
    }

    public void Frame(float seconds = Step) => App.Frame(seconds);

    public void Frames(int count)
    {
        for (int i = 0; i < count; i++) Frame();
    }

    /// <summary>As many frames as fit into this time.</summary>
    public void Run(float seconds) => Frames((int)MathF.Round(seconds / Step));

    /// <summary>Frames until this is true; fails when it takes longer.</summary>
    public void RunUntil(Func<bool> isTrue, float longest = 10)
    {
        for (float passed = 0; !isTrue(); passed += Step)
        {
            if (passed > longest) throw new TestFailure($"It did not happen within {longest} seconds");
            Frame();
        }
    }

    /// <summary>Frames until what other threads or programs do beside them has happened; fails when it takes very long.</summary>
    public void WaitFor(Func<bool> isTrue)
    {
        for (var watch = Stopwatch.StartNew(); !isTrue(); Frame())
        {
            if (watch.Elapsed > LongestWait) throw new TestFailure($"It did not happen within {LongestWait.TotalSeconds} seconds");
            Thread.Sleep(1);
        }
    }

    /// <summary>Opens a scene in place of all others and runs its first frame.</summary>
    public Scene Load(string name)
    {
        SceneLoad load = Scenes.Load(name);
        RunUntil(() => load.IsDone);
        return load.Scene;
    }

    /// <summary>The first shown object with this name or path.</summary>
    public SceneObject Find(string path)
    {
        int slash = path.IndexOf('/');
        string first = slash < 0 ? path : path[..slash];
        foreach (Transform start in Scenes.FindAll<Canvas>().Select(found => found.Transform).Prepend(Canvas.Transform))
            if (Below(start.Object, first, slash < 0 ? null : path[(slash + 1)..]) is { } found) return found;
        SceneObject? other = Scenes.FindObject(first);
        if (slash >= 0) other = other?.Find(path[(slash + 1)..]);
        return other ?? throw new TestFailure($"There is no shown object {path}");
    }

    static SceneObject? Below(SceneObject at, string first, string? rest)
    {
        if (!at.ActiveInHierarchy) return null;
        if (at.Name == first && (rest == null ? at : at.Find(rest)) is { ActiveInHierarchy: true } found) return found;
        foreach (Transform child in at.Transform.Children)
            if (Below(child.Object, first, rest) is { } below) return below;
        return null;
    }

    public T Get<T>(string path) where T : class =>
        Find(path).GetInChildren<T>() ?? throw new TestFailure($"{path} has no {typeof(T).Name}");

    /// <summary>What the label of this object, or the first one below it, shows.</summary>
    public string TextOf(string path) => Get<Label>(path).Text;

    public bool HasErrors
    {
        get { lock (errors) return errors.Count > 0; }
    }

    /// <summary>Takes an error that the test expected. It fails if no logged error contains this text.</summary>
    public void TakeError(string text)
    {
        int index = errors.FindIndex(error => error.Contains(text, StringComparison.Ordinal));
        if (index < 0) throw new TestFailure($"No error \"{text}\" was logged, but: {string.Join("; ", errors)}");
        errors.RemoveAt(index);
    }

    void Note(Severity severity, string text, string stack)
    {
        // A text or sign that does not exist leaves a gap on the screen.
        bool isGap = severity == Severity.Warning && (text.StartsWith("There is no text") || text.StartsWith("There is no picture"));
        if (isGap || severity is Severity.Error or Severity.Exception) lock (errors) errors.Add(stack == "" ? text : stack);
    }

    public void Dispose()
    {
        App.Reset();
        Log.Written -= Note;
        if (Directory.Exists(folder)) Directory.Delete(folder, recursive: true);
        if (errors.Count > 0) throw new TestFailure($"{errors.Count} error(s) were logged:\n{string.Join('\n', errors)}");
    }
}

public sealed class TestFailure(string message) : Exception(message);
