/*
 * Builds a faction's walker on its plinth. Build draws the plinth, then picks one walker method by
 * look.Faction and runs it raised by Plinths.Height, so inside the walkers y 0 is the ground they
 * stand on and +z is the front. The walkers are put together from Leg, Windows, Funnel, Pennant
 * and Badge and from shapes of their own. All of them write to the same MeshBuilder, whose paint
 * stays as the last call left it, so a walker has to paint again after a helper before it adds its
 * own shapes.
 */
using Velmor.GameLogic;
using static Velmor.Content.Models.MeshBuilder;

namespace Velmor.Content.Models.Pieces;

/// <summary>The seven walkers. Seen from above they differ by their hull, seen from afar by their legs.</summary>
static class Mechs
{
    const string Iron = "#3c4046", Brass = "#c98a3c";

    public static void Build(MeshBuilder m, FactionLook look)
    {
        m.Plinth(look, 0.33f);
        m.At(0, Plinths.Height, 0, () =>
        {
            switch (look.Faction)
            {
                case Faction.Dezevez: ClockTower(m, look); break;
                case Faction.Raruda: CiderPress(m, look); break;
                case Faction.Rovuzu: WadingBarge(m, look); break;
                case Faction.Dudaror: Furnace(m, look); break;
                case Faction.Dovida: LanternSpider(m, look); break;
                case Faction.Varuza: WindTripod(m, look); break;
                // A faction without a case of its own, such as Vuveve, gets the drill.
                default: Drill(m, look); break;
            }
        });
    }

    /// <summary>A jointed leg with armour on the shin and a round foot.</summary>
    static void Leg(MeshBuilder m, FactionLook look, Vector3 hip, Vector3 knee, Vector3 ankle, float thick = 0.034f)
    {
        // Hip, knee and ankle are points in the walker's own space. Iron bars come first, then the
        // armour, the brass knee and the foot, each under its own paint.
        m.Paint(Iron, 0.5f);
        m.Bar(hip, knee, thick * 1.05f, thick * 0.88f);
        m.Bar(knee, ankle, thick, thick * 0.6f);
        m.Paint(look.Color(), 0.4f);
        // Points away from the walker's middle, level with the ground, and pushes the armour to
        // the outer side of the shin. For an ankle at (0.155, 0.05, 0) and a thickness of 0.052 it
        // is 0.0208 along x. The ankle must not lie on the middle axis, because a zero vector
        // cannot be normalized and would give NaN.
        Vector3 outwards = Vector3.Normalize(new Vector3(ankle.X, 0, ankle.Z)) * thick * 0.4f;
        m.Bar(Vector3.Lerp(knee, ankle, 0.10f) + outwards, Vector3.Lerp(knee, ankle, 0.55f) + outwards, thick * 1.28f, thick * 0.95f);
        m.Paint(Brass, 0.9f);
        m.Ball(knee, thick * 1.28f, 1);
        m.Paint(Iron, 0.5f);
        // The foot is set on y 0 whatever the height of the ankle. It is 0.04 high, so an ankle
        // near that height ends in its top.
        m.At(ankle.X, 0, ankle.Z, () => m.Cylinder(8, thick * 1.85f, thick * 1.35f, 0, 0.04f));
    }

    /// <summary>
    /// Sets a row of glowing panes in a dark frame, centred on x 0. The frame takes y as its lower
    /// edge and z as its middle.
    /// </summary>
    static void Windows(MeshBuilder m, float y, float z, float width, int count = 2)
    {
        m.Paint("#2a2a2e");
        m.Box(0, y, z, width, 0.062f, 0.03f);
        m.Paint("#ffab3a", 0, 1);
        float each = width / count;
        // Dividing by 2f keeps the half step that an even count needs. With a width of 0.15 and
        // two panes, each has 0.075 of room, the centres lie at -0.0375 and 0.0375, and 0.7 of the
        // room is glass. The panes reach 0.003 further forward than the frame.
        for (int i = 0; i < count; i++) m.Box((i - (count - 1) / 2f) * each, y + 0.015f, z + 0.012f, each * 0.7f, 0.032f, 0.012f);
    }

