/*
 * Composes the sounds of cards, encounters and the factory, mostly from rustling paper with
 * plucked notes or metal laid over it. Page is the shared recipe for turning a leaf, used by the
 * five page turns and by the opening of an encounter. The class sets the level of a click, and
 * methods meant to be louder or softer than that name their own.
 */
using Velmor.Content.Sounds.Synthesis;
using static Velmor.Content.Sounds.Synthesis.Instruments;
using static Velmor.Content.Sounds.Synthesis.Materials;

namespace Velmor.Content.Sounds.Effects;

/// <summary>Cards and pages, encounters on the road and the old factory.</summary>
[Level(LevelAttribute.Click)]
public static class CardSounds
{
    public static Sound CardIn() => Paper(0.13, 41, 1900, 3900).Add(Wood(480, 0.05), 0.1, 0.8);
    /// <summary>
    /// The five variants differ in seed and length, from 0.33 to 0.46 seconds, so that leafing on
    /// doesn't repeat one sound.
    /// </summary>
    public static Sound PageTurn1() => Page(1, 0.42);
    public static Sound PageTurn2() => Page(2, 0.36);
    public static Sound PageTurn3() => Page(3, 0.46);
    public static Sound PageTurn4() => Page(4, 0.33);
    public static Sound PageTurn5() => Page(5, 0.4);

    /// <summary>
    /// Three rising notes come in 0.1 seconds apart while the whoosh is still going, and Room then
    /// binds them together.
    /// </summary>
    [Level(LevelAttribute.Confirmation)] public static Sound EncounterStart() =>
        Whoosh(0.4, 15, 250, 900).Add(Pluck(57, 0.8), 0.12).Add(Pluck(64, 0.8), 0.22).Add(Pluck(69, 1), 0.32).Room(0.3, 0.5);
    public static Sound EncounterShow() => Page(7, 0.32).Add(Pluck(69, 0.7), 0.2, 0.7).Add(Pluck(76, 0.8), 0.3, 0.6);
    public static Sound EncounterChoose() => Wood(440, 0.08).Add(Pluck(72, 0.5), 0.005, 0.6).Add(Paper(0.12, 44, peak: 0.05), 0.02, 0.5);
    [Level(LevelAttribute.Hover)] public static Sound EncounterHover() => Paper(0.09, 46, 2600, 3600);
    /// <summary>
    /// The long ring is the toss; two short, weaker ones at 0.42 and 0.5 are the coin landing and
    /// bouncing.
    /// </summary>
    [Level(LevelAttribute.Confirmation)] public static Sound EncounterCoinFlip() =>
        Coin(3700, 0.5).Add(Coin(3700, 0.1), 0.42, 0.5).Add(Coin(3300, 0.16), 0.5, 0.7);

    /// <summary>
    /// Three cards follow each other at 0.3, 0.4 and 0.5, with different seeds so that they don't
    /// sound like copies.
    /// </summary>
    [Level(LevelAttribute.Confirmation)] public static Sound FactoryCardsAppear() =>
        Steam(0.5, 51).Gain(0.5).Add(Metal(260, 0.7), 0.08).Add(Paper(0.12, 52), 0.3).Add(Paper(0.12, 53), 0.4).Add(Paper(0.12, 54), 0.5).Room(0.3, 0.5);
    public static Sound FactoryCardClick() => Metal(680, 0.16).Add(Paper(0.1, 55, peak: 0.05), 0.01, 0.6);
    public static Sound FactoryActonChoose() => Metal(560, 0.14).Add(Cogs(0.14, 30, 1), 0.04);
    public static Sound FactoryActonClick() => Metal(440, 0.2).Add(Steam(0.16, 56), 0.03, 0.35);
    public static Sound FactorySelectAndPayGlow() => Glass(880, 0.7).Add(Metal(440, 0.5), 0, 0.4);

    /// <summary>
    /// The long rustle ends in a short flick that starts 0.05 before its end and outlasts it by
    /// 0.02, so seconds must be at least 0.05. For seed 1 and 0.42 seconds the flick starts at
    /// 0.37. Bases of 60 and 70 keep the two groups of seeds apart as long as seed stays below 10.
    /// </summary>
    static Sound Page(int seed, double seconds) =>
        Paper(seconds, 60 + seed, 1300 + 120 * seed, 4200).Add(Paper(0.07, 70 + seed, 2600, 1600), seconds - 0.05, 0.8);
}
