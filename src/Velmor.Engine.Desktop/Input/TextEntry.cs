namespace Velmor.Engine.Desktop;

/// <summary>Lets input methods work only while somebody writes: otherwise they would take the letters that are keys of the match.</summary>
static class TextEntry
{
    /// <summary>In pixels, so that the list does not cover the line under the letters.</summary>
    const int RoomBelow = 3;

    static InputField? field;
    static bool isSecret, isSettled;
    static Area place;

    // The window library switches them anew whenever the window gets the focus.
    static TextEntry() => EventWatch.FocusChanged += static _ => isSettled = false;

    /// <summary>After each frame.</summary>
    public static void Follow()
    {
        InputField? written = Ui.WrittenField ?? Ui.AwaitedField;
        bool secret = written is { Kind: InputKind.Password };
        if (!isSettled || written != field || secret != isSecret) Switch(written, secret);
        if (written == null || written.WritingPlace == place) return;
        place = written.WritingPlace;
        Sdl.SetTextInputPlace((int)place.X, (int)(Display.Height - place.Top), (int)place.Width, (int)place.Height + RoomBelow);
    }

    /// <summary>What was begun in one field does not go on in the next.</summary>
    static void Switch(InputField? written, bool secret)
    {
        Sdl.StopTextInput();
        Input.Feed(InputEvent.Composing("", 0));
        if (written != null)
        {
            Sdl.StartTextInput();
            // An input method may keep it to itself when they are let go, and the camera would never rest again.
            for (Key letter = Key.A; letter <= Key.Z; letter++) Input.Feed(InputEvent.Key(letter, false));
        }
        SecretLetters.Switch(secret);
        (field, isSecret, isSettled, place) = (written, secret, true, default);
    }
}
