/*
 * Plays the replay steps in which pooled pieces rise, fall or fly over the board: payments, gains,
 * enlist bonuses and the skill of a new mech. A step sets animationInProgress, takes its pieces
 * through Take or TakeMarker and chains tweens, where the callback of one starts the next. The
 * last callback switches the pieces off, which leaves them ready for reuse, and EndStep closes the
 * step. If a payment or gain has no marker to show, its step ends at once so that the queue does
 * not stall.
 */
namespace Velmor.UI;

/// <summary>Shows markers that rise from and fall onto the homes of the factions, and the new skill that flies to each mech.</summary>
public partial class ShowEnemyMoves
{
    /// <summary>
    /// Indexes into the object pool, which share one numbering with the bare 4 to 7 in
    /// GetStatMarkerModel, so a new pool must not reuse those.
    /// </summary>
    const int RecruitPool = 8, SkillPool = 9, GainRingPool = 10, PaymentRingPool = 11;
    const float RingHeight = 0.15f, RingTime = 0.3f;

    /// <summary>From far away markers are larger, so that one sees what they are.</summary>
    static float MarkerScale
    {
        // The scale stays at 0.5 until the stick is more than 21 back and then grows in
        // proportion: X = -10 gives 0.5, X = -42 gives 0.5 * 2 = 1.
        get
        {
            const float Near = 21;
            return 0.5f * Math.Max(1, -CameraControler.Instance.stick.LocalPosition.X / Near);
        }
    }

    /// <summary>
    /// Both are overwritten before every recruit bonus to suit the camera's angle, so a value set
    /// from outside does not last.
    /// </summary>
    public Vector3 rotationAdjustment, bonusAnimationTargetAdjustment;
    /// <summary>
    /// Gains start at coinMaxHeight. coinMinHeight is where traded coins start and also the height
    /// at which every fall ends.
    /// </summary>
    public float coinMaxHeight = 2.5f, coinMinHeight = -0.9f;
    /// <summary>
    /// In Fall the descent takes gainAnimationTime but the shrinking payAnimationTime. The descent
    /// switches the marker off, so a longer payAnimationTime would cut the shrinking short.
    /// </summary>
    public float gainAnimationTime = 0.75f, payAnimationTime = 0.75f, payEndPosition = 1;
    public float recruitModelYOffset = 1;
    public float normalGainTopStatsDelay = 0.6f, bonusGainTopStatsDelay = 1.35f;
    /// <summary>Between the markers of one gain, which come down one after the other.</summary>
    const float MarkerInterval = 0.3f;
    public RecruitBonusAnimationInfo recruitBonusAnimationInfo = new();

    public Vector3 GetBonusMarkerPosition(Faction faction) => recruitBonusAnimationInfo.PositionOf(faction);

    /// <summary>A paid coin rises from the home and dissolves.</summary>
    void PayTopStats(GainType gainType, Vector3 startPosition)
    {
        animationInProgress = true;
        if (TakeMarker(gainType, startPosition) is not { } marker)
        {
            EndStep();
            return;
        }
        // TakeMarker has set the full size, so this must come after it for the marker to grow from
        // nothing.
        marker.Transform.LocalScale = default;
        PlayRing(PaymentRingPool, startPosition, RingTime / Clock.TimeScale);
        marker.Transform.TweenScale(MarkerScale, payAnimationTime).Ease(EaseKind.Linear);
        // Growth and rise take equally long, so the rise alone carries the callback and the
        // dissolve begins at full size.
        marker.Transform.TweenPositionY(payEndPosition, payAnimationTime).Ease(EaseKind.ExpoInOut).Done(() => PayStatsDissolveAnimation(marker));
    }

    void PayStatsDissolveAnimation(SceneObject resourceToAnimation)
    {
        const string Cutoff = "_Cutoff";
        const float Seconds = 0.75f;
        var view = resourceToAnimation.GetInChildren<MeshView>()!;
        Tweens.To(() => (float)view.Get(Cutoff), value => view.Set(Cutoff, value), 1, Seconds, resourceToAnimation).Done(() =>
        {
            // The piece goes back to the pool, and without this reset its next use would start out
            // dissolved.
            view.Set(Cutoff, 0f);
            resourceToAnimation.SetActive(false);
            EndStep();
        });
    }

    /// <summary>What was gained falls onto the home.</summary>
    void GainTopStats(GainType gainType, Vector3 startPosition)
    {
        animationInProgress = true;
        if (TakeMarker(gainType, startPosition) is not { } marker)
        {
            EndStep();
            return;
        }
        // The wait runs in real time while the fall follows the game clock, hence the division: at
        // a time scale of 2 the 0.6 becomes 0.3 real seconds.
        Tweens.After(normalGainTopStatsDelay / Clock.TimeScale, () => BaseParticleActivation(startPosition), realTime: true, owner: marker);
        Fall(marker, AtTheEndOf(marker));
    }

