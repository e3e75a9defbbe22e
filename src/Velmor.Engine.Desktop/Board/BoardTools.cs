/*
 * Draws meshes for one camera at a time: their surfaces, the thin edges behind them and the lines
 * round outlined ones. Begin turns camera and light into fields that the later calls read, so it
 * has to come first for each camera. Draw and DrawOutlined divide the items between them; for
 * both, Choose refills one shared list with what the camera can see, and the loops after it draw
 * from that list. Target, viewport and scissor must be set beforehand, because Choose also leaves
 * out what misses the area being drawn.
 */
using Microsoft.Xna.Framework.Graphics;

namespace Velmor.Engine.Desktop;

/// <summary>The drawing of single things, shared by all cameras.</summary>
sealed class BoardTools(GraphicsDevice device, TextureStore textures, ScreenQuad screen)
{
    /// <summary>Distances from the board between which the colour filter fades in, where it follows the distance.</summary>
    const float FilterFrom = 9, FilterTo = 50;
    /// <summary>Half the height of the screen is 1; in small windows the edge keeps a pixel.</summary>
    const float EdgeWidth = 0.0032f, EdgePixels = 1.1f;
    /// <summary>An edge lies this far behind its piece, so that it shows on others but not inside the piece.</summary>
    const float EdgeDistance = 0.15f;

    static readonly Comparison<(MeshItem Item, float Distance)> nearestFirst = (a, b) => a.Distance.CompareTo(b.Distance);

    readonly SurfaceEffects surfaces = new(device);
    readonly Effect hull = Shaders.Hull(device), restore = Shaders.Restore(device);
    /// <summary>
    /// Holds the choice of the latest Choose only. The distance is that to the nearest point of the
    /// item's ball, and is negative when the eye is inside it.
    /// </summary>
    readonly List<(MeshItem Item, float Distance)> visible = [];
    readonly Plane[] frustum = new Plane[5];
    Matrix4x4 toClip;
    Vector3 eye, sun;
    float filterShare, shape, depthOfUnit, edgeWidth;

    public FlatDrawer Flats { get; } = new(device, textures);

    /// <summary>Call before anything of one camera's picture is drawn.</summary>
    public void Begin(in SceneLight light, Camera camera)
    {
        // Applied from left to right: tile space, world, camera, clip space. Items are placed and
        // tested in tile space, so the eye is brought there too.
        toClip = TileSpace.ToWorld * camera.View * camera.Projection;
        sun = light.Sun;
        eye = Vector3.Transform(camera.Transform.Position, TileSpace.FromWorld);
        // Clip space is 2 high, so 2 / height is one pixel. At a height of 1080 the minimum is
        // 0.0020 and 0.0032 wins; at 400 it is 0.0055 and wins.
        edgeWidth = MathF.Max(EdgeWidth, 2 * EdgePixels / MathF.Max(1, camera.InPixels.Height));
        // In a perspective picture, a shift of b at distance z changes the depth by about this
        // value times b / z².
        depthOfUnit = camera.Far * camera.Near / (camera.Far - camera.Near);
        hull.Parameters["Time"].SetValue(light.Time);
        shape = camera.InPixels.Width / MathF.Max(1, camera.InPixels.Height);
        // Height divided by the downward part of the view direction is the way along the view to
        // the ground: from 10 up with 0.5 down it is 20, a share of (20 − 9) / 41 ≈ 0.27. A nearly
        // level or rising view would divide by next to nothing, so it counts as farthest.
        float down = -camera.Transform.Forward.Y;
        float distance = down > 0.1f ? camera.Transform.Position.Y / down : FilterTo;
        filterShare = Math.Clamp((distance - FilterFrom) / (FilterTo - FilterFrom), 0, 1);
        surfaces.Begin(light, toClip, eye);
        (Vector4 x, Vector4 y, Vector4 z, Vector4 w) = (Column(toClip, 0), Column(toClip, 1), Column(toClip, 2), Column(toClip, 3));
        // A clip coordinate is the point times one column, so w + x ≥ 0 is the left limit of the
        // view, w − x ≥ 0 the right one and z ≥ 0 the near one. The far limit is not tested.
        frustum[0] = Side(w + x);
        frustum[1] = Side(w - x);
        frustum[2] = Side(w + y);
        frustum[3] = Side(w - y);
        frustum[4] = Side(z);
    }

    static Vector4 Column(in Matrix4x4 matrix, int column) => new(matrix[0, column], matrix[1, column], matrix[2, column], matrix[3, column]);
    /// <summary>
    /// Normalized, so that the product with a point is a distance that IsInView can compare with a
    /// radius.
    /// </summary>
    static Plane Side(Vector4 plane) => Plane.Normalize(new(plane));

    /// <param name="only">null for every surface</param>
    public void Draw(List<MeshItem> items, Camera camera, BoardQuality quality, Material? only)
    {
        // Items with a shell or an outline are left to DrawOutlined; a caller that skips it does
        // not get them at all.
        Choose(items, camera, item => item.ShellWidth == 0 && item.View.Outline == null && (only == null || item.View.Material == only));
        DrawEdges();
        SetSurfaceStates();
        foreach ((MeshItem item, _) in visible) Draw(item, quality);
    }

