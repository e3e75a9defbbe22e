namespace Reworked.Options;

/// <summary>Lets phones dim their screen, or keeps them from it, as the player chose.</summary>
public sealed class SettingsLoader : Component
{
    const int AsTheDeviceIsSet = -2, Never = -1;

    protected override void OnCreated() => LoadSettings();

    public static void LoadSettings()
    {
        if (PlatformManager.IsMobile) AllowSleepMode(Prefs.GetInt(OptionsManager.PREFS_ALLOW_SLEEP_MODE, 1) != 0);
    }

    public static void AllowSleepMode(bool allow) => Display.SleepTimeout = allow ? AsTheDeviceIsSet : Never;
}
