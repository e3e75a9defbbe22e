/*
 * Keeps the most recently created component in a static field, so callers reach it through
 * Instance without holding a reference.
 */
namespace Velmor.UI;

/// <summary>The list of what happened.</summary>
public class ActionLogPresenter : Component
{
    static ActionLogPresenter? instance;
    public static ActionLogPresenter Instance => instance.Alive()!;

    protected override void OnCreated() => instance = this;

    public void AfterGameLoaded() { }
    public void Show() { }
    public void Clear() { }
}
