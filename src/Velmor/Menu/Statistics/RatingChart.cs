/*
 * Draws the rating as a line over the games, with ticks at the left and a label for one point at a
 * time. Show sets points, top and bottom first, because Y and PlaceOf read them for all that
 * follows; it clears nothing away, so it needs an empty object. AddPoint lays an unseen column
 * over its point, whose events call Tell and Forget, and these share told, the label now standing.
 */
using System.Globalization;

namespace Velmor.UI;

/// <summary>The rating after each game. The point under the pointer, or the one that was tapped, tells its numbers.</summary>
sealed class RatingChart : Component
{
    const float Left = 76, Right = 38, Head = 26, Foot = 34;
    /// <summary>Lines of ratings stand at multiples of this.</summary>
    const int Step = 5;

    public readonly record struct Point(int Game, int Rating);

    Point[] points = [];
    int top, bottom;
    SceneObject? told;

    public void Show(Point[] shown)
    {
        points = shown;
        // DefaultIfEmpty puts in a 0, so without points an axis from 0 to 1 is still drawn.
        int[] ratings = [.. points.Select(static point => point.Rating).DefaultIfEmpty()];
        (top, int ticks) = ChartAxis.For(ratings.Max());
        // For ratings from 112 to 138, top is 140 with 5 lines above the lowest, and room is 28.
        // Then 52 / 25 gives 2 in whole numbers, times 5 makes a step of 10, and bottom is 140 −
        // 50 = 90.
        int lines = ticks - 1, room = top - Math.Max(0, ratings.Min());
        // Small numbers are counted from 0, ratings from a little below the lowest one.
        int step = top > 10 ? Math.Max(Step, (room + lines * Step - 1) / (lines * Step) * Step) : 0;
        bottom = step > 0 ? top - lines * step : 0;
        for (int i = 0; i < ticks; i++)
        {
            int rating = bottom + (top - bottom) * i / lines;
            ChartLine.Add(Object, new(Left - 14, Y(rating)), new(Rect.Width - Right + 14, Y(rating)), 1, Palette.Brass with { A = i == 0 ? 0.5f : 0.13f });
            Say(Object, $"Tick{i}", rating, Alignment.MiddleRight).At(8, Y(rating) - 9, 44, 18);
        }
        for (int i = 1; i < points.Length; i++) ChartLine.Add(Object, PlaceOf(i - 1), PlaceOf(i), 2.6f, ChartLine.Gold);
        for (int i = 0; i < points.Length; i++) AddPoint(i);
    }

    /// <summary>
    /// Puts bottom at the foot and top at the head. Show leaves them at least 1 apart, so the
    /// divisor is not 0.
    /// </summary>
    float Y(float rating) => Rect.Height - Foot - (Rect.Height - Foot - Head) * (rating - bottom) / (top - bottom);
    /// <summary>
    /// A single point stands at the left end, its divisor raised from 0 to 1.
    /// </summary>
    Vector2 PlaceOf(int i) => new(Left + (Rect.Width - Left - Right) * i / Math.Max(1, points.Length - 1), Y(points[i].Rating));

    /// <summary>The whole column of a point answers the pointer.</summary>
    void AddPoint(int i)
    {
        Vector2 place = PlaceOf(i);
        // As wide as the points are apart, but at most 60, so neighbouring columns do not overlap.
        float pitch = Math.Min(60, (Rect.Width - Left - Right) / Math.Max(1, points.Length - 1));
        Dot(Object, place, 8, ChartLine.Gold);
        Say(Object, $"Game{points[i].Game}", points[i].Game, Alignment.MiddleCenter).At(place.X - 16, Rect.Height - Foot + 6, 32, 18);
        SceneObject column = Skin.Group(Object, $"Column{i}").At(place.X - pitch / 2, 0, pitch, Rect.Height);
        column.Add<Image>().Color = Color.Clear;
        var pointer = column.Add<PointerTrigger>();
        pointer.Enter.Add(_ => Tell(i));
        pointer.Down.Add(_ => Tell(i));
        pointer.Exit.Add(_ => Forget());
    }

    void Tell(int i)
    {
        Forget();
        Vector2 place = PlaceOf(i);
        told = Skin.Group(Object, "Told");
        ChartLine.Add(told, place, new(place.X, Rect.Height - Foot), 1.2f, Palette.Brass with { A = 0.6f });
        Dot(told, place, 14, Palette.Light);
        // Centred on the point but kept within the chart's width; it stands above the point, or
        // below it where 40 or less is left above.
        SceneObject pill = Skin.Pill(told, "Pill").At(Math.Clamp(place.X - 44, 0, Rect.Width - 88), place.Y > 40 ? place.Y - 36 : place.Y + 14, 88, 23);
        Label text = Skin.Text(pill, "Text", size: 12.5f);
        text.Text = string.Create(CultureInfo.InvariantCulture, $"({points[i].Game}, {points[i].Rating})");
        (text.Align, text.Font, text.Color) = (Alignment.MiddleCenter, "BodyBold", Palette.Brass);
        // Otherwise the label could come between the pointer and the column, whose Exit would then
        // take it away again.
        foreach (Graphic part in told.GetAllInChildren<Graphic>()) part.TakesPointerHits = false;
    }

    void Forget()
    {
        told?.Destroy();
        told = null;
    }

    static void Dot(SceneObject parent, Vector2 place, float size, Color color)
    {
        Image dot = Skin.Picture(parent, "Dot", "Dot").At(place.X - size / 2, place.Y - size / 2, size, size);
        (dot.Color, dot.TakesPointerHits) = (color, false);
    }

    static Label Say(SceneObject parent, string name, int number, Alignment align)
    {
        Label label = Skin.Text(parent, name, size: 11.5f);
        (label.Text, label.Align, label.Color) = (number.ToString(CultureInfo.InvariantCulture), align, Palette.Faded);
        return label;
    }
}
