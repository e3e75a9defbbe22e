/*
 * Builds the camera rig as a chain of swivel, stick and camera, so that a turn of an outer object
 * carries the inner ones with it. A GameController must already be in the scene, as it receives
 * the finished controller.
 */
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
        swivel.Transform.Position = new(-1.2f, 0, 0);
        swivel.Transform.Rotation = Angles.Euler(0, 0, -52);
        // Puts the camera 57 units from the swivel; the lens focuses at the same 57, so change
        // both together.
        stick.Transform.LocalPosition = new(-57, 0, 0);
        camera.Transform.LocalRotation = Angles.Euler(0, 90, 0);
        var lens = camera.Add<Camera>();
        (lens.ViewAngle, lens.Vignette, lens.FocusDistance, lens.FocusSize) = (27, 0.5f, 57, 28);
        hub.cameraControler = camera.Add<CameraControler>();
        new SceneObject("AnimateCamera", ui: false).Add<AnimateCamera>();
    }
}
