/*
 * Settles both sides after the result is known and then closes the battle. AdvanceEnding takes the
 * attacker first and lets SettleWinner or SettleLoser finish a side alone; if a side has to
 * choose, it returns false, and the answer comes in through a public method such as AddCombatCard
 * or DezevezCamaraderieChoice before the stage is advanced again. PassOn moves actionCounter and
 * actualPlayer on together, and two passes end the loop. CleanUpBattle then resets the shared
 * battle state and either opens the next selection or ends the combat.
 */
using Velmor.GameLogic.Actions;
using Velmor.Multiplayer.Messages;

namespace Velmor.GameLogic;

// What follows the result: lost popularity, the loser's consolation card, abilities, and the end of the battle.
public partial class CombatManager
{
    /// <summary>Settles what follows for each side. True when both are through, false when one of them has to choose.</summary>
    bool AdvanceEnding()
    {
        while (actionCounter < 2)
        {
            if (actualPlayer == null)
                return true;
            // A settled side has gone through PassOn, so the loop meets the other side next.
            // Returning true without PassOn would repeat the same side for ever.
            var isSettled = actualPlayer == GetWinner() ? SettleWinner() : SettleLoser(actualPlayer);
            if (isSettled)
                continue;
            HandActivityTo(actualPlayer, gameManager.PlayerCurrent);
            return false;
        }
        return true;
    }

    bool SettleWinner()
    {
        // A winning defender drove nobody off and has nothing to pay or choose.
        if (actualPlayer == defender)
        {
            PassOn();
            return true;
        }
        if (gameManager.PlayerCurrent == attacker && numberOfWorkersOnBattlefield > 0)
            attacker!.wonBattle = true;
        if (CanUseAfterBattleAbility(attacker!))
            return false;
        AddWorkersPenalty(true);
        return true;
    }

    bool SettleLoser(Player loser)
    {
        var unitsToWithdraw = GetUnitsToWithdraw();
        // The card comes before the retreat. AddCombatCard sets combatCardChoosingExecuted even on
        // a refusal, so the next pass gets beyond this question and reaches the withdrawal.
        if (CanPlayerGetCombatCard(loser) || (CanUseAfterBattleAbility(loser) && unitsToWithdraw.Count > 0))
            return false;
        // Position 0 is the loser's capital. With no units left to withdraw the call still
        // matters, because it finds the battlefield empty and passes the turn on.
        WithdrawToPosition(unitsToWithdraw, GetWithdrawPositions()[0]);
        // A refused withdrawal must not be tried for ever.
        if (GetUnitsToWithdraw().Count > 0)
            PassOn();
        return true;
    }

    void PassOn()
    {
        // Each side may be counted only once: a second call for the same side would end the stage
        // before the other one is settled.
        actionCounter++;
        ChangeActualPlayer();
    }

    /// <summary>The winning attacker pays with its popularity for every worker it drove off.</summary>
    void AddWorkersPenalty(bool add)
    {
        // With three workers driven off the attacker loses 3 popularity. When add is false nothing
        // is paid, but the turn passes on all the same.
        if (add && attackerIsWinner && attacker != null)
            attacker.Popularity -= numberOfWorkersOnBattlefield;
        PassOn();
    }

    public bool CanUseAfterBattleAbility(Player player)
        => !workersWithoutCombatSupport && (CanKeepPopularity(player) || CanChooseRetreat(player));

    /// <summary>Although workers were driven off.</summary>
    bool CanKeepPopularity(Player player) => player == GetWinner()
        && player.matFaction.HasUnlocked(AbilityPerk.Camaraderie) && numberOfWorkersOnBattlefield > 0 && !attackerAbilityUsed;

    /// <summary>
    /// The capital is in the list already, so more than one position means that at least one free
    /// lake lies beside the battlefield.
    /// </summary>
    bool CanChooseRetreat(Player player) => player == GetDefeated()
        && player.matFaction.HasUnlocked(AbilityPerk.Seaworthy) && GetWithdrawPositions().Count > 1;

    /// <summary>
    /// Asked at most once in a battle, since DovidaRearmChoice closes the question and
    /// CleanUpBattle opens it again for the next one.
    /// </summary>
    public bool CanRearmTrap(Player player) => !tokenRearmChoosingExecuted && !workersWithoutCombatSupport
        && player.matFaction.HasUnlocked(AbilityPerk.Shinobi)
        && player == attacker && attackerIsWinner
        && selectedBattlefield != null && gameManager.tokenManager.CanRearmTrap(selectedBattlefield, Faction.Dovida);

    public void DezevezCamaraderieChoice(bool choice)
    {
        attackerAbilityUsed = choice;
        if (gameManager.IsMultiplayer && gameManager.PlayerCurrent is { } current)
        {
            if (attacker != null && gameManager.IsPlayedHere(attacker))
                gameManager.OnActionSent(new DezevezAbilityMessage(FactionOf(current), choice));
            // Has to happen before the penalty, which passes the turn on and so changes the
            // actualPlayer named here as the previous one.
            HandActivityTo(current, actualPlayer);
        }
        AddWorkersPenalty(!choice);
    }

    public void DovidaRearmChoice(bool choice)
    {
        // Only the answer is recorded here; no trap is touched.
        attackerAbilityUsed = choice;
        tokenRearmChoosingExecuted = true;
    }

    /// <summary>A loser who committed anything may take a combat card for consolation.</summary>
    public bool CanPlayerGetCombatCard(Player player)
        => !combatCardChoosingExecuted && !workersWithoutCombatSupport && player == GetDefeated() && CommitmentOf(player).Total > 0;

