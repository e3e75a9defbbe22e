namespace Cellwork;

/// <summary>A state of the board camera to fly from or to.</summary>
public class CameraParams
{
    public float stickMinZoom, stickMaxZoom, swivelMinZoom, swivelMaxZoom;
    public float posXMin = -15, posXMax = 15, posYMin = -15, posYMax = 15;
    public float zoom = 0.5f;
    public Transform? swivel, stick;

    public CameraParams() { }

    public CameraParams(CameraControler camera) { }
}
