/*
 * Adds animals, wares, weather and spilled liquids to a MeshBuilder, to go with the props and
 * figures of a scene. Some methods write straight into the caller's coordinates, others draw in a
 * frame of their own through At. Wares for a table start near y 0.26, the top of the one in Props,
 * and bring no table themselves. Some things are scattered with the builder's Between, others with
 * sines and remainders of the loop counter. In a Scene without a Distance, what is played here
 * counts when the camera looks for its place.
 */
using Velmor.Content.Models;
using Velmor.Content.Models.Pieces;
using static Velmor.Content.Models.MeshBuilder;

namespace Velmor.Content.Pictures.Scenes;

/// <summary>Animals, toys, wares and the weather.</summary>
static class SmallThings
{
    public static void Feast(this MeshBuilder m, float width)
    {
        // The number of fruits is fixed, so the row is 1.2 long from centre to centre whatever the
        // width, which only sets where it begins. A width of 1.5 leaves 0.15 at both ends.
        for (int i = 0; i < 7; i++)
        {
            m.Paint(m.OneOf("#d63c2f", "#e9a92b", "#c98a3c", "#7fae3a"), 0.3f);
            m.Ball(new(-width / 2 + 0.15f + i * 0.2f, 0.30f, 0.05f + 0.06f * (i % 2)), new Vector3(0.055f, 0.04f, 0.05f), 0.05f);
        }
    }

    public static void Loaves(this MeshBuilder m, float x, float z)
    {
        m.Paint("#c98a4a", 0.1f);
        for (int i = 0; i < 6; i++) m.Ball(new(x - 0.32f + i * 0.13f, 0.295f, z + 0.05f * (i % 2)), new Vector3(0.058f, 0.04f, 0.075f), 0.05f, 1);
    }

    public static void Toy(this MeshBuilder m, float x, float z, string color, float turn = 0.4f) => m.At(x, 0, z, () =>
    {
        m.Paint(color, 0.5f);
        m.Box(0, 0.03f, 0, 0.18f, 0.07f, 0.09f);
        m.Bar(new(0.05f, 0.09f, 0), new(0.05f, 0.17f, 0), 0.018f, 0.022f);
        m.Paint("#2a2320");
        // A wheel is a disc round the y axis; the quarter turn about x stands it up before it is
        // moved to its corner. Its centre at 0.032 equals its radius, so it just touches the
        // ground.
        foreach (int a in People.Sides)
            foreach (int b in People.Sides)
                m.At(Matrix4x4.CreateRotationX(MathF.PI / 2) * Matrix4x4.CreateTranslation(a * 0.055f, 0.032f, b * 0.05f),
                    () => m.Cylinder(10, 0.032f, 0.032f, -0.008f, 0.008f));
        m.Paint("#f6efe6");
        m.Ball(new(0.03f, 0.22f, -0.01f), 0.03f);
    }, turn, 1.35f);

    /// <summary>It has somebody's glove.</summary>
    public static void Dog(this MeshBuilder m, float x, float z) => m.At(x, 0, z, () =>
    {
        m.Paint("#8a5a32");
        m.Ball(new(0, 0.115f, 0), new(0.105f, 0.058f, 0.05f), 0, 1);
        m.Bar(new(0.06f, 0.12f, 0), new(0.115f, 0.175f, 0), 0.038f, 0.030f);
        m.Ball(new(0.12f, 0.185f, 0), 0.046f, 1);
        m.Ball(new(0.165f, 0.17f, 0), new Vector3(0.03f, 0.02f, 0.02f));
        foreach (int a in People.Sides)
            foreach (int b in People.Sides) m.Bar(new(a * 0.065f, 0.1f, b * 0.025f), new(a * 0.07f, 0, b * 0.028f), 0.021f, 0.016f, 6);
        m.Bar(new(-0.09f, 0.14f, 0), new(-0.16f, 0.22f, 0), 0.013f, 0.007f, 5);
        m.Paint("#4a2e1c");
        foreach (int side in People.Sides) m.Ball(new(0.100f, 0.185f, side * 0.046f), new Vector3(0.022f, 0.040f, 0.012f));
        m.Ball(new(0.196f, 0.180f, 0), 0.010f);
        foreach (int side in People.Sides) m.Ball(new(0.152f, 0.203f, side * 0.022f), 0.007f);
        m.Paint("#f0e4cc");
        // This patch sits lower and further forward than the body, so it comes through by about
        // 0.008 at the chest and is hidden elsewhere above.
        m.Ball(new(0.045f, 0.10f, 0), new(0.050f, 0.045f, 0.046f), 0, 1);
        m.Paint("#c8322b");
        m.Box(0.205f, 0.135f, 0, 0.055f, 0.035f, 0.07f, 0.8f);
    }, -0.5f, 1.25f);

