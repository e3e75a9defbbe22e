namespace Velmor.UI;

/// <summary>What the mat asks and explains. One thing at a time.</summary>
public sealed partial class MatPlayerPresenter
{
    ActionContextWindow? shownHint;
    bool hintOnlyExplains;

    /// <summary>A click on any option: what belonged to the one before leaves.</summary>
    /// <returns>false on a mat without a player, and before the one at turn has taken the device</returns>
    internal bool BeginClick()
    {
        if (player == null || player == GameController.GameManager.PlayerCurrent && GameController.Instance.device.IsAwaited) return false;
        DisableAllDialogs();
        DisableHints();
        ResetActionSectionButtonsBackgrounds();
        foreach (MatPlayerSectionPresenter section in matSection) section.ShowLampOfChoice();
        return true;
    }

    /// <param name="start">none where the action cannot be started now</param>
    internal void ShowHint(ActionContextWindow hint, PlayerActionPresenter option, Action? start, string term)
    {
        // It would cover the slip of the running step, and nothing would bring that back.
        if (start == null && HumanInputHandler.Instance.GetSelectedPresenter() != null) return;
        DisableHints();
        (shownHint, hintOnlyExplains) = (hint, start == null);
        hint.ClearCloseEvent();
        if (start != null)
        {
            hint.OfferStart(term, () =>
            {
                OptionsManager.RememberConfirmation();
                start();
            });
            hint.OnClose += TakeClickBack;
        }
        else hint.OfferNothing();
        hint.TellWhyToConfirm(start != null && OptionsManager.IsConfirmationNew);
        hint.SetActive(true);
    }

    /// <summary>An option was clicked, and its slip waits for a confirmation.</summary>
    internal bool AwaitsConfirmation => !hintOnlyExplains && shownHint.Alive() is { Object.ActiveInHierarchy: true };

    /// <summary>The player thinks again: the clicked option is offered as before.</summary>
    internal void TakeClickBack()
    {
        if (shownHint.Alive() is { Object.ActiveInHierarchy: true }) return;
        ResetActionSectionButtonsBackgrounds();
        foreach (MatPlayerSectionPresenter section in matSection) section.ShowLampOfChoice();
        if (player is { ActionInProgress: false, downActionFinished: false }) GameController.Instance.MaximizePlayerMat();
    }

    /// <param name="rest">what the action brings all the same; the question names it then</param>
    internal void Ask(YesNoDialog dialog, string term, YesNoDialog.OnClick yes, YesNoDialog.OnClick? no = null, string rest = "") =>
        dialog.Ask(rest == "" ? Texts.Get(term) : string.Format(Texts.Get("MatHelp/AskOnlyRest"), rest))
            .Show(GameController.factionInfo[player!.matFaction.faction].logo, yes, no ?? TakeClickBack);

    public void DisableAllDialogs()
    {
        foreach (YesNoDialog dialog in (YesNoDialog[])[topActionAvailable, maxResources, noSuitablePlace, maxedOutWarning]) dialog.Hide();
    }

    public void DisableHints()
    {
        shownHint.Alive()?.SetActive(false);
        shownHint = null;
    }

    /// <summary>The slip that waits for a confirmation.</summary>
    public void ShowSectionMatActionSelection(bool show)
    {
        if (!show) DisableHints();
        else shownHint.Alive()?.SetActive(true);
    }

    /// <summary>The slip that says why an option is closed, such as that its section was used last turn.</summary>
    public void ShowSectionMatActionReloading(bool show)
    {
        if (hintOnlyExplains) ShowSectionMatActionSelection(show);
    }

    public void ShowActionLabels(bool show)
    {
        foreach (MatPlayerSectionPresenter section in matSection)
        {
            section.topActionPresenter.ShowActionLabel(show);
            section.downActionPresenter.actionLabel?.SetActive(show);
        }
    }
}
