using PentrixNet.Utils;
using PentrixNet.Utils.Extensions;

namespace PentrixNet.Foundation;

/// <summary>How the kit's screens lay themselves out.</summary>
public sealed class Preferences
{
    public enum Orientation { Unknown, Horizontal, Vertical }
    public enum DisplayMode { Unknown, Small, Regular, Big }

    const string _kDisplayModeKey = "DisplayMode";
    const float TabletInches = 8, MonitorInches = 16;

    float _aspect;
    Orientation _interfaceOrientation;
    DisplayMode _displayMode;

    public event Action? AspectDidChange;
    public event Action? InterfaceOrientationDidChange;
    public event Action? InterfaceDisplayModeDidChange;

    public static bool IsDesktop => Device.Kind == DeviceKind.Desktop;

    /// <summary>The window's width over its height.</summary>
    public float Aspect
    {
        get
        {
            UpdateAspect();
            return _aspect;
        }
    }

    public Orientation InterfaceOrientation
    {
        get
        {
            UpdateInterfaceOrientation();
            return _interfaceOrientation;
        }
    }

    /// <summary>The user's choice, else what suits the screen.</summary>
    public DisplayMode InterfaceDisplayMode
    {
        get
        {
            if (_displayMode == DisplayMode.Unknown) _displayMode = Stored() ?? Suitable();
            return _displayMode;
        }
        set
        {
            _displayMode = value;
            KeyValueStore.SetString(_kDisplayModeKey, value.ToString());
            InterfaceDisplayModeDidChange?.Invoke();
        }
    }

    /// <summary>Once a frame.</summary>
    public void Update()
    {
        UpdateAspect();
        UpdateInterfaceOrientation();
    }

    public void UpdateAspect()
    {
        if (Display.Height <= 0) return;   // the window is minimised
        float aspect = Display.Width / Display.Height;
        if (MathUtils.Approximately(aspect, _aspect)) return;
        _aspect = aspect;
        AspectDidChange?.Invoke();
    }

    public void UpdateInterfaceOrientation()
    {
        UpdateAspect();
        Orientation orientation = _aspect < 1 ? Orientation.Vertical : Orientation.Horizontal;
        if (orientation == _interfaceOrientation) return;
        _interfaceOrientation = orientation;
        InterfaceOrientationDidChange?.Invoke();
    }

    static DisplayMode? Stored()
    {
        string name = KeyValueStore.GetString(_kDisplayModeKey, "");
        foreach (DisplayMode mode in (DisplayMode[])[DisplayMode.Small, DisplayMode.Regular, DisplayMode.Big])
            if (name == mode.ToString()) return mode;
        return null;
    }

    static DisplayMode Suitable()
    {
        float inches = ScreenExtension.DiagonalLengthInch;
        if (IsDesktop) return inches < MonitorInches ? DisplayMode.Regular : DisplayMode.Big;
        return inches < TabletInches ? DisplayMode.Small : DisplayMode.Regular;
    }
}
