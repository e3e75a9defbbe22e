/*
 * Checks text entry by feeding key, text and input method events to one focused field and
 * comparing its stored text, its shown text and the reports of EndEdit. The constructor builds the
 * field with a label for the text and one for the placeholder, and writes finished edits to ends.
 * Press, app.Type and app.Click run whole strokes, while tests about order feed single events and
 * decide themselves where a frame falls. Events fed to Input take effect in the next frame, so the
 * frame must come before the check.
 */
namespace Velmor.Engine.Tests;

public sealed class InputFieldTests : IDisposable
{
    readonly TestApp app = new();
    readonly InputField field;
    readonly List<string> ends = [];

    public InputFieldTests()
    {
        SceneObject target = new SceneObject("Field", app.Canvas).Place(new(0.5f), new(120, 24));
        target.Add<Image>();
        field = target.Add<InputField>();
        field.Shown = new SceneObject("Text", target).Fill().Add<Label>();
        (field.Shown.Rich, field.Shown.Wrap) = (false, false);
        field.Placeholder = new SceneObject("Placeholder", target).Fill().Add<Label>();
        // Records along with the text whether Return went down in that frame, which tells an edit
        // sent off with Return from one that ended otherwise.
        field.EndEdit.Add(text => ends.Add($"{text} {Input.KeyDown(Key.Return)}"));
        app.Frame();
    }

    public void Dispose() => app.Dispose();

    /// <summary>
    /// The held keys go down before the key and come up after it, so the field sees them as
    /// modifiers. The last frame takes in their release, so they do not carry over into the next
    /// stroke.
    /// </summary>
    void Press(Key key, params Key[] held)
    {
        foreach (Key one in held) Input.Feed(InputEvent.Key(one, true));
        app.KeyPress(key);
        foreach (Key one in held) Input.Feed(InputEvent.Key(one, false));
        app.Frame();
    }

    /// <summary>
    /// Text typed without focus is lost. Escape ends the editing but keeps what was written, so b
    /// stays in the text, and activating again goes on from its end.
    /// </summary>
    [Fact]
    public void Return_escape_and_a_press_elsewhere_end_the_editing()
    {
        app.Type("lost");
        Assert.Equal("", field.Text);
        app.Click(field.Object);
        app.Type("a");
        Press(Key.Return);
        Assert.False(field.IsFocused);
        field.Activate();
        app.Type("b");
        Press(Key.Escape);
        field.Activate();
        app.Click(new Vector2(3, 3));
        Assert.Equal(["a True", "ab False", "ab False"], ends);

        // Return now neither takes the focus nor reports an end, so the count stays at 3. Making
        // the field not interactable does take the focus, and later text no longer arrives.
        field.KeepFocusOnReturn = true;
        field.Activate();
        Press(Key.Return);
        Assert.True(field.IsFocused);
        Assert.Equal(3, ends.Count);
        field.Interactable = false;
        app.Type("late");
        Assert.Equal(("ab", false), (field.Text, field.IsFocused));
    }

    [Fact]
    public void A_text_longer_than_its_field_is_seen_from_its_beginning_and_written_on_where_it_is_pressed()
    {
        const string Long = "Much longer than any field that is 120 units wide";
        field.Activate();
        app.Type(Long);
        // While writing, the label moves left so that the end of the long text stays in view. Once
        // the editing ends it returns to 0.
        Assert.True(field.Shown.Rect.AnchoredPosition.X < 0);
        Press(Key.Return);
        Assert.Equal(0, field.Shown.Rect.AnchoredPosition.X);
        // The field is 120 wide, so this is close to its left edge, and the new character must
        // land among the first letters and not at the end.
        app.Click(TestApp.CentreOf(field.Object) - new Vector2(59, 0));
        app.Type("!");
        Assert.InRange(field.Text.IndexOf('!'), 0, 3);
    }

