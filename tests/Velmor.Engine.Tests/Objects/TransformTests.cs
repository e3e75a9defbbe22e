/*
 * Pins down the geometry of transforms: the order of turns, the directions of the axes, what a
 * camera sees, and how children follow their parents. Angles are in degrees and +Z is forward. The
 * last tests cover the counter of world changes and the order of siblings.
 */
namespace Velmor.Engine.Tests;

public sealed class TransformTests : IDisposable
{
    readonly TestApp app = new();
    public void Dispose() => app.Dispose();

    /// <summary>
    /// The tolerance leaves room for rounding, as expected values are written with three decimals
    /// at most.
    /// </summary>
    static void Near(Vector3 expected, Vector3 found) =>
        Assert.True(Vector3.Distance(expected, found) < 0.005f, $"expected {expected}, found {found}");

    /// <summary>
    /// For 90, 90, 90 the turn about z leaves +Z alone, the one about x takes it to -Y, and the one
    /// about y leaves it there. Another order would give another direction.
    /// </summary>
    [Theory]
    [InlineData(0, 90, 0, 1, 0, 0)]
    [InlineData(90, 0, 0, 0, -1, 0)]
    [InlineData(90, 90, 90, 0, -1, 0)]
    public void Angles_turn_about_z_then_x_then_y(float x, float y, float z, float forwardX, float forwardY, float forwardZ) =>
        Near(new(forwardX, forwardY, forwardZ), Vector3.Transform(Vector3.UnitZ, Angles.Euler(x, y, z)));

    [Fact]
    public void A_sprite_on_the_board_lies_face_up()
    {
        Transform t = new SceneObject("Sprite").Transform;
        t.EulerAngles = new(90, 90, 90);
        // +X goes to +Y by the turn about z, to +Z by x and back to +X by y.
        Near(new(1, 0, 0), t.Right);
        Near(new(0, 0, 1), t.Up);
        t.EulerAngles = new(0, 0, 90);
        Near(new(0, 1, 0), t.Right);
    }

    [Fact]
    public void The_camera_rig_stands_and_looks_as_measured()
    {
        Transform swivel = new SceneObject("Swivel").Transform;
        Transform stick = new SceneObject("Stick", swivel.Object).Transform;
        var camera = new SceneObject("Camera", stick.Object).Add<Camera>();
        swivel.LocalEulerAngles = new(0, 0, -60);
        stick.LocalPosition = new(-10, 0, 0);
        camera.Transform.LocalEulerAngles = new(0, 90, 0);
        // The stick's end at (-10, 0, 0), turned by -60 degrees about z, comes to (-10 * 0.5, 10 *
        // 0.866).
        Near(new(-5, 8.66f, 0), camera.Transform.Position);
        Near(new(0.5f, -0.866f, 0), camera.Transform.Forward);
        Near(new(0, 0, -1), camera.Transform.Right);

        Vector2 Share(Vector3 point)
        {
            // Divided by the display's size, pixels become shares, with 0.5 in the middle.
            Vector3 pixel = camera.WorldToScreen(point);
            return new Vector2(pixel.X, pixel.Y) / Display.Size;
        }
        // The first point lies in the plane the camera looks along, hence 0.5 across. The second
        // lies towards +Z, which is the camera's left, hence less than 0.5.
        Near(new(0.5f, 0.858f, 0), new(Share(new(3, 0, 0)), 0));
        Near(new(0.232f, 0.5f, 0), new(Share(new(0, 0, 3)), 0));
    }

    [Fact]
    public void Angles_read_back_from_0_to_360()
    {
        Near(new(350, 200, 30), Angles.Of(Angles.Euler(-10, 200, 30)));
        // Looking straight down, y and z turn about the same axis, so only their difference is
        // left: 50 - 10 = 40, with z read as 0. Straight up it is the sum, 60.
        Near(new(90, 40, 0), Angles.Of(Angles.Euler(90, 50, 10)));
        Near(new(270, 60, 0), Angles.Of(Angles.Euler(-90, 50, 10)));
        Quaternion look = Angles.Look(Vector3.UnitX, Vector3.UnitY);
        // A quaternion and its negative are the same turn, so the sign is dropped.
        Assert.Equal(1, MathF.Abs(Quaternion.Dot(look, Angles.Euler(0, 90, 0))), 4);
    }

    [Fact]
    public void A_new_parent_keeps_or_moves_the_child()
    {
        Transform parent = new SceneObject("Parent").Transform, child = new SceneObject("Child").Transform;
        (parent.Position, parent.EulerAngles, parent.LocalScale) = (new(1, 2, 3), new(0, 90, 0), new(2));
        child.Position = new(5, 5, 5);
        child.SetParent(parent);
        Near(new(5, 5, 5), child.Position);
        // Keeping the world place also keeps the size, although the parent is scaled by 2.
        Near(Vector3.One, child.WorldScale);
        Near(new(5, 5, 5), parent.TransformPoint(parent.InverseTransformPoint(new(5, 5, 5))));

        child.SetParent(null);
        child.SetParent(parent, keepWorld: false);
        // The local (5, 5, 5) is doubled to (10, 10, 10), turned by 90 degrees about y to (10, 10,
        // -10) and then moved by the parent's position.
        Near(new(1 + 2 * 5, 2 + 2 * 5, 3 - 2 * 5), child.Position);
        parent.Position = default;
        Near(new(10, 10, -10), child.Position);
    }

    [Fact]
    public void Only_what_really_moves_changes_the_board()
    {
        Transform t = new SceneObject("Rig").Transform;
        (t.Position, t.EulerAngles) = (new(1, 2, 3), new(10, 20, 30));
        var panel = new SceneObject("Panel", app.Canvas);
        long before = Transform.WorldChanges;
        (t.Position, t.EulerAngles) = (new(1, 2, 3), new(10, 20, 30));
        panel.Rect.AnchoredPosition = new(3, 4);
        // Neither writing equal values nor moving something on the canvas counts as a change of
        // the world.
        Assert.Equal(before, Transform.WorldChanges);
        t.Position = new(1, 2, 4);
        Assert.NotEqual(before, Transform.WorldChanges);
    }

    [Fact]
    public void Paths_and_sibling_order()
    {
        var root = new SceneObject("Root");
        SceneObject[] children = [.. new[] { "A", "B", "C" }.Select(name => new SceneObject(name, root))];
        var deep = new SceneObject("Deep", children[1]);
        Assert.Same(deep, root.Find("B/Deep"));
        // Find follows a path from the direct children and does not search deeper.
        Assert.Null(root.Find("Deep"));
        children[0].Transform.SetAsLastSibling();
        Assert.Equal(["B", "C", "A"], root.Transform.Children.Select(child => child.Object.Name));
        children[2].Transform.SiblingIndex = 0;
        // The array keeps the order of creation: C moves to the front of B, C, A, which leaves B
        // at 1.
        Assert.Equal(1, children[1].Transform.SiblingIndex);
        root.DestroyChildren();
        Assert.Equal(0, root.Transform.ChildCount);
    }
}
