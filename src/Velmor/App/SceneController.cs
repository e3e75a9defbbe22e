/// <summary>The names of the scenes and the only way from one to another.</summary>
public sealed partial class SceneController : Component
{
    public const string SCENE_MAIN_NAME = "main_mobile";
    public const string SCENE_MENU_NAME = "menu_mobile";
    public const string SCENE_LOBBY_NAME = "lobby_mobile";
    public const string SCENE_SHOWROOM_NAME = "showroom_mobile";
    public const string SCENE_BOOT_NAME = "boot";
    public const string SCENE_LOADING_NAME = "loading";
    public const string SCENE_ANDROID_LOADER = "android_loader";
    /// <summary>The preference that holds the scene left by the last switch.</summary>
    public const string PREFS_LAST_SCENE_NAME = "LastScene";

    static SceneController? instance;

    public static SceneController Instance => instance.Alive()!;

    protected override void OnCreated()
    {
        if (Instance != null)
        {
            Object.Destroy();
            return;
        }
        instance = this;
        Object.SurviveSceneChanges();
    }

    public void LoadScene(string sceneName)
    {
        Prefs.SetText(PREFS_LAST_SCENE_NAME, Scenes.Active.Name);
        Scenes.Load(sceneName);
    }
}