    [Fact]
    public void Keys_edit_around_the_selection()
    {
        field.Activate();
        app.Type("one two");
        // Selects the last two letters, which "en" then replaces. Control and Left jump to the
        // start of "ten", Backspace takes the space before it, and Home with Delete takes the
        // first letter, which leaves "neten".
        Press(Key.Left, Key.LeftShift);
        Press(Key.Left, Key.LeftShift);
        app.Type("en");
        Assert.Equal("one ten", field.Text);
        Press(Key.Left, Key.LeftControl);
        Press(Key.Backspace);
        Press(Key.Home);
        Press(Key.Delete);
        Assert.Equal("neten", field.Text);
        Press(Key.A, Key.LeftControl);
        Press(Key.X, Key.LeftControl);
        Assert.Equal("", field.Text);
        Assert.True(field.Placeholder.Enabled);
        Press(Key.V, Key.LeftControl);
        Press(Key.V, Key.LeftControl);
        Assert.Equal("netenneten", field.Text);

        // Control stays down from here to the end of the test. A letter that arrives with it
        // belongs to the shortcut and is not written.
        Input.Feed(InputEvent.Key(Key.LeftControl, true));
        Input.Feed(InputEvent.Key(Key.A, true));
        Input.Feed(InputEvent.Text("ф"));   // Russian keyboards write it all the same
        app.Frame();
        Input.Feed(InputEvent.Key(Key.A, false));
        // Drops the selection and puts the cursor at the front, so the letter that follows is
        // inserted there and replaces nothing.
        Input.Feed(InputEvent.Key(Key.Left, true));
        app.Frame();
        Assert.Equal("netenneten", field.Text);
        // With Alt added to Control the same key writes a letter again and must not select
        // everything.
        Input.Feed(InputEvent.Key(Key.LeftAlt, true));
        Input.Feed(InputEvent.Key(Key.A, true));
        Input.Feed(InputEvent.Text("ą"));   // as with the right Alt key
        app.Frame();
        Assert.Equal("ąnetenneten", field.Text);
    }

    [Fact]
    public void Everything_struck_within_one_slow_frame_counts_in_its_order()
    {
        field.Activate();
        Display.Clipboard = "!";
        Input.Feed(InputEvent.Text("ab"));
        Input.Feed(InputEvent.Key(Key.Backspace, true));
        Input.Feed(InputEvent.Text("c"));
        Input.Feed(InputEvent.Key(Key.LeftControl, true));
        app.Frame();
        // V is struck while Control is down, but Control is up before the frame runs. The paste
        // must go by the state at the moment of the stroke, and d must come after it as plain
        // text.
        Input.Feed(InputEvent.Key(Key.V, true));
        Input.Feed(InputEvent.Key(Key.LeftControl, false));
        Input.Feed(InputEvent.Text("d"));
        Input.Feed(InputEvent.Key(Key.Return, true));
        app.Frame();
        Assert.Equal(["ac!d True"], ends);

        (field.Text, field.KeepFocusOnReturn) = ("", true);
        field.Activate();
        Input.Feed(InputEvent.Key(Key.Return, false));
        app.Frame();
        // Return closes the text for this frame although the field keeps its focus. What was
        // struck after it waits for the next frame, so whoever reacts to Return reads "sent"
        // alone.
        Input.Feed(InputEvent.Text("sent"));
        Input.Feed(InputEvent.Key(Key.Return, true));
        Input.Feed(InputEvent.Text("next"));
        app.Frame();
        Assert.Equal("sent", field.Text);
        app.Frame();
        Assert.Equal("sentnext", field.Text);
        Input.Feed(InputEvent.Text("!"));
        Input.Feed(InputEvent.Key(Key.Tab, true));
        Input.Feed(InputEvent.Text("secret"));   // of the field to which Tab leads
        app.Frame();
        Assert.Equal("sentnext!", field.Text);
        app.Frame();
        field.Text = "";
        Input.Feed(InputEvent.Key(Key.Tab, false));
        // Two full strokes of one key in a single frame must give two letters.
        for (int i = 0; i < 2; i++)
        {
            Input.Feed(InputEvent.Key(Key.L, true));
            Input.Feed(InputEvent.Text("l"));
            Input.Feed(InputEvent.Key(Key.L, false));
        }
        app.Frame();
        Assert.Equal("ll", field.Text);
    }

    /// <summary>
    /// The unfinished piece appears in the shown text but not in the stored one. Until it is
    /// finished, Backspace and Return belong to the input method, so they neither delete a letter
    /// nor end the editing.
    /// </summary>
    [Fact]
    public void What_an_input_method_works_on_is_seen_at_the_cursor_and_takes_the_keys()
    {
        field.Text = "ab";
        field.Activate();
        Press(Key.Left);
        Input.Feed(InputEvent.Composing("にほ", 2));
        app.Frame();
        Press(Key.Backspace);
        Press(Key.Return);
        Assert.Equal(("ab", "aにほb", true), (field.Text, field.Shown.Text, field.IsFocused));
        Input.Feed(InputEvent.Composing("", 0));
        app.Type("日本");
        Assert.Equal(("a日本b", "a日本b"), (field.Text, field.Shown.Text));

        Input.Feed(InputEvent.Composing("ん", 1));
        app.Frame();
        Input.Feed(InputEvent.Interruption());   // in another window it ends as it stands, and the keys are free again
        app.Frame();
        Assert.Equal("a日本んb", field.Text);
        // Removes one letter again, which shows that the keys went back to the field once the
        // piece was taken over.
        Press(Key.Backspace);
        Assert.Equal("a日本b", field.Text);

        Input.Feed(InputEvent.Composing("ご", 1));
        app.Frame();
        field.Deactivate();   // whoever clicks elsewhere does not lose it
        Assert.Equal(["a日本ごb False"], ends);

        field.Activate();
        // Deactivate has already taken this text over, so its late arrival must not write it a
        // second time.
        app.Type("ご");   // some send it nevertheless
        Input.Feed(InputEvent.Composing("안녕", 2));
        app.Frame();
        Input.Feed(InputEvent.Interruption());
        Input.Feed(InputEvent.Composing("", 0));
        // The piece taken over at the interruption may come back in several parts. Both are
        // matched against it and dropped; after that the account is settled and the same letter
        // counts as new.
        app.Type("안");
        app.Type("녕");
        Assert.Equal("a日本ごb안녕", field.Text);
        app.Type("안");   // what comes once more is new
        Assert.Equal("a日本ごb안녕안", field.Text);
    }

