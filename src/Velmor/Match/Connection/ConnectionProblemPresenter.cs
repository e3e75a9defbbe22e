namespace Velmor.UI;

/// <summary>Tells that the connection is lost, and for how long the game waits.</summary>
public class ConnectionProblemPresenter : Component
{
    public void ChangeActiveState() { }
    public void Activate() { }
    public void Deactivate() { }
    public void Disconnected() { }
    public void OnRunOutOfTime() { }
}
