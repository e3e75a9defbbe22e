namespace Cellwork;

/// <summary>
/// The board camera on its rig. The swivel is the point that it looks at and turns about, the stick its distance from there.
/// </summary>
public partial class CameraControler : Component
{
    static CameraControler? instance;
    public static CameraControler Instance => instance.Alive()!;

    public static bool CameraDragMovementBlocked, BlockEverything;
    /// <summary>Who has taken the camera from the player, and whether it can still be turned.</summary>
    static readonly Dictionary<object, bool> holders = [];

    /// <summary>The player cannot move the camera. Who sets it directly is one more of its holders.</summary>
    public static bool CameraMovementBlocked
    {
        get => holders.Count > 0;
        set
        {
            if (value) holders[typeof(CameraControler)] = false;
            else holders.Remove(typeof(CameraControler));
        }
    }

    /// <summary>The board scrolls at the edge of any window while a piece is dragged.</summary>
    public static bool EdgeScrolling;

    static CameraControler() => App.Resetting += () =>
    {
        holders.Clear();
        CameraDragMovementBlocked = BlockEverything = EdgeScrolling = false;
    };

    /// <summary>The camera drives the rig of the board.</summary>
    public bool isGame = true;
    /// <summary>0 is the nearest, 1 the farthest.</summary>
    public float zoom = 0.5f;
    /// <summary>The distance and the tilt at both ends of the zoom.</summary>
    public float stickMinZoom = 9, stickMaxZoom = 50, swivelMinZoom = 33.73f, swivelMaxZoom = 90;
    public float posXMin = -15, posXMax = 15, posYMin = -15, posYMax = 15;
    public float focalSizeFar = 0.05f;
    public Transform swivel = null!, stick = null!;
    public BattlefieldsLayer? battlefieldLayer;

    Camera lens = null!;

    protected override void OnCreated()
    {
        instance = this;
        holders.Clear();
        BlockEverything = false;
        lens = Object.Get<Camera>()!;
        if (!isGame) return;
        stick = Transform.Parent!;
        swivel = stick.Parent!;
    }

    protected override void OnFirstRun()
    {
        posXMin = -15;
        posXMax = 15;
        posYMin = -15;
        posYMax = 15;
        CameraMovementBlocked = false;
        fixedRotationPos = 0;
        RotateTracksToCamera();
        RotateFactionLogos();
    }

    protected override void OnLateFrame()
    {
        mouseHitTestNoUI = MouseHitTestUI();
        if (Scenes.Active.Name.Contains("showroom")) return;
        if (PlatformManager.IsStandalone) UpdateTooltip();
        if (BlockEverything) return;
        if (Input.ButtonDown(0)) mouseLastDownOnMap = mouseHitTestNoUI;
        if (isGame && PlatformManager.IsMobile) ExplainHeldToken();
        if (isGame)
        {
            UpdatePosition();
            if (PlatformManager.IsStandalone) UpdateRotation();
            HandleClick();
        }
        if (PlatformManager.IsStandalone) UpdateHover();
        battlefieldLayer?.UpdateLayer();
    }

    /// <summary>Takes the camera's control from the player, until each of its holders has let go.</summary>
    /// <param name="canBeTurned">the player may look from another side all the same</param>
    public void Hold(object owner, bool canBeTurned = false) => holders[owner] = canBeTurned;
    public void Release(object owner) => holders.Remove(owner);

    /// <summary>Where the camera stands: x, zoom, z.</summary>
    public Vector3 Serialize() => new(swivel.Position.X, zoom, swivel.Position.Z);

    public void Load(Vector3 state)
    {
        zoom = state.Y;
        swivel.Position = new(state.X, 0, state.Z);
    }

    public void ShakeCamera(float power)
    {
        Tweens.Complete(nameof(ShakeCamera));   // a shake ends at the angles with which it began
        Transform.TweenShake(new(power, 0, power), 0.5f, vibrations: 20).Id(nameof(ShakeCamera));
    }

    /// <summary>Steps that are told per frame hold for this many frames a second, however fast the machine draws. The pause does not stop them.</summary>
    static float FramesPassed => Math.Min(Clock.UnscaledDeltaTime * 60, 6);
}
