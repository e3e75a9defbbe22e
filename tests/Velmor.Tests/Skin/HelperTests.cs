/*
 * Checks small interface helpers against a TestApp: callbacks, a scrollbar handle, pixel
 * rectangles, toggle-driven looks, text input, copied text and replaced children. The xUnit runner
 * makes a new instance for each test, so each gets its own app, which Dispose ends. Components
 * that need references before they work go through Make, which fills their fields while the
 * template is still building them. Tests then change the controls or run frames and read the
 * result back from the scene.
 */
namespace Velmor.Tests.Ui;

public sealed class HelperTests : IDisposable
{
    readonly TestApp app = new();
    public void Dispose() => app.Dispose();

    /// <summary>
    /// Wires the component inside the template callback, so its fields are set before the
    /// template's Make returns. Tests rely on this: the toggle looks and the copied text are
    /// checked straight afterwards, with no frame run between.
    /// </summary>
    T Make<T>(Action<T> wire) where T : Component, new() => new Template<T>(parent =>
    {
        var made = new SceneObject(typeof(T).Name, parent).Add<T>();
        wire(made);
        return made;
    }).Make(app.Canvas);

    [Fact]
    public void Callbacks_get_their_arguments_in_order()
    {
        // A null callback with an empty argument array has to pass without an exception.
        UniversalInvocator.Event_Invocator<int, int>(null, []);
        string got = "";
        UniversalInvocator.Event_Invocator<int, int>((a, b) => got += a + " " + b, [3, 5]);
        // The null argument adds nothing to the text, so this call appends a space, x, True and 7
        // to the "3 5" left by the call before.
        UniversalInvocator.Event_Invocator<string, object?, bool, int>((a, b, c, d) => got += $" {a}{b}{c}{d}", ["x", null, true, 7]);
        Assert.Equal("3 5 xTrue7", got);
        Assert.Equal("<sprite name=\"coin\">", RichTextHelper.GetSpriteTag("coin"));
    }

    [Fact]
    public void The_list_leaves_a_handle_its_forced_length()
    {
        ScrollbarHandleUpdater updater = Make<ScrollbarHandleUpdater>(made =>
        {
            ScrollView list = Skin.List(made.Object, "List");
            // Content with a fixed preferred height gives the list something to scroll, while the
            // size expected below is the forced 0.3.
            Skin.Group(list.Content, "Long").Add<LayoutElement>().PreferredHeight = 400;
            made._scrollbar = list.VerticalBar!;
        });
        app.Frames(3);
        Assert.True(updater._scrollbar.IsActive);
        Assert.Equal(0.3f, updater._scrollbar.Size);
    }

    [Fact]
    public void A_rectangle_knows_its_pixels_and_a_child_its_size_in_the_world()
    {
        Display.Size = new(1920, 1080);
        // Anchored to the corner, the centre lies at (150, 125) and the size is 100 by 50. The
        // expected pixels are twice that: the centre is at (300, 250), and taking off half of 200
        // by 100 gives the corner (200, 200).
        SceneObject panel = new SceneObject("Panel", app.Canvas).Place(new(0, 0), new(100, 50), new(150, 125));
        app.Frame();
        Area pixels = panel.Rect.GetScreenRect();
        Assert.Equal((200, 200, 200, 100),
            ((int)MathF.Round(pixels.X), (int)MathF.Round(pixels.Y), (int)MathF.Round(pixels.Width), (int)MathF.Round(pixels.Height)));
        panel.Rect.Reset();
        Assert.Equal(app.Canvas.Rect.Size, panel.Rect.Size);

        var parent = new SceneObject("Parent", ui: false);
        parent.Transform.LocalScale = new(2, 4, 1);
        var child = new SceneObject("Child", parent);
        // The local scale has to make up for the parent's on each axis: 3 / 2 = 1.5, 3 / 4 = 0.75
        // and 3 / 1 = 3.
        child.Transform.SetGlobalScale(new(3));
        Assert.Equal(new Vector3(1.5f, 0.75f, 3), child.Transform.LocalScale);
    }

