/*
 * Builds the ground under the pieces from BoardPlan's hexes. Tiles writes to two meshes at once,
 * solid parts to one and water to the other, both moved to the same hex; Tile shapes the soil and
 * hands over to Lake or Surface, and River adds the water of each river edge. Frame and Boat are
 * drawn on their own. A hex has radius 1 around its middle with tile tops near height 0, and
 * methods that set Uneven or Grain put them back to 0.
 */
using Velmor.GameLogic;
using static Velmor.Content.Models.MeshBuilder;

namespace Velmor.Content.Models.Board;

/// <summary>The tiles with their soil, the water between and on them, and the wooden frame that holds them.</summary>
static class BoardGround
{
    /// <summary>
    /// The gaps are how far a tile's edge draws back from the hex border, so two neighbours leave
    /// twice as much: 0.25 for a river, 0.056 elsewhere. Levels are heights, negative below the
    /// tile tops.
    /// </summary>
    const float RiverGap = 0.125f, Gap = 0.028f, RiverLevel = -0.062f, LakeLevel = -0.035f, Bottom = -0.62f;
    /// <summary>
    /// Distance from the middle of a hex to its edges, about 0.866; neighbouring middles lie twice
    /// that apart.
    /// </summary>
    static readonly float Apothem = MathF.Sqrt(3) / 2;

    static string Soil(HexType terrain) => terrain switch
    {
        HexType.mountain => "#8d7a6b",
        HexType.forest => "#5d8a3c",
        HexType.farm => "#b5854a",
        HexType.tundra => "#c3d6e0",
        HexType.village => "#9fb25a",
        HexType.lake => "#e0c68c",
        HexType.factory => "#5b5350",
        _ => "#b9a98c",
    };

    public static void Tiles(MeshBuilder m, MeshBuilder water)
    {
        foreach (PlannedHex hex in BoardPlan.Hexes)
        {
            m.Restart(hex.Seed);
            // Both builders must stand on the same hex, as Lake and River use coordinates relative
            // to its middle.
            m.At(hex.Middle, () => water.At(hex.Middle, () =>
            {
                Tile(m, water, hex);
                for (int edge = 0; edge < 6; edge++)
                    if (hex.HasRiver(edge)) River(water, hex, edge);
            }));
        }
    }

    static void Tile(MeshBuilder m, MeshBuilder water, PlannedHex hex)
    {
        float Inset(int edge) => hex.HasRiver(edge) ? RiverGap : Gap;
        // A smaller inset reaches farther out, so the bevel is wider than the top. At a plain edge
        // it stops 0.028 - 0.022 = 0.006 short of the border, and neighbouring tiles do not touch.
        Vector3[] top = Outline(Inset, 0), bevel = Outline(edge => Inset(edge) - 0.022f, -0.028f), bottom = Outline(edge => Inset(edge) - 0.02f, -0.22f);
        Vector3 soil = Hex(Soil(hex.Terrain));
        m.Paint(Vector3.Lerp(soil, Hex("#6b4a30"), 0.55f));
        m.Loft(bottom, bevel);
        m.Paint(Shade(soil, 1.08f));
        m.Loft(bevel, top);
        // A lake shapes its own bank and bed in place of a surface. Farm, factory and capital get
        // a bump of 0, which keeps the middle level.
        if (hex.Terrain == HexType.lake) Lake(m, water, top);
        else
            Surface(m, top, soil, hex.Terrain is HexType.farm or HexType.factory or HexType.capital ? 0 : 0.022f,
                hex.Terrain == HexType.tundra ? 0.03f : 0.07f);
    }

    // A hexagon whose edges are moved in one by one; its corners are where neighbouring edges meet.
    static Vector3[] Outline(Func<int, float> inset, float y)
    {
        // Direction an edge faces, as x and z: edge 0 looks 30 degrees from +z towards +x, edge 1
        // straight along +x. Corner k lies between edges k - 1 and k.
        static Vector2 Normal(int edge) => new(MathF.Sin((edge + 0.5f) * MathF.PI / 3), MathF.Cos((edge + 0.5f) * MathF.PI / 3));
        return [.. Enumerable.Range(0, 6).Select(corner =>
        {
            int before = (corner + 5) % 6;
            Vector2 a = Normal(before), b = Normal(corner);
            float toA = Apothem - inset(before), toB = Apothem - inset(corner), cross = a.X * b.Y - a.Y * b.X;
            // Solves for the point that lies toA along a and toB along b. The directions are
            // always 60 degrees apart, so cross is about -0.866 and never 0. With no inset corner
            // 0 comes out at x 0, z 1.
            return new Vector3((toA * b.Y - toB * a.Y) / cross, y, (a.X * toB - b.X * toA) / cross);
        })];
    }