    /// <summary>
    /// Foot and top must differ, since the direction between them is normalized. It lets a leaning
    /// funnel carry its rim and glow at the same slant.
    /// </summary>
    static void Funnel(MeshBuilder m, Vector3 foot, Vector3 top, float radius = 0.024f)
    {
        Vector3 up = Vector3.Normalize(top - foot);
        m.Paint(Iron, 0.5f);
        m.Bar(foot, top, radius * 1.1f, radius * 0.92f, 8);
        m.Paint(Brass, 0.9f);
        m.Bar(top - up * 0.022f, top + up * 0.006f, radius * 1.25f, radius * 1.25f, 8);
        m.Paint("#ff8a2a", 0, 1);
        // The glow ends 0.010 beyond the top and the brass rim only 0.006, so a narrow strip of
        // light shows above the rim.
        m.Bar(top, top + up * 0.010f, radius * 0.85f, radius * 0.75f, 8);
    }

    /// <summary>
    /// Foot is where the pole begins, and the callers put it a little inside a roof or knob so that
    /// no gap shows. The flag is fixed 0.005 below the pole's end.
    /// </summary>
    static void Pennant(MeshBuilder m, FactionLook look, Vector3 foot, float height)
    {
        m.Paint("#6b4a2e");
        m.Bar(foot, foot + new Vector3(0, height, 0), 0.007f, 0.005f, 5);
        Board.Landmarks.Flag(m, look, foot + new Vector3(0, height - 0.005f, 0), 0.19f, 0.125f);
    }

    static void Badge(MeshBuilder m, FactionLook look, Vector3 at, float radius = 0.038f)
    {
        m.Paint(look.Accent(), 0.3f);
        // The plinth lays this outline flat; here it stands upright, with Y negated. The with
        // expression works on a copy, so the points that Emblem returns stay as they are.
        m.At(at, () => m.Relief([.. look.Emblem(radius).Select(p => p with { Y = -p.Y })], 0.02f));
    }

    // Two long legs, and between them a tower that tells the time.
    static void ClockTower(MeshBuilder m, FactionLook look)
    {
        foreach (int side in People.Sides)
        {
            // Left and right are mirrored in x, but z also depends on the side: the feet stand at
            // -0.10 and 0.10. That puts the tower in the middle of a stride.
            Leg(m, look, new(side * 0.09f, 0.36f, 0), new(side * 0.20f, 0.30f, 0.12f * side + 0.03f), new(side * 0.17f, 0.04f, 0.10f * side), 0.040f);
            m.Paint(Iron, 0.5f);
            m.Box(side * 0.17f, 0, 0.10f * side + 0.02f, 0.11f, 0.035f, 0.20f, 0.9f, 0.008f);
        }
        m.Paint(Iron, 0.4f);
        m.Box(0, 0.33f, 0, 0.20f, 0.05f, 0.17f, 1, 0.01f);
        m.Paint(look.Color(), 0.45f);
        m.Box(0, 0.375f, 0, 0.21f, 0.27f, 0.19f, 0.94f, 0.012f);
        m.Paint(Brass, 0.9f);
        foreach (float y in new[] { 0.39f, 0.62f }) m.Box(0, y, 0, 0.225f, 0.018f, 0.205f);
        m.Paint("#3a3140", 0.4f);
        // Four sides tapering to radius 0 make a pyramid roof. The eighth of a turn brings its
        // edges in line with the tower; half its width is then 0.165 times 0.707, about 0.117,
        // which overhangs the tower's 0.105.
        m.At(0, 0.645f, 0, () => m.Cylinder(4, 0.165f, 0, 0, 0.20f, MathF.PI / 4));
        m.At(new Vector3(0, 0.515f, 0.098f), () => Characters.ClockFace(m, 0.078f));
        // A face looks along +z until it is turned. A quarter turn to either side makes it look
        // outwards, and 0.107 sets it just off the wall at 0.105. Turning comes before moving, or
        // the face would swing round the tower.
        m.At(Matrix4x4.CreateRotationY(MathF.PI / 2) * Matrix4x4.CreateTranslation(0.107f, 0.515f, 0), () => Characters.ClockFace(m, 0.062f));
        m.At(Matrix4x4.CreateRotationY(-MathF.PI / 2) * Matrix4x4.CreateTranslation(-0.107f, 0.515f, 0), () => Characters.ClockFace(m, 0.062f));
        foreach (int side in People.Sides)
        {
            m.Paint(Iron, 0.5f);
            m.Ball(new(side * 0.125f, 0.44f, 0), 0.035f, 1);
            m.Limb(0.022f, 0.016f, 6, new(side * 0.13f, 0.44f, 0), new(side * 0.22f, 0.40f, 0.05f), new(side * 0.235f, 0.36f, 0.19f));
            m.Paint(Brass, 0.9f);
            m.Ball(new(side * 0.235f, 0.36f, 0.20f), 0.034f, 1);
        }
        Pennant(m, look, new(0, 0.82f, 0), 0.17f);
    }

