/*
 * Holds the data of four kinds of replay step, without any behaviour: each class hands its own
 * EnemyActionAnimationType to the base, and whoever creates the step fills in the fields.
 */
namespace Velmor.UI;

public class PayTopStatsAnimation() : EnemyActionAnimation(EnemyActionAnimationType.PayTopStatsAnimation)
{
    public GainType gainType;
    public float delayAfterAnimation;
    public Vector3 resourceStartPosition;
}

public class GainTopStatsAnimation() : EnemyActionAnimation(EnemyActionAnimationType.GainTopStatsAnimation)
{
    public GainType gainType;
    public float delayAfterAnimation;
    public Vector3 resourceStartPosition;
    public bool isRecruitBonusAnimation;
}

public class UpgradeAnimation() : EnemyActionAnimation(EnemyActionAnimationType.UpgradeAnimation)
{
    /// <summary>
    /// Null until the creator sets it, and the compiler gives no warning when that is forgotten.
    /// </summary>
    public Player owner = null!;
    public TopActionType topAction;
    public DownActionType downAction;
    public GainType gainType;
}

public class EnlistMatAnimation() : EnemyActionAnimation(EnemyActionAnimationType.EnlistMatAnimation)
{
    public Player owner = null!;
    public DownActionType DownAction;
}
