using Velmor.Content.Sounds.Synthesis;
using static Velmor.Content.Sounds.Synthesis.Instruments;
using static Velmor.Content.Sounds.Synthesis.Materials;

namespace Velmor.Content.Sounds.Effects;

/// <summary>Pieces on the board: people take steps, walkers run on steam.</summary>
public static class BoardSounds
{
    public static Sound ClickMainCharracter() => Step(4, 1.1).Add(Pluck(67, 0.35), 0.03, 0.5);
    public static Sound ClickMech() => Metal(330, 0.28).Add(Steam(0.18, 4), 0.05, 0.35);
    public static Sound ClickWorker() => Wood(760, 0.06).Add(Metal(1650, 0.07), 0.04, 0.5);
    public static Sound MovePlayer() => Walk(5, 0.15, 1.1);
    public static Sound MoveWorker() => Walk(5, 0.13, 0.9);
    public static Sound MechMove() => Stride(0).Add(Stride(1), 0.36).Add(Boiler(0.85), 0, 0.35).Room(0.2, 0.35);
    [Level(0.4)] public static Sound MoveHoverOverHex() => Wood(1020, 0.035);
    public static Sound MoveForAttackPosition() => Walk(3, 0.12, 1.2).Add(Metal(880, 0.3), 0.36).Add(Drum(70, 0.4), 0.36);
    public static Sound MechLoad() => Metal(420, 0.16).Add(Step(7), 0.1).Add(Metal(560, 0.2), 0.2, 0.7);
    public static Sound MechUnload() => Steam(0.16, 9).Gain(0.4).Add(Metal(360, 0.16), 0.05).Add(Step(8), 0.17);
    public static Sound WorkerUnload() => Step(8).Add(Step(10), 0.11).Add(Wood(700, 0.05), 0.11, 0.5);
    public static Sound MechDeploy() => Steam(0.5, 13).Gain(0.5).Add(Thud(48, 0.5), 0.12, 1.6).Add(Metal(240, 0.7), 0.12).Add(Cogs(0.3, 22, 0), 0.4, 0.5).Room(0.3, 0.5);
    public static Sound MechMenuChoose() => Metal(620, 0.16).Add(Cogs(0.12, 30, 2), 0.05, 0.7);
    public static Sound SetBuilding() => Thud(66, 0.3).Add(Wood(260, 0.16), 0, 1).Add(Grains(0.22, 6, 1700, 34), 0.03, 0.7).Room(0.2, 0.3);

    static Sound Walk(int steps, double pace, double weight)
    {
        var sound = new Sound([]);
        for (int i = 0; i < steps; i++) sound.Add(Step(20 + i, weight), i * pace, i % 2 == 0 ? 1 : 0.8);
        return sound;
    }

    static Sound Stride(int leg) => Cogs(0.14, 42, leg).Gain(0.3).Add(Thud(56 + 6 * leg, 0.26), 0.13, 1.4).Add(Metal(300 + 40 * leg, 0.16), 0.13, 0.5).Add(Steam(0.14, 40 + leg), 0.18, 0.2);
}
