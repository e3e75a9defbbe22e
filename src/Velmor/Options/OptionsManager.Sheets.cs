using Reworked.Options;

/// <summary>What lies on the tabs. Controls that a presentation does not need are not made.</summary>
public sealed partial class OptionsManager
{
    void AddSheets()
    {
        bool desktop = PlatformManager.IsStandalone;
        SceneObject tabs = Skin.Row(window, "Tabs", 4).At(32, 58, 660, 26);
        var group = tabs.Add<ToggleGroup>();
        AddSheet(tabs, group, "Sound", AddSound).IsOn = true;
        AddSheet(tabs, group, "Game", desktop ? AddGame : AddPhoneGame);
        AddSheet(tabs, group, "Board", AddBoard);
        if (!desktop) return;
        AddSheet(tabs, group, "Screen", sheet => graphicSettingsPanel = GraphicSettingsPanel.Template.Make(sheet));
        AddSheet(tabs, group, "Keys", KeyList.Fill);
    }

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
        musicOn = OptionRows.Switch(sheet, "Music", 0);
        soundsOn = OptionRows.Switch(sheet, "Sounds", 1);
        musicOn.Changed.Bind(OnMusicToggleChanged);
        soundsOn.Changed.Bind(OnSoundsToggleChanged);
        if (PlatformManager.IsMobile) return;   // there the device's own keys set the volume
        musicSlider = OptionRows.Labelled(sheet, "MusicVolume", 4, parent => Skin.Slider(parent, "MusicVolume", 0, 1, wholeNumbers: false));
        soundsSlider = OptionRows.Labelled(sheet, "SoundsVolume", 5, parent => Skin.Slider(parent, "SoundsVolume", 0, 1, wholeNumbers: false));
        musicSlider.Changed.Bind(OnMusicSliderChanged);
        soundsSlider.Changed.Bind(OnSoundsSliderChanged);
    }

    void AddGame(SceneObject sheet)
    {
        float pitch = AddCommonSwitches(sheet);
        showTooltips = Stored(OptionRows.Switch(sheet, "Tooltips", 3, pitch), PREFS_KEY_TOOLTIPS_ACTIVE);
        cameraAnimations = Stored(OptionRows.Switch(sheet, "CameraAnimations", 4, pitch), PREFS_KEY_CAMERA_ANIMATIONS);
        cameraAutorotation = Stored(OptionRows.Switch(sheet, "CameraTilt", 5, pitch), PREFS_KEY_CAMERA_ROTATION);
        dragAndDrop = OptionRows.Switch(sheet, "DragAndDrop", 6, pitch);
        dragAndDrop.Changed.Bind(OnDragAndDropToggleChanged);
        shortcutsEnabled = Stored(OptionRows.Switch(sheet, "Shortcuts", 7, pitch), PREFS_KEY_SHORTCUTS_ENABLED);
    }

    void AddPhoneGame(SceneObject sheet)
    {
        float pitch = AddCommonSwitches(sheet);
        fastForward = Stored(OptionRows.Switch(sheet, "FastForward", 3, pitch), PREFS_KEY_FAST_FORWARD);
        acceptGains = OptionRows.Switch(sheet, "AcceptGains", 4, pitch);
        acceptGains.Changed.Bind(OnAcceptGainsToggleChanged);
        allowSleepMode = OptionRows.Switch(sheet, "AllowSleep", 5, pitch);
        allowSleepMode.Changed.Bind(OnAllowSleepModeToggleChanged);
        notificationsDropdown = OptionRows.Labelled(sheet, "Notifications", 6, parent => Skin.Dropdown(parent, "Notifications"), 130);
        notificationsDropdown.Changed.Bind(OnNotificationsSettingValueChanged);
    }

    /// <summary>The lines are closer than elsewhere, so that the undo of a match fits below them.</summary>
    float AddCommonSwitches(SceneObject sheet)
    {
        const float pitch = OptionRows.TightPitch;
        showWarnings = Stored(OptionRows.Switch(sheet, "Warnings", 0, pitch), PREFS_KEY_WARNINGS_ACTIVE);
        confirmActions = Stored(OptionRows.Switch(sheet, "ConfirmActions", 1, pitch), PREFS_KEY_CONFIRM_ACTIONS);
        actionAssist = Stored(OptionRows.Switch(sheet, "ActionAssist", 2, pitch), PREFS_KEY_ACTION_ASSIST);

        undoPanel = Skin.Group(sheet, "Undo");
        Skin.Picture(undoPanel, "Line", "Separator").At(20, 226, 632, 3).KeepAspect = false;
        Skin.Text(undoPanel, "Name", "Common/Undo", 13).At(20, 242, 104, 30);
        undoSelection = Skin.Choice(undoPanel, "UndoMode", [.. Enum.GetNames<UndoTypes>().Select(mode => "Options/Undo" + mode)]).At(128, 242, 300, 30);
        undoSelection.Changed.Bind(_ => OnUndoModeSelected());
        undoInfo = Skin.Text(undoPanel, "Info", "Options/UndoInfo", 10.5f).At(438, 242, 200, 30);
        undoInfo.Color = Palette.Faded;
        return pitch;
    }

    void AddBoard(SceneObject sheet)
    {
        mapColorPreset = OptionRows.Labelled(sheet, "Palette", 0, parent => Skin.Dropdown(parent, "Palette"));
        mapColorPreset.Changed.Bind(ApplyMapPreset);
        mapColorDynamic = OptionRows.Switch(sheet, "PaletteByDistance", 1);
        mapColorDynamic.Changed.Bind(OnMapColorLockToggleChanged);
        hexTypeColor = OptionRows.Switch(sheet, "LandColours", 4);
        hexTypeColor.Changed.Bind(OnHexTypeColorToggleChanged);
        hexTypeMarker = OptionRows.Switch(sheet, "LandSigns", 5);
        hexTypeMarker.Changed.Bind(OnHexTypeMarkerToggleChanged);
        if (PlatformManager.IsMobile) return;
        traditionalTracks = OptionRows.Switch(sheet, "ScoreTracks", 2);
        traditionalTracks.Changed.Bind(OnTraditionalTracksToggleChanged);
    }

    /// <summary>Whoever wants to know reads the stored value.</summary>
    static Toggle Stored(Toggle toggle, string key)
    {
        toggle.Changed.Bind(on => StoreSwitch(key, on));
        return toggle;
    }
}
