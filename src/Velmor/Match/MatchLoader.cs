/*
 * Puts a state of the match onto the board. Load replaces the match with a save in one go, while
 * an undo comes in two halves, PrepareBeforeUndo and AfterUndo, between which the caller swaps the
 * state. Both paths clear the scene while the old match is still there, reset the controls once
 * the new one is in place, connect the scene to it and end in AfterMapLoad. That routine sets up
 * cameras and log, refreshes the board and hands the turn on. GameIsLoaded stays set from the
 * start of a replacement until the routine has finished.
 */
using Common.GameSaves;
using Velmor.Analytics;
using Velmor.Multiplayer;

namespace Velmor.UI;

/// <summary>Every way in which another state of the match comes onto the board: the first one, a save, an earlier one.</summary>
public sealed class MatchLoader : Component
{
    /// <summary>The match scene is the second one of the program.</summary>
    const int MatchSceneIndex = 1;

    static GameController Hub => GameController.Instance;
    static GameManager Match => GameController.GameManager;
    /// <summary>
    /// The cast throws if another kind of presenter is installed as the move presenter.
    /// </summary>
    static MovePresenter Moves => (MovePresenter)HumanInputHandler.Instance.movePresenter;

    /// <summary>The scene stands: now camera, log and first turn.</summary>
    public IEnumerator AfterMapLoad(bool saveFileLoaded, bool undo)
    {
        PrepareScene(undo);
        // The flight is the only wait in this routine: everything below it runs after the camera
        // has landed, or at once without a flight.
        if (BeginsWithFlight) yield return StartRoutine(Hub.cameraMovementEffects.ShowPresentation());
        else
        {
            // No flight will run, so the flag is set by hand.
            Hub.cameraMovementEffects.presenationFinished = true;
            if (!undo && !saveFileLoaded) MusicManager.Instance.InitGameMusic();   // otherwise it begins after the flight or with the saved match
            if (PlatformManager.IsMobile) BottomBar.Instance.AnimateToState(BottomBar.BottomBarState.Visible, 0.25f);
        }
        ShowEnemyMoves.Instance.SetupButtonOnStart();
        if (PlatformManager.IsStandalone) ActionLogPresenter.Instance?.Show();

        Hub.gameBoardPresenter.UpdateBoard(false, false);
        Hub.gameBoardPresenter.UpdateTokens();
        if (saveFileLoaded) GameController.SaveIfNoneIsLeft();
        // The turn goes on before the open screens are restored, because those may disable the end
        // turn button and change its hint again.
        GoOnWithTurn();
        if (saveFileLoaded) RestoreOpenScreens();
        Hub.Tabs.OnUndo();
        if (PlatformManager.IsMobile)
        {
            Match.CheckObjectiveCards();
            LocalStats.SaveLastGameWon(false);
        }
        GameController.TellLoaded();
        // Cleared only after TellLoaded, so whoever is told still sees that a match was being
        // replaced. From here on MatchExit treats leaving as a real exit again.
        Hub.GameIsLoaded = false;
        if (!Hub.undoController.CanUndo()) Hub.undoController.OnAutosave();   // nothing was kept while the match was put on the board
        if (!Match.IsMultiplayer) Hub.tokensController.AfterGameLoad();
    }

    /// <summary>
    /// Only a fresh match outside the campaign begins with the flight. Load and PrepareBeforeUndo
    /// both set gameFromSave, so neither a save nor an undo gets one.
    /// </summary>
    static bool BeginsWithFlight => !GameController.gameFromSave && !Match.IsCampaign
        && !MultiplayerController.Instance.ReturningToStartedGame && Hub.cameraPresentationEnabled;

    void PrepareScene(bool undo)
    {
        // Running tweens are finished before the camera is put back, or they could move it away
        // again.
        Tweens.KillAll(complete: true);
        Hub.cameraControler.Transform.LocalPosition = Vector3.Zero;
        Hub.cameraControler.Transform.LocalEulerAngles = new(0, 90, 0);
        Hub.undoController.PrepareAfterGameLoad(undo);
        ActionLogPresenter.Instance?.AfterGameLoaded();
        if (PlatformManager.IsMobile) ActionLogVisibilityMobile.Instance.OpenActionLogButtonActive(true);
        CombatScreen.battleResultQueue.Clear();
        if (undo)
        {
            Hub.tokensController.OnUndo();
            Hub.Combat.OnUndo();
            Hub.playersFactions.OnUndo();
        }
        // An undo first tries the cameras that were kept and computes new ones only if that fails.
        // Without an undo, nothing is restored and they are always computed.
        if (!undo || !Hub.undoController.RestoreCameras()) PlaceFactionCameras();
        // Needs the entry of the owner's faction in factionCamera, so it follows the step that
        // fills it.
        if (Match is { IsMultiplayer: true, showEnemyActions: false, PlayerOwner: { } owner })
            Hub.cameraControler.Load(Hub.factionCamera[owner.matFaction.faction]);
        if (Hub.encounterCardPresenter.Object.ActiveInHierarchy) Hub.encounterCardPresenter.CloseAfterLoadingTheGame();
    }

