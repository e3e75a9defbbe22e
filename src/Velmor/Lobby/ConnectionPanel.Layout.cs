public sealed partial class ConnectionPanel
{
    /// <summary>
    /// The component sits on the shade, which is the parent of the window, so the panel's own
    /// object holds both. Text and dots are separate labels that can change independently.
    /// </summary>
    public static readonly Template<ConnectionPanel> Template = new(parent =>
    {
        SceneObject screen = Skin.Shade(parent, "ConnectionPanel");
        SceneObject window = Skin.Window(screen, "Window", 320, 120);
        var panel = screen.Add<ConnectionPanel>();
        panel.connectingText = Skin.Title(window, "Text").Fill(20, 44, 20, 24);
        panel.connectingText.Size = 16;
        panel.dotText = Skin.Title(window, "Dots").Place(new(0.5f, 0), new(60, 24), new(0, 38));
        return panel;
    });
}
