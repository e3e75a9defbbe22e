namespace Velmor;

/// <summary>
/// A page outside a match: the way back and the title above, the one red button at the lower right, all else on
/// <see cref="Sheet"/>. Behind it lies the menu's painting, soft. Made by <see cref="Skin.Page"/>.
/// </summary>
public sealed class Page : Component
{
    /// <summary>The size of the drawings that pages are made from.</summary>
    public const float Width = 960, Height = 540;
    /// <summary>As low as a page can be that was told so: phones are long and low, and the width is what makes it large there.</summary>
    const float LowHeight = 444;
    const string SoftPictures = "graphic_backgrounds_menu_soft";
    const float FadeSeconds = 0.2f;

    static readonly List<Page> shown = [];

    /// <summary>The page that was opened last and is still shown.</summary>
    public static Page? Front => shown.LastOrDefault();

    /// <summary>The painting of the menu, out of focus.</summary>
    public static Sprite? SoftPicture =>
        Bundle.Load(SoftPictures)?.Sprite(SaveBackgroundIndex.PictureOf(SaveBackgroundIndex.BackgroundIndex));

    /// <summary>In the middle of the window and as high as it; see <see cref="PagePlaces"/>.</summary>
    public SceneObject Sheet { get; internal set; } = null!;
    public Painting Background { get; internal set; } = null!;
    public Label Title { get; internal set; } = null!;
    /// <summary>Bind what leads back. Escape presses it too.</summary>
    public Button BackButton { get; internal set; } = null!;
    /// <summary>Hidden until it is offered.</summary>
    public Button MainButton { get; internal set; } = null!;
    /// <summary>Its content gets by with less height than its drawing has.</summary>
    public bool CanBeLow { get; set; }
    internal UiGroup Fading = null!;
    internal SceneObject Veil = null!;

    /// <summary>What most players do next on this page.</summary>
    public Button Offer(string term, Action clicked)
    {
        MainButton.Label.Term = term;
        MainButton.Click.Bind(clicked);
        MainButton.Object.SetActive(true);
        return MainButton;
    }

    /// <summary>What stands in the scene takes the place of the painting.</summary>
    public void ShowWorld()
    {
        Background.Object.SetActive(false);
        Veil.SetActive(false);
    }

    protected override void OnEnabled()
    {
        shown.Add(this);
        Background.Sprite = SoftPicture;
        Fading.Alpha = 0;
        Fading.TweenAlpha(1, FadeSeconds).Unscaled();
    }

    protected override void OnDisabled()
    {
        shown.Remove(this);
        Tweens.Kill(Fading);
    }

    /// <summary>Small canvases show the same sheet smaller.</summary>
    protected override void OnRectChanged()
    {
        float scale = Math.Min(1, Math.Min(Rect.Width / Width, Rect.Height / (CanBeLow ? LowHeight : Height)));
        Sheet.Place(new Vector2(0.5f), new(Width, Rect.Height / scale));
        Sheet.Transform.LocalScale = new(scale, scale, 1);
    }
}
