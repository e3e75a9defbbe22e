/*
 * Tests the interface in a real window: rectangles, letters and pictures by their pixels, and
 * input by events pushed into SDL. Canvas and Plate build scenes in which one unit is one pixel,
 * counted from the bottom left. Mouse, Keyboard, Composed, Typed and SystemEvent fill in the bytes
 * of an event and send it through Push; frames then carry it on to Input, buttons and fields.
 * Events of the window system are different, as their effect is checked right after Push, without
 * a frame between.
 */
using System.Runtime.InteropServices;
using StbImageSharp;

namespace Velmor.Engine.Desktop.Tests;

[Collection("Window")]
public sealed class InterfaceTests(TestWindow window)
{
    static SceneObject Canvas()
    {
        var canvas = new SceneObject("Canvas", ui: true);
        // With the reference as large as the window nothing is scaled, so the tests can use the
        // same numbers for places and pixels.
        canvas.Add<Canvas>().ReferenceSize = new(TestWindow.Width, TestWindow.Height);
        return canvas;
    }

    static Image Plate(SceneObject parent, Color color, float x, float y, float width, float height)
    {
        var image = new SceneObject("Plate", parent).Add<Image>();
        // Place wants the centre, so half the size is added: x 10 with width 100 gives 60.
        image.Place(new(0, 0), new(width, height), new(x + width / 2, y + height / 2));
        image.Color = color;
        return image;
    }

    [Fact]
    public void Rectangles_lie_where_they_should_with_their_colour_look_and_clip() => window.Test(() =>
    {
        SceneObject canvas = Canvas();
        Plate(canvas, Color.Black, 0, 0, 640, 360);
        Plate(canvas, Color.Red, 10, 10, 100, 50);
        Plate(canvas, new Color(0, 1, 0, 0.5f), 60, 10, 100, 50);
        Plate(canvas, Color.Red, 300, 10, 50, 50).Look = Look.Grey;
        SceneObject clip = Plate(canvas, Color.Clear, 200, 200, 40, 40).Object;
        clip.Add<ClipRect>();
        // Counted from the corner of the clip, the plate covers 180 to 380 across and 180 to 220
        // up. The clip leaves only what lies from 200 on and, across, up to 240.
        Plate(clip, Color.Blue, -20, -20, 200, 40);
        window.Frame();
        Shot shot = window.Take();

        Assert.Equal((255, 0, 0), shot[20, 20]);
        Assert.Equal((0, 0, 0), shot[20, 70]);
        // Here half green lies over red, so both channels come to about 255 × 0.5 = 127.5, and
        // rounding may go either way.
        Assert.InRange(shot[100, 20].R, 125, 130);
        Assert.InRange(shot[100, 20].G, 125, 130);
        // Red without the grey look would have no green at all.
        Assert.Equal(shot[320, 20].R, shot[320, 20].G);
        Assert.Equal((0, 0, 255), shot[205, 205]);
        Assert.Equal((0, 0, 0), shot[195, 205]);   // left of the clip
        Assert.Equal((0, 0, 0), shot[245, 205]);   // right of it
    });

    [Theory]
    [InlineData(100)]
    [InlineData(1200)]   // taller than what holds the others
    public void Letters_of_any_size_are_shown_whole(float size) => window.Test(() =>
    {
        var label = new SceneObject("Letter", Canvas()).Add<Label>();
        label.Place(new(0, 0), new(2000, 2000), new(TestWindow.Width / 2, TestWindow.Height / 2));
        label.Text = "I";
        label.Size = size;
        label.Color = Color.Red;
        label.Align = Alignment.MiddleCenter;
        window.Frame();
        Assert.Equal((255, 0, 0), window.Take()[TestWindow.Width / 2, TestWindow.Height / 2]);
    });

