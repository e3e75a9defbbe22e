/*
 * Draws the pictures of the kit bundle: plates with their states, masks, switches, default images
 * and line signs. All lists them, and the bundle job runs their drawing delegates later through
 * ToPng. Rounded and Outlined build the plates of buttons and fields, while the signs table feeds
 * the plain signs, the tabs and the default images. White shapes carry just opacity, so a tint
 * sets their colour.
 */
using SkiaSharp;
using Velmor.Content.Pictures.Drawing;
using static Velmor.Content.Pictures.Drawing.Brushes;

namespace Velmor.Content.Pictures;

/// <summary>The account services' own look: flat plates and thin signs. Most are white and get their colour where they are used.</summary>
static class KitPictures
{
    const float Round = 7;
    /// <summary>
    /// Brass fills the Default button and also marks the selected field, the switch that is on and
    /// the On tabs, so a change recolours them together.
    /// </summary>
    const string Raised = "#21434C", Well = "#0A1A1F", Edge = "#44707B", Brass = "#EBC06D", Red = "#B9473A";

    /// <summary>
    /// Paths on a grid of 24 by 24. The order of entries is the order in the bundle, and the key
    /// becomes the file name, so it must not match another name in All. Circles are arcs that end
    /// 0.01 beside their start, as in A3.8 3.8 0 1 1 11.99 4, because an SVG arc with equal ends
    /// draws nothing. Person, People and Box are also looked up by key, and a missing key would
    /// fail only when the picture is drawn.
    /// </summary>
    static readonly OrderedDictionary<string, string> signs = new()
    {
        ["Close"] = "M6 6 L18 18 M18 6 L6 18",
        ["Check"] = "M5 12.5 L10 17.5 L19 6.5",
        ["Back"] = "M20 12 H5 M11 5.5 L4.5 12 L11 18.5",
        ["Person"] = "M12 4 A3.8 3.8 0 1 1 11.99 4 Z M5 20 C5 12.5 19 12.5 19 20",
        ["People"] = "M8.5 6 A3 3 0 1 1 8.49 6 Z M3 19 C3 13 14 13 14 19 M16 7 A2.6 2.6 0 1 1 15.99 7 Z M16.5 14 C19 14 21 15.5 21 18.5",
        ["Eye"] = "M3 12 C7 5.5 17 5.5 21 12 C17 18.5 7 18.5 3 12 Z M12 9.5 A2.5 2.5 0 1 1 11.99 9.5 Z",
        ["EyeOff"] = "M3 12 C7 5.5 17 5.5 21 12 C17 18.5 7 18.5 3 12 Z M12 9.5 A2.5 2.5 0 1 1 11.99 9.5 Z M5 19.5 L19 4.5",
        ["ArrowRight"] = "M9 5 L16 12 L9 19",
        ["ArrowLeft"] = "M15 5 L8 12 L15 19",
        ["ArrowUp"] = "M5 15 L12 8 L19 15",
        ["ArrowDown"] = "M5 9 L12 16 L19 9",
        ["Cart"] = "M3 5 H6 L8.5 15 H18 L20.5 8 H7 M9.5 19 V19.1 M16.5 19 V19.1",
        ["Box"] = "M4 8 L12 4 L20 8 V16.5 L12 20.5 L4 16.5 Z M4 8 L12 12 L20 8 M12 12 V20.5",
        ["Offline"] = "M4 9.5 C8.5 5 15.5 5 20 9.5 M7.5 13.5 C10 11 14 11 16.5 13.5 M12 17.8 V18 M4 20 L20 4",
        ["Warning"] = "M12 4 L21 19.5 H3 Z M12 10 V14 M12 16.8 V17",
        ["Exclamation"] = "M12 5 V13.5 M12 18 V18.2",
        ["Exit"] = "M13 4.5 H5 V19.5 H13 M10 12 H20 M16 7.5 L20.5 12 L16 16.5",
        ["Pencil"] = "M4.5 19.5 L5.5 15 L16 4.5 L19.5 8 L9 18.5 Z",
        ["Mail"] = "M3.5 6 H20.5 V18.5 H3.5 Z M4 6.8 L12 13.2 L20 6.8",
        ["Key"] = "M8 8 A4 4 0 1 1 7.99 8 Z M12 12 H20.5 V15.5 M17 12 V14.5",
        ["Link"] = "M10.2 13.8 L13.8 10.2 M11.5 7.5 L13.8 5.2 C17 2 22 7 18.8 10.2 L16.5 12.5 M12.5 16.5 L10.2 18.8 C7 22 2 17 5.2 13.8 L7.5 11.5",
        ["Calendar"] = "M4 6.5 H20 V19.5 H4 Z M4 10.5 H20 M8 4 V8 M16 4 V8",
        ["Shield"] = "M12 4 L19 6.5 V12 C19 16.5 16 19 12 20.5 C8 19 5 16.5 5 12 V6.5 Z",
    };

