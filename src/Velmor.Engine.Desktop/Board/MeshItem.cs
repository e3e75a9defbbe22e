/*
 * Keeps the drawing data of one mesh view so that it is worked out again only after a change.
 * Refresh compares the view with the values taken last time; a difference makes ReadValues fetch
 * the material values again, and Place runs as well when the matrix, the mesh or the shadow flag
 * differs. MeshBuffers uploads the vertices once and leaves the buffer on the Mesh, so items with
 * the same mesh share it. Refresh has to run before Draw, and Draw needs a Buffer that is not
 * null.
 */
using Microsoft.Xna.Framework.Graphics;

namespace Velmor.Engine.Desktop;

/// <summary>Which kept picture a thing belongs to.</summary>
enum Level
{
    /// <summary>The ground and everything that only moves with the camera.</summary>
    Land,
    /// <summary>Pieces and pictures that have not changed for a moment.</summary>
    Resting,
    Moving,
}

/// <summary>What the renderer remembers about a mesh of the board, ready for the shader.</summary>
sealed class MeshItem(MeshView view)
{
    Matrix4x4 world;
    int changes = -1;
    Mesh? mesh;
    bool mayCast;

    public MeshView View => view;
    public Level Level;
    public long SeenIn;
    /// <summary>
    /// At negative infinity the time since the last change is infinite, so an item counts as long
    /// at rest until a time is written here.
    /// </summary>
    public double ChangedAt = double.NegativeInfinity, MovedAt = double.NegativeInfinity;
    /// <summary>It is part of the shadow map.</summary>
    public bool Casts;

    public VertexBuffer? Buffer { get; private set; }
    public Matrix4x4 Placement { get; private set; }
    public Vector3 Center { get; private set; }
    public float Radius { get; private set; }
    public Ball Ball => new(Center, Radius);
    public Vector3 Tint { get; private set; }
    public Vector3 Emission { get; private set; }
    public Vector3 Rim { get; private set; }
    public float Cutoff { get; private set; }
    public Vector4 FilterTint { get; private set; }
    public Vector2 FilterLight { get; private set; }
    public bool FilterFollowsDistance { get; private set; }
    /// <summary>Above 0 the mesh is only the shell of an outline.</summary>
    public float ShellWidth { get; private set; }
    /// <summary>The colour of a thin edge that keeps it apart from its neighbours; clear for none.</summary>
    public Vector4 Edge { get; private set; }

    public bool IsLand => view.Material is Material.Terrain or Material.Wood or Material.Water;
    /// <summary>What dissolves leaves no shadow behind.</summary>
    public bool MayCast => mayCast && Buffer != null && ShellWidth == 0 && Cutoff == 0;

    /// <summary>Takes over what the game has changed.</summary>
    public (bool Changed, bool Moved) Refresh(GraphicsDevice device)
    {
        Matrix4x4 now = view.Transform.LocalToWorld;
        // A swapped mesh or a switched shadow flag counts as movement too: with the matrix
        // unchanged, switching CastsShadow still returns (true, true).
        bool moved = now != world || view.Mesh != mesh || view.CastsShadow != mayCast;
        bool changed = moved || view.Changes != changes;
        if (!changed) return default;
        world = now;
        mesh = view.Mesh;
        mayCast = view.CastsShadow;
        changes = view.Changes;
        if (moved) Place(device);
        ReadValues();
        return (true, moved);
    }

    public void Draw(GraphicsDevice device)
    {
        device.SetVertexBuffer(Buffer);
        // The vertices have no index buffer, three for each triangle: 36 vertices make 12
        // triangles. The caller applies the effect first.
        device.DrawPrimitives(PrimitiveType.TriangleList, 0, Buffer!.VertexCount / 3);
    }

    void Place(GraphicsDevice device)
    {
        Buffer = mesh == null ? null : MeshBuffers.Of(mesh, device);
        Placement = TileSpace.Placement(world);
        // Without a mesh, Center and Radius keep their previous values; the null Buffer is what
        // marks the item as not drawable.
        if (mesh == null) return;
        Center = Vector3.Transform((mesh.Low + mesh.High) / 2, Placement);
        // The first three rows are where the unit axes land, so the longest gives the greatest
        // stretch. A box of 2 by 2 by 2 has half a diagonal of 1.73; stretched twofold along one
        // axis it gets a radius of 3.46.
        float scale = MathF.Max(new Vector3(Placement.M11, Placement.M12, Placement.M13).Length(), MathF.Max(
            new Vector3(Placement.M21, Placement.M22, Placement.M23).Length(), new Vector3(Placement.M31, Placement.M32, Placement.M33).Length()));
        Radius = (mesh.High - mesh.Low).Length() / 2 * scale;
    }

    void ReadValues()
    {
        Tint = Linear(view.Get("_Color", Color.White)) * Linear(view.Get("_TintColor", Color.White));
        Emission = Linear(view.Get("_EmissionColor", Color.Black));
        Rim = Linear(view.Get("_FresnelColor", Color.White)) * (view.Get("_FresnelIntensivity").X * 0.1f);
        Cutoff = view.Get("_Cutoff").X;
        ShellWidth = view.Get("_In_Offset").X;
        Color edge = view.Get("_Edge");
        // Needs Cutoff from above: a dissolving mesh loses its edge. Unlike the other colours this
        // one is not squared.
        Edge = Cutoff > 0 ? default : new(edge.R, edge.G, edge.B, edge.A);
        Color tint = view.Get("_Tint", Color.White);
        float modifier = view.Get("_TintModifier", 1f).X;
        // The modifier fades the tint in from white: a squared red of 0.25 at modifier 0.5 gives
        // 0.625. The fourth number is how far the filter replaces the colour.
        FilterTint = new(Vector3.Lerp(Vector3.One, Linear(tint), Math.Clamp(modifier, 0, 1)), Math.Clamp(view.Get("_Strength").X, 0, 1));
        FilterLight = new(view.Get("_FilterBrightness", 1f).X, view.Get("_OutputBrightness", 1f).X);
        FilterFollowsDistance = view.Get("_DistanceDynamic").X > 0;
    }

    static Vector3 Linear(Color color) => new(color.R * color.R, color.G * color.G, color.B * color.B);
}

static class MeshBuffers
{
    /// <summary>
    /// Twelve bytes of position and four packed groups of four make the 28, which must match the
    /// layout of a mesh vertex. Usage and index choose the shader attribute through the table in
    /// GlslEffect: Normal 1 arrives as aOutwards.
    /// </summary>
    static readonly VertexDeclaration declaration = new(28,
        new VertexElement(0, VertexElementFormat.Vector3, VertexElementUsage.Position, 0),
        new VertexElement(12, VertexElementFormat.Color, VertexElementUsage.Normal, 0),
        new VertexElement(16, VertexElementFormat.Color, VertexElementUsage.Color, 0),
        new VertexElement(20, VertexElementFormat.Color, VertexElementUsage.Color, 1),
        new VertexElement(24, VertexElementFormat.Color, VertexElementUsage.Normal, 1));

    public static VertexBuffer? Of(Mesh mesh, GraphicsDevice device)
    {
        if (mesh.Buffer is VertexBuffer { IsDisposed: false } buffer) return buffer;
        // An empty mesh gets no buffer, and callers receive null.
        if (mesh.Vertices.Length == 0) return null;
        buffer = new(device, declaration, mesh.Vertices.Length, BufferUsage.WriteOnly);
        buffer.SetData(mesh.Vertices);
        mesh.Buffer = buffer;
        return buffer;
    }
}
