/*
 * Leads a click through its checks to the running action. ClickAction either explains a closed
 * option, opens the help for confirmation, or goes straight to StartAction(index). That one passes
 * an open option to AskAndStart, which may put one question to the player. StartAction(sectionId,
 * index) then acts without asking again. An index of -1 means the action as a whole; wherever it
 * addresses a button it is raised to 0.
 */
namespace Velmor.UI;

/// <summary>From the click on an option to the start of its action: confirmation, then the questions.</summary>
public sealed partial class PlayerTopActionPresenter
{
    public void ClickAction(int index)
    {
        // The mat can refuse the click, and then nothing changes, not even the look.
        if (!Mat!.BeginClick()) return;
        if (!actionEnabled[Math.Max(0, index)])
        {
            MatSounds.Play(SoundEnum.PlayersBoardInactiveScreenClick);
            ShowHelp(index, false);
            return;
        }
        SetLook(Math.Max(0, index), OptionLook.Chosen);
        Section!.SetTubeLamp(1);
        GameController.Instance.MinimizePlayerMat();
        if (!OptionsManager.IsConfirmActions)
        {
            StartAction(index);
            return;
        }
        // With confirmation on, the click only marks the option; the action starts from the help
        // window's button.
        ShowHelp(index, true);
        MatSounds.Play(MatSounds.Of(actionType, index).Click);
    }

    /// <summary>Confirmed, or no confirmation is wanted. Asks first where the action would bring less than it could.</summary>
    public void StartAction(int index)
    {
        (int sectionId, MatPlayerPresenter mat) = (Section!.sectionID, Mat!);
        notEnoughResourcesDialog?.Hide();
        if (!actionEnabled[Math.Max(0, index)]) ShowHelp(index, true);
        else if (GetAction() is { } action) AskAndStart(mat, sectionId, index, action);
    }

    void AskAndStart(MatPlayerPresenter mat, int sectionId, int index, TopAction action)
    {
        mat.topActionAvailable.Hide();
        // Must be the overload with the section: the one with the index alone would come back here
        // and ask again.
        void Start() => StartAction(sectionId, index);
        // The first obstacle found decides the question: payment, then place, then gain. The
        // payment question comes even with warnings switched off; the others depend on that
        // option. The wording here depends on whether the lower action could still be paid.
        if (!action.CanPlayerPayActions()) mat.Ask(notEnoughResourcesDialog!, CanPayBelow ? "MatHelp/AskCannotPay" : "MatHelp/AskCannotPayEither", Start);
        else if (IsThereNoSuitablePlaceForAction(mat, sectionId, index)) SuitablePlaceForActionWarning(mat, sectionId, index);
        else if (action.CanPlayerGainFromActions(index) || !OptionsManager.IsWarningsActive)
        {
            if (NoSuitablePlaceForProduce()) MaxedOutWarning(mat, sectionId, index);
            else Start();
        }
        else if (actionType == TopActionType.Factory) MaxedOutWarning(mat, sectionId, index);
        else mat.Ask(mat.maxResources, "MatHelp/AskNothingGained", Start);
    }

    bool CanPayBelow => Section!.downActionPresenter.GetAction()?.CanPlayerPayActions() == true;

    /// <summary>
    /// For a factory card, one gain without a place is enough. With alternatives, index 1 checks
    /// only gain 1; with -1, or on a card that brings everything, all gains are checked. Trading
    /// needs a place only for option 0, the goods.
    /// </summary>
    public bool IsThereNoSuitablePlaceForAction(MatPlayerPresenter mat, int sectionId, int index) => actionType switch
    {
        TopActionType.Produce => !mat.SuitablePlaceForProduceCheck(),
        TopActionType.Trade => index == 0 && !mat.SuitablePlaceForTradeCheck(),
        TopActionType.Factory when GetAction() is { } action => FactoryGains(action, index).Any(gain =>
            action.CanPlayerGainBuildFromAction(gain) && !mat.SuitablePlaceForBuildCheck()
            || action.CanPlayerGainWorkerFromAction(gain) && !mat.SuitablePlaceForTradeWorkerCheck()),
        _ => false,
    };

    /// <summary>A card whose gains are no alternatives brings all of them.</summary>
    static IEnumerable<int> FactoryGains(TopAction action, int index) =>
        action.DifferentGain && index >= 0 ? [index] : Enumerable.Range(0, action.gainActionsCount);

    public void SuitablePlaceForActionWarning(MatPlayerPresenter mat, int sectionId, int index) =>
        WarnAndStart(mat, mat.noSuitablePlace, "MatHelp/AskNoPlace", sectionId, index);

    /// <summary>
    /// Needs a section with an action, since the rest of the text is taken from it.
    /// </summary>
    public void MaxedOutWarning(MatPlayerPresenter mat, int sectionId, int index) =>
        WarnAndStart(mat, mat.maxedOutWarning, "MatHelp/AskNothingGained", sectionId, index, MatHelp.Rest(GetAction()!));

    /// <summary>
    /// With warnings off there is no question, and the action starts at once.
    /// </summary>
    void WarnAndStart(MatPlayerPresenter mat, YesNoDialog question, string term, int sectionId, int index, string rest = "")
    {
        void Start() => StartAction(sectionId, index);
        if (OptionsManager.IsWarningsActive) mat.Ask(question, term, Start, rest: rest);
        else Start();
    }

    /// <summary>All workers are on the board, and none of them stands where something grows.</summary>
    public bool NoSuitablePlaceForProduce() => OptionsManager.IsWarningsActive && SuitablePlaceForProduceUI();

    /// <summary>
    /// True only if production can add no worker, no place suits it and no worker is left idle.
    /// </summary>
    internal bool SuitablePlaceForProduceUI() =>
        actionType == TopActionType.Produce && GetAction() is { } action && !action.CanPlayerGainWorkerFromActions()
        && !Mat!.SuitablePlaceForProduceCheck() && player!.matPlayer.IdleWorkersCount() == 0;

    /// <summary>Nothing is asked any more: chooses the section and starts the action.</summary>
    public void StartAction(int sectionId, int index)
    {
        // The section is selected before StartTopAction, which is given only the option. The
        // action may already be over when that call returns, so topActionFinished is read after
        // it.
        MatPlayerPresenter mat = Mat!;
        MatSounds.Play(MatSounds.Of(actionType, index).Start);
        mat.ShowSectionMatActionSelection(false);
        mat.MatPlayerSectionSelected(sectionId);
        mat.StartTopAction(index);
        if (player!.topActionFinished) ResetButtonsBackgrounds();
        if (index != 0 && actionType == TopActionType.MoveGain) GameController.Instance.undoController.TriggerUndoInteractivityChange(true);
    }
}
