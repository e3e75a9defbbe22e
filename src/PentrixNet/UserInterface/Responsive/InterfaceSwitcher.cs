/*
 * Reads the keyboard in each frame and, while the key combination is held, writes the chosen
 * display mode or language into the kit, whose own events tell the rest. Mode keys are tried
 * first, and the first one pressed ends the frame's work. The languages are read once, in
 * OnCreated.
 */
using PentrixNet.Foundation;
using PentrixNet.Foundation.Localization;
using DisplayMode = PentrixNet.Foundation.Preferences.DisplayMode;

namespace PentrixNet.UserInterface;

/// <summary>For looking at screens: with Ctrl and Alt held, S, R and B choose the display mode and F1 to F9 the language.</summary>
public sealed class InterfaceSwitcher : Component
{
    static readonly (Key Key, DisplayMode Mode)[] modes = [(Key.S, DisplayMode.Small), (Key.R, DisplayMode.Regular), (Key.B, DisplayMode.Big)];
    static readonly Key[] _keyCodes = [Key.F1, Key.F2, Key.F3, Key.F4, Key.F5, Key.F6, Key.F7, Key.F8, Key.F9];

    LocalizationManager.Language[] _languages = [];

    protected override void OnCreated() => _languages = CoreApplication.Instance?.LocalizationManager.AvailableLanguages ?? [];

    protected override void OnFrame()
    {
        if (!KeyCombinationChecker.IsDebugKeyCombination() || CoreApplication.Instance is not { } kit) return;
        foreach ((Key key, DisplayMode mode) in modes)
        {
            if (!Input.KeyDown(key)) continue;
            kit.Preferences.InterfaceDisplayMode = mode;
            return;
        }
        // Key number i takes language i, and keys beyond the list take the last one: with three
        // languages F5 has i = 4 and gives index 2. With no languages nothing happens.
        for (int i = 0; i < _keyCodes.Length; i++)
            if (Input.KeyDown(_keyCodes[i]) && _languages.Length > 0) kit.LocalizationManager.CurrentLanguage = _languages[Math.Min(i, _languages.Length - 1)];
    }
}

public static class KeyCombinationChecker
{
    public static bool IsDebugKeyCombination() =>
        (Input.Key(Key.LeftAlt) || Input.Key(Key.RightAlt)) && (Input.Key(Key.LeftControl) || Input.Key(Key.RightControl));
}
