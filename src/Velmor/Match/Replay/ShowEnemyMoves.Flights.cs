namespace Velmor.UI;

/// <summary>Flies the camera to what is shown next.</summary>
public partial class ShowEnemyMoves
{
    public float zoomBaseHeight = 0.23f, zoomBaseTopFactionsHeight = 0.38f;
    public float cameraAnimationTime = 1;

    public void AnimateCamToHex(Vector2 hex) { }
    public void AnimateCamToShowAllHexes(Vector2 camPosition, float camHeight) { }
    public void AnimateCamToBase(Faction actualFaction) { }
    public Vector3 GetBaseResourcePosition(Faction actualFaction, float yValue) => default;
}
