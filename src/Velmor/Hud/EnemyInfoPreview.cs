/*
 * Gives callers a shared instance that reports enemy info as not visible.
 */
namespace Velmor.UI;

public class EnemyInfoPreview : SingletonMono<EnemyInfoPreview>
{
    public void Visibility(bool show, Player? player) { }
    public void TurnOffEnemyPlayerInfo() { }
    public bool IsEnemyInfoVisible() => false;
}
