/*
 * Turns one frame of keyboard, pointer and controller state into calls on the UINavigationManager,
 * whose OnFrame calls ProcessInput. The steps run in a fixed order: pointer press, Tab, confirm,
 * cancel, edit, the two axes and last the typed text, which is passed on only when no earlier step
 * was taken. Between frames only the two axis flags are kept.
 */
namespace PentrixNet.UserInterface;

/// <summary>Reads the devices for the navigation.</summary>
public interface UINavigationInput
{
    /// <summary>Once a frame.</summary>
    void ProcessInput(UINavigationManager navigationManager);
}

/// <summary>Keyboard and game controllers.</summary>
public sealed class DefaultUINavigationInput : UINavigationInput
{
    bool _horizontalAxisInUse, _verticalAxisInUse;

    public void ProcessInput(UINavigationManager navigationManager)
    {
        bool handled = false;
        // The press that chooses a control gives it the focus.
        if (Input.ButtonDown(0) && navigationManager.CurrentFocusable?.Selectable is not { IsPressed: true }) Do(navigationManager.LoseFocus);
        handled |= Input.ButtonDown(0);
        bool isTab = Input.KeyDown(Key.Tab), isBack = Input.Key(Key.LeftShift) || Input.Key(Key.RightShift);
        if (isTab && isBack || Input.PadDown(PadButton.Previous)) Do(() => navigationManager.MoveFocus(UINavigationManager.Direction.Previous));
        if (isTab && !isBack || Input.PadDown(PadButton.Next)) Do(() => navigationManager.MoveFocus(UINavigationManager.Direction.Next));
        // A text field in which somebody writes has taken these two keys itself.
        bool hasKeys = !navigationManager.IsEditing;
        // The && binds first, so the controller button also works while a field is being edited,
        // where it ends the editing.
        if (hasKeys && Input.LineHasEnded || Input.PadDown(PadButton.Confirm)) Do(navigationManager.ValidateFocusable);
        if (hasKeys && Input.KeyDown(Key.Escape) || Input.PadDown(PadButton.Cancel)) Do(navigationManager.CancelCurrentContext);
        if (Input.PadDown(PadButton.Edit)) Do(navigationManager.FindFocusableInputFieldAndEnterEditMode);
        Follow(Axis(Key.Left, PadButton.Left, Key.Right, PadButton.Right), ref _horizontalAxisInUse,
            UINavigationManager.Direction.Left, UINavigationManager.Direction.Right);
        Follow(Axis(Key.Down, PadButton.Down, Key.Up, PadButton.Up), ref _verticalAxisInUse,
            UINavigationManager.Direction.Down, UINavigationManager.Direction.Up);
        // While letters are being composed Typed may still be empty; the call then adds nothing
        // but opens the focused field for editing.
        if (!handled && (Input.Typed != "" || Input.IsComposing)) navigationManager.HandleInputString(Input.Typed);

        void Do(Action step)
        {
            step();
            handled = true;
        }

        // Moves once per push: for the ways 0, 1, 1, 0, 1 in successive frames it moves in the
        // second and the fifth. A jump from 1 straight to -1 does not move, since only a 0 clears
        // the flag.
        void Follow(int way, ref bool isInUse, UINavigationManager.Direction back, UINavigationManager.Direction on)
        {
            if (way != 0 && !isInUse)
            {
                navigationManager.MoveFocus(way > 0 ? on : back);
                handled = true;
            }
            isInUse = way != 0;
        }
    }

    /// <summary>
    /// Both ways held at once cancel out to 0, which also frees the axis for the next move.
    /// </summary>
    static int Axis(Key back, PadButton padBack, Key on, PadButton padOn) =>
        (Input.Key(on) || Input.Pad(padOn) ? 1 : 0) - (Input.Key(back) || Input.Pad(padBack) ? 1 : 0);
}
