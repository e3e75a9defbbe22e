namespace Velmor.Engine;

/// <summary>State of keyboard, mouse and fingers, worked out once per frame from the events that were fed.</summary>
public static partial class Input
{
    const int Buttons = 8;

    static readonly Queue<InputEvent> waiting = new();
    static readonly State[] keys = new State[Enum.GetValues<Key>().Length];
    static readonly State[] buttons = new State[Buttons];
    static readonly State[] pads = new State[Enum.GetValues<PadButton>().Length];
    static readonly List<Stroke> strokes = [];

    struct State
    {
        public bool Held, WentDown, WentUp;

        public readonly bool Changed => WentDown || WentUp;

        public void Set(bool down)
        {
            if (down == Held) return;
            (Held, WentDown, WentUp) = (down, WentDown || down, WentUp || !down);
        }

        public void EndFrame() => WentDown = WentUp = false;
    }

    static Input() => App.Resetting += Reset;

    /// <summary>Where the pointer is once it has left the window.</summary>
    public static readonly Vector2 Outside = new(-10_000);

    /// <summary>In pixels from the bottom left of the window.</summary>
    public static Vector2 Pointer { get; private set; }
    public static bool PointerIsInside => Pointer is { X: >= 0, Y: >= 0 } && Pointer.X < Display.Width && Pointer.Y < Display.Height;
    /// <summary>1 per notch forward.</summary>
    public static float Wheel { get; private set; }
    /// <summary>Characters that were typed in this frame. They come only for a field: one in which somebody writes, or <see cref="Ui.AwaitedField"/>.</summary>
    public static string Typed { get; private set; } = "";
    /// <summary>What an input method still works on. Until it is done, the keys that go down are meant for it.</summary>
    internal static (string Characters, int Cursor) Composing { get; private set; } = ("", 0);
    public static bool IsComposing => Composing.Characters != "";
    /// <summary>What was taken although the input method had not finished it. Some send it later all the same.</summary>
    static string taken = "";
    /// <summary>Some key or mouse button went down.</summary>
    public static bool AnyDown { get; private set; }
    /// <summary>Buttons went up because the window lost the focus: that is no click.</summary>
    public static bool WasInterrupted { get; private set; }
    /// <summary>Keys and characters in the order in which they came in this frame, repeats of held keys included.</summary>
    internal static List<Stroke> Strokes => strokes;

    internal static bool Shift => Key(Engine.Key.LeftShift) || Key(Engine.Key.RightShift);
    static bool Command => Key(Engine.Key.LeftControl) || Key(Engine.Key.RightControl) || Key(Engine.Key.LeftCommand) || Key(Engine.Key.RightCommand);

    public static bool Key(Key key) => keys[(int)key].Held;
    public static bool KeyDown(Key key) => keys[(int)key].WentDown;
    public static bool KeyUp(Key key) => keys[(int)key].WentUp;

    public static bool Button(int button) => buttons[button].Held;
    public static bool ButtonDown(int button) => buttons[button].WentDown;
    public static bool ButtonUp(int button) => buttons[button].WentUp;

    /// <summary>How many game controllers are connected.</summary>
    public static int Controllers { get; set; }
    public static bool Pad(PadButton button) => pads[(int)button].Held;
    public static bool PadDown(PadButton button) => pads[(int)button].WentDown;

    /// <summary>"Horizontal" or "Vertical", from −1 to 1: arrow keys and A, D, S, W.</summary>
    public static float Axis(string name) => name switch
    {
        "Horizontal" => Pull(Engine.Key.Right, Engine.Key.D) - Pull(Engine.Key.Left, Engine.Key.A),
        "Vertical" => Pull(Engine.Key.Up, Engine.Key.W) - Pull(Engine.Key.Down, Engine.Key.S),
        _ => 0,
    };

    static int Pull(Key a, Key b) => Key(a) || Key(b) ? 1 : 0;

    /// <summary>The only way in, for devices, tests and synthetic presses. Main thread only.</summary>
    public static void Feed(InputEvent input) => waiting.Enqueue(input);

    /// <summary>Takes over what was fed since the last frame.</summary>
    internal static void NextFrame()
    {
        foreach (ref State key in keys.AsSpan()) key.EndFrame();
        foreach (ref State button in buttons.AsSpan()) button.EndFrame();
        foreach (ref State pad in pads.AsSpan()) pad.EndFrame();
        Wheel = 0;
        Typed = "";
        AnyDown = false;
        WasInterrupted = false;
        strokes.Clear();
        BeginTouches();
        while (waiting.TryPeek(out InputEvent next) && !MustWait(next)) Take(waiting.Dequeue());
        ImitateTouches();
    }

