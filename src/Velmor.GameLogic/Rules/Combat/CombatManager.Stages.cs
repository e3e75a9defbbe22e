namespace Velmor.GameLogic;

// The stage machine.
public partial class CombatManager
{
    /// <summary>
    /// Advances as far as nobody has to choose, lets bots act and tells the stage reached. A bot or a listener may call
    /// this again before the outer call returns.
    /// </summary>
    public void SwitchToNextStage()
    {
        while (AdvanceStage())
        {
        }
        PerformAIStep();
        OnCombatStageChanged?.Invoke(stage);
    }

    /// <summary>Does one stage's work; false when the machine has to wait.</summary>
    bool AdvanceStage() => stage switch
    {
        CombatStage.SelectingBattlefield => OpenSelectedBattle(),
        CombatStage.Diversion => PassDiversion(),
        CombatStage.Preparation => PassPreparation(),
        CombatStage.DeterminatingTheWinner => LeaveResult(),
        CombatStage.EndingTheBattle => PassEnding(),
        _ => StartNextCombat(),
    };

    bool OpenSelectedBattle()
    {
        if (selectedBattlefield == null)
            return false;
        combatAlreadyStarted = true;
        ReportCombatStart();
        CountWorkersOnBattlefield();
        if (selectedBattlefield.IsDefended)
            stage = CombatStage.Diversion;
        else if (numberOfWorkersOnBattlefield > 0)
            AloneWorkersCase();
        else
            DropBattleWithoutDefender();
        return true;
    }

    // Only an odd stored state has a battlefield without anybody to fight. Staying on it would never end.
    void DropBattleWithoutDefender()
    {
        selectedBattlefield!.UpdateOwnership();
        battlefields.Remove(selectedBattlefield);
        selectedBattlefield = null;
        units.Clear();
        if (battlefields.Count == 0)
            stage = CombatStage.CombatResovled;
    }

    bool PassDiversion()
    {
        if (!AdvanceDiversion())
            return false;
        actionCounter = 0;
        stage = CombatStage.Preparation;
        return true;
    }

    bool PassPreparation()
    {
        if (!AdvancePreparation())
            return false;
        stage = CombatStage.DeterminatingTheWinner;
        actionCounter = 1;
        CalculateWinner();
        return false;
    }

    bool LeaveResult()
    {
        // A stored state can be one in which the winner is still to be found.
        if (actionCounter == 0)
        {
            actionCounter = 1;
            CalculateWinner();
            return false;
        }
        actionCounter = 0;
        stage = CombatStage.EndingTheBattle;
        actualPlayer = attacker;
        return true;
    }

    bool PassEnding()
    {
        if (!AdvanceEnding())
            return false;
        actionCounter = 0;
        if (!workersWithoutCombatSupport && !starChecked)
        {
            starChecked = true;
            GetWinner()?.CheckCombatStar();
            GetWinner()?.BattleVictory();
        }
        CleanUpBattle();
        return true;
    }

    bool StartNextCombat()
    {
        if (workersWithoutCombatSupport)
        {
            workersWithoutCombatSupport = false;
            return false;
        }
        if (!IsPlayerInCombat())
        {
            Clear();
            return false;
        }
        attacker = actualPlayer = gameManager.PlayerCurrent;
        stage = CombatStage.SelectingBattlefield;
        return true;
    }

    /// <summary>Lets the bot whose step is due take it.</summary>
    public void PerformAIStep()
    {
        if (gameManager is { IsMultiplayer: true, PlayerOwner: { } owner })
        {
            if (gameManager.TestingMode)
                PerformTestedStep(owner);
            return;
        }
        if (gameManager.IsServer && stage == CombatStage.DeterminatingTheWinner)
        {
            // There is no screen on which somebody accepts the result.
            OnCombatStageChanged?.Invoke(stage);
            SwitchToNextStage();
        }
        else if ((actualPlayer ?? gameManager.PlayerCurrent) is { IsHuman: false } acting)
        {
            acting.aiPlayer?.PerformCombatStage(stage);
        }
    }

    /// <summary>In testing mode the seat of this device is played by its bot.</summary>
    void PerformTestedStep(Player owner)
    {
        if (actualPlayer != null && (actualPlayer == owner || stage == CombatStage.DeterminatingTheWinner))
            actualPlayer.aiPlayer?.PerformCombatStage(stage);
        else if (actualPlayer == null && gameManager.PlayerCurrent == owner)
            owner.aiPlayer?.PerformCombatStage(stage);
    }

    /// <summary>Asks the local owner again after a state was loaded into its screens.</summary>
    public void ReshowDiversionPanelIfAble()
    {
        if (selectedBattlefield != null && gameManager.PlayerOwner is { } owner && CanUseAbility(owner, selectedBattlefield))
            OnCombatStageChanged?.Invoke(stage);
    }

    public void ReshowPreparationPanelIfAble()
    {
        if (gameManager.PlayerOwner is not { } owner || IsPowerSet(owner))
            return;
        actionCounter--;
        if (actualPlayer == owner)
            ChangeActualPlayer();
        SwitchToNextStage();
    }

    public void ReshowDefenderEndingPanel() => SwitchToNextStage();
}
