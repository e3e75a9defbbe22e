/*
 * Shows on a section which of its two actions can be paid and would bring something, and sets its
 * lamp and buttons to match. Init enters through CheckSection, a choice or a loaded match through
 * OnMatSectionSelected, and the end of the upper action through CheckDownAction. They rely on the
 * two colour methods, which ask the rules, paint the frames and return only whether the price can
 * be met; without a payable action, NothingToDo may suggest ending the turn.
 */
namespace Velmor.UI;

/// <summary>What can be done in the section now.</summary>
public partial class MatPlayerSectionPresenter
{
    MatPlayerSection? Rules => player?.matPlayer.GetPlayerMatSection(sectionID);

    public void CheckSection()
    {
        SetTubeLamp(0);
        if (WasUsedLastTurn)
        {
            SetTubeLamp(-1);
            topActionPresenter.DisableAllButtons(true);
            downActionPresenter.DisableAllButtons(true);
            SetSectionCooldown(true, false);
            return;
        }
        SetSectionCooldown(false, false);
        CheckActions();
        topActionPresenter.EnableAllButtons();
        downActionPresenter.EnableAllButtons();
    }

    public void CheckActions()
    {
        // Both calls must run, since each also repaints its frames; joining them with a
        // short-circuiting operator would leave the lower frame stale whenever the upper action
        // can be paid.
        bool top = UpdateTopActionColors(), down = UpdateDownActionColors();
        if (!top && !down) NothingToDo();
    }

    /// <summary>The upper action is over: the lower one is offered.</summary>
    public void CheckDownAction()
    {
        if (!UpdateDownActionColors()) NothingToDo();
        downActionPresenter.EnableAllButtons();
    }

    /// <returns>whether it can be paid</returns>
    public bool UpdateTopActionColors()
    {
        if (Rules is not { ActionTop: { } action }) return false;
        bool isPaid = action.CanPlayerPayActions();
        for (int i = 0; i < topActionPresenter.gainActionButton.Length; i++)
        {
            string badge = isPaid ? BadgeFor(action, i) : "";
            // The price outranks the gain: an unpaid action gets TooExpensive and no badge on each
            // option, while a paid one with "BadgeFull" gets GainsNothing.
            topActionPresenter.SetFrameColor(i, !isPaid ? TooExpensive : badge != "" ? GainsNothing : CanBeChosen);
            topActionPresenter.ShowBadge(i, badge);
        }
        return isPaid;
    }

    string BadgeFor(TopAction action, int option)
    {
        if (!action.CanPlayerGainFromActions(option)) return "BadgeFull";
        return topActionPresenter.IsThereNoSuitablePlaceForAction(Mat, sectionID, option) ? "BadgeNoPlace" : "";
    }

    /// <returns>whether it can be paid</returns>
    public bool UpdateDownActionColors()
    {
        if (Rules is not { ActionDown: { } action }) return false;
        bool isPaid = action.CanPlayerPayActions();
        downActionPresenter.SetFrameColor(0, !isPaid ? TooExpensive : action.CanPlayerGainFromActions() ? CanBeChosen : GainsNothing);
        return isPaid;
    }

    /// <summary>Only ending the turn is left.</summary>
    void NothingToDo()
    {
        // Sections are also checked before one is chosen, so only the chosen one may suggest it,
        // and not during an action.
        if (player is { ActionInProgress: false } && player.currentMatSection == sectionID) GameController.Instance.SuggestEndTurn();
    }

    public void OnMatSectionSelected()
    {
        SetTubeLamp(1);
        SetSectionCooldown(false, false);
        topActionPresenter.EnableAllButtons();
        downActionPresenter.EnableAllButtons();
        CheckActions();
    }

    /// <summary>A match was loaded in the middle of a turn, and this is the chosen section.</summary>
    public void AfterLoadUpdate()
    {
        OnMatSectionSelected();
        if (player is not { } owner) return;
        if (owner.topActionFinished || owner.downActionFinished)
        {
            // A finished lower action closes the upper one too, even if that was left out. This
            // has to follow OnMatSectionSelected, which enables the buttons of both.
            topActionPresenter.DisableAllButtons(false);
            topActionPresenter.FinishAction();
        }
        if (!owner.downActionFinished) return;
        downActionPresenter.DisableAllButtons(false);
        downActionPresenter.FinishAction(this);
    }
}
