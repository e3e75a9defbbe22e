/*
 * Decides whether the player's objective is met, by reading the present state of the player, the
 * mats and the board. CheckCondition first wants the card to be open and no choice of a factory
 * card to be due, and only then looks up the rule for the card's number; an unknown number is
 * never met. The helpers below only read and keep nothing between calls, so each check sees the
 * match as it stands. SetPlayer must have run before an open card is checked.
 */
namespace Velmor.GameLogic;

/// <summary>What the player has to bring about for each objective.</summary>
public partial class ObjectiveCard
{
    /// <summary>
    /// Objective 26 wants a worker on each of these five. As a worker stands on one hex at a time,
    /// that takes at least five workers.
    /// </summary>
    static readonly HexType[] Terrains = [HexType.mountain, HexType.forest, HexType.farm, HexType.tundra, HexType.village];

    bool HasFactoryCard => player.matPlayer.HasFactoryCard;
    int Workers => player.matPlayer.workers.Count;
    int Mechs => player.matFaction.mechs.Count;
    int Structures => player.matPlayer.buildings.Count;
    GameBoard Board => gameManager.gameBoard;

    /// <summary>Whether the player may complete the objective now.</summary>
    public bool CheckCondition() => status == ObjectiveStatus.Open && !IsPlayerCharacterInFactoryButNotObtainedFactoryCard() && cardId switch
    {
        1 => IsControllingTerriories(HexType.mountain, 3),
        2 => IsControllingTunels(3),
        3 => IsControllingTerriories(HexType.farm, 3),
        4 => IsControllingTerriories(HexType.tundra, 3),
        5 => IsControllingTerriories(HexType.factory, 1) && IsPlayerStrongest(),
        6 => player.wonBattle && player.Power >= 7,
        7 => HasFactoryCard && Mechs >= 1 && Workers < 4,
        8 => player.Coins <= 2 && Workers >= 4 && player.Popularity >= 7,
        9 => IsControllingTerritoryWithResources(9),
        10 => IsControllingTerriories(HexType.forest, 3),
        11 => IsControllingTerriories(HexType.village, 3),
        12 => player.Coins >= 20,
        13 => IsControllingTerritoryWithTokens(6),
        14 => HasEachOfResourceType() && Mechs >= 1 && Structures >= 1 && AmountOfRecruits() >= 1 && player.matPlayer.UpgradesDone >= 1,
        15 => AmountOfRecruits() == Workers,
        16 => CharacterLeadsSmallConvoy(5),
        17 => !HasFactoryCard && IsControllingSurroundingHexTerritories(Board.factory, 2),
        18 => player.Power == 0 && player.Popularity >= 13 && Workers >= 5,
        19 => IsControllingSurroundingTerritories(HexType.lake, 5),
        20 => Structures >= 3 && player.Popularity >= 7 && Mechs == 0,
        21 => player.Resources(false).Values.Any(amount => amount >= 9),
        22 => HasFactoryCard && player.matPlayer.UpgradesDone == 0,
        23 => player.GetCombatCardsCount() >= 8 && player.GetNumberOfStars(StarType.Combat) >= 1,
        24 => Board.factory.GetNeighboursAll().Any(hex => IsControllingTerritoryWithUnits(hex, player.matPlayer.workers, 5)),
        25 => player.Popularity <= 3 && player.Power >= 13 && Mechs >= 2,
        26 => Terrains.All(terrain => IsControllingTerritory(terrain, player.matPlayer.workers)),
        27 => Structures >= 3 && !HasStructureNextToHomeBase(),
        28 => IsControllingSurroundingHexTerritories(Board.hexMap[0, 3], 2),
        _ => false,
    };

    /// <summary>The choice of a factory card comes first.</summary>
    bool IsPlayerCharacterInFactoryButNotObtainedFactoryCard()
        => player.character.position?.hexType == HexType.factory && !HasFactoryCard;

    /// <summary>
    /// Counts hexes, whatever stands on them: three farms meet objective 3, two do not.
    /// </summary>
    bool IsControllingTerriories(HexType type, int amount) => player.OwnedFields(false).Count(hex => hex.hexType == type) >= amount;

    bool IsControllingTunels(int amount) => player.OwnedFields(false).Count(hex => hex.hasTunnel) >= amount;

