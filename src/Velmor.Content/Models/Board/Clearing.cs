namespace Velmor.Content.Models.Board;

/// <summary>
/// Where things may grow on a hex. A hex on which pieces stand opens a clearing: what is tall keeps to the far rim, and the
/// near rim stays low, so that nobody hides behind a tree.
/// </summary>
public sealed class Clearing(bool open, IReadOnlyList<Vector3>? kept = null)
{
    public const float Radius = 0.70f;

    public bool Open => open;

    /// <summary>The distance from the middle at which decoration begins.</summary>
    public float Inner(float closed) => open ? Radius : closed;

    public bool IsFree(float x, float z, float room = 0.05f)
    {
        if (open && x * x + z * z < Radius * Radius) return false;
        return kept == null || kept.All(circle => (circle.X - x) * (circle.X - x) + (circle.Y - z) * (circle.Y - z) > (circle.Z + room) * (circle.Z + room));
    }

    /// <summary>Places for up to <paramref name="count"/> things, farthest from the player first.</summary>
    public IEnumerable<Vector2> Scatter(MeshBuilder m, int count, float inner, float outer, float apart)
    {
        var places = new List<Vector2>();
        for (int tries = 0; tries < count * 40 && places.Count < count; tries++)
        {
            float angle = m.Between(0, MathF.Tau), distance = MathF.Sqrt(m.Between(inner * inner, outer * outer));
            var place = new Vector2(distance * MathF.Sin(angle), distance * MathF.Cos(angle));
            if (MathF.Abs(place.X) > 0.74f || !IsFree(place.X, place.Y, apart * 0.35f) || places.Any(other => (other - place).Length() < apart)) continue;
            places.Add(place);
        }
        return places.OrderBy(place => place.Y);
    }

    /// <summary>How tall things may be at a distance towards the player.</summary>
    public float Height(float z) => open && z > 0.2f ? 0.62f : 1;
}
