using System.Collections.Concurrent;
using System.Runtime.ExceptionServices;
using StbImageSharp;

namespace Velmor.Engine.Desktop.Tests;

/// <summary>
/// One real window for all tests, driven frame by frame. Without a display the tests are skipped.
/// Graphics belong to the thread that opened the window, so every test runs on that one.
/// </summary>
public sealed class TestWindow : IDisposable
{
    public const int Width = 640, Height = 360;

    readonly string folder = Path.Combine(Path.GetTempPath(), "velmor-window-" + Guid.NewGuid().ToString("N"));
    readonly BlockingCollection<Action> work = [];
    readonly Thread thread;
    GameWindow? window;
    string reason = "";

    public TestWindow()
    {
        thread = new Thread(() =>
        {
            foreach (Action action in work.GetConsumingEnumerable()) action();
        }) { IsBackground = true };
        thread.Start();
        OnItsThread(Open);
    }

    void Open()
    {
        Folders.Persistent = folder;
        try
        {
            window = new GameWindow(new WindowOptions { Width = Width, Height = Height }, () => { });
            window.RunOneFrame();
        }
        catch (Exception error)
        {
            (window, reason) = (null, error.Message);
        }
    }

    /// <summary>Runs a test with an empty game in the window.</summary>
    public void Test(Action test, int quality = 2) => OnItsThread(() =>
    {
        Assert.SkipWhen(window == null, $"No window can be opened here: {reason}");
        Begin(quality);
        test();
    });

    void OnItsThread(Action action)
    {
        ExceptionDispatchInfo? failure = null;
        using var done = new ManualResetEventSlim();
        work.Add(() =>
        {
            try
            {
                action();
            }
            catch (Exception error)
            {
                failure = ExceptionDispatchInfo.Capture(error);
            }
            done.Set();
        });
        done.Wait();
        failure?.Throw();
    }

    /// <summary>Starts anew with an empty game.</summary>
    public void Begin(int quality = 2)
    {
        IBackEnd backEnd = window!.BackEnd;
        App.Reset();
        Folders.Persistent = folder;
        Display.Size = new(Width, Height);
        Display.Quality = quality;
        App.Start(backEnd);
    }

    public void Frame() => window!.RunOneFrame();

    public void Run(double seconds)
    {
        for (var watch = System.Diagnostics.Stopwatch.StartNew(); watch.Elapsed.TotalSeconds < seconds;) Frame();
    }

    /// <summary>Frames until the system, or another thread, has done it; not for ever.</summary>
    public void RunUntil(Func<bool> isTrue)
    {
        for (var watch = System.Diagnostics.Stopwatch.StartNew(); !isTrue() && watch.Elapsed.TotalSeconds < 30;) Run(0.01);
    }

    /// <summary>The picture of the next frame.</summary>
    public Shot Take()
    {
        string file = Path.Combine(folder, "shot.png");
        Display.SavePicture(file);
        Frame();
        return new(ImageResult.FromMemory(File.ReadAllBytes(file), ColorComponents.RedGreenBlue));
    }

    public void Dispose()
    {
        OnItsThread(() =>
        {
            App.Reset();
            window?.Dispose();
        });
        work.CompleteAdding();
        thread.Join();
        if (Directory.Exists(folder)) Directory.Delete(folder, recursive: true);
    }
}

public sealed class Shot(ImageResult image)
{
    /// <param name="y">from the bottom, as everywhere in the game</param>
    public (int R, int G, int B) this[int x, int y]
    {
        get
        {
            int at = ((image.Height - 1 - y) * image.Width + x) * 3;
            return (image.Data[at], image.Data[at + 1], image.Data[at + 2]);
        }
    }

    /// <summary>The share of pixels that look different.</summary>
    public double DifferenceTo(Shot other)
    {
        int different = 0;
        for (int y = 0; y < image.Height; y++)
            for (int x = 0; x < image.Width; x++)
            {
                (int r, int g, int b) = this[x, y];
                (int r2, int g2, int b2) = other[x, y];
                if (Math.Abs(r - r2) + Math.Abs(g - g2) + Math.Abs(b - b2) > 24) different++;
            }
        return (double)different / (image.Width * image.Height);
    }
}
