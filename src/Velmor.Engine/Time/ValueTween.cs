/*
 * Blends a value from its start to its target for Tweens. Begin reads the start once; each Show
 * turns seconds into a share, eases it by the curve or else by the kind, and sets the blend.
 * Exceptions from the getter and setter are logged here, so the other tweens go on.
 */
namespace Velmor.Engine;

/// <summary>Moves one value from what it is at the beginning to a target.</summary>
sealed class ValueTween<T>(Func<T> get, Action<T> set, T target, float seconds, Func<T, T, float, T> between) : Tween
{
    EaseKind kind = EaseKind.QuadOut;
    Curve? curve;
    T start = default!;

    internal override float Length { get; } = Math.Max(0, seconds);

    public override Tween Ease(EaseKind kind)
    {
        (this.kind, curve) = (kind, null);
        return this;
    }

    public override Tween Ease(Curve curve)
    {
        this.curve = curve;
        return this;
    }

    internal override void Begin()
    {
        // A second call must not read the start again from a value already moved.
        if (HasBegun) return;
        base.Begin();
        try { start = get(); }
        catch (Exception error) { Log.Exception(error); }
    }

    internal override void MoveTo(double seconds) => Show(seconds);

    internal override void Rewind() => Show(0);

    internal override void Show(double seconds)
    {
        // A length of 0 counts as share 1, the end, instead of dividing by zero.
        float share = Length > 0 ? (float)(WithinRun(seconds) / Length) : 1;
        try { set(between(start, target, curve?.At(share) ?? Easing.At(kind, share))); }
        catch (Exception error) { Log.Exception(error); }
    }
}

/// <summary>Only passes time.</summary>
sealed class PauseTween(float seconds) : Tween
{
    internal override float Length { get; } = Math.Max(0, seconds);
    internal override void MoveTo(double seconds) { }
    internal override void Rewind() { }
    internal override void Show(double seconds) { }
}
