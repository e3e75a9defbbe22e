/*
 * Draws line signs for buttons and offers them as pictures of 24 by 24. A table maps each name to
 * one SVG path text; All turns each entry into a Picture whose callback leads to Draw, and Draw
 * strokes the path twice, dark and then light. A new icon needs only a new entry in the table.
 */
using Velmor.Content.Pictures.Drawing;
using static Velmor.Content.Pictures.Drawing.Brushes;

namespace Velmor.Content.Pictures;

/// <summary>Plain signs on buttons, in a space of 24 by 24, light with a dark edge.</summary>
static class InterfaceIcons
{
    /// <summary>
    /// The paths are only stroked, so closed shapes stay hollow. Dots, as in Help, Info and List,
    /// are lines of 0.1 or 0.2 that the round ends swell to the full width. Circles end 0.01 beside
    /// their start, because an arc between equal points would vanish.
    /// </summary>
    static readonly OrderedDictionary<string, string> lines = new()
    {
        ["Close"] = "M6 6 L18 18 M18 6 L6 18",
        ["Check"] = "M5 12.5 L10 17.5 L19 6.5",
        ["Plus"] = "M12 5 V19 M5 12 H19",
        ["Minus"] = "M5 12 H19",
        ["ArrowDown"] = "M5 9 L12 16 L19 9",
        ["ArrowUp"] = "M5 15 L12 8 L19 15",
        ["ArrowLeft"] = "M15 5 L8 12 L15 19",
        ["ArrowRight"] = "M9 5 L16 12 L9 19",
        ["Back"] = "M20 12 H5 M11 5.5 L4.5 12 L11 18.5",
        ["Undo"] = "M8 4.5 L4 8.5 L8 12.5 M4.5 8.5 H14 C22 8.5 22 19 14 19 H9",
        ["Menu"] = "M4.5 7 H19.5 M4.5 12 H19.5 M4.5 17 H19.5",
        ["Mat"] = "M4 6.5 H20 V18.5 H4 Z M4 12.5 H20 M9.3 6.5 V18.5 M14.7 6.5 V18.5",
        ["Settings"] =
            "M10.2 5.6 L10.4 2.8 L13.6 2.8 L13.8 5.6 L15.3 6.3 L17.4 4.4 L19.6 6.6 L17.7 8.7 L18.4 10.2 L21.2 10.4 L21.2 13.6 L18.4 13.8 L17.7 15.3 L19.6 "
                + "17.4 L17.4 19.6 L15.3 17.7 L13.8 18.4 L13.6 21.2 L10.4 21.2 L10.2 18.4 L8.7 17.7 L6.6 19.6 L4.4 17.4 L6.3 15.3 L5.6 13.8 L2.8 13.6 L2.8 "
                    + "10.4 L5.6 10.2 L6.3 8.7 L4.4 6.6 L6.6 4.4 L8.7 6.3 Z M12 9.2 A2.8 2.8 0 1 1 11.99 9.2 Z",
        ["Help"] = "M8.5 9 C8.5 4 16 4 16 9 C16 12 12 12 12 15 M12 18.8 V19",
        ["Info"] = "M12 11 V18.5 M12 6 V6.2",
        ["Chat"] = "M4 5.5 H20 V16 H11 L6.5 20 V16 H4 Z",
        ["Person"] = "M12 4 A3.8 3.8 0 1 1 11.99 4 Z M5 20 C5 12.5 19 12.5 19 20",
        ["People"] = "M8.5 6 A3 3 0 1 1 8.49 6 Z M3 19 C3 13 14 13 14 19 M16 7 A2.6 2.6 0 1 1 15.99 7 Z M16.5 14 C19 14 21 15.5 21 18.5",
        ["Sound"] = "M4 9.5 H7.5 L12 5.5 V18.5 L7.5 14.5 H4 Z M15.5 9 C17 10.5 17 13.5 15.5 15 M18 6.5 C21 9.5 21 14.5 18 17.5",
        ["Eye"] = "M3 12 C7 5.5 17 5.5 21 12 C17 18.5 7 18.5 3 12 Z M12 9.5 A2.5 2.5 0 1 1 11.99 9.5 Z",
        ["Lock"] = "M6 11 H18 V20 H6 Z M8.5 11 V8 C8.5 3.5 15.5 3.5 15.5 8 V11",
        ["Search"] = "M10.5 4.5 A6 6 0 1 1 10.49 4.5 Z M15 15 L20 20",
        ["Save"] = "M5 4.5 H16 L19.5 8 V19.5 H5 Z M8.5 19.5 V14 H15.5 V19.5 M8.5 4.5 V8.5 H14",
        ["Play"] = "M7 4.5 L19 12 L7 19.5 Z",
        ["Forward"] = "M4.5 6 L11.5 12 L4.5 18 Z M12.5 6 L19.5 12 L12.5 18 Z",
        ["Clock"] = "M12 3.5 A8.5 8.5 0 1 1 11.99 3.5 Z M12 7.5 V12 L15 14",
        ["Book"] = "M12 6.5 C9 4.5 6 4.5 3.5 5.5 V18.5 C6 17.5 9 17.5 12 19.5 C15 17.5 18 17.5 20.5 18.5 V5.5 C18 4.5 15 4.5 12 6.5 Z M12 6.5 V19.5",
        ["Globe"] = "M12 3.5 A8.5 8.5 0 1 1 11.99 3.5 Z M3.5 12 H20.5 M12 3.5 C7 8.5 7 15.5 12 20.5 C17 15.5 17 8.5 12 3.5",
        ["Refresh"] = "M19 8 C15.5 2 5 4 4.5 12 M19.5 3.5 V8.5 H14.5 M5 16 C8.5 22 19 20 19.5 12 M4.5 20.5 V15.5 H9.5",
        ["Exit"] = "M13 4.5 H5 V19.5 H13 M10 12 H20 M16 7.5 L20.5 12 L16 16.5",
        ["Camera"] = "M4 8 H8 L9.5 5.5 H14.5 L16 8 H20 V18.5 H4 Z M12 10 A3 3 0 1 1 11.99 10 Z",
        ["River"] = "M3.5 8.5 C6.3 5 9.2 5 12 8.5 C14.8 12 17.7 12 20.5 8.5 M3.5 16 C6.3 12.5 9.2 12.5 12 16 C14.8 19.5 17.7 19.5 20.5 16",
        ["List"] = "M9 6.5 H20 M9 12 H20 M9 17.5 H20 M4.5 6.5 V6.6 M4.5 12 V12.1 M4.5 17.5 V17.6",
    };

    public const float Size = 24;

    /// <summary>
    /// Follows the order of the table and is built anew each time it is enumerated.
    /// </summary>
    public static IEnumerable<Picture> All => lines.Keys.Select(name => new Picture(name, (int)Size, (int)Size, canvas => Draw(canvas, name)));

    /// <summary>
    /// Throws KeyNotFoundException for a name that is not in the table.
    /// </summary>
    public static void Draw(SKCanvas canvas, string name)
    {
        // The dark line is 1 wider than the light one on each side. It reaches 2.1 from the path,
        // so points need that distance from the border: Settings starts at 2.8 and keeps 0.7 free.
        // As the whole sign is one path, the translucent dark does not double where lines cross,
        // as in Plus.
        Symbols.Stroke(canvas, lines[name], Hex("#160C07", 0.85f), 4.2f);
        Symbols.Stroke(canvas, lines[name], Hex("#FFF3D8"), 2.2f);
    }
}
