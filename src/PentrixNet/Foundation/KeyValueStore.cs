/*
 * Routes static reads and writes of small settings to the one store in Instance, a subclass that
 * does the work in its underscore methods. The static calls reach it through Installed, which logs
 * a trace when there is none; writes then do nothing and reads give a default. A store has to be
 * set before a value can be kept, and set again after an app reset, which clears it.
 */
using PentrixNet.Utils;

namespace PentrixNet.Foundation;

/// <summary>The kit's small values. Without an installed store every question is answered with its default.</summary>
public abstract class KeyValueStore
{
    const string ModuleName = "KeyValueStore";

    /// <summary>
    /// Runs once, before the first use of the class, so a store is already covered by the reset
    /// when it is set.
    /// </summary>
    static KeyValueStore() => App.Resetting += ResetInstance;

    public static KeyValueStore? Instance { get; set; }

    public static void ResetInstance() => Instance = null;

    public static void DeleteAll() => Installed?._DeleteAll();
    public static void DeleteKey(string key) => Installed?._DeleteKey(key);
    public static bool HasKey(string key) => Installed?._HasKey(key) ?? false;
    public static void Save() => Installed?._Save();
    /// <summary>
    /// The ?. makes the result a nullable int: a missing store gives defaultValue, while a stored 0
    /// still comes back as 0.
    /// </summary>
    public static int GetInt(string key, int defaultValue) => Installed?._GetInt(key, defaultValue) ?? defaultValue;
    public static float GetFloat(string key, float defaultValue) => Installed?._GetFloat(key, defaultValue) ?? defaultValue;
    public static string GetString(string key, string defaultValue) => Installed?._GetString(key, defaultValue) ?? defaultValue;
    public static void SetInt(string key, int value) => Installed?._SetInt(key, value);
    public static void SetFloat(string key, float value) => Installed?._SetFloat(key, value);
    public static void SetString(string key, string value) => Installed?._SetString(key, value);

    static KeyValueStore? Installed
    {
        get
        {
            if (Instance == null) QuorLogger.Trace(ModuleName, "KeyValueStore is not set");
            return Instance;
        }
    }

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
