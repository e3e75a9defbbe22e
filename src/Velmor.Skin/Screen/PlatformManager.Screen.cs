using System.Globalization;

public static partial class PlatformManager
{
    /// <summary>Size class of a screen, by its diagonal.</summary>
    public enum DeviceSizeType { UNKNOWN = 0, XS = 1, S = 2, M = 3, L = 4, XL = 5 }

    public static DeviceSizeType DeviceSize => DeviceSizeType.UNKNOWN;
    /// <summary>How much larger the phone presentation draws its interface.</summary>
    public static float DeviceScaleFactor => 1.25f;

    public static string RuntimePlatform =>
        IsAndroid ? "Android" : System.OperatingSystem.IsWindows() ? "Windows" : System.OperatingSystem.IsMacOS() ? "macOS" : "Linux";
    public static string OperatingSystem => Device.OperatingSystem;
    public static string DeviceModel => Device.Model;
    public static DeviceKind DeviceType => Device.Kind;
    public static string DeviceName => Device.Name;
    public static string DeviceUniqueIdentifier => Device.Id;

    public static Vector2 ScreenResolution => Display.Size;
    public static float ScreenAspectRatio => Display.Width / Display.Height;
    public static float ScreenDPI => Display.Dpi;

    /// <summary>The diagonal; infinite when the screen does not tell how dense it is.</summary>
    public static float ScreenInches() => Display.Size.Length() / ScreenDPI;

    public static DeviceSizeType DeviceSizeByDiagonalInches() => ScreenInches() switch
    {
        < 8 => DeviceSizeType.XS,
        < 10 => DeviceSizeType.S,
        < 10.9f => DeviceSizeType.M,
        < 12 => DeviceSizeType.L,
        < 13 => DeviceSizeType.XL,
        _ => DeviceSizeType.UNKNOWN,
    };

    /// <summary>The part of the screen that no notch or rounded corner covers.</summary>
    public static Area SafetyAreaPixels => Display.SafeArea;

    /// <summary>Some devices know their safe area only after the first frames.</summary>
    public static bool IsSafeAreaInitialized =>
        SafetyAreaPixels is var area && !float.IsNaN(area.X) && !float.IsNaN(area.Y) && !float.IsNaN(area.Width) && !float.IsNaN(area.Height);

    public static bool IsSafeAreaActive => !Approximately(SafetyAreaPixels.Width, Display.Width) || !Approximately(SafetyAreaPixels.Height, Display.Height);

    /// <summary>Left and bottom inset in units of a canvas with this reference; width and height are what they leave of the screen's pixels.</summary>
    public static Area GetSafetyAreaUnits(Vector2 referenceResolution)
    {
        float unitsPerPixel = referenceResolution.Y / Display.Height;
        float x = SafetyAreaPixels.X * unitsPerPixel, y = SafetyAreaPixels.Y * unitsPerPixel;
        return new(x, y, Display.Width - 2 * x, Display.Height - y);
    }

    /// <summary>For looking at on a device.</summary>
    public static string GetText()
    {
        Area safe = SafetyAreaPixels;
        return $"<b>Platform:</b> {RuntimePlatform}\n"
            + string.Create(CultureInfo.InvariantCulture, $"<b>Screen resolution [px]:</b> ({Display.Width:F2}, {Display.Height:F2})\n")
            + string.Create(CultureInfo.InvariantCulture,
                $"<b>Safety area [px]:</b> (x:{safe.X:F2}, y:{safe.Y:F2}, width:{safe.Width:F2}, height:{safe.Height:F2})\n");
    }

    static bool Approximately(float a, float b) =>
        MathF.Abs(a - b) < MathF.Max(1e-6f * MathF.Max(MathF.Abs(a), MathF.Abs(b)), 8 * float.Epsilon);
}
