/*
 * Checks the options in both directions: stored values have to reach the mixer, the board, the
 * display and a running match, and clicks in the options window have to be stored and take effect.
 * Some tests make a window from OptionsManager.Template, others load a scene and use the one in
 * it. Prefs, Display and AudioMixer.Main are shared static state, so a test prepares them before
 * the call that reads them; Display.Modes, for example, is set before LoadSettings. Where a change
 * is picked up by the running app, a frame is run before the check.
 */
using Reworked.Options;

namespace Velmor.Tests;

public sealed class OptionsTests : IDisposable
{
    /// <summary>
    /// Not readonly, because the phone test disposes this app and puts another in its place;
    /// Dispose then ends whichever is held last.
    /// </summary>
    TestApp app = new();

    public void Dispose() => app.Dispose();

    [Fact]
    public void The_campaign_decides_some_options_whatever_is_stored()
    {
        string[] keys = [OptionsManager.PREFS_KEY_TRADITIONAL_TRACKS, OptionsManager.PREFS_KEY_FAST_FORWARD, OptionsManager.PREFS_KEY_CONFIRM_ACTIONS,
            OptionsManager.PREFS_KEY_WARNINGS_ACTIVE, OptionsManager.PREFS_KEY_DRAG_AND_DROP];
        foreach (string key in keys) Prefs.SetInt(key, 1);
        Prefs.SetInt(OptionsManager.PREFS_KEY_ACTION_ASSIST, 0);
        GameManager match = BotMatch.SetUp(2);
        // Reads the options anew at each call. IsActionAssist is negated because it goes the other
        // way: it is stored as off and the campaign turns it on, while the others go from on to
        // off. That lets one list be checked for all true and then all false.
        bool[] Answers() => [OptionsManager.IsTraditionalTracks, OptionsManager.IsFastForward, OptionsManager.IsConfirmActions, OptionsManager.IsWarningsActive,
            OptionsManager.IsDragAndDropActive, OptionsManager.IsShotcutsActive, !OptionsManager.IsActionAssist];

        Assert.All(Answers(), Assert.True);
        // A finished game ends fast forward by itself. This is checked before IsCampaign is set,
        // since the campaign alone would also give false.
        match.GameFinished = true;
        Assert.False(OptionsManager.IsFastForward);
        match.IsCampaign = true;
        Assert.All(Answers(), Assert.False);
    }

    /// <summary>
    /// The mixer takes decibels, 20 * log10(volume): 1 gives 0, and the default of -6.02 matches a
    /// volume of one half. Zero has no logarithm, so it becomes the floor of -144. With null
    /// nothing is stored, which has to give the default as well.
    /// </summary>
    [Theory]
    [InlineData(null, -6.02f)]
    [InlineData(1f, 0f)]
    [InlineData(0f, -144f)]
    [InlineData(7f, -6.02f)]   // out of range: the default
    public void The_stored_volume_reaches_the_mixer_when_a_scene_starts(float? volume, float decibels)
    {
        if (volume is { } stored) Prefs.SetFloat(OptionsManager.PREFS_KEY_MUSIC_VOLUME, stored);
        OptionsManager options = OptionsManager.Template.Make(app.Canvas);
        options.LoadOptionsPrefs();
        Assert.Equal(decibels, AudioMixer.Main.Get(OptionsManager.MIXER_VAR_MUSIC_VALUE), 0.01f);
        Assert.Equal(-6.02f, AudioMixer.Main.Get(OptionsManager.MIXER_VAR_UI_VALUE), 0.01f);
        Assert.Equal(4, Prefs.GetInt(OptionsManager.PREFS_KEY_MAP_COLOR_PRESET));

        // The switch outranks the stored volume: even the case with volume 1, at 0 decibels
        // before, drops to -144.
        Prefs.SetInt(OptionsManager.PREFS_KEY_MUSIC_ON, 0);
        OptionsManager.UpdateAudioMixer(AudioMixer.Main);
        Assert.Equal(-144, AudioMixer.Main.Get(OptionsManager.MIXER_VAR_MUSIC_VALUE));
    }

