using Common.GameSaves;
using Velmor.Analytics;
using Velmor.Multiplayer;

namespace Velmor.UI;

/// <summary>Every way in which another state of the match comes onto the board.</summary>
public sealed partial class GameController
{
    /// <summary>The match scene is the second one of the program.</summary>
    const int MatchSceneIndex = 1;

    /// <summary>The button of the loading screen.</summary>
    public void OnLoadingScreenStartButtonClicked(bool loadingSave) => StartRoutine(AfterMapLoad(loadingSave, false));

    /// <summary>Everything stands: camera, log and first turn.</summary>
    public IEnumerator AfterMapLoad(bool saveFileLoaded, bool undo)
    {
        Tweens.KillAll(complete: true);
        cameraControler.Transform.LocalPosition = Vector3.Zero;
        cameraControler.Transform.LocalEulerAngles = new(0, 90, 0);
        undoController.PrepareAfterGameLoad(undo);
        ActionLogPresenter.Instance?.AfterGameLoaded();
        if (PlatformManager.IsMobile) ActionLogVisibilityMobile.Instance.OpenActionLogButtonActive(true);
        CombatScreen.battleResultQueue.Clear();
        if (undo)
        {
            tokensController.OnUndo();
            Combat.OnUndo();
            playersFactions.OnUndo();
        }
        if (!undo || !undoController.RestoreCameras()) PlaceFactionCameras();
        GameManager match = GameManager;
        if (match is { IsMultiplayer: true, showEnemyActions: false, PlayerOwner: { } owner }) cameraControler.Load(factionCamera[owner.matFaction.faction]);
        if (encounterCardPresenter.Object.ActiveInHierarchy) encounterCardPresenter.CloseAfterLoadingTheGame();

        if (!gameFromSave && !match.IsCampaign && !MultiplayerController.Instance.ReturningToStartedGame && cameraPresentationEnabled)
            yield return StartRoutine(cameraMovementEffects.ShowPresentation());
        else
        {
            cameraMovementEffects.presenationFinished = true;
            if (!undo && !saveFileLoaded) MusicManager.Instance.InitGameMusic();   // otherwise it begins after the flight or with the saved match
            if (PlatformManager.IsMobile) BottomBar.Instance.AnimateToState(BottomBar.BottomBarState.Visible, 0.25f);
        }
        if (PlatformManager.IsStandalone) ActionLogPresenter.Instance?.Show();

        gameBoardPresenter.UpdateBoard(false, false);
        gameBoardPresenter.UpdateTokens();
        if (match.IsMultiplayer)
        {
            MultiplayerController.Instance.MyMapLoaded();
            turnInfoPanel.SetActualPlayerInfo();
        }
        matPlayer.isPreview = false;
        if (!match.IsMultiplayer)
        {
            if (match.PlayerCurrent is { IsHuman: true } player) UpdateTurnInfo(player);
            else PlayBotTurn();
            HandleCapitalIcon();
        }
        if (saveFileLoaded) RestoreOpenScreens();
        Tabs.OnUndo();
        if (PlatformManager.IsMobile)
        {
            match.CheckObjectiveCards();
            LocalStats.SaveLastGameWon(false);
        }
        foreach (OnGameLoad listener in OnGameLoaded?.GetInvocationList() ?? []) Guarded.Call(listener.Invoke);
        GameIsLoaded = false;
        if (!undoController.CanUndo()) undoController.OnAutosave();   // nothing was kept while the match was put on the board
        if (!match.IsMultiplayer) tokensController.AfterGameLoad();
    }

    void RestoreOpenScreens()
    {
        CherryPickUpdateAfterLoadGame();
        if (GameManager.FactoryCardsShown)
        {
            ChosenSection?.DisableActionsAndSection(0, true);
            EndTurnButtonDisable();
            endTurnHintType = EndTurnHintType.ChoseFactoryCard;
            OnShowFactoryCards();
        }
        if (GameManager is { IsMultiplayer: false, LastEncounterCard: { } card, PlayerCurrent: { IsHuman: true, character.position.encounterTaken: false } })
            encounterCardPresenter.SetOptions(card);
        gameBoardPresenter.ReadRotationFromLogicUnit();
    }

    /// <summary>Each player begins with the own home and units in view; lessons are about the units only.</summary>
    void PlaceFactionCameras()
    {
        GameManager match = GameManager;
        foreach (Player player in match.players)
        {
            Faction faction = player.matFaction.faction;
            IEnumerable<GameHex> own = player.GetAllUnits().Select(unit => unit.position).OfType<GameHex>();
            if (!match.IsCampaign || !own.Any()) own = own.Append(match.gameBoard.bases[faction]);
            factionCamera[faction] = CameraAim.At([.. own.Distinct().Select(hex => GetGameHexPresenter(hex).GetWorldPosition())], ShowEnemyMoves.Instance.zoomBaseHeight, forOwnTurn: true);
        }
    }

