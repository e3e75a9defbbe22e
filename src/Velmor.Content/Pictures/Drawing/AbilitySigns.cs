using static Velmor.Content.Pictures.Drawing.Brushes;

namespace Velmor.Content.Pictures.Drawing;

/// <summary>The mechs' abilities: one stroke drawing each on a round badge, in a space of 100 by 100.</summary>
public static class AbilitySigns
{
    static readonly OrderedDictionary<string, string> lines = new()
    {
        ["Meander"] = "M28 78 C28 56 72 64 72 46 C72 30 32 42 34 22",
        ["Swim"] = "M22 60 C30 52 38 52 46 60 C54 68 62 68 78 58 M26 76 C34 68 42 68 50 76 C58 82 64 82 74 75 M54 38 A7 7 0 1 1 53.9 38 Z",
        ["Relenteless"] = "M26 28 L48 50 L26 72 M52 28 L74 50 L52 72",
        ["Coercion"] = "M40 34 A15 15 0 1 1 39.9 34 Z M60 38 A15 15 0 1 1 59.9 38 Z",
        ["Dominate"] = "M24 70 V36 L38 50 L50 28 L62 50 L76 36 V70 Z",
        ["Speed"] = "M46 26 L72 50 L46 74 M24 36 H42 M20 50 H54 M24 64 H42",
        ["Submerge"] = "M50 20 V58 M36 46 L50 60 L64 46 M22 74 C30 66 38 66 46 74 C54 82 62 82 78 72",
        ["Camaraderie"] = "M36 30 A8 8 0 1 1 35.9 30 Z M64 30 A8 8 0 1 1 63.9 30 Z M22 72 C22 56 50 56 50 72 C50 56 78 56 78 72",
        ["Seaworthy"] = "M22 58 H78 L68 74 H32 Z M50 56 V24 L70 46 H50",
        ["Artillery"] = "M50 28 A22 22 0 1 1 49.9 28 Z M50 18 V38 M50 62 V82 M18 50 H38 M62 50 H82",
        ["Township"] = "M22 72 V50 L38 36 L54 50 V72 Z M54 72 H78 V46 L66 34 L54 46",
        ["PeoplesArmy"] = "M50 24 A8 8 0 1 1 49.9 24 Z M36 74 C36 50 64 50 64 74 M26 38 A6 6 0 1 1 25.9 38 Z M74 38 A6 6 0 1 1 73.9 38 Z M18 72 C18 60 24 56 30 56 M82 72 C82 60 76 56 70 56",
        ["Wayfare"] = "M50 20 V82 M50 26 H70 L78 34 L70 42 H50 M50 48 H32 L24 55 L32 62 H50",
        ["VaruzaWayfareA"] = "M50 18 V84 M50 22 H67 L74 29 L67 36 H50 M32 48 L50 62 L68 48 M32 64 L50 78 L68 64",
        ["Scout"] = "M18 50 C32 28 68 28 82 50 C68 72 32 72 18 50 Z M50 42 A8 8 0 1 1 49.9 42 Z",
        ["Underpass"] = "M22 74 V52 C22 20 78 20 78 52 V74 M38 74 V56 C38 42 62 42 62 56 V74",
        ["Disarm"] = "M70 24 L46 50 M38 58 L28 68 M34 50 L50 66 M24 24 L78 78",
        ["Exalt"] = "M50 78 V34 M34 50 L50 32 L66 50 M24 30 L30 36 M76 30 L70 36 M50 16 V20",
        ["Burrow"] = "M20 40 H34 C34 76 66 76 66 40 H80 M50 24 V56 M42 48 L50 57 L58 48",
        ["Sword"] = "M74 22 L38 62 M28 52 L48 72 M36 64 L24 78",
        ["Shield"] = "M50 20 L76 30 V50 C76 66 64 76 50 82 C36 76 24 66 24 50 V30 Z",
        ["Rally"] = "M32 20 V82 M32 24 H74 L64 38 L74 52 H32",
        ["Maifuku"] = "M62 22 C40 24 30 44 38 60 C46 76 64 78 74 68 C54 66 46 42 62 22 Z",
        ["Toka"] = "M22 62 C28 26 68 26 76 56 M64 50 L77 58 L84 44 M34 78 H66",
        ["Suiton"] = "M50 20 C64 40 70 50 70 60 C70 72 62 80 50 80 C38 80 30 72 30 60 C30 50 36 40 50 20 Z M50 68 C44 68 41 64 41 60",
        ["Ronin"] = "M16 54 L50 24 L84 54 Z M34 56 C34 80 66 80 66 56",
        ["Shinobi"] = "M50 18 L57 43 L82 50 L57 57 L50 82 L43 57 L18 50 L43 43 Z",
    };

    const string river = "M20 64 C30 56 38 56 48 64 C58 72 66 72 80 62 M24 80 C32 74 42 74 50 80 C58 85 66 85 76 79 M24 46 C34 22 62 22 74 42 M62 38 L75 44 L80 30";

    public static IEnumerable<string> Names => lines.Keys;

    public static void Draw(SKCanvas canvas, string name) => Draw(canvas, lines[name], "#5A6E7C", "#2E3B45");

    /// <summary>The way over rivers, in the faction's colour.</summary>
    public static void DrawRiverwalk(SKCanvas canvas, int faction) =>
        Draw(canvas, river, faction == 0 ? "#A89C86" : Emblems.Colors[faction], "#24303A");

    static void Draw(SKCanvas canvas, string path, string top, string bottom)
    {
        Symbols.Body(canvas, "M50 7 A43 43 0 1 1 49.9 7 Z", top, bottom, 5);
        Symbols.Stroke(canvas, "M50 11 A39 39 0 1 1 49.9 11 Z", Hex("#E2AD5C"), 3);
        Symbols.Stroke(canvas, path, Hex("#FFF6E0"), 7);
    }
}
