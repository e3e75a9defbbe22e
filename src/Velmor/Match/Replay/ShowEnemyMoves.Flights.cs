namespace Velmor.UI;

/// <summary>Flies the camera to what is shown next.</summary>
public partial class ShowEnemyMoves
{
    public float zoomBaseHeight = 0.23f, zoomBaseTopFactionsHeight = 0.38f;
    public float cameraAnimationTime = 1;
    const float LowestTilt = 33.73f, SteepestTilt = 66;

    public void AnimateCamToHex(Vector2 hex) => Fly(hex, zoomBaseHeight);
    public void AnimateCamToShowAllHexes(Vector2 camPosition, float camHeight) => Fly(camPosition, camHeight);

    public void AnimateCamToBase(Faction actualFaction)
    {
        animationInProgress = true;
        if (BaseOf(actualFaction) is not { } home) return;
        Fly(home.baseHex, actualFaction is Faction.Rovuzu or Faction.Dovida ? zoomBaseTopFactionsHeight : zoomBaseHeight);
    }

    /// <summary>Where the markers of what a faction gains and pays appear.</summary>
    public Vector3 GetBaseResourcePosition(Faction actualFaction, float yValue) =>
        BaseOf(actualFaction)?.resourceImagePosition is { } point ? new(point.X, yValue, point.Y) : default;

    BasePositions? BaseOf(Faction faction) => (int)faction >= 0 && (int)faction < basePositions.Length ? basePositions[(int)faction] : null;

    void Fly(Vector2 point, float zoom)
    {
        animationInProgress = true;
        if (isReplaying && IsCameraAt(point, zoom))
        {
            EndStep();
            return;
        }
        var limits = new CameraParams { stickMinZoom = 9, stickMaxZoom = 50, swivelMinZoom = LowestTilt, swivelMaxZoom = 90 };
        // From right above, summaries would cover what is about to be shown.
        if (float.Lerp(LowestTilt, 90, zoom) > SteepestTilt) limits.swivelMaxZoom = LowestTilt + (SteepestTilt - LowestTilt) / zoom;
        AnimateCamera.Instance.AnimateCam(point.X, point.Y, zoom, limits, cameraAnimationTime);
    }

    /// <summary>Several steps in a row often happen at one place. Nobody wants to wait for a flight that goes nowhere.</summary>
    static bool IsCameraAt(Vector2 point, float zoom)
    {
        const float Near = 0.3f, NearZoom = 0.02f;
        CameraControler camera = CameraControler.Instance;
        Vector3 pivot = camera.swivel.Position;
        return !AnimateCamera.Instance.camAnim && Vector2.Distance(new(pivot.X, pivot.Z), point) < Near && Math.Abs(camera.zoom - zoom) < NearZoom;
    }
}
