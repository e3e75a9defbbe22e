/*
 * Sums up finished games and counts abandoned ones, so that averages and places can be read
 * without keeping the games. A finished game enters through Add with its player, an abandoned one
 * through AddLeft, and the time of either only through the separate Add for a TimeSpan. Two totals
 * are merged by the Add that takes another GameTotals. GamesFinished is derived from two counters,
 * so averages have to be worked out before those counters move.
 */
using Velmor.GameLogic;

namespace Velmor.Multiplayer.Data;

/// <summary>What many finished games come to. The fields are stored under their names.</summary>
public sealed class GameTotals
{
    /// <summary>
    /// Bounds the merging of places; PlacesOf needs an array for each number in this range.
    /// </summary>
    public const int FewestPlayers = 2, MostPlayers = 7;

    public int GamesAmount, GamesLeft, TopScore;
    /// <summary>
    /// The mean over finished games only; GamesFinished is its weight whenever a game or other
    /// totals are added.
    /// </summary>
    public double AverageScore;
    public int TotalPopularity, TotalPower, TotalCoins;
    public int TotalMills, TotalMines, TotalArmories, TotalMonuments;
    public int TotalMechs, TotalObjectivesDone, TotalDistanceTravelled;
    /// <summary>By <see cref="StarType"/>.</summary>
    public int[] TotalStars = new int[9];
    public int TotalFood, TotalMetal, TotalWood, TotalOil;
    /// <summary>
    /// Adding time keeps minutes and seconds below 60, while the hours grow past 24 and never
    /// become days.
    /// </summary>
    public int TotalHours, TotalMinutes, TotalSeconds;
    public int CombatWonAmount, CombatLostAmount, CombatPowerSpent, CombatMaxPowerUsed, CombatWorkersChased;
    // How often each place was reached, the first one first.
    public int[] PlacesTwoPlayersGames = new int[2], PlacesThreePlayersGames = new int[3], PlacesFourPlayersGames = new int[4],
        PlacesFivePlayersGames = new int[5], PlacesSixPlayersGames = new int[6], PlacesSevenPlayersGames = new int[7];

    /// <summary>All other figures but the time are of these.</summary>
    public int GamesFinished => GamesAmount - GamesLeft;
    public int Battles => CombatWonAmount + CombatLostAmount;
    public TimeSpan PlayTime => new(TotalHours, TotalMinutes, TotalSeconds);

    /// <summary>None for games of one player, or of more than there are seats.</summary>
    public int[] PlacesOf(int players) => players switch
    {
        2 => PlacesTwoPlayersGames,
        3 => PlacesThreePlayersGames,
        4 => PlacesFourPlayersGames,
        5 => PlacesFivePlayersGames,
        6 => PlacesSixPlayersGames,
        7 => PlacesSevenPlayersGames,
        _ => [],
    };

    /// <summary>One more finished game.</summary>
    public void Add(Player player, int points, int place, int players)
    {
        // Has to come before GamesAmount rises, since GamesFinished depends on it. With 3 games at
        // an average of 40, a game of 60 points gives (120 + 60) / 4 = 45.
        AverageScore = (AverageScore * GamesFinished + points) / (GamesFinished + 1);
        GamesAmount++;
        TopScore = Math.Max(TopScore, points);
        // The number of the star type is the index, so a type numbered 9 or more would need a
        // longer TotalStars.
        foreach ((StarType star, int count) in player.stars)
            TotalStars[(int)star] += count;
        foreach (Building building in player.matPlayer.buildings)
            CountBuilding(building.buildingType);
        OrderedDictionary<ResourceType, int> goods = player.Resources(false);
        // A resource that is missing from the dictionary counts as 0.
        TotalFood += goods.GetValueOrDefault(ResourceType.food);
        TotalMetal += goods.GetValueOrDefault(ResourceType.metal);
        TotalWood += goods.GetValueOrDefault(ResourceType.wood);
        TotalOil += goods.GetValueOrDefault(ResourceType.oil);
        CombatWonAmount += player.CombatWon;
        CombatLostAmount += player.CombatLost;
        CombatPowerSpent += player.CombatPowerSpent;
        // A maximum over games, not a sum like the combat figures around it.
        CombatMaxPowerUsed = Math.Max(CombatMaxPowerUsed, player.CombatMaxPowerUsed);
        CombatWorkersChased += player.CombatWorkersChased;
        TotalPopularity += player.Popularity;
        TotalPower += player.Power;
        TotalCoins += player.Coins;
        TotalMechs += player.matFaction.mechs.Count;
        TotalObjectivesDone += player.GetNumberOfStars(StarType.Objective);
        TotalDistanceTravelled += player.DistanceTravelled;
        int[] places = PlacesOf(players);
        // PlacesOf hands out the stored array itself, so the increment lands in the field. Third
        // of four players raises index 2 of the four-player array; a place of 0, or a number of
        // players without an array, counts nowhere.
        if (place > 0 && place <= places.Length)
            places[place - 1]++;
    }

