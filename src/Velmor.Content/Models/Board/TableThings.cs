/*
 * Draws the table top and the objects on it, all in one call to Table. The objects lie about 10 or
 * more to the left and right, which keeps the middle free. Table places each one at the height Top
 * through At, and the helper methods draw it from local height 0 upwards; the pencil is drawn
 * upright and then laid down.
 */
using static Velmor.Content.Models.MeshBuilder;

namespace Velmor.Content.Models.Board;

/// <summary>The table and what players leave lying on it.</summary>
static class TableThings
{
    const float Top = -0.62f;

    public static void Table(MeshBuilder m)
    {
        const float half = 30;
        // Grain belongs to the table alone and is set back to 0 before the objects are drawn.
        m.Grain = 1;
        m.Paint("#4b3324", 0.16f);
        // Sixteen squares of 30 by 30 cover -60 to 60 in both directions.
        for (int x = -2; x < 2; x++)
            for (int z = -2; z < 2; z++)
                m.Quad(new(x * half, Top, (z + 1) * half), new((x + 1) * half, Top, (z + 1) * half),
                    new((x + 1) * half, Top, z * half), new(x * half, Top, z * half));
        m.Grain = 0;
        Coins(m, -10.6f, 4.6f, 6, "#c98a3c");
        Coins(m, -9.9f, 5.1f, 3, "#c98a3c");
        Coins(m, -10.9f, 5.4f, 1, "#c9c3b4");
        Coins(m, -10.3f, 4.05f, 1, "#c98a3c");
        m.At(11.3f, Top, -3.4f, () => Compass(m), 0.5f, 1.25f);
        m.At(10.2f, Top, 5.2f, () => Sheet(m), -0.32f);
        m.At(10.6f, Top + 0.05f, 6.0f, () => Pencil(m), 0.55f);
        m.At(-10.6f, Top, -4.4f, () => Die(m, "#f2e8d2", "#2a2320", [new(-0.1f, -0.1f), new(0, 0), new(0.1f, 0.1f)]), 0.4f);
        m.At(-11.4f, Top, -3.7f, () => Die(m, "#7d2f28", "#f2e8d2", [new(-0.1f, -0.1f), new(0.1f, 0.1f), new(-0.1f, 0.1f), new(0.1f, -0.1f)]), 1.1f);
    }

    static void Coins(MeshBuilder m, float x, float z, int count, string color)
    {
        for (int i = 0; i < count; i++)
            m.At(x + m.Between(-0.03f, 0.03f), Top + i * 0.075f, z + m.Between(-0.03f, 0.03f), () =>
            {
                m.Paint(color, 0.95f);
                m.Lathe(18, (0.26f, 0), (0.28f, 0.015f), (0.28f, 0.055f), (0.26f, 0.07f));
                m.Paint(Shade(Hex(color), 0.8f), 0.9f);
                m.Cylinder(6, 0.13f, 0.12f, 0.07f, 0.078f);
            }, m.Between(0, 6));
    }

    static void Compass(MeshBuilder m)
    {
        m.Paint("#b5792f", 0.95f);
        // The profile goes up the outside, over the rim and down the inside. Lathe closes the last
        // ring at 0.2, and the dial that follows ends at 0.206 to cover it.
        m.Lathe(28, (0.82f, 0), (0.86f, 0.05f), (0.86f, 0.2f), (0.80f, 0.25f), (0.72f, 0.25f), (0.70f, 0.2f));
        m.Paint("#f3ead2");
        m.Cylinder(28, 0.70f, 0.70f, 0.17f, 0.206f);
        m.Paint("#3a2a20");
        // The marks are turned around the centre of the dial, and each fourth one is longer and
        // wider.
        for (int i = 0; i < 16; i++)
            m.At(0, 0, 0, () => m.Box(0, 0.206f, 0.60f, i % 4 == 0 ? 0.045f : 0.02f, 0.004f, i % 4 == 0 ? 0.13f : 0.07f), i * MathF.Tau / 16);
        m.At(0, 0.225f, 0, () =>
        {
            m.Paint("#c8322b", 0.3f);
            m.Triangle(new(-0.06f, 0, 0), new(0.06f, 0, 0), new(0, 0, -0.55f));
            m.Paint("#31363d", 0.3f);
            m.Triangle(new(0.06f, 0, 0), new(-0.06f, 0, 0), new(0, 0, 0.55f));
        }, 0.7f);
        m.Paint("#c98a3c", 0.9f);
        m.Cylinder(10, 0.05f, 0.03f, 0.2f, 0.25f);
    }

    static void Sheet(MeshBuilder m)
    {
        m.Paint("#e9d9b4");
        m.Box(0, 0, 0, 4.6f, 0.012f, 3.2f);
        m.Paint("#c9b184");
        // The frame is made of two plates: the dark one ends at 0.015, the paper-coloured one at
        // 0.017. The upper is 0.08 smaller each way, so a line of 0.04 stays visible all round.
        m.Box(0, 0.012f, 0, 4.3f, 0.003f, 2.9f);
        m.Paint("#e9d9b4");
        m.Box(0, 0.014f, 0, 4.22f, 0.003f, 2.82f);
        m.Paint("#9b7b4d");
        for (int i = 0; i < 26; i++)
            m.At(m.Between(-1.8f, 1.8f), 0.018f, m.Between(-1.1f, 1.1f), () => m.Cylinder(6, 0.17f, 0.17f, 0, 0.002f), m.Between(0, 3));
    }

    static void Pencil(MeshBuilder m) => m.At(Matrix4x4.CreateRotationZ(MathF.PI / 2), () =>
    {
        m.Paint("#b2402e", 0.5f);
        m.Cylinder(6, 0.085f, 0.085f, -1.2f, 1.0f);
        m.Paint("#e8c99a");
        m.Cylinder(6, 0.085f, 0.02f, 1.0f, 1.24f);
        m.Paint("#2a2320");
        // The lead starts 0.005 before the wood ends and is slightly wider there, which hides the
        // joint.
        m.Cylinder(6, 0.022f, 0, 1.235f, 1.30f);
        m.Paint("#c98a3c", 0.9f);
        m.Cylinder(6, 0.088f, 0.088f, -1.32f, -1.2f);
    });

    static void Die(MeshBuilder m, string color, string eyes, Vector2[] places)
    {
        m.Paint(color, 0.5f);
        m.Box(0, 0, 0, 0.42f, 0.42f, 0.42f, 1, 0.05f);
        m.Paint(eyes);
        // Only the upper side gets eyes. The bevel leaves it 0.16 from the middle to the edge, and
        // an eye at 0.1 with radius 0.036 reaches 0.136.
        foreach (Vector2 place in places) m.At(place.X, 0.42f, place.Y, () => m.Cylinder(8, 0.036f, 0.036f, -0.01f, 0.004f));
    }
}