    [Fact]
    public void A_prepared_picture_is_whole_in_the_first_frame_that_shows_it() => window.Test(() =>
    {
        Sprite sprite = Bundle.Load("portraits")!.Sprites[0];   // large enough to go to the card in several portions
        App.BackEnd!.Prepare([sprite]);
        window.RunUntil(() => sprite.Texture != null);
        Plate(Canvas(), Color.White, 0, 0, sprite.PixelWidth, sprite.PixelHeight).Sprite = sprite;
        // No frame is run after the plate is placed, so a picture that arrives bit by bit would be
        // caught half done.
        Shot shot = window.Take();

        ImageResult file = ImageResult.FromMemory(sprite.ReadBytes(), ColorComponents.RedGreenBlueAlpha);
        for (int y = 5; y < file.Height; y += 10)
            for (int x = 5; x < file.Width; x += 10)
            {
                // The file starts with its top row and the shot with its bottom row, so y is
                // turned round: in a picture 400 high, y 5 is row 394. A pixel has four bytes.
                int at = ((file.Height - 1 - y) * file.Width + x) * 4;
                // Pixels that are not fully opaque mix with what lies behind them and cannot be
                // compared.
                if (file.Data[at + 3] == 255) Assert.Equal((file.Data[at], file.Data[at + 1], file.Data[at + 2]), shot[x, y]);
            }
    });

    [Fact]
    public void A_picture_that_is_let_go_while_it_is_read_takes_no_memory() => window.Test(() =>
    {
        IReadOnlyList<Sprite> sprites = Bundle.Load("portraits")!.Sprites;
        App.BackEnd!.Prepare([sprites[1], sprites[2]]);
        sprites[1].Release();
        for (int i = 0; i < 500 && sprites[2].Texture == null; i++) window.Run(0.01);   // they come one after the other
        // Once the later picture is there, the earlier one has had its turn, so its missing
        // texture means dropped and not just late.
        Assert.Equal((true, false), (sprites[2].Texture != null, sprites[1].Texture != null));
    });

    [Fact]
    public void Quick_clicks_and_keys_all_arrive_and_typed_text_too() => window.Test(() =>
    {
        SceneObject canvas = Canvas();
        // Fills the window, so the fixed place that Mouse sends always hits it.
        var button = Plate(canvas, Color.Red, 0, 0, 640, 360).Object.Add<Button>();
        int clicks = 0, escapes = 0;
        button.Click.Add(() => clicks++);
        var listener = new SceneObject("Listener").Add<Listener>();
        listener.Frame = () =>
        {
            // Adds at most one per frame, so six presses that wait together have to be spread over
            // at least six frames.
            if (Input.KeyDown(Key.Escape)) escapes++;
            listener.Text += Input.Typed;
        };
        window.Frame();
        window.Frame();
        // Everything is queued before the next frame runs, as on a computer that lags behind quick
        // fingers.
        for (int i = 0; i < 6; i++)
        {
            Mouse(down: true);
            Mouse(down: false);
            Keyboard(scanCode: 41, down: true);
            Keyboard(scanCode: 41, down: false);
        }
        Typed("é€");
        for (int i = 0; i < 30; i++) window.Frame();
        Assert.Equal(6, clicks);
        Assert.Equal(6, escapes);
        Assert.Equal("é€", listener.Text);
    });

    [Fact]
    public void Input_methods_get_the_keys_only_while_somebody_writes() => window.Test(() =>
    {
        var field = Plate(Canvas(), Color.Red, 0, 0, 640, 360).Object.Add<InputField>();
        field.Shown = new SceneObject("Text", field.Object).Add<Label>();
        window.Frame();
        Assert.False(Sdl.Reports(EventWatch.TextInput));
        // Scan code 26 is W, which line up with the key asked for below; it is never released by
        // an event.
        Keyboard(scanCode: 26, down: true);
        window.Frame();
        Assert.True(Input.Key(Key.W));
        field.Activate();
        window.Frame();
        Assert.True(Sdl.Reports(EventWatch.TextInput));
        Composed("にほん");
        window.Frame();
        window.Frame();
        // What is still being composed shows in the label but does not yet belong to the text of
        // the field.
        Assert.Equal(("", "にほん"), (field.Text, field.Shown.Text));
        Assert.False(Input.Key(Key.W));   // a method that works may never tell that it was let go
        field.Deactivate();
        window.Frame();
        Assert.False(Sdl.Reports(EventWatch.TextInput));
    });

