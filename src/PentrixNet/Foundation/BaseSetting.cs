/*
 * Typed settings that hold no value in memory: BaseSetting turns to KeyValueStore at each access,
 * and its subclasses translate between their type and what the store can keep. A change is
 * written, saved and then announced, in that order. Two objects with the same name share one
 * stored value, but each tells only its own listeners.
 */
using System.Globalization;

namespace PentrixNet.Foundation;

public interface IBaseSetting
{
    /// <summary>Back to the default.</summary>
    void Clear();
}

/// <summary>A setting that is always read from the store and written to it at once.</summary>
public abstract class BaseSetting<T>(string name, T defaultValue) : IBaseSetting
{
    public string Name => name;
    public T DefaultValue => defaultValue;

    /// <summary>Told the old value and the new one.</summary>
    public event Action<T, T>? OnValueChanged;

    /// <summary>
    /// "Core.Music" is stored as "Settings.Core.Music". A changed name or prefix no longer finds
    /// the values that players have stored.
    /// </summary>
    protected string _FullPath => "Settings." + name;

    public T Value
    {
        // Asking for the key tells "never set" from "set to the default": a new default in the
        // program reaches only players without a stored value.
        get => KeyValueStore.HasKey(_FullPath) ? _ReadValue() : defaultValue;
        set
        {
            T old = Value;
            // An equal value is neither written nor announced. Setting 0 on an unset setting whose
            // default is 0 thus leaves the key absent.
            if (EqualityComparer<T>.Default.Equals(old, value)) return;
            _WriteValue(value);
            KeyValueStore.Save();
            // Comes last, so a listener that reads Value already gets the new one.
            OnValueChanged?.Invoke(old, value);
        }
    }

    /// <summary>
    /// Deletes the key even when the stored value equals the default, but tells listeners only if
    /// the value they see changes.
    /// </summary>
    public virtual void Clear()
    {
        T old = Value;
        KeyValueStore.DeleteKey(_FullPath);
        KeyValueStore.Save();
        if (!EqualityComparer<T>.Default.Equals(old, defaultValue)) OnValueChanged?.Invoke(old, defaultValue);
    }

    protected abstract T _ReadValue();
    protected abstract void _WriteValue(T value);

    public override string ToString() => string.Create(CultureInfo.InvariantCulture, $"{Name}={Value} (default:{DefaultValue})");
}

public sealed class FloatSetting(string name, float defaultValue = 0) : BaseSetting<float>(name, defaultValue)
{
    protected override float _ReadValue() => KeyValueStore.GetFloat(_FullPath, DefaultValue);
    protected override void _WriteValue(float value) => KeyValueStore.SetFloat(_FullPath, value);
}

public sealed class IntSetting(string name, int defaultValue = 0) : BaseSetting<int>(name, defaultValue)
{
    protected override int _ReadValue() => KeyValueStore.GetInt(_FullPath, DefaultValue);
    protected override void _WriteValue(int value) => KeyValueStore.SetInt(_FullPath, value);
}

public sealed class BoolSetting(string name, bool defaultValue = false) : BaseSetting<bool>(name, defaultValue)
{
    /// <summary>
    /// The store is given 1 or 0 for a bool; on reading, any number above 0 counts as true.
    /// </summary>
    protected override bool _ReadValue() => KeyValueStore.GetInt(_FullPath, DefaultValue ? 1 : 0) > 0;
    protected override void _WriteValue(bool value) => KeyValueStore.SetInt(_FullPath, value ? 1 : 0);
}

public sealed class StringSetting(string name, string? defaultValue = null) : BaseSetting<string?>(name, defaultValue)
{
    protected override string? _ReadValue() => KeyValueStore.GetString(_FullPath, DefaultValue ?? "");
    protected override void _WriteValue(string? value) => KeyValueStore.SetString(_FullPath, value ?? "");
}
