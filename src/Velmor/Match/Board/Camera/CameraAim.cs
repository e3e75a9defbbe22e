namespace Velmor.UI;

/// <summary>
/// Where the board camera has to stand to show places on the board: all of them well in view, beside the panels, and the
/// rest of the picture filled with board, not with table.
/// </summary>
public static class CameraAim
{
    /// <summary>Distance and tilt of the flights at both ends of the zoom. From right above, summaries would cover what is about to be shown.</summary>
    public const float Nearest = 9, Farthest = 50, LowestTilt = 33.73f, SteepestTilt = 66;

    /// <summary>From the middle of a hex to its rim; what stands on it is as high.</summary>
    const float PlaceRadius = 1.5f;
    /// <summary>From farther away it is enough to see the middle of a place.</summary>
    const float WellInView = 0.55f, Overview = 0.9f, MiddleOfPlace = 0.7f;
    /// <summary>Shares of the picture: its edges, and the room that a flight leaves beyond them, so that the next place near by needs none.</summary>
    const float Edge = 0.02f, Comfort = 0.03f;
    /// <summary>By which one looks for a stand that shows enough.</summary>
    const float ZoomStep = 0.04f;
    /// <summary>What the banner takes at the top, or a lesson's sheet, and a sign over a battlefield.</summary>
    static float Banner
    {
        get
        {
            const float Sign = 0.14f;
            return Math.Max(PlatformManager.IsMobile ? 0.15f : 0.11f, GameController.Instance.covered().Top) + (BattlefieldsHaveSigns ? Sign : 0);
        }
    }

    /// <summary>What the armies on the battle frame and the shade behind them take at either side.</summary>
    const float Army = 0.24f;

    static bool BattlefieldsHaveSigns => GameController.Instance.Combat.battlefieldLayer.Object.ActiveInHierarchy;

    public static float TiltAt(float zoom) => Math.Min(float.Lerp(LowestTilt, 90, zoom), SteepestTilt);

    /// <summary>The stand (x, zoom, z) from which all places are well in view, near the middle of the board and near the ground.</summary>
    /// <param name="zoom">the least; it grows when the places lie far apart</param>
    /// <param name="forOwnTurn">for later, when a person acts there and the mat covers the foot of the picture</param>
    public static Vector3 At(IReadOnlyCollection<Vector2> places, float zoom, bool forOwnTurn = false) =>
        Find(places, zoom, Overview, forOwnTurn) ?? new ClearView(Overview, 0).MiddleOfTheBoard with { Y = Overview };

    /// <summary>The same view, moved and raised only as far as these places need. None when it shows them all.</summary>
    public static Vector3? WithRoomFor(IReadOnlyCollection<Vector2> places, Vector3 stand)
    {
        if (stand.Y > Overview || AreInView(places, stand)) return null;
        for (float height = stand.Y; height <= Overview; height += ZoomStep)
            if (new ClearView(height, Comfort).PivotFor(places, stand with { Y = 0 }) is { } pivot) return pivot with { Y = height };
        return At(places, stand.Y);
    }

    /// <summary>None when the places cannot be seen together from this height.</summary>
    public static Vector3? Find(IReadOnlyCollection<Vector2> places, float zoom, float highest, bool forOwnTurn = false)
    {
        // A step back is better than much table.
        const float CostOfZoom = 35;
        Vector3 middle = new ClearView(Overview, 0).MiddleOfTheBoard;
        (float Cost, Vector3? Stand) best = (float.MaxValue, null);
        for (float height = zoom; height <= highest && (height - zoom) * CostOfZoom < best.Cost; height += ZoomStep)
        {
            var view = new ClearView(height, Comfort, forOwnTurn);
            if (view.PivotFor(places, view.MiddleOfTheBoard) is not { } pivot) continue;
            float cost = Vector3.Distance(pivot, middle) + (height - zoom) * CostOfZoom;
            if (cost < best.Cost) best = (cost, pivot with { Y = height });
        }
        return best.Stand;
    }

    /// <summary>The stand that shows a place at this point of the picture.</summary>
    /// <param name="point">in shares from the lower left</param>
    public static Vector3 PutAt(Vector2 place, float zoom, Vector2 point) =>
        PutAt(place, float.Lerp(Nearest, Farthest, zoom), TiltAt(zoom), point) with { Y = zoom };

    /// <summary>The camera's limits allow it.</summary>
    public static bool CanStandAt(Vector3 stand) =>
        CameraControler.Instance is var rig && stand.X >= rig.posXMin && stand.X <= rig.posXMax && stand.Z >= rig.posYMin && stand.Z <= rig.posYMax;

