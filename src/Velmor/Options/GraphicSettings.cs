/*
 * Holds the picture settings in plain fields and announces changes through events. Each property
 * setter stores the value first and then raises its event, so handlers already read the new one;
 * writing a field directly raises nothing. ToJson and FromJson go through the generated
 * GraphicSettingsText, which includes the fields. An object fresh from FromJson has no
 * subscribers, so handlers must be attached before ApplySettings can reach them.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Reworked.Options;

/// <summary>What the player chose for the picture. Its fields are stored under their names.</summary>
public sealed class GraphicSettings
{
    /// <summary>
    /// Renaming a field loses its stored value: the old name is skipped on reading and the field
    /// stays at 0 or false.
    /// </summary>
    public int screenWidth, screenHeight, refreshRate, qualityLevel;
    public bool windowed, isVSyncOn;

    public event Action? OnResolutionChange, OnQualityChange, OnWindowedModeChange, OnVSyncChange;

    /// <summary>
    /// The deserializer creates the object through this one and then fills in the fields it finds.
    /// </summary>
    public GraphicSettings() { }

    /// <summary>
    /// Raises no event and leaves isVSyncOn false.
    /// </summary>
    public GraphicSettings(DisplayMode resolution, int qualityLevel, bool windowed)
    {
        (screenWidth, screenHeight, refreshRate) = (resolution.Width, resolution.Height, resolution.RefreshRate);
        (this.qualityLevel, this.windowed) = (qualityLevel, windowed);
    }

    /// <summary>
    /// Without this the resolution would be stored a second time beside its three fields.
    /// </summary>
    [JsonIgnore]
    public DisplayMode Resolution
    {
        get => new(screenWidth, screenHeight, refreshRate);
        // The event comes even if the value is the same as before.
        set
        {
            (screenWidth, screenHeight, refreshRate) = (value.Width, value.Height, value.RefreshRate);
            OnResolutionChange?.Invoke();
        }
    }

    [JsonIgnore]
    public int Quality
    {
        get => qualityLevel;
        set
        {
            qualityLevel = value;
            OnQualityChange?.Invoke();
        }
    }

    [JsonIgnore]
    public bool WindowedMode
    {
        get => windowed;
        set
        {
            windowed = value;
            OnWindowedModeChange?.Invoke();
        }
    }

    [JsonIgnore]
    public bool VSync
    {
        get => isVSyncOn;
        set
        {
            isVSyncOn = value;
            OnVSyncChange?.Invoke();
        }
    }

    /// <summary>
    /// Changes no value; it raises all four events so that handlers take over fields filled by a
    /// constructor or by FromJson. They run one after another in this order.
    /// </summary>
    public void ApplySettings()
    {
        OnResolutionChange?.Invoke();
        OnQualityChange?.Invoke();
        OnWindowedModeChange?.Invoke();
        OnVSyncChange?.Invoke();
    }

    public string ToJson() => JsonSerializer.Serialize(this, GraphicSettingsText.Default.GraphicSettings);

    /// <summary>Null when the text holds no settings.</summary>
    public static GraphicSettings? FromJson(string text)
    {
        // An empty text is not valid JSON, so without this line it would end in the warning below.
        if (text == "") return null;
        try
        {
            return JsonSerializer.Deserialize(text, GraphicSettingsText.Default.GraphicSettings);
        }
        catch (JsonException error)
        {
            Log.Warning($"The stored graphic settings cannot be read: {error.Message}");
            return null;
        }
    }
}

/// <summary>The first picture waits for the settings: with this the program need not look into their class first.</summary>
[JsonSourceGenerationOptions(IncludeFields = true, IgnoreReadOnlyProperties = true)]
[JsonSerializable(typeof(GraphicSettings))]
sealed partial class GraphicSettingsText : JsonSerializerContext;
