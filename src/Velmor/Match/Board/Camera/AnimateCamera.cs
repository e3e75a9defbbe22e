/*
 * Moves the camera rig along a curve from its current view to a target and notices when the player
 * steps in. AnimateCam records both ends, and OnFrame then advances the flight by clock time and
 * reports its end through BoardReports. Each frame compares the view with lastView, which Fly
 * renews after its own moves, so a difference means that something else moved the camera.
 */
namespace Velmor.UI;

/// <summary>Flies the board camera from where it is to a point and a height.</summary>
public class AnimateCamera : Component
{
    static AnimateCamera? instance;
    public static AnimateCamera Instance => instance.Alive()!;

    public HexesAmountZoom hexesZooms = HexesAmountZoom.ForTheBoard, basesZooms = new();
    public Curve camAnimationCurve = new((0, 0), (0.15f, 0.06f), (0.5f, 0.5f), (0.85f, 0.94f), (1, 1));
    /// <summary>A flight is on.</summary>
    public bool camAnim;

    /// <summary>
    /// The names follow the board, not the world: camY holds the world's Z, and camZ holds the
    /// zoom.
    /// </summary>
    float camXfrom, camXto, camYfrom, camYto, camZfrom, camZto, camAnimLength;
    double camAnimStartTime;
    CameraParams camParamsFrom = new(), camParamsTo = new();
    /// <summary>Where the last frame left the camera; elsewhere, the player has taken it.</summary>
    (Vector3 Stand, float Yaw)? lastView;
    bool takenByPlayer;
    /// <summary>
    /// Makes the time since the last touch infinite, so the view does not count as held before the
    /// player first moves it.
    /// </summary>
    double lastTaken = double.NegativeInfinity;

    static CameraControler Rig => CameraControler.Instance;
    static (Vector3 Stand, float Yaw) View => (Rig.Serialize(), Rig.Yaw);

    /// <summary>The player moved or turned the view a moment ago and is still looking.</summary>
    public bool IsHeldByPlayer => Clock.RealTime - lastTaken < 6;

    /// <summary>The view is still that of the last flight.</summary>
    public bool IsWhereItFlew => !takenByPlayer;

    protected override void OnCreated() => instance = this;

    /// <summary>
    /// Starts from wherever the camera is now, so a call during a flight bends it towards the new
    /// target. Control goes back to the flight even if the player had taken it.
    /// </summary>
    public void AnimateCam(float camXto, float camYto, float camZto, CameraParams camParamsTo, float camAnimLength)
    {
        Vector3 pivot = Rig.swivel.Position;
        camXfrom = pivot.X;
        camYfrom = pivot.Z;
        camZfrom = Rig.zoom;
        camParamsFrom = new(Rig);
        this.camXto = camXto;
        this.camYto = camYto;
        this.camZto = camZto;
        this.camParamsTo = camParamsTo;
        this.camAnimLength = camAnimLength;
        camAnimStartTime = Clock.Time;
        camAnim = true;
        takenByPlayer = false;
        lastView = View;
    }

    /// <summary>
    /// The flight stops where it is, and FlightEnded is not raised.
    /// </summary>
    public void StopAnimating() => camAnim = false;

    protected override void OnFrame()
    {
        if (Rig == null) return;
        // Done even without a flight, so that IsHeldByPlayer and IsWhereItFlew stay current
        // between flights.
        NoticePlayer();
        if (!camAnim) return;
        // A length of 2 seconds gives 0.5 after one second. A length of zero gives 2, which counts
        // as over, so the camera reaches its target in this frame without a division by zero.
        float share = camAnimLength > 0 ? (float)((Clock.Time - camAnimStartTime) / camAnimLength) : 2;
        bool over = share > 1;
        Fly(over ? 1 : Math.Clamp(camAnimationCurve.At(share), 0, 1));
        if (!over) return;
        camAnim = false;
        BoardReports.TellFlightEnded();
    }

    void NoticePlayer()
    {
        (Vector3 Stand, float Yaw) view = View;
        if (lastView is { } last)
        {
            bool isMoved = Vector3.Distance(view.Stand, last.Stand) > 0.001f;
            takenByPlayer |= isMoved;   // while the view is only turned, the flight goes on
            if (isMoved || view.Yaw != last.Yaw) lastTaken = Clock.RealTime;
        }
        lastView = view;
    }

    void Fly(float share)
    {
        // Once the player has moved the view, position and zoom are left alone, but the limits
        // still go on to those of the target.
        if (!takenByPlayer)
        {
            Rig.swivel.Position = new(float.Lerp(camXfrom, camXto, share), 0, float.Lerp(camYfrom, camYto, share));
            Rig.zoom = float.Lerp(camZfrom, camZto, share);
        }
        CameraParams.Between(camParamsFrom, camParamsTo, share).ApplyLimits(Rig);
        lastView = View;
    }

    /// <summary>Places the camera at once.</summary>
    public void SetCamera(Vector3 position, float posXMin, float posXMax, float posYMin, float posYMax, float zoom,
        float stickMinZoom, float stickMaxZoom, float swivelMinZoom, float swivelMaxZoom, float focalSizeFar)
    {
        Rig.swivel.Position = position with { Y = 0 };
        Rig.posXMin = posXMin;
        Rig.posXMax = posXMax;
        Rig.posYMin = posYMin;
        Rig.posYMax = posYMax;
        Rig.zoom = zoom;
        Rig.stickMinZoom = stickMinZoom;
        Rig.stickMaxZoom = stickMaxZoom;
        Rig.swivelMinZoom = swivelMinZoom;
        Rig.swivelMaxZoom = swivelMaxZoom;
        Rig.focalSizeFar = focalSizeFar;
    }

    /// <summary>
    /// Needs at least one point, since the sum is divided by their count.
    /// </summary>
    public Vector3 CalculateCenterOfHexes(ICollection<Vector3> points) => points.Aggregate(Vector3.Zero, (sum, point) => sum + point) / points.Count;

    /// <summary>How far away the camera has to be to show all of them.</summary>
    public float CalculateZoomToShowGivenHexes(ICollection<GameHex> hexes)
    {
        // Spans are differences, not counts: columns 2 to 5 give 3, and a single hex gives 0. The
        // larger span picks the table, with height winning a tie, and serves as its index. An
        // empty collection makes Max throw.
        int width = hexes.Max(hex => hex.posX) - hexes.Min(hex => hex.posX);
        int height = hexes.Max(hex => hex.posY) - hexes.Min(hex => hex.posY);
        return height >= width ? hexesZooms.zoomDependentOnHexAmountHeight[height].zoom : hexesZooms.zoomDependentOnHexAmountWidth[width].zoom;
    }
}
