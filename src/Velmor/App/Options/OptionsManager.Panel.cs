/*
 * Keeps the options window and the stored preferences in step. Opening activates the window, and
 * OnEnabled then copies the stored values into the controls without raising their change events.
 * After that a handler stores its value first and applies it second, because the apply methods are
 * not given the new value. The undo mode is different: its handler writes it into the running
 * match. Close hides the window before it raises Closed.
 */
using Reworked.Options;
using Velmor.Analytics;

/// <summary>The options screen: it reads everything when it opens and stores each change at once.</summary>
public sealed partial class OptionsManager
{
    /// <summary>
    /// The position in this list is the preset number that the dropdown holds and StoredMapPreset
    /// supplies, so a new order here would put names on the wrong presets.
    /// </summary>
    static readonly string[] presetTerms =
        ["Common/Default", "Options/PaletteDoomAndGloom", "Options/PaletteMoonlight", "Options/PaletteBlackAndWhite", "Options/PaletteVintage"];

    public SceneObject OptionsPanel = null!;
    Slider musicSlider = null!, soundsSlider = null!;
    Toggle musicOn = null!, soundsOn = null!;
    Dropdown mapColorPreset = null!;
    Toggle mapColorDynamic = null!, hexTypeColor = null!, hexTypeMarker = null!;
    // Only on the desktop.
    Toggle? traditionalTracks, cameraAutorotation, cameraAnimations;
    GraphicSettingsPanel? graphicSettingsPanel;
    /// <summary>Only in a local match, whose own setting it is.</summary>
    SceneObject undoPanel = null!;
    Dropdown undoSelection = null!;
    AudioSource preview = null!;
    /// <summary>The controls are being filled: nobody moved a slider.</summary>
    bool silence;

    public UiEvent Closed { get; } = new();

    public void ShowOptionsPanel()
    {
        AnalyticsEventLogger.Instance.LogScreenDisplay(Screens.settings, Contexts.outgame);
        OptionsPanel.SetActive(true);
    }

    protected override void OnEnabled()
    {
        // While this is set, a change of the sounds slider plays no sample.
        silence = true;
        mapColorPreset.SetWithoutNotify(StoredMapPreset(DefaultMapPreset));
        mapColorDynamic.SetWithoutNotify(IsOn(PREFS_KEY_MAP_COLOR_DYNAMIC, 1));
        hexTypeColor.SetWithoutNotify(IsOn(PREFS_KEY_HEXTYPE_COLOR, 1));
        hexTypeMarker.SetWithoutNotify(IsOn(PREFS_KEY_HEXTYPE_MARKER, 1));
        traditionalTracks?.SetWithoutNotify(IsOn(PREFS_KEY_TRADITIONAL_TRACKS, 0));
        cameraAutorotation?.SetWithoutNotify(IsOn(PREFS_KEY_CAMERA_ROTATION, 0));
        cameraAnimations?.SetWithoutNotify(IsCameraAnimationsActive);
        graphicSettingsPanel?.Init();
        Fill(musicSlider, PREFS_KEY_MUSIC_VOLUME, DEFAULT_MUSIC_VOLUME, IsMusicActive);
        Fill(soundsSlider, PREFS_KEY_SOUNDS_VOLUME, DEFAULT_SOUND_VOLUME, IsSoundsActive);
        musicOn.SetWithoutNotify(IsMusicActive);
        soundsOn.SetWithoutNotify(IsSoundsActive);
        // Without a game controller or a match, or in a multiplayer match, the row is hidden; the
        // pattern also fails when Match is null.
        undoPanel.SetActive(GameController.Instance != null && Match is { IsMultiplayer: false });
        undoSelection.SetWithoutNotify((int)(Match?.UndoType ?? default));
        RefreshLanguage();
        silence = false;
    }

    /// <summary>
    /// A muted channel still shows its stored volume, but its slider can't be moved until the
    /// switch is on again.
    /// </summary>
    static void Fill(Slider slider, string key, float whenMissing, bool isOn)
    {
        slider.SetWithoutNotify(StoredVolume(key, whenMissing));
        slider.Interactable = isOn;
    }