    /// <summary>A recruit shows itself beside the home and hands its bonus down to it.</summary>
    void GainTopStats(GainType gainType, Vector3 startPosition, Vector3 particlePosition)
    {
        // On mobile a combat card bonus with no cards left ends the whole replay here: the steps
        // still queued are dropped and EndReplay takes the place of EndStep.
        if (PlatformManager.IsMobile && gainType == GainType.CombatCard && Match.CombatCardsLeft() <= 0)
        {
            enemyActionAnimations.Clear();
            animationInProgress = false;
            EndReplay();
            return;
        }
        // This has to run before the place is worked out, because it writes both adjustments. An
        // angle it does not list leaves them at zero.
        bonusMarkerPositionRotationAdjustment();
        animationInProgress = true;
        // The recruit and its marker share this start. At angle 0 it lies 0.85 along X from the
        // home and 1 below the given height, and the marker later travels -2.4 along X.
        Vector3 place = startPosition + rotationAdjustment - new Vector3(0, recruitModelYOffset, 0);
        SceneObject? recruit = Take(RecruitPool, place);
        if (recruit != null) recruit.Transform.LocalScale = new(MarkerScale * 1.2f);
        if (TakeMarker(gainType, place) is not { } marker)
        {
            // The recruit is already visible by now and would stay on the board if only the step
            // ended.
            recruit?.SetActive(false);
            EndStep();
            return;
        }
        marker.Transform.LocalScale = default;
        // Called before the tweens start, so the wait for a following gain counts from now and not
        // from the landing.
        Action end = AtTheEndOf(marker, recruit);
        marker.Transform.TweenScale(MarkerScale, 0.5f).Ease(EaseKind.QuintOut).Done(() => BonusAnimationSecondAnimation(marker, particlePosition, end));
    }

    /// <summary>
    /// The startPosition here is where the ring plays, not where the marker starts. Its delay
    /// counts from the moment the marker has reached full size.
    /// </summary>
    void BonusAnimationSecondAnimation(SceneObject resourceToAnimation, Vector3 startPosition, Action end)
    {
        Tweens.After(bonusGainTopStatsDelay / Clock.TimeScale, () => BaseParticleActivation(startPosition), realTime: true, owner: resourceToAnimation);
        Transform marker = resourceToAnimation.Transform;
        marker.TweenPosition(marker.Position + bonusAnimationTargetAdjustment, gainAnimationTime).Ease(EaseKind.Linear)
            .Done(() => Fall(resourceToAnimation, end));
    }

    void Fall(SceneObject marker, Action done)
    {
        marker.Transform.TweenScale(0, payAnimationTime).Ease(EaseKind.Linear);
        marker.Transform.TweenPositionY(coinMinHeight, gainAnimationTime).Ease(EaseKind.Linear).Done(done);
    }

    /// <summary>The last marker of a gain ends the step. The others let the next one follow while they are still on their way.</summary>
    Action AtTheEndOf(SceneObject marker, SceneObject? recruitMarker = null)
    {
        // The queue is only peeked at, so the running step must have been taken out already. With
        // three coins the first two let the next one start after 0.3 seconds, and the third ends
        // its step when it lands. Bonuses of several factions queued in a row overlap in the same
        // way.
        bool isLast = !(enemyActionAnimations.TryPeek(out EnemyActionAnimation? next) && next is GainTopStatsAnimation);
        if (!isLast) Tweens.After(MarkerInterval, EndStep, owner: this);
        return () =>
        {
            recruitMarker?.SetActive(false);
            marker.SetActive(false);
            // The other markers have their EndStep scheduled above, and a second call would skip a
            // step.
            if (isLast) EndStep();
        };
    }

    internal void BaseParticleActivation(Vector3 position) => PlayRing(GainRingPool, position, RingTime);

    /// <summary>
    /// Only X and Z of the position count, as the ring lies at a fixed height. It is mere
    /// decoration: with no ring in the pool nothing happens, and no step waits for it.
    /// </summary>
    static void PlayRing(int pool, Vector3 position, float realSeconds)
    {
        if (Take(pool, position with { Y = RingHeight }) is not { } ring) return;
        ring.GetInChildren<ParticleView>()?.Play();
        Tweens.After(realSeconds, () => ring.SetActive(false), realTime: true, owner: ring);
    }

