/*
 * Remembers the scale an object is created with and multiplies it anew whenever the canvas scaler
 * above it reports a factor.
 */
namespace Velmor.UI;

/// <summary>Follows the scale of a phone's canvas by a share of one's own: 0 not at all, 1 fully.</summary>
public sealed class PlatformScalingAdjustment : Component
{
    public float scaleAdjustmentMultiplier;
    PlatformCanvasScaler? platformCanvasScaler;
    Vector3 initialScale = Vector3.One;

    protected override void OnCreated()
    {
        initialScale = Transform.LocalScale;
        platformCanvasScaler = Object.GetInParents<PlatformCanvasScaler>();
        if (platformCanvasScaler != null) platformCanvasScaler.OnScaleFactorChanged += RecalculateScale;
    }

    protected override void OnFirstRun()
    {
        // Takes up a factor set before this object subscribed; zero or less counts as not known
        // yet.
        if (platformCanvasScaler is { ScaleFactor: > 0 } known) RecalculateScale(known.ScaleFactor);
    }

    protected override void OnDestroyed()
    {
        if (platformCanvasScaler != null) platformCanvasScaler.OnScaleFactorChanged -= RecalculateScale;
    }

    /// <summary>
    /// Factor 1.5 with multiplier 0.5 gives 1.25 times the initial scale. Starting from
    /// initialScale keeps repeated calls from adding up.
    /// </summary>
    public void RecalculateScale(float scaleFactor) => Transform.LocalScale = ((scaleFactor - 1) * scaleAdjustmentMultiplier + 1) * initialScale;
}
