/*
 * Draws the plates, shades, discs and line signs of the menu and passes on the lesson and online
 * pictures, all of which InterfacePictures takes into its bundle. Shades come from one gradient
 * method fed with opacities and places. The random logos build on Disc, which leaves the canvas
 * scaled for what is drawn after it.
 */
using Velmor.Content.Pictures.Drawing;
using static Velmor.Content.Pictures.Drawing.Brushes;
using static Velmor.Content.Pictures.Drawing.Materials;

namespace Velmor.Content.Pictures;

/// <summary>What the pages outside a match are made of: plates, shades over paintings, and their signs.</summary>
static class MenuPictures
{
    const string Night = "#160C07";

    public static IEnumerable<Picture> All =>
    [
        new("PictureFrame", 40, 40, PictureFrame, new Border(9)),
        new("DarkPlate", 40, 40, DarkPlate, new Border(9)),
        new("LitPlate", 40, 40, LitPlate, new Border(9)),
        new("TextShade", 128, 4, canvas => Shade(canvas, 128, 4, [0.94f, 0.9f, 0.78f, 0.42f, 0.14f, 0.03f, 0], [0, 0.38f, 0.48f, 0.56f, 0.64f, 0.72f, 1])),
        new("SeatShade", 128, 4, canvas => Shade(canvas, 128, 4, [0.95f, 0.88f, 0.45f, 0.05f, 0.25f], [0, 0.42f, 0.64f, 0.8f, 1])),
        new("BottomShade", 4, 128, canvas => Shade(canvas, 4, 128, [0, 0.3f, 0.72f, 0.92f], [0, 0.32f, 0.7f, 1])),
        new("OrderDisc", 32, 32, canvas => Disc(canvas, "#F3E4C4", "#C9B088")),
        new("RandomLogo", 32, 32, RandomLogo),
        new("RandomEmblem", 150, 150, LargeRandomLogo),
        .. LessonPictures.All,
        .. OnlinePictures.All,
        .. lines.Select(icon => new Picture(icon.Key, 24, 24, canvas =>
        {
            Symbols.Stroke(canvas, icon.Value, Hex(Night, 0.85f), 4.2f);
            Symbols.Stroke(canvas, icon.Value, Hex("#FFF3D8"), 2.2f);
        })),
    ];

    /// <summary>With room for its level below.</summary>
    const string SmallBot = "M6 7 H18 V15.5 H6 Z M12 7 V3 M9.6 11.2 V11.3 M14.4 11.2 V11.3 ";

    /// <summary>
    /// The entries become pictures in this order, named by their key. The three bot levels add one,
    /// two or three dashes at y = 20.5, below the body that ends at 15.5, and spread them evenly
    /// about the middle at x = 12.
    /// </summary>
    static readonly OrderedDictionary<string, string> lines = new()
    {
        ["Award"] = "M12 3.5 A5.6 5.6 0 1 1 11.99 3.5 Z M8.3 13.5 L6.8 20.5 L12 17.8 L17.2 20.5 L15.7 13.5",
        ["Bot"] = "M5.5 9.5 H18.5 V19 H5.5 Z M12 9.5 V5 M9.4 13.4 V13.5 M14.6 13.4 V13.5 M9.5 16.3 H14.5",
        ["BotEasy"] = SmallBot + "M11 20.5 H13",
        ["BotMedium"] = SmallBot + "M7.5 20.5 H9.5 M14.5 20.5 H16.5",
        ["BotHard"] = SmallBot + "M4.5 20.5 H6.5 M11 20.5 H13 M17.5 20.5 H19.5",
        ["Cards"] = "M4 8.2 L11.6 5.4 L16 17.4 L8.4 20.2 Z M14 5.2 H20 V16.5",
        ["Figure"] = "M12 3.8 A3.1 3.1 0 1 1 11.99 3.8 Z M9 16.5 L10.4 10 H13.6 L15 16.5 Z M6.5 20 H17.5",
        ["Bulb"] = "M9 16 C5 13 6 4.5 12 4.5 C18 4.5 19 13 15 16 Z M9.5 18.7 H14.5 M11 21.2 H13",
        ["Chart"] = "M4.5 20 H20 M7 16.5 V11.5 M12 16.5 V5 M17 16.5 V8.5",
        ["Dice"] = "M5 5 H19 V19 H5 Z M9 9 V9.1 M15 15 V15.1 M15 9 V9.1 M9 15 V15.1 M12 12 V12.1",
        ["Scales"] = "M12 4.5 V19.5 M7.5 19.5 H16.5 M5 7.5 H19 M5 7.5 L2.8 13.5 H7.2 Z M19 7.5 L16.8 13.5 H21.2 Z",
    };

