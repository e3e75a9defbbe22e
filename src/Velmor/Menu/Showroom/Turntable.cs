/*
 * Builds the stand as a solid of revolution: bands describes its outline from the rim inwards, and
 * Make sweeps each stretch round the axis in 96 flat sides. Bands share no vertices, so colour,
 * gloss and slant change sharply where they meet.
 */
namespace Velmor.UI;

/// <summary>The round stand of walnut, with a ring of brass let into it.</summary>
static class Turntable
{
    const int Sides = 96;

    /// <summary>
    /// From and To are shares of the radius; the heights are used as they are and do not grow with
    /// it.
    /// </summary>
    readonly record struct Band(float From, float FromHeight, float To, float ToHeight, Color Color, float Gloss);

    static readonly Color walnut = Color.Hex("#3a2416"), top = Color.Hex("#4a2f20"), brass = Color.Hex("#c98a3c");

    /// <summary>From the outer edge to the middle.</summary>
    static readonly Band[] bands =
    [
        new(1, 0, 1, 0.05f, walnut, 0.25f), new(1, 0.05f, 0.92f, 0.075f, walnut, 0.25f),
        new(0.92f, 0.075f, 0.91f, 0.095f, brass, 0.95f), new(0.91f, 0.095f, 0.85f, 0.095f, brass, 0.95f), new(0.85f, 0.095f, 0.84f, 0.08f, brass, 0.95f),
        new(0.84f, 0.08f, 0, 0.08f, top, 0.4f),
    ];

    /// <summary>
    /// Has to match the level of the last band, which is the top.
    /// </summary>
    public const float Height = 0.08f;

    public static Mesh Make(float radius)
    {
        List<MeshVertex> vertices = [];
        foreach (Band band in bands)
        {
            // For the upright wall both are equal, so lean becomes (1, 0), straight out; the level
            // top has no rise and gets (0, 1), straight up.
            float outer = band.From * radius, inner = band.To * radius;
            // Leans outwards where the band rises.
            Vector2 lean = Vector2.Normalize(new(band.ToHeight - band.FromHeight, outer - inner));
            for (int i = 0; i < Sides; i++)
            {
                float from = i * MathF.Tau / Sides, to = (i + 1) * MathF.Tau / Sides;
                MeshVertex a = Corner(from, outer, band.FromHeight), b = Corner(to, outer, band.FromHeight);
                MeshVertex c = Corner(to, inner, band.ToHeight), d = Corner(from, inner, band.ToHeight);
                // Two triangles along the diagonal from a to c, wound the same way. In the middle
                // of the top c and d meet, and the second has no area.
                vertices.AddRange([a, c, b, a, d, c]);
            }

            MeshVertex Corner(float angle, float distance, float height)
            {
                (float sin, float cos) = MathF.SinCos(angle);
                // Follows the corner's own angle, so neighbouring sides agree at their common edge
                // and look round.
                var normal = new PackedDirection(new Vector3(cos * lean.X, lean.Y, sin * lean.X));
                return new()
                {
                    Position = new(cos * distance, height, sin * distance), Normal = normal, Outwards = normal,
                    Color = MeshVertex.Pack(band.Color.R, band.Color.G, band.Color.B, 0), Surface = MeshVertex.Pack(band.Gloss, 0, 0, 1),
                };
            }
        }
        return new([.. vertices], nameof(Turntable));
    }
}
