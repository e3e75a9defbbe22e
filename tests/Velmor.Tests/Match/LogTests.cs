/*
 * Tests the action log of a match: the texts LogReports writes, the hint shown for an entry, and
 * the column that scrolls, folds and makes room for other panels. Most tests call Open, which has
 * bots play a seeded match up to a given round and then loads the scene, so that the log already
 * has entries. The tests of pure wording build log infos by hand and load no scene. Entry0 is the
 * newest entry while the column is not scrolled back, and higher numbers are older ones.
 */
using System.Text.RegularExpressions;
using Velmor.GameLogic.Tests;

namespace Velmor.Tests.Match;

public sealed class LogTests : IDisposable
{
    /// <summary>
    /// Empty until a test calls Open or creates an app itself. Each test has to do so first, as
    /// Dispose runs after it and uses this field.
    /// </summary>
    TestApp app = null!;

    public void Dispose() => app.Dispose();

    static GameController Hub => GameController.Instance;
    static GameManager Match => GameController.GameManager;

    void Open(bool phone = false, int round = 10)
    {
        app = new(phone);
        // The fixed seed keeps the match the same from run to run. It is played before the scene
        // is loaded, so the column meets a log that is already filled.
        BotMatch.SetUp(4, seed: 8);
        BotMatch.PlayUntil(round);
        app.Load("main_mobile");
        app.Frames(3);
        // Drops the moves of others that wait to be replayed, so that they do not run into what
        // the tests do next.
        ShowEnemyMoves.Instance.ClearOnLoad();
        app.Frames(2);
    }

    [Fact]
    public void Pointing_at_any_entry_of_a_match_explains_it_and_leaves_nothing_behind()
    {
        Open();
        LogEntry entry = app.Get<LogEntry>("Entry0");
        HashSet<LogInfoType> told = [];
        // The sprites of the board markers before anything is explained; they are compared again
        // after HideInterpretation to prove that the board is as it was.
        Sprite?[] markers = Markers();
        for (int id = 0; id < Match.actionLog.GetLogAmount(); id++)
        {
            LogInfo log = Match.actionLog.GetLogInfo(id);
            // The same entry serves for all logs without hiding in between, so each explanation
            // also has to replace the one before it.
            Hub.logInterpreter!.InterpretLog(log, entry.Object);
            told.Add(log.Type);
            // Text keys contain a slash, as in FactionMat/..., so a slash in the title would
            // betray a key shown in place of its text.
            Assert.DoesNotContain("/", app.TextOf("LogHints/Hint/Title"));
            // The icon tag for Dovida has 22 characters, so a title needs at least 26: an icon
            // alone, without words after it, fails.
            Assert.True(app.TextOf("LogHints/Hint/Title").Length > "<sprite name=\"Dovida\">".Length + 3, $"{log.Type}");
            if (log.Type != LogInfoType.Move) Assert.NotEqual("", app.TextOf("LogHints/Hint/Body"));
        }
        // Guards the loop itself: fewer than nine kinds of entries would mean that the seeded
        // match no longer covers enough.
        Assert.True(told.Count > 8);
        Player loser = Match.players[1];
        // Here the loser alone used an ability, and nobody is assigned as attacker, so the text
        // must end with the third title of the loser's faction.
        var battle = new CombatLogInfo(Match) { Type = LogInfoType.Combat, Winner = Match.players[0], Defeated = loser, DefeatedAbilityUsed = true };
        Assert.EndsWith(Texts.Get($"FactionMat/{loser.matFaction.faction}MechAbilityTitle3"), LogReports.Of(battle).Text);
        Hub.logInterpreter!.HideInterpretation();
        Assert.Equal(markers, Markers());
        Assert.DoesNotContain(Scenes.FindAll<Outline>(), line => line.Enabled && line.Object.ActiveInHierarchy);
    }

    /// <summary>Challenges lend mechs to other factions.</summary>
    [Theory]
    [InlineData(true, 2)]
    [InlineData(false, 3)]
    public void A_battle_names_the_ability_of_the_mech_that_was_used(bool attacks, int title)
    {
        Open(round: 1);
        Player winner = Match.players[0], loser = Match.players[1];
        // The winner keeps its own faction but gets the abilities of Raruda, so a text looked up
        // by the winner's faction would name the wrong ability.
        winner.matFaction.abilities = new MatFaction(null, Faction.Raruda).abilities;
        // PlayerAssigned tells who attacked. If it is the winner's faction, the title with number
        // 2 is expected; if it is the loser's, the winner defended and number 3 is expected.
        var battle = new CombatLogInfo(Match)
        {
            Type = LogInfoType.Combat, Winner = winner, Defeated = loser, WinnerAbilityUsed = true,
            PlayerAssigned = (attacks ? winner : loser).matFaction.faction,
        };
        Assert.Contains("> " + Texts.Get($"FactionMat/RarudaMechAbilityTitle{title}"), LogReports.Of(battle).Text);
    }