    // A barrel on four short legs, with a rake in front: made for orchards, not for parades.
    static void CiderPress(MeshBuilder m, FactionLook look)
    {
        foreach (int side in People.Sides)
            foreach (int end in People.Sides)
                Leg(m, look, new(side * 0.10f, 0.22f, end * 0.10f), new(side * 0.215f, 0.235f, end * 0.17f), new(side * 0.225f, 0.04f, end * 0.205f), 0.036f);
        // Lays the barrel down: height in the lathe becomes z, so -0.20 is the rear end and 0.20
        // the front, where the badge goes.
        m.At(Matrix4x4.CreateRotationX(MathF.PI / 2) * Matrix4x4.CreateTranslation(0, 0.345f, 0), () =>
        {
            m.Paint("#9a6a3a", 0.25f);
            m.Uneven = 0.07f;
            m.Lathe(14, (0.125f, -0.20f), (0.165f, -0.08f), (0.165f, 0.08f), (0.125f, 0.20f));
            m.Cap(Ring(14, 0.125f, -0.20f), up: false);
            // Uneven stays set on the builder until it is changed. It goes back to 0 here, so that
            // only the wood is rough and the painted hoops are not.
            m.Uneven = 0;
            m.Paint(look.Color(), 0.45f);
            // The hoops follow the swell of the barrel and must stay outside it. At -0.145 the
            // wood has a radius of about 0.143 and the hoop 0.150.
            m.Lathe(14, (0.150f, -0.145f), (0.166f, -0.095f), (0.166f, -0.085f));
            m.Lathe(14, (0.170f, -0.028f), (0.172f, 0), (0.170f, 0.028f));
            m.Lathe(14, (0.166f, 0.085f), (0.166f, 0.095f), (0.150f, 0.145f));
        });
        m.Paint(look.Color(), 0.45f);
        m.Box(0, 0.47f, -0.03f, 0.17f, 0.10f, 0.17f, 0.86f, 0.014f);
        Windows(m, 0.487f, 0.048f, 0.13f);
        m.Paint(look.Dark(), 0.3f);
        m.At(0, 0.57f, -0.03f, () => m.Cylinder(4, 0.14f, 0.05f, 0, 0.05f, MathF.PI / 4));
        Badge(m, look, new(0, 0.36f, 0.205f), 0.05f);
        m.Paint("#7a5634");
        foreach (int side in People.Sides)
            m.Limb(0.020f, 0.014f, 6, new(side * 0.13f, 0.36f, 0.10f), new(side * 0.17f, 0.40f, 0.22f), new(side * 0.16f, 0.32f, 0.32f));
        m.Box(0, 0.31f, 0.32f, 0.40f, 0.026f, 0.026f);
        m.Paint("#d8d2c4", 0.8f);
        // Seven teeth at steps of 0.06 run from -0.18 to 0.18, which leaves 0.02 of the beam free
        // at either end. Number, step and beam width belong together.
        for (int i = 0; i < 7; i++) m.Bar(new(-0.18f + i * 0.06f, 0.315f, 0.325f), new(-0.18f + i * 0.06f, 0.215f, 0.355f), 0.009f, 0.003f, 4);
        Funnel(m, new(0.09f, 0.47f, -0.14f), new(0.10f, 0.66f, -0.16f));
        Pennant(m, look, new(-0.02f, 0.60f, -0.03f), 0.28f);
    }