    public static void Scales(this MeshBuilder m, float x, float z) => m.At(x, 0.26f, z, () =>
    {
        m.Paint("#c98a3c", 0.9f);
        m.Lathe(8, (0.06f, 0), (0.02f, 0.02f), (0.012f, 0.2f));
        // The beam's right end is 0.04 higher, and so is the right pan; both hang 0.09 below their
        // end. Beam, pans and loads have to be moved together.
        m.Bar(new(-0.15f, 0.17f, 0), new(0.15f, 0.21f, 0), 0.007f, 0.007f);
        m.At(-0.15f, 0.08f, 0, () => m.Cylinder(10, 0.05f, 0.06f, 0, 0.015f));
        m.At(0.15f, 0.12f, 0, () => m.Cylinder(10, 0.05f, 0.06f, 0, 0.015f));
        m.Paint("#f6efdd");
        m.Ball(new(-0.15f, 0.115f, 0), new Vector3(0.045f, 0.03f, 0.04f));
        m.Paint("#8a8f94");
        m.Ball(new(0.15f, 0.15f, 0), 0.03f);
    });

    public static void ClockworkBird(this MeshBuilder m) => m.At(0.1f, 0, 0.1f, () =>
    {
        m.Paint("#7a4a2a", 0.3f);
        m.Lathe(10, (0.14f, 0), (0.13f, 0.04f), (0.05f, 0.06f), (0.03f, 0.16f));
        m.Paint("#c98a3c", 0.95f);
        m.Ball(new(0, 0.28f, 0), new(0.13f, 0.1f, 0.09f), 0, 1);
        m.Ball(new(0.12f, 0.38f, 0), 0.06f, 1);
        m.Paint("#8fa0ab", 0.9f);
        m.Bar(new(0.16f, 0.38f, 0), new(0.25f, 0.37f, 0), 0.02f, 0.002f, 5);
        // The wing is a thin flat outline. It is tilted about x first, the opposite way on either
        // side, and only then moved out to the body.
        foreach (int side in People.Sides)
            m.At(Matrix4x4.CreateRotationX(side * 0.5f) * Matrix4x4.CreateTranslation(-0.03f, 0.32f, side * 0.1f),
                () => m.Relief([new(0.08f, 0), new(-0.02f, 0.09f), new(-0.2f, 0.05f), new(-0.06f, -0.05f)], 0.012f));
        m.Bar(new(-0.1f, 0.28f, 0), new(-0.28f, 0.34f, 0), 0.04f, 0.012f, 5);
        m.Paint("#f2c25a", 0.95f);
        m.Bar(new(-0.02f, 0.34f, 0.02f), new(-0.05f, 0.47f, 0.03f), 0.010f, 0.010f, 6);
        // Two discs of radius 0.036 stand 0.038 to either side of the shaft, which leaves 0.004
        // between them and makes the grip of the key.
        foreach (int side in People.Sides) m.At(-0.05f + side * 0.038f, 0.49f, 0.03f, () => m.Relief(Goods.Round(12, _ => 0.036f), 0.014f));
        m.Paint("#2b2024");
        m.Ball(new(0.145f, 0.395f, 0.045f), 0.012f);
    }, 0.5f, 1.25f);

