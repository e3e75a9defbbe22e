namespace Velmor;

/// <summary>Places measured from the upper left corner, as on the drawing of a page.</summary>
public static class PagePlaces
{
    /// <summary>Keeps its distance to the upper edge.</summary>
    public static SceneObject At(this SceneObject target, float x, float y, float width, float height) =>
        target.Place(new Vector2(0, 1), new(width, height), new(x + width / 2, -y - height / 2));

    /// <summary>Keeps its distance to the lower edge; y is measured on the drawing.</summary>
    public static SceneObject AtFoot(this SceneObject target, float x, float y, float width, float height) =>
        target.Place(default, new(width, height), new(x + width / 2, Page.Height - y - height / 2));

    /// <summary>Keeps its distance to both edges: it takes the room that higher windows have.</summary>
    public static SceneObject Growing(this SceneObject target, float x, float y, float width, float height)
    {
        RectTransform rect = target.Rect;
        (rect.AnchorMin, rect.AnchorMax) = (default, new(0, 1));
        rect.OffsetMin = new(x, Page.Height - y - height);
        rect.OffsetMax = new(x + width, -y);
        return target;
    }

    public static T At<T>(this T component, float x, float y, float width, float height) where T : Component
    {
        component.Object.At(x, y, width, height);
        return component;
    }

    public static T AtFoot<T>(this T component, float x, float y, float width, float height) where T : Component
    {
        component.Object.AtFoot(x, y, width, height);
        return component;
    }

    public static T Growing<T>(this T component, float x, float y, float width, float height) where T : Component
    {
        component.Object.Growing(x, y, width, height);
        return component;
    }
}
