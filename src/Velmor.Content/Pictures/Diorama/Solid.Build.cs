/*
 * Turns placed meshes into the arrays that Walk searches. Of collects the triangles, and the
 * constructor lets Grow cut them into nested parts, with Divide sorting the shared face array in
 * place and Measure finding the box of each part. Leaf appends the faces of a finished part to
 * order, which also sets the order of Normals, Colors and Surfaces. That way the Triangle of a
 * hit, leaf number times eight plus lane, is an index into all three.
 */
using System.Runtime.Intrinsics;
using Velmor.Engine;

namespace Velmor.Content.Pictures.Diorama;

/// <summary>How the tree grows.</summary>
sealed partial class Solid
{
    readonly record struct Face(Vector3 A, Vector3 B, Vector3 C, Vector3 Normal, Vector3 Color, Vector4 Surface)
    {
        /// <summary>
        /// The box corners enclose the whole triangle, while Middle alone decides on which side of
        /// a plane it goes.
        /// </summary>
        public readonly Vector3 Low = Vector3.Min(A, Vector3.Min(B, C)), High = Vector3.Max(A, Vector3.Max(B, C)), Middle = (A + B + C) / 3;
    }

    /// <summary>
    /// A run of neighbours in the face array. It stays valid because later cuts only move faces
    /// within their own part.
    /// </summary>
    readonly record struct Part(int From, int Count, Vector3 Low, Vector3 High);

    readonly Face[] faces;
    readonly List<Vector256<float>> branches = [], leaves = [];
    readonly List<int> links = [];
    /// <summary>
    /// Faces in the order of the leaves, padded to eight for each, so it can be longer than the
    /// face array.
    /// </summary>
    readonly List<Face> order = [];

    Solid(Face[] all)
    {
        faces = all;
        // Fills all the lists, so it must run before they are copied. The first branch gets index
        // 0, where Walk begins. An empty scene still gets one branch with a leaf that nothing can
        // hit.
        Grow(Measure(0, all.Length));
        (boxes, corners, below) = ([.. branches], [.. leaves], [.. links]);
        Normals = [.. order.Select(face => face.Normal)];
        Colors = [.. order.Select(face => face.Color)];
        Surfaces = [.. order.Select(face => face.Surface)];
    }

    public static Solid Of(IEnumerable<(Mesh Mesh, Matrix4x4 Place, bool Water)> parts)
    {
        var faces = new List<Face>();
        foreach ((Mesh mesh, Matrix4x4 place, bool water) in parts)
            for (int i = 0; i + 2 < mesh.Vertices.Length; i += 3)
            {
                // Colour and surface come from the first corner and hold for the whole triangle.
                MeshVertex vertex = mesh.Vertices[i];
                Vector3 a = Vector3.Transform(vertex.Position, place);
                Vector3 b = Vector3.Transform(mesh.Vertices[i + 1].Position, place);
                Vector3 c = Vector3.Transform(mesh.Vertices[i + 2].Position, place);
                Vector3 normal = Vector3.Cross(b - a, c - a);
                // The length is twice the area. A triangle this thin has no reliable normal, and
                // normalizing zero would give NaN.
                if (normal.LengthSquared() < 1e-14f) continue;
                Vector3 color = new Vector3(vertex.Color & 255, vertex.Color >> 8 & 255, vertex.Color >> 16 & 255) / 255;
                var surface = new Vector4((vertex.Color >> 24) / 255f, (vertex.Surface & 255) / 255f, (vertex.Surface >> 16 & 255) / 255f, water ? 1 : 0);
                // Squaring the colour makes it roughly linear: a byte of 128 becomes 0.50 and then
                // 0.25. Develop takes the square root at the end.
                faces.Add(new(a, b, c, Vector3.Normalize(normal), color * color, surface));
            }
        return new([.. faces]);
    }

    /// <summary>Cuts the largest part in two until there are eight, and each of them again.</summary>
    int Grow(Part whole)
    {
        // The branch reserves its own slots before it calls itself, so that its children line up
        // behind it and the index stays right.
        int index = links.Count / Wide;
        links.AddRange(new int[Wide]);
        branches.AddRange(new Vector256<float>[6]);
        var parts = new List<Part> { whole };
        // Only parts with more than eight faces can be cut. When none is left, DefaultIfEmpty
        // yields a part of count 0, which ends the loop.
        while (parts.Count < Wide
            && parts.Where(part => part.Count > Wide).DefaultIfEmpty().MaxBy(part => Surface(part.High - part.Low)) is { Count: > 0 } largest)
        {
            // Divide reorders the faces, so both halves can be measured only afterwards.
            int left = Divide(largest.From, largest.Count);
            parts[parts.IndexOf(largest)] = Measure(largest.From, left);
            parts.Add(Measure(largest.From + left, largest.Count - left));
        }
        // A leaf is stored as its complement to tell it from a branch: leaf 0 becomes -1 and leaf
        // 5 becomes -6. Slots without a part keep 0, the root, and rely on their impossible boxes
        // never to be followed.
        for (int i = 0; i < parts.Count; i++) links[index * Wide + i] = parts[i].Count > Wide ? Grow(parts[i]) : ~Leaf(parts[i]);
        while (parts.Count < Wide) parts.Add(new(0, 0, new(float.MaxValue), new(float.MinValue)));   // no ray meets these
        for (int axis = 0; axis < 3; axis++)
        {
            branches[index * 6 + axis * 2] = Eight(i => parts[i].Low[axis]);
            branches[index * 6 + axis * 2 + 1] = Eight(i => parts[i].High[axis]);
        }
        return index;
    }

