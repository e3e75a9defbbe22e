namespace Velmor.Engine;

/// <summary>Looks along its forward direction and shows the layers it is given in its part of the window.</summary>
public sealed class Camera : Component
{
    /// <summary>From the lower to the upper edge of the picture, in degrees.</summary>
    public float ViewAngle { get; set; } = 35;
    public float Near { get; set; } = 0.3f;
    public float Far { get; set; } = 1000;
    /// <summary>The part of the window it fills, in fractions from the lower left.</summary>
    public Area Viewport { get; set; } = Area.Whole;
    public Layer Layers { get; set; } = Layer.All;

    /// <summary>What lies this far away is sharp; 0 leaves everything sharp.</summary>
    public float FocusDistance { get; set; }
    /// <summary>Depth of the sharp range around the focus.</summary>
    public float FocusSize { get; set; } = 10;
    /// <summary>How dark the corners are, from 0 to 1.</summary>
    public float Vignette { get; set; }

    /// <summary>The first active camera.</summary>
    public static Camera? Main => WorldViews.Cameras.Count > 0 ? WorldViews.Cameras[0] : null;

    public Matrix4x4 View => Matrix4x4.CreateLookToLeftHanded(Transform.Position, Transform.Forward, Transform.Up);

    public Matrix4x4 Projection
    {
        get
        {
            Area window = InPixels;
            float shape = window.Height > 0 && window.Width > 0 ? window.Width / window.Height : 1;
            return Matrix4x4.CreatePerspectiveFieldOfViewLeftHanded(ViewAngle * MathF.PI / 180, shape, Near, Far);
        }
    }

    /// <summary>The viewport in pixels of the window.</summary>
    public Area InPixels
    {
        get
        {
            Vector2 size = Display.Size;
            return new(Viewport.X * size.X, Viewport.Y * size.Y, Viewport.Width * size.X, Viewport.Height * size.Y);
        }
    }

    public Ray ScreenToRay(Vector2 point)
    {
        Area window = InPixels;
        float up = MathF.Tan(ViewAngle * MathF.PI / 360);
        float x = ((point.X - window.X) / window.Width * 2 - 1) * up * window.Width / window.Height;
        float y = ((point.Y - window.Y) / window.Height * 2 - 1) * up;
        Transform place = Transform;
        return new(place.Position, Vector3.Normalize(place.Forward + place.Right * x + place.Up * y));
    }

    /// <summary>The pixel that shows a point, and how far the point lies in front of the camera: negative behind it.</summary>
    public Vector3 WorldToScreen(Vector3 point)
    {
        Transform place = Transform;
        Vector3 away = point - place.Position;
        float depth = Vector3.Dot(away, place.Forward);
        float half = MathF.Max(MathF.Abs(depth), 1e-6f) * MathF.Tan(ViewAngle * MathF.PI / 360);
        Area window = InPixels;
        float pixels = window.Height / 2 / half;
        return new(
            window.X + window.Width / 2 + Vector3.Dot(away, place.Right) * pixels,
            window.Y + window.Height / 2 + Vector3.Dot(away, place.Up) * pixels,
            depth);
    }

    protected internal override void OnEnabled() => WorldViews.Show(WorldViews.Cameras, this);
    protected internal override void OnDisabled() => WorldViews.Hide(WorldViews.Cameras, this);
}
