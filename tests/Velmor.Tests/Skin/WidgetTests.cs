/*
 * Checks single widgets: a number with a limit, a covering background, elements that follow scale
 * and safe area, the developers' console and a panel that ignores clicks while it opens.
 * Components are added to plain groups and their fields set directly, then frames are run or their
 * methods called by hand. The panel test depends on the exact time between clicks, so the order
 * and length of its runs matter.
 */
namespace Velmor.Tests;

public sealed class WidgetTests : IDisposable
{
    readonly TestApp app = new();
    public void Dispose() => app.Dispose();

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_whole_number_keeps_its_limit_with_and_without_a_slider(bool withSlider)
    {
        var number = new SliderWrapper(withSlider ? Skin.Slider(app.Canvas, "Slider", -5, 9, wholeNumbers: true) : null);
        int changes = 0;
        number.ValueChanged += () => changes++;
        number.MaxValue = 5;
        // The limit turns 9 into 5, and setting 9 again changes nothing. The three assignments
        // therefore raise two events, with or without a slider behind the number.
        number.Value = 9;
        number.Value = 9;
        Assert.Equal((5, 5, 2), (number.Value, number.MaxValue, changes));
        number.Value = -3;
        Assert.Equal(-3, number.Value);
    }

    [Theory]
    [InlineData(1000, 500)]
    [InlineData(300, 500)]
    public void A_background_covers_its_place_and_keeps_its_shape(float width, float height)
    {
        SceneObject place = Skin.Group(app.Canvas, "Place").Place(new(0.5f), new(width, height));
        Image picture = Skin.Picture(place, "Picture", "MainButton");
        // Makes the picture measure itself against its place, not the whole canvas.
        picture.Object.Add<BackgroundScaler>().useCanvasAsParent = false;
        app.Frames(2);
        float shape = picture.Sprite!.Size.X / picture.Sprite.Size.Y;
        Assert.Equal(shape, picture.Rect.Width / picture.Rect.Height, 0.01f);
        // The larger ratio being 1 means that one side fits exactly and the other is covered or
        // overlaps. A picture of 3:1 in 1000 by 500 would become 1500 by 500, with ratios of 0.67
        // and 1.
        Assert.Equal(1, Math.Max(width / picture.Rect.Width, height / picture.Rect.Height), 0.001f);
    }

    [Fact]
    public void Elements_follow_scale_and_safe_area_as_they_are_told()
    {
        SceneObject element = Skin.Group(app.Canvas, "Element");
        var adjusted = element.Add<PlatformScalingAdjustment>();
        adjusted.scaleAdjustmentMultiplier = 0.5f;
        adjusted.RecalculateScale(1.25f);
        // The multiplier applies to the part of the scale above one: 1 + (1.25 - 1) * 0.5 = 1.125.
        Assert.Equal(1.125f, element.Transform.LocalScale.X, 0.0001f);

        var visible = element.Add<SafetyAreaVisibility>();
        visible.visibility = SafetyAreaVisibility.Visibility.OnlyNoSafetyArea;
        visible.DetermineVisibility();
        Assert.True(element.ActiveSelf);
        visible.visibility = SafetyAreaVisibility.Visibility.OnlySafetyArea;
        visible.DetermineVisibility();
        Assert.False(element.ActiveSelf);
    }

    [Fact]
    public void Developers_see_the_latest_thirty_messages()
    {
        DebugConsole.Template.Make();
        app.Frame();
        Assert.Null(Scenes.FindObject("DebugConsole"));   // players do not

        DebugConsole.IsDevelopment = true;
        DebugConsole.Template.Make();
        // A second console must not appear beside the first: it would double the lines counted
        // below.
        DebugConsole.Template.Make();
        app.KeyPress(Key.BackQuote);
        for (int i = 1; i <= 31; i++) Log.Info($"Message {i}");
        app.Frame();
        string[] lines = [.. Scenes.FindAll<DebugConsoleLog>().Select(line => line.Object.Find("Condition")!.Get<Label>()!.Text)];
        Assert.Equal(DebugConsole.MAX_NUMBER_OF_LOGS, lines.Length);
        // One message more than the limit pushes out the oldest. Comparing the end of the line
        // keeps "Message 11" and "Message 21" from matching.
        Assert.DoesNotContain(lines, line => line.EndsWith("Message 1", StringComparison.Ordinal));
        SceneObject list = app.Find("DebugConsole/Window/List/Viewport/Content");
        Assert.EndsWith("Message 31", list.Transform.GetChild(29).Object.Find("Condition")!.Get<Label>()!.Text);
        app.KeyPress(Key.BackQuote);
        Assert.Null(Scenes.FindObject("Window"));
    }

    [Fact]
    public void A_second_click_does_not_answer_the_panel_that_has_just_opened()
    {
        int answers = 0;
        SceneObject panel = Skin.Row(app.Canvas, "Panel", alignment: Alignment.MiddleCenter).Place(new(0.5f), new(200, 60));
        panel.Add<Button>().Click.Bind(() => answers++);   // like a card that is itself a button
        Button yes = Skin.Button(panel, "Yes", "Common/Yes");
        yes.Click.Bind(() => answers++);
        OpensQuietly opening = panel.Add<OpensQuietly>();
        app.Run(1);
        Vector2 place = TestApp.CentreOf(yes.Object);
        // The panel can open in two ways, by being activated and by BeginAnew while it is already
        // shown, and both must start the quiet time.
        foreach (Action opens in (Action[])[() => { panel.SetActive(false); panel.SetActive(true); }, opening.BeginAnew])
        {
            answers = 0;
            opens();
            // Half a second passes in two long frames, and the panel must still be deaf; about the
            // same time in ordinary frames is enough at the end of this test.
            app.Frame(0.25f);   // a slow one
            app.Frame(0.25f);
            app.Click(place);
            Assert.Equal(0, answers);
            app.Run(0.5f);
            app.Click(place);
            // One answer, not two: a click on the inner button must not also reach the panel's
            // own.
            Assert.Equal(1, answers);
        }

        // Whoever knows the question clicks on, and is heard as soon as the panel listens.
        app.Run(1);
        opening.BeginAnew();
        // The count still holds 1 from the loop above, so the first click is expected to go
        // unheard and the second, a quarter of a second later, to raise it to 2. A click that is
        // ignored must not start the wait again.
        foreach (int heard in (int[])[1, 2])
        {
            app.Run(0.25f);
            app.Click(place);
            Assert.Equal(heard, answers);
        }
    }
}
