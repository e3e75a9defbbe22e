namespace PentrixNet.Foundation;

/// <summary>Keeps the kit's values among the preferences, beside those of the game.</summary>
public sealed class PlayerPrefsKeyValueStore : KeyValueStore
{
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
