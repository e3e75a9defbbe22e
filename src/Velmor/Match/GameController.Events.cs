namespace Velmor.UI;

/// <summary>What the match reports, brought to the screen.</summary>
public sealed partial class GameController
{
    public bool AmmoPoolEmpty;

    public void UpdateStats(bool refreshMatSections, bool updateStaticObjects) { }
    public void UpdateStats(Player player, bool refreshMatSections, bool updateStaticObjects) { }
    public void UpdateStatsPresenter() { }
    public void HideHumanPlayerInfo() { }
    public void ShowHumanPlayerInfo() { }
    public void ShowCombatCards() { }
    public void HideCombatCards() { }
    public bool AmmoCardsInvisible() => false;
    public bool IsAmmoPoolEmpty() => AmmoPoolEmpty;
    public void MinimizePlayerMat() { }
    public void MaximizePlayerMat() { }
    public void ShowScorePreview() { }
    public void ShowObjectiveCurrentPlayer(int index) { }
    public void CompleteObjectiveWithWarning(int index) { }
    public void CompleteObjective(int index) { }
    public void OnLeftTabToggleClicked(int id) { }
    public void OnLeftTabClosed(int id) { }
    public void MenuOpening() { }
    public void AddFactoryCard() { }
}
