/*
 * Carries a piece through a drag and its landing. OnDragBegin calls off the colliders of the piece
 * and its neighbours and raises UnitDragged; OnDragEnd calls the neighbours back and starts the
 * landing sequence, kept in moveSequence. When that ends, Landed brings state, hex and panels up
 * to date and raises UnitDroped. UnitLogic must be set for a landing, and hex too unless the unit
 * is a worker.
 */
namespace Velmor.UI;

/// <summary>A piece that hangs from the hook.</summary>
public partial class UnitPresenter
{
    public virtual void OnDragBegin(Vector3 pivotPosition, float rodLength, float timeToSnap)
    {
        SetColliderEnabled(false);
        UnitDragged?.Invoke(this);
        SwitchNeighbours(false);
        PickUpAnimation(pivotPosition, rodLength, timeToSnap);
    }

    public virtual void OnDragEnd(Vector3 position, float timeToLand, bool loadingToUnit)
    {
        // Only the neighbours come back here; the piece itself waits for Landed.
        SwitchNeighbours(true);
        PutDownAnimation(position, timeToLand, loadingToUnit);
    }

    /// <summary>The pieces beside it must not catch the pointer while it swings over them.</summary>
    void SwitchNeighbours(bool enabled)
    {
        // Off reaches only pieces on the same hex, but on reaches every linked piece, so none is
        // missed if a unit changed hex during the drag.
        foreach (PlayerUnits units in GameController.factionUnits.Values)
            foreach (UnitPresenter piece in units.AllPieces)
                if (piece != this && piece.UnitLogic != null && (enabled || piece.UnitLogic.position == UnitLogic?.position)) piece.SetColliderEnabled(enabled);
    }

    public virtual void PickUpAnimation(Vector3 pivotPosition, float rodLength, float timeToSnap) { }

    public virtual void PutDownAnimation(Vector3 position, float timeToLand, bool loadingToUnit)
    {
        // Taken before the sequence below starts to change the height.
        heightOnDrop = Transform.Position.Y;
        // Workers keep this zero turn and land unrotated.
        Vector3 turn = default;
        if (UnitLogic!.UnitType != UnitType.Worker)
        {
            // Landed has not run yet, so hex is still the one known before this landing.
            Vector3 way = position - hex!.GetUnitPosition(UnitLogic);
            // A way of (1, 0) in X and Z gives 90 + 90 = 180. A way of (-1, -1) gives -135 + 90 =
            // -45, which is why the sum goes through Angles.Positive.
            turn.Y = Angles.Positive(MathF.Atan2(way.X, way.Z) * 180 / MathF.PI + 90);
            UnitLogic.rotation = turn.Y;
        }
        // An earlier sequence is ended first, so that two do not move the piece at once.
        moveSequence?.Complete();
        moveSequence = Tweens.Sequence(this)
            .Append(Transform.TweenPosition(position, timeToLand).Ease(EaseKind.ExpoIn))
            .Join(Transform.TweenRotation(turn, timeToLand).Ease(EaseKind.ExpoIn))
            .Done(() => Landed(loadingToUnit));
    }

    void Landed(bool loadingToUnit)
    {
        moveSequence = null;
        PlayMoveSound(UnitState.Standing);
        UpdateUnitState(UnitState.Standing);
        SetColliderEnabled(true);
        // Must come before UpdateTokenState, which is called on the new hex; a unit without a
        // position keeps the old one.
        if (UnitLogic!.position is { } place) hex = Hub.GetGameHexPresenter(place);
        actualDestination = null;
        DragAndDropPanel bar = Hub.dragAndDropPanel;
        // The bar returns only for the same unit as before, with something loaded and moves left.
        if (bar.PreviousUnitEqualsUnit(UnitLogic) && bar.AnythingLoaded() && UnitLogic.MovesLeft > 0)
        {
            bar.SetActive(true);
            if (UnitIsMech()) Moves?.UpdateWorkerButtons(UnitLogic);
        }
        hex?.UpdateTokenState(UnitLogic);
        // Raised before a loaded piece is hidden, so handlers still find it active.
        UnitDroped?.Invoke(this);
        if (loadingToUnit) SetActive(false);
        else MakeQuake();
    }

    public virtual GameHexPresenter GetPosition() => hex!;
    public virtual Vector3 GetDefaultPosition() => hex!.GetUnitPosition(UnitLogic!);

    /// <summary>A worker is pulled towards a mech that can still take it along.</summary>
    public virtual bool SnapsTo(SceneObject? other) =>
        UnitLogic is Worker && other?.GetInParents<UnitPresenter>() is { UnitLogic: Mech { MovesLeft: > 0 } } mech && mech.hex == hex;
}
