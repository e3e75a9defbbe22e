/*
 * Works out the addresses and keys that online calls use. They come from two address books, named
 * and answered, where a value in named outranks the same one in answered, and from Server, against
 * which addresses are resolved. Apply copies the result into the public properties, the kit's
 * Network and AuthRequestController. It therefore has to run after each change of those three
 * fields, or callers go on using the former values.
 */
using System.Text.Json;
using PentrixNet.Network;
using Velmor.Multiplayer.AuthApi;

namespace Velmor.Multiplayer;

public enum EndpointType { Local = 0, Dev = 1, Testing = 2, Staging = 3, Production = 4 }

/// <summary>Where the servers are. Empty addresses: there are none, and nothing is asked.</summary>
public static partial class ServerEndpoints
{
    const string FileName = "online.json";
    /// <summary>In seconds.</summary>
    const float LongestAnswer = 3;

    static readonly AddressBook none = new();
    static AddressBook named = none, answered = none;

    /// <summary>
    /// The handler is attached once, when the class is first used. The fields are emptied before
    /// Apply, because Apply computes everything from them.
    /// </summary>
    static ServerEndpoints() => App.Resetting += () =>
    {
        (named, answered, Server) = (none, none, null);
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

    /// <summary>
    /// The two files are not merged: the one beside the data folder counts only if the persistent
    /// folder has none that can be read.
    /// </summary>
    static AddressBook? ReadFile() => ReadFile(Folders.Persistent) ?? ReadFile(Path.GetDirectoryName(Folders.Data)!);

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

    /// <summary>
    /// Serves both the files and the server's answer to the settings call; source only names the
    /// text in the log. Broken JSON gives null, as does the JSON word null, and callers take that
    /// as having no book.
    /// </summary>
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
        // Try names two keys while its trial runs. This call names the current server's alone, so
        // Try also comes here when the trial has failed.
        HttpCall.TrustOnly(Server?.Key ?? "");
        ServerEndpoint = Find(book => book.ServerEndpoint);
        AzureFunctionsEndpoint = Find(book => book.AzureFunctionsEndpoint);
        TelemetryEndpoint = Find(book => book.TelemetryEndpoint);
        // Keys and ids skip Find, which would turn them into addresses below the server's base.
        TelemetryKey = named.TelemetryKey ?? answered.TelemetryKey ?? "";
        Network.RestAPIHostName = Find(book => book.KitEndpoint);
        Network.ClientId = named.KitClientId ?? answered.KitClientId ?? "";
        Network.ClientSecret = named.KitClientSecret ?? answered.KitClientSecret ?? "";
        Network.RestAPIPinPublicKeys = named.KitPinnedKeys ?? answered.KitPinnedKeys ?? [""];
        AuthRequestController.Address = AuthApiEndpoint = Find(book => book.AuthApiEndpoint);
    }

    /// <summary>
    /// Without a server only named is asked, and a missing entry becomes empty. With one, the first
    /// entry that is not null wins, in the order named, answered, OfServer, and is resolved against
    /// the base. Under a base path of /play/, "auth" becomes /play/auth, while an absolute address
    /// replaces the base altogether.
    /// </summary>
    static string Find(Func<AddressBook, string?> member) => Server == null
        ? member(named) ?? ""
        : new Uri(Server.Base, member(named) ?? member(answered) ?? member(AddressBook.OfServer)).AbsoluteUri;
}
