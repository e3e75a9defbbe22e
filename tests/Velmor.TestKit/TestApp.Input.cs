namespace Velmor.TestKit;

/// <summary>Pointer and keys, fed the way the window feeds them.</summary>
public sealed partial class TestApp
{
    /// <summary>What has just opened may take no click yet.</summary>
    const float LongestWaitForPanel = 0.6f;

    /// <summary>Moves the pointer to the middle of an element, presses and releases there. Fails if something else stays in front.</summary>
    public void Click(string path) => Click(Find(path));

    public void Click(SceneObject target)
    {
        for (float waited = 0; (!CanBeClicked(target) || Ui.IsUnread(CentreOf(target))) && waited < LongestWaitForPanel; waited += Step) Frame();
        Vector2 point = CentreOf(target);
        if (!IsInFront(target, point))
            throw new TestFailure($"{target.Name} cannot be clicked: {(IsOnScreen(point)
                ? FrontAt(point)?.Object.Name ?? "nothing"
                : "the edge of the window")} is at {point}");
        Click(point);
    }

    /// <summary>Press, frame, release, frame.</summary>
    public void Click(Vector2 point, int button = 0)
    {
        Input.Feed(InputEvent.Move(point));
        Input.Feed(InputEvent.Button(button, true));
        Frame();
        Input.Feed(InputEvent.Button(button, false));
        Frame();
    }

    public void Hover(string path) => MoveTo(CentreOf(Find(path)));

    public void MoveTo(Vector2 point)
    {
        Input.Feed(InputEvent.Move(point));
        Frame();
    }

    /// <summary>Presses at one point, moves to the other in a few frames and releases there.</summary>
    public void Drag(Vector2 from, Vector2 to)
    {
        const int Moves = 5;
        MoveTo(from);
        Input.Feed(InputEvent.Button(0, true));
        Frame();
        for (int i = 1; i <= Moves; i++) MoveTo(Vector2.Lerp(from, to, (float)i / Moves));
        Input.Feed(InputEvent.Button(0, false));
        Frame();
    }

    public void KeyPress(Key key)
    {
        Input.Feed(InputEvent.Key(key, true));
        Frame();
        Input.Feed(InputEvent.Key(key, false));
        Frame();
    }

    /// <summary>Characters for the focused text field.</summary>
    public void Type(string text)
    {
        Input.Feed(InputEvent.Text(text));
        Frame();
    }

    public static Vector2 CentreOf(SceneObject target)
    {
        Vector3[] corners = target.Rect.GetWorldCorners();
        Vector3 middle = (corners[0] + corners[2]) / 2;
        return Engine.Canvas.Of(target.Transform) is { Mode: CanvasMode.World } && Camera.Main != null ? PixelOf(middle) : new(middle.X, middle.Y);
    }

    /// <summary>Where a place of the board is seen, for clicks on it.</summary>
    public static Vector2 PixelOf(Vector3 place)
    {
        Vector3 pixel = Camera.Main!.WorldToScreen(place);
        return new(pixel.X, pixel.Y);
    }

    /// <summary>A click on its middle reaches it.</summary>
    public static bool CanBeClicked(SceneObject target) => IsInFront(target, CentreOf(target));

    /// <summary>No part of the interface lies there.</summary>
    public static bool IsFree(Vector2 point) => FrontAt(point) == null;

    public static Graphic? FrontAt(Vector2 point) => Ui.HitsAt(point) is { Count: > 0 } hits ? hits[^1] : null;

    public static bool IsOnScreen(Vector2 point) => point is { X: >= 0, Y: >= 0 } && point.X < Display.Size.X && point.Y < Display.Size.Y;

    public static bool IsInFront(SceneObject target, Vector2 point)
    {
        if (!IsOnScreen(point)) return false;
        for (SceneObject? at = FrontAt(point)?.Object; at != null; at = at.Parent)
            if (at == target) return true;
        return false;
    }
}
