namespace Velmor.UI;

/// <summary>Tells on a slip of paper which awards have just been won. What comes in the same moment stands on one slip.</summary>
public sealed partial class AwardSlips : Component
{
    const float SlideSeconds = 0.3f, ReadingSeconds = 4, MedalDelay = 0.1f;
    /// <summary>Whoever has seen a slip for so long need not see it again.</summary>
    const double EnoughToRead = 2;

    readonly List<Achievements> waiting = [];
    readonly List<SceneObject> medals = [];
    Achievements[] told = [];
    SceneObject? slip;
    Sequence? way;
    double shownSince;

    protected override void OnCreated() => ThisDevice.AchievementCompleted += waiting.Add;
    protected override void OnDestroyed() => ThisDevice.AchievementCompleted -= waiting.Add;

    protected override void OnFrame()
    {
        if (way is { IsDone: true }) PutAway();
        else if (slip != null && !NoticePlace.BelongsTo(this)) Postpone();
        if (waiting.Count == 0 || slip != null || !NoticePlace.Take(this)) return;
        Show([.. waiting]);
        waiting.Clear();
    }

    /// <summary>The place was needed for something else: the same awards are told later.</summary>
    void Postpone()
    {
        way?.Kill();
        PutAway();
        if (Clock.RealTime - shownSince < EnoughToRead) waiting.InsertRange(0, told);
    }

    public void Show(IReadOnlyList<Achievements> awards)
    {
        NoticePlace.Seize(this);
        (told, shownSince) = ([.. awards], Clock.RealTime);
        medals.Clear();
        SceneObject shown = slip = awards.Count == 1 ? MakeSlip(awards[0]) : MakeSlip(awards);
        float place = shown.Rect.AnchoredPosition.Y, outside = SlipSize.Y;
        shown.Rect.AnchoredPosition = shown.Rect.AnchoredPosition with { Y = outside };
        ButtonsSFXManager.Instance.PlaySound(SoundEnum.YouGainInfoV1);
        way = Tweens.Sequence(this).Append(shown.Rect.TweenAnchoredY(place, SlideSeconds).Ease(EaseKind.CubicOut));
        float lands = MedalDelay;
        foreach (SceneObject medal in medals)
        {
            medal.Transform.LocalScale = new(1.6f, 1.6f, 1);
            way.Insert(lands, medal.Transform.TweenScale(1, SlideSeconds).Ease(EaseKind.BackOut));
            lands += MedalDelay;
        }
        way.Pause(ReadingSeconds).Append(shown.Rect.TweenAnchoredY(outside, SlideSeconds).Ease(EaseKind.CubicIn)).Unscaled();
    }

    /// <summary>Its way also ends when a match is left, which stops all that moves.</summary>
    void PutAway()
    {
        slip?.Destroy();
        (slip, way) = (null, null);
        NoticePlace.Leave(this);
    }
}
