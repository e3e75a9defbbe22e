namespace Velmor.UI;

/// <summary>Shows one step on the board.</summary>
public partial class ShowEnemyMoves
{
    public RecruitBonusAnimationInfo recruitBonusAnimationInfo = new();

    public void ActionAnimationInterpreter(EnemyActionAnimation animation) { }
}
