public sealed partial class OptionsManager
{
    /// <summary>
    /// An index into presets, here the last of the five.
    /// </summary>
    const int DefaultMapPreset = 4;

    // The parts of the match scene whose look can be chosen; the menu has none of them.
    public SceneObject? mapContainer, traditionalTracksParent, logosForRotation;
    public List<SpriteView> tracks = [];
    public IResourceTypeLayer? resourceTypeLayer;
    public AudioMixer generalAudioMixer = AudioMixer.Main;

    /// <summary>Sound and looks of the board as they are stored. Called when a scene starts.</summary>
    public void LoadOptionsPrefs()
    {
        UpdateAudioMixer(generalAudioMixer);
        // ApplyMapPreset also stores what it is given. On a first start this writes 4 to the
        // preferences, so that ApplyMapColor, which falls back to 0, finds the default there.
        ApplyMapPreset(StoredMapPreset(DefaultMapPreset));
        ApplyHexTypeColor();
        ApplyHexTypeMarker();
        ApplyTraditionalTracks();
    }

    public static void UpdateAudioMixer(AudioMixer mixer) => Volumes.Apply(mixer);
    public static float LinearToDecibel(float linear) => Volumes.LinearToDecibel(linear);
    /// <summary>
    /// Twenty decibels are a factor of ten: 0 gives 1, and -20 gives 0.1.
    /// </summary>
    public static float DecibelToLinear(float dB) => MathF.Pow(10, dB / 20);

    /// <summary>
    /// A stored number that is no index of presets counts as missing: with five presets 0 to 4
    /// pass, while -1 or 5 gives whenMissing. That fallback is not checked itself.
    /// </summary>
    static int StoredMapPreset(int whenMissing) =>
        Prefs.GetInt(PREFS_KEY_MAP_COLOR_PRESET, whenMissing) is var id && id >= 0 && id < presets.Length ? id : whenMissing;

    public void ApplyMapPreset(int id)
    {
        // An id outside the list is dropped before it is stored, so the present look stays.
        if (id < 0 || id >= presets.Length) return;
        Store(PREFS_KEY_MAP_COLOR_PRESET, id);
        ApplyMapColor();
    }

    /// <summary>
    /// Paints all parts of the board anew from the stored preset and the stored distance switch.
    /// Both must therefore be stored before the call. Parts that the scene lacks count as empty
    /// lists, so in the menu nothing is painted.
    /// </summary>
    public void ApplyMapColor()
    {
        BoardShaderPreset preset = presets[StoredMapPreset(0)];
        bool followsDistance = IsOn(PREFS_KEY_MAP_COLOR_DYNAMIC);
        foreach (MeshView land in mapContainer?.GetAllInChildren<MeshView>() ?? []) preset.Apply(land, followsDistance);
        // The track sprites come from their own list, not from the children of the parent, and are
        // painted only where that parent exists.
        if (traditionalTracksParent != null)
            foreach (SpriteView track in tracks) preset.Apply(track, followsDistance);
        // Only the shade changes; each picture keeps its own alpha, so what was translucent
        // remains so.
        foreach (Image part in traditionalTracksParent?.GetAllInChildren<Image>() ?? []) part.Color = preset.ShadeOfPictures with { A = part.Color.A };
        foreach (SpriteView logo in logosForRotation?.GetAllInChildren<SpriteView>() ?? []) preset.Apply(logo, followsDistance);
    }

    /// <summary>
    /// Without a layer, as in the menu, the switch is merely stored; LoadOptionsPrefs applies it
    /// when a scene starts.
    /// </summary>
    public void ApplyHexTypeColor() => resourceTypeLayer?.SetHexTypeColorsActive(IsOn(PREFS_KEY_HEXTYPE_COLOR));
    public void ApplyHexTypeMarker() => resourceTypeLayer?.OnToggle(IsOn(PREFS_KEY_HEXTYPE_MARKER));
    public void ApplyTraditionalTracks() => traditionalTracksParent?.SetActive(IsOn(PREFS_KEY_TRADITIONAL_TRACKS));

    /// <summary>
    /// Saves with every change, so no setting waits for the screen to be closed.
    /// </summary>
    static void Store(string key, int value)
    {
        Prefs.SetInt(key, value);
        Prefs.Save();
    }

    static void Store(string key, float value)
    {
        Prefs.SetFloat(key, value);
        Prefs.Save();
    }

    /// <summary>In the order of the list on the options screen.</summary>
    static readonly BoardShaderPreset[] presets =
    [
        new() { tint = Color.White, strength = 0, filterBrightness = 1, outputBrightness = 1, tintModifier = 1 },
        new() { tint = Color.Hex("#A9BCC4"), strength = 0.6f, filterBrightness = 0.95f, outputBrightness = 0.85f, tintModifier = 1 },
        new() { tint = Color.Hex("#9DB9EE"), strength = 0.65f, filterBrightness = 1.05f, outputBrightness = 0.8f, tintModifier = 1 },
        new() { tint = Color.White, strength = 1, filterBrightness = 1.05f, outputBrightness = 1, tintModifier = 1 },
        new() { tint = Color.Hex("#FFDCA8"), strength = 0.22f, filterBrightness = 1.15f, outputBrightness = 1, tintModifier = 1 },
    ];
}
