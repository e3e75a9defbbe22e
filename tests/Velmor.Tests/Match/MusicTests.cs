/*
 * Tests which music MusicManager plays in the course of a match. Play creates a match in the game
 * logic without loading a scene, InitGameMusic starts the themes, and the tests then report combat
 * stages, the factory, the winner or an undo directly to the manager and let time pass. A change
 * of music takes about two seconds, so the tests look shortly before and shortly after that mark,
 * or interrupt it halfway. Heard gives the name of the clip that is playing, and the battle themes
 * end in Battle.
 */
using Velmor.GameLogic.Services;

namespace Velmor.Tests.App.Sound;

public sealed class MusicTests : IDisposable
{
    readonly TestApp app = new();
    public void Dispose() => app.Dispose();

    static MusicManager Music => MusicManager.Instance;
    static AudioSource Source => Music.Object.Get<AudioSource>()!;
    /// <summary>
    /// Empty while nothing plays, so silence can be compared like a theme; the clip is read only
    /// when the source is playing.
    /// </summary>
    static string Heard => Source.IsPlaying ? Source.Clip!.Name : "";
    /// <summary>
    /// Read anew on each use, because Play puts another GameManager with its own combat manager in
    /// place.
    /// </summary>
    static CombatManager Combat => GameServices.CurrentGame!.GameManager!.combatManager;

    /// <summary>A local match; the first so many factions are played by people.</summary>
    static GameManager Play(int people, params Faction[] factions)
    {
        // Replaces the running match, so the music still follows the old one until the test calls
        // InitGameMusic or OnUndo.
        GameServices.CurrentGame!.CreateNewGameManager();
        GameManager match = GameServices.CurrentGame.GameManager!;
        match.Init([.. factions.Select((faction, i) => new MatAndFactionSelection.PlayerEntry(faction.ToString(),
            i < people ? 0 : 1, true, (int)faction, i, Guid.Empty))], false, true, false);
        return match;
    }

    static Player PlayerOf(Faction faction) => GameServices.CurrentGame!.GameManager!.players.Single(player => player.matFaction.faction == faction);

    /// <summary>Opens a battle the way a move does.</summary>
    static void Fight(Faction attacker, Faction defender)
    {
        // The factory hex serves as the place of the battle: its owner is the defender and its
        // enemy the attacker.
        GameHex hex = GameServices.CurrentGame!.GameManager!.gameBoard.factory;
        (hex.Owner, hex.Enemy) = (PlayerOf(defender), PlayerOf(attacker));
        Combat.AddBattlefield(hex);
        Combat.SelectBattlefield(hex);
    }

    /// <summary>Plays the current theme to its end.</summary>
    void Finish() => app.Frame(Source.Clip!.Seconds + 0.1f);

    [Fact]
    public void Everybody_at_the_device_hears_their_theme_and_a_single_one_goes_round()
    {
        // Three people and one bot: the bot's faction Dudaror must not be heard.
        Play(3, Faction.Rovuzu, Faction.Varuza, Faction.Vuveve, Faction.Dudaror);
        Music.InitGameMusic();
        var heard = new List<string>();
        for (int i = 0; i < 4; i++)
        {
            heard.Add(Heard);
            Finish();
        }
        // The order of the themes is left open, so the first three are sorted before they are
        // compared; the fourth must be the first one again.
        Assert.Equal(["Rovuzu", "Varuza", "Vuveve"], heard.Take(3).Order());
        Assert.Equal(heard[0], heard[3]);

        Play(1, Faction.Dovida, Faction.Varuza);
        Music.InitGameMusic();
        // With one person there is one theme, which must start again after each end instead of
        // leaving silence.
        Finish();
        Finish();
        Assert.Equal("Dovida", Heard);
        Music.StopMusic();
        app.Run(1);
        Assert.Equal("", Heard);
    }

    [Fact]
    public void A_battle_has_the_themes_of_both_sides_and_gives_the_music_back()
    {
        Play(2, Faction.Rovuzu, Faction.Varuza, Faction.Dudaror);
        Music.InitGameMusic();
        string before = Heard;
        // No battlefield is chosen at this stage, so the attacker alone tells whose battle theme
        // has to come.
        Combat.SetAttacker(PlayerOf(Faction.Rovuzu));
        Music.AdjustCombatMusic(CombatStage.SelectingBattlefield);
        app.Run(1.5f);
        Assert.Equal(before, Heard);
        // After 1.5 seconds the old theme is still fading out; at 2.1 seconds the battle theme
        // plays at full volume.
        Assert.InRange(Source.Volume, 0.001f, 0.5f);
        app.Run(0.6f);
        Assert.Equal(("RovuzuBattle", 1f), (Heard, Source.Volume));

        Fight(Faction.Rovuzu, Faction.Varuza);
        Music.AdjustCombatMusic(CombatStage.Preparation);
        // The second theme belongs to the other side. Two endings at most are allowed to reach it,
        // and the loop stops early when it is heard.
        for (int i = 0; i < 2 && Heard != "VaruzaBattle"; i++) Finish();
        Assert.Equal("VaruzaBattle", Heard);

        Music.AdjustCombatMusic(CombatStage.CombatResovled);
        // The end is reported twice, and the second report must neither restart the change nor
        // leave the volume low.
        Music.AdjustCombatMusic(CombatStage.CombatResovled);
        app.Run(2.2f);
        Assert.Contains(Heard, new[] { "Rovuzu", "Varuza" });
        Assert.Equal(1, Source.Volume);
    }

