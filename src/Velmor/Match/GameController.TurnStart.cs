using Common.GameSaves;

namespace Velmor.UI;

/// <summary>What the screen does when a turn begins.</summary>
public sealed partial class GameController
{
    /// <summary>Among others, this mission shows its own camera flights.</summary>
    const int MissionWithOwnCamera = 3;

    public void UpdateTurnCounterText() => TurnCounter.Text = string.Format(Texts.Get("GameScene/Round"), GameManager.TurnCount + 1);

    /// <summary>A step was taken back, and the same person goes on: nobody has to be told whose turn it is.</summary>
    bool TurnIsKnown => IsTakingBack && device.IsWith(GameManager.PlayerCurrent!);

    public void ShowTurnInfo()
    {
        if (GameManager.IsCampaign || TurnIsKnown) turnInfoPanel.DeactivateTurnInfoPanel();
        else turnInfoPanel.ActivateTurnInfoPanel();
    }

    public void ShowTurnInfoNoInput() => turnInfoPanel.ActivateTurnInfoPanelNoInput();

    public void ShowTurnInfoNoInput(Player player)
    {
        if (IsLocalGame) turnInfoPanel.ActivateTurnInfoPanelNoInput(player);
        else ShowTurnInfoNoInput();
    }

    /// <summary>The turn of this player begins.</summary>
    public void UpdateTurnInfo(Player player)
    {
        GameManager match = GameManager;
        if (!TurnIsKnown) device.TakeAway();
        if (cameraMovementEffects.presenationFinished || match.IsCampaign) ShowTurnInfo();
        else turnInfoPanel.IsDue = true;
        matPlayer.ShowSectionMatActionSelection(false);
        UpdateStats(player, false, true);
        gameBoardPresenter.UpdateBoard(true, true);
        if (match.IsMultiplayer) BeginOnlineTurn();
        else if (!match.GameFinished) BeginLocalTurn(player);
    }

    void BeginOnlineTurn()
    {
        GameManager match = GameManager;
        bool mine = match.PlayerCurrent == match.PlayerOwner;
        endTurnButtonText.Term = mine ? "GameScene/EndTurn" : "GameScene/EnemyTurn";
        if (PlatformManager.IsMobile && !mine) endTurnHintButton.SetActive(false);
        if (mine && match.showEnemyActions && OptionsManager.IsCameraAnimationsActive) FlyToTurnStart();
        if (!match.TestingMode || !match.IsMyTurn()) return;
        match.PlayerOwner?.aiPlayer?.PlayTurn();
        EndTurnButtonDisable();
    }

    void BeginLocalTurn(Player player)
    {
        GameManager match = GameManager;
        // After a step back the last save may hold what has been taken back.
        if (IsTakingBack) KeepTurnStart();
        else if (CanBeResumed && player.character.position is { hasEncounter: false } or { encounterTaken: true }) SaveGame();
        if (!match.showEnemyActions)
        {
            AnimateCamera.Instance.StopAnimating();
            cameraControler.Load(StandAtTurnStart);
        }
        else if (match.PlayerCurrent is { IsHuman: true })
        {
            if (match.IsCampaign && match.missionId == MissionWithOwnCamera) AnimateCamera.Instance.StopAnimating();
            else FlyToTurnStart();
        }
    }

    /// <summary>Saves the match by itself at the start of a person's turn.</summary>
    public void SaveGame()
    {
        if (GameManager.GameFinished) return;
        WriteAutomaticSave();
        if (AutomaticSaveFailed) menu.LoadSaveWindow?.TellThatSavingFailed();   // whoever closes the window is not told any more
        undoController.OnAutosave();
    }

    /// <summary>A match that bots begin can be left before a person's first turn.</summary>
    void SaveBeforeFirstTurn()
    {
        GameManager match = GameManager;
        if (CanBeResumed && !GameIsLoaded && match.TurnCount == 0 && match.PlayerCurrent == match.players[0]) WriteAutomaticSave();
    }

    /// <summary>The end of a match removes its save. Whoever takes the end back, or loads a save of his own after it, may arrive in an
    /// encounter or in a bot's turn, which write none: without this one he could not resume what he leaves.</summary>
    internal static void SaveIfNoneIsLeft()
    {
        if (CanBeResumed && !GameManager.GameFinished && !GameSavesManager.SaveSlotExists(GameSavesManager.AUTOMATIC_SAVE_FILE)) WriteAutomaticSave();
    }

