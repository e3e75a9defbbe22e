/*
 * Shows pieces, text effects, layouts and a blur apart from the course of a match. AddEffects
 * registers the panels; the pooled pieces and the blur are laid over a board, while texts and
 * layouts get a window on the canvas they are handed. The methods share no state of their own and
 * can be opened in any order.
 */
namespace Velmor;

public static partial class Gallery
{
    static void AddEffects()
    {
        Add("PooledPieces", _ => ShowPooledPieces());
        Add("TextEffects", ShowTextEffects);
        Add("Layouts", ShowLayouts);
        Add("AchievementsDebug", canvas => AchievementsDebugWindow.Template.Make(canvas));
        Add("Blur", _ =>
        {
            ShowWholeBoard();
            new SceneObject("Blur").Add<Blur2RT>().renderTextureOnly = false;
        });
    }

    /// <summary>One piece of every pool, in the order of the pools.</summary>
    static void ShowPooledPieces()
    {
        ShowBoard(pitch: 45, distance: 18, target: new(0, 0, 0));
        for (int id = 0; id < 13; id++)
        {
            SceneObject piece = ResourcesObjectPoolScript.Instance.GetPooledObject(id)!;
            // Four pieces fill a line before the next begins, as id / 4 is a whole-number
            // division. Id 6, for example, gives x = 3 - 1 * 2 = 1 and z = 4 - 2 * 2.6 = -1.2; id
            // 12 stands alone at x = -3.
            piece.Transform.Position = new(3 - id / 4 * 2, 1, 4 - id % 4 * 2.6f);
            // Ids 4 to 8 are shown at half size.
            if (id is > 3 and < 9) piece.Transform.LocalScale = new(0.5f);
            // Piece 9 gets its picture here, on its first child, which must carry a SpriteView.
            if (id == 9) piece.Transform.GetChild(0).Object.Get<SpriteView>()!.Sprite = SkinPictures.Get("Speed");
            if (id == 9) piece.Transform.GetChild(0).LocalScale = new(0.25f);
            piece.SetActive(true);
        }
    }

    static void ShowTextEffects(SceneObject canvas)
    {
        SceneObject window = Skin.Window(canvas, "Window", 500, 220);
        var gradient = Skin.Group(window, "Gradient").Place(new(0.5f, 1), new(440, 60), new(0, -60)).Add<GradientText>();
        gradient.Text = "Victory of Varuza";
        gradient.Font = "Headline";
        gradient.Size = 36;
        gradient.Align = Alignment.MiddleCenter;
        (gradient.topColor, gradient.bottomColor) = (Palette.Light, Color.Hex("#C9772B"));
        Label label = Skin.Title(window, "Curved").Place(new(0.5f, 0), new(440, 60), new(0, 70));
        (label.Text, label.Size) = ("The road bends through the hills", 24);
        // The curve is a component on the label's own object, so it works on the text and size set
        // just before.
        label.Object.Add<CurvedText>().CurveScale = 8;
    }

    static void ShowLayouts(SceneObject canvas)
    {
        SceneObject window = Skin.Window(canvas, "Window", 640, 340);
        var grid = Skin.Group(window, "Grid").Place(new(0, 0.5f), new(280, 260), new(170, 0)).Add<StretchyGridLayout>();
        (grid.constraintCount, grid.spacing, grid.startCorner) = (3, new(6), StretchyGridLayout.Corner.LowerRight);
        // Seven cells at three to a line leave one over, so a line that is not full can be seen
        // too, counted from the lower right corner.
        for (int i = 1; i < 8; i++) Skin.Button(grid.Object, $"Cell{i}", "").Label.Text = $"{i}";
        var row = Skin.Group(window, "Row").Place(new(1, 1), new(280, 60), new(-170, -70)).Add<HorizontalPercentageLayoutGroup>();
        row.expandHeight = true;
        var column = Skin.Group(window, "Column").Place(new(1, 0), new(280, 160), new(-170, 110)).Add<VerticalPercentageLayoutGroup>();
        column.expandWidth = true;
        // The cast gives row and column a common type, so one loop can put three buttons into
        // both.
        foreach (Component group in (Component[])[row, column])
            for (int i = 1; i < 4; i++) Skin.Button(group.Object, $"Part{i}", "").Label.Text = $"{i}";
    }
}
