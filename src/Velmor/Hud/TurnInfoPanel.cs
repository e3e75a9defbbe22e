/*
 * Takes the calls that other code makes for the banner; EndGameStatsPresenter, for one, calls
 * DisableEnemyActionInfo before it shows the final table. The methods have empty bodies and keep
 * no state.
 */
namespace Velmor.UI;

/// <summary>The banner that tells whose turn it is.</summary>
public class TurnInfoPanel : Component
{
    public void ActivateTurnInfoPanel() { }
    public void DeactivateTurnInfoPanel() { }
    public void ActivateTurnInfoPanelNoInput() { }
    public void ActivateTurnInfoPanelNoInput(Player player) { }
    public void SetActualPlayerInfo() { }
    public void EnableEnemyActionInfo(Faction faction) { }
    public void SetInfoText(string actionName) { }
    public void SetupActualActionAnimationName(string actionName) { }
    public void DisableEnemyActionInfo() { }
}
