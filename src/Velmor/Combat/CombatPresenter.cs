/*
 * Keeps battle results in a static queue shared by all instances.
 */
namespace Velmor.UI;

/// <summary>Leads a person through a battle.</summary>
public class CombatPresenter : Component
{
    public static readonly Queue<object> battleResultQueue = [];

    /// <summary>
    /// Runs once for the class, so the queue is emptied once per reset.
    /// </summary>
    static CombatPresenter() => App.Resetting += battleResultQueue.Clear;

    public void AddDelegate() { }
    public void ChangeLayout(CombatStage stage) { }
}
