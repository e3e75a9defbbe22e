/*
 * Builds the tabs of the options window and the sheets below them. AddSheets chooses the tabs by
 * platform and gives each one a filling method, which AddSheet runs on a new, hidden sheet before
 * it ties the sheet's visibility to the tab. The filling methods place their controls by line
 * number and bind them to handlers elsewhere in the class. Controls needed later go into fields,
 * or for switches into the switches list with their key, so a field stays unassigned where its
 * control is not made.
 */
using Reworked.Options;

/// <summary>What lies on the tabs. Controls that a presentation does not need are not made.</summary>
public sealed partial class OptionsManager
{
    void AddSheets()
    {
        bool desktop = PlatformManager.IsStandalone;
        SceneObject tabs = Skin.Row(window, "Tabs", 4).At(32, 58, 660, 26);
        var group = tabs.Add<ToggleGroup>();
        // The first tab is turned on only after AddSheet has bound it to its sheet, because each
        // sheet starts hidden.
        AddSheet(tabs, group, "Sound", AddSound).IsOn = true;
        AddSheet(tabs, group, "Game", desktop ? AddGame : AddPhoneGame);
        AddSheet(tabs, group, "Board", AddBoard);
        // Phones end here, so graphicSettingsPanel is not assigned on them.
        if (!desktop) return;
        AddSheet(tabs, group, "Screen", sheet => graphicSettingsPanel = GraphicSettingsPanel.Template.Make(sheet));
        AddSheet(tabs, group, "Keys", KeyList.Fill);
    }

    /// <summary>
    /// The name serves three times: "Sound" names the tab, makes the sheet "SoundSheet" and finds
    /// the label under "Options/Sound".
    /// </summary>
    Toggle AddSheet(SceneObject tabs, ToggleGroup group, string name, Action<SceneObject> fill)
    {
        SceneObject sheet = Skin.DarkPlate(window, name + "Sheet").At(24, 84, SheetWidth, SheetHeight);
        sheet.SetActive(false);
        fill(sheet);
        Toggle tab = Skin.Tab(tabs, name, "Options/" + name, group);
        tab.Changed.Bind(sheet.SetActive);
        return tab;
    }

    void AddSound(SceneObject sheet)
    {
        // The number is the line on the sheet. Switches take 0 and 1, the sliders 4 and 5, so a
        // gap separates them.
        AddSwitch(sheet, "Music", 0, PREFS_KEY_MUSIC_ON, OnMusicToggleChanged);
        AddSwitch(sheet, "Sounds", 1, PREFS_KEY_SOUNDS_ON, OnSoundsToggleChanged);
        if (PlatformManager.IsMobile) return;   // there the device's own keys set the volume
        musicSlider = OptionRows.Labelled(sheet, "MusicVolume", 4, parent => Skin.Slider(parent, "MusicVolume", 0, 1, wholeNumbers: false));
        soundsSlider = OptionRows.Labelled(sheet, "SoundsVolume", 5, parent => Skin.Slider(parent, "SoundsVolume", 0, 1, wholeNumbers: false));
        musicSlider.Changed.Bind(OnMusicSliderChanged);
        soundsSlider.Changed.Bind(OnSoundsSliderChanged);
    }

    void AddGame(SceneObject sheet)
    {
        // Each switch on this sheet must get this pitch. One left at the default would be spaced
        // differently from its neighbours and miss its line.
        float pitch = AddCommonSwitches(sheet);
        AddSwitch(sheet, "Tooltips", 3, PREFS_KEY_TOOLTIPS_ACTIVE, pitch: pitch);
        AddSwitch(sheet, "CameraAnimations", 4, PREFS_KEY_CAMERA_ANIMATIONS, pitch: pitch);
        AddSwitch(sheet, "CameraTilt", 5, PREFS_KEY_CAMERA_ROTATION, pitch: pitch);
        AddSwitch(sheet, "DragAndDrop", 6, PREFS_KEY_DRAG_AND_DROP, OnDragAndDropToggleChanged, pitch);
        AddSwitch(sheet, "Shortcuts", 7, PREFS_KEY_SHORTCUTS_ENABLED, pitch: pitch);
        besideUndo = Skin.Group(sheet, "BesideUndo").At(0, 24, SheetWidth, SheetHeight);
        AddNotifications(besideUndo, 3);
    }

