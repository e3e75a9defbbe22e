namespace Velmor.UI;

/// <summary>Tells over a piece what a trap cost it.</summary>
public partial class TrapTriggered : Component
{
    const float PopTime = 0.3f, ReadingTime = 3, FadeTime = 0.4f;

    public Label penaltyText = null!;
    SceneObject plate = null!;
    UiGroup fading = null!;
    Sequence? animationSequence;

    public void ShowTrapPenalty(PayType penalty, int amount, Transform unit)
    {
        animationSequence?.Kill();
        penaltyText.Text = $"-{amount} {RichTextHelper.GetSpriteTag($"{penalty}")}";
        Transform.Position = unit.Position;
        plate.Transform.LocalScale = default;
        fading.Alpha = 1;
        Object.SetActive(true);
        animationSequence = Tweens.Sequence(this)
            .Append(plate.Transform.TweenScale(1, PopTime).Ease(EaseKind.BackOut))
            .Pause(ReadingTime)
            .Append(fading.TweenAlpha(0, FadeTime))
            .Done(() => Object.SetActive(false))
            .Unscaled();
    }
}
