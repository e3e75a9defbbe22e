using System.Text.Json;
using PentrixNet.Network;
using Velmor.Multiplayer.AuthApi;

namespace Velmor.Multiplayer;

public enum EndpointType { Local = 0, Dev = 1, Testing = 2, Staging = 3, Production = 4 }

/// <summary>Where the servers are. Empty addresses: there are none, and nothing is asked.</summary>
public static class ServerEndpoints
{
    const string FileName = "online.json";
    /// <summary>In seconds.</summary>
    const float LongestAnswer = 3;

    static readonly AddressBook none = new();
    static AddressBook named = none, answered = none;

    static ServerEndpoints() => App.Resetting += () =>
    {
        (named, answered) = (none, none);
        Apply();
    };

    public static EndpointType EndpointType => EndpointType.Production;
    /// <summary>Ends with a slash, as the next one does.</summary>
    public static string ServerEndpoint { get; private set; } = "";
    public static string AzureFunctionsEndpoint { get; private set; } = "";
    /// <summary>Ends without a slash.</summary>
    public static string AuthApiEndpoint { get; private set; } = "";
    /// <summary>Ends with a slash.</summary>
    public static string TelemetryEndpoint { get; private set; } = "";
    public static string TelemetryKey { get; private set; } = "";
    /// <summary>Of the account-services kit.</summary>
    public static NetworkParameters Network { get; } = new();

    /// <param name="server">from the command line; else a file names it, the player's own before the one beside the game's data</param>
    public static void Load(string? server = null)
    {
        named = server != null ? new() { Server = server } : ReadFile(Folders.Persistent) ?? ReadFile(Path.GetDirectoryName(Folders.Data)!) ?? none;
        answered = none;
        if (named.Server is { } address && ReadServer(address, out string error) is null)
        {
            Log.Error($"{FileName}: {error}");
            named = none;
        }
        Apply();
        Ask();
    }

    /// <summary>Asks the server for what is not named. To be repeated when the player wants to go online.</summary>
    public static void Ask()
    {
        if (AddressOfServer is not { } server) return;
        AddressBook askedFor = named;
        new HttpCall("GET", new Uri(server, "settings").AbsoluteUri) { TimeLimit = LongestAnswer }.Send(call =>
        {
            if (askedFor != named) return;
            if (call.Outcome != HttpOutcome.Reply || call.Status != 200) Log.Warning($"The server does not tell its settings: {(call.Outcome == HttpOutcome.Reply ? call.Status : call.Error)}");
            else if (Read(call.Text, "The server's settings") is { } book)
            {
                answered = book;
                Apply();
            }
        });
    }

    /// <summary>Reads "https://address:port/#key"; the key names the one server that is meant, which may then sign for itself.</summary>
    /// <returns>null with a message that says what is wrong</returns>
    public static Uri? ReadServer(string text, out string error)
    {
        error = "";
        if (!Uri.TryCreate(text, UriKind.Absolute, out Uri? address) || address.Scheme is not ("http" or "https")) error = $"{text} is no address: write it like https://example.com/.";
        else if (address.Scheme == "http" && !address.IsLoopback) error = $"{text}: another machine needs https.";
        else if (KeyIn(address) is { } key && (key.Length != 64 || !key.All(char.IsAsciiHexDigit))) error = $"{text}: the key behind # is not complete.";
        return error == "" ? address : null;
    }

    static string? KeyIn(Uri address) => address.Fragment.Length > 1 ? address.Fragment[1..] : null;

    static Uri? AddressOfServer => named.Server is { } text && ReadServer(text, out _) is { } address
        ? new Uri(address.GetLeftPart(UriPartial.Path).TrimEnd('/') + "/") : null;

    static AddressBook? ReadFile(string folder)
    {
        string path = Path.Combine(folder, FileName);
        try
        {
            return File.Exists(path) ? Read(File.ReadAllText(path), path) : null;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error($"{path} cannot be read: {error.Message}");
            return null;
        }
    }

    static AddressBook? Read(string text, string source)
    {
        try
        {
            return JsonSerializer.Deserialize<AddressBook>(text);
        }
        catch (JsonException error)
        {
            Log.Error($"{source} cannot be read: {error.Message}");
            return null;
        }
    }

    static void Apply()
    {
        if (named.Server is { } text && ReadServer(text, out _) is { } address && KeyIn(address) is { } key) HttpCall.TrustedKeys.Add(key);
        ServerEndpoint = Find(book => book.ServerEndpoint);
        AzureFunctionsEndpoint = Find(book => book.AzureFunctionsEndpoint);
        TelemetryEndpoint = Find(book => book.TelemetryEndpoint);
        TelemetryKey = named.TelemetryKey ?? answered.TelemetryKey ?? "";
        Network.RestAPIHostName = Find(book => book.KitEndpoint);
        Network.ClientId = named.KitClientId ?? answered.KitClientId ?? "";
        Network.ClientSecret = named.KitClientSecret ?? answered.KitClientSecret ?? "";
        Network.RestAPIPinPublicKeys = named.KitPinnedKeys ?? answered.KitPinnedKeys ?? [""];
        AuthRequestController.Address = AuthApiEndpoint = Find(book => book.AuthApiEndpoint);
    }

    static string Find(Func<AddressBook, string?> member)
    {
        if (AddressOfServer is not { } server) return member(named) ?? "";
        return new Uri(server, member(named) ?? member(answered) ?? member(AddressBook.OfServer)).AbsoluteUri;
    }
}
