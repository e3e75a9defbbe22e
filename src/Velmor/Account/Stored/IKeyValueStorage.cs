using Assets.Scripts.LocalStore.AuthStorage;
using Newtonsoft.Json;

namespace Assets.Scripts.LocalStore;

/// <summary>What signing in keeps on the device.</summary>
public interface IKeyValueStorage
{
    IAuthKeyValueStore AuthData { get; }
    void SetValue<T>(string key, T value) where T : class;
    void SetValue(string key, string text);
    /// <param name="onError">told that the text is unreadable; without it the <see cref="JsonException"/> goes to the caller</param>
    /// <returns>null when there is nothing</returns>
    T? GetValue<T>(string key, Action? onError = null) where T : class;
    /// <returns>empty when there is nothing</returns>
    string GetValue(string key);
    void ClearAllKeys();
    void DeleteKey(string key);
    bool HasKey(string key);
}
