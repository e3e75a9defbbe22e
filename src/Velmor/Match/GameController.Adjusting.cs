/*
 * Brings the panels back in line with the state of an online match. AdjustPresentersAfterLoad
 * splits by whose turn it is: the owner's own action is resumed on the mat, with its cards, moves
 * and combat, while on another's turn only what the owner has to answer or see is shown.
 * AdjustingPresenters is up only during the first of these paths. AfterGameSynchronize is a
 * separate entry that closes cards and refreshes the displays.
 */
namespace Velmor.UI;

/// <summary>Opens the screens of a running action again after an online match was joined or synchronised.</summary>
public sealed partial class GameController
{
    /// <summary>Tells the screens that nothing new happens.</summary>
    public bool AdjustingPresenters { get; private set; }

    public void AdjustPresentersAfterLoad()
    {
        if (IsLocalGame || GameManager.SpectatorMode) return;
        if (GameManager.PlayerCurrent == GameManager.PlayerOwner) AdjustCurrentPlayerPresenters();
        else AdjustOwnerPresenters();
    }

    void AdjustCurrentPlayerPresenters()
    {
        GameManager match = GameManager;
        Player owner = match.PlayerOwner!;
        // Without a chosen section there is no action to resume, and the flag below is never
        // raised.
        if (!owner.PlayerMatSectionSelected()) return;
        AdjustingPresenters = true;
        try
        {
            CherryPickUpdateAfterLoadGame();
            if (owner.topActionInProgress) ReopenTopAction(match);
            else if (owner.topActionFinished) ReopenAfterTopAction(match, owner);
            AdjustActionPresenters();
            tokensController.AfterGameLoad();
        }
        finally
        {
            // Lowered in finally, since an exception on the way would otherwise leave the screens
            // believing that nothing new happens.
            AdjustingPresenters = false;
        }
    }

    void ReopenTopAction(GameManager match)
    {
        matPlayer.StartTopAction(match.actionManager.gainActionId);
        AdjustActionManager();
        DisableChosenSection();
        // An empty list of battlefields means that the action goes on without combat, and the mat
        // is all that is needed.
        if (match.combatManager.battlefields.Count == 0) return;
        if (PlatformManager.IsMobile) BottomBar.Instance.AnimateToState(BottomBar.BottomBarState.Hidden, 0.25f);
        ReopenCombat(match);
    }

    void ReopenAfterTopAction(GameManager match, Player owner)
    {
        matPlayer.SectionActionFinished();
        ChosenSection?.topActionPresenter.DisableAllButtons(true);
        // Either sign means that a card is still awaited from the server, so the turn must not
        // end. The checks below run all the same.
        if (waitInfoFactory.ActiveSelf || waitInfoEncounter.ActiveSelf)
        {
            DisableChosenSection();
            EndTurnButtonDisable();
        }
        // The first match wins: an open encounter comes before factory cards, these before a
        // running bottom action, and a finished down action comes last. Changing the order would
        // resume the wrong step when several hold at once.
        if (match.LastEncounterCard is { } encounter)
        {
            DisableChosenSection();
            encounterCardPresenter.SetOptions(encounter);
            AdjustActionManager();
        }
        else if (match.FactoryCardsShown)
        {
            DisableChosenSection();
            EndTurnButtonDisable();
        }
        else if (owner.bottomActionInProgress)
        {
            matPlayer.StartBottomAction();
            AdjustActionManager();
            DisableChosenSection();
            if (match.actionManager.lastBonusAction is { } bonus)
            {
                EndTurnButtonDisable();
                // The bonus belongs to somebody else, so the current player has to wait for that
                // answer.
                if (bonus.GetPlayer() != owner) waitInfoRecruit.SetActive(true);
            }
            if (match.combatManager.battlefields.Count > 0) ReopenCombat(match);
        }
        else if (owner.downActionFinished)
        {
            matPlayer.SectionActionFinished();
            DisableChosenSection();
        }
    }

    void DisableChosenSection() => ChosenSection?.DisableActionsAndSection(0, true);

