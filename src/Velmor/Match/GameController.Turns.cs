using Velmor.Analytics;
using Velmor.Multiplayer;

namespace Velmor.UI;

/// <summary>
/// From one turn to the next. A bot plays its whole turn at once; the replay of its steps then starts the next turn.
/// </summary>
public sealed partial class GameController
{
    const string PlayerClockKey = "PlayerClock";

    /// <summary>A bot's turn stands still in a battle with a person and is finished when the bot goes on.</summary>
    public bool AIActionInterrupt;
    /// <summary>The online game ended because the clock of the last person ran out.</summary>
    public bool gameFinishedTimeOut;
    public bool GameFinishedTimeOut => gameFinishedTimeOut;

    /// <summary>Closes the turn of this device's player.</summary>
    public void NextTurn()
    {
        if (PlatformManager.IsMobile) BottomBar.Instance.AnimateToState(BottomBar.BottomBarState.Visible, 0.25f);
        matPlayer.ShowSectionMatActionSelection(false);
        if (GameManager.PlayerCurrent is { IsHuman: true }) device.TakeAway();
        FocusAllObjectiveCards(false);
        FinishCurrentAction();
        ChangeTurn();
    }

    public void FinishCurrentAction() => HumanInputHandler.Instance.GetSelectedPresenter()?.OnEndActionConfirmClicked();

    /// <summary>A bot that had to wait for a person ended its turn.</summary>
    public void ContinueBotAction()
    {
        if (!AIActionInterrupt || ShowEnemyMoves.Instance.LeadsToNextTurn) return;
        AIActionInterrupt = false;
        playersFactions.UpdateStatus();
        NextTurn();
    }

    /// <summary>The last step of a bot's turn has been shown.</summary>
    public void GetNextPlayerAfterEnemyAnimation() => ChangeTurn();

    public void TurnOffGameEndedListerner() => GameManager.GameHasEnded -= ending.End;

    public void AddGameEndedListerner()
    {
        GameManager.GameHasEnded -= ending.End;
        GameManager.GameHasEnded += ending.End;
    }

    /// <summary>The opening flight was watched to its end.</summary>
    public void ActionsAfterCameraPresentation()
    {
        PlayBotTurn();
        ShowTurnInfo();
        if (GameManager.IsMultiplayer) ShowChat(messages: true);
    }

    void ChangeTurn()
    {
        playersFactions.UpdateStatus();
        playersFactions.ShowNewStars();
        gameBoardPresenter.UpdateBoard(false, true);
        CloseTurn();
        HideEncounterCard();
        GameManager.TakeEncountersUnderCharacters();
        gameBoardPresenter.TakeEncountersAway();
        if (!GameManager.GameFinished) OpenTurn();
        if (SharedDevice.IsShared && GameManager.PlayerCurrent is { IsHuman: true }) Tabs.MechPanelUpgrade();
        OnEndTurnClick?.Invoke();
        PlayNewTurnSound();
    }

    void CloseTurn()
    {
        GameManager match = GameManager;
        Player player = match.PlayerCurrent!;
        if (match.IsMyTurn()) CloseEncounterCard();
        objectiveCardPresenter.Close();
        if (match.IsMultiplayer)
        {
            if (match.IsMyTurn())
            {
                SwitchTabsOff();   // an open page lies over the clocks, and beside a factory card over "End turn"
                match.actionManager.BreakSectionAction(false);
                ShowOwnMat(match.PlayerOwner!);
                Prefs.SetInt(PlayerClockKey, MultiplayerController.Instance.GetOwnerPlayer()?.PlayerClock ?? 0);
            }
            CloseFactoryCards();
            if (PlatformManager.IsMobile) ShowEnemyMoves.Instance.ResumeAnimationsSpeed();
            return;
        }
        CloseFactoryCards();   // or the next player would take one
        match.actionManager.BreakSectionAction(false);
        matFaction.ClearHintStories();
        factionCamera[player.matFaction.faction] = cameraControler.Serialize();
        if (SharedDevice.IsShared) SwitchTabsOff();
        if (player.IsHuman) MarkSections(player);
    }

