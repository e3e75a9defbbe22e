/*
 * Breaks solid shapes down into calls of Triangle and Quad. Rings of points are the common form:
 * Ring, or a local Level function, makes them, Loft joins two of them with a wall and Cap closes
 * one. Rings run counter-clockwise from above and don't repeat their first point; this order
 * decides which way a face looks, so a reversed ring turns a wall inside out. Shapes take the
 * settings in force on the builder, and of the shapes here only House paints itself.
 */
namespace Velmor.Content.Models;

public sealed partial class MeshBuilder
{
    /// <summary>The point of a ring at an angle; 0 points towards the player.</summary>
    public static Vector3 Around(float radius, float y, float angle) => new(radius * MathF.Sin(angle), y, radius * MathF.Cos(angle));

    public static Vector3[] Ring(int sides, float radius, float y, float turn = 0) =>
        [.. Enumerable.Range(0, sides).Select(i => Around(radius, y, turn + i * MathF.Tau / sides))];

    /// <summary>The wall between two rings of the same number of points, counter-clockwise from above.</summary>
    public void Loft(Vector3[] low, Vector3[] high)
    {
        // Points are paired by their index, and next wraps round to close the wall. A high ring
        // with fewer points than the low one would fail with an index out of range.
        for (int i = 0; i < low.Length; i++)
        {
            int next = (i + 1) % low.Length;
            Quad(low[i], low[next], high[next], high[i]);
        }
    }

    public void Cap(Vector3[] ring, bool up = true)
    {
        // The fan starts from the average of the points, so each edge of the ring must be in plain
        // view from there. With up false the corners change places and the face looks down.
        Vector3 centre = ring.Aggregate(Vector3.Zero, (sum, point) => sum + point) / ring.Length;
        for (int i = 0; i < ring.Length; i++)
        {
            Vector3 a = ring[i], b = ring[(i + 1) % ring.Length];
            if (up) Triangle(centre, a, b);
            else Triangle(centre, b, a);
        }
    }

    /// <summary>A cylinder, or a cone where the upper radius is 0.</summary>
    public void Cylinder(int sides, float lowRadius, float highRadius, float low, float high, float turn = 0, bool closed = true)
    {
        Vector3[] bottom = Ring(sides, lowRadius, low, turn);
        // So small a radius becomes a single tip, with one triangle per side in place of a quad.
        // There is nothing left to close, so closed has no effect here.
        if (highRadius <= 0.001f)
        {
            var top = new Vector3(0, high, 0);
            for (int i = 0; i < sides; i++) Triangle(bottom[i], bottom[(i + 1) % sides], top);
            return;
        }
        Vector3[] upper = Ring(sides, highRadius, high, turn);
        Loft(bottom, upper);
        // Only the upper end is ever closed; the lower one stays open and should rest on or in
        // something.
        if (closed) Cap(upper);
    }

    /// <summary>A turned shape: radius and height of each ring, from the bottom up.</summary>
    public void Lathe(int sides, params ReadOnlySpan<(float Radius, float Height)> profile)
    {
        for (int i = 0; i + 1 < profile.Length; i++)
        {
            // Inner joints stay open because the next piece continues there. Four rings make three
            // pieces, of which the third is closed; a single ring draws nothing.
            bool last = i + 2 == profile.Length;
            Cylinder(sides, profile[i].Radius, profile[i + 1].Radius, profile[i].Height, profile[i + 1].Height, 0, last);
        }
    }

    /// <param name="x">middle; <paramref name="y"/> is the bottom</param>
    /// <param name="taper">size of the top in relation to the bottom</param>
    public void Box(float x, float y, float z, float width, float height, float depth, float taper = 1, float bevel = 0)
    {
        // Gives the four corners at one height, starting at the front left. The inset is a fixed
        // length, while size scales the whole outline.
        Vector3[] Level(float at, float size, float inset) =>
        [
            new(x - width / 2 * size + inset, at, z + depth / 2 * size - inset), new(x + width / 2 * size - inset, at, z + depth / 2 * size - inset),
            new(x + width / 2 * size - inset, at, z - depth / 2 * size + inset), new(x - width / 2 * size + inset, at, z - depth / 2 * size + inset),
        ];
        Vector3[] bottom = Level(y, 1, bevel), top = Level(y + height, taper, bevel);
        if (bevel <= 0) Loft(bottom, top);
        else
        {
            // With a bevel, the end faces shrink and the full outline starts one bevel further in.
            // A cube of 0.42 with 0.05 has straight walls from 0.05 to 0.37 and a top 0.32 wide.
            // The bevel must stay below half of each dimension, or the outlines cross.
            Vector3[] lower = Level(y + bevel, 1, 0), upper = Level(y + height - bevel, taper, 0);
            Loft(bottom, lower);
            Loft(lower, upper);
            Loft(upper, top);
        }
        Cap(top);
        Cap(bottom, up: false);
    }

