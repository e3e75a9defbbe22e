namespace Velmor.GameLogic;

/// <summary>Who stands on the hex, and who controls it.</summary>
public partial class GameHex
{
    public bool HasFactionToken(Player player) => throw new NotImplementedException();
    /// <summary>Another player holds the hex with units.</summary>
    public bool Conflict(Unit unit) => throw new NotImplementedException();
    public int GetOwnerUnitCount() => throw new NotImplementedException();
    public int GetEnemyUnitCount() => throw new NotImplementedException();
    public List<Worker> GetOwnerWorkers() => throw new NotImplementedException();
    public List<Worker> GetEnemyWorkers() => throw new NotImplementedException();
    public List<Mech> GetOwnerMechs() => throw new NotImplementedException();
    public List<Mech> GetEnemyMechs() => throw new NotImplementedException();
    public List<Unit> GetOwnerUnits() => throw new NotImplementedException();
    public List<Unit> GetEnemyUnits() => throw new NotImplementedException();
    public bool HasOwnerCharacter() => throw new NotImplementedException();
    public bool HasEnemyCharacter() => throw new NotImplementedException();
    public int GetPlayerUnitCount(Player? player) => throw new NotImplementedException();
    public bool HadCombatUnitOnHex(Player player) => throw new NotImplementedException();
    public Unit? GetCombatUnit(Player? player) => throw new NotImplementedException();
    public void UpdateOwnership() => throw new NotImplementedException();
}
