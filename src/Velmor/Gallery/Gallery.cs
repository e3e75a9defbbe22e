namespace Velmor;

/// <summary>Every panel on its own, for looking at it: <c>Velmor --gallery Name</c>. Each package lists its panels in a file of its own.</summary>
public static partial class Gallery
{
    static readonly OrderedDictionary<string, Action<SceneObject>> panels = [];

    static partial void AddWidgets();
    static partial void AddBoard();
    static partial void AddMatch();
    static partial void AddActionInput();
    static partial void AddCombat();
    static partial void AddHud();
    static partial void AddMenu();
    static partial void AddTutorial();
    static partial void AddAccount();
    static partial void AddOnline();
    static partial void AddLobby();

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

    public static void Open(string name)
    {
        AddAll();
        panels[name](Skin.Canvas("Gallery", CanvasOrder.Popup));
    }

    static void AddAll()
    {
        if (panels.Count > 0) return;
        AddWidgets();
        AddBoard();
        AddMatch();
        AddActionInput();
        AddCombat();
        AddHud();
        AddMenu();
        AddTutorial();
        AddAccount();
        AddOnline();
        AddLobby();
    }
}