    /// <summary>The pivot that shows a place at this point of the picture.</summary>
    public static Vector3 PutAt(Vector2 place, float distance, float tilt, Vector2 point)
    {
        Quaternion turn = CameraControler.Instance.RotationWith(tilt);
        Vector3 ahead = Vector3.Transform(Vector3.UnitX, turn), up = Vector3.Transform(Vector3.UnitY, turn), side = Vector3.Transform(-Vector3.UnitZ, turn);
        float height = 2 * MathF.Tan(Camera.Main!.ViewAngle * MathF.PI / 360), width = height * Display.Width / Display.Height;
        Vector3 eye = -ahead * distance, ray = ahead + side * ((point.X - 0.5f) * width) + up * ((point.Y - 0.5f) * height);
        return VectorUtils.Vector2To3D(place) - (eye - ray * (eye.Y / ray.Y));
    }

    /// <summary>
    /// The same view, moved aside as far as the latest actions or the clocks cover one of these places. None of the others gets lost at the left for that.
    /// </summary>
    public static Vector3 BesideLog(Vector3 stand, IEnumerable<Vector2> places)
    {
        Vector2 clocks = GameController.Instance.clocks.Covered;
        if (CoveredByLog == Edge && clocks == default) return stand;
        Quaternion turn = CameraControler.Instance.RotationWith(TiltAt(stand.Y));
        Vector3 ahead = Vector3.Transform(Vector3.UnitX, turn), up = Vector3.Transform(Vector3.UnitY, turn), side = Vector3.Transform(-Vector3.UnitZ, turn);
        Vector3 eye = stand with { Y = 0 } - ahead * float.Lerp(Nearest, Farthest, stand.Y);
        float high = 2 * MathF.Tan(Camera.Main!.ViewAngle * MathF.PI / 360), wide = high * Display.Width / Display.Height;
        float covered = 0, room = float.MaxValue, footOfPlayers = GameController.Instance.playersFactions.Foot / Display.Height;
        foreach (Vector2 place in places)
        {
            Vector3 way = VectorUtils.Vector2To3D(place) - eye;
            float depth = Vector3.Dot(way, ahead), width = wide * depth;
            Vector2 seen = new(Vector3.Dot(way, side) / width + 0.5f, Vector3.Dot(way, up) / (high * depth) + 0.5f);
            if (depth <= 0 || seen.X < 0 || seen.X > 1 + PlaceRadius / width || seen.Y is < 0 or > 1) continue;
            float right = clocks.X > 0 && seen.Y + PlaceRadius / (high * depth) > 1 - clocks.Y ? clocks.X : CoveredByLog;
            covered = Math.Max(covered, (seen.X - 1 + right) * width + PlaceRadius);
            room = Math.Min(room, (seen.X - (seen.Y > footOfPlayers ? CoveredLeft : Edge)) * width - PlaceRadius);
        }
        return stand + side * Math.Max(0, Math.Min(covered, room));
    }

    public static bool AreInView(IReadOnlyCollection<Vector2> places, Vector3 stand) =>
        new ClearView(stand.Y, 0).PushTowards(places, stand with { Y = 0 }) == null;

    /// <summary>The part of the picture that no panel covers, as planes through the eye.</summary>
    readonly struct ClearView
    {
        readonly Vector3 front, side, toEye;
        readonly Vector3[] planes;
        readonly float radius;

        public ClearView(float zoom, float margin, bool forOwnTurn = false)
        {
            (radius, margin) = zoom <= WellInView ? (PlaceRadius, margin) : (MiddleOfPlace, 0);
            Quaternion turn = CameraControler.Instance.RotationWith(TiltAt(zoom));
            Vector3 ahead = Vector3.Transform(Vector3.UnitX, turn), up = Vector3.Transform(Vector3.UnitY, turn);
            side = Vector3.Transform(-Vector3.UnitZ, turn);
            front = Vector3.Normalize(ahead with { Y = 0 });
            toEye = -ahead * float.Lerp(Nearest, Farthest, zoom);
            float height = 2 * MathF.Tan(Camera.Main!.ViewAngle * MathF.PI / 360), width = height * Display.Width / Display.Height;
            planes =
            [
                side - ahead * ((CoveredLeft + margin - 0.5f) * width),
                ahead * ((0.5f - CoveredRight(forOwnTurn) - margin) * width) - side,
                up - ahead * ((Math.Max(Edge, CoveredFoot(forOwnTurn, fromAfar: zoom > WellInView)) + margin - 0.5f) * height),
                ahead * ((0.5f - Banner - margin) * height) - up,
            ];
            if (!IsForClicks(forOwnTurn) || GameController.Instance.clocks.Covered is not { X: > 0 } clocks) return;
            // They take a corner of the picture. It is cut off aslant, so that the rest has no notch.
            float cut = 0.5f - clocks.X - margin + (0.5f - clocks.Y - margin) * clocks.X / clocks.Y;
            planes = [.. planes, ahead * cut - side / width - up * (clocks.X / clocks.Y / height)];
        }

        /// <summary>
        /// The banner hides about as much as the slanting view sees farther ahead than back.
        /// Near the ground the table behind the board matters more.
        /// </summary>
        public Vector3 MiddleOfTheBoard => front * (radius == PlaceRadius ? -2.5f : -0.2f);

        /// <summary>
        /// Beginning here, each edge of the picture pushes the camera until all places are in.
        /// None when the edges push against each other.
        /// </summary>
        public Vector3? PivotFor(IReadOnlyCollection<Vector2> places, Vector3 pivot)
        {
            const int MostPushes = 100;
            for (int i = 0; i < MostPushes; i++)
            {
                if (PushTowards(places, pivot) is not { } push) return pivot;
                pivot += push;
            }
            return null;
        }

        /// <returns>how the pivot has to move to bring in the most hidden point; none when all are seen</returns>
        public Vector3? PushTowards(IReadOnlyCollection<Vector2> places, Vector3 pivot)
        {
            const float Tolerance = 0.01f;
            (float Length, Vector3 Way) push = default;
            foreach (Vector2 place in places)
            {
                Vector3 middle = VectorUtils.Vector2To3D(place) - pivot - toEye;
                ReadOnlySpan<Vector3> ways = [-side, side, -front, front, Vector3.UnitY];
                foreach (Vector3 way in ways)
                {
                    foreach (Vector3 plane in planes)
                    {
                        Vector3 ground = plane with { Y = 0 };
                        float length = -Vector3.Dot(middle + way * radius, plane) / ground.Length();
                        if (length > push.Length) push = (length, -Vector3.Normalize(ground) * length);
                    }
                }
            }
            return push.Length > Tolerance ? push.Way : null;
        }
    }

