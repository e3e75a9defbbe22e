/*
 * Moves a defeated player's units from the battlefield to one chosen hex and sets down the workers
 * their mechs carry. Execute checks the target, stores the choice, sends it to other devices if
 * needed, and then runs a MoveUnit step with distance 0 for each unit. Replay events are raised
 * after all units have moved, from the unloading records gathered on the way. In XML, carried
 * workers are written as units of their own, and reading empties the mechs to match.
 */
using System.Xml;
using Velmor.Multiplayer.Messages;

namespace Velmor.GameLogic.Actions;

public partial class GainMove
{
    /// <summary>The units of a defeated player leave the battlefield together.</summary>
    public class WithdrawUnits : MoveActionStep
    {
        List<Unit> unitsToWithdraw = [];
        GameHex? withdrawPosition;

        public WithdrawUnits() : this(null, null) { }

        public WithdrawUnits(GameManager? gameManager, Player? player) : base(StepType.WithdrawUnit, gameManager, player) { }

        public List<Unit> GetUnitsToWithdraw() => unitsToWithdraw;

        public GameHex? GetWithdrawPosition() => withdrawPosition;

        public override void Execute() => Execute(unitsToWithdraw, withdrawPosition);

        public bool Execute(List<Unit> unitsToWithdraw, GameHex? withdrawPosition)
        {
            if (!CheckLogic(gameManager, unitsToWithdraw, withdrawPosition))
                return false;
            // The list is copied, so later changes to the caller's list do not reach this step.
            this.unitsToWithdraw = [.. unitsToWithdraw];
            this.withdrawPosition = withdrawPosition;
            // This reads the fields set just above and must run before the moves: SendAction saves
            // each unit's position while it still stands on the battlefield.
            SendActionIfNeeded();

            var move = new MoveUnit(gameManager, player);
            var unloaded = new List<UnloadWorkerActionInfo>();
            foreach (var unit in this.unitsToWithdraw)
            {
                // One MoveUnit serves all the units and overwrites its stored values each time.
                // Distance 0 skips the movement, river and lake rules; the target has already been
                // checked here.
                move.Execute(unit, withdrawPosition, 0);
                // Unloading comes after the mech's move, so the replay records give the withdrawal
                // hex as the place to unload.
                if (unit is Mech mech)
                    UnloadWorkers(mech, unloaded);
            }
            if (IsReplayed())
                RaiseForReplay(unloaded);
            return true;
        }

        public bool CheckLogic() => CheckLogic(gameManager, unitsToWithdraw, withdrawPosition);

        /// <summary>
        /// The owner of the first unit stands for the whole list, so all units must belong to one
        /// player. A hex owned by someone else is refused even in a campaign, while a finished game
        /// accepts any hex. Outside a campaign, a lake needs Seaworthy, and otherwise only the
        /// loser's own capital will do.
        /// </summary>
        public static bool CheckLogic(GameManager gameManager, List<Unit> unitsToWithdraw, GameHex? withdrawPosition)
        {
            if (unitsToWithdraw.Count == 0 || withdrawPosition == null)
                return false;
            if (gameManager.GameFinished)
                return true;
            var loser = unitsToWithdraw[0].Owner;
            if (withdrawPosition.Owner != null && withdrawPosition.Owner != loser)
                return false;
            if (gameManager.IsCampaign || (withdrawPosition.hexType == HexType.lake && loser.matFaction.abilities.Contains(AbilityPerk.Seaworthy)))
                return true;
            return withdrawPosition.hexType == HexType.capital && withdrawPosition.factionBase == loser.matFaction.faction;
        }

        /// <summary>Only where the loser had a choice do the other devices have to be told of it.</summary>
        public void SendActionIfNeeded()
        {
            if (gameManager.IsMultiplayer && gameManager.IsPlayedHere(player)
                && player.matFaction.HasUnlocked(AbilityPerk.Seaworthy)
                && gameManager.combatManager.GetWithdrawPositions().Count >= 2 && !gameManager.combatManager.WorkersRetreat())
                SendAction();
        }

