/*
 * Checks which audio source a sound goes to, what cuts it off, and when it is silent or missing.
 * Match sounds go through WorldSFXManager, which spreads them over five sources by
 * AudioSourceType; interface sounds go through ButtonsSFXManager and its single source. The tests
 * read the sources' state directly, and collect logged warnings to see which sounds were asked for
 * but not found.
 */
namespace Velmor.Tests.App.Sound;

public sealed class SoundTests : IDisposable
{
    readonly TestApp app = new();
    readonly List<string> warnings = [];

    /// <summary>
    /// Log.Written outlives the test, so Dispose has to take the handler off again; otherwise later
    /// tests would go on adding to this list.
    /// </summary>
    public SoundTests() => Log.Written += Note;

    public void Dispose()
    {
        Log.Written -= Note;
        app.Dispose();
    }

    void Note(Severity severity, string text, string stack)
    {
        if (severity == Severity.Warning) warnings.Add(text);
    }

    /// <summary>
    /// Looked up anew at each use, so it follows the current manager after a scene change. It needs
    /// an existing manager, and there is none while sounds are switched off.
    /// </summary>
    static List<AudioSource> Sources => WorldSFXManager.Instance.Object.GetAll<AudioSource>();

    /// <summary>
    /// One entry per source in the order of the components, with an empty text for a silent one. By
    /// the types used below, 0 is for buttons, 1 for loops, 2 for the turn theme, 3 for world
    /// sounds and 4 for the win theme.
    /// </summary>
    static string[] Playing() => [.. Sources.Select(source => source.IsPlaying ? source.Clip!.Name : "")];

    [Fact]
    public void Every_sound_has_its_clip()
    {
        // The fixed number reveals a shift in the enum's values; the next line then goes through
        // every member to find its clip.
        Assert.Equal(140, (int)SoundEnum.YouGainInfoV4);
        Assert.All(Enum.GetValues<SoundEnum>(), sound => Assert.NotNull(WorldSFX.Shipped.Find(sound)));
    }

    [Fact]
    public void Kinds_of_sounds_share_sources_and_cut_each_other_off()
    {
        WorldSFXManager.PlaySound(SoundEnum.MechMove, AudioSourceType.WorldSfx);
        WorldSFXManager.PlaySound(SoundEnum.RoundStart1, AudioSourceType.StartTurnTheme);
        WorldSFXManager.PlaySound(SoundEnum.WinTheme, AudioSourceType.WinTheme);
        WorldSFXManager.PlaySound(SoundEnum.MenuClick, AudioSourceType.Buttons);
        Assert.Equal(["MenuClick", "", "RoundStart1", "MechMove", "WinTheme"], Playing());
        // Enemy moves share the source of the world sounds and so replace MechMove. An undefined
        // type such as 77 ends up there too.
        WorldSFXManager.PlaySound(SoundEnum.MovePlayer, AudioSourceType.EnemyMove);
        Assert.Equal("MovePlayer", Playing()[3]);
        WorldSFXManager.PlaySound(SoundEnum.MechMove, (AudioSourceType)77);
        Assert.Equal("MechMove", Playing()[3]);
        WorldSFXManager.OnUndo();
        Assert.Equal(["", "", "", "", ""], Playing());
    }

    [Fact]
    public void A_loop_is_heard_again_after_the_last_one_was_faded_out()
    {
        WorldSFXManager.PlaySound(SoundEnum.GlowLoop, AudioSourceType.Loops);
        AudioSource loop = Sources[1];
        // Long enough to show that the clip repeats instead of running out.
        app.Run(20);
        Assert.True(loop.IsPlaying);
        WorldSFXManager.StopLoopSFX();
        app.Run(1.4f);
        Assert.Equal(0, loop.Volume);

        WorldSFXManager.PlaySound(SoundEnum.GlowLoop, AudioSourceType.Loops);
        // A new loop starts half a second into a fade that was asked for twice. Neither request
        // may go on lowering the volume, and the two seconds that follow outlast a whole fade, so
        // a leftover one would show in the final volume.
        WorldSFXManager.StopLoopSFX();
        WorldSFXManager.StopLoopSFX();   // once for each hex that glowed
        app.Run(0.5f);
        WorldSFXManager.PlaySound(SoundEnum.FactionsPresentationAmbient, AudioSourceType.Loops);
        app.Run(2);
        Assert.Equal((1f, "FactionsPresentationAmbient"), (loop.Volume, Playing()[1]));
    }

