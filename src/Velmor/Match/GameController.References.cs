namespace Velmor.UI;

/// <summary>Everything that the build steps of the scene hand to the hub.</summary>
public sealed partial class GameController
{
    // The board
    public FlatWorld gameBoardPresenter = null!;
    public SceneObject gameBoard2d = null!;
    public CameraControler cameraControler = null!;
    public PlayerUnits?[] playerUnits = [];
    public TokensController tokensController = null!;
    public DragAndDropPanel dragAndDropPanel = null!;
    public DragAndDropHook hook = null!;
    public HookController hookController = null!;
    public FactionInfo[] factionLogos = [];
    /// <summary>The own capital while others act, the capital of the current player, every other capital.</summary>
    public Sprite?[] capitalsIcons = new Sprite?[3];

    // Mats and displays
    public MatFactionPresenter matFaction = null!;
    public MatPlayerPresenter matPlayer = null!;
    /// <summary>The canvas behind the mat, for the <see cref="Slip"/> of each input.</summary>
    public SceneObject slips = null!;
    public PlayerStatsPresenter playerStats = null!;
    /// <summary>The information panels of the running presentation.</summary>
    public IPlayerTabs Tabs = null!;
    /// <summary>Not on phones.</summary>
    public TabPanelWindow? panelInfo;
    public PlayerOrder playersFactions = null!;
    /// <summary>The shares of the window that something besides banner and mat takes at the upper and the lower edge, such as the sheet of a lesson.</summary>
    internal Func<(float Top, float Foot)> covered = static () => default;
    public TurnInfoPanel turnInfoPanel = null!;
    public Label TurnCounter = null!;
    public Toggle[] tabToggles = [];
    public AutomaticGainPresenter autoGainPanel = null!;
    public UndoController undoController = null!;
    public GameMenu menu = null!;
    public EndGameSequencePresenter endGameSequencePresenter = null!;
    public EndGameStatsPresenter endGamePreviewStats = null!;
    public CameraMovementEffects cameraMovementEffects = null!;
    public ChangeFactionPanel? changeFactionPanel;
    public MultiplayerClocksController clocks = null!;
    public IngameChatManager? chat;
    public SceneObject? chatButton;
    public OptionsManager? optionsMenu;
    public HexPointerController hexPointerController = null!;
    public ActionLogInterpreter? logInterpreter;
    public SceneObject? objectiveContextHint;
    public ExitScreenPresenter? exitingScreen;

    // Cards and combat
    public EncounterCardPresenter encounterCardPresenter = null!;
    public FactoryCardsPresenter factoryCardPresenter = null!;
    public ObjectiveCardPresenter objectiveCardPresenter = null!;
    /// <summary>The battle screen of the running presentation: one of the two below.</summary>
    public CombatScreen Combat = null!;
    public SceneObject NoMoreBattleAmmoInfo = null!;
    public SceneObject? riverwalkPreview;

    // Ending a turn
    /// <summary>Holds the button and what stands above it. It stands on the factory card once there is one, and leaves while others act.</summary>
    public SceneObject endTurnCorner = null!;
    public Button endTurnButton = null!;
    public Label endTurnButtonText = null!;
    /// <summary>Glows round the button when nothing else is left to be done.</summary>
    public Image endTurnGlow = null!;
    public Label endTurnHint = null!;
    public SceneObject endTurnShade = null!, endTurnHintButton = null!;
    public YesNoDialog endTurnWarning = null!;
    public Label? endTurnMessage;
    public SceneObject waitInfoEncounter = null!, waitInfoFactory = null!, waitInfoRecruit = null!;
    public SceneObject? darkenUI;

    // The interface as a whole
    public Canvas? ui;

    // How pieces move
    public Curve unitsHorizontalEase = new((0, 0), (1, 1));
    /// <summary>Begin and end at 0, so that a piece lands upright on the board.</summary>
    public Curve unitsVerticalEase = new((0, 0), (0.5f, 1), (1, 0)), unitsRotationEase = new((0, 0), (0.25f, 1), (0.75f, -1), (1, 0));
    /// <summary>Board units per second: half a second from hex to hex.</summary>
    public float unitsMoveSpeed = 7;
    public float jumpHeight = 2.25f, resourcesMoveSpeed = 1, resourcesJumpHeight = 1, maxRotation = 20, rangeVisibilityTime = 1;

    public QuickstartMode quickstartMode = QuickstartMode.AI;
    public bool showAILogs, cameraPresentationEnabled = true;
}
