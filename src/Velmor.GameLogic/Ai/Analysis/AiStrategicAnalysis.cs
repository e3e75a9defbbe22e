namespace Velmor.GameLogic;

/// <summary>
/// What a bot makes of the board before it chooses an action: what it can produce and still needs, which units should move
/// where, and what it builds, deploys and enlists next. Every map keeps its order, because ties go to the first or the last entry.
/// </summary>
public partial class AiStrategicAnalysis
{
    protected readonly GameManager gameManager;

    /// <summary>How many workers stand where each resource is produced.</summary>
    public OrderedDictionary<ResourceType, int> resourceAccess = ResourceCounts.Zero();
    /// <summary>What the bottom action paid with the resource costs now.</summary>
    public OrderedDictionary<ResourceType, int> resourceCostSingleAction = ResourceCounts.Zero();
    /// <summary>What is missing until that bottom action has brought its star; zero or less when the bot holds enough.</summary>
    public OrderedDictionary<ResourceType, int> resourceDemandTotal = ResourceCounts.Zero();
    public OrderedDictionary<ResourceType, int> resourceDemandPriority = ResourceCounts.Zero();
    /// <summary>The most wanted resource; a combat card stands for none.</summary>
    public ResourceType resourceHighestPriority;
    /// <summary>The most wanted resource that no worker produces; a combat card stands for none.</summary>
    public ResourceType resourceHighestPriorityNoProduce;

    public bool canUpgrade;
    public bool canDeploy;
    public bool canBuild;
    public bool canEnlist;

    /// <summary>Workers who produce nothing wanted.</summary>
    public List<Worker> uselessWorkers4Production = [];
    /// <summary>Where such a worker can walk to be useful.</summary>
    public OrderedDictionary<Worker, GameHex> uselessWorkersTargets = [];

    /// <summary>Steps from the character to every hex within three steps.</summary>
    public OrderedDictionary<GameHex, int> characterDistance = [];
    public GameHex? encounterNearestHex;
    /// <summary>Steps from the character to the factory; the largest number when it is out of reach.</summary>
    public int factoryDistance;
    /// <summary>Where the units that may attack can go.</summary>
    public OrderedDictionary<Unit, OrderedDictionary<GameHex, int>> moveRange = [];
    /// <summary>Where every unit can go: the character, the mechs, the workers.</summary>
    public OrderedDictionary<Unit, OrderedDictionary<GameHex, int>> moveRangeAll = [];
    /// <summary>Hexes defended by an enemy character or mech, with the own units that reach them.</summary>
    public OrderedDictionary<GameHex, List<Unit>> enemyCanBeAttackedBy = [];

    public OrderedDictionary<Unit, int> movePriority = [];
    public SortedList<int, Unit> movePrioritySorted = new(new InvertedComparer());
    /// <summary>Where each unit goes. A mech that drops workers on its way has two entries, the drop first.</summary>
    public OrderedDictionary<Unit, List<GameHex>> moveTarget = [];
    public OrderedDictionary<Unit, int> moveDistance = [];
    /// <summary>The workers whom a mech takes along.</summary>
    public OrderedDictionary<Mech, List<Worker>> moveMechPassengers = [];
    /// <summary>The highest priority of any move; -1 when nobody should move.</summary>
    public int movePriorityHighest;

    /// <summary>How many workers the bot wants on the board.</summary>
    public int workerCountTarget = 3;
    public int workersInaVillage;
    public int workersOutOfBase;

    /// <summary>Priority of each mech skill.</summary>
    public OrderedDictionary<int, int> mechPriority = new() { { 0, 10 }, { 1, 9 }, { 2, 8 }, { 3, 7 } };
    public OrderedDictionary<BuildingType, int> buildingPriority = new()
    {
        { BuildingType.Mine, 10 }, { BuildingType.Monument, 9 }, { BuildingType.Mill, 8 }, { BuildingType.Armory, 7 },
    };
    /// <summary>Under which bottom action the next recruit goes.</summary>
    public OrderedDictionary<DownActionType, int> recruitPriority = new()
    {
        { DownActionType.Enlist, 10 }, { DownActionType.Upgrade, 9 }, { DownActionType.Build, 8 }, { DownActionType.Deploy, 7 },
    };
    public OrderedDictionary<GainType, int> recruitOneTimePriority = new()
    {
        { GainType.CombatCard, 10 }, { GainType.Popularity, 9 }, { GainType.Coin, 8 }, { GainType.Power, 7 },
    };
    /// <summary>The mech skill to unlock next; -1 when all are.</summary>
    public int mechNext;
    public BuildingType buildingNext;

    /// <summary>Producing once pays for the bottom action of the same section.</summary>
    public bool produceLoopPresent;
    /// <summary>Trading once pays for the bottom action of the same section.</summary>
    public bool tradeLoopPresent;
    /// <summary>What that bottom action costs; a combat card until first known.</summary>
    public ResourceType tradeLoopResource = ResourceType.combatCard;

    /// <summary>Where a scripted opening wants the next mech. Holds for one turn.</summary>
    public GameHex? preferredDeployPosition;
    /// <summary>A worker must first reach a hex without a structure.</summary>
    public bool gottaMoveToBuild;
    public bool objectiveBalancedWorkforce;
    public bool objectiveMachineOverMuscle;

    public AiStrategicAnalysis(GameManager gameManager) => this.gameManager = gameManager;

    /// <summary>Looks at the board anew. The priorities say how urgent each kind of move is to this bot.</summary>
    public virtual void Run(AiPlayer aiPlayer,
        int priMoveToProduction1, int priMoveToProduction2, int priMoveToEncounter, int priMoveToFight, int priMoveToBuild)
    {
        preferredDeployPosition = null;
        UpdateEconomy(aiPlayer);
        UpdateWorkerCountTarget(aiPlayer);
        UpdateUselessWorkers4Production(aiPlayer);
        UpdateMoveRangeAll(aiPlayer);
        UpdateMoveTargets(aiPlayer, priMoveToProduction1, priMoveToProduction2, priMoveToEncounter, priMoveToFight, priMoveToBuild);
        UpdateBuildingOrder(aiPlayer);
        UpdateMechOrder(aiPlayer);
        UpdateRecruitOrder(aiPlayer);
    }

    /// <summary>What the rules for single factions and mats look at.</summary>
    protected static (Faction Faction, PlayerMatType Mat) Seat(AiPlayer aiPlayer)
        => (aiPlayer.player.matFaction.faction, aiPlayer.player.matPlayer.matType);

    protected static bool IsOccupied(GameHex hex) => hex.HasUnitOf(hex.Owner);

    protected static bool IsFreeOrOwn(AiPlayer aiPlayer, GameHex hex) => hex.Owner == null || hex.Owner == aiPlayer.player;
}
