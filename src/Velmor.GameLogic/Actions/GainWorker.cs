/*
 * Places new workers on a hex and adds them to the player's mat. SetLocationAndWorkersAmount
 * stores a hex and a number that CheckLogic allows, and the rule it applies depends on whether the
 * gain comes from an encounter, the factory section or another section of the mat. Execute creates
 * the workers one by one through PlaceWorkers, which also feeds the replay and sends the message,
 * and then checks the star for workers.
 */
using System.Xml;
using Velmor.Multiplayer.Messages;

namespace Velmor.GameLogic.Actions;

/// <summary>New workers on one hex: from a village's production, an encounter or a factory card.</summary>
public class GainWorker : GainAction
{
    const int ProductionCard = 1;
    public const int WorkerAtMechCard = 14;

    public GameHex? DeployPosition { get; private set; }
    public int WorkersAmount { get; private set; }

    public GainWorker() : this(null) { }

    public GainWorker(GameManager? gameManager) : base(gameManager, 0, 0, false, false, false) => gainType = GainType.Worker;

    public GainWorker(GameManager? gameManager, short amount, short maxLevelUpgrade, bool isEncounter)
        : base(gameManager, amount, maxLevelUpgrade, isEncounter, false, false)
    {
        gainType = GainType.Worker;
        // One worker is the amount until the player chooses another, and Clear returns to it.
        WorkersAmount = 1;
    }

    /// <summary>
    /// Null when the mat has no factory section; the property patterns that test CardId then simply
    /// fail.
    /// </summary>
    MatPlayerSection? FactoryCard => player.matPlayer.GetPlayerMatSection(MatPlayer.FactorySection);

    public override void SetPlayer(Player player) => this.player = player;

    public override bool GainAvaliable()
    {
        if (IsMaxReached())
            return false;
        // Compares with the card's first top gain itself, so other worker gains of the same player
        // are not bound to the mechs.
        var isGainOfFactoryCard = FactoryCard is { CardId: WorkerAtMechCard } card && card.ActionTop?.GetGainAction(0) == this;
        return !isGainOfFactoryCard || player.matFaction.mechs.Any(mech => mech.position?.hexType != HexType.capital);
    }

    public override bool IsMaxReached() => player.matPlayer.IdleWorkersCount() <= 0;

    /// <summary>
    /// Tests against the player's own capital, while GainAvaliable rules out a hex of type capital
    /// whoever it belongs to.
    /// </summary>
    public bool AnyMechIsAvailableToSpawnWorker() => player.matFaction.mechs.Any(mech => mech.position != player.GetCapital());

    public bool CheckLogic(GameHex? hex, int workersAmount)
    {
        // With 3 idle workers a request for 3 passes and one for 4 is refused.
        if (!GainAvaliable() || hex == null || workersAmount > player.matPlayer.IdleWorkersCount())
            return false;
        // An encounter is decided before the mat section is looked at, because its workers may
        // only join the character.
        if (IsEncounter)
            return hex == player.character.position;
        var workerThere = hex.GetOwnerWorkers().Count > 0;
        if (player.currentMatSection != MatPlayer.FactorySection)
            return workerThere || hex.HasMillOf(player);
        // ProductionCard needs workers already on the hex; for the other factory cards the mechs
        // decide.
        return FactoryCard is { CardId: ProductionCard } ? workerThere : AnyMechIsAvailableToSpawnWorker();
    }

    public bool SetLocationAndWorkersAmount(GameHex? hex, int workersAmount)
    {
        if (!CheckLogic(hex, workersAmount))
            return false;
        DeployPosition = hex;
        WorkersAmount = workersAmount;
        ActionSelected = true;
        return true;
    }

    public override bool CanExecute() => CheckLogic(DeployPosition, WorkersAmount);

    public override void Execute()
    {
        if (DeployPosition == null)
            return;
        Gained = true;
        PlaceWorkers(DeployPosition);
        // Checked once, after all the new workers have joined the mat.
        player.matPlayer.CheckWorkerStar();
    }

    public override void Clear()
    {
        base.Clear();
        DeployPosition = null;
        WorkersAmount = 1;
    }

    public override LogInfo GetLogInfo() => new WorkerLogInfo(gameManager)
    {
        Type = LogInfoType.GainWorker,
        IsEncounter = IsEncounter,
        PlayerAssigned = player.matFaction.faction,
        Position = DeployPosition,
        WorkersAmount = WorkersAmount,
    };

    public override void ReadXml(XmlReader reader)
    {
        base.ReadXml(reader);
        // A hex that is not found in the XML leaves the present one in place.
        DeployPosition = reader.ReadHex(gameManager) ?? DeployPosition;
        WorkersAmount = reader.GetNumber("Workers");
        // The flag can only be switched on here; one that is already set survives an XML without
        // "Enc".
        IsEncounter |= reader.Has("Enc");
    }

    public override void WriteXml(XmlWriter writer)
    {
        base.WriteXml(writer);
        writer.WriteHex(DeployPosition);
        writer.WriteNumber("Workers", WorkersAmount);
        writer.WriteFlag("Enc", IsEncounter);
    }

    void PlaceWorkers(GameHex hex)
    {
        var replayed = gameManager.ReplaysNewUnits();
        // One object serves the whole loop and its list grows, so for 3 workers the event is
        // raised with 1, then 2, then 3 of them.
        var replay = new GainWorkerEnemyActionInfo { actionOwner = player.matFaction.faction };
        for (var i = 0; i < WorkersAmount; i++)
        {
            var worker = new Worker(gameManager, player, 1, 0) { position = hex, spawnAnimation = true, enemySpawnAnimation = replayed };
            player.matPlayer.workers.Add(worker);
            player.matPlayer.AddCostsToProduce();
            // The production's new costs have to learn whose they are.
            player.matPlayer.SetPlayer(player);
            if (!replayed)
                continue;
            replay.workers.Add(worker);
            gameManager.EnemyProduceWorker(replay);
        }
        // Closes the series of single events, so it must come after the loop, and it is left out
        // when no worker was made.
        if (replayed && WorkersAmount > 0)
            gameManager.EnemyProduceWorkersEnd(new GainWorkersEndEnemyActionInfo { actionOwner = player.matFaction.faction, deployPosition = hex });
        if (gameManager.ReportsStepsOf(player) && IsChosenHere(hex))
            gameManager.OnActionSent(new GainWorkerMessage(hex, WorkersAmount, IsEncounter));
    }

    /// <summary>Workers made by a production travel with the production's own messages.</summary>
    bool IsChosenHere(GameHex hex)
    {
        // While the factory's top action is still running, only the card that puts workers at
        // mechs sends a message of its own. In all other cases the hex must be the character's,
        // with an encounter on it and a card drawn.
        if (player.currentMatSection == MatPlayer.FactorySection && !player.topActionFinished)
            return FactoryCard is { CardId: WorkerAtMechCard };
        return hex == player.character.position && hex.hasEncounter && gameManager.LastEncounterCard != null;
    }
}
