/*
 * Translates a column and row of the rules' grid into cube coordinates, the key by which FlatWorld
 * files its hexes. FlatGameHexPresenter carries the reverse formula, so the two must agree.
 */
namespace Cellwork;

/// <summary>Converts between the grid of the rules, cube coordinates and the board plane.</summary>
public static class HexCoordinates
{
    public static Vector3i BoardToHexesPosition(int posX, int posY)
    {
        // Takes out the shift between even and odd rows. Column 2, row 3 gives y = 3 - 2 - 0 - 2 +
        // 2 = 1 and the cube (1, 1, -2); column 3, row 4 gives (0, 0, 0). The last coordinate
        // brings the sum to zero.
        int y = posY - posX - (posY % 2 == 0 ? 1 : 0) - (posY + 1) / 2 + 2;
        return new(4 - posY, y, posY - y - 4);
    }

    public static Vector2 HexToWorld(Vector3i pos) => default;
    public static Vector2 HexToWorld(Vector3 pos) => default;
    public static Vector3 HexToWorld3D(Vector3i pos) => default;
    public static Vector3 HexToWorld3D(Vector3 pos) => default;
    public static Vector3 WorldToHex(Vector3 position) => default;
    public static Vector3i CustomRoundingForHexes(Vector3 cube) => default;
    public static Vector3i GetHexCoordAt(Vector3 position) => default;
    public static Vector3i GetHexCoordAt(Vector2 position) => default;
    public static int HexDistance(Vector3i a, Vector3i b) => 0;
}
