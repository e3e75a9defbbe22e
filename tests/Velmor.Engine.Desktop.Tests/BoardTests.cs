/*
 * Draws small scenes of coloured boxes in a real window and judges them by the pixels read back.
 * Box builds a mesh, Show places it, and ShowBoard sets up the camera, the ground, a wall and one
 * piece, which it returns so that a test can move or change it. WorldToScreen then tells at which
 * pixel a point should appear. Since the picture settles over time, exact comparisons go through
 * TakeAtRest. The window is shared within its collection, whose tests run one after another.
 */
namespace Velmor.Engine.Desktop.Tests;

[Collection("Window")]
public sealed class BoardTests(TestWindow window)
{
    /// <summary>
    /// Leads from tile space, in which Box takes its corners, to the world, in which places are
    /// given: a box 0.6 high has its top at about 1.22.
    /// </summary>
    const float Hex = 2.027118f;

    /// <summary>A box of one colour in tile space, standing on the ground.</summary>
    static Mesh Box(Vector3 low, Vector3 high, Color color)
    {
        var corners = new List<MeshVertex>();
        // Three axes with two faces each, two triangles to a face, make 36 corners.
        for (int axis = 0; axis < 3; axis++)
            foreach (bool far in new[] { false, true })
            {
                // The corners of one face in turn: a and c lie opposite each other, b and d
                // between them.
                Vector3 normal = default, a = low, b = low, c = high, d = low;
                normal[axis] = far ? 1 : -1;
                // The two other axes in cyclic order, for axis 1 these are 2 and 0. The order
                // matters for the winding below.
                int u = (axis + 1) % 3, v = (axis + 2) % 3;
                a[axis] = b[axis] = c[axis] = d[axis] = far ? high[axis] : low[axis];
                b[u] = high[u];
                d[v] = high[v];
                // The near face lists its corners the other way round, so that the triangles of
                // both faces turn outwards.
                foreach (Vector3 corner in far ? new[] { a, b, c, a, c, d } : new[] { a, c, b, a, d, c })
                    corners.Add(new()
                    {
                        Position = corner,
                        Normal = new(normal),
                        Outwards = new(normal),
                        Color = MeshVertex.Pack(color.R, color.G, color.B, 0),
                        Surface = MeshVertex.Pack(0, 0, 0, 1),
                    });
            }
        return new([.. corners]);
    }

    static SceneObject Show(Mesh mesh, Material material, Vector3 place)
    {
        var o = new SceneObject(material.ToString());
        o.Transform.Position = place;
        var view = o.Add<MeshView>();
        (view.Mesh, view.Material) = (mesh, material);
        return o;
    }

    static SceneObject ShowBoard(Vector3 piece)
    {
        var eye = new SceneObject("Camera");
        eye.Transform.Rotation = Angles.Euler(50, 90, 0);
        // Stepping back 16 units along its own view puts the origin in the middle of the picture.
        eye.Transform.Position = -eye.Transform.Forward * 16;
        eye.Add<Camera>();
        Show(Box(new(-4, -0.5f, -4), new(4, 0, 4), new Color(0.3f, 0.6f, 0.3f)), Material.Terrain, default);
        Show(Box(new(-0.2f, 0, 0.6f), new(0.2f, 1.4f, 0.8f), new Color(0.9f, 0.9f, 0.9f)), Material.Terrain, default);
        return Show(Box(new(-0.3f, 0, -0.3f), new(0.3f, 0.6f, 0.3f), Color.Red), Material.Piece, piece);
    }

    /// <summary>The picture gets better for a while after the last change.</summary>
    Shot TakeAtRest()
    {
        // Runs at least three rounds, as the first pictures may be equal before the improvement
        // starts. After that it stops at two equal pictures half a second apart, or after 40
        // rounds if they never become equal.
        Shot before, now = window.Take();
        int rounds = 0;
        do
        {
            before = now;
            window.Run(0.5);
            now = window.Take();
        }
        while (++rounds < 3 || now.DifferenceTo(before) > 0 && rounds < 40);
        return now;
    }

    /// <summary>
    /// Light and shadow change the red, so limits are used; the pale wall and the green ground fail
    /// both or one of them.
    /// </summary>
    static bool IsRed((int R, int G, int B) pixel) => pixel.R > 110 && pixel.G < 80;

