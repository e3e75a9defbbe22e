/*
 * Shows the menu's background painting and moves on by one picture per run of the program.
 * OnCreated starts the choice: the first time it follows the stored index, later it reuses the
 * index held by SaveBackgroundIndex, guided by the static isChosen. If the bundle or the picture
 * is missing, the painting keeps what it has.
 */
namespace Velmor.UI;

/// <summary>A large painting, another one at each start of the program. Its left side is dark, so that title and buttons can be read on all of them.</summary>
public sealed class SetupMenuGraphics : Component
{
    static bool isChosen;

    static SetupMenuGraphics() => App.Resetting += () => isChosen = false;

    Painting menuBackground = null!;

    public static readonly Template<SetupMenuGraphics> Template = new(canvas =>
    {
        SceneObject area = Skin.Group(canvas, "Graphics");
        var graphics = area.Add<SetupMenuGraphics>();
        area.Add<SaveBackgroundIndex>();
        graphics.menuBackground = Skin.Painting(area, "Background", framed: false);
        graphics.menuBackground.Show(new(0.55f, 0.5f));
        Image shade = Skin.Picture(area, "Shade", "SideShade");
        (shade.KeepAspect, shade.Rect.AnchorMax) = (false, new(0.56f, 1));
        return graphics;
    });

    protected override void OnCreated() => SetupNewBackground();

    void SetupNewBackground()
    {
        if (AssetBundleManager.LoadAssetBundle(AssetBundleManager.BUNDLE_GRAPHIC_BACKGROUNDS_MENU) is not { } bundle) return;
        int previous = Prefs.GetInt(SaveBackgroundIndex.BackgroundPrefs);
        // With five sprites, 3 is followed by 4 and 4 by 0; a stored index out of range also gives
        // 0.
        int next = isChosen ? SaveBackgroundIndex.BackgroundIndex : previous >= 0 && previous < bundle.Sprites.Count - 1 ? previous + 1 : 0;
        isChosen = true;
        Log.Info($"Background id: {next}");
        if (bundle.Sprite(SaveBackgroundIndex.PictureOf(next)) is not { } picture) return;
        menuBackground.Sprite = picture;
        SaveBackgroundIndex.BackgroundIndex = next;
    }
}
