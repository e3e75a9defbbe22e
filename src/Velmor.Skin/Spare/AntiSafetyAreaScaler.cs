/// <summary>Lets a part of a panel that keeps to the safe area reach the edge of the screen again, for instance a background.</summary>
public sealed class AntiSafetyAreaScaler : Component
{
    Canvas? canvasScaler;
    PlatformCanvasScaler? platformCanvasScaler;
    PlatformSafetyAreaScaler? safetyAreaScaler;

    public bool counterBottom, counterLeft, counterRight;

    protected override void OnCreated()
    {
        // These are looked up only here, so the object must already stand under its panel when it
        // is created.
        canvasScaler = Object.GetInParents<Canvas>();
        platformCanvasScaler = Object.GetInParents<PlatformCanvasScaler>();
        safetyAreaScaler = Object.GetInParents<PlatformSafetyAreaScaler>();
    }

    protected override void OnEnabled()
    {
        if (platformCanvasScaler == null) return;
        platformCanvasScaler.OnScaleFactorChanged += Apply;
        // Applied at once as well, to catch up on changes missed while it was disabled and not
        // subscribed.
        Apply(platformCanvasScaler.ScaleFactor);
    }

    protected override void OnDisabled()
    {
        if (platformCanvasScaler != null) platformCanvasScaler.OnScaleFactorChanged -= Apply;
    }

    void Apply(float scaleFactor)
    {
        if (safetyAreaScaler == null || canvasScaler == null) return;
        Area inset = PlatformManager.GetSafetyAreaUnits(canvasScaler.ReferenceSize);
        // Offsets grow outwards, so left and bottom are negative and right is positive. With an
        // inset of X 40 and Y 20 and all three flags set, OffsetMin is (-40, -20) and OffsetMax is
        // (40, 0).
        Rect.OffsetMin = new(counterLeft ? -inset.X : 0, counterBottom ? -inset.Y : 0);
        Rect.OffsetMax = new(counterRight ? inset.X : 0, 0);
    }
}
