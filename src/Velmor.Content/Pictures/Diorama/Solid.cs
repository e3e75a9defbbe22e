using Velmor.Engine;

namespace Velmor.Content.Pictures.Diorama;

/// <summary>What a ray has met.</summary>
struct Hit
{
    public float Distance;
    public int Triangle;
}

/// <summary>All triangles of a scene in a tree of boxes, so that a ray asks only for a few of them.</summary>
sealed class Solid
{
    struct Node
    {
        public Vector3 Low, High;
        public int First, Count;   // a leaf has triangles; else First is the left child, the right one follows it
    }

    readonly Vector3[] corner, edge1, edge2;
    readonly Node[] nodes;
    int used = 1;

    public readonly Vector3[] Normals, Colors;
    public readonly Vector4[] Surfaces;   // glow, gloss, wood grain, water

    Solid(List<(Vector3 A, Vector3 B, Vector3 C, Vector3 Normal, Vector3 Color, Vector4 Surface)> triangles)
    {
        int count = triangles.Count;
        var order = new int[count];
        var centres = new Vector3[count];
        for (int i = 0; i < count; i++)
        {
            order[i] = i;
            centres[i] = (triangles[i].A + triangles[i].B + triangles[i].C) / 3;
        }
        nodes = new Node[Math.Max(1, 2 * count)];
        Split(0, 0, count, order, centres, triangles);

        corner = new Vector3[count];
        edge1 = new Vector3[count];
        edge2 = new Vector3[count];
        Normals = new Vector3[count];
        Colors = new Vector3[count];
        Surfaces = new Vector4[count];
        for (int i = 0; i < count; i++)
        {
            var triangle = triangles[order[i]];
            (corner[i], edge1[i], edge2[i]) = (triangle.A, triangle.B - triangle.A, triangle.C - triangle.A);
            (Normals[i], Colors[i], Surfaces[i]) = (triangle.Normal, triangle.Color, triangle.Surface);
        }
    }

    public static Solid Of(IEnumerable<(Mesh Mesh, Matrix4x4 Place, bool Water)> parts)
    {
        var triangles = new List<(Vector3, Vector3, Vector3, Vector3, Vector3, Vector4)>();
        foreach ((Mesh mesh, Matrix4x4 place, bool water) in parts)
            for (int i = 0; i + 2 < mesh.Vertices.Length; i += 3)
            {
                MeshVertex vertex = mesh.Vertices[i];
                Vector3 a = Vector3.Transform(vertex.Position, place), b = Vector3.Transform(mesh.Vertices[i + 1].Position, place), c = Vector3.Transform(mesh.Vertices[i + 2].Position, place);
                Vector3 normal = Vector3.Cross(b - a, c - a);
                if (normal.LengthSquared() < 1e-14f) continue;
                Vector3 color = new Vector3(vertex.Color & 255, vertex.Color >> 8 & 255, vertex.Color >> 16 & 255) / 255;
                var surface = new Vector4((vertex.Color >> 24) / 255f, (vertex.Surface & 255) / 255f, (vertex.Surface >> 16 & 255) / 255f, water ? 1 : 0);
                triangles.Add((a, b, c, Vector3.Normalize(normal), color * color, surface));
            }
        return new(triangles);
    }

    void Split(int index, int from, int count, int[] order, Vector3[] centres, List<(Vector3 A, Vector3 B, Vector3 C, Vector3, Vector3, Vector4)> triangles)
    {
        Vector3 low = new(float.MaxValue), high = new(float.MinValue), lowCentre = low, highCentre = high;
        for (int i = from; i < from + count; i++)
        {
            var triangle = triangles[order[i]];
            low = Vector3.Min(low, Vector3.Min(triangle.A, Vector3.Min(triangle.B, triangle.C)));
            high = Vector3.Max(high, Vector3.Max(triangle.A, Vector3.Max(triangle.B, triangle.C)));
            lowCentre = Vector3.Min(lowCentre, centres[order[i]]);
            highCentre = Vector3.Max(highCentre, centres[order[i]]);
        }
        nodes[index] = new() { Low = low, High = high, First = from, Count = count };
        Vector3 size = highCentre - lowCentre;
        if (count <= 4 || size.LengthSquared() < 1e-12f) return;

        int half = Divide(from, count, order, centres, triangles, lowCentre, size);
        int child = used;
        used += 2;
        nodes[index].First = child;
        nodes[index].Count = 0;
        Split(child, from, half, order, centres, triangles);
        Split(child + 1, from + half, count - half, order, centres, triangles);
    }