    public static IEnumerable<Picture> All =>
    [
        Plate("WhitePlate", canvas => Rounded(canvas, SKColors.White)),
        Plate("WhiteEdge", canvas => Outlined(canvas, SKColors.White)),
        Plate("Corners", Corners),
        new("WhiteDisc", 40, 40, static canvas => { using SKPaint ground = Fill(SKColors.White); canvas.DrawCircle(20, 20, 19.5f, ground); }, Scale: 4),
        new("RoundHole", 40, 40, RoundHole, Scale: 4),
        new("SoftShadow", 64, 64, SoftShadow, new Border(26)),
        new("FocusLine", 44, 44, static canvas =>
        {
            using SKPaint line = Line(Hex("#F7F0E0"), 2);
            canvas.DrawRoundRect(new SKRect(1.5f, 1.5f, 42.5f, 42.5f), 9.5f, 9.5f, line);
        }, new Border(12)),
        new("Spinner", 40, 40, Spinner),
        .. Button("Default", Brass, "#F4D08A", "#D3A650", Brass),
        .. Button("Cancel", Raised, "#2B5560", "#19343B", Edge),
        .. Button("Destructive", Red, "#CB5A4C", "#9C392E", Red),
        Plate("Field", canvas => { Rounded(canvas, Hex(Well)); Outlined(canvas, Hex(Edge)); }),
        Plate("FieldSelected", canvas => { Rounded(canvas, Hex(Well)); Outlined(canvas, Hex(Brass)); }),
        new("SwitchOn", 42, 24, static canvas => Switch(canvas, Hex(Brass), Hex(Brass), 29.5f, Hex("#14262B"))),
        new("SwitchOff", 42, 24, static canvas => Switch(canvas, Hex(Well), Hex(Edge), 12.5f, Hex("#A9C1C3"))),
        .. new[] { 0, 1, 2, 4 }.Select(lit => new Picture($"Strength{lit}", 116, 6, canvas => Strength(canvas, lit))),
        new("DefaultAvatar", 64, 64, static canvas => Centred(canvas, 64, 64, Hex("#3F7F8C"), "Person", 44, Hex("#F7F0E0")), Scale: 4),
        .. new[] { (1, 1), (2, 1), (1, 2), (2, 2) }.Select(size => new Picture($"DefaultTile{size.Item1}x{size.Item2}", 120 * size.Item1, 144 * size.Item2,
            canvas => Centred(canvas, 120 * size.Item1, 144 * size.Item2, Hex(Raised), "Box", 48, Hex(Edge)))),
        .. new[] { ("Person", "Off", "#A9C1C3"), ("Person", "On", Brass), ("People", "Off", "#A9C1C3"), ("People", "On", Brass) }
            .Select(tab => new Picture(tab.Item1 + tab.Item2, 24, 24, canvas => Symbols.Stroke(canvas, signs[tab.Item1], Hex(tab.Item3), 1.9f), Scale: 4)),
        .. signs.Select(sign => new Picture(sign.Key, 24, 24, canvas => Symbols.Stroke(canvas, sign.Value, SKColors.White, 1.9f), Scale: 4)),
    ];

    /// <summary>
    /// The rounding ends 7.5 units in, within the Border of 10. At the default scale of 2 the file
    /// is 80 pixels wide and its margins are listed as 20.
    /// </summary>
    static Picture Plate(string name, Action<SKCanvas> draw) => new(name, 40, 40, draw, new Border(10));

    static IEnumerable<Picture> Button(string name, string ground, string hovered, string pressed, string edge)
    {
        // Disabled reuses the ground colour at an opacity of 0.4, and the edge gets the same
        // opacity. The loop variables are new in each round, so a delegate that runs later still
        // has its own state.
        foreach ((string state, string color, float alpha) in ((string, string, float)[])[
            ("", ground, 1), ("Hovered", hovered, 1), ("Pressed", pressed, 1), ("Disabled", ground, 0.4f),
        ])
            yield return Plate(name + state, canvas => { Rounded(canvas, Hex(color, alpha)); Outlined(canvas, Hex(edge, alpha)); });
    }

    static void Rounded(SKCanvas canvas, SKColor color)
    {
        using SKPaint ground = Fill(color);
        // The half unit left free on each side keeps the smoothed edge on the canvas.
        canvas.DrawRoundRect(new SKRect(0.5f, 0.5f, 39.5f, 39.5f), Round, Round, ground);
    }

