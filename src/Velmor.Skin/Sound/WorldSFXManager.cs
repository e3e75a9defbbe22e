/// <summary>
/// Plays the sounds of the game and showroom scenes. It is made with the first sound and stays, so that the click that leaves a scene is heard to its end.
/// </summary>
public sealed class WorldSFXManager : Component
{
    const int LoopSource = 1;
    const float LoopFadeTime = 1.3f;

    public static readonly Template<WorldSFXManager> Template = new(_ =>
    {
        var player = new SceneObject("WorldSounds", ui: false);
        for (int i = 0; i < 5; i++) player.Add<AudioSource>().Group = Volumes.Sounds;
        player.Add<SFXEnumSetup>();
        return player.Add<WorldSFXManager>();
    });

    static WorldSFXManager? instance;

    AudioSource[] sfxAudioSources = [];
    AudioSource? actualAudioSource;
    Tween? loopFade;

    /// <summary>The one created last; null before the first sound.</summary>
    public static WorldSFXManager Instance => instance.Alive()!;

    /// <summary>Plays the sound on the source of this kind, in place of what it plays. Does nothing while sounds are off.</summary>
    public static void PlaySound(SoundEnum soundLabel, AudioSourceType audioSourceType)
    {
        if (!Volumes.HasSounds) return;
        (instance.Alive() ?? Template.Make()).Play(soundLabel, audioSourceType);
    }

    /// <summary>Fades out what plays on <see cref="AudioSourceType.Loops"/>.</summary>
    public static void StopLoopSFX() => instance.Alive()?.FadeOutLoop();

    /// <summary>Silences everything: what is heard belongs to a state of the game that is gone.</summary>
    public static void OnUndo()
    {
        if (instance.Alive() is not { } player) return;
        foreach (AudioSource source in player.sfxAudioSources) source.Stop();
    }

    protected override void OnCreated()
    {
        Volumes.Apply(AudioMixer.Main);
        sfxAudioSources = [.. Object.GetAll<AudioSource>()];
        sfxAudioSources[LoopSource].Loop = true;
        instance = this;
        Object.SurviveSceneChanges();
        Scenes.Loaded += EndLoop;
    }

    protected override void OnDestroyed() => Scenes.Loaded -= EndLoop;

    void EndLoop(Scene loaded) => sfxAudioSources[LoopSource].Stop();

    void Play(SoundEnum soundLabel, AudioSourceType audioSourceType)
    {
        if (sfxAudioSources.Length == 0) return;   // its scene is still being built
        AudioClip? clip = Object.Get<SFXEnumSetup>()!.worldSFX.Find(soundLabel);
        int index = IndexOf(audioSourceType);
        actualAudioSource = sfxAudioSources[index];
        if (clip == null) return;
        if (index == LoopSource) EndLoopFade();
        actualAudioSource.Clip = clip;
        actualAudioSource.Play();
    }

    static int IndexOf(AudioSourceType type) => type switch
    {
        AudioSourceType.Buttons => 0,
        AudioSourceType.Loops => LoopSource,
        AudioSourceType.StartTurnTheme => 2,
        AudioSourceType.WinTheme => 4,
        _ => 3,
    };

    void FadeOutLoop()
    {
        loopFade?.Kill();   // each hex that loses its glow asks for it
        loopFade = sfxAudioSources[LoopSource].TweenVolume(0, LoopFadeTime).Unscaled();
    }

    void EndLoopFade()
    {
        loopFade?.Kill();
        loopFade = null;
        sfxAudioSources[LoopSource].Volume = 1;
    }
}
