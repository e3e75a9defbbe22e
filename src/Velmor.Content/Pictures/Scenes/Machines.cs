/*
 * Builds factory machines from simple solids by calling a MeshBuilder step by step. A public
 * method draws one whole machine round the origin, with the floor at y 0 and the front towards +Z,
 * and its only result is what it adds to the builder. Paint is state in that builder: a shape
 * takes the colour set last. The private helpers for gears, gauges, doors and pipes set paints of
 * their own and leave them set, so a caller must paint again before it goes on in its own colour.
 * The color argument goes to a machine's main part, while fittings use the shared constants or
 * literals.
 */
using Velmor.Content.Models;
using Velmor.Content.Models.Pieces;
using static Velmor.Content.Models.MeshBuilder;

namespace Velmor.Content.Pictures.Scenes;

/// <summary>The old factory's machines. Each is about a unit wide and looks towards Z.</summary>
static class Machines
{
    /// <summary>
    /// Brass has to stay a compile-time constant, because Gear uses it as a default argument.
    /// </summary>
    const string Brass = "#c98a3c", Steel = "#8fa0ab", Wood = "#6b4a2e", Fire = "#ff7a1a";

    /// <summary>
    /// The outline has 40 points in groups of four, two at full radius and two at 84 percent, which
    /// makes ten teeth at any size. A radius of 0.15 gives valleys at 0.126.
    /// </summary>
    static void Gear(MeshBuilder m, float x, float y, float z, float radius, string color = Brass)
    {
        m.Paint(color, 0.9f);
        m.At(x, y, z, () => m.Relief(Goods.Round(40, i => i % 4 < 2 ? radius : radius * 0.84f), 0.05f));
        m.Paint("#4a3526", 0.4f);
        // Wheel and hub get the same 0.05, so the shift of 0.012 in Z is what brings the hub out
        // in front.
        m.At(x, y, z + 0.012f, () => m.Relief(Goods.Round(12, _ => radius * 0.28f), 0.05f));
    }

    static void Gauge(MeshBuilder m, float x, float y, float z, float turn)
    {
        m.Paint(Brass, 0.9f);
        m.At(x, y, z, () => m.Relief(Goods.Round(18, _ => 0.075f), 0.03f));
        m.Paint("#f6ead0", 0.2f);
        m.At(x, y, z + 0.008f, () => m.Relief(Goods.Round(18, _ => 0.06f), 0.03f));
        m.Paint("#c8322b");
        // Sine drives X and cosine drives Y, so a turn of 0 points straight up and a positive turn
        // leans towards +X. With 0.8 the tip lies about 0.036 right and 0.035 up. Its length of
        // 0.05 keeps it inside the face of 0.06.
        m.Bar(new(x, y, z + 0.026f), new(x + 0.05f * MathF.Sin(turn), y + 0.05f * MathF.Cos(turn), z + 0.026f), 0.007f, 0.003f, 4);
    }

    /// <summary>
    /// Here y is the bottom of the opening. The frame starts 0.02 lower and is 0.05 larger both
    /// ways, leaving a border of 0.02 below, 0.03 above and 0.025 at the sides. Fire and bars each
    /// step further out in Z, or the frame would cover them.
    /// </summary>
    static void Door(MeshBuilder m, float x, float y, float z, float width, float height)
    {
        m.Paint("#2f2a2c", 0.4f);
        m.Box(x, y - 0.02f, z, width + 0.05f, height + 0.05f, 0.02f);
        m.Paint(Fire, 0, 1);
        m.Box(x, y, z + 0.012f, width, height, 0.02f);
        m.Paint("#2f2a2c", 0.4f);
        // Bars stand at the quarters of the width: 0.24 puts them at -0.06, 0 and 0.06 from the
        // middle.
        for (int i = 1; i < 4; i++) m.Box(x - width / 2 + i * width / 4, y, z + 0.02f, 0.012f, height, 0.02f);
    }

    /// <summary>
    /// A span cannot be captured by a lambda, so the points go straight to Limb in the machine's
    /// own coordinates and not through At. The balls are wider than the tube, 0.043 against 0.032,
    /// and cover its bends and ends.
    /// </summary>
    static void Pipe(MeshBuilder m, params ReadOnlySpan<Vector3> points)
    {
        m.Paint(Brass, 0.9f);
        m.Limb(0.032f, 0.032f, 9, points);
        foreach (Vector3 joint in points) m.Ball(joint, 0.043f, 1);
    }

