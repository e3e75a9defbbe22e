/*
 * Checks how world points map to window pixels and back to rays, and which camera counts as the
 * main one. The constructor puts the shared camera 10 units from the origin, looking down at it at
 * 60 degrees, so the origin appears in the middle of the window.
 */
namespace Velmor.Engine.Tests;

public sealed class CameraTests : IDisposable
{
    readonly TestApp app = new();
    readonly Camera camera = new SceneObject("Camera").Add<Camera>();

    public CameraTests()
    {
        camera.Transform.Position = new(-5, 8.66f, 0);
        camera.Transform.Rotation = Angles.Euler(0, 0, -60) * Angles.Euler(0, 90, 0);
    }

    public void Dispose() => app.Dispose();

    [Theory]
    [InlineData(0, 0, 0.5, 0.5)]
    [InlineData(3, 0, 0.5, 0.858)]
    [InlineData(0, 3, 0.232, 0.5)]
    public void Points_of_the_board_appear_at_these_shares_of_the_window(float x, float z, double right, double up)
    {
        Vector3 pixel = camera.WorldToScreen(new(x, 0, z));
        Assert.Equal(right, pixel.X / 1280, 2);
        Assert.Equal(up, pixel.Y / 720, 2);
        Assert.True(pixel.Z > 0);
    }

    [Fact]
    public void A_ray_through_a_pixel_meets_what_the_pixel_shows_also_in_a_part_of_the_window()
    {
        camera.Viewport = new(0.5f, 0.25f, 0.5f, 0.5f);
        var point = new Vector3(1, 0.5f, -2);
        Vector3 pixel = camera.WorldToScreen(point);
        Ray ray = camera.ScreenToRay(new(pixel.X, pixel.Y));
        // Measuring along the ray by distance works only if its direction has length one.
        Vector3 met = ray.At((point - ray.Origin).Length());
        Assert.True((met - point).Length() < 1e-3f);

        // Works the pixel out a second way, through the matrices: clip space from -1 to 1 is
        // spread over the camera's part of the window.
        Vector4 clip = Vector4.Transform(new Vector4(point, 1), camera.View * camera.Projection);
        Assert.Equal(pixel.X, camera.InPixels.X + (clip.X / clip.W + 1) / 2 * camera.InPixels.Width, 1f);
        Assert.Equal(pixel.Y, camera.InPixels.Y + (clip.Y / clip.W + 1) / 2 * camera.InPixels.Height, 1f);
        // This point lies behind the camera, which a negative Z reveals.
        Assert.True(camera.WorldToScreen(new(-20, 20, 0)).Z < 0);
    }

    [Fact]
    public void The_main_camera_is_the_first_shown_one()
    {
        var second = new SceneObject("Second").Add<Camera>();
        Assert.Same(camera, Camera.Main);
        camera.Object.SetActive(false);
        Assert.Same(second, Camera.Main);
        second.Object.Destroy();
        Assert.Null(Camera.Main);
    }
}
