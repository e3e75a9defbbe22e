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
    const float WellInView = 0.55f, Overview = 0.75f;
    /// <summary>Shares of the picture: the banner at the top, the other edges, and the room that a flight leaves beyond them, so that the next place near by needs none.</summary>
    const float Banner = 0.11f, Edge = 0.02f, Comfort = 0.03f;

    public static float TiltAt(float zoom) => Math.Min(float.Lerp(LowestTilt, 90, zoom), SteepestTilt);

    /// <summary>The stand (x, zoom, z) from which all places are well in view, near the middle of the board and near the ground.</summary>
    /// <param name="zoom">the least; it grows when the places lie far apart</param>
    public static Vector3 At(IReadOnlyCollection<Vector2> places, float zoom)
    {
        const float ZoomStep = 0.04f;
        // A step back is better than much table.
        const float CostOfZoom = 25;
        Vector3 middle = VectorUtils.Vector2To3D(CameraControler.MiddleOfTheBoard);
        (float Cost, Vector3 Stand) best = (float.MaxValue, middle with { Y = Overview });
        for (float height = zoom; height <= Overview && (height - zoom) * CostOfZoom < best.Cost; height += ZoomStep)
        {
            if (PivotFor(places, new(height, Comfort)) is not { } pivot) continue;
            float cost = Vector3.Distance(pivot, middle) + (height - zoom) * CostOfZoom;
            if (cost < best.Cost) best = (cost, pivot with { Y = height });
        }
        return best.Stand;
    }

    public static bool AreInView(IReadOnlyCollection<Vector2> places, Vector3 stand)
    {
        var view = new ClearView(stand.Y, 0);
        return view.FindHidden(places, stand with { Y = 0 }) == null;
    }

    /// <summary>Each edge of the picture pushes the camera as far as it takes to bring in what lies beyond. None when they push against each other.</summary>
    static Vector3? PivotFor(IReadOnlyCollection<Vector2> places, ClearView view)
    {
        const int MostPushes = 100;
        Vector3 pivot = VectorUtils.Vector2To3D(CameraControler.MiddleOfTheBoard);
        for (int i = 0; i < MostPushes; i++)
        {
            if (view.FindHidden(places, pivot) is not { } push) return pivot;
            pivot += push;
        }
        return null;
    }

    /// <summary>The part of the picture that no panel covers, as planes through the eye.</summary>
    readonly struct ClearView
    {
        readonly Vector3 ahead, right, toEye;
        readonly Vector3[] sides;
        readonly float radius;

        public ClearView(float zoom, float margin)
        {
            (radius, margin) = zoom <= WellInView ? (PlaceRadius, margin) : (0, 0);
            Quaternion turn = CameraControler.Instance.RotationWith(TiltAt(zoom));
            ahead = Vector3.Transform(Vector3.UnitX, turn);
            right = Vector3.Transform(-Vector3.UnitZ, turn);
            toEye = -ahead * float.Lerp(Nearest, Farthest, zoom);
            Vector3 up = Vector3.Transform(Vector3.UnitY, turn);
            float height = 2 * MathF.Tan(Camera.Main!.ViewAngle * MathF.PI / 360), width = height * Display.Width / Display.Height;
            sides =
            [
                right - ahead * ((CoveredLeft + margin - 0.5f) * width),
                ahead * ((0.5f - Edge - margin) * width) - right,
                up - ahead * ((Edge + margin - 0.5f) * height),
                ahead * ((0.5f - Banner - margin) * height) - up,
            ];
        }

        /// <returns>how the pivot has to move to bring in the most hidden point; none when all are seen</returns>
        public Vector3? FindHidden(IReadOnlyCollection<Vector2> places, Vector3 pivot)
        {
            const float Tolerance = 0.01f;
            Vector3 eye = pivot + toEye, side = right * radius, front = Vector3.Normalize(ahead with { Y = 0 }) * radius;
            (float Length, Vector3 Way) push = default;
            foreach (Vector2 place in places)
            {
                var middle = new Vector3(place.X, 0, place.Y);
                foreach (Vector3 point in (ReadOnlySpan<Vector3>)[middle - side, middle + side, middle - front, middle + front, middle with { Y = radius }])
                {
                    foreach (Vector3 plane in sides)
                    {
                        Vector3 ground = plane with { Y = 0 };
                        float length = -Vector3.Dot(point - eye, plane) / ground.Length();
                        if (length > push.Length) push = (length, -Vector3.Normalize(ground) * length);
                    }
                }
            }
            return push.Length > Tolerance ? push.Way : null;
        }
    }

    /// <summary>The share of the picture that the players' strip takes.</summary>
    static float CoveredLeft
    {
        get
        {
            Span<Vector3> corners = stackalloc Vector3[4];
            GameController.Instance.playersFactions.Object.Rect.GetWorldCorners(corners);
            return Math.Clamp(corners[2].X / Display.Width, 0, 0.4f);
        }
    }
}