    static void Surface(MeshBuilder m, Vector3[] rim, Vector3 soil, float bump, float uneven)
    {
        m.Uneven = uneven;
        m.Paint(soil);
        // Each point of the inner ring gets its own height: a bump of 0.022 gives 0.0044 to
        // 0.0352, a bump of 0 a flat ring.
        Vector3[] middle = [.. Enumerable.Range(0, 12).Select(i => Around(0.52f, bump * m.Between(0.2f, 1.6f), i * MathF.Tau / 12))];
        for (int i = 0; i < 6; i++)
        {
            Vector3 from = rim[i], to = rim[(i + 1) % 6], half = (from + to) / 2;
            // The ring has two points for each side, one towards the corner and one towards the
            // middle of the edge. The last side wraps round to point 0.
            Vector3 a = middle[i * 2], b = middle[i * 2 + 1], c = middle[(i * 2 + 2) % 12];
            m.Triangle(from, half, b);
            m.Triangle(from, b, a);
            m.Triangle(half, to, b);
            m.Triangle(to, c, b);
        }
        var centre = new Vector3(0, bump, 0);
        for (int i = 0; i < 12; i++) m.Triangle(centre, middle[i], middle[(i + 1) % 12]);
        m.Uneven = 0;
    }

    /// <summary>This hex's half of a river. It runs on below the next tiles; where the board ends it falls onto the frame.</summary>
    static void River(MeshBuilder water, PlannedHex hex, int edge)
    {
        const float Width = 0.14f, Overlap = 0.075f, Recess = 0.03f, Foot = -0.21f;
        // The edge runs from corners[1] to corners[2]; the outer two give the direction of the
        // neighbouring edges. The index may be -1 or 7, which is harmless as an angle.
        Vector3[] corners = [.. Enumerable.Range(edge - 1, 4).Select(corner => Around(1, RiverLevel, corner * MathF.PI / 3))];
        // The water is 0.14 wide but the tile draws back only 0.125, so it reaches under the bank
        // and leaves no slit.
        Vector3 along = Vector3.Normalize(corners[2] - corners[1]), inwards = -Width * Around(1, 0, (edge + 0.5f) * MathF.PI / 3);
        bool beginsAtRim = hex.IsRim((edge + 5) % 6), endsAtRim = hex.IsRim((edge + 1) % 6);
        // Inside the board the strip runs 0.075 past its corner to overlap the next piece of
        // river; at the rim it stops 0.03 short.
        Vector3 a = corners[1] + along * (beginsAtRim ? Recess : -Overlap), b = corners[2] - along * (endsAtRim ? Recess : -Overlap);
        // At the rim it is cut like the tiles beside it.
        Vector3 innerA = a + (beginsAtRim ? Bank(corners[0] - corners[1]) : inwards), innerB = b + (endsAtRim ? Bank(corners[3] - corners[2]) : inwards);
        water.Paint("#2f94b8", 0.55f);
        water.Quad(a, b, innerB, innerA);
        // The fall ends at -0.21, just below the frame's top at -0.20, so no gap shows. The two
        // ends list their corners in mirrored order because they face opposite ways.
        if (beginsAtRim) water.Quad(innerA with { Y = Foot }, a with { Y = Foot }, a, innerA);
        if (endsAtRim) water.Quad(b with { Y = Foot }, innerB with { Y = Foot }, innerB, b);

        // The side leaves the edge at a slant, so the step is longer than the width: 0.14 / 0.866
        // = 0.162 along it goes 0.14 inwards.
        static Vector3 Bank(Vector3 side) => side * (Width / Apothem);
    }

    static void Lake(MeshBuilder m, MeshBuilder water, Vector3[] rim)
    {
        const int points = 18;
        Vector3[] outside = new Vector3[points], shore = new Vector3[points], depth = new Vector3[points];
        for (int i = 0; i < points; i++)
        {
            // Three points for each side, starting at the corners: point 4 lies a third of the way
            // from corner 1 to corner 2. The ring thus follows the tile's top edge.
            outside[i] = Vector3.Lerp(rim[i / 3], rim[(i / 3 + 1) % 6], i % 3 / 3f);
            float size = 0.80f + m.Between(-0.045f, 0.045f);
            shore[i] = new(outside[i].X * size, 0.004f, outside[i].Z * size);
            // The bed lies below the water level of -0.035, and the bank between shore and bed
            // crosses that level.
            depth[i] = new(shore[i].X * 0.93f, -0.085f, shore[i].Z * 0.93f);
        }
        m.Uneven = 0.04f;
        m.Paint("#a9b562");
        m.Loft(outside, shore);
        m.Paint("#e2c88e");
        m.Loft(shore, depth);
        m.Paint("#2b7f8e");
        m.Cap(depth);
        m.Uneven = 0;

        // Gloss 1 is the foam at the shore.
        water.Paint("#2f9cc0", 1);
        // At water level the bank has come in to about 0.97 of the shore, so water drawn to 0.985
        // ends inside it.
        static Vector3 Level(Vector3 point, float size) => new(point.X * size, LakeLevel, point.Z * size);
        for (int i = 0; i < points; i++)
        {
            Vector3 a = shore[i], b = shore[(i + 1) % points];
            // The last three numbers belong to the corners in order: 1 at the shore fades to 0 at
            // 0.62 of the way out, and the middle fan stays 0.
            water.Triangle(Level(a, 0.985f), Level(b, 0.985f), Level(b, 0.62f), 1, 1, 0);
            water.Triangle(Level(a, 0.985f), Level(b, 0.62f), Level(a, 0.62f), 1, 0, 0);
            water.Triangle(new(0, LakeLevel, 0), Level(a, 0.62f), Level(b, 0.62f), 0, 0, 0);
        }
        Reeds(m);
    }