    [Fact]
    public void The_board_takes_the_chosen_colours_and_ignores_a_preset_that_does_not_exist()
    {
        OptionsManager options = OptionsManager.Template.Make(app.Canvas);
        // A map with a single piece of land is enough here: the colours are applied to the meshes
        // below mapContainer.
        options.mapContainer = new SceneObject("Map", ui: false);
        var land = new SceneObject("Land", options.mapContainer).Add<MeshView>();
        options.ApplyMapPreset(3);
        Assert.Equal(1, land.Get("_Strength"));
        // There is no preset 9, so the 3 stored by the call before has to remain.
        options.ApplyMapPreset(9);
        Assert.Equal(3, Prefs.GetInt(OptionsManager.PREFS_KEY_MAP_COLOR_PRESET));
        // ApplyMapColor takes the preset from the preferences, so a bad number can also come in
        // this way. With -1 the strength goes from 1 back to 0.
        Prefs.SetInt(OptionsManager.PREFS_KEY_MAP_COLOR_PRESET, -1);
        options.ApplyMapColor();
        Assert.Equal(0, land.Get("_Strength"));
    }

    [Fact]
    public void The_options_screen_stores_and_applies_what_is_chosen()
    {
        Display.Modes = [new(320, 240), new(1280, 720), new(1920, 1080, 60), new(1920, 1080, 144)];   // nobody could use the first
        GraphicSettingsManager.Instance.LoadSettings();
        app.Load(SceneController.SCENE_MENU_NAME);
        app.Click("Entries/Options");
        app.Click("SoundSheet/Music");
        Assert.False(OptionsManager.IsMusicActive);
        Assert.Equal(-144, AudioMixer.Main.Get(OptionsManager.MIXER_VAR_MUSIC_VALUE));

        app.Click("OptionsPanel/Window/Tabs/Screen");
        var sizes = app.Get<Dropdown>("GraphicSettings/Resolution");
        // Four modes give two rows: 320x240 is left out, and the two entries for 1920x1080 differ
        // in their refresh rate alone and share a row. With nothing stored, the larger size at
        // index 1 is the chosen one.
        Assert.Equal(["1280x720", "1920x1080"], sizes.Options.Select(option => option.Text));
        Assert.Equal(1, sizes.Value);
        sizes.Value = 0;
        // No frame has run since the value was set, so the display has to follow within the
        // setter.
        Assert.Equal(new Vector2(1280, 720), Display.Size);
        app.Frame();
        app.Click("OptionsPanel/Window/Close");
        Assert.NotNull(Scenes.FindObject("DefaultMenu"));

        GraphicSettings stored = GraphicSettings.FromJson(Prefs.GetText(GraphicSettingsManager.PREFS_GRAPHIC_SETTINGS))!;
        Assert.Equal(new DisplayMode(1280, 720), stored.Resolution);
    }

    [Fact]
    public void A_window_size_from_another_screen_is_named()
    {
        Display.Modes = [new(1920, 1080)];
        // The stored size is missing from Display.Modes, yet the closed list has to name it,
        // because the window really has it.
        Prefs.SetText(GraphicSettingsManager.PREFS_GRAPHIC_SETTINGS, new GraphicSettings(new(1280, 720), 2, true).ToJson());
        GraphicSettingsManager.Instance.LoadSettings();
        app.Load(SceneController.SCENE_MENU_NAME);
        app.Click("Entries/Options");
        app.Click("OptionsPanel/Window/Tabs/Screen");
        app.Frame();
        Assert.Equal("1280x720", app.Get<Dropdown>("GraphicSettings/Resolution").Caption!.Text);
        GraphicSettingsManager.Instance.Settings.WindowedMode = false;
        app.Frame();
        Display.Size = new(1920, 1080);   // which a full screen takes instead
        app.Frame();
        Assert.Equal("1920x1080", app.Get<Dropdown>("GraphicSettings/Resolution").Caption!.Text);
    }

