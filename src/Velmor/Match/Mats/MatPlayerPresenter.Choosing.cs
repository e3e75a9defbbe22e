/*
 * Leads from the click on a section to the action handed to the rules. MatPlayerSectionSelected
 * makes the choice, StartTopAction and StartBottomAction look up the chosen section through the
 * player's currentMatSection, and both end in SectionActionSelected unless the player cannot pay.
 * While AdjustingPresenters is set, ChooseSection and SetSectionAction are left out and the price
 * does not stop an action, so only the display follows.
 */
namespace Velmor.UI;

/// <summary>A section is chosen, and its actions begin.</summary>
public sealed partial class MatPlayerPresenter
{
    /// <summary>
    /// The id is compared with section.sectionID and also used as an index, so each section must
    /// stand in matSection at the place its id names.
    /// </summary>
    public void MatPlayerSectionSelected(int sectionID)
    {
        GameController hub = GameController.Instance;
        if (!hub.AdjustingPresenters) GameController.GameManager.ChooseSection(sectionID);
        foreach (MatPlayerSectionPresenter section in matSection)
            if (section.sectionID != sectionID) CoolDown(section);
        matSection[sectionID].OnMatSectionSelected();
        hub.EndTurnButtonEnable();
    }

    /// <param name="gainActionId">the option; -1 for the action as a whole</param>
    public void StartTopAction(int gainActionId)
    {
        (MatPlayerSectionPresenter section, MatPlayerSection rules) = Chosen;
        PlayerTopActionPresenter buttons = section.topActionPresenter;
        if (!rules.ActionTop.CanPlayerPayActions() && !GameController.Instance.AdjustingPresenters)
        {
            // The action is left out. The bottom action can still be taken.
            section.OnMatSectionSelected();
            buttons.DisableAllButtons(false);
            DisableHints();
            GameController.Instance.undoController.TriggerUndoInteractivityChange(true);
            return;
        }
        // The clicked option counts only where the gains differ. Option 1 of such an action stays
        // 1; for any other action it becomes -1.
        int option = rules.ActionTop.DifferentGain ? gainActionId : -1;
        buttons.SelectAction(true, option);
        SectionActionSelected(rules.ActionTop, option);
    }

    public void StartBottomAction()
    {
        (MatPlayerSectionPresenter section, MatPlayerSection rules) = Chosen;
        // An action that cannot be paid ends here and never reaches SectionActionSelected.
        if (!rules.ActionDown.CanPlayerPayActions() && !GameController.Instance.AdjustingPresenters)
        {
            section.FinishDownAction();
            section.topActionPresenter.DisableAllButtons(false);
            DisableHints();
            return;
        }
        // The top action is closed and finished before the bottom one is selected, so starting the
        // bottom action gives up a top action not yet taken.
        section.topActionPresenter.DisableAllButtons(false);
        section.topActionPresenter.FinishAction();
        section.downActionPresenter.SelectAction();
        SectionActionSelected(rules.ActionDown, -1);
    }

    (MatPlayerSectionPresenter Section, MatPlayerSection Rules) Chosen
    {
        get
        {
            // Needs a bound player with a chosen section, as the number goes straight into
            // matSection as an index.
            int chosen = player!.currentMatSection;
            return (matSection[chosen], player.matPlayer.GetPlayerMatSection(chosen)!);
        }
    }

    /// <summary>Hands the action to the rules. One that needs no choice is over when this returns.</summary>
    /// <param name="gainActionId">the option; -1 for the action as a whole</param>
    public void SectionActionSelected(SectionAction action, int gainActionId)
    {
        GameController hub = GameController.Instance;
        GameManager match = GameController.GameManager;
        if (match.LastEncounterCard == null) hub.undoController.TriggerUndoInteractivityChange(true);
        matSection[player!.currentMatSection].DisableActionsAndSection(1, true);
        ShowSectionMatActionSelection(false);
        DisableHints();
        if (!hub.AdjustingPresenters) match.actionManager.SetSectionAction(action, this, gainActionId);
        // Read only after SetSectionAction, when ActionInProgress tells whether the move still
        // waits for the player. On phones undo is then switched off again, although it may have
        // been switched on above.
        bool isMoving = player.ActionInProgress && action.GetGainAction(0) is GainMove;
        if (isMoving && PlatformManager.IsMobile) hub.undoController.TriggerUndoInteractivityChange(false);
        if (player.topActionFinished && !player.ActionInProgress) match.CheckObjectiveCards();
        else hub.Tabs.FocusAllObjectiveCards(false);
    }
}