    /// <summary>A round boiler with a fire under it and a chimney.</summary>
    public static void Boiler(MeshBuilder m, string color)
    {
        m.Paint(color, 0.5f);
        // Pairs are radius and height, from the bottom up. The wall is straight at 0.36 between
        // heights 0.06 and 0.52, then closes in to a chimney of 0.09.
        m.Lathe(16, (0.32f, 0), (0.36f, 0.06f), (0.36f, 0.52f), (0.25f, 0.68f), (0.09f, 0.74f), (0.09f, 1.1f));
        m.Paint(Brass, 0.9f);
        // Both bands lie on the straight part of the wall and just outside its 0.36. A wider body
        // would swallow them.
        foreach (float y in new[] { 0.12f, 0.46f }) m.Lathe(16, (0.365f, y), (0.375f, y + 0.02f), (0.365f, y + 0.04f));
        Door(m, 0, 0.18f, 0.35f, 0.24f, 0.16f);
        Gauge(m, -0.02f, 0.58f, 0.3f, 0.8f);
        // Starting at 0.33, inside the wall of 0.36, hides the open end of the pipe.
        Pipe(m, new(0.33f, 0.4f, 0), new(0.56f, 0.4f, 0), new(0.56f, 0.06f, 0.1f));
        Pipe(m, new(-0.33f, 0.3f, 0), new(-0.55f, 0.3f, 0), new(-0.55f, 0.75f, 0), new(-0.2f, 0.75f, 0));
    }

    /// <summary>Two columns, a screw and a heavy plate, as for printing.</summary>
    public static void Press(MeshBuilder m, string color)
    {
        m.Paint(color, 0.5f);
        foreach (int side in People.Sides) m.Box(side * 0.36f, 0, 0, 0.11f, 0.85f, 0.16f);
        m.Box(0, 0.85f, 0, 0.9f, 0.12f, 0.2f, 0.94f, 0.02f);
        m.Box(0, 0, 0, 0.95f, 0.2f, 0.42f, 0.95f, 0.02f);
        m.Paint("#f6ead0", 0.1f);
        m.Box(0, 0.2f, 0.03f, 0.5f, 0.03f, 0.32f);
        m.Paint(Steel, 0.9f);
        // The plate spans heights 0.36 to 0.44, which is where the screw begins, and hangs 0.13
        // above the sheet, whose top is at 0.23. Move plate and screw together.
        m.Box(0, 0.36f, 0.02f, 0.56f, 0.08f, 0.34f);
        m.Bar(new(0, 0.44f, 0), new(0, 1.1f, 0), 0.045f, 0.045f, 10);
        m.Paint(Brass, 0.9f);
        m.Bar(new(-0.3f, 1.08f, 0.12f), new(0.3f, 1.08f, -0.12f), 0.018f, 0.018f);
        // The handle runs slantwise, so Z takes the opposite sign to X: side 1 gives (0.3, -0.12),
        // exactly the end of the bar.
        foreach (int side in People.Sides) m.Ball(new(side * 0.3f, 1.08f, -side * 0.12f), 0.042f, 1);
        Gear(m, 0.36f, 0.6f, 0.1f, 0.13f);
    }

    /// <summary>A hammer that falls by itself, over and over.</summary>
    public static void Stamp(MeshBuilder m, string color)
    {
        m.Paint(color, 0.5f);
        m.Box(0, 0, 0, 0.72f, 0.18f, 0.44f, 0.95f, 0.02f);
        m.Box(-0.27f, 0.18f, -0.08f, 0.17f, 0.8f, 0.2f, 0.9f);
        m.Box(-0.02f, 0.8f, -0.08f, 0.62f, 0.16f, 0.2f, 0.95f, 0.015f);
        m.Paint(Steel, 0.9f);
        // The rod ends at 0.5, inside the hammer head, which reaches from 0.36 to 0.53, so no gap
        // shows between them.
        m.Bar(new(0.17f, 0.95f, -0.02f), new(0.17f, 0.5f, -0.02f), 0.035f, 0.035f, 9);
        m.Box(0.17f, 0.36f, -0.02f, 0.2f, 0.17f, 0.2f, 1, 0.015f);
        m.Paint(Fire, 0, 1);
        m.Box(0.17f, 0.18f, 0, 0.15f, 0.03f, 0.15f);
        // Sparks scatter from z 0.14 to 0.26, in front of the hammer head, whose front is at 0.08.
        for (int i = 0; i < 9; i++) m.Ball(new(0.17f + m.Between(-0.22f, 0.24f), 0.24f + m.Between(0, 0.2f), 0.14f + m.Between(0, 0.12f)), 0.009f);
        // The two gears mesh: their centres are about 0.292 apart and their radii add up to 0.30,
        // so the teeth overlap by less than their depth. Moving or resizing one means adjusting
        // the other.
        Gear(m, -0.27f, 0.66f, 0.05f, 0.19f);
        Gear(m, -0.5f, 0.48f, 0.05f, 0.11f, Steel);
        Gauge(m, 0.1f, 0.88f, 0.05f, -0.7f);
    }

