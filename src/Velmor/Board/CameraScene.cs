namespace Velmor;

/// <summary>The board camera on its rig, the light, and the camera's flights.</summary>
static class CameraScene
{
    public static void Build(Scene scene)
    {
        var hub = scene.First<GameController>()!;
        var swivel = new SceneObject("Swivel", ui: false);
        var stick = new SceneObject("Stick", swivel);
        var camera = new SceneObject("BoardCamera", stick);
        camera.Add<Camera>();
        hub.cameraControler = camera.Add<CameraControler>();
        new SceneObject("AnimateCamera", ui: false).Add<AnimateCamera>();
    }
}