    /// <summary>Loads a save into the running scene. A save that cannot be read changes nothing.</summary>
    /// <returns>whether the match was loaded</returns>
    public bool LoadGame(string filename)
    {
        int slot = Enumerable.Range(0, GameSavesManager.NUMBER_OF_SAVES).FirstOrDefault(id => GameSavesManager.GetSaveSlotName(id) == filename, -1);
        if (slot < 0 || !GameSavesManager.SaveSlotExists(filename) || !GameSavesManager.IsSaveSlotValid(slot)) return false;
        AnalyticsEventLogger.Instance.LogMatchStop(EndReasons.game_load);
        GameIsLoaded = gameFromSave = true;
        ClearOnLoad();
        GameManager.actionManager.BreakSectionAction(false);
        GameSavesManager.LoadGame(filename);
        ResetButtonsAndContextAtLoad();
        SetUpReplacedMatch(undo: false);
        AnalyticsEventData.matchLaunchMethod = MatchLaunchMethods.load;
        ActionLogPresenter.Instance?.Clear();
        StartRoutine(AfterMapLoad(true, false));
        menu.ShowMenu(false);
        return true;
    }

    /// <summary>Another match took the place of the one that the scene was set up for.</summary>
    void SetUpReplacedMatch(bool undo)
    {
        OptionsManager.OnLanguageChanged += UpdateFactionInfo;
        OptionsManager.OnLanguageChanged += UpdateTurnCounterText;
        UpdateFactionInfo();
        Init(undo);
        if (!GameManager.GameFinished) MarkAsRunning();
    }

    public void ClearOnLoad()
    {
        // First, so that no completed tween goes on with the replay.
        if (Scenes.Active.Index == MatchSceneIndex) ShowEnemyMoves.Instance.ClearOnLoad();
        hookController.Break();
        Tweens.KillAll(complete: true);
        HexChoice.Open?.Dispose();
        matFaction.ClearHintStories();
        Moves.ClearLastClickedUnit();
        gameBoardPresenter.SetCollidersEnabledOnUnits(true);
        ClearMarkers();
        tokensController.HidePanels();
        tokensController.Clear();
        ClearUnits();

        factoryCardPresenter.Clear();
        objectiveCardPresenter.Close();
        GameManager.combatManager.Clear();
        ActionLogPresenter.Instance?.Clear();
        Combat.Clear();
        HumanInputHandler.Instance.Clear();
        dragAndDropPanel.Clear();
        MinimizePlayerMat();
        endGameSequencePresenter.Reset();
        GameManager.actionManager.Clear();
        AIActionInterrupt = false;
        Tweens.KillAll(complete: true);   // what has just been closed is gone
        LetGoOfTheMatch();
    }

    public void ResetButtonsAndContextAtLoad()
    {
        matPlayer.ShowSectionMatActionReloading(false);
        matPlayer.ShowSectionMatActionSelection(false);
        matPlayer.DisableHints();
        matPlayer.ResetActionSectionButtonsBackgrounds();
        endGamePreviewStats.TurnOff();
        SwitchTabsOff();
    }

    public void ClearMarkers()
    {
        gameBoardPresenter.ClearMarkers();
        if (ActionLogInterpreter.IsSupported) ActionLogInterpreter.Instance.Clear();
    }

    public void ClearUnits() => gameBoardPresenter.ClearUnitPresenters();

    /// <summary>The match is about to be taken back.</summary>
    public void PrepareBeforeUndo()
    {
        GameIsLoaded = gameFromSave = true;
        ClearOnLoad();
        GameManager.actionManager.BreakSectionAction(true);
    }

    /// <summary>The earlier state is the match now.</summary>
    public void AfterUndo()
    {
        GameManager.actionLog.ClearAwaitingPayActions();
        HumanInputHandler.Instance.Clear();
        ResetButtonsAndContextAtLoad();
        matFaction.ClearHintStories();
        SetUpReplacedMatch(undo: true);
        WorldSFXManager.OnUndo();
        MusicManager.Instance.OnUndo();
        endGameSequencePresenter.Reset();
        Combat.AddDelegate();
        matFaction.combatCardsPresenter.SetCards(GameManager.PlayerCurrent!.combatCards);
        ShowEnemyMoves.Instance.OnUndo();
        StartRoutine(AfterMapLoad(true, true));
    }

    public void CherryPickUpdateAfterLoadGame()
    {
        AIActionInterrupt = false;
        matPlayer.AfterLoadUpdate();
        if (GameManager.PlayerCurrent!.PlayerMatSectionSelected()) EndTurnButtonEnable();
        else EndTurnButtonDisable();
        if (!isUndoLoad) MusicManager.Instance.InitGameMusic();
    }

    public static void CreateSaveFolderIfNotPresent() => Directory.CreateDirectory(Path.Combine(Folders.Persistent, "Saves"));
}
