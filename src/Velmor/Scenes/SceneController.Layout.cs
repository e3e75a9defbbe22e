public sealed partial class SceneController
{
    /// <summary>The controller with the canvas that covers every switch.</summary>
    public static readonly Template<SceneController> Template = new(_ =>
    {
        var root = new SceneObject("SceneController", ui: false);
        var controller = root.Add<SceneController>();
        // Hangs below the root, so it outlives scene changes together with the controller.
        SceneObject canvas = PlatformCanvasScaler.FitToPhone(Skin.Canvas("LoadingCanvas", CanvasOrder.Loading, root));
        controller.loadingScreenMainHierarchy = canvas;
        Image night = Skin.Picture(canvas, "Night");
        (night.Color, controller.night) = (Palette.Night, night.Object);
        // Both match screens are made on every platform; MatchScreen picks one by
        // PlatformManager.IsMobile. All screens start inactive, because LeaveForTarget shows the
        // one that fits the target.
        controller.loadingScreenPresenter = LoadingScreenPresenter.Template.Make(canvas, active: false);
        controller.loadingScreenPresenterMobile = LoadingScreenPresenterMobile.Template.Make(canvas, active: false);
        controller.exitingScreen = ExitScreenPresenter.Template.Make(canvas, active: false);
        controller.loadingScreenLobby = ConnectionPanel.Template.Make(canvas, active: false);
        // Off until EnableCanvas turns it on, or it would cover the first scene.
        canvas.SetActive(false);
        return controller;
    });
}