    // A river barge that has learnt to wade.
    static void WadingBarge(MeshBuilder m, FactionLook look)
    {
        foreach (int side in People.Sides)
            foreach (int end in People.Sides)
                Leg(m, look, new(side * 0.10f, 0.31f, end * 0.13f), new(side * 0.245f, 0.33f, end * 0.17f), new(side * 0.245f, 0.04f, end * 0.215f), 0.032f);
        m.Paint(look.Color(), 0.45f);
        // One outline of the hull at height y, with the stern at z from and the bow at z to. The
        // seven points always come in the same order, from the left shoulder round the bow to the
        // stern, so that Loft can join two outlines point by point. For the rail, the shoulders
        // lie at z 0.175 and the bow at 0.35.
        Vector3[] Hull(float y, float wide, float from, float to) =>
        [
            new(-wide, y, to * 0.5f), new(-wide * 0.45f, y, to * 0.86f), new(0, y, to), new(wide * 0.45f, y, to * 0.86f),
            new(wide, y, to * 0.5f), new(wide, y, from), new(-wide, y, from),
        ];
        Vector3[] keel = Hull(0.26f, 0.075f, -0.19f, 0.22f), belt = Hull(0.34f, 0.150f, -0.24f, 0.31f), rail = Hull(0.42f, 0.165f, -0.25f, 0.35f);
        m.Cap(keel, up: false);
        m.Loft(keel, belt);
        m.Paint(look.Accent(), 0.3f);
        // The accent stripe ends on the same outline that the next loft starts from. The two calls
        // must keep equal numbers, or a gap opens in the side.
        m.Loft(belt, Hull(0.365f, 0.155f, -0.243f, 0.32f));
        m.Paint(look.Color(), 0.45f);
        m.Loft(Hull(0.365f, 0.155f, -0.243f, 0.32f), rail);
        m.Paint("#a8794a", 0.1f);
        // The deck lies 0.02 below the rail, which leaves a low wall around it.
        m.Cap(Hull(0.40f, 0.155f, -0.24f, 0.32f));
        m.Paint("#f0e3c8", 0.2f);
        m.Box(0, 0.40f, -0.09f, 0.18f, 0.11f, 0.17f, 0.95f, 0.01f);
        Windows(m, 0.435f, -0.008f, 0.14f, 3);
        m.Paint(look.Dark(), 0.4f);
        m.Box(0, 0.51f, -0.09f, 0.22f, 0.02f, 0.21f, 0.95f);
        Funnel(m, new(0, 0.52f, -0.13f), new(0, 0.68f, -0.145f), 0.038f);
        m.Paint("#7a5634");
        m.Bar(new(0.03f, 0.40f, 0.12f), new(0.03f, 0.66f, 0.12f), 0.013f, 0.010f);
        m.Bar(new(0.03f, 0.44f, 0.12f), new(0.19f, 0.62f, 0.28f), 0.010f, 0.008f);
        m.Paint("#2b2320");
        // The rope hangs from the tip of the boom and ends at 0.47, just inside the crate, whose
        // top is at 0.475. Moving the boom means moving both ropes and the crate.
        m.Bar(new(0.19f, 0.62f, 0.28f), new(0.19f, 0.47f, 0.28f), 0.003f, 0.003f, 3);
        m.Bar(new(0.03f, 0.655f, 0.12f), new(0.19f, 0.62f, 0.28f), 0.003f, 0.003f, 3);
        m.Paint("#a5713c");
        m.Box(0.19f, 0.405f, 0.28f, 0.075f, 0.07f, 0.075f);
        Board.Landmarks.Flag(m, look, new(0.04f, 0.655f, 0.12f), -0.19f, 0.125f);
        foreach (int side in People.Sides)
        {
            m.Paint("#c8322b", 0.2f);
            m.At(Matrix4x4.CreateRotationZ(MathF.PI / 2) * Matrix4x4.CreateTranslation(side * 0.17f, 0.365f, -0.13f),
                () => m.Limb(0.012f, 0.012f, 5, [.. Ring(8, 0.036f, 0), Around(0.036f, 0, 0)]));
        }
    }

