/*
 * Brings the screens back to the point that the state of the match has reached. ReopenAll branches
 * on whose turn it is: on the owner's own turn the action of the chosen mat section is resumed, on
 * another's turn just the panel that asks the owner for something. Combat, encounter, factory
 * cards and recruit bonus are looked up in the match and its managers, and nothing is stored here
 * but IsAdjusting. The steps build on each other, as presenters are first started and then marked
 * with what is already used.
 */
namespace Velmor.UI;

/// <summary>Opens the screens of a running action again after an online match was joined or synchronised.</summary>
public sealed class ActionReopener : Component
{
    static GameController Hub => GameController.Instance;
    static GameManager Match => GameController.GameManager;
    static MovePresenter Moves => (MovePresenter)HumanInputHandler.Instance.movePresenter;

    /// <summary>Tells the screens that nothing new happens.</summary>
    public bool IsAdjusting { get; private set; }

    public void ReopenAll()
    {
        // Local matches and spectators have no choice of their own to reopen here.
        if (!Match.IsMultiplayer || Match.SpectatorMode) return;
        Hub.Combat.ShowMissedResult();
        if (Match.PlayerCurrent == Match.PlayerOwner) AdjustCurrentPlayerPresenters();
        else AdjustOwnerPresenters();
        Hub.Combat.TellWhoDecides();
    }

    void AdjustCurrentPlayerPresenters()
    {
        GameManager match = Match;
        Player owner = match.PlayerOwner!;
        // Without a chosen section no action has begun, and there is nothing to resume.
        if (!owner.PlayerMatSectionSelected()) return;
        // Set during the owner's own turn only, and taken back in the finally block even if a step
        // throws. GoOnAfterAutomaticGain runs after that, so what it sets off counts as new.
        IsAdjusting = true;
        try
        {
            Hub.CherryPickUpdateAfterLoadGame();
            if (owner.topActionInProgress) ReopenTopAction(match);
            else if (owner.topActionFinished) ReopenAfterTopAction(match, owner);
            // Has to come after the reopening, which hands the encounter's options over by
            // SetOptions; the used ones are marked on that card.
            AdjustActionPresenters();
            Hub.tokensController.AfterGameLoad();
        }
        finally
        {
            IsAdjusting = false;
        }
        GoOnAfterAutomaticGain();
    }

    /// <summary>Whoever was asked before, and no longer is, has taken the gain now: nobody else will go on with the action.</summary>
    static void GoOnAfterAutomaticGain()
    {
        // Holds for a stat gain that is selected but not yet gained; any other gain, or none, is
        // left alone.
        if (Match.actionManager.lastSelectedGainAction is GainStat { ActionSelected: true, Gained: false }) Match.actionManager.PrepareNextAction();
    }

    void ReopenTopAction(GameManager match)
    {
        Hub.matPlayer.StartTopAction(match.actionManager.gainActionId);
        AdjustActionManager();
        DisableChosenSection();
        // The action goes on without combat if no battlefield is left.
        if (match.combatManager.battlefields.Count == 0) return;
        if (PlatformManager.IsMobile) BottomBar.Instance.AnimateToState(BottomBar.BottomBarState.Hidden, 0.25f);
        ReopenCombat(match);
    }

    void ReopenAfterTopAction(GameManager match, Player owner)
    {
        Hub.matPlayer.SectionActionFinished();
        Hub.ChosenSection?.topActionPresenter.DisableAllButtons(true);
        if (Hub.waitInfoFactory.ActiveSelf || Hub.waitInfoEncounter.ActiveSelf)
        {
            DisableChosenSection();
            Hub.EndTurnButtonDisable();
        }
        // The first case that applies wins: an encounter before the factory cards, these before
        // the bottom action, whether running or finished.
        if (match.LastEncounterCard is { } encounter)
        {
            DisableChosenSection();
            Hub.encounterCardPresenter.SetOptions(encounter);
            AdjustActionManager();
        }
        else if (match.FactoryCardsShown)
        {
            DisableChosenSection();
            Hub.EndTurnButtonDisable();
        }
        else if (owner.bottomActionInProgress)
        {
            Hub.matPlayer.StartBottomAction();
            AdjustActionManager();
            DisableChosenSection();
            // A bonus is still open, so the turn cannot end. If it belongs to another player, the
            // owner is also told to wait.
            if (match.actionManager.lastBonusAction is { } bonus)
            {
                Hub.EndTurnButtonDisable();
                if (bonus.GetPlayer() != owner) Hub.waitInfoRecruit.SetActive(true);
            }
            if (match.combatManager.battlefields.Count > 0) ReopenCombat(match);
        }
        else if (owner.downActionFinished)
        {
            Hub.matPlayer.SectionActionFinished();
            DisableChosenSection();
        }
    }

