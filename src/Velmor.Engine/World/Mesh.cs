using System.Runtime.InteropServices;

namespace Velmor.Engine;

/// <summary>
/// One corner of a triangle in tile space: X right, Y up, Z towards the player, hex radius 1; counter-clockwise seen from outside.
/// Directions and colours take one byte per part.
/// </summary>
[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct MeshVertex
{
    public Vector3 Position;
    /// <summary>
    /// On the sails of a mill the marks of <see cref="Normal"/> and <see cref="Outwards"/> say how far right of and above the
    /// hub the corner is: 128 is 0, 255 is <see cref="SailReach"/>.
    /// </summary>
    public PackedDirection Normal;
    /// <summary>A byte each for red, green, blue and glow.</summary>
    public uint Color;
    /// <summary>A byte each for gloss, swaying in the wind, wood grain, and where sails face: 255 is all the way round.</summary>
    public uint Surface;
    /// <summary>The normal that corners at one place share: outlines grow along it without tearing.</summary>
    public PackedDirection Outwards;

    public const float SailReach = 0.3f;

    public static uint Pack(float r, float g, float b, float a) => Byte(r) | Byte(g) << 8 | Byte(b) << 16 | Byte(a) << 24;
    static uint Byte(float value) => (uint)MathF.Round(Math.Clamp(value, 0, 1) * 255);
}

/// <summary>A direction in four bytes: 128 is 0, 255 is 1.</summary>
public readonly record struct PackedDirection(byte X, byte Y, byte Z, byte Mark)
{
    public PackedDirection(Vector3 direction) : this(Pack(direction.X), Pack(direction.Y), Pack(direction.Z), 0) { }
    /// <param name="mark">-1 to 1</param>
    public PackedDirection(Vector3 direction, float mark) : this(Pack(direction.X), Pack(direction.Y), Pack(direction.Z), Pack(mark)) { }
    static byte Pack(float value) => (byte)MathF.Round(Math.Clamp(value, -1, 1) * 127 + 128);
    public Vector3 ToVector() => new((X - 128) / 127f, (Y - 128) / 127f, (Z - 128) / 127f);
}

/// <summary>Triangles of a model, three corners each.</summary>
public sealed class Mesh
{
    const uint Mark = 0x48534D56;   // "VMSH"
    const int Version = 1;
    static readonly Dictionary<string, Mesh> loaded = [];

    MeshVertex[]? vertices;

    public Mesh(MeshVertex[] vertices, string name = "")
    {
        (this.vertices, Name) = (vertices, name);
        if (vertices.Length == 0) return;
        (Low, High) = (vertices[0].Position, vertices[0].Position);
        foreach (ref readonly MeshVertex vertex in vertices.AsSpan())
            (Low, High) = (Vector3.Min(Low, vertex.Position), Vector3.Max(High, vertex.Position));
    }

    public string Name { get; }
    public MeshVertex[] Vertices => vertices ??= ReadFile(Name)?.vertices ?? [];
    /// <summary>What the back end keeps for this model.</summary>
    public object? Buffer { get; set; }
    /// <summary>The corners of the box around it, in tile space.</summary>
    public Vector3 Low { get; }
    public Vector3 High { get; }

    /// <summary>How far along the ray its first triangle is, in lengths of the direction; infinity when the ray goes past.</summary>
    /// <param name="ray">in tile space</param>
    public float DistanceOn(Ray ray)
    {
        float nearest = float.PositiveInfinity;
        ReadOnlySpan<MeshVertex> corners = Vertices;
        for (int i = 0; i < corners.Length; i += 3)
        {
            Vector3 corner = corners[i].Position, one = corners[i + 1].Position - corner, other = corners[i + 2].Position - corner;
            Vector3 across = Vector3.Cross(ray.Direction, other), way = ray.Origin - corner;
            float size = Vector3.Dot(one, across), u = Vector3.Dot(way, across);
            if (size <= 0 || u < 0 || u > size) continue;   // turned away, or beside the ray
            Vector3 along = Vector3.Cross(way, one);
            float v = Vector3.Dot(ray.Direction, along);
            if (v >= 0 && u + v <= size) nearest = MathF.Min(nearest, Vector3.Dot(other, along) / size);
        }
        return nearest;
    }

    /// <summary>The model of this name in the folder Models of the game's data.</summary>
    public static Mesh Load(string name)
    {
        if (loaded.TryGetValue(name, out Mesh? mesh)) return mesh;
        return loaded[name] = ReadFile(name) ?? new([], name);
    }

    /// <summary>The back end has a copy of what it draws. Whoever needs the corners of a loaded model again makes it read its file.</summary>
    public static void ForgetVertices()
    {
        foreach (Mesh mesh in loaded.Values)
            if (mesh.vertices is { Length: > 0 }) mesh.vertices = null;
    }

    static Mesh? ReadFile(string name)
    {
        string file = Path.Combine(Folders.Data, "Models", name + ".mesh");
        if (!File.Exists(file))
        {
            Log.Error($"The model {name} is missing: {file}");
            return null;
        }
        try
        {
            using FileStream stream = File.OpenRead(file);
            return Read(stream, name);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or InvalidDataException)
        {
            Log.Error($"The model {name} cannot be read: {error.Message}");
            return null;
        }
    }

    public static Mesh Read(Stream stream, string name = "")
    {
        using var reader = new BinaryReader(stream, System.Text.Encoding.UTF8, leaveOpen: true);
        if (reader.ReadUInt32() != Mark || reader.ReadInt32() != Version) throw new InvalidDataException("this is no model of this version");
        int count = reader.ReadInt32();
        if (count < 0 || count % 3 != 0 || count > (stream.Length - stream.Position) / Marshal.SizeOf<MeshVertex>())
            throw new InvalidDataException("the number of corners is wrong");
        var vertices = new MeshVertex[count];
        stream.ReadExactly(MemoryMarshal.AsBytes(vertices.AsSpan()));
        return new(vertices, name);
    }

    public void Write(Stream stream)
    {
        using var writer = new BinaryWriter(stream, System.Text.Encoding.UTF8, leaveOpen: true);
        writer.Write(Mark);
        writer.Write(Version);
        writer.Write(Vertices.Length);
        writer.Write(MemoryMarshal.AsBytes(Vertices.AsSpan()));
    }
}
