/*
 * Checks what a canvas hands over for drawing after a frame: colours, sizes, order and the memory
 * spent on it. The tests build small trees of pictures, labels and groups under the test canvas,
 * run a frame, and read the finished quads through Drawn or the hits through Ui.HitsAt. A change
 * to the scene is followed by another frame before the result is read again.
 */
namespace Velmor.Engine.Tests;

public sealed class DrawingTests : IDisposable
{
    readonly TestApp app = new();
    public void Dispose() => app.Dispose();

    /// <summary>
    /// Fetched anew at each use, so it shows the picture of the last frame and not changes made
    /// since.
    /// </summary>
    ReadOnlySpan<Quad> Drawn => app.Canvas.Get<Canvas>()!.Picture.Quads.All;

    T Part<T>(SceneObject parent, Vector2 size) where T : Component, new() => new SceneObject("Part", parent).Place(new(0.5f), size).Add<T>();

    /// <summary>
    /// The opacities multiply: 0.5 * 0.5 from the two outer groups, 0.8 from the inner one and 0.5
    /// from the colour make 0.1. Leaving out the outer groups gives 0.8 * 0.5 = 0.4. A second group
    /// on the inner object still counts and halves that to 0.2.
    /// </summary>
    [Fact]
    public void Groups_fade_their_branch_and_may_leave_enclosing_ones()
    {
        SceneObject outer = new SceneObject("Outer", app.Canvas).Fill(), inner = new SceneObject("Inner", outer).Fill();
        outer.Add<UiGroup>().Alpha = 0.5f;
        outer.Add<UiGroup>().Alpha = 0.5f;
        var group = inner.Add<UiGroup>();
        group.Alpha = 0.8f;
        Part<Image>(inner, new(10, 10)).Color = new(1, 0, 0, 0.5f);
        app.Frame();
        Assert.Equal(0.1f, Drawn[0].ColorA.A, 0.001f);
        group.IgnoresEnclosingGroups = true;
        app.Frame();
        Assert.Equal(0.4f, Drawn[0].ColorA.A, 0.001f);
        inner.Add<UiGroup>().Alpha = 0.5f;
        app.Frame();
        Assert.Equal(0.2f, Drawn[0].ColorA.A, 0.001f);
    }

    [Fact]
    public void A_control_shows_what_a_group_on_its_own_object_says()
    {
        var button = Part<Image>(app.Canvas, new(50, 20)).Object.Add<Button>();
        // Only the disabled tint differs from none, so red can come only from the button having
        // noticed the group beside it.
        button.Tints = ControlTints.None with { Disabled = Color.Red };
        button.Object.Add<UiGroup>().Interactable = false;
        app.Frame();
        Assert.Equal(Color.Red, Drawn[0].ColorA);
    }

    [Fact]
    public void Stretched_pictures_keep_their_borders()
    {
        var image = Part<Image>(app.Canvas, new(200, 50));
        byte[] png = [0x89, (byte)'P', (byte)'N', (byte)'G', 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 40, 0, 0, 0, 40];
        (image.Sprite, image.Kind) = (new Sprite("frame", () => png, pixelsPerUnit: 2, new(10)), ImageKind.Sliced);
        app.Frame();
        Assert.Equal(9, Drawn.Length);
        float scale = app.Canvas.Get<Canvas>()!.ScaleFactor;
        // A border of 10 pixels at 2 pixels per unit is 5 units wide, which leaves 200 - 2 * 5 =
        // 190 for the middle. Quad 4 of the nine is that middle piece. Quads are measured in
        // screen pixels, hence the scale factor.
        Assert.Equal(5 * scale, Drawn[0].D.X - Drawn[0].A.X, 0.01f);
        Assert.Equal(190 * scale, Drawn[4].D.X - Drawn[4].A.X, 0.01f);
        Assert.Equal(new(0.25f, 0.25f, 0.5f, 0.5f), Drawn[4].Cut);
    }

    [Fact]
    public void Canvases_are_drawn_by_order_and_vanish_when_switched_off()
    {
        SceneObject front = new SceneObject("Front", app.Canvas).Fill(), back = new SceneObject("Back", app.Canvas).Fill();
        // The front canvas is created first but has the higher order, so the hits must follow
        // Order and not the order of creation.
        front.Add<Canvas>().Order = 60;
        back.Add<Canvas>().Order = 5;
        Part<Image>(front, new(20, 20));
        Part<Image>(back, new(20, 20));
        app.Frame();
        Vector2 middle = Display.Size / 2;
        Assert.Equal(["Back", "Front"], Ui.HitsAt(middle).Select(hit => hit.Object.Parent!.Name));
        // Switching off the outer canvas takes the nested ones off the screen, although their
        // objects remain active.
        app.Canvas.Get<Canvas>()!.Enabled = false;
        app.Frame();
        Assert.Empty(Ui.HitsAt(middle));
        Assert.True(front.ActiveInHierarchy);
    }

    [Fact]
    public void A_thousand_widgets_are_drawn_without_garbage()
    {
        var labels = new List<Label>();
        SceneObject panel = new SceneObject("Panel", app.Canvas).Fill();
        for (int i = 0; i < 250; i++)
        {
            var button = Part<Image>(panel, new(100, 20)).Object.Add<Button>();
            Part<Image>(button.Object, new(16, 16));
            labels.Add(Part<Label>(button.Object, new(80, 20)));
            labels.Add(Part<Label>(button.Object, new(80, 20)));
            (labels[^1].Text, labels[^2].Text) = ("Coins 12", "Label " + i % 10);
        }
        string[] texts = ["Coins 13", "Coins 14"];
        void Change(int frame)
        {
            // The two texts alternate, so these 50 labels really change in every frame. The
            // highest index is 49 * 7 = 343, within the 500 labels.
            for (int i = 0; i < 50; i++) labels[i * 7].Text = texts[frame % 2];
        }
        // Warms up first, so that buffers and caches that grow on first use are not counted.
        for (int i = 0; i < 200; i++)
        {
            Change(i);
            app.Frame();
        }

        long garbage = long.MaxValue;
        for (int i = 0; i < 60; i++)
        {
            Change(i);
            long before = GC.GetAllocatedBytesForCurrentThread();
            app.Frame();
            // The least of 60 frames is kept, so a stray allocation in some of them does not fail
            // the test, but one made in every frame does. Changing the texts lies outside the
            // measured stretch.
            garbage = Math.Min(garbage, GC.GetAllocatedBytesForCurrentThread() - before);
        }
        Assert.Equal(0, garbage);
    }
}
