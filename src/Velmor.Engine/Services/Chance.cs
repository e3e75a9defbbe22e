namespace Velmor.Engine;

/// <summary>Random numbers for looks and tips. The rules have a generator of their own.</summary>
public static class Chance
{
    static Random random = new();

    /// <summary>From 0 (included) to 1 (excluded).</summary>
    public static float Value => random.NextSingle();

    public static int Range(int min, int maxExcluded) => maxExcluded <= min ? min : random.Next(min, maxExcluded);
    public static float Range(float min, float max) => min + (max - min) * random.NextSingle();

    public static void Seed(int seed) => random = new Random(seed);
}
