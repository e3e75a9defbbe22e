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
        Assert.Equal((3, 61, 0), (stats.RankedGames, stats.RankedTopScore, stats.RankedFirstPlaceStreak));
        Assert.Equal([0, 1, 2, 3], stats.GamesList);
        GameTotals all = new();
        foreach (PlayerFactionStats part in stats.FactionStats.SelectMany(row => row)) all.Add(part.Ranked);
        Assert.Equal((3, 50, 61), (all.GamesAmount, (int)Math.Round(all.AverageScore), all.TopScore));
        Assert.Equal((6, 5, 33, 3), (all.CombatWonAmount, all.CombatMaxPowerUsed, all.TotalDistanceTravelled, all.TotalStars[(int)StarType.Mechs]));
        Assert.Equal([2, 0, 0], all.PlacesThreePlayersGames);
        Assert.Equal([0, 1], all.PlacesTwoPlayersGames);
        Assert.True(stats.FactionStats[(int)player.matFaction.faction][(int)player.matPlayer.matType].Ranked.GamesAmount > 0);
        Assert.Contains("\\\"RankedGamesAmount\\\"", Prefs.GetText("LocalStats").Replace("\\u0022", "\\\"", StringComparison.Ordinal));

        for (int i = 0; i < 20; i++) Play(2, 30, 1);
        stats = LocalStats.GetLocalPlayerStats();
        Assert.Equal((21, 21, 23, 20), (stats.GamesList.Count, stats.ELOList.Count, stats.GamesList[^1], stats.RankedFirstPlaceStreak));
    }

    [Fact]
    public void Older_records_are_read_and_damaged_ones_begun_anew()
    {
        string old = $$"""{"Id":7,"Name":"Anna","ELO":1200,"ELOListString":"[1,2]","GamesListString":"[3,4]","PlayerFactionStatsString":[{{string.Join(',', Enumerable.Repeat("\"{\\\"GamesAmount\\\":2}\"", 35))}}]}""";
        PlayerStats read = PlayerStats.FromJson(old);
        Assert.Equal((Guid.Empty, "Anna", 1200), (read.Id, read.Name, read.ELO));
        Assert.Equal((2, 0, 9), (read.FactionStats[6][4].Normal.GamesAmount, read.FactionStats[6][5].Normal.GamesAmount, read.FactionStats[0][0].Normal.TotalStars.Length));

        foreach (string damaged in (string[])["not json", "[]", "{}"])
        {
            Prefs.SetText("LocalStats", damaged);
            Assert.Equal([0], LocalStats.GetLocalPlayerStats().GamesList);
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
        string emblem = $"Filter/{player.matFaction.faction}";
        app.Click(emblem);
        Assert.Equal("0", app.TextOf("Numbers/Games/Value"));
        app.Click(emblem);
        app.Click("StatisticsPage/Sheet/Tabs/Places");
        Assert.Equal("100 %", app.TextOf("Numbers/WonShare/Value"));
        app.Click("Players/Players2");
        Assert.Equal("0", app.TextOf("Bars/1.Value"));
        app.Click("Players/Players3");
        Assert.Equal("1", app.TextOf("Bars/1.Value"));
        foreach (string tab in (string[])["Combat", "Others"]) app.Click("StatisticsPage/Sheet/Tabs/" + tab);
        Assert.Equal("11", app.TextOf("Numbers/Distance/Value"));
    }
}
