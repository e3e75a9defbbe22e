/*
 * Fills in App's frame steps by calling Input, Ui, Layout and WorldViews; in the picture, world
 * views are filled before canvases.
 */
namespace Velmor.Engine;

/// <summary>Where the frame reaches devices and interface.</summary>
public static partial class App
{
    static partial void ReadDevices() => Input.NextFrame();
    static partial void SendPointerEvents() => Ui.NextFrame();
    static partial void LayOut() => Layout.NextFrame();

    static partial void FillPicture(Picture picture)
    {
        WorldViews.Fill(picture);
        Ui.Fill(picture.Canvases);
    }
}
