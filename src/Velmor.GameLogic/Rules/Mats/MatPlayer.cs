/*
 * Holds the state of one player mat and answers what its sections, workers and buildings allow or
 * earn. The constructors take the starting values from PlayerMatTable or from the caller and then
 * build the four columns; a factory card may follow as a fifth section. Counters and list sizes
 * are compared with fixed limits to award stars. Some of these checks read this mat but reward the
 * current player, so they are meant to be called on that player's mat. AddCostsToProduce makes
 * production dearer as the worker list grows.
 */
using System.Xml.Serialization;
using Velmor.GameLogic.Actions;

namespace Velmor.GameLogic;

/// <summary>A player's mat: the sections with their actions, and the workers and structures that came from it onto the board.</summary>
public partial class MatPlayer : IXmlSerializable
{
    internal const int Columns = 4;

    /// <summary>The index of the section that a factory card becomes.</summary>
    public const int FactorySection = Columns;

    const int AllWorkers = 8;
    internal const int AllBuildings = 4;
    internal const int AllUpgrades = 6;
    internal const int AllRecruits = 4;

    int startingObjectiveCards;
    int startingPopularity;
    int startingCoins;
    int startingOrderNumber;

    public int UpgradesDone { get; private set; }
    public int RecruitsEnlisted { get; private set; }
    public PlayerMatType matType { get; private set; }

    /// <summary>The four columns of the mat, then the player's factory card.</summary>
    readonly List<MatPlayerSection> matPlayerSections = [];

    public List<Worker> workers = [];
    public List<Building> buildings = [];
    readonly GameManager gameManager;

    public MatPlayer(GameManager? gameManager, PlayerMatType type)
    {
        this.gameManager = gameManager!;
        var start = PlayerMatTable.GetStart(type);
        SetStartingParameters(start.ObjectiveCards, start.Popularity, start.Coins, start.Order);
        CreateSections(type);
    }

    public MatPlayer(GameManager? gameManager, int objectiveCards, int popularity, int coins, int order, PlayerMatType type)
    {
        this.gameManager = gameManager!;
        SetStartingParameters(objectiveCards, popularity, coins, order);
        CreateSections(type);
    }

    public int StartingObjectiveCards => startingObjectiveCards;
    public int StartingPopularity => startingPopularity;
    public int StartingCoins => startingCoins;
    public int StartingOrderNumber => startingOrderNumber;
    public int matPlayerSectionsCount => matPlayerSections.Count;
    /// <summary>
    /// Four sections are the bare mat; a fifth, at index 4, is the factory card.
    /// </summary>
    internal bool HasFactoryCard => matPlayerSections.Count > FactorySection;

    /// <summary>
    /// An index out of range gives null, which callers use to ask for a factory card that may not
    /// be there.
    /// </summary>
    public MatPlayerSection? GetPlayerMatSection(int id) => id >= 0 && id < matPlayerSections.Count ? matPlayerSections[id] : null;

    /// <summary>
    /// The first match wins, so a printed column comes before the factory card. A section without a
    /// top action is skipped.
    /// </summary>
    public TopAction? GetTopAction(TopActionType type) => matPlayerSections.Find(section => section.ActionTop?.Type == type)?.ActionTop;

    public DownAction? GetDownAction(DownActionType type) => matPlayerSections.Find(section => section.ActionDown?.Type == type)?.ActionDown;

    public Building? GetBuilding(BuildingType buildingType) => buildings.Find(building => building.buildingType == buildingType);

    /// <summary>
    /// With 2 workers on the board, 6 are left.
    /// </summary>
    public int IdleWorkersCount() => AllWorkers - workers.Count;

    /// <summary>Also makes the player the owner of everything that came from the mat since.</summary>
    public void SetPlayer(Player matOwner)
    {
        matPlayerSections.ForEach(section => section.SetPlayer(matOwner));
        workers.ForEach(worker => worker.Owner = matOwner);
        buildings.ForEach(building => building.player = matOwner);
    }

