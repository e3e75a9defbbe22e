/*
 * Decides whether a unit may make a step, without changing any state. CheckLogic runs its tests in
 * turn: movement points, enemy units in a worker's way, rivers, then lakes. A river is passed by
 * tunnel, by riverwalk or by a faction's own exception, which CanCrossRiver reports through
 * isInvited. The tunnel tests read unit.position, so they hold only while the unit still stands on
 * its starting hex.
 */
namespace Velmor.GameLogic.Actions;

public partial class GainMove
{
    /// <summary>What a single step may not do, although the hex lies within the unit's reach.</summary>
    public partial class MoveUnit
    {
        public static bool CheckLogic(GameManager gameManager, Unit? unit, GameHex? movePosition, int distance)
        {
            if (unit?.position is not { } from || movePosition == null)
                return false;
            var countsMoves = !gameManager.IsMultiplayer || unit.Owner == gameManager.PlayerOwner;
            // In multiplayer only the units of this device's player are held to their movement
            // points. A distance of 2 with 1 move left fails here.
            if (countsMoves && distance != 0 && unit.MovesLeft < Math.Max(distance, 1))
                return false;
            // A withdrawal moves its units with distance 0, so neither movement points nor terrain
            // can stop it.
            if (distance == 0)
                return true;
            if (unit.UnitType == UnitType.Worker && movePosition.Owner != unit.Owner && EnemyUnitsOnField(movePosition))
                return false;
            if (distance == 1 && from.IsRiverBetween(movePosition) && !TunnelMove(unit, movePosition))
            {
                if (!CanCrossRiver(unit, from, movePosition, out var isInvited))
                    return false;
                // An invited unit is let through at once, without the lake test below.
                if (isInvited)
                    return true;
            }
            return from.hexType != HexType.lake || CanLeaveLake(unit, from);
        }

        public static bool TunnelMove(Unit unit, GameHex movePosition)
            => (UnitHasAccessToTunnel(unit, movePosition) || UnitHasVuveveUnderpassAbility(unit)) && EndPositionHasAccessToTunnel(unit, movePosition);

        public static bool UnitHasAccessToTunnel(Unit unit, GameHex movePosition) => unit.position!.HasTunnelAccess(unit);

        public static bool UnitHasVuveveUnderpassAbility(Unit unit)
            => unit.Owner.matFaction.faction == Faction.Vuveve && unit.UnitType != UnitType.Worker
                && unit.Owner.matFaction.abilities.Contains(AbilityPerk.Underpass) && unit.position!.hexType == HexType.mountain;

        public static bool EndPositionHasAccessToTunnel(Unit unit, GameHex movePosition) => movePosition.HasTunnelAccess(unit);

        /// <param name="unit">The unit that crosses.</param>
        /// <param name="from">The hex on this side.</param>
        /// <param name="to">The hex on the other side.</param>
        /// <param name="isInvited">The unit comes without riverwalk, to its faction's tokens or workers; nothing else can keep it.</param>
        static bool CanCrossRiver(Unit unit, GameHex from, GameHex to, out bool isInvited)
        {
            isInvited = false;
            var mat = unit.Owner.matFaction;
            // A trap on the far side keeps the test going even when CanRiverwalkAgain says no,
            // because the Dovida case below depends on it.
            if (!mat.CanRiverwalkAgain() && to.Token is not TrapToken)
                return false;
            if (unit.UnitType == UnitType.Worker)
                return mat.factionPerk == AbilityPerk.Swim;
            if (mat.CanRiverwalk(from, to, unit))
                return true;
            isInvited = mat.faction switch
            {
                Faction.Raruda => to.Token is FlagToken || to.GetOwnerWorkers().Count > 0,
                Faction.Dovida => to.Token is TrapToken,
                _ => false,
            };
            return isInvited;
        }

        /// <summary>Workers need a mech to leave a lake, and whoever leaves last must not leave anything there.</summary>
        static bool CanLeaveLake(Unit unit, GameHex lake)
        {
            if (unit.UnitType == UnitType.Worker)
                return false;
            // Another mech that stays behind settles it. When the last mech goes, no worker may be
            // left on foot, and resources may stay only with a character: 2 resources and no
            // character give false.
            if (lake.GetOwnerMechs().Exists(mech => mech != unit))
                return true;
            if (unit.UnitType == UnitType.Mech)
            {
                if (lake.GetOwnerWorkers().Exists(worker => !worker.OnMech))
                    return false;
                if (lake.HasOwnerCharacter())
                    return true;
            }
            return lake.GetResourceCount() == 0;
        }
    }
}
