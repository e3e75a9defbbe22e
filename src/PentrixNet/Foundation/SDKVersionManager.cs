namespace PentrixNet.Foundation;

public static class SDKVersionManager
{
    public static string Version() => "4.1.0";
}
