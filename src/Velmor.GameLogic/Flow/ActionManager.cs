using Velmor.GameLogic.Actions;
using Velmor.Multiplayer.Messages;

namespace Velmor.GameLogic;

public delegate void EnableInputForPayAction(PayAction action);
public delegate void EnableInputForGainAction(GainAction action);
public delegate void OnBreakSectionAction();
public delegate void ReportEndOfAction();
public delegate void DisableActionInputAction();

/// <summary>
/// Runs the one section action that the current player is taking: it pays, gains, hands out the bonus and ends.
/// It never blocks: where a step needs a choice, it asks for it and returns, and whoever has written the choice into
/// the step goes on with <see cref="PrepareNextAction"/>.
/// </summary>
public partial class ActionManager(GameManager gameManager)
{
    public static event EnableInputForPayAction? InputForPayAction;
    public static event EnableInputForGainAction? InputForGainAction;
    public static event OnBreakSectionAction? BreakActionInput;
    public event ReportEndOfAction? SectionActionFinished;
    public static event DisableActionInputAction? DisableActionInput;

    readonly GameManager gameManager = gameManager;
    IActionProxy? actionProxy;
    SectionAction? section;

    /// <summary>The one gain that was chosen of a top action; -1 for all of them in order.</summary>
    public int gainActionId { get; private set; } = -1;

    /// <summary>The pay or gain step to prepare next.</summary>
    int actionIterator;

    bool payActionsPrepared;
    bool payActionsExecuted;
    bool gainActionsExecuted;
    bool bonusActionsExecuted;
    bool moreActions = true;

    /// <summary>The last step that asked for a choice has got it.</summary>
    bool previousActionExecuted;

    bool actionCanceled;
    bool lastActionEncounter;

    /// <summary>The gain prepared last; screens, bots and messages write their choice into it.</summary>
    public GainAction? lastSelectedGainAction { get; private set; }

    public GainAction? GetLastSelectedGainAction() => lastSelectedGainAction;

    public int GetGainActionId() => gainActionId;

    public bool SectionActionSelected() => section != null;

    /// <summary>The running action has cost something, and nothing has been gained from it yet.</summary>
    public bool IsPaid => section is { HasUnloggedPayments: true };

    /// <summary>After a load the view of the running action takes its place again.</summary>
    public void SetActionProxy(IActionProxy? proxy) => actionProxy ??= proxy;

    public void SetSectionAction(SectionAction section, IActionProxy? actionProxy, int gainActionId)
    {
        // An action that could not be paid stays open, and its progress must not pass for that of the next one.
        Clear();
        var player = gameManager.PlayerCurrent!;
        if (gameManager.ReportsStepsOf(player))
        {
            var kind = section switch
            {
                TopAction => ChooseActionMessage.TopAction,
                DownAction => ChooseActionMessage.DownAction,
                _ => ChooseActionMessage.OtherAction,
            };
            gameManager.OnActionSent(new ChooseActionMessage((int)player.matFaction.faction, kind, gainActionId));
        }
        switch (section)
        {
            case TopAction top:
                player.topActionInProgress = true;
                CreateActionInfo(DescribeTopAction(top, gainActionId));
                break;
            case DownAction down:
                player.topActionInProgress = false;
                player.topActionFinished = true;
                player.bottomActionInProgress = true;
                gameManager.tokenManager.Clear();
                CreateActionInfo(down.CanPlayerPayActions() ? [down.Type.ToString()] : []);
                break;
            default:
                lastActionEncounter = true;
                gameManager.LastEncounterCard?.ChooseOption();
                gainActionId = -1;
                break;
        }
        this.actionProxy = actionProxy;
        this.section = section;
        this.gainActionId = gainActionId;
        PrepareNextAction();
    }

    public void PrepareNextAction()
    {
        if (actionCanceled)
        {
            KeepMoveOfCanceledAction();
            return;
        }
        previousActionExecuted = true;
        if (gameManager.IsMultiplayer && section == null && lastSelectedGainAction != null)
        {
            TakeBonusOfOtherPlayersAction(lastSelectedGainAction);
            return;
        }
        gameManager.CheckStars();
        if (section != null && !AdvanceSection(section))
            return;
        if (previousActionExecuted && bonusActionsExecuted)
        {
            EndSectionAction(false);
            gameManager.CheckObjectiveCards();
        }
    }

