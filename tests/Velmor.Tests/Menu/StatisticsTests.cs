/*
 * Feeds results into the local record and reads them back, first as data and then on the
 * statistics page. Play stores one result of the first player of a new match, while the nested
 * helpers of the second test end whole matches with several people. The record has totals of its
 * own beside those for each pair of faction and mat, and the tests compare the two. Online records
 * are made by hand and given to the page directly, and the last tests cover its charts.
 */
using Velmor.Multiplayer.Data;

namespace Velmor.Tests.Menu;

public sealed class StatisticsTests : IDisposable
{
    readonly TestApp app = new();

    public void Dispose() => app.Dispose();

    static Player Play(int players, int points, int place, int seed = 1)
    {
        Player player = BotMatch.SetUp(players, seed: seed).players[0];
        (player.CombatWon, player.CombatMaxPowerUsed, player.DistanceTravelled) = (2, 5, 11);
        player.stars[StarType.Mechs] = 1;
        LocalStats.UpdateLocalPlayerStats(player, points, place);
        return player;
    }

    [Fact]
    public void Results_add_up_and_are_read_again()
    {
        Player player = Play(3, 40, 1);
        Play(3, 61, 1);
        Play(2, 50, 2);
        PlayerStats stats = LocalStats.GetLocalPlayerStats();
        // The second place in the last match ends the streak of two wins. The list of games starts
        // with a 0, so three matches make four entries.
        Assert.Equal((3, 61, 0), (stats.RankedGames, stats.RankedTopScore, stats.RankedFirstPlaceStreak));
        Assert.Equal([0, 1, 2, 3], stats.GamesList);
        GameTotals all = new();
        foreach (PlayerFactionStats part in stats.FactionStats.SelectMany(row => row)) all.Add(part.Ranked);
        // The average is 151 / 3, about 50.3, and rounds to 50.
        Assert.Equal((3, 50, 61), (all.GamesAmount, (int)Math.Round(all.AverageScore), all.TopScore));
        Assert.Equal((6, 5, 33, 3), (all.CombatWonAmount, all.CombatMaxPowerUsed, all.TotalDistanceTravelled, all.TotalStars[(int)StarType.Mechs]));
        Assert.Equal([2, 0, 0], all.PlacesThreePlayersGames);
        Assert.Equal([0, 1], all.PlacesTwoPlayersGames);
        Assert.True(stats.FactionStats[(int)player.matFaction.faction][(int)player.matPlayer.matType].Ranked.GamesAmount > 0);
        // Each part of the statistics is a JSON text inside the JSON, so its quotation marks are
        // escaped. Both ways of escaping them are accepted here.
        Assert.Contains("\\\"RankedGamesAmount\\\"", Prefs.GetText("LocalStats").Replace("\\u0022", "\\\"", StringComparison.Ordinal));

        // After 23 matches the lists would hold 24 entries, but they keep the last 21. The streak
        // starts anew after the second place and reaches 20.
        for (int i = 0; i < 20; i++) Play(2, 30, 1);
        stats = LocalStats.GetLocalPlayerStats();
        Assert.Equal((21, 21, 23, 20), (stats.GamesList.Count, stats.ELOList.Count, stats.GamesList[^1], stats.RankedFirstPlaceStreak));
    }

    [Fact]
    public void A_match_that_ends_again_counts_once_and_with_its_last_result_only_when_the_end_was_taken_back()
    {
        int day = 0;
        GameManager Begin(bool bots = false)
        {
            GameManager match = BotMatch.SetUp(3);
            // The start time changes with each new match, but a loaded save brings back the old
            // one. Without that difference the matches here could not be told apart.
            match.GameStartTime = new(2030, 1, ++day, 7, 30, 12, 345, DateTimeKind.Utc);
            foreach (Player person in match.players[..2]) person.IsHuman = !bots;
            return match;
        }
        void End(GameManager match, int first, int second)
        {
            // The points go by seat, the third always getting 45, but the results are handed over
            // with the best first.
            int[] points = [first, second, 45];
            LocalStats.AddMatch(match, [.. match.players.Select((player, i) => new PlayerEndGameStats(false) { player = player, totalPoints = points[i] })
                .OrderByDescending(result => result.totalPoints)]);
        }
        void IsCounted(int results, int best)
        {
            PlayerStats stats = LocalStats.GetLocalPlayerStats();
            // The sum over all factions and mats has to agree with the record's own totals; a
            // result taken out of just one of them would show here.
            GameTotals[] games = [.. stats.FactionStats.SelectMany(row => row).Select(part => part.Ranked)];
            Assert.Equal((results, best), (stats.RankedGames, stats.RankedTopScore));
            Assert.Equal((results, best), (games.Sum(part => part.GamesAmount), games.Max(part => part.TopScore)));
        }

        Play(2, 30, 1);   // before it was known which match was the last
        // Two people play, so one match adds two results: 1 + 2 = 3.
        End(Begin(), 90, 40);
        IsCounted(3, 90);
        GameLogic.Game game = GameController.Game;
        string save = game.SaveToString();
        // The saved match ends three more times. With 20 the first result stands and the best
        // stays 90. After the end was taken back, 40 and 50 replace 90 and 40, so the best is 50.
        // The 95 then changes nothing.
        foreach ((bool isTakenBack, int points, int best) in ((bool, int, int)[])[(false, 20, 90), (true, 40, 50), (false, 95, 50)])
        {
            // A match of bots adds nothing, not even its 99, and must not push the last match of
            // people out of memory either.
            End(Begin(bots: true), 99, 98);
            if (isTakenBack) LocalStats.TakeEndBack();
            game.LoadFromString(save);
            End(game.GameManager!, points, 50);
            IsCounted(3, best);
        }
        // This match adds two results and becomes the last one. The older save is no longer
        // recognised after that, so its end adds two more: 3 + 2 + 2 = 7.
        End(Begin(), 70, 30);
        game.LoadFromString(save);
        End(game.GameManager!, 60, 20);
        IsCounted(7, 70);   // by now the old result has stood for a whole match

        // The cut leaves broken JSON. What is read then is the state before the last end, with 7 -
        // 2 = 5 results.
        Prefs.SetText("LocalStats", Prefs.GetText("LocalStats")[..500]);
        IsCounted(5, 70);   // only the last match is gone
    }

