/*
 * Turns the strokes of a frame into cursor moves, selections and changes of the text. TakeKeys
 * gives each stroke to Insert, TakeShortcut or TakeKey, then shows what the input method is
 * composing. Every edit here ends in Replace, which assigns Text; that raises Changed at once, and
 * a listener may set another text or end the focus. So state is looked at again after an edit. The
 * cursor and the anchor must stay within the text, because ShowText inserts the composed
 * characters at the cursor.
 */
namespace Velmor.Engine;

/// <summary>Keys, selection and clipboard.</summary>
public partial class InputField
{
    /// <summary>
    /// Indexes into the text in UTF-16 units, from 0 to its length; equal means nothing is
    /// selected. In "hello", anchor 4 and cursor 1 select "ell".
    /// </summary>
    int cursor, anchor;
    /// <summary>Shown at the cursor while an input method works on it; no part of the text yet.</summary>
    string composing = "";
    /// <summary>The cursor leaves the other end of the selection where it is.</summary>
    bool extends;

    int SelectionStart => Math.Min(cursor, anchor);
    int SelectionEnd => Math.Max(cursor, anchor);

    public void SelectAll() => (anchor, cursor) = (0, text.Length);

    /// <summary>Step 3 of the frame, while this field has the focus.</summary>
    internal void TakeKeys()
    {
        if (!IsUsable) Deactivate();   // it was switched off while somebody typed
        foreach (Stroke stroke in Input.Strokes)
        {
            // Asked before each stroke, since the one before may have ended the focus by Escape,
            // Return or a listener.
            if (!IsFocused) return;
            extends = stroke.Shift;
            if (stroke.Characters != "") Insert(stroke.Characters);
            else if (stroke.IsShortcut) TakeShortcut(stroke.Key);
            else TakeKey(stroke.Key);
        }
        if (!IsFocused) return;
        Compose(Input.Composing.Characters);
        FollowCursor();
    }

    void Compose(string characters)
    {
        if (characters == composing) return;
        // Composing replaces a selection as typing would, but only when it starts; later calls
        // just exchange the composed characters.
        if (composing == "" && cursor != anchor) Replace("");
        composing = IsFocused ? characters : "";   // who heard of the change may have ended the writing
        ShowText();
    }

    void TakeKey(Key key)
    {
        switch (key)
        {
            case Key.Escape: Deactivate(); break;
            // Stands before the next case, so KeepFocusOnReturn counts only in fields of one line,
            // where Return then matches no case.
            case Key.Return or Key.KeypadEnter when MultiLine: Insert("\n"); break;
            case Key.Return or Key.KeypadEnter when !KeepFocusOnReturn: Deactivate(); break;
            case Key.Backspace: Delete(Beside(cursor, -1)); break;
            case Key.Delete: Delete(Beside(cursor, 1)); break;
            // Without Shift a selection collapses to its edge instead of stepping: with 2 to 5
            // selected, Left goes to 2 and Right to 5.
            case Key.Left: MoveTo(extends || cursor == anchor ? Beside(cursor, -1) : SelectionStart); break;
            case Key.Right: MoveTo(extends || cursor == anchor ? Beside(cursor, 1) : SelectionEnd); break;
            // Searches backwards from the character before the cursor. In "ab\ncd" with the cursor
            // at 4 it finds the break at 2 and goes to 3; with no break, -1 + 1 gives 0.
            case Key.Home: MoveTo(MultiLine ? text.LastIndexOf('\n', Math.Max(cursor - 1, 0), Math.Max(cursor, 0)) + 1 : 0); break;
            case Key.End: MoveTo(MultiLine && text.IndexOf('\n', cursor) is >= 0 and int end ? end : text.Length); break;
            case Key.Up when MultiLine: MoveByLine(1); break;
            case Key.Down when MultiLine: MoveByLine(-1); break;
        }
    }

    void TakeShortcut(Key key)
    {
        switch (key)
        {
            case Key.A: SelectAll(); break;
            case Key.C: Copy(); break;
            case Key.X:
                // Copy returns false for a hidden password or an empty selection, and then nothing
                // is cut.
                if (Copy()) Replace("");
                break;
            case Key.V: Insert(Display.Clipboard); break;
            case Key.Left: MoveTo(WordBeside(cursor, -1)); break;
            case Key.Right: MoveTo(WordBeside(cursor, 1)); break;
            case Key.Backspace: Delete(WordBeside(cursor, -1)); break;
            case Key.Delete: Delete(WordBeside(cursor, 1)); break;
            case Key.Home: MoveTo(0); break;
            case Key.End: MoveTo(text.Length); break;
        }
    }

