using PentrixNet.Foundation;
using DisplayMode = PentrixNet.Foundation.Preferences.DisplayMode;

namespace PentrixNet.UserInterface;

/// <summary>Shows another picture in each display mode.</summary>
public sealed class ImageModifier : Component
{
    /// <param name="displayMode">Unknown: for all modes that have none of their own</param>
    public sealed record DisplayModeToSprite(DisplayMode displayMode, Sprite? sprite);

    Image? _image;

    /// <summary>Set where the object is built.</summary>
    public List<DisplayModeToSprite> displayModeToSprite = [];

    static Preferences? Prefs => CoreApplication.Instance?.Preferences;

    protected override void OnCreated() => _image = Object.Get<Image>();

    protected override void OnEnabled()
    {
        if (Prefs is not { } prefs) return;
        prefs.InterfaceDisplayModeDidChange += _Display;
        _Display();
    }

    protected override void OnDisabled()
    {
        if (!CoreApplication.IsQuitting && CoreApplication.HasInstance) Prefs!.InterfaceDisplayModeDidChange -= _Display;
    }

    /// <exception cref="InvalidOperationException">The list has no picture for this mode, or two.</exception>
    public void _Display()
    {
        DisplayMode mode = Prefs!.InterfaceDisplayMode;
        if (!displayModeToSprite.Exists(entry => entry.displayMode == mode)) mode = DisplayMode.Unknown;
        Sprite? sprite = displayModeToSprite.Single(entry => entry.displayMode == mode).sprite;
        if (_image != null) _image.Sprite = sprite;
    }
}
