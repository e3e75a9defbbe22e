/*
 * Fills a hex with the scenery of its terrain: Forest, Mountain, Farm, Tundra and Village each
 * take a builder and a Clearing. When the Clearing is open they use smaller or fewer things, or
 * push them towards the back and the rim; Scatter and IsFree decide where loose things may stand.
 * Random values from the builder vary the places, sizes and colours. Vectors with two parts hold
 * ground positions, so their Y is the Z of the model. Paint, Uneven and Sway stay in force until
 * changed, which makes the order of the statements matter.
 */
using static Velmor.Content.Models.MeshBuilder;

namespace Velmor.Content.Models.Board;

/// <summary>What stands on a hex of each terrain. Recognisable from afar by its outline: cones, peaks, furrows, snow, roofs.</summary>
static class Landscapes
{
    static readonly Vector3 Rock = Hex("#8b7464");

    public static void Forest(MeshBuilder m, Clearing clearing)
    {
        // Dense trees keep away from the rim, where the markers lie.
        (int trees, float outer, float apart) = clearing.Open ? (15, 0.80f, 0.13f) : (21, 0.58f, 0.155f);
        foreach (Vector2 place in clearing.Scatter(m, trees, clearing.Inner(0), outer, apart))
        {
            float size = m.Between(0.85f, 1.25f) * clearing.Height(place.Y);
            // One tree in seven, on average, is a leaf tree in autumn gold or light green; the
            // others are pines.
            if (m.Chance.Next(7) == 0) m.LeafTree(place.X, place.Y, size, Hex(m.OneOf("#c98a2c", "#8aa63a")));
            else m.Pine(place.X, place.Y, size, Hex(m.OneOf(Plants.Pines)));
        }
    }

    public static void Mountain(MeshBuilder m, Clearing clearing)
    {
        if (clearing.Open)
        {
            // All four peaks have a negative z and so stand in the back half, which leaves the
            // front open. A snow line of 2 can't be reached and means a bare peak.
            Peak(m, -0.34f, -0.60f, 0.24f, 0.62f, 0.62f, Rock);
            Peak(m, 0.10f, -0.66f, 0.22f, 0.74f, 0.66f, Shade(Rock, 0.95f));
            Peak(m, 0.50f, -0.52f, 0.18f, 0.40f, 2, Shade(Rock, 1.05f));
            Peak(m, -0.70f, -0.24f, 0.13f, 0.26f, 2, Rock);
        }
        else
        {
            Peak(m, -0.08f, -0.12f, 0.52f, 1.02f, 0.66f, Rock);
            Peak(m, 0.36f, 0.12f, 0.34f, 0.58f, 0.74f, Shade(Rock, 0.95f));
            Peak(m, -0.36f, 0.28f, 0.30f, 0.42f, 2, Shade(Rock, 1.05f));
        }
        foreach (Vector2 place in clearing.Scatter(m, 6, clearing.Inner(0.55f), 0.78f, 0.2f)) m.Stone(place.X, place.Y, Rock);
        for (int i = 0; i < 2; i++) m.Pine(m.Between(-0.5f, 0.5f), m.Between(0.72f, 0.76f), 0.5f, Hex("#3e6f42"));
    }