    /// <summary>
    /// Appends, so the card gets index 4 only because the constructor has already added the four
    /// columns. The owner of the card is not set here.
    /// </summary>
    public void AddFactoryCard(FactoryCard factoryCard) => matPlayerSections.Add(factoryCard);

    public void IncreaseUpgradeCounter()
    {
        // The star falls due exactly at the sixth upgrade, and it goes to the current player,
        // whoever owns this mat.
        UpgradesDone++;
        AwardStar(StarType.Upgrades, UpgradesDone == AllUpgrades, gameManager.PlayerCurrent);
    }

    public void IncrementEnlistedRecruitsCounter() => RecruitsEnlisted++;

    /// <summary>
    /// Counts the buildings of this mat but rewards the current player.
    /// </summary>
    public void CheckBuildingStar() => AwardStar(StarType.Structures, buildings.Count == AllBuildings, gameManager.PlayerCurrent);

    /// <summary>
    /// Counts on the given player's own mat, so it does not matter on which mat this is called.
    /// </summary>
    public void CheckBuildingStar(Player player)
        => AwardStar(StarType.Structures, player.matPlayer.buildings.Count == AllBuildings, player);

    public void CheckWorkerStar() => AwardStar(StarType.Workers, workers.Count == AllWorkers, gameManager.PlayerCurrent);

    public void CheckWorkerStar(Player player) => AwardStar(StarType.Workers, player.matPlayer.workers.Count == AllWorkers, player);

    /// <summary>
    /// The more workers there are, the more they cost: power from the 4th, popularity from the 6th, a coin with the 8th.
    /// </summary>
    public void AddCostsToProduce()
    {
        // Below 4 workers, or without a produce action, nothing is added. The number of pay
        // actions already present decides which cost is next, so repeated calls add no duplicates.
        // Going from 3 to 6 workers adds power and then popularity in one call; at 5 workers only
        // power is there.
        if (workers.Count < 4 || GetTopAction(TopActionType.Produce) is not { } produce)
            return;
        // The production that brought the new workers has been paid for already.
        var payed = !gameManager.GameLoading && IsProducing(gameManager.PlayerCurrent);
        if (produce.GetNumberOfPayActions() == 0)
            produce.AddPayAction(new PayPower(gameManager, 1, 0, payed));
        if (workers.Count >= 6 && produce.GetNumberOfPayActions() == 1)
            produce.AddPayAction(new PayPopularity(gameManager, 1, 0, payed, false));
        // Tests the count again after the steps above, so 8 workers on a mat without costs get all
        // three in a single call.
        if (workers.Count == AllWorkers && produce.GetNumberOfPayActions() == 2)
            produce.AddPayAction(new PayCoin(gameManager, 1, 0, payed, false));
    }

    /// <summary>
    /// A missing player or a currentMatSection outside the mat makes the chain null, which counts
    /// as not producing.
    /// </summary>
    static bool IsProducing(Player? player)
        => player?.matPlayer.GetPlayerMatSection(player.currentMatSection)?.ActionTop?.Type == TopActionType.Produce;

    /// <summary>
    /// Callers may pass a condition that stays true over several calls; GainStarOnce is relied on
    /// for repeats.
    /// </summary>
    static void AwardStar(StarType star, bool earned, Player? player)
    {
        if (earned)
            player?.GainStarOnce(star);
    }

    void CreateSections(PlayerMatType type)
    {
        // The loop index is the place in the list and also becomes the DownActionType of the
        // section, so the order of the columns must not change.
        for (var section = 0; section < Columns; section++)
            matPlayerSections.Add(new MatPlayerSection(type, section, gameManager));
        matType = type;
    }

    void SetStartingParameters(int objectiveCards, int popularity, int coins, int order)
    {
        startingObjectiveCards = objectiveCards;
        startingPopularity = popularity;
        startingCoins = coins;
        startingOrderNumber = order;
        // RecruitsEnlisted is not touched here and starts at its default of 0.
        UpgradesDone = 0;
    }
}
