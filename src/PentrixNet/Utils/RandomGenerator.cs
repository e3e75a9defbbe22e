namespace PentrixNet.Utils;

public abstract class RandomGenerator
{
    uint seed;

    public uint Seed
    {
        get => seed;
        set
        {
            seed = value;
            SeedUpdated();
        }
    }

    public abstract uint Rand();
    /// <summary>From min (included) to max (excluded).</summary>
    public abstract uint Range(uint min, uint max);
    protected virtual void SeedUpdated() { }

    /// <summary>Notes how far the sequence is without beginning a new one.</summary>
    private protected uint Drawn(uint value) => seed = value;

    public int RandomIndex<T>(IReadOnlyCollection<T> list) =>
        list.Count > 0 ? (int)(Rand() % (uint)list.Count) : throw new ArgumentOutOfRangeException(nameof(list), "Empty list");

    public T ObjectAtRandomIndex<T>(IReadOnlyList<T> list) => list[RandomIndex(list)];

    public void Shuffle<T>(IList<T> list)
    {
        for (int n = list.Count; n >= 2; n--)
        {
            int k = (int)(Rand() % (uint)n);
            (list[n - 1], list[k]) = (list[k], list[n - 1]);
        }
    }
}

/// <summary>The same numbers for the same seed, on every device.</summary>
public sealed class LCGRandomGenerator : RandomGenerator
{
    public LCGRandomGenerator() : this((uint)(long)(Clock.UtcNow - DateTime.UnixEpoch).TotalSeconds) { }
    public LCGRandomGenerator(uint seed) => Seed = seed;

    public override uint Rand() => Seed = unchecked(Seed * 1664525 + 1013904223);

    public override uint Range(uint min, uint max)
    {
        uint drawn = Rand();
        return unchecked(min + (max == min ? drawn : drawn % (max - min)));
    }
}

public sealed class SystemRandomGenerator : RandomGenerator
{
    Random random = new();

    public SystemRandomGenerator() { }
    public SystemRandomGenerator(uint seed) => Seed = seed;

    protected override void SeedUpdated() => random = new Random(unchecked((int)Seed));
    public override uint Rand() => Drawn((uint)random.Next());
    public override uint Range(uint min, uint max) => Drawn(unchecked((uint)random.Next((int)min, (int)max)));
}