    public static void Chess(this MeshBuilder m, float x, float z)
    {
        for (int i = 0; i < 36; i++)
        {
            // Row i / 6 plus column i % 6 decides the colour: i = 7 is row 1, column 1, an even
            // sum and so a light square.
            m.Paint((i / 6 + i % 6) % 2 == 0 ? "#f0e3c8" : "#4a3020");
            m.Box(x - 0.1f + i % 6 * 0.04f, 0.263f, z - 0.1f + i / 6 * 0.04f, 0.04f, 0.008f, 0.04f);
        }
        for (int i = 0; i < 7; i++)
        {
            m.Paint(i % 2 == 0 ? "#f6efdd" : "#2a2320", 0.3f);
            // The products are taken before the remainder, which scatters the pieces over the
            // squares: i = 1 goes to column 2, row 5, and i = 2 to column 4, row 4. At 0.27 they
            // stand on the board, whose top is at 0.271.
            m.At(x - 0.1f + i * 2 % 6 * 0.04f, 0.27f, z - 0.1f + i * 5 % 6 * 0.04f,
                () => m.Lathe(6, (0.014f, 0), (0.007f, 0.03f), (0.011f, 0.045f), (0.002f, 0.055f)));
        }
    }

    public static void Bees(this MeshBuilder m)
    {
        for (int i = 0; i < 16; i++)
        {
            m.Paint("#f2b705", 0.3f);
            m.Ball(new(m.Between(-0.6f, 0.9f), m.Between(0.25f, 0.75f), m.Between(-0.1f, 0.35f)), new Vector3(0.012f, 0.009f, 0.009f));
        }
    }

    public static void Boots(this MeshBuilder m, float x, float z)
    {
        m.Paint("#5a3a22", 0.4f);
        for (int i = 0; i < 4; i++)
            m.At(x - 0.2f + i * 0.13f, 0.262f, z, () =>
            {
                // The shaft's back at z -0.0345 is level with the heel at -0.035, so the foot
                // sticks out only towards +z.
                m.Box(0, 0, 0.02f, 0.045f, 0.035f, 0.11f);
                m.Box(0, 0.03f, -0.012f, 0.04f, 0.09f, 0.045f);
            }, 0.3f * i);
    }

    public static void Smoke(this MeshBuilder m, float x, float y, float z, string color = "#6a625c")
    {
        m.Paint(color);
        // The first puff is exactly at the given point, because its drift is multiplied by i = 0.
        // Later ones rise by 0.085, swing aside more widely and grow from 0.035 to 0.091.
        for (int i = 0; i < 5; i++) m.Ball(new(x + 0.03f * i * MathF.Sin(i * 1.7f), y + i * 0.085f, z - 0.02f * i), new Vector3(0.035f + i * 0.014f), 0.1f, 1);
    }

    public static void Crow(this MeshBuilder m, float x, float y, float z, float turn = 0) => m.At(x, y, z, () =>
    {
        m.Paint("#23202a", 0.3f);
        m.Ball(new(0, 0.04f, 0), new(0.055f, 0.034f, 0.032f), 0, 1);
        m.Ball(new(0.052f, 0.075f, 0), 0.024f, 1);
        m.Bar(new(-0.04f, 0.04f, 0), new(-0.105f, 0.03f, 0), 0.018f, 0.010f, 4);
        m.Paint("#e0a030");
        m.Bar(new(0.07f, 0.075f, 0), new(0.105f, 0.068f, 0), 0.009f, 0.001f, 4);
    }, turn);

    public static void Cabbages(this MeshBuilder m)
    {
        m.Uneven = 0.08f;
        for (int row = 0; row < 5; row++)
            for (int i = -9; i <= 9; i++)
            {
                // Odd rows are shifted by half a step. The leaves are placed by At, but the head
                // is added directly, so it has to include at itself.
                Vector3 at = new(i * 0.2f + row % 2 * 0.1f, 0.03f, 0.55f - row * 0.24f);
                m.Paint("#4f8a3c");
                m.At(at, () => m.Cylinder(6, 0.05f, 0.085f, -0.03f, 0.025f));
                m.Paint("#9cc66a");
                m.Ball(at + new Vector3(0, 0.025f, 0), new Vector3(0.05f, 0.045f, 0.05f), 0.06f);
            }
        m.Uneven = 0;
    }