    /// <summary>Online the other devices and the server break it off, too: they would wait for its next step.</summary>
    public void BreakSectionAction(bool onLoad)
    {
        actionCanceled = true;
        BreakActionInput?.Invoke();
        // Behind what a bot leaves undone comes the end of its turn.
        if (section != null && !onLoad && gameManager.PlayerCurrent is { IsHuman: true } player && gameManager.ReportsStepsOf(player))
            gameManager.OnActionSent(new ChooseActionMessage((int)player.matFaction.faction, ChooseActionMessage.NoAction, -1));
        EndSectionAction(onLoad);
    }

    public void Clear()
    {
        gameManager.combatManager.OnCombatStageChanged -= OnCombatResolved;
        // The move in progress is recorded from the steps that the section action is about to forget.
        if (lastSelectedGainAction is GainMove)
            gameManager.moveManager.Clear();
        if (section != null && !gameManager.GameLoading)
            section.ClearActions();
        lastBonusAction = null;
        lastSelectedGainAction = null;
        payActionsPrepared = false;
        gainActionsExecuted = false;
        bonusActionsExecuted = false;
        nextPlayer = 0;
        section = null;
        gainActionId = -1;
        actionIterator = 0;
        moreActions = true;
        previousActionExecuted = false;
        actionCanceled = false;
        payActionsExecuted = false;
        lastActionEncounter = false;
        neighbours.Clear();
    }

    protected void CreateActionInfo(string[] infoList)
    {
        if (infoList.Length > 0)
            gameManager.BroadcastActionInfo($"^{(int)gameManager.PlayerCurrent!.matFaction.faction}[{infoList[0]}]");
    }

    static string[] DescribeTopAction(TopAction action, int gainActionId) => action.Type switch
    {
        TopActionType.Factory => ["Factory action"],
        TopActionType.MoveGain => [gainActionId == 1 ? "Move - get coins" : "Move units"],
        _ => action.CanPlayerPayActions() ? [action.Type.ToString()] : [],
    };

    /// <summary>Goes on as far as no new choice is needed; false when the action now waits, for a choice or for a battle.</summary>
    bool AdvanceSection(SectionAction section)
    {
        if (!payActionsExecuted)
        {
            if (section.ActionPayed())
                RunPayActions(section);
            else
                HandlePayActions(section);
        }
        if ((section.ActionPayed() || payActionsExecuted) && !gainActionsExecuted && HandleGainActions(section))
            return false;
        if (section.ActionPayed() && gainActionsExecuted)
        {
            if (!previousActionExecuted)
                return false;
            HandleBonusActions(section);
        }
        return true;
    }

    /// <summary>A move already played stays, and so does the battle it led to.</summary>
    void KeepMoveOfCanceledAction()
    {
        if (lastSelectedGainAction is GainMove)
            section?.ExecuteGainActions();
        if (gameManager.combatManager.IsPlayerInCombat())
            PrepareCombat();
        else
            lastSelectedGainAction = null;
    }

    void EndSectionAction(bool onLoad)
    {
        if (section != null && gameManager.PlayerCurrent is { } player)
        {
            if (!onLoad && (section.ActionInterrupted() || section.HasUnloggedPayments))
                section.ReportUnfinishedAction();
            var finished = FinishActionOf(player);
            if (!gameManager.IsMultiplayer && !onLoad)
            {
                Clear();
                if (finished)
                    SectionActionFinished?.Invoke();
            }
            if (finished)
                DisableActionInput?.Invoke();
        }
        Clear();
        var proxy = actionProxy;
        actionProxy = null;
        proxy?.SectionActionFinished();
        if (!onLoad && gameManager.GameFinished)
            gameManager.CheckStars();
    }

    /// <summary>False while a card stays open for a second option.</summary>
    bool FinishActionOf(Player player)
    {
        if (player.topActionInProgress)
        {
            player.topActionFinished = true;
            player.topActionInProgress = false;
        }
        else if (lastActionEncounter)
        {
            if (gameManager.LastEncounterCard is not { } card)
                return false;
            card.FinishAction();
            if (gameManager.EncounterGoesOn)
                return false;
            if (player.character.position is { } hex)
                hex.encounterTaken = true;
            gameManager.ClearLastEncounterCard();
        }
        else if (player.bottomActionInProgress)
        {
            player.bottomActionInProgress = false;
            player.downActionFinished = true;
        }
        return true;
    }
}
