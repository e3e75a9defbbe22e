using System.Collections.Concurrent;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Text;

namespace Velmor.Engine.Desktop;

/// <summary>
/// Sees every event of the window library as it happens. Asking for the mouse's state once a frame would lose quick clicks.
/// Events may arrive on another thread; they wait here for the next frame.
/// </summary>
static unsafe class EventWatch
{
    public const uint SystemEvent = 0x201, TextInput = 0x303;
    const uint WindowEvent = 0x200, KeyDown = 0x300, KeyUp = 0x301, TextEditing = 0x302, LongTextEditing = 0x305;
    const uint MouseMotion = 0x400, ButtonDown = 0x401, ButtonUp = 0x402, MouseWheel = 0x403;
    const int Minimised = 7, Maximised = 8, Restored = 9, PointerLeft = 11, FocusGained = 12, FocusLost = 13;

    readonly record struct Waiting(uint Type, int Code, int Symbol, int X, int Y, string? Text = null);

    static readonly ConcurrentQueue<Waiting> queue = new();
    static readonly Queue<Waiting> leftOver = new();

    public static event Action<bool>? FocusChanged;
    public static event Action<bool>? MinimisedChanged;

    public static void Start() => Sdl.AddEventWatch(&Watch);

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static int Watch(nint data, byte* message)
    {
        uint type = *(uint*)message;
        int At(int offset) => *(int*)(message + offset);
        switch (type)
        {
            case WindowEvent:
                queue.Enqueue(new(type, message[12], 0, 0, 0));
                break;
            case SystemEvent:
                SecretLetters.BeforeEvent(message);
                break;
            case KeyDown or KeyUp:
                queue.Enqueue(new(type, At(16), At(20), 0, 0));
                if (type == KeyDown) SecretLetters.AfterKey();
                break;
            case TextInput:
                queue.Enqueue(new(type, 0, 0, 0, 0, TextAt(message + 12)));
                break;
            case TextEditing:
                Compose(TextAt(message + 12), At(44), At(48));
                break;
            case LongTextEditing:
                Compose(Sdl.Take(*(byte**)(message + 16)), At(24), At(28));
                break;
            case MouseMotion:
                queue.Enqueue(new(type, 0, 0, At(20), At(24)));
                break;
            case ButtonDown or ButtonUp:
                queue.Enqueue(new(type, message[16], 0, At(20), At(24)));
                break;
            case MouseWheel:
                queue.Enqueue(new(type, 0, 0, At(16), At(20)));
                break;
        }
        return 0;
    }

    /// <param name="start">of the part that is being chosen, which the cursor follows; not always known</param>
    static void Compose(string text, int start, int length) =>
        queue.Enqueue(new(TextEditing, start < 0 ? text.Length : start + Math.Max(length, 0), 0, 0, 0, text));

    static string TextAt(byte* bytes)
    {
        int length = 0;
        while (length < 32 && bytes[length] != 0) length++;
        return Encoding.UTF8.GetString(bytes, length);
    }

    /// <summary>Hands everything that waits to the game.</summary>
    /// <param name="height">of the window: the game counts pixels from the bottom</param>
    public static void Deliver(int height)
    {
        // Under X11 only those keys arrive that an input method leaves over, and they arrive before the text that it has finished because of them.
        bool isLeftOver = Input.IsComposing && Sdl.Driver == "x11";
        uint before = 0;
        while (queue.TryDequeue(out Waiting waiting))
        {
            bool isOfKey = waiting.Type is KeyDown or KeyUp || waiting.Type == TextInput && before == KeyDown;
            before = waiting.Type;
            if (isOfKey && isLeftOver) leftOver.Enqueue(waiting);
            else
            {
                if (isOfKey) DeliverLeftOver(height);
                Deliver(waiting, height);
            }
            if (waiting.Type == TextEditing) isLeftOver = waiting.Text != "" && Sdl.Driver == "x11";
        }
        DeliverLeftOver(height);
    }

    static void DeliverLeftOver(int height)
    {
        while (leftOver.TryDequeue(out Waiting waiting)) Deliver(waiting, height);
    }

    static void Deliver(Waiting waiting, int height)
    {
        var pointer = new Vector2(waiting.X, height - 1 - waiting.Y);
        switch (waiting.Type)
        {
            case WindowEvent when waiting.Code is FocusGained or FocusLost:
                if (waiting.Code == FocusLost) Input.Feed(InputEvent.Interruption());
                FocusChanged?.Invoke(waiting.Code == FocusGained);
                break;
            case WindowEvent when waiting.Code == PointerLeft:
                if (!Input.Button(0)) Input.Feed(InputEvent.Move(Input.Outside));   // what is dragged stays at the edge
                break;
            case WindowEvent when waiting.Code is Minimised or Maximised or Restored:
                MinimisedChanged?.Invoke(waiting.Code == Minimised);
                break;
            case KeyDown or KeyUp:
                Key key = KeyCodes.Of(waiting.Code, waiting.Symbol);
                if (key != Key.None) Input.Feed(InputEvent.Key(key, waiting.Type == KeyDown));
                break;
            case TextInput:
                Input.Feed(InputEvent.Text(waiting.Text!));
                break;
            case TextEditing:
                Input.Feed(InputEvent.Composing(waiting.Text!, waiting.Code));
                break;
            case MouseMotion:
                Input.Feed(InputEvent.Move(pointer));
                break;
            case ButtonDown or ButtonUp when ButtonOf(waiting.Code) is { } button:
                Input.Feed(InputEvent.Move(pointer));
                Input.Feed(InputEvent.Button(button, waiting.Type == ButtonDown));
                break;
            case MouseWheel when waiting.Y != 0:
                Input.Feed(InputEvent.Wheel(waiting.Y));
                break;
        }
    }

    /// <summary>The window library counts left, middle, right; the game left, right, middle.</summary>
    static int? ButtonOf(int code) => code switch { 1 => 0, 2 => 2, 3 => 1, 4 => 3, 5 => 4, _ => null };
}