    void DisableChosenSection() => Hub.ChosenSection?.DisableActionsAndSection(0, true);

    void ReopenCombat(GameManager match)
    {
        if (match.combatManager.stage == CombatStage.CombatResovled) return;   // the move that leads to it is still on
        Hub.EndTurnButtonDisable();
        Moves.OnCombatBegin();
        CombatManager combat = match.combatManager;
        switch (combat.stage)
        {
            case CombatStage.SelectingBattlefield:
                // An open choice of a hex is closed before the stage moves on, so that it does not
                // outlast its stage.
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
        // Other stages have no panel to show again and pass without effect.
        if (combat.stage == CombatStage.Diversion) combat.ReshowDiversionPanelIfAble();
        else if (combat.stage == CombatStage.Preparation) combat.ReshowPreparationPanelIfAble();
    }

    /// <summary>It is another player's turn.</summary>
    void AdjustOwnerPresenters()
    {
        GameManager match = Match;
        CombatManager combat = match.combatManager;
        // As long as there is a battlefield, the cases below are not looked at, even if the owner
        // does not defend. For the factory, the number of cards is one more than the players
        // without a factory section: if two of five have one, 1 + 3 = 4.
        if (combat.battlefields.Count > 0)
        {
            if (combat.defender == match.PlayerOwner)
            {
                if (combat.stage == CombatStage.EndingTheBattle) combat.ReshowDefenderEndingPanel();
                else ReopenCombatChoice(combat);
            }
        }
        else if (match.LastEncounterCard is { } encounter) Hub.encounterCardPresenter.SetOptions(encounter);
        else if (match.FactoryCardsShown)
            match.OnShowEmptyCards(1 + match.players.Count(player => player.matPlayer.GetPlayerMatSection(MatPlayer.FactorySection) == null));
        else if (match.actionManager.lastBonusAction is { } bonus && bonus.GetPlayer() == match.PlayerOwner) match.OnGainOngoingRecruitBonus(bonus);
        // Runs whichever case applied, and also when none did.
        Hub.matPlayer.AfterLoadUpdate();
    }

    void AdjustActionManager()
    {
        ActionManager actions = Match.actionManager;
        // The proxy is chosen before the action is prepared again: the encounter's presenter while
        // a card is open, otherwise the mat.
        actions.SetActionProxy(Match.LastEncounterCard != null ? Hub.encounterCardPresenter : Hub.matPlayer);
        actions.PreparePreviousAction();
    }

    void AdjustActionPresenters()
    {
        if (Match.actionManager.lastSelectedGainAction is GainMove move)
        {
            if (!Moves.HaveAction()) Moves.SetActionOnLoad(move);
            // Marks the moves already made. With 3 moves and 1 left, tiles 1 and 2 are updated;
            // with all left, none is.
            for (int used = move.MovesLeft; used < move.Amount; used++) Moves.UpdateMoveTile(used);
        }
        if (Match.LastEncounterCard is not { } card) return;
        // A negative id means that no option was taken before.
        if (card.GetPreviousActionId() is >= 0 and var previous)
        {
            Hub.encounterCardPresenter.GrayOutOption(previous);
            Hub.encounterCardPresenter.DisableOption(previous);
        }
        if (card.GetCurrentActionId() is not (>= 0 and var current)) return;
        // While an option is being carried out, no other may be chosen, so all are disabled and
        // the current one is grayed out.
        Hub.encounterCardPresenter.DisableAllOptions();
        Hub.encounterCardPresenter.GrayOutOption(current);
    }
}
