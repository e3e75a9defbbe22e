public sealed partial class ObbDownloader
{
    /// <summary>
    /// The component is made before its popup, because the popup is stored in its field and the
    /// button is bound to its method.
    /// </summary>
    public static readonly Template<ObbDownloader> Template = new(_ =>
    {
        SceneObject canvas = Skin.Canvas("ObbDownloader", CanvasOrder.Dialog);
        var downloader = canvas.Add<ObbDownloader>();
        SceneObject popup = downloader.downloadObbPopup = Skin.Window(canvas, "DownloadObbPopup", 340, 150);
        Label text = Skin.Text(popup, "Text", "Boot/DataMissing").Fill(24, 64, 24, 20);
        text.Align = Alignment.MiddleCenter;
        Button button = Skin.Button(popup, "Download", "Boot/Download", ButtonKind.Main).Place(new(0.5f, 0), new(150, 36), new(0, 40));
        button.Click.Bind(downloader.DownloadObbButton_OnClick);
        // Hidden until DoTheJob finds that the main data file has no path.
        popup.SetActive(false);
        return downloader;
    });
}
