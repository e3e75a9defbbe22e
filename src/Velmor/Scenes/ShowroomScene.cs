namespace Velmor;

/// <summary>The figures of the factions, on a scene of their own.</summary>
static class ShowroomScene
{
    public static readonly Action<Scene>[] Steps =
    [
        _ => PageToCome.Make(PlatformCanvasScaler.FitToPhone(Skin.Canvas("Showroom", CanvasOrder.Hud)), "Figures", "MainMenu/Figures", Leave).SetActive(true),
        _ => MenuLobbyMusic.Template.Make(),
    ];

    static void Leave()
    {
        MainMenu.OpenExtrasOnLoad = true;
        SceneController.Instance.LoadScene(SceneController.SCENE_MENU_NAME);
    }
}
