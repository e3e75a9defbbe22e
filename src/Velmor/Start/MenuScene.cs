namespace Velmor;

static class MenuScene
{
    public static readonly Action<Scene>[] Steps =
    [
        // Before the screens: a window that closes itself on Escape must not hand the key on to the one behind it.
        _ => new SceneObject("BackKey", ui: false).Add<AndroidBackButtonChecker>(),
        _ => DebugConsole.Template.Make(),
        _ => new SceneObject("PlayTime", ui: false).Add<CountTimeInGame>(),
        _ => MainMenu.Template.Make(),
        _ => MenuLobbyMusic.Template.Make(),
    ];
}
