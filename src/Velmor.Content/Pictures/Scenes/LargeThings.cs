/*
 * Models of single large objects, drawn into the builder by extension methods that do not depend
 * on each other. Most open a frame with At, so the numbers inside count from the object's own
 * foot; Trunk, Arch, Ropes, Dug and Parapet draw straight into the frame of the caller. A colour
 * set with Paint holds for the shapes after it, so the order of the lines decides what gets which
 * colour. Tooth and Boot are outlines to hand to Sign.
 */
using Velmor.Content.Models;
using Velmor.Content.Models.Board;
using Velmor.Content.Models.Pieces;
using static Velmor.Content.Models.MeshBuilder;

namespace Velmor.Content.Pictures.Scenes;

/// <summary>What single scenes are about.</summary>
static class LargeThings
{
    public static void Trunk(this MeshBuilder m, float x, float z)
    {
        m.Paint("#7a4f2d");
        m.Uneven = 0.06f;
        m.Bar(new(x - 0.95f, 0.1f, z), new(x + 0.95f, 0.1f, z + 0.05f), 0.11f, 0.095f, 9);
        m.Paint("#e6c48c");
        // A thin pale disc on the +X end, narrower than the trunk there (0.085 to 0.095), so a rim
        // of bark stays visible.
        m.Bar(new(x + 0.95f, 0.1f, z + 0.05f), new(x + 0.958f, 0.1f, z + 0.05f), 0.085f, 0.085f, 9);
        m.Uneven = 0;
    }

    public static void Arch(this MeshBuilder m)
    {
        m.Paint("#f6ead0");
        foreach (int side in People.Sides) m.Bar(new(side * 0.45f, 0, -0.2f), new(side * 0.45f, 0.6f, -0.2f), 0.02f, 0.02f);
        // Fifteen flowers over half a turn, both ends included: the first and last sit on the tops
        // of the posts. The bow is flatter than a circle and peaks at 0.88.
        for (int i = 0; i <= 14; i++)
        {
            float angle = i * MathF.PI / 14;
            m.Paint(m.OneOf("#d9403a", "#f6efdd", "#f2b705", "#5f9436"));
            m.Ball(new(MathF.Cos(angle) * 0.45f, 0.6f + MathF.Sin(angle) * 0.28f, -0.2f), 0.048f);
        }
    }

    public static void Signpost(this MeshBuilder m, float x, float z) => m.At(x, 0, z, () =>
    {
        m.Paint("#7a5634");
        m.Bar(new(0, 0, 0), new(0, 0.78f, 0), 0.022f, 0.02f);
        m.Paint("#c9a36a");
        // The two boards point opposite ways, at different heights and angles, so that neither
        // hides the other.
        m.At(0.1f, 0.62f, 0, () => m.Relief([new(-0.17f, 0.045f), new(0.13f, 0.045f), new(0.19f, 0), new(0.13f, -0.045f), new(-0.17f, -0.045f)], 0.02f), 0.3f);
        m.At(-0.1f, 0.48f, 0, () => m.Relief([new(0.17f, 0.045f), new(-0.13f, 0.045f), new(-0.19f, 0), new(-0.13f, -0.045f), new(0.17f, -0.045f)], 0.02f),
            -0.4f);
    });

    public static void FireEngine(this MeshBuilder m, float x, float z) => m.At(x, 0, z, () =>
    {
        m.Paint("#c8322b", 0.6f);
        m.Box(0, 0.14f, 0, 1.0f, 0.16f, 0.36f, 1, 0.02f);
        m.Box(-0.3f, 0.3f, 0, 0.34f, 0.16f, 0.34f, 0.95f, 0.02f);
        m.Paint("#c98a3c", 0.95f);
        m.At(0.2f, 0.3f, 0, () => m.Lathe(12, (0.15f, 0), (0.15f, 0.2f), (0.1f, 0.3f), (0.03f, 0.34f), (0.03f, 0.45f)));
        m.Paint("#f6ead0");
        // The body ends at z 0.18; the stripe lies just outside it, on the front only.
        m.Box(0, 0.2f, 0.185f, 0.9f, 0.02f, 0.01f);
        foreach (float at in new[] { -0.32f, 0.32f })
            foreach (int side in People.Sides)
                m.At(Matrix4x4.CreateRotationX(MathF.PI / 2) * Matrix4x4.CreateTranslation(at, 0.13f, side * 0.2f), () =>
                {
                    m.Paint("#2a2320");
                    m.Cylinder(14, 0.13f, 0.13f, -0.02f, 0.02f);
                    m.Paint("#c98a3c", 0.9f);
                    // Longer than the tyre is thick, so the hub stands out on both faces.
                    m.Cylinder(8, 0.05f, 0.05f, -0.028f, 0.028f);
                });
    }, 0.2f);

