/*
 * Receives the reports of the match and queues what the replay will show, mostly a camera flight
 * followed by the step it leads to. The Queue overloads stamp a step with its faction and log
 * type, put it in enemyActionAnimations and remember it in lastAnimation, which other producers
 * consult. Two kinds are collected first: enlist bonuses until OnEnemysBonusesEnd and new workers
 * until OnEnemyProduceWorkerActionAnim. The QueueFlight helpers add nothing while camera
 * animations are off, so the steps must work without them.
 */
namespace Velmor.UI;

/// <summary>Turns the steps that the match reports into things to show.</summary>
public partial class ShowEnemyMoves
{
    /// <summary>
    /// Filled by OnEnemyProduceWorkerSave and emptied once the production or encounter has reported
    /// its end.
    /// </summary>
    readonly Queue<Worker> workersToAnimation = [];
    /// <summary>
    /// Held back because the flight that comes before the bonuses depends on how many there are and
    /// whose they are.
    /// </summary>
    readonly List<EnemyActionAnimation> bonusAnimationList = [];

    public void OnEnemyPayResourcesFromHex(EnemyPayResourceFromHexInfo info)
    {
        payGainHexes.Add(info.gameHex);
        QueueFlightOver(info.allHexes, info.actionOwner, info.actionType);
        Queue(info, new PayResourceAnimation
        {
            hex = info.gameHex,
            resourceType = info.resourceType,
            amountOfResources = info.amount,
        });
    }

    public void OnEnemyBuildActionAnim(BuildEnemyActionInfo info)
    {
        QueueFlightTo(info.buildingHex, info.actionOwner, info.actionType);
        Queue(info, new BuildSpawnAnimation
        {
            hex = Hub.GetGameHexPresenter(info.buildingHex),
            owner = info.actionOwner,
            buildingToSpawn = info.building,
        });
    }

    public void OnEnemyDeployActionAnim(DeployEnemyActionInfo info)
    {
        QueueFlightTo(info.mechHex, info.actionOwner, info.actionType);
        Queue(info, new SpawnMechAnimation
        {
            deployPosition = info.mechHex,
            mechToSpawn = info.mechToDeploy,
        });
        // A second flight, since the skill markers go to mechs that may stand far from the new
        // one.
        QueueFlightOver(info.allHexes, info.actionOwner, info.actionType);
        Queue(info, new MechSkillAnimation
        {
            mechHex = info.mechHex,
            allPlayerBattleUnits = info.allPlayerBattleUnits,
            skillIndex = info.skillIndex,
            mechToDeploy = info.mechToDeploy,
        });
    }

    /// <summary>Waits until all neighbours have got theirs.</summary>
    public void OnEnemyGenerateRecruitBonusActionAnim(EnlistBonusEnemyActionInfo info)
    {
        // Owner and type are set here because OnEnemysBonusesEnd uses the overload of Queue that
        // does not stamp them.
        lastAnimation = new GainTopStatsAnimation
        {
            actionOwner = info.actionOwner,
            actionType = LogInfoType.RecruitBonus,
            gainType = info.oneTimeBonus,
            isRecruitBonusAnimation = true,
            resourceStartPosition = GetBaseResourcePosition(info.actionOwner, coinMaxHeight),
        };
        bonusAnimationList.Add(lastAnimation);
    }

    /// <summary>Four bonuses and more would take too long.</summary>
    public void OnEnemysBonusesEnd()
    {
        const int Most = 3;
        // One bonus gets a flight to that faction's home, two or three a flight that takes in all
        // their capitals. With four neither branch applies and the bonuses are cleared without
        // being shown.
        if (bonusAnimationList.Count == 1) QueueFlightHome(bonusAnimationList[0].actionOwner, LogInfoType.RecruitBonus);
        else if (bonusAnimationList.Count is > 1 and <= Most)
            QueueFlightOver([.. bonusAnimationList.Select(bonus => Match.GetPlayerByFaction(bonus.actionOwner)?.GetCapital())],
                Match.PlayerCurrent!.matFaction.faction, LogInfoType.RecruitBonus);
        if (bonusAnimationList.Count <= Most)
            foreach (EnemyActionAnimation bonus in bonusAnimationList) Queue(bonus);
        bonusAnimationList.Clear();
    }

