/*
 * Builds the showroom in two steps, first the stage on a fitted canvas, then the music. AddStage
 * sets up camera, table and page, and passes the stage and the page's sheet on to get the
 * presenter that it returns.
 */
namespace Velmor;

/// <summary>The figures of the factions, on a scene of their own.</summary>
static class ShowroomScene
{
    const float Distance = 9.5f;
    /// <summary>The figure stands a little left of the middle, beside the panel.</summary>
    static readonly Vector3 lookedAt = new(0, 1.22f, -1.16f);

    public static readonly Action<Scene>[] Steps =
    [
        _ => AddStage(PlatformCanvasScaler.FitToPhone(Skin.Canvas("Showroom", CanvasOrder.Hud))),
        _ => MenuLobbyMusic.Template.Make(),
    ];

    public static ShowroomPlatformPresenter AddStage(SceneObject canvas)
    {
        var eye = new SceneObject("Camera", ui: false);
        eye.Transform.Rotation = Angles.Euler(21, 90, 0);
        // Backs off along the view, so Forward needs the rotation set above; lookedAt then lies in
        // the middle of the picture and, 9.5 away, at the focus distance.
        eye.Transform.Position = lookedAt - eye.Transform.Forward * Distance;
        var camera = eye.Add<Camera>();
        camera.ViewAngle = 27;
        camera.Vignette = 0.5f;
        camera.FocusDistance = Distance;
        camera.FocusSize = 3.4f;

        var stage = new SceneObject("Stage", ui: false);
        var table = new SceneObject("Table", stage).Add<MeshView>();
        (table.Mesh, table.Material, table.CastsShadow) = (Mesh.Load("Table"), Material.Wood, false);

        // It takes no pointer hits, since a press that hits any interface does not start a drag on
        // the turntable.
        Image foot = Skin.Picture(canvas, "Foot", "BottomShade");
        (foot.KeepAspect, foot.TakesPointerHits, foot.Rect.AnchorMax) = (false, false, new(1, 0.26f));
        Page page = Skin.Page(canvas, "Figures", "MainMenu/Figures");
        page.CanBeLow = true;
        page.ShowWorld();
        ShowroomController.Make(page);
        return ShowroomPlatformPresenter.Make(stage, page.Sheet);
    }
}
