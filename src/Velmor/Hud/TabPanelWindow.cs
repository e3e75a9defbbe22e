/*
 * Implements IPlayerTabs, as TopMenuPanelsManager does for phones, so code that holds the
 * interface can drive either with the same calls. The methods declared here have empty bodies and
 * leave the state unchanged.
 */
namespace Velmor.UI;

/// <summary>The tabs with everything about a player.</summary>
public class TabPanelWindow : Component, IPlayerTabs
{
    public void Init(StructureBonusCard card) { }
    public void UpdatePlayerInfo(GameController.FactionInfo factionInfo, FactionBasicInfo texts, List<ObjectiveCard> objectiveCards, List<CombatCard> combatCards, bool preview) { }
    public void FocusObjectiveCard(int index, bool focus) { }
    public void FocusAllObjectiveCards(bool focus) { }
    public void HideObjectiveCardPreviewTitles() { }
    public void ShowObjectiveCardPreviewTitles() { }
    public void DisableObjectiveCardsTab() { }
    public void DisableEndTurnObjectives() { }
    public void MechPanelUpgrade() { }
}
