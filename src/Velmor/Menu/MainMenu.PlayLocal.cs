/*
 * Builds the panel that opens to the right of the entry column, once, while the first screen is
 * put together. The resume button is made by hand because it carries a painting, a line of
 * information and a rim; the other three come from the local Entry. The panel ends up hidden, and
 * ShowPlayLocal opens and closes it from then on.
 */
namespace Velmor.UI;

public sealed partial class MainMenu
{
    /// <summary>Opens beside "Play" and says what can be played on this device.</summary>
    void AddPlayLocal(SceneObject screen)
    {
        const float width = 300, height = 244, gap = 8;
        // Level with the top of the column: with Foot at 36 the middle is at x 40 + 244 + 8 + 150
        // = 442 and y 36 + 264 - 122 = 178.
        Vector2 middle = new(Left + ColumnWidth + gap + width / 2, Foot + ColumnHeight - height / 2);
        playLocal = Skin.Panel(screen, "PlayLocal").Place(default, new(width, height), middle);
        newGameButton = Entry("NewGame", ButtonKind.Main, "Plus", 12, 52, 22, HotSeatMenu);
        newGameButton.Label.AutoSize = (12, 22);

        resumeGameButton = Skin.Button(playLocal, "Resume", "").At(12, 72, 276, 62);
        resumeGameButton.Click.Bind(ResumeGame);
        SceneObject face = Skin.Group(resumeGameButton.Object, "Face");
        face.Add<LayoutElement>().Ignore = true;
        Sprite? painting = Bundle.Load(AssetBundleManager.BUNDLE_GRAPHIC_BACKGROUNDS_MENU)?.Sprite("Background_Menu_02");
        resumePicture = Skin.Painting(face, "Picture", painting, shade: PaintingShade.Left);
        resumePicture.Show(new(0.33f, 0.45f), 1.5f);
        Skin.Picture(face, "Icon", "Play").At(15, 18, 24, 24).TakesPointerHits = false;
        Skin.Text(face, "Name", "MainMenu/Resume", 15).At(56, 10, 200, 22).Font = "BodyBold";
        resumeInfo = Skin.Text(face, "Info", size: 11).At(56, 31, 200, 18);
        (resumeInfo.Color, resumeInfo.Wrap) = (Palette.Faded, false);
        resumeRim = Skin.Rim(resumeGameButton.Object, Color.Hex("#FFD36A"));

        Entry("LoadGame", ButtonKind.Plain, "Save", 142, 40, 18, OnLoadGameClicked);
        Entry("Statistics", ButtonKind.Plain, "Chart", 190, 40, 18, ShowStatsPanel);
        // Also switches playIsOpen and besidePlayLocal, so AddStartScreen has to have made both
        // before it calls this method.
        ShowPlayLocal(false);

        Button Entry(string name, ButtonKind kind, string icon, float y, float high, float iconSize, Action click)
        {
            Button button = Skin.SignButton(playLocal, name, "MainMenu/" + name, icon, iconSize, kind).At(12, y, 276, high);
            button.Click.Bind(click);
            return button;
        }
    }
}
