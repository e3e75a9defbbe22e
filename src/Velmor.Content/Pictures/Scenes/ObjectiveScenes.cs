using Velmor.Content.Models;
using Velmor.Content.Models.Board;
using Velmor.Content.Models.Pieces;
using Velmor.GameLogic;
using static Velmor.Content.Pictures.Diorama.Light;
using static Velmor.Content.Pictures.Scenes.Landscape;

namespace Velmor.Content.Pictures.Scenes;

/// <summary>Objective cards show the goal as a place.</summary>
static class ObjectiveScenes
{
    static void Mech(MeshBuilder m, Faction faction, float x, float z, float turn = 0.2f, float size = 1) => m.At(x, 0, z, () => Mechs.Build(m, FactionLook.Of(faction)), turn, size);
    static void Hero(MeshBuilder m, Faction faction, float x, float z, float turn = 0.2f) => m.At(x, 0, z, () => Characters.Build(m, FactionLook.Of(faction)), turn);
    static void Hand(MeshBuilder m, Faction faction, float x, float z, float turn = 0.2f) => m.At(x, 0, z, () => Workers.Build(m, FactionLook.Of(faction)), turn, 1.1f);

    public static readonly Scene[] All =
    [
        new(Mountains, Noon, m => { for (int i = 0; i < 3; i++) Hand(m, Faction.Rovuzu, -0.7f + i * 0.7f, 0.1f - 0.15f * (i % 2)); }),
        new(Mountains, Dusk, m => { for (int i = 0; i < 3; i++) m.At(-0.3f + i * 0.85f, 0, -0.35f, () => Landmarks.Tunnel(m), 0, 1.9f); Hand(m, Faction.Vuveve, 0, 0.5f); }, distance: 3.4f),
        new(Field, Afternoon, m => { for (int i = 0; i < 3; i++) Hand(m, Faction.Varuza, -0.7f + i * 0.7f, 0.15f); m.Cart(0.1f, -0.3f, 0.1f, load: "#e8c25a"); }),
        new(Snow, Winter, m => { for (int i = 0; i < 3; i++) m.Barrel(-0.5f + i * 0.28f, 0.25f, 1, "#2a2b33"); Hand(m, Faction.Dezevez, 0.6f, 0.1f); Mech(m, Faction.Dezevez, -0.85f, -0.3f); }),
        new(Yard, Dusk, m => { Mech(m, Faction.Dudaror, 0, 0.15f, 0.1f, 1.25f); Hero(m, Faction.Dudaror, 0.75f, 0.3f); }, aim: 0.5f),
        new(Meadow, Storm, m => { Mech(m, Faction.Vuveve, -0.5f, 0, 0.7f, 1.15f); m.At(Matrix4x4.CreateRotationZ(1.35f) * Matrix4x4.CreateTranslation(0.75f, 0.15f, 0), () => Mechs.Build(m, FactionLook.Of(Faction.Varuza))); }),
        new(Yard, Noon, m => { Mech(m, Faction.Rovuzu, -0.45f, 0, 0.4f, 1.2f); Hand(m, Faction.Rovuzu, 0.4f, 0.2f); m.Crate(0.85f, 0.1f, 0.2f); }, aim: 0.45f),
        new(Street, Morning, m => { for (int i = 0; i < 4; i++) Hand(m, Faction.Raruda, -0.75f + i * 0.48f, 0.15f - 0.12f * (i % 2)); m.At(0.1f, 0.85f, -0.1f, () => Goods.Popularity(m), 0, 1.5f); }, aim: 0.42f),
        new(Meadow, Noon, m => { Action<MeshBuilder>[] goods = [Goods.Oil, Goods.Metal, Goods.Food, Goods.Wood]; for (int i = 0; i < 12; i++) { int n = i; m.At(-0.75f + i % 6 * 0.3f, 0, 0.25f - i / 6 * 0.35f, () => goods[n % 4](m), 0.3f, 1.35f); } }, height: 1.3f, aim: 0.15f),
        new(Forest, Afternoon, m => { for (int i = 0; i < 3; i++) Hand(m, Faction.Raruda, -0.65f + i * 0.65f, 0.15f); m.At(0.3f, 0, -0.2f, () => Goods.Wood(m), 0.2f, 1.6f); }),
        new(Street, Dusk, m => { for (int i = 0; i < 3; i++) Hand(m, Faction.Dovida, -0.65f + i * 0.65f, 0.1f); m.LampPost(0.98f, -0.2f); m.LampPost(-1.0f, -0.3f); }),
        new(Workbench, Lamp, m => { int[] piles = [2, 4, 7, 5, 2]; for (int i = 0; i < piles.Length; i++) for (int k = 0; k < piles[i]; k++) { int n = i * 7 + k; m.Paint("#d99a3e", 0.95f); m.At(-0.5f + i * 0.25f + 0.012f * MathF.Sin(n * 3), k * 0.045f, 0.1f + 0.16f * (i % 2), () => m.Cylinder(18, 0.115f, 0.113f, 0, 0.04f), n); } m.Sack(0.72f, -0.1f, "#a5713c"); m.Sack(-0.8f, -0.15f, "#8a5a32"); }, height: 0.75f, aim: 0.14f, distance: 2.1f),
        new(Meadow, Morning, m => { Mech(m, Faction.Varuza, -0.5f, -0.3f); Mech(m, Faction.Varuza, 0.5f, -0.3f); Hero(m, Faction.Varuza, 0, 0); for (int i = 0; i < 3; i++) Hand(m, Faction.Varuza, -0.5f + i * 0.5f, 0.4f); }, aim: 0.4f),
        new(Street, Noon, m => { Mech(m, Faction.Dezevez, -0.75f, 0); m.At(-0.05f, 0, 0.1f, () => { Structures.Mill(m); Structures.MillPainted(m); }); m.At(0.45f, 0, 0.2f, () => Goods.Recruit(m), 0, 1.3f); m.At(0.85f, 0.18f, 0.15f, () => Goods.Skill(m), -0.2f, 1.2f); }),
        new(Meadow, Afternoon, m => { for (int i = 0; i < 3; i++) { int n = i; Hand(m, Faction.Dudaror, -0.6f + n * 0.6f, -0.05f); m.At(-0.6f + n * 0.6f, 0, 0.4f, () => Goods.Recruit(m), 0, 1.25f); } }),
        new(Mountains, Afternoon, m => { Hero(m, Faction.Vuveve, 0, 0.1f); Mech(m, Faction.Vuveve, -0.75f, -0.15f, 0.5f); Hand(m, Faction.Vuveve, 0.5f, 0.25f); for (int i = 0; i < 5; i++) { int n = i; m.At(0.25f + n % 3 * 0.26f, 0, -0.25f - n / 3 * 0.2f, () => (n % 2 == 0 ? (Action<MeshBuilder>)Goods.Oil : Goods.Food)(m), 0, 1.2f); } }),
        new(Yard, Storm, m => { Hero(m, Faction.Raruda, -0.55f, 0.4f, 2.6f); Hand(m, Faction.Raruda, 0.6f, 0.4f, 2.9f); }, aim: 0.55f),
        new(Meadow, Morning, m => { for (int i = 0; i < 5; i++) m.Person(-0.85f + i * 0.42f, -0.1f + 0.1f * MathF.Abs(i - 2), new[] { "#c86fc9", "#2f8f6b", "#f2b705", "#5a7ab0", "#d9583b" }[i], (Hat)(i + 1), Pose.Cheer, 0.15f * (2 - i), i); }),
        new(Shore, Afternoon, m => { for (int i = 0; i < 5; i++) Hand(m, Faction.Rovuzu, -0.9f + i * 0.42f, 0.05f + 0.1f * MathF.Abs(i - 2)); m.Boat(-0.3f, -1.6f, 0.3f, "#b5402f"); }),
        new(Street, Noon, m => { Action<MeshBuilder>[][] built = [[Structures.Mill, Structures.MillPainted], [Structures.Monument, Structures.MonumentPainted], [Structures.Armory, Structures.ArmoryPainted]]; for (int i = 0; i < 3; i++) { int n = i; m.At(-0.75f + n * 0.75f, 0, 0.05f, () => { built[n][0](m); built[n][1](m); }, 0, 1.35f); } }),
        new(Workbench, Lamp, m => { for (int i = 0; i < 9; i++) { int n = i; m.At(-0.55f + n % 4 * 0.36f, n / 4 * 0.235f, 0.1f - 0.04f * (n / 4), () => Goods.Wood(m), 0, 1.3f); } }, height: 0.9f, aim: 0.2f, distance: 2.8f),
        new(Yard, Morning, m => { m.At(0, 0.45f, 0.2f, () => { m.Paint("#7a3b2a", 0.2f); m.Box(0, -0.3f, 0, 0.44f, 0.62f, 0.02f, 1, 0.008f); m.Paint("#f6ead0", 0.2f); m.Box(0, -0.26f, 0, 0.37f, 0.54f, 0.028f); m.At(0, 0, 0.02f, () => Goods.Skill(m), 0, 1.1f); }, 0.15f); Hand(m, Faction.Dezevez, 0.7f, 0.2f); }, aim: 0.4f),
        new(Workbench, Night, m => { for (int i = 0; i < 8; i++) { int n = i; m.At(Matrix4x4.CreateScale(1.9f) * Matrix4x4.CreateRotationZ(0.42f - n * 0.12f) * Matrix4x4.CreateTranslation(-0.52f + n * 0.15f, 0.32f - 0.012f * (n - 3.5f) * (n - 3.5f), 0.1f + n * 0.012f), () => Goods.CombatCard(m)); } m.LampPost(0.95f, -0.5f, 0.7f); }, height: 0.75f, aim: 0.33f, distance: 2.7f),
        new(Yard, Noon, m => { for (int i = 0; i < 5; i++) Hand(m, Faction.Dudaror, -0.8f + i * 0.38f, 0.35f - 0.1f * (i % 2), 2.8f); }, aim: 0.5f),
        new(Meadow, Storm, m => { Mech(m, Faction.Dudaror, -0.5f, 0, 0.5f, 1.2f); Mech(m, Faction.Dudaror, 0.55f, -0.1f, -0.2f, 1.2f); }, height: 0.6f, aim: 0.5f),
        new(Meadow, Noon, m => { (string Coat, Hat Hat)[] walks = [("#8b7464", Hat.Helmet), ("#3b7d38", Hat.Knitted), ("#e8b03c", Hat.Straw), ("#6fb4cc", Hat.Scarf), ("#c4502f", Hat.Bowler)]; for (int i = 0; i < 5; i++) m.Person(-0.8f + i * 0.4f, 0.05f, walks[i].Coat, walks[i].Hat, i % 2 == 0 ? Pose.Wave : Pose.Rest, 0, i); }),
        new(Snow, Dusk, m => { Action<MeshBuilder>[][] built = [[Structures.Mine, Structures.MinePainted], [Structures.Mill, Structures.MillPainted], [Structures.Armory, Structures.ArmoryPainted]]; for (int i = 0; i < 3; i++) { int n = i; m.At(-0.8f + n * 0.8f, 0, -0.1f + 0.25f * (n % 2), () => { built[n][0](m); built[n][1](m); }, 0.2f, 1.3f); } }),
        new(Snow, Morning, m => { m.At(0, 0, -0.7f, () => Landmarks.Capital(m, FactionLook.Of(Faction.Dezevez)), 0, 1.3f); Hand(m, Faction.Vuveve, -0.5f, 0.55f, 2.7f); Hand(m, Faction.Vuveve, 0.6f, 0.5f, 3.4f); }, aim: 0.4f, distance: 3.5f),
    ];
}
