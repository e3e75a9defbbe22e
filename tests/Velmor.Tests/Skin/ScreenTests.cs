/*
 * Checks what depends on the screen: size class, safe area, adjustments for narrow and wide
 * shapes, render scale and visible corners. The app starts as a phone. Tests set the static
 * Display values, run frames so that the components take them in, and read the resulting scales
 * and offsets.
 */
namespace Velmor.Tests;

public sealed class ScreenTests : IDisposable
{
    readonly TestApp app = new(phone: true);

    public void Dispose() => app.Dispose();

    /// <summary>
    /// The diagonal in pixels is divided by the dpi: 1920 by 1080 at 400 gives about 5.5 inches. A
    /// height of zero makes the width the diagonal, so 1090 and 1300 at 100 stand for 10.9 and 13
    /// inches. Without a dpi there is no size to tell, and the class is UNKNOWN.
    /// </summary>
    [Theory]
    [InlineData(1920, 1080, 400, PlatformManager.DeviceSizeType.XS)]
    [InlineData(1090, 0, 100, PlatformManager.DeviceSizeType.L)]
    [InlineData(1300, 0, 100, PlatformManager.DeviceSizeType.UNKNOWN)]
    [InlineData(1920, 1080, 0, PlatformManager.DeviceSizeType.UNKNOWN)]
    public void The_diagonal_tells_the_size_class(float width, float height, float dpi, PlatformManager.DeviceSizeType size)
    {
        (Display.Size, Display.Dpi) = (new(width, height), dpi);
        Assert.Equal(size, PlatformManager.DeviceSizeByDiagonalInches());
    }

    [Fact]
    public void A_phone_canvas_waits_for_the_safe_area_and_keeps_its_panels_inside()
    {
        Assert.True(PlatformManager.IsMobile && !PlatformManager.IsStandalone);
        Assert.Equal(DeviceKind.Handheld, PlatformManager.DeviceType);
        // NaN plays a safe area that is not known yet. The scale factor has to stay at zero until
        // a real one arrives, even over several frames.
        Display.SafeArea = new(float.NaN, 0, 0, 0);
        SceneObject canvas = PlatformCanvasScaler.FitToPhone(Skin.Canvas("Phone", CanvasOrder.Hud));
        SceneObject panel = Skin.Group(canvas, "Panel"), background = Skin.Group(panel, "Background");
        panel.Add<PlatformSafetyAreaScaler>();
        var anti = background.Add<AntiSafetyAreaScaler>();
        (anti.counterLeft, anti.counterBottom) = (true, true);
        app.Frames(3);
        var scaler = canvas.Get<PlatformCanvasScaler>()!;
        Assert.Equal(0, scaler.ScaleFactor);

        Display.SafeArea = new(128, 72, 1152, 648);   // a notch of a tenth on the left, a bar at the bottom
        app.Frames(2);
        Assert.Equal(1.25f, scaler.ScaleFactor);
        Vector2 reference = canvas.Get<Canvas>()!.ReferenceSize;
        Assert.Equal(788.9f, reference.X, 0.1f);
        Assert.Equal(444.4f, reference.Y, 0.1f);
        // Canvas units per pixel, about 444.4 / 720 = 0.617, so the 128 pixels of the notch become
        // about 79 units. The same inset is expected on the right, where the safe area reaches the
        // edge, while the top stays at zero.
        float unit = reference.Y / 720;
        Assert.Equal((128 * unit, 72 * unit, -128 * unit, 0), (panel.Rect.OffsetMin.X, panel.Rect.OffsetMin.Y, panel.Rect.OffsetMax.X, panel.Rect.OffsetMax.Y));
        // The background undoes its parent's inset on the two sides it was told to counter, and so
        // reaches the screen's edge there again. The other two sides keep following the panel.
        Assert.Equal(-panel.Rect.OffsetMin, background.Rect.OffsetMin);
        Assert.Equal(default, background.Rect.OffsetMax);
        Assert.True(PlatformManager.IsSafeAreaActive);
    }

    /// <summary>
    /// The shapes are 4:3, 16:9, 2:1 and 2.1:1. Scaling down applies to the first alone, and
    /// folding to the last, so the limit for folding lies between 2 and 2.1.
    /// </summary>
    [Theory]
    [InlineData(1024, 768, 0.92f, 30)]
    [InlineData(1280, 720, 1, 30)]
    [InlineData(1440, 720, 1, 30)]
    [InlineData(1512, 720, 1, 0)]
    public void Narrow_and_wide_screens_get_their_adjustments(float width, float height, float scale, float foldedHeight)
    {
        Display.Size = new(width, height);
        SceneObject panel = Skin.Group(app.Canvas, "Panel").Place(new(0.5f), new(100, 30));
        panel.Add<ScaleDownOnNarrowScreen>();
        panel.Add<LobbyGameTypeShrinker>();
        app.Frame();
        Assert.Equal((scale, foldedHeight), (panel.Transform.LocalScale.X, panel.Rect.Height));
    }

    [Fact]
    public void The_board_is_drawn_smaller_while_frames_are_rare()
    {
        app.Canvas.Add<Utilities.DynamicResolution>();
        for (int i = 0; i < 30; i++) app.Frame(1 / 15f);
        Assert.Equal(0.5f, Display.RenderScale, 0.001f);
        // The first second or so at 25 frames per second lets the scale settle; the next stretch
        // at that rate must not move it. No particular value is expected, just one that holds.
        for (int i = 0; i < 30; i++) app.Frame(1 / 25f);
        float kept = Display.RenderScale;
        for (int i = 0; i < 30; i++) app.Frame(1 / 25f);
        Assert.Equal(kept, Display.RenderScale);
        app.Run(2);
        Assert.Equal(1, Display.RenderScale, 0.001f);
    }

    [Fact]
    public void Corners_are_counted_on_the_screen_only()
    {
        // The square is centred on the left edge of the screen, so its two left corners fall
        // outside and two remain.
        RectTransform half = Skin.Group(app.Canvas, "Half").Place(new(0, 0.5f), new(100, 100)).Rect;
        Assert.Equal((2, true, false), (half.CountCornersVisibleFrom(null), half.IsVisibleFrom(null), half.IsFullyVisibleFrom(null)));
    }
}
