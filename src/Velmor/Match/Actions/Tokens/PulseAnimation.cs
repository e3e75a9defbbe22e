/*
 * Scales its object up and down in an endless loop between its first scale and that scale plus
 * scaleOffset. StopPlaying ends the loop and may be called when nothing plays.
 */
namespace Velmor.UI;

/// <summary>Lets a sign swell and shrink until it is stopped.</summary>
public class PulseAnimation : Component
{
    public Vector3 scaleOffset;
    /// <summary>From one size to the other.</summary>
    public float time = 4;
    Vector3 defaultScale;
    Sequence? animationSequence;

    /// <summary>
    /// Taken once at creation, so a later pulse cannot take a swollen size as its normal one.
    /// </summary>
    protected override void OnCreated() => defaultScale = Transform.LocalScale;

    public void StartPlaying()
    {
        StopPlaying();
        animationSequence = Tweens.Sequence(this)
            .Append(Transform.TweenScale(defaultScale + scaleOffset, time).Ease(EaseKind.SineInOut))
            .Append(Transform.TweenScale(defaultScale, time).Ease(EaseKind.SineInOut))
            .Loop(-1);
    }

    public void StopPlaying()
    {
        if (animationSequence == null) return;
        animationSequence.Kill();
        animationSequence = null;
        // A killed loop leaves the sign at any size in between, so the scale is set back.
        Transform.LocalScale = defaultScale;
    }
}
