namespace Velmor.UI;

/// <summary>Something on the board that the hook can carry.</summary>
public interface IDraggableObject
{
    void OnDragBegin(Vector3 pivotPosition, float rodLength, float timeToSnap);
    void OnDragEnd(Vector3 position, float timeToLand, bool loadingToUnit);
    void PickUpAnimation(Vector3 pivotPosition, float rodLength, float timeToSnap);
    void PutDownAnimation(Vector3 position, float timeToLand, bool loadingToUnit);
    /// <summary>The hex it belongs to.</summary>
    GameHexPresenter GetPosition();
    /// <summary>Where it goes back to.</summary>
    Vector3 GetDefaultPosition();
    bool SnapsTo(SceneObject? other);
}
