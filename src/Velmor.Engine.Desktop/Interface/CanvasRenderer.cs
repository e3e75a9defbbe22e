/*
 * Turns the quads of the canvases into one list of vertices and indexes each frame, then sends it
 * to the graphics device batch by batch. Draw first calls Add for each quad, which picks the
 * texture, lets Begin go on with a batch or open one, clips the corners and appends them; only
 * then does it set up the device. Lists, counters and the corner buffer are reused from frame to
 * frame, so two calls of Draw must not overlap.
 */
using Microsoft.Xna.Framework.Graphics;

namespace Velmor.Engine.Desktop;

/// <summary>
/// Draws canvases. Quads become triangles of one list; neighbours with the same texture go out in one call.
/// All textures are made while the list is built, because making one in between unsettles the framework's bindings.
/// </summary>
sealed class CanvasRenderer(GraphicsDevice device, TextureStore textures)
{
    /// <summary>
    /// Indexes count from the first vertex of their batch. Begin lets a batch grow only while it
    /// holds fewer than 65528 vertices, and a clipped quad adds at most eight, so none gets more
    /// than 65535.
    /// </summary>
    const int MostVertices = 65536;

    /// <summary>
    /// Adds the source colour as it is, without scaling it by opacity, so pictures, glyphs and
    /// vertex colours must all come multiplied already.
    /// </summary>
    static readonly BlendState Blend = BlendState.AlphaBlend;
    // Interface pictures come at double size: the bias keeps the full version in use down to half size.
    static readonly SamplerState Sampler = new()
    {
        Filter = TextureFilter.LinearMipPoint,
        AddressU = TextureAddressMode.Clamp,
        AddressV = TextureAddressMode.Clamp,
        MipMapLevelOfDetailBias = -0.7f,
    };

    readonly record struct Batch(Texture2D? Texture, int FirstIndex, int FirstVertex, bool InWorld);

    /// <summary>
    /// The brightness is taken from colours already multiplied by opacity, so the tinted result is
    /// multiplied as well and suits Blend. With wash.a at 0.85, 15 percent of the picture's own
    /// colour stays.
    /// </summary>
    readonly Effect effect = GlslEffect.Make(device, "Interface", [new("ToClip", UniformKind.Matrix)], ["Picture"],
        """
        varying vec4 color; varying vec4 wash; varying vec2 place;
        void main() { color = aColor; wash = aSurface; place = aPlace.xy; gl_Position = fix(vec4(aPosition.xyz, 1.0) * ToClip); }
        """,
        """
        varying vec4 color; varying vec4 wash; varying vec2 place;
        void main()
        {
            vec4 c = texture2D(Picture, place) * color;
            float light = dot(c.rgb, vec3(0.299, 0.587, 0.114));
            gl_FragColor = vec4(mix(c.rgb, wash.rgb * light, wash.a), c.a);
        }
        """);
    readonly GlyphAtlas atlas = new(device);
    readonly QuadClipper clipper = new();
    readonly QuadClipper.Corner[] corners = new QuadClipper.Corner[4];
    readonly List<Batch> batches = [];
    InterfaceVertex[] vertices = new InterfaceVertex[4096];
    int[] indices = new int[6144];
    int vertexCount, indexCount;

    /// <summary>The blurred board for quads that ask for it; null while there is none.</summary>
    public Texture2D? Blurred { get; set; }

    /// <summary>A quad of the last frame asked for the blurred board.</summary>
    public bool WantsBlur { get; private set; }

    /// <param name="window">in pixels</param>
    /// <param name="worldToClip">the main camera's, for canvases that lie in the scene</param>
    public void Draw(List<CanvasPicture> canvases, Vector2 window, Matrix4x4 worldToClip)
    {
        // Has to come before the first quad is added: it may dispose the atlas pages, and batches
        // of this frame would be left with dead textures.
        atlas.MakeRoom();
        (vertexCount, indexCount, WantsBlur) = (0, 0, false);
        batches.Clear();
        for (int i = 0; i < canvases.Count; i++)
            foreach (ref readonly Quad quad in canvases[i].Quads.All)
                Add(quad, canvases[i].InWorld, window);
        if (indexCount == 0) return;

        device.BlendState = Blend;
        device.DepthStencilState = DepthStencilState.None;
        device.RasterizerState = RasterizerState.CullNone;
        // A page that the atlas added while the list was built may still be bound; unlike
        // TextureStore.Of, the atlas does not clear that itself.
        TextureStore.ForgetBindings(device);
        // In a window 1920 wide, x 0 becomes -1, 960 becomes 0 and 1920 becomes 1; y runs upwards
        // in the same way.
        Matrix4x4 pixelsToClip = Matrix4x4.CreateScale(2 / window.X, 2 / window.Y, 0) * Matrix4x4.CreateTranslation(-1, -1, 0);
        bool? inWorld = null;
        for (int i = 0; i < batches.Count; i++)
        {
            Batch batch = batches[i];
            int end = i + 1 < batches.Count ? batches[i + 1].FirstIndex : indexCount;
            if (end == batch.FirstIndex) continue;   // all of it was clipped away
            if (batch.InWorld != inWorld)
            {
                inWorld = batch.InWorld;
                effect.Parameters["ToClip"].SetValue(inWorld.Value ? worldToClip : pixelsToClip);
            }
            effect.Parameters["Picture"].SetValue(batch.Texture);
            effect.CurrentTechnique.Passes[0].Apply();
            device.SamplerStates[0] = Sampler;
            device.DrawUserIndexedPrimitives(PrimitiveType.TriangleList, vertices, batch.FirstVertex, vertexCount - batch.FirstVertex,
                indices, batch.FirstIndex, (end - batch.FirstIndex) / 3);
        }
    }

