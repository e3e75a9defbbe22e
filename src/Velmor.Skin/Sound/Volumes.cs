/// <summary>Whether music and sounds are heard, and how loud, as the player chose it in the options.</summary>
static class Volumes
{
    /// <summary>The groups of the mixer.</summary>
    public const string Music = "Music", Sounds = "UI";

    public const string MusicIsOn = "MusicOn", SoundsAreOn = "SoundsOn", OfMusic = "MusicVolume", OfSounds = "SoundsVolume";
    public const float WhenMissing = 0.5f;
    const float Silence = -144;

    public static bool HasMusic => Prefs.GetInt(MusicIsOn, 1) != 0;
    public static bool HasSounds => Prefs.GetInt(SoundsAreOn, 1) != 0;

    public static float Stored(string key) => Prefs.GetFloat(key, WhenMissing) is >= 0 and <= 1 and var volume ? volume : WhenMissing;

    public static void Apply(AudioMixer mixer)
    {
        mixer.Set(Music, HasMusic ? LinearToDecibel(Stored(OfMusic)) : Silence);
        mixer.Set(Sounds, HasSounds ? LinearToDecibel(Stored(OfSounds)) : Silence);
    }

    public static float LinearToDecibel(float linear) => linear == 0 ? Silence : 20 * MathF.Log10(linear);
}
