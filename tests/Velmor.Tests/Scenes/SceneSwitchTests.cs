/*
 * Checks how SceneController leads from scene to scene: through the loading scene, past switches
 * that are replaced midway, and into matches from saves. The names it reports on arrival gather in
 * loaded, so a count of one marks the moment when the loading scene is there and the target is
 * still to come. Switch runs a whole change, while tests that interfere midway call LoadScene
 * themselves. Further tests cover unreadable saves and the space key of the menu.
 */
namespace Velmor.Tests;

public sealed class SceneSwitchTests : IDisposable
{
    readonly TestApp app = new();
    readonly List<string> loaded = [];

    public SceneSwitchTests() => SceneController.OnGameSceneLoaded += loaded.Add;

    public void Dispose() => app.Dispose();

    void Switch(string scene)
    {
        SceneController.Instance.LoadScene(scene);
        // The name to load is empty again only when nothing is pending, so a switch that is led
        // elsewhere on its way is waited for as well.
        app.RunUntil(() => SceneController.Instance.GetSceneToLoad() == "");
    }

    [Fact]
    public void Every_switch_leads_through_the_loading_scene_and_remembers_where_it_began()
    {
        BotMatch.SetUp(2);
        // app.Load adds nothing to loaded, which is why the list further down holds just the
        // loading scene and the menu.
        app.Load(SceneController.SCENE_MAIN_NAME);
        SceneController.Instance.LoadScene(SceneController.SCENE_MENU_NAME);
        app.RunUntil(() => loaded.Count == 1);
        Assert.Equal("You leave the world of Vendoria …", app.TextOf("ExitScreen/LeavingText"));
        app.RunUntil(() => SceneController.Instance.GetSceneToLoad() == "");
        Assert.Equal([SceneController.SCENE_LOADING_NAME, SceneController.SCENE_MENU_NAME], loaded);
        // What is remembered is the scene that was left, not the one arrived at.
        Assert.Equal(SceneController.SCENE_MAIN_NAME, Prefs.GetText(SceneController.PREFS_LAST_SCENE_NAME));
        Assert.Null(Scenes.FindObject("LoadingCanvas"));
    }

    [Fact]
    public void A_switch_during_a_switch_leads_to_the_newer_target_only()
    {
        app.Load(SceneController.SCENE_MENU_NAME);
        SceneController.Instance.LoadScene(SceneController.SCENE_SHOWROOM_NAME);
        app.RunUntil(() => loaded.Count == 1);   // the first target is on its way
        Switch(SceneController.SCENE_LOBBY_NAME);
        // A few more frames give the older target the chance to turn up late, if it were still
        // being loaded.
        app.Frames(5);
        Assert.Equal(SceneController.SCENE_LOBBY_NAME, Scenes.Active.Name);
        Assert.DoesNotContain(SceneController.SCENE_SHOWROOM_NAME, loaded);
        Assert.Single(loaded, SceneController.SCENE_LOBBY_NAME);
        Assert.Null(Scenes.FindObject("ConnectionPanel"));
    }

    [Fact]
    public void A_replaced_switch_leaves_neither_its_screen_nor_its_message_behind()
    {
        app.Load(SceneController.SCENE_SHOWROOM_NAME);
        SceneController.SetLoadGameFile("missing");
        SceneController.Instance.LoadScene(SceneController.SCENE_MAIN_NAME);
        app.RunUntil(() => loaded.Count == 1);
        app.TakeError("cannot be read");
        Switch(SceneController.SCENE_LOBBY_NAME);   // it has no menu to tell about the save

        // Emptied so that a count of one again means the loading scene, now of the switch to the
        // menu.
        loaded.Clear();
        SceneController.Instance.LoadScene(SceneController.SCENE_MENU_NAME);
        app.RunUntil(() => loaded.Count == 1);
        BotMatch.SetUp(2);
        // This replaces the way to the menu while its exit screen is up, and that screen must go
        // too.
        Switch(SceneController.SCENE_MAIN_NAME);
        Assert.Null(Scenes.FindObject("ExitScreen"));
    }

