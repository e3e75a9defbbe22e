/*
 * Builds the surroundings of a scene, shape by shape, into the MeshBuilder it is given. The
 * methods for a place take just that builder, and Shop returns a function that does, so they can
 * serve as the set of a Scene, which does not measure its set when it moves the camera near. With
 * the usual small turn the camera stands at positive z, so walls and houses lie at negative z.
 * Paint, Uneven and Grain hold for whatever is added next; the order of lines therefore matters,
 * and Uneven and Grain go back to 0 after use.
 */
using Velmor.Content.Models;
using Velmor.Content.Models.Board;
using Velmor.Content.Models.Pieces;
using static Velmor.Content.Models.MeshBuilder;
using static Velmor.Content.Pictures.Scenes.Landscape;

namespace Velmor.Content.Pictures.Scenes;

/// <summary>Places that people have built: the old factory, a bench, a shop.</summary>
static class Places
{
    /// <summary>The yard of the old factory.</summary>
    public static void Yard(MeshBuilder m)
    {
        Land(m, "#5f5550", 0.5f, 0.06f);
        m.Uneven = 0.07f;
        for (int i = -8; i < 8; i++)
            for (int j = 0; j < 11; j++)
            {
                m.Paint(m.OneOf("#7d716a", "#75685f", "#857a70"));
                // Odd rows shift by half a slab, and 0.345 of slab on a pitch of 0.36 leaves a
                // joint of 0.015. For i = 2 and j = 1 the left edge is at 2.5 * 0.36 = 0.9.
                float x = (i + j % 2 * 0.5f) * 0.36f, z = 2.2f - j * 0.36f;
                // Next(9) gives 0 to 8, so about one slab in nine is left out.
                if (m.Chance.Next(9) != 0)
                    m.Quad(new(x, 0.008f, z), new(x + 0.345f, 0.008f, z), new(x + 0.345f, 0.008f, z - 0.345f), new(x, 0.008f, z - 0.345f));
            }
        m.Paint("#2a262b", 0.4f);
        for (int i = 0; i < 70; i++)
            m.Ball(new(1.35f + m.Between(-0.3f, 0.4f), m.Between(0, 0.10f), -1.0f + m.Between(-0.25f, 0.25f)), new Vector3(m.Between(0.03f, 0.07f)), 0.2f);
        for (int i = 0; i < 24; i++) m.Ball(new(m.Between(-2.2f, 2.2f), 0.01f, m.Between(-0.8f, 1.6f)), new Vector3(m.Between(0.008f, 0.02f)), 0.2f);
        m.At(0, 0, -2.5f, () => Landmarks.Factory(m, false), 0, 2.4f);
        m.Paint("#8f3f2e");
        m.Uneven = 0.05f;
        foreach (int side in new[] { -1, 1 }) m.Box(side * 2.9f, 0, -1.2f, 0.16f, 0.6f, 3.2f);
        m.Uneven = 0;
    }

    /// <summary>A village square in winter, with its monument.</summary>
    public static void WhiteSquare(MeshBuilder m)
    {
        Snow(m);
        m.At(-0.50f, 0, -1.35f, () => Structures.Monument(m), 0.2f, 1.5f);
        (float X, float Z, float Turn)[] houses = [(-1.75f, -1.3f, 1.0f), (-0.95f, -2.7f, 0.4f), (1.55f, -2.2f, -0.7f)];
        foreach ((float x, float z, float turn) in houses) Landscapes.House(m, x, z, turn, 4.2f, "#dfe8ee");
    }

