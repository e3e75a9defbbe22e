namespace Velmor.Engine;

/// <summary>The two ways of placing that build code needs; both return the thing placed.</summary>
public static class Placing
{
    /// <summary>Gives it a size and puts its centre at <paramref name="position"/>, measured from a point of the parent.</summary>
    public static RectTransform Place(this RectTransform rect, Vector2 anchor, Vector2 size, Vector2 position = default)
    {
        rect.AnchorMin = rect.AnchorMax = anchor;
        rect.SizeDelta = size;
        rect.AnchoredPosition = position + (rect.Pivot - new Vector2(0.5f)) * size;
        return rect;
    }

    /// <summary>Fills the parent up to these distances from its edges.</summary>
    public static RectTransform Fill(this RectTransform rect, float left = 0, float bottom = 0, float right = 0, float top = 0)
    {
        (rect.AnchorMin, rect.AnchorMax) = (Vector2.Zero, Vector2.One);
        rect.OffsetMin = new(left, bottom);
        rect.OffsetMax = new(-right, -top);
        return rect;
    }

    public static T Place<T>(this T component, Vector2 anchor, Vector2 size, Vector2 position = default) where T : Component
    {
        component.Rect.Place(anchor, size, position);
        return component;
    }

    public static T Fill<T>(this T component, float left = 0, float bottom = 0, float right = 0, float top = 0) where T : Component
    {
        component.Rect.Fill(left, bottom, right, top);
        return component;
    }

    public static SceneObject Place(this SceneObject target, Vector2 anchor, Vector2 size, Vector2 position = default)
    {
        target.Rect.Place(anchor, size, position);
        return target;
    }

    public static SceneObject Fill(this SceneObject target, float left = 0, float bottom = 0, float right = 0, float top = 0)
    {
        target.Rect.Fill(left, bottom, right, top);
        return target;
    }
}
