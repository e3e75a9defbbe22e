namespace Velmor.UI;

/// <summary>Resolves what happens to a dragged thing when it is let go.</summary>
public class HookController : Component
{
    /// <summary>Releases are resolved.</summary>
    public bool work;
    object? hookUser;
    readonly HooksUnitsModule unitsModule;
    readonly HooksResourcesModule resourceModule;

    public HookController() => (unitsModule, resourceModule) = (new(this), new(this));

    public DragAndDropHook Hook => GameController.Instance.hook;

    public void StartWorkWithUser(object user) => (hookUser, work) = (user, true);
    public void StartWorkWithUnits(IHooksUnitControllerUser user) => unitsModule.SetUser(user);
    public void StartWorkWithResources(IHooksResourceControllerUser user) => resourceModule.SetUser(user);

    /// <summary>Resources can be picked up from their piles.</summary>
    public void SetResourceFocusDetectorEnabled(bool enabled)
    {
        ResourcePresenter.ResourceDown -= resourceModule.OnResourceDown;
        if (enabled) ResourcePresenter.ResourceDown += resourceModule.OnResourceDown;
    }

    /// <summary>What is being carried is let go first.</summary>
    public void FinishWork()
    {
        DetectMouseRelease();
        Break();
        unitsModule.Clear();
        resourceModule.Clear();
        (work, hookUser) = (false, null);
        SetResourceFocusDetectorEnabled(false);
    }

    public void PauseWork(bool pause)
    {
        if (IsSomethingDragged()) work = !pause;
    }

    public void Attach(SceneObject objectToMove, IDraggableObject? objectLogic) => Hook.Attach(objectToMove, objectLogic);
    public void Detach(Vector3 position, bool loadingToUnit) => Hook.Detach(position, loadingToUnit);
    public void Break() => Hook.Break();
    public void SetMovingActive(bool active) => Hook.canPivotMove = active;

    public bool IsSomethingDragged() => Hook.IsSomethingDragged();
    public bool IsUnitDragged() => IsSomethingDragged() && Hook.ObjectLogic is UnitPresenter;
    public bool IsResourceDragged() => IsSomethingDragged() && Hook.ObjectLogic is ResourcePresenter;
    public bool CursorSnapsToObject() => IsSomethingDragged() && Hook.CursorSnapsToObject();
    public bool CursorOnDragAndDropPanel() => Hook.IsCursorOnDragAndDropPanel();
    public DragAndDropPanel GetDragAndDropPanel() => Hook.dragAndDropPanel;
    public object? GetHookUser() => hookUser;

    protected override void OnFrame()
    {
        if (!work || !IsSomethingDragged()) return;   // while a question about the move is open, Escape answers it
        if (Input.ButtonUp(0) && !Input.WasInterrupted)
        {
            DetectMouseRelease();
            StartRoutine(TakeBackWhatHangs());
        }
        if (Input.KeyDown(Key.Escape) || Input.WasInterrupted) TakeBack();
    }

    /// <summary>The camera may find no hex where the release was told: the view still shakes, a piece hops there, or the pointer has left the window.</summary>
    IEnumerator TakeBackWhatHangs()
    {
        yield return Wait.EndOfFrame;
        if (work) TakeBack();
    }

    void TakeBack()
    {
        if (IsUnitDragged()) unitsModule.OnConnectionBroken();
        Break();
    }

    protected override void OnDestroyed() => SetResourceFocusDetectorEnabled(false);

    void DetectMouseRelease()
    {
        if (IsUnitDragged()) unitsModule.OnMouseRelease();
        else if (IsResourceDragged()) resourceModule.OnMouseRelease();
    }
}