    int Leaf(Part part)
    {
        int first = order.Count;
        // Empty places get a triangle without edges. Its determinant is 0, so Meet calculates NaN,
        // and each comparison with that is false.
        for (int i = 0; i < Wide; i++) order.Add(i < part.Count ? faces[part.From + i] : default);
        for (int axis = 0; axis < 3; axis++) leaves.Add(Eight(i => order[first + i].A[axis]));
        // Edges instead of corners, because Meet needs them for every ray.
        for (int axis = 0; axis < 3; axis++) leaves.Add(Eight(i => order[first + i].B[axis] - order[first + i].A[axis]));
        for (int axis = 0; axis < 3; axis++) leaves.Add(Eight(i => order[first + i].C[axis] - order[first + i].A[axis]));
        // Every leaf adds exactly eight faces, so the division leaves no remainder.
        return first / Wide;
    }

    static Vector256<float> Eight(Func<int, float> lane) => Vector256.Create(lane(0), lane(1), lane(2), lane(3), lane(4), lane(5), lane(6), lane(7));

    Part Measure(int from, int count)
    {
        // Starts inside out, so the first face sets both corners; a count of 0 leaves it so.
        Vector3 low = new(float.MaxValue), high = new(float.MinValue);
        for (int i = from; i < from + count; i++) (low, high) = (Vector3.Min(low, faces[i].Low), Vector3.Max(high, faces[i].High));
        return new(from, count, low, high);
    }

    // Tries a dozen planes on each axis and takes the one that rays will cross most cheaply.
    int Divide(int from, int count)
    {
        // Faces are counted into slices by their middles, so each axis needs one pass over them
        // and not one for each plane. The result is the size of the left part, at least 1 and less
        // than count, or Grow would never end.
        const int slices = 12;
        Vector3 low = new(float.MaxValue), size = new(float.MinValue);
        for (int i = from; i < from + count; i++) (low, size) = (Vector3.Min(low, faces[i].Middle), Vector3.Max(size, faces[i].Middle));
        size -= low;
        Span<Vector3> lows = stackalloc Vector3[slices], highs = stackalloc Vector3[slices];
        Span<int> counts = stackalloc int[slices];
        Span<float> before = stackalloc float[slices];
        (float cost, int axis, int plane) = (float.MaxValue, 0, 0);
        for (int candidate = 0; candidate < 3; candidate++)
        {
            // With all middles in one plane there is nothing to cut on this axis, and the scale
            // would become huge or infinite.
            if (size[candidate] < 1e-6f) continue;
            // Slightly under twelve, so the farthest middle stays in the last slice: with a size
            // of 6 it comes to 11.9988 and thus slice 11.
            float scale = slices * 0.9999f / size[candidate];
            lows.Fill(new(float.MaxValue));
            highs.Fill(new(float.MinValue));
            counts.Clear();
            for (int i = from; i < from + count; i++)
            {
                int slice = (int)((faces[i].Middle[candidate] - low[candidate]) * scale);
                (lows[slice], highs[slice]) = (Vector3.Min(lows[slice], faces[i].Low), Vector3.Max(highs[slice], faces[i].High));
                counts[slice]++;
            }
            Vector3 lowSide = new(float.MaxValue), highSide = new(float.MinValue);
            int seen = 0;
            for (int i = 0; i < slices; i++)
            {
                (lowSide, highSide) = (Vector3.Min(lowSide, lows[i]), Vector3.Max(highSide, highs[i]));
                seen += counts[i];
                // Cost of all slices up to this one. Without faces the box is still inside out,
                // and its surface would be meaningless.
                before[i] = seen == 0 ? 0 : seen * Surface(highSide - lowSide);
            }
            (lowSide, highSide, seen) = (new(float.MaxValue), new(float.MinValue), 0);
            // Plane i parts slices 0 to i - 1 from i to 11. Going backwards, the right side grows
            // while the left is read from before.
            for (int i = slices - 1; i > 0; i--)
            {
                (lowSide, highSide) = (Vector3.Min(lowSide, lows[i]), Vector3.Max(highSide, highs[i]));
                seen += counts[i];
                if (seen == 0 || seen == count) continue;
                // Faces times box surface on both sides: 10 faces at 2 and 30 at 1 cost 50. A
                // larger box is met by more rays, and each of them has to try its faces.
                float total = before[i - 1] + seen * Surface(highSide - lowSide);
                if (total < cost) (cost, axis, plane) = (total, candidate, i);
            }
        }
        int left = from;
        if (cost < float.MaxValue)
        {
            // Must be the same formula as in the count above, or faces would land on another side
            // than the one that was priced.
            float scale = slices * 0.9999f / size[axis];
            for (int i = from; i < from + count; i++)
                if ((int)((faces[i].Middle[axis] - low[axis]) * scale) < plane) (faces[left], faces[i]) = (faces[i], faces[left++]);
        }
        // If no plane was found, as when all middles coincide, the part is halved as it lies: 20
        // faces give 10.
        return left > from && left < from + count ? left - from : count / 2;
    }

    /// <summary>
    /// Half the surface of a box, which is enough, as the values are only compared with each other.
    /// </summary>
    static float Surface(Vector3 size) => size.X * size.Y + size.Y * size.Z + size.Z * size.X;
}