    [Fact]
    public void A_second_battle_of_others_is_heard_too()
    {
        Play(2, Faction.Rovuzu, Faction.Varuza, Faction.Dudaror, Faction.Vuveve);
        Music.InitGameMusic();
        Fight(Faction.Rovuzu, Faction.Varuza);
        Music.AdjustCombatMusic(CombatStage.SelectingBattlefield);
        app.Run(2.1f);
        // The same two factions fight on, so the battle theme must not be interrupted.
        Music.AdjustCombatMusic(CombatStage.SelectingBattlefield);
        app.Run(0.1f);
        Assert.Equal("RovuzuBattle", Heard);   // still one of theirs: it goes on

        Fight(Faction.Dudaror, Faction.Vuveve);
        Music.AdjustCombatMusic(CombatStage.SelectingBattlefield);
        app.Run(0.1f);
        // Neither side of the new battle owns the theme that was playing, so it stops at once; the
        // new theme comes after a silence of about two seconds.
        Assert.Equal("", Heard);
        app.Run(2.1f);
        Assert.Contains(Heard, new[] { "DudarorBattle", "VuveveBattle" });
        Assert.Equal(1, Source.Volume);
    }

    [Fact]
    public void Online_only_the_own_battles_change_the_music()
    {
        GameServices.CurrentGame!.CreateNewGameManager();
        GameManager match = GameServices.CurrentGame.GameManager!;
        match.InitMultiplayer();
        Faction[] factions = [Faction.Rovuzu, Faction.Varuza, Faction.Dudaror];
        for (int i = 0; i < factions.Length; i++) match.InitPlayer((int)factions[i], i, [2, 3], [1, 2], 0, factions[i].ToString());
        match.StartMultiplayer(factions.Length, 0, 1, false, false, false, false);
        // This device belongs to Dudaror alone, so its theme is the one expected, although all
        // three are in the match.
        match.SetOwnerIdFromFaction(Faction.Dudaror);
        Music.InitGameMusic();
        Assert.Equal("Dudaror", Heard);
        Fight(Faction.Rovuzu, Faction.Varuza);
        Music.AdjustCombatMusic(CombatStage.Preparation);
        Music.AdjustCombatMusic(CombatStage.CombatResovled);
        app.Run(2.2f);
        // A battle between two others has begun and ended, and neither the theme nor the volume
        // may have changed.
        Assert.Equal(("Dudaror", 1f), (Heard, Source.Volume));

        Fight(Faction.Rovuzu, Faction.Dudaror);
        Music.AdjustCombatMusic(CombatStage.Preparation);
        app.Run(2.2f);
        Assert.Equal("DudarorBattle", Heard);

        match.playerId = -1;   // a spectator has no seat
        Music.AdjustCombatMusic(CombatStage.SelectingBattlefield);
        app.Run(0.1f);
        // Without a seat no battle is one's own, so the stage is ignored and what was playing goes
        // on.
        Assert.Equal("DudarorBattle", Heard);
    }

    [Fact]
    public void Factory_and_winner_have_their_music_and_the_themes_follow()
    {
        Play(1, Faction.Rovuzu, Faction.Varuza);
        Music.InitGameMusic();
        Music.PrepareFactoryMusic();
        app.Run(2.1f);
        Assert.Equal("Factory", Heard);
        Music.EndFactoryMusic();
        app.Run(2.1f);
        Assert.Equal("Rovuzu", Heard);

        Clock.TimeScale = 0;   // a paused game does not hold the music up
        Music.StopMusic();
        Music.PrepareWinnerMusic();
        // The winner's music waits about two seconds: nothing is heard at 1.9, and it plays at
        // 2.1. As game time stands still here, that wait must not depend on it.
        app.Run(1.9f);
        Assert.Equal("", Heard);
        app.Run(0.2f);
        Assert.Equal("Winner", Heard);
        Finish();
        Assert.Equal("Rovuzu", Heard);
    }