    [Fact]
    public void Taking_the_chosen_size_again_brings_back_a_window_that_was_pulled_to_another()
    {
        Display.Modes = [new(1280, 720), new(1920, 1080)];
        GraphicSettingsManager.Instance.LoadSettings();
        app.Load(SceneController.SCENE_MENU_NAME);
        app.Click("Entries/Options");
        app.Click("OptionsPanel/Window/Tabs/Screen");
        (Display.Size, Display.IsPulled) = (new(1500, 900), true);
        app.Frame();
        Display.Size = new(400, 900);   // too small to open in
        app.Frame();
        // The first frame stored the pulled size of 1500x900. The window is now 400x900, but that
        // must not replace the last usable size, or the next start would open too small.
        Assert.Equal(new DisplayMode(1500, 900), GraphicSettings.FromJson(Prefs.GetText(GraphicSettingsManager.PREFS_GRAPHIC_SETTINGS))!.Resolution);
        app.Click("GraphicSettings/Resolution");
        // The row at index 1 is 1500x900, listed along with the two modes while it is the chosen
        // size. Taking it changes no value, so the window returns from 400x900 only if choosing
        // the same row again is acted upon.
        app.Click(app.Get<ScrollView>("GraphicSettings/Resolution/List").Content.Transform.GetChild(1).Object);
        app.Frame();
        Assert.Equal((new(1500, 900), new DisplayMode(1500, 900)), (Display.Size, GraphicSettingsManager.Instance.Settings.Resolution));
    }

    [Fact]
    public void Options_that_a_full_disk_refuses_say_so_until_there_is_room()
    {
        Prefs.UseFile();
        OptionsManager options = OptionsManager.Template.Make(app.Canvas);
        // A directory with the name of the file that is written first makes the write fail, which
        // imitates a full disk without filling one.
        string inTheWay = Path.Combine(Folders.Persistent, "preferences.txt.new");
        options.ShowOptionsPanel();
        app.Frame();
        Assert.Null(Scenes.FindObject("NotKept"));
        Directory.CreateDirectory(inTheWay);
        app.Click("SoundSheet/Music");
        app.Frame();
        app.TakeError("The preferences cannot be written");
        Assert.StartsWith("Your options cannot be kept", app.TextOf("NotKept"));
        options.Close();
        Directory.Delete(inTheWay);
        // With the directory gone, opening the window again has to drop the notice, so the state
        // of the last failure is not kept for good.
        options.ShowOptionsPanel();
        app.Frame();
        Assert.Null(Scenes.FindObject("NotKept"));
    }

    [Fact]
    public void What_lies_on_and_beside_the_board_is_switched_at_once_and_stays_so()
    {
        OptionsManager options = OptionsManager.Template.Make(app.Canvas);
        // Handed over before LoadOptionsPrefs, which has to hide the tracks because nothing is
        // stored and they are off by default.
        SceneObject tracks = options.traditionalTracksParent = new SceneObject("Tracks", ui: false);
        options.LoadOptionsPrefs();
        Assert.False(tracks.ActiveSelf);
        options.ShowOptionsPanel();
        app.Click("OptionsPanel/Window/Tabs/Board");
        // The switch shows on while its key is missing: on is the default, and merely showing the
        // sheet must not store it.
        Assert.Equal((true, false), (app.Get<Toggle>("BoardSheet/LandColours").IsOn, Prefs.Has(OptionsManager.PREFS_KEY_HEXTYPE_COLOR)));
        app.Click("BoardSheet/ScoreTracks");
        app.Click("OptionsPanel/Window/Tabs/Game");
        app.Click("GameSheet/CameraAnimations");
        Assert.True(tracks.ActiveSelf);
        Assert.Equal((true, false), (OptionsManager.IsTraditionalTracks, OptionsManager.IsCameraAnimationsActive));
    }

