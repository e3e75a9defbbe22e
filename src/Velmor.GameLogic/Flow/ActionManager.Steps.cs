using Velmor.GameLogic.Actions;
using Velmor.Multiplayer.Messages;

namespace Velmor.GameLogic;

/// <summary>The pay and the gain phase of a section action.</summary>
public partial class ActionManager
{
    public PayAction? GetLastPayAction()
    {
        for (var id = 0; id < section?.GetNumberOfPayActions(); id++)
            if (!section.GetPayAction(id).Payed)
                return section.GetPayAction(id);
        return null;
    }

    public void PrepareNextPayAction()
    {
        if (section == null)
            return;
        for (; actionIterator < section.GetNumberOfPayActions(); actionIterator++)
            if (gameManager.IsMyTurn())
                PrepareInputForPayAction(section.GetPayAction(actionIterator));
        payActionsPrepared = true;
    }

    public void PrepareNextGainAction()
    {
        if (section == null)
            return;
        if (gainActionId >= 0)
        {
            // Whoever is asked may answer at once, and then the action goes on from here.
            actionIterator++;
            moreActions = false;
            var chosen = section.GetGainAction(gainActionId);
            if (chosen.GainAvaliable())
                PrepareInputForGainAction(chosen);
            return;
        }
        moreActions = actionIterator < section.GetNumberOfGainActions() && !AnyPreviousActionWasCanceled(section);
        while (moreActions)
        {
            var gain = section.GetGainAction(actionIterator);
            section.UpdateIfFactoryMove(actionIterator);
            actionIterator++;
            moreActions = actionIterator < section.GetNumberOfGainActions();
            if (!gain.GainAvaliable())
                continue;
            PrepareInputForGainAction(gain);
            if (!gain.ActionSelected)
                return;
        }
    }

    public void RunGainActions()
    {
        section?.ExecuteGainActions();
        actionIterator = 0;
    }

    public void PrepareInputForGainAction(GainAction action)
    {
        lastSelectedGainAction = action;
        if ((action.IsBonusAction && CanHandleOngoingBonusAutomatically(action)) || CanHandleActionAutomatically(action))
        {
            HandleAutomaticGain(action);
            previousActionExecuted = true;
            return;
        }
        previousActionExecuted = false;
        if (action is GainMove move)
            gameManager.moveManager.SetMoveAction(move);
        if (!gameManager.TestingMode && !gameManager.SpectatorMode && !IsChosenElsewhere(action))
            InputForGainAction?.Invoke(action);
    }

    public void HandleAutomaticGain(GainAction action)
    {
        if (action is GainStat stat)
            stat.ChooseAmount(stat.Amount);
    }

    /// <summary>A bot hands in a cost that is ready to be paid.</summary>
    public bool SetPayAction(PayAction action)
    {
        if (section == null)
            return false;
        for (var id = 0; id < section.GetNumberOfPayActions(); id++)
        {
            var pending = section.GetPayAction(id);
            if (pending.GetPayType() != action.GetPayType())
                continue;
            if (action.GetPlayer() is not { } player || player != pending.GetPlayer() || pending.Payed || !action.CanPlayerPay() || !action.CanExecute())
                return false;
            section.OverridePayAction(id, action);
            return true;
        }
        return false;
    }

    /// <summary>Somebody hands in a gain whose choice is made.</summary>
    public bool SetGainAction(GainAction action)
    {
        if (section == null)
            return false;
        var type = action.GetGainType();
        if (lastBonusAction?.GetGainType() == type)
            return SetBonusAction(action);
        if (type == GainType.CombatCard && section.gainActionsCount > 0 && section.GetGainAction(0).GetGainType() == GainType.Recruit)
            return true;
        for (var id = 0; id < section.GetNumberOfGainActions(); id++)
        {
            var pending = section.GetGainAction(id);
            if (pending.GetGainType() != type || pending.ActionSelected)
                continue;
            if (pending.Gained || gainActionsExecuted || !HaveSameFaction(pending, action) || !action.CanExecute())
                return false;
            section.OverrideGainAction(id, action);
            return true;
        }
        return false;
    }

    /// <summary>After a load the pending step asks for its choice again.</summary>
    public void PreparePreviousAction()
    {
        if (section != null && !payActionsExecuted && !section.ActionPayed())
        {
            if (actionIterator > 0 && actionIterator <= section.GetNumberOfPayActions())
                PrepareInputForPayAction(section.GetPayAction(actionIterator - 1));
        }
        else if (section != null && !gainActionsExecuted && lastSelectedGainAction != null)
        {
            PutIntoSection(section, lastSelectedGainAction);
            PrepareInputForGainAction(lastSelectedGainAction);
        }
        else if (section != null && !bonusActionsExecuted && lastBonusAction is { ActionSelected: false })
        {
            PrepareInputForGainAction(lastBonusAction);
        }
        if (gameManager.combatManager.GetBattlefields().Count > 0)
            ListenToCombat();
    }

    static bool HaveSameFaction(GainAction pending, GainAction action)
        => action.GetPlayer() is { } player && player.matFaction.faction == pending.GetPlayer()?.matFaction.faction;