    void ReopenCombat(GameManager match)
    {
        EndTurnButtonDisable();
        Moves.OnCombatBegin();
        CombatManager combat = match.combatManager;
        // Removing a handler that is not there does nothing, so taking it off first leaves it
        // attached once however often combat is reopened. It is attached before the switch below,
        // which may move on to the next stage.
        combat.OnCombatStageChanged -= Moves.OnCombatStageChanged;
        combat.OnCombatStageChanged += Moves.OnCombatStageChanged;
        switch (combat.stage)
        {
            case CombatStage.SelectingBattlefield:
                // A choice of hex still open from before is closed before the stage moves on.
                HexChoice.Open?.Dispose();
                combat.SwitchToNextStage();
                break;
            case CombatStage.EndingTheBattle:
                combat.SwitchToNextStage();
                break;
            default:
                ReopenCombatChoice(combat);
                break;
        }
    }

    static void ReopenCombatChoice(CombatManager combat)
    {
        // Other stages have no panel to show again here and pass through without effect.
        if (combat.stage == CombatStage.Diversion) combat.ReshowDiversionPanelIfAble();
        else if (combat.stage == CombatStage.Preparation) combat.ReshowPreparationPanelIfAble();
    }

    /// <summary>It is another player's turn.</summary>
    void AdjustOwnerPresenters()
    {
        GameManager match = GameManager;
        CombatManager combat = match.combatManager;
        if (combat.battlefields.Count > 0)
        {
            // Only the defender has something to answer on another player's turn; for anybody else
            // a running battle opens nothing, and it also keeps the cards and bonuses below from
            // opening.
            if (combat.defender == match.PlayerOwner)
            {
                if (combat.stage == CombatStage.EndingTheBattle) combat.ReshowDefenderEndingPanel();
                else ReopenCombatChoice(combat);
            }
        }
        else if (match.LastEncounterCard is { } encounter) encounterCardPresenter.SetOptions(encounter);
        else if (match.FactoryCardsShown) match.OnShowEmptyCards(1 + match.players.Count(player => player.matPlayer.GetPlayerMatSection(MatPlayer.FactorySection) == null));
        else if (match.actionManager.lastBonusAction is { } bonus && bonus.GetPlayer() == match.PlayerOwner) match.OnGainOngoingRecruitBonus(bonus);
        // Runs in every case, even when nothing above had to be shown.
        matPlayer.AfterLoadUpdate();
    }

    void AdjustActionManager()
    {
        ActionManager actions = GameManager.actionManager;
        // The proxy has to be set before the previous action is prepared. An encounter card takes
        // precedence over the mat.
        actions.SetActionProxy(GameManager.LastEncounterCard != null ? encounterCardPresenter : matPlayer);
        actions.PreparePreviousAction();
    }

    void AdjustActionPresenters()
    {
        if (GameManager.actionManager.lastSelectedGainAction is GainMove move)
        {
            if (!Moves.HaveAction()) Moves.SetActionOnLoad(move);
            // Marks the tiles of moves already spent. With Amount 3 and MovesLeft 1 it updates
            // tiles 1 and 2; with all moves left the loop does not run.
            for (int used = move.MovesLeft; used < move.Amount; used++) Moves.UpdateMoveTile(used);
        }
        if (GameManager.LastEncounterCard is not { } card) return;
        // A negative id stands for no option, while 0 is a valid one.
        if (card.GetPreviousActionId() is >= 0 and var previous)
        {
            encounterCardPresenter.GrayOutOption(previous);
            encounterCardPresenter.DisableOption(previous);
        }
        // While an option is being carried out no other may be picked, so all are disabled and the
        // current one is greyed.
        if (card.GetCurrentActionId() is not (>= 0 and var current)) return;
        encounterCardPresenter.DisableAllOptions();
        encounterCardPresenter.GrayOutOption(current);
    }

    /// <summary>The server's state took the place of the match.</summary>
    void AfterGameSynchronize()
    {
        GameManager match = GameManager;
        CloseFactoryCards();
        objectiveCardPresenter.Close();
        HideEncounterCard();
        // PlayerCurrent must be set by now; a null would throw here.
        match.PlayerCurrent!.wonBattle = false;
        playersFactions.UpdateStatus();
        UpdateStatsPresenter();
        EndTurnButtonReset();
        UpdateTurnInfo(match.PlayerCurrent);
        UpdateTurnCounterText();
        autoGainPanel.LoadPreferences();
    }
}
