using System.Text.Json;

namespace Reworked.Options;

/// <summary>What the player chose for the picture. Its fields are stored under their names.</summary>
public sealed class GraphicSettings
{
    static readonly JsonSerializerOptions json = new() { IncludeFields = true, IgnoreReadOnlyProperties = true };

    public int screenWidth, screenHeight, refreshRate, qualityLevel;
    public bool windowed, isVSyncOn;

    public event Action? OnResolutionChange, OnQualityChange, OnWindowedModeChange, OnVSyncChange;

    public GraphicSettings() { }

    public GraphicSettings(DisplayMode resolution, int qualityLevel, bool windowed)
    {
        (screenWidth, screenHeight, refreshRate) = (resolution.Width, resolution.Height, resolution.RefreshRate);
        (this.qualityLevel, this.windowed) = (qualityLevel, windowed);
    }

    [System.Text.Json.Serialization.JsonIgnore]
    public DisplayMode Resolution
    {
        get => new(screenWidth, screenHeight, refreshRate);
        set
        {
            (screenWidth, screenHeight, refreshRate) = (value.Width, value.Height, value.RefreshRate);
            OnResolutionChange?.Invoke();
        }
    }

    [System.Text.Json.Serialization.JsonIgnore]
    public int Quality
    {
        get => qualityLevel;
        set
        {
            qualityLevel = value;
            OnQualityChange?.Invoke();
        }
    }

    [System.Text.Json.Serialization.JsonIgnore]
    public bool WindowedMode
    {
        get => windowed;
        set
        {
            windowed = value;
            OnWindowedModeChange?.Invoke();
        }
    }

    [System.Text.Json.Serialization.JsonIgnore]
    public bool VSync
    {
        get => isVSyncOn;
        set
        {
            isVSyncOn = value;
            OnVSyncChange?.Invoke();
        }
    }

    public void ApplySettings()
    {
        OnResolutionChange?.Invoke();
        OnQualityChange?.Invoke();
        OnWindowedModeChange?.Invoke();
        OnVSyncChange?.Invoke();
    }

    public string ToJson() => JsonSerializer.Serialize(this, json);

    /// <summary>Null when the text holds no settings.</summary>
    public static GraphicSettings? FromJson(string text)
    {
        if (text == "") return null;
        try
        {
            return JsonSerializer.Deserialize<GraphicSettings>(text, json);
        }
        catch (JsonException error)
        {
            Log.Warning($"The stored graphic settings cannot be read: {error.Message}");
            return null;
        }
    }
}