    /// <summary>
    /// Builds a mountain from five rings of nine points that narrow and twist towards the top. All
    /// points are worked out before any face is drawn, because neighbouring faces share them: a
    /// random value drawn per face would tear the surface open.
    /// </summary>
    static void Peak(MeshBuilder m, float x, float z, float radius, float height, float snowLine, Vector3 rock) => m.At(x, 0, z, () =>
    {
        const int sides = 9, steps = 4;
        var rings = new Vector3[steps + 1][];
        for (int k = 0; k <= steps; k++)
        {
            float up = k / (float)steps;
            rings[k] = new Vector3[sides];
            for (int i = 0; i < sides; i++)
            {
                // Even points stand out and odd ones draw in, which makes ridges and gullies. The
                // difference halves towards the top, from +0.13 and -0.10 to +0.065 and -0.05.
                float ridge = 1 + (i % 2 == 0 ? 0.13f : -0.10f) * (1 - up * 0.5f) + m.Between(-0.07f, 0.07f);
                // The lowest ring goes slightly below the ground, so that no gap shows under the
                // mountain.
                float at = k == 0 ? -0.01f : height * MathF.Pow(up, 1.12f) * (1 + m.Between(-0.05f, 0.05f));
                // At the top the radius is still about 7.5 percent of that at the foot, so the
                // peak ends in a small ring that needs a cap.
                rings[k][i] = Around(radius * MathF.Pow(1 - up * 0.94f, 0.92f) * ridge, at, i * MathF.Tau / sides + up * 0.25f);
            }
        }
        m.Uneven = 0.06f;
        for (int k = 0; k < steps; k++)
            for (int i = 0; i < sides; i++)
            {
                int next = (i + 1) % sides;
                float level = (rings[k][i].Y + rings[k + 1][next].Y) / 2 / height;
                // The line is shifted by -0.07, 0 or 0.07 from side to side for a ragged edge.
                // With a snow line of 0.66, one side turns white above 0.73, the next above 0.66
                // and the third above 0.59.
                bool snow = level + (i % 3 - 1) * 0.07f > snowLine;
                m.Paint(snow ? Hex("#f7f6f0") : Vector3.Lerp(Shade(rock, 0.80f), Shade(rock, 1.12f), level));
                m.Triangle(rings[k][i], rings[k][next], rings[k + 1][next]);
                m.Triangle(rings[k][i], rings[k + 1][next], rings[k + 1][i]);
            }
        m.Paint(snowLine < 1 ? Vector3.One : Shade(rock, 1.1f));
        m.Cap(rings[steps]);
        m.Uneven = 0;
    }, m.Between(0, 6));