    /// <summary>Keeps the recruit's marker on the far side of the home as the board is seen now.</summary>
    void bonusMarkerPositionRotationAdjustment() =>
        (rotationAdjustment, bonusAnimationTargetAdjustment) = CameraControler.Instance.fixedRotationPos switch
        {
            0 => (new Vector3(0.85f, 0, 0), new Vector3(-2.4f, 0, 0)),
            60 or 90 => (new(-0.2f, 0, -1.8f), new(-1.34f, 0, 2.04f)),
            120 => (new(-2.9f, 0, -1.8f), new(1.34f, 0, 2.04f)),
            180 or -180 => (new(-3.93f, 0, 0), new(2.4f, 0, 0)),
            -120 => (new(-2.9f, 0, 2.2f), new(1.34f, 0, -2.04f)),
            -60 or -90 => (new(-0.2f, 0, 2.2f), new(-1.34f, 1, -2.04f)),
            _ => default,
        };

    /// <summary>A deployed mech passes its skill on: one marker for each mech and the character.</summary>
    void MechSkillAnimation(Vector3 origin, List<Unit> anotherUnits, int skillIndex, Faction actionOwner)
    {
        animationInProgress = true;
        IEnumerable<Unit> fighters = anotherUnits.Where(unit => unit.UnitType != UnitType.Worker);
        // Units without a presenter drop out here, so the last entry is a piece that is really on
        // the board.
        List<UnitPresenter> pieces = [.. fighters.Select(GameController.GetUnitPresenter).OfType<UnitPresenter>()];
        Sprite? sign = GameController.factionInfo.GetValueOrDefault(actionOwner)?.mechAbilityIcons.ElementAtOrDefault(skillIndex);
        foreach (UnitPresenter piece in pieces)
        {
            if (Take(SkillPool, origin with { Y = origin.Y + 2 }) is not { } marker) continue;
            // The child is scaled while its parent is moved, so size and flight can be tweened
            // apart.
            Transform model = marker.Transform.GetChild(0);
            if (marker.GetInChildren<SpriteView>() is { } icon) icon.Sprite = sign;
            model.LocalScale = default;
            bool isLast = piece == pieces[^1];
            model.TweenScale(0.25f, 1).Ease(EaseKind.ExpoInOut).Done(() => FirstMechSkillAnimation(marker, piece, isLast));
        }
        // Without pieces no tween exists whose callback could end the step.
        if (pieces.Count == 0) EndStep();
    }

    void FirstMechSkillAnimation(SceneObject mechSkillMarker, UnitPresenter unit, bool lastAnimation)
    {
        Vector3 target = unit.Transform.Position;
        mechSkillMarker.Transform.TweenPositionX(target.X, 1).Ease(EaseKind.ExpoInOut);
        // X and Z are tweened apart so that the marker keeps its height until it is above the
        // mech. Both take one second, so one callback is enough.
        mechSkillMarker.Transform.TweenPositionZ(target.Z, 1).Ease(EaseKind.ExpoInOut).Done(() => SecondMechSkillAnimation(mechSkillMarker, lastAnimation));
    }

    void SecondMechSkillAnimation(SceneObject mechSkillMarker, bool lastAnimation)
    {
        mechSkillMarker.Transform.GetChild(0).TweenScale(0, 0.5f).Ease(EaseKind.ExpoInOut);
        mechSkillMarker.Transform.TweenPositionY(0, 0.5f).Ease(EaseKind.ExpoInOut).Done(() =>
        {
            mechSkillMarker.SetActive(false);
            mechSkillMarker.Transform.GetChild(0).LocalScale = Vector3.One;
            if (lastAnimation) EndStep();
        });
    }

    /// <summary>
    /// Null means that the gain has no marker or that the pool gave none, and the caller must then
    /// end the step itself.
    /// </summary>
    static SceneObject? TakeMarker(GainType gainType, Vector3 position)
    {
        if (GetStatMarkerModel(gainType) is not { } pool || Take(pool, position) is not { } marker) return null;
        marker.Transform.LocalScale = new(MarkerScale);
        return marker;
    }

    static SceneObject? Take(int pool, Vector3 position)
    {
        if (ResourcesObjectPoolScript.Instance.GetPooledObject(pool) is not { } piece) return null;
        // Placed before it is switched on, so that it does not show up where it was last used.
        piece.Transform.Position = position;
        piece.SetActive(true);
        return piece;
    }

    static int? GetStatMarkerModel(GainType gainType) => gainType switch
    {
        GainType.Coin => 4,
        GainType.Popularity => 5,
        GainType.Power => 6,
        GainType.CombatCard => 7,
        GainType.Recruit => RecruitPool,
        _ => null,
    };
}