    [Fact]
    public void A_pending_save_becomes_the_match_of_the_game_scene()
    {
        GameManager saved = BotMatch.SetUp(3);
        Common.GameSaves.GameSavesManager.SaveGame(0, "Mine", GameController.Game.gameId);
        string file = Common.GameSaves.GameSavesManager.GetSaveSlotName(0);
        // Another match takes the place of the saved one, so the factions compared below can only
        // have come from the file.
        BotMatch.SetUp(5);
        SceneController.SetLoadGameFile(file);
        Switch(SceneController.SCENE_MAIN_NAME);

        GameManager match = GameController.GameManager;
        Assert.Equal(saved.players.Select(player => player.matFaction.faction), match.players.Select(player => player.matFaction.faction));
        Assert.True(match is { IsMultiplayer: false, missionId: -1, IsHotSeat: true });
        Assert.True(GameController.gameFromSave);
        // The pending name is used up, so the next visit to the main scene does not load the save
        // again.
        Assert.Equal("", SceneController.loadGameFile);
    }

    [Theory]
    [InlineData(null, "There is no such a file")]
    [InlineData("<GameSave>torn", "cannot be read")]
    public void A_save_that_cannot_be_read_leads_back_to_the_menu_and_says_so(string? content, string error)
    {
        string file = Common.GameSaves.GameSavesManager.GetSaveSlotName(0), folder = Path.Combine(Folders.Persistent, "Saves");
        Directory.CreateDirectory(folder);
        // With null no file is written and the save is missing; otherwise it exists but breaks
        // off. Both end in the same notice and differ only in the logged error.
        if (content != null) File.WriteAllText(Path.Combine(folder, file), content);
        SceneController.SetLoadGameFile(file);
        Switch(SceneController.SCENE_MAIN_NAME);
        Assert.Equal(SceneController.SCENE_MENU_NAME, Scenes.Active.Name);
        Assert.Equal("This save cannot be read. It was left where it is.", app.TextOf("Notice/Window/Text"));
        Assert.Equal("", SceneController.loadGameFile);
        app.TakeError(error);
        app.Click("Notice/Window/Answers/Ok");
        Assert.Null(Scenes.FindObject("Notice"));
        // Leaving and coming back builds the menu anew, which would show the notice again if it
        // were still pending.
        Switch(SceneController.SCENE_SHOWROOM_NAME);
        Switch(SceneController.SCENE_MENU_NAME);
        Assert.Null(Scenes.FindObject("Notice"));   // it was said once
    }

    [Fact]
    public void A_space_leads_to_the_online_game_only_from_the_menu_and_not_while_writing()
    {
        // Only the read matters, not the value: LoadLobby has to be there before the first key is
        // pressed.
        _ = LoadLobby.Instance;
        app.Load(SceneController.SCENE_SHOWROOM_NAME);
        app.KeyPress(Key.Space);
        Assert.Equal("", SceneController.Instance.GetSceneToLoad());

        // Called from the showroom, this ends in the menu with the server window open; Back closes
        // it, so the keys below start from a plain menu.
        LoadLobby.Instance.RedirectToLobby();
        app.RunUntil(() => Scenes.FindObject("Server") != null);
        app.Frame();
        app.Click("Server/Window/Answers/Back");
        InputField field = Skin.Input(app.Canvas, "Chat", "");
        // While the field is active, the space belongs to its text.
        field.Activate();
        app.KeyPress(Key.Space);
        Assert.Null(Scenes.FindObject("Server"));
        field.Object.Destroy();
        app.Frame();
        app.Click("Entries/Options");
        app.KeyPress(Key.Space);
        Assert.Null(Scenes.FindObject("Server"));
        // Escape closes the options. The space then works, which shows that it was the field and
        // the options that held it back before.
        app.KeyPress(Key.Escape);
        app.KeyPress(Key.Space);
        Assert.NotNull(Scenes.FindObject("Server"));
    }
}
