/*
 * Ties a unit of the rules to its piece on the board: the hex it is shown on, its state, its
 * heading and its tooltip terms. SetLogicUnit and SetHex connect the piece; the walking code then
 * changes hex and actualState step by step and reports through static events that all pieces
 * share. Clear stops a walk and forgets the place, but keeps UnitLogic.
 */
namespace Velmor.UI;

public enum UnitState { Standing, PreparingToMove, Moving, MovingToMech, MovingFromMech, Retreating }

/// <summary>The piece of one unit.</summary>
public partial class UnitPresenter : Component, IDraggableObject, ISeismograph, ITooltipInfo
{
    public delegate void UnitStatusChange(UnitState unitState, UnitPresenter unitPresenter);
    public delegate void UnitEvent(UnitPresenter unitPresenter);
    public delegate void MoveStarted(UnitPresenter unitPresenter, UnitState unitState);
    public delegate void MoveStopped(UnitPresenter unitPresenter, bool toOwnerPosition);
    public static event UnitStatusChange? UnitStatusChanged;
    /// <summary>The piece was clicked with Control held.</summary>
    public static event UnitEvent? UnitGetLoaded;
    public static event MoveStarted? MoveStart;
    public static event MoveStopped? MoveStop;
    public static event UnitEvent? UnitDragged;
    public static event UnitEvent? UnitDroped;

    /// <summary>
    /// The events are static, so without this their subscribers would outlive a reset.
    /// </summary>
    static UnitPresenter() => App.Resetting += () =>
    {
        UnitStatusChanged = null;
        UnitGetLoaded = UnitDragged = UnitDroped = null;
        (MoveStart, MoveStop) = (null, null);
    };

    public Unit? UnitLogic;
    /// <summary>
    /// Where the piece is shown, which lags behind UnitLogic.position on a walk: the rules move
    /// first, and this changes as each step ends.
    /// </summary>
    public GameHexPresenter? hex;
    public SceneObject? coasterObject;
    /// <summary>
    /// UpdateUnitState sets this and raises UnitStatusChanged; Clear writes it directly, so nobody
    /// is told.
    /// </summary>
    public UnitState actualState;
    /// <summary>What a mech carries, in the order of loading.</summary>
    public readonly List<Unit> loadedUnits = [];

    Collider? unitCollider;

    static GameController Hub => GameController.Instance;
    static GameManager Match => GameController.GameManager;
    /// <summary>
    /// Null without an input handler, or when its presenter is of another kind.
    /// </summary>
    static MovePresenter? Moves => HumanInputHandler.Instance?.movePresenter as MovePresenter;

    /// <summary>
    /// A worker gives "UnitWorker", so its owner's advanced term is "UnitWorkerFriendAdv". Callers
    /// check UnitLogic for null first.
    /// </summary>
    string Kind => $"Unit{UnitLogic!.UnitType}";
    public string InfoBasic() => UnitLogic == null ? "" : $"{Kind}{UnitLogic.Owner.matFaction.faction}Basic";
    public string InfoAdv() => UnitLogic == null ? "" : $"{Kind}{(UnitLogic.Owner == GameController.PlayerShown ? "Friend" : "Enemy")}Adv";

    public void SetLogicUnit(Unit unit)
    {
        UnitLogic = unit;
        UpdateMass();
    }

    public void SetHex(GameHexPresenter? hex) => this.hex = hex;
    public void SetActive(bool active) => Object.SetActive(active);

    public void SetColliderEnabled(bool enabled)
    {
        unitCollider ??= Object.GetInChildren<Collider>();
        if (unitCollider != null) unitCollider.Enabled = enabled;
    }

    protected override void OnEnabled()
    {
        // FaceCamera passes over hidden pieces, so a worker catches up with the view here.
        if (UnitLogic is Worker) ReadRotationFromLogicUnit();
        // Only a piece that hangs above DroppingAbove while the game is still loading goes on to
        // the spawn animation.
        if (GameController.Instance is not { GameIsLoaded: false } || Transform.Position.Y <= DroppingAbove) return;
        // Characters, workers on a mech and pieces without a unit stop here, as do all pieces in
        // somebody else's turn when enemy actions are shown.
        if (UnitLogic is not Mech and not Worker { OnMech: false } || !IsLocalTurn && Match.showEnemyActions) return;
        UnitSpawnAnimation(false, false);
        UnitLogic.spawnAnimation = true;
    }

    static bool IsLocalTurn => Match.IsMultiplayer ? Match.PlayerCurrent == Match.PlayerOwner : Match.PlayerCurrent is { IsHuman: true };

    /// <summary>Workers look at whoever looks at the board, the others where they went.</summary>
    float Heading => UnitLogic is Worker ? CameraControler.Instance.LandscapeTurn : UnitLogic!.rotation;

    public void ReadRotationFromLogicUnit() => Transform.EulerAngles = Transform.EulerAngles with { Y = Heading };

    /// <summary>Puts on the hex what the unit carried.</summary>
    public void UnloadAllResourcesAnimation()
    {
        // The rules may be ahead of the piece; unless both agree on the hex, the resources would
        // appear on the wrong one.
        if (UnitLogic?.position is not { } place || hex?.GetGameHexLogic() != place) return;
        foreach (ResourceType type in new[] { ResourceType.food, ResourceType.oil, ResourceType.metal, ResourceType.wood })
            if (UnitLogic.resources[type] > 0) hex.ShowResourceAnimAfterMove(type, Transform.Position, UnitLogic.resources[type]);
    }

    /// <summary>Forgets the match that is being replaced.</summary>
    public void Clear()
    {
        // Killed, not completed: completing would run FinishStep, with its sound, its change of
        // hex and MoveStop.
        moveSequence?.Kill();
        moveSequence = null;
        ForgetPath();
        moveToPosition = default;
        actualDestination = null;
        hex = null;
        actualState = UnitState.Standing;
        if (PlatformManager.IsStandalone) Transform.Rotation = Quaternion.Identity;
        if (UnitLogic == null) return;
        UnitLogic.DecreaseMoveAnimationAmount();
        UnitLogic.spawnAnimation = false;
    }
}
