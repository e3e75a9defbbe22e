using System.Collections.Concurrent;
using Velmor.Multiplayer;
using Velmor.Multiplayer.Messages;

namespace Velmor.UI;

/// <summary>
/// The hub of the match scene. It ties the match to everything on the screen and lives exactly as long as the scene; the
/// match itself may be replaced at any time, so nobody keeps it.
/// </summary>
public sealed partial class GameController : Component
{
    public delegate void HexFocused(GameHexPresenter hex);
    public delegate void UnitFocused(UnitPresenter unit);
    public delegate void OnEndTurn();
    public delegate void OnObjectiveComplete();
    public delegate void OnTopTabClick(int id);
    public delegate void OnGameLoad();

    static GameController? instance;
    public static GameController Instance => instance.Alive()!;

    public static Game Game => GameLogicHandler.Instance.Game;
    public static GameManager GameManager => GameLogicHandler.Instance?.GameManager!;

    /// <summary>A hex that the player clicked while an action waits for one.</summary>
    public static event HexFocused? HexGetFocused;
    public static event UnitFocused? UnitGetFocused;
    /// <summary>A turn of this device's player has changed.</summary>
    public static event OnEndTurn? OnEndTurnClick;
    /// <summary>Any turn has changed.</summary>
    public static event OnEndTurn? AfterEndTurnAIAndPlayer;
    public static event OnObjectiveComplete? OnObjectiveCompleted;
    public static event OnTopTabClick? OnTopTabClicked;
    /// <summary>A match was loaded, taken back or synchronised, and stands on the board.</summary>
    public static event OnGameLoad? OnGameLoaded;

    /// <summary>The kind of click that the open input expects.</summary>
    public static SelectionMode HexSelectionMode;
    /// <summary>Pieces with a focus outline.</summary>
    public static readonly HashSet<UnitPresenter> FocusUnit = [];
    public static readonly OrderedDictionary<Faction, FactionInfo> factionInfo = [];
    public static readonly OrderedDictionary<Faction, PlayerUnits> factionUnits = [];
    /// <summary>The match came from a save or was taken back: no opening flight.</summary>
    public static bool gameFromSave { get => SceneController.gameFromSave; set => SceneController.gameFromSave = value; }
    /// <summary>Resources paid in the running payment.</summary>
    public static int resourcePayed;

    bool openedByLoadingScreen;
    readonly ConcurrentQueue<IExecutableMessage> multiplayerActions = [];
    /// <summary>Where the board camera stood last for each faction: x, zoom, z.</summary>
    public readonly OrderedDictionary<Faction, Vector3> factionCamera = [];
    public bool DragAndDrop { get; private set; } = PlatformManager.IsStandalone;
    /// <summary>A saved or earlier state is being put on the board right now.</summary>
    public bool GameIsLoaded;
    /// <summary>A step is being taken back right now. The last load alone says less: it may be long over.</summary>
    public bool IsTakingBack => GameIsLoaded && isUndoLoad;
    public bool isUndoLoad, returnToLobby, waitForGameEnd, StatsSaved;

    static GameController() => App.Resetting += ForgetEverything;

    /// <summary>The player whose mats and numbers are shown: never a bot's while a person plays at this device.</summary>
    public static Player PlayerShown => GameManager switch
    {
        { IsMultiplayer: true } match => match.PlayerOwner!,
        _ when Instance?.Combat.retreat.Loser is { } loser => loser,
        { PlayerCurrent.IsHuman: true } match => match.PlayerCurrent,
        var match => match.GetPreviousHumanPlayer()!,
    };

    static bool IsLocalGame => !GameManager.IsMultiplayer;

    /// <summary>A game that is saved by itself and offered again when it was cut off. Bots alone must not take the place of a person's match.</summary>
    public static bool CanBeResumed => GameManager is { IsMultiplayer: false, IsCampaign: false } match && match.GetPlayersWithoutAICount() > 0;

    /// <summary>None when the faction's set does not know the unit.</summary>
    public static UnitPresenter? GetUnitPresenter(Unit unit) => factionUnits.GetValueOrDefault(unit.Owner.matFaction.faction)?.GetUnitPresenter(unit);

    public static void SetFocusHex(GameHexPresenter hex)
    {
        if (HexSelectionMode == SelectionMode.Normal || !BoardGate.Lets(hex) || hex.GetGameHexLogic() is not { hexType: not HexType.forbidden }) return;
        HexGetFocused?.Invoke(hex);
    }

    public static void SetFocusUnit(UnitPresenter unit)
    {
        if (HexSelectionMode is not (SelectionMode.MoveAction or SelectionMode.Combat)) return;
        if (!BoardGate.Lets(unit))
        {
            if (CameraControler.Instance.HexBehindPieces() is { } behind) SetFocusHex(behind);   // perhaps a lesson asks for that
            return;
        }
        CameraControler.Instance.HooverReset();
        UnitGetFocused?.Invoke(unit);
    }

    public static void ClearFocus()
    {
        foreach (UnitPresenter unit in FocusUnit) unit.SetFocus(false, 0);
        FocusUnit.Clear();
    }

