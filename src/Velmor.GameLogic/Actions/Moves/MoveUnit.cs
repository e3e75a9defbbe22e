/*
 * Moves one unit to another hex and settles what follows on both hexes. Execute checks the rules,
 * stores the step, moves the unit, and then handles the target through TakeOrAttack and the old
 * hex through GiveUp. Battles, armed foreign traps and unused encounters end the unit's movement
 * by setting MovesLeft to 0. The stored unit, hexes and distance let the step be executed again,
 * written to XML or merged into a move log. WithdrawUnits also uses it, with distance 0.
 */
using System.Xml;

namespace Velmor.GameLogic.Actions;

public partial class GainMove
{
    /// <summary>A unit goes to another hex, with what that leads to: control, battles, traps and encounters.</summary>
    public partial class MoveUnit : MoveActionStep
    {
        public GameHex? lastPosition;
        public GameHex? movePosition;
        public int distance;

        public MoveUnit() : this(null, null) { }

        public MoveUnit(GameManager? gameManager, Player? player) : base(StepType.MoveUnit, gameManager, player) { }

        public override void Execute() => Execute(containerUnit, movePosition, distance);

        /// <summary>
        /// Returns false and changes nothing when CheckLogic refuses the step.
        /// </summary>
        public bool Execute(Unit? unit, GameHex? movePosition, int distance)
        {
            if (!CheckLogic(gameManager, unit, movePosition, distance))
                return false;
            var from = unit!.position!;
            var to = movePosition!;
            if (unit.NotMoved())
                unit.SavePosition();
            // The unit and its starting hex are stored before MoveTo, since SetContainerUnit
            // copies the coordinates from the unit's current position.
            SetContainerUnit(unit);
            this.movePosition = to;
            this.distance = distance;
            lastPosition = from;
            player.DistanceTravelled += distance;
            unit.MoveTo(to);
            if (gameManager.ReplaysSteps())
                RaiseForReplay(unit, from, to, distance);

            // The replay above is raised before this call, so its battlefield test still sees the
            // hex with its former owner.
            TakeOrAttack(unit, to);
            if (to.Token is TrapToken { Armed: true } trap && trap.Owner != unit.Owner)
            {
                trap.OnTokenTriggered(unit);
                unit.MovesLeft = 0;
            }
            if (to is { hasEncounter: true, encounterUsed: false } && unit.UnitType == UnitType.Character)
                unit.MovesLeft = 0;
            if (UsesRiverwalk(unit, from, to))
                unit.Owner.matFaction.SetRiverwalkUsed(true);
            // This has to follow MoveTo: GiveUp asks whether the player still has a unit on the
            // old hex, and the moving unit must no longer count.
            GiveUp(from);
            CreateActionInfo([unit.UnitType.ToString()]);
            // A unit stopped by a battle, trap or encounter stays at 0 instead of going below it.
            // Otherwise 2 moves left and a distance of 1 leave 1.
            if (unit.MovesLeft > 0)
                unit.MovesLeft -= (short)distance;
            return true;
        }

        /// <summary>Tells listeners in one line who moves what.</summary>
        public void CreateActionInfo(List<string> infoList)
        {
            if (infoList.Count > 0)
                gameManager.BroadcastActionInfo($"^{(int)player.matFaction.faction}Moving {infoList[0]}");
        }

        /// <summary>Tunnels lead below the river, and Dovida's units always reach their traps.</summary>
        static bool UsesRiverwalk(Unit unit, GameHex from, GameHex to)
            => from.IsRiverBetween(to)
                && !from.CanMoveThroughTunnels(to, unit)
                && !(unit.Owner.matFaction.faction == Faction.Dovida && to.Token is TrapToken);

        /// <summary>An undefended hex changes hands at once; against units there will be a battle, and the unit has to stay.</summary>
        void TakeOrAttack(Unit unit, GameHex hex)
        {
            if (hex.Owner == player)
                return;
            if (!EnemyUnitsOnField(hex))
            {
                hex.Owner = player;
                return;
            }
            // The defender remains the hex's Owner and the attacker is entered as Enemy, which
            // GiveUp later reads.
            unit.MovesLeft = 0;
            hex.Enemy = player;
            unit.SaveResources();
            if (unit is Mech mech && hex.IsDefended)
            {
                foreach (var worker in mech.LoadedWorkers)
                    worker.MovesLeft = 0;
            }
            gameManager.combatManager.AddBattlefield(hex);
        }

        /// <summary>
        /// A hex without the player's units or building falls to the owner of the building on it,
        /// or to nobody if there is none. Where the player is entered as Enemy, ownership is left
        /// as it is.
        /// </summary>
        void GiveUp(GameHex hex)
        {
            var isStillHeld = hex.Owner == player && (hex.HasUnitOf(player) || hex.Building?.player == player);
            if (!isStillHeld && hex.Enemy != player)
                hex.Owner = hex.Building?.player;
        }

        void RaiseForReplay(Unit unit, GameHex from, GameHex to, int distance)
        {
            // Withdrawals move with distance 0, and WithdrawUnits raises one event for all its
            // units, so a single move is not shown here.
            if (gameManager.showEnemyActions && distance == 0)
                return;
            unit.IncreaseMoveAnimationAmount();
            var reach = gameManager.gameBoard.MoveRange(unit, distance);
            if (!gameManager.showEnemyActions)
            {
                gameManager.MoveUnit(unit, reach);
                return;
            }
            var isBattlefield = to.Conflict(unit);
            gameManager.EnemyMoveUnit(new MoveEnemyActionInfo
            {
                actionOwner = player.matFaction.faction,
                actionType = LogInfoType.Move,
                possibleMoves = reach,
                unit = unit,
                destinationIsBattlefield = isBattlefield,
                fromHex = from,
                toHex = to,
                moveFromPosition = isBattlefield ? to : null,
            });
        }

        /// <summary>
        /// The newest step sets start and end, and each older one only replaces the start. For A to
        /// B and then B to C, the log holds B, C first and A, C at the end.
        /// </summary>
        internal override void AddTo(HexUnitResourceLogInfo log)
        {
            if (log.Hexes.Count == 0)
                log.Hexes.AddRange([lastPosition!, movePosition!]);
            else
                log.Hexes[0] = lastPosition!;
        }

        /// <summary>
        /// The starting hex is taken from the unit, so the Unit element has to come before Hex.
        /// WriteXml keeps that order by calling the base first.
        /// </summary>
        protected override void ReadChild(XmlReader element)
        {
            base.ReadChild(element);
            if (element.Name != "Hex")
                return;
            movePosition = element.ReadHex(gameManager);
            distance = element.GetNumber("Distance");
            lastPosition = containerUnit?.position;
        }

        public override void WriteXml(XmlWriter writer)
        {
            base.WriteXml(writer);
            writer.WriteStartElement("Hex");
            writer.WriteHex(movePosition);
            writer.WriteNumber("Distance", distance);
            writer.WriteEndElement();
        }
    }
}
