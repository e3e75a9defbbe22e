/*
 * Lets workers board and leave mechs as steps of a move. WorkerStep stores the worker and handles
 * its XML, while LoadWorker and UnloadWorker check the pair, store it, raise an event for a
 * watching player and then leave the change itself to the mech. Each Execute returns false without
 * touching anything if its CheckLogic refuses, and otherwise returns the mech's own answer.
 * CreateReplay also serves WithdrawUnits, which unloads mechs without making an UnloadWorker step.
 */
using System.Xml;

namespace Velmor.GameLogic.Actions;

public partial class GainMove
{
    /// <summary>A worker boards or leaves a mech.</summary>
    public abstract class WorkerStep : MoveActionStep
    {
        public Unit? worker;

        /// <summary>
        /// Tells whether the worker is aboard before the step: false for loading, true for
        /// unloading.
        /// </summary>
        readonly bool ridesBefore;

        private protected WorkerStep(StepType stepType, bool ridesBefore, GameManager? gameManager, Player? player)
            : base(stepType, gameManager, player) => this.ridesBefore = ridesBefore;

        /// <summary>
        /// The worker must match by Id, hex and whether it is aboard, so the step has to be read
        /// while the game is in the state before it. If none matches, worker is null and CheckLogic
        /// will refuse the step.
        /// </summary>
        protected override void ReadChild(XmlReader element)
        {
            base.ReadChild(element);
            if (element.Name != "Worker")
                return;
            var (x, y, id) = (element.GetNumber("X"), element.GetNumber("Y"), element.GetNumber("Id"));
            worker = player.matPlayer.workers.Find(one => one.Id == id && one.OnMech == ridesBefore && one.StandsOn(x, y));
        }

        public override void WriteXml(XmlWriter writer)
        {
            base.WriteXml(writer);
            if (worker == null)
                return;
            writer.WriteStartElement("Worker");
            writer.WriteHex(worker.position);
            writer.WriteNumber("Id", worker.Id);
            writer.WriteEndElement();
        }
    }

    public class LoadWorker : WorkerStep
    {
        public LoadWorker() : this(null, null) { }

        public LoadWorker(GameManager? gameManager, Player? player) : base(StepType.LoadWorker, false, gameManager, player) { }

        public override void Execute() => Execute(worker, containerUnit);

        public bool Execute(Unit? worker, Unit? mech)
        {
            if (!CheckLogic(worker, mech))
                return false;
            this.worker = worker;
            // The position is saved while the worker is still on foot, before the mech takes it
            // aboard.
            worker!.SavePosition();
            SetContainerUnit(mech!);
            if (gameManager.WatchesStepsOf(player))
            {
                worker.IncreaseMoveAnimationAmount();
                gameManager.EnemyLoadWorker(new LoadWorkerActionInfo
                {
                    actionOwner = mech!.Owner.matFaction.faction,
                    actionType = LogInfoType.Move,
                    worker = worker,
                    mech = mech,
                });
            }
            return ((Mech)mech!).LoadWorker((Worker)worker);
        }

        /// <summary>
        /// Both must stand on the same hex. The null test matters because two units without a
        /// position would otherwise count as standing together.
        /// </summary>
        public static bool CheckLogic(Unit? worker, Unit? mech) => worker is Worker one && mech is Mech carrier
            && one.position != null && one.position == carrier.position && !carrier.LoadedWorkers.Contains(one);

        /// <summary>This device's player lost a battle and may withdraw over water.</summary>
        public bool RovuzuRetreat() => gameManager.combatManager.CombatAlreadyStarted()
            && gameManager.combatManager.GetDefeated() is { matFaction.faction: Faction.Rovuzu } defeated
            && defeated == gameManager.PlayerOwner && defeated.matFaction.HasUnlocked(AbilityPerk.Seaworthy);

        /// <summary>
        /// A worker is listed once per move, even if it boards, leaves and boards again.
        /// UnloadWorker adds nothing to the log.
        /// </summary>
        internal override void AddTo(HexUnitResourceLogInfo log)
        {
            if (!log.Units.Contains(worker!))
                log.Units.Add(worker!);
        }
    }

    public class UnloadWorker : WorkerStep
    {
        public UnloadWorker() : this(null, null) { }

        public UnloadWorker(GameManager? gameManager, Player? player) : base(StepType.UnloadWorker, true, gameManager, player) { }

        public override void Execute() => Execute(worker, containerUnit);

        public bool Execute(Unit? worker, Unit? mech)
        {
            if (!CheckLogic(worker, mech))
                return false;
            this.worker = worker;
            SetContainerUnit(mech!);
            // The event is built before the worker leaves, and takes the place to unload from the
            // mech's current hex.
            if (gameManager.WatchesStepsOf(player))
                gameManager.EnemyUnloadWorker(CreateReplay((Worker)worker!, (Mech)mech!));
            return ((Mech)mech!).UnloadWorker((Worker)worker!);
        }

        /// <summary>
        /// The mech's own list of loaded workers decides, so positions need no comparison, and a
        /// null worker or mech gives false.
        /// </summary>
        public static bool CheckLogic(Unit? worker, Unit? mech)
            => worker is Worker one && mech is Mech carrier && carrier.LoadedWorkers.Contains(one);

        /// <summary>The record of a worker leaving its mech, with the animation that the worker then waits for.</summary>
        internal static UnloadWorkerActionInfo CreateReplay(Worker worker, Mech mech)
        {
            worker.IncreaseMoveAnimationAmount();
            return new UnloadWorkerActionInfo
            {
                actionOwner = mech.Owner.matFaction.faction,
                actionType = LogInfoType.Move,
                worker = worker,
                mech = mech,
                positionToUnload = mech.position,
                unloadOnBattlefield = worker.position!.Conflict(worker),
            };
        }
    }
}