    /// <summary>To be called when another language was chosen.</summary>
    public void UpdateLanguage() => StartRoutine(RefreshLanguageAtEndOfFrame());

    IEnumerator RefreshLanguageAtEndOfFrame()
    {
        yield return Wait.EndOfFrame;
        RefreshLanguage();
    }

    /// <summary>
    /// Replaces the texts of both dropdowns. The undo texts follow Enum.GetNames, which sorts by
    /// value, and the index is cast to UndoTypes and back, so those values have to run from 0
    /// without gaps.
    /// </summary>
    void RefreshLanguage()
    {
        mapColorPreset.SetOptions(presetTerms.Select(Texts.Get));
        mapColorPreset.Refresh();
        undoSelection.SetOptions(Enum.GetNames<UndoTypes>().Select(mode => Texts.Get($"Options/Undo{mode}")));
        undoSelection.Refresh();
        TellLanguageChanged();
    }

    void OnMusicSliderChanged(float volume)
    {
        Store(PREFS_KEY_MUSIC_VOLUME, volume);
        if (IsMusicActive) SetMusic(generalAudioMixer);
    }

    void OnSoundsSliderChanged(float volume)
    {
        Store(PREFS_KEY_SOUNDS_VOLUME, volume);
        // The volume is stored even when sounds are off. The sample starts only if it isn't
        // playing already, so dragging doesn't restart it at each step.
        if (!IsSoundsActive) return;
        SetSounds(generalAudioMixer);
        if (!silence && !preview.IsPlaying) preview.Play();
    }

    void OnMusicToggleChanged(bool on)
    {
        StoreSwitch(PREFS_KEY_MUSIC_ON, on);
        musicSlider.Interactable = on;
        SetMusic(generalAudioMixer);
    }

    void OnSoundsToggleChanged(bool on)
    {
        StoreSwitch(PREFS_KEY_SOUNDS_ON, on);
        soundsSlider.Interactable = on;
        SetSounds(generalAudioMixer);
    }

    void OnMapColorLockToggleChanged(bool on)
    {
        StoreSwitch(PREFS_KEY_MAP_COLOR_DYNAMIC, on);
        ApplyMapColor();
    }

    void OnHexTypeColorToggleChanged(bool on)
    {
        StoreSwitch(PREFS_KEY_HEXTYPE_COLOR, on);
        ApplyHexTypeColor();
    }

    void OnHexTypeMarkerToggleChanged(bool on)
    {
        StoreSwitch(PREFS_KEY_HEXTYPE_MARKER, on);
        ApplyHexTypeMarker();
    }

    void OnTraditionalTracksToggleChanged(bool on)
    {
        StoreSwitch(PREFS_KEY_TRADITIONAL_TRACKS, on);
        ApplyTraditionalTracks();
        CameraControler.Instance?.RotateTracksToCamera();
    }

    /// <summary>
    /// The match has to hold the new mode before its undo controller is told to update; with either
    /// missing nothing changes.
    /// </summary>
    void OnUndoModeSelected()
    {
        if (Match is not { } match || GameController.Instance is not { } hub) return;
        match.UndoType = (UndoTypes)undoSelection.Value;
        hub.undoController.UpdateUndoType();
    }

    static void OnEnableCameraAutorotationToggleChanged(bool on) => StoreSwitch(PREFS_KEY_CAMERA_ROTATION, on);
    static void OnEnableCameraAnimationsToggleChanged(bool on) => StoreSwitch(PREFS_KEY_CAMERA_ANIMATIONS, on);

    /// <summary>
    /// Gives each switch the same click. Filling the controls raises no event, so opening the
    /// window doesn't click.
    /// </summary>
    static void StoreSwitch(string key, bool on)
    {
        ButtonsSFXManager.Instance.PlaySound(SoundEnum.CommonCheckBoxV2);
        Store(key, BoolToInt(on));
    }

    public void Close()
    {
        OptionsPanel.SetActive(false);
        Closed.Raise();
    }
}
