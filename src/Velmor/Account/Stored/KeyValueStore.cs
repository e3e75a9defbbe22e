/*
 * Gives the program one store for small values without tying callers to the place they are kept.
 * Callers use the static methods, which pass each call to the instance; its underscored overrides
 * do the work, here by way of Prefs. Until Instance is set, and again after a reset, reads give
 * the default of the caller, while writes and deletions do nothing.
 */
namespace Utils;

/// <summary>Small values that outlive the program, wherever the program keeps them.</summary>
public abstract class KeyValueStore
{
    static KeyValueStore? instance;

    /// <summary>
    /// Added once, before the class is first used, so that a reset leaves no store of the former
    /// run behind.
    /// </summary>
    static KeyValueStore() => App.Resetting += ResetInstance;

    /// <summary>None until the program has started.</summary>
    public static KeyValueStore? Instance
    {
        get
        {
            // Logs and goes on instead of throwing, since the static methods below take null as a
            // store with nothing in it.
            if (instance == null) Log.Info("KeyValueStore is not set");
            return instance;
        }
        set => instance = value;
    }

    public static void ResetInstance() => instance = null;

    public static void DeleteAll() => Instance?._DeleteAll();
    public static void DeleteKey(string key) => Instance?._DeleteKey(key);
    /// <summary>
    /// Without a store the answer is the same as for a key never written.
    /// </summary>
    public static bool HasKey(string key) => Instance?._HasKey(key) ?? false;
    public static void Save() => Instance?._Save();
    /// <summary>
    /// The result is null only when there is no store, so a stored 0 comes back as 0 even if the
    /// default is 5.
    /// </summary>
    public static int GetInt(string key, int defaultValue) => Instance?._GetInt(key, defaultValue) ?? defaultValue;
    public static float GetFloat(string key, float defaultValue) => Instance?._GetFloat(key, defaultValue) ?? defaultValue;
    public static string GetString(string key, string defaultValue) => Instance?._GetString(key, defaultValue) ?? defaultValue;
    public static void SetInt(string key, int value) => Instance?._SetInt(key, value);
    public static void SetFloat(string key, float value) => Instance?._SetFloat(key, value);
    public static void SetString(string key, string value) => Instance?._SetString(key, value);

    protected abstract void _DeleteAll();
    protected abstract void _DeleteKey(string key);
    protected abstract bool _HasKey(string key);
    protected abstract void _Save();
    protected abstract int _GetInt(string key, int defaultValue);
    protected abstract float _GetFloat(string key, float defaultValue);
    protected abstract string _GetString(string key, string defaultValue);
    protected abstract void _SetInt(string key, int value);
    protected abstract void _SetFloat(string key, float value);
    protected abstract void _SetString(string key, string value);
}

/// <summary>Keeps them among the preferences.</summary>
public sealed class PlayerPrefsKeyValueStore : KeyValueStore
{
    /// <summary>
    /// Clears every preference, also those written to Prefs directly.
    /// </summary>
    protected override void _DeleteAll() => Prefs.DeleteAll();
    protected override void _DeleteKey(string key) => Prefs.Delete(key);
    protected override bool _HasKey(string key) => Prefs.Has(key);
    protected override void _Save() => Prefs.Save();
    protected override int _GetInt(string key, int defaultValue) => Prefs.GetInt(key, defaultValue);
    protected override float _GetFloat(string key, float defaultValue) => Prefs.GetFloat(key, defaultValue);
    protected override string _GetString(string key, string defaultValue) => Prefs.GetText(key, defaultValue);
    protected override void _SetInt(string key, int value) => Prefs.SetInt(key, value);
    protected override void _SetFloat(string key, float value) => Prefs.SetFloat(key, value);
    protected override void _SetString(string key, string value) => Prefs.SetText(key, value);
}
