using Velmor.Engine;

namespace Velmor.Content.Models;

/// <summary>
/// Collects flat-shaded triangles in tile space (X right, Y up, Z towards the player), counter-clockwise seen from outside.
/// Colour and surface are set before a shape is added and hold until they are changed.
/// </summary>
public sealed partial class MeshBuilder(int seed = 7)
{
    readonly record struct Corner(Vector3 Position, Vector3 Normal, uint Color, uint Surface, Vector2? FromHub = null);

    readonly List<Corner> corners = [];
    readonly Stack<Matrix4x4> outer = new();
    Matrix4x4 place = Matrix4x4.Identity;
    Vector3 color = Vector3.One;
    float glow, gloss;
    Matrix4x4? hub;

    public Random Chance { get; private set; } = new(seed);

    /// <summary>How far the brightness of neighbouring faces may differ.</summary>
    public float Uneven { get; set; }

    /// <summary>0 stands still, 1 is a treetop in the wind.</summary>
    public float Sway { get; set; }

    /// <summary>For cloth: how freely it waves at a corner, from 0 at the pole to 1.</summary>
    public Func<Vector3, float>? Waves { get; set; }

    /// <summary>1 shows the grain of wood. On the ground of the board, where there is none, it makes things float.</summary>
    public float Grain { get; set; }

    /// <summary>The colour of an unpainted piece: everything is made of it, with a mere hint of its paint,
    /// so that pieces in a crowd can be told apart.</summary>
    public Vector3? Plain { get; set; }

    public void Restart(int newSeed) => Chance = new(newSeed);

    public float Between(float low, float high) => low + Chance.NextSingle() * (high - low);

    public T OneOf<T>(params ReadOnlySpan<T> choices) => choices[Chance.Next(choices.Length)];

    public MeshBuilder Paint(string hex, float gloss = 0, float glow = 0) => Paint(Hex(hex), gloss, glow);

    public MeshBuilder Paint(Vector3 rgb, float gloss = 0, float glow = 0)
    {
        if (Plain is { } plain)
        {
            float light = Vector3.Dot(rgb, new(0.3f, 0.59f, 0.11f));
            (rgb, gloss, glow) = (Vector3.Lerp(Shade(plain, 0.34f + 1.05f * light), rgb, 0.42f), 0.35f, 0);
        }
        (color, this.gloss, this.glow) = (rgb, gloss, glow);
        return this;
    }

    /// <summary>Also on an unpainted piece.</summary>
    public void PaintAsIs(string hex) => (color, gloss, glow) = (Hex(hex), 0, 0);

    public static Vector3 Hex(string hex)
    {
        int value = Convert.ToInt32(hex.TrimStart('#'), 16);
        return new Vector3(value >> 16, value >> 8 & 255, value & 255) / 255f;
    }

    public static Vector3 Shade(Vector3 color, float factor) => Vector3.Min(color * factor, Vector3.One);

    /// <summary>What is added inside <paramref name="build"/> stands at this place.</summary>
    public void At(Vector3 position, Action build, float turn = 0, float scale = 1) =>
        At(Matrix4x4.CreateScale(scale) * Matrix4x4.CreateRotationY(turn) * Matrix4x4.CreateTranslation(position), build);

    public void At(float x, float y, float z, Action build, float turn = 0, float scale = 1) => At(new Vector3(x, y, z), build, turn, scale);

    public void At(Matrix4x4 placement, Action build)
    {
        outer.Push(place);
        place = placement * place;
        build();
        place = outer.Pop();
    }

    /// <summary>What is added inside turns in the wind, round an axis that points towards Z from here.</summary>
    public void Turning(Action build)
    {
        hub = place;
        build();
        hub = null;
    }

    public void Triangle(Vector3 a, Vector3 b, Vector3 c) => Triangle(a, b, c, gloss, gloss, gloss);

    /// <summary>A triangle whose gloss differs by corner; water keeps its distance from the shore there.</summary>
    public void Triangle(Vector3 a, Vector3 b, Vector3 c, float glossA, float glossB, float glossC)
    {
        (float swayA, float swayB, float swayC) = (SwayAt(a), SwayAt(b), SwayAt(c));
        a = Vector3.Transform(a, place);
        b = Vector3.Transform(b, place);
        c = Vector3.Transform(c, place);
        Vector3 normal = Vector3.Cross(b - a, c - a);
        if (normal.LengthSquared() < 1e-12f) return;
        normal = Vector3.Normalize(normal);
        Vector3 shade = Uneven > 0 ? Shade(color, 1 + Between(-Uneven, Uneven)) : color;
        uint packed = MeshVertex.Pack(shade.X, shade.Y, shade.Z, glow);
        float facing = hub is { } axis ? (MathF.Atan2(axis.M31, axis.M33) / MathF.Tau + 1) % 1 : 1;
        corners.Add(new(a, normal, packed, MeshVertex.Pack(glossA, swayA, Grain, facing), FromHub(a)));
        corners.Add(new(b, normal, packed, MeshVertex.Pack(glossB, swayB, Grain, facing), FromHub(b)));
        corners.Add(new(c, normal, packed, MeshVertex.Pack(glossC, swayC, Grain, facing), FromHub(c)));
    }

    /// <summary>Up to a half is cloth for the shaders, more is a treetop.</summary>
    float SwayAt(Vector3 corner) => Waves is { } waves ? Math.Clamp(waves(corner), 0, 1) / 2 : Sway;

    Vector2? FromHub(Vector3 corner)
    {
        if (hub is not { } axis) return null;
        Vector3 away = corner - axis.Translation;
        return new Vector2(Vector3.Dot(away, Vector3.Normalize(new(axis.M11, axis.M12, axis.M13))), away.Y) / MeshVertex.SailReach;
    }

    /// <summary>Both halves of a quad get the same shade, so that it reads as one face.</summary>
    public void Quad(Vector3 a, Vector3 b, Vector3 c, Vector3 d)
    {
        (float uneven, Vector3 plain) = (Uneven, color);
        if (uneven > 0) color = Shade(color, 1 + Between(-uneven, uneven));
        Uneven = 0;
        Triangle(a, b, c);
        Triangle(a, c, d);
        (Uneven, color) = (uneven, plain);
    }

    public void BothSides(Vector3 a, Vector3 b, Vector3 c)
    {
        Triangle(a, b, c);
        Triangle(a, c, b);
    }

    /// <summary>The finished model. Corners at one place share the direction in which outlines grow.</summary>
    public Mesh Build()
    {
        static (int, int, int) Place(Vector3 p) => ((int)MathF.Round(p.X * 500), (int)MathF.Round(p.Y * 500), (int)MathF.Round(p.Z * 500));
        var outwards = new Dictionary<(int, int, int), Vector3>();
        foreach (Corner corner in corners)
            outwards[Place(corner.Position)] = outwards.GetValueOrDefault(Place(corner.Position)) + corner.Normal;
        return new([.. corners.Select(corner =>
        {
            Vector3 shared = outwards[Place(corner.Position)];
            Vector3 grown = shared.LengthSquared() > 1e-6f ? Vector3.Normalize(shared) : corner.Normal;
            return new MeshVertex
            {
                Position = corner.Position,
                Normal = corner.FromHub is { } right ? new(corner.Normal, right.X) : new(corner.Normal),
                Color = corner.Color,
                Surface = corner.Surface,
                Outwards = corner.FromHub is { } up ? new(grown, up.Y) : new(grown),
            };
        })]);
    }
}
