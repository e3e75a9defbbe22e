namespace Velmor.Engine;

public enum ParticleEffect { Ring, Sparkle, Fireworks, Smoke }

/// <summary>A small moving spectacle at its object's place.</summary>
public sealed class ParticleView : Component
{
    double start = double.NegativeInfinity, end = double.NegativeInfinity;

    public ParticleEffect Effect { get; set; }
    public Color Color { get; set; } = Color.White;

    public void Play() => (start, end) = (Clock.Time, double.PositiveInfinity);
    /// <summary>No new particles come; those in the air end by themselves.</summary>
    public void Stop() => end = Math.Min(end, Clock.Time);

    protected internal override void OnEnabled() => WorldViews.Show(WorldViews.Particles, this);
    protected internal override void OnDisabled() => WorldViews.Hide(WorldViews.Particles, this);
}
