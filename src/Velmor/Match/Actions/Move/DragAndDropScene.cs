/*
 * Builds the hook with its controller and the hidden panel, then links them through the
 * GameController, which must already be in the scene. The hook also gets the panel's Canvas.
 */
namespace Velmor;

/// <summary>The hook that carries pieces, and the panel that follows it.</summary>
static class DragAndDropScene
{
    public static void Build(Scene scene)
    {
        var hub = scene.First<GameController>()!;
        var hook = new SceneObject("Hook", ui: false);
        hub.hook = hook.Add<DragAndDropHook>();
        hub.hookController = hook.Add<HookController>();
        hub.dragAndDropPanel = DragAndDropPanel.Template.Make(active: false);
        (hub.hook.dragAndDropPanel, hub.hook.dragAndDropRaycaster) = (hub.dragAndDropPanel, hub.dragAndDropPanel.Object.Get<Canvas>()!);
    }
}
