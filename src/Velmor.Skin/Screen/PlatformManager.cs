/// <summary>What kind of program this is and what it runs on. The presentation is chosen once, before the first scene.</summary>
public static partial class PlatformManager
{
    /// <summary>Large touch layouts instead of those for mouse and keyboard.</summary>
    public static bool IsMobile { get; private set; }
    public static bool IsAndroid { get; private set; }
    public static bool IsStandalone { get; private set; } = true;
    public static bool IsEditor => false;
    public static bool IsIOS => false;
    public static bool IsSteam => false;
    public static bool IsGOG => false;
    public static bool IsIPad => false;
    public static bool IsIPhone => false;

    internal static void Choose(bool phone) => (IsMobile, IsAndroid, IsStandalone) = (phone, phone, !phone);
}
