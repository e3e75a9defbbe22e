/*
 * Adds single objects, from a sack to a balloon, to a MeshBuilder, put together from simple
 * painted solids. A method usually draws round its own origin, inside a function handed to At,
 * which brings the result to its place with a turn or a size; Rails and WashingLine write their
 * position straight into the coordinates instead. Paint and Uneven stay on the builder from shape
 * to shape, so a colour comes before the shapes it is for and is still set when the method
 * returns. Methods that use Uneven leave it at 0, whatever the caller had before.
 */
using Velmor.Content.Models;
using Velmor.Content.Models.Pieces;
using static Velmor.Content.Models.MeshBuilder;

namespace Velmor.Content.Pictures.Scenes;

/// <summary>Things that people have with them. Each stands at a place, turned as wanted.</summary>
static class Props
{
    /// <summary>
    /// The wheel lies flat round the origin; a caller who wants it upright has to turn it, as Cart
    /// does.
    /// </summary>
    static void Wheel(MeshBuilder m, float radius)
    {
        m.Paint("#6b4a2e");
        Vector3[] rim = Ring(12, radius, 0);
        // Limb follows the points in order, so the first one is added again at the end to close
        // the rim.
        m.Limb(radius * 0.09f, radius * 0.09f, 5, [.. rim, rim[0]]);
        for (int i = 0; i < 6; i++) m.Bar(Vector3.Zero, Around(radius, 0, i * MathF.Tau / 6), radius * 0.06f, radius * 0.05f, 4);
    }

    /// <summary>
    /// Two frames are nested: the outer gives place and turn, the inner tips a broken cart by 0.2
    /// radians about z, so that the shafts at +x rise and the back sinks. Without a load the cart
    /// stays empty.
    /// </summary>
    public static void Cart(this MeshBuilder m, float x, float z, float turn = 0, bool broken = false, string? load = null) =>
        m.At(x, 0, z, () => m.At(Matrix4x4.CreateRotationZ(broken ? 0.2f : 0), () =>
    {
        m.Paint("#9a6a3a");
        m.Uneven = 0.06f;
        m.Box(0, 0.17f, 0, 0.62f, 0.03f, 0.36f);
        foreach (int side in People.Sides) m.Box(0, 0.2f, side * 0.18f, 0.64f, 0.11f, 0.02f);
        m.Box(-0.31f, 0.2f, 0, 0.02f, 0.11f, 0.34f);
        m.Uneven = 0;
        m.Paint("#7a5634");
        foreach (int side in People.Sides) m.Bar(new(0.3f, 0.18f, side * 0.12f), new(0.72f, 0.10f, side * 0.09f), 0.016f, 0.014f);
        // A broken cart keeps the wheel on its negative side, and the other lies flat at z 0.46. A
        // fitted wheel is turned first and moved second, because the other order would swing its
        // offset round as well. Its centre at 0.175 less the radius 0.16 leaves 0.015, about the
        // rim's thickness of 0.0144.
        foreach (int side in People.Sides)
            if (!broken || side < 0)
                m.At(Matrix4x4.CreateRotationX(MathF.PI / 2) * Matrix4x4.CreateTranslation(-0.05f, 0.175f, side * 0.22f), () => Wheel(m, 0.16f));
            else m.At(-0.05f, 0.02f, 0.46f, () => Wheel(m, 0.16f));
        if (load != null) for (int i = 0; i < 9; i++)
        {
            m.Paint(load, 0.2f);
            // Remainder and whole-number division lay nine lumps three by three, odd ones 0.03
            // higher: i = 5 comes to x 0.16, y 0.30 and z 0.
            m.Ball(new(-0.2f + i % 3 * 0.18f, 0.27f + i % 2 * 0.03f, -0.1f + i / 3 * 0.1f), new(0.085f, 0.07f, 0.07f), 0.08f);
        }
    }), turn);

    public static void Barrel(this MeshBuilder m, float x, float z, float size = 1, string color = "#8a5a32") => m.At(x, 0, z, () =>
    {
        m.Paint(color, 0.2f);
        m.Lathe(12, (0.09f, 0), (0.115f, 0.1f), (0.115f, 0.16f), (0.09f, 0.26f));
        m.Paint("#4a4f55", 0.7f);
        // The hoops must stay just outside the wood: at height 0.055 the barrel's radius is about
        // 0.104 and the hoop's 0.106. Whoever changes the barrel's profile has to change them too.
        m.Lathe(12, (0.106f, 0.055f), (0.110f, 0.075f));
        m.Lathe(12, (0.110f, 0.185f), (0.106f, 0.205f));
    }, 0, size);

