namespace Cellwork;

/// <summary>
/// Converts between the grid of the rules, cube coordinates and the board plane. The middle of the grid, column 3 of row 4,
/// is the origin of both others.
/// </summary>
public static class HexCoordinates
{
    const int MiddleColumn = 3, MiddleRow = 4, LastColumn = 7, LastRow = 8;

    public static Vector3i BoardToHexesPosition(int posX, int posY)
    {
        int y = posY - posX - (posY % 2 == 0 ? 1 : 0) - (posY + 1) / 2 + 2;
        return new(MiddleRow - posY, y, posY - y - MiddleRow);
    }

    /// <summary>Column and row of the grid; false outside of it.</summary>
    public static bool TryGetBoardPosition(Vector3i cube, out int posX, out int posY)
    {
        int across = cube.z - cube.y;
        across += across & 1;   // odd rows lie half a hex aside
        (posX, posY) = (across / 2 + MiddleColumn, MiddleRow - cube.x);
        return posX is >= 0 and <= LastColumn && posY is >= 0 and <= LastRow;
    }

    public static Vector2 HexToWorld(Vector3i pos) => HexToWorld((Vector3)pos);

    public static Vector2 HexToWorld(Vector3 pos) =>
        pos.X * GameHexPresenter.GetDirX() + pos.Y * GameHexPresenter.GetDirY() + pos.Z * GameHexPresenter.GetDirZ();

    public static Vector3 HexToWorld3D(Vector3i pos) => VectorUtils.Vector2To3D(HexToWorld(pos));
    public static Vector3 HexToWorld3D(Vector3 pos) => VectorUtils.Vector2To3D(HexToWorld(pos));

    /// <summary>The inverse of <see cref="HexToWorld3D(Vector3)"/>; the height does not matter.</summary>
    public static Vector3 WorldToHex(Vector3 position)
    {
        float radius = GameHexPresenter.hexRadius;
        float x = position.X * 0.6666667f / radius, y = (position.Z * 0.57735026f + position.X * -0.33333334f) / radius;
        return new(x, y, -x - y);
    }

    /// <summary>The hex that holds a point: the coordinate that was rounded most follows from the other two.</summary>
    public static Vector3i CustomRoundingForHexes(Vector3 cube)
    {
        float x = MathF.Round(cube.X), y = MathF.Round(cube.Y), z = MathF.Round(cube.Z);
        float dx = MathF.Abs(x - cube.X), dy = MathF.Abs(y - cube.Y), dz = MathF.Abs(z - cube.Z);
        if (dz > dy && dz > dx) z = -x - y;
        else if (dy > dx) y = -x - z;
        else x = -y - z;
        return new((int)x, (int)y, (int)z);
    }

    public static Vector3i GetHexCoordAt(Vector3 position) => CustomRoundingForHexes(WorldToHex(position));
    public static Vector3i GetHexCoordAt(Vector2 position) => GetHexCoordAt(VectorUtils.Vector2To3D(position));

    /// <summary>The steps from hex to hex.</summary>
    public static int HexDistance(Vector3i a, Vector3i b) =>
        Math.Max(Math.Abs(a.x - b.x), Math.Max(Math.Abs(a.y - b.y), Math.Abs(a.z - b.z)));
}
