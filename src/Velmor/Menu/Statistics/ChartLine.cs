/*
 * Draws a line as a thin image, as long as the points are apart, placed at their middle and
 * turned.
 */
namespace Velmor.UI;

static class ChartLine
{
    public static readonly Color Gold = Color.Hex("#F0C67C");

    /// <summary>A straight line between two points, measured from the upper left corner.</summary>
    public static Image Add(SceneObject parent, Vector2 from, Vector2 to, float width, Color color)
    {
        // Down is positive here but not in the scene, hence the minus signs: (0, 0) to (10, 10) is
        // placed at (5, −5) and turned by −45 degrees.
        Vector2 way = to - from, middle = (from + to) / 2;
        SceneObject line = Skin.Group(parent, "Line").Place(new Vector2(0, 1), new(way.Length(), width), new(middle.X, -middle.Y));
        Image image = line.Add<Image>();
        (image.Color, image.TakesPointerHits) = (color, false);
        line.Transform.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, -MathF.Atan2(way.Y, way.X));
        return image;
    }
}