    // A furnace on two thick legs, with fists like anvils.
    static void Furnace(MeshBuilder m, FactionLook look)
    {
        foreach (int side in People.Sides)
        {
            Leg(m, look, new(side * 0.09f, 0.25f, 0), new(side * 0.155f, 0.20f, 0.06f), new(side * 0.155f, 0.05f, 0), 0.052f);
            m.Paint(Iron, 0.5f);
            // The box is as high as the ankle, 0.05, so the thick leg ends in its top.
            m.Box(side * 0.155f, 0, 0.02f, 0.15f, 0.05f, 0.22f, 0.88f, 0.012f);
        }
        m.Paint(Iron, 0.4f);
        m.Lathe(10, (0.10f, 0.21f), (0.165f, 0.26f));
        m.Cap(Ring(10, 0.10f, 0.21f), up: false);
        m.Paint(look.Color(), 0.45f);
        m.Lathe(10, (0.185f, 0.26f), (0.205f, 0.34f), (0.195f, 0.46f), (0.14f, 0.54f));
        m.Paint(Brass, 0.9f);
        m.Lathe(10, (0.207f, 0.335f), (0.209f, 0.35f), (0.206f, 0.365f));
        m.Paint(look.Dark(), 0.4f);
        m.Lathe(10, (0.13f, 0.535f), (0.12f, 0.575f), (0.06f, 0.595f));
        m.Paint("#241c1a");
        m.Box(0, 0.285f, 0.175f, 0.17f, 0.13f, 0.05f);
        m.Paint("#ff7a1a", 0, 1);
        // Four bars of fire at steps of 0.028. The last ends at 0.397, still below the upper edge
        // of the dark mouth at 0.415.
        for (int i = 0; i < 4; i++) m.Box(0, 0.297f + i * 0.028f, 0.197f, 0.14f, 0.016f, 0.012f);
        Windows(m, 0.445f, 0.172f, 0.15f);
        Badge(m, look, new(0, 0.555f, 0.118f), 0.034f);
        foreach (int side in People.Sides)
        {
            m.Paint(Brass, 0.9f);
            m.Ball(new(side * 0.22f, 0.44f, 0), 0.055f, 1);
            m.Paint(Iron, 0.5f);
            m.Limb(0.034f, 0.030f, 7, new(side * 0.22f, 0.44f, 0), new(side * 0.315f, 0.34f, 0.03f), new(side * 0.30f, 0.24f, 0.16f));
            m.Paint(look.Color(), 0.4f);
            m.Bar(new(side * 0.318f, 0.335f, 0.035f), new(side * 0.305f, 0.265f, 0.13f), 0.046f, 0.042f);
            m.Paint("#8c949a", 0.8f);
            m.At(Matrix4x4.CreateRotationX(0.9f) * Matrix4x4.CreateTranslation(side * 0.30f, 0.225f, 0.18f),
                () => m.Box(0, -0.05f, 0, 0.105f, 0.10f, 0.115f, 1, 0.016f));
            Funnel(m, new(side * 0.09f, 0.54f, -0.11f), new(side * 0.105f, 0.76f, -0.14f), 0.033f);
        }
        Pennant(m, look, new(0, 0.59f, -0.02f), 0.29f);
    }

