namespace PentrixNet.Network;

/// <summary>Where the account services are, and how the program names itself to them.</summary>
public sealed class NetworkParameters
{
    public string HostName = "";
    public int HostPort;
    public bool UseSSL = true;
    public string[] PinPublicKeys = [""];
    /// <summary>In seconds.</summary>
    public float PingDelay = 10, AutoReconnectDelay = 6;
    public string GameType = "", ClientId = "", ClientSecret = "", RestAPIHostName = "";
    public string[] RestAPIPinPublicKeys = [""];

    public string GetApiBaseUrl() => RestAPIHostName.StartsWith("http", StringComparison.Ordinal) ? RestAPIHostName : "https://" + RestAPIHostName;
}