    public static void Crate(this MeshBuilder m, float x, float z, float turn = 0, float size = 1, string? inside = null, float y = 0) => m.At(x, y, z, () =>
    {
        m.Paint("#a8794a");
        m.Box(0, 0, 0, 0.24f, 0.17f, 0.2f, 1.02f);
        m.Paint("#7b5027");
        foreach (float at in new[] { 0.012f, 0.135f }) m.Box(0, at, 0, 0.25f, 0.024f, 0.21f);
        // Ends the inner function only; a crate without contents is just the box and its slats.
        if (inside == null) return;
        m.Paint(inside, 0.3f);
        // Two rows of four, with their centres at 0.178, a little above the rim at 0.17, so that
        // about half of a ball shows.
        for (int i = 0; i < 8; i++) m.Ball(new(-0.075f + i % 4 * 0.05f, 0.178f, -0.04f + i / 4 * 0.08f), 0.034f);
    }, turn, size);

    public static void Sack(this MeshBuilder m, float x, float z, string color = "#cbb68a") => m.At(x, 0, z, () =>
    {
        m.Paint(color);
        m.Ball(new(0, 0.1f, 0), new(0.1f, 0.12f, 0.085f), 0.06f, 1);
        // The neck starts at 0.2, inside the ball, whose top is at 0.22, so no gap opens between
        // them.
        m.Cylinder(7, 0.025f, 0.045f, 0.2f, 0.25f);
    });

    public static void Table(this MeshBuilder m, float x, float z, float width = 0.8f, string top = "#9a6a3a", float turn = 0) => m.At(x, 0, z, () =>
    {
        m.Paint("#6b4a2e");
        // Legs stand 0.05 in from the ends, at x -0.35 and 0.35 for a width of 0.8; the width
        // therefore has to be well over 0.1.
        foreach (int a in People.Sides) foreach (int b in People.Sides) m.Box(a * (width / 2 - 0.05f), 0, b * 0.13f, 0.035f, 0.24f, 0.035f);
        m.Paint(top, 0.15f);
        // The top reaches from 0.235 to 0.263 and takes in the leg ends at 0.24. Wares in
        // SmallThings are set at heights near 0.26 to lie on it, so a new height here has to be
        // carried over there.
        m.Box(0, 0.235f, 0, width, 0.028f, 0.36f, 1, 0.006f);
    }, turn);

    public static void Fire(this MeshBuilder m, float x, float z, float size = 1) => m.At(x, 0, z, () =>
    {
        m.Paint("#4a3526");
        for (int i = 0; i < 5; i++) m.Bar(Around(0.13f, 0.015f, i * 1.26f), Around(0.02f, 0.05f, i * 1.26f), 0.018f, 0.016f, 5);
        m.Paint("#ff8a1a", 0, 1);
        // The function reads the loop's own i, so the flames get their heights of 0.10 to 0.13
        // only if At runs it before i moves on.
        for (int i = 0; i < 4; i++) m.At(Around(0.035f, 0.03f, i * 1.57f), () => m.Cylinder(5, 0.03f, 0, 0, 0.10f + i * 0.01f));
    }, 0, size);

    public static void Pot(this MeshBuilder m, float x, float z, string soup = "#d98a2b")
    {
        // Fire goes to x and z by itself, so it is called outside At, where the position would
        // count twice. It also leaves the flame colour on the builder, which is why the pot needs
        // its own Paint.
        m.Fire(x, z);
        m.At(x, 0.13f, z, () =>
        {
            m.Paint("#2f3236", 0.5f);
            m.Lathe(12, (0.08f, 0), (0.135f, 0.05f), (0.135f, 0.12f), (0.115f, 0.15f), (0.125f, 0.16f));
            m.Paint(soup, 0.5f);
            // With a radius of 0.108 the soup fits inside the neck of 0.115, and its surface at
            // 0.152 stays below the lip at 0.16.
            m.Cylinder(12, 0.108f, 0.108f, 0.14f, 0.152f);
        });
    }