    // Six thin legs and a lantern for a body. It comes at night.
    static void LanternSpider(MeshBuilder m, FactionLook look)
    {
        for (int i = 0; i < 6; i++)
        {
            // The half step puts the first leg at 30 degrees and the others 60 apart. The knees,
            // at 0.47, are higher than the hips at 0.33, which gives the bent stance of a spider.
            float angle = (i + 0.5f) * MathF.Tau / 6;
            Leg(m, look, Around(0.09f, 0.33f, angle), Around(0.225f, 0.47f, angle), Around(0.235f, 0.035f, angle), 0.023f);
        }
        m.Paint(Iron, 0.4f);
        m.Lathe(8, (0.03f, 0.245f), (0.10f, 0.30f), (0.125f, 0.325f));
        m.Paint(look.Color(), 0.45f);
        m.Lathe(8, (0.14f, 0.325f), (0.145f, 0.36f), (0.135f, 0.375f));
        m.Paint("#ffc45a", 0, 0.95f);
        m.Lathe(8, (0.095f, 0.37f), (0.115f, 0.42f), (0.095f, 0.50f));
        m.Paint(Iron, 0.5f);
        // One bar for each of the lantern's eight sides, a little outside the glowing glass. A
        // change in the number of sides needs the same change here.
        for (int i = 0; i < 8; i++)
        {
            float angle = i * MathF.Tau / 8;
            m.Limb(0.009f, 0.009f, 4, Around(0.125f, 0.37f, angle), Around(0.132f, 0.43f, angle), Around(0.115f, 0.51f, angle));
        }
        m.Paint(look.Color(), 0.45f);
        m.Lathe(8, (0.185f, 0.495f), (0.17f, 0.515f), (0.085f, 0.575f), (0.045f, 0.645f), (0.012f, 0.70f));
        // Closes the roof from below, where it juts out beyond the glass.
        m.Cap(Ring(8, 0.185f, 0.495f), up: false);
        m.Paint(look.Dark(), 0.4f);
        m.Lathe(8, (0.188f, 0.492f), (0.182f, 0.506f));
        m.Paint(Brass, 0.9f);
        m.Ball(new(0, 0.71f, 0), 0.022f, 1);
        Badge(m, look, new(0, 0.345f, 0.142f), 0.032f);
        // Hung at 45 degrees and quarter turns from there, inside the rim of 0.185. At size 0.62 a
        // lantern is about 0.06 long and ends near y 0.44.
        for (int i = 0; i < 4; i++) m.Lantern(Around(0.172f, 0.50f, (i + 0.5f) * MathF.PI / 2), 0.62f);
        Pennant(m, look, new(0, 0.70f, 0), 0.21f);
    }

    // Three long legs, a small cabin, and sails that turn into the wind.
    static void WindTripod(MeshBuilder m, FactionLook look)
    {
        for (int i = 0; i < 3; i++)
        {
            // Three legs at 180, 300 and 60 degrees.
            float angle = i * MathF.Tau / 3 + MathF.PI;
            Leg(m, look, Around(0.07f, 0.43f, angle), Around(0.20f, 0.40f, angle), Around(0.29f, 0.04f, angle), 0.034f);
        }
        m.Paint(Iron, 0.4f);
        m.Lathe(9, (0.05f, 0.37f), (0.12f, 0.41f));
        m.Cap(Ring(9, 0.05f, 0.37f), up: false);
        m.Paint(look.Color(), 0.45f);
        m.Lathe(9, (0.135f, 0.41f), (0.145f, 0.47f), (0.115f, 0.56f), (0.055f, 0.60f));
        m.Paint("#3a3140", 0.4f);
        m.Lathe(9, (0.139f, 0.41f), (0.149f, 0.435f), (0.149f, 0.45f));
        Windows(m, 0.475f, 0.118f, 0.13f);
        Badge(m, look, new(0, 0.565f, 0.108f), 0.032f);
        m.Paint("#6b4a2e");
        m.Bar(new(0, 0.58f, -0.02f), new(0, 0.87f, -0.02f), 0.013f, 0.009f);
        m.Bar(new(-0.25f, 0.70f, -0.02f), new(0.25f, 0.70f, -0.02f), 0.009f, 0.009f, 5);
        foreach (int side in People.Sides)
        {
            Vector3 mast = new(side * 0.015f, 0.86f, -0.02f);
            Vector3 tip = new(side * 0.27f, 0.74f, -0.05f);
            Vector3 low = new(side * 0.24f, 0.58f, -0.03f);
            Vector3 root = new(side * 0.03f, 0.64f, 0.01f);
            // This point lies in front of the sail's four corners, so the triangles that meet in
            // it make the cloth bulge forward.
            Vector3 middle = new(side * 0.13f, 0.72f, 0.05f);
            Vector3[] edge = [mast, tip, low, root];
            for (int i = 0; i < 4; i++)
            {
                m.Paint(i % 2 == 0 ? look.Color() : Hex("#3a3140"), 0.1f);
                // The remainder joins the last corner to the first: i = 3 gives root and mast.
                // Cloth is a single sheet, so it is drawn for both sides.
                m.BothSides(middle, edge[i], edge[(i + 1) % 4]);
            }
        }
        m.Paint(Iron, 0.5f);
        m.Ball(new(0.15f, 0.46f, 0.05f), 0.036f, 1);
        m.Bar(new(0.16f, 0.46f, 0.05f), new(0.17f, 0.44f, 0.30f), 0.020f, 0.015f, 8);
        m.Paint(Brass, 0.9f);
        m.Bar(new(0.17f, 0.442f, 0.28f), new(0.1705f, 0.44f, 0.315f), 0.022f, 0.022f, 8);
        Board.Landmarks.Flag(m, look, new(0.005f, 0.985f, -0.02f), 0.19f, 0.12f);
        m.Paint("#6b4a2e");
        m.Bar(new(0, 0.86f, -0.02f), new(0, 1.0f, -0.02f), 0.007f, 0.005f, 5);
    }