    /// <summary>Below it the end of the turn and the objectives lie over that card.</summary>
    [Fact]
    public void It_grows_shorter_as_soon_as_somebody_plays_who_has_a_factory_card()
    {
        Open(round: 5);
        // The height of the column's lower edge. Y grows upwards, so a larger value means a
        // shorter column.
        float Foot() => app.Find("ActionLog/Column").Rect.GetWorldCorners()[0].Y;
        float before = Foot();
        Match.AddFactoryCard(0);
        // The card is given in the game logic, and the mat is then refreshed by hand, as no turn
        // is played here that would do it.
        Hub.matPlayer.UpdateMat(Match.PlayerCurrent!, update: false);
        app.Frames(2);
        Assert.True(Foot() > before + 80);
    }

    [Fact]
    public void The_talk_of_online_matches_opens_beside_the_log()
    {
        Open();
        // The right edge of the chat window may touch the left edge of the log column but not pass
        // it.
        Assert.True(Hub.chat!.Object.Find("Window")!.Rect.GetWorldCorners()[2].X <= app.Find("ActionLog/Column").Rect.GetWorldCorners()[0].X);
    }

    [Fact]
    public void An_upgrade_is_told_by_the_actions_that_it_changed()
    {
        app = new();
        GameManager match = Matches.Local(Faction.Vuveve, Faction.Rovuzu);
        MatPlayer mat = match.PlayerCurrent!.matPlayer;
        (TopActionType Top, int Gain, DownActionType Down, string Told)[] upgrades =
        [
            (TopActionType.Bolster, 0, DownActionType.Upgrade, "Upgrade: Gain power Upgrade"),
            (TopActionType.Bolster, 1, DownActionType.Deploy, "Upgrade: Gain combat cards Deploy"),
            (TopActionType.Produce, 0, DownActionType.Build, "Upgrade: Produce Build"),
            (TopActionType.Trade, 1, DownActionType.Enlist, "Upgrade: Trade Enlist"),
            (TopActionType.MoveGain, 0, DownActionType.Enlist, "Upgrade: Move Enlist"),
        ];
        // The gain number picks one of the top action's gains: Bolster with 0 gives power, with 1
        // combat cards. Produce, Trade and Move are expected by the name of the action instead.
        foreach ((TopActionType top, int gain, DownActionType down, string told) in upgrades)
        {
            var upgrade = new GainUpgrade(match);
            upgrade.SetPlayer(match.PlayerCurrent);
            Assert.True(upgrade.SetPayAndGainActions(mat.GetTopAction(top)!.GetGainAction(gain), mat.GetDownAction(down)!.GetPayAction(0)));
            // Takes out the icon tags together with the space behind them, so that just the words
            // are compared.
            Assert.Equal(told, Regex.Replace(string.Join(' ', LogReports.Of(upgrade.GetLogInfo()).Details), "<[^>]+> ", ""));
        }
    }

    [Fact]
    public void A_hint_names_what_was_paid_and_gained_two_by_two_and_where_coins_went()
    {
        app = new();
        GameManager match = Matches.Local(Faction.Vuveve, Faction.Rovuzu);
        // Three kinds of goods make an odd number, so the pairing has to leave Wood 3 on a line of
        // its own after Food 2 and Oil 1.
        var goods = new PayResourceLogInfo(match) { Resources = new() { [ResourceType.food] = 2, [ResourceType.oil] = 1, [ResourceType.wood] = 3 } };
        Assert.Equal("Paid:|Food 2 Oil 1|Wood 3|Gained:|Recruit 1 Power 2|Recruit bonus from:|Mech Deploy", Told(new EnlistLogInfo(match)
        {
            Type = LogInfoType.Enlist, TypeOfDownAction = DownActionType.Deploy, OneTimeBonus = GainType.Power, PayLogInfos = [goods],
        }));
        Assert.Equal("VuveveLogo Vuveve|=(Coin 3)=>|RovuzuLogo Rovuzu",
            Told(new PassCoinLogInfo(match) { Type = LogInfoType.PassCoins, from = Faction.Vuveve, to = Faction.Rovuzu, amount = 3 }));
        // No amount is set, so the hint has to say that nothing was gained instead of leaving the
        // heading alone.
        Assert.Equal("Gained:|Nothing", Told(new GainNonboardResourceLogInfo(match) { Type = LogInfoType.GainPower }));

        // Makes a report readable in one line: an icon tag becomes its name and a line break
        // becomes a bar, so an icon named Coin followed by 3 reads Coin 3.
        static string Told(LogInfo log) => Regex.Replace(LogReports.Of(log).Text, "<sprite name=\"(\\w+)\">", "$1").Replace('\n', '|');
    }

