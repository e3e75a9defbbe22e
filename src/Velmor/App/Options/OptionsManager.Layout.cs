/*
 * Builds the options window from code: frame, title, controls, close button, then the bindings
 * from control to handler. The desktop gets a wide window with two columns, the phone a narrow one
 * with a single column and without graphics, camera and score track options, whose fields stay
 * null. Handlers are bound only after the controls exist. The window is left inactive, and its
 * controls get their stored values when it is opened.
 */
using Reworked.Options;

public sealed partial class OptionsManager
{
    /// <summary>The window, hidden, on the canvas that it is given.</summary>
    public static readonly Template<OptionsManager> Template = new(parent =>
    {
        bool desktop = PlatformManager.IsStandalone;
        SceneObject window = Skin.Window(parent, "OptionsPanel", desktop ? 680 : 340, desktop ? 400 : 370);
        var options = window.Add<OptionsManager>();
        options.OptionsPanel = window;
        options.preview = window.Add<AudioSource>();
        (options.preview.Group, options.preview.Clip) = (MIXER_VAR_UI_VALUE, AudioClip.Sound(nameof(SoundEnum.CommonBgGreenButton)));

        Skin.Title(window, "Title", "Options/Title").Place(new(0.5f, 1), new(300, 30), new(0, -34));
        // Insets from left, top, right and bottom. On the desktop this leaves 680 - 32 - 360 = 288
        // units, the same as for the right column, with 40 between them; on the phone 340 - 64 =
        // 276.
        SceneObject left = Skin.Column(window, "Left", 4).Fill(32, 70, desktop ? 360 : 32, 60);
        OptionRows.Heading(left, "SoundHeading", "Options/Sound");
        (options.musicOn, options.musicSlider) = OptionRows.Volume(left, "Music", "Options/Music");
        (options.soundsOn, options.soundsSlider) = OptionRows.Volume(left, "Sounds", "Options/Sounds");
        OptionRows.Heading(left, "BoardHeading", "Options/Board");
        options.mapColorPreset = OptionRows.Labelled(left, "Options/Palette", row => Skin.Dropdown(row, "Palette"));
        options.mapColorDynamic = OptionRows.Toggle(left, "PaletteByDistance", "Options/PaletteByDistance");
        options.hexTypeColor = OptionRows.Toggle(left, "LandColours", "Options/LandColours");
        options.hexTypeMarker = OptionRows.Toggle(left, "LandSigns", "Options/LandSigns");
        // The undo row goes below the last group: in the right column on the desktop, in the only
        // one on the phone.
        SceneObject match = left;
        if (desktop)
        {
            SceneObject right = Skin.Column(window, "Right", 4).Fill(360, 70, 32, 60);
            OptionRows.Heading(right, "GraphicsHeading", "Options/Graphics");
            options.graphicSettingsPanel = GraphicSettingsPanel.Template.Make(right);
            options.traditionalTracks = OptionRows.Toggle(left, "ScoreTracks", "Options/ScoreTracks");
            OptionRows.Heading(right, "CameraHeading", "Options/Camera");
            options.cameraAnimations = OptionRows.Toggle(right, "CameraAnimations", "Options/CameraAnimations");
            options.cameraAutorotation = OptionRows.Toggle(right, "CameraTilt", "Options/CameraTilt");
            match = right;
        }
        options.undoSelection = OptionRows.Labelled(match, "Common/Undo", row => Skin.Dropdown(row, "UndoMode"));
        // The parent is the row that Labelled made, so hiding it takes the label away together
        // with the dropdown.
        options.undoPanel = options.undoSelection.Object.Parent!;
        Button close = Skin.Button(window, "Close", "Common/Close", ButtonKind.Main).Place(new(0.5f, 0), new(140, 36), new(0, 42));

        options.musicSlider.Changed.Bind(options.OnMusicSliderChanged);
        options.soundsSlider.Changed.Bind(options.OnSoundsSliderChanged);
        options.musicOn.Changed.Bind(options.OnMusicToggleChanged);
        options.soundsOn.Changed.Bind(options.OnSoundsToggleChanged);
        options.mapColorPreset.Changed.Bind(options.ApplyMapPreset);
        options.mapColorDynamic.Changed.Bind(options.OnMapColorLockToggleChanged);
        options.hexTypeColor.Changed.Bind(options.OnHexTypeColorToggleChanged);
        options.hexTypeMarker.Changed.Bind(options.OnHexTypeMarkerToggleChanged);
        // Null on the phone, so these three are bound only where their switches were made.
        options.traditionalTracks?.Changed.Bind(options.OnTraditionalTracksToggleChanged);
        options.cameraAutorotation?.Changed.Bind(OnEnableCameraAutorotationToggleChanged);
        options.cameraAnimations?.Changed.Bind(OnEnableCameraAnimationsToggleChanged);
        // The new index is dropped here, since the handler reads it from the dropdown itself.
        options.undoSelection.Changed.Bind(_ => options.OnUndoModeSelected());
        close.Click.Bind(options.Close);
        window.SetActive(false);
        return options;
    });
}
