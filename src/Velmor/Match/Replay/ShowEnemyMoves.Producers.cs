namespace Velmor.UI;

/// <summary>Turns the steps that the match reports into things to show.</summary>
public partial class ShowEnemyMoves
{
    public void OnEnemyPayResourcesFromHex(EnemyPayResourceFromHexInfo info) { }
    public void OnEnemyBuildActionAnim(BuildEnemyActionInfo info) { }
    public void OnEnemyDeployActionAnim(DeployEnemyActionInfo info) { }
    public void OnEnemyGenerateRecruitBonusActionAnim(EnlistBonusEnemyActionInfo info) { }
    public void OnEnemysBonusesEnd() { }
    public void OnEnemyRecruitActionAnim(EnlistEnemyActionInfo info) { }
    public void OnEnemyTradeActionAnim(TradeEnemyActionInfo info) { }
    public void OnEnemyUpgradeActionAnim(UpgradeEnemyActionInfo info) { }
    public void OnEnemyUnitMoveAnim(MoveEnemyActionInfo info) { }
    public void OnEnemyLoadResourcesAnim(LoadResourcesEnemyActionInfo info) { }
    public void OnEnemyLoadWorkerAnim(LoadWorkerActionInfo info) { }
    public void OnEnemyUnloadWorkerAnim(UnloadWorkerActionInfo info) { }
    public void OnEnemyRetreatUnitsMoveAnim(MoveRetreatEnemyActionInfo info) { }
    public void OnEnemyProduceActionAnim(ProduceEnemyActionInfo info) { }
    public void OnEnemyProduceWorkerSave(GainWorkerEnemyActionInfo info) { }
    public void OnEnemyProduceWorkerActionAnim(GainWorkersEndEnemyActionInfo info) { }
    public void OnEnemyGainTopStatsAnim(GainTopStatsEnemyActionInfo info) { }

    public void OnBotEndTurn(EndTurnActionInfo info) => enemyActionAnimations.Enqueue(new EndTurnAnimation
    {
        animationType = EnemyActionAnimationType.EndTurnAnimation,
        actionOwner = info.actionOwner,
        owner = info.owner,
    });

    public void CamToHexOnTurnStart(Vector2 hex, Faction faction) { }
    public void CamToBaseOnTurnStart(Faction faction) { }
}
