namespace Velmor.UI;

public class PayTopStatsAnimation : EnemyActionAnimation
{
    public GainType gainType;
    public float delayAfterAnimation;
    public Vector3 resourceStartPosition;
}

public class GainTopStatsAnimation : EnemyActionAnimation
{
    public GainType gainType;
    public float delayAfterAnimation;
    public Vector3 resourceStartPosition;
    public bool isRecruitBonusAnimation;
}

public class UpgradeAnimation : EnemyActionAnimation
{
    public Player owner = null!;
    public TopActionType topAction;
    public DownActionType downAction;
    public GainType gainType;
}

public class EnlistMatAnimation : EnemyActionAnimation
{
    public Player owner = null!;
    public DownActionType DownAction;
}