    /// <summary>
    /// Lays parallel furrows across the hex at a random angle, then sets a mill or barn in the yard
    /// and up to two bales on the field. Point turns a length along the furrows and a width across
    /// them into a place on the hex.
    /// </summary>
    public static void Farm(MeshBuilder m, Clearing clearing)
    {
        const float furrow = 0.128f;
        bool hasMill = m.Chance.Next(3) > 0;
        Vector2 yard = clearing.Open ? new(0.10f, -0.66f) : new(m.Between(-0.1f, 0.1f), -0.12f);
        float angle = m.OneOf(0.18f, -0.35f, 0.62f, -0.62f);
        var along = new Vector2(MathF.Cos(angle), MathF.Sin(angle));
        var across = new Vector2(-along.Y, along.X);
        // Either -1 or 1; it decides on which side of the path the green crop grows.
        int side = m.Chance.Next(2) * 2 - 1;
        Vector3 Point(float length, float width, float y)
        {
            Vector2 p = along * length + across * width;
            return new(p.X, y, p.Y);
        }
        for (int i = -6; i <= 6; i++)
        {
            float middle = i * furrow;
            // The row where i * side is 2 stays empty as a path. Rows beyond it are green, those
            // before it are grain. Chord also drops rows that miss the hex or only cut off a
            // corner.
            if (i * side == 2 || !Chord(middle, angle, 0.765f, out float from, out float to)) continue;
            bool green = i * side > 2;
            m.Uneven = 0;
            m.Paint("#a87840");
            // Two slopes rise from 0.004 to a crest at 0.03. Each ridge is 0.09 wide, so 0.038 of
            // ground stays free between rows. The second slope runs from to back to from, which
            // makes it face upwards too.
            m.Quad(Point(from, middle + 0.045f, 0.004f), Point(to, middle + 0.045f, 0.004f), Point(to, middle, 0.03f), Point(from, middle, 0.03f));
            m.Quad(Point(to, middle - 0.045f, 0.004f), Point(from, middle - 0.045f, 0.004f), Point(from, middle, 0.03f), Point(to, middle, 0.03f));
            m.Uneven = 0.09f;
            // A row of length 1.4 gets 10 green plants or 14 of grain, and even the shortest gets
            // 2. Adding 0.5 to k below centres the plants, so none stands right on the edge.
            int count = Math.Max(2, (int)((to - from) / (green ? 0.13f : 0.098f)));
            for (int k = 0; k < count; k++)
            {
                Vector3 at = Point(from + (to - from) * (k + 0.5f) / count + m.Between(-0.008f, 0.008f), middle + m.Between(-0.008f, 0.008f), 0);
                // Keeps crops about 0.18 away from the middle of the yard; the limit is that
                // distance squared.
                if (Vector2.DistanceSquared(new(at.X, at.Z), yard) > 0.032f && clearing.IsFree(at.X, at.Z, 0.03f))
                    m.At(at, () => Crop(m, green, i % 2 == 0), m.Between(0, 6));
            }
        }
        m.Uneven = 0;
        m.At(yard.X, 0.02f, yard.Y, () =>
        {
            if (hasMill) Windmill(m);
            else Barn(m);
        }, m.Between(-0.5f, 0.3f), clearing.Open ? 0.8f : 1);
        for (int i = 0; i < 2; i++)
        {
            var bale = new Vector2(m.Between(-0.45f, 0.45f), m.Between(0.3f, 0.6f));
            if (!clearing.IsFree(bale.X, bale.Y, 0.08f)) continue;
            m.Paint("#e8c25a");
            // The order matters: the upright cylinder is first laid on its side, then turned on
            // the ground, and only then moved to its place.
            m.At(Matrix4x4.CreateRotationZ(MathF.PI / 2) * Matrix4x4.CreateRotationY(m.Between(0, 3)) * Matrix4x4.CreateTranslation(bale.X, 0.085f, bale.Y),
                () => m.Cylinder(8, 0.05f, 0.05f, -0.045f, 0.045f));
        }
    }

    static void Crop(MeshBuilder m, bool green, bool light)
    {
        if (green)
        {
            m.Paint(light ? "#5f9436" : "#7aa83f");
            m.Cylinder(5, 0.058f, 0.030f, 0.01f, 0.072f);
            return;
        }
        m.Paint(light ? "#f4be4a" : "#e8ad3c");
        // The top is left open because the ear that follows starts there with the same radius of
        // 0.052 and covers it.
        m.Cylinder(4, 0.040f, 0.052f, 0.01f, 0.075f, 0, false);
        m.Paint(light ? "#ffd56a" : "#f5c152");
        m.Cylinder(4, 0.052f, 0, 0.075f, m.Between(0.125f, 0.16f));
    }

    static void Barn(MeshBuilder m)
    {
        m.House(0.34f, 0.15f, 0.24f, 0.12f, Hex("#b5402f"), Hex("#5b4338"));
        m.Paint("#f3e6cf");
        m.Box(0, 0, 0.125f, 0.1f, 0.1f, 0.01f);
    }

    public static void Windmill(MeshBuilder m)
    {
        m.Paint("#f0e3c8");
        m.Cylinder(8, 0.11f, 0.075f, 0, 0.3f);
        m.Paint("#8a4630");
        m.Cylinder(8, 0.095f, 0, 0.3f, 0.41f);
        // The hub sits 0.10 in front of the axis, clear of the tower wall, which is about 0.076
        // from it at this height. The four arms start at the local origin, so they meet there.
        m.At(0, 0.29f, 0.10f, () => m.Turning(() =>
        {
            for (int i = 0; i < 4; i++)
                m.At(Matrix4x4.CreateRotationZ(0.4f + i * MathF.PI / 2), () =>
                {
                    m.Paint("#6a4a33");
                    m.Box(0, 0, 0, 0.018f, 0.24f, 0.012f);
                    m.Paint("#fbf4e2");
                    m.Box(0.03f, 0.06f, 0, 0.055f, 0.17f, 0.008f);
                });
        }));
    }

