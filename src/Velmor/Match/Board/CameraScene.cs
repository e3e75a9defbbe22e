namespace Velmor;

/// <summary>The board camera on its rig, the plane that catches the pointer beside the board, the camera's flights, and the tooltip.</summary>
static class CameraScene
{
    /// <summary>From the greatest distance all of the board is in view, with room for the bar at the bottom.</summary>
    const float ViewAngle = 38;

    public static void Build(Scene scene)
    {
        var hub = scene.First<GameController>()!;
        var swivel = new SceneObject("Swivel", ui: false);
        var stick = new SceneObject("Stick", swivel);
        var camera = new SceneObject("BoardCamera", stick);
        camera.Transform.LocalRotation = Angles.Euler(0, 90, 0);   // looks back at the swivel
        var lens = camera.Add<Camera>();
        (lens.Vignette, lens.ViewAngle) = (0.467f, ViewAngle);
        hub.cameraControler = camera.Add<CameraControler>();
        new SceneObject("AnimateCamera", ui: false).Add<AnimateCamera>();
        var sun = new SceneObject("Sun", ui: false);
        sun.Add<Sun>();
        sun.Add<DirectionalLightController>().swivel = swivel;

        var plane = new SceneObject("CameraPlane", ui: false) { Layer = Layer.CameraPlane };
        plane.Transform.Position = new(0, -0.2f, 0);
        plane.Add<BoxCollider>().Size = new(200, 0.01f, 200);

        // On a phone the camera tells the pieces of touches.
        Ui.BoardEvents = !PlatformManager.IsMobile;
        BuildTooltip(hub.cameraControler);
    }

    static void BuildTooltip(CameraControler camera)
    {
        SceneObject room = PlatformCanvasScaler.FitToPhone(Skin.Canvas("Tooltips", CanvasOrder.Top));
        SceneObject panel = Skin.Panel(room, "Tooltip").Place(new(0, 0), new(220, 20));
        panel.Rect.Pivot = new(0, 1);
        var texts = panel.Add<VerticalLayoutGroup>();
        texts.Padding = new(12, 12, 8, 8);
        texts.Spacing = 3;
        texts.ControlWidth = true;
        texts.ControlHeight = true;
        texts.ExpandWidth = true;
        panel.Add<ContentSizeFitter>().Height = FitMode.Preferred;
        panel.Add<UiGroup>().TakesPointerHits = false;
        Label name = Skin.Text(panel, "Name", size: 13), more = Skin.Text(panel, "More", size: 11);
        name.Color = Palette.Brass;
        camera.tooltip = panel;
        camera.tooltipContainer = room;
        camera.tooltipTextBasic = name;
        camera.tooltipTextAdvanced = more;
        panel.SetActive(false);
    }
}
