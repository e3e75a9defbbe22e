/*
 * Composes the sounds of battle by layering instruments. A chain starts with one sound, and Add
 * lays another over it at an offset in seconds and, if given, a strength. Blade and Hit hold the
 * recipes that several sounds share. The class carries the level for an event, and methods that
 * need a different one name it themselves.
 */
using Velmor.Content.Sounds.Synthesis;
using static Velmor.Content.Sounds.Synthesis.Instruments;
using static Velmor.Content.Sounds.Synthesis.Materials;

namespace Velmor.Content.Sounds.Effects;

/// <summary>Battles: drums, blades and cartridges.</summary>
[Level(LevelAttribute.Event)]
public static class BattleSounds
{
    /// <summary>
    /// Two falling metal clicks, the second joined by a knock; unloading plays the same two pitches
    /// the other way round.
    /// </summary>
    [Level(LevelAttribute.Click)] public static Sound AttacBolsterAmmoLoad() => Metal(1350, 0.08).Add(Metal(950, 0.14), 0.07).Add(Wood(500, 0.05), 0.07);
    [Level(LevelAttribute.Click)] public static Sound AttacBolsterAmmoUnload() => Metal(950, 0.08).Add(Metal(1350, 0.12), 0.07);
    public static Sound AttackBegnActionCrossClick() => Drum(85, 0.3).Add(Blade(1500)).Add(Blade(1900), 0.11);
    [Level(LevelAttribute.Click)] public static Sound AttackCombatAbilityInfo() => Whoosh(0.25, 9, 500, 2000).Add(Metal(1050, 0.5), 0.12, 0.7);
    public static Sound AttackFightButtonClick() => Drum(62, 0.5).Add(Blade(1300), 0.02, 0.8).Room(0.3, 0.45);
    public static Sound AttackResultInfo() => Drum(70, 0.4).Add(Drum(70, 0.5), 0.17).Add(Horn(55, 0.5), 0.17, 0.5).Room(0.25, 0.4);
    [Level(LevelAttribute.Click)] public static Sound AttacSetPower() => Cogs(0.05, 30, 1).Add(Metal(1750, 0.05), 0, 0.4);
    /// <summary>
    /// The noise grows duller as it dies away, its filter falling from 3500 to 400. Drive comes
    /// after the layers so that it roughens them together, and Room last so that the echo itself is
    /// not driven.
    /// </summary>
    [Level(1.45)] public static Sound BigHit() =>
        Thud(44, 0.8).Gain(1.8)
            .Add(Noise(0.5, 6).LowPass(share => 3500 - 3100 * share).Shape(Fade(2.4)))
            .Add(Metal(170, 0.9), 0, 0.5)
            .Drive(1.4)
            .Room(0.35, 0.7);
    /// <summary>
    /// Three variants of one blow: the pitch and the seed of the noise differ, so they don't sound
    /// like repeats.
    /// </summary>
    public static Sound MidHit1() => Hit(74, 1);
    public static Sound MidHit2() => Hit(66, 2);
    public static Sound MidHit3() => Hit(82, 3);

    /// <summary>
    /// The pitch also serves as the seed, giving blades of different pitch different noise. For
    /// 1500 the band sweeps from 3000 to 6000, and the ring sets in after 0.05 seconds.
    /// </summary>
    static Sound Blade(double pitch) =>
        Noise(0.2, (int)pitch).BandPass(share => pitch * 2 + pitch * 2 * share, 6).Shape(Swell(0.3)).Add(Metal(pitch, 0.45), 0.05, 0.35);

    static Sound Hit(double pitch, int seed) =>
        Thud(pitch, 0.35).Gain(1.3).Add(Noise(0.16, seed).LowPass(1500).Shape(Fade(2.5)), 0, 0.8).Add(Metal(pitch * 5, 0.3), 0, 0.4).Room(0.2, 0.3);
}
