namespace Velmor.Engine;

public enum ParticleEffect
{
    /// <summary>A ring that spreads on the ground once.</summary>
    Ring,
    /// <summary>Small lights that rise and fade.</summary>
    Sparkle,
    /// <summary>One burst of coloured sparks after the other.</summary>
    Fireworks,
    /// <summary>Puffs that grow and drift away.</summary>
    Smoke,
}

/// <summary>One soft dot in the world that always faces the camera.</summary>
/// <param name="Glows">adds its light to what is behind it instead of covering it</param>
public readonly record struct Particle(Vector3 Position, float Size, Color Color, bool Glows = false);

/// <summary>
/// A small moving spectacle at its object's place. Where each particle is follows from the time alone, so nothing has to be
/// kept from frame to frame.
/// </summary>
public sealed class ParticleView : Component
{
    readonly record struct Kind(int Count, float Life, bool Once = false, int Together = 1);

    double start = double.PositiveInfinity, end = double.NegativeInfinity;

    public ParticleEffect Effect { get; set; }
    public Color Color { get; set; } = Color.White;
    /// <summary>Something of it is to be seen, now or in a moment.</summary>
    public bool IsPlaying => Clock.Time >= start && Clock.Time < end + Of(Effect).Life;
    /// <summary>Goes on for ever and may be drawn less often when nothing else moves.</summary>
    public bool IsAmbient => Effect == ParticleEffect.Smoke;

    public void Play()
    {
        start = Clock.Time;
        end = Of(Effect).Once ? start : double.PositiveInfinity;
    }

    /// <summary>No new particles come; those in the air end by themselves.</summary>
    public void Stop() => end = Math.Min(end, Clock.Time);

    static Kind Of(ParticleEffect effect) => effect switch
    {
        ParticleEffect.Ring => new(26, 0.45f, Once: true, Together: 26),
        ParticleEffect.Sparkle => new(18, 1.1f),
        ParticleEffect.Fireworks => new(108, 1.5f, Together: 36),
        _ => new(14, 4.5f),
    };

    /// <summary>Adds the particles of this moment.</summary>
    public void Collect(List<Particle> particles)
    {
        if (!IsPlaying) return;
        Kind kind = Of(Effect);
        int groups = kind.Count / kind.Together;
        Matrix4x4 place = Transform.LocalToWorld;
        float scale = Transform.WorldScale.X;
        for (int i = 0; i < kind.Count; i++)
        {
            int group = i / kind.Together;
            double first = start + kind.Life * group / groups;
            if (Clock.Time < first) continue;
            int round = (int)((Clock.Time - first) / kind.Life);
            if (kind.Once && round > 0) continue;
            double born = first + round * (double)kind.Life;
            if (born > end) continue;
            float age = (float)((Clock.Time - born) / kind.Life);
            Particle particle = At(i, group, round, age, kind);
            particles.Add(new(Vector3.Transform(particle.Position, place), particle.Size * scale, particle.Color * Color, particle.Glows));
        }
    }

    /// <param name="age">0 at birth, 1 at the end</param>
    Particle At(int index, int group, int round, float age, Kind kind)
    {
        float a = Noise(index, round, 1), b = Noise(index, round, 2), c = Noise(index, round, 3);
        float seconds = age * kind.Life;
        switch (Effect)
        {
            case ParticleEffect.Ring:
                float spread = 0.35f + 1.15f * (1 - (1 - age) * (1 - age)), angle = (index + a * 0.4f) * MathF.Tau / kind.Count;
                return new(new(MathF.Cos(angle) * spread, 0.05f + 0.1f * a * age, MathF.Sin(angle) * spread),
                    0.16f + 0.2f * age, Color.White with { A = 0.75f * (1 - age) });
            case ParticleEffect.Sparkle:
                float turn = a * MathF.Tau + age, away = 0.15f + 0.5f * b;
                return new(new(MathF.Cos(turn) * away, 0.1f + (0.5f + 0.9f * c) * age, MathF.Sin(turn) * away), 0.14f + 0.16f * b,
                    new Color(1, 0.85f, 0.45f, MathF.Sin(age * MathF.PI)), Glows: true);
            case ParticleEffect.Fireworks:
                Vector3 center = new((Noise(group, round, 4) - 0.5f) * 4, 2.6f + 1.4f * Noise(group, round, 5), (Noise(group, round, 6) - 0.5f) * 4);
                float height = b * 2 - 1, flat = MathF.Sqrt(1 - height * height);
                var direction = new Vector3(MathF.Cos(a * MathF.Tau) * flat, height, MathF.Sin(a * MathF.Tau) * flat);
                Vector3 flight = direction * (1.5f + 0.4f * c) * (1 - MathF.Exp(-2.2f * seconds)) + new Vector3(0, -0.45f * seconds * seconds, 0);
                return new(center + flight, 0.42f * (1 - age * 0.5f), Hue(Noise(group, round, 7)) with { A = 1 - age * age }, Glows: true);
            default:
                float rise = 1.3f * age + 0.4f * age * age;
                var drift = new Vector3(0.35f * age * age + (a - 0.5f) * 0.25f * age, rise, 0.25f * age * age + (b - 0.5f) * 0.25f * age);
                return new(drift, 0.22f + 0.75f * age, new Color(0.94f, 0.90f, 0.85f, 0.5f * MathF.Min(1, age * 8) * (1 - age)));
        }
    }

    static Color Hue(float turn)
    {
        float Part(float shift) => Math.Clamp(MathF.Abs((turn + shift) % 1 * 6 - 3) - 1, 0, 1) * 0.75f + 0.25f;
        return new(Part(0), Part(2 / 3f), Part(1 / 3f));
    }

    /// <summary>The same number from 0 to 1 for the same three: particles need no memory.</summary>
    static float Noise(int index, int round, int use)
    {
        uint mixed = (uint)(index * 374761393 + round * 668265263 + use * 1274126177);
        mixed = (mixed ^ mixed >> 13) * 1274126177;
        return ((mixed ^ mixed >> 16) & 0xFFFFFF) / (float)0x1000000;
    }

    protected internal override void OnEnabled() => WorldViews.Show(WorldViews.Particles, this);
    protected internal override void OnDisabled() => WorldViews.Hide(WorldViews.Particles, this);
}
