namespace PentrixNet.Foundation;

/// <summary>Forgets everything with the program.</summary>
public sealed class NonPersistentKeyValueStore : KeyValueStore
{
    readonly Dictionary<string, int> _ints = [];
    readonly Dictionary<string, float> _floats = [];
    readonly Dictionary<string, string> _strings = [];

    protected override void _DeleteAll()
    {
        _ints.Clear();
        _floats.Clear();
        _strings.Clear();
    }

    protected override void _DeleteKey(string key)
    {
        _ints.Remove(key);
        _floats.Remove(key);
        _strings.Remove(key);
    }

    protected override bool _HasKey(string key) => _ints.ContainsKey(key) || _floats.ContainsKey(key) || _strings.ContainsKey(key);
    protected override void _Save() { }
    protected override int _GetInt(string key, int defaultValue) => _ints.GetValueOrDefault(key, defaultValue);
    protected override float _GetFloat(string key, float defaultValue) => _floats.GetValueOrDefault(key, defaultValue);
    protected override string _GetString(string key, string defaultValue) => _strings.GetValueOrDefault(key, defaultValue);
    protected override void _SetInt(string key, int value) => Set(_ints, key, value);
    protected override void _SetFloat(string key, float value) => Set(_floats, key, value);
    protected override void _SetString(string key, string value) => Set(_strings, key, value);

    /// <summary>A key holds one value, whatever its type was before.</summary>
    void Set<T>(Dictionary<string, T> values, string key, T value)
    {
        _DeleteKey(key);
        values[key] = value;
    }
}
