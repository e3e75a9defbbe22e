using Velmor.Content.Pictures.Diorama;
using Velmor.Engine;

namespace Velmor.Content.Models;

/// <summary>Thin dark paint that gathers in folds, under brims and at the feet, and leaves the edges bright:
/// so one tells the parts of a model apart from afar.</summary>
static class Wash
{
    const int Rays = 48;
    /// <summary>Farther away nothing takes light.</summary>
    const float Reach = 0.4f;
    const float Darkest = 0.3f, Brightest = 1.12f, Strength = 1.35f;

    static readonly Vector3[] rays = [.. Enumerable.Range(0, Rays).Select(i =>
    {
        float away = MathF.Sqrt((i + 0.5f) / Rays), turn = i * 2.3999632f;
        return new Vector3(MathF.Cos(turn) * away, MathF.Sqrt(1 - away * away), MathF.Sin(turn) * away);
    })];

    public static Mesh Over(Mesh mesh)
    {
        Solid solid = Solid.Of([(mesh, Matrix4x4.Identity, false)]);
        MeshVertex[] corners = mesh.Vertices;
        for (int first = 0; first + 2 < corners.Length; first += 3)
        {
            Vector3 a = corners[first].Position, b = corners[first + 1].Position, c = corners[first + 2].Position, across = Vector3.Cross(b - a, c - a);
            if (across.LengthSquared() < 1e-14f) continue;
            Vector3 normal = Vector3.Normalize(across), middle = (a + b + c) / 3;
            for (int i = first; i < first + 3; i++)
            {
                // A little off the corner, where neither edge is in the way.
                Vector3 place = Vector3.Lerp(corners[i].Position, middle, 0.08f) + normal * 0.003f;
                corners[i].Color = Shade(corners[i].Color, Math.Clamp(Brightest - Strength * Covered(solid, place, normal), Darkest, Brightest));
            }
        }
        return mesh;
    }

    /// <returns>0 under the open sky, 1 in a hole</returns>
    static float Covered(Solid solid, Vector3 place, Vector3 normal)
    {
        Vector3 side = Vector3.Normalize(Vector3.Cross(normal, MathF.Abs(normal.Y) < 0.9f ? Vector3.UnitY : Vector3.UnitX));
        Vector3 other = Vector3.Cross(normal, side);
        float sum = 0;
        foreach (Vector3 ray in rays)
        {
            Vector3 way = side * ray.X + normal * ray.Y + other * ray.Z;
            float distance = solid.Cast(place, way).Distance;
            if (way.Y < 0) distance = Math.Min(distance, Math.Max(0, place.Y) / -way.Y);   // the ground it stands on
            sum += Math.Max(0, 1 - distance / Reach);
        }
        return sum / Rays;
    }

    /// <summary>What lies open gets a little white, so that dark models have edges too. Colours are squared before they are lit.</summary>
    static uint Shade(uint color, float light)
    {
        float edge = Math.Max(0, light - 1) * 0.3f;
        uint Part(int shift)
        {
            float part = (color >> shift & 255) / 255f;
            return (uint)(MathF.Sqrt(Math.Min(1, part * part * light + edge)) * 255 + 0.5f) << shift;
        }
        return Part(0) | Part(8) | Part(16) | color & 0xff000000;
    }
}