    /// <summary>A wheel as high as a house, and a belt to a small one.</summary>
    public static void Wheel(MeshBuilder m, string color)
    {
        m.Paint(color, 0.6f);
        m.At(-0.12f, 0.56f, 0, () => m.Loft(RimRing(0.5f, -0.05f), RimRing(0.5f, 0.05f)));
        // The inner wall is lofted from front to back, the reverse of the outer one, so that its
        // faces turn towards the hub.
        m.At(-0.12f, 0.56f, 0, () => m.Loft(RimRing(0.42f, 0.05f), RimRing(0.42f, -0.05f)));
        for (int i = 0; i < 24; i++)
        {
            // At i = 23 the next point is number 24, a full turn, which falls on point 0 and
            // closes the ring without a modulo.
            Vector3 a = Rim(0.5f, i, 0.05f), b = Rim(0.5f, i + 1, 0.05f), c = Rim(0.42f, i + 1, 0.05f), d = Rim(0.42f, i, 0.05f);
            m.At(-0.12f, 0.56f, 0, () => m.Quad(d, c, b, a));
        }
        m.Paint(Brass, 0.9f);
        // Eight spokes over 24 rim points take every third one, 45 degrees apart. Their radius of
        // 0.44 ends inside the rim, which runs from 0.42 to 0.5.
        for (int i = 0; i < 8; i++) m.Bar(new(-0.12f, 0.56f, 0), Rim(0.44f, i * 3, 0) + new Vector3(-0.12f, 0.56f, 0), 0.022f, 0.018f);
        m.At(-0.12f, 0.56f, 0.02f, () => m.Relief(Goods.Round(16, _ => 0.1f), 0.1f));
        m.Paint(Wood, 0.2f);
        foreach (int side in People.Sides) m.Bar(new(-0.12f + side * 0.34f, 0, -0.12f), new(-0.12f, 0.58f, -0.12f), 0.035f, 0.03f);
        m.Box(0.5f, 0, 0, 0.26f, 0.3f, 0.3f, 0.95f, 0.015f);
        Gear(m, 0.5f, 0.42f, 0, 0.13f, Steel);
        m.Paint("#3a2a20");
        // The belt is two straight bars with literal ends, which touch the wheel about 0.49 from
        // its centre and the small gear about 0.12 from its own. They do not follow if either
        // wheel is moved.
        m.Bar(new(-0.05f, 1.05f, 0.03f), new(0.53f, 0.53f, 0.03f), 0.014f, 0.014f, 4);
        m.Bar(new(-0.1f, 0.07f, 0.03f), new(0.49f, 0.3f, 0.03f), 0.014f, 0.014f, 4);
    }

    /// <summary>
    /// One step of i is 15 degrees, starting at +X, so i = 6 is the top. Callers add the centre of
    /// the wheel themselves.
    /// </summary>
    static Vector3 Rim(float radius, int i, float z) => new(radius * MathF.Cos(i * MathF.Tau / 24), radius * MathF.Sin(i * MathF.Tau / 24), z);
    /// <summary>
    /// Holds points 0 to 23 without repeating the first, so the loft has to join the last to the
    /// first.
    /// </summary>
    static Vector3[] RimRing(float radius, float z) => [.. Enumerable.Range(0, 24).Select(i => Rim(radius, i, z))];

