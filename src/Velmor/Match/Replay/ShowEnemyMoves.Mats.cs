namespace Velmor.UI;

/// <summary>Shows what changed on an opponent's mat.</summary>
public partial class ShowEnemyMoves
{
    public SceneObject? enemyMat;
    public SceneObject[] enemyPlayerMats = [];

    void MatAnimation(Player player, DownActionType actionDown, TopActionType actionTop, GainType gainType) => EndStep();
    void MatAnimation(Player player, DownActionType actionDown) => EndStep();
    void HideMat() { }
}
