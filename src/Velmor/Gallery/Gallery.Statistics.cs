/*
 * Shows the statistics page and the results of one player with invented records. ShowStatistics
 * and ShowPlayerStats read the shared detail text to choose between Beginner, Veteran and, on the
 * page, this device. Veteran sets up 140 matches, writes chance results into one player of each
 * and adds them both to the totals and, through Finished, to the history. The random numbers come
 * from fixed seeds, so the same record appears each time.
 */
using Velmor.Analytics;
using Velmor.Multiplayer;
using Velmor.Multiplayer.Data;

namespace Velmor;

public static partial class Gallery
{
    static void AddStatistics()
    {
        foreach (string tab in (string[])["Overview", "Score", "Places", "Combat", "Others"]) Add("Statistics" + tab, canvas => ShowStatistics(canvas, tab));
        Add("PlayerResults", ShowPlayerStats);
    }

    /// <summary>The online record of somebody with many games; behind a colon stands who: "nobody" has none, "device" is this device.</summary>
    static void ShowStatistics(SceneObject canvas, string tab)
    {
        StatisticsPage page = new Template<StatisticsPage>(static parent => StatisticsPage.Make(parent)).Make(PlatformCanvasScaler.FitToPhone(canvas));
        // For the device no record is passed: the page is only switched on. In the other cases
        // ShowStats is given the record and the lobby as a screen.
        if (detail == "device") page.Object.SetActive(true);
        else page.ShowStats(detail == "nobody" ? Beginner() : Veteran(), Screens.lobby);
        // The tab is chosen last, once the page has its content.
        page.Object.Get<Page>()!.Sheet.Find("Tabs/" + tab)!.Get<Toggle>()!.IsOn = true;
    }

    /// <summary>One player's results over the lobby, with a game opened.</summary>
    static void ShowPlayerStats(SceneObject canvas)
    {
        PlayerStatsScreen screen = new Template<PlayerStatsScreen>(PlayerStatsScreen.Make).Make(PlatformCanvasScaler.FitToPhone(canvas));
        screen.Activate(detail == "nobody" ? Beginner() : Veteran(), null!);
        // The games are numbered 0 to 139, so "139" opens the last one made. Another detail is
        // taken as the game's number; "nobody" has no game to scroll to.
        if (detail != "nobody") Tweens.After(0.2f, () => screen.ScrollToRecentGameEntry(detail == "" ? "139" : detail));
    }

    static PlayerStats Beginner() => new() { Name = "Ina", ELO = 1000, Karma = 50, RankingPosition = 65, ELOList = [1000], GamesList = [0] };

    /// <summary>Some hundred results, made up of what matches begin with.</summary>
    static PlayerStats Veteran()
    {
        // All results draw on this one sequence, so adding, removing or moving a call to
        // chance.Next changes each later number.
        var chance = new Random(4);
        PlayerStats stats = new() { Name = "Dunja Kovačević", ELO = 1314, Karma = 84, RankingPosition = 27, RankedGames = 63 };
        List<GameHistoryEntry> history = [];
        for (int i = 0; i < 140; i++)
        {
            // The table size runs from 2 to 7 and starts over after six games: i = 5 gives 7
            // players, i = 6 gives 2 again. Next stays below its argument, so the place lies
            // between 1 and the number of players.
            int players = 2 + i % 6, place = 1 + chance.Next(players);
            GameManager match = BotMatch.SetUp(players, seed: i);
            Player player = match.players[0];
            (player.CombatWon, player.CombatLost) = (chance.Next(4), chance.Next(3));
            (player.CombatPowerSpent, player.CombatMaxPowerUsed) = (chance.Next(18), chance.Next(15));
            (player.DistanceTravelled, player.CombatWorkersChased) = (chance.Next(30), chance.Next(4));
            foreach (StarType star in Enum.GetValues<StarType>()) player.stars[star] = chance.Next(2);
            // Each game counts towards the faction and mat that the set-up match dealt to the
            // first player.
            PlayerFactionStats part = stats.FactionStats[(int)player.matFaction.faction][(int)player.matPlayer.matType];
            // Each third game is ranked. Finished uses the same rule for the history, so the two
            // must be changed together.
            GameTotals totals = i % 3 == 0 ? part.Ranked : part.Normal;
            // The score lies between 35 and 94, as Next(60) gives 0 to 59.
            totals.Add(player, 35 + chance.Next(60), place, players);
            totals.TotalMills += chance.Next(2);
            totals.TotalMines++;
            totals.TotalArmories += chance.Next(2);
            // Worked out from left to right: i % 3 gives 0, 1 or 2, and halving it leaves 0, 0 or
            // 1, so each third game adds a monument.
            totals.TotalMonuments += i % 3 / 2;
            totals.TotalFood += chance.Next(5);
            totals.TotalMetal += chance.Next(4);
            totals.TotalWood += chance.Next(3);
            totals.TotalOil += chance.Next(5);
            totals.Add(TimeSpan.FromMinutes(15 + chance.Next(50)));
            history.Add(Finished(match, player, place, i));
        }
        stats.ELOList = [1200, 1212, 1225, 1208, 1219, 1231, 1226, 1240, 1262, 1251, 1243, 1257, 1270, 1284, 1265, 1279, 1290, 1302, 1296, 1314];
        // As many numbers as there are ratings: 20 of them from 44 to 63, which ends at the 63
        // ranked games above, as the ratings end at the ELO of 1314.
        stats.GamesList = [.. Enumerable.Range(44, stats.ELOList.Count)];
        stats.SetGamesHistory(history);
        return stats;
    }

    static GameHistoryEntry Finished(GameManager match, Player player, int place, int number)
    {
        string[] names = ["Bartłomiej Wiśniewski", "Ирина Волкова", "Anna", "Bot 2 Hard", "Tom", "Mei"];
        int next = 0;
        // The player is left out here because the row of his place is reserved for him. At most
        // six others remain, and names holds just six.
        List<Player> others = [.. match.players.Where(other => other != player)];
        List<string> lines = [.. Enumerable.Range(1, match.players.Count).Select(at =>
        {
            // The counter moves on only in rows of the others, so each appears once and names[next
            // - 1] is the name of the one just taken.
            Player shown = at == place ? player : others[next++];
            // Figures fall with the place, and the fifth field takes what is missing from the
            // total. First place: 86 - 12 - 23 - 22 - 4 = 25; seventh: 32 - 12 - 5 - 10 - 4 = 1,
            // so it stays above zero for up to seven players.
            int total = 95 - 9 * at, stars = 26 - 3 * at, hexes = 24 - 2 * at;
            string name = shown == player ? "Dunja Kovačević" : names[next - 1];
            return $"{(int)shown.matFaction.faction} 12 {stars} {hexes} {total - 12 - stars - hexes - 4} 4 {total} 1200 1212 {name} {18 - 2 * at}";
        })];
        bool isOverDays = number % 4 == 1;
        // Points uses the same formula as the total in the player's own row, so the entry and its
        // line agree: place 2 gives 77 in both.
        return new()
        {
            GameId = $"{number}", Faction = (int)player.matFaction.faction, PlayerMat = (int)player.matPlayer.matType, Place = place, Points = 95 - 9 * place,
            Asynchronous = isOverDays, Ranked = number % 3 == 0, DVF = match.players.Count > 5, Leaver = number % 11 == 6, PlayersStats = lines,
            UsedTime = isOverDays ? 50_400 : 1500, PlayerClock = isOverDays ? 259_200 : 2700,
        };
    }
}