    // Low and armoured like a beetle, with a drill for a nose.
    static void Drill(MeshBuilder m, FactionLook look)
    {
        var plate = Hex("#34313b");
        for (int i = 0; i < 3; i++)
            foreach (int side in People.Sides)
            {
                float z = 0.15f - i * 0.16f;
                // Factors on z spread the legs lengthwise: the front foot stands at about 0.20 for
                // a hip at 0.15, while the middle pair, at -0.01, hardly moves.
                Leg(m, look, new(side * 0.13f, 0.20f, z), new(side * 0.265f, 0.235f, z * 1.2f), new(side * 0.285f, 0.04f, z * 1.35f), 0.033f);
            }
        m.Paint(Iron, 0.4f);
        m.Box(0, 0.12f, -0.03f, 0.26f, 0.06f, 0.42f, 1, 0.015f);
        for (int i = 0; i < 4; i++)
        {
            // Size is largest near the middle: about 0.83, 0.95, 0.93 and 0.81 from front to back.
            // It scales the radii only. A plate stays 0.115 long at steps of 0.11, so neighbours
            // overlap by 0.005.
            float z = 0.13f - i * 0.11f, size = 1 - MathF.Abs(i - 1.4f) * 0.12f;
            m.Paint(i % 2 == 0 ? plate : Shade(plate, 1.35f), 0.55f);
            m.At(Matrix4x4.CreateRotationX(MathF.PI / 2) * Matrix4x4.CreateTranslation(0, 0.20f, z),
                () => m.Lathe(12, (0.165f * size, -0.065f), (0.20f * size, -0.05f), (0.205f * size, 0.035f), (0.175f * size, 0.05f)));
        }
        m.Paint("#e6e0d2", 0.3f);
        m.Box(0, 0.395f, -0.04f, 0.035f, 0.014f, 0.30f);
        m.Paint(plate, 0.5f);
        m.Box(0, 0.385f, -0.02f, 0.13f, 0.09f, 0.13f, 0.8f, 0.012f);
        Windows(m, 0.395f, 0.048f, 0.10f);
        m.At(Matrix4x4.CreateRotationX(MathF.PI / 2) * Matrix4x4.CreateTranslation(0, 0.205f, 0.20f), () =>
        {
            m.Paint(Brass, 0.9f);
            m.Lathe(12, (0.125f, -0.02f), (0.13f, 0.01f), (0.115f, 0.03f));
            for (int i = 0; i < 6; i++)
            {
                m.Paint(i % 2 == 0 ? "#b9bfc2" : "#7d868c", 0.85f);
                float low = 0.105f - i * 0.0175f;
                // Each ring starts as wide as the one before it ended and overlaps it by 0.006.
                // The last one is given 0 outright, so that the tip is sharp whatever rounding
                // does. The growing turn and the two greys make it look like a thread.
                m.Cylinder(9, low, i == 5 ? 0 : low - 0.0175f, 0.03f + i * 0.036f, 0.072f + i * 0.036f, i * 0.35f);
            }
        });
        foreach (int side in People.Sides)
        {
            m.Paint("#fff0c0", 0, 1);
            m.Ball(new(side * 0.115f, 0.31f, 0.185f), 0.024f, 1);
            Funnel(m, new(side * 0.10f, 0.36f, -0.17f), new(side * 0.12f, 0.56f, -0.22f), 0.026f);
        }
        Pennant(m, look, new(0, 0.47f, -0.02f), 0.33f);
    }
}