    [Fact]
    public void A_key_that_ends_what_is_composed_follows_it() => window.Test(() =>
    {
        Assert.SkipUnless(Sdl.Driver == "x11", "Elsewhere such a key is the input method's own.");
        var field = Plate(Canvas(), Color.Red, 0, 0, 640, 360).Object.Add<InputField>();
        field.Activate();
        window.Frame();
        Composed("아");
        window.Frame();
        window.Frame();
        // The space arrives before the syllable that it ends, and yet has to stand behind it in
        // the field. Return, scan code 40, comes last and must take the focus only after both are
        // in.
        Keyboard(scanCode: 44, down: true);
        Typed(" ");
        Keyboard(scanCode: 44, down: false);
        Composed("");
        Typed("아");
        Keyboard(scanCode: 40, down: true);
        Keyboard(scanCode: 40, down: false);
        window.Frame();
        window.Frame();
        Assert.Equal(("아 ", false), (field.Text, field.IsFocused));
    });

    [Fact]
    public void No_input_method_is_asked_about_the_letters_of_a_password() => window.Test(() =>
    {
        Assert.SkipUnless(Sdl.Driver == "x11", "Only there the letters pass it key by key.");
        var field = Plate(Canvas(), Color.Red, 0, 0, 640, 360).Object.Add<InputField>();
        (field.Kind, field.ShowsPassword) = (InputKind.Password, true);
        field.Activate();
        window.Frame();
        // Sends a key event of the window system and tells whether text input is switched on
        // directly afterwards, which decides if an input method is asked.
        bool Asks(int type, int key = 38)
        {
            SystemEvent(type, key);
            return Sdl.Reports(EventWatch.TextInput);
        }
        const int Press = 2, Release = 3;
        // A press switches text input off, and the report of the key switches it on again. The
        // second round shows that this works repeatedly.
        for (int i = 0; i < 2; i++)   // Shift brings no text
        {
            Assert.False(Asks(Press));
            Keyboard(scanCode: 225, down: true);
            Assert.True(Sdl.Reports(EventWatch.TextInput));
        }
        Assert.False(Asks(Release));
        Keyboard(scanCode: 46, down: true);   // the system keeps an accent for the next letter, and there may be none for the two
        Assert.False(Asks(Press));
        Assert.Equal(0, Sdl.HeldWithOthers);
        // A letter with its accent, and some that the layout lacks, put on a free key by a password manager: no report comes before them.
        foreach (int key in (int[])[0, 114, 248])
        {
            Assert.True(Asks(Press, key));
            Assert.NotEqual(0, Sdl.HeldWithOthers);   // Ctrl, with which no method takes a letter
            // The release ends both: text input is off again, and no other key counts as held.
            Assert.False(Asks(Release, key));
            Assert.Equal(0, Sdl.HeldWithOthers);
        }
        // The same key in an ordinary field leaves text input on, so the special treatment depends
        // on the kind of field.
        field.Kind = InputKind.Text;
        window.Frame();
        Assert.True(Asks(Press));
    });

