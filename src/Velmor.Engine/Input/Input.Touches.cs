using System.Runtime.InteropServices;

namespace Velmor.Engine;

public static partial class Input
{
    // Fingers that the mouse plays have ids that no device uses.
    const int MouseFinger = -1, SecondFinger = -2;
    const float PinchStart = 100, PinchPerNotch = 20;

    static readonly List<Touch> touches = [];
    static Vector2 pinchCenter;

    /// <summary>In the phone presentation on a desktop: the primary button is a finger, the wheel or Ctrl with a drag a pinch.</summary>
    public static bool MouseIsFinger { get; set; }

    public static IReadOnlyList<Touch> Touches => touches;

    static void BeginTouches()
    {
        touches.RemoveAll(touch => touch.Ended);
        foreach (ref Touch touch in CollectionsMarshal.AsSpan(touches)) (touch.Began, touch.Delta) = (false, default);
    }

    static bool TouchMustWait(InputEvent next)
    {
        int at = Find(next.Code);
        return at >= 0 && (touches[at].Ended || touches[at].Began);
    }

    static void Take(int id, Vector2 position, bool isDown)
    {
        int at = Find(id);
        if (at < 0)
        {
            if (isDown) touches.Add(new Touch { Id = id, Position = position, Began = true });
            return;
        }
        ref Touch touch = ref CollectionsMarshal.AsSpan(touches)[at];
        touch.Delta += position - touch.Position;
        (touch.Position, touch.Ended) = (position, !isDown);
    }

    static int Find(int id)
    {
        for (int i = 0; i < touches.Count; i++) if (touches[i].Id == id) return i;
        return -1;
    }

    static void ImitateTouches()
    {
        if (!MouseIsFinger) return;
        if (ButtonDown(0)) pinchCenter = Pointer;
        bool held = Button(0), pinching = held && (Key(Engine.Key.LeftControl) || Key(Engine.Key.RightControl));
        ImitateFinger(MouseFinger, Pointer, held);
        ImitateFinger(SecondFinger, 2 * pinchCenter - Pointer, pinching);
        if (Wheel != 0 && !held) PinchByWheel();
    }

    static void ImitateFinger(int id, Vector2 position, bool isDown)
    {
        int at = Find(id);
        if (isDown || at >= 0 && !touches[at].Ended) Take(id, position, isDown);
    }

    // Two fingers that have moved within the frame: nobody has to see them come and go.
    static void PinchByWheel()
    {
        float spread = PinchPerNotch * Wheel;
        touches.Clear();
        touches.Add(new Touch { Id = MouseFinger, Position = Pointer + new Vector2(PinchStart + spread, 0), Delta = new(spread, 0), Ended = true });
        touches.Add(new Touch { Id = SecondFinger, Position = Pointer - new Vector2(PinchStart + spread, 0), Delta = new(-spread, 0), Ended = true });
    }
}
