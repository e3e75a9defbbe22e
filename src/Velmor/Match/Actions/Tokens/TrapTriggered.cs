/*
 * Plays the loss from a trap as a short popup over a piece: it springs up, then rises and fades.
 * One popup is reused, so each showing first resets what the last one left.
 */
namespace Velmor.UI;

/// <summary>Tells over a piece what a trap cost it.</summary>
public partial class TrapTriggered : Component
{
    const float PopTime = 0.5f, FadeTime = 1, Rise = 24;

    public Label penaltyText = null!;
    SceneObject plate = null!;
    UiGroup fading = null!;
    Vector2 restingPlace;
    Sequence? animationSequence;

    public void ShowTrapPenalty(PayType penalty, int amount, Transform unit)
    {
        // The old sequence would otherwise go on moving the plate and hide the new message at its
        // end.
        animationSequence?.Kill();
        penaltyText.Text = $"{RichTextHelper.GetSpriteTag($"{penalty}")}-{amount}";
        Transform.Position = unit.Position;
        plate.Transform.LocalScale = default;
        fading.Alpha = 0;
        plate.Rect.AnchoredPosition = restingPlace;
        Object.SetActive(true);
        // The joined fades last longest, so the two steps take 1 second each, 2 in all.
        animationSequence = Tweens.Sequence(this)
            .Append(plate.Transform.TweenScale(1, PopTime).Ease(EaseKind.ElasticOut)).Join(fading.TweenAlpha(1, FadeTime).Ease(EaseKind.QuartOut))
            .Append(plate.Rect.TweenAnchoredY(restingPlace.Y + Rise, FadeTime)).Join(fading.TweenAlpha(0, FadeTime).Ease(EaseKind.QuartOut))
            .Done(() => Object.SetActive(false))
            .Unscaled();
    }
}
