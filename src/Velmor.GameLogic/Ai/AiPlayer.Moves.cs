/*
 * Plays a Move action that takes up to two workers off hexes with a structure, and may send the
 * character to an encounter afterwards. MoveWorkersToBuild registers the gain with the move
 * manager, lets BuildingSiteFor choose each target, and then clears the manager before the next
 * action is prepared. The single moves rely on that registration.
 */
using Velmor.GameLogic.Actions;

namespace Velmor.GameLogic;

/// <summary>The move that brings workers to free building sites.</summary>
public partial class AiPlayer
{
    const int MovesOfUpgradedMat = 3;

    void MoveWorkersToBuild()
    {
        var gain = (GainMove)AiTopActions[GainType.Move].GetTopGainAction();
        gameManager.moveManager.SetMoveAction(gain);
        foreach (var worker in WorkersForBuilding.ToList())
            MoveWorkerToBuild(gain, worker);
        // The workers use two moves at the most, so a gain of three leaves one for the character.
        if (IsHard && gain.Amount == MovesOfUpgradedMat && Faction == Faction.Dezevez)
            MoveCharacterToEncounter(gain);
        gameManager.moveManager.Clear();
        gameManager.actionManager.PrepareNextAction();
    }

    IEnumerable<Worker> WorkersForBuilding => player.matPlayer.workers.Take(2);

    /// <summary>A worker beside a structure goes where another one can stand; from a mine it takes the tunnel.</summary>
    public void MoveWorkerToBuild(GainMove gainMove, Worker w)
    {
        if (BuildingSiteFor(w) is { } site)
            Move(w, site, null);
    }

    /// <summary>
    /// Null when the worker stands on no structure or no hex in reach fits; of several sites the
    /// last is taken. Leaving a mine, a hex without a tunnel is refused; leaving another structure,
    /// it is accepted.
    /// </summary>
    GameHex? BuildingSiteFor(Worker worker) => worker.position is { Building: { } structure } hex
        ? hex.GetFieldsAccessible(worker, false).LastOrDefault(target => target is { Building: null, hexType: not HexType.factory } && IsFreeOrOwn(target)
            && (target.hasTunnel || structure.buildingType != BuildingType.Mine))
        : null;

    public void MoveCharacterToEncounter(GainMove gainMove)
    {
        // The character stays put when the analysis holds no range for it.
        if (!strategicAnalysis.moveRangeAll.TryGetValue(player.character, out var range))
            return;
        var encounter = range.Keys.LastOrDefault(hex => hex is { hasEncounter: true, encounterUsed: false } && IsFreeOrOwn(hex));
        if (encounter != null)
            Move(player.character, encounter, kickstarter.HexResources(player.character.position!));
    }

    bool IsFreeOrOwn(GameHex hex) => hex.Owner == null || hex.Owner == player;

    void Move(Unit unit, GameHex target, IReadOnlyDictionary<ResourceType, int>? resources)
    {
        gameManager.moveManager.SelectUnit(unit);
        gameManager.moveManager.MoveSelectedUnit(target, resources, []);
    }
}
