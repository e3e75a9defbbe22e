namespace Velmor.UI;

/// <summary>Tells over a piece what a trap cost it.</summary>
public partial class TrapTriggered : Component
{
    const float Height = 1.5f, Rise = 3, Scale = 0.01f;

    public Label penaltyText = null!;
    Sequence? animationSequence;

    public void ShowTrapPenalty(TrapToken trap, Transform unit)
    {
        animationSequence?.Kill();
        penaltyText.Text = $"<voffset=0.1em><size=70%><sprite name={trap.Penalty}></voffset><size=100%>-{trap.Amount}";
        penaltyText.Color = penaltyText.Color with { A = 0 };
        Vector3 start = unit.Position + new Vector3(0, Height, 0);
        (Transform.Position, Transform.LocalScale) = (start, default);
        Object.SetActive(true);
        animationSequence = Tweens.Sequence(this)
            .Append(Transform.TweenScale(Scale, 0.5f).Ease(EaseKind.ElasticOut))
            .Join(penaltyText.TweenAlpha(1, 1).Ease(EaseKind.QuartOut))
            .Append(Transform.TweenPositionY(start.Y + Rise, 1))
            .Join(penaltyText.TweenAlpha(0, 1).Ease(EaseKind.QuartOut))
            .Done(() => Object.SetActive(false));
    }
}
