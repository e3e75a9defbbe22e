namespace Velmor.UI;

/// <summary>The panels with everything about a player, as the rest of the match knows them. Some things only one presentation shows.</summary>
public interface IPlayerTabs
{
    void Init(StructureBonusCard card);
    void UpdateStats(Player player) { }
    void UpdatePlayerInfo(GameController.FactionInfo factionInfo, FactionBasicInfo texts,
        List<ObjectiveCard> objectiveCards, List<CombatCard> combatCards, bool preview);
    void FocusObjectiveCard(int index, bool focus);
    void FocusAllObjectiveCards(bool focus);
    void DisableEndTurnObjectives();
    /// <summary>Somebody else may look at the screen now: the objectives cannot be opened until their owner has it again.</summary>
    void HideObjectiveCardPreviewTitles();
    void ShowObjectiveCardPreviewTitles();
    void MechPanelUpgrade() { }
    void OnUndo() { }
}
