/*
 * Drops new pieces from above and turns a landing into hops of the pieces near it.
 * PutDownAnimation stores the height in heightOnDrop, MakeQuake turns it into force through
 * Seismograph, and each neighbour answers in OnQuakeDetected.
 */
namespace Velmor.UI;

/// <summary>Pieces that drop onto the board, and the hops of those that stand near.</summary>
public partial class UnitPresenter
{
    /// <summary>From where new pieces fall, and what counts as falling.</summary>
    const float SpawnHeight = 2, DroppingAbove = 0.2f;
    const float SpawnSeconds = 1, FirstTouch = 0.45f;

    public float quakeRadius = 4, forceAmortization = 50;
    public float mass = 0.5f;
    float heightOnDrop;
    bool jump;

    public void UpdateMass() => mass = UnitLogic?.UnitType switch { UnitType.Mech => 0.6f, UnitType.Worker => 0.2f, _ => 0.5f };

    /// <summary>
    /// Needs hex and UnitLogic to be set. Of a group of enemy spawns, only the last reports that
    /// the step was shown.
    /// </summary>
    public void UnitSpawnAnimation(bool enemyAction, bool lastSpawn)
    {
        Vector3 place = hex!.GetUnitPosition(UnitLogic!);
        Tweens.Kill(SpawnId);
        Transform.Position = place with { Y = place.Y + SpawnHeight };
        Transform.TweenPositionY(place.Y, SpawnSeconds).Ease(EaseKind.BounceOut).Id(SpawnId).Done(() =>
        {
            UnitLogic!.spawnAnimation = false;
            if (enemyAction && lastSpawn) BoardReports.TellStepShown();
        });
        if (UnitLogic is Mech or Worker) Tweens.After(FirstTouch, PlaySpawnSound, owner: this);
    }

    (UnitPresenter, string) SpawnId => (this, nameof(UnitSpawnAnimation));

    void PlaySpawnSound()
    {
        if (CameraMovementEffects.Instance is { presenationFinished: false }) return;
        WorldSFXManager.PlaySound(SoundEnum.ProduceWorker, AudioSourceType.WorldSfx);
    }

    void MakeQuake()
    {
        // The piece that landed is left out, or it would hop at its own landing.
        Seismograph.Quake(Transform.Position with { Y = 0 }, quakeRadius, mass, heightOnDrop,
            near => near.Receiver == Object ? null : near.Receiver.GetInParents<ISeismograph>());
        heightOnDrop = 0;
    }

    public virtual void OnQuakeDetected(Vector3 epicenter, float force, float radius)
    {
        float strength = Seismograph.StrengthAt(Transform.Position, epicenter, radius);
        if (actualState != UnitState.Standing || jump || strength <= 0) return;
        jump = true;
        // A mech let go at height 2 gives 0.6 * 9.81 * 2 = 11.8. Another mech 2 away has strength
        // (4 - 2) / 4 = 0.5 and hops 0.5 * 11.8 / 30 = 0.2. The jump flag blocks a second hop
        // until this one is done.
        Seismograph.Hop(Transform, strength, force, mass * forceAmortization).Done(() => jump = false);
    }
}
