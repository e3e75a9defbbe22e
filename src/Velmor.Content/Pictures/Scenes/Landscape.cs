using Velmor.Content.Models;
using Velmor.Content.Models.Board;
using static Velmor.Content.Models.MeshBuilder;

namespace Velmor.Content.Pictures.Scenes;

/// <summary>Grounds and backdrops. The scene plays around the origin; the viewer stands towards +Z.</summary>
static class Landscape
{
    /// <summary>The hills far away: they rise, and then leave room for the sky.</summary>
    /// <param name="from">where they begin</param>
    static float Hill(float x, float z, float height, float from)
    {
        float far = MathF.Max(0, -z - from) / 5;
        far = far * far / (0.6f + far * far);
        return far * height * (1.5f + 0.6f * MathF.Sin(x * 0.8f + 0.6f) + 0.35f * MathF.Sin(x * 2.1f + z));
    }

    public static void Land(MeshBuilder m, string color, float hills = 1, float uneven = 0.05f, Func<float, float, bool>? hole = null, float from = 2.6f)
    {
        const float step = 0.45f;
        const int half = 22;
        m.Paint(color);
        m.Uneven = uneven;
        for (int i = -half; i < half; i++)
            for (int j = -half; j < half; j++)
            {
                if (hole != null && hole((i + 0.5f) * step, (j + 0.5f) * step - 3)) continue;
                Vector3 Point(int a, int b)
                {
                    float x = a * step, z = b * step - 3;
                    return new(x, Hill(x, z, hills, from) + (z > -2 ? 0 : 0.02f * MathF.Sin(a * 7.1f + b * 3.3f)), z);
                }
                m.Triangle(Point(i, j + 1), Point(i + 1, j + 1), Point(i + 1, j));
                m.Triangle(Point(i, j + 1), Point(i + 1, j), Point(i, j));
            }
        m.Uneven = 0;
    }

    public static void Trees(MeshBuilder m, int count, float near, float far, float size, bool snow = false, float hills = 1, float from = 2.6f)
    {
        for (int i = 0; i < count; i++)
        {
            float x = m.Between(-5, 5), z = -m.Between(near, far);
            if (MathF.Abs(x) < 0.5f && z > -near - 0.6f) continue;
            m.At(0, Hill(x, z, hills, from) - 0.04f, 0, () =>
            {
                if (!snow && m.Chance.Next(4) == 0) m.LeafTree(x, z, size * m.Between(0.9f, 1.4f), Hex(m.OneOf("#c98a2c", "#8aa63a", "#6b9a3c")));
                else m.Pine(x, z, size * m.Between(0.8f, 1.4f), Hex(snow ? "#4f7f86" : m.OneOf(Plants.Pines)), snow);
            });
        }
    }

    static void Path(MeshBuilder m, string color)
    {
        m.Paint(color);
        m.Uneven = 0.06f;
        for (int i = 0; i < 14; i++)
        {
            float z = 2.5f - i * 0.45f, next = z - 0.45f, bend = MathF.Sin(z * 0.6f) * 0.5f, bendNext = MathF.Sin(next * 0.6f) * 0.5f;
            m.Quad(new(bend - 0.42f, 0.003f, z), new(bend + 0.42f, 0.003f, z), new(bendNext + 0.42f, 0.003f, next), new(bendNext - 0.42f, 0.003f, next));
        }
        m.Uneven = 0;
    }

    public static void Meadow(MeshBuilder m)
    {
        Land(m, "#5a7a34");
        Path(m, "#c9a36a");
        Trees(m, 22, 1.6f, 6, 1.9f);
        for (int i = 0; i < 26; i++)
        {
            m.Paint(m.OneOf("#f6efdd", "#f2b705", "#d9583b", "#c86fc9"));
            m.Ball(new(m.Between(-2.4f, 2.4f), 0.035f, m.Between(-1.3f, 1.6f)), 0.016f);
        }
    }

    public static void Forest(MeshBuilder m)
    {
        Land(m, "#46692f", 0.6f);
        Path(m, "#8f7350");
        Trees(m, 46, 0.9f, 5, 2.7f, hills: 0.6f);
        foreach (int side in new[] { -1, 1 }) m.Pine(side * 1.75f, 0.2f, 2.6f, Hex("#28603a"));
    }

    public static void Snow(MeshBuilder m)
    {
        Land(m, "#e6eef2", 1.5f, 0.02f);
        Trees(m, 24, 1.5f, 6, 2.0f, snow: true, hills: 1.5f);
        for (int i = 0; i < 5; i++) m.BareTree(m.Between(-2.2f, 2.2f), m.Between(-1.6f, -0.8f));
    }

    public static void Field(MeshBuilder m)
    {
        Land(m, "#b5854a", 0.7f);
        m.Uneven = 0.09f;
        for (int row = 0; row < 9; row++)
            for (int i = 0; i < 46; i++)
            {
                m.Paint(m.OneOf("#f4be4a", "#e8ad3c", "#ffd56a"));
                m.At((i - 23) * 0.16f + m.Between(-0.03f, 0.03f), 0, -0.75f - row * 0.22f, () => m.Cylinder(4, 0.05f, 0, 0, m.Between(0.24f, 0.32f)));
            }
        m.Uneven = 0;
        m.At(1.7f, 0, -3.1f, () => Landscapes.Windmill(m), -0.2f, 3.6f);
        Trees(m, 10, 3.4f, 6, 1.8f, hills: 0.7f);
    }

