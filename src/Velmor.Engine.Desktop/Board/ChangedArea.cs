using Microsoft.Xna.Framework.Graphics;
using Rectangle = Microsoft.Xna.Framework.Rectangle;

namespace Velmor.Engine.Desktop;

/// <summary>A thing on the board, roughly: in tile space.</summary>
readonly record struct Ball(Vector3 Center, float Radius);

/// <summary>The part of a kept picture in which something has changed. Only that part is drawn again.</summary>
static class ChangedArea
{
    /// <summary>Everything lies above it, also the table.</summary>
    const float Lowest = -0.7f;
    /// <summary>Soft edges of shadows, in hex radii.</summary>
    const float Margin = 0.1f;

    /// <summary>The pixels that can show the balls, or their shadows if the sun is given. All of them if that cannot be told.</summary>
    public static Rectangle Of(ReadOnlySpan<Ball> balls, in Matrix4x4 toClip, Vector3 sun, Rectangle whole)
    {
        (int width, int height) = (whole.Width, whole.Height);
        Vector2 low = new(float.MaxValue), high = new(float.MinValue);
        foreach (Ball ball in balls)
        {
            float reach = ball.Radius + Margin;
            if (!Include(ball.Center, reach, toClip, ref low, ref high)) return whole;
            if (sun == default) continue;
            Vector3 onTable = ball.Center - sun * (MathF.Max(0, ball.Center.Y + reach - Lowest) / sun.Y);
            if (!Include(onTable, reach, toClip, ref low, ref high)) return whole;
        }
        if (low.X > high.X) return default;
        int left = (int)MathF.Floor((low.X + 1) / 2 * width) - 1, top = (int)MathF.Floor((1 - high.Y) / 2 * height) - 1;
        int right = (int)MathF.Ceiling((high.X + 1) / 2 * width) + 1, bottom = (int)MathF.Ceiling((1 - low.Y) / 2 * height) + 1;
        return Rectangle.Intersect(whole, new(left, top, right - left, bottom - top));
    }

    /// <summary>The same without a sun, but things far from each other get parts of their own.</summary>
    public static List<Rectangle> Parts(ReadOnlySpan<Ball> balls, in Matrix4x4 toClip, Rectangle whole)
    {
        var parts = new List<Rectangle>();
        foreach (Ball ball in balls)
        {
            Rectangle part = Of([ball], toClip, default, whole);
            for (int i = parts.Count - 1; i >= 0; i--)
            {
                if (!parts[i].Intersects(part)) continue;
                part = Rectangle.Union(part, parts[i]);
                parts.RemoveAt(i);
                i = parts.Count;   // it may touch others now
            }
            if (!part.IsEmpty) parts.Add(part);
        }
        return parts;
    }

    /// <returns>false when a part of it lies behind the camera</returns>
    static bool Include(Vector3 center, float reach, in Matrix4x4 toClip, ref Vector2 low, ref Vector2 high)
    {
        for (int corner = 0; corner < 8; corner++)
        {
            Vector3 point = center + reach * new Vector3((corner & 1) * 2 - 1, (corner & 2) - 1, (corner & 4) / 2 - 1);
            Vector4 clip = Vector4.Transform(point, toClip);
            if (clip.W < 0.01f) return false;
            Vector2 place = Vector2.Clamp(new(clip.X / clip.W, clip.Y / clip.W), new(-2), new(2));
            (low, high) = (Vector2.Min(low, place), Vector2.Max(high, place));
        }
        return true;
    }

    /// <summary>Whether a thing can be seen in the part that is being drawn.</summary>
    public static bool Reaches(Ball thing, in Matrix4x4 toClip, GraphicsDevice device)
    {
        Viewport view = device.Viewport;   // may reach beyond the target, see FinePicture
        Rectangle area = device.ScissorRectangle, whole = new(0, 0, view.Width, view.Height);
        area.Offset(-view.X, -view.Y);
        return area == whole || area.Intersects(Of([thing], toClip, default, whole));
    }
}