    [Fact]
    public void Whoever_shows_texts_reads_them_again_when_the_options_open()
    {
        int told = 0;
        OptionsManager options = OptionsManager.Template.Make(app.Canvas);
        OptionsManager.OnLanguageChanged += () => told++;
        options.ShowOptionsPanel();
        // Opening counts as a change of language although none was chosen, and it is told once,
        // not once for each text or sheet.
        Assert.Equal(1, told);
    }

    [Fact]
    public void Escape_closes_an_open_list_before_the_window()
    {
        GraphicSettingsManager.Instance.LoadSettings();
        app.Load(SceneController.SCENE_MENU_NAME);
        app.Click("Entries/Options");
        app.Click("OptionsPanel/Window/Tabs/Board");
        app.Click("BoardSheet/Palette");
        Assert.True(Dropdown.IsAnyOpen);
        // The list takes the first Escape for itself, so the window has to be there still;
        // EscapeCloses then checks that the next one reaches it.
        app.KeyPress(Key.Escape);
        Assert.False(Dropdown.IsAnyOpen);
        Assert.NotNull(Scenes.FindObject("OptionsPanel"));
        app.EscapeCloses("OptionsPanel");
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Every_switch_is_stored_and_shown_again(bool phone)
    {
        // The first app has to end before the second begins, since both work on the same static
        // state.
        app.Dispose();
        app = new(phone);
        OptionsManager options = OptionsManager.Template.Make(app.Canvas);
        foreach (string tab in (string[])["Game", "Board"])
        {
            options.ShowOptionsPanel();
            app.Click("OptionsPanel/Window/Tabs/" + tab);
            // Switches in a group are left out: choosing one of them changes its neighbours too,
            // so the simple rule that each click inverts one switch would not hold.
            Toggle[] switches = [.. app.Find(tab + "Sheet").GetAllInChildren<Toggle>().Where(toggle => toggle.Group == null)];
            bool[] before = [.. switches.Select(toggle => toggle.IsOn)];
            foreach (Toggle toggle in switches) app.Click(toggle.Object);
            options.Close();
            // Clears what is shown without telling anyone, so the preferences stay as they are. A
            // switch that is on after the window opens again got that from the stored value and
            // not from its last look.
            foreach (Toggle toggle in switches) toggle.SetWithoutNotify(false);
            options.ShowOptionsPanel();
            Assert.Equal(before.Select(on => !on), switches.Select(toggle => toggle.IsOn));
            options.Close();
        }
    }

    [Fact]
    public void The_credits_and_the_rulebooks_open_from_the_options()
    {
        OptionsManager options = OptionsManager.Template.Make(app.Canvas);
        options.ShowOptionsPanel();
        app.Click("OptionsPanel/Window/Rulebook");
        Assert.EndsWith("RulebookExpansion.html", Display.LastAddress);
        Texts.Language = "pt-BR";
        app.Click("OptionsPanel/Window/Rulebook");
        // The code of the language goes in front of the extension, so pt-BR leads to a rulebook of
        // its own, where English has none in the name.
        Assert.EndsWith("RulebookExpansion.pt-BR.html", Display.LastAddress);
        RulebookNotice.Show("Data/Rulebook.html");   // nothing opened it
        app.Frame();
        Assert.Equal("Data/Rulebook.html", app.Get<InputField>("RulebookNotice/Notice/Window/Path").Text);
        app.KeyPress(Key.Escape);   // the path is no longer marked
        options.Close();            // only the notice leaves
        Assert.Null(Scenes.FindObject("RulebookNotice"));
        app.Click("OptionsPanel/Window/Credits");
        Assert.NotNull(Scenes.FindObject("CreditsPage"));
        // Close takes away the topmost page first, as it did with the notice above, so the options
        // panel itself stays active.
        options.Close();   // only the credits leave
        Assert.Null(Scenes.FindObject("CreditsPage"));
        Assert.True(options.OptionsPanel.ActiveSelf);
    }

    /// <summary>
    /// An empty text, one that is no JSON and a size of zero with quality 99 all end at the largest
    /// mode, 1920x1080, and quality 5. The last case is kept as it was left, although 1600x900 is
    /// not among the modes.
    /// </summary>
    [Theory]
    [InlineData("", 1920, 1080, 5)]
    [InlineData("not json", 1920, 1080, 5)]
    [InlineData("""{"screenWidth":0,"screenHeight":0,"refreshRate":0,"qualityLevel":99,"windowed":true,"isVSyncOn":true}""", 1920, 1080, 5)]
    [InlineData("""{"screenWidth":1600,"screenHeight":900,"refreshRate":60,"qualityLevel":2,"windowed":true,"isVSyncOn":true}""", 1600, 900, 2)]
    public void The_window_opens_as_it_was_left_and_never_in_a_size_nobody_can_use(string stored, int width, int height, int quality)
    {
        Display.Modes = [new(1280, 720), new(1920, 1080)];
        Prefs.SetText(GraphicSettingsManager.PREFS_GRAPHIC_SETTINGS, stored);
        GraphicSettingsManager.Instance.LoadSettings();
        Assert.Equal((new Vector2(width, height), quality, false, 30), (Display.Size, Display.Quality, Display.FullScreen, Display.FrameRate));
        // Setting the property is enough to change the display; no further call or frame is
        // needed.
        GraphicSettingsManager.Instance.Settings.WindowedMode = false;
        Assert.True(Display.FullScreen);
    }

    [Fact]
    public void A_display_that_names_no_sizes_keeps_its_window()
    {
        // Without modes there is no largest one to fall back on, so the present window size
        // becomes the setting, with 0 as its refresh rate.
        Display.Modes = [];
        Display.Size = new(1000, 700);
        GraphicSettingsManager.Instance.LoadSettings();
        Assert.Equal(new Vector2(1000, 700), Display.Size);
        Assert.Equal(new DisplayMode(1000, 700, 0), GraphicSettingsManager.Instance.Settings.Resolution);
    }

    [Fact]
    public void What_is_chosen_during_a_match_counts_in_it_at_once()
    {
        app.Load("main_mobile");
        GameController hub = GameController.Instance;
        (bool, bool, UndoTypes) Present() => (hub.DragAndDrop, hub.optionsMenu!.traditionalTracksParent!.ActiveSelf, GameController.GameManager.UndoType);
        Assert.Equal((false, false, UndoTypes.SingleTurn), Present());
        // Changed in the match and not through the options, so the window has to show what the
        // match uses and not what is stored.
        GameController.GameManager.UndoType = UndoTypes.Unlimited;
        hub.optionsMenu!.ShowOptionsPanel();
        app.Click("OptionsPanel/Window/Tabs/Game");
        Assert.Equal((int)UndoTypes.Unlimited, app.Get<Choice>("GameSheet/Undo/UndoMode").Chosen);
        app.Click("GameSheet/DragAndDrop");
        app.Click("GameSheet/Undo/UndoMode/UndoOff");
        app.Click("OptionsPanel/Window/Tabs/Board");
        app.Click("BoardSheet/ScoreTracks");
        Assert.Equal((true, true, UndoTypes.Off), Present());
        // Even when the controller is asked to enable the button, undo that is off has to keep it
        // disabled.
        hub.undoController.TriggerUndoInteractivityChange(true);
        Assert.False(hub.undoController.undoButton.Interactable);
    }

    [Fact]
    public void In_a_match_its_undo_lies_below_the_other_lines()
    {
        app.Load("main_mobile");
        GameController.Instance.optionsMenu!.ShowOptionsPanel();
        app.Click("OptionsPanel/Window/Tabs/Game");
        app.Frame();
        // Corner 0 is at the bottom and corner 1 at the top, with Y growing upwards. The undo
        // block therefore lies below when the top of its line is no higher than the bottom of the
        // last label.
        float bottomOfLines = app.Get<Label>("GameSheet/ShortcutsInfo").Rect.GetWorldCorners()[0].Y;
        Assert.True(app.Get<Image>("GameSheet/Undo/Line").Rect.GetWorldCorners()[1].Y <= bottomOfLines);
    }
}
