/*
 * Describes the pictures for the objective cards as a list of scenes, each with a setting, a
 * light, a function that places its figures and props, and optional height and aim. The private
 * helpers place a faction's mech, hero, worker or flag, a building or a thing on a stand, by
 * running its builder inside a moved, turned and scaled frame. The list holds functions, so a
 * scene's shapes are made when its function runs and not when the list is created. All is the
 * public result: the same scenes in the same order, with one common Tall. Places are in scene
 * units, with larger Z nearer the front.
 */
using Velmor.Content.Models;
using Velmor.Content.Models.Board;
using Velmor.Content.Models.Pieces;
using Velmor.GameLogic;
using static Velmor.Content.Models.MeshBuilder;
using static Velmor.Content.Pictures.Diorama.Light;
using static Velmor.Content.Pictures.Scenes.Landscape;
using static Velmor.Content.Pictures.Scenes.Places;

namespace Velmor.Content.Pictures.Scenes;

/// <summary>Objective cards show the goal as a place.</summary>
static class ObjectiveScenes
{
    /// <summary>
    /// Only the frame depends on the arguments. The mech is built at its own origin in the
    /// faction's look, so turn and size act about its feet.
    /// </summary>
    static void Mech(MeshBuilder m, Faction faction, float x, float z, float turn = 0.2f, float size = 1) =>
        m.At(x, 0, z, () => Mechs.Build(m, FactionLook.Of(faction)), turn, size);
    static void Hero(MeshBuilder m, Faction faction, float x, float z, float turn = 0.2f) =>
        m.At(x, 0, z, () => Characters.Build(m, FactionLook.Of(faction)), turn);
    static void Hand(MeshBuilder m, Faction faction, float x, float z, float turn = 0.2f, float size = 1.1f) =>
        m.At(x, 0, z, () => Workers.Build(m, FactionLook.Of(faction)), turn, size);
    /// <summary>
    /// The standard is drawn at the frame's origin, so x, y and z give the foot of the pole. Unlike
    /// the other figures it takes a height, for standing on peaks.
    /// </summary>
    static void Flag(MeshBuilder m, Faction faction, float x, float y, float z) =>
        m.At(x, y, z, () => m.Standard(FactionLook.Of(faction), 0, 0, 0.55f), 0, 0.9f);
    /// <summary>
    /// Both parts run in one frame, which keeps the painted parts lined up with the stones at any
    /// turn or size.
    /// </summary>
    static void Building(MeshBuilder m, Action<MeshBuilder> stones, Action<MeshBuilder> colors, float x, float z, float turn = 0, float size = 1.3f) =>
        m.At(x, 0, z, () => { stones(m); colors(m); }, turn, size);

    /// <summary>Upright things rest on a foot of wood.</summary>
    static void Shown(MeshBuilder m, Action<MeshBuilder> thing, float x, float z, float turn = 0, float size = 1.2f)
    {
        // The foot takes the size but not the turn, so only the thing on it swings round.
        m.At(x, 0, z, () => FactoryScenes.Stand(m, 0, 0), 0, size);
        // The lift of 0.17 is multiplied by size because the foot grows too: at 2.2 the thing
        // rests at 0.374. A fixed lift would sink large things into the wood.
        m.At(x, 0.17f * size, z, () => thing(m), turn, size);
    }

