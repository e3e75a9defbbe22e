namespace Velmor.UI;

/// <summary>Keys press what the mouse could press: nothing that is hidden, closed or covered.</summary>
static class ScreenKeys
{
    public static bool Press(Button? button)
    {
        if (button.Alive() is not { } target || !IsReachable(target)) return false;
        target.Press();
        return true;
    }

    /// <summary>The button at this place among those that can be pressed below an object.</summary>
    public static Button? Nth(SceneObject? root, int index) => root.Alive()?.GetAllInChildren<Button>().Where(IsReachable).ElementAtOrDefault(index);

    /// <summary>The pane over what opens quietly lies there only from the next frame on.</summary>
    public static bool IsReachable(Button button) =>
        button.IsUsable && button.Object.GetInParents<OpensQuietly>() is not { IsQuiet: true } && IsInFront(button.Object, button.Rect);

    /// <summary>In the last frame this, or a part of it, was seen in the middle of that place.</summary>
    public static bool IsInFront(SceneObject target, RectTransform place)
    {
        Vector3[] corners = place.GetWorldCorners();
        Vector3 middle = (corners[0] + corners[2]) / 2;
        if (middle.X < 0 || middle.Y < 0 || middle.X > Display.Size.X || middle.Y > Display.Size.Y) return false;   // such as the mat while others act
        List<Graphic> hits = Ui.HitsAt(new(middle.X, middle.Y));
        for (SceneObject? at = hits.Count > 0 ? hits[^1].Object : null; at != null; at = at.Parent)
            if (at == target) return true;
        return false;
    }
}
