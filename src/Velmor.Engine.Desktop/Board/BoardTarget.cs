using Microsoft.Xna.Framework.Graphics;

namespace Velmor.Engine.Desktop;

/// <summary>A picture of the board that is kept together with its depth.</summary>
sealed class BoardTarget : IDisposable
{
    readonly RenderTargetBinding[] bindings;

    /// <param name="onlyKept">nothing is drawn here that hides other things: it needs no depth of its own for that</param>
    public BoardTarget(GraphicsDevice device, int width, int height, int samples, bool onlyKept = false)
    {
        Picture = new(device, width, height, false, SurfaceFormat.Color, onlyKept ? DepthFormat.None : DepthFormat.Depth24,
            samples, RenderTargetUsage.PlatformContents);
        Depths = new(device, width, height, false, samples > 0 ? SurfaceFormat.Color : SurfaceFormat.Single,
            DepthFormat.None, samples, RenderTargetUsage.PlatformContents);
        bindings = [Picture, Depths];
    }

    /// <summary>The alpha channel holds the glow.</summary>
    public RenderTarget2D Picture { get; }
    /// <summary>1 − depth; with smoothed edges the distance instead.</summary>
    public RenderTarget2D Depths { get; }

    public void Begin(GraphicsDevice device) => device.SetRenderTargets(bindings);

    public void Dispose()
    {
        Picture.Dispose();
        Depths.Dispose();
    }
}
