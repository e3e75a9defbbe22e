/*
 * Signs a player out on the device by deleting the stored name, token and user record.
 */
namespace Assets.Scripts.LocalStore.AuthStorage;

public interface IAuthKeyValueStore
{
    /// <summary>Forgets who signed in.</summary>
    void Clear();
}

public sealed class AuthPrefsStorage : IAuthKeyValueStore
{
    readonly List<string> _usedAuthPrefsKeys =
        [PlayerPrefsStorageKeys.Auth_PlayerNameKey, PlayerPrefsStorageKeys.Auth_PlayerAuthTokenKey, PlayerPrefsStorageKeys.Auth_LocalLoggedUserDataObj];

    public void Clear()
    {
        // Goes key by key, so that other preferences survive.
        foreach (string key in _usedAuthPrefsKeys) Prefs.Delete(key);
    }
}
