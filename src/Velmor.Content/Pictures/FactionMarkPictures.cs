/*
 * Makes a picture for each faction and each count from 1 to 6, 42 in all, every one with a
 * callback to Star. Names and colours come from Emblems by the faction's number.
 */
using Velmor.Content.Pictures.Drawing;
using static Velmor.Content.Pictures.Drawing.Brushes;

namespace Velmor.Content.Pictures;

/// <summary>Stars in the factions' colours; from two on, the number stands in the star.</summary>
static class FactionMarkPictures
{
    const float Size = 30;
    /// <summary>
    /// Star reads digits[count - 2], so a higher number needs another entry there.
    /// </summary>
    const int MostStars = 6;

    /// <summary>From 2 on, in a space of 6 by 8.</summary>
    static readonly string[] digits =
    [
        "M0.6 1.8 C1.4 -0.6 5.6 -0.2 5.2 2.6 C4.9 4.6 1.8 5.8 0.6 8 H5.6",
        "M0.8 0.4 H5.2 L2.8 3.2 C6.4 3 6.2 8 2.8 8 C1.6 8 0.8 7.6 0.4 6.8", "M4.2 8 V0.2 L0.4 5.6 H5.8",
        "M5 0.2 H1.4 L1 3.6 C5.6 2 6.6 8 2.8 8 C1.6 8 0.8 7.6 0.4 6.8",
        "M4.8 0.4 C2 1 0.6 3.4 0.6 5.4 C0.6 9 5.6 8.8 5.4 5.4 C5.2 2.8 1.4 3 0.8 5",
    ];

    public static IEnumerable<Picture> All => Emblems.Factions.SelectMany((name, faction) =>
        Enumerable.Range(1, MostStars)
            .Select(count => new Picture(count == 1 ? $"{name}Star" : $"{name}Stars{count}", Size, Size, canvas => Star(canvas, faction, count))));

    static void Star(SKCanvas canvas, int faction, int count)
    {
        using SKPath star = Emblems.Polygon(Enumerable.Range(0, 10).Select(i =>
        {
            (float sin, float cos) = MathF.SinCos(i * MathF.Tau / 10);
            // A star with a digit has shallower notches, 8 instead of 6.2, to give the digit room.
            float reach = i % 2 == 0 ? 13 : count == 1 ? 6.2f : 8;
            return (15 + sin * reach, 15.8f - cos * reach);
        }));
        using SKPaint edge = Line(Hex("#160C07"), 3.6f), rim = Line(Hex("#FFF3D8"), 1.8f), color = Fill(Hex(Emblems.Colors[faction]));
        // Both lines are centred on the outline and the fill hides their inner halves: 0.9 of
        // light rim shows, then 0.9 of dark edge.
        canvas.DrawPath(star, edge);
        canvas.DrawPath(star, rim);
        canvas.DrawPath(star, color);
        if (count == 1) return;
        // Puts the digit's box of 6 by 8 at 12 to 18 across and 11.6 to 19.6 down, around the
        // star's middle.
        canvas.Translate(12, 11.6f);
        Symbols.Stroke(canvas, digits[count - 2], Hex("#160C07"), 3.4f);
        Symbols.Stroke(canvas, digits[count - 2], Hex("#FFF3D8"), 1.6f);
    }
}