    void AddNotifications(SceneObject sheet, int line)
    {
        notificationsDropdown = OptionRows.Labelled(sheet, "Notifications", line, static parent => Skin.Dropdown(parent, "Notifications"), 130);
        notificationsDropdown.Changed.Bind(OnNotificationsSettingValueChanged);
    }

    void AddPhoneGame(SceneObject sheet)
    {
        float pitch = AddCommonSwitches(sheet);
        AddSwitch(sheet, "FastForward", 3, PREFS_KEY_FAST_FORWARD, OnFastForwardToggleChanged, pitch);
        AddSwitch(sheet, "AcceptGains", 4, PREFS_KEY_ACCEPT_GAINS, OnAcceptGainsToggleChanged, pitch);
        AddSwitch(sheet, "AllowSleep", 5, PREFS_ALLOW_SLEEP_MODE, OnAllowSleepModeToggleChanged, pitch);
        AddNotifications(sheet, 6);
    }

    /// <summary>The lines are closer than elsewhere, so that the undo of a match fits below them.</summary>
    float AddCommonSwitches(SceneObject sheet)
    {
        const float pitch = OptionRows.TightPitch;
        AddSwitch(sheet, "Warnings", 0, PREFS_KEY_WARNINGS_ACTIVE, pitch: pitch);
        AddSwitch(sheet, "ConfirmActions", 1, PREFS_KEY_CONFIRM_ACTIONS, pitch: pitch);
        AddSwitch(sheet, "ActionAssist", 2, PREFS_KEY_ACTION_ASSIST, pitch: pitch);

        undoPanel = Skin.Group(sheet, "Undo");
        Skin.Picture(undoPanel, "Line", "Separator").At(20, 226, 632, 3).KeepAspect = false;
        Skin.Text(undoPanel, "Name", "Common/Undo", 13).At(20, 242, 104, 30);
        // One choice for each name in UndoTypes, in the order of the enum's values. A new member
        // appears here by itself but needs a text, "Options/Undo" followed by its name.
        undoSelection = Skin.Choice(undoPanel, "UndoMode", [.. Enum.GetNames<UndoTypes>().Select(mode => "Options/Undo" + mode)]).At(128, 242, 300, 30);
        undoSelection.Changed.Bind(_ => OnUndoModeSelected());
        Skin.Text(undoPanel, "Info", "Options/UndoInfo", 10.5f).At(438, 242, 200, 30).Color = Palette.Faded;
        return pitch;
    }

    void AddBoard(SceneObject sheet)
    {
        mapColorPreset = OptionRows.Labelled(sheet, "Palette", 0, parent => Skin.Dropdown(parent, "Palette"));
        mapColorPreset.Changed.Bind(ApplyMapPreset);
        AddSwitch(sheet, "PaletteByDistance", 1, PREFS_KEY_MAP_COLOR_DYNAMIC, OnMapColorLockToggleChanged);
        AddSwitch(sheet, "LandColours", 4, PREFS_KEY_HEXTYPE_COLOR, OnHexTypeColorToggleChanged);
        AddSwitch(sheet, "LandSigns", 5, PREFS_KEY_HEXTYPE_MARKER, OnHexTypeMarkerToggleChanged);
        if (PlatformManager.IsMobile) return;
        AddSwitch(sheet, "ScoreTracks", 2, PREFS_KEY_TRADITIONAL_TRACKS, OnTraditionalTracksToggleChanged);
    }

    /// <param name="changed">stores the new value and does more; without it, whoever wants to know reads the stored value</param>
    void AddSwitch(SceneObject sheet, string name, int line, string key, Action<bool>? changed = null, float pitch = OptionRows.Pitch)
    {
        Toggle toggle = OptionRows.Switch(sheet, name, line, pitch);
        // A given handler replaces StoreSwitch instead of running after it, so the key alone does
        // not get a value stored.
        toggle.Changed.Bind(changed ?? (on => StoreSwitch(key, on)));
        switches.Add((toggle, key));
    }
}