    public static void Anvil(this MeshBuilder m, float x, float z, float turn = 0) => m.At(x, 0, z, () =>
    {
        m.Paint("#7a4f2d");
        m.Cylinder(9, 0.1f, 0.095f, 0, 0.16f);
        m.Paint("#4a5056", 0.8f);
        m.Box(0, 0.16f, 0, 0.13f, 0.05f, 0.08f, 0.7f);
        m.Box(0, 0.205f, 0, 0.22f, 0.045f, 0.085f);
        // The horn is a cone that points up; the quarter turn about z lays it along +x. Then it
        // moves to 0.11, half the head's length of 0.22, and to the middle of the head's height.
        m.At(Matrix4x4.CreateRotationZ(-MathF.PI / 2) * Matrix4x4.CreateTranslation(0.11f, 0.228f, 0), () => m.Cylinder(6, 0.03f, 0, 0, 0.1f));
        m.Paint("#ff7a1a", 0, 1);
        m.Box(-0.03f, 0.25f, 0, 0.12f, 0.014f, 0.018f);
    }, turn);

    public static void Gate(this MeshBuilder m, float x, float z, float turn = 0) => m.At(x, 0, z, () =>
    {
        m.Paint("#cbbba0");
        foreach (int side in People.Sides) m.Box(side * 0.42f, 0, 0, 0.14f, 0.66f, 0.14f, 0.95f);
        m.Paint("#3a4046", 0.7f);
        m.At(Matrix4x4.CreateRotationZ(0.07f) * Matrix4x4.CreateTranslation(-0.02f, 0.05f, 0.02f), () =>
        {
            // The sine runs from 0 to 3.15, about half a circle, so the bar tops climb from 0.46
            // to about 0.51 in the middle and come down again.
            for (int i = 0; i < 8; i++)
                m.Bar(new(-0.3f + i * 0.085f, 0, 0), new(-0.3f + i * 0.085f, 0.46f + 0.05f * MathF.Sin(i * 0.45f), 0), 0.011f, 0.011f, 5);
            foreach (float y in new[] { 0.05f, 0.4f }) m.Bar(new(-0.32f, y, 0), new(0.32f, y, 0), 0.013f, 0.013f, 5);
        });
    }, turn);

    public static void LampPost(this MeshBuilder m, float x, float z, float height = 0.95f, bool lit = true) => m.At(x, 0, z, () =>
    {
        m.Paint("#2f3236", 0.5f);
        m.Lathe(8, (0.05f, 0), (0.045f, 0.05f), (0.02f, 0.08f), (0.016f, height));
        if (lit) m.Paint("#ffc45a", 0, 1);
        else m.Paint("#5a6470", 0.8f);
        // Lantern and roof are measured from height, so the whole post is 0.16 taller than that:
        // 1.11 for the usual 0.95.
        m.Lathe(6, (0.035f, height), (0.055f, height + 0.11f));
        m.Paint("#2f3236", 0.5f);
        m.Lathe(6, (0.065f, height + 0.11f), (0.02f, height + 0.16f));
    });

    public static void Boat(this MeshBuilder m, float x, float z, float turn = 0, string color = "#7b4a2a", float size = 1) => m.At(x, -0.04f, z, () =>
    {
        // Gives the outline of the hull at one height: a flat stern at -0.5 and a bow at tip. Loft
        // joins two outlines point by point, so the number and order of points must be the same in
        // both.
        Vector3[] Hull(float y, float wide, float tip) =>
        [
            new(-0.5f, y, wide * 0.75f), new(0.15f, y, wide), new(0.5f, y, wide * 0.45f), new(tip, y, 0), new(0.5f, y, -wide * 0.45f),
            new(0.15f, y, -wide), new(-0.5f, y, -wide * 0.75f),
        ];
        m.Paint(color, 0.2f);
        m.Loft(Hull(0, 0.12f, 0.6f), Hull(0.16f, 0.2f, 0.72f));
        m.Paint("#c9a36a");
        // The floor has to fit the hull at its height: 0.10 is 0.625 of the way up to 0.16, and
        // 0.12 + 0.625 * 0.08 gives the half width of 0.17.
        m.Cap(Hull(0.10f, 0.17f, 0.66f));
        m.Paint("#f6ead0");
        m.Loft(Hull(0.16f, 0.2f, 0.72f), Hull(0.18f, 0.205f, 0.735f));
        m.Paint("#7a5634");
        foreach (float at in new[] { -0.25f, 0.12f }) m.Box(at, 0.13f, 0, 0.09f, 0.02f, 0.27f);
    }, turn, size);

