/*
 * Gathers the sound, animation and full-screen settings of a program. The constructor takes the
 * caller's setting objects or makes its own, and puts the same objects into the properties and
 * into a list that Clear walks through. The values themselves lie in the store behind each
 * setting.
 */
namespace PentrixNet.Foundation;

/// <summary>The settings that every program has.</summary>
public sealed class ApplicationSettings
{
    readonly List<IBaseSetting> _baseSettings;

    /// <summary>What the program leaves out gets its usual name and the default zero.</summary>
    public ApplicationSettings(FloatSetting? music = null, BoolSetting? musicState = null, FloatSetting? sfx = null, BoolSetting? sfxState = null,
        IntSetting? animationLevel = null, BoolSetting? fullScreen = null)
    {
        (Music, MusicState) = (music ?? new("Core.Music"), musicState ?? new("Core.MusicState"));
        (Sfx, SfxState) = (sfx ?? new("Core.Sfx"), sfxState ?? new("Core.SfxState"));
        (AnimationLevel, FullScreen) = (animationLevel ?? new("Core.AnimationLevel"), fullScreen ?? new("Core.FullScreen"));
        // A setting added as a property must be added here as well, or Clear passes it over.
        _baseSettings = [Music, MusicState, Sfx, SfxState, AnimationLevel, FullScreen];
    }

    public FloatSetting Music { get; }
    public BoolSetting MusicState { get; }
    public FloatSetting Sfx { get; }
    public BoolSetting SfxState { get; }
    public IntSetting AnimationLevel { get; }
    public BoolSetting FullScreen { get; }

    /// <summary>
    /// Listeners are told by the single settings, and only by those whose value really changes.
    /// </summary>
    public void Clear()
    {
        foreach (IBaseSetting setting in _baseSettings) setting.Clear();
    }

    public override string ToString() => "";
}
