using System.Diagnostics;

namespace Velmor.Engine;

/// <summary>Game time, which follows the time scale, and time that never does.</summary>
public static class Clock
{
    /// <summary>Frame steps do not add up exactly: what lacks less than this is over.</summary>
    internal const double Tolerance = 0.0005;

    static readonly Stopwatch watch = new();
    static bool ownWatch;
    static float timeScale = 1;

    static Clock() => App.Resetting += () => Start(ownWatch: false);

    public static double Time { get; private set; }
    public static float DeltaTime { get; private set; }
    public static double UnscaledTime { get; private set; }
    public static float UnscaledDeltaTime { get; private set; }
    public static long FrameCount { get; private set; }

    /// <summary>1 is normal speed, 0 a pause.</summary>
    public static float TimeScale
    {
        get => timeScale;
        set => timeScale = Math.Max(0, value);
    }

    /// <summary>Seconds since the start, not cut by slow frames. Without a window it goes by the frames.</summary>
    public static double RealTime => ownWatch ? watch.Elapsed.TotalSeconds : UnscaledTime;

    /// <summary>A test sets the date; from then on it goes by <see cref="RealTime"/>.</summary>
    public static DateTime UtcNow
    {
        get => dateIsSet ? setDate + TimeSpan.FromSeconds(RealTime - setAt) : DateTime.UtcNow;
        set => (dateIsSet, setDate, setAt) = (true, value, RealTime);
    }

    static bool dateIsSet;
    static DateTime setDate;
    static double setAt;

    public static DateTime Now => UtcNow.ToLocalTime();

    internal static void Start(bool ownWatch)
    {
        Clock.ownWatch = ownWatch;
        watch.Restart();
        Time = 0;
        DeltaTime = 0;
        UnscaledTime = 0;
        UnscaledDeltaTime = 0;
        FrameCount = 0;
        timeScale = 1;
        dateIsSet = false;
    }

    internal static void Advance(float seconds)
    {
        FrameCount++;
        UnscaledDeltaTime = Math.Max(0, seconds);
        DeltaTime = UnscaledDeltaTime * timeScale;
        UnscaledTime += UnscaledDeltaTime;
        Time += DeltaTime;
    }
}