    /// <summary>Online the server says how it goes on, once it has heard that the board stands.</summary>
    static void GoOnWithTurn()
    {
        if (Match.IsMultiplayer)
        {
            if (Match.PlayerOwner is { } owner) AchievementManager.UpdateAchievementsOfStars(owner);
            MultiplayerController.Instance.MyMapLoaded();
            Hub.turnInfoPanel.SetActualPlayerInfo();
            Hub.matPlayer.isPreview = false;
            return;
        }
        Hub.matPlayer.isPreview = false;
        if (Match.PlayerCurrent is { IsHuman: true } player) Hub.UpdateTurnInfo(player);
        else Hub.PlayBotTurn();
        Hub.HandleCapitalIcon();
    }

    /// <summary>
    /// Runs after an undo too, since AfterUndo starts the routine with both arguments true. Factory
    /// cards or an encounter that were waiting for a choice are opened again, with the chosen
    /// section locked meanwhile.
    /// </summary>
    void RestoreOpenScreens()
    {
        // Comes first because it may enable the end turn button, which open factory cards have to
        // disable again.
        CherryPickUpdateAfterLoadGame();
        if (Match.FactoryCardsShown)
        {
            Hub.ChosenSection?.DisableActionsAndSection(0, true);
            Hub.EndTurnButtonDisable();
            Hub.endTurnHintType = GameController.EndTurnHintType.ChoseFactoryCard;
            Hub.OnShowFactoryCards();
        }
        if (Match is { IsMultiplayer: false, LastEncounterCard: { } card, PlayerCurrent: { IsHuman: true, character.position.encounterTaken: false } })
        {
            Hub.ChosenSection?.DisableActionsAndSection(0, true);
            Hub.encounterCardPresenter.SetOptions(card);
        }
        Hub.gameBoardPresenter.ReadRotationFromLogicUnit();
    }

    /// <summary>Each player begins with the own home and units in view; lessons are about the units only.</summary>
    void PlaceFactionCameras()
    {
        GameManager match = Match;
        foreach (Player player in match.players)
        {
            Faction faction = player.matFaction.faction;
            // Units whose position is null or no GameHex are left out.
            IEnumerable<GameHex> own = player.GetAllUnits().Select(unit => unit.position).OfType<GameHex>();
            // The base joins in except in a lesson with units on the board, so there is at least
            // one place to aim at. Two units on one hex away from the base give two places, the
            // hex and the base; in a lesson they give just the hex.
            if (!match.IsCampaign || !own.Any()) own = own.Append(match.gameBoard.bases[faction]);
            Vector2[] places = [.. own.Distinct().Select(hex => Hub.GetGameHexPresenter(hex).GetWorldPosition())];
            Hub.factionCamera[faction] = CameraAim.At(places, ShowEnemyMoves.Instance.zoomBaseHeight, forOwnTurn: true);
        }
    }

    /// <summary>Loads a save into the running scene. A save that cannot be read changes nothing.</summary>
    /// <returns>whether the match was loaded</returns>
    public bool Load(string filename)
    {
        // A name that belongs to no slot yields -1. All three checks come before the first change,
        // so a refusal leaves the running match as it was.
        int slot = Enumerable.Range(0, GameSavesManager.NUMBER_OF_SAVES).FirstOrDefault(id => GameSavesManager.GetSaveSlotName(id) == filename, -1);
        if (slot < 0 || !GameSavesManager.SaveSlotExists(filename) || !GameSavesManager.IsSaveSlotValid(slot)) return false;
        // Logged while the match being left is still in place.
        AnalyticsEventLogger.Instance.LogMatchStop(EndReasons.game_load);
        Hub.GameIsLoaded = GameController.gameFromSave = true;
        // Clears through the old match, so it has to run before LoadGame puts another one there.
        Clear();
        Match.actionManager.BreakSectionAction(true);
        GameSavesManager.LoadGame(filename);
        ResetControls();
        SetUpReplacedMatch(undo: false);
        AnalyticsEventData.matchLaunchMethod = MatchLaunchMethods.load;
        ActionLogPresenter.Instance?.Clear();
        StartRoutine(AfterMapLoad(true, false));
        Hub.menu.ShowMenu(false);
        return true;
    }

