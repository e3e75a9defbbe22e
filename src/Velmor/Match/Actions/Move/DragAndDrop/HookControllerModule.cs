namespace Velmor.UI;

/// <summary>Knows what a release means for one kind of thing.</summary>
public class HookControllerModule(HookController hookController)
{
    protected const float Reach = 100;
    protected readonly HookController hookController = hookController;

    public virtual void Clear() { }
    public virtual void OnConnectionBroken() { }
    public virtual void OnMouseRelease() { }

    /// <summary>What the pointer shows of these layers; none behind the interface.</summary>
    protected static SceneObject? PointedAt(Layer layers) =>
        !Ui.PointerIsOver && Camera.Main is { } camera && Colliders.Cast(camera.ScreenToRay(Input.Pointer), Reach, layers, out Hit hit) ? hit.Object : null;
}
