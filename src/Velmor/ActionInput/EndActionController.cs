namespace Velmor.UI;

/// <summary>Lets a person end the running step early, with what has been chosen so far.</summary>
public sealed partial class EndActionController : Component
{
    public void SetButtonActive(bool active) { }

    protected override void OnFirstRun() => HumanInputHandler.Instance.SetEndActionController(this);
}
