namespace Cellwork;

/// <summary>The board camera on its arm: pan, zoom, turn and tilt.</summary>
public partial class CameraControler : Component
{
    static CameraControler? instance;
    public static CameraControler Instance => instance.Alive()!;

    public static bool CameraMovementBlocked, CameraDragMovementBlocked, BlockEverything;

    static CameraControler() => App.Resetting += () => CameraMovementBlocked = CameraDragMovementBlocked = BlockEverything = false;

    /// <summary>The camera drives the rig of the board.</summary>
    public bool isGame = true;
    public float zoom = 0.5f;
    public float stickMinZoom, stickMaxZoom, swivelMinZoom, swivelMaxZoom;
    public float posXMin = -15, posXMax = 15, posYMin = -15, posYMax = 15;
    public float focalSizeClose = 2, focalSizeFar = 0.05f;
    public Transform swivel = null!, stick = null!;
    public BattlefieldsLayer? battlefieldLayer;
    public PlayerStatsPresenter? statsPresenter;
    public SceneObject? endTurnHint, endTurnShade;
    public bool rotationKeyUsed;

    protected override void OnCreated() => instance = this;

    /// <summary>Where the camera stands: x, zoom, z.</summary>
    public Vector3 Serialize() => default;
    public void Load(Vector3 state) { }
    public void ShakeCamera(float power) { }
    public void SmoothRotationReturn() { }
}