    /// <summary>
    /// The share of the picture that the players' strip takes.
    /// In lessons it ends beside the sheet at the top, and phones have it elsewhere:
    /// a margin is enough there to keep what is asked for easy to click.
    /// </summary>
    static float CoveredLeft
    {
        get
        {
            const float Margin = 0.1f;
            if (GameController.Instance.Combat.combatPanel.IsOpen) return Army;
            if (PlatformManager.IsMobile || GameController.GameManager.IsCampaign) return Margin;
            Span<Vector3> corners = stackalloc Vector3[4];
            GameController.Instance.playersFactions.Object.Rect.GetWorldCorners(corners);
            return Math.Clamp(corners[2].X / Display.Width, 0, 0.4f);
        }
    }

    /// <summary>
    /// The share that an open tab takes, with the log beside it.
    /// A sign over a battlefield, which is wide, stays clear of log and clocks, too.
    /// </summary>
    static float CoveredRight(bool forOwnTurn)
    {
        const float Log = 0.05f;
        GameController hub = GameController.Instance;
        if (hub.Combat.combatPanel.IsOpen) return Army;
        float least = Edge;
        if (BattlefieldsHaveSigns) least = PlatformManager.IsMobile ? 0.33f : 0.24f;
        else if (IsForClicks(forOwnTurn)) least = CoveredByLog;
        if (hub.Tabs is not TabPanelWindow tabs || Array.FindIndex(hub.tabToggles, static tab => tab.IsOn) is var open && open < 0) return least;
        Span<Vector3> corners = stackalloc Vector3[4];
        tabs.PageOf((PlayerTab)open).Rect.GetWorldCorners(corners);
        return Math.Clamp(1 - corners[0].X / Display.Width + Log, least, 0.45f);
    }

    /// <summary>Something has to be clicked there.</summary>
    static bool IsForClicks(bool forOwnTurn) => forOwnTurn || HumanInputHandler.Instance.GetSelectedPresenter() != null;

    /// <summary>The share of the latest actions and the tabs beside them. Lessons have little to tell there.</summary>
    static float CoveredByLog =>
        PlatformManager.IsStandalone && !GameController.GameManager.IsCampaign && ActionLogPresenter.Instance is { openTab: not { IsOn: false } } ? 0.1f : Edge;

    /// <summary>The share that the battle frame or a lesson's sheet takes, or else the mat and above it the slip of a step that waits for a person.</summary>
    /// <param name="fromAfar">what stands on the slip's edge could cover a whole place; from nearby the middle stays free</param>
    static float CoveredFoot(bool forOwnTurn, bool fromAfar)
    {
        const float SlipHeight = 48;
        GameController hub = GameController.Instance;
        RectTransform slips = hub.slips.Rect;
        Span<Vector3> corners = stackalloc Vector3[4];
        slips.GetWorldCorners(corners);
        float foot = corners[0].Y, pixelsPerUnit = (corners[1].Y - foot) / Math.Max(1, slips.Height);
        if (forOwnTurn) foot = (MatMeasures.Edge + MatMeasures.Now.Low + SlipHeight) * pixelsPerUnit;
        else if (hub.Combat.combatPanel.IsOpen) foot = hub.Combat.combatPanel.Height * pixelsPerUnit;
        else if (HumanInputHandler.Instance.GetSelectedPresenter() != null || hub.Combat.AsksForHex) foot += SlipHeight * pixelsPerUnit;
        if (fromAfar && hub.slips.Get<SlipStack>()?.Front is { } slip) foot += slip.HeightAbove * pixelsPerUnit;
        return Math.Clamp(Math.Max(foot / Display.Height, hub.covered().Foot), 0, 0.5f);
    }
}