        public void SendAction()
        {
            foreach (var unit in unitsToWithdraw)
                unit.SavePosition();
            gameManager.OnActionSent(new WithdrawUnitsMessage(withdrawPosition!, unitsToWithdraw));
        }

        /// <summary>Other steps are replayed by whose turn it is. The loser need not have the turn.</summary>
        bool IsReplayed()
            => gameManager.IsMultiplayer ? gameManager.PlayerOwner != null && gameManager.PlayerOwner != player : !player.IsHuman;

        /// <summary>
        /// Takes the first worker until none is left, which relies on UnloadWorker removing it from
        /// LoadedWorkers. Walking the list with foreach would fail, as it changes during the loop.
        /// </summary>
        void UnloadWorkers(Mech mech, List<UnloadWorkerActionInfo> unloaded)
        {
            var isWatched = gameManager.WatchesStepsOf(player);
            while (mech.LoadedWorkers.Count > 0)
            {
                var worker = mech.LoadedWorkers[0];
                mech.UnloadWorker(worker);
                if (isWatched)
                    unloaded.Add(UnloadWorker.CreateReplay(worker, mech));
            }
        }

        void RaiseForReplay(List<UnloadWorkerActionInfo> unloaded)
        {
            foreach (var unit in unitsToWithdraw)
                unit.IncreaseMoveAnimationAmount();
            gameManager.EnemyRetreatMoveUnit(new MoveRetreatEnemyActionInfo
            {
                actionOwner = player.matFaction.faction,
                actionType = LogInfoType.RetreatMove,
                withdrawPositionHex = withdrawPosition!,
                units = [.. unitsToWithdraw],
            });
            // The retreat event goes first, so that the mechs are on their way before their
            // workers get off. Without multiplayer, the retreat event is the only one raised here.
            if (!gameManager.IsMultiplayer)
                return;
            foreach (var worker in unloaded)
                gameManager.EnemyUnloadWorker(worker);
        }

        /// <summary>
        /// The base method is not called, because Unit elements here name withdrawing units and not
        /// a container unit. A unit that cannot be found is skipped.
        /// </summary>
        protected override void ReadChild(XmlReader element)
        {
            if (element.Name == "Hex")
                withdrawPosition = element.ReadHex(gameManager);
            if (element.Name != "Unit" || FindUnit(element) is not { } unit)
                return;
            unitsToWithdraw.Add(unit);
            // Carried workers follow in the XML as units of their own, so the mech is emptied
            // here. A mech with 2 workers is written as 3 Unit elements and read back as 3 units
            // to withdraw.
            if (unit is Mech mech)
                UnloadWorkers(mech, []);
        }

        /// <summary>
        /// Looks the unit up by its type, hex and Id among the player's units, so it has to be
        /// still on the hex that WriteUnit recorded.
        /// </summary>
        Unit? FindUnit(XmlReader element) => gameManager.moveManager.GetUnit(
            (UnitType)element.GetNumber("UnitType"), element.GetNumber("X"), element.GetNumber("Y"), element.GetNumber("Id"), player);

        public override void WriteXml(XmlWriter writer)
        {
            base.WriteXml(writer);
            writer.WriteStartElement("Hex");
            writer.WriteHex(withdrawPosition);
            writer.WriteEndElement();
            foreach (var unit in unitsToWithdraw)
            {
                WriteUnit(writer, unit);
                foreach (var worker in unit is Mech mech ? mech.LoadedWorkers : [])
                    WriteUnit(writer, worker);
            }
        }

        static void WriteUnit(XmlWriter writer, Unit unit)
        {
            writer.WriteStartElement("Unit");
            writer.WriteHex(unit.position);
            writer.WriteNumber("Id", unit.Id);
            writer.WriteNumber("UnitType", (int)unit.UnitType);
            writer.WriteEndElement();
        }
    }
}
