namespace Velmor.UI;

/// <summary>Shows, one after the other, what the other players did.</summary>
public partial class ShowEnemyMoves : Component
{
    static ShowEnemyMoves? instance;
    public static ShowEnemyMoves Instance => instance.Alive()!;

    public bool animationInProgress;
    public bool fastForwardAnimationsActive;
    public BasePositions[] basePositions = [];
    public List<GameHex> payGainHexes = [];
    public CameraMovementEffects cameraMovementEffects = null!;
    readonly Queue<EnemyActionAnimation> enemyActionAnimations = [];
    EnemyActionAnimation? lastAnimation;

    protected override void OnCreated() => instance = this;

    public void Init() => enemyActionAnimations.Clear();
    public void ClearDelegates() { }
    public void OnTurnEnd() { }
    public void OnUndo() { }
    public void ClearOnLoad() => enemyActionAnimations.Clear();
    public void ResetMergeActionsFlags() { }
    public void CleanSkippedHexesUpdateBool() { }

    public void ReattachDelegates()
    {
        GameController hub = GameController.Instance;
        if (GameController.GameManager.IsMultiplayer || hub.endGameSequencePresenter.playedSequence) return;
        hub.AddGameEndedListerner();
        if (GameController.GameManager.GameFinished) hub.GameEnded();
    }

    public void GetNextAnimation()
    {
        if (animationInProgress) return;
        // Until the steps can be shown, the turn goes on as soon as they have all come.
        if (enemyActionAnimations.TryDequeue(out lastAnimation) && enemyActionAnimations.Count > 0) return;
        lastAnimation = null;
        ReattachDelegates();
        GameManager match = GameController.GameManager;
        if (match is { IsMultiplayer: false, PlayerCurrent.IsHuman: false } && !(match.combatManager.IsPlayerInCombat() && match.combatManager.defender is { IsHuman: true }))
            GameController.Instance.GetNextPlayerAfterEnemyAnimation();
    }

    public bool MoreAnimations() => enemyActionAnimations.Count > 0;
    public bool AllAnimationsFinished() => !animationInProgress && enemyActionAnimations.Count == 0;
    public bool IsNextAnimationTypeOf(Type type) => enemyActionAnimations.TryPeek(out EnemyActionAnimation? next) && next.GetType() == type;
    public void SetLastAnimation(EnemyActionAnimation? lastAnimation) => this.lastAnimation = lastAnimation;
    public void SetAnimationInProgress(bool inProgress) => animationInProgress = inProgress;

    public void WorkerLoadedReport() { }
    public void WorkerUnloadedReport() { }
    public void MoveEndedReport(bool takeOwnerPosition) { }
    public bool LastMoveToTakeOwnerPositionAnimation() => true;
    public void ClearAnimationReportCounters() { }

    public string GetActionNameText(LogInfoType type) => "";
}
