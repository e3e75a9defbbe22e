using Reworked.Options;

public sealed partial class OptionsManager
{
    /// <summary>The window, hidden, on the canvas that it is given.</summary>
    public static readonly Template<OptionsManager> Template = new(parent =>
    {
        bool desktop = PlatformManager.IsStandalone;
        SceneObject window = Skin.Window(parent, "OptionsPanel", desktop ? 640 : 340, 310);
        var options = window.Add<OptionsManager>();
        options.OptionsPanel = window;
        options.preview = window.Add<AudioSource>();
        (options.preview.Group, options.preview.Clip) = (MIXER_VAR_UI_VALUE, AudioClip.Sound(nameof(SoundEnum.CommonBgGreenButton)));

        Skin.Title(window, "Title", "Options/Title").Place(new(0.5f, 1), new(300, 30), new(0, -34));
        SceneObject left = Skin.Column(window, "Left", 4).Fill(32, 70, desktop ? 340 : 32, 60);
        OptionRows.Heading(left, "SoundHeading", "Options/Sound");
        (options.musicOn, options.musicSlider) = OptionRows.Volume(left, "Music", "Options/Music");
        (options.soundsOn, options.soundsSlider) = OptionRows.Volume(left, "Sounds", "Options/Sounds");
        OptionRows.Heading(left, "BoardHeading", "Options/Board");
        options.mapColorPreset = OptionRows.Labelled(left, "Options/Palette", row => Skin.Dropdown(row, "Palette"));
        if (desktop)
        {
            SceneObject right = Skin.Column(window, "Right", 4).Fill(340, 70, 32, 60);
            OptionRows.Heading(right, "GraphicsHeading", "Options/Graphics");
            options.graphicSettingsPanel = GraphicSettingsPanel.Template.Make(right);
        }
        Button close = Skin.Button(window, "Close", "Common/Close", ButtonKind.Main).Place(new(0.5f, 0), new(140, 36), new(0, 42));

        options.musicSlider.Changed.Bind(options.OnMusicSliderChanged);
        options.soundsSlider.Changed.Bind(options.OnSoundsSliderChanged);
        options.musicOn.Changed.Bind(options.OnMusicToggleChanged);
        options.soundsOn.Changed.Bind(options.OnSoundsToggleChanged);
        options.mapColorPreset.Changed.Bind(options.ApplyMapPreset);
        close.Click.Bind(options.Close);
        window.SetActive(false);
        return options;
    });
}
