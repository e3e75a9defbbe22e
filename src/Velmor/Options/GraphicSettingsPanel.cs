namespace Reworked.Options;

/// <summary>The graphics section of the options screen.</summary>
public sealed partial class GraphicSettingsPanel : Component
{
    Dropdown resolutionDropdown = null!, qualityDropdown = null!;
    Toggle windowedToggle = null!, vSyncToggle = null!;

    DisplayMode[] resolutions = [];
    List<string> resolutionsLabels = [], qualityLabels = [];
    DisplayMode present;

    static GraphicSettings Settings => GraphicSettingsManager.Instance.Settings;

    /// <summary>A full screen does not take a size to which the window was pulled.</summary>
    static DisplayMode PresentSize => Settings.windowed ? Settings.Resolution : new((int)Display.Width, (int)Display.Height);

    public void Init()
    {
        present = PresentSize;
        // Sizes that differ only in their refresh rate are offered once. The present one may have been chosen on another screen.
        IEnumerable<DisplayMode> usable = Display.Modes.Append(present).Where(GraphicSettingsManager.IsUsable);
        resolutions = [.. usable.DistinctBy(mode => (mode.Width, mode.Height)).OrderBy(mode => (mode.Width, mode.Height))];
        resolutionsLabels = [.. resolutions.Select(LabelOf)];
        UpdateTexts();
        Fill(resolutionDropdown, resolutionsLabels, OnResolutionChange,
            Array.FindIndex(resolutions, mode => (mode.Width, mode.Height) == (present.Width, present.Height)));
        Fill(qualityDropdown, qualityLabels, OnQualityChange, Settings.qualityLevel);
        Fill(windowedToggle, OnWindowedModeChange, Settings.windowed);
        Fill(vSyncToggle, OnVSyncChange, Settings.isVSyncOn);
    }

    /// <summary>The window takes its new size only some frames after the switch, and may be pulled to another.</summary>
    protected override void OnFrame()
    {
        if (present != PresentSize && !resolutionDropdown.IsOpen) Init();
    }

    public void UpdateTexts()
    {
        qualityLabels = [.. Display.QualityNames.Select(static name => Texts.Get("Options/" + name))];
        qualityDropdown.SetOptions(qualityLabels);
    }

    static string LabelOf(DisplayMode mode) => $"{mode.Width}x{mode.Height}";

    static void Fill(Dropdown dropdown, List<string> labels, Action<int> changed, int value)
    {
        dropdown.SetOptions(labels);
        dropdown.Changed.RemoveAll();
        dropdown.Changed.Add(changed);
        dropdown.SetWithoutNotify(value);
        dropdown.Refresh();
    }

    static void Fill(Toggle toggle, Action<bool> changed, bool isOn)
    {
        toggle.Changed.RemoveAll();
        toggle.IsOn = isOn;
        toggle.Changed.Add(changed);
    }

    void OnResolutionChange(int index) => Settings.Resolution = resolutions[index];
    static void OnQualityChange(int index) => Settings.Quality = index;
    static void OnWindowedModeChange(bool on) => Settings.WindowedMode = on;
    static void OnVSyncChange(bool on) => Settings.VSync = on;
}
