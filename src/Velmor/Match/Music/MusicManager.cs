using Velmor.GameLogic.Services;

/// <summary>
/// The music of a match: the players' themes in turn, other themes during battles, at the factory and at the end.
/// </summary>
public sealed partial class MusicManager : Component
{
    const float FullVolume = 100;   // a source stops at 1, so a theme is back within the first hundredth of the fade

    public static readonly Template<MusicManager> Template = new(_ =>
    {
        var player = new SceneObject("Music", ui: false);
        player.Add<AudioSource>().Group = Volumes.Music;
        return player.Add<MusicManager>();
    });

    static MusicManager? instance;

    readonly AudioClip?[] factionStartingMusic = [.. Enum.GetNames<Faction>().Select(AudioClip.Music)];
    readonly AudioClip?[] factionBattleMusic = [.. Enum.GetNames<Faction>().Select(faction => AudioClip.Music(faction + "Battle"))];
    readonly AudioClip? factoryMusic = AudioClip.Music("Factory");
    readonly AudioClip? winTheme = AudioClip.Music("Winner");
    readonly float fadeOutTime = 2, fadeInTime = 2;

    AudioSource musicAudioSource = null!;
    Tween? fade;
    bool paused;

    /// <summary>The one created last. A scene that brings none along gets its own.</summary>
    public static MusicManager Instance => instance.Alive() ?? (instance = Template.Make());

    static GameManager? Match => GameServices.CurrentGame?.GameManager;

    public AudioClip? GetFactionStartingMusic(Faction faction) => factionStartingMusic[(int)faction];
    public AudioClip? GetFactionBattleMusic(Faction faction) => factionBattleMusic[(int)faction];

    /// <summary>Starts the players' themes from the beginning.</summary>
    public void InitGameMusic()
    {
        StopMusic();
        // A loaded match comes in the middle of anything: a battle, a fade.
        fade?.Kill();
        FollowCombat();
        (battleMusicActive, musicAudioSource.Volume) = (false, 1);
        CreatePlayList();
        SetMusicFromPlaylist(playlistNormal);
    }

    /// <summary>Silence until something else is started.</summary>
    public void StopMusic()
    {
        musicAudioSource.Stop();
        paused = true;
    }

    public void OnUndo()
    {
        FollowCombat();
        ResetCombatMusicAfterUndo();
    }

    public void ResetCombatMusicAfterUndo()
    {
        battleMusicActive = false;
        FactionFadeIn();
    }

    public void PrepareFactoryMusic() => FadeOut(PlayFactoryMusic);
    public void EndFactoryMusic() => FactionFadeOut();
    public void PrepareWinnerMusic() => FadeOut(PlayWinnerMusic);

    void PlayFactoryMusic() => PlayNow(factoryMusic);
    void PlayWinnerMusic() => PlayNow(winTheme);

    protected override void OnCreated()
    {
        instance = this;
        musicAudioSource = Object.Get<AudioSource>()!;
        FollowCombat();
    }

    protected override void OnFrame()
    {
        StartCombatMusic();
        MusicFactionUpdate();
    }

    protected override void OnDestroyed()
    {
        if (Match is { } match) match.combatManager.OnCombatStageChanged -= AdjustCombatMusic;
    }

    /// <summary>Loading and undo replace the match and its combat; subscribing twice to one would play twice.</summary>
    void FollowCombat()
    {
        if (Match is not { } match) return;
        match.combatManager.OnCombatStageChanged -= AdjustCombatMusic;
        match.combatManager.OnCombatStageChanged += AdjustCombatMusic;
    }

    void MusicFactionUpdate()
    {
        if (!musicAudioSource.IsPlaying && !paused) SetMusicFromPlaylist(ActivePlaylist);
    }

    void PlayNow(AudioClip? clip)
    {
        (musicAudioSource.Clip, musicAudioSource.Loop) = (clip, false);
        musicAudioSource.Play();
        paused = false;
        FadeIn();
    }

    void FactionFadeOut() => FadeOut(FactionFadeIn);

    void FactionFadeIn()
    {
        StopMusic();
        SetMusicFromPlaylist(ActivePlaylist);
        FadeIn();
    }

    void FadeOut(Action done) => Fade(0, fadeOutTime).Done(done);
    void FadeIn() => Fade(FullVolume, fadeInTime);

    // The latest fade alone counts: an older one would start its music into what follows. A paused or hurried game does not change it.
    Tween Fade(float volume, float seconds)
    {
        fade?.Kill();
        return fade = musicAudioSource.TweenVolume(volume, seconds).Unscaled();
    }
}
