/*
 * Shows a player's objective cards and claims them, by their index in `objectiveCards`. A claim
 * enters through CompleteObjectiveWithWarning, which may ask first, or directly through
 * CompleteObjective. That either leaves the turn running or ends it through NextTurn. On both
 * paths TakeObjective comes before any change of turn, because it reads the card from
 * PlayerCurrent.
 */
namespace Velmor.UI;

/// <summary>Objectives that a player claims.</summary>
public sealed partial class GameController
{
    public void ShowObjectiveCurrentPlayer(int index)
    {
        Player player = PlayerShown;
        objectiveCardPresenter.SetCard(player.objectiveCards[index], factionInfo[player.matFaction.faction].logo);
    }

    /// <summary>Asks first when the claim would end the turn with a bottom action still open.</summary>
    public void CompleteObjectiveWithWarning(int index)
    {
        // The claim is handed to Ask as a callback, so nothing has been taken when this method
        // returns from that branch.
        if (OptionsManager.IsWarningsActive && !GameManager.CanPlayerDoActionAfterObjective(index)
            && EndTurnControl.BottomActionIsOpen(GameManager.PlayerCurrent!))
            endTurn.Ask("GameScene/WarningBottomActive", () => CompleteObjective(index));
        else CompleteObjective(index);
    }

    public void CompleteObjective(int index)
    {
        GameManager match = GameManager;
        WorldSFXManager.PlaySound(SoundEnum.GuiOjectivesComplitedClick, AudioSourceType.Buttons);
        OnObjectiveCompleted?.Invoke();
        if (match.CanPlayerDoActionAfterObjective(index))
        {
            TakeObjective(index);
            UpdateStats(true, true);
            undoController.AfterSideStep();
            return;
        }
        Player player = match.PlayerCurrent!;
        EndTurnButtonEnable();
        match.actionManager.BreakSectionAction(false);
        DisableSections();
        TakeObjective(index);
        UpdateStats(true, true);
        // Asked after TakeObjective, so the answer takes this claim into account. If another claim
        // is possible, the turn stays open with its sections disabled and the end button enabled.
        if (CanCompleteAnother(player)) undoController.AfterSideStep();
        else NextTurn();
    }

    void TakeObjective(int index)
    {
        GameManager.OnObjectiveCompleted(index);
        objectiveCardPresenter.OnCompleted(GameManager.PlayerCurrent!.objectiveCards[index]);
    }

    /// <summary>Only one faction may complete both of its objectives.</summary>
    static bool CanCompleteAnother(Player player) =>
        (player is { matFaction.faction: Faction.Vuveve, ObjectivesDone: 1 } && player.CanCompleteObjective(0)) || player.CanCompleteObjective(1);
}
