/*
 * Shifts resources between a unit and the hex it stands on, with one signed count for each of the
 * four kinds. Execute checks all counts, then adds them to the unit's backpack and subtracts them
 * from the hex, so one formula serves loading and unloading. The version without arguments runs
 * the step from its own fields, which Keep fills.
 */
using System.Xml;

namespace Velmor.GameLogic.Actions;

public partial class GainMove
{
    /// <summary>A unit takes resources from its hex (positive counts) or puts them down (negative ones).</summary>
    public class LoadResources : MoveActionStep
    {
        public int oil;
        public int metal;
        public int food;
        public int wood;

        public LoadResources() : this(null, null) { }

        public LoadResources(GameManager? gameManager, Player? player) : base(StepType.LoadResource, gameManager, player) { }

        public override void Execute() => Execute(containerUnit, oil, metal, food, wood);

        /// <summary>
        /// The parameters hide the fields of the same names, which is why storing them is left to
        /// Keep.
        /// </summary>
        public bool Execute(Unit? unit, int oil, int metal, int food, int wood)
        {
            // All four counts are checked before anything changes, so a refused exchange leaves
            // unit and hex as they were.
            if (!CheckLogic(unit, oil, metal, food, wood))
                return false;
            SetContainerUnit(unit!);
            if (gameManager.ReportsStepsOf(player))
                Keep(oil, metal, food, wood);
            unit!.AddToBackpack(oil, metal, food, wood);
            var onHex = unit.position!.resources;
            // Subtracting a negative count adds to the hex: with 3 oil there, a count of 2 leaves
            // 1, and a count of -1 leaves 4.
            onHex[ResourceType.oil] -= oil;
            onHex[ResourceType.metal] -= metal;
            onHex[ResourceType.food] -= food;
            onHex[ResourceType.wood] -= wood;
            // An exchange of nothing passes the check and returns true, but the replay has nothing
            // to show for it.
            if ((oil != 0 || metal != 0 || food != 0 || wood != 0) && gameManager.ReplaysSteps())
                RaiseForReplay(unit, oil, metal, food, wood);
            return true;
        }

        public static bool CheckLogic(Unit? unit, int oil, int metal, int food, int wood) => unit is { position: not null }
            && CheckResource(unit, ResourceType.oil, oil) && CheckResource(unit, ResourceType.metal, metal)
            && CheckResource(unit, ResourceType.food, food) && CheckResource(unit, ResourceType.wood, wood);

        /// <summary>
        /// A negative count must be covered by the unit, any other by the hex: -2 needs 2 pieces on
        /// the unit. The cast to long keeps the negation of int.MinValue from overflowing; it
        /// becomes 2147483648, which an int count can't reach, so it is refused.
        /// </summary>
        public static bool CheckResource(Unit unit, ResourceType resource, int amount)
            => amount < 0 ? unit.resources[resource] >= -(long)amount : unit.position!.resources[resource] >= amount;

        public OrderedDictionary<ResourceType, int> GetResources() => new(4)
        {
            [ResourceType.oil] = oil,
            [ResourceType.food] = food,
            [ResourceType.metal] = metal,
            [ResourceType.wood] = wood,
        };

        internal override void AddTo(HexUnitResourceLogInfo log) => log.Resources.Add(GetResources());

        protected override void ReadChild(XmlReader element)
        {
            base.ReadChild(element);
            if (element.Name != "Resources")
                return;
            // GetResources builds a new dictionary, so what is read into it reaches the step only
            // through Keep.
            var counts = GetResources();
            element.AddResources(counts);
            Keep(counts[ResourceType.oil], counts[ResourceType.metal], counts[ResourceType.food], counts[ResourceType.wood]);
        }

        public override void WriteXml(XmlWriter writer)
        {
            base.WriteXml(writer);
            // Kinds with a count of 0 are left out, and sorting by key makes the order independent
            // of the one in GetResources.
            writer.WriteResourcesElement(GetResources().Where(resource => resource.Value != 0).OrderBy(resource => resource.Key));
        }

        void Keep(int oil, int metal, int food, int wood)
        {
            this.oil = oil;
            this.metal = metal;
            this.food = food;
            this.wood = wood;
        }

        /// <summary>
        /// A single negative count is enough to mark the event as an unload: 2 oil with -1 wood
        /// counts as one.
        /// </summary>
        void RaiseForReplay(Unit unit, int oil, int metal, int food, int wood)
            => gameManager.EnemyLoadResources(new LoadResourcesEnemyActionInfo
            {
                actionOwner = unit.Owner.matFaction.faction,
                actionType = LogInfoType.Move,
                resources =
                {
                    [ResourceType.food] = food,
                    [ResourceType.metal] = metal,
                    [ResourceType.oil] = oil,
                    [ResourceType.wood] = wood,
                },
                unit = unit,
                hex = unit.position,
                isUnload = oil < 0 || metal < 0 || food < 0 || wood < 0,
            });
    }
}
