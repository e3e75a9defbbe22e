namespace Velmor.UI;

/// <summary>A piece that hangs from the hook.</summary>
public partial class UnitPresenter
{
    public virtual void OnDragBegin(Vector3 pivotPosition, float rodLength, float timeToSnap) { }
    public virtual void OnDragEnd(Vector3 position, float timeToLand, bool loadingToUnit) { }
    public virtual void PickUpAnimation(Vector3 pivotPosition, float rodLength, float timeToSnap) { }
    public virtual void PutDownAnimation(Vector3 position, float timeToLand, bool loadingToUnit) { }
    public virtual GameHexPresenter GetPosition() => hex!;
    public virtual Vector3 GetDefaultPosition() => Transform.Position;
    public virtual bool SnapsTo(SceneObject? other) => false;
}