    /// <summary>Whoever leaves a gain is offered none of those behind it.</summary>
    bool AnyPreviousActionWasCanceled(SectionAction section)
    {
        for (var id = 0; id < actionIterator; id++)
            if (section.GetGainAction(id) is { ActionSelected: false } gain && gain.GainAvaliable())
                return true;
        return false;
    }

    void HandlePayActions(SectionAction section)
    {
        if (!payActionsPrepared)
            PrepareNextPayAction();
        if (!previousActionExecuted)
            return;
        // The messages of a remote player's payments have not all arrived yet.
        if (!gameManager.IsMyTurn() && !section.ActionPayed())
        {
            previousActionExecuted = false;
            return;
        }
        // Who cannot pay gains nothing either.
        if (!RunPayActions(section))
            gainActionsExecuted = true;
        gameManager.OnUpdatePlayerStats();
    }

    void PrepareInputForPayAction(PayAction action)
    {
        if (action.GetPayType() is not (PayType.CombatCard or PayType.Resource))
            return;
        previousActionExecuted = false;
        if (!gameManager.TestingMode)
            InputForPayAction?.Invoke(action);
    }

    bool RunPayActions(SectionAction section)
    {
        if (!section.CanExecutePayActions())
            return false;
        section.ExecutePayActions();
        actionIterator = 0;
        payActionsExecuted = true;
        return true;
    }

    /// <summary>True when the gains led to a battle, which comes first.</summary>
    bool HandleGainActions(SectionAction section)
    {
        if (lastSelectedGainAction is GainMove && gameManager.combatManager.IsPlayerInCombat())
        {
            section.ExecuteGainActions();
            gainActionsExecuted = true;
            PrepareCombat();
            return true;
        }
        if (moreActions)
            PrepareNextGainAction();
        if (moreActions || !previousActionExecuted || gainActionsExecuted)
            return false;
        section.PrepareForActionCheckAndExecution();
        if (section.ActionsPrepared())
            RunGainActions();
        // The other devices wait for the gain offered last. It sends nothing itself when it was not taken, or when an
        // earlier gain has left no room for it.
        if (gameManager.IsMultiplayer && gameManager.IsMyTurn()
            && lastSelectedGainAction is { Gained: false } and not GainMove { ActionSelected: true })
            gameManager.OnActionSent(new SkipActionMessage());
        gainActionsExecuted = true;
        return false;
    }

    /// <summary>Online the choice is made on the device that plays the step's player, and for a bot on the server.</summary>
    bool IsChosenElsewhere(GainAction action) => gameManager.IsMultiplayer && !gameManager.IsPlayedHere(action.GetPlayer());

    bool CanHandleActionAutomatically(GainAction action)
    {
        if (gameManager.SpectatorMode || IsChosenElsewhere(action))
            return false;
        return TakesAllAnyway(action) || IsSwitchable(action) && action.GetPlayer() is { IsHuman: false };
    }

    bool CanHandleOngoingBonusAutomatically(GainAction action)
        => TakesAllAnyway(action) || IsSwitchable(action) && gameManager.IsMultiplayer;

    bool TakesAllAnyway(GainAction action) => IsSwitchable(action)
        && (action.GetPlayer()!.automaticGain[action.GetGainType()] || gameManager.GameFinished || IsAwayFromDevice(action.GetPlayer()));

    static bool IsSwitchable(GainAction action) => action.GetPlayer()?.automaticGain.ContainsKey(action.GetGainType()) == true;

    /// <summary>Whoever is not at the device when it is passed around cannot be asked.</summary>
    bool IsAwayFromDevice(Player? player) => player != gameManager.PlayerCurrent
        && (gameManager.IsHotSeat || gameManager.IsAIHotSeat || gameManager.IsCampaign);

    void PrepareCombat()
    {
        ListenToCombat();
        gameManager.combatManager.SwitchToNextStage();
    }

    void ListenToCombat()
    {
        gameManager.combatManager.OnCombatStageChanged -= OnCombatResolved;
        gameManager.combatManager.OnCombatStageChanged += OnCombatResolved;
    }

    void OnCombatResolved(CombatStage stage)
    {
        // Workers driven off in the midst of a move do not end it.
        if (stage != CombatStage.CombatResovled || (section != null && !gainActionsExecuted))
            return;
        // They do not end the other battles of the move either.
        if (gameManager.combatManager.IsPlayerInCombat())
        {
            gameManager.combatManager.SwitchToNextStage();
            return;
        }
        gameManager.combatManager.OnCombatStageChanged -= OnCombatResolved;
        if (!gameManager.IsMultiplayer || gameManager.PlayerCurrent is { IsHuman: true })
        {
            gainActionsExecuted = true;
            PrepareNextAction();
        }
    }

    /// <summary>
    /// Online a bot's move stays open after its battle, because the next step of the bot ends it. Whoever has taken his seat back sends none for that.
    /// </summary>
    public void GoOnAfterBattle()
    {
        if (section != null && gainActionsExecuted && lastSelectedGainAction is GainMove && gameManager.combatManager.stage == CombatStage.CombatResovled)
            PrepareNextAction();
    }
}
