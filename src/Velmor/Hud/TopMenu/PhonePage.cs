namespace Velmor.UI;

/// <summary>A page of information that covers a phone's screen until it is closed.</summary>
static class PhonePage
{
    const float Edge = 8, HeadHeight = 52;

    /// <returns>the screen with its shade, hidden, and the room for the content</returns>
    public static (SceneObject Screen, Label Title, SceneObject Content) Make(SceneObject parent, string name, Action closed)
    {
        SceneObject screen = Skin.Shade(parent, name), plate = Skin.Panel(screen, "Page").Fill(Edge, Edge, Edge, Edge);
        Label title = Skin.Title(plate, "Title").Fill(18, 0, 70, 0);
        (title.Rect.AnchorMin, title.Rect.SizeDelta, title.Rect.AnchoredPosition) = (new(0, 1), new(-88, HeadHeight), new(-26, -HeadHeight / 2));
        (title.Align, title.Size, title.Wrap) = (Alignment.MiddleLeft, 22, false);
        Skin.IconButton(plate, "Close", "Close").Place(new(1), new(40), new(-30, -28)).Click.Bind(closed);
        SceneObject content = Skin.Group(plate, "Content").Fill(14, 14, 14, HeadHeight);
        screen.SetActive(false);
        return (screen, title, content);
    }
}
