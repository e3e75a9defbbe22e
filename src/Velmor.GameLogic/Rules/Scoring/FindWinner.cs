/*
 * Turns the end state of a match into a ranking. CalculateStats has CalculatePoints build one
 * record per player, then sorts the records and numbers the places. A record's points come from
 * counts of stars, territories and resources, weighed by popularity through PopularityTrack, plus
 * coins and the structure bonus. Two factions score by rules of their own: Raruda through extra
 * territories, Dezevez through coins added to the total.
 */
namespace Velmor.GameLogic;

/// <summary>Counts the final scores and orders the players by them.</summary>
public class FindWinner
{
    const int ExtraTerritoriesOfFactory = 2;
    const int PlayersForEncounterCoins = 6;
    const int CoinsPerEncounter = 3;

    public List<PlayerEndGameStats> playerStats = [];

    readonly GameManager gameManager;

    public FindWinner(GameManager gameManager) => this.gameManager = gameManager;

    public List<PlayerEndGameStats> CalculateStats()
    {
        playerStats.AddRange(gameManager.players.Select(CalculatePoints));
        // A later key matters only while the earlier ones are equal: at 70 points each, more units
        // win, and power decides only if the units are equal too. The sort is stable, so a full
        // tie keeps the order of gameManager.players.
        playerStats =
        [
            .. playerStats
                .OrderByDescending(stats => stats.totalPoints)
                .ThenByDescending(stats => stats.units)
                .ThenByDescending(stats => stats.player!.Power)
                .ThenByDescending(stats => stats.player!.Popularity)
                .ThenByDescending(stats => stats.resources)
                .ThenByDescending(stats => stats.territories)
                .ThenByDescending(stats => stats.starPoints),
        ];
        // Places follow the index, so even fully tied players get different places.
        for (var i = 0; i < playerStats.Count; i++)
            playerStats[i].place = i + 1;
        return playerStats;
    }

    public PlayerEndGameStats CalculatePoints(Player player)
    {
        var popularity = player.Popularity;
        var resources = player.Resources(true).Sum(resource => resource.Value);
        var territories = CountTerritories(player);
        var stats = new PlayerEndGameStats(gameManager.IsRanked)
        {
            player = player,
            name = player.Name,
            faction = (int)player.matFaction.faction,
            units = player.GetAllUnits().Count + player.matPlayer.buildings.Count,
            resources = resources,
            resourcePoints = PopularityTrack.ResourceBonus(resources, popularity),
            starPoints = PopularityTrack.StarBonus(player.GetNumberOfStars(), popularity),
            territories = territories,
            territoryPoints = PopularityTrack.TerritoryBonus(territories, popularity),
            structurePoints = gameManager.StructureBonus?.CalculateBonus(player) ?? 0,
            coinPoints = player.Coins,
        };
        // The Dezevez coins enter only the total and have no field of their own, so the listed
        // parts can add up to less: four such hexes in a match of six add 12.
        stats.totalPoints = stats.structurePoints + stats.coinPoints + stats.resourcePoints + stats.starPoints + stats.territoryPoints
            + CalculateDezevezBonusPoints(player, gameManager.PlayerCount);
        return stats;
    }

    /// <summary>Each flag makes its hex count twice, except next to the capital.</summary>
    public int CalculateRarudaBonusPoints(Player? player)
    {
        // A null player, another faction or a mat without tokens gives 0, so CountTerritories can
        // call this for any player.
        if (player?.matFaction is not { faction: Faction.Raruda, FactionTokens: { } flags })
            return 0;
        return flags.GetPlacedTokens().Count(flag => flag.Position is { } hex && hex.Owner == player && !IsNextToRarudaCapital(hex));
    }

    /// <summary>In a match of six or more, controlled encounter hexes pay coins.</summary>
    public int CalculateDezevezBonusPoints(Player? player, int numberOfPlayers)
    {
        if (player?.matFaction.faction != Faction.Dezevez || numberOfPlayers < PlayersForEncounterCoins)
            return 0;
        return player.OwnedFields(false).Count(hex => hex.hasEncounter) * CoinsPerEncounter;
    }

    /// <summary>The hexes that only a trap holds; the score has them among the territories.</summary>
    public int CalculateDovidaBonusPoints(Player? player)
        => player?.matFaction.faction == Faction.Dovida ? player.FieldsHeldByTraps().Count() : 0;

    int CountTerritories(Player player)
    {
        // Starts from the extra count of the flags. With two counting flags and six owned hexes,
        // among them a capital and the factory, the result is 2 + 4 + 3 = 9.
        var territories = CalculateRarudaBonusPoints(player);
        foreach (var hex in player.OwnedFields(true))
        {
            if (hex.hexType == HexType.capital)
                continue;
            territories += hex.hexType == HexType.factory ? 1 + ExtraTerritoriesOfFactory : 1;
        }
        return territories;
    }

    /// <summary>
    /// Fixed board coordinates: just (1,1) and (2,1) match, so this depends on the layout of the
    /// map.
    /// </summary>
    static bool IsNextToRarudaCapital(GameHex hex) => hex is { posX: 1 or 2, posY: 1 };
}
