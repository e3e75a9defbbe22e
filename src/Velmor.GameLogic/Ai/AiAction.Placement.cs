/*
 * Chooses the hexes for a bot's mechs and structures, working from where its workers stand and
 * changing nothing on the board. FindDeployHex takes the hex the strategic analysis prefers if
 * that still holds, and otherwise ranks the workers' hexes by a score chosen from faction and mat.
 * FindBuildingSite tries a site special to the faction first and falls back on a general search.
 * Either search gives null when no hex qualifies, so a caller has to be ready for that.
 */
namespace Velmor.GameLogic;

/// <summary>Where a bot puts its mechs and structures.</summary>
public partial class AiAction
{
    /// <summary>
    /// Far below what an ordinary hex scores: with 100 points off per mech, it would take about a
    /// hundred mechs on one hex to sink this low.
    /// </summary>
    const int Never = -10000;

    /// <summary>
    /// Gives null when there is no valid preferred hex and each worker is off the board, at home or
    /// on a lake.
    /// </summary>
    static GameHex? FindDeployHex(AiPlayer player)
    {
        var owner = player.player;
        // The analysis may name a hex that has since changed hands or lost its workers, so both
        // are tested again here.
        if (player.strategicAnalysis.preferredDeployPosition is { } preferred && preferred.Owner == owner && preferred.GetOwnerWorkers().Count > 0)
            return preferred;
        // OfType drops workers without a position. A hex with several workers appears several
        // times, which does no harm because its score stays the same.
        var sites = owner.matPlayer.workers.Select(worker => worker.position).OfType<GameHex>()
            .Where(hex => hex.hexType is not (HexType.capital or HexType.lake));
        // MaxBy keeps the first of equal scores, so ties go to the worker who comes earlier in the
        // list.
        return DeployScore(owner) is { } score ? sites.MaxBy(score) : sites.FirstOrDefault();
    }

    /// <summary>How this bot compares the hexes for a mech; none when the first worker's hex is good enough.</summary>
    static Func<GameHex, int>? DeployScore(Player player)
    {
        // Arms guarded by this fall through to null at lower difficulties, which means the first
        // worker's hex.
        var isHard = player.aiDifficulty == AIDifficulty.Hard;
        return (player.matFaction.faction, player.matPlayer.matType) switch
        {
            (Faction.Rovuzu, _) => MechDeployPriorityV1,
            (Faction.Dezevez, PlayerMatType.Industrial or PlayerMatType.Patriotic or PlayerMatType.Agricultural) => MechDeployPriorityV3,
            (Faction.Dezevez, PlayerMatType.Mechanical) => isHard ? MechDeployPriorityV4 : MechDeployPriorityV2,
            (Faction.Varuza, _) => MechDeployPriorityV3,
            (Faction.Vuveve, PlayerMatType.Industrial) => MechDeployPriorityV4,
            (Faction.Vuveve, PlayerMatType.Engineering or PlayerMatType.Patriotic or PlayerMatType.Mechanical) => MechDeployPriorityV3,
            (Faction.Vuveve, PlayerMatType.Agricultural) => MechDeployPriorityV2,
            (Faction.Raruda, PlayerMatType.Industrial or PlayerMatType.Engineering or PlayerMatType.Mechanical or PlayerMatType.Militant
                or PlayerMatType.Innovative) when isHard => MechDeployPriorityV4,
            (Faction.Dovida, PlayerMatType.Industrial or PlayerMatType.Engineering or PlayerMatType.Militant
                or PlayerMatType.Innovative) when isHard => MechDeployPriorityV4,
            _ => null,
        };
    }

    /// <summary>Many workers, but rather where no mech stands yet.</summary>
    public static int MechDeployPriorityV1(GameHex hex)
        => hex.hexType == HexType.capital ? -1 : hex.GetOwnerWorkers().Count + (hex.GetOwnerMechs().Count == 0 ? 10 : 0);

