using Microsoft.Xna.Framework.Input;

namespace Velmor.Engine.Desktop;

/// <summary>Tells the game what changed on the game controllers since the last frame.</summary>
static class ControllerWatch
{
    const int MostControllers = 4;
    /// <summary>How far a stick has to be pushed to count as a direction, and how far it may come back meanwhile.</summary>
    const float Pushed = 0.6f, Released = 0.35f;

    /// <summary>Long enough to think about a turn, in seconds.</summary>
    const int TimeInUse = 600;

    static readonly PadButton[] buttons = Enum.GetValues<PadButton>();
    static readonly bool[] held = new bool[buttons.Length];

    static double inUseUntil;

    public static bool IsInUse => Clock.RealTime < inUseUntil;

    /// <param name="hasFocus">otherwise they are for another program, whose player the framework tells of as well</param>
    public static void Deliver(bool hasFocus)
    {
        Span<bool> now = stackalloc bool[held.Length];
        int connected = 0;
        for (int i = 0; i < MostControllers; i++)
        {
            GamePadState pad = GamePad.GetState(i);
            if (!pad.IsConnected) continue;
            connected++;
            if (!hasFocus) continue;
            foreach (PadButton button in buttons) now[(int)button] |= IsDown(pad, button);
        }
        Input.Controllers = connected;
        for (int i = 0; i < held.Length; i++)
        {
            if (now[i] == held[i]) continue;
            held[i] = now[i];
            inUseUntil = Clock.RealTime + TimeInUse;
            Input.Feed(InputEvent.Pad((PadButton)i, now[i]));
        }
    }

    static bool IsDown(GamePadState pad, PadButton button)
    {
        float enough = held[(int)button] ? Released : Pushed;
        return button switch
        {
            PadButton.Up => pad.DPad.Up == ButtonState.Pressed || pad.ThumbSticks.Left.Y > enough,
            PadButton.Down => pad.DPad.Down == ButtonState.Pressed || pad.ThumbSticks.Left.Y < -enough,
            PadButton.Left => pad.DPad.Left == ButtonState.Pressed || pad.ThumbSticks.Left.X < -enough,
            PadButton.Right => pad.DPad.Right == ButtonState.Pressed || pad.ThumbSticks.Left.X > enough,
            PadButton.Confirm => pad.Buttons.A == ButtonState.Pressed,
            PadButton.Cancel => pad.Buttons.B == ButtonState.Pressed,
            PadButton.Edit => pad.Buttons.Y == ButtonState.Pressed,
            PadButton.Previous => pad.Buttons.LeftShoulder == ButtonState.Pressed,
            _ => pad.Buttons.RightShoulder == ButtonState.Pressed,
        };
    }
}
