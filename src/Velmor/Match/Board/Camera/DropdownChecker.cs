/// <summary>Tells the board camera that a list is open over the board.</summary>
public sealed class DropdownChecker : Component
{
    const int PartsWhileClosed = 3;

    public bool isDropdownDown { get; private set; }

    protected override void OnFirstRun() => CameraControler.Instance?.dropdowns.Add(this);

    protected override void OnFrame() => isDropdownDown = Transform.ChildCount != PartsWhileClosed;
}
