/*
 * Shows one resource type on a hex and keeps a count of its own beside the rules.
 * UpdateTempResource writes that count and GetTemporaryResourceValue reads it back; neither
 * touches the logical hex. For dragging, the pile answers with its hex and its present place.
 */
namespace Velmor.BoardPresenter;

/// <summary>A pile of one resource on a hex.</summary>
public partial class ResourcePresenter : Component, ITooltipInfo, IDraggableObject, ISeismograph
{
    public delegate void OnResourceDown(ResourcePresenter resource);
    /// <summary>
    /// Static, so one handler serves all piles and learns from the argument which was pressed.
    /// </summary>
    public static event OnResourceDown? ResourceDown;

    /// <summary>
    /// Make does not set this, so it must be assigned before GetPosition is used.
    /// </summary>
    public GameHexPresenter hex = null!;
    public ResourceType resourceType;
    /// <summary>The count shown, which runs ahead of the rules while resources fly.</summary>
    public int temporaryResourceValue;
    public SceneObject? tempResource;

    public string InfoBasic() => "";
    public string InfoAdv() => "";
    /// <summary>
    /// Replaces the count and does not add to it: 3 followed by a call with 2 leaves 2.
    /// </summary>
    public void UpdateTempResource(int amount) => temporaryResourceValue = amount;
    public void UpdateTempResourceAfterMove(int amount) { }
    public int GetTemporaryResourceValue() => temporaryResourceValue;
    /// <summary>
    /// Null clears the model; the former one is only let go, not destroyed.
    /// </summary>
    public void SetTemporaryResource(SceneObject? model) => tempResource = model;
    public void SetFocus(bool hasFocus) { }
    public void ResourceOutlineActivation(bool on, int color) { }
    public void SetColliderEnabled(bool enabled) { }
    public void MoveResource(int amount, bool toField, Vector3 unitPosition, bool lastAnimation) { }
    public void ForceResourceModelToFinishMove() { }
    public void OnDragBegin(Vector3 pivotPosition, float rodLength, float timeToSnap) { }
    public void OnDragEnd(Vector3 position, float timeToLand, bool loadingToUnit) { }
    public void PickUpAnimation(Vector3 pivotPosition, float rodLength, float timeToSnap) { }
    public void PutDownAnimation(Vector3 position, float timeToLand, bool loadingToUnit) { }
    public GameHexPresenter GetPosition() => hex;
    /// <summary>
    /// Read at the call, so a pile that has been moved gives its new place.
    /// </summary>
    public Vector3 GetDefaultPosition() => Transform.Position;
    public bool SnapsTo(SceneObject? other) => false;
    public void OnQuakeDetected(Vector3 epicenter, float force, float radius) { }
}