    static void Outlined(SKCanvas canvas, SKColor color)
    {
        using SKPaint line = Line(color, 1.3f);
        // The path lies 0.5 further in than the ground's, and its radius is 0.5 smaller, so both
        // corners share a centre at 7.5. The line covers 0.35 to 1.65 and so hides the edge of the
        // ground.
        canvas.DrawRoundRect(new SKRect(1, 1, 39, 39), Round - 0.5f, Round - 0.5f, line);
    }

    /// <summary>Rounds off what lies below in the colour around it.</summary>
    static void Corners(SKCanvas canvas)
    {
        using SKPaint hole = Hole();
        // The canvas is filled first and the middle then erased, which leaves the four corners and
        // a strip 0.8 wide along the sides.
        canvas.Clear(SKColors.White);
        canvas.DrawRoundRect(new SKRect(0.8f, 0.8f, 39.2f, 39.2f), Round, Round, hole);
    }

    static void RoundHole(SKCanvas canvas)
    {
        using SKPaint hole = Hole();
        canvas.Clear(SKColors.White);
        // The radius is 0.2 smaller than that of WhiteDisc, so the mask overlaps the rim of such a
        // disc.
        canvas.DrawCircle(20, 20, 19.3f, hole);
    }

    /// <summary>
    /// Clear makes the covered pixels transparent whatever the paint's colour is, and smoothing
    /// erases the edge pixels in part.
    /// </summary>
    static SKPaint Hole() => new() { IsAntialias = true, BlendMode = SKBlendMode.Clear };

    static void SoftShadow(SKCanvas canvas)
    {
        using SKPaint shade = Fill(Hex("#000000", 0.5f));
        shade.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 7);
        // The 14 units around the shape, twice the blur's sigma of 7, are room for the fade. The
        // Border of 26 leaves a middle of 12 to stretch.
        canvas.DrawRoundRect(new SKRect(14, 14, 50, 50), 8, 8, shade);
    }

    static void Spinner(SKCanvas canvas)
    {
        const int dots = 8;
        for (int i = 0; i < dots; i++)
        {
            // Starts at the right and goes clockwise, as y points down. The opacity falls with i
            // from 255 through 223 to 31. It is whole-number arithmetic, so the multiplication has
            // to come before the division.
            float angle = i * MathF.Tau / dots;
            using SKPaint dot = Fill(SKColors.White.WithAlpha((byte)(255 * (dots - i) / dots)));
            canvas.DrawCircle(20 + 14 * MathF.Cos(angle), 20 + 14 * MathF.Sin(angle), 2.6f, dot);
        }
    }

    static void Switch(SKCanvas canvas, SKColor ground, SKColor edge, float knobAt, SKColor knob)
    {
        using SKPaint track = Fill(ground), line = Line(edge, 1.3f), disc = Fill(knob);
        // A radius of 11 on a height of 22 makes the ends half circles. The knob places 12.5 and
        // 29.5 lie 8.5 to either side of the centre at 21, which leaves 3.5 between knob and end.
        canvas.DrawRoundRect(new SKRect(1, 1, 41, 23), 11, 11, track);
        canvas.DrawRoundRect(new SKRect(1, 1, 41, 23), 11, 11, line);
        canvas.DrawCircle(knobAt, 12, 8, disc);
    }

    /// <summary>Four bars of which the first ones are lit.</summary>
    static void Strength(SKCanvas canvas, int lit)
    {
        for (int i = 0; i < 4; i++)
        {
            using SKPaint bar = Fill(SKColors.White.WithAlpha((byte)(i < lit ? 255 : 60)));
            // A bar of 26 and a gap of 4 make the step of 30. The fourth bar runs from 90 to 116,
            // exactly the width given in All.
            canvas.DrawRoundRect(new SKRect(i * 30, 0, i * 30 + 26, 6), 2, 2, bar);
        }
    }

    static void Centred(SKCanvas canvas, float width, float height, SKColor ground, string sign, float size, SKColor color)
    {
        canvas.Clear(ground);
        // Moving comes before scaling, so the offset is in units of the picture. A tile of 120 by
        // 144 with a sign of 48 moves by 36 and 48, then doubles the grid of 24, and the pen of
        // 1.6 becomes 3.2 wide.
        canvas.Translate((width - size) / 2, (height - size) / 2);
        canvas.Scale(size / 24);
        Symbols.Stroke(canvas, signs[sign], color, 1.6f);
    }
}