    static void Reeds(MeshBuilder m)
    {
        for (int i = 0; i < 9; i++)
        {
            m.Paint(i % 2 == 0 ? "#7f9a3d" : "#5f8a3a");
            // Roots stand just above the water level, in a narrow ring near the shore.
            Vector3 foot = Around(m.Between(0.70f, 0.76f), -0.03f, m.Between(0, MathF.Tau));
            m.Bar(foot, foot + new Vector3(m.Between(-0.02f, 0.02f), m.Between(0.08f, 0.15f), m.Between(-0.02f, 0.02f)), 0.012f, 0.003f, 3);
        }
    }

    /// <summary>Bigger hexes below the rim give the frame its steps without any outline of their own.</summary>
    public static void Frame(MeshBuilder m)
    {
        foreach (PlannedHex hex in BoardPlan.Hexes)
            m.At(hex.Middle, () =>
            {
                m.Grain = 1;
                // Hexes inside the board need only a floor at the height of the frame's top; the
                // return leaves this hex alone, not the loop.
                if (!Enumerable.Range(0, 6).Any(hex.IsRim))
                {
                    m.Paint("#4a2f1f", 0.25f);
                    m.Cap(Ring(6, 1, -0.20f));
                    return;
                }
                m.Paint("#3f2819", 0.25f);
                // Radii shrink from 1.50 to 1.30 on the way up, which makes the steps. All exceed
                // the hex's radius of 1, so neighbours merge into one outline and stick out beyond
                // the tiles.
                m.Cylinder(6, 1.50f, 1.47f, Bottom, -0.42f);
                m.Grain = 0;
                m.Paint("#a8692c", 0.7f);
                m.Cylinder(6, 1.39f, 1.38f, -0.42f, -0.385f);
                m.Grain = 1;
                m.Paint("#4a2f1f", 0.25f);
                // Starts at -0.39, slightly below the strip's top at -0.385, so no slit opens
                // between them. Its top at -0.20 lies above the tiles' feet at -0.22, which sit
                // sunk in it.
                m.Cylinder(6, 1.34f, 1.30f, -0.39f, -0.20f);
            });
        m.Grain = 0;
    }

    /// <summary>A little sailing boat for lakes on which nobody stands.</summary>
    public static void Boat(MeshBuilder m) => m.At(m.Between(-0.12f, 0.12f), LakeLevel, m.Between(-0.12f, 0.12f), () =>
    {
        // The hull's foot is at height 0 here, which At has moved to the lake's level. Whether the
        // hex is a free lake is for the caller to check.
        m.Grain = 1;   // it floats
        m.Paint("#7b4a2a");
        m.Loft([new(-0.12f, 0, 0.03f), new(0.1f, 0, 0.03f), new(0.16f, 0, 0), new(0.1f, 0, -0.03f), new(-0.12f, 0, -0.03f)],
            [new(-0.14f, 0.05f, 0.05f), new(0.11f, 0.05f, 0.05f), new(0.2f, 0.06f, 0), new(0.11f, 0.05f, -0.05f), new(-0.14f, 0.05f, -0.05f)]);
        m.Paint("#a8794a");
        // The deck lies 0.005 to 0.01 below the hull's upper edge, which leaves a low rail around
        // it.
        m.Cap([new(-0.14f, 0.045f, 0.05f), new(0.11f, 0.045f, 0.05f), new(0.2f, 0.05f, 0), new(0.11f, 0.045f, -0.05f), new(-0.14f, 0.045f, -0.05f)]);
        m.Bar(new(0.02f, 0.04f, 0), new(0.02f, 0.3f, 0), 0.008f, 0.006f, 4);
        m.Paint("#f6efdd");
        // A sail is one thin triangle, so it is drawn for both sides to be seen from either.
        m.BothSides(new(0.015f, 0.28f, 0), new(-0.12f, 0.09f, 0.02f), new(0.015f, 0.08f, 0));
        m.Paint("#d9583b");
        m.BothSides(new(0.03f, 0.26f, 0), new(0.03f, 0.08f, 0), new(0.13f, 0.09f, 0.015f));
        m.Grain = 0;
    }, m.Between(0, 6));
}
