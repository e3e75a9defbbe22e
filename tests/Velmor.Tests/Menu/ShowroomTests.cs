/*
 * Clicks through the showroom and checks two separate results: which skins are stored as painted,
 * and which mesh stands on the platform. The constructor loads the scene and lets it run before a
 * test touches it. The first test goes on to a match, where the pieces have to follow the stored
 * skins; the second turns the platform with the mouse.
 */
namespace Velmor.Tests.Menu;

public sealed class ShowroomTests : IDisposable
{
    readonly TestApp app = new();

    public ShowroomTests()
    {
        app.Load(SceneController.SCENE_SHOWROOM_NAME);
        app.Run(0.5f);
    }

    public void Dispose() => app.Dispose();

    /// <summary>
    /// Seven factions with three types each make 21 keys at most.
    /// </summary>
    static string[] Painted =>
    [
        .. from faction in Enum.GetValues<Faction>().Take(7)
           from type in ShowroomUnitPresenter.Types
           where PieceSkins.Get(faction, type) == PieceSkins.Painted
           select PieceSkins.KeyOf(faction, type),
    ];

    static string Shown => Scenes.FindObject("Platform")!.GetAllInChildren<MeshView>().Last(view => view.Object.ActiveInHierarchy).Mesh!.Name;

    [Fact]
    public void One_figure_is_painted_or_all_of_them_and_the_board_shows_them_so()
    {
        Assert.Equal("CharacterDezevezPlain", Shown);
        app.Click("Choice/Mech");
        app.Click("Factions/Rovuzu");
        app.Click("Choice/Skin/Painted");
        Assert.Equal(["RovuzuModelType"], Painted);
        Assert.Equal("MechRovuzu", Shown);
        // A skin belongs to one type of one faction, so the worker stays plain beside the painted
        // mech.
        app.Click("Choice/Worker");
        Assert.Equal("WorkerRovuzuPlain", Shown);
        app.Click("Choice/Mech");

        app.Click("Choice/All");
        Assert.Equal(21, Painted.Length);
        app.Click("Factions/Dezevez");
        app.Click("Choice/All");   // switched off, it gives back what had been chosen
        Assert.Equal((1, "MechDezevezPlain"), (Painted.Length, Shown));
        app.Click("Factions/Rovuzu");
        app.Click("Choice/All");
        app.Click("Factions/Varuza");
        Assert.Equal("MechVaruza", Shown);
        // One plain figure contradicts "all", so the switch goes off. The others stay painted: 21
        // less this one is 20.
        app.Click("Choice/Skin/Plain");
        Assert.False(app.Get<Toggle>("Choice/All").IsOn);
        Assert.Equal(20, Painted.Length);

        app.Load(SceneController.SCENE_MAIN_NAME);
        app.Frames(3);
        foreach (Player player in GameController.GameManager.players)
        {
            // Only Varuza's mech was made plain, so the characters are the painted ones, whose
            // mesh names lack "Plain".
            SceneObject piece = GameController.GetUnitPresenter(player.character)!.Object;
            Assert.Equal($"Character{player.matFaction.faction}", piece.GetInChildren<MeshView>()!.Mesh!.Name);
        }
    }

    [Fact]
    public void The_right_button_turns_the_figure_but_not_from_the_panel()
    {
        Transform platform = Scenes.FindObject("Platform")!.Transform;
        void Drag(Vector2 from)
        {
            app.MoveTo(from);
            Input.Feed(InputEvent.Button(1, true));
            // The press gets a frame of its own, so the button is already down at the old place
            // when the pointer moves.
            app.Frame();
            app.MoveTo(from + new Vector2(50, 0));
            Input.Feed(InputEvent.Button(1, false));
            app.Frame();
        }
        float before = platform.LocalEulerAngles.Y;
        Drag(Display.Size * new Vector2(0.4f, 0.5f));
        // 50 to the right turn the figure by -20 degrees, 0.4 for each unit. Difference copes with
        // an angle that passes 0 on the way.
        Assert.Equal(-20, Angles.Difference(before, platform.LocalEulerAngles.Y), 0.1f);
        before = platform.LocalEulerAngles.Y;
        // What counts is where the drag begins: on the panel the same movement turns nothing.
        Drag(TestApp.CentreOf(app.Find("Choice/Emblem")));
        Assert.Equal(before, platform.LocalEulerAngles.Y, 0.01f);
    }
}
