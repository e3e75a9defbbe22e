using System.Globalization;
using PentrixNet.Foundation;
using Reworked.Options;
using Velmor.Analytics;
using Velmor.Multiplayer;
using Velmor.Multiplayer.Notifications;

namespace Velmor;

/// <summary>All of the start that needs no window, so that the program and the tests start the same game.</summary>
public static class Startup
{
    /// <summary>The order gives each scene its index.</summary>
    static readonly (string Name, Action<Scene>[] Steps)[] scenes =
    [
        (SceneController.SCENE_ANDROID_LOADER, AndroidLoaderScene.Steps),
        (SceneController.SCENE_MAIN_NAME, MainScene.Steps),
        (SceneController.SCENE_BOOT_NAME, BootScene.Steps),
        (SceneController.SCENE_LOADING_NAME, []),
        (SceneController.SCENE_MENU_NAME, MenuScene.Steps),
        (SceneController.SCENE_LOBBY_NAME, LobbyScene.Steps),
        (SceneController.SCENE_SHOWROOM_NAME, ShowroomScene.Steps),
    ];

    /// <summary>One file of each kind without which there would be only empty buttons or an empty table.</summary>
    static readonly string[] neededData =
        ["AssetBundles/interface", "AssetBundles/textsymbols", "Fonts/Roboto-Regular.ttf", "Models/Ground.mesh", "Texts/en/Common.txt"];

    public static string? FindMissingData() => neededData.Select(file => Path.Combine(Folders.Data, file)).FirstOrDefault(static file => !File.Exists(file));

    public static IEnumerable<string> SceneNames => scenes.Select(scene => scene.Name);

    public static void Run(bool phone = false)
    {
        // Numbers in saves, messages and stored options look the same on every machine.
        CultureInfo.DefaultThreadCurrentCulture = CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
        PlatformManager.Choose(phone);
        Input.MouseIsFinger = phone;
        Device.Kind = phone ? DeviceKind.Handheld : DeviceKind.Desktop;
        foreach ((string name, Action<Scene>[] steps) in scenes) Scenes.Register(name, steps);
        LogicServices.Connect();
        AnalyticsEventData.Game = new ReportedGame();
        GameServerAccess.Current = new GameServerForAccount();
        AchievementManager.AwardService = PentrixLogic.Instance;
        ChatHistory.Listen();
        MultiplayerController.OpenMatch = static () =>
        {
            SceneController.gameFromSave = false;
            SceneController.Instance.LoadScene(SceneController.SCENE_MAIN_NAME);
        };
        PlayerLanguage.Load();
        OptionsManager.UpdateAudioMixer(AudioMixer.Main);   // before the first sound
        SceneController.Template.Make();
        AwardSlips.Template.Make();
        NotificationsDisplayManager.Template.Make();
        new SceneObject("GraphicSettings", ui: false).Add<GraphicSettingsManager>();
        new SceneObject("ExceptionLogger", ui: false).Add<ExceptionLogger>();
    }

    /// <summary>
    /// Reads beside the running game the pictures that would hold up its screens when they open for the first time. The first
    /// picture comes before that.
    /// </summary>
    public static void GetReady() => Tweens.After(0.05f, static () =>
    {
        SkinPictures.Prepare();
        CoreApplication.Launch(new KitHost(), ServerEndpoints.Network);
        PlayerLanguage.TellKit();
        Task.Run(static () => PlayerLanguage.Codes.Count(Fonts.Covers));   // the options ask for each of them
    });
}