    // The part of a line through a hexagon, for furrows that end at its edge.
    static bool Chord(float offset, float angle, float apothem, out float from, out float to)
    {
        (from, to) = (-9, 9);
        var direction = new Vector2(MathF.Cos(angle), MathF.Sin(angle));
        // The offset is measured in the same direction as across in Farm; if the two differed,
        // furrows would end at the wrong places.
        Vector2 origin = new Vector2(-direction.Y, direction.X) * offset;
        for (int edge = 0; edge < 6; edge++)
        {
            float turn = (edge + 0.5f) * MathF.PI / 3;
            var normal = new Vector2(MathF.Sin(turn), MathF.Cos(turn));
            float towards = Vector2.Dot(direction, normal), left = apothem - Vector2.Dot(origin, normal);
            // The line runs along this edge and never crosses it: it is either outside altogether
            // or not limited by it.
            if (MathF.Abs(towards) < 1e-4f)
            {
                if (left < 0) return false;
                continue;
            }
            if (towards > 0) to = MathF.Min(to, left / towards);
            else from = MathF.Max(from, left / towards);
        }
        return to - from > 0.08f;
    }

    public static void Tundra(MeshBuilder m, Clearing clearing)
    {
        m.Uneven = 0.03f;
        for (int i = 0; i < (clearing.Open ? 4 : 5); i++)
        {
            // The steps of 1.25 plus a start of at most 1.2 keep five drifts within one turn (6.2
            // of 6.28). They lie 0.03 deep, so their undersides don't show.
            Vector3 at = Around(clearing.Open ? 0.80f : m.Between(0.30f, 0.58f), -0.03f, m.Between(0, 1.2f) + i * 1.25f);
            float size = clearing.Open ? 0.6f : 1;
            m.Paint("#eef4f6");
            m.At(at, () => m.Ball(Vector3.Zero, new Vector3(m.Between(0.20f, 0.30f), m.Between(0.11f, 0.19f), m.Between(0.10f, 0.15f)) * size, 0.07f, 1),
                m.Between(-0.5f, 0.1f));
        }
        Pond(m, m.Between(-0.15f, 0.15f), 0.20f);
        for (int i = 0; i < 2; i++)
        {
            m.Paint("#9fd0e0", 0.9f);
            // Angles from 2.2 to 4.1 lie around half a turn, so the ice stands at the back of the
            // hex.
            Vector3 at = Around(clearing.Open ? 0.78f : 0.45f, 0, m.Between(2.2f, 4.1f));
            for (int k = 0; k < 3; k++)
            {
                Vector3 foot = at + new Vector3(m.Between(-0.07f, 0.07f), 0, m.Between(-0.05f, 0.05f));
                m.Bar(foot, foot + new Vector3(m.Between(-0.05f, 0.05f), m.Between(0.12f, 0.26f), m.Between(-0.04f, 0.04f)), 0.042f, 0.004f, 5);
            }
        }
        foreach (Vector2 place in clearing.Scatter(m, clearing.Open ? 7 : 8, clearing.Inner(0.34f), 0.80f, 0.2f))
        {
            if (m.Chance.Next(5) < 3) m.Pine(place.X, place.Y, m.Between(0.75f, 1) * clearing.Height(place.Y), Hex("#4f7f86"), snow: true);
            else m.BareTree(place.X, place.Y);
        }
        m.Uneven = 0;
    }

