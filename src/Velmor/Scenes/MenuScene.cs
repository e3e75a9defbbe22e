/*
 * Lists the steps that build the menu scene: main menu, then music.
 */
namespace Velmor;

static class MenuScene
{
    public static readonly Action<Scene>[] Steps =
    [
        _ => MainMenu.Template.Make(),
        _ => MenuLobbyMusic.Template.Make(),
    ];
}