    public GameHexPresenter GetGameHexPresenter(GameHex hex) => gameBoardPresenter.GetGameHexPresenter(hex);
    public GameHexPresenter GetGameHexPresenter(int x, int y) => gameBoardPresenter.GetGameHexPresenter(x, y);
    public Vector3 GetGameBoardPosition() => gameBoardPresenter.Transform.Position;

    /// <summary>A message of the game server; may come from any thread.</summary>
    public void AddMessageToExecute(IExecutableMessage message) => multiplayerActions.Enqueue(message);

    internal bool HasExecutedAll => multiplayerActions.IsEmpty;

    public void SetDragAndDrop(bool enabled)
    {
        if (DragAndDrop == enabled) return;
        DragAndDrop = enabled;
        dragAndDropPanel.OnDragAndDropStateChanged(enabled);
        Moves.OnDragAndDropStateChanged(enabled);
        Combat.OnDragAndDropStateChanged(enabled);
    }

    public void UpdateFactionInfo() => GameManager.factionBasicInfo = CreateArrayOfInfo();

    static MovePresenter Moves => (MovePresenter)HumanInputHandler.Instance.movePresenter;

    protected override void OnCreated()
    {
        instance = this;
        MessageExecutor.MessageAccepted += AddMessageToExecute;
        openedByLoadingScreen = SceneController.Instance?.GetSceneToLoad() == SceneController.SCENE_MAIN_NAME;
        cameraPresentationEnabled &= openedByLoadingScreen;
        if (GameManager is not { PlayerCount: > 0 }) Quickstart();
        OptionsManager.OnLanguageChanged += UpdateFactionInfo;
        OptionsManager.OnLanguageChanged += UpdateTurnCounterText;
        UpdateFactionInfo();
        InitializeFactionProperties();
        SceneController.Instance?.MatchScreen.Started.Add(OnLoadingScreenStartButtonClicked);
    }

    protected override void OnFirstRun()
    {
        SceneController.AfterLoadingTheGame();
        gameBoard2d.SetActive(true);
        gameBoardPresenter.Initialize();
        optionsMenu?.LoadOptionsPrefs();
        Init(false);
        if (IsLocalGame)
        {
            device.TakeAway();
            changeFactionPanel?.Disable();
        }
        else if (GameManager.SpectatorMode)
        {
            SetDragAndDrop(false);
            HideHumanPlayerInfo();
            changeFactionPanel?.Init();
        }
        MarkAsRunning();
        // A loading screen has a button to begin with.
        if (!openedByLoadingScreen) OnLoadingScreenStartButtonClicked(gameFromSave);
    }

    protected override void OnFrame()
    {
        if (ShowEnemyMoves.Instance is { } replay && !replay.AllAnimationsFinished()) replay.GetNextAnimation();
        else if (multiplayerActions.TryDequeue(out IExecutableMessage? message))
        {
            message.Execute(GameManager);
            ShowWhatOthersHave();
        }
        // With all steps done, only a match that differs from the server's does not know that it is over. Whose time ran out reads that first.
        if (waitForGameEnd && (GameManager.GameFinished || HasExecutedAll && !MultiplayerController.Instance.RunOutOfTime))
        {
            waitForGameEnd = false;
            GameManager.GameFinishedState(true);
            ending.EndOnline();
        }
    }

    protected override void OnDestroyed()
    {
        MessageExecutor.MessageAccepted -= AddMessageToExecute;
        SceneController.Instance?.MatchScreen.Started.Remove(OnLoadingScreenStartButtonClicked);
        LetGoOfTheMatch();
        HubScene.ReleasePictures();
    }

    protected override void OnApplicationQuit()
    {
        KeepTurn();
        if (GameManager is { IsMultiplayer: true } && !returnToLobby) MultiplayerController.Instance.CloseMultiplayer();
    }

    protected override void OnApplicationPause(bool paused)
    {
        if (GameManager is { IsMultiplayer: true }) RequestController.OnAppPausedStateChanged(paused);
        else if (PlatformManager.IsMobile && paused) KeepTurn();   // phones end a sleeping program without a word
        else if (PlatformManager.IsMobile) KeepTurnStart();
    }

    /// <summary>Until the match is left, the menu offers to go on with it.</summary>
    internal static void MarkAsRunning()
    {
        if (!CanBeResumed) return;
        Prefs.SetInt(OptionsManager.PREFS_GAME_CLOSED_CORRECT, 0);
        Prefs.SetText(OptionsManager.PREFS_OFFLINE_GAME_ID, Game.GetGameId());
    }

    public static void MarkAsClosed()
    {
        if (CanBeResumed) Prefs.SetInt(OptionsManager.PREFS_GAME_CLOSED_CORRECT, 1);
    }

    internal void LetGoOfTheMatch()
    {
        Tweens.KillAll();
        ClearDelegates();
        MarkAsClosed();
    }

    static void ForgetEverything()
    {
        HexGetFocused = null;
        UnitGetFocused = null;
        OnEndTurnClick = AfterEndTurnAIAndPlayer = null;
        OnObjectiveCompleted = null;
        OnTopTabClicked = null;
        OnGameLoaded = null;
        HexSelectionMode = SelectionMode.Normal;
        FocusUnit.Clear();
        factionInfo.Clear();
        factionUnits.Clear();
        gameFromSave = AutomaticSaveFailed = false;
        resourcePayed = 0;
    }
}
