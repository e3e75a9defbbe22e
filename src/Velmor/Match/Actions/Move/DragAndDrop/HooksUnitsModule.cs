namespace Velmor.UI;

/// <summary>Tells the user of the hook over what a unit was let go. The user decides, and takes it off the hook.</summary>
public class HooksUnitsModule(HookController hookController) : HookControllerModule(hookController)
{
    IHooksUnitControllerUser? hookUser;

    public void SetUser(IHooksUnitControllerUser user) => hookUser = user;
    public override void Clear() => hookUser = null;
    public override void OnConnectionBroken() => hookUser?.OnConnectionBroken();

    public override void OnMouseRelease()
    {
        if (hookUser?.GetSelectedUnit() is not { } unit) return;
        DragAndDropPanel panel = hookController.GetDragAndDropPanel();
        if (hookController.CursorOnDragAndDropPanel() && panel.GetUnit() is { } loaded) HitUnit(unit, loaded);
        else if (hookUser.CursorRaycastBlocked() || PointedAt(Layer.Units | Layer.Hex2d) is not { } target) hookUser.CursorNoHit();
        else if (target.Layer == Layer.Hex2d) hookUser.CursorHitHex();
        else if (target.GetInParents<UnitPresenter>() is { } piece) HitUnit(unit, piece);
        else hookUser.CursorNoHit();
    }

    void HitUnit(Unit unit, UnitPresenter target)
    {
        DragAndDropPanel panel = hookController.GetDragAndDropPanel();
        bool isCorrect = hookUser!.UnitUnderTheCursorIsCorrect(target), isWorker = unit.UnitType == UnitType.Worker;
        // The panel of another unit closes, and what that unit was to take along stays.
        if (!panel.PreviousUnitEqualsUnit(unit) && (!isCorrect || isWorker && !panel.PreviousUnitEqualsUnit(target.UnitLogic!)))
            hookUser.GetExchangePanel()?.ClearPreviousUnit(true);
        if (isCorrect && isWorker) hookUser.CursorHitUnit(target);
        else hookUser.CursorNoHit();
    }
}