    [Fact]
    public void Older_records_are_read_and_damaged_ones_kept_aside()
    {
        // 35 entries are seven factions with five mats each, so the last one belongs at [6][4],
        // and [6][5] stays empty. Each entry is itself a JSON text, hence the escaped quotation
        // marks.
        string factions = string.Join(',', Enumerable.Repeat("\"{\\\"GamesAmount\\\":2}\"", 35));
        // The blank at the end keeps the last quotation mark of the JSON apart from those that
        // close the literal. An Id that is a number cannot be a Guid and is read as the empty one.
        string old = """{"Id":7,"Name":"Anna","ELO":1200,"ELOListString":"[1,2]","GamesListString":"[3,4]" """
            + $$""","PlayerFactionStatsString":[{{factions}}]}""";
        PlayerStats read = PlayerStats.FromJson(old);
        Assert.Equal((Guid.Empty, "Anna", 1200), (read.Id, read.Name, read.ELO));
        Assert.Equal((2, 0, 9),
            (read.FactionStats[6][4].Normal.GamesAmount, read.FactionStats[6][5].Normal.GamesAmount, read.FactionStats[0][0].Normal.TotalStars.Length));

        // "{}" is valid JSON but no record, and is treated like the others: a new record begins,
        // and the text is kept under a second key.
        foreach (string damaged in (string[])["not json", "[]", "{}"])
        {
            Prefs.SetText("LocalStats", damaged);
            Assert.Equal([0], LocalStats.GetLocalPlayerStats().GamesList);
            Assert.Equal(damaged, Prefs.GetText("LocalStatsUnreadable"));
        }
    }

    [Fact]
    public void The_page_counts_only_what_is_chosen()
    {
        Player player = Play(3, 47, 1);
        app.Load(SceneController.SCENE_MENU_NAME);
        app.Frame();
        app.Click("Entries/Play");
        app.Click("PlayLocal/Statistics");
        app.Run(0.5f);
        Assert.Equal("47", app.TextOf("Numbers/Best/Value"));
        Assert.Equal("1", app.TextOf("Bars/MechValue"));
        string emblem = $"Choices/{player.matFaction.faction}";
        // The first click takes the faction of the one match out of the count, which leaves 0
        // games, and the second brings it back.
        app.Click(emblem);
        Assert.Equal("0", app.TextOf("Numbers/Games/Value"));
        app.Click(emblem);
        app.Click("StatisticsPage/Sheet/Tabs/Places");
        Assert.Equal(("1", "0"), (app.TextOf("Room/Place1/Value"), app.TextOf("Room/Place2/Value")));
        Assert.Equal(("1", "0"), (app.TextOf("Players3/Bars/#1Value"), app.TextOf("Players2/Bars/#1Value")));
        foreach (string tab in (string[])["Combat", "Others"]) app.Click("StatisticsPage/Sheet/Tabs/" + tab);
        Assert.Equal("11", app.TextOf("Numbers/Distance/Value"));
    }

