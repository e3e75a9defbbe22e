/*
 * Paints round badges in a space of 100 by 100, for the mechs' abilities and for the riverwalk. A
 * table holds each sign as two SVG path texts, one to fill and one to stroke, and either may be
 * empty. The public methods choose a sign and its colours and hand them to the private Draw, which
 * lays disc, ring, shapes and lines over each other in that order. Size and place come from the
 * canvas's transform.
 */
using Velmor.Content.Models;
using static Velmor.Content.Pictures.Drawing.Brushes;

namespace Velmor.Content.Pictures.Drawing;

/// <summary>
/// The mechs' abilities on round badges, in a space of 100 by 100. In texts they are 13 pixels wide: few thick shapes, with gaps of at least 8.
/// </summary>
public static class AbilitySigns
{
    /// <summary>
    /// Begins with its own M, so it can stand alone, as in Submerge, or follow another path's text
    /// after a space, as in DrawRiverwalk.
    /// </summary>
    const string wave = "M22 73 C32 63 40 63 50 73 C60 83 68 83 78 73";

    /// <summary>Shapes that are filled, where the inner of two is a hole, and thick lines.</summary>
    static readonly OrderedDictionary<string, (string Shapes, string Lines)> signs = new()
    {
        ["Meander"] = ("M14 18 H42 L18 42 Z M86 18 H58 L82 42 Z", "M50 84 V58 L26 30 M50 58 L74 30"),
        ["Swim"] = ("M62 20 A13 13 0 1 1 61.9 20 Z", "M16 64 C28 50 38 50 50 64 C62 78 72 78 84 64"),
        ["Relenteless"] = ("", "M24 26 L44 50 L24 74 M52 26 L74 50 L52 74"),
        ["Coercion"] = ("M28 16 H72 V84 H28 Z M50 37 A13 13 0 1 0 50.1 37 Z", ""),
        ["Dominate"] = ("M18 74 V32 L35 48 L50 20 L65 48 L82 32 V74 Z", ""),
        ["Speed"] = ("M14 40 H48 V20 L86 50 L48 80 V60 H14 Z", ""),
        ["Submerge"] = ("M42 11 H58 V30 H76 L50 57 L24 30 H42 Z", wave),
        ["Camaraderie"] = ("M32 22 A12 12 0 1 1 31.9 22 Z M68 22 A12 12 0 1 1 67.9 22 Z M15 74 C15 44 46 44 46 74 Z M54 74 C54 44 85 44 85 74 Z", ""),
        ["Seaworthy"] = ("M54 14 L80 52 H54 Z M45 26 V52 H24 Z M14 60 H86 L70 82 H30 Z", ""),
        ["Artillery"] = ("M50 41 A9 9 0 1 1 49.9 41 Z", "M50 22 A28 28 0 1 1 49.9 22 Z"),
        ["Township"] = ("M15 72 V54 L30 38 L45 54 V72 Z M54 72 V42 L68 24 L83 42 V72 Z", ""),
        ["PeoplesArmy"] = ("M36 25 A12 12 0 1 1 35.9 25 Z M16 76 C16 47 56 47 56 76 Z M75 14 L88 42 H62 Z", "M75 76 V38"),
        ["Wayfare"] = ("M50 18 H70 L84 31 L70 44 H50 Z M50 52 H30 L16 65 L30 78 H50 Z", "M50 18 V84"),
        ["VaruzaWayfareA"] = ("M50 16 H70 L84 28 L70 40 H50 Z M50 48 L80 66 V84 H20 V66 Z", "M50 18 V50"),
        ["Scout"] = ("M11 50 C30 16 70 16 89 50 C70 84 30 84 11 50 Z M50 33 A17 17 0 1 0 50.1 33 Z M50 42 A8 8 0 1 1 49.9 42 Z", ""),
        ["Underpass"] = ("M15 76 V50 C15 10 85 10 85 50 V76 Z M36 76 V54 C36 36 64 36 64 54 V76 Z", ""),
        ["Disarm"] = ("M82 82 L77 62 L47 32 L32 47 L62 77 Z", "M24 50 L50 24 M36 36 L22 22"),
        ["Exalt"] = ("M50 12 L82 50 H61 V84 H39 V50 H18 Z", ""),
        ["Burrow"] = ("M70 14 L90 42 H50 Z", "M26 26 V52 C26 82 70 82 70 52 V40"),
        ["Sword"] = ("M82 18 L77 38 L47 68 L32 53 L62 23 Z", "M24 50 L50 76 M36 64 L22 78"),
        ["Shield"] = ("M50 13 L81 24 V50 C81 70 67 80 50 87 C33 80 19 70 19 50 V24 Z M50 27 V73 C62 68 68 60 68 50 V33 Z", ""),
        ["Rally"] = ("M30 18 H84 L70 37 L84 56 H30 Z", "M30 20 V82"),
        ["Maifuku"] = ("M64 14 C32 16 18 40 26 62 C34 84 64 90 80 70 C52 70 42 40 64 14 Z", ""),
        ["Toka"] = ("M52 42 H90 L71 66 Z", "M22 62 C24 20 68 20 71 46 M32 80 H68"),
        ["Suiton"] = ("M50 12 C66 36 76 46 76 60 C76 76 64 86 50 86 C36 86 24 76 24 60 C24 46 34 36 50 12 Z", ""),
        ["Ronin"] = ("M10 54 L50 18 L90 54 Z M32 62 H68 C68 88 32 88 32 62 Z", ""),
        ["Shinobi"] = ("M50 10 L61 39 L90 50 L61 61 L50 90 L39 61 L10 50 L39 39 Z M50 42 A8 8 0 1 0 50.1 42 Z", ""),
    };

    public static IEnumerable<string> Names => signs.Keys;

    /// <summary>
    /// A name that is not in the table throws KeyNotFoundException, unlike Symbols.Draw, which
    /// returns false.
    /// </summary>
    public static void Draw(SKCanvas canvas, string name) => Draw(canvas, signs[name], "#4A6072", "#243240", "#FFF6E0");

    /// <summary>The way over rivers, in the faction's colour.</summary>
    public static void DrawRiverwalk(SKCanvas canvas, int faction)
    {
        FactionLook look = FactionLook.All[faction];
        // A cream sign would hardly show on a pale badge. Emblems.Colors gives these three numbers
        // #F3ECDC, #D27FD3 and #F2A705, so their sign is dark.
        bool isLight = faction is 0 or 4 or 5;
        Draw(canvas, ("M50 32 H88 L69 55 Z", "M25 48 C27 15 66 15 69 36 " + wave), look.Color,
            isLight ? look.Dark : "#24303A", isLight ? "#2A1A12" : "#FFF6E0");
    }

    static void Draw(SKCanvas canvas, (string Shapes, string Lines) sign, string top, string bottom, string color)
    {
        Symbols.Body(canvas, "M50 5 A45 45 0 1 1 49.9 5 Z", top, bottom, 5);
        Symbols.Stroke(canvas, "M50 7 A43 43 0 1 1 49.9 7 Z", Hex("#E2AD5C"), 3);
        using SKPath shapes = SKPath.ParseSvgPathData(sign.Shapes);
        using SKPaint fill = Fill(Hex(color));
        // Under Skia's default winding rule, nested shapes that run the same way would fill solid.
        // With even-odd, Scout's eye is filled, the circle of radius 17 in it is a hole, and the
        // circle of 8 in that is filled again.
        shapes.FillType = SKPathFillType.EvenOdd;
        canvas.DrawPath(shapes, fill);
        Symbols.Stroke(canvas, sign.Lines, Hex(color), 11);
    }
}