    static void DarkPlate(SKCanvas canvas)
    {
        using SKPaint ground = Fill(Hex(Night, 0.74f));
        canvas.DrawRoundRect(new SKRect(0.5f, 0.5f, 39.5f, 39.5f), 6, 6, ground);
    }

    static void LitPlate(SKCanvas canvas)
    {
        SKRect plate = new(1, 1, 39, 39);
        using SKPaint ground = Gradient(1, 39, Hex("#8A5F38", 0.95f), Hex("#5E3F27", 0.95f));
        canvas.DrawRoundRect(plate, 5, 5, ground);
        // The inset is half the line's width, so the outer edge of the line falls on the edge of
        // the plate.
        Outline(canvas, Inset(plate, 0.6f), 4.6f, Hex("#F0C67C"), 1.2f);
    }

    /// <summary>Laid over a painting; it hides its square corners.</summary>
    static void PictureFrame(SKCanvas canvas)
    {
        SKRect edge = new(1.5f, 1.5f, 38.5f, 38.5f);
        // A width of 3 centred 1.5 from the edge covers the outermost 3 units, and the brass line
        // runs within that dark band. The middle stays transparent for the painting.
        Outline(canvas, edge, 4, Hex(Night), 3);
        BrassLine(canvas, Inset(edge, 0.4f), 3.8f, 1.2f);
    }

    /// <summary>Darkness that changes along the longer side.</summary>
    static void Shade(SKCanvas canvas, float width, float height, float[] strengths, float[] places)
    {
        // 128 by 4 runs to the right and 4 by 128 runs downwards, as a square would.
        SKPoint end = width > height ? new(width, 0) : new(0, height);
        // strengths and places must have the same length, and the places must rise from 0 to 1.
        // For SeatShade the opacity falls to 0.05 at 0.8 of the width and rises again to 0.25 at
        // the right end.
        using var shade = new SKPaint { Shader = SKShader.CreateLinearGradient(default, end,
            [.. strengths.Select(strength => Hex(Night, strength))], places, SKShaderTileMode.Clamp) };
        canvas.DrawRect(0, 0, width, height, shade);
    }

    /// <summary>As large as the discs of the factions, in a space of 100 by 100.</summary>
    static void Disc(SKCanvas canvas, string top, string bottom)
    {
        // This scale is not undone, and RandomLogo relies on it to draw its sign in the same space
        // of 100. A caller that draws after Disc has to reckon with it.
        canvas.Scale(0.32f);
        using SKPaint disc = Gradient(5, 95, Hex(top), Hex(bottom)), ink = Line(Hex("#2A1A12"), 6);
        canvas.DrawCircle(50, 50, 44, disc);
        canvas.DrawCircle(50, 50, 44, ink);
    }

    static void LargeRandomLogo(SKCanvas canvas)
    {
        // Multiplies with the 0.32 in Disc: 150 / 32 is 4.6875, times 0.32 is 1.5, so the space of
        // 100 fills the 150 units of the emblem.
        canvas.Scale(150 / 32f);
        RandomLogo(canvas);
    }

    static void RandomLogo(SKCanvas canvas)
    {
        const string question = "M35 38 C35 18 66 18 66 38 C66 52 50 50 50 64 M50 78 V79";
        // Has to come first, both to lie beneath the sign and to set the scale that the question
        // path is written for.
        Disc(canvas, "#8A6A4C", "#5A3E29");
        Symbols.Stroke(canvas, question, Hex("#2A1A12"), 17);
        Symbols.Stroke(canvas, question, Hex("#FFE2A6"), 9.5f);
    }
}