    [Theory]
    [InlineData(0)]
    [InlineData(2)]
    [InlineData(5)]
    public void Pieces_appear_where_the_camera_says(int quality) => window.Test(() =>
    {
        var place = new Vector3(-1.5f, 0, -3);   // towards the player and to the right
        ShowBoard(place);
        window.Frame();
        Shot shot = window.Take();
        Vector3 pixel = Camera.Main!.WorldToScreen(place + new Vector3(0, 0.6f * Hex, 0));
        // Screen Y counts from the bottom, so a piece nearer to the player lies in the lower half.
        Assert.True(pixel.X > TestWindow.Width / 2 && pixel.Y < TestWindow.Height / 2);
        Assert.True(IsRed(shot[(int)pixel.X, (int)pixel.Y]));
        // The mirrored spot must not be red, or the picture could be the wrong way round
        // unnoticed.
        Assert.False(IsRed(shot[TestWindow.Width - (int)pixel.X, (int)pixel.Y]));
    }, quality);

    [Theory]
    [InlineData(Material.Piece)]
    [InlineData(Material.Terrain)]
    public void What_has_moved_leaves_the_same_picture_as_if_it_had_always_stood_there(Material material) => window.Test(() =>
    {
        Vector3 here = new(-2, 0, -2), there = new(1, 0, 3);
        Mesh box = Box(new(-0.3f, 0, -0.3f), new(0.3f, 0.6f, 0.3f), Color.Red);
        // The board's own piece stands aside, the same in both scenes, so only the box under test
        // can make a difference.
        ShowBoard(new(-4, 0, 5));
        Show(box, material, there);
        Shot expected = TakeAtRest();

        window.Begin();
        ShowBoard(new(-4, 0, 5));
        SceneObject thing = Show(box, material, here);
        // The box has to be drawn at its old place first; otherwise nothing could be left behind
        // there.
        window.Run(0.1);
        // The steps reach only nine tenths of the way, and the line after the loop sets the exact
        // goal.
        for (int i = 0; i < 10; i++)
        {
            thing.Transform.Position = Vector3.Lerp(here, there, i / 10f);
            window.Frame();
        }
        thing.Transform.Position = there;
        Shot moving = window.Take();
        Shot rested = TakeAtRest();
        // On its way a piece has a simpler shadow.
        Assert.InRange(moving.DifferenceTo(expected), material == Material.Piece ? 0.0001 : 0, 0.05);
        Assert.InRange(rested.DifferenceTo(expected), 0, 0.0005);
    });

    [Fact]
    public void What_stands_in_front_hides_a_moving_piece() => window.Test(() =>
    {
        SceneObject piece = ShowBoard(new(0, 0, 3));
        window.Run(0.1);
        Vector3 behindTheWall = new(0.6f, 0, 0);
        piece.Transform.Position = behindTheWall;
        window.Frame();
        Shot shot = window.Take();
        Vector3 hidden = Camera.Main!.WorldToScreen(behindTheWall + new Vector3(-0.3f * Hex, 0.3f * Hex, 0));
        // The wall reaches 0.2 tile units to either side and the piece 0.3, so a point at 0.28
        // looks out beside it, while the middle of its front is covered.
        Vector3 free = Camera.Main!.WorldToScreen(behindTheWall + new Vector3(0, 0.6f * Hex, 0.28f * Hex));
        Assert.False(IsRed(shot[(int)hidden.X, (int)hidden.Y]));
        Assert.True(IsRed(shot[(int)free.X, (int)free.Y]));
    });

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void An_edge_keeps_pieces_of_one_colour_apart(bool hasEdge) => window.Test(() =>
    {
        Mesh box = Box(new(-0.3f, 0, -0.3f), new(0.3f, 0.6f, 0.3f), Color.Red);
        // The boxes are about 1.22 wide and their centres 1.4 apart. Seen from above, the nearer
        // one covers the narrow gap, so red meets red unless an edge is drawn.
        Vector3 front = new(-3, 0, 0), back = new(-1.6f, 0, 0);
        SceneObject nearer = ShowBoard(front);
        Show(box, Material.Piece, back);
        if (hasEdge) nearer.Get<MeshView>()!.Set("_Edge", Color.Black);
        Shot shot = TakeAtRest();
        Vector3 from = Camera.Main!.WorldToScreen(front + new Vector3(0, 0.5f * Hex, 0)), to = Camera.Main!.WorldToScreen(back + new Vector3(0, 0.5f * Hex, 0));
        int dark = 0;
        // Walks up one column of pixels from one box to the other and counts the dark ones; the
        // edge must be there but stay thin.
        for (int y = (int)MathF.Min(from.Y, to.Y); y <= MathF.Max(from.Y, to.Y); y++)
            if (shot[(int)from.X, y].R < 90) dark++;
        Assert.InRange(dark, hasEdge ? 1 : 0, hasEdge ? 6 : 0);
    });
}
