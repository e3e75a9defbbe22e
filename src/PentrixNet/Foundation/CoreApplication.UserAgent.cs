namespace PentrixNet.Foundation;

public sealed partial class CoreApplication
{
    const string EngineWord = "VelmorEngine";

    /// <summary>Names the program to the services. Stored tokens are bound to it, so it only changes with the program's version.</summary>
    public static string GetUserAgent() => $"{Device.ProgramName}/{Device.ProgramVersion} {PlatformName}/ {EngineWord}/{EngineVersion}";

    static string PlatformName =>
        OperatingSystem.IsWindows() ? "Windows"
        : OperatingSystem.IsMacOS() ? "macOS"
        : OperatingSystem.IsAndroid() ? "Android"
        : OperatingSystem.IsIOS() ? "iOS"
        : "Linux";

    static string EngineVersion => typeof(App).Assembly.GetName().Version?.ToString(2) ?? "1.0";
}