    /// <summary>One more game that he did not play to its end. What a bot did in his place is not his.</summary>
    public void AddLeft()
    {
        // Both counters rise together, so GamesFinished and with it the weight of the average stay
        // as they were.
        GamesAmount++;
        GamesLeft++;
    }

    void CountBuilding(BuildingType type)
    {
        // Types not named here are passed over.
        switch (type)
        {
            case BuildingType.Mine:
                TotalMines++;
                break;
            case BuildingType.Monument:
                TotalMonuments++;
                break;
            case BuildingType.Armory:
                TotalArmories++;
                break;
            case BuildingType.Mill:
                TotalMills++;
                break;
        }
    }

    public void Add(TimeSpan playTime)
    {
        // The sum carries over by itself: 1:50:30 and 0:20:45 make 2:11:15. TotalHours is cut to
        // whole hours, because Hours alone would lose full days; fractions of a second are
        // dropped.
        TimeSpan all = PlayTime + playTime;
        (TotalHours, TotalMinutes, TotalSeconds) = ((int)all.TotalHours, all.Minutes, all.Seconds);
    }

    /// <summary>The games of both together.</summary>
    public void Add(GameTotals other)
    {
        // Weights each average by its finished games, before the counters below change: 50 over 2
        // games and 80 over 1 give 180 / 3 = 60. Without the check, two totals with no finished
        // game would give 0 / 0, which is NaN and would spoil every later average.
        if (GamesFinished + other.GamesFinished > 0)
            AverageScore = (AverageScore * GamesFinished + other.AverageScore * other.GamesFinished) / (GamesFinished + other.GamesFinished);
        GamesAmount += other.GamesAmount;
        GamesLeft += other.GamesLeft;
        TopScore = Math.Max(TopScore, other.TopScore);
        Add(other.PlayTime);
        CombatMaxPowerUsed = Math.Max(CombatMaxPowerUsed, other.CombatMaxPowerUsed);
        TotalPopularity += other.TotalPopularity;
        TotalPower += other.TotalPower;
        TotalCoins += other.TotalCoins;
        TotalMills += other.TotalMills;
        TotalMines += other.TotalMines;
        TotalArmories += other.TotalArmories;
        TotalMonuments += other.TotalMonuments;
        TotalMechs += other.TotalMechs;
        TotalObjectivesDone += other.TotalObjectivesDone;
        TotalDistanceTravelled += other.TotalDistanceTravelled;
        TotalFood += other.TotalFood;
        TotalMetal += other.TotalMetal;
        TotalWood += other.TotalWood;
        TotalOil += other.TotalOil;
        CombatWonAmount += other.CombatWonAmount;
        CombatLostAmount += other.CombatLostAmount;
        CombatPowerSpent += other.CombatPowerSpent;
        CombatWorkersChased += other.CombatWorkersChased;
        Add(TotalStars, other.TotalStars);
        for (int players = FewestPlayers; players <= MostPlayers; players++)
            Add(PlacesOf(players), other.PlacesOf(players));
    }

    /// <summary>Stored lists may be of another length.</summary>
    static void Add(int[] sums, int[] more)
    {
        // Stops at the shorter array, so surplus entries of the other one are dropped and missing
        // ones add nothing.
        for (int i = 0; i < Math.Min(sums.Length, more.Length); i++)
            sums[i] += more[i];
    }
}