    public void OnEnemyRecruitActionAnim(EnlistEnemyActionInfo info)
    {
        QueueFlightOver(info.allHexes, info.actionOwner, info.actionType);
        Queue(info, new EnlistMatAnimation
        {
            DownAction = info.typeOfDownAction,
            owner = Match.GetPlayerByFaction(info.actionOwner)!,
        });
    }

    public void OnEnemyTradeActionAnim(TradeEnemyActionInfo info)
    {
        payGainHexes.AddRange(info.hexes);
        // The order tells the trade: first the coin rises at the home, then the camera goes to the
        // hexes where the goods appear.
        QueueFlightHome(info.actionOwner, info.actionType);
        Queue(info, new PayTopStatsAnimation
        {
            gainType = GainType.Coin,
            resourceStartPosition = GetBaseResourcePosition(info.actionOwner, coinMinHeight),
        });
        QueueFlightOver(info.hexes, info.actionOwner, info.actionType);
        // Hexes and goods are paired by position, so both lists must be in the same order. Zip
        // stops at the shorter one.
        foreach ((GameHex hex, OrderedDictionary<ResourceType, int> resources) in info.hexes.Zip(info.resourcesToTrade))
            foreach (ResourceType type in resources.Keys) Queue(info, Production(hex, type, 1));
    }

    /// <summary>
    /// No flight is needed, as an upgrade is shown on the mat and not on the board. The paid
    /// resource tells which bottom action became cheaper, and the gain tells the top action.
    /// </summary>
    public void OnEnemyUpgradeActionAnim(UpgradeEnemyActionInfo info) => Queue(info, new UpgradeAnimation
    {
        owner = Match.GetPlayerByFaction(info.actionOwner)!,
        downAction = GetDownActionType(info.DownResource),
        topAction = GetTopActionType(info.TopAction),
        gainType = info.TopAction,
    });

    public void OnEnemyProduceActionAnim(ProduceEnemyActionInfo info)
    {
        payGainHexes.Add(info.hex);
        QueueFlightTo(info.hex, info.actionOwner, LogInfoType.Produce);
        Queue(Production(info.hex, info.resourceType, info.amount), info.actionOwner, LogInfoType.Produce);
    }

    public void OnEnemyProduceWorkerSave(GainWorkerEnemyActionInfo info)
    {
        // A worker may be reported more than once before the end comes, and it must appear only
        // once.
        foreach (Worker worker in info.workers)
            if (!workersToAnimation.Contains(worker)) workersToAnimation.Enqueue(worker);
    }

    public void OnEnemyProduceWorkerActionAnim(GainWorkersEndEnemyActionInfo info)
    {
        LogInfoType type = info.fromEncounter ? LogInfoType.GainWorker : LogInfoType.Produce;
        QueueFlightTo(info.deployPosition, info.actionOwner, type);
        // The step gets a list of its own, because the shared queue is emptied right after and the
        // step plays later.
        Queue(new ProduceWorkerAnimation
        {
            hex = info.deployPosition,
            workersToAnimation = [.. workersToAnimation],
        }, info.actionOwner, type);
        workersToAnimation.Clear();
    }

    public void OnEnemyGainTopStatsAnim(GainTopStatsEnemyActionInfo info)
    {
        QueueFlightHome(info.actionOwner, info.actionType);
        // One step for each unit gained, so a gain of 3 queues three markers that come down
        // shortly after one another. With an amount of 0 only the flight remains.
        for (int i = 0; i < info.resourcesToGainAmount; i++)
            Queue(info, new GainTopStatsAnimation
            {
                gainType = info.gainType,
                resourceStartPosition = GetBaseResourcePosition(info.actionOwner, coinMaxHeight),
            });
    }

    public void OnBotEndTurn(EndTurnActionInfo info)
    {
        // Loads whose mech did nothing afterwards are dropped, or they would be shown boarding in
        // a later turn.
        loadToMechAnimations.Clear();
        Queue(new EndTurnAnimation { owner = info.owner }, info.actionOwner, default);
    }

