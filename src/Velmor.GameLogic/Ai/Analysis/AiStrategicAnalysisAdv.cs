namespace Velmor.GameLogic;

/// <summary>
/// The board as a hard bot sees it: it values resources and fights more finely, pursues an objective card and, late in the
/// game, spreads its units out.
/// </summary>
public partial class AiStrategicAnalysisAdv(GameManager gameManager) : AiStrategicAnalysis(gameManager)
{
    const int PriorityOfScatter = 2000;

    /// <summary>Where the pursued objective can be fulfilled: its hexes without those that others hold with units.</summary>
    public OrderedSet<GameHex> objectiveArea = [];
    /// <summary>How many of them it takes.</summary>
    public int objectiveTarget;
    /// <summary>This turn's move fulfils the objective.</summary>
    public bool moveToObjective;

    public override void Run(AiPlayer aiPlayer,
        int priMoveToProduction1, int priMoveToProduction2, int priMoveToEncounter, int priMoveToFight, int priMoveToBuild)
    {
        preferredDeployPosition = null;
        moveToObjective = false;
        objectiveBalancedWorkforce = HasOpenObjective(aiPlayer, ObjectiveId.BalancedWorkforce);
        objectiveMachineOverMuscle |= HasOpenObjective(aiPlayer, ObjectiveId.MachineOverMuscle);
        UpdateEconomy(aiPlayer);
        UpdateObjectiveArea(aiPlayer);
        UpdateWorkerCountTarget(aiPlayer);
        UpdateUselessWorkers4Production(aiPlayer);
        UpdateMoveRangeAll(aiPlayer);

        ClearMoves();
        UpdateMoveTargetsProduction(aiPlayer, priMoveToProduction1, priMoveToProduction2, priMoveToBuild);
        UpdateMoveTargetsObjective(aiPlayer, priMoveToFight);
        UpdateMoveTargetsObjectiveSendOneBackAsAWarning(aiPlayer, priMoveToFight);
        UpdateMoveTargetsCombat(aiPlayer, priMoveToFight);
        UpdateMoveTargetsSecondary(aiPlayer, priMoveToProduction2, priMoveToEncounter);

        UpdateBuildingOrder(aiPlayer);
        UpdateMechOrder(aiPlayer);
        UpdateRecruitOrder(aiPlayer);
        UpdateRecruitOneTimeOrder(aiPlayer);
        ScatterCheck(aiPlayer, PriorityOfScatter);
        SortMoves();
    }

    public override void UpdateResourceDemandPriority(AiPlayer aiPlayer, OrderedDictionary<ResourceType, int> resourceDemand)
    {
        RankResources(aiPlayer);
        switch (Seat(aiPlayer))
        {
            case (Faction.Dezevez, PlayerMatType.Mechanical):
            case (Faction.Dezevez, PlayerMatType.Industrial) when MillProducesOil(aiPlayer.player):
                resourceDemandPriority[ResourceType.oil] = 1;
                break;
            case (Faction.Raruda, PlayerMatType.Mechanical):
                Rank(food: 4, metal: 3, oil: 1, wood: 2);
                break;
            case (Faction.Dovida, PlayerMatType.Innovative) when resourceAccess[ResourceType.metal] >= 2:
                resourceDemandPriority[ResourceType.metal] = 1;
                break;
            case (Faction.Dovida, PlayerMatType.Militant) when resourceAccess[ResourceType.wood] == 0:
                resourceDemandPriority[ResourceType.wood] = 10;
                break;
        }
        ChooseResources(resourceDemand);
    }

    public override float ResourcePriority(AiPlayer aiPlayer, GameHex hex) => WorthOfWorkerOn(aiPlayer, hex, false, 0.6f);

    public override float isWorthAttacking(GameHex hex, AiPlayer aiPlayer)
    {
        const int popularityToLose = 6;
        switch (Seat(aiPlayer))
        {
            case (Faction.Rovuzu or Faction.Varuza, _):
                return WorthWithoutWorkers(hex);
            case (Faction.Dezevez, PlayerMatType.Industrial):
            case (Faction.Raruda, not PlayerMatType.Industrial):
            case (Faction.Vuveve, PlayerMatType.Industrial or PlayerMatType.Engineering or PlayerMatType.Mechanical):
                if (CannotBeat(hex, aiPlayer))
                    return 0;
                return Seat(aiPlayer) is (Faction.Vuveve, PlayerMatType.Industrial) && aiPlayer.player.Popularity <= popularityToLose
                    ? hex.GetResourceCount() / 2
                    : WorthOfSpoils(hex, aiPlayer);
            default:
                return 1;
        }
    }

    public override void UpdateMechOrder(AiPlayer aiPlayer)
    {
        base.UpdateMechOrder(aiPlayer);
        switch (Seat(aiPlayer))
        {
            case (Faction.Raruda, PlayerMatType.Industrial or PlayerMatType.Militant):
                RankSkills(10, 6, 4, 8);
                break;
            case (Faction.Dovida, not (PlayerMatType.Industrial or PlayerMatType.Patriotic)):
                RankSkills(8, 6, 4, 10);
                break;
            case (Faction.Vuveve, PlayerMatType.Mechanical):
                RankSkills(11, 8, 4, 10);
                break;
        }
        ChooseNextMech(aiPlayer);
    }

    public void UpdateRecruitOneTimeOrder(AiPlayer aiPlayer)
    {
        if (Seat(aiPlayer) is (Faction.Dovida, not PlayerMatType.Patriotic))
            recruitOneTimePriority[GainType.Power] = 20;
    }

    /// <summary>A militant Raruda opens up resources that nobody produces yet, even where another hex is worth more.</summary>
    protected override GameHex? FindBetterPlace(AiPlayer aiPlayer, Worker worker, GameHex from)
    {
        if (Seat(aiPlayer) is not (Faction.Raruda, PlayerMatType.Militant))
            return base.FindBetterPlace(aiPlayer, worker, from);
        GameHex? choice = null;
        var worthOfChoice = 0f;
        foreach (var hex in from.GetFieldsAccessible(worker, false))
        {
            if (!IsProduction(hex) || !IsFreeOrOwn(aiPlayer, hex))
                continue;
            var worth = ResourcePriority(aiPlayer, hex);
            if (worth <= 0 || (choice != null && !HasTwoAdvantages(worth > worthOfChoice, AccessFrom(hex) == 0, AccessFrom(choice) >= 1)))
                continue;
            (choice, worthOfChoice) = (hex, worth);
        }
        return choice;

        static bool HasTwoAdvantages(bool first, bool second, bool third) => first ? second || third : second && third;
    }

    static bool MillProducesOil(Player player) => player.matPlayer.GetBuilding(BuildingType.Mill)?.position is { hexType: HexType.tundra } hex
        && hex.Owner == player && hex.GetOwnerWorkers().Count >= 2;
}
