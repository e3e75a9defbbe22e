/*
 * Uses the ready-made controls of Skin as a player would, through clicks, typing and hovering,
 * with no further set-up. A frame is run after building so that the controls have their places
 * before the pointer is sent to them. Results are read from the controls, from their shown texts
 * and from the picture the canvas draws.
 */
namespace Velmor.Tests;

public sealed class SkinTests : IDisposable
{
    readonly TestApp app = new();
    public void Dispose() => app.Dispose();

    [Fact]
    public void Every_control_can_be_used_as_it_comes()
    {
        SceneObject column = Skin.Column(Skin.Window(app.Canvas, "Window", 400, 400), "Column").Fill(20, 20, 20, 20);
        int clicks = 0;
        Skin.Button(column, "Button", "Common/Yes", ButtonKind.Main).Click.Bind(() => clicks++);
        Skin.IconButton(column, "Icon", "Undo").Click.Bind(() => clicks++);
        Toggle toggle = Skin.Toggle(column, "Toggle", "Common/Yes");
        Slider slider = Skin.Slider(column, "Slider", 0, 10, wholeNumbers: true);
        InputField input = Skin.Input(column, "Input", "Common/No");
        Dropdown dropdown = Skin.Dropdown(column, "Dropdown");
        dropdown.SetOptions(["First", "Second", "Third"]);
        app.Frame();

        app.Click("Button");
        app.Click("Icon");
        app.Click(TestApp.CentreOf(app.Find("Toggle/Label")));   // the whole line counts
        // A click lands in the middle of the control, which on a slider from 0 to 10 means 5.
        app.Click("Slider");
        app.Click("Input");
        app.Type("Hello");
        app.Click("Dropdown");
        // The open list is a fourth child of the dropdown. Choosing an entry has to remove it
        // again, which the count of three at the end confirms.
        Assert.Equal(4, dropdown.Transform.ChildCount);
        app.Click(app.Get<ScrollView>("Dropdown/List").Content.Transform.GetChild(2).Object);

        Assert.Equal(2, clicks);
        Assert.True(toggle.IsOn);
        Assert.Equal(5, slider.Value);
        Assert.Equal("Hello", input.Text);
        Assert.Equal("Third", app.TextOf("Dropdown"));
        Assert.Equal("Yes", app.TextOf("Button"));
        Assert.Equal(3, dropdown.Transform.ChildCount);
    }

    [Fact]
    public void Controls_show_by_their_picture_that_they_are_off()
    {
        Button button = Skin.Button(app.Canvas, "Button", "Common/Yes").Place(new(0.5f), new(100, 30));
        app.Frame();
        // Reads the sprite of the first quad the canvas drew. This works because the button is the
        // sole control here and its background comes before its label.
        string Shown() => ((Sprite)app.Canvas.Get<Canvas>()!.Picture.Quads[0].Source!).Name;
        Assert.Equal("PlainButton", Shown());
        app.Hover("Button");
        Assert.Equal("PlainButtonHovered", Shown());
        // The pointer still rests on the button, so the disabled picture has to win over the
        // hovered one. The frame that follows redraws the canvas before the sprite is read.
        button.Interactable = false;
        app.Frame();
        Assert.Equal("PlainButtonDisabled", Shown());
    }
}