    /// <summary>Slanting drops in front of everything.</summary>
    public static void Rain(this MeshBuilder m)
    {
        m.Paint("#f2f8fc", 0, 0.15f);
        for (int i = 0; i < 170; i++)
        {
            // The drops fill a box from z -1.2 to 0.9, so they also fall behind and between
            // things. Where Scene finds its own distance, played drops no higher than Tall count
            // too and push the camera back.
            Vector3 at = new(m.Between(-1.7f, 1.7f), m.Between(0, 1.4f), m.Between(-1.2f, 0.9f));
            m.Bar(at, at + new Vector3(0.028f, 0.11f, 0), 0.003f, 0.003f, 3);
        }
    }

    public static void Tub(this MeshBuilder m, float x, float z) => m.At(x, 0, z, () =>
    {
        m.Paint("#a8794a");
        m.Lathe(12, (0.15f, 0), (0.18f, 0.14f));
        m.Paint("#f2f7fa", 0.3f);
        // Three rings at 0.05, 0.095 and 0.14 fill the tub; the outermost foam reaches 0.185, just
        // over the rim of 0.18.
        for (int i = 0; i < 12; i++) m.Ball(Around(0.05f + i % 3 * 0.045f, 0.145f + i % 2 * 0.02f, i * 1.3f), 0.045f);
    });

    /// <summary>Oil where water was expected.</summary>
    public static void Gusher(this MeshBuilder m, float x, float z) => m.At(x, 0.2f, z, () =>
    {
        m.Paint("#1d1a22", 1);
        m.Lathe(9, (0.17f, 0), (0.07f, 0.04f), (0.05f, 0.20f), (0.08f, 0.26f));
        for (int i = 0; i < 26; i++)
        {
            // The value is 0.1, 0.35, 0.6 or 0.85 and stands for how far a drop has flown. At 0.85
            // it is 0.323 out, has come down to a height of about 0.04 and has shrunk to 0.69 of
            // its size, against 1.14 at the start.
            float fall = i % 4 * 0.25f + 0.1f;
            m.Ball(Around(0.38f * fall, 0.26f + 0.10f * fall - 0.42f * fall * fall, i * 0.97f), new Vector3(0.030f, 0.036f, 0.030f) * (1.2f - fall * 0.6f));
        }
    });

    public static void Footlight(this MeshBuilder m, float x, float y, float z)
    {
        m.Paint("#ffd28a", 0, 1);
        // Raised by its own radius, so that y is the surface on which the lamp stands.
        m.Ball(new(x, y + 0.02f, z), 0.02f);
    }

    public static void Puddle(this MeshBuilder m, float x, float z, float size, string color = "#1d1a22")
    {
        m.Paint(color, 1);
        // The sine moves the edge between 0.67 and 1.03 of size, which keeps the outline from
        // being round. The height of 0.016 lifts it clear of flat ground such as the slabs in
        // Yard, at 0.008.
        m.At(x, 0.016f, z, () => m.Cap([.. Enumerable.Range(0, 14).Select(i => Around(size * (0.85f + 0.18f * MathF.Sin(i * 2.3f)), 0, i * MathF.Tau / 14))]));
    }

    public static void Pears(this MeshBuilder m, float x, float z)
    {
        for (int i = 0; i < 16; i++)
        {
            float angle = i * 2.4f;
            // The first eleven make a heap, 0.30 wide to either side but only 0.05 deep, in five
            // levels from 0.66 to 0.80. Steps of 2.4 radians keep neighbours in the count apart.
            // The other five lie near the ground from x - 0.4 to x + 0.4.
            Vector3 at = i < 11
                ? new(x + 0.30f * MathF.Sin(angle), 0.66f + 0.035f * (i % 5), z + 0.26f + 0.05f * MathF.Cos(angle))
                : new(x + (i - 13) * 0.2f, 0.01f, z + 0.5f + 0.06f * (i % 2));
            // The counter also serves as the turn in radians, so the pears do not face the same
            // way.
            m.At(at, () => Tools.Pear(m), i, 1.25f);
        }
    }
}
