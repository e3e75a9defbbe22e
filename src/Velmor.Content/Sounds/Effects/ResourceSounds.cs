/*
 * Gives each resource its own material: drops for oil, metal for iron, poured grains for grain and
 * knocks for wood. Oil and Logs take a count and a pitch factor, so producing, trading and using
 * share one recipe with 1, 1.15 and 0.85. The class has no Level, so a method without its own gets
 * Confirmation in SoundSet.Make.
 */
using Velmor.Content.Sounds.Synthesis;
using static Velmor.Content.Sounds.Synthesis.Materials;

namespace Velmor.Content.Sounds.Effects;

/// <summary>Oil gurgles, iron clangs, grain is poured, wood knocks; used up, traded and made in each its own way.</summary>
public static class ResourceSounds
{
    public static Sound ProduceOil() => Oil(5, 1).Room(0.2, 0.3);
    public static Sound ProduceIron() => Metal(520, 0.45).Add(Metal(610, 0.5), 0.17).Room(0.2, 0.3);
    public static Sound ProduceGrain() => Grains(0.5, 11, 4600, 130).Add(Whoosh(0.3, 12, 900, 2600), 0, 0.6);
    public static Sound ProduceWood() => Logs(4, 1).Room(0.2, 0.25);
    public static Sound ProduceWorker() => Step(2).Add(Step(6), 0.16).Add(Wood(720, 0.06), 0.3, 0.8).Add(Drop(330, 0.12), 0.3, 0.3);
    [Level(LevelAttribute.Click)] public static Sound ProduceClickHammerOnGameBoard() => Metal(760, 0.2).Add(Wood(280, 0.12));
    [Level(LevelAttribute.Click)] public static Sound ProduceMillsIconClick() => Wood(560, 0.09).Add(Whoosh(0.26, 2, 400, 1000), 0.02);
    [Level(LevelAttribute.Click)] public static Sound ProduceSwitch() => Wood(980, 0.04).Add(Metal(1300, 0.07), 0.04, 0.6);

    public static Sound TradeOil() => Oil(3, 1.15).Add(Coin(2900, 0.08), 0.02, 0.35);
    public static Sound TradeIron() => Metal(690, 0.28).Add(Coin(2900, 0.08), 0.05, 0.35);
    public static Sound TradeGrain() => Grains(0.28, 17, 4800, 70).Add(Coin(2900, 0.08), 0.01, 0.35);
    public static Sound TradeWood() => Logs(2, 1.15).Add(Coin(2900, 0.08), 0.05, 0.35);
    [Level(LevelAttribute.Hover)] public static Sound TradeHover() => Wood(1250, 0.035);

    public static Sound UseOil() => Oil(3, 0.85);
    public static Sound UseIron() => Metal(470, 0.2).Add(Metal(430, 0.2), 0.1, 0.7);
    public static Sound UseGrain() => Grains(0.26, 23, 3600, 60);
    public static Sound UseWood() => Logs(2, 0.85);

    public static Sound TransportLoad() => Wood(330, 0.11).Add(Logs(1, 0.8), 0.08);
    /// <summary>
    /// Mirrors the loading sound: here the log comes first and the lower knock follows.
    /// </summary>
    public static Sound TransportUnload() => Logs(1, 0.95).Add(Wood(270, 0.13), 0.09);

    static Sound Oil(int drops, double pitch)
    {
        var sound = new Sound([]);
        // i * 2 % 3 runs 0, 2, 1, so at pitch 1 the drops start at 170, 280, 225, 170, 280 hertz.
        // The gain loses 0.1 a drop and would reach zero at the eleventh.
        for (int i = 0; i < drops; i++) sound.Add(Drop((170 + 55 * (i * 2 % 3)) * pitch, 0.13), i * 0.085, 1 - 0.1 * i);
        // The noise lasts 0.09 seconds a drop, close to the 0.085 spacing, so it lies under the
        // whole run.
        return sound.Add(Noise(drops * 0.09, 3).LowPass(500).Shape(Swell(0.4)), 0, 0.25);
    }

    static Sound Logs(int count, double pitch)
    {
        double[] pitches = [260, 330, 235, 295];
        var sound = new Sound([]);
        // Count may not exceed the four pitches. Odd knocks come 0.012 late, which gives 0, 0.107,
        // 0.19 and 0.297 seconds.
        for (int i = 0; i < count; i++) sound.Add(Wood(pitches[i] * pitch, 0.13), i * 0.095 + 0.012 * (i % 2));
        return sound;
    }
}
