/*
 * Finds whose units are on this hex and derives its controller from them. Nothing is counted in
 * advance: each query scans the character, workers and mechs of a player. The owner and enemy
 * variants start from the Owner and Enemy properties, which can lag behind the units, so
 * UpdateOwnership has to run after units or structures change and before those answers are used.
 */
namespace Velmor.GameLogic;

/// <summary>Who stands on the hex, and who controls it.</summary>
public partial class GameHex
{
    public bool HasFactionToken(Player player) => Token != null && Token.Owner == player;

    /// <summary>Another player holds the hex with units.</summary>
    public bool Conflict(Unit unit) => Owner != unit.Owner && HasUnitOf(Owner);

    public int GetOwnerUnitCount() => UnitCount(Owner);

    public int GetEnemyUnitCount() => UnitCount(Enemy);

    public List<Worker> GetOwnerWorkers() => UnitsHere(Owner?.matPlayer.workers);

    public List<Worker> GetEnemyWorkers() => UnitsHere(Enemy?.matPlayer.workers);

    public List<Mech> GetOwnerMechs() => UnitsHere(Owner?.matFaction.mechs);

    public List<Mech> GetEnemyMechs() => UnitsHere(Enemy?.matFaction.mechs);

    public List<Unit> GetOwnerUnits() => AllUnitsHere(Owner);

    public List<Unit> GetEnemyUnits() => AllUnitsHere(Enemy);

    public bool HasOwnerCharacter() => Owner != null && Owner.character.StandsOn(this);

    public bool HasEnemyCharacter() => Enemy != null && Enemy.character.StandsOn(this);

    /// <summary>
    /// A player who is neither Owner nor Enemy gets 0, even with units standing here.
    /// </summary>
    public int GetPlayerUnitCount(Player? player)
        => player == null ? 0 : player == Owner ? GetOwnerUnitCount() : player == Enemy ? GetEnemyUnitCount() : 0;

    /// <summary>The player's character or a mech stood here before its last move.</summary>
    public bool HadCombatUnitOnHex(Player player)
        => WasHere(player.character) || player.matFaction.mechs.Exists(WasHere);

    public Unit? GetCombatUnit(Player? player)
    {
        if (player == null)
            return null;
        // The character comes before the mechs. Workers are not looked at, so a hex held by
        // workers alone gives null and is not defended.
        return player.character.position == this ? player.character : player.matFaction.mechs.Find(mech => mech.position == this);
    }

    /// <summary>The controller's character or a mech stands here, so it takes a battle to win the hex.</summary>
    internal bool IsDefended => GetCombatUnit(Owner) != null;

    /// <summary>
    /// Works out the controller from scratch: the player with units here, the attacker only when alone,
    /// else the owner of the structure.
    /// </summary>
    public void UpdateOwnership()
    {
        // Enemy is left out so that an attacker listed earlier among the players cannot replace
        // the defender during a pending battle.
        Owner = PlayerWithUnits(Enemy);
        if (Enemy != null)
        {
            // Say A is Owner and B is Enemy. With units of both here, both roles stay. If A has
            // left, Owner is null by now and B takes over; if B has left, A stays. Either way
            // Enemy is then cleared.
            var remaining = PlayerWithUnits(Owner);
            if (Owner == null)
                Owner = remaining;
            else if (remaining != null)
                return;
            Enemy = null;
        }
        // A structure decides only when nobody has units here; without one the hex has no
        // controller.
        Owner ??= Building?.player;
    }

    internal bool HasUnitOf(Player? player)
    {
        if (player == null)
            return false;
        if (player.character.StandsOn(this))
            return true;
        foreach (var mech in player.matFaction.mechs)
        {
            if (mech.StandsOn(this))
                return true;
        }
        foreach (var worker in player.matPlayer.workers)
        {
            if (worker.StandsOn(this))
                return true;
        }
        return false;
    }

    Player? PlayerWithUnits(Player? except)
    {
        foreach (var player in gameManager.players)
        {
            if (player != except && HasUnitOf(player))
                return player;
        }
        return null;
    }

    bool WasHere(Unit unit) => unit.lastX == posX && unit.lastY == posY;

    int UnitCount(Player? player) => player == null ? 0
        : (player.character.StandsOn(this) ? 1 : 0) + CountHere(player.matPlayer.workers) + CountHere(player.matFaction.mechs);

    int CountHere<T>(List<T> units) where T : Unit
    {
        var count = 0;
        foreach (var unit in units)
        {
            if (unit.StandsOn(this))
                count++;
        }
        return count;
    }

    /// <summary>
    /// FindAll makes a new list, so changing the result leaves the player's mat alone. A missing
    /// player gives an empty list.
    /// </summary>
    List<T> UnitsHere<T>(List<T>? units) where T : Unit => units?.FindAll(unit => unit.StandsOn(this)) ?? [];

    List<Unit> AllUnitsHere(Player? player)
    {
        var units = new List<Unit>();
        if (player == null)
            return units;
        if (player.character.StandsOn(this))
            units.Add(player.character);
        units.AddRange(UnitsHere(player.matPlayer.workers));
        units.AddRange(UnitsHere(player.matFaction.mechs));
        return units;
    }
}
