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
        // From afar it covers the pile and stays on its hex; close up it lies below it.
        Vector2 shift = Size * new Vector2(place % Columns - (inRow - 1) / 2f, 0.25f - 0.7f * near + lastRow - row) * unit;
        Transform.Rotation = eye.Rotation;
        Transform.Position = middle + eye.Right * shift.X + eye.Up * shift.Y;
        Transform.LocalScale = new(unit / pile.Transform.WorldScale.X);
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
