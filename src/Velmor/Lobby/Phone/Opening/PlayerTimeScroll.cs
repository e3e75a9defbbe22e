/*
 * A wheel of numbers on top of a scroll view. Make lays out one label per value with blank rows
 * before and after, so that the first and the last value can reach the middle too. The scroll
 * position is the one source of truth: 1 means the first value and 0 the last. OnLateFrame reads
 * it, derives the current value, and draws a wheel left alone onto the nearest row; Activate sets
 * it from outside.
 */
namespace Velmor.Multiplayer;

/// <summary>The values of a wheel.</summary>
public sealed record PlayerTimeScrollData(int MIN_VALUE = 0, int MAX_VALUE = 30, int STEP = 1)
{
    /// <summary>
    /// Both ends count: 0 to 30 in steps of 1 gives 30 / 1 + 1 = 31 values. The division drops any
    /// remainder, so a maximum off the grid is left out: 10 to 25 in steps of 10 gives 10 and 20.
    /// The step must not be 0.
    /// </summary>
    public int[] Values { get; } = [.. Enumerable.Range(0, (MAX_VALUE - MIN_VALUE) / STEP + 1).Select(i => MIN_VALUE + i * STEP)];
}

/// <summary>A wheel of numbers: the one in the middle counts, and the wheel comes to rest on one.</summary>
public sealed class PlayerTimeScroll : Component
{
    /// <summary>
    /// Whole division, 7 / 2 = 3 blank rows at each end.
    /// </summary>
    const int ENTRIES_VISIBLE_AT_ONCE = 7, Placeholders = ENTRIES_VISIBLE_AT_ONCE / 2;
    /// <summary>
    /// Settling is the share of the remaining way covered per second, Settled a distance in scroll
    /// position, not in rows.
    /// </summary>
    const float RowHeight = 31, Settling = 12, Settled = 0.002f;

    readonly List<Label> entries = [];
    PlayerTimeScrollData data = null!;
    ScrollView list = null!;
    Vector2 lastPosition;
    int currentPage;

    public int Value => data.Values[currentPage];

    public static PlayerTimeScroll Make(SceneObject parent, string name, string unitTerm, PlayerTimeScrollData data)
    {
        Image field = Skin.Picture(parent, name, "Field");
        (field.Kind, field.KeepAspect) = (ImageKind.Sliced, false);
        var wheel = field.Object.Add<PlayerTimeScroll>();
        wheel.data = data;
        Skin.LitPlate(field.Object, "Now").At(4, 91, 144, 40);
        Label unit = Skin.Text(field.Object, "Unit", unitTerm, 15).At(86, 95, 60, 32);
        (unit.Color, unit.Wrap) = (Palette.Brass, false);

        // Centres the view on 111, the middle of the lit plate (91 + 40 / 2). It is 7 * 31 = 217
        // high and so begins at 2.5.
        SceneObject view = Skin.Group(field.Object, "View").At(4, 111 - RowHeight * ENTRIES_VISIBLE_AT_ONCE / 2, 144, RowHeight * ENTRIES_VISIBLE_AT_ONCE);
        view.Add<ClipRect>();
        // Invisible, but gives the pointer something to hit between the numbers.
        view.Add<Image>().Color = Color.Clear;
        // 31 values make 37 rows, 1147 high. Less the 217 of the view that leaves 930 to scroll,
        // exactly 30 rows, so each value is one even step of the position.
        int rows = data.Values.Length + 2 * Placeholders;
        SceneObject content = Skin.Group(view, "Content");
        (content.Rect.AnchorMin, content.Rect.AnchorMax, content.Rect.Pivot) = (new(0, 1), Vector2.One, new(0.5f, 1));
        (content.Rect.SizeDelta, content.Rect.AnchoredPosition) = (new(0, rows * RowHeight), default);
        wheel.list = view.Add<ScrollView>();
        (wheel.list.Viewport, wheel.list.Content) = (view, content);
        for (int i = 0; i < data.Values.Length; i++)
        {
            Label entry = Skin.Text(content, $"Value{data.Values[i]}", size: 24).At(6, (i + Placeholders) * RowHeight, 70, RowHeight);
            (entry.Font, entry.Align, entry.Text) = ("BodyBold", Alignment.MiddleCenter, $"{data.Values[i]:00}");
            wheel.entries.Add(entry);
        }
        return wheel;
    }

    /// <summary>Shows the wheel on this value, or on its first one.</summary>
    public void Activate(int value)
    {
        Object.SetActive(true);
        currentPage = Math.Max(0, Array.IndexOf(data.Values, value));
        // Setting both keeps the next OnLateFrame from taking the jump for a movement by hand.
        list.Position = lastPosition = new(0, PositionOf(currentPage));
        ShowNearness();
    }

    /// <summary>
    /// With 31 values, page 6 lies at 1 - 6 / 30 = 0.8. At least two values are needed, or this
    /// divides by zero.
    /// </summary>
    float PositionOf(int page) => 1 - (float)page / (data.Values.Length - 1);

    protected override void OnLateFrame()
    {
        Vector2 position = list.Position;
        // A finger that holds the wheel still must not have it pulled away, hence the look at the
        // button.
        bool rests = position == lastPosition && !Input.Button(0);
        // The reverse of PositionOf, rounded to the nearest row: 0.79 gives 0.21 * 30 = 6.3, so
        // page 6. The clamp keeps the index valid when the list is dragged past its ends.
        currentPage = Math.Clamp((int)MathF.Round((1 - position.Y) * (data.Values.Length - 1)), 0, data.Values.Length - 1);
        float left = PositionOf(currentPage) - position.Y;
        // Covers a share of the way in each frame, a fifth at 60 frames per second, and the cap of
        // 1 prevents overshooting in a long frame. As shares alone would never quite arrive, the
        // last bit is a jump.
        if (rests && left != 0)
            list.Position = new(0, MathF.Abs(left) < Settled ? PositionOf(currentPage) : position.Y + left * Math.Min(1, Settling * Clock.UnscaledDeltaTime));
        // What settles by itself still rests.
        lastPosition = rests ? list.Position : position;
        ShowNearness();
    }

    /// <summary>The further from the middle, the smaller and paler.</summary>
    void ShowNearness()
    {
        float middle = (1 - list.Position.Y) * (data.Values.Length - 1);
        for (int i = 0; i < entries.Count; i++)
        {
            // Works on the unrounded middle, so the numbers change smoothly during scrolling. One
            // row away gives 0.76, three rows 0.28, and beyond about four it is 0, with the scale
            // at its least, 0.55.
            float near = Math.Max(0, 1 - MathF.Abs(i - middle) * 0.24f);
            entries[i].Color = Palette.Light with { A = near };
            entries[i].Transform.LocalScale = new(0.55f + 0.45f * near);
        }
    }
}
