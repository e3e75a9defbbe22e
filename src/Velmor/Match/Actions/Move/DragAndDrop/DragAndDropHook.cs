namespace Velmor.UI;

/// <summary>Carries one piece under the pointer. It hangs from a pivot and swings; over a unit that would take it, the pivot stays above that unit.</summary>
public partial class DragAndDropHook : Component
{
    const float Reach = 100;

    /// <summary>World units per second by which a new load is pulled up to the pivot.</summary>
    public float snapSpeed = 20;
    /// <summary>Seconds for landing.</summary>
    public float timeToLand = 0.3f;
    public float pivotHeight = 1;
    /// <summary>How far the pivot is drawn from the board towards the camera.</summary>
    public float cursorOffset = 5;
    public DragAndDropPanel dragAndDropPanel = null!;
    /// <summary>The canvas of the panel, which catches the pointer before the board does.</summary>
    public Canvas dragAndDropRaycaster = null!;

    float currentDistanceToPivot, objectInitialRotation;
    Vector3 lastPivotPosition;
    bool canSimulatePendulum, isSnappingToPivot, isCursorOnObject, isMouseAboveDragAndDropPanel;
    SceneObject? objectToMove, unitUnderCursor;
    IDraggableObject? objectLogic;

    /// <summary>While it is off, the pivot stays where it is.</summary>
    public bool canPivotMove { get; set; } = true;
    public SceneObject? ObjectToMove => objectToMove.Alive();
    public IDraggableObject? ObjectLogic => objectLogic;
    public SceneObject? ObjectUnderCursor => unitUnderCursor.Alive();

    public bool IsSomethingDragged() => ObjectToMove != null;
    public bool IsCursorOnDragAndDropPanel() => isMouseAboveDragAndDropPanel;
    public bool CursorSnapsToObject() => (isCursorOnObject || isMouseAboveDragAndDropPanel) && objectLogic?.SnapsTo(ObjectUnderCursor) == true;

    public void Attach(SceneObject objectToMove, IDraggableObject? objectLogic)
    {
        (this.objectToMove, this.objectLogic) = (objectToMove, objectLogic ?? objectToMove.Get<IDraggableObject>());
        Vector3 pivot = PivotPosition();
        currentDistanceToPivot = Vector3.Distance(pivot, objectToMove.Transform.Position);
        CameraControler.CameraDragMovementBlocked = true;
        if (this.objectLogic == null) return;
        objectInitialRotation = objectToMove.Transform.EulerAngles.Y;
        this.objectLogic.OnDragBegin(pivot, rodLength, 0);
        canSimulatePendulum = isSnappingToPivot = CameraControler.EdgeScrolling = true;
    }

    /// <summary>Lets the load go; it lands at this place.</summary>
    public void Detach(Vector3 position, bool loadingToUnit)
    {
        if (!IsSomethingDragged()) return;
        IDraggableObject? logic = objectLogic;
        isSnappingToPivot = isCursorOnObject = canSimulatePendulum = isMouseAboveDragAndDropPanel = false;
        objectToMove = null;
        objectLogic = null;
        unitUnderCursor = null;
        currentVelocity = default;
        CameraControler.CameraDragMovementBlocked = CameraControler.EdgeScrolling = false;
        canPivotMove = true;   // a question about this load is no matter of the next
        logic?.OnDragEnd(position, timeToLand, loadingToUnit);
    }

    /// <summary>Sends the load back to where it came from.</summary>
    public void Break()
    {
        if (ObjectToMove is { } load) Detach(objectLogic?.GetDefaultPosition() ?? load.Transform.Position, loadingToUnit: false);
    }

    protected override void OnFrame()
    {
        if (!canSimulatePendulum || ObjectToMove is not { } load) return;
        FindObjectUnderCursor();
        if (isSnappingToPivot) PullUp(load.Transform);
        else Swing(load.Transform);
    }

    /// <summary>
    /// Between two steps it hangs exactly on its rod, too. The steps go on from where they were, or the swing would depend on
    /// the frame rate.
    /// </summary>
    protected override void OnLateFrame()
    {
        Display.HandPointer = CursorSnapsToObject();
        if (!canSimulatePendulum || isSnappingToPivot || ObjectToMove is not { } load) return;
        HangFrom(lastPivotPosition, load.Transform);
        load.Transform.Position = Towards(lastPivotPosition, load.Transform.Position, rodLength);
    }

    protected override void OnDestroyed() => CameraControler.CameraDragMovementBlocked = CameraControler.EdgeScrolling = Display.HandPointer = false;

    void FindObjectUnderCursor()
    {
        isMouseAboveDragAndDropPanel = Ui.HitsAt(Input.Pointer, [dragAndDropRaycaster]).Count > 0;
        if (isMouseAboveDragAndDropPanel && dragAndDropPanel.IsPanelVisible()) unitUnderCursor = dragAndDropPanel.GetUnit()?.Object;
        else unitUnderCursor = UnitAt(Input.Pointer);
    }

    static SceneObject? UnitAt(Vector2 pixel) =>
        Camera.Main is { } camera && Colliders.Cast(camera.ScreenToRay(pixel), Reach, Layer.Units, out Hit hit) ? hit.Object : null;

    void PullUp(Transform load)
    {
        Vector3 pivot = PivotPosition();
        HangFrom(pivot, load);
        currentDistanceToPivot -= snapSpeed * Clock.DeltaTime;
        if (currentDistanceToPivot <= rodLength)
        {
            currentDistanceToPivot = rodLength;
            isSnappingToPivot = false;
            StartSwinging(load.Position);
        }
        load.Position = Towards(pivot, load.Position, currentDistanceToPivot);
    }

    Vector3 PivotPosition()
    {
        if (!canPivotMove) return lastPivotPosition;
        Vector3 pivot;
        bool isOnObject = objectLogic?.SnapsTo(ObjectUnderCursor) == true;
        if (isOnObject) pivot = ObjectUnderCursor!.Transform.Position + new Vector3(0, 2 * pivotHeight, 0);
        else
        {
            pivot = new(-1);
            if (Camera.Main is { } camera)
            {
                if (Colliders.Cast(camera.ScreenToRay(Input.Pointer), Reach, Layer.Hex2d | Layer.CameraPlane, out Hit hit)) pivot = hit.Point;
                pivot = Towards(pivot, camera.Transform.Position, cursorOffset);
            }
            pivot.Y += pivotHeight;
        }
        if (isOnObject != isCursorOnObject && ObjectToMove is { } load)
        {
            isCursorOnObject = isOnObject;
            isSnappingToPivot = true;
            currentDistanceToPivot = Vector3.Distance(pivot, load.Transform.Position);
        }
        return lastPivotPosition = pivot;
    }

    /// <summary>The point at this distance on the way from one point to another.</summary>
    static Vector3 Towards(Vector3 from, Vector3 to, float distance)
    {
        Vector3 way = to - from;
        float length = way.Length();
        return length < 0.00001f ? from : from + way / length * distance;
    }
}
