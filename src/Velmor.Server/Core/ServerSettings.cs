using System.Text.Json.Serialization;

namespace Velmor.Server;

/// <summary>What a server keeps about itself between its runs. All secrets are made by the server itself.</summary>
public sealed record ServerSettings
{
    /// <summary>For players on this machine.</summary>
    public int Port { get; init; } = 5080;
    /// <summary>For players on others.</summary>
    public int NetworkPort { get; init; } = 5443;
    public string KitClientId { get; init; } = "";
    public string KitClientSecret { get; init; } = "";
    /// <summary>Chosen by whoever runs the server. Without it games report nothing about their use.</summary>
    public string TelemetryKey { get; init; } = "";
    /// <summary>Whether a new account can be used only after the link from its mail was opened.</summary>
    public bool ConfirmAccounts { get; init; }
    /// <summary>Other games that players are shown.</summary>
    public KitProduct[] Products { get; init; } = [];
    /// <summary>How often a password is hashed. Each stored one knows its own number.</summary>
    [JsonIgnore]
    public int PasswordRounds { get; init; } = 210_000;
    /// <summary>The certificate with its key; made when other machines are let in for the first time.</summary>
    public byte[]? Certificate { get; init; }
}
