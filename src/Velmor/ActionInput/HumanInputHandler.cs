namespace Velmor.UI;

/// <summary>Opens the presenter of each step that a person has to decide.</summary>
public class HumanInputHandler : Component
{
    static HumanInputHandler? instance;
    public static HumanInputHandler Instance => instance.Alive()!;

    public ActionPresenter movePresenter = null!, payDownActionPresenter = null!, gainWorkerPresenter = null!;
    protected ActionPresenter? selectedPresenter;

    protected override void OnCreated() => instance = this;

    public ActionPresenter? GetSelectedPresenter() => selectedPresenter;
    public void OnInputEnded() { }
    public void Clear() { }
}
