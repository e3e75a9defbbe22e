/*
 * Composes the sounds of figures on the map from short layers of wood, metal, steps and steam.
 * Offsets are in seconds and decide what falls together and what follows. SetDown gives player and
 * worker the same landing at different pitches, and Walk strings steps together. Methods carry a
 * level only where they set one of their own.
 */
using Velmor.Content.Sounds.Synthesis;
using static Velmor.Content.Sounds.Synthesis.Instruments;
using static Velmor.Content.Sounds.Synthesis.Materials;

namespace Velmor.Content.Sounds.Effects;

/// <summary>Pieces on the board: wood for people, iron and steam for walkers.</summary>
public static class BoardSounds
{
    [Level(LevelAttribute.Click)] public static Sound ClickMainCharracter() => Step(4, 1.1).Add(Pluck(67, 0.35), 0.03, 0.5);
    [Level(LevelAttribute.Click)] public static Sound ClickMech() => Metal(330, 0.28).Add(Steam(0.18, 4), 0.05, 0.35);
    [Level(LevelAttribute.Click)] public static Sound ClickWorker() => Wood(760, 0.06).Add(Metal(1650, 0.07), 0.04, 0.5);
    /// <summary>
    /// Both pitches are lower than the worker's 430 and 130, so the player's figure sounds heavier.
    /// </summary>
    public static Sound MovePlayer() => SetDown(300, 105);
    public static Sound MoveWorker() => SetDown(430, 130);
    public static Sound MechMove() => Thud(58, 0.2).Gain(1.6).Add(Metal(310, 0.1), 0, 0.7).Add(Steam(0.17, 40), 0.05, 0.18);
    [Level(LevelAttribute.Hover)] public static Sound MoveHoverOverHex() => Wood(1020, 0.035);
    /// <summary>
    /// The steps fall at 0, 0.12 and 0.24, and metal and drum strike at 0.36, where the fourth
    /// would come. Another count or pace needs another offset.
    /// </summary>
    [Level(LevelAttribute.Event)] public static Sound MoveForAttackPosition() => Walk(3, 0.12, 1.2).Add(Metal(880, 0.3), 0.36).Add(Drum(70, 0.4), 0.36);
    public static Sound MechLoad() => Metal(420, 0.16).Add(Step(7), 0.1).Add(Metal(560, 0.2), 0.2, 0.7);
    /// <summary>
    /// Turns the order of loading round: the metal comes first and the step follows once the figure
    /// is out.
    /// </summary>
    public static Sound MechUnload() => Steam(0.16, 9).Gain(0.4).Add(Metal(360, 0.16), 0.01).Add(Step(8), 0.17);
    public static Sound WorkerUnload() => Step(8).Add(Step(10), 0.11).Add(Wood(700, 0.05), 0.11, 0.5);
    /// <summary>
    /// Steam opens it, the machine lands at 0.12 with thud and metal together, and the cogs settle
    /// at 0.4. Room comes last so that all layers stand in the same space.
    /// </summary>
    [Level(LevelAttribute.Event)] public static Sound MechDeploy() =>
        Steam(0.5, 13).Gain(0.5).Add(Thud(48, 0.5), 0.12, 1.6).Add(Metal(240, 0.7), 0.12).Add(Cogs(0.3, 22, 0), 0.4, 0.5).Room(0.3, 0.5);
    [Level(LevelAttribute.Click)] public static Sound MechMenuChoose() => Metal(620, 0.16).Add(Cogs(0.12, 30, 2), 0.05, 0.7);
    [Level(LevelAttribute.Event)] public static Sound SetBuilding() =>
        Thud(66, 0.3).Add(Wood(260, 0.16), 0, 1).Add(Grains(0.22, 6, 1700, 34), 0.03, 0.7).Room(0.2, 0.3);

    /// <summary>
    /// Starts from an empty sound and relies on Add changing the sound it is called on, as its
    /// result is not used here. Each step gets its own number from 20 upwards, so no two are alike,
    /// and every second one is softer at 0.8. With zero steps the sound stays empty.
    /// </summary>
    static Sound Walk(int steps, double pace, double weight)
    {
        var sound = new Sound([]);
        for (int i = 0; i < steps; i++) sound.Add(Step(20 + i, weight), i * pace, i % 2 == 0 ? 1 : 0.8);
        return sound;
    }

    // A figure lands on the map: heard in the moment it arrives.
    static Sound SetDown(double wood, double weight) => Wood(wood, 0.09).Add(Thud(weight, 0.14), 0, 0.8);
}
