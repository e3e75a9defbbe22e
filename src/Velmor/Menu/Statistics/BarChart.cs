/*
 * Draws the chart anew on each call of Show, which empties the object, sets foot and text and
 * works out the places. Add reads those two fields, builds column, number and sign, and lets the
 * number rise with its column. Heights are shares of the rounded top that ChartAxis gives.
 */
namespace Velmor.UI;

/// <summary>A bar for each number, with its sign or name below it.</summary>
sealed class BarChart : Component
{
    const float LowestBar = 13, GrowSeconds = 0.3f;
    /// <summary>Bars are made of plates with smaller corners, which low ones have room for.</summary>
    const float PlateScale = 0.5f;

    /// <param name="Sign">a picture of the skin; without one the name stands there</param>
    public readonly record struct Bar(string Sign, string Name, int Value);

    float foot, text;

    /// <param name="isSmall">for several charts side by side</param>
    public void Show(IReadOnlyList<Bar> bars, bool isSmall = false)
    {
        Object.DestroyChildren();
        (foot, text) = isSmall ? (26, 13) : (54, 14);
        float head = isSmall ? 46 : 66, edge = isSmall ? 12 : 20, widest = isSmall ? 30 : 50;
        // Nine bars in a width of 698 get a pitch of 658 / 9 ≈ 73; 0.7 of that is 51, so the limit
        // of 50 holds.
        float pitch = (Rect.Width - 2 * edge) / bars.Count, width = Math.Min(widest, pitch * 0.7f), room = Rect.Height - foot - head;
        // Max throws on an empty list, so at least one bar is needed. Top is 1 or more even if all
        // values are 0; a largest value of 12 gives 15, and its bar fills 0.8 of the room.
        int top = ChartAxis.For(bars.Max(static bar => bar.Value)).Top;
        for (int i = 0; i < bars.Count; i++) Add(bars[i], edge + pitch * (i + 0.5f), width, pitch, room * bars[i].Value / top);
    }

    void Add(Bar bar, float x, float width, float pitch, float height)
    {
        SceneObject column = Skin.LitPlate(Object, bar.Name);
        (column.Rect.AnchorMin, column.Rect.AnchorMax, column.Rect.Pivot) = (default, default, new(0.5f, 0));
        column.Rect.AnchoredPosition = new(x, foot);
        // Stand divides the size by the same number, so the column keeps its intended size while
        // its corners shrink.
        column.Transform.LocalScale = new(PlateScale, PlateScale, 1);
        column.SetActive(bar.Value > 0);
        Label value = Skin.Text(Object, bar.Name + "Value", size: text);
        value.Text = $"{bar.Value}";
        value.Font = "BodyBold";
        value.Color = Palette.Brass;
        value.Align = Alignment.MiddleCenter;
        Stand(0);
        float grown = 0;
        Tweens.To(() => grown, Stand, height, GrowSeconds, column).Ease(EaseKind.CubicOut);

        if (bar.Sign != "") Skin.Picture(Object, bar.Name + "Sign", bar.Sign).Place(default, new(28), new(x, foot / 2));
        else
        {
            Label name = Skin.Text(Object, bar.Name + "Name", size: text - 1).Place(default, new(pitch - 4, foot), new(x, foot / 2));
            name.Text = bar.Name;
            name.Align = Alignment.MiddleCenter;
            name.AutoSize = (8, text - 1);
            name.Color = Palette.Faded;
        }

        void Stand(float high)
        {
            grown = high;
            column.Rect.SizeDelta = new Vector2(width, Math.Max(LowestBar, high)) / PlateScale;
            // Without a positive value the column is hidden and the number stands 12 above the
            // foot; other columns are at least 13 high, however small their share.
            value.Place(default, new(pitch, 20), new(x, foot + (bar.Value > 0 ? Math.Max(LowestBar, high) : 0) + 12));
        }
    }
}
