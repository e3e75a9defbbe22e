namespace Cellwork;

/// <summary>Turns round the board. Let go, the view comes to rest at the nearest fixed angle.</summary>
public partial class CameraControler
{
    /// <summary>Degrees per pixel, and per frame of a key.</summary>
    public float rotationSpeed = 0.25f, rotationSpeedKeyboard = 1.5f;
    public float rotationAnimDuration = 0.4f;
    /// <summary>What is left of the way to the fixed angle; it ends at 0.</summary>
    public Curve rotationAnimCurve = new((0, 1), (0.25f, 0.55f), (0.6f, 0.12f), (1, 0));
    public double rotationSnapStart;
    public bool rotationKeyUsed;
    public bool isRotationUpdate = true;

    /// <summary>Yaw (Y) and tilt (Z) as they are shown.</summary>
    Vector3 rotation;
    Vector3 pressRotation, snapFrom;
    Vector2 mouseReference;
    bool turnsByPointer, turnsByKey, snaps;

    /// <summary>The player chose that the tilt stays where it was turned to.</summary>
    static bool TiltIsFree => PlatformManager.IsStandalone && OptionsManager.IsOn(OptionsManager.PREFS_KEY_CAMERA_ROTATION);

    static bool CanBeTurned => !holders.ContainsValue(false);

    float TiltOfZoom => -float.Lerp(swivelMinZoom, swivelMaxZoom, Math.Clamp(zoom, 0, 1));

    public float Yaw => rotation.Y;

    /// <summary>How the view is turned where the zoom asks for this tilt.</summary>
    public Quaternion RotationWith(float tilt) => Angles.Euler(0, rotation.Y, TiltIsFree && rotation.Z != 0 ? rotation.Z : -tilt);

    void Turn(float yaw, float tilt)
    {
        rotation = new(0, yaw, tilt);
        swivel.LocalRotation = Angles.Euler(rotation);
    }

    void UpdateRotation()
    {
        if (rotation.Z == 0) Turn(rotation.Y, TiltOfZoom);   // a free tilt begins somewhere, too
        TurnByPointer();
        TurnByKeys();
        Snap();
    }

    void TurnByPointer()
    {
        if (Input.ButtonDown(1) && mouseHitTestNoUI && !turnsByKey && CanBeTurned)
        {
            turnsByPointer = true;
            mouseReference = Input.Pointer;
            pressRotation = rotation;
            snaps = false;
        }
        if (!turnsByPointer) return;
        Vector2 way = (Input.Pointer - mouseReference) * rotationSpeed;
        Turn(pressRotation.Y + way.X, Math.Clamp(pressRotation.Z + way.Y, -swivelMaxZoom, -swivelMinZoom));
        if (Input.Button(1)) return;
        turnsByPointer = false;
        SmoothRotationReturn();
    }

    void TurnByKeys()
    {
        float way = turnsByPointer || !CanBeTurned ? 0 : KeyTurn;
        if (way != 0)
        {
            (turnsByKey, snaps) = (true, false);
            Turn(rotation.Y + way * rotationSpeedKeyboard * FramesPassed, rotation.Z);
        }
        else if (turnsByKey)
        {
            turnsByKey = false;
            rotationKeyUsed = true;
            SmoothRotationReturn();
        }
    }

    public void SmoothRotationReturn()
    {
        float a = rotation.Y % 360;
        a = a < -180 ? a + 360 : a > 180 ? a - 360 : a;
        rotation.Y = a;
        (float yaw, float terrain, float encounter)? view = a switch
        {
            > -30 and < 30 => (0, -150, 0),
            >= 30 and < 75 => (60, -90, -60),
            >= 75 and < 105 => (90, -90, -60),
            >= 105 and < 150 => (120, -30, 240),
            > 150 => (180, -330, 180),
            < -150 => (-180, -330, 180),
            < -105 => (-120, -270, 120),
            < -60 => (-90, -210, 60),
            < -30 => (-60, -210, 60),
            _ => null,
        };
        if (view is { } next) (fixedRotationPos, RotationAdjustment.X, encounterRotationAdjustment.Z) = next;
        TurnPlaces();
        snapFrom = rotation;
        rotationSnapStart = Clock.Time;
        snaps = true;
    }

    void Snap()
    {
        if (!snaps) return;
        float share = (float)((Clock.Time - rotationSnapStart) / rotationAnimDuration), left = share >= 1 ? 0 : rotationAnimCurve.At(share);
        float tilt = TiltIsFree ? rotation.Z : TiltOfZoom + left * (snapFrom.Z - TiltOfZoom);
        Turn(fixedRotationPos + left * (snapFrom.Y - fixedRotationPos), tilt);
        if (share < 1) return;
        snaps = rotationKeyUsed = false;
        if (isRotationUpdate) UpdateObjectRotationToCamera();
    }
}
