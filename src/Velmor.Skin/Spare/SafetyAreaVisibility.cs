namespace Velmor.UI;

/// <summary>Shows an element only on screens with a notch or round corners, or only on all others.</summary>
public sealed class SafetyAreaVisibility : Component
{
    public enum Visibility { OnlySafetyArea = 0, OnlyNoSafetyArea = 1 }

    public Visibility visibility;

    protected override void OnCreated() => DetermineVisibility();

    public void DetermineVisibility() => Object.SetActive(PlatformManager.IsSafeAreaActive == (visibility == Visibility.OnlySafetyArea));
}