    public static void Ropes(this MeshBuilder m)
    {
        foreach (int a in People.Sides)
            foreach (int b in People.Sides)
            {
                m.Paint("#7a5634");
                m.Bar(new(a * 0.85f, 0, b * 0.5f), new(a * 0.85f, 0.42f, b * 0.5f), 0.025f, 0.025f);
            }
        m.Paint("#f6ead0");
        foreach (float y in new[] { 0.2f, 0.38f })
        {
            // Runs round three sides and leaves the front open.
            m.Limb(0.009f, 0.009f, 5, new(-0.85f, y, 0.5f), new(-0.85f, y, -0.5f), new(0.85f, y, -0.5f), new(0.85f, y, 0.5f));
            // In front the ropes hang at half height, 0.1 and 0.19, which leaves the view of the
            // ring free.
            m.Bar(new(-0.85f, y * 0.5f, 0.5f), new(0.85f, y * 0.5f, 0.5f), 0.009f, 0.009f, 5);
        }
    }

    /// <summary>
    /// x and z are not where the handle is: it starts 0.12 to the side and 0.45 above the ground.
    /// </summary>
    public static void Umbrella(this MeshBuilder m, float x, float z) => m.At(x + 0.12f, 0.45f, z + 0.04f, () =>
    {
        m.Paint("#2a2320");
        m.Bar(new(0, 0, 0), new(-0.05f, 0.36f, 0.08f), 0.008f, 0.008f, 5);
        m.At(-0.05f, 0.28f, 0.1f, () =>
        {
            for (int i = 0; i < 8; i++)
            {
                m.Paint(i % 2 == 0 ? "#c8322b" : "#a32a2a", 0.2f);
                // Eight triangles from the rim to the tip. The cloth has no thickness, so both
                // sides are drawn and it can be seen from below.
                m.BothSides(Around(0.42f, 0, i * MathF.Tau / 8), Around(0.42f, 0, (i + 1) * MathF.Tau / 8), new(0, 0.16f, 0));
            }
        });
    });

    public static void Dug(this MeshBuilder m)
    {
        m.Uneven = 0.1f;
        m.Paint("#6b4a30");
        // The clumps lie round the same centre as the dark disc and reach in over its edge.
        for (int i = 0; i < 12; i++) m.Ball(Around(0.33f, 0, i * MathF.Tau / 12) + new Vector3(-0.1f, 0, 0.02f), new Vector3(0.1f, 0.06f, 0.09f), 0.15f);
        m.Uneven = 0;
        m.Paint("#3a2819");
        // The ground is not cut open: a dark disc 0.015 above it stands for the hole, high enough
        // not to be swallowed by the ground.
        m.At(-0.1f, 0.015f, 0.02f, () => m.Cylinder(12, 0.28f, 0.28f, -0.01f, 0));
    }

    public static void Blackboard(this MeshBuilder m, float x, float z, float turn = 0) => m.At(x, 0, z, () =>
    {
        m.Paint("#8a6136");
        foreach (int side in People.Sides) m.Bar(new(side * 0.26f, 0, 0.05f), new(side * 0.22f, 0.72f, -0.03f), 0.014f, 0.012f, 5);
        m.Box(0, 0.26f, 0, 0.62f, 0.42f, 0.02f);
        m.Paint("#2f4a3f");
        // Smaller than the board behind it and 0.008 further forward, which leaves a wooden frame
        // of 0.025 all round.
        m.Box(0, 0.285f, 0.008f, 0.57f, 0.37f, 0.02f);
        m.Paint("#f6efdd");
        // Three chalk lines, each 0.07 longer than the one above.
        for (int i = 0; i < 3; i++) m.Bar(new(-0.2f, 0.56f - i * 0.09f, 0.02f), new(0.02f + i * 0.07f, 0.56f - i * 0.09f, 0.02f), 0.006f, 0.006f, 4);
    }, turn);

    public static void Chair(this MeshBuilder m, float x, float z, float turn = 0) => m.At(x, 0, z, () =>
    {
        m.Paint("#7a3b2a", 0.3f);
        m.Box(0, 0.05f, -0.01f, 0.20f, 0.045f, 0.18f, 1, 0.006f);
        // The back is tilted about its own lower edge and only then moved to the rear of the seat.
        // The negative angle leans it away from the sitter.
        m.At(Matrix4x4.CreateRotationX(-0.18f) * Matrix4x4.CreateTranslation(0, 0.08f, -0.10f), () => m.Box(0, 0, 0, 0.20f, 0.36f, 0.035f, 0.95f, 0.006f));
        m.Paint("#c98a3c", 0.9f);
        foreach (int a in People.Sides) foreach (int b in People.Sides) m.Box(a * 0.085f, 0, b * 0.07f, 0.02f, 0.05f, 0.02f);
    }, turn);

