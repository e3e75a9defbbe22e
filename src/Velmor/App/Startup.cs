using System.Globalization;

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
        new SceneObject("SceneController", ui: false).Add<SceneController>();
    }

    /// <summary>The order gives each scene its index.</summary>
    static void RegisterScenes()
    {
        Scenes.Register(SceneController.SCENE_ANDROID_LOADER, []);
        Scenes.Register(SceneController.SCENE_MAIN_NAME, MainScene.Steps);
        Scenes.Register(SceneController.SCENE_BOOT_NAME, []);
        Scenes.Register(SceneController.SCENE_LOADING_NAME, []);
        Scenes.Register(SceneController.SCENE_MENU_NAME, []);
        Scenes.Register(SceneController.SCENE_LOBBY_NAME, []);
        Scenes.Register(SceneController.SCENE_SHOWROOM_NAME, []);
    }
}
