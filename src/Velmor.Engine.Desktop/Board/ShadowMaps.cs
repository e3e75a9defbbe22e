using Microsoft.Xna.Framework.Graphics;
using Rectangle = Microsoft.Xna.Framework.Rectangle;

namespace Velmor.Engine.Desktop;

/// <summary>The board seen from the sun, for shadows, and its blurred height seen from above, for the shade round the foot of things.</summary>
sealed class ShadowMaps(GraphicsDevice device, ScreenQuad screen) : IDisposable
{
    const float Reach = 11.2f, HeightMapReach = 11;
    const int HeightMapSize = 512;
    static readonly Vector3 lateAfternoon = Vector3.Normalize(new(-0.74f, 0.62f, 0.20f));

    /// <summary>Keeps whatever is nearest to the light, without a second map for the depth.</summary>
    static readonly BlendState nearest = new()
    {
        ColorSourceBlend = Blend.One, ColorDestinationBlend = Blend.One, ColorBlendFunction = BlendFunction.Min,
        AlphaSourceBlend = Blend.One, AlphaDestinationBlend = Blend.One, AlphaBlendFunction = BlendFunction.Min,
    };

    readonly Effect depth = Shaders.Depth(device), blur = Shaders.Blur(device);
    readonly RenderTarget2D heights = new(device, HeightMapSize, HeightMapSize, false, SurfaceFormat.Single, DepthFormat.None);
    readonly RenderTarget2D blurred = new(device, HeightMapSize, HeightMapSize, false, SurfaceFormat.Single, DepthFormat.None);
    RenderTarget2D? shadows;
    Vector3 sun;
    bool heightsAreOld;

    /// <summary>Draws the maps again if the light or the quality has changed, and what is touched by casters that have.</summary>
    /// <param name="viewRests">while it moves, nobody looks at the shade round the foot of things</param>
    /// <returns>whether all of it is new</returns>
    public bool Update(BoardScene scene, BoardQuality quality, bool viewRests)
    {
        Vector3 now = Sun.Main is { } light ? Vector3.Normalize(Vector3.TransformNormal(-light.Transform.Forward, TileSpace.FromWorld)) : lateAfternoon;
        if (now == sun && shadows?.Width == quality.ShadowMapSize)
        {
            if (!scene.ShadowsChanged)
            {
                if (heightsAreOld && viewRests) DrawHeights(scene);
                return false;
            }
            foreach (Rectangle area in ChangedArea.Parts(scene.Touched, LightProjection, shadows.Bounds)) DrawCasters(scene, shadows, LightProjection, area);
            heightsAreOld = quality.Contact;   // they follow in the next quiet frame: both at once can be felt
            return false;
        }
        sun = now;
        if (shadows?.Width != quality.ShadowMapSize)
        {
            shadows?.Dispose();
            shadows = new(device, quality.ShadowMapSize, quality.ShadowMapSize, false, SurfaceFormat.Single,
                DepthFormat.None, 0, RenderTargetUsage.PlatformContents);
        }
        DrawCasters(scene, shadows, LightProjection, shadows.Bounds);
        if (quality.Contact) DrawHeights(scene);
        return true;
    }

    public void Describe(ref SceneLight light)
    {
        light.Sun = sun;
        light.LightProjection = LightProjection;
        light.ShadowMap = shadows!;
        light.HeightMap = heights;
        light.HeightReach = HeightMapReach;
    }

    /// <summary>Gives the shadows' map back. The next update makes another one.</summary>
    public void Dispose()
    {
        shadows?.Dispose();
        shadows = null;
    }

    Matrix4x4 LightProjection =>
        Matrix4x4.CreateLookAt(sun * 20, Vector3.Zero, Vector3.UnitY) * Matrix4x4.CreateOrthographic(2 * Reach, 2 * Reach * 0.86f, 6, 34);

    void DrawHeights(BoardScene scene)
    {
        heightsAreOld = false;
        Matrix4x4 fromAbove = Matrix4x4.CreateLookAt(new(0, 3, 0), Vector3.Zero, -Vector3.UnitZ);
        DrawCasters(scene, heights, fromAbove * Matrix4x4.CreateOrthographic(2 * HeightMapReach, 2 * HeightMapReach, 0, 4), heights.Bounds);
        for (int round = 0; round < 2; round++)
        {
            float step = (1.2f + round) / HeightMapSize;
            Blur(heights, blurred, new(step, 0));
            Blur(blurred, heights, new(0, step));
        }
    }

    void Blur(Texture2D from, RenderTarget2D to, Vector2 step)
    {
        device.SetRenderTarget(to);
        blur.Parameters["Picture"].SetValue(from);
        blur.Parameters["Step"].SetValue(step);
        screen.Draw(blur);
    }

    void DrawCasters(BoardScene scene, RenderTarget2D target, Matrix4x4 toClip, Rectangle area)
    {
        device.SetRenderTarget(target);
        // Cleared to the greatest depth: white in the shadow map, the height of the table in the other.
        screen.Begin(area, target == heights ? new(0.906f) : Vector4.One);
        device.BlendState = nearest;
        device.DepthStencilState = DepthStencilState.None;
        device.RasterizerState = TileSpace.Culling;
        Draw(scene.Land);
        Draw(scene.Resting);
        Draw(scene.Moving);   // what only changes its colours stands still and goes on casting

        void Draw(List<MeshItem> items)
        {
            foreach (MeshItem item in items)
            {
                if (!item.Casts || !ChangedArea.Reaches(item.Ball, toClip, device)) continue;
                depth.Parameters["ToClip"].SetValue(item.Placement * toClip);
                depth.CurrentTechnique.Passes[0].Apply();
                item.Draw(device);
            }
        }
    }
}
