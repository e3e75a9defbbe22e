using System.Diagnostics;
using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;

namespace Velmor.Engine.Desktop;

/// <summary>The framework's window. One frame of the game runs inside each <see cref="Draw"/>, on a clock of its own.</summary>
sealed class GameWindow : Game
{
    const float LongestFrame = 0.25f;
    /// <summary>Frames a second, in case the screen that should set the pace does not.</summary>
    const int FastestScreen = 240;
    /// <summary>After a scene has loaded; its pictures have been read by then.</summary>
    const float UntilCleaning = 2;
    /// <summary>Seconds without a new size. A window may tell that it has been maximised only after it has grown.</summary>
    const float UntilPulled = 0.5f;

    readonly WindowOptions options;
    readonly Action start;
    readonly GraphicsDeviceManager graphics;
    readonly Stopwatch watch = new();
    DesktopBackEnd backEnd = null!;
    TimeSpan last, lastFrame;
    float shown, unchanged;
    bool minimised;
    Tween? cleaning;

    public GameWindow(WindowOptions options, Action start)
    {
        (this.options, this.start) = (options, start);
        if (!Sdl.HasDisplay) throw new InvalidOperationException("there is no display");
        var screen = GraphicsAdapter.DefaultAdapter.CurrentDisplayMode;
        graphics = new GraphicsDeviceManager(this)
        {
            // A window that begins larger than the screen would reach beyond its edges even when it is made smaller.
            PreferredBackBufferWidth = options.KeepSize ? options.Width : Math.Min(options.Width, screen.Width),
            PreferredBackBufferHeight = options.KeepSize ? options.Height : Math.Min(options.Height, screen.Height),
            GraphicsProfile = GraphicsProfile.HiDef,
            HardwareModeSwitch = false,
            PreferredDepthStencilFormat = DepthFormat.None,
        };
        IsFixedTimeStep = false;
        IsMouseVisible = true;
        InactiveSleepTime = TimeSpan.Zero;
        Window.Title = options.Title;
        Window.AllowUserResizing = true;
        EventWatch.Start();
        EventWatch.FocusChanged += App.SetFocus;
        EventWatch.MinimisedChanged += SetMinimised;
    }

    internal DesktopBackEnd BackEnd => backEnd;
    public bool HasStarted { get; private set; }
    public int ExitCode { get; private set; }

    protected override void LoadContent()
    {
        backEnd = new DesktopBackEnd(GraphicsDevice, graphics, Window.Handle, options);
        WindowRoom.SetSmallest(Window.Handle);
        Sdl.SetIcon(Window.Handle, WindowIcon.Draw(), WindowIcon.Size);
        ReportSize();
        IEnumerable<DisplayMode> modes = GraphicsAdapter.DefaultAdapter.SupportedDisplayModes.Select(mode => new DisplayMode(mode.Width, mode.Height, 60));
        Display.Modes = [.. modes.Distinct().OrderBy(mode => (mode.Width, mode.Height))];
        Display.Quality = backEnd.DrawsInSoftware ? 1 : 5;
        if (backEnd.DrawsInSoftware) FreedMemory.Keep();
        App.Start(backEnd);
        Scenes.Loaded += _ => CleanSoon();
        backEnd.MuchWasRead += CleanSoon;
        HasStarted = true;
        start();
    }

    /// <summary>A scene that ends and the reading of pictures leave several times the memory behind that the game needs.</summary>
    void CleanSoon()
    {
        cleaning?.Kill();
        cleaning = Tweens.After(UntilCleaning, () =>
        {
            Mesh.ForgetVertices();
            GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
            backEnd.CleanUp();
        }, realTime: true);
    }

    void ReportSize(float seconds = 0)
    {
        Rectangle bounds = Window.ClientBounds;
        if (bounds.Width <= 0 || bounds.Height <= 0) return;
        var size = new System.Numerics.Vector2(bounds.Width, bounds.Height);
        unchanged = size == Display.Size ? unchanged + seconds : 0;
        Display.Size = size;
        Display.IsPulled = !options.KeepSize && unchanged >= UntilPulled && Sdl.HasOwnSize(Window.Handle)
            && (bounds.Width, bounds.Height) != (graphics.PreferredBackBufferWidth, graphics.PreferredBackBufferHeight)
            // A desktop may make it a full screen without telling.
            && GraphicsAdapter.DefaultAdapter.CurrentDisplayMode is var screen && (bounds.Width, bounds.Height) != (screen.Width, screen.Height);
    }

    void SetMinimised(bool value)
    {
        if (minimised == value) return;
        minimised = value;
        App.SetPaused(value);
    }

    protected override void Draw(GameTime gameTime)
    {
        if (!watch.IsRunning) watch.Start();
        TimeSpan now = watch.Elapsed;
        float seconds = MathF.Min((float)(now - last).TotalSeconds, LongestFrame);
        last = now;

        SoundDevice.Follow();
        ReportSize(seconds);
        EventWatch.Deliver((int)Display.Size.Y);
        ControllerWatch.Deliver(IsActive);
        // Systems do not notice who plays with a controller.
        ScreenSaver.Allow(backEnd.ScreenMaySleep && !ControllerWatch.IsInUse, Window.Handle);
        backEnd.IsVisible = !minimised;
        backEnd.HasFocus = IsActive;
        App.Frame(seconds);
        TextEntry.Follow();
        if (options.Shot != null)
        {
            if (shown >= options.ShotAfter) TakeShot(options.Shot);
            shown += seconds;
        }
        if (App.HasEnded) Exit();
        else Rest();
    }

    void TakeShot(string file)
    {
        if (!backEnd.SaveLastPicture(file)) ExitCode = 1;
        App.End();
    }

    /// <summary>Keeps to the chosen number of frames a second, unless the screen sets the pace; a minimised window needs few.</summary>
    void Rest()
    {
        int rate = minimised ? 20 : Display.VSync ? FastestScreen : backEnd.FrameRate;
        if (rate > 0)
        {
            TimeSpan left = lastFrame + TimeSpan.FromSeconds(1.0 / rate) - watch.Elapsed;
            if (left > TimeSpan.FromMilliseconds(1)) Thread.Sleep(left);
        }
        lastFrame = watch.Elapsed;
    }

    protected override void Dispose(bool disposing)
    {
        EventWatch.FocusChanged -= App.SetFocus;
        EventWatch.MinimisedChanged -= SetMinimised;
        base.Dispose(disposing);
    }

    protected override void OnExiting(object sender, ExitingEventArgs arguments)
    {
        if (HasStarted) App.End();
        base.OnExiting(sender, arguments);
    }
}