    /// <param name="picture">what stands on it instead of a landscape</param>
    public static void Easel(this MeshBuilder m, float x, float z, float turn = 0, Action? picture = null) => m.At(x, 0, z, () =>
    {
        m.Paint("#8a6136");
        foreach (int side in People.Sides) m.Bar(new(side * 0.16f, 0, 0.05f), new(0, 0.68f, -0.05f), 0.012f, 0.010f, 5);
        m.Bar(new(0, 0, -0.22f), new(0, 0.62f, -0.05f), 0.012f, 0.010f, 5);
        // The picture is drawn in the frame of the board, which leans back by 0.15 radians with
        // its lower edge at 0.24. A picture from the caller replaces the canvas too, so it has to
        // bring its own.
        m.At(Matrix4x4.CreateRotationX(-0.15f) * Matrix4x4.CreateTranslation(0, 0.24f, 0.03f), picture ?? (() =>
        {
            m.Paint("#f6efdd");
            m.Box(0, 0, 0, 0.42f, 0.32f, 0.016f);
            m.Paint("#6fa8cf");
            // The layers are equally thick and differ by a few thousandths in z, so that later
            // ones stand out in front of earlier ones instead of sharing a face with them.
            m.Box(0, 0.14f, 0.002f, 0.38f, 0.16f, 0.016f);
            m.Paint("#7da345");
            m.Box(0, 0.02f, 0.002f, 0.38f, 0.12f, 0.016f);
            m.Paint("#c8322b");
            m.Box(0.05f, 0.05f, 0.005f, 0.07f, 0.13f, 0.016f, 0.75f);
            m.Paint("#e2aa80");
            m.Box(0.05f, 0.18f, 0.005f, 0.036f, 0.036f, 0.016f);
            m.Paint("#2f2a33");
            m.Box(0.05f, 0.214f, 0.006f, 0.058f, 0.008f, 0.016f);
            m.Box(0.05f, 0.222f, 0.006f, 0.036f, 0.032f, 0.016f);
        }));
    }, turn);

    public static void Stage(this MeshBuilder m, float x, float z) => m.At(x, 0, z, () =>
    {
        m.Paint("#8a6136");
        m.Uneven = 0.06f;
        for (int i = 0; i < 10; i++) m.Box(-0.9f + i * 0.2f, 0, 0, 0.19f, 0.16f, 0.7f);
        m.Uneven = 0;
        foreach (int side in People.Sides)
        {
            m.Paint("#c98a3c", 0.7f);
            m.Bar(new(side * 1.0f, 0, -0.3f), new(side * 1.0f, 1.35f, -0.3f), 0.03f, 0.03f);
            for (int i = 0; i < 4; i++)
            {
                m.Paint(i % 2 == 0 ? "#a32a2a" : "#c8322b");
                // Four folds go inward from 0.93 to 0.63 on both sides. They end at 1.21, behind
                // the cross piece that starts at 1.15, which hides their tops.
                m.Box(side * (0.93f - i * 0.1f), 0.16f, -0.3f, 0.1f, 1.05f, 0.05f, 0.9f);
            }
        }
        m.Paint("#c8322b");
        m.Box(0, 1.15f, -0.3f, 2.05f, 0.2f, 0.07f);
    });

    public static void Tent(this MeshBuilder m, float x, float z, string color, float turn = 0, float size = 1) => m.At(x, 0, z, () =>
    {
        for (int i = 0; i < 8; i++)
        {
            m.Paint(i % 2 == 0 ? color : "#f6ead0");
            Vector3 a = Around(0.55f, 0.5f, i * MathF.Tau / 8), b = Around(0.55f, 0.5f, (i + 1) * MathF.Tau / 8), down = new(0, -0.5f, 0);
            m.BothSides(a, b, new(0, 0.95f, 0));
            // Segments 0 and 7 meet at angle 0; they get a roof but no wall, and that is the
            // entrance, which turn points where it is wanted.
            if (i is 0 or 7) continue;
            m.Quad(a + down, b + down, b, a);
            m.Quad(a, b, b + down, a + down);
        }
        m.Paint("#c98a3c", 0.9f);
        m.Ball(new(0, 0.97f, 0), 0.03f);
    }, turn, size);

