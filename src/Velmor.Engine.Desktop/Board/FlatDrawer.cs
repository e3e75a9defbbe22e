/*
 * Collects flat things as textured quads in world space and draws them in one go. Each public
 * drawing method follows the same path: Use names the texture, Add works out the corners, Quad
 * appends two triangles to the shared vertex array, and Flush sends everything to the device and
 * empties the collection. Nothing is sorted here: things blend in the order in which they were
 * added. Target and scissor are the caller's business, while blending, depth and culling are set
 * by Flush.
 */
using Microsoft.Xna.Framework.Graphics;

namespace Velmor.Engine.Desktop;

/// <summary>Draws what is flat and transparent in the world: pictures, lines, particles and the shadows under moving pieces.</summary>
sealed class FlatDrawer(GraphicsDevice device, TextureStore textures)
{
    /// <summary>How far things are lifted towards the eye, so that they lie on the bumps of the ground.</summary>
    const float Lift = 0.08f;

    /// <summary>Leaves the glow and the nearness of what is below as they are.</summary>
    public static readonly BlendState Over = new()
    {
        ColorSourceBlend = Blend.One,
        ColorDestinationBlend = Blend.InverseSourceAlpha,
        AlphaSourceBlend = Blend.Zero,
        AlphaDestinationBlend = Blend.One,
    };

    readonly Effect effect = Shaders.Flat(device);
    readonly Texture2D dot = MakeDot(device), plain = TextureStore.Single(device, uint.MaxValue);
    readonly List<Particle> particles = [];
    /// <summary>
    /// First is the index of a batch's first vertex; the batch ends where the next one begins, or
    /// at count for the last.
    /// </summary>
    readonly List<(Texture2D Texture, int First)> batches = [];
    /// <summary>
    /// Grows when needed and is kept between calls; only the first count entries are valid.
    /// </summary>
    InterfaceVertex[] vertices = new InterfaceVertex[1024];
    int count;

    public void Draw(List<FlatItem> items, Camera camera)
    {
        Vector3 eye = camera.Transform.Position;
        foreach (FlatItem item in items)
        {
            if ((item.View.Object.Layer & camera.Layers) == 0) continue;
            if (item.View is SpriteView sprite) Add(sprite);
            else if (item.View is LineView line) Add(line, eye);
        }
        Flush(camera);
    }

    public void Draw(List<ParticleView> views, Camera camera)
    {
        particles.Clear();
        foreach (ParticleView view in views)
            if ((view.Object.Layer & camera.Layers) != 0) view.Collect(particles);
        if (particles.Count == 0) return;
        // Spanned by the camera's own axes, each quad faces the viewer. The size is the full
        // width, hence the halves.
        Vector3 right = camera.Transform.Right, up = camera.Transform.Up;
        Use(dot);
        foreach (Particle particle in particles)
            Add(particle.Position, right * particle.Size / 2, up * particle.Size / 2, particle.Color, particle.Glows);
        Flush(camera);
    }

    /// <summary>While a piece moves, a soft spot on the ground stands in for its shadow.</summary>
    public void DrawDropShadows(List<MeshItem> items, Camera camera)
    {
        Use(dot);
        foreach (MeshItem item in items)
        {
            // Only for items that could cast a shadow but do not at present; one that casts would
            // otherwise get two.
            if (item.Casts || !item.MayCast || (item.View.Object.Layer & camera.Layers) == 0) continue;
            Vector3 center = Vector3.Transform(item.Center, TileSpace.ToWorld) with { Y = 0.1f };
            // Half the width of the spot, capped at 0.45 hex radii: an item of radius 0.3 keeps
            // 0.3, one of 0.8 gets 0.45. The two axes below are world X and Z, so the spot lies
            // flat however the item is turned.
            float size = MathF.Min(item.Radius, 0.45f) * TileSpace.HexRadius;
            Add(center, new(size, 0, 0), new(0, 0, size), new Color(0.10f, 0.07f, 0.05f, 0.55f));
        }
        Flush(camera);
    }

    void Add(SpriteView view)
    {
        Sprite sprite = view.Sprite!;
        // Without a size of its own the view takes a hundredth of the sprite's: 200 becomes 2, so
        // half is 1.
        Vector2 half = (view.Size ?? sprite.Size * 0.01f) / 2;
        Matrix4x4 place = view.Transform.LocalToWorld;
        Use(textures.Of(sprite));
        // The half axes are transformed as directions, so they take on turning and scaling but not
        // the position, which comes in as the centre.
        Add(place.Translation, Vector3.TransformNormal(new(half.X, 0, 0), place), Vector3.TransformNormal(new(0, half.Y, 0), place),
            view.Color * (Color)view.Get("_Color", Color.White));
    }

