/*
 * Stores sign-in data as preferences, objects as JSON and texts as they are, under the keys named
 * here.
 */
using Assets.Scripts.LocalStore.AuthStorage;
using Newtonsoft.Json;

namespace Assets.Scripts.LocalStore;

public static class PlayerPrefsStorageKeys
{
    public const string Auth_PlayerNameKey = "playerName";
    public const string Auth_PlayerAuthTokenKey = "playerAuthToken";
    public const string Auth_LocalLoggedUserDataObj = "localLoggedUserDataObj";
}

/// <summary>Keeps it among the preferences.</summary>
public sealed class PlayerPrefsStorage : IKeyValueStorage
{
    public IAuthKeyValueStore AuthData { get; } = new AuthPrefsStorage();

    /// <summary>
    /// A value typed as string takes the overload below and is stored without JSON quotes.
    /// </summary>
    public void SetValue<T>(string key, T value) where T : class => SetValue(key, JsonConvert.SerializeObject(value));
    public void SetValue(string key, string text) => Prefs.SetText(key, text);

    public T? GetValue<T>(string key, Action? onError = null) where T : class
    {
        try
        {
            return JsonConvert.DeserializeObject<T>(GetValue(key));
        }
        catch (JsonException) when (onError != null)
        {
            // The unreadable text stays stored; deleting it is up to the callback.
            onError();
            return null;
        }
    }

    public string GetValue(string key) => Prefs.GetText(key);
    /// <summary>
    /// Reaches beyond signing in: LocalStats keeps its records in Prefs too.
    /// </summary>
    public void ClearAllKeys() => Prefs.DeleteAll();
    public void DeleteKey(string key) => Prefs.Delete(key);
    public bool HasKey(string key) => Prefs.Has(key);
}
