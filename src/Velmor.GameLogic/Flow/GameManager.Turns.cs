using Velmor.GameLogic.Actions;
using Velmor.Multiplayer.Messages;

namespace Velmor.GameLogic;

/// <summary>Turns, sections, and players who leave an online game and come back.</summary>
public partial class GameManager
{
    /// <summary>Whether this device acts now: in a local game always, online for its own seat or, without one, for the bots.</summary>
    public bool IsMyTurn()
    {
        if (!IsMultiplayer)
            return true;
        if (SpectatorMode)
            return false;
        return playerId == -1 ? PlayerCurrent is { IsHuman: false } : playerId == playerCurrentId;
    }

    /// <summary>Whether the match goes on only when this player has decided something: in a battle also the side that is not at turn.</summary>
    public bool Awaits(Player player) =>
        GameStarted && (combatManager.stage == CombatStage.CombatResovled ? player == PlayerCurrent : combatManager.CanPerformStep(player));

    public void ChooseSection(int section)
    {
        if (PlayerCurrent is not { } player || (player.PlayerMatSectionSelected() && player.IsHuman))
            return;
        player.currentMatSection = section;
        if (this.ReportsStepsOf(player))
            OnActionSent(new ChooseSectionMessage((int)player.matFaction.faction, section));
    }

    /// <summary>Callers have fought the battles of the turn: nobody could fight them later.</summary>
    public Player? NextTurn()
    {
        if (GameFinished || PlayerCurrent is not { } player)
            return null;
        actionManager.BreakSectionAction(false);
        player.FinishTurn();
        ClearLastEncounterCard();
        // Whoever went without a factory card must not keep the next ones from theirs.
        FactoryCardsShown = false;
        tokenManager.RemoveListeners();
        tokenManager.Clear();
        if (this.ReportsStepsOf(player))
            OnActionSent(new EndTurnMessage(this));
        if (IsMultiplayer && IsMyTurn())
            ChangeTurn?.Invoke();
        playerCurrentId = NextPlayerId();
        if (playerCurrentId == 0)
            TurnCount++;
        return PlayerCurrent;
    }

    public void OnPrepareNextAction()
    {
        actionManager.PrepareNextAction();
        if (TestingMode && IsMyTurn() && actionManager.GetLastBonusAction() == null)
            PlayerCurrent?.aiPlayer?.ContinueLeaverAction();
    }

    public void OnGainOngoingRecruitBonus(GainAction action)
    {
        actionManager.PrepareInputForGainAction(action);
        if (action.ActionSelected)
            actionManager.PrepareNextAction();
    }

    public bool CanGameBeSaved()
        => PlayerCurrent is { IsHuman: true, ActionInProgress: false }
            && !EncounterIsBeignResolved()
            && !FactoryCardsShown
            && !combatManager.IsPlayerInCombat()
            && !GameFinished;

    /// <summary>A player left the online game: the bot of the seat takes over, where this device plays the bots.</summary>
    /// <param name="alsoAlone">The bot does not wait until a person is there again.</param>
    public void OverridePlayerWithAI(Faction faction, bool alsoAlone = false)
    {
        if (GetPlayerByFaction(faction) is not { } leaver)
            return;
        leaver.IsHuman = false;
        if (PlayerOwner != null)
            return;
        // Also when nobody is left: what he has won by it may end the match.
        if (leaver == PlayerCurrent && LastEncounterCard is { } card)
            leaver.aiPlayer?.FinishEncounter(card);
        if (GetPlayersWithoutAICount() == 0 && !alsoAlone)
            return;
        if (leaver == PlayerCurrent)
            leaver.aiPlayer?.ContinueLeaverAction();
        else if (combatManager.GetBattlefields().Count == 0)
            TakePendingBonusOf(leaver);
        else if (combatManager.GetSelectedBattlefield() != null && combatManager.CanPerformStep(leaver))
            leaver.aiPlayer?.PerformCombatStage(combatManager.GetActualStage());
    }

    public void OverrideAIWithPlayer(Faction faction)
    {
        if (GetPlayerByFaction(faction) is not { } player)
            return;
        player.IsHuman = true;
        if (player == PlayerCurrent)
            actionManager.GoOnAfterBattle();
    }

    void TakePendingBonusOf(Player leaver)
    {
        if (actionManager.GetLastBonusAction() is not { } bonus || bonus.GetPlayer() != leaver)
            return;
        actionManager.HandleAutomaticGain(bonus);
        actionManager.PrepareNextAction();
    }
}
