using System.Security.Cryptography;
using PentrixNet.Foundation;
using Mixer = PentrixNet.Utils.UniqueId;

namespace Utils;

/// <summary>The game's own pass phrase. It is made of the same stored identifier as that of the account-services kit, whichever of them asks first.</summary>
public static class UniqueId
{
    const string Key = "key";
    const string Admixture = "!~;[%/&$]{?=^|:}ѪʘΞ⌂ɮ♜";
    /// <summary>Sets this pass phrase apart from that of the kit.</summary>
    const string Owner = "Game ";

    public static string GetUniqueId() => Mixer.Shuffle(StoredIdentifier(), Mixer.Sum(GetUserAgent()));

    /// <summary>It names the version, so a new version has to ask for the password once.</summary>
    public static string GetUserAgent() => Owner + CoreApplication.GetUserAgent();

    static string StoredIdentifier()
    {
        if (KeyValueStore.HasKey(Key)) return KeyValueStore.GetString(Key, "");
        string identifier = Mixer.Shuffle(Guid.NewGuid().ToString("N") + Admixture, RandomNumberGenerator.GetInt32(int.MaxValue));
        KeyValueStore.SetString(Key, identifier);
        KeyValueStore.Save();
        return identifier;
    }
}
