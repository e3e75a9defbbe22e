/*
 * Ties keys to match actions in one table and reads it in both directions: IsHeld asks whether an
 * action's key is down, NamesFor which key to show for it. An action may have several keys; IsHeld
 * accepts each of them, NamesFor shows only the first in the table. Names pass through the texts
 * of the current language, so whoever shows them must ask again when the language changes.
 */
using static KeyboardShortcut;
using static KeyboardShortcut.ActionsEnum;

/// <summary>Which key does what. The sections of the mat lie on the keyboard as on the screen: a column of three keys each.</summary>
public static class KeyBindings
{
    /// <summary>
    /// The order counts where an action has two keys: W stands before Up, so W is the name shown
    /// for CameraUp. No key occurs twice, so a key means one action at most.
    /// </summary>
    public static readonly KeyboardShortcut[] All =
    [
        new(Key.W, CameraUp), new(Key.Up, CameraUp), new(Key.S, CameraDown), new(Key.Down, CameraDown),
        new(Key.A, CameraLeft), new(Key.Left, CameraLeft), new(Key.D, CameraRight), new(Key.Right, CameraRight),
        new(Key.LeftShift, SlowCameraMovementDown), new(Key.RightShift, SlowCameraMovementDown),
        new(Key.PageUp, CameraZoomIn), new(Key.PageDown, CameraZoomOut), new(Key.Q, CameraRorateLeft), new(Key.E, CameraRotateRight),
        new(Key.Space, ActionAccept), new(Key.Return, EndTurn), new(Key.KeypadEnter, EndTurn), new(Key.Escape, ShowiHideOptions), new(Key.Backspace, Undo),
        new(Key.F1, ShowHideRecruitmentTab), new(Key.F2, ShowHideMechTab), new(Key.F3, ShowHideStructureTab),
        new(Key.F4, ShowHideObjectiveTab), new(Key.F5, ShowHideScoreTab),
        new(Key.F6, ExpandTopPanel), new(Key.F7, ExpandDownTopPanel),
        new(Key.R, Section1Top1), new(Key.F, Section1Top2), new(Key.V, Section1Bottom),
        new(Key.T, Section2Top1), new(Key.G, Section2Top2), new(Key.B, Section2Bottom),
        new(Key.Y, Section3Top1), new(Key.H, Section3Top2), new(Key.N, Section3Bottom),
        new(Key.U, Section4Top1), new(Key.J, Section4Top2), new(Key.M, Section4Bottom),
        new(Key.I, FactoryTop1), new(Key.K, FactoryTop2), new(Key.Comma, FactoryBottom),
        new(Key.Z, LoadUnloadEverything), new(Key.X, LoadAllUnloadOneWorker), new(Key.C, LoadUnloadAllResources),
        new(Key.Keypad1, LoadUnloadOil), new(Key.Keypad2, LoadUnloadMetal), new(Key.Keypad3, LoadUnloadFood), new(Key.Keypad4, LoadUnloadWood),
        new(Key.D1, Choice1), new(Key.D2, Choice2), new(Key.D3, Choice3), new(Key.D4, Choice4),
        new(Key.D5, Choice5), new(Key.D6, Choice6), new(Key.D7, Choice7), new(Key.D8, Choice8),
        new(Key.Tab, ExpandShrinkBottomPanel), new(Key.L, FastForward), new(Key.O, MinMaxOdrerPanel), new(Key.P, RevealCombatCards),
        new(Key.F8, OpenCloseChat), new(Key.F9, ChatFocus),
    ];

    /// <summary>
    /// False also for an action that has no entry in the table.
    /// </summary>
    public static bool IsHeld(ActionsEnum action)
    {
        // The search goes on past a binding whose key is up, so that the right Shift works as well
        // as the left.
        foreach (KeyboardShortcut binding in All)
            if (binding.action == action && Input.Key(binding.keyCode)) return true;
        return false;
    }

    /// <summary>The first key of each action, as it is written on a keyboard.</summary>
    public static string NamesFor(params IEnumerable<ActionsEnum> actions) =>
        string.Join("  ", actions.Select(static action => NameOf(Array.Find(All, binding => binding.action == action).keyCode)));

    /// <summary>
    /// Digits are named by their distance from D0, so D4 gives "4"; this needs D0 to D9 to be
    /// consecutive values. A key without a text of its own falls back to the name of its value,
    /// such as "W".
    /// </summary>
    public static string NameOf(Key key) => key switch
    {
        Key.Comma => ",",
        Key.LeftShift or Key.RightShift => Texts.Get("Keys/Shift"),
        Key.KeypadEnter => Texts.Get("Keys/Return"),
        >= Key.D0 and <= Key.D9 => $"{key - Key.D0}",
        _ => Texts.TryGet($"Keys/{key}", out string name) ? name : $"{key}",
    };
}
