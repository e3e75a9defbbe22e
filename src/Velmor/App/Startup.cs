using System.Globalization;
using Reworked.Options;

namespace Velmor;

/// <summary>All of the start that needs no window, so that the program and the tests start the same game.</summary>
public static class Startup
{
    public static void Run(bool phone = false)
    {
        // Numbers in saves, messages and stored options look the same on every machine.
        CultureInfo.DefaultThreadCurrentCulture = CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
        PlatformManager.Choose(phone);
        RegisterScenes();
        LogicServices.Connect();
        OptionsManager.UpdateAudioMixer(AudioMixer.Main);   // before the first sound
        SceneController.Template.Make();
        new SceneObject("GraphicSettings", ui: false).Add<GraphicSettingsManager>();
    }

    /// <summary>The order gives each scene its index.</summary>
    static void RegisterScenes()
    {
        Scenes.Register(SceneController.SCENE_ANDROID_LOADER, AndroidLoaderScene.Steps);
        Scenes.Register(SceneController.SCENE_MAIN_NAME, MainScene.Steps);
        Scenes.Register(SceneController.SCENE_BOOT_NAME, BootScene.Steps);
        Scenes.Register(SceneController.SCENE_LOADING_NAME, []);
        Scenes.Register(SceneController.SCENE_MENU_NAME, MenuScene.Steps);
        Scenes.Register(SceneController.SCENE_LOBBY_NAME, []);
        Scenes.Register(SceneController.SCENE_SHOWROOM_NAME, []);
    }
}
