/*
 * Lists the pictures for counting the points, giving Picture a name, a size and a routine that
 * draws on a canvas. The disc and the gate have routines of their own, the three laurels share one
 * that differs only in name and colours, and the emblems are handed on to Emblems. The routines
 * paint from back to front, so the order of their calls decides what stays visible.
 */
using Velmor.Content.Pictures.Drawing;
using static Velmor.Content.Pictures.Drawing.Brushes;
using static Velmor.Content.Pictures.Drawing.Materials;

namespace Velmor.Content.Pictures;

/// <summary>The end of a match: what hangs on the players while their points are counted, laurels, large emblems.</summary>
static class ScorePictures
{
    /// <summary>
    /// The position of a name in Emblems.Factions is also the number given to Emblems.Draw, so that
    /// list's order ties names to signs.
    /// </summary>
    public static IEnumerable<Picture> All =>
    [
        new("ScoreDisc", 100, 100, Disc),
        new("PopularityGate", 100, 70, Gate, new Border(20, 12, 20, 14)),
        Laurel("Laurel1", "#FFE08A", "#C98A24"),
        Laurel("Laurel2", "#F2F4F5", "#9AA6AD"),
        Laurel("Laurel3", "#E8A873", "#9A5A30"),
        .. Emblems.Factions.Select((name, faction) => new Picture(name + "Emblem", 100, 100, canvas => Emblems.Draw(canvas, faction))),
    ];

    static void Disc(SKCanvas canvas)
    {
        using SKPaint disc = Gradient(5, 95, Hex("#F3E4C4"), Hex("#C9B088")), ink = Line(Hex("#2A1A12"), 6), brass = Line(Hex("#D9A05A"), 1.4f);
        // All three circles share the radius 44. The ink covers 41 to 47 and the brass, drawn
        // last, only 43.3 to 44.7, which leaves a dark line on both sides of it.
        canvas.DrawCircle(50, 50, 44, disc);
        canvas.DrawCircle(50, 50, 44, ink);
        canvas.DrawCircle(50, 50, 44, brass);
    }

    /// <summary>A plate of walnut with a point at its foot.</summary>
    static void Gate(SKCanvas canvas)
    {
        using SKPath plate = SKPath.ParseSvgPathData("M4 2 H96 V58 Q96 64 90 64 H60 L50 69 L40 64 H10 Q4 64 4 58 Z");
        using var shadow = new SKPaint { IsAntialias = true, Color = SKColors.Black.WithAlpha(150), ImageFilter = SKImageFilter.CreateBlur(1.6f, 1.6f) };
        canvas.DrawPath(plate, shadow);
        canvas.Save();
        // The clip holds wood and grain inside the plate. It is lifted again before the brass
        // line, and the shadow has to come earlier because it spreads beyond the edge.
        canvas.ClipPath(plate, SKClipOperation.Intersect, true);
        using SKPaint wood = Gradient(2, 66, Hex("#4D3121"), Hex("#2C1A11"));
        canvas.DrawRect(0, 0, 100, 70, wood);
        Grain(canvas, new(0, 0, 100, 70), 0.01f, 0.2f, 5, 0.5f);
        canvas.Restore();
        using SKPaint brass = Line(Hex("#D9A05A"), 1.1f);
        // Shrinks the same outline about (50, 33) to set the line inside the edge: the left side
        // moves from 4 to 50 - 46 * 0.95 = 6.3. Nothing is drawn afterwards, so the scale is not
        // taken back.
        canvas.Scale(0.95f, 0.93f, 50, 33);
        canvas.DrawPath(plate, brass);
    }

    /// <summary>Two branches, open at the top.</summary>
    static Picture Laurel(string name, string top, string bottom) => new(name, 110, 100, canvas =>
    {
        const int Pairs = 8;
        using SKPath leaf = SKPath.ParseSvgPathData("M0 0 C4 -5.2 11 -5.2 15.5 0 C11 4.4 4 4.4 0 0 Z");
        using SKPaint ink = Line(Hex("#2A1A12"), 3.2f), green = Gradient(-5, 5, Hex(top), Hex(bottom));
        canvas.Translate(55, 50);
        // All leaves are inked before any is filled; otherwise the outline of one leaf would run
        // across the fill of its neighbour.
        foreach (SKPaint paint in (SKPaint[])[ink, green])
            for (int i = 0; i < Pairs * 4; i++)
            {
                // One counter holds three choices: i / 4 is the place along the branch, i % 2 the
                // branch and i % 4 < 2 the side of the twig. For 13 that is place 3, the
                // unmirrored branch and the -64 lean, at 82 - 55.5 = 26.5 degrees and size 0.895.
                int pair = i / 4;
                canvas.Save();
                canvas.Scale(i % 2 == 0 ? -1 : 1, 1);
                // Runs from 82 degrees, near the foot, to 82 - 7 * 18.5 = -47.5, which leaves the
                // gap at the top. More pairs need a smaller step.
                canvas.RotateDegrees(82 - pair * 18.5f);
                canvas.Translate(42, 0);
                canvas.RotateDegrees(i % 4 < 2 ? -64 : -118);
                canvas.Scale(1 - pair * 0.035f);
                canvas.DrawPath(leaf, paint);
                canvas.Restore();
            }
    });
}
