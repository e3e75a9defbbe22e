namespace Cellwork;

/// <summary>The ways that one step of each cube coordinate goes on the board plane, taken from the hex radius at first use.</summary>
public static class HexAxes
{
    static Vector2 xdir, ydir, zdir;
    static bool dirInitialized;

    static HexAxes() => App.Resetting += () => dirInitialized = false;

    public static Vector2 GetDirX() { InitializeDirections(); return xdir; }
    public static Vector2 GetDirY() { InitializeDirections(); return ydir; }
    public static Vector2 GetDirZ() { InitializeDirections(); return zdir; }

    static void InitializeDirections()
    {
        if (dirInitialized) return;
        float radius = GameHexPresenter.hexRadius, half = radius / 2, high = radius * 0.8660254f;
        (xdir, ydir, zdir) = (new(radius, 0), new(-half, high), new(-half, -high));
        dirInitialized = true;
    }
}
