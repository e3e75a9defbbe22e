/*
 * Follows the program from the Android loader through the boot scene to the menu, including what
 * can hold it up: a silent sign-in, data still to be fetched, no storage, or an incomplete copy.
 * The tests load real scenes and run time forward until the active scene changes, or long enough
 * to show that it doesn't. Store and SilentService stand in for the platform and have to be in
 * place before the scene asks for them. The last test covers how command-line arguments choose the
 * profile for saves.
 */
namespace Velmor.Tests;

public sealed class StartUpTests : IDisposable
{
    readonly TestApp app = new();

    public void Dispose() => app.Dispose();

    [Fact]
    public void The_program_comes_to_the_menu_when_its_splash_is_over()
    {
        Scenes.Load(SceneController.SCENE_ANDROID_LOADER);
        app.RunUntil(() => Scenes.Active.Name == SceneController.SCENE_BOOT_NAME, 1);
        // Together with the half second allowed below, this brackets the splash: the menu may not
        // come before about 5.9 seconds and must be there by about 6.4.
        app.Run(5.9f);
        Assert.Equal(SceneController.SCENE_BOOT_NAME, Scenes.Active.Name);
        app.RunUntil(() => Scenes.Active.Name == SceneController.SCENE_MENU_NAME, 0.5f);
        Assert.Single(Scenes.All);
        app.Frame();
        Assert.IsType<global::Utils.PlayerPrefsKeyValueStore>(global::Utils.KeyValueStore.Instance);
    }

    [Fact]
    public void A_sign_in_that_never_answers_does_not_keep_the_player_from_the_menu()
    {
        // Loaded beside the first scene so that the service can be exchanged once the boot scene
        // exists. Unloading the first scene then leaves boot as the active one, and the menu has
        // to follow from its time limit alone.
        Scenes.Load(SceneController.SCENE_BOOT_NAME, additive: true);
        app.RunUntil(() => Scenes.All.Count == 2);
        GameServiceController.Instance.gameService = new SilentService();
        Scenes.Unload(Scenes.Active);
        app.RunUntil(() => Scenes.Active.Name == SceneController.SCENE_MENU_NAME, 6.5f);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Missing_data_is_fetched_before_the_boot_scene_opens(bool readable)
    {
        string file = Path.Combine(Folders.Persistent, "main.obb");
        var store = new Store();
        ObbDownloader.Store = store;
        Scenes.Load(SceneController.SCENE_ANDROID_LOADER);
        app.Run(0.2f);
        app.Click("DownloadObbPopup/Download");
        Assert.True(store.Fetched);
        app.Run(2);
        Assert.Equal(SceneController.SCENE_ANDROID_LOADER, Scenes.Active.Name);

        Directory.CreateDirectory(Folders.Persistent);
        if (readable) File.WriteAllText(file, "data");
        // The path is handed over after the file is written, since the waiting loader may pick it
        // up in the next frame. In the unreadable case it points to a file that doesn't exist,
        // which must end in an error and keep the loader open.
        store.MainFile = file;
        // The file is read beside the frames.
        app.WaitFor(() => app.HasErrors || Scenes.Active.Name == SceneController.SCENE_BOOT_NAME);
        if (readable) return;
        app.TakeError("Loading obb file exception: ");
        app.Run(0.6f);
        Assert.Equal(SceneController.SCENE_ANDROID_LOADER, Scenes.Active.Name);
    }

    [Fact]
    public void Without_a_place_for_its_data_the_program_does_not_start()
    {
        ObbDownloader.Store = new Store { Folder = null };
        app.Load(SceneController.SCENE_ANDROID_LOADER);
        app.Run(1);
        app.TakeError("External storage is not available");
        Assert.Equal(SceneController.SCENE_ANDROID_LOADER, Scenes.Active.Name);
    }

    [Fact]
    public void A_game_that_was_copied_only_in_part_names_what_is_missing()
    {
        string whole = Folders.Data;
        Assert.Null(Startup.FindMissingData());
        // Points the program at a folder without the shipped data, so the search has to name the
        // first thing it misses. The folder is shared by the whole process and is therefore put
        // back at the end.
        Folders.Data = Folders.Persistent;
        Assert.EndsWith("interface", Startup.FindMissingData());
        Folders.Data = whole;
    }

    /// <summary>
    /// Opening the gallery or the main scene directly moves the saves to a profile of their own,
    /// added to a named one as in "ann-Gallery". The menu and a match with bots keep the player's
    /// profile, and the order of the arguments makes no difference.
    /// </summary>
    [Theory]
    [InlineData("", "--scene", "menu_mobile")]
    [InlineData("Gallery", "--scene", "main_mobile")]
    [InlineData("Gallery", "--gallery", "Lesson3")]
    [InlineData("ann", "--bots", "3", "--profile", "ann")]
    [InlineData("ann-Gallery", "--gallery", "Lesson3", "--profile", "ann")]
    [InlineData("ann-Gallery", "--profile", "ann", "--scene", "main_mobile")]
    public void What_is_opened_only_to_look_at_it_leaves_the_saves_of_the_player_alone(string profile, params string[] arguments) =>
        Assert.Equal(profile, StartOptions.Read(arguments, out _)!.Profile);

    /// <summary>
    /// Its fields can be changed while the loader runs: MainFile stays null until the test delivers
    /// the data, and a null Folder plays a device without storage.
    /// </summary>
    sealed class Store : IObbStore
    {
        public string? Folder = "data", MainFile;
        public bool Fetched;

        public bool IsAvailable => true;
        public string? GetExpansionFilePath() => Folder;
        public string? GetMainOBBPath() => MainFile;
        public string? GetPatchOBBPath() => null;
        public void FetchOBB() => Fetched = true;
    }

    /// <summary>
    /// Never calls one of its three callbacks, so whoever waits for an answer has to give up by
    /// itself.
    /// </summary>
    sealed class SilentService : IGameService
    {
        public void ConnectWithGameServiceAccount(Action onLogicSuccess, Action<string> onLogicFailure, Action<string> onLogicError) { }
        public bool IsPlayerSignedIn() => false;
        public string PlayerId() => "";
        public string DisplayName() => "";
        public bool IsGoogleGamePlayAvailable() => false;
        public string GetCurrentConnectionError() => "";
    }
}