    static void Pond(MeshBuilder m, float x, float z)
    {
        // The shore is stored as an array so that its random radii are drawn once. Both levels
        // then have the same outline, and the white one, 1.14 times as large and 0.006 lower,
        // shows as an even rim.
        Vector3[] shore = [.. Enumerable.Range(0, 8).Select(i => Around(m.Between(0.25f, 0.33f), 0, i * MathF.Tau / 8))];
        Vector3[] Level(float size, float y) => [.. shore.Select(p => new Vector3(p.X * size + x, y, p.Z * size * 0.72f + z))];
        m.Paint("#f7fbfc");
        m.Cap(Level(1.14f, 0.038f));
        m.Uneven = 0.10f;
        m.Paint("#6fb4cc", 1);
        m.Cap(Level(1, 0.044f));
        // Goes back to the value Tundra works with, not to 0, since Tundra goes on drawing after
        // the pond.
        m.Uneven = 0.03f;
    }

    public static void Village(MeshBuilder m, Clearing clearing)
    {
        m.Uneven = 0.05f;
        m.Paint("#cdb88e");
        m.Cap([.. Enumerable.Range(0, 10).Select(i => Around(clearing.Open ? m.Between(0.52f, 0.60f) : m.Between(0.26f, 0.33f), 0.036f, i * MathF.Tau / 10))]);
        m.Uneven = 0;
        float first = m.Between(0, 1);
        int houses = clearing.Open ? 8 : 7;
        for (int i = 0; i < houses; i++)
        {
            float angle = first + i * MathF.Tau / houses, distance = clearing.Open ? 0.77f : 0.53f;
            float x = distance * MathF.Sin(angle), z = distance * MathF.Cos(angle);
            // Leaves out the houses at the front. With first at 0, numbers 0, 1 and 7 are dropped
            // and five of the eight remain.
            if (clearing.Open && z > 0.45f) continue;
            House(m, x, z, angle + m.Between(-0.3f, 0.3f), clearing.Open ? 0.72f : 1.05f);
        }
        if (clearing.Open)
        {
            m.LeafTree(0.62f, 0.46f, 0.45f, Hex("#6b9a3c"));
            m.LeafTree(-0.60f, 0.50f, 0.42f, Hex("#7fa640"));
            return;
        }
        m.At(0, 0.03f, -0.05f, () =>
        {
            m.Paint("#efe0c0");
            m.Box(0, 0, 0, 0.15f, 0.34f, 0.15f);
            m.Paint("#3f6e73");
            // A ring of four starts with a corner towards the player, so an eighth of a turn
            // brings the roof's edges in line with the walls of the tower.
            m.Cylinder(4, 0.14f, 0, 0.34f, 0.60f, MathF.PI / 4);
            m.Paint("#ffd06a", 0, 0.7f);
            m.Box(0, 0.22f, 0.078f, 0.05f, 0.06f, 0.006f);
        }, 0.2f);
        m.LeafTree(0.34f, 0.18f, 0.75f, Hex("#6b9a3c"));
        m.LeafTree(-0.30f, 0.26f, 0.7f, Hex("#7fa640"));
    }

    public static void House(MeshBuilder m, float x, float z, float turn, float size, string? roof = null) => m.At(x, 0.015f, z, () =>
    {
        // A colour is picked at random only when the caller gives none.
        m.House(0.22f, 0.13f, 0.16f, 0.11f, Hex("#f4e6c9"), Hex(roof ?? m.OneOf("#c4502f", "#b8452c", "#d2663a", "#a93c2b")), 0.022f);
        m.Paint("#6b4a33");
        m.Box(0, 0, 0.083f, 0.035f, 0.075f, 0.006f);
        m.Paint("#ff9f2e", 0, 0.85f);
        m.Box(-0.06f, 0.05f, 0.083f, 0.03f, 0.035f, 0.005f);
        m.Box(0.06f, 0.05f, 0.083f, 0.03f, 0.035f, 0.005f);
        m.Paint("#8a6a58");
        // The chimney starts at 0.17, below the roof surface there, and ends at 0.27, above the
        // ridge.
        m.Box(0.06f, 0.17f, -0.03f, 0.03f, 0.1f, 0.03f);
    }, turn, size);
}
