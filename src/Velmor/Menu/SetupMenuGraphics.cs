using System.Globalization;

namespace Velmor.UI;

/// <summary>A large picture, another one at each visit.</summary>
public sealed class SetupMenuGraphics : Component
{
    const string PictureName = "Background_Menu_";

    Image menuBackground = null!;

    public static readonly Template<SetupMenuGraphics> Template = new(canvas =>
    {
        SceneObject area = Skin.Group(canvas, "Graphics");
        var graphics = area.Add<SetupMenuGraphics>();
        area.Add<SaveBackgroundIndex>();
        Image background = graphics.menuBackground = Skin.Picture(area, "Background");
        background.Color = Palette.Night;
        background.Object.Add<AspectFitter>().Mode = AspectMode.EnvelopeParent;
        background.Object.Get<AspectFitter>()!.Ratio = 16 / 9f;

        Image shade = Skin.Picture(area, "Shade", "SideShade");
        (shade.KeepAspect, shade.Rect.AnchorMax) = (false, new(0.5f, 1));
        return graphics;
    });

    protected override void OnCreated() => SetupNewBackground();

    void SetupNewBackground()
    {
        if (AssetBundleManager.LoadAssetBundle(AssetBundleManager.BUNDLE_GRAPHIC_BACKGROUNDS_MENU) is not { } bundle) return;
        int previous = Prefs.GetInt(SaveBackgroundIndex.BackgroundPrefs);
        int next = previous >= 0 && previous < bundle.Sprites.Count - 1 ? previous + 1 : 0;
        Log.Info($"Background id: {next}");
        if (bundle.Sprite(PictureName + next.ToString("00", CultureInfo.InvariantCulture)) is not { } picture) return;
        (menuBackground.Sprite, menuBackground.Color) = (picture, Color.White);
        menuBackground.Object.Get<AspectFitter>()!.Ratio = picture.Size.X / picture.Size.Y;
        SaveBackgroundIndex.BackgroundIndex = next;
    }
}
