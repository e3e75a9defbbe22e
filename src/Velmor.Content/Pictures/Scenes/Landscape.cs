/*
 * Makes the ground and background of outdoor scenes. Corner gives the height of each grid point,
 * Land joins the points into triangles, and Height reads the same surface back so that Path can
 * lie on it, while Trees take theirs from Hill. The scenes lay the land first and then add to it,
 * and Land, Path and Trees must be given the same hills and from, or things float or sink. In
 * front of z -2 the ground is flat at 0, which is why most small things there are simply put at
 * height 0. Helpers that set Uneven on the builder put it back to 0 when done.
 */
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
        // Nothing rises until z is below -from; beyond that the distance is counted in units of 5.
        float far = MathF.Max(0, -z - from) / 5;
        // Starts gently and levels off below 1: with from 2.6, far is 1 at z -7.6 and becomes
        // 0.625.
        far = far * far / (0.6f + far * far);
        // The waves take away at most 0.95 of the 1.5, so with a positive height no hill dips
        // below the plain.
        return far * height * (1.5f + 0.6f * MathF.Sin(x * 0.8f + 0.6f) + 0.35f * MathF.Sin(x * 2.1f + z));
    }

    const float step = 0.45f;   // between the corners of the ground

    /// <summary>
    /// Grid point (i, j) lies at x = i * 0.45, z = j * 0.45 - 3. Behind z -2 a ripple of up to 0.02
    /// is added; in front there is none, so that things can stand at 0.
    /// </summary>
    static float Corner(int i, int j, float hills, float from)
    {
        float x = i * step, z = j * step - 3;
        return Hill(x, z, hills, from) + (z > -2 ? 0 : 0.02f * MathF.Sin(i * 7.1f + j * 3.3f));
    }

    /// <summary>How high the ground is at any place.</summary>
    static float Height(float x, float z, float hills, float from = 2.6f)
    {
        // Undoes the grid of Corner. Floor is needed left of the middle: x -0.1 belongs to cell -1
        // with u about 0.78, where a plain cast would give cell 0.
        float across = x / step, away = (z + 3) / step;
        (int i, int j) = ((int)MathF.Floor(across), (int)MathF.Floor(away));
        float u = across - i, v = away - j, right = Corner(i + 1, j, hills, from), near = Corner(i, j + 1, hills, from);
        // Each cell is two flat triangles, and u + v < 1 tells which one the point is in. The
        // three weights add up to 1: u = v = 0.25 takes half of the corner and a quarter each of
        // right and near. The split must follow the diagonal used in Land.
        return u + v < 1
            ? (1 - u - v) * Corner(i, j, hills, from) + u * right + v * near
            : (u + v - 1) * Corner(i + 1, j + 1, hills, from) + (1 - u) * near + (1 - v) * right;
    }

    public static void Land(MeshBuilder m, string color, float hills = 1, float uneven = 0.05f, Func<float, float, bool>? hole = null, float from = 2.6f)
    {
        const int half = 22;
        m.Paint(color);
        m.Uneven = uneven;
        for (int i = -half; i < half; i++)
            for (int j = -half; j < half; j++)
            {
                // The hole is asked once per cell, at its centre, so whole cells go missing and
                // its edge follows the grid.
                if (hole != null && hole((i + 0.5f) * step, (j + 0.5f) * step - 3)) continue;
                Vector3 Point(int a, int b) => new(a * step, Corner(a, b, hills, from), b * step - 3);
                // Both triangles share the diagonal from (i, j + 1) to (i + 1, j). Height counts
                // on this, so changing it would leave the path above or below the ground.
                m.Triangle(Point(i, j + 1), Point(i + 1, j + 1), Point(i + 1, j));
                m.Triangle(Point(i, j + 1), Point(i + 1, j), Point(i, j));
            }
        m.Uneven = 0;
    }

    public static void Trees(MeshBuilder m, int count, float near, float far, float size, bool snow = false, float hills = 1, float from = 2.6f)
    {
        // count is the number of tries; trees that would stand badly are dropped, not placed
        // again. near and far are distances behind the origin, given as positive numbers.
        for (int i = 0; i < count; i++)
        {
            float x = m.Between(-5, 5), z = -m.Between(near, far);
            // Keeps free the middle just behind the scene, 0.6 deep from near, and a lane of 0.55
            // on both sides of the path's line, even where no path is drawn.
            if (MathF.Abs(x) < 0.5f && z > -near - 0.6f || MathF.Abs(x - Bend(z)) < 0.55f) continue;
            // Only the height is set here, as Oak and Pine place themselves at x and z. Hill
            // leaves out the ripple of 0.02, and sinking the tree by 0.04 hides the difference.
            m.At(0, Hill(x, z, hills, from) - 0.04f, 0, () =>
            {
                if (!snow && m.Chance.Next(4) == 0) m.Oak(x, z, size * m.Between(0.9f, 1.3f), Hex(m.OneOf("#c98a2c", "#8aa63a", "#6b9a3c")));
                else m.Pine(x, z, size * m.Between(0.8f, 1.4f), Hex(snow ? "#4f7f86" : m.OneOf(Plants.Pines)), snow);
            });
        }
    }

    /// <summary>A tree with a crown of many clumps, for looking at closely.</summary>
    public static void Oak(this MeshBuilder m, float x, float z, float size, Vector3 leaves) => m.At(x, 0, z, () =>
    {
        m.Paint("#6b4529");
        m.Bar(new(0, 0, 0), new(0.01f, 0.17f, 0), 0.032f, 0.022f, 7);
        foreach (int side in new[] { -1, 1 }) m.Bar(new(0.01f, 0.13f, 0), new(side * 0.07f, 0.24f, 0.01f), 0.014f, 0.009f, 5);
        m.Uneven = 0.05f;
        for (int i = 0; i < 9; i++)
        {
            // One clump on top, five evenly round the crown (1.257 is about a fifth of a turn),
            // and three more higher up and closer in.
            Vector3 at = i == 0 ? new(0, 0.40f, 0) : Around(i < 6 ? 0.10f : 0.055f, i < 6 ? 0.27f : 0.36f, i * 1.257f);
            // Higher clumps are lighter: the one at 0.40 gets 0.78 + 0.30 = 1.08 of the colour.
            m.Paint(Shade(leaves, 0.78f + at.Y * 0.75f));
            m.Ball(at, new Vector3(0.082f, 0.070f, 0.082f) * m.Between(0.85f, 1.15f), 0.09f, 1);
        }
        // Sets 0 and not the value from before, so a caller's own Uneven is lost after an oak.
        m.Uneven = 0;
    }, m.Between(0, 6), size);

    /// <summary>Where the middle of the path lies.</summary>
    static float Bend(float z) => MathF.Sin(z * 0.6f) * (z < -2 ? 0.5f - (z + 2) * 0.25f : 0.5f);

    /// <summary>It winds away into the hills, and gets lost there.</summary>
    static void Path(MeshBuilder m, string color, float hills = 1)
    {
        const float length = 0.15f;
        m.Paint(color);
        Vector3[] Across(int i)
        {
            // Full width as far as z -3.2, then narrower, down to a tenth at z -6.8, which is just
            // where the last of the 62 strips ends.
            float z = 2.5f - i * length, wide = 0.42f * Math.Clamp((z + 7.2f) / 4, 0.1f, 1) + 0.025f * MathF.Sin(i * 2.3f);
            return [.. new[] { -1, -0.33f, 0.33f, 1 }.Select(side =>
            {
                float x = Bend(z) + side * wide + 0.02f * MathF.Sin(i * 1.7f + side);
                // In front 0.003 above the flat ground is enough; further back the strips cross
                // folds of the land and need 0.02 to stay on top.
                return new Vector3(x, Height(x, z, hills) + (z > -2 ? 0.003f : 0.02f), z);
            })];
        }
        m.Uneven = 0.035f;
        for (int i = 0; i < 62; i++)
        {
            // Across draws no random numbers, so the far edge of one strip is exactly the near
            // edge of the next and no gaps open.
            Vector3[] near = Across(i), far = Across(i + 1);
            for (int k = 0; k < 3; k++) m.Quad(near[k], near[k + 1], far[k + 1], far[k]);
        }
        m.Uneven = 0.1f;
        for (int i = 0; i < 34; i++)
        {
            // Pebbles fall left and right by turns, along the path's edges. z stays in front of
            // -2, so the fixed height is right.
            float z = m.Between(-1.8f, 1.7f), x = Bend(z) + (i % 2 * 2 - 1) * m.Between(0.38f, 0.50f);
            m.Paint(Shade(Hex(color), m.Between(0.7f, 1.05f)));
            m.Ball(new(x, 0.004f, z), new Vector3(0.03f, 0.014f, 0.024f) * m.Between(0.5f, 1.3f));
        }
        m.Uneven = 0;
    }

    /// <summary>Blades in small bunches, thicker towards the sides; none grow on the path.</summary>
    static void Tufts(MeshBuilder m, int count, bool path, float height, string[] colors, float from = -1.9f)
    {
        for (int i = 0; i < count; i++)
        {
            // from is the farthest z. It must stay in front of -2, because the blades are rooted
            // at height 0.
            float x = m.Between(-2.7f, 2.7f), z = m.Between(from, 1.9f);
            // Nothing grows within 0.47 of the path's middle; elsewhere a third of the bunches
            // with x between -1 and 1 are dropped.
            if (path && MathF.Abs(x - Bend(z)) < 0.47f || MathF.Abs(x) < 1 && m.Chance.Next(3) == 0) continue;
            m.Paint(colors[m.Chance.Next(colors.Length)]);
            for (int k = 0; k < 5; k++)
            {
                Vector3 foot = new(x + m.Between(-0.035f, 0.035f), 0, z + m.Between(-0.035f, 0.035f)), wide = Around(0.011f, 0, m.Between(0, MathF.PI));
                // A blade is a single triangle, so it is drawn from both sides to be seen
                // whichever way it is turned.
                m.BothSides(foot - wide, foot + wide, foot + new Vector3(m.Between(-0.035f, 0.035f), height * m.Between(0.6f, 1.2f), m.Between(-0.02f, 0.02f)));
            }
        }
    }

    public static void Meadow(MeshBuilder m)
    {
        Land(m, "#5a7a34");
        Path(m, "#c9a36a");
        Trees(m, 22, 1.6f, 6, 1.9f);
        for (int i = 0; i < 26; i++)
        {
            m.Paint(m.OneOf("#f6efdd", "#f2b705", "#d9583b", "#c86fc9"));
            float x = m.Between(-2.4f, 2.4f), z = m.Between(-1.3f, 1.6f);
            if (MathF.Abs(x - Bend(z)) > 0.5f) m.Ball(new(x, 0.06f, z), 0.017f);
        }
        Tufts(m, 190, true, 0.075f, ["#6f9440", "#4f7030", "#86a64c"]);
    }

    public static void Forest(MeshBuilder m)
    {
        // The lower hills of 0.6 go to Land, Path and Trees alike.
        Land(m, "#46692f", 0.6f);
        Path(m, "#8f7350", 0.6f);
        Trees(m, 46, 0.9f, 5, 2.7f, hills: 0.6f);
        foreach (int side in new[] { -1, 1 }) m.Pine(side * 1.75f, 0.2f, 2.6f, Hex("#28603a"));
        Tufts(m, 170, true, 0.10f, ["#5f8a3a", "#3a5f2c", "#7a8a3c"]);
    }

    public static void Snow(MeshBuilder m)
    {
        Land(m, "#e6eef2", 1.5f, 0.02f);
        Trees(m, 24, 1.5f, 6, 2.0f, snow: true, hills: 1.5f);
        for (int i = 0; i < 5; i++) m.BareTree(m.Between(-2.2f, 2.2f), m.Between(-1.6f, -0.8f));
        m.Paint("#eef4f7");
        // Flat balls with their centres just under the ground, so that only low drifts show.
        for (int i = 0; i < 22; i++)
            m.Ball(new(m.Between(-2.6f, 2.6f), -0.02f, m.Between(-1.8f, 1.7f)), new Vector3(0.20f, 0.055f, 0.12f) * m.Between(0.5f, 1.4f), 0.05f, 1);
        Tufts(m, 34, false, 0.09f, ["#a89a7a", "#8f9a86"]);
    }

    public static void Field(MeshBuilder m)
    {
        Land(m, "#b5854a", 0.7f);
        m.Uneven = 0.09f;
        // The standing corn: nine rows from z -0.75 back to -2.51, each stalk a four-sided spike
        // that ends in a point.
        for (int row = 0; row < 9; row++)
            for (int i = 0; i < 46; i++)
            {
                m.Paint(m.OneOf("#f4be4a", "#e8ad3c", "#ffd56a"));
                m.At((i - 23) * 0.16f + m.Between(-0.03f, 0.03f), 0, -0.75f - row * 0.22f, () => m.Cylinder(4, 0.05f, 0, 0, m.Between(0.24f, 0.32f)));
            }
        m.Uneven = 0;
        m.At(1.7f, 0, -3.1f, () => Landscapes.Windmill(m), -0.2f, 3.6f);
        Trees(m, 10, 3.4f, 6, 1.8f, hills: 0.7f);
        // What the scythe has left.
        for (int row = 0; row < 13; row++)
            for (int i = 0; i < 40; i++)
            {
                m.Paint(m.OneOf("#d9a445", "#c8933a", "#e6b655"));
                // Stubble in 13 rows from z -0.45 forward to 1.83, so it begins in front of the
                // standing corn and does not mix with it.
                float x = (i - 20) * 0.14f + m.Between(-0.03f, 0.03f), z = -0.45f + row * 0.19f + m.Between(-0.02f, 0.02f), high = m.Between(0.025f, 0.05f);
                m.BothSides(new(x - 0.011f, 0, z), new(x + 0.011f, 0, z), new(x + 0.008f, high, z));
            }
    }

    public static void Mountains(MeshBuilder m)
    {
        Land(m, "#8d7a6b", 2.2f);
        Path(m, "#a8927c", 2.2f);
        m.At(-1.9f, 0, -3.2f, () => Landscapes.Mountain(m, new Clearing(false)), 0.3f, 3.1f);
        m.At(2.3f, 0, -3.9f, () => Landscapes.Mountain(m, new Clearing(false)), 2.2f, 3.4f);
        for (int i = 0; i < 16; i++) m.Stone(m.Between(-2.6f, 2.6f), m.Between(-1.4f, -0.5f), Hex("#8b7464"));
        for (int i = 0; i < 5; i++) m.Pine(m.Between(-2.6f, 2.6f), m.Between(-1.9f, -1.2f), 1.5f, Hex("#3e6f42"));
        for (int i = 0; i < 40; i++)
        {
            m.Paint(m.OneOf("#8b7464", "#9c8776"));
            m.Ball(new(m.Between(-2.4f, 2.4f), 0.005f, m.Between(-0.6f, 1.7f)), new Vector3(0.03f, 0.018f, 0.025f) * m.Between(0.4f, 1.3f), 0.2f);
        }
        Tufts(m, 60, true, 0.06f, ["#8a8a4a", "#a39a62"]);
    }

    /// <summary>A street that leads away between houses with lit windows.</summary>
    public static void Street(MeshBuilder m)
    {
        // Brings its own Land with hills of 0.8, which is why the trees at the end of the street
        // are given 0.8 too.
        Stones(m);
        (float X, float Z, float Turn)[] houses =
        [
            (-1.75f, -0.4f, 1.35f), (-1.70f, -1.9f, 1.5f), (-1.2f, -3.2f, 0.7f), (1.75f, -0.5f, -1.35f), (1.72f, -2.0f, -1.5f),
            (1.1f, -3.3f, -0.6f), (0, -3.9f, 0),
        ];
        // No two streets alike: another gap with a tree in it, other roofs, houses of other sizes.
        int gap = m.Chance.Next(houses.Length), roofs = m.Chance.Next(4);
        for (int i = 0; i < houses.Length; i++)
        {
            (float x, float z, float turn) = houses[i];
            // Two of the seven places get a tree, three apart round the list: gap 5 also takes
            // place 1. The kind of roof is drawn once for the whole street, the shade anew for
            // each house.
            if (i == gap || i == (gap + 3) % houses.Length) m.Oak(x * 1.15f, z, 3.0f, Hex(m.OneOf("#6b9a3c", "#c98a2c", "#4f8a3c")));
            else
                Landscapes.House(m, x, z, turn + m.Between(-0.15f, 0.15f), m.Between(3.7f, 5.4f), roofs switch
                {
                    0 => null,
                    1 => m.OneOf("#4f6a78", "#5a7684", "#465e6c"),
                    2 => m.OneOf("#8a6a3a", "#9a7a44", "#7a5c34"),
                    _ => m.OneOf("#c4502f", "#4f6a78", "#8a6a3a"),
                });
        }
        m.At(0.15f, 0, -4.9f, () =>
        {
            m.Paint("#efe0c0");
            m.Box(0, 0, 0, 0.6f, 1.9f, 0.6f);
            m.Paint("#3f6e73");
            // A cone with four sides makes the spire; the eighth of a turn lines it up with the
            // walls. Its eaves reach about 0.40 from the middle, the walls 0.30.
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
                // Every second row is shifted by half a stone. Stones of 0.28 on a step of 0.3
                // leave joints of 0.02 where the ground shows.
                float x = (i + j % 2 * 0.5f) * 0.3f, z = 1.6f - j * 0.3f;
                m.Quad(new(x, 0.014f, z), new(x + 0.28f, 0.014f, z), new(x + 0.28f, 0.014f, z - 0.28f), new(x, 0.014f, z - 0.28f));
            }
        m.Uneven = 0;
    }

    /// <summary>Water begins behind the scene; a jetty leads into it.</summary>
    public static void Shore(MeshBuilder m, MeshBuilder water)
    {
        // The hole removes the cells with centres from z -0.525 to -4.125, so the ground really
        // ends at -0.30 and begins again at -4.35. The sand starts at the first edge, and the
        // water reaches just past the second.
        Land(m, "#7c8a45", 0.9f, 0.05f, (_, z) => z is < -0.5f and > -4.2f, 4.6f);
        m.Paint("#e2c88e");
        m.Uneven = 0.04f;
        m.Quad(new(-10, 0, -0.3f), new(10, 0, -0.3f), new(10, -0.12f, -0.95f), new(-10, -0.12f, -0.95f));
        m.Uneven = 0;
        water.Paint("#2f9cc0");
        // Goes to a builder of its own, apart from the land. The sand is at about -0.055 where the
        // water starts at -0.06, so the water's edge is hidden and the shoreline shows slightly
        // behind it.
        water.Quad(new(-10, -0.06f, -0.6f), new(10, -0.06f, -0.6f), new(10, -0.06f, -4.4f), new(-10, -0.06f, -4.4f));
        // The hills begin at 4.6 here, behind the water, and the trees must be told so as well as
        // Land.
        Trees(m, 14, 4.9f, 7, 1.9f, hills: 0.9f, from: 4.6f);
        Tufts(m, 130, false, 0.09f, ["#8f9e50", "#a3ab58", "#7f9046"], -0.25f);
        for (int i = 0; i < 40; i++)
        {
            m.Paint(m.OneOf("#cdb88e", "#a89a8a", "#e9dcc0"));
            m.Ball(new(m.Between(-3, 3), 0, m.Between(-0.42f, -0.05f)), new Vector3(0.03f, 0.016f, 0.022f) * m.Between(0.5f, 1.4f), 0.1f);
        }
        m.Paint("#7a5634");
        // Planks of 0.13 every 0.16 leave narrow gaps. The first lies over the sand, the last at z
        // -1.63.
        for (int i = 0; i < 9; i++) m.Box(0.9f, 0.05f, -0.35f - i * 0.16f, 0.5f, 0.03f, 0.13f);
        foreach (int side in new[] { -1, 1 })
            for (int i = 0; i < 4; i++)
                m.Bar(new(0.9f + side * 0.25f, -0.3f, -0.45f - i * 0.4f), new(0.9f + side * 0.25f, 0.2f, -0.45f - i * 0.4f), 0.026f, 0.024f);
    }
}
