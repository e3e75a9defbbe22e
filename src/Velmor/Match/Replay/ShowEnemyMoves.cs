namespace Velmor.UI;

/// <summary>
/// Shows, one after the other, what the other players did. A bot plays its whole turn in one call, so the rules are
/// long past the steps that are shown here; the end of the replay starts the next turn.
/// </summary>
public partial class ShowEnemyMoves : Component
{
    static ShowEnemyMoves? instance;
    public static ShowEnemyMoves Instance => instance.Alive()!;

    /// <summary>A step is being shown, until whatever shows it calls <see cref="EndStep"/>.</summary>
    public bool animationInProgress;
    public bool fastForwardAnimationsActive;
    /// <summary>By faction.</summary>
    public BasePositions[] basePositions = [];
    /// <summary>Hexes whose piles wait for the replay.</summary>
    public List<GameHex> payGainHexes = [];
    public CameraMovementEffects cameraMovementEffects = null!;

    readonly Queue<EnemyActionAnimation> enemyActionAnimations = [];
    EnemyActionAnimation? lastAnimation;
    /// <summary>Steps were taken from the queue since the last replay ended.</summary>
    bool isReplaying;
    /// <summary>The end of what is shown, or will be, starts the next turn after a bot.</summary>
    public bool LeadsToNextTurn => isReplaying || MoreAnimations();

    static GameManager Match => GameController.GameManager;
    static GameController Hub => GameController.Instance;
    static TurnInfoPanel Banner => Hub.turnInfoPanel;

    protected override void OnCreated()
    {
        instance = this;
        BoardReports.StepShown += EndStep;
        BoardReports.PieceArrived += OnPieceArrived;
        BoardReports.FlightEnded += OnFlightEnded;
    }

    protected override void OnDestroyed()
    {
        BoardReports.StepShown -= EndStep;
        BoardReports.PieceArrived -= OnPieceArrived;
        BoardReports.FlightEnded -= OnFlightEnded;
    }

    protected override void OnFirstRun()
    {
        cameraMovementEffects = CameraMovementEffects.Instance;
        NoteProgress();
        if (fastForwardButton != null) fastForwardButton.Interactable = !Match.IsCampaign;
        if (PlatformManager.IsMobile) UpdateFastForwardButton();
    }

    protected override void OnFrame()
    {
        EndMovesWhenAllStand();
        EndFrozenStep();
    }

    protected override void OnDisabled()
    {
        ClearDelegates();
        ClearAnimationReportCounters();
        SetupNormalSpeed();
        lastAnimation = null;
    }

    public void Init()
    {
        ClearDelegates();
        FindHomes();
        GameController.OnEndTurnClick += ResetMergeActionsFlags;
        GameController.AfterEndTurnAIAndPlayer += AfterTurnChange;
    }

    public void ClearDelegates()
    {
        GameController.OnEndTurnClick -= ResetMergeActionsFlags;
        GameController.AfterEndTurnAIAndPlayer -= AfterTurnChange;
        payGainHexes.Clear();
        bonusAnimationList.Clear();
    }

    /// <summary>The next bot may have played already: the hexes that wait then are its own.</summary>
    void AfterTurnChange()
    {
        if (MoreAnimations()) UpdateFastForwardButton();
        else OnTurnEnd();
    }

    public void OnTurnEnd()
    {
        if (PlatformManager.IsMobile)
        {
            if (Match.IsMultiplayer ? Match.IsMyTurn() : Match.PlayerCurrent is { IsHuman: true }) SetupNormalSpeed();
            UpdateFastForwardButton();
        }
        CleanSkippedHexesUpdateBool();
    }

    /// <summary>Another state of the match takes the place of the one whose steps wait here.</summary>
    public void ClearOnLoad()
    {
        ClearAnimationReportCounters();
        ClearDelegates();
        enemyActionAnimations.Clear();
        workersToAnimation.Clear();
        loadToMechAnimations.Clear();
        walking.Clear();
        animationInProgress = isReplaying = false;
        running = lastAnimation = null;
        StopRoutines();
        HideMat();
        GiveCameraBack();
        ResourcesObjectPoolScript.Instance.HideAllObjects();
    }

    public void ResetMergeActionsFlags()
    {
        if (Match.IsMultiplayer) Hub.cameraControler.Release(this);
    }

    /// <summary>From now on the piles show again what the rules say.</summary>
    public void CleanSkippedHexesUpdateBool()
    {
        foreach (GameHex hex in payGainHexes) hex.skipTopActionPresentationUpdate = hex.skipDownActionPresentationUpdate = false;
        payGainHexes.Clear();
    }

    public bool MoreAnimations() => enemyActionAnimations.Count > 0;
    public bool AllAnimationsFinished() => !animationInProgress && enemyActionAnimations.Count == 0;
    public bool IsNextAnimationTypeOf(Type type) => enemyActionAnimations.TryPeek(out EnemyActionAnimation? next) && next.GetType() == type;
    public void SetLastAnimation(EnemyActionAnimation? lastAnimation) => this.lastAnimation = lastAnimation;
    public void SetAnimationInProgress(bool inProgress) => animationInProgress = inProgress;

    /// <summary>The home of each faction, wherever its capital lies on this board.</summary>
    void FindHomes()
    {
        basePositions = new BasePositions[Enum.GetValues<Faction>().Length];
        foreach (GameHex hex in Match.gameBoard.hexMap)
        {
            if (hex.hexType != HexType.capital) continue;
            Vector2 point = Hub.GetGameHexPresenter(hex).GetWorldPosition();
            basePositions[(int)hex.factionBase] = new() { faction = hex.factionBase, baseHex = point, resourceImagePosition = point };
        }
        recruitBonusAnimationInfo = RecruitBonusAnimationInfo.Above(basePositions);
    }
}