    [Fact]
    public void A_click_that_leaves_the_scene_is_heard_to_its_end_and_loops_are_not()
    {
        Scenes.Register("first_test", []);
        Scenes.Register("next_test", []);
        app.Load("first_test");
        WorldSFXManager.PlaySound(SoundEnum.ExitButton, AudioSourceType.Buttons);
        WorldSFXManager.PlaySound(SoundEnum.GlowLoop, AudioSourceType.Loops);
        ButtonsSFXManager.Instance.PlaySound(SoundEnum.CommonBgGreenButton);
        app.Load("next_test");
        // The world manager's button sound survives the change of scene, but its loop does not.
        Assert.Equal(["ExitButton", "", "", "", ""], Playing());
        Assert.True(ButtonsSFXManager.Instance.Object.Get<AudioSource>()!.IsPlaying);
    }

    [Fact]
    public void The_option_silences_the_match_and_the_mixer_the_interface()
    {
        // Set before the first sound is asked for. The call must then return before it creates a
        // manager or looks up the sound, or the unknown value 999 would leave a warning.
        Prefs.SetInt(OptionsManager.PREFS_KEY_SOUNDS_ON, 0);
        WorldSFXManager.PlaySound((SoundEnum)999, AudioSourceType.Buttons);
        Assert.Null(WorldSFXManager.Instance);
        Assert.Empty(warnings);
        ButtonsSFXManager.Instance.PlaySound(SoundEnum.MenuClick);
        AudioSource source = ButtonsSFXManager.Instance.Object.Get<AudioSource>()!;
        Assert.True(source.IsPlaying);
        // The interface source ignores the option when it starts to play. The mixer silences it
        // afterwards: it goes on playing, but with a loudness of zero.
        OptionsManager.UpdateAudioMixer(AudioMixer.Main);
        Assert.Equal(0, source.Loudness);
    }

    [Fact]
    public void The_last_entry_of_a_name_counts_and_a_missing_one_changes_nothing()
    {
        var list = new WorldSFX();
        // Covers a name listed twice, where the later clip wins, and an entry without a clip,
        // which counts as missing just like BigHit, which has no entry. A missing sound leaves the
        // running clip alone.
        list.sfxSounds.AddRange([new("MenuClick", new("First", 1)), new("MenuClick", new("Second", 1)), new("Alert", null)]);
        ButtonsSFXManager player = ButtonsSFXManager.Instance;
        player.worldSFX = list;
        player.PlaySound(SoundEnum.MenuClick);
        player.PlaySound(SoundEnum.Alert);
        player.PlaySound(SoundEnum.BigHit);
        Assert.Equal("Second", player.Object.Get<AudioSource>()!.Clip!.Name);
        Assert.True(player.Object.Get<AudioSource>()!.IsPlaying);
        Assert.Equal(["Missing sound: Alert", "Missing sound: BigHit"], warnings);
    }

    [Fact]
    public void Choosing_another_toggle_sounds_once()
    {
        var group = new SceneObject("Group", app.Canvas).Add<ToggleGroup>();
        Toggle[] toggles = [.. Enumerable.Range(0, 3).Select(i => new SceneObject($"Toggle{i}", group.Object).Add<Toggle>())];
        foreach (Toggle toggle in toggles) toggle.Group = group;
        toggles[0].IsOn = true;
        var sound = new Template<ToggleGroupSound>(parent =>
        {
            var made = new SceneObject("Sound", parent).Add<ToggleGroupSound>();
            (made.toggles, made.soundEnum) = (toggles, SoundEnum.BigHit);
            return made;
        }).Make(app.Canvas);
        foreach (Toggle toggle in toggles) toggle.Changed.Bind(_ => sound.PlaySound_OnToggleValueChanged());
        // An empty list turns each request into a warning, so sounds can be followed without
        // listening to a source.
        ButtonsSFXManager.Instance.worldSFX = new WorldSFX();   // every request leaves a warning
        toggles[1].IsOn = true;
        Assert.Equal(["Missing sound: BigHit"], warnings.Distinct());
        sound.PlaySound_OnToggleValueChanged();
        // Taken after the direct call, so whatever that call added is part of the count. Switching
        // on a toggle that is already on must add nothing to it.
        int heard = warnings.Count;
        toggles[1].IsOn = true;
        Assert.Equal(heard, warnings.Count);
    }
}
