namespace Reworked.Options;

/// <summary>Applies the graphic settings to the window whenever one of them changes, and keeps them.</summary>
public sealed class GraphicSettingsManager : SingletonMono<GraphicSettingsManager>
{
    public const string PREFS_GRAPHIC_SETTINGS = "GraphicSettings";
    const int TargetFrameRate = 30;
    /// <summary>A smaller window could not show the button that makes it larger.</summary>
    const int SmallestWidth = 640, SmallestHeight = 360;

    public GraphicSettings Settings { get; private set; } = new();

    /// <summary>One manager holds the settings for the whole run.</summary>
    protected override void OnCreated() => Object.SurviveSceneChanges();

    public void LoadSettings()
    {
        Settings = ReadSettings();
        Settings.OnResolutionChange += () => Apply(SetupResolution);
        Settings.OnQualityChange += () => Apply(SetupQuality);
        Settings.OnWindowedModeChange += () => Apply(SetupWindowedMode);
        Settings.OnVSyncChange += () => Apply(SetupVSync);
        Settings.ApplySettings();
    }

    /// <summary>
    /// Whoever plays beside another window finds the room for it again the next time. Desktops that arrange windows may make one too small to remember.
    /// </summary>
    protected override void OnFrame()
    {
        var size = new DisplayMode((int)Display.Width, (int)Display.Height, Settings.refreshRate);
        if (!Display.IsPulled || PlatformManager.IsMobile || !IsUsable(size) || size == Settings.Resolution) return;
        (Settings.screenWidth, Settings.screenHeight) = (size.Width, size.Height);
        Prefs.SetInPassing(PREFS_GRAPHIC_SETTINGS, Settings.ToJson());
    }

    /// <summary>What is stored, or what suits this machine.</summary>
    static GraphicSettings ReadSettings()
    {
        GraphicSettings fresh = new(Display.Modes.Count > 0 ? Display.Modes[^1] : default, Display.Quality, !Display.FullScreen);
        if (GraphicSettings.FromJson(Prefs.GetText(PREFS_GRAPHIC_SETTINGS)) is not { } stored) return fresh;
        if (!IsUsable(stored.Resolution))
            (stored.screenWidth, stored.screenHeight, stored.refreshRate) = (fresh.screenWidth, fresh.screenHeight, fresh.refreshRate);
        if (stored.qualityLevel < 0 || stored.qualityLevel >= Display.QualityNames.Count) stored.qualityLevel = fresh.qualityLevel;
        return stored;
    }

    internal static bool IsUsable(DisplayMode size) => size is { Width: >= SmallestWidth and <= 16384, Height: >= SmallestHeight and <= 16384 };

    public void SaveSettings()
    {
        Prefs.SetText(PREFS_GRAPHIC_SETTINGS, Settings.ToJson());
        Prefs.Save();
    }

    void Apply(Action change)
    {
        change();
        SaveSettings();
    }

    void SetupResolution()
    {
        // A display that names no sizes leaves the window as it is, and its size is none to remember.
        if (!IsUsable(Settings.Resolution)) (Settings.screenWidth, Settings.screenHeight) = ((int)Display.Width, (int)Display.Height);
        else Display.Apply(Settings.screenWidth, Settings.screenHeight, !Settings.windowed);
    }

    void SetupQuality()
    {
        Display.Quality = Settings.qualityLevel;
        SetupTargetFramrate();
    }

    static void SetupTargetFramrate() => Display.FrameRate = TargetFrameRate;

    void SetupWindowedMode()
    {
        if (Display.FullScreen != !Settings.windowed) Display.Apply(Settings.screenWidth, Settings.screenHeight, !Settings.windowed);
    }

    void SetupVSync() => Display.VSync = Settings.isVSyncOn;
}
