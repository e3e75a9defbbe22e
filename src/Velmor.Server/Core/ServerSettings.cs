namespace Velmor.Server;

/// <summary>What a server keeps about itself between its runs. All secrets are made by the server itself.</summary>
public sealed record ServerSettings
{
    public int Port { get; init; } = 5080;
    public string KitClientId { get; init; } = "";
    public string KitClientSecret { get; init; } = "";
    public string TelemetryKey { get; init; } = "";
    /// <summary>Whether a new account can be used only after the link from its mail was opened.</summary>
    public bool ConfirmAccounts { get; init; }
}