    /// <summary>A picture on a post says what somebody does for a living.</summary>
    public static void Sign(this MeshBuilder m, float x, float z, Vector2[] shape, string color) => m.At(x, 0, z, () =>
    {
        m.Paint("#6b4a2e");
        m.Bar(new(0, 0, 0), new(0, 0.80f, 0), 0.020f, 0.017f);
        m.Bar(new(-0.02f, 0.78f, 0), new(0.26f, 0.78f, 0), 0.012f, 0.012f, 5);
        m.Box(0.15f, 0.46f, 0, 0.27f, 0.27f, 0.02f, 1, 0.006f);
        // The hangers reach 0.01 into the board, whose top is at 0.73, so no gap shows.
        foreach (float at in new[] { 0.06f, 0.24f }) m.Bar(new(at, 0.72f, 0), new(at, 0.78f, 0), 0.004f, 0.004f, 3);
        m.Paint(color, 0.2f);
        // 0.595 is the middle of the board, so a shape has to be drawn around (0, 0); the board
        // reaches 0.135 each way.
        m.At(0.15f, 0.595f, 0.014f, () => m.Relief(shape, 0.02f));
    });

    /// <summary>
    /// Centred on the origin and within 0.1 of it in both directions, to fit the board of Sign.
    /// </summary>
    public static readonly Vector2[] Tooth =
    [
        new(-0.075f, 0.08f), new(-0.03f, 0.095f), new(0, 0.078f), new(0.03f, 0.095f), new(0.075f, 0.08f), new(0.082f, 0.02f),
        new(0.05f, -0.09f), new(0.025f, -0.09f), new(0.008f, -0.025f), new(-0.008f, -0.025f), new(-0.025f, -0.09f), new(-0.05f, -0.09f),
        new(-0.082f, 0.02f),
    ];
    public static readonly Vector2[] Boot =
    [
        new(-0.05f, 0.095f), new(0.025f, 0.095f), new(0.025f, -0.01f), new(0.09f, -0.045f), new(0.09f, -0.085f), new(-0.055f, -0.085f),
    ];

    /// <summary>What a storm leaves: the tree lies, its stump stands.</summary>
    public static void Felled(this MeshBuilder m, float x, float z, float turn, float size = 1) => m.At(x, 0, z, () =>
    {
        m.Paint("#7a4f2d");
        m.Cylinder(7, 0.075f, 0.06f, 0, 0.13f);
        m.Paint("#e6c48c");
        // Pale wood that runs to a point above the bark, like a break; it starts slightly inside
        // the stump.
        m.Cylinder(7, 0.05f, 0.004f, 0.125f, 0.20f);
        m.Paint("#7a4f2d");
        m.Bar(new(0.12f, 0.08f, 0.03f), new(0.62f, 0.10f, 0.03f), 0.055f, 0.045f, 7);
        // The pine is made upright, then tipped towards +X with its top a little raised, and last
        // moved along the trunk so that the crown covers the trunk's end.
        m.At(Matrix4x4.CreateRotationZ(-MathF.PI / 2 + 0.1f) * Matrix4x4.CreateTranslation(0.45f, 0.12f, 0.03f), () => m.Pine(0, 0, 1.7f, Hex("#3c7a44")));
    }, turn, size);

    public static void TableLamp(this MeshBuilder m, float x, float z) => m.At(x, 0, z, () =>
    {
        m.Paint("#2f5a4a", 0.6f);
        m.Lathe(12, (0.10f, 0), (0.09f, 0.02f), (0.014f, 0.04f), (0.014f, 0.36f));
        m.Lathe(12, (0.15f, 0.34f), (0.06f, 0.48f));
        m.Paint("#ffe0a0", 0, 1);
        // The pale ring sticks out below the shade, whose rim is at 0.34, and is narrower than it.
        m.Lathe(12, (0.075f, 0.30f), (0.135f, 0.34f));
    });

    public static void Stump(this MeshBuilder m, float x, float z) => m.At(x, 0, z, () =>
    {
        m.Paint("#7a4f2d");
        m.Cylinder(9, 0.19f, 0.17f, 0, 0.14f);
        m.Paint("#e6c48c");
        // Stands 0.003 above the bark, so the two tops do not share a plane, and leaves a rim of
        // bark around it.
        m.Cylinder(9, 0.15f, 0.15f, 0.13f, 0.143f);
    });

    public static void Parapet(this MeshBuilder m, float z, float height)
    {
        m.Uneven = 0.07f;
        // Rows are added until they reach height, so the wall may end higher than asked: 0.3 takes
        // four rows and becomes 0.36.
        for (int row = 0; row * 0.09f < height; row++)
            for (int i = -10; i <= 10; i++)
            {
                m.Paint("#a0604a");
                // Every second row is shifted by half a brick, and each brick is a little smaller
                // than its step, which leaves the joints.
                m.Box(i * 0.24f + row % 2 * 0.12f, row * 0.09f, z, 0.232f, 0.084f, 0.12f);
            }
        m.Uneven = 0;
        m.Paint("#cbbba0");
        // Rounds up as the loop does, so the coping lies on the last row: 0.3 / 0.09 gives 4 rows
        // and a height of 0.36.
        m.Box(0, MathF.Ceiling(height / 0.09f) * 0.09f, z, 5.2f, 0.035f, 0.17f);
    }
}
