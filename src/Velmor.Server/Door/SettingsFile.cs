using System.Security.Cryptography;
using System.Text.Json;

namespace Velmor.Server;

/// <summary>"settings.json" in the data folder. It holds secrets, so only its owner can read it.</summary>
static class SettingsFile
{
    static readonly JsonSerializerOptions indented = new() { WriteIndented = true };

    /// <summary>Settings with new secrets.</summary>
    public static ServerSettings New() => new()
    {
        KitClientId = Secret(8),
        KitClientSecret = Secret(32),
    };

    /// <summary>Those of the folder; at the first start new ones, which are kept there.</summary>
    public static ServerSettings Load(string folder)
    {
        var path = PathIn(folder);
        if (File.Exists(path))
            return JsonSerializer.Deserialize<ServerSettings>(File.ReadAllText(path)) ?? throw new JsonException("The file is empty.");
        var settings = New();
        Save(folder, settings);
        return settings;
    }

    public static void Save(string folder, ServerSettings settings)
    {
        PrivateFiles.MakeFolder(folder);
        WholeFile.Write(PathIn(folder), JsonSerializer.SerializeToUtf8Bytes(settings, indented));
    }

    public static string PathIn(string folder) => Path.Combine(folder, "settings.json");

    static string Secret(int bytes) => Convert.ToHexString(RandomNumberGenerator.GetBytes(bytes)).ToLowerInvariant();
}