    // A key or button changes once per frame, so that nobody misses a quick press. Only letters would come late then where frames are slow.
    // A move after a change waits too: the press belongs to the place where it happened.
    // So does what is typed after a key or a click that leaves a line: it belongs to the next line, to another field or to the match.
    static bool MustWait(InputEvent next) => next.Kind switch
    {
        InputEvent.Sort.Key => next.IsDown != keys[next.Code].Held && keys[next.Code].Changed && Ui.WrittenField == null || LineWasLeft,
        InputEvent.Sort.Text or InputEvent.Sort.Composing => LineWasLeft,
        InputEvent.Sort.Button => next.IsDown != buttons[next.Code].Held && buttons[next.Code].Changed,
        InputEvent.Sort.Pad => next.IsDown != pads[next.Code].Held && pads[next.Code].Changed,
        InputEvent.Sort.Move => next.Position != Pointer && Array.Exists(buttons, button => button.Changed),
        InputEvent.Sort.Touch => TouchMustWait(next),
        InputEvent.Sort.Interruption => Array.Exists(buttons, button => button.Changed),
        _ => false,
    };

    /// <summary>One of the two return keys was pressed.</summary>
    public static bool LineHasEnded => KeyDown(Engine.Key.Return) || KeyDown(Engine.Key.KeypadEnter);

    static bool LineWasLeft =>
        LineHasEnded || KeyDown(Engine.Key.Tab) || KeyDown(Engine.Key.Escape) || buttons[0].Changed && Ui.WrittenField != null;

    static void Take(InputEvent input)
    {
        switch (input.Kind)
        {
            case InputEvent.Sort.Key when input.IsDown && IsComposing && !IsHeldWithOthers((Key)input.Code): break;
            case InputEvent.Sort.Key:
                keys[input.Code].Set(input.IsDown);
                // The right Alt key types letters on many keyboards and reports Ctrl with it; Windows takes Ctrl with the left one for the same.
                if (input.IsDown) strokes.Add(new((Key)input.Code, "", Shift, Command && !Key(Engine.Key.LeftAlt) && !Key(Engine.Key.RightAlt)));
                AnyDown |= keys[input.Code].WentDown;
                break;
            case InputEvent.Sort.Button:
                buttons[input.Code].Set(input.IsDown);
                AnyDown |= buttons[input.Code].WentDown;
                break;
            case InputEvent.Sort.Pad: pads[input.Code].Set(input.IsDown); break;
            case InputEvent.Sort.Move: Pointer = input.Position; break;
            case InputEvent.Sort.Wheel: Wheel += input.Amount; break;
            case InputEvent.Sort.Text when WasTaken(input.Characters) || IsOfShortcut: break;
            case InputEvent.Sort.Text:
                Typed += input.Characters;
                strokes.Add(new(Engine.Key.None, input.Characters, Shift, false));
                break;
            case InputEvent.Sort.Composing:
                Composing = (input.Characters, Math.Clamp(input.Code, 0, input.Characters.Length));
                if (input.Characters != "") taken = "";
                break;
            case InputEvent.Sort.Touch: Take(input.Code, input.Position, input.IsDown); break;
            case InputEvent.Sort.Interruption:
                foreach (ref State button in buttons.AsSpan()) button.Set(false);
                if (IsComposing) strokes.Add(new(Engine.Key.None, TakeUnfinished(), false, false));
                WasInterrupted = true;
                break;
        }
    }

    /// <summary>The writing ends while an input method still works on this: nobody loses what he sees.</summary>
    internal static string TakeUnfinished()
    {
        string unfinished = Composing.Characters;
        if (IsComposing) (taken, Composing) = (unfinished, ("", 0));
        return unfinished;
    }

    static bool IsHeldWithOthers(Key key) => key is >= Engine.Key.LeftShift and <= Engine.Key.RightCommand;

    /// <summary>Under X11 keys without a Latin letter write theirs also together with Ctrl.</summary>
    static bool IsOfShortcut => Command && strokes is [.., { IsShortcut: true } last] && !IsHeldWithOthers(last.Key);

    static bool WasTaken(string characters)
    {
        bool isFromKey = strokes is [.., { Key: not Engine.Key.None }];
        bool isLate = !isFromKey && characters != "" && taken.StartsWith(characters, StringComparison.Ordinal);
        taken = isLate ? taken[characters.Length..] : "";
        return isLate;
    }

    static void Reset()
    {
        waiting.Clear();
        Array.Clear(keys);
        Array.Clear(buttons);
        Array.Clear(pads);
        strokes.Clear();
        touches.Clear();
        Pointer = default;
        Wheel = 0;
        Typed = "";
        (Composing, taken) = (("", 0), "");
        AnyDown = false;
        WasInterrupted = false;
        MouseIsFinger = false;
        Controllers = 0;
    }
}
