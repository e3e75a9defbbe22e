/*
 * Checks rectangles, canvas scale and change notices against numbers worked out by hand. Part
 * hangs an object on the app's canvas or on a given parent, and Close allows a distance of 0.01
 * for rounding. Tests that set Display.Size run a frame before they read what follows from it.
 */
namespace Velmor.Engine.Tests;

public sealed class RectTests : IDisposable
{
    readonly TestApp app = new();
    public void Dispose() => app.Dispose();

    SceneObject Part(SceneObject? parent = null) => new("Part", parent ?? app.Canvas);

    static void Close(Vector2 expected, Vector2 actual) => Assert.True(Vector2.Distance(expected, actual) < 0.01f, $"expected {expected}, got {actual}");

    [Fact]
    public void Offsets_size_and_position_describe_one_rectangle()
    {
        Display.Size = new(960, 540);
        app.Frame();
        RectTransform rect = Part().Rect;
        (rect.AnchorMin, rect.AnchorMax) = (Vector2.Zero, Vector2.One);
        (rect.OffsetMin, rect.OffsetMax) = (new(10, 20), new(-30, -40));
        // The canvas is 960 x 540 units here. The offsets take 10 + 30 from the width and 20 + 40
        // from the height, and with a central pivot the position is their mean: (10 - 30) / 2 =
        // -10.
        Close(new(920, 480), rect.Size);
        Close(new(-40, -60), rect.SizeDelta);
        Close(new(-10, -10), rect.AnchoredPosition);

        rect.Pivot = new(0, 1);
        // A new pivot keeps position and size delta as they were, so it is the rectangle that
        // shifts.
        Close(new(-10, -10), rect.AnchoredPosition);
        Close(new(-40, -60), rect.SizeDelta);
    }

    [Fact]
    public void World_corners_are_pixels_and_follow_the_window()
    {
        RectTransform rect = Part().Place(new(1, 0), new(100, 50), new(-50, 25)).Rect;
        // The scale is the smaller of width / 960 and height / 540: for 960 x 1000 that is 1, not
        // 1.85.
        foreach ((Vector2 window, float scale) in (ReadOnlySpan<(Vector2, float)>)[(new(1920, 1080), 2), (new(1280, 720), 4 / 3f), (new(960, 1000), 1)])
        {
            Display.Size = window;
            app.Frame();
            Vector3[] corners = rect.GetWorldCorners();
            // Corners run from bottom left over top left and top right to bottom right.
            Close(new(window.X - 100 * scale, 0), new(corners[0].X, corners[0].Y));
            Close(new(window.X - 100 * scale, 50 * scale), new(corners[1].X, corners[1].Y));
            Close(new(window.X, 50 * scale), new(corners[2].X, corners[2].Y));
            Close(new(window.X, 0), new(corners[3].X, corners[3].Y));
            Close(new(-50, 25), rect.ToLocal(new(corners[1].X, corners[1].Y)));
        }
    }

    [Fact]
    public void A_place_in_the_world_survives_another_parent()
    {
        SceneObject parent = Part().Place(new(0.2f), new(300, 200));
        RectTransform rect = Part(parent).Place(new(0, 1), new(20, 20), new(15, -15)).Rect;
        Vector3 before = rect.Position;
        rect.SetParent(app.Canvas.Transform);
        Assert.True(Vector3.Distance(before, rect.Position) < 0.01f);
        // Resizing the former parent would move the rectangle if it still hung on it.
        parent.Rect.SizeDelta = new(500, 500);
        Assert.True(Vector3.Distance(before, rect.Position) < 0.01f);
    }

    [Theory]
    [InlineData(CanvasScaling.Expand, 1)]
    [InlineData(CanvasScaling.Shrink, 2)]
    [InlineData(CanvasScaling.Height, 2)]
    public void Canvas_scale_follows_its_rule(CanvasScaling scaling, float expected)
    {
        Canvas canvas = app.Canvas.Get<Canvas>()!;
        int told = 0;
        canvas.ScaleChanged += () => told++;
        // The width asks for 960 / 960 = 1 and the height for 1080 / 540 = 2: Expand takes the
        // smaller, Shrink the larger.
        Display.Size = new(960, 1080);
        canvas.Scaling = scaling;
        app.Frame();
        Assert.Equal(expected, canvas.ScaleFactor);
        Assert.Equal(new Vector2(960, 1080) / expected, canvas.Rect.Size);
        Assert.Equal(1, told);
    }

    [Fact]
    public void Size_changes_are_told_once_after_layout()
    {
        var listener = Part().Fill().Add<SizeListener>();
        app.Frames(3);
        // The first layout counts as a change; frames without a new size add no call.
        Assert.Equal(1, listener.Calls);
        Display.Size = new(1000, 500);
        app.Frames(3);
        Assert.Equal(2, listener.Calls);
    }

    sealed class SizeListener : Component
    {
        public int Calls;
        protected override void OnRectChanged() => Calls++;
    }
}
