/*
 * Answers no to its three questions about dragging and keeps no state, so attaching a thing does
 * not change what callers hear.
 */
namespace Velmor.UI;

/// <summary>The pendulum from which a dragged thing hangs.</summary>
public class DragAndDropHook : Component
{
    public void Attach(SceneObject objectToMove, IDraggableObject objectLogic) { }
    public void Detach(Vector3 position, bool loadingToUnit) { }
    public void Break() { }
    public bool IsSomethingDragged() => false;
    public bool CursorSnapsToObject() => false;
    public bool IsCursorOnDragAndDropPanel() => false;
}