    public static void Mountains(MeshBuilder m)
    {
        Land(m, "#8d7a6b", 2.2f);
        Path(m, "#a8927c");
        m.At(-1.9f, 0, -3.2f, () => Landscapes.Mountain(m, new Clearing(false)), 0.3f, 3.1f);
        m.At(2.3f, 0, -3.9f, () => Landscapes.Mountain(m, new Clearing(false)), 2.2f, 3.4f);
        for (int i = 0; i < 16; i++) m.Stone(m.Between(-2.6f, 2.6f), m.Between(-1.4f, -0.5f), Hex("#8b7464"));
        for (int i = 0; i < 5; i++) m.Pine(m.Between(-2.6f, 2.6f), m.Between(-1.9f, -1.2f), 1.5f, Hex("#3e6f42"));
    }

    /// <summary>A street that leads away between houses with lit windows.</summary>
    public static void Street(MeshBuilder m)
    {
        Stones(m);
        (float X, float Z, float Turn)[] houses = [(-1.75f, -0.4f, 1.35f), (-1.70f, -1.9f, 1.5f), (-1.2f, -3.2f, 0.7f), (1.75f, -0.5f, -1.35f), (1.72f, -2.0f, -1.5f), (1.1f, -3.3f, -0.6f), (0, -3.9f, 0)];
        // No two streets alike: another gap with a tree in it, other roofs, houses of other sizes.
        int gap = m.Chance.Next(houses.Length), roofs = m.Chance.Next(4);
        for (int i = 0; i < houses.Length; i++)
        {
            (float x, float z, float turn) = houses[i];
            if (i == gap || i == (gap + 3) % houses.Length) m.LeafTree(x * 1.15f, z, 3.4f, Hex(m.OneOf("#6b9a3c", "#c98a2c", "#4f8a3c")));
            else Landscapes.House(m, x, z, turn + m.Between(-0.15f, 0.15f), m.Between(3.7f, 5.4f), roofs switch { 0 => null, 1 => m.OneOf("#4f6a78", "#5a7684", "#465e6c"), 2 => m.OneOf("#8a6a3a", "#9a7a44", "#7a5c34"), _ => m.OneOf("#c4502f", "#4f6a78", "#8a6a3a") });
        }
        m.At(0.15f, 0, -4.9f, () =>
        {
            m.Paint("#efe0c0");
            m.Box(0, 0, 0, 0.6f, 1.9f, 0.6f);
            m.Paint("#3f6e73");
            m.Cylinder(4, 0.56f, 0, 1.9f, 3.0f, MathF.PI / 4);
        });
        Trees(m, 8, 4.5f, 6, 1.8f, hills: 0.8f);
    }

    public static void Stones(MeshBuilder m)
    {
        Land(m, "#9fb25a", 0.8f);
        m.Paint("#cdb88e");
        m.Uneven = 0.09f;
        for (int i = -5; i < 5; i++)
            for (int j = 0; j < 16; j++)
            {
                float x = (i + j % 2 * 0.5f) * 0.3f, z = 1.6f - j * 0.3f;
                m.Quad(new(x, 0.014f, z), new(x + 0.28f, 0.014f, z), new(x + 0.28f, 0.014f, z - 0.28f), new(x, 0.014f, z - 0.28f));
            }
        m.Uneven = 0;
    }

    /// <summary>Water begins behind the scene; a jetty leads into it.</summary>
    public static void Shore(MeshBuilder m, MeshBuilder water)
    {
        Land(m, "#7c8a45", 0.9f, 0.05f, (_, z) => z is < -0.5f and > -4.2f, 4.6f);
        m.Paint("#e2c88e");
        m.Uneven = 0.04f;
        m.Quad(new(-10, 0, -0.3f), new(10, 0, -0.3f), new(10, -0.12f, -0.95f), new(-10, -0.12f, -0.95f));
        m.Uneven = 0;
        water.Paint("#2f9cc0");
        water.Quad(new(-10, -0.06f, -0.6f), new(10, -0.06f, -0.6f), new(10, -0.06f, -4.4f), new(-10, -0.06f, -4.4f));
        Trees(m, 14, 4.9f, 7, 1.9f, hills: 0.9f, from: 4.6f);
        m.Paint("#7a5634");
        for (int i = 0; i < 9; i++) m.Box(0.9f, 0.05f, -0.35f - i * 0.16f, 0.5f, 0.03f, 0.13f);
        foreach (int side in new[] { -1, 1 }) for (int i = 0; i < 4; i++) m.Bar(new(0.9f + side * 0.25f, -0.3f, -0.45f - i * 0.4f), new(0.9f + side * 0.25f, 0.2f, -0.45f - i * 0.4f), 0.026f, 0.024f);
    }
}
