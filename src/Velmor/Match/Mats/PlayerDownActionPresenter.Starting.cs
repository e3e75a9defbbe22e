/*
 * Leads a click on the lower action through confirmation and warnings to its start. ClickAction
 * either explains a closed action or marks the option as chosen and goes on to StartAction,
 * directly or through the hint window. StartAction asks at most one question itself, and the paths
 * that go ahead end in SelectAction, which hands over to the mat. The questions' callbacks carry
 * the mat and section id read at the start.
 */
namespace Velmor.UI;

/// <summary>From the click on the lower action to its start: confirmation, then the questions.</summary>
public sealed partial class PlayerDownActionPresenter
{
    public void ClickAction()
    {
        if (!Mat!.BeginClick()) return;
        // A closed option can still be clickable, since DisableAllButtons(true) clears
        // actionEnabled but leaves the plate interactable. Such a click only gets the explanation,
        // without a way to start.
        if (!actionEnabled[0])
        {
            MatSounds.Play(SoundEnum.PlayersBoardInactiveScreenClick);
            ShowHelp(false);
            return;
        }
        SetLook(0, OptionLook.Chosen);
        Section!.SetTubeLamp(1);
        GameController.Instance.MinimizePlayerMat();
        if (!OptionsManager.IsConfirmActions)
        {
            StartAction();
            return;
        }
        ShowHelp(true);
        MatSounds.Play(MatSounds.Of(actionType).Click);
    }

    /// <summary>Confirmed, or no confirmation is wanted.</summary>
    public void StartAction()
    {
        (int sectionId, MatPlayerPresenter mat) = (Section!.sectionID, Mat!);
        notEnoughResourcesDialog?.Hide();
        if (GetAction() is not { } action || player is not { } owner) return;
        // True only while neither action of this turn is finished and the top one could still
        // bring something.
        bool skipsTopAction = !owner.topActionFinished && !owner.downActionFinished && Section.topActionPresenter.CanStillBring;
        if (skipsTopAction && OptionsManager.IsWarningsActive)
            mat.Ask(mat.topActionAvailable, "MatHelp/AskSkipTop", () => StartWithoutTopAction(mat, sectionId, action), mat.TakeClickBack);
        else if (!actionEnabled[0]) ShowHelp(true);
        else if (!action.CanPlayerPayActions())
        {
            // The section is chosen even though nothing can be paid; then the windows due before
            // the next turn follow.
            SelectAction(mat, sectionId);
            GameController.Instance.PopupWindowsBeforeNextTurn();
        }
        else if (!HasSuitablePlace) SuitablePlaceForActionWarning(mat, sectionId);
        else if (action.CanPlayerGainFromActions() && !(actionType == DownActionType.Build && action.IsMaxReached())) SelectAction(mat, sectionId);
        else
        {
            // Reached when nothing can be gained, and for Build at its maximum even if
            // CanPlayerGainFromActions says yes.
            string rest = MatHelp.Rest(action, OwnRecruitBonus(action));
            mat.Ask(mat.maxedOutWarning, "MatHelp/AskNothingGained", () => SelectAction(mat, sectionId), mat.TakeClickBack, rest);
        }
    }

    void StartWithoutTopAction(MatPlayerPresenter mat, int sectionId, DownAction action)
    {
        // Read before SelectAction starts the action, and used after it to decide whether the turn
        // ends.
        bool isPaid = action.CanPlayerPayActions();
        if (isPaid && !HasSuitablePlace)
        {
            SuitablePlaceForActionWarning(mat, sectionId);
            return;
        }
        SelectAction(mat, sectionId);
        // Fits the caption in ShowHelp, which names the end of the turn when the action cannot be
        // paid.
        if (!isPaid && OptionsManager.IsConfirmActions) GameController.Instance.NextTurn();
    }

    public void SuitablePlaceForActionWarning(MatPlayerPresenter mat, int sectionId) =>
        mat.Ask(mat.noSuitablePlace, "MatHelp/AskNoPlace", () => SelectAction(mat, sectionId));

    /// <summary>Nothing is asked any more: chooses the section and starts the action.</summary>
    public void SelectAction(MatPlayerPresenter mat, int sectionId)
    {
        if (GetAction() is { } action && action.CanPlayerPayActions()) MatSounds.Play(MatSounds.Of(actionType).Start);
        mat.ShowSectionMatActionSelection(false);
        // StartBottomAction is not told which section is meant, so the section has to be selected
        // first.
        mat.MatPlayerSectionSelected(sectionId);
        mat.StartBottomAction();
    }
}
