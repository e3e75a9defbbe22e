using GameHistoryEntry = Velmor.Multiplayer.Data.GameHistoryEntry;

/// <summary>What the end of a match can bring.</summary>
public static partial class AchievementManager
{
    const int ManyCoins = 100, LowPopularity = 6, SeveralBattles = 3, ManyBattles = 5, FewRounds = 15, ManyTerritories = 13;

    /// <summary>The three hexes beside the factory that have no tunnel and no lake.</summary>
    static readonly (int X, int Y)[] factoryNeighbourhood = [(3, 3), (4, 4), (3, 5)];

    /// <param name="stats">the winner first</param>
    /// <param name="localPlayer">online the player of this device, else the first person at it</param>
    public static void UpdateAchievementsEndgame(List<PlayerEndGameStats> stats, Player? localPlayer) => Guarded(() =>
    {
        if (Match is not { } match || stats is not [{ player: { } winner }, ..]) return;
        bool wonHere = CorrectGameMode(winner) && (match.IsMultiplayer ? winner == localPlayer : winner.IsHuman);
        List<Achievements> gained = [];
        if (wonHere) gained.AddRange(ForWinning(match, stats, winner));
        foreach (Player player in match.IsMultiplayer ? localPlayer == null ? [] : [localPlayer] : match.players)
            if (CorrectGameMode(player)) gained.AddRange(ForStanding(match, stats, player));
        if (wonHere) Guarded(() => gained.AddRange(ForWinningInStyle(match, stats[0], winner)));
        UpdateAchievements(gained);
    });

    static IEnumerable<Achievements> ForWinning(GameManager match, List<PlayerEndGameStats> stats, Player winner)
    {
        yield return Achievements.WinGame;
        if (match.IsMultiplayer) yield return Achievements.WinOnlineGame;
        if (winner.GetNumberOfStars() < GameManager.StarsToEndTheGame && stats.Exists(HasAllStars)) yield return Achievements.WinEnemy6Stars;
        if (stats[0].totalPoints >= ManyCoins) yield return Achievements.Win100Coins;
        if (winner.Popularity <= LowPopularity) yield return Achievements.WinLowPopularity;
        if (winner.CombatWon >= SeveralBattles) yield return Achievements.WinMultipleCombats;
        if (winner.matPlayer.UpgradesDone == 0) yield return Achievements.WinNoUpgrades;
        if (winner.matFaction.mechs.Count == 0) yield return Achievements.WinNoMechs;
        if (winner.matPlayer.buildings.Count == 0) yield return Achievements.WinNoStructures;
        if (winner.matPlayer.RecruitsEnlisted == 0) yield return Achievements.WinNoRecruits;

        static bool HasAllStars(PlayerEndGameStats entry) => entry.player?.GetNumberOfStars() == GameManager.StarsToEndTheGame;
    }

    /// <summary>As much as the record of an online match tells.</summary>
    static IEnumerable<Achievements> ForWinningAway(GameHistoryEntry game) =>
    [
        Achievements.WinGame, Achievements.WinOnlineGame,
        .. game.Points >= ManyCoins ? [Achievements.Win100Coins] : (Achievements[])[],
        .. WithWholeSet(Achievements.WinAsDezevez, game.Faction, Achievements.WinAsEveryFaction),
        .. WithWholeSet(Achievements.WinWithIndustrial, game.PlayerMat, Achievements.WinWithAllMats),
    ];

    /// <summary>For these one need not have won.</summary>
    static IEnumerable<Achievements> ForStanding(GameManager match, List<PlayerEndGameStats> stats, Player player)
    {
        // A home base is no territory.
        if (player.IsHuman && player == Leader(stats, static other => other.OwnedFields(true).Count(static hex => hex.hexType != HexType.capital)))
            yield return Achievements.WinMostTiles;
        if (player.IsHuman && player == Leader(stats, static other => other.Resources(true).Sum(static resource => resource.Value)))
            yield return Achievements.WinMostResources;
        // At one device all people share their awards, so there it is the winner's bonus and anybody's factory that count.
        PlayerEndGameStats? bonus = match.IsMultiplayer ? stats.Find(entry => entry.player == player) : stats[0].player!.IsHuman ? stats[0] : null;
        if (bonus != null && bonus.structurePoints == match.StructureBonus?.structureBonus.HighestBonus()) yield return Achievements.WinHighStructureBonus;
        if (match.gameBoard.factory?.Owner is { } holder && (match.IsMultiplayer ? holder == player : holder.IsHuman))
            yield return Achievements.FactoryInControl;
    }

    static IEnumerable<Achievements> ForWinningInStyle(GameManager match, PlayerEndGameStats first, Player winner)
    {
        foreach (Achievements achievement in WithWholeSet(Achievements.WinAsDezevez, (int)winner.matFaction.faction, Achievements.WinAsEveryFaction))
            yield return achievement;
        foreach (Achievements achievement in WithWholeSet(Achievements.WinWithIndustrial, (int)winner.matPlayer.matType, Achievements.WinWithAllMats))
            yield return achievement;
        if (winner.CombatWon >= ManyBattles) yield return Achievements.WinWith5Battles;
        if (match.TurnCount <= FewRounds) yield return Achievements.WinIn15Turns;
        if (winner.StartedCombatsAsAnAttacker == 0) yield return Achievements.WinWithoutAttacking;
        if (TerritoriesOf(match, first) >= ManyTerritories) yield return Achievements.WinWith13Territories;
        if (Array.TrueForAll(factoryNeighbourhood, place => match.gameBoard.hexMap[place.X, place.Y].Owner == winner))
            yield return Achievements.WinWithFactoryNeighborhood;
    }

    /// <summary>One of seven achievements that follow each other, and the one for having them all.</summary>
    static IEnumerable<Achievements> WithWholeSet(Achievements first, int number, Achievements forAll)
    {
        const int count = 7;
        if (number is < 0 or >= count) yield break;
        yield return first + number;
        if (Enumerable.Range(0, count).All(i => i == number || IsAchievementUnlocked(first + i, false))) yield return forAll;
    }

    /// <summary>The scores that the server of a ranked match sends do not name the territories.</summary>
    static int TerritoriesOf(GameManager match, PlayerEndGameStats entry) =>
        entry.territories > 0 ? entry.territories : new FindWinner(match).CalculatePoints(entry.player!).territories;

    /// <summary>Nobody leads with nothing; among equals the better placed one does.</summary>
    static Player? Leader(List<PlayerEndGameStats> stats, Func<Player, int> count)
    {
        (Player? leader, int most) = (null, 0);
        foreach (PlayerEndGameStats entry in stats)
            if (entry.player is { } player && count(player) is var amount && amount > most) (leader, most) = (player, amount);
        return leader;
    }
}