    [Fact]
    public void Buttons_wheel_and_place_of_the_mouse_arrive_as_the_game_counts_them() => window.Test(() =>
    {
        var seen = new List<string>();
        new SceneObject("Listener").Add<Listener>().Frame = () =>
        {
            for (int button = 0; button < 3; button++)
                if (Input.ButtonDown(button)) seen.Add($"{button} at {Input.Pointer.X} {Input.Pointer.Y}");
            if (Input.Wheel != 0) seen.Add($"wheel {Input.Wheel}");
        };
        window.Frame();
        window.Frame();
        foreach (byte button in (byte[])[1, 2, 3])   // left, middle, right
        {
            Mouse(down: true, button);
            Mouse(down: false, button);
        }
        for (int notch = 0; notch < 3; notch++) Push(0x403, message => BitConverter.TryWriteBytes(message.AsSpan(20), -1));
        for (int i = 0; i < 10; i++) window.Frame();
        // SDL numbers the buttons left, middle, right, while the game has right as 1 and middle as
        // 2. Y is turned from the top to the bottom: 359 - 100 = 259. The three notches add up
        // within one frame.
        Assert.Equal(["0 at 100 259", "2 at 100 259", "1 at 100 259", "wheel -3"], seen);
    });

    /// <summary>
    /// The offsets are those of SDL's button event: the button at 16, x at 20 and y at 24, counted
    /// from the top left.
    /// </summary>
    static void Mouse(bool down, byte button = 1) => Push(down ? 0x401 : 0x402, message =>
    {
        message[16] = button;
        BitConverter.TryWriteBytes(message.AsSpan(20), 100);
        BitConverter.TryWriteBytes(message.AsSpan(24), 100);
    });

    static void Keyboard(int scanCode, bool down) => Push(down ? 0x300 : 0x301, message => BitConverter.TryWriteBytes(message.AsSpan(16), scanCode));

    /// <summary>
    /// The text has the 32 bytes from 12 to 43. The cursor follows at 44, counted in letters and
    /// not in bytes: 3 for にほん, which takes 9 bytes.
    /// </summary>
    static void Composed(string text) => Push(0x302, message =>
    {
        System.Text.Encoding.UTF8.GetBytes(text).CopyTo(message, 12);
        BitConverter.TryWriteBytes(message.AsSpan(44), text.Length);
    });

    /// <param name="type">of the window system's own event</param>
    static void SystemEvent(int type, int key)
    {
        // An int has four bytes, so the type lies at byte 8 and the key at byte 92.
        var content = new int[64];
        (content[2], content[23]) = (type, key);
        // The event carries only the address of the array, so the array must not move until Push
        // has returned. Whoever handles the event has to read it by then.
        GCHandle held = GCHandle.Alloc(content, GCHandleType.Pinned);
        Push(0x201, message => BitConverter.TryWriteBytes(message.AsSpan(8), (long)held.AddrOfPinnedObject()));
        held.Free();
    }

    static void Typed(string text) => Push(0x303, message => System.Text.Encoding.UTF8.GetBytes(text).CopyTo(message, 12));

    static void Push(int type, Action<byte[]> fill)
    {
        // The size of an SDL event. Bytes that fill does not set stay zero, which also ends the
        // texts.
        var message = new byte[56];
        BitConverter.TryWriteBytes(message, type);
        fill(message);
        Sdl.Push(message);
    }

    [Fact]
    public void The_clipboard_keeps_every_letter() => window.Test(() =>
    {
        // The die lies outside the 16-bit range and takes two chars, which a conversion letter by
        // letter would tear apart.
        Display.Clipboard = "Grüße, 東京 🎲";
        Assert.Equal("Grüße, 東京 🎲", Display.Clipboard);
    });

    public sealed class Listener : Component
    {
        /// <summary>
        /// Does nothing until a test sets it, so the component can already run in a frame before
        /// that.
        /// </summary>
        public Action Frame = () => { };
        public string Text = "";
        protected override void OnFrame() => Frame();
    }
}

/// <summary>
/// Ties the name to one TestWindow, which xUnit creates once for all classes of the collection and
/// does not let them use in parallel.
/// </summary>
[CollectionDefinition("Window")]
public sealed class WindowCollection : ICollectionFixture<TestWindow>;