    /// <summary>An onion of copper with a swan's neck, dripping into a barrel.</summary>
    public static void Still(MeshBuilder m, string color)
    {
        m.Paint("#7a4a3a");
        m.Lathe(12, (0.3f, 0), (0.3f, 0.2f), (0.24f, 0.22f));
        Door(m, -0.12f, 0.04f, 0.28f, 0.16f, 0.1f);
        m.At(-0.12f, 0, 0, () =>
        {
            m.Paint(color, 0.95f);
            m.Lathe(18, (0.2f, 0.2f), (0.31f, 0.32f), (0.32f, 0.46f), (0.22f, 0.62f), (0.08f, 0.74f), (0.06f, 0.9f));
        });
        m.Paint(color, 0.95f);
        // The neck starts at 0.88 with radius 0.06, the same as the top of the pot at 0.9, and
        // thins to 0.03 where it meets the coil.
        m.Limb(0.06f, 0.03f, 10, new(-0.12f, 0.88f, 0), new(-0.06f, 1.0f, 0), new(0.08f, 1.02f, 0), new(0.42f, 0.78f, 0), new(0.46f, 0.7f, 0));
        m.Paint(Brass, 0.9f);
        Span<Vector3> coil = stackalloc Vector3[34];
        // Each point drops 0.0125 and turns 0.75 radians, so the 34 points fall from 0.72 to about
        // 0.31 in nearly four turns, down towards the barrel that shares the axis x 0.46.
        for (int i = 0; i < coil.Length; i++) coil[i] = new Vector3(0.46f, 0.72f - i * 0.0125f, 0) + Around(0.12f, 0, i * 0.75f);
        m.Limb(0.018f, 0.018f, 6, coil);
        m.Barrel(0.46f, 0.02f, 1, "#7a4f2d");
        Gauge(m, -0.12f, 0.45f, 0.315f, 0.4f);
    }

    /// <summary>Pipes in a row that whistle the orders of the day.</summary>
    public static void Organ(MeshBuilder m, string color)
    {
        m.Paint(color, 0.4f);
        m.Box(0, 0, 0, 0.95f, 0.34f, 0.34f, 0.97f, 0.02f);
        m.Paint("#f6ead0", 0.4f);
        m.Box(0, 0.24f, 0.2f, 0.64f, 0.03f, 0.12f);
        m.Paint("#2a2320", 0.3f);
        // Leaving out remainders 2 and 6 groups the dark keys in twos and threes: of 0 to 10, the
        // places 2, 6 and 9 stay empty.
        for (int i = 0; i < 11; i++) if (i % 7 is not (2 or 6)) m.Box(-0.27f + i * 0.054f, 0.27f, 0.175f, 0.022f, 0.014f, 0.07f);
        for (int i = 0; i < 9; i++)
        {
            // The middle pipe is tallest at 1.12. Each step outwards costs 0.085 and odd pipes
            // lose 0.02 more, so pipe 3 ends at 1.015 and pipe 0 at 0.78.
            float x = -0.4f + i * 0.1f, top = 1.12f - 0.085f * MathF.Abs(i - 4) - 0.02f * (i % 2);
            m.Paint(i % 2 == 0 ? Brass : "#d9b06a", 0.95f);
            // The lathe starts at 0.32, inside the case of height 0.34, so 0.32 is taken off again
            // and the lip ends exactly at top.
            m.At(x, 0.32f, -0.03f, () => m.Lathe(10, (0.02f, 0), (0.042f, 0.07f), (0.042f, top - 0.34f), (0.05f, top - 0.32f)));
            m.Paint("#2a2320");
            m.Box(x, 0.43f, 0.01f, 0.04f, 0.03f, 0.01f);
        }
        m.Paint("#efe6da");
        // Steam rises from pipes 2 and 5 only. Its height is fitted to their mouths at 0.95 and
        // 1.015, so other indices need other numbers.
        foreach (int i in new[] { 2, 5 })
            for (int k = 0; k < 3; k++)
                m.Ball(new(-0.4f + i * 0.1f + k * 0.03f, 0.98f + 0.015f * i + k * 0.075f, -0.03f), new Vector3(0.035f + k * 0.014f), 0.1f, 1);
    }