    public bool CanActualPlayerGetCombatCard() => actualPlayer != null && CanPlayerGetCombatCard(actualPlayer);
    public bool BonusCombatCardActionExecuted() => combatCardChoosingExecuted;

    public void AddCombatCard(bool choice)
    {
        if (GetDefeated() is not { } loser)
            return;
        if (choice)
        {
            // Logged before the card is dealt, because the log entry reads how many cards are
            // left.
            ReportConsolationCard();
            GiveConsolationCard(loser);
        }
        // Set after a refusal too, or SettleLoser would wait for the same answer again. The turn
        // is not passed on here; the withdrawal does that.
        combatCardChoosingExecuted = true;
        if (!gameManager.IsMultiplayer)
            return;
        if (gameManager.IsPlayedHere(loser))
            gameManager.OnActionSent(new CardChoosenMessage(FactionOf(loser)));
        HandActivityTo(gameManager.PlayerCurrent, actualPlayer);
    }

    /// <summary>Online the server deals the cards.</summary>
    void GiveConsolationCard(Player loser)
    {
        if (!gameManager.IsMultiplayer)
            gameManager.GetCombatCards(1).ForEach(loser.AddCombatCard);
        else if (gameManager.PlayerOwner != null || loser.IsHuman)
            gameManager.OnGainCombatCards(1, GainCombatCard.CombatCardGainType.Combat);
        else
            gameManager.SendCards(1, FactionOf(loser), GainCombatCard.CombatCardGainType.Combat);
    }

    /// <summary>
    /// PassEnding sets starChecked when it looks for the star, so this holds only until then.
    /// </summary>
    public bool CanGetStar(Player player)
        => stage == CombatStage.EndingTheBattle && player == GetWinner() && !starChecked && !workersWithoutCombatSupport;

    /// <summary>
    /// The amount has to match exactly: after two workers were driven off, 2 is accepted but 1 and
    /// 3 are not.
    /// </summary>
    public bool CanLosePop(Player player, int amount)
        => stage == CombatStage.EndingTheBattle && attackerIsWinner && attacker != null
            && player.matFaction.faction == attacker.matFaction.faction && amount == numberOfWorkersOnBattlefield;

    public void CallOvertakeOwnerPositions()
    {
        if (attackerIsWinner)
            TakeOwnersPositions?.Invoke();
    }

    public void CleanUpBattle()
    {
        // A second call finds no selected battlefield and changes nothing.
        if (selectedBattlefield is not { } battlefield)
            return;
        // Log and statistics read the worker count, the ability flags and the commitments, so they
        // have to run before the resets below.
        CallReportActionLog();
        CountInStatistics();
        battlefield.Owner = GetWinner();
        battlefield.Enemy = null;
        numberOfWorkersOnBattlefield = 0;
        starChecked = false;
        CallOvertakeOwnerPositions();
        attackerAbilityUsed = false;
        defenderAbilityUsed = false;
        // The finished battle leaves the list before EndCombat, so that EndGameCleaning takes
        // units back only from battles never fought.
        battlefields.Remove(battlefield);
        selectedBattlefield = null;
        combatCardChoosingExecuted = false;
        tokenRearmChoosingExecuted = false;
        units.Clear();
        gameManager.CheckStars();
        // A remaining battle starts again with its selection by the same attacker, unless lone
        // workers were driven off or the game is over.
        if (battlefields.Count == 0 || workersWithoutCombatSupport || gameManager.GameFinished)
        {
            EndCombat();
        }
        else
        {
            stage = CombatStage.SelectingBattlefield;
            actualPlayer = attacker;
        }
        usedPower.Clear();
    }

    void CountInStatistics()
    {
        if (!workersWithoutCombatSupport)
        {
            if (GetWinner() is { } winner)
                winner.CombatWon++;
            if (GetDefeated() is { } loser)
                loser.CombatLost++;
        }
        // Online only the server counts the workers, and it must do so before CleanUpBattle sets
        // their number to 0.
        if (attackerIsWinner && attacker != null && (!gameManager.IsMultiplayer || gameManager.IsServer))
            attacker.CombatWorkersChased += numberOfWorkersOnBattlefield;
    }

    void EndCombat()
    {
        // The cleaning needs the attacker, so it comes before the players are set to null.
        if (gameManager.GameFinished)
            EndGameCleaning();
        stage = CombatStage.CombatResovled;
        attacker = defender = actualPlayer = null;
    }

    /// <summary>The game ended with battles still to fight: the attacker's units go back where they came from.</summary>
    public void EndGameCleaning()
    {
        if (battlefields.Count == 0)
            return;
        if (attacker is { } player)
        {
            var wayBack = new GainMove(gameManager);
            wayBack.SetPlayer(player);
            // A copy is walked, so the list itself may change on the way.
            foreach (var battlefield in battlefields.ToList())
            {
                foreach (var unit in player.GetAllUnits().Where(unit => unit.StandsOn(battlefield)))
                    TakeBack(unit, wayBack);
                battlefield.UpdateOwnership();
            }
        }
        Clear();
    }

    void TakeBack(Unit unit, GainMove wayBack)
    {
        var saved = unit.savedResources;
        wayBack.ExchangeResources(unit, saved[ResourceType.oil], saved[ResourceType.metal], saved[ResourceType.food], saved[ResourceType.wood]);
        // A coordinate of -1 names no hex to return to. Such a unit gets its saved resources back
        // but stays where it is.
        if (unit.lastX == -1 || unit.lastY == -1)
            return;
        wayBack.WithdrawDefeatedPlayer(unit.Owner, [unit], gameManager.gameBoard.hexMap[unit.lastX, unit.lastY]);
        wayBack.UnloadAllResources(unit);
    }
}
