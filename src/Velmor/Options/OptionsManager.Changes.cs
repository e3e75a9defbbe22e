/*
 * Answers the controls of the options screen. A handler for a setting stores the value first and
 * applies it afterwards, since methods such as ApplyMapColor read it back from the preferences.
 * What the match has to do itself goes out through events such as FastForwardChosen. The undo mode
 * is different: it is written to the match and not to the preferences. The credits and the
 * rulebooks note the navigation before they report the screen it leads to.
 */
using Reworked.Options;
using Velmor.Analytics;

/// <summary>What each control does at once.</summary>
public sealed partial class OptionsManager
{
    void OnMusicSliderChanged(float volume)
    {
        Store(PREFS_KEY_MUSIC_VOLUME, volume);
        UpdateAudioMixer(generalAudioMixer);
    }

    void OnSoundsSliderChanged(float volume)
    {
        Store(PREFS_KEY_SOUNDS_VOLUME, volume);
        UpdateAudioMixer(generalAudioMixer);
        // The sample is heard only if sounds are on and the player moved the slider, not while the
        // screen is being filled. One that still plays is not started again, as a single drag can
        // raise many changes.
        if (IsSoundsActive && !silence && !preview.IsPlaying) preview.Play();
    }

    void OnMusicToggleChanged(bool on)
    {
        StoreSwitch(PREFS_KEY_MUSIC_ON, on);
        // Only locks the slider; the stored volume stays and counts again when music is switched
        // on.
        if (musicSlider != null) musicSlider.Interactable = on;
        UpdateAudioMixer(generalAudioMixer);
    }

    void OnSoundsToggleChanged(bool on)
    {
        StoreSwitch(PREFS_KEY_SOUNDS_ON, on);
        if (soundsSlider != null) soundsSlider.Interactable = on;
        UpdateAudioMixer(generalAudioMixer);
    }

    /// <summary>
    /// The stored switch is the one that ApplyMapColor hands to the presets as followsDistance, so
    /// the whole board is painted again.
    /// </summary>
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
        TracksChosen.Raise();
    }

    void OnDragAndDropToggleChanged(bool on)
    {
        StoreSwitch(PREFS_KEY_DRAG_AND_DROP, on);
        // The pattern fails for a missing match too, so in the menu, in a campaign and for a
        // spectator the choice is stored but not announced.
        if (Match is { IsCampaign: false, SpectatorMode: false }) DragAndDropChosen.Raise(on);
    }

    void OnFastForwardToggleChanged(bool on)
    {
        StoreSwitch(PREFS_KEY_FAST_FORWARD, on);
        FastForwardChosen.Raise(on);
    }

    void OnAcceptGainsToggleChanged(bool on)
    {
        StoreSwitch(PREFS_KEY_ACCEPT_GAINS, on);
        GainsChosen.Raise();
    }

    static void OnAllowSleepModeToggleChanged(bool allow)
    {
        // Stored directly and not through StoreSwitch, so this toggle plays no check box sound
        // here.
        Store(PREFS_ALLOW_SLEEP_MODE, BoolToInt(allow));
        SettingsLoader.AllowSleepMode(allow);
    }

    static void OnNotificationsSettingValueChanged(int value)
    {
        // The value is the position in the dropdown, which is filled from the names of
        // NotificationsSetting: 2 means InvitesOnly. Reordering that enum would change the meaning
        // of stored numbers.
        Store(PREFS_KEY_NOTIFICATIONS, value);
        TellNotificationsSettingChanged();
    }

    void OnUndoModeSelected()
    {
        if (Match is not { } match || !IsInMatch) return;
        // The position of the choice is taken as the enum value, so the choices must stand in the
        // order of UndoTypes.
        match.UndoType = (UndoTypes)undoSelection.Chosen;
        UndoModeChosen.Raise();
    }

    /// <summary>
    /// The sound belongs to a click. OnEnabled sets the toggles without notifying, so opening the
    /// screen stays silent.
    /// </summary>
    static void StoreSwitch(string key, bool on)
    {
        ButtonsSFXManager.Instance.PlaySound(SoundEnum.CommonCheckBoxV2);
        Store(key, BoolToInt(on));
    }

    void CreditsOpen()
    {
        ButtonsSFXManager.Instance.PlaySound(SoundEnum.CommonBgGreenButton);
        Note(ScreenPreviousNavActions.click_credits_button);
        Credits.SetActive(true);
        Report(Screens.credits);
    }

    /// <summary>
    /// Reached from the credits page and from Close. The options lie open beneath, hence settings
    /// is reported as the screen now seen.
    /// </summary>
    void CreditsExit()
    {
        Credits.SetActive(false);
        ButtonsSFXManager.Instance.PlaySound(SoundEnum.CommonCheckBoxV1);
        Note(ScreenPreviousNavActions.click_exit_button);
        Report(Screens.settings);
    }

    void OnShowLoginSettingsClicked()
    {
        Note(ScreenPreviousNavActions.click_account_settings);
        AccountWanted.Raise();
    }

    public static void OpenRulebook()
    {
        ButtonsSFXManager.Instance.PlaySound(SoundEnum.CommonBgGreenButton);
        Open(DataAggregator.Instance.instructionModelData, ScreenPreviousNavActions.click_rules_button, RulebookNotice.Show);
        // The rulebook of the expansion opens as well, but without a callback, so at most one
        // notice appears if neither file can be opened.
        OpenDVFRulebook();
    }

    public static void OpenDVFRulebook() => Open(DataAggregator.Instance.instructionDLCModelData, ScreenPreviousNavActions.click_dvf_rules_button);

    /// <param name="unopened">told the file that no program opens</param>
    static void Open(InstructionModelData rulebook, ScreenPreviousNavActions action, Action<string>? unopened = null)
    {
        Note(action);
        Report(Screens.external_web_page);
        // The codes of the languages are the names of the values, without their dash.
        if (!Enum.TryParse(Texts.Language.Replace("-", "", StringComparison.Ordinal), out InstructionLanguage language)) language = InstructionLanguage.en;
        // "pt-BR" has become ptBR by now, and an unknown code en. The lookup finds an entry
        // because Shipped fills one for every language.
        string address = rulebook.instructionURLDictionary[language];
        // The address is a file URI; the notice is given the plain path, which a player can find
        // on the disk.
        Display.OpenAddress(address, () => unopened?.Invoke(new Uri(address).LocalPath));
    }
}