    /// <summary>
    /// The markers are recognised by their object's name, which must parse as a member of
    /// HexMarkers.Layer.
    /// </summary>
    static Sprite?[] Markers() =>
        [.. Scenes.FindAll<SpriteView>().Where(view => Enum.TryParse<HexMarkers.Layer>(view.Object.Name, out _)).Select(view => view.Sprite)];

    [Fact]
    public void The_column_is_complete_scrolls_back_and_stays_while_somebody_reads()
    {
        Open();
        int count = Match.actionLog.GetLogAmount();
        // Ids count from 0, so the newest entry has the count minus 1.
        Assert.Equal(count - 1, app.Get<LogEntry>("Entry0").Id);
        app.Hover("Entry4");
        Assert.True(app.Find("LogHints/Hint").ActiveInHierarchy);
        Input.Feed(InputEvent.Wheel(3));
        app.Frame();
        int looked = app.Get<LogEntry>("Entry0").Id;
        Assert.True(looked < count - 1);
        // A new entry must not shift the column while it is scrolled back and the pointer rests on
        // it.
        Match.actionLog.CreateNewLog(new GainNonboardResourceLogInfo(Match) { Type = LogInfoType.GainCoin, Amount = 1 });
        app.Frames(2);
        Assert.Equal(looked, app.Get<LogEntry>("Entry0").Id);
        app.MoveTo(new(400, 300));
        Assert.Null(Scenes.FindObject("Hint"));
        Match.actionLog.CreateNewLog(new GainNonboardResourceLogInfo(Match) { Type = LogInfoType.GainCoin, Amount = 1 });
        app.Frames(2);
        // Two entries were added since count was taken. With 50 at first, the ids now reach 51,
        // and the column is back at the newest once the pointer has left.
        Assert.Equal(count + 1, app.Get<LogEntry>("Entry0").Id);
        app.Click("TabLog");
        Assert.Null(Scenes.FindObject("Entry0"));
    }

    [Fact]
    public void An_arrow_held_to_the_oldest_entry_lets_go_and_the_hint_follows_the_wheel()
    {
        Open();
        app.MoveTo(TestApp.CentreOf(app.Find("Older")));
        // Pressed without a release, so the arrow keeps scrolling until it disappears at the
        // oldest entry; the release follows after that.
        Input.Feed(InputEvent.Button(0, true));
        app.RunUntil(() => Scenes.FindObject("Older") == null, 20);
        Input.Feed(InputEvent.Button(0, false));
        app.Frame();
        // The entry object is kept while its Id changes, because scrolling gives the same row
        // another log to show.
        LogEntry pointedAt = app.Get<LogEntry>("Entry4");
        app.Hover("Entry4");
        int oldest = pointedAt.Id;
        Input.Feed(InputEvent.Wheel(-3));
        app.Run(1);
        // Three steps of the wheel towards the newer entries move the column by six, two for each
        // step.
        Assert.Equal(oldest + 6, pointedAt.Id);
        Assert.Contains(LogTitles.Of(Match.actionLog.GetLogInfo(pointedAt.Id)), app.TextOf("LogHints/Hint/Title"));
    }

    [Fact]
    public void On_phones_a_button_opens_it_and_a_finger_on_an_entry_explains_it()
    {
        Open(phone: true);
        Assert.Null(Scenes.FindObject("Entry0"));
        app.Click("OpenLog");
        Assert.Equal(Match.actionLog.GetLogAmount() - 1, app.Get<LogEntry>("Entry0").Id);
        Input.Feed(InputEvent.Move(TestApp.CentreOf(app.Find("Entry1"))));
        // The finger stays down: the hint has to come within half a second and go again on
        // release.
        Input.Feed(InputEvent.Button(0, true));
        app.Run(0.5f);
        Assert.NotNull(Scenes.FindObject("Hint"));
        Input.Feed(InputEvent.Button(0, false));
        app.Frame();
        Assert.Null(Scenes.FindObject("Hint"));
        // After a tap one can read without holding still.
        app.Click("Entry2");
        app.Run(2);
        Assert.NotNull(Scenes.FindObject("Hint"));
        app.Click(new Vector2(640, 300));
        Assert.Null(Scenes.FindObject("Hint"));
        app.Click("CloseLog");
        Assert.Null(Scenes.FindObject("Entry0"));
    }
}
