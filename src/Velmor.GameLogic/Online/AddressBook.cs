namespace Velmor.Multiplayer;

/// <summary>
/// What a game has to know to reach the servers, as JSON: the server's answer to "settings", and the file of a player who
/// names them himself. Addresses may be relative to the server; what is missing stands where <see cref="OfServer"/> says.
/// </summary>
public sealed record AddressBook
{
    public static readonly AddressBook OfServer = new()
    {
        ServerEndpoint = "game/api/",
        AzureFunctionsEndpoint = "functions/api/",
        AuthApiEndpoint = "account/api",
        KitEndpoint = "kit",
        TelemetryEndpoint = "telemetry/",
    };

    /// <summary>The server that is asked for the rest. Only in the player's file.</summary>
    public string? Server { get; init; }

    /// <summary>Ends with a slash, as the next one does.</summary>
    public string? ServerEndpoint { get; init; }
    public string? AzureFunctionsEndpoint { get; init; }
    /// <summary>Ends without a slash, as the next one does.</summary>
    public string? AuthApiEndpoint { get; init; }
    public string? KitEndpoint { get; init; }
    public string? KitClientId { get; init; }
    public string? KitClientSecret { get; init; }
    /// <summary>Of the kit's services over https: "#" and the bits of the public key in their DER encoding as hexadecimal digits.</summary>
    public string[]? KitPinnedKeys { get; init; }
    /// <summary>Ends with a slash.</summary>
    public string? TelemetryEndpoint { get; init; }
    public string? TelemetryKey { get; init; }
}
