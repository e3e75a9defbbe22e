/*
 * Joins a unit of the rules to its piece and holds what dragging, walking and loading share: unit,
 * hex, state and load. SetLogicUnit and SetHex only store their argument and do not touch each
 * other's field, so a caller must set both before asking for the piece's default position.
 */
namespace Velmor.UI;

/// <summary>
/// Standing comes first and so is the default state of a new piece.
/// </summary>
public enum UnitState { Standing, PreparingToMove, Moving, MovingToMech, MovingFromMech, Retreating }

/// <summary>The piece of one unit.</summary>
public partial class UnitPresenter : Component, IDraggableObject, ISeismograph, ITooltipInfo
{
    public delegate void UnitStatusChange(UnitState unitState, UnitPresenter unitPresenter);
    public delegate void UnitEvent(UnitPresenter unitPresenter);
    public delegate void MoveStarted(UnitPresenter unitPresenter, UnitState unitState);
    public delegate void MoveStopped(UnitPresenter unitPresenter, bool toOwnerPosition);
    /// <summary>
    /// The events are static: a handler hears of all pieces, tells them apart by the presenter
    /// passed in, and stays attached until it is removed.
    /// </summary>
    public static event UnitStatusChange? UnitStatusChanged;
    public static event UnitEvent? UnitGetLoaded;
    public static event MoveStarted? MoveStart;
    public static event MoveStopped? MoveStop;
    public static event UnitEvent? UnitDragged;
    public static event UnitEvent? UnitDroped;

    /// <summary>
    /// Null until linked; SwitchNeighbours passes over such pieces.
    /// </summary>
    public Unit? UnitLogic;
    public GameHexPresenter? hex;
    /// <summary>
    /// CharacterFactionColor leaves this object unpainted.
    /// </summary>
    public SceneObject? coasterObject;
    public UnitState actualState;
    public readonly List<Unit> loadedUnits = [];

    public string InfoBasic() => "";
    public string InfoAdv() => "";
    public virtual void OnQuakeDetected(Vector3 epicenter, float force, float radius) { }

    public void SetLogicUnit(Unit unit) => UnitLogic = unit;
    public void SetHex(GameHexPresenter? hex) => this.hex = hex;
    public void SetActive(bool active) => Object.SetActive(active);
    public void SetColliderEnabled(bool enabled) { }
    public void SetFocus(bool hasFocus, int color = 0) { }
    public void OutlineActivation(bool on, int color, bool force) { }
    public void ForceToHideMovesHighlight() { }
    public void ShowDistanceRange() { }
    public void UnitSpawnAnimation(bool enemyAction, bool lastSpawn) { }
    public void ReadRotationFromLogicUnit() { }
    public void SetSkin(int index) { }
    public void SetMesh(int index) { }
    public void UnloadAllResourcesAnimation() { }
    public void UpdateMass() { }
    public void Clear() { }
}