    /// <summary>A password never reaches the clipboard.</summary>
    bool Copy()
    {
        if (cursor == anchor || IsHidden) return false;
        Display.Clipboard = text[SelectionStart..SelectionEnd];
        return true;
    }

    void MoveTo(int index)
    {
        cursor = index;
        if (!extends) anchor = cursor;
    }

    void MoveByLine(int up)
    {
        if (Shown.Alive() is not { } shown) return;
        (Vector2 foot, float height) = shown.CursorAt(cursor);
        // Aims at the middle of the neighbouring line: from the foot of the cursor, 1.5 heights up
        // for the line above, half a height down for the one below.
        MoveTo(shown.IndexAt(foot + new Vector2(0, height * (0.5f + up))));
    }

    /// <summary>The next place for the cursor: never inside a letter of two units.</summary>
    int Beside(int index, int way)
    {
        int next = Math.Clamp(index + way, 0, text.Length);
        // In "a😀b" a step right from 1 lands on 2, between the two halves, and goes on to 3. At
        // either end of the text the index comes back unchanged.
        return next > 0 && next < text.Length && char.IsSurrogatePair(text[next - 1], text[next]) ? next + way : next;
    }

    int WordBeside(int index, int way)
    {
        // Stops between words would betray where they lie in a password.
        if (IsHidden) return way < 0 ? 0 : text.Length;
        int at = index;
        // Reads the character that the next step would cross. It checks no bounds, so HasMore has
        // to be asked first.
        bool IsWord(int edge) => char.IsLetterOrDigit(text[way < 0 ? edge - 1 : edge]);
        bool HasMore(int edge) => way < 0 ? edge > 0 : edge < text.Length;
        while (HasMore(at) && !IsWord(at)) at += way;
        while (HasMore(at) && IsWord(at)) at += way;
        return at;
    }

    void Delete(int to)
    {
        // With nothing selected, the stretch up to the target becomes the selection; otherwise the
        // target is ignored. At the end of the text both are equal and nothing happens.
        if (cursor == anchor) anchor = to;
        if (cursor != anchor) Replace("");
    }

    void Insert(string typed)
    {
        string allowed = Filter(typed);
        // Selected characters make room, as they are about to go: a limit of 10, a text of 8 and 3
        // selected leave 5. Max covers a text that code has set longer than the limit.
        int room = MaxLength > 0 ? Math.Max(0, MaxLength - (text.Length - (SelectionEnd - SelectionStart))) : allowed.Length;
        if (allowed.Length > room)
        {
            // Half of a letter of two units would be no text.
            if (room > 0 && char.IsHighSurrogate(allowed[room - 1])) room--;
            allowed = allowed[..room];
        }
        // When nothing typed is allowed, the selection survives.
        if (allowed != "") Replace(allowed);
    }

    string Filter(string typed)
    {
        // "\r\n" goes first, or one break would become two.
        if (MultiLine) typed = typed.Replace("\r\n", "\n").Replace('\r', '\n');
        else typed = typed.TrimEnd('\r', '\n').Replace("\r\n", " ").Replace('\n', ' ').Replace('\r', ' ');
        if (Kind is InputKind.WholeNumber or InputKind.Address) typed = string.Concat(typed.Select(Narrow));
        // A minus may only come first, and only if none remains behind the selection: with all of
        // "-5" selected it is accepted, with the cursor at 0 and nothing selected it is not.
        bool mayBeNegative = SelectionStart == 0 && text.IndexOf('-', SelectionEnd) < 0;
        return string.Concat(typed.Where((character, index) => Kind == InputKind.WholeNumber
            ? char.IsAsciiDigit(character) || character == '-' && index == 0 && mayBeNegative
            : !char.IsControl(character) || character == '\n'));
    }

    static char Narrow(char character) => character switch
    {
        >= '！' and <= '～' => (char)(character - '！' + '!'),
        '。' => '.',
        '\u3000' => ' ',
        _ => character,
    };

    /// <summary>Puts a text in place of the selection.</summary>
    void Replace(string with)
    {
        if (ReadOnly) return;
        string changed = text[..SelectionStart] + with + text[SelectionEnd..];
        // Set before Text, because the setter draws the composed characters at the cursor and
        // calls the listeners.
        cursor = anchor = SelectionStart + with.Length;
        int place = cursor;
        Text = changed;
        // Listeners may have set another text.
        if (text == changed) cursor = anchor = place;
    }
}