    void Add(LineView line, Vector3 eye)
    {
        Use(plain);
        IReadOnlyList<Vector3> points = line.Points;
        uint color = Pack(line.Color);
        // Neighbouring segments share the offset at their common point, so the strip has no gap at
        // a bend.
        Vector3 side = Side(0);
        for (int i = 0; i + 1 < points.Count; i++)
        {
            Vector3 next = Side(i + 1);
            Quad(points[i] - side, points[i] + side, points[i + 1] + next, points[i + 1] - next, color);
            side = next;
        }

        // Half the width, across the line and across the view; at a bend between both directions.
        Vector3 Side(int i)
        {
            // An inner point looks from its predecessor to its successor, an end point along its
            // only segment.
            Vector3 along = points[Math.Min(i + 1, points.Count - 1)] - points[Math.Max(i - 1, 0)];
            Vector3 across = Vector3.Cross(along, eye - points[i]);
            float length = across.Length();
            // The length is zero when points coincide or the line runs straight at the eye. The
            // strip then shrinks to nothing there instead of dividing by zero.
            return length < 1e-6f ? default : across * (line.Width / 2 / length);
        }
    }

    void Add(Vector3 center, Vector3 right, Vector3 up, Color color, bool glows = false) =>
        Quad(center - right - up, center - right + up, center + right + up, center + right - up, Pack(color, glows));

    /// <summary>Multiplied by its opacity. What glows hides next to nothing.</summary>
    static uint Pack(Color color, bool glows = false) =>
        MeshVertex.Pack(color.R * color.A, color.G * color.A, color.B * color.A, glows ? color.A * 0.2f : color.A);

    void Use(Texture2D texture)
    {
        // Only neighbours with the same texture are joined: A, A, B, A gives three batches.
        // Joining all of A would change the order of blending.
        if (batches.Count == 0 || batches[^1].Texture != texture) batches.Add((texture, count));
    }

    void Quad(Vector3 a, Vector3 b, Vector3 c, Vector3 d, uint color)
    {
        // Doubling once is enough, since the array starts at 1024 and a quad takes only six
        // places.
        if (count + 6 > vertices.Length) Array.Resize(ref vertices, vertices.Length * 2);
        InterfaceVertex lowerLeft = new() { Position = a, Color = color, Place = new(0, 1) },
            upperRight = new() { Position = c, Color = color, Place = new(1, 0) };
        vertices[count++] = lowerLeft;
        vertices[count++] = new() { Position = b, Color = color, Place = new(0, 0) };
        vertices[count++] = upperRight;
        vertices[count++] = lowerLeft;
        vertices[count++] = upperRight;
        vertices[count++] = new() { Position = d, Color = color, Place = new(1, 1) };
    }

    void Flush(Camera camera)
    {
        if (count > 0)
        {
            device.BlendState = Over;
            // Depth is tested but not written: solid things in front hide these quads, but the
            // quads never hide one another or what is drawn later.
            device.DepthStencilState = DepthStencilState.DepthRead;
            device.RasterizerState = RasterizerState.CullNone;
            effect.Parameters["ToClip"].SetValue(camera.View * camera.Projection);
            // The same perspective factor as for the edges in BoardTools, here times the lift.
            effect.Parameters["Lift"].SetValue(camera.Far * camera.Near / (camera.Far - camera.Near) * Lift);
            for (int i = 0; i < batches.Count; i++)
            {
                int end = i + 1 < batches.Count ? batches[i + 1].First : count;
                // A line with a single point names its texture but adds no quad. Such a batch is
                // skipped, as the device does not accept a draw of zero triangles.
                if (end == batches[i].First) continue;
                effect.Parameters["Picture"].SetValue(batches[i].Texture);
                effect.CurrentTechnique.Passes[0].Apply();
                device.SamplerStates[0] = SamplerState.LinearClamp;
                device.DrawUserPrimitives(PrimitiveType.TriangleList, vertices, batches[i].First, (end - batches[i].First) / 3);
            }
        }
        // Also done when nothing was drawn, because Use may have left an empty batch that would
        // leak into the next call.
        count = 0;
        batches.Clear();
    }

    static Texture2D MakeDot(GraphicsDevice device)
    {
        const int Size = 64;
        var pixels = new uint[Size * Size];
        for (int y = 0; y < Size; y++)
            for (int x = 0; x < Size; x++)
            {
                // Measured from the pixel's centre: 0 in the middle, 1 at the rim of the circle,
                // more in the corners, where the clamp below gives 0.
                float away = new Vector2(x + 0.5f - Size / 2, y + 0.5f - Size / 2).Length() / (Size / 2);
                float light = Math.Clamp(1 - away, 0, 1);
                // Eases both ends so that no rim shows: 0.5 stays 0.5, while 0.25 drops to about
                // 0.16.
                light = light * light * (3 - 2 * light);
                // All four channels are equal, which is white already multiplied by its opacity,
                // as the blending expects.
                pixels[y * Size + x] = MeshVertex.Pack(light, light, light, light);
            }
        var texture = new Texture2D(device, Size, Size);
        texture.SetData(pixels);
        return texture;
    }
}
