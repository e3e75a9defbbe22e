namespace Velmor.Engine;

/// <summary>Anything a routine may wait for.</summary>
public interface IAwaited
{
    bool IsDone { get; }
}

/// <summary>What a routine yields to go on later. It yields null for the next frame.</summary>
public sealed class Wait
{
    internal enum Sort { GameTime, RealTime, Condition, EndOfFrame }

    internal readonly Sort Kind;
    internal readonly double Length;
    internal readonly Func<bool>? IsTrue;

    Wait(Sort kind, double length = 0, Func<bool>? isTrue = null) => (Kind, Length, IsTrue) = (kind, length, isTrue);

    /// <summary>Game time: stands still while the game is paused.</summary>
    public static Wait Seconds(float seconds) => new(Sort.GameTime, seconds);

    /// <summary>Goes on while the game is paused.</summary>
    public static Wait RealSeconds(float seconds) => new(Sort.RealTime, seconds);

    /// <summary>Asked once per frame.</summary>
    public static Wait Until(Func<bool> isTrue) => new(Sort.Condition, isTrue: isTrue);

    public static Wait EndOfFrame { get; } = new(Sort.EndOfFrame);
}
