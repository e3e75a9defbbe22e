public sealed partial class ConnectionPanel
{
    /// <summary>
    /// The component sits on the shade and not on the window inside it, so switching the panel's
    /// object shows or hides both together.
    /// </summary>
    public static readonly Template<ConnectionPanel> Template = new(parent =>
    {
        SceneObject screen = Skin.Shade(parent, "ConnectionPanel");
        SceneObject window = Skin.Window(screen, "Window", 320, 150);
        window.Add<FittedWindow>();
        var panel = screen.Add<ConnectionPanel>();
        panel.connectingText = Skin.Title(window, "Text").Fill(20, 72, 20, 24);
        panel.connectingText.Size = 16;
        panel.dotText = Skin.Title(window, "Dots").Place(new(0.5f, 0), new(60, 24), new(0, 68));
        panel.cancelButton = Skin.Button(window, "Cancel", "Common/Cancel").Place(new Vector2(0.5f, 0), new(110, 30), new(0, 40));
        // The button only raises Cancelled. Hiding the panel is left to whoever listens.
        panel.cancelButton.Click.Bind(panel.Cancelled.Raise);
        panel.cancelButton.Object.Add<InvokeButtonOnAndroidBack>();
        return panel;
    });
}
