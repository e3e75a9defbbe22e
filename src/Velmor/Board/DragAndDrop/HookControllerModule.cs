/*
 * Gives a helper of the hook controller its owner and three reactions that do nothing until a
 * subclass overrides them.
 */
namespace Velmor.UI;

public class HookControllerModule(HookController hookController)
{
    protected readonly HookController hookController = hookController;

    public virtual void Clear() { }
    public virtual void OnConnectionBroken() { }
    public virtual void OnMouseRelease() { }
}
