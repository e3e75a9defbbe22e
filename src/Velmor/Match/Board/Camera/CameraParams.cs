/*
 * Holds the zoom, swivel and pan limits of a camera controller, together with its zoom and rig
 * transforms. The copying constructor reads them from a controller, Between mixes the limits of
 * two states, and ApplyLimits writes limits back, so a flight can raise the share from 0 to 1 and
 * apply each mix.
 */
namespace Cellwork;

/// <summary>A state of the board camera to fly from or to.</summary>
public class CameraParams
{
    public float stickMinZoom, stickMaxZoom, swivelMinZoom, swivelMaxZoom;
    public float posXMin = -15, posXMax = 15, posYMin = -15, posYMax = 15;
    public float zoom = 0.5f;
    /// <summary>
    /// The copying constructor takes over the references, so these go on pointing at the
    /// controller's own transforms and follow their movement.
    /// </summary>
    public Transform? swivel, stick;

    public CameraParams() { }

    public CameraParams(CameraControler camera)
    {
        stickMinZoom = camera.stickMinZoom;
        stickMaxZoom = camera.stickMaxZoom;
        swivelMinZoom = camera.swivelMinZoom;
        swivelMaxZoom = camera.swivelMaxZoom;
        posXMin = camera.posXMin;
        posXMax = camera.posXMax;
        posYMin = camera.posYMin;
        posYMax = camera.posYMax;
        zoom = camera.zoom;
        swivel = camera.swivel;
        stick = camera.stick;
    }

    /// <summary>The limits on the way from one state to another.</summary>
    public static CameraParams Between(CameraParams a, CameraParams b, float share) => new()
    {
        stickMinZoom = float.Lerp(a.stickMinZoom, b.stickMinZoom, share),
        stickMaxZoom = float.Lerp(a.stickMaxZoom, b.stickMaxZoom, share),
        swivelMinZoom = float.Lerp(a.swivelMinZoom, b.swivelMinZoom, share),
        swivelMaxZoom = float.Lerp(a.swivelMaxZoom, b.swivelMaxZoom, share),
        posXMin = float.Lerp(a.posXMin, b.posXMin, share),
        posXMax = float.Lerp(a.posXMax, b.posXMax, share),
        posYMin = float.Lerp(a.posYMin, b.posYMin, share),
        posYMax = float.Lerp(a.posYMax, b.posYMax, share),
    };

    /// <summary>
    /// Leaves the controller's zoom and transforms alone. With posXMin going from -15 to -7, a
    /// share of 0.25 applies -13.
    /// </summary>
    public void ApplyLimits(CameraControler camera)
    {
        camera.stickMinZoom = stickMinZoom;
        camera.stickMaxZoom = stickMaxZoom;
        camera.swivelMinZoom = swivelMinZoom;
        camera.swivelMaxZoom = swivelMaxZoom;
        camera.posXMin = posXMin;
        camera.posXMax = posXMax;
        camera.posYMin = posYMin;
        camera.posYMax = posYMax;
    }
}