    public void CamToHexOnTurnStart(Vector2 hex, Faction faction) => Queue(FlightTo(hex), faction, LogInfoType.TurnStarts);

    public void CamToBaseOnTurnStart(Faction faction)
    {
        // Not remembered, so lastAnimation still names the step before it. A faction without a
        // player gets no flight.
        if (Match.GetPlayerByFaction(faction) is { } player) QueueFlightOver(player.OwnedFields(false), faction, LogInfoType.TurnStarts, remember: false);
    }

    /// <summary>The bottom action that is paid with a resource.</summary>
    static DownActionType GetDownActionType(ResourceType resource) => resource switch
    {
        ResourceType.oil => DownActionType.Upgrade,
        ResourceType.metal => DownActionType.Deploy,
        ResourceType.food => DownActionType.Enlist,
        ResourceType.wood => DownActionType.Build,
        _ => DownActionType.Factory,
    };

    /// <summary>
    /// Two gains lead to most top actions, for instance Power and CombatCard to Bolster. A gain not
    /// listed falls to Factory.
    /// </summary>
    static TopActionType GetTopActionType(GainType gain) => gain switch
    {
        GainType.Coin or GainType.Move => TopActionType.MoveGain,
        GainType.Popularity or GainType.AnyResource => TopActionType.Trade,
        GainType.Power or GainType.CombatCard => TopActionType.Bolster,
        GainType.Produce => TopActionType.Produce,
        _ => TopActionType.Factory,
    };

    static ProduceResourceAnimation Production(GameHex hex, ResourceType type, int amount) => new()
    {
        hex = hex,
        resourceType = type,
        amountOfResources = amount,
    };

    void Queue(EnemyActionInfo info, EnemyActionAnimation animation) => Queue(animation, info.actionOwner, info.actionType);

    void Queue(EnemyActionAnimation animation, Faction owner, LogInfoType type, bool remember = true)
    {
        (animation.actionOwner, animation.actionType) = (owner, type);
        Queue(animation, remember);
    }

    /// <summary>
    /// With remember set to false the step is queued but stays invisible to producers that compare
    /// with lastAnimation, such as those that decide whether a flight is needed.
    /// </summary>
    void Queue(EnemyActionAnimation animation, bool remember = true)
    {
        enemyActionAnimations.Enqueue(animation);
        if (remember) lastAnimation = animation;
    }

    void QueueFlightTo(GameHex hex, Faction owner, LogInfoType type)
    {
        if (OptionsManager.IsCameraAnimationsActive) Queue(FlightTo(Hub.GetGameHexPresenter(hex).GetWorldPosition()), owner, type);
    }

    /// <summary>
    /// Only the faction is stored, so the place is left to be found when the step is played.
    /// </summary>
    void QueueFlightHome(Faction faction, LogInfoType type)
    {
        if (OptionsManager.IsCameraAnimationsActive) Queue(new CameraToBaseAnimation { faction = faction }, faction, type);
    }

    void QueueFlightOver(IEnumerable<GameHex?> hexes, Faction owner, LogInfoType type, bool remember = true)
    {
        // Nulls, such as the capital of a player that was not found, are dropped here. If none is
        // left there is no centre to fly to, and nothing is queued.
        List<GameHex> shown = [.. hexes.OfType<GameHex>()];
        if (!OptionsManager.IsCameraAnimationsActive || shown.Count == 0) return;
        Vector2[] places = [.. shown.Select(hex => Hub.GetGameHexPresenter(hex).GetWorldPosition())];
        // Places on the board are flat, so they are lifted into 3D for the centre and its X and Z
        // are packed back into the first two parts: a centre of (3, 0, 5) becomes a cameraPosition
        // of (3, 5, 0).
        Vector3 centre = AnimateCamera.Instance.CalculateCenterOfHexes([.. places.Select(VectorUtils.Vector2To3D)]);
        Queue(new CameraToAllHexesAnimation
        {
            cameraPosition = new(centre.X, centre.Z, 0),
            cameraZoom = AnimateCamera.Instance.CalculateZoomToShowGivenHexes(shown),
            places = places,
        }, owner, type, remember);
    }

    static CameraToHexAnimation FlightTo(Vector2 point) => new() { hex = point };
}
