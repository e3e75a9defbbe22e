/*
 * Lets a resource be dragged from its pile into a unit. OnResourceDown hangs a model on the hook
 * and remembers it with its pile; OnMouseRelease finds the unit under the pointer and either hands
 * both to the hook's user or breaks the connection. Both fields are then emptied, so each release
 * is resolved once.
 */
namespace Velmor.UI;

/// <summary>Picks resources up from their piles. Only a unit on the same hex can take them; from anywhere else they go back.</summary>
public class HooksResourcesModule(HookController hookController) : HookControllerModule(hookController)
{
    SceneObject? resourceObject;
    ResourcePresenter? draggedResource;
    IHooksResourceControllerUser? hookUser;

    public void SetUser(IHooksResourceControllerUser user) => hookUser = user;
    public override void Clear() => hookUser = null;

    public void OnResourceDown(ResourcePresenter resource)
    {
        // One thing at a time: a press while something hangs on the hook is ignored.
        if (!GameController.Instance.DragAndDrop || hookController.IsSomethingDragged() || !CanBePickedUp(resource)) return;
        draggedResource = resource;
        resourceObject = ResourcePresenter.TakeModel(resource.resourceType);
        foreach (Outline outline in resourceObject.GetAllInChildren<Outline>()) outline.Enabled = false;
        resourceObject.Transform.Position = resource.GetDefaultPosition();
        resourceObject.SetActive(true);
        resource.SetTemporaryResource(resourceObject);
        hookController.Attach(resourceObject, resource);
    }

    static bool CanBePickedUp(ResourcePresenter resource)
    {
        GameHex hex = resource.hex.GetGameHexLogic();
        // The hex must belong to the current player, hold no enemy, and have a unit with moves
        // left.
        bool isOwn = hex.Owner != null && hex.Owner == GameController.GameManager.PlayerCurrent && hex.Enemy == null;
        return isOwn && hex.GetOwnerUnits().Exists(unit => unit.MovesLeft > 0);
    }

    public override void OnMouseRelease()
    {
        if (!GameController.Instance.DragAndDrop || resourceObject.Alive() is not { ActiveSelf: true }) return;
        ResourcePresenter pile = draggedResource!;
        // Over the panel its unit is the target, wherever the piece stands; elsewhere it is the
        // piece under the pointer.
        UnitPresenter? target = hookController.CursorOnDragAndDropPanel()
            ? hookController.GetDragAndDropPanel().GetUnit() : PointedAt(Layer.Units)?.GetInParents<UnitPresenter>();
        bool standsThere = target?.UnitLogic is { } unit && unit.position == pile.hex.GetGameHexLogic();
        if (standsThere && hookUser?.UnitUnderTheCursorIsCorrect(target!) == true) hookUser.CursorHitUnit(pile, target!);
        else hookController.Break();
        (resourceObject, draggedResource) = (null, null);
    }
}
