namespace Velmor.BoardPresenter;

/// <summary>Keeps the number of a pile readable: it faces the camera and hardly shrinks with the distance.</summary>
public sealed class PileBadge : Component
{
    /// <summary>Twice as large as it is shown, so that it stays sharp on large windows.</summary>
    public static readonly Vector2 Size = new(80, 42);

    const float FarSize = 0.375f, NearSize = 0.5625f;
    const int Columns = 2;

    public ResourcePresenter pile = null!;
    public Label count = null!;

    /// <summary>What is shown in the middle of a frame is drawn before its first late call.</summary>
    protected override void OnEnabled() => OnLateFrame();

    /// <summary>After the camera has moved.</summary>
    protected override void OnLateFrame()
    {
        if (Camera.Main is not { } camera) return;
        (int place, int shown, Vector3 middle) = PlaceAmongOthers();
        Transform eye = camera.Transform;
        float depth = SignScale.DepthOf(camera, middle);
        if (depth <= camera.Near) return;
        float near = SignScale.Nearness(depth);
        float unit = SignScale.InterfaceUnit(camera, depth) * (FarSize + (NearSize - FarSize) * near);

        int row = place / Columns, lastRow = (shown - 1) / Columns, inRow = Math.Min(Columns, shown - row * Columns);
        // From afar it covers the pile; close up it lies below it.
        Vector2 badge = Size * unit, shift = badge * new Vector2(place % Columns - (inRow - 1) / 2f, lastRow - row);
        Vector2 foot = OnItsHex(eye, middle + eye.Up * badge.Y * (0.25f - 0.7f * near), badge * new Vector2(shown - lastRow * Columns, 1) / 2);
        Transform.Rotation = eye.Rotation;
        Transform.Position = Ground + eye.Right * (foot.X + shift.X) + eye.Up * (foot.Y + shift.Y);
        Transform.LocalScale = new(unit / pile.Transform.WorldScale.X);
    }

    /// <summary>The middle of its hex.</summary>
    Vector3 Ground
    {
        get
        {
            Vector2 point = pile.hex.GetWorldPosition();
            return new(point.X, 0, point.Y);
        }
    }

    /// <summary>Moves the lowest row towards the middle of its hex, as far as it would hang over the next one.</summary>
    /// <param name="half">of the row's size</param>
    /// <returns>the way from the middle of the hex, as the camera sees it</returns>
    Vector2 OnItsHex(Transform eye, Vector3 wanted, Vector2 half)
    {
        const float Slope = 0.577f;   // of the lower edges of a hex that stands on a corner
        const float Inwards = 0.3f;   // above that corner there is most room below the units
        const float Overhang = 0.6f;  // the border of a hex may be covered, but not its workers
        Vector3 way = wanted - Ground;
        float x = Inwards * Vector3.Dot(way, eye.Right), y = Vector3.Dot(way, eye.Up);
        float toTheEdge = HexPlaces.Radius - Slope * (MathF.Abs(x) + half.X), flat = MathF.Abs(eye.Forward.Y);
        return new(x, Math.Max(y, (1 - Overhang) * half.Y - toTheEdge * flat));
    }

    /// <summary>The piles of a hex stand closer than their badges are wide, so these are set in rows before them.</summary>
    (int Place, int Shown, Vector3 Middle) PlaceAmongOthers()
    {
        int place = 0, shown = 0;
        Vector3 sum = default;
        foreach (GameHexPresenter.HexResource other in pile.hex.resources)
        {
            if (!other.resourceObject.ActiveSelf) continue;
            if (other.resourceType == pile.resourceType) place = shown;
            shown++;
            sum += other.resourceObject.Get<ResourcePresenter>()!.GetDefaultPosition();
        }
        return (place, shown, sum / Math.Max(1, shown));
    }
}
