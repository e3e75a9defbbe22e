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
    public static HashSet<UnitPresenter> FocusUnit = [];
    public static readonly OrderedDictionary<Faction, FactionInfo> factionInfo = [];
    public static readonly OrderedDictionary<Faction, PlayerUnits> factionUnits = [];
    /// <summary>The match came from a save or was taken back: no opening flight.</summary>
    public static bool gameFromSave;
    /// <summary>Resources paid in the running payment.</summary>
    public static int resourcePayed;

    /// <summary>Where the board camera stood last for each faction: x, zoom, z.</summary>
    public readonly OrderedDictionary<Faction, Vector3> factionCamera = [];
    public bool DragAndDrop { get; private set; }
    /// <summary>A saved or earlier state is being put on the board right now.</summary>
    public bool GameIsLoaded;
    public bool isUndoLoad, returnToLobby, waitForGameEnd, StatsSaved;

    protected override void OnCreated() => instance = this;

    /// <summary>None when the faction's set does not know the unit.</summary>
    public static UnitPresenter? GetUnitPresenter(Unit unit) => factionUnits.GetValueOrDefault(unit.Owner.matFaction.faction)?.GetUnitPresenter(unit);

    public static void SetFocusHex(GameHexPresenter hex) => HexGetFocused?.Invoke(hex);
    public static void SetFocusUnit(UnitPresenter unit) => UnitGetFocused?.Invoke(unit);
    public static void ClearFocus() => FocusUnit.Clear();

    public GameHexPresenter GetGameHexPresenter(GameHex hex) => gameBoardPresenter.GetGameHexPresenter(hex);
    public GameHexPresenter GetGameHexPresenter(int x, int y) => gameBoardPresenter.GetGameHexPresenter(x, y);
    public Vector3 GetGameBoardPosition() => gameBoardPresenter.Transform.Position;
    public void SetDragAndDrop(bool enabled) => DragAndDrop = enabled;
    public void UpdateFactionInfo() { }
    public void Init(bool undoLoad) { }
    public void ClearDelegates() { }
}
