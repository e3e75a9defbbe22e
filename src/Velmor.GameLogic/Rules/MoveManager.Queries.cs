namespace Velmor.GameLogic;

/// <summary>What may still be done, and what the battles of the move lead to.</summary>
public partial class MoveManager
{
    public bool IsPlayerMoving(Player player) => action != null && action.GetPlayer() == player;

    /// <summary>The character, then the workers, then the mechs.</summary>
    public List<Unit> GetUnitsWithMove()
    {
        var units = new List<Unit>();
        if (action?.GetPlayer() is not { } player)
            return units;
        units.Add(player.character);
        units.AddRange(player.matPlayer.workers);
        units.AddRange(player.matFaction.mechs);
        units.RemoveAll(unit => unit.MovesLeft == 0);
        return units;
    }

    public OrderedDictionary<GameHex, GameHex?> GetPossibleMovesForSelectedUnit()
        => selectedUnit == null ? [] : GetPossibleMovesForSelectedUnit(selectedUnit);

    public OrderedDictionary<GameHex, GameHex?> GetPossibleMovesForSelectedUnit(Unit unit)
        => unit.IsOnMap() ? gameManager.gameBoard.MoveRange(unit, unit.MovesLeft) : [];

    public bool CanSelectedUnitMove() => CanUnitMove(selectedUnit);

    /// <summary>The last of the action's moves belongs to the unit that has begun it.</summary>
    public bool CanUnitMove(Unit? unit) => GetMovesLeft() switch
    {
        >= 2 => true,
        1 => movedUnit == null || movedUnit == unit,
        _ => false,
    };

    /// <summary>How many units may still move.</summary>
    public short GetMovesLeft() => action?.MovesLeft ?? 0;

    public Unit? GetSelectedUnit() => selectedUnit;
    public Unit? GetLastMovedUnit() => movedUnit;
    public GameHex? GetLastSelectedGameHex() => selectedHex;
    public Actions.GainMove? GetActualAction() => action;

    /// <summary>A unit of the current player by its place and number; a player has only one character, wherever it stands.</summary>
    public Unit? GetUnit(UnitType unitType, int x, int y, int id)
        => gameManager.PlayerCurrent is { } player ? GetUnit(unitType, x, y, id, player) : null;

    public Unit? GetUnit(UnitType unitType, int x, int y, int id, Player player) => unitType switch
    {
        UnitType.Character => player.character,
        UnitType.Mech => player.matFaction.mechs.Find(mech => mech.Id == id && mech.StandsOn(x, y)),
        UnitType.Worker => player.matPlayer.workers.Find(worker => worker.Id == id && worker.StandsOn(x, y)),
        _ => null,
    };

    /// <summary>Where only workers stand against the current player, the battle begins at once: they have to leave.</summary>
    public bool DoesWorkersNeedToRetreat(GameHex hex)
    {
        if (hex.Enemy == null || hex.Enemy != gameManager.PlayerCurrent || hex.IsDefended)
            return false;
        gameManager.combatManager.SelectBattlefield(hex);
        gameManager.combatManager.SwitchToNextStage();
        return true;
    }

    public bool CombatOnTheHex(GameHex hex) => hex.Enemy != null && IsPlayerMoving(hex.Enemy) && hex.IsDefended;

    /// <summary>After a refused step: a worker cannot leave a lake alone, nor a mech leave something behind there.</summary>
    public bool DoesUnitCannotMoveBecauseOfTheLakeCase()
        => selectedHex != null && possibleMoves.ContainsKey(selectedHex) && selectedHex != selectedUnit?.position
            && DoesUnitCannotMoveBecauseOfTheLakeCaseClick();

    public bool DoesUnitCannotMoveBecauseOfTheLakeCaseClick()
        => selectedUnit is { MovesLeft: > 0, UnitType: UnitType.Mech or UnitType.Worker, position.hexType: HexType.lake };

    public void OnCombatResolved(CombatStage stage)
    {
        if (stage == CombatStage.CombatResovled)
            CheckEndingTurnActivities();
    }

    public void CheckEndingTurnActivities()
    {
        if (gameManager.combatManager.GetBattlefields().Count == 0)
            gameManager.CheckObjectiveCards();
    }
}
