namespace Velmor.BoardPresenter;

/// <summary>How large signs on the board must be to stay readable.</summary>
static class SignScale
{
    public const float ReferenceHeight = 540;
    const float Near = 14, Far = 50;

    public static float UnitsPerPixel => ReferenceHeight / Display.Height;

    /// <summary>World units that look as large as one unit of the interface at this depth.</summary>
    public static float InterfaceUnit(Camera camera, float depth) => 2 * depth * MathF.Tan(camera.ViewAngle * MathF.PI / 360) / ReferenceHeight;

    /// <summary>How far in front of the camera a point lies; not positive behind it.</summary>
    public static float DepthOf(Camera camera, Vector3 point) => Vector3.Dot(point - camera.Transform.Position, camera.Transform.Forward);

    /// <summary>From 0, with the whole board in view, to 1 beside the pieces.</summary>
    public static float Nearness(float depth) => Math.Clamp((Far - depth) / (Far - Near), 0, 1);
}