    /// <summary>A horn that makes every word sound important.</summary>
    public static void Horn(MeshBuilder m, string color)
    {
        m.Paint("#5a3a22", 0.4f);
        m.Box(0, 0, 0, 0.6f, 0.3f, 0.42f, 0.94f, 0.02f);
        Gear(m, -0.12f, 0.15f, 0.2f, 0.1f);
        Gear(m, 0.07f, 0.15f, 0.2f, 0.08f, Steel);
        m.Paint(Brass, 0.9f);
        m.Limb(0.025f, 0.04f, 9, new(-0.2f, 0.3f, 0), new(-0.3f, 0.5f, -0.05f), new(-0.2f, 0.68f, -0.08f), new(-0.05f, 0.72f, -0.05f));
        // The factors apply from left to right: tip the bell forwards, swing it a little towards
        // +X, then move it. With the move last, its narrow end lands on the last point of the
        // tube, where both have radius 0.04.
        m.At(Matrix4x4.CreateRotationX(1.1f) * Matrix4x4.CreateRotationY(0.35f) * Matrix4x4.CreateTranslation(-0.05f, 0.72f, -0.05f), () =>
        {
            (float Radius, float Height)[] bell = [(0.04f, 0), (0.07f, 0.14f), (0.14f, 0.27f), (0.27f, 0.37f), (0.38f, 0.41f)];
            for (int i = 0; i < 14; i++)
            {
                m.Paint(Shade(Hex(color), i % 2 == 0 ? 1 : 0.82f), 0.8f);
                float a = i * MathF.Tau / 14, b = (i + 1) * MathF.Tau / 14;
                for (int k = 0; k + 1 < bell.Length; k++)
                {
                    Vector3 p = Around(bell[k].Radius, bell[k].Height, a);
                    Vector3 q = Around(bell[k].Radius, bell[k].Height, b);
                    Vector3 r = Around(bell[k + 1].Radius, bell[k + 1].Height, b);
                    Vector3 s = Around(bell[k + 1].Radius, bell[k + 1].Height, a);
                    m.Quad(p, q, r, s);
                    // The same corners in reverse order give the bell a second face, so it shows
                    // from inside and outside.
                    m.Quad(s, r, q, p);
                }
            }
        });
        m.Paint("#2a2320", 0.6f);
        m.At(0.12f, 0.3f, 0.02f, () => m.Cylinder(20, 0.14f, 0.14f, 0, 0.016f));
        m.Paint(Steel, 0.9f);
        m.Limb(0.01f, 0.01f, 5, new(0.28f, 0.1f, 0), new(0.42f, 0.1f, 0), new(0.42f, 0.24f, 0));
        m.Ball(new(0.42f, 0.25f, 0), 0.03f, 1);
    }

    /// <summary>A cupboard of clockwork with a funnel on top and a chute at its side.</summary>
    public static void Cabinet(MeshBuilder m, string color)
    {
        m.Paint(color, 0.3f);
        m.Box(0, 0, -0.05f, 0.76f, 0.9f, 0.34f, 0.98f, 0.02f);
        m.Paint("#2f2320");
        m.Box(0, 0.12f, 0.118f, 0.62f, 0.66f, 0.01f);
        // This gear and the next just touch, with centres 0.26 apart and radii of 0.15 and 0.11.
        Gear(m, -0.15f, 0.58f, 0.14f, 0.15f);
        Gear(m, 0.09f, 0.48f, 0.15f, 0.11f, Steel);
        Gear(m, -0.1f, 0.29f, 0.15f, 0.13f, "#b5652f");
        Gear(m, 0.17f, 0.26f, 0.14f, 0.09f);
        Gauge(m, 0.19f, 0.68f, 0.14f, -0.5f);
        // The funnel starts 0.02 below the cupboard's top at 0.9. The dark disc stops just under
        // the rim at 0.25 and reads as the opening.
        m.At(-0.1f, 0.88f, -0.05f, () =>
        {
            m.Paint(Brass, 0.9f);
            m.Lathe(14, (0.06f, 0), (0.06f, 0.07f), (0.22f, 0.24f), (0.23f, 0.25f));
            m.Paint("#3a2a1e");
            m.Cylinder(14, 0.2f, 0.2f, 0.22f, 0.235f);
        });
        m.Paint(Steel, 0.8f);
        m.Quad(new(0.36f, 0.42f, 0.02f), new(0.66f, 0.1f, 0.1f), new(0.66f, 0.1f, -0.1f), new(0.36f, 0.42f, -0.18f));
        m.Bar(new(0.64f, 0.1f, 0), new(0.64f, 0, 0), 0.016f, 0.016f);
    }