    [Fact]
    public void An_online_record_also_has_a_rating_and_kinds_of_games()
    {
        Player player = Play(3, 47, 1);
        PlayerStats online = new() { Name = "Anna", ELO = 1207, RankingPosition = 4, ELOList = [1000, 1100, 1207], GamesList = [0, 1, 2] };
        PlayerFactionStats games = online.FactionStats[(int)player.matFaction.faction][(int)player.matPlayer.matType];
        games.Normal.Add(player, 40, 2, 3);
        // 25 hours and 7 seconds are shown as one day, one hour and 7 seconds.
        games.Normal.Add(new TimeSpan(25, 0, 7));
        // It has neither a score nor battles that would count.
        games.Ranked.AddLeft();
        games.Ranked.Add(player, 61, 1, 3);
        StatisticsPage page = new Template<StatisticsPage>(static parent => StatisticsPage.Make(parent)).Make(Skin.Canvas("Canvas", 0));
        page.ShowStats(online, Analytics.Screens.lobby);
        app.Run(0.5f);
        Assert.Equal(("1207", "4", "1.01:00:07", "Anna"),
            (app.TextOf("Numbers/Rating/Value"), app.TextOf("Numbers/RankingPlace/Value"), app.TextOf("Numbers/TimePlayed/Value"), app.TextOf("Sheet/Player")));
        // 1207 rounded up, and five even steps down to what lies below the first rating.
        Assert.Equal(("985", "1210"), (app.TextOf("Chart/Tick0"), app.TextOf("Chart/Tick5")));
        // Columns count from 0, but the label counts games from 1: the second entry, game 1 with
        // 1100, reads "(2, 1100)".
        app.Click("Chart/Column1");
        Assert.Equal("(2, 1100)", app.TextOf("Told/Pill/Text"));

        app.Click("Tabs/Combat");
        // Two battles from each of the two finished games make 4. The game that was left is not
        // part of the division, or 4 / 3 would be shown.
        Assert.Equal(("4", "2"), (app.TextOf("Numbers/BattlesFought/Value"), app.TextOf("Numbers/BattlesPerGame/Value")));
        app.Click("Tabs/Score");
        // Here the game that was left does count as a game, 1 + 2 = 3, but not for the average:
        // (40 + 61) / 2 is shown as 50.
        Assert.Equal(("3", "50", "61"), (app.TextOf("Numbers/Games/Value"), app.TextOf("Numbers/Average/Value"), app.TextOf("Numbers/Best/Value")));
        app.Click("Kind/Normal");
        Assert.Equal(("1", "40"), (app.TextOf("Numbers/Games/Value"), app.TextOf("Numbers/Best/Value")));
        page.HideStats();
        PlayerStats ofDevice = LocalStats.GetLocalPlayerStats();
        ofDevice.Name = "Ben";
        LocalStats.SetLocalPlayerStats(ofDevice);
        // Switching the page on without ShowStats brings up the record of the device, with the
        // name stored just now. It has no kinds to choose between, so that filter is hidden.
        page.Object.SetActive(true);
        Assert.Equal(("47", "Ben"), (app.TextOf("Numbers/Best/Value"), app.TextOf("Sheet/Player")));
        Assert.False(page.Object.Find("Sheet/Filter/Kind")!.ActiveSelf);
    }

    [Fact]
    public void A_beginner_has_a_chart_with_his_first_rating()
    {
        StatisticsPage page = new Template<StatisticsPage>(static parent => StatisticsPage.Make(parent)).Make(Skin.Canvas("Canvas", 0));
        // With a single rating the smallest and the largest value are the same, and the chart
        // still needs a range and a column that can be clicked.
        page.ShowStats(new() { ELOList = [1000], GamesList = [0] }, Analytics.Screens.lobby);
        app.Run(0.5f);
        app.Click("Chart/Column0");
        Assert.Equal("(1, 1000)", app.TextOf("Told/Pill/Text"));
    }

    [Fact]
    public void A_chart_fits_the_low_page_of_a_phone()
    {
        using var phone = new TestApp(phone: true);
        Display.Size = new(2400, 1080);
        StatisticsPage page =
            new Template<StatisticsPage>(static parent => StatisticsPage.Make(parent)).Make(PlatformCanvasScaler.FitToPhone(Skin.Canvas("Canvas", 0)));
        page.ShowStats(new(), Analytics.Screens.lobby);
        // The page is left on another tab on purpose. The next record must not open there, or the
        // rating chart looked for below would be missing.
        phone.Click("Tabs/Combat");
        page.HideStats();
        page.ShowStats(new() { ELOList = [1000, 1100], GamesList = [0, 1] }, Analytics.Screens.lobby);   // of somebody else: it begins with the overview
        phone.Run(0.5f);
        Assert.True(TestApp.IsOnScreen(TestApp.CentreOf(phone.Find("Chart/Tick0"))));
    }

    /// <summary>
    /// The ticks include the 0, so the steps are one fewer: 7 gets 0 to 8 in four steps of 2, and
    /// 23 gets 0 to 25 in five of 5. With nothing to show the axis still reaches 1, so its height
    /// is never 0.
    /// </summary>
    [Theory]
    [InlineData(0, 1, 2)]
    [InlineData(5, 5, 6)]
    [InlineData(7, 8, 5)]
    [InlineData(23, 25, 6)]
    [InlineData(25, 25, 6)]
    public void Charts_end_at_even_numbers(int largest, int top, int ticks) => Assert.Equal(new ChartAxis(top, ticks), ChartAxis.For(largest));
}