    [Fact]
    public void Looks_follow_their_toggle_from_the_start()
    {
        Toggle toggle = Skin.Toggle(app.Canvas, "Toggle", "");
        // Switched on before the looks exist, so they get no change event and must read the state
        // themselves when they start.
        toggle.IsOn = true;
        Label text = Skin.Text(app.Canvas, "Text");
        Make<ToggleChangeFontOnValueChanged>(look => (look.toggle, look.text) = (toggle, text));
        Make<ToggleChangeTextColorOnValueChanged>(look => (look.toggle, look.text, look.isOnColor, look.isOffColor) = (toggle, text, Color.White, Color.Black));
        Assert.Equal(("BodyBold", Color.White), (text.Font, text.Color));
        toggle.IsOn = false;
        Assert.Equal(("Body", Color.Black), (text.Font, text.Color));
    }

    [Fact]
    public void Return_sends_a_line_and_the_field_stays_ready()
    {
        InputField field = Skin.Input(app.Canvas, "Input", "");
        Button button = Skin.Button(app.Canvas, "Send", "");
        int sent = 0;
        button.Click.Bind(() => sent++);
        Make<InputEnterKeyHandler>(handler => (handler.button, handler.input) = (button, field));
        field.Activate();
        app.KeyPress(Key.Return);
        // Focus has to survive the first Return, because the second key is pressed without
        // activating the field again.
        Assert.True(field.IsFocused);
        app.KeyPress(Key.KeypadEnter);
        Assert.Equal((2, true), (sent, field.IsFocused));
        Make<InputFieldFilter>(filter => filter.IF = field);
        // Both characters of the line break must go, not just one, which leaves "onetwo".
        field.Text = "one\r\ntwo";
        Scenes.FindFirst<InputFieldFilter>()!.UpdateField();
        Assert.Equal("onetwo", field.Text);
    }

    [Fact]
    public void A_copied_text_follows_while_it_is_shown()
    {
        Label source = Skin.Text(app.Canvas, "Source"), target = Skin.Text(app.Canvas, "Target");
        source.Text = "first";
        var copy = Make<DuplicateTextOnDirty>(copy => (copy.sourceText, copy.targetText) = (source, target));
        Assert.Equal("first", target.Text);
        source.Text = "second";
        // Disabling ends the copying but leaves the target as it was, so it stays at "second" when
        // the source moves on to "third".
        copy.Enabled = false;
        source.Text = "third";
        Assert.Equal("second", target.Text);
    }

    [Fact]
    public void Matching_children_are_replaced_where_they_stand()
    {
        var holder = new SceneObject("Holder", ui: false);
        // The x position is the length of the name, which lets a replacement be traced to its
        // predecessor: the House objects stand at 6, Tree at 5 and Rock at 4.
        foreach (string name in (string[])["Tree1", "House1", "Tree2", "House2", "Rock"])
            new SceneObject(name, holder).Transform.LocalPosition = new(name.Length, 0, 0);
        var replacer = holder.Add<ObjectReplacer>();
        replacer.Replace();
        // No name beginning has been set yet, so the first call must end in this error and leave
        // the children for the second one.
        app.TakeError("Empty string.");
        (replacer.targetNameBeggining, replacer.template) = ("House", new(parent => new SceneObject("Castle", parent)));
        string last = "";
        // Keeps just the latest message, so the summary has to be the last thing Replace logs.
        void Note(Severity severity, string text, string stack) => last = text;
        Log.Written += Note;
        replacer.Replace();
        Log.Written -= Note;
        Assert.Equal("Done. Changed 2 objects.", last);
        // Replacements keep the position but not the place among the siblings: they come after the
        // children that stayed. No frame runs before this check, so the old objects must have left
        // the holder by the time Replace returns.
        Assert.Equal(["Tree1", "Tree2", "Rock", "Castle", "Castle"], Enumerable.Range(0, 5).Select(i => holder.Transform.GetChild(i).Object.Name));
        Assert.Equal(6, holder.Transform.GetChild(4).Position.X);
    }
}
