namespace Cellwork;

/// <summary>Turns the things on the board to whoever looks at it.</summary>
public partial class CameraControler
{
    /// <summary>The snapped yaw in degrees.</summary>
    public float fixedRotationPos;
    public Vector3 RotationAdjustment = new(-150, 90, -90), encounterRotationAdjustment;
    public SceneObject? gameBoard, popTrack, powerTrack, trumpTrack, factionLogos;

    public void UpdateObjectRotationToCamera() { }
    public void RotateFactionLogos() { }
    public void RotateTracksToCamera() { }
}
