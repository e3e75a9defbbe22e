using Velmor.GameLogic.Actions;

namespace Velmor.GameLogic;

/// <summary>Turns that somebody else began: a person who left the game, or this bot before it had to wait for a card.</summary>
public partial class AiPlayer
{
    /// <summary>Picks the current turn up wherever it stands.</summary>
    public void ContinueLeaverAction()
    {
        if (!player.PlayerMatSectionSelected() || !(player.topActionInProgress || player.topActionFinished))
        {
            PlayAction(Bot());
            return;
        }
        // The bot may have played earlier turns of the seat, before the person came back to it.
        var bottomBegun = bottomActionExecuted = player.bottomActionInProgress || player.downActionFinished;
        var action = CreateCurrentAction();
        StrategicAnalysisRun();
        if (player.topActionInProgress)
        {
            if (gameManager.combatManager.GetActualStage() != CombatStage.CombatResovled)
            {
                ContinueCombat();
                return;
            }
            ContinueTopAction(action);
            if (gameManager.combatManager.IsPlayerInCombat())
                return;
        }
        else if (!gameManager.CheckEncounter(false) && gameManager.LastEncounterCard == null && !gameManager.CheckFactory(false))
        {
            ContinueBottomHalf(action);
            return;
        }
        HandleEncounterAndFactory();
        if (bottomBegun && !WaitingForCard)
            ContinueBottomHalf(action);
        else
            PlayBottomAction(action);
    }

    public AiAction CreateCurrentAction()
    {
        var section = player.matPlayer.GetPlayerMatSection(player.currentMatSection)!;
        return new AiAction(player.currentMatSection, section.ActionTop, gameManager.actionManager.gainActionId, section.ActionDown, gameManager);
    }

    public void ContinueCombat()
    {
        if (gameManager.combatManager.CanPerformStep(player))
            PerformCombatStage(gameManager.combatManager.GetActualStage());
    }

    public void ContinueTopAction(AiAction action)
    {
        switch (OpenChoice)
        {
            case GainAnyResource:
                action.GainTrade(new AiRecipe(action, "Left open"), this);
                break;
            case GainProduce { ResourceFields.Count: 0 }:
                action.GainProduce(this);
                break;
            default:
                GoOnWithAll();
                break;
        }
    }

    /// <summary>Plays the option that the leaver has paid for. Whatever else his card offers is lost.</summary>
    public void FinishEncounter(EncounterCard card)
    {
        var actions = gameManager.actionManager;
        StrategicAnalysisRun();
        for (var gains = card.GetCurrentAction()?.gainActionsCount; gains > 0 && actions.lastSelectedGainAction is { ActionSelected: false } gain; gains--)
        {
            AiActions[0].TakeBottomGain(gain.GetGainType(), this);
            if (actions.lastSelectedGainAction != gain)
                continue;
            PrepareEncounterAction(gain);
            // Bots want none for themselves.
            (gain as GainWorker)?.SetLocationAndWorkersAmount(player.character.position, gain.Amount);
            actions.PrepareNextAction();
        }
        actions.BreakSectionAction(false);
        CloseEncounter();
    }

    public void ContinueDownAction(AiAction action)
    {
        // Nothing is offered before it is paid.
        if (gameManager.actionManager.lastSelectedGainAction == null || OpenChoice is GainUpgrade or GainMech or GainBuilding or GainRecruit)
            action.ActionDownExecute(this);
        // The bot may have found no place for it.
        if (gameManager.actionManager.SectionActionSelected())
            GoOnWithAll();
        if (gameManager.combatManager.IsPlayerInCombat())
            return;
        TryToCompleteObjective();
        InformAboutEndedTurn();
    }

    /// <summary>What the leaver has paid for, but not chosen yet. Bots know nothing of factory cards.</summary>
    GainAction? OpenChoice => player.currentMatSection != MatPlayer.FactorySection
        && gameManager.actionManager.lastSelectedGainAction is { ActionSelected: false } gain ? gain : null;

    /// <summary>Of coins, power and the like the bot takes as much as it gets.</summary>
    void GoOnWithAll()
    {
        if (gameManager.actionManager.lastSelectedGainAction is { ActionSelected: false } gain)
            gameManager.actionManager.HandleAutomaticGain(gain);
        gameManager.actionManager.PrepareNextAction();
    }

    void ContinueBottomHalf(AiAction action)
    {
        if (player.bottomActionInProgress)
        {
            if (gameManager.combatManager.GetActualStage() != CombatStage.CombatResovled)
                ContinueCombat();
            else
                ContinueDownAction(action);
        }
        else if (!player.downActionFinished)
        {
            PlayBottomAction(action);
        }
        else
        {
            TryToCompleteObjective();
            InformAboutEndedTurn();
        }
    }
}