    /// <summary>For ways out that ask nothing: the match is kept as far as it has come, not only as the turn began.</summary>
    internal void KeepTurn()
    {
        // While the last steps of a bot that has ended it are shown, nobody has seen the scores yet.
        if (!CanBeResumed || GameManager.GameFinished && endGameSequencePresenter.playedSequence) return;
        // Before the factory cards, phones keep no state of the way there; on the board nothing is half done then.
        if (factoryCardPresenter.IsBeingChosen && !GameManager.actionManager.SectionActionSelected()) WriteAutomaticSave();
        else if (undoController.NewestState is { } state) WriteAutomaticSave(state);
    }

    /// <summary>The match goes on: loading its automatic save begins the turn again.</summary>
    internal void KeepTurnStart()
    {
        if (CanBeResumed && !GameManager.GameFinished && undoController.TurnStart is { } state) WriteAutomaticSave(state);
    }

    /// <summary>What the match has come to is not on the disk.</summary>
    internal static bool AutomaticSaveFailed { get => field && CanBeResumed && !GameManager.GameFinished; private set; }

    /// <summary>A full disk must not stop the turn.</summary>
    /// <param name="state">an earlier one than the present</param>
    static void WriteAutomaticSave(string? state = null)
    {
        try
        {
            GameSavesManager.SaveGame(GameSavesManager.GetAutomaticSaveSlotId(), Texts.Get("GameScene/AutomaticSave"), Game.GetGameId(), state);
            AutomaticSaveFailed = false;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            AutomaticSaveFailed = true;
            Log.Warning($"The automatic save failed: {error.Message}");
        }
    }

    /// <summary>Nobody needs the save of a match that is over. While another program looks into it, it may stay: the scores come all the same.</summary>
    internal static void DeleteAutomaticSave()
    {
        try
        {
            GameSavesManager.DeleteGame(GameSavesManager.AUTOMATIC_SAVE_FILE);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The automatic save could not be deleted: {error.Message}");
        }
    }

    void FlyToTurnStart()
    {
        if (IsTakingBack) return;   // the camera stands where it stood
        ShowEnemyMoves.Instance.BreakOffFlight();
        Vector3 stand = StandAtTurnStart;
        if (GameManager.combatManager.stage != CombatStage.CombatResovled || GameManager.LastEncounterCard != null)
        {
            cameraControler.Load(stand);   // the battle or encounter that the match was left in looks at its hex, and comes back here
            return;
        }
        ShowEnemyMoves.Instance.CamToHexOnTurnStart(new(stand.X, stand.Z), GameManager.PlayerMaster!.matFaction.faction);
    }

    /// <summary>Where the player left the camera, but the latest actions cover none of the own units.</summary>
    Vector3 StandAtTurnStart
    {
        get
        {
            Player player = GameManager.PlayerMaster!;
            IEnumerable<GameHex> own = player.GetAllUnits().Select(unit => unit.position).OfType<GameHex>().Distinct();
            return CameraAim.BesideLog(factionCamera[player.matFaction.faction], own.Select(hex => GetGameHexPresenter(hex).GetWorldPosition()));
        }
    }

    /// <summary>Shows on the capital of this device's player whether it is the player's turn; the others have no ring.</summary>
    public void HandleCapitalIcon()
    {
        const int Waiting = 0, OnTurn = 1, None = 2;
        GameManager match = GameManager;
        if (match.IsCampaign) return;
        foreach (Player player in match.players)
        {
            if (CapitalIcon(player) is not { } icon) return;
            icon.Sprite = capitalsIcons[None];
        }
        Player marked = match.PlayerMaster ?? match.PlayerCurrent!;
        if (CapitalIcon(marked) is { } own) own.Sprite = capitalsIcons[marked == match.PlayerCurrent ? OnTurn : Waiting];
    }

    SpriteView? CapitalIcon(Player player) =>
        (GetGameHexPresenter(player.GetCapital()!) as FlatGameHexPresenter)?.hexObject.Find("Hex Type Icon")?.Get<SpriteView>();

    void PlayNewTurnSound()
    {
        if (GameManager.PlayerCurrent is { IsHuman: true } && GameManager.IsMyTurn())
            WorldSFXManager.PlaySound(SoundEnum.RoundStart1, AudioSourceType.StartTurnTheme);
    }
}