    void DrawEdges()
    {
        device.BlendState = FlatDrawer.Over;
        device.DepthStencilState = DepthStencilState.Default;
        device.RasterizerState = TileSpace.InnerSides;
        foreach ((MeshItem item, _) in visible)
            if (item.Edge.W > 0) DrawHull(item, item.Edge, edgeWidth, depthOfUnit * EdgeDistance);
    }

    /// <summary>Meshes with a line round them come after everything else: first the line in two steps, then the mesh.</summary>
    public void DrawOutlined(List<MeshItem> items, Camera camera, BoardQuality quality)
    {
        Choose(items, camera, item => item.ShellWidth > 0 || item.View.Outline != null);
        if (visible.Count == 0) return;
        device.BlendState = FlatDrawer.Over;
        // The lines test depth but do not write it, so the mesh drawn afterwards can cover the
        // part of the line that lies over itself.
        device.DepthStencilState = DepthStencilState.DepthRead;
        device.RasterizerState = RasterizerState.CullNone;
        foreach ((MeshItem item, _) in visible) DrawHull(item, new Vector4(0.10f, 0.07f, 0.05f, 1), 0.0125f * LineWidth(item));
        // Narrower than the dark hull before it, 0.0085 against 0.0125, so a dark rim stays
        // visible outside the colour. The colour is multiplied by its opacity because the blending
        // adds it unscaled.
        foreach ((MeshItem item, _) in visible)
        {
            Color color = item.View.Outline?.Color ?? item.View.Get("_Color", Color.White);
            DrawHull(item, new Vector4(color.R * color.A, color.G * color.A, color.B * color.A, color.A), 0.0085f * LineWidth(item));
        }
        SetSurfaceStates();
        // An item with a shell width consists of its lines alone.
        foreach ((MeshItem item, _) in visible)
            if (item.ShellWidth == 0) Draw(item, quality);
    }

    /// <summary>Makes room for drawing what has changed on the land.</summary>
    public void BeginChanges(BoardTarget land, BoardScene scene) =>
        screen.Begin(ChangedArea.Of(scene.Touched, toClip, sun, land.Picture.Bounds), default);

    /// <summary>The pixels of a picture that can show the thing.</summary>
    public Microsoft.Xna.Framework.Rectangle AreaOf(Ball thing, bool withShadow, Microsoft.Xna.Framework.Rectangle whole) =>
        ChangedArea.Of([thing], toClip, withShadow ? sun : default, whole);

    /// <summary>Fills the target with a kept picture and its depth.</summary>
    public void Restore(BoardTarget from)
    {
        restore.Parameters["Picture"].SetValue(from.Picture);
        restore.Parameters["Depths"].SetValue(from.Depths);
        screen.Draw(restore, SamplerState.PointClamp, ScreenQuad.WriteDepthOnly);
    }

    void Choose(List<MeshItem> items, Camera camera, Func<MeshItem, bool> wanted)
    {
        visible.Clear();
        foreach (MeshItem item in items)
            if ((item.View.Object.Layer & camera.Layers) != 0 && wanted(item) && IsInView(item) && ChangedArea.Reaches(item.Ball, toClip, device))
                visible.Add((item, (item.Center - eye).Length() - item.Radius));
        // With the nearest first, the depth test can reject hidden pixels of later items before
        // they are shaded.
        visible.Sort(nearestFirst);
    }

    bool IsInView(MeshItem item)
    {
        // Only a ball wholly behind one plane is dropped. Near a corner of the view one may pass
        // although it is outside, which costs time but loses nothing.
        foreach (Plane side in frustum)
            if (Plane.DotCoordinate(side, item.Center) < -item.Radius) return false;
        return true;
    }

    void SetSurfaceStates()
    {
        device.BlendState = BlendState.Opaque;
        device.DepthStencilState = DepthStencilState.Default;
        device.RasterizerState = TileSpace.Culling;
    }

    void Draw(MeshItem item, BoardQuality quality)
    {
        surfaces.Get(item.View.Material, quality, item.Cutoff > 0).Apply(item, filterShare);
        // Set after the pass is applied, so that these win over any sampler state the pass brings.
        device.SamplerStates[0] = SamplerState.PointClamp;
        device.SamplerStates[1] = SamplerState.LinearClamp;
        device.SamplerStates[2] = SamplerState.LinearWrap;
        item.Draw(device);
    }

    static float LineWidth(MeshItem item) => item.View.Outline?.Width ?? item.ShellWidth;

    void DrawHull(MeshItem item, Vector4 paint, float width, float back = 0)
    {
        hull.Parameters["ToClip"].SetValue(item.Placement * toClip);
        hull.Parameters["Paint"].SetValue(paint);
        // Clip space is 2 wide as well as 2 high, whatever the window's shape; dividing by the
        // shape gives the line the same width in pixels in both directions.
        hull.Parameters["Width"].SetValue(new Vector2(width / shape, width));
        hull.Parameters["Back"].SetValue(back);
        hull.CurrentTechnique.Passes[0].Apply();
        item.Draw(device);
    }
}