    void OpenTurn()
    {
        GameManager match = GameManager;
        EndTurnButtonReset();
        undoController.OnEndTurn();
        Player player = match.NextTurn()!;
        UpdateTurnCounterText();
        if (match.IsMultiplayer) UpdateTurnInfo(player);
        else if (player.IsHuman) autoGainPanel.UpdateToggles();
        waitInfoEncounter.SetActive(false);
        waitInfoFactory.SetActive(false);
        if (!match.IsMultiplayer) PlayBotTurn();
        if (player.IsHuman)
        {
            EndTurnButtonReset();
            playersFactions.UpdateStatus();
            if (!match.IsMultiplayer)
            {
                UpdateTurnInfo(player);
                undoController.TriggerUnlimitedUndoInteractivityChange(undoController.StatesKept > 1);
            }
        }
        AfterEndTurnAIAndPlayer?.Invoke();
        HandleCapitalIcon();
    }

    /// <summary>A local game: does nothing in a person's turn.</summary>
    internal void PlayBotTurn()
    {
        GameManager match = GameManager;
        if (match.PlayerCurrent is not { IsHuman: false, aiPlayer: { } bot } player) return;
        // Loaded in the midst of its battle: it goes on with its turn after that.
        if (match.combatManager.IsPlayerInCombat()) return;
        SaveBeforeFirstTurn();
        AIActionInterrupt = false;
        Combat.RemoveDelegater();
        TurnOffGameEndedListerner();   // the replay tells of the end when it has shown everything
        if (!match.showEnemyActions) turnInfoPanel.ActivateTurnInfoPanelNoInput();
        bot.PlayTurn();
        match.CheckStars();
        Faction faction = player.matFaction.faction;
        ShowEnemyMoves.Instance.OnBotEndTurn(new EndTurnActionInfo { actionOwner = faction, owner = faction });
        if (PlatformManager.IsMobile) ShowEnemyMoves.Instance.ResumeAnimationsSpeed();
        playersFactions.UpdateStatus();
        if (match.GetPlayersWithoutAICount() == 0) UpdateStatsPresenter();   // of the bot that acts
        gameBoardPresenter.UpdateBoard(false, false);
        AIActionInterrupt = match.combatManager.IsPlayerInCombat();
    }

    /// <summary>Online: another player's turn ended.</summary>
    void OnTurnEnded()
    {
        GameManager match = GameManager;
        playersFactions.ShowNewStars();
        if (match.IsMyTurn())
        {
            CloseEncounterCard();
            ShowOwnMat(match.PlayerOwner!);
        }
        CloseFactoryCards();
        objectiveCardPresenter.Close();
        HideEncounterCard();
        match.TakeEncountersUnderCharacters();
        gameBoardPresenter.TakeEncountersAway();
        Player player = match.NextTurn() ?? match.PlayerCurrent!;
        UpdateTurnCounterText();
        waitInfoEncounter.SetActive(false);
        waitInfoFactory.SetActive(false);
        EndTurnButtonReset();
        playersFactions.UpdateStatus();
        UpdateTurnInfo(player);
        HandleCapitalIcon();
        PlayNewTurnSound();
        AfterEndTurnAIAndPlayer?.Invoke();
    }

    void ShowOwnMat(Player owner)
    {
        display.BindMat(owner);
        matFaction.ClearHintStories();
        MarkSections(GameManager.PlayerCurrent!);
    }

    /// <summary>Lights the lamp of the section that cannot be chosen again.</summary>
    void MarkSections(Player player)
    {
        foreach (MatPlayerSectionPresenter section in matPlayer.matSection)
        {
            bool used = player.matFaction.DidPlayerUsedMatLastTurn(player.currentMatSection, section.sectionID);
            section.DisableActionsAndSection(used ? 1 : 0, true);
            section.SetSectionCooldown(false, false);
            if (used) section.SetSectionCooldown(true, false);
        }
    }

    void CloseEncounterCard()
    {
        if (!encounterCardPresenter.Object.ActiveInHierarchy) return;
        AnalyticsEventData.lastNavigationAction = ScreenPreviousNavActions.ingame_event;
        encounterCardPresenter.Close();
    }

    void HideEncounterCard() => encounterCardPresenter.Object.SetActive(false);

    void CloseFactoryCards()
    {
        if (!factoryCardPresenter.Object.ActiveInHierarchy) return;
        ReportReturnToGame();
        factoryCardPresenter.Object.SetActive(false);
        factoryCardPresenter.Clear();
    }

    static void ReportReturnToGame()
    {
        AnalyticsEventData.lastNavigationAction = ScreenPreviousNavActions.ingame_event;
        AnalyticsEventLogger.Instance.LogScreenDisplay(Screens.in_game, Contexts.ingame);
    }

    public void SwitchTabsOff()
    {
        foreach (Toggle tab in tabToggles)
            if (tab.IsOn) tab.IsOn = false;
    }
}
