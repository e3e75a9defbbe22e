namespace Cellwork;

/// <summary>The keys that move the camera.</summary>
public partial class CameraControler
{
    /// <summary>The window scrolls when the pointer is at its edge; only where it cannot leave the window.</summary>
    static Vector2 EdgePan
    {
        get
        {
            if (!Input.PointerIsInside || !Display.FullScreen && !EdgeScrolling) return default;
            Vector2 pointer = Input.Pointer, last = Display.Size - Vector2.One;
            return new(Side(pointer.X, last.X), Side(pointer.Y, last.Y));
        }
    }

    static float Side(float at, float last) => at <= 0.1f ? -0.8f : at >= last - 0.1f ? 0.8f : 0;

    const float SlowPace = 0.25f;

    static bool KeysAreFree => !KeyboardShortcuts.IsTyping && KeyboardShortcuts.AreEnabled;

    static Vector2 KeyPan => KeysAreFree && KeyboardShortcuts.Instance is not { TurnsDial: true }
        ? new Vector2(Input.Axis("Horizontal"), Input.Axis("Vertical")) * (KeyboardShortcuts.SlowKeyIsHeld ? SlowPace : 1) : default;

    /// <summary>−1 goes nearer.</summary>
    static float KeyZoom => KeysAreFree ? Pull(Key.PageDown) - Pull(Key.PageUp) : 0;

    static float KeyTurn => KeysAreFree ? Pull(Key.Q) - Pull(Key.E) : 0;

    static float Pull(Key key) => Input.Key(key) ? 1 : 0;
}
