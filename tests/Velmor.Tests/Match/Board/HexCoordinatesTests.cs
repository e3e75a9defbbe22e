/*
 * Checks the conversions between the places of the grid (column, row), cube coordinates and points
 * in the world. One test goes through all 72 places and back again, and the others pin the middle,
 * the outside, distances, rounding and the radius. The conversions read the static
 * GameHexPresenter.hexRadius, so a test that needs world points sets it first.
 */
namespace Velmor.Tests.Board;

public sealed class HexCoordinatesTests : IDisposable
{
    readonly TestApp app = new();

    public void Dispose() => app.Dispose();

    static IEnumerable<(int X, int Y)> Grid => from y in Enumerable.Range(0, 9) from x in Enumerable.Range(0, 8) select (x, y);

    [Theory]
    [InlineData(3, 4, 0, 0, 0)]
    [InlineData(0, 0, 4, 1, -5)]
    [InlineData(7, 0, 4, -6, 2)]
    [InlineData(0, 8, -4, 5, -1)]
    [InlineData(7, 8, -4, -2, 6)]
    public void The_grid_has_its_middle_in_column_3_of_row_4(int posX, int posY, int x, int y, int z) =>
        Assert.Equal(new Vector3i(x, y, z), HexCoordinates.BoardToHexesPosition(posX, posY));

    [Fact]
    public void Every_place_of_the_grid_is_found_again_from_its_cube_and_from_its_point()
    {
        var world = new SceneObject("World", ui: false).Add<FlatWorld>();
        world.centerOfTheMap = world.Object;
        // HexToWorld3D takes its radius from here and CalculateHexPosition from the world, so both
        // must agree before the points are compared.
        GameHexPresenter.hexRadius = world.hexRadius;
        foreach ((int x, int y) in Grid)
        {
            Vector3i cube = HexCoordinates.BoardToHexesPosition(x, y);
            Assert.Equal(0, cube.x + cube.y + cube.z);
            Assert.True(HexCoordinates.TryGetBoardPosition(cube, out int backX, out int backY));
            Assert.Equal((x, y), (backX, backY));
            Vector3 point = world.CalculateHexPosition(x, y);
            Assert.True(Vector3.Distance(point, HexCoordinates.HexToWorld3D(cube)) < 1e-4f);
            // The point is moved about 1.13 sideways, less than half of the 3.511 between columns,
            // so it stays in its hex. The height of 5 must not matter.
            Assert.Equal(cube, HexCoordinates.GetHexCoordAt(point + new Vector3(0.8f, 5, -0.8f)));
        }
        // Column 7 and row 0 are each four steps from the middle: four rows of about 3.041 along X
        // and four columns of about 3.511 against Z.
        Vector3 corner = world.CalculateHexPosition(7, 0);
        Assert.Equal((12.163f, -14.044f), (MathF.Round(corner.X, 3), MathF.Round(corner.Z, 3)));
    }

    /// <summary>
    /// The sums are zero, so these are proper cubes beyond the edge. As x is 4 minus the row, 5
    /// means row -1. In row 4, y is 3 minus the column, so 5 means column -2 and -6 means column 9.
    /// </summary>
    [Theory]
    [InlineData(5, 0, -5)]
    [InlineData(0, 5, -5)]
    [InlineData(0, -6, 6)]
    public void Outside_of_the_grid_there_is_no_place(int x, int y, int z) => Assert.False(HexCoordinates.TryGetBoardPosition(new(x, y, z), out _, out _));

    [Fact]
    public void Distances_count_the_steps_from_hex_to_hex()
    {
        Vector3i first = HexCoordinates.BoardToHexesPosition(0, 0);
        // From (4, 1, -5) to (-4, -2, 6) the parts differ by 8, 3 and 11, and the largest is the
        // distance.
        Assert.Equal(11, HexCoordinates.HexDistance(first, HexCoordinates.BoardToHexesPosition(7, 8)));
        Assert.Equal(0, HexCoordinates.HexDistance(first, first));
        Assert.Equal(1, HexCoordinates.HexDistance(first, HexCoordinates.BoardToHexesPosition(1, 0)));
    }

    [Fact]
    public void Points_between_hexes_go_to_the_even_neighbour_and_whole_numbers_round_away_from_zero()
    {
        Assert.Equal(new(0, 0, 0), HexCoordinates.CustomRoundingForHexes(new(0.5f, -0.5f, 0)));
        Assert.Equal(new(1, -1, 0), Vector3i.Convert(0.5f, -0.5f, 0));
        Assert.Equal(new(-2, 2, 0), Vector3i.Convert(-1.5f, 2.49f, 0.4f));
    }

    [Fact]
    public void The_ways_along_the_axes_keep_the_radius_of_their_first_use()
    {
        GameHexPresenter.hexRadius = 2;
        Assert.Equal(new(2, 0), HexCoordinates.HexToWorld(new Vector3i(1, 0, 0)));
        // Doubling the radius leaves the vector of HexToWorld at (2, 0), while WorldToHex follows
        // the new value: 6 / (1.5 * 4) = 1.
        GameHexPresenter.hexRadius = 4;
        Assert.Equal(new(2, 0), HexCoordinates.HexToWorld(new Vector3i(1, 0, 0)));
        Assert.Equal(1, HexCoordinates.WorldToHex(new(6, 0, 0)).X, 3);
    }
}
