namespace Velmor.BoardPresenter;

/// <summary>Resources between the pile and a unit, and what their landing does to the pieces around.</summary>
public partial class ResourcePresenter
{
    public float quakeRadius = 4, mass = 0.2f, forceAmortization = 50;
    /// <summary>How high the carried model hung when it was let go.</summary>
    public float heightOnDrop;
    /// <summary>The model that the hook carries.</summary>
    public SceneObject? tempResource;
    /// <summary>Models that fly between the pile and a unit.</summary>
    public readonly List<SceneObject> resourcesOnMove = [];

    public void SetTemporaryResource(SceneObject? model) => tempResource = model;

    /// <summary>Without what hangs from the hook, and what a unit is about to take along, though the rules still have both here.</summary>
    public int LyingOn(GameHex hex)
    {
        ExchangePanelPresenter? loads = (HumanInputHandler.Instance?.movePresenter as MovePresenter)?.exchangePanel;
        return hex.resources[resourceType] - (loads?.TakenFrom(hex, resourceType) ?? 0) - (tempResource == null ? 0 : 1);
    }

    /// <summary>One model stands for the whole amount.</summary>
    public void MoveResource(int amount, bool toField, Vector3 unitPosition, bool lastAnimation)
    {
        GameController hub = GameController.Instance;
        Vector3 pile = GetDefaultPosition();
        (Vector3 start, Vector3 end) = toField ? (unitPosition, pile) : (pile, unitPosition);
        if (!toField) UpdateTempResource(temporaryResourceValue - amount);

        SceneObject model = TakeModel(resourceType);
        Transform place = model.Transform;
        (place.Position, place.LocalScale) = (start, toField ? Vector3.Zero : Vector3.One);
        resourcesOnMove.Add(model);
        model.SetActive(true);
        float seconds = hub.resourcesMoveSpeed;
        Tweens.Sequence(model)
            .Append(place.TweenScale(toField ? 1 : 0, seconds).Ease(EaseKind.Linear))
            .Join(place.TweenPositionX(end.X, seconds).Ease(hub.unitsHorizontalEase))
            .Join(place.TweenPositionZ(end.Z, seconds).Ease(hub.unitsHorizontalEase))
            .Join(place.TweenPositionY(start.Y + hub.resourcesJumpHeight, seconds).Ease(hub.unitsVerticalEase))
            .Done(() =>
            {
                resourcesOnMove.Remove(model);
                model.SetActive(false);
                // A hex that waits for a payment to be shown is not redrawn below.
                if (toField) UpdateTempResource(temporaryResourceValue + Math.Abs(amount));
                if (lastAnimation) BoardReports.TellStepShown();
                if (toField) hub.gameBoardPresenter.UpdateStaticObjects();
            });
    }

    public void ForceResourceModelToFinishMove()
    {
        foreach (SceneObject model in resourcesOnMove.ToArray()) Tweens.Complete(model);
    }

    public void OnDragBegin(Vector3 pivotPosition, float rodLength, float timeToSnap)
    {
        PlayPickUpSound(resourceType);
        PickUpAnimation(pivotPosition, rodLength, timeToSnap);
    }

    public void PickUpAnimation(Vector3 pivotPosition, float rodLength, float timeToSnap)
    {
        if (tempResource != null) tempResource.Transform.Position = GetDefaultPosition();
        UpdateTempResource(temporaryResourceValue - 1);
    }

    public void OnDragEnd(Vector3 position, float timeToLand, bool loadingToUnit)
    {
        if (tempResource == null) Log.Warning("Temp resource not found!");
        else PutDownAnimation(position, timeToLand, loadingToUnit);
    }

    public void PutDownAnimation(Vector3 position, float timeToLand, bool loadingToUnit)
    {
        SceneObject model = tempResource!;
        tempResource = null;
        heightOnDrop = model.Transform.Position.Y;
        Tweens.Sequence(model)
            .Append(model.Transform.TweenPosition(position, timeToLand).Ease(EaseKind.ExpoIn))
            .Join(model.Transform.TweenRotation(default, timeToLand).Ease(EaseKind.ExpoIn))
            .Done(() =>
            {
                model.SetActive(false);
                PlayPutDownSound(resourceType);
                if (loadingToUnit) return;
                // A pile that was redrawn meanwhile counts it already.
                UpdateTempResource(Math.Min(temporaryResourceValue + 1, LyingOn(hex.GetGameHexLogic())));
                Quake();
            });
    }

    /// <summary>The hex it lies on.</summary>
    public GameHexPresenter GetPosition() => hex;

    /// <summary>Where the pile rests, also while it hops.</summary>
    public Vector3 GetDefaultPosition() => hex.GetResourcePosition(resourceType);

    /// <summary>A unit of the same hex that can still carry it away.</summary>
    public bool SnapsTo(SceneObject? other) =>
        other.Alive() is { Layer: Layer.Units } piece && piece.GetInParents<UnitPresenter>() is { UnitLogic: { } unit } presenter
        && unit.MovesLeft != 0 && presenter.hex == hex;

    void Quake()
    {
        Seismograph.Quake(GetDefaultPosition() with { Y = 0 }, quakeRadius, mass, heightOnDrop,
            near => near.Object.Name == Object.Name ? null : near.Receiver.Get<ISeismograph>());
        heightOnDrop = 0;
    }

    public void OnQuakeDetected(Vector3 epicenter, float force, float radius)
    {
        float nearness = Seismograph.StrengthAt(GetDefaultPosition(), epicenter, radius);
        if (nearness < 0) return;
        SetColliderEnabled(false);
        Seismograph.Hop(Transform, nearness, force, mass * forceAmortization).Done(() => SetColliderEnabled(true));
    }
}
