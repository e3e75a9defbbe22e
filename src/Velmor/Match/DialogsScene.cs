namespace Velmor;

/// <summary>Questions, notices, and the window for saving and loading.</summary>
static class DialogsScene
{
    public static void Build(Scene scene)
    {
        var hub = scene.First<GameController>()!;
        SceneObject dialogs = Skin.Canvas("Dialogs", CanvasOrder.Dialog, scene.Find("Ui"));
        hub.endTurnWarning = YesNoDialog.Make(dialogs, "EndTurnWarning");
        hub.endTurnMessage = hub.endTurnWarning.GetFirstDescriptionLine().Get<Label>();
        var connection = dialogs.Add<ConnectionProblemsWindowActivator>();
        connection.connectionProblemPresenter = ConnectionProblemPresenter.Template.Make(dialogs);
        connection.reconnectPresenter = ReconnectPresenter.Template.Make(dialogs);
        CompanyNews.Make(dialogs);
        // Questions of single steps have canvases of their own, and may be open.
        connection.connectionProblemPresenter.Object.Add<Canvas>().Order = CanvasOrder.Dialog + 1;
        connection.reconnectPresenter.Object.Add<Canvas>().Order = CanvasOrder.Dialog + 1;
    }
}
