/*
 * Keeps three pictures made from the newest sharp one: a small blurred one, a softer one for
 * panels, and the finished one with focus and vignette. Update makes only what is asked for and no
 * longer holds, the blur first, as both others read it. Forget must be called once the sharp
 * picture has changed, or the old ones stay.
 */
using Microsoft.Xna.Framework.Graphics;

namespace Velmor.Engine.Desktop;

/// <summary>The last steps of the main camera's picture: a blurred copy, and the finished picture made of both.</summary>
sealed class BoardComposite(GraphicsDevice device, ScreenQuad screen)
{
    readonly Effect shrink = Shaders.Shrink(device), blur = Shaders.Blur(device), finish = Shaders.Composite(device), copy = Shaders.Copy(device);
    RenderTarget2D? soft, between, finished, panel;
    bool blurHolds, finishedHolds, panelHolds;

    /// <summary>For panels that let the board shine through: more blurred, and without holes where nothing glows.</summary>
    public Texture2D? ForPanels => panel;
    public Texture2D? Finished => finished;

    /// <summary>The picture has changed.</summary>
    public void Forget() => blurHolds = finishedHolds = panelHolds = false;

    public void Update(CameraPicture picture, bool effects, bool panels)
    {
        Texture2D sharp = picture.Newest!.Picture;
        if (!blurHolds) Blur(sharp);
        blurHolds = true;
        if (panels && !panelHolds) MakePanel();
        if (!effects || finishedHolds) return;
        Fit(ref finished, sharp.Width, sharp.Height);
        Camera camera = picture.Camera;
        device.SetRenderTarget(finished);
        finish.Parameters["Picture"].SetValue(sharp);
        finish.Parameters["Soft"].SetValue(soft);
        finish.Parameters["Depths"].SetValue(picture.Newest.Depths);
        finish.Parameters["Focus"].SetValue(new Vector3(camera.FocusDistance, camera.FocusSize, camera.FocusDistance > 0 ? 0.9f : 0));
        finish.Parameters["Vignette"].SetValue(camera.Vignette);
        screen.Draw(finish);
        finishedHolds = true;
    }

    void Blur(Texture2D sharp)
    {
        // A quarter each way, so 1920 x 1080 becomes 480 x 270; a tiny picture still gets one
        // pixel.
        int width = Math.Max(1, sharp.Width / 4), height = Math.Max(1, sharp.Height / 4);
        Fit(ref soft, width, height);
        Fit(ref between, width, height);
        Pass(shrink, sharp, soft!, new(1f / sharp.Width, 1f / sharp.Height));
        // Across into between, then down and back into soft, since a pass cannot read the target
        // that it draws into.
        Pass(blur, soft!, between!, new(1.1f / width, 0));
        Pass(blur, between!, soft!, new(0, 1.1f / height));
    }

    /// <summary>
    /// Reads soft but leaves it as it is, for the finished picture; between is free to be used
    /// again once Blur is done.
    /// </summary>
    void MakePanel()
    {
        Fit(ref panel, soft!.Width, soft.Height);
        Pass(blur, soft, panel!, new(2f / soft.Width, 0));
        Pass(blur, panel!, between!, new(0, 2f / soft.Height));
        Pass(copy, between!, panel!, default);
        panelHolds = true;
    }

    void Pass(Effect effect, Texture2D from, RenderTarget2D to, Vector2 step)
    {
        device.SetRenderTarget(to);
        effect.Parameters["Picture"].SetValue(from);
        // An effect without this parameter gives null here and is drawn all the same.
        effect.Parameters["Step"]?.SetValue(step);
        screen.Draw(effect);
    }

    /// <summary>
    /// A new target has no picture yet, so the caller must draw into it before anything reads it.
    /// </summary>
    void Fit(ref RenderTarget2D? target, int width, int height)
    {
        if (target?.Width == width && target.Height == height) return;
        target?.Dispose();
        target = new(device, width, height, false, SurfaceFormat.Color, DepthFormat.None, 0, RenderTargetUsage.PlatformContents);
    }
}
