namespace Velmor;

/// <summary>Every panel on its own, for looking at it: <c>Velmor --gallery Name</c>. Each package lists its panels in a file of its own.</summary>
public static partial class Gallery
{
    static readonly OrderedDictionary<string, Action<SceneObject>> panels = [];
    static readonly Dictionary<string, Action<GameController>> inMatch = [];
    static bool isFilled;

    /// <summary>A package adds its panels to the gallery by a line here.</summary>
    static readonly Action[] packages =
    [
        AddWidgets, AddMatchPieces, AddMats, AddBoard, AddBoardControls, AddPieces, AddEffects, AddMatch, AddActionInput,
        AddBottomActions, AddCombat, AddCards, AddEndOfMatch, AddHud, AddMenu, AddTutorial, AddStatistics, AddAwards, AddAccount,
        AddOnline, AddLobby, AddRooms, AddKit, AddNotifications,
    ];

    public static IEnumerable<string> Names
    {
        get
        {
            AddAll();
            return panels.Keys;
        }
    }

    /// <param name="build">puts the panel on the canvas that it is given</param>
    public static void Add(string name, Action<SceneObject> build) => panels[name] = build;

    /// <summary>For panels that need the hub or a running match: the match scene opens first, with its built-in game.</summary>
    /// <param name="setUp">makes another match</param>
    public static void AddInMatch(string name, Action<GameController> open, Action? setUp = null)
    {
        inMatch[name] = open;
        panels[name] = canvas =>
        {
            setUp?.Invoke();
            var host = new SceneObject("Gallery", ui: false);
            host.SurviveSceneChanges();
            host.Add<GalleryHost>().StartRoutine(OpenInMatch(open));
        };
    }

    /// <summary>Opens one of the panels that need a match in the one that runs.</summary>
    public static void OpenHere(string name)
    {
        AddAll();
        inMatch[name](GameController.Instance);
    }

    static IEnumerator OpenInMatch(Action<GameController> open)
    {
        yield return Scenes.Load(SceneController.SCENE_MAIN_NAME);
        yield return null;   // the match begins in the first frame of the scene
        yield return null;
        open(GameController.Instance);
    }

    sealed class GalleryHost : Component;

    /// <summary>What stands behind a colon in the name: some panels open at a certain place.</summary>
    static string detail = "";

    public static void Open(string name)
    {
        AddAll();
        if (name.Split(':') is [var panel, var place]) (name, detail) = (panel, place);
        panels[name](Skin.Canvas("Gallery", CanvasOrder.Popup));
    }

    static void AddAll()
    {
        if (isFilled) return;
        isFilled = true;
        foreach (Action add in packages) add();
    }
}