    public static void Balloon(this MeshBuilder m, float x, float y, float z) => m.At(x, y, z, () =>
    {
        for (int i = 0; i < 10; i++)
        {
            m.Paint(i % 2 == 0 ? "#d9583b" : "#f6ead0", 0.2f);
            (float R, float H)[] profile = [(0.09f, 0.5f), (0.42f, 0.85f), (0.55f, 1.2f), (0.45f, 1.55f), (0.2f, 1.75f), (0.01f, 1.8f)];
            // A strip needs two neighbouring rings, so six profile points make five quads for a
            // gore. The last radius is 0.01, which all but closes the top.
            for (int k = 0; k + 1 < profile.Length; k++)
                m.Quad(Around(profile[k].R, profile[k].H, i * MathF.Tau / 10), Around(profile[k].R, profile[k].H, (i + 1) * MathF.Tau / 10),
                    Around(profile[k + 1].R, profile[k + 1].H, (i + 1) * MathF.Tau / 10), Around(profile[k + 1].R, profile[k + 1].H, i * MathF.Tau / 10));
        }
        m.Paint("#a5713c");
        m.Box(0, 0, 0, 0.24f, 0.17f, 0.24f, 1.08f);
        m.Paint("#5a4030");
        // The half step puts the ropes at 45, 135, 225 and 315 degrees, over the corners of the
        // basket. They end at radius 0.11 and height 0.52, where the balloon is about as wide.
        for (int i = 0; i < 4; i++) m.Bar(Around(0.16f, 0.17f, (i + 0.5f) * MathF.PI / 2), Around(0.11f, 0.52f, (i + 0.5f) * MathF.PI / 2), 0.006f, 0.006f, 3);
        m.Paint("#ff9a2e", 0, 1);
        m.At(0, 0.34f, 0, () => m.Cylinder(6, 0.03f, 0, 0, 0.12f));
    });

    public static void Hive(this MeshBuilder m, float x, float z) => m.At(x, 0, z, () =>
    {
        m.Paint("#7a5634");
        m.Box(0, 0, 0, 0.24f, 0.05f, 0.24f);
        m.Uneven = 0.05f;
        m.Paint("#e2b04a");
        m.Lathe(10, (0.12f, 0.05f), (0.125f, 0.09f), (0.115f, 0.13f), (0.115f, 0.17f), (0.09f, 0.21f), (0.05f, 0.25f), (0.01f, 0.265f));
        m.Uneven = 0;
        m.Paint("#2a1a12");
        m.Box(0, 0.06f, 0.115f, 0.05f, 0.03f, 0.02f);
    });

    public static void Rails(this MeshBuilder m, float z, float from = -4, float to = 4)
    {
        m.Paint("#4a3a30");
        // Sleepers start at from and stop before to. The rails take to - from as their length, so
        // from has to be the smaller.
        for (float x = from; x < to; x += 0.2f) m.Box(x, 0, z, 0.07f, 0.025f, 0.42f);
        m.Paint("#9aa0a3", 0.8f);
        foreach (int side in People.Sides) m.Box((from + to) / 2, 0.025f, z + side * 0.13f, to - from, 0.024f, 0.022f);
    }

    public static void Clock(this MeshBuilder m, float x, float z) => m.At(x, 0, z, () =>
    {
        m.Paint("#2f5a4a", 0.5f);
        m.Lathe(8, (0.05f, 0), (0.024f, 0.06f), (0.02f, 0.56f));
        m.At(0, 0.69f, 0.02f, () => Characters.ClockFace(m, 0.15f));
    });

    public static void Stove(this MeshBuilder m, float x, float z, bool lit = true) => m.At(x, 0, z, () =>
    {
        m.Paint("#3a3e44", 0.6f);
        m.Lathe(10, (0.14f, 0), (0.15f, 0.06f), (0.15f, 0.32f), (0.12f, 0.36f));
        m.Bar(new(0, 0.34f, -0.04f), new(0, 0.85f, -0.04f), 0.035f, 0.035f, 8);
        if (lit) m.Paint("#ff8a1a", 0, 1);
        else m.Paint("#15110f");
        // The door's front is at z 0.152, just outside the body's radius of 0.15; further in, it
        // would sink into the iron.
        m.Box(0, 0.1f, 0.142f, 0.1f, 0.08f, 0.02f);
        m.Paint("#c98a3c", 0.9f);
        m.Lathe(10, (0.153f, 0.2f), (0.154f, 0.22f));
    });

