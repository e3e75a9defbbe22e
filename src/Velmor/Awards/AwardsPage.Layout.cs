/*
 * Builds the awards page and fills its grid. Make sets up the frame, the progress bar, the count
 * and an empty scrolling list, and leaves the page inactive. When the page is enabled, MakeCells
 * builds the cells anew, and disabling it empties the grid again. The places for cards start
 * without a picture and are returned, so that ShowCards can load one per frame. The sizes come
 * from Cell, which differs between phone and desktop.
 */
namespace Velmor.UI;

public sealed partial class AwardsPage
{
    const float GridWidth = 932, Gap = 4, LockSize = 20;

    /// <summary>The measures of a cell. On phones two stand in a row, with texts for smaller screens.</summary>
    readonly record struct CellLook(int Columns, float Height, float Medal, Vector2 Card, float Name, float Text)
    {
        /// <summary>
        /// Three columns give (932 - 2 * 4) / 3 = 308, two give 464.
        /// </summary>
        public float Width => (GridWidth - (Columns - 1) * Gap) / Columns;
    }

    static CellLook Cell => PlatformManager.IsMobile ? new(2, 92, 66, new(98, 70), 19, 16) : new(3, 66, 50, new(70, 50), 14, 11.5f);

    public static AwardsPage Make(SceneObject canvas)
    {
        Page frame = Skin.Page(canvas, "Awards", "MainMenu/Awards");
        var page = frame.Object.Add<AwardsPage>();
        frame.BackButton.Click.Bind(page.Close);
        frame.CanBeLow = true;
        SceneObject sheet = frame.Sheet;
        Skin.Picture(sheet, "Line", "Separator").At(8, 47, 944, 3).KeepAspect = false;
        page.share = Skin.Progress(sheet, "Share").At(640, 22, 220, 8);
        Skin.Picture(sheet, "CountSign", "Award").At(872, 14, 22, 22).TakesPointerHits = false;
        page.count = Skin.Text(sheet, "Count", size: 14).At(898, 10, 58, 30);
        page.count.Font = "BodyBold";
        page.count.Color = Palette.Brass;
        page.count.Wrap = false;
        page.count.AutoSize = (10, 14);
        page.list = Skin.List(sheet, "List").Growing(8, 54, 944, 478);
        page.grid = Skin.Group(page.list.Content, "Grid");
        page.Object.SetActive(false);
        return page;
    }

    /// <returns>the places for the cards</returns>
    List<(Painting Place, string Deck, int Card, bool IsOpen)> MakeCells(Achievements[] awards)
    {
        CellLook look = Cell;
        var cards = new List<(Painting, string, int, bool)>();
        grid.DestroyChildren();
        for (int i = 0; i < awards.Length; i++)
        {
            bool isWon = IsWon(awards[i]);
            (float x, float y) = (i % look.Columns * (look.Width + Gap), i / look.Columns * (look.Height + Gap));
            // Cells run row by row from index 0: with three columns, index 4 is at x = 312, y =
            // 70.
            SceneObject cell = Skin.DarkPlate(grid, awards[i].ToString()).At(x, y, look.Width, look.Height);
            // On the desktop margin is (66 - 50) / 2 = 8 and left is 66; right starts at 8 and
            // grows to 86 with one card, which leaves 234 or 156 units for the texts.
            float margin = (look.Height - look.Medal) / 2, left = look.Medal + margin * 2, right = margin;
            AwardParts.Medal(cell, awards[i], look.Medal, isWon).At(margin, margin, look.Medal, look.Medal);
            foreach ((string deck, int card) in AchievementManager.CardsOf(awards[i]))
            {
                Painting place = Skin.Painting(cell, "Card").At(look.Width - look.Card.X - margin, (look.Height - look.Card.Y) / 2, look.Card.X, look.Card.Y);
                cards.Add((place, deck, card, isWon));
                right += look.Card.X + margin;
            }
            AddTexts(cell, awards[i], isWon, look, left, look.Width - left - right);
        }
        // Rounds up, so 7 awards in three columns take 3 rows. The gap after the last row is taken
        // off: 3 * 70 - 4 = 206.
        int rows = (awards.Length + look.Columns - 1) / look.Columns;
        grid.Sized(GridWidth, rows * (look.Height + Gap) - Gap);
        return cards;
    }

    static void AddTexts(SceneObject cell, Achievements award, bool isWon, CellLook look, float x, float width)
    {
        // Heading and text are centred as one block: on the desktop it is 19.6 + 29.9 high and
        // begins 8.25 below the top of the cell.
        float heading = look.Name * 1.4f, y = (look.Height - heading - look.Text * 2.6f) / 2;
        Label name = Skin.Text(cell, "Name", $"Achievements/{award}Name", look.Name).At(x, y, width, heading);
        name.Font = "BodyBold";
        name.Color = isWon ? Palette.Brass : Palette.Faded;
        name.Wrap = false;
        name.AutoSize = (look.Name * 0.65f, look.Name);
        Label text = Skin.Text(cell, "Text", $"Achievements/{award}Description", look.Text).At(x, y + heading, width, look.Text * 2.6f);
        (text.Color, text.Align, text.AutoSize) = (isWon ? Palette.Light : Palette.Faded, Alignment.UpperLeft, (look.Text * 0.7f, look.Text));
    }
}
