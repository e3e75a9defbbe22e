/*
 * Stands between the game and the drag hook. It stores neither hook nor panel but fetches both
 * from GameController at each call, so a replaced one is picked up at once, and neither is there
 * before DragAndDropScene has assigned it. The questions about dragging answer no, and no user of
 * the hook is remembered.
 */
namespace Velmor.UI;

/// <summary>Resolves what happens to a dragged thing when it is let go.</summary>
public class HookController : Component
{
    public DragAndDropHook Hook => GameController.Instance.hook;

    public void StartWorkWithUser(object user) { }
    public void StartWorkWithUnits(IHooksUnitControllerUser user) { }
    public void StartWorkWithResources(IHooksResourceControllerUser user) { }
    public void SetResourceFocusDetectorEnabled(bool enabled) { }
    public void FinishWork() { }
    public void PauseWork(bool pause) { }
    public void Attach(SceneObject objectToMove, IDraggableObject objectLogic) { }
    public void Detach(Vector3 position, bool loadingToUnit) { }
    public void Break() { }
    public void SetMovingActive(bool active) { }
    public bool IsSomethingDragged() => false;
    public bool IsUnitDragged() => false;
    public bool IsResourceDragged() => false;
    public bool CursorSnapsToObject() => false;
    public bool CursorOnDragAndDropPanel() => false;
    public DragAndDropPanel GetDragAndDropPanel() => GameController.Instance.dragAndDropPanel;
    public object? GetHookUser() => null;
}