    /// <summary>A round bar between two points.</summary>
    public void Bar(Vector3 from, Vector3 to, float fromRadius, float toRadius, int sides = 6)
    {
        Vector3 along = Vector3.Normalize(to - from);
        // The cross product needs a second direction that isn't parallel to the bar, so X takes
        // the place of Y when the bar is nearly upright. The two ends must differ, since a length
        // of 0 has no direction.
        Vector3 side = Vector3.Normalize(Vector3.Cross(along, MathF.Abs(along.Y) < 0.9f ? Vector3.UnitY : Vector3.UnitX));
        Vector3 other = Vector3.Cross(side, along);
        var low = new Vector3[sides];
        var high = new Vector3[sides];
        for (int i = 0; i < sides; i++)
        {
            float angle = -i * MathF.Tau / sides;
            Vector3 offset = side * MathF.Cos(angle) + other * MathF.Sin(angle);
            (low[i], high[i]) = (from + offset * fromRadius, to + offset * toRadius);
        }
        // Tests whether the first side face looks away from the axis. If it looks inwards, both
        // rings are reversed together, which turns the faces but keeps the pairs of points.
        if (Vector3.Dot(Vector3.Cross(low[1] - low[0], high[0] - low[0]), low[0] - from) < 0)
        {
            Array.Reverse(low);
            Array.Reverse(high);
        }
        Loft(low, high);
        for (int i = 0; i < sides; i++)
        {
            int next = (i + 1) % sides;
            // Unlike a Cylinder, a bar is closed at both ends, and the two fans run in opposite
            // order so that each looks outwards.
            Triangle(to, high[i], high[next]);
            Triangle(from, low[next], low[i]);
        }
    }

    /// <summary>Bars one after another, with round joints: an arm, a leg, a rope.</summary>
    public void Limb(float fromRadius, float toRadius, int sides, params ReadOnlySpan<Vector3> points)
    {
        int parts = points.Length - 1;
        for (int i = 0; i < parts; i++)
            Bar(points[i], points[i + 1], float.Lerp(fromRadius, toRadius, i / (float)parts), float.Lerp(fromRadius, toRadius, (i + 1) / (float)parts), sides);
    }

    /// <summary>An outline in the ground plane (star-shaped, counter-clockwise from above) with some height and a bevelled upper edge.</summary>
    public void Slab(Vector2[] outline, float low, float high, float bevel)
    {
        // Scaling towards the origin moves the farthest point in by exactly the bevel and nearer
        // ones by less. With a farthest point at 0.16 and a bevel of 0.008, the factor is 0.95.
        // The outline must not be empty and has to surround the origin.
        float shrink = 1 - bevel / outline.Max(point => point.Length());
        Vector3[] Level(float y, float size) => [.. outline.Select(point => new Vector3(point.X * size, y, point.Y * size))];
        Vector3[] bottom = Level(low, 1), edge = Level(high - bevel, 1), top = Level(high, shrink);
        Loft(bottom, edge);
        Loft(edge, top);
        // The underside stays open, so the slab has to stand on or in another surface.
        Cap(top);
    }

    /// <summary>A house around the origin, its ridge along X.</summary>
    public void House(float width, float height, float depth, float rise, Vector3 wall, Vector3 roof, float overhang = 0.02f)
    {
        Paint(wall);
        Box(0, 0, 0, width, height, depth);
        // The box ends at the eaves, so these two triangles fill the gables up to the ridge.
        Triangle(new(width / 2, height, depth / 2), new(width / 2, height, -depth / 2), new(width / 2, height + rise, 0));
        Triangle(new(-width / 2, height, -depth / 2), new(-width / 2, height, depth / 2), new(-width / 2, height + rise, 0));

        Paint(roof);
        // The eaves drop along the slope of the roof. With depth 0.16, rise 0.11 and overhang
        // 0.022 the slope is 1.375, so they lie about 0.03 below the top of the wall.
        float edge = width / 2 + overhang, eaves = height - rise / (depth / 2) * overhang, out_ = depth / 2 + overhang;
        Vector3 a = new(-edge, eaves, out_), b = new(edge, eaves, out_), c = new(edge, eaves, -out_), d = new(-edge, eaves, -out_);
        Vector3 left = new(-edge, height + rise, 0), right = new(edge, height + rise, 0), thick = new(0, 0.025f, 0);
        // First come the two upper surfaces, then the edges along the eaves, and last the slanting
        // edges at both gables.
        Quad(a + thick, b + thick, right + thick, left + thick);
        Quad(c + thick, d + thick, left + thick, right + thick);
        Quad(a, b, b + thick, a + thick);
        Quad(c, d, d + thick, c + thick);
        Quad(b, right, right + thick, b + thick);
        Quad(right, c, c + thick, right + thick);
        Quad(d, left, left + thick, d + thick);
        Quad(left, a, a + thick, left + thick);
    }