    /// <summary>Another match took the place of the one that the scene was set up for.</summary>
    void SetUpReplacedMatch(bool undo)
    {
        // Each call adds both handlers anew; if they were still attached, a change of language
        // would run them twice.
        OptionsManager.OnLanguageChanged += Hub.UpdateFactionInfo;
        OptionsManager.OnLanguageChanged += Hub.UpdateTurnCounterText;
        Hub.UpdateFactionInfo();
        Hub.Init(undo);
        if (!undo)
        {
            Hub.device.TakeAway();   // whoever resumes it may be another one
            if (!SharedDevice.IsShared) Hub.Tabs.ShowObjectiveCardPreviewTitles();   // several people may have played the match before
        }
        // A match that was saved after its end is not marked as running.
        if (!Match.GameFinished) GameController.MarkAsRunning();
    }

    /// <summary>
    /// Takes everything of the current match off the scene: choices, markers, units, cards, panels
    /// and pending input. It must run while Match is still the one shown, as it also empties that
    /// match's combat and action managers.
    /// </summary>
    public void Clear()
    {
        // First, so that no completed tween goes on with the replay.
        if (Scenes.Active.Index == MatchSceneIndex) ShowEnemyMoves.Instance.ClearOnLoad();
        Hub.hookController.Break();
        Tweens.KillAll(complete: true);
        HexChoice.Open?.Dispose();
        Hub.matFaction.ClearHintStories();
        Moves.ClearLastClickedUnit();
        Hub.gameBoardPresenter.SetCollidersEnabledOnUnits(true);
        Hub.ClearMarkers();
        Hub.tokensController.HidePanels();
        Hub.tokensController.Clear();
        Hub.ClearUnits();

        Hub.factoryCardPresenter.Clear();
        Hub.objectiveCardPresenter.Close();
        Match.combatManager.Clear();
        ActionLogPresenter.Instance?.Clear();
        Hub.Combat.Clear();
        HumanInputHandler.Instance.Clear();
        Hub.dragAndDropPanel.Clear();
        Hub.MinimizePlayerMat();
        Hub.endGameSequencePresenter.Reset();
        Match.actionManager.Clear();
        Hub.AIActionInterrupt = false;
        Tweens.KillAll(complete: true);   // what has just been closed is gone
        Hub.LetGoOfTheMatch();
    }

    /// <summary>
    /// Called once the new state is in place, by Load and by AfterUndo alike.
    /// </summary>
    public void ResetControls()
    {
        Hub.matPlayer.ShowSectionMatActionReloading(false);
        Hub.matPlayer.ShowSectionMatActionSelection(false);
        Hub.matPlayer.DisableHints();
        Hub.matPlayer.ResetActionSectionButtonsBackgrounds();
        Hub.endGamePreviewStats.TurnOff();
        Hub.SwitchTabsOff();
    }

    /// <summary>The match is about to be taken back.</summary>
    public void PrepareBeforeUndo()
    {
        // StatsSaved tells that MatchEnding has counted this match, so the count is taken back
        // only where there is one.
        if (Hub.StatsSaved) LocalStats.TakeEndBack();
        Hub.GameIsLoaded = GameController.gameFromSave = true;
        Clear();
        Match.actionManager.BreakSectionAction(true);
    }

    /// <summary>The earlier state is the match now.</summary>
    public void AfterUndo()
    {
        Match.actionLog.ClearAwaitingPayActions();
        HumanInputHandler.Instance.Clear();
        ResetControls();
        Hub.matFaction.ClearHintStories();
        SetUpReplacedMatch(undo: true);
        WorldSFXManager.OnUndo();
        MusicManager.Instance.OnUndo();
        Hub.endGameSequencePresenter.Reset();
        Hub.Combat.AddDelegate();
        // Relies on the restored match having a current player.
        Hub.matFaction.combatCardsPresenter.SetCards(Match.PlayerCurrent!.combatCards);
        ShowEnemyMoves.Instance.OnTurnEnd();
        // The first true makes the routine restore open screens as after a save; the second makes
        // it bring back the kept cameras and the undo state of tokens, combat and factions.
        StartRoutine(AfterMapLoad(true, true));
    }

    public void CherryPickUpdateAfterLoadGame()
    {
        Hub.AIActionInterrupt = false;
        Hub.matPlayer.AfterLoadUpdate();
        if (Match.PlayerCurrent!.PlayerMatSectionSelected()) Hub.EndTurnButtonEnable();
        else Hub.EndTurnButtonDisable();
        // During an undo the music is left to MusicManager.OnUndo and does not begin anew.
        if (!Hub.isUndoLoad) MusicManager.Instance.InitGameMusic();
    }
}