    // Tries a dozen planes on each axis and takes the one that rays will cross most cheaply.
    static int Divide(int from, int count, int[] order, Vector3[] centres, List<(Vector3 A, Vector3 B, Vector3 C, Vector3, Vector3, Vector4)> triangles, Vector3 low, Vector3 size)
    {
        const int slices = 12;
        Span<Vector3> lows = stackalloc Vector3[slices], highs = stackalloc Vector3[slices];
        Span<int> counts = stackalloc int[slices];
        Span<float> before = stackalloc float[slices];
        (float cost, int axis, int plane) = (float.MaxValue, 0, 0);
        for (int candidate = 0; candidate < 3; candidate++)
        {
            if (size[candidate] < 1e-6f) continue;
            float scale = slices * 0.9999f / size[candidate];
            lows.Fill(new(float.MaxValue));
            highs.Fill(new(float.MinValue));
            counts.Clear();
            for (int i = from; i < from + count; i++)
            {
                int slice = (int)((centres[order[i]][candidate] - low[candidate]) * scale);
                var triangle = triangles[order[i]];
                lows[slice] = Vector3.Min(lows[slice], Vector3.Min(triangle.A, Vector3.Min(triangle.B, triangle.C)));
                highs[slice] = Vector3.Max(highs[slice], Vector3.Max(triangle.A, Vector3.Max(triangle.B, triangle.C)));
                counts[slice]++;
            }
            Vector3 lowSide = new(float.MaxValue), highSide = new(float.MinValue);
            int seen = 0;
            for (int i = 0; i < slices; i++)
            {
                (lowSide, highSide) = (Vector3.Min(lowSide, lows[i]), Vector3.Max(highSide, highs[i]));
                seen += counts[i];
                before[i] = seen == 0 ? 0 : seen * Surface(highSide - lowSide);
            }
            (lowSide, highSide, seen) = (new(float.MaxValue), new(float.MinValue), 0);
            for (int i = slices - 1; i > 0; i--)
            {
                (lowSide, highSide) = (Vector3.Min(lowSide, lows[i]), Vector3.Max(highSide, highs[i]));
                seen += counts[i];
                if (seen == 0 || seen == count) continue;
                float total = before[i - 1] + seen * Surface(highSide - lowSide);
                if (total < cost) (cost, axis, plane) = (total, candidate, i);
            }
        }
        int left = from;
        if (cost < float.MaxValue)
        {
            float scale = slices * 0.9999f / size[axis];
            for (int i = from; i < from + count; i++)
                if ((int)((centres[order[i]][axis] - low[axis]) * scale) < plane) (order[left], order[i]) = (order[i], order[left++]);
        }
        return left > from && left < from + count ? left - from : count / 2;
    }

    static float Surface(Vector3 size) => size.X * size.Y + size.Y * size.Z + size.Z * size.X;

    /// <summary>The nearest triangle, or none with <c>Triangle</c> −1.</summary>
    public Hit Cast(Vector3 origin, Vector3 direction, float reach = float.MaxValue) => Walk(origin, direction, reach, any: false);

    public bool IsBlocked(Vector3 origin, Vector3 direction, float reach) => Walk(origin, direction, reach, any: true).Triangle >= 0;

    Hit Walk(Vector3 origin, Vector3 direction, float reach, bool any)
    {
        var hit = new Hit { Distance = reach, Triangle = -1 };
        Vector3 inverse = Vector3.One / direction;
        Span<int> stack = stackalloc int[64];
        int depth = 0, index = 0;
        if (Enter(ref nodes[0], origin, inverse, hit.Distance) == float.MaxValue) return hit;
        while (true)
        {
            ref Node node = ref nodes[index];
            if (node.Count > 0)
            {
                for (int i = node.First; i < node.First + node.Count; i++)
                {
                    Vector3 p = Vector3.Cross(direction, edge2[i]);
                    float determinant = Vector3.Dot(edge1[i], p);
                    if (MathF.Abs(determinant) < 1e-12f) continue;
                    float factor = 1 / determinant;
                    Vector3 offset = origin - corner[i];
                    float u = Vector3.Dot(offset, p) * factor;
                    if (u is < 0 or > 1) continue;
                    Vector3 q = Vector3.Cross(offset, edge1[i]);
                    float v = Vector3.Dot(direction, q) * factor;
                    if (v < 0 || u + v > 1) continue;
                    float distance = Vector3.Dot(edge2[i], q) * factor;
                    if (distance <= 1e-5f || distance >= hit.Distance) continue;
                    hit = new() { Distance = distance, Triangle = i };
                    if (any) return hit;
                }
            }
            else
            {
                int near = node.First, far = node.First + 1;
                float toNear = Enter(ref nodes[near], origin, inverse, hit.Distance), toFar = Enter(ref nodes[far], origin, inverse, hit.Distance);
                if (toFar < toNear) (near, far, toNear, toFar) = (far, near, toFar, toNear);
                if (toNear < float.MaxValue)
                {
                    if (toFar < float.MaxValue) stack[depth++] = far;
                    index = near;
                    continue;
                }
            }
            if (depth == 0) return hit;
            index = stack[--depth];
        }
    }

    static float Enter(ref Node node, Vector3 origin, Vector3 inverse, float reach)
    {
        Vector3 a = (node.Low - origin) * inverse, b = (node.High - origin) * inverse;
        Vector3 near = Vector3.Min(a, b), far = Vector3.Max(a, b);
        float enter = MathF.Max(MathF.Max(near.X, near.Y), MathF.Max(near.Z, 0)), leave = MathF.Min(MathF.Min(far.X, far.Y), MathF.Min(far.Z, reach));
        return enter <= leave ? enter : float.MaxValue;
    }
}
