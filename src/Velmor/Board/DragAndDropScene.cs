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
        hub.dragAndDropPanel = new SceneObject("DragAndDropPanel", ui: false).Add<DragAndDropPanel>();
    }
}