    [Fact]
    public void Half_a_letter_is_never_left()
    {
        field.Activate();
        // The face takes two chars in a .NET string. Backspace must remove both, and with a limit
        // of 3 and two places used it is refused whole rather than cut in half.
        app.Type("a😀b");
        Press(Key.Left);
        Press(Key.Backspace);
        Assert.Equal("ab", field.Text);
        field.MaxLength = 3;
        app.Type("😀");
        Assert.Equal("ab", field.Text);
    }

    [Fact]
    public void Kinds_take_only_what_fits_them()
    {
        field.Activate();
        field.Kind = InputKind.WholeNumber;
        // The x and the second minus are dropped, since a minus fits only at the front. A wide
        // digit is turned into the ordinary one, and the full stop has no place in a whole number.
        app.Type("-1x2-3");
        Assert.Equal("-123", field.Text);
        app.Type("４。");   // typed with a Japanese method on
        Assert.Equal("-1234", field.Text);
        (field.Text, field.Kind) = ("", InputKind.Address);
        // Here wide letters and signs are kept in their ordinary form, and the Japanese full stop
        // becomes a dot.
        app.Type("ａｋｉ＠ｘ。ｊｐ");
        Assert.Equal("aki@x.jp", field.Text);
        field.Text = "";
        field.Kind = InputKind.Password;
        app.Type("secret");
        Assert.Equal("••••••", field.Shown.Text);
        Display.Clipboard = "before";
        // Copying hidden text must leave the clipboard as it was. The selection remains, so the
        // Backspace further down would empty the field if it were not read-only.
        Press(Key.A, Key.LeftControl);
        Press(Key.C, Key.LeftControl);
        Assert.Equal("before", Display.Clipboard);
        field.ShowsPassword = true;
        Assert.Equal("secret", field.Shown.Text);
        field.ReadOnly = true;
        Press(Key.Backspace);
        Assert.Equal("secret", field.Text);
    }

    [Fact]
    public void Pasted_lines_stay_one_line_unless_the_field_has_more()
    {
        field.Activate();
        Display.Clipboard = "secret\r\n";   // nobody sees a space at the end of a password
        Press(Key.V, Key.LeftControl);
        Assert.Equal("secret", field.Text);
        field.Text = "";
        // The two characters of the line break become one space in a single-line field, and one \n
        // where several lines are allowed.
        Display.Clipboard = "two\r\nlines";
        Press(Key.V, Key.LeftControl);
        Assert.Equal("two lines", field.Text);
        field.Text = "";
        field.MultiLine = true;
        Press(Key.V, Key.LeftControl);
        Press(Key.Return);
        Assert.Equal("two\nlines\n", field.Text);
        // The cursor is on the empty last line, at column 0. Two steps up lead to the front of the
        // first line.
        Press(Key.Up);
        Press(Key.Up);
        app.Type("x");
        Assert.Equal("xtwo\nlines\n", field.Text);
    }

    [Fact]
    public void The_pointer_selects_and_a_second_press_takes_the_word()
    {
        field.Text = "alpha beta";
        // The text has to be laid out before a position on it can be pressed.
        app.Frame();
        Vector3[] corners = field.Rect.GetWorldCorners();
        var start = new Vector2(corners[0].X + 1, (corners[0].Y + corners[1].Y) / 2);
        app.Click(start + new Vector2(10, 0));
        // A second press at the same place soon after the first selects "alpha", so typing
        // replaces that word alone.
        app.Click(start + new Vector2(10, 0));
        app.Type("gamma");
        Assert.Equal("gamma beta", field.Text);
        // 150 is more than the width of the field, so the drag ends beyond the text and selects
        // all of it.
        app.Drag(start, start + new Vector2(150, 0));
        app.Type("all");
        Assert.Equal("all", field.Text);
    }
}