    /// <summary>
    /// Asks only where the units stand, not who owns the hex. Units without a position do not
    /// count.
    /// </summary>
    static bool IsControllingTerritory(HexType type, IEnumerable<Unit> units) => units.Any(unit => unit.position?.hexType == type);

    /// <summary>
    /// A tie is enough: with 9 power against 9 and 4 the player passes.
    /// </summary>
    bool IsPlayerStrongest() => gameManager.GetPlayers().All(other => other.Power <= player.Power);

    /// <summary>
    /// One hex has to meet both demands. A stock of 9 fails if one of the goods is missing there,
    /// and stocks on different hexes are not added up.
    /// </summary>
    bool IsControllingTerritoryWithResources(int amount)
        => player.OwnedFields(false).Any(hex => HasEachOfResourceTypeOnHex(hex) && hex.GetResourceCount() >= amount);

    static bool HasEachOfResourceTypeOnHex(GameHex hex) => GameBoard.Goods.All(type => hex.resources[type] > 0);

    /// <summary>
    /// Unlike the check for a single hex, this takes the player's resources together, wherever they
    /// lie.
    /// </summary>
    bool HasEachOfResourceType()
    {
        var resources = player.Resources(false);
        return GameBoard.Goods.All(type => resources[type] > 0);
    }

    /// <summary>
    /// Recruits are counted by the one-time bonuses that are marked as taken.
    /// </summary>
    int AmountOfRecruits() => player.matFaction.OneTimeBonuses.Values.Count(taken => taken);

    /// <summary>
    /// Units and structures count as one piece each, so five units and a structure on one hex make
    /// 6. Pieces off the board have no position and are dropped before the hexes become the keys of
    /// the count.
    /// </summary>
    bool IsControllingTerritoryWithTokens(int amount)
        => player.GetAllUnits().Select(unit => unit.position)
            .Concat(player.matPlayer.buildings.Select(building => building.position))
            .Where(hex => hex != null)
            .CountBy(hex => hex!)
            .Any(pieces => pieces.Value >= amount);

    /// <summary>
    /// The units must share this one hex. Objective 24 tries each neighbour of the factory in turn,
    /// so three workers on one and two on another do not meet it.
    /// </summary>
    static bool IsControllingTerritoryWithUnits(GameHex hex, IEnumerable<Unit> units, int amount)
        => units.Count(unit => unit.StandsOn(hex)) >= amount;

    /// <summary>The character stands with one mech, one worker and a stock of resources on a hex of its own.</summary>
    bool CharacterLeadsSmallConvoy(int resources)
        => player.character.position is { } hex
        && hex.Owner == player
        && player.matFaction.mechs.Count(mech => mech.StandsOn(hex)) == 1
        && player.matPlayer.workers.Count(worker => worker.StandsOn(hex)) == 1
        && hex.GetResourceCount() >= resources;

    /// <summary>
    /// The hex in the middle need not belong to the player. Capitals next to it are left out, even
    /// if the player controls them.
    /// </summary>
    int NumberOfSurroundingTerritories(GameHex hex)
    {
        var controlled = player.OwnedFields(false);
        return hex.GetNeighboursAll().Count(neighbour => neighbour.hexType != HexType.capital && controlled.Contains(neighbour));
    }

    /// <summary>
    /// A single hex of the type must have enough controlled neighbours: three at one lake and two
    /// at another do not make the 5 of objective 19.
    /// </summary>
    bool IsControllingSurroundingTerritories(HexType type, int amount)
        => Board.hexMap.Cast<GameHex>().Any(hex => hex.hexType == type && IsControllingSurroundingHexTerritories(hex, amount));

    bool IsControllingSurroundingHexTerritories(GameHex hex, int amount) => NumberOfSurroundingTerritories(hex) >= amount;

    /// <summary>
    /// Looks at the neighbours of the base of the player's own faction. Structures not yet built
    /// have no position and are ignored, so objective 27 needs its count of three as a separate
    /// condition.
    /// </summary>
    bool HasStructureNextToHomeBase()
    {
        var surroundings = Board.bases[player.matFaction.faction].GetNeighboursAll();
        return player.matPlayer.buildings.Exists(building => building.position is { } hex && surroundings.Contains(hex));
    }
}
