namespace Velmor;

/// <summary>Questions, notices, and the window for saving and loading.</summary>
static class DialogsScene
{
    public static void Build(Scene scene)
    {
        var hub = scene.First<GameController>()!;
        SceneObject dialogs = Skin.Canvas("Dialogs", CanvasOrder.Dialog, scene.Find("Ui"));
        hub.endTurnWarning = Skin.Group(dialogs, "EndTurnWarning").Add<YesNoDialog>();
        hub.endTurnWarning.Object.SetActive(false);
    }
}
