/*
 * Turns a key's place and printed symbol into the engine's Key: Of tries the symbol first and
 * otherwise looks the place up in a table that Places fills once, when the class is initialised.
 */
namespace Velmor.Engine.Desktop;

/// <summary>Letters and the comma go by what is printed on the keyboard, everything else by its place.</summary>
static class KeyCodes
{
    static readonly Key[] places = Places();

    public static Key Of(int place, int symbol)
    {
        if (symbol is >= 'a' and <= 'z') return Key.A + (symbol - 'a');
        if (symbol == ',') return Key.Comma;   // French keyboards have it where others have M
        // Letters of other alphabets land here too and get the Latin letter of their place, since
        // the table names those as well; a place below 0 or above 231 gives Key.None.
        return place >= 0 && place < places.Length ? places[place] : Key.None;
    }

    static Key[] Places()
    {
        var keys = new Key[232];
        Row(4, Key.A, 26);
        Row(30, Key.D1, 9);
        // Row counts the Key values upwards from D1, so the zero, which lies after the nine, is
        // set by itself.
        keys[39] = Key.D0;
        Set(40, Key.Return, Key.Escape, Key.Backspace, Key.Tab, Key.Space, Key.Minus, Key.Equals, Key.LeftBracket, Key.RightBracket, Key.Backslash,
            Key.Backslash, Key.Semicolon, Key.Quote, Key.BackQuote, Key.Comma, Key.Period, Key.Slash, Key.CapsLock);
        Row(58, Key.F1, 12);
        Set(70, Key.PrintScreen, Key.ScrollLock, Key.Pause, Key.Insert, Key.Home, Key.PageUp, Key.Delete, Key.End, Key.PageDown, Key.Right, Key.Left, Key.Down,
            Key.Up, Key.NumLock, Key.KeypadDivide, Key.KeypadMultiply, Key.KeypadMinus, Key.KeypadPlus, Key.KeypadEnter);
        Row(89, Key.Keypad1, 9);
        Set(98, Key.Keypad0, Key.KeypadPeriod, Key.Backslash, Key.Menu);
        Set(224, Key.LeftControl, Key.LeftShift, Key.LeftAlt, Key.LeftCommand, Key.RightControl, Key.RightShift, Key.RightAlt, Key.RightCommand);
        return keys;

        void Row(int from, Key first, int count)
        {
            for (int i = 0; i < count; i++) keys[from + i] = first + i;
        }

        void Set(int from, params ReadOnlySpan<Key> list) => list.CopyTo(keys.AsSpan(from));
    }
}
