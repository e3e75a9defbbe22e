namespace Velmor.UI;

/// <summary>Shows what changed on an opponent's mat.</summary>
public partial class ShowEnemyMoves
{
    public SceneObject? enemyMat;
    public SceneObject[] enemyPlayerMats = [];

    public void MatAnimation(Player player, DownActionType actionDown, TopActionType actionTop, GainType gainType) { }
    public void MatAnimation(Player player, DownActionType actionDown) { }
}
