namespace Velmor.UI;

/// <summary>A piece that hangs from the hook.</summary>
public partial class UnitPresenter
{
    public virtual void OnDragBegin(Vector3 pivotPosition, float rodLength, float timeToSnap)
    {
        SetColliderEnabled(false);
        UnitDragged?.Invoke(this);
        // What stands on other hexes must not catch the pointer when it is let go there.
        Hub.gameBoardPresenter.SetCollidersEnabledOnUnits(false, UnitLogic?.position);
        PickUpAnimation(pivotPosition, rodLength, timeToSnap);
    }

    public virtual void OnDragEnd(Vector3 position, float timeToLand, bool loadingToUnit)
    {
        Hub.gameBoardPresenter.SetCollidersEnabledOnUnits(true, ommitUnit: UnitLogic);
        PutDownAnimation(position, timeToLand, loadingToUnit);
    }

    /// <summary>It hangs from the hook; a hop that it was making is over.</summary>
    public virtual void PickUpAnimation(Vector3 pivotPosition, float rodLength, float timeToSnap) => Tweens.Complete(Transform);

    public virtual void PutDownAnimation(Vector3 position, float timeToLand, bool loadingToUnit)
    {
        heightOnDrop = Transform.Position.Y;
        Vector3 way = position - GetDefaultPosition();
        // Put back, it looks where it looked before.
        if (UnitLogic is not Worker && way.Length() > 0.00001f) UnitLogic!.rotation = Angles.Positive(MathF.Atan2(way.X, way.Z) * 180 / MathF.PI + 90);
        moveSequence?.Complete();
        moveSequence = Tweens.Sequence(this)
            .Append(Transform.TweenPosition(position, timeToLand).Ease(EaseKind.ExpoIn))
            .Join(Transform.TweenRotation(new Vector3(0, Heading, 0), timeToLand).Ease(EaseKind.ExpoIn))
            .Done(() => Landed(loadingToUnit));
    }

    void Landed(bool loadingToUnit)
    {
        moveSequence = null;
        PlayMoveSound(UnitState.Standing);
        UpdateUnitState(UnitState.Standing);
        SetColliderEnabled(true);
        if (UnitLogic!.position is { } place) hex = Hub.GetGameHexPresenter(place);
        actualDestination = null;
        TakeTurnedPlace();
        DragAndDropPanel bar = Hub.dragAndDropPanel;
        if (bar.PreviousUnitEqualsUnit(UnitLogic) && bar.AnythingLoaded() && UnitLogic.MovesLeft > 0)
        {
            bar.SetActive(true);
            if (UnitIsMech()) Moves?.UpdateWorkerButtons(UnitLogic);
        }
        hex?.UpdateTokenState(UnitLogic);
        UnitDroped?.Invoke(this);
        if (loadingToUnit && RidesOnMech) SetActive(false);   // it may have been taken out again
        else MakeQuake();
    }

    public virtual GameHexPresenter GetPosition() => hex!;
    public virtual Vector3 GetDefaultPosition() => hex!.GetUnitPosition(UnitLogic!);

    /// <summary>A worker is pulled towards a mech that can still take it along.</summary>
    public virtual bool SnapsTo(SceneObject? other) =>
        UnitLogic is Worker && other?.GetInParents<UnitPresenter>() is { UnitLogic: Mech { MovesLeft: > 0 } } mech && mech.hex == hex;
}
