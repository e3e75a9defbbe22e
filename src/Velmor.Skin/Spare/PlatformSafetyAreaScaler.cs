/// <summary>Keeps a panel inside the safe area: inset by the same amount on both sides, and at the bottom.</summary>
public sealed class PlatformSafetyAreaScaler : Component
{
    Canvas? canvasScaler;
    PlatformCanvasScaler platformCanvasScaler = null!;

    protected override void OnCreated()
    {
        canvasScaler = Object.GetInParents<Canvas>();
        platformCanvasScaler = Object.GetInParents<PlatformCanvasScaler>()!;
        platformCanvasScaler.OnScaleFactorChanged += Recalculate;
    }

    protected override void OnDestroyed() => platformCanvasScaler.OnScaleFactorChanged -= Recalculate;

    protected override void OnEnabled() => Recalculate(platformCanvasScaler.ScaleFactor);

    /// <summary>
    /// The factor itself is not used; a change of it only starts the inset anew. An inactive panel
    /// skips this and catches up in OnEnabled.
    /// </summary>
    void Recalculate(float scaleFactor)
    {
        if (IsActive) StartRoutine(InsetWhenSafeAreaIsKnown());
    }

    IEnumerator InsetWhenSafeAreaIsKnown()
    {
        while (!PlatformManager.IsSafeAreaInitialized) yield return Wait.EndOfFrame;
        if (canvasScaler == null) yield break;
        // An inset of 40 by 20 moves the left edge in by 40, the right by 40 and the bottom up by
        // 20; the top stays at its anchor.
        Area inset = PlatformManager.GetSafetyAreaUnits(canvasScaler.ReferenceSize);
        Rect.OffsetMin = new(inset.X, inset.Y);
        Rect.OffsetMax = new(-inset.X, 0);
    }
}