    /// <summary>Inside the old factory: a brick wall with high windows.</summary>
    public static void Hall(MeshBuilder m)
    {
        m.Uneven = 0.07f;
        for (int i = -9; i < 9; i++)
            for (int j = 0; j < 10; j++)
            {
                // A negative odd sum has the remainder -1, not 1; testing for 0 keeps the chequer
                // regular on both sides of x = 0.
                m.Paint((i + j) % 2 == 0 ? "#8d8378" : "#7a7068", 0.25f);
                m.Quad(new(i * 0.5f, 0, 2.4f - j * 0.5f), new(i * 0.5f + 0.49f, 0, 2.4f - j * 0.5f),
                    new(i * 0.5f + 0.49f, 0, 1.91f - j * 0.5f), new(i * 0.5f, 0, 1.91f - j * 0.5f));
            }
        m.Paint("#5a5048");
        // Lies 0.004 under the tiles, so that it fills their joints of 0.01 and carries the floor
        // on beyond them.
        m.Quad(new(-9, -0.004f, 6), new(9, -0.004f, 6), new(9, -0.004f, -2.4f), new(-9, -0.004f, -2.4f));
        for (int row = 0; row < 20; row++)
            for (int i = -14; i < 14; i++)
            {
                m.Paint("#9a5240");
                // Odd rows move by 0.17, half the pitch, so that upright joints do not run
                // through.
                m.Box(i * 0.34f + row % 2 * 0.17f, row * 0.15f, -2.4f, 0.33f, 0.14f, 0.08f);
            }
        m.Uneven = 0;
        for (int i = -3; i <= 3; i++)
        {
            float x = i * 1.3f + 0.35f;
            m.Paint("#cbbba0");
            // Frame, pane and bars have their fronts at z -2.31, -2.29 and -2.27, before bricks at
            // about -2.36. Each layer must stay ahead of the last or it disappears.
            m.Box(x, 0.72f, -2.34f, 0.78f, 1.3f, 0.06f);
            m.Paint("#f6c878", 0, 0.45f);
            m.Box(x, 0.8f, -2.31f, 0.64f, 1.16f, 0.04f);
            m.Paint("#3a3634", 0.3f);
            // The bars part the pane into three columns and four rows: half of 0.64 / 3 is 0.107,
            // and 1.16 / 4 is 0.29.
            foreach (float bar in new[] { -0.107f, 0.107f }) m.Box(x + bar, 0.8f, -2.28f, 0.022f, 1.16f, 0.02f);
            for (int k = 1; k < 4; k++) m.Box(x, 0.8f + k * 0.29f, -2.28f, 0.64f, 0.022f, 0.02f);
        }
    }

    /// <summary>A table by lamplight, for things that are shown close.</summary>
    public static void Workbench(MeshBuilder m) => Table(m, -3.2f);

    /// <summary>The same with room behind it, where somebody can stand.</summary>
    public static void Counter(MeshBuilder m) => Table(m, -0.35f);

    /// <summary>
    /// The far edge of the top is at z = end: at -3.2 it meets the planks, at -0.35 it leaves a gap
    /// before them. The planks start at y -2, so they also show below that edge.
    /// </summary>
    static void Table(MeshBuilder m, float end)
    {
        m.Grain = 1;
        m.Paint("#6b4a33", 0.2f);
        m.Quad(new(-9, 0, 6), new(9, 0, 6), new(9, 0, end), new(-9, 0, end));
        m.Paint("#4a3020", 0.1f);
        for (int i = 0; i < 12; i++) m.Box(-4.4f + i * 0.8f, -2, -3.2f, 0.77f, 7, 0.1f);
        m.Grain = 0;
    }

    /// <summary>One house close by, with a striped awning over its wares.</summary>
    public static Action<MeshBuilder> Shop(string awning, string wall) => m =>
    {
        // Nothing is built, and neither colour is read, until the returned function runs.
        Stones(m);
        Trees(m, 9, 3.2f, 6, 2.0f, hills: 0.8f);
        m.At(0.1f, 0, -1.45f, () => m.House(2.5f, 1.05f, 1.1f, 0.75f, Hex(wall), Hex("#8a4a36"), 0.12f));
        m.Paint("#5a3a26");
        m.Box(0.85f, 0, -0.89f, 0.34f, 0.72f, 0.03f);
        foreach (float x in new[] { -0.75f, -0.05f })
        {
            m.Paint("#6b4a33");
            m.Box(x, 0.32f, -0.89f, 0.52f, 0.40f, 0.03f);
            m.Paint("#ffc86a", 0.3f, 0.5f);
            m.Box(x, 0.35f, -0.88f, 0.46f, 0.34f, 0.03f);
        }
        for (int i = 0; i < 12; i++)
        {
            m.Paint(i % 2 == 0 ? awning : "#f6ead0");
            // Twelve strips of 0.13 reach from -1.15 to 0.41: over both windows, but short of the
            // door, which begins at 0.68.
            float x = -1.15f + i * 0.13f;
            Vector3 a = new(x, 0.78f, -0.45f);
            Vector3 b = new(x + 0.13f, 0.78f, -0.45f);
            Vector3 c = new(x + 0.13f, 0.98f, -0.89f);
            Vector3 d = new(x, 0.98f, -0.89f);
            Vector3 hem = new(0, -0.07f, 0);
            m.Quad(a, b, c, d);
            // The same corners in reverse order face the other way, so that the cloth also shows
            // from below.
            m.Quad(d, c, b, a);
            m.Quad(a + hem, b + hem, b, a);
        }
    };
}
