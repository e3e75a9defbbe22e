namespace Velmor.Engine;

/// <summary>One thing that a device reports. Positions are pixels from the bottom left.</summary>
public readonly struct InputEvent
{
    internal enum Sort { Key, Button, Move, Wheel, Text, Composing, Touch, Interruption, Pad }

    InputEvent(Sort kind, int code = 0, bool isDown = false, Vector2 position = default, float amount = 0, string text = "")
    {
        Kind = kind;
        Code = code;
        IsDown = isDown;
        Position = position;
        Amount = amount;
        Characters = text;
    }

    internal Sort Kind { get; }
    internal int Code { get; }
    internal bool IsDown { get; }
    internal Vector2 Position { get; }
    internal float Amount { get; }
    internal string Characters { get; }

    /// <summary>A key that is held repeats by further events with <paramref name="isDown"/>.</summary>
    public static InputEvent Key(Key key, bool isDown) => new(Sort.Key, (int)key, isDown);
    /// <summary>0 is the primary button, 1 the secondary, 2 the middle one.</summary>
    public static InputEvent Button(int button, bool isDown) => new(Sort.Button, button, isDown);
    public static InputEvent Move(Vector2 position) => new(Sort.Move, position: position);
    public static InputEvent Wheel(float notches) => new(Sort.Wheel, amount: notches);
    public static InputEvent Text(string characters) => new(Sort.Text, text: characters);
    /// <summary>What an input method has made so far of the keys: Japanese and Chinese are typed as sounds. Empty when it is done.</summary>
    /// <param name="cursor">among these characters</param>
    public static InputEvent Composing(string characters, int cursor) => new(Sort.Composing, cursor, text: characters);
    public static InputEvent Touch(int id, Vector2 position, bool isDown) => new(Sort.Touch, id, isDown, position);
    /// <summary>Any connected controller.</summary>
    public static InputEvent Pad(PadButton button, bool isDown) => new(Sort.Pad, (int)button, isDown);
    /// <summary>The window lost the focus. Nobody tells it when a button is released elsewhere.</summary>
    public static InputEvent Interruption() => new(Sort.Interruption);
}

/// <summary>Buttons of a game controller by what they are for. Its stick counts as the four directions.</summary>
public enum PadButton { Up, Down, Left, Right, Confirm, Cancel, Edit, Previous, Next }

/// <summary>What a text field hears of: a key or typed characters, with the state of the other keys at that moment.</summary>
readonly record struct Stroke(Key Key, string Characters, bool Shift, bool IsShortcut);

/// <summary>A finger on the screen.</summary>
public struct Touch
{
    public int Id;
    public Vector2 Position;
    public Vector2 Delta;
    public bool Began;
    /// <summary>The finger was lifted in this frame; the next frame no longer lists it.</summary>
    public bool Ended;
}