    public static void Well(this MeshBuilder m, float x, float z) => m.At(x, 0, z, () =>
    {
        m.Uneven = 0.1f;
        m.Paint("#a89a8a");
        // The profile climbs the outside, crosses the rim at about 0.2 and goes down again inside
        // to 0.05, which makes the well hollow.
        m.Lathe(12, (0.25f, 0), (0.24f, 0.2f), (0.18f, 0.21f), (0.17f, 0.05f));
        m.Uneven = 0;
        m.Paint("#7a5634");
        foreach (int side in People.Sides) m.Bar(new(side * 0.22f, 0, 0), new(side * 0.22f, 0.62f, 0), 0.018f, 0.018f);
        m.Bar(new(-0.24f, 0.5f, 0), new(0.24f, 0.5f, 0), 0.022f, 0.022f);
        m.At(0, 0.6f, 0, () => m.House(0.5f, 0.01f, 0.3f, 0.14f, Hex("#7a5634"), Hex("#b8452c")));
    });

    public static void Bridge(this MeshBuilder m, float x, float z) => m.At(x, 0, z, () =>
    {
        const int planks = 16;
        m.Uneven = 0.07f;
        for (int i = 0; i < planks; i++)
        {
            // Dividing by planks - 1 lets at run from exactly 0 to 1, so both ends touch the
            // ground and the middle rises to about 0.34. The f keeps it from being a whole-number
            // division.
            float at = i / (planks - 1f), rise = 0.34f * MathF.Sin(at * MathF.PI);
            m.Paint("#a8794a");
            m.Box(-1.3f + at * 2.6f, rise, 0, 0.16f, 0.04f, 0.6f);
            // Posts stand at planks 0, 3 and so on to 15, the last. The handrail sets no colour of
            // its own and takes the one left by these last posts; with 17 planks it would get the
            // planks' colour.
            if (i % 3 != 0) continue;
            m.Paint("#7a5634");
            foreach (int side in People.Sides)
                m.Bar(new(-1.3f + at * 2.6f, rise, side * 0.29f), new(-1.3f + at * 2.6f, rise + 0.26f, side * 0.29f), 0.016f, 0.014f);
        }
        m.Uneven = 0;
        // Nine points 0.325 apart cover the same 2.6 as the planks and follow the same sine, 0.26
        // higher, so the rail meets the tops of the posts.
        foreach (int side in People.Sides)
            m.Limb(0.013f, 0.013f, 5, [.. Enumerable.Range(0, 9)
                .Select(i => new Vector3(-1.3f + i * 0.325f, 0.26f + 0.34f * MathF.Sin(i / 8f * MathF.PI), side * 0.29f))]);
    });

    public static void WashingLine(this MeshBuilder m, float z)
    {
        m.Paint("#7a5634");
        foreach (int side in People.Sides) m.Bar(new(side * 1.05f, 0, z), new(side * 1.05f, 0.78f, z), 0.02f, 0.018f);
        m.Paint("#f6ead0");
        m.Limb(0.004f, 0.004f, 3, new(-1.05f, 0.76f, z), new(0, 0.70f, z), new(1.05f, 0.76f, z));
        string[] colors = ["#f6efdd", "#6fa8cf", "#f6efdd", "#d9583b", "#f2b705", "#f6efdd"];
        for (int i = 0; i < colors.Length; i++)
        {
            m.Paint(colors[i]);
            // The line sags to 0.70 in the middle, and top follows it closely: 0.7425 at x =
            // -0.85. The sway differs from cloth to cloth and is halved at one corner, which
            // twists the hem.
            float x = -0.85f + i * 0.34f, top = 0.70f + MathF.Abs(x) * 0.05f, sway = 0.05f * MathF.Sin(i * 2f);
            Vector3 a = new(x - 0.13f, top, z);
            Vector3 b = new(x + 0.13f, top, z);
            Vector3 c = new(x + 0.13f, top - 0.34f, z + sway);
            Vector3 d = new(x - 0.13f, top - 0.34f, z + sway * 0.5f);
            m.Quad(d, c, b, a);
            m.Quad(a, b, c, d);
        }
    }
}
