/*
 * Shows one picture in a clipped cell with a spinner, either a game's icon or one screenshot of
 * the strip in GameDetailsPopup. Make builds a cell that can be pressed and MakePicture one that
 * cannot; Init then ties the cell to its pop-up and image number and has to run before
 * LoadThumbnail or LoadImage. Both loads meet in _DisplayImage, which skips what is already there,
 * and a press goes back to the pop-up's Zoom. UpdateScrollView sizes the cells while they are in
 * the strip.
 */
using PentrixNet.Network.RestApi;
using Velmor;
using static PentrixNet.UserInterface.KitLook;

namespace PentrixNet.UserInterface;

/// <summary>A picture of a game, with a sign while it is loading. A screenshot comes in its small form first.</summary>
public class CrossPromoContainer : Component
{
    public enum Imagetype { Thumbnail, Screenshoot }

    public sealed class UI
    {
        public SceneObject Loading = null!;
        public LayoutElement Layout = null!;
        public Image Image = null!;
    }

    /// <summary>In place of a screenshot's number.</summary>
    public const int IsIcon = -1;

    /// <summary>
    /// One flag for each Imagetype, set once that form has loaded. Init leaves the flags alone, so
    /// a cell serves a single screenshot.
    /// </summary>
    readonly bool[] isKnown = new bool[2];
    GameDetailsPopup? _popup;
    int _imagesIndex = IsIcon;
    Routine? loading;

    // Set where the object is built.
    public bool destroyOnDisable;
    public UI uiContainer = null!;

    public virtual void Init(GameDetailsPopup popup, int imageIndex)
    {
        (_popup, _imagesIndex) = (popup, imageIndex);
        uiContainer.Image.Sprite = null;
        uiContainer.Image.Object.SetActive(false);
        Object.SetActive(true);
    }

    public void LoadImage(ShowcaseProduct product) => _DisplayImage(product, Imagetype.Screenshoot);
    public void LoadThumbnail(ShowcaseProduct product) => _DisplayImage(product, Imagetype.Thumbnail);

    void _DisplayImage(ShowcaseProduct product, Imagetype type)
    {
        // The large form also serves in the strip.
        if (_imagesIndex == IsIcon || isKnown[(int)type] || isKnown[(int)Imagetype.Screenshoot]) return;
        // Just one load runs per cell. If a cell is zoomed while its small form is still coming,
        // that load stops and the large one starts; otherwise the small picture could arrive last
        // and replace the large one.
        loading?.Stop();
        uiContainer.Loading.SetActive(true);
        ShowcaseImage image = product.Images[_imagesIndex];
        string? address = type == Imagetype.Thumbnail ? image.ThumbUrl : image.ImageUrl;
        loading = StartRoutine(CrossPromoCacheManager.LoadProductImage(product, address, uiContainer.Image, isLoaded =>
        {
            // A failed load leaves the flag false, so the next zoom in or out tries again.
            isKnown[(int)type] = isLoaded;
            HideLoading();
        }));
    }

    public void HideLoading() => uiContainer.Loading.SetActive(false);
    public void ImageContainer_Clicked() => _popup?.Zoom(this);

    /// <summary>
    /// Move passes 0 for the look in the strip and 1 for the fully zoomed picture, with the values
    /// between them during the animation.
    /// </summary>
    internal void ShowWhole(float share) => uiContainer.Image.Object.Get<CoveringPicture>()!.Whole = share;

    protected override void OnDisabled()
    {
        // The check keeps Destroy from being called again when the object is disabled because it
        // is being destroyed.
        if (destroyOnDisable && !Object.IsDestroyed) Object.Destroy();
    }

    internal static CrossPromoContainer Make(SceneObject parent)
    {
        CrossPromoContainer cell = MakePicture(parent, "Screenshot");
        var button = cell.Object.Add<Button>();
        button.Tints = ControlTints.None;
        button.Click.Bind(cell.ImageContainer_Clicked);
        button.Reachable(marksInside: true);
        return cell;
    }

    internal static CrossPromoContainer MakePicture(SceneObject parent, string name)
    {
        SceneObject root = Skin.Group(parent, name);
        root.Add<Image>().Color = Color.Clear;
        root.Add<ClipRect>();
        var cell = root.Add<CrossPromoContainer>();
        cell.uiContainer = new() { Layout = root.Add<LayoutElement>(), Image = CoveringPicture.Make(root), Loading = Spinner(root, 32, Faded).Object };
        return cell;
    }
}

/// <summary>Keeps the pictures of a strip as high as the strip, and square.</summary>
public sealed class UpdateScrollView : Component
{
    protected override void OnFrame()
    {
        // The strip's height differs between phones and larger screens, so the size is set anew on
        // each frame. A zoomed cell has another parent meanwhile and keeps the last size it got
        // here, which ZoomIn reads.
        foreach (Transform child in Transform.Children)
            if (child.Object.Get<LayoutElement>() is { } element) element.PreferredWidth = element.PreferredHeight = Rect.Height;
    }
}