    /// <summary>
    /// The list's order is kept in All, so inserting or moving an entry shifts the position of
    /// those after it.
    /// </summary>
    static readonly Scene[] scenes =
    [
        new(Mountains, Noon, m =>
        {
            (float X, float Z, float Size)[] peaks = [(-0.85f, -0.45f, 0.62f), (0.05f, -0.75f, 0.75f), (0.90f, -0.35f, 0.55f)];
            for (int i = 0; i < 3; i++)
            {
                (float x, float z, float size) = peaks[i];
                m.At(x, 0, z, () => Landscapes.Mountain(m, new Clearing(false)), 0, size);
                // The offsets grow with the peak so that the flag stays at its top: size 0.62 puts
                // it about 0.61 high. The flag itself keeps one size.
                Flag(m, Faction.Rovuzu, x - 0.08f * size, 0.98f * size, z - 0.12f * size);
            }
            Hand(m, Faction.Rovuzu, -0.30f, 0.45f, -1.2f);
            Hand(m, Faction.Rovuzu, 0.45f, 0.40f, 0.9f);
        }, height: 0.9f, aim: 0.42f),
        new(Mountains, Dusk, m =>
        {
            for (int i = 0; i < 3; i++) m.At(0.05f + i * 0.90f, 0, -0.45f - 0.15f * (i % 2), () => Landmarks.Tunnel(m), 0, 1.6f);
            Hand(m, Faction.Vuveve, -0.42f, 0.35f, 0.8f);
            Hand(m, Faction.Vuveve, 0.50f, 0.42f, -2.5f);
        }),
        new(Field, Afternoon, m =>
        {
            m.Cart(0.10f, -0.25f, 0.1f, load: "#e8c25a");
            m.Paint("#e8c25a");
            // The bale is first laid on its side, then turned by an angle taken from its own X,
            // then moved. Its centre is at 0.13, the same as its radius, so it rests on the
            // ground.
            foreach ((float x, float z) in new[] { (-0.95f, 0.05f), (0.90f, -0.2f), (0.80f, 0.42f) })
                m.At(Matrix4x4.CreateRotationZ(MathF.PI / 2) * Matrix4x4.CreateRotationY(x * 2) * Matrix4x4.CreateTranslation(x, 0.13f, z),
                    () => m.Cylinder(12, 0.13f, 0.13f, -0.11f, 0.11f));
            Hand(m, Faction.Varuza, -0.55f, 0.30f, 1.2f);
            Hand(m, Faction.Varuza, 0.42f, 0.22f, -1.3f);
            Hand(m, Faction.Varuza, -0.28f, -0.62f, 0.4f);
        }),
        new(Snow, Winter, m =>
        {
            for (int i = 0; i < 3; i++) m.Barrel(-0.38f + i * 0.26f, 0.30f - 0.1f * (i % 2), 1, "#2a2b33");
            Hand(m, Faction.Dezevez, 0.60f, 0.15f, -1.0f);
            Mech(m, Faction.Dezevez, -0.85f, -0.3f, 0.6f);
        }),
        new(Yard, Dusk, m => { Mech(m, Faction.Dudaror, -0.25f, 0.05f, 0.15f, 1.15f); Hero(m, Faction.Dudaror, 0.50f, 0.25f); }, aim: 0.5f),
        new(Meadow, Storm, m =>
        {
            Mech(m, Faction.Vuveve, -0.60f, -0.05f, 1.0f, 1.2f);
            Hand(m, Faction.Varuza, 0.42f, 0.10f, 1.5f);
            Hand(m, Faction.Varuza, 0.86f, -0.20f, 1.8f);
            m.Sack(0.10f, 0.35f);
        }),
        new(Yard, Noon, m => { Mech(m, Faction.Rovuzu, -0.45f, 0, 0.4f, 1.2f); Hand(m, Faction.Rovuzu, 0.4f, 0.2f); m.Crate(0.85f, 0.1f, 0.2f); }, aim: 0.45f),
        new(Street, Morning, m =>
        {
            Shown(m, Goods.Popularity, 0, 0.05f, 0, 2.2f);
            (float X, float Z, float Turn)[] places = [(-0.80f, 0.10f, 1.4f), (-0.42f, 0.45f, 2.4f), (0.45f, 0.42f, -2.3f), (0.78f, 0, -1.2f)];
            // The turns are set by hand to bring the four workers round towards the heart in the
            // middle, so a worker who moves needs a new turn.
            foreach ((float x, float z, float turn) in places) Hand(m, Faction.Raruda, x, z, turn);
        }, aim: 0.38f),
        new(Meadow, Noon, m =>
        {
            Action<MeshBuilder>[] goods = [Goods.Oil, Goods.Metal, Goods.Food, Goods.Wood];
            // Two rows of six, where i / 6 is whole-number division and picks the row. Item 7
            // lands at x -0.48, z -0.13 and is wood, as 7 % 4 is 3. The copy n gives each lambda
            // its own number, since a for loop shares one i between its rounds.
            for (int i = 0; i < 12; i++) { int n = i; m.At(-0.80f + i % 6 * 0.32f, 0, 0.25f - i / 6 * 0.38f, () => goods[n % 4](m), 0.3f, 1.35f); }
        }, height: 1.3f, aim: 0.15f),
        new(Forest, Afternoon, m =>
        {
            m.Pine(-0.75f, -0.30f, 2.0f, Hex("#2f6a3c"));
            m.Pine(0.22f, -0.55f, 2.3f, Hex("#3c7a44"));
            m.Pine(0.98f, -0.05f, 1.9f, Hex("#28603a"));
            m.At(-0.28f, 0, 0.15f, () => Goods.Wood(m), 0.5f, 1.6f);
            Hand(m, Faction.Raruda, -0.66f, 0.30f, 1.3f);
            Hand(m, Faction.Raruda, 0.24f, 0.20f, -2.6f);
            Hand(m, Faction.Raruda, 0.66f, 0.40f, -0.9f);
        }),
        new(Meadow, Dusk, m =>
        {
            (float X, float Z)[] villages = [(-0.85f, -0.25f), (0.05f, -0.85f), (0.85f, -0.10f)];
            // The index doubles as the turn in radians, 0, 1 and 2, so the same village shows a
            // different side each time.
            for (int i = 0; i < 3; i++) m.At(villages[i].X, 0, villages[i].Z, () => Landscapes.Village(m, new Clearing(false)), i, 0.72f);
            Hand(m, Faction.Dovida, -0.22f, 0.35f, -1.0f, 0.9f);
            Hand(m, Faction.Dovida, 0.28f, 0.10f, 1.2f, 0.9f);
        }, height: 1.25f, aim: 0.18f),
        new(Workbench, Lamp, m =>
        {
            // Coins in each pile, from left to right. Seven is the most that the numbering i * 7 +
            // k below can take before two coins share a number.
            int[] piles = [2, 4, 7, 5, 2];
            for (int i = 0; i < piles.Length; i++)
            {
                for (int k = 0; k < piles[i]; k++)
                {
                    m.Paint("#d99a3e", 0.95f);
                    // The coin's number i * 7 + k sets its turn and a sideways slip of at most
                    // 0.012, so piles look hand-stacked yet come out the same on every run. Coins
                    // are 0.04 thick and 0.045 apart, so their faces never meet, and the pile of
                    // seven is 0.31 high.
                    m.At(-0.5f + i * 0.25f + 0.012f * MathF.Sin((i * 7 + k) * 3), k * 0.045f, 0.22f + 0.16f * (i % 2),
                        () => m.Cylinder(18, 0.115f, 0.113f, 0, 0.04f), i * 7 + k);
                }
            }
            m.Crate(-0.22f, -0.32f, 0.15f, 1.7f, inside: "#e0a63c");
            m.Barrel(0.42f, -0.55f, 1.5f);
            m.Barrel(-0.95f, -0.50f, 1.5f, "#7a4f2d");
            m.Sack(0.78f, 0.10f, "#a5713c");
            m.Sack(-0.82f, 0.05f, "#8a5a32");
            m.TableLamp(0.95f, -0.30f);
        }, height: 0.80f, aim: 0.2f),
        new(Meadow, Morning, m =>
        {
            Mech(m, Faction.Varuza, -0.5f, -0.3f);
            Mech(m, Faction.Varuza, 0.5f, -0.3f, -0.3f);
            Hero(m, Faction.Varuza, 0, 0);
            // Three workers stand in a row in front, at -0.5, 0 and 0.5, with turns of 0.9, 0 and
            // -0.9 that mirror each other.
            for (int i = 0; i < 3; i++) Hand(m, Faction.Varuza, -0.5f + i * 0.5f, 0.4f, 0.9f - i * 0.9f);
        }, aim: 0.4f),
        new(Street, Noon, m =>
        {
            Mech(m, Faction.Dezevez, -0.72f, -0.20f, 0.4f);
            Building(m, Structures.Mill, Structures.MillPainted, -0.08f, -0.20f);
            m.At(0.40f, 0, -0.10f, () => Goods.Recruit(m), 0, 1.4f);
            Shown(m, Goods.Skill, 0.78f, -0.10f, -0.2f);
            Action<MeshBuilder>[] goods = [Goods.Oil, Goods.Metal, Goods.Food, Goods.Wood];
            for (int i = 0; i < 4; i++) { int n = i; m.At(-0.50f + n * 0.34f, 0, 0.42f, () => goods[n](m), 0.2f, 1.1f); }
        }),
        new(Meadow, Afternoon, m =>
        {
            for (int i = 0; i < 3; i++)
            {
                // The middle pair stands 0.4 further back than the outer two. Each recruit is
                // placed from its worker's x and z, so a pair moves as one.
                float x = -0.80f + i * 0.62f, z = i == 1 ? -0.20f : 0.20f;
                Hand(m, Faction.Dudaror, x, z, 1.3f);
                m.At(x + 0.32f, 0, z + 0.06f, () => Goods.Recruit(m), 0, 1.35f);
            }
        }),
        new(Mountains, Afternoon, m =>
        {
            Hero(m, Faction.Vuveve, -0.05f, -0.05f);
            Mech(m, Faction.Vuveve, -0.75f, -0.15f, 0.5f);
            Hand(m, Faction.Vuveve, 0.42f, 0, -0.7f);
            for (int i = 0; i < 5; i++)
            {
                int n = i;
                // Even places get oil and odd ones food, three and two in all. The cast settles
                // the conditional on a delegate type, so that its result can be called at once.
                m.At(-0.35f + n * 0.28f, 0, 0.42f - 0.06f * (n % 2), () => (n % 2 == 0 ? (Action<MeshBuilder>)Goods.Oil : Goods.Food)(m), 0.2f, 1.05f);
            }
        }),
        new(set =>
        {
            // This scene makes its own setting: the yard is built first and the parapet is then
            // added to it. The turns of 2.7 and 2.9 are close to half a turn, so both figures look
            // away from the front.
            Yard(set);
            set.Parapet(-0.05f, 0.26f);
        }, Storm, m => { Hero(m, Faction.Raruda, -0.45f, 0.25f, 2.7f); Hand(m, Faction.Raruda, 0.42f, 0.25f, 2.9f, 1.3f); }, aim: 0.5f, height: 0.9f),
        new(Meadow, Morning, m =>
        {
            (string Coat, Hat Hat, Pose Pose)[] guests =
            [
                ("#c86fc9", Hat.Straw, Pose.Cheer), ("#2f8f6b", Hat.Cap, Pose.Give), ("#f2b705", Hat.Bowler, Pose.Wave),
                ("#5a7ab0", Hat.Scarf, Pose.Give), ("#d9583b", Hat.Knitted, Pose.Cheer),
            ];
            for (int i = 0; i < 5; i++)
            {
                // The five angles run from 0.62 to 1.38 of pi, evenly on both sides of pi, which
                // makes an arc that mirrors itself. The third guest stands at pi exactly, and 0.25
                // moves the whole arc forwards.
                Vector3 at = Around(0.72f, 0, MathF.PI * (0.62f + i * 0.19f));
                // Turns go from 0.9 down to -0.9 with the middle guest at 0. Only those in the
                // Give pose get a bouquet, the others get null and hold nothing.
                m.Person(at.X, at.Z + 0.25f, guests[i].Coat, guests[i].Hat, guests[i].Pose, 0.9f - i * 0.45f,
                    i, holds: guests[i].Pose == Pose.Give ? Tools.Bouquet : null);
            }
            Shown(m, Goods.Popularity, 0, 0.35f, 0, 1.6f);
        }),
        new(Meadow, Noon, m =>
        {
            m.Paint("#e2c88e");
            // Sand and water are flat discs, 0.004 and 0.010 above the ground. The small steps
            // keep them from lying in one plane and flickering, and the wider sand leaves a shore
            // of 0.12.
            m.At(0, 0.004f, -0.15f, () => m.Cap(Ring(22, 0.86f, 0)));
            m.Paint("#3a9cc0", 1);
            m.At(0, 0.010f, -0.15f, () => m.Cap(Ring(22, 0.74f, 0)));
            m.Boat(0.05f, -0.20f, 0.5f, "#b5402f", 0.5f);
            for (int i = 0; i < 5; i++)
            {
                float angle = 0.95f + i * MathF.Tau / 5;
                Vector3 at = Around(0.98f, 0, angle);
                // Z is squeezed to 0.8 and shifted by the pond's own -0.15. Even at its narrowest
                // the ring is 0.784 from the middle, outside the water at 0.74. Place and turn
                // come from one angle, so they go round together.
                Hand(m, Faction.Rovuzu, at.X, at.Z * 0.8f - 0.15f, angle + MathF.PI, 1);
            }
        }, height: 1.45f, aim: 0.10f),
        new(Street, Noon, m =>
        {
            Building(m, Structures.Mill, Structures.MillPainted, -0.72f, 0, 0.2f);
            Building(m, Structures.Monument, Structures.MonumentPainted, 0, -0.15f);
            Building(m, Structures.Armory, Structures.ArmoryPainted, 0.70f, 0, -0.2f);
        }, aim: 0.42f),
        new(Yard, Afternoon, m =>
        {
            (int Count, float Y)[] rows = [(4, 0), (3, 0.26f), (2, 0.52f)];
            // Each row is centred on x -0.22, so the upper logs lie over the gaps below: four
            // start at -0.76 and three at -0.58. Dividing by 2f matters, as whole-number division
            // would push the rows of four and two half a step aside.
            foreach ((int count, float y) in rows)
                for (int i = 0; i < count; i++) m.At(-0.22f + (i - (count - 1) / 2f) * 0.36f, y, -0.15f, () => Goods.Wood(m), 0, 1.25f);
            // The dog sits on the open ground in front of the stack, whose middle is at z -0.15.
            m.Dog(-0.35f, 0.45f);
            Hand(m, Faction.Dudaror, 0.72f, 0.20f, -0.5f, 1.3f);
        }, height: 0.8f, aim: 0.36f),
        new(Yard, Morning, m =>
        {
            m.Easel(0, 0.15f, 0.12f, () =>
            {
                m.Paint("#7a3b2a", 0.2f);
                // The shapes here are in the easel's frame. The board leaves a border of 0.03
                // round the sheet, and the sheet is thicker, 0.028 against 0.02, so it stands out
                // from the board instead of sharing its face.
                m.Box(0, -0.02f, 0, 0.40f, 0.50f, 0.02f, 1, 0.008f);
                m.Paint("#f6ead0", 0.2f);
                m.Box(0, 0.01f, 0, 0.34f, 0.44f, 0.028f);
                m.At(0, 0.23f, 0.02f, () => Goods.Skill(m), 0, 1.05f);
            });
            Hand(m, Faction.Dezevez, 0.62f, 0.2f, -0.8f, 1.3f);
        }, aim: 0.4f),
        new(Workbench, Lamp, m =>
        {
            for (int i = 0; i < 8; i++)
            {
                int n = i;
                // Scale and tilt come before the move, or the positions would be enlarged and
                // swung as well. The tilt runs from 0.42 to -0.42, and the squared distance from
                // 3.5 lowers the outer cards to about 0.25 against 0.40 in the middle. Each card
                // is 0.012 nearer than the last, so they overlap in order.
                m.At(Matrix4x4.CreateScale(1.9f) * Matrix4x4.CreateRotationZ(0.42f - n * 0.12f)
                    * Matrix4x4.CreateTranslation(-0.52f + n * 0.15f, 0.40f - 0.012f * (n - 3.5f) * (n - 3.5f), 0.1f + n * 0.012f), () => Goods.CombatCard(m));
            }
            m.Paint("#5a3a22", 0.3f);
            m.Box(0, 0, 0.12f, 1.5f, 0.16f, 0.20f, 0.97f, 0.015f);
            m.TableLamp(0.92f, -0.35f);
            Shown(m, Goods.StarMarker, -0.95f, 0.05f, 0.2f, 1.4f);
        }, height: 0.75f, aim: 0.33f),
        new(Yard, Noon, m =>
        {
            // The queue runs slantwise, each worker 0.27 to the right of the one before and 0.34
            // further back, from (-0.62, 0.62) to (0.46, -0.74), with one shared turn.
            for (int i = 0; i < 5; i++) Hand(m, Faction.Dudaror, -0.62f + i * 0.27f, 0.62f - 0.34f * i, 2.65f, 1.25f);
        }, aim: 0.42f, height: 0.95f),
        new(Meadow, Storm, m =>
        {
            Mech(m, Faction.Dudaror, -0.5f, -0.1f, 0.5f, 1.2f);
            Mech(m, Faction.Dudaror, 0.5f, -0.35f, -0.2f, 1.2f);
            m.Person(0.30f, 0.45f, "#5a7ab0", Hat.Scarf, Pose.Cheer, 0.9f, 1, 0.7f, skirt: true);
            m.Person(0.62f, 0.35f, "#c98a2c", Hat.Cap, Pose.Cheer, 1.2f, 0, 0.7f);
        }, height: 0.6f, aim: 0.5f),
        new(Meadow, Noon, m =>
        {
            // Five small lands stand side by side: rock, forest, corn, snow and a house. Their
            // middles lie near the x of the five walkers below, so a land and its walker should be
            // moved together.
            m.Stone(-0.92f, -0.22f, Hex("#8b7464"));
            m.At(-0.86f, 0, -0.30f, () => Landscapes.Mountain(m, new Clearing(false)), 0.4f, 0.42f);
            m.Pine(-0.42f, -0.30f, 1.9f, Hex("#2f6a3c"));
            m.Paint("#f4be4a");
            // Sixteen stalks in rows of six, six and four. The upper radius of 0 draws each
            // cylinder to a point.
            for (int i = 0; i < 16; i++) m.At(-0.17f + i % 6 * 0.07f, 0, -0.30f + i / 6 * 0.07f, () => m.Cylinder(4, 0.035f, 0, 0, 0.34f));
            m.Paint("#eef4f6");
            // The centre is at ground level, so only the upper half shows, a snow mound 0.10 high.
            m.Ball(new(0.44f, 0, -0.25f), new Vector3(0.24f, 0.10f, 0.18f), 0.05f, 1);
            m.Pine(0.46f, -0.30f, 1.5f, Hex("#4f7f86"), snow: true);
            Landscapes.House(m, 0.86f, -0.35f, -0.2f, 1.5f);
            (string Coat, Hat Hat, Pose Pose, Action<MeshBuilder>? Tool)[] walks =
            [
                ("#8b7464", Hat.Helmet, Pose.Work, Tools.Hammer), ("#3b7d38", Hat.Knitted, Pose.Work, Tools.Axe),
                ("#e8b03c", Hat.Straw, Pose.Cheer, null), ("#6fb4cc", Hat.Scarf, Pose.Wave, null),
                ("#c4502f", Hat.Bowler, Pose.Give, Tools.Bread),
            ];
            // Walkers stand 0.41 apart from -0.82 to 0.82, each before the land at the same place
            // in the row, and their turns run from 0.4 to -0.4. A null tool leaves the hands
            // empty.
            for (int i = 0; i < 5; i++)
                m.Person(-0.82f + i * 0.41f, 0.20f, walks[i].Coat, walks[i].Hat, walks[i].Pose, 0.4f - i * 0.2f, i, 0.9f, holds: walks[i].Tool);
        }),
        new(Snow, Dusk, m =>
        {
            Building(m, Structures.Mine, Structures.MinePainted, -0.75f, -0.1f, 0.3f);
            Building(m, Structures.Mill, Structures.MillPainted, 0, 0.10f, 0.1f);
            Building(m, Structures.Armory, Structures.ArmoryPainted, 0.75f, -0.15f, -0.2f);
        }),
        new(Snow, Morning, m =>
        {
            m.At(0, 0, -0.7f, () => Landmarks.Capital(m, FactionLook.Of(Faction.Dezevez)), 0, 1.3f);
            Hand(m, Faction.Vuveve, -0.5f, 0.55f, 2.7f);
            Hand(m, Faction.Vuveve, 0.6f, 0.5f, 3.4f);
        }, aim: 0.4f),
    ];

    /// <summary>
    /// Static fields are set in the order they are written, so this must stay below scenes: above
    /// it, Select would get null and the type would fail to load. The with expression copies each
    /// scene and overwrites Tall, so a Tall given in a single entry has no effect.
    /// </summary>
    public static readonly Scene[] All = [.. scenes.Select(scene => scene with { Tall = 1.5f })];
}
