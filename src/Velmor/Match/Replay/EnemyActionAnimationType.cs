/*
 * Tells the kinds of replay steps apart; each step class hands its value to the base constructor.
 * ActionAnimationInterpreter goes by class instead, so a new value alone shows nothing.
 */
namespace Velmor.UI;

public enum EnemyActionAnimationType
{
    CameraToBaseAnimation, PayTopStatsAnimation, PayResourcesAnimation, GainTopStatsAnimation, CameraToHexAnimation, MechSkillAnimation,
    UpgradeAnimation, ProduceResourceAnimation, ProduceWorkerAnimation, TradeResourceAnimation, CameraToAllHexes, SpawnBuildingAnimation,
    SpawnMechAnimation, EnlistMatAnimation, MoveUnitAnimation, MoveRetreatUnitsAnimation, LoadWorkerAnimation, UnloadWorkerAnimation,
    LoadResourcesAnimation, TakingPositionAfterFight, EndTurnAnimation,
}