    /// <summary>It lifts what no one can carry.</summary>
    public static void Crane(MeshBuilder m, string color)
    {
        m.Paint("#5a4a42", 0.3f);
        m.Box(-0.35f, 0, 0, 0.5f, 0.12f, 0.46f, 0.95f, 0.02f);
        m.Paint(color, 0.4f);
        // Rails, rungs, rope and hook are measured from these two points and follow them. The gear
        // at the tip repeats the head's position as literals and must be moved by hand.
        Vector3 foot = new(-0.35f, 0.12f, 0), head = new(0.42f, 1.18f, 0);
        foreach (int side in People.Sides) m.Bar(foot + new Vector3(0, 0, side * 0.11f), head + new Vector3(0, 0, side * 0.04f), 0.024f, 0.02f);
        for (int i = 1; i < 8; i++)
        {
            // Seven rungs divide the jib into eighths, leaving foot and head free. Rung 4 lies at
            // (0.035, 0.65).
            Vector3 at = Vector3.Lerp(foot, head, i / 8f);
            m.Bar(at - new Vector3(0, 0, 0.1f), at + new Vector3(0, 0, 0.1f), 0.013f, 0.013f, 5);
        }
        m.Bar(new(-0.5f, 0.12f, 0), new(-0.42f, 0.72f, 0), 0.03f, 0.025f);
        m.Paint("#3a2a20");
        m.Bar(new(-0.42f, 0.72f, 0), head, 0.008f, 0.008f, 4);
        m.Bar(head, head - new Vector3(0, 0.34f, 0), 0.008f, 0.008f, 4);
        m.Paint(Steel, 0.9f);
        // The offsets are subtracted, so a negative X bends the hook towards +X. It goes down to
        // 0.47 below the head and then curls up to 0.42.
        m.Limb(0.016f, 0.012f, 6, head - new Vector3(0, 0.34f, 0), head - new Vector3(0, 0.42f, 0),
            head - new Vector3(-0.05f, 0.47f, 0), head - new Vector3(-0.07f, 0.42f, 0));
        Gear(m, -0.35f, 0.3f, 0.16f, 0.16f);
        Gear(m, -0.12f, 0.22f, 0.16f, 0.09f, Steel);
        Gear(m, 0.42f, 1.18f, 0.03f, 0.07f);
    }

    /// <summary>A cart that loads itself.</summary>
    public static void Barrow(MeshBuilder m, string color)
    {
        m.Paint(color, 0.5f);
        m.Box(-0.05f, 0.2f, 0, 0.85f, 0.16f, 0.42f, 1.06f, 0.02f);
        m.At(-0.3f, 0.36f, 0, () => m.Lathe(14, (0.16f, 0), (0.16f, 0.3f), (0.1f, 0.4f), (0.045f, 0.43f), (0.045f, 0.68f), (0.07f, 0.72f)));
        Door(m, -0.3f, 0.42f, 0.16f, 0.12f, 0.1f);
        m.Sack(0.05f, 0.02f);
        m.Paint(Wood, 0.2f);
        m.Limb(0.03f, 0.026f, 7, new(-0.02f, 0.34f, -0.1f), new(0.1f, 0.86f, -0.1f), new(0.48f, 0.78f, 0.02f), new(0.52f, 0.56f, 0.06f));
        m.Paint(Brass, 0.9f);
        // These repeat the two middle points of the arm above and must change with them.
        foreach (Vector3 joint in new Vector3[] { new(0.1f, 0.86f, -0.1f), new(0.48f, 0.78f, 0.02f) }) m.Ball(joint, 0.045f, 1);
        foreach (int side in People.Sides) m.Bar(new(0.52f, 0.57f, 0.06f), new(0.52f + side * 0.06f, 0.46f, 0.06f), 0.014f, 0.008f, 5);
        foreach (float x in new[] { -0.3f, 0.22f })
        {
            // Radius and height are both 0.17, so the wheels just touch the floor.
            Gear(m, x, 0.17f, 0.24f, 0.17f, "#4a3a30");
            m.Paint(Brass, 0.9f);
            m.At(x, 0.17f, 0.27f, () => m.Relief(Goods.Round(14, _ => 0.06f), 0.03f));
        }
    }
}
