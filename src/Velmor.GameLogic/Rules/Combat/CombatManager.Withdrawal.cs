/*
 * Finds where the loser's units may go and moves them there with the shared retreatMove.
 * SettleLoser withdraws to the first position by itself when nothing is to be chosen; otherwise
 * the choice arrives at WithdrawToPosition. Once no unit is left to withdraw, that method passes
 * the turn on.
 */
namespace Velmor.GameLogic;

// Where the loser's units go.
public partial class CombatManager
{
    /// <summary>The loser's units on the battlefield, without the workers that leave on a mech.</summary>
    public List<Unit> GetUnitsToWithdraw()
        => selectedBattlefield is { } battlefield && GetDefeated() is { } loser
            ? [.. loser.GetAllUnits().Where(unit => unit.StandsOn(battlefield) && unit is not Worker { OnMech: true })]
            : [];

    /// <summary>The loser's capital first, then the free lakes beside the battlefield for those who may sail there.</summary>
    public List<GameHex> GetWithdrawPositions(GameHex battlefield)
    {
        if (GetDefeated() is not { } loser)
            return [];
        // The capital has to stay first, because SettleLoser takes position 0 without asking.
        List<GameHex> positions = [gameManager.gameBoard.bases[loser.matFaction.faction]];
        if (loser.matFaction.HasUnlocked(AbilityPerk.Seaworthy))
        {
            positions.AddRange(battlefield.GetNeighboursAll()
                .Where(hex => hex.hexType == HexType.lake && hex.Enemy == null && (hex.Owner == null || hex.Owner == loser)));
        }
        return positions;
    }

    public List<GameHex> GetWithdrawPositions() => selectedBattlefield == null ? [] : GetWithdrawPositions(selectedBattlefield);

    public bool WithdrawToPosition(List<Unit> unitsToWithdraw, GameHex withdrawPosition)
    {
        if (GetDefeated() is not { } loser || selectedBattlefield is not { } battlefield)
            return false;
        // The move is reused, so it gets its player first and is cleared after it was executed,
        // leaving nothing behind for the next retreat.
        retreatMove.SetPlayer(loser);
        var withdrawn = retreatMove.WithdrawDefeatedPlayer(loser, unitsToWithdraw, withdrawPosition);
        retreatMove.Execute();
        retreatMove.Clear();
        if (gameManager.IsMultiplayer ? loser == gameManager.PlayerOwner : loser.IsHuman)
            OnWithdrawUnits?.Invoke(unitsToWithdraw, battlefield, withdrawPosition);
        // Units may leave in several calls: if two of three go, the loser keeps the turn until the
        // third has left too.
        if (GetUnitsToWithdraw().Count == 0)
        {
            PassOn();
            HandActivityTo(gameManager.PlayerCurrent, loser);
        }
        // Tells whether the move was accepted, not whether the loser is through.
        return withdrawn;
    }

    /// <summary>Workers that ride a mech may follow it onto a lake.</summary>
    public void LoadWorkers(IEnumerable<Worker> workers, Mech mech)
    {
        // Nothing is executed here. A worker that is on a mech afterwards no longer appears in
        // GetUnitsToWithdraw.
        retreatMove.SetPlayer(mech.Owner);
        foreach (var worker in workers)
            retreatMove.LoadWorkerToMech(worker, mech);
    }

    public bool AreDefeatedMechsOnBattlefield() => IsDefeatedOnBattlefield(UnitType.Mech);
    public bool AreDefeatedWorkersOnBattlefield() => IsDefeatedOnBattlefield(UnitType.Worker);
    public bool IsDefeatedCharacterOnBattlefield() => IsDefeatedOnBattlefield(UnitType.Character);

    /// <summary>
    /// Counts workers riding a mech as well, unlike GetUnitsToWithdraw.
    /// </summary>
    bool IsDefeatedOnBattlefield(UnitType unitType)
        => selectedBattlefield is { } battlefield && GetDefeated() is { } loser
            && loser.GetAllUnits().Exists(unit => unit.UnitType == unitType && unit.StandsOn(battlefield));
}