    void Add(in Quad quad, bool inWorld, Vector2 window)
    {
        if (quad.ColorA.A <= 0 && quad.ColorB.A <= 0 && quad.ColorC.A <= 0 && quad.ColorD.A <= 0) return;
        Texture2D texture;
        Vector2 lowerLeft, upperRight;
        switch (quad.Source)
        {
            case Sprite sprite:
                texture = textures.Of(sprite, mayWait: true);
                lowerLeft = new(quad.Cut.X, 1 - quad.Cut.Y);
                upperRight = new(quad.Cut.Right, 1 - quad.Cut.Top);
                break;
            case Glyph glyph:
                if (atlas.Find(glyph) is not { } place) return;
                texture = place.Texture;
                Vector2 size = place.LowerRight - place.UpperLeft;
                lowerLeft = new(place.UpperLeft.X + size.X * quad.Cut.X, place.LowerRight.Y - size.Y * quad.Cut.Y);
                upperRight = new(place.UpperLeft.X + size.X * quad.Cut.Right, place.LowerRight.Y - size.Y * quad.Cut.Top);
                break;
            case BoardBlur when !inWorld:
                // Set even while there is no blurred picture, so that the wish can be seen from
                // outside; until one comes, the quad is drawn plain.
                WantsBlur = true;
                if (Blurred == null) goto default;
                texture = Blurred;
                // Each point shows the part of the blurred picture that lies at its own place in
                // the window. Only the opposite corners A and C are read, so this fits upright
                // quads.
                lowerLeft = new(quad.A.X / window.X, 1 - quad.A.Y / window.Y);
                upperRight = new(quad.C.X / window.X, 1 - quad.C.Y / window.Y);
                break;
            default:
                // Both places are the white pixel, so only the vertex colour counts, and the quad
                // can share a batch with text of the first page.
                texture = atlas.Plain;
                lowerLeft = upperRight = atlas.PlainPlace;
                break;
        }
        Begin(texture, inWorld);
        uint filter = quad.Look switch
        {
            Look.Grey => MeshVertex.Pack(0.92f, 0.92f, 0.92f, 1),
            Look.Sepia => MeshVertex.Pack(1, 0.84f, 0.62f, 0.85f),
            _ => 0,
        };
        corners[0] = new() { Position = quad.A, Color = Multiplied(quad.ColorA, quad.Look), Place = lowerLeft };
        corners[1] = new() { Position = quad.B, Color = Multiplied(quad.ColorB, quad.Look), Place = new(lowerLeft.X, upperRight.Y) };
        corners[2] = new() { Position = quad.C, Color = Multiplied(quad.ColorC, quad.Look), Place = upperRight };
        corners[3] = new() { Position = quad.D, Color = Multiplied(quad.ColorD, quad.Look), Place = new(upperRight.X, lowerLeft.Y) };
        // The clipper is spared for quads wholly inside. One wholly outside comes back with no
        // corners, so the batch just opened for it may stay empty, which Draw allows for.
        ReadOnlySpan<QuadClipper.Corner> seen = quad.Clip is { } clip && !inWorld && !Contains(clip, quad) ? clipper.Cut(corners, clip) : corners;
        int first = vertexCount;
        foreach (ref readonly QuadClipper.Corner corner in seen) Add(corner, filter);
        AddFan(first, seen.Length);
    }

    static bool Contains(Area clip, in Quad quad) =>
        Contains(clip, quad.A) && Contains(clip, quad.B) && Contains(clip, quad.C) && Contains(clip, quad.D);

    static bool Contains(Area clip, Vector3 point) => point.X >= clip.X && point.X <= clip.Right && point.Y >= clip.Y && point.Y <= clip.Top;

    static Vector4 Multiplied(Color color, Look look)
    {
        // Halving the light but not the opacity darkens the quad without letting more shine
        // through: white at opacity 0.5 becomes 0.25, 0.25, 0.25, 0.5.
        float light = look == Look.Dimmed ? color.A * 0.5f : color.A;
        return new(color.R * light, color.G * light, color.B * light, color.A);
    }

    void Begin(Texture2D texture, bool inWorld)
    {
        // Only the last batch can go on: adding to an earlier one would change what is painted
        // over what, as there is no depth test. Text, picture, text thus makes three batches.
        if (batches.Count > 0 && batches[^1].Texture == texture && batches[^1].InWorld == inWorld && vertexCount - batches[^1].FirstVertex < MostVertices - 8)
            return;
        batches.Add(new(texture, indexCount, vertexCount, inWorld));
    }

    void Add(in QuadClipper.Corner corner, uint filter)
    {
        if (vertexCount == vertices.Length) Array.Resize(ref vertices, vertexCount * 2);
        Vector4 color = corner.Color;
        vertices[vertexCount++] = new()
        {
            Position = corner.Position,
            Color = MeshVertex.Pack(color.X, color.Y, color.Z, color.W),
            Filter = filter,
            Place = corner.Place,
        };
    }

    void AddFan(int first, int count)
    {
        // Eight corners make a fan of six triangles, thus 18 indexes at most.
        if (indexCount + 18 > indices.Length) Array.Resize(ref indices, indices.Length * 2);
        int start = first - batches[^1].FirstVertex;
        for (int i = 2; i < count; i++)
        {
            indices[indexCount++] = start;
            indices[indexCount++] = start + i - 1;
            indices[indexCount++] = start + i;
        }
    }
}