    [Fact]
    public void After_an_undo_the_battles_of_the_earlier_state_are_followed()
    {
        Play(2, Faction.Rovuzu, Faction.Varuza);
        Music.InitGameMusic();
        Music.AdjustCombatMusic(CombatStage.Preparation);
        app.Run(2.1f);
        // An undo puts a new GameManager in place, which is imitated here by starting the same
        // match again.
        Play(2, Faction.Rovuzu, Faction.Varuza);
        Music.OnUndo();
        // The second call must not attach the manager twice to the new combat manager, which the
        // check for a single handler shows.
        Music.OnUndo();
        Assert.Contains(Heard, new[] { "Rovuzu", "Varuza" });
        Assert.Single(Combat.GetInvocationListForOnCombatStageChanged(), handler => handler.Target is MusicManager);

        Music.AdjustCombatMusic(CombatStage.Preparation);
        app.Run(1);
        // One second into the change the battle theme has not started. The undo has to cancel it,
        // or it would be heard about a second later.
        Music.OnUndo();   // the battle's theme was still to come
        app.Run(1.5f);
        Assert.Contains(Heard, new[] { "Rovuzu", "Varuza" });
        Assert.Equal(1, Source.Volume);
    }

    [Fact]
    public void The_next_theme_follows_after_whatever_was_heard_in_between()
    {
        Play(2, Faction.Rovuzu, Faction.Varuza);
        Music.InitGameMusic();
        string theme = Heard;
        // Expects the other of the two themes at full volume and remembers it, so that repeated
        // calls check that the themes take turns.
        void IsNext()
        {
            Assert.Equal((theme == "Rovuzu" ? "Varuza" : "Rovuzu", 1f), (Heard, Source.Volume));
            theme = Heard;
        }
        // Two battles that bots settle within one call.
        CombatStage[] stages = [CombatStage.Preparation, CombatStage.SelectingBattlefield, CombatStage.Preparation, CombatStage.CombatResovled];
        foreach (CombatStage stage in stages) Music.AdjustCombatMusic(stage);
        // Samples three seconds, longer than a change takes, so a battle theme or a dip in volume
        // left over from the four stages would be caught.
        for (int i = 0; i < 30; i++)
        {
            app.Run(0.1f);
            Assert.Equal((theme, 1f), (Heard, Source.Volume));
        }
        Music.OnUndo();
        app.Run(0.1f);
        IsNext();
        Music.PrepareFactoryMusic();
        app.Run(1.5f);
        // Interrupts the change after 1.5 seconds, before the factory music has begun; the next
        // theme must follow all the same.
        Music.EndFactoryMusic();   // the card was chosen quickly
        app.Run(2.2f);
        IsNext();
        Music.AdjustCombatMusic(CombatStage.Preparation);
        app.Run(1);
        Music.AdjustCombatMusic(CombatStage.CombatResovled);
        app.Run(2.2f);
        IsNext();
    }

    [Fact]
    public void The_winners_music_is_not_interrupted_by_the_end_of_the_last_battle()
    {
        Play(1, Faction.Rovuzu, Faction.Varuza);
        Music.InitGameMusic();
        Music.AdjustCombatMusic(CombatStage.Preparation);
        app.Run(2.1f);
        Music.AdjustCombatMusic(CombatStage.CombatResovled);
        // The return from the battle is halfway. If it were not cancelled, a theme would start a
        // second later, inside the silence checked next.
        app.Run(1);
        Music.StopMusic();
        Music.PrepareWinnerMusic();
        app.Run(1.5f);
        Assert.Equal("", Heard);
        app.Run(1.5f);
        Assert.Equal(("Winner", 1f), (Heard, Source.Volume));
    }

    [Fact]
    public void A_match_loaded_in_the_middle_of_a_battle_begins_with_its_themes_and_has_its_own_battles()
    {
        Play(1, Faction.Rovuzu, Faction.Varuza);
        Music.InitGameMusic();
        Music.AdjustCombatMusic(CombatStage.Preparation);
        app.Run(1);
        // Ends the running change without completing it, which may leave the volume lowered;
        // InitGameMusic has to bring it back to 1.
        Tweens.KillAll();
        Play(1, Faction.Dudaror, Faction.Vuveve);
        Music.InitGameMusic();
        Assert.Equal(("Dudaror", 1f), (Heard, Source.Volume));
        Finish();
        Assert.Equal("Dudaror", Heard);
        Assert.Single(Combat.GetInvocationListForOnCombatStageChanged(), handler => handler.Target is MusicManager);
    }

    [Fact]
    public void The_menus_music_goes_on_into_the_lobby_and_rests_during_a_match()
    {
        Scenes.Register("main_test", []);
        Scenes.Register("menu_test", [_ => MenuLobbyMusic.Template.Make()]);
        app.Load("menu_test");
        // The second visit makes the music object again, yet one alone may remain, and it must be
        // the one that goes on playing.
        app.Load("menu_test");
        AudioSource source = Assert.Single(Scenes.FindAll<MenuLobbyMusic>()).Object.Get<AudioSource>()!;
        Assert.True(source.IsPlaying);
        // The source is the same object throughout: it outlives the change of scenes, falls silent
        // in the match and resumes in the menu.
        app.Load("main_test");
        Assert.False(source.IsPlaying);
        app.Load("menu_test");
        Assert.True(source.IsPlaying);
    }

    [Fact]
    public void A_match_without_the_opening_flight_has_its_music_too()
    {
        BotMatch.SetUp(2, seed: 4);
        app.Load("main_mobile");
        app.Run(2);
        Assert.NotEqual("", Heard);
    }
}