    /// <summary>
    /// Has to stand above BallPoints: static fields get their values in the order of the text, and
    /// BallPoints would otherwise be computed with 0.
    /// </summary>
    static readonly float Golden = (1 + MathF.Sqrt(5)) / 2;

    /// <summary>
    /// The twelve corners of an icosahedron, brought to length 1. BallFaces refers to them by
    /// position, so their order must not change.
    /// </summary>
    static readonly Vector3[] BallPoints =
    [
        .. new Vector3[]
        {
            new(-1, Golden, 0), new(1, Golden, 0), new(-1, -Golden, 0), new(1, -Golden, 0), new(0, -1, Golden), new(0, 1, Golden),
            new(0, -1, -Golden), new(0, 1, -Golden), new(Golden, 0, -1), new(Golden, 0, 1), new(-Golden, 0, -1), new(-Golden, 0, 1),
        }.Select(Vector3.Normalize),
    ];

    /// <summary>
    /// Three indices per face, twenty faces, all in the same direction of turn so that they look
    /// outwards.
    /// </summary>
    static readonly int[] BallFaces =
    [
        0, 11, 5, 0, 5, 1, 0, 1, 7, 0, 7, 10, 0, 10, 11, 1, 5, 9, 5, 11, 4, 11, 10, 2, 10, 7, 6, 7, 1, 8,
        3, 9, 4, 3, 4, 2, 3, 2, 6, 3, 6, 8, 3, 8, 9, 4, 9, 5, 2, 4, 11, 6, 2, 10, 8, 6, 7, 9, 8, 1,
    ];

    /// <param name="rough">how far its points may stray: 0 is a ball, 0.2 a stone</param>
    /// <param name="finer">how often each face is divided</param>
    public void Ball(Vector3 centre, Vector3 radius, float rough = 0, int finer = 0)
    {
        // Corners are shared by several faces, and each must get the same random shift or the
        // surface would split. The first request for a direction stores its point under rounded
        // coordinates, and later ones find it there.
        var points = new Dictionary<(int, int, int), Vector3>();
        Vector3 Point(Vector3 direction)
        {
            direction = Vector3.Normalize(direction);
            (int, int, int) key = ((int)(direction.X * 900), (int)(direction.Y * 900), (int)(direction.Z * 900));
            if (!points.TryGetValue(key, out Vector3 point))
                points[key] = point = centre + direction * radius * (1 + (rough > 0 ? Between(-rough, rough) : 0));
            return point;
        }
        void Face(Vector3 a, Vector3 b, Vector3 c, int divide)
        {
            if (divide == 0)
            {
                Triangle(Point(a), Point(b), Point(c));
                return;
            }
            // The middles of the edges split a face into four and are pushed out to length 1,
            // which rounds the shape. Ball thus has 20 faces for finer 0, 80 for 1 and 320 for 2.
            Vector3 ab = Vector3.Normalize(a + b), bc = Vector3.Normalize(b + c), ca = Vector3.Normalize(c + a);
            Face(a, ab, ca, divide - 1);
            Face(b, bc, ab, divide - 1);
            Face(c, ca, bc, divide - 1);
            Face(ab, bc, ca, divide - 1);
        }
        for (int i = 0; i < BallFaces.Length; i += 3)
            Face(BallPoints[BallFaces[i]], BallPoints[BallFaces[i + 1]], BallPoints[BallFaces[i + 2]], finer);
    }

    /// <summary>
    /// Here the third argument is finer, while with a Vector3 radius it is rough.
    /// </summary>
    public void Ball(Vector3 centre, float radius, int finer = 0) => Ball(centre, new Vector3(radius), 0, finer);

    /// <summary>An upright star-shaped outline around the origin, seen from both sides.</summary>
    public void Relief(Vector2[] outline, float depth)
    {
        float area = 0;
        for (int i = 0; i < outline.Length; i++)
        {
            Vector2 a = outline[i], b = outline[(i + 1) % outline.Length];
            // Adds up twice the area with a sign; a square from -1 to 1 gives 8 when it runs
            // counter-clockwise. A negative sum means clockwise, and the outline is then reversed
            // so that the faces look outwards.
            area += a.X * b.Y - b.X * a.Y;
        }
        Vector2[] round = area < 0 ? [.. outline.Reverse()] : outline;
        Vector3[] Level(float z, float size) => [.. round.Select(point => new Vector3(point.X * size, point.Y * size, z))];
        // The four layers run from back to front. The outer two are scaled to 0.9, which slants
        // the edges on both sides.
        Vector3[] back = Level(-depth / 2, 0.9f), low = Level(-depth / 4, 1), high = Level(depth / 4, 1), front = Level(depth / 2, 0.9f);
        Loft(back, low);
        Loft(low, high);
        Loft(high, front);
        Cap(front);
        Cap(back, up: false);
    }
}
