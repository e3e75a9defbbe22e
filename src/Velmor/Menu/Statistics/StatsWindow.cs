/*
 * Gives the tabs of the statistics page their common parts. The page empties the room and calls
 * Show, and a derived window can then add up the games with Sum, lay out a row of tiles with
 * ShowNumbers and put plates for charts below it. Nothing is kept between two calls except the
 * name.
 */
using System.Globalization;
using Velmor.Multiplayer.Data;

namespace Velmor.UI;

/// <summary>One tab of the statistics: large numbers above, charts below. It is drawn anew whenever something else is chosen.</summary>
abstract class StatsWindow(string name)
{
    protected const float Gap = 4;
    const float TilesHeight = 92;

    public string Name { get; } = name;

    /// <param name="games">what the chosen games with each faction and mat come to</param>
    public abstract void Show(SceneObject room, PlayerStats record, IReadOnlyList<GameTotals> games);

    protected static GameTotals Sum(IReadOnlyList<GameTotals> games)
    {
        // Adds into a new object, so the totals in the player's record stay as they are.
        GameTotals sum = new();
        foreach (GameTotals part in games) sum.Add(part);
        return sum;
    }

    protected static void ShowNumbers(SceneObject room, params (string Term, string Value)[] shown)
    {
        SceneObject numbers = Skin.Group(room, "Numbers");
        // One gap is added to the width because the last tile has none after it. For a width of
        // 400 and 4 tiles the pitch is 101 and each tile 97 wide, so the last runs from 303 to
        // 400.
        float pitch = (room.Rect.Width + Gap) / shown.Length;
        for (int i = 0; i < shown.Length; i++)
        {
            SceneObject tile = Skin.DarkPlate(numbers, shown[i].Term).At(i * pitch, 0, pitch - Gap, TilesHeight);
            Label name = Skin.Text(tile, "Name", "Statistics/" + shown[i].Term, 13).At(16, 10, pitch - 28, 20);
            (name.Color, name.Wrap, name.AutoSize) = (Palette.Faded, false, (8, 13));
            Headline(tile, "Value", shown[i].Value, 44).At(16, 30, pitch - 28, 54);
        }
    }

    /// <summary>The room below the numbers.</summary>
    protected static SceneObject AddPlate(SceneObject room, string name, string term, float top = TilesHeight + 6)
    {
        // The default top is 92 + 6 = 98, just clear of the tiles.
        SceneObject plate = Skin.DarkPlate(room, name).Fill(top: top);
        AddHeading(plate, term);
        return plate;
    }

    protected static void AddHeading(SceneObject plate, string term)
    {
        Label heading = Skin.Title(plate, "Heading", "Statistics/" + term).At(18, 8, 330, 26);
        (heading.Align, heading.Wrap, heading.AutoSize) = (Alignment.MiddleLeft, false, (10, 18));
    }

    protected static Label Headline(SceneObject parent, string name, string text, float size, Alignment align = Alignment.MiddleLeft)
    {
        Label label = Skin.Title(parent, name);
        label.Text = text;
        label.Size = size;
        label.Align = align;
        label.Color = Palette.Light;
        label.Wrap = false;
        // Long text may shrink to two fifths of the size, from 44 down to 17.6.
        label.AutoSize = (size * 0.4f, size);
        return label;
    }

    /// <summary>
    /// The cast cuts off the fraction, 12.9 becoming 12; Rounded therefore rounds before it calls
    /// this.
    /// </summary>
    protected static string Whole(double number) => ((int)number).ToString(CultureInfo.InvariantCulture);
    protected static string Rounded(int sum, int count) => count == 0 ? "0" : Whole(Math.Round((double)sum / count, MidpointRounding.AwayFromZero));
}