    /// <summary>Many workers, and where a mech stands already.</summary>
    public static int MechDeployPriorityV2(GameHex hex)
        => hex.hexType == HexType.capital ? Never : 10 * hex.GetOwnerWorkers().Count - (hex.GetOwnerMechs().Count == 0 ? 100 : 0);

    /// <summary>Many workers without protection.</summary>
    public static int MechDeployPriorityV3(GameHex hex) => ScoreUnprotected(hex, 50);

    /// <summary>Many workers without a mech; the character hardly counts.</summary>
    public static int MechDeployPriorityV4(GameHex hex) => ScoreUnprotected(hex, 5);

    /// <summary>
    /// Three workers beside the character score 30 - 50 = -20 with weight 50, but 30 - 5 = 25 with
    /// weight 5. A lone worker elsewhere scores 10, so the first weight picks the lone worker and
    /// the second the group. One mech outweighs ten workers.
    /// </summary>
    static int ScoreUnprotected(GameHex hex, int weightOfCharacter) => hex.hexType == HexType.capital ? Never
        : 10 * hex.GetOwnerWorkers().Count - (hex.HasOwnerCharacter() ? weightOfCharacter : 0) - 100 * hex.GetOwnerMechs().Count;

    static GameHex? FindBuildingSite(Player player, BuildingType structure)
    {
        // A special search that finds nothing does not end the matter; control goes on to the
        // general one.
        if (player.matFaction.faction == Faction.Dezevez && structure == BuildingType.Mine && FindMineSite(player) is { } mine)
            return mine;
        if (structure == BuildingType.Mill && FindMillSite(player) is { } mill)
            return mill;
        return FindAnyBuildingSite(player);
    }

    /// <summary>Bots do not build at the factory, although the rules allow it.</summary>
    internal static GameHex? FindAnyBuildingSite(Player player)
        => LastWorkerSite(player, HexType.mountain, HexType.forest, HexType.farm, HexType.tundra, HexType.village);

    static GameHex? FindMineSite(Player player)
    {
        // The hex between the capital and the rest of the board.
        var gateway = player.gameManager.gameBoard.hexMap[1, 4];
        // GetOwnerWorkers counts the workers of whoever controls the hex, so the owner has to be
        // compared as well.
        if (IsFreeSite(gateway) && gateway.Owner == player)
            return gateway;
        // Second choice is the character's own hex; a character without a position fails the
        // pattern below and gives null.
        var camp = player.character.position;
        return camp is { hexType: HexType.mountain or HexType.forest or HexType.farm or HexType.tundra or HexType.village } && IsFreeSite(camp) ? camp : null;
    }

    static bool IsFreeSite(GameHex hex) => hex.Building == null && hex.GetOwnerWorkers().Count > 0;

    /// <summary>A mill also produces, so some factions want it on good land.</summary>
    static GameHex? FindMillSite(Player player) => (player.matFaction.faction, player.matPlayer.matType) switch
    {
        (Faction.Vuveve, _) => LastWorkerSite(player, HexType.mountain, HexType.forest, HexType.farm, HexType.tundra),
        (Faction.Dezevez, not PlayerMatType.Mechanical) => LastWorkerSite(player, HexType.mountain, HexType.forest, HexType.farm, HexType.tundra),
        (Faction.Rovuzu, PlayerMatType.Agricultural) => LastWorkerSite(player, HexType.forest),
        (Faction.Varuza, PlayerMatType.Industrial) => LastWorkerSite(player, HexType.farm),
        _ => null,
    };

    /// <summary>
    /// The order of the workers decides, not the order of the terrains: with workers on a forest, a
    /// farm and a second farm, all allowed and free, the second farm is chosen.
    /// </summary>
    static GameHex? LastWorkerSite(Player player, params HexType[] terrains)
        => player.matPlayer.workers.FindLast(worker => worker.position is { Building: null } hex && terrains.Contains(hex.hexType))?.position;
}
