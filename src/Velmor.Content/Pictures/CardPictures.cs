/*
 * Paints the paper parts of cards as small pictures, each made of a name, a size and a callback
 * that draws on a canvas. All gathers them: buttons, chips and card backs come from one helper for
 * each shape, which takes the colours, while arrow, star and seal have drawing code of their own.
 * The callbacks paint from back to front, so their steps cannot change places: a shadow or a body
 * drawn later would cover what lies on it.
 */
using Velmor.Content.Pictures.Drawing;
using static Velmor.Content.Pictures.Drawing.Brushes;
using static Velmor.Content.Pictures.Drawing.Materials;

namespace Velmor.Content.Pictures;

/// <summary>The parts of parchment cards: paper that can be pressed, chips for prices and gains, backs, seal.</summary>
static class CardPictures
{
    /// <summary>
    /// Each reading makes new Picture objects; keep the result where the same ones are needed
    /// again.
    /// </summary>
    public static IEnumerable<Picture> All =>
    [
        PaperButton("", "#FFFAEC", "#F3E6C6", "#C6A468", 1.1f),
        PaperButton("Hovered", "#FFFFF8", "#FBF0D2", "#C9651F", 2),
        PaperButton("Pressed", "#EBDAB0", "#F3E6C6", "#8A5A24", 1.6f),
        PaperButton("Disabled", "#E9DDC0", "#DDCEAA", "#BFAE88", 1),
        Chip("ChipCost", "#F6D9C4", "#EDBFA4", "#B4613F"),
        Chip("ChipGain", "#E4EDC6", "#C9DCA0", "#7C9B4E"),
        new("ChipArrow", 22, 16, canvas => Symbols.Stroke(canvas, "M3 8 H17 M12 3 L18 8 L12 13", Hex("#3A2216", 0.75f), 2.4f)),
        CardBack("FactoryCardBack", "#7E4038", "#4A201C"),
        CardBack("EncounterCardBack", "#3F6B52", "#1F3D30"),
        new("EncounterStar", 32, 32, canvas =>
        {
            // The path is written around zero, so the origin moves to the middle first. Its tips
            // at 14 leave 2 of the 32 units free on each side.
            canvas.Translate(16, 16);
            Symbols.Fill(canvas, "M0 -14 L3.6 -3.6 L14 0 L3.6 3.6 L0 14 L-3.6 3.6 L-14 0 L-3.6 -3.6 Z", Hex("#FFE3A0"));
        }),
        new("Seal", 56, 56, Seal),
    ];

    /// <summary>A part of a card that can be pressed.</summary>
    static Picture PaperButton(string state, string top, string bottom, string rim, float width) => new("PaperButton" + state, 48, 40, canvas =>
    {
        SKRect area = new(1.5f, 1.5f, 46.5f, 37.5f);
        // Only the resting and the hovered button stand off the card; pressed and disabled ones
        // cast no shadow and look flat.
        if (state is "" or "Hovered") Shadow(canvas, area, 4, 0.9f, 1.2f, 0.35f);
        using SKPaint body = Gradient(area.Top, area.Bottom, Hex(top), Hex(bottom));
        canvas.DrawRoundRect(area, 4, 4, body);
        // Half the stroke width inwards, so that a centred line ends at the edge of the paper: a
        // width of 2 moves it by 1.
        Outline(canvas, Inset(area, width / 2), 3.6f, Hex(rim), width);
    }, new Border(10));

    static Picture Chip(string name, string top, string bottom, string rim) => new(name, 30, 22, canvas =>
    {
        SKRect area = new(1, 1, 29, 21);
        using SKPaint body = Gradient(1, 21, Hex(top), Hex(bottom));
        canvas.DrawRoundRect(area, 7, 7, body);
        // The radius is the chip's 7 less the inset of 0.5, which keeps both corners around the
        // same centre.
        Outline(canvas, Inset(area, 0.5f), 6.5f, Hex(rim), 1);
    }, new Border(9));

    /// <summary>Woven cloth on parchment; the sign of the deck is laid on it.</summary>
    static Picture CardBack(string name, string top, string bottom) => new(name, 120, 120, canvas =>
    {
        SKRect sheet = new(1.5f, 1, 118.5f, 117);
        Shadow(canvas, sheet, 5, 1.2f, 1.4f, 0.5f);
        Parchment(canvas, sheet, 5, "#FFF6DF", "#E9D7AE");
        SKRect cloth = Inset(sheet, 7);
        Inside(canvas, cloth, 3, () =>
        {
            using SKPaint color = Gradient(cloth.Top, cloth.Bottom, Hex(top), Hex(bottom));
            canvas.DrawRect(cloth, color);
            Grain(canvas, cloth, 0.04f, 0.05f, 5, 0.12f);
        });
        // Edge and brass line come after the cloth, or its fill would cover them.
        Outline(canvas, Inset(cloth, 0.5f), 2.6f, Hex("#2A1A12", 0.7f), 1);
        BrassLine(canvas, Inset(cloth, 4), 2, 1);
    }, new Border(20));

    static void Seal(SKCanvas canvas)
    {
        using SKPath wax = Wax(23);
        using var shadow = new SKPaint { IsAntialias = true, Color = SKColors.Black.WithAlpha(150), ImageFilter = SKImageFilter.CreateBlur(1.5f, 1.5f) };
        // Only the shadow is shifted down; without the restore the wax would move along with it.
        canvas.Save();
        canvas.Translate(0, 1.2f);
        canvas.DrawPath(wax, shadow);
        canvas.Restore();
        using SKPaint body = Gradient(5, 51, Hex("#E05545"), Hex("#8F1F1F"));
        using SKPaint dent = Gradient(11, 45, Hex("#9C2522"), Hex("#C83C32"));
        using SKPaint light = Line(Hex("#FFFFFF", 0.35f), 1.2f);
        canvas.DrawPath(wax, body);
        // The dent runs from dark to light, against the wax around it, and so looks pressed in.
        // Its gradient spans 11 to 45, which is 28 ± 17.
        canvas.DrawCircle(28, 28, 17, dent);
        canvas.DrawArc(new(7.5f, 7.5f, 48.5f, 48.5f), 195, 75, false, light);
        // The canvas stays moved and shrunk from here on, so the symbol comes last. Its point (50,
        // 50) lands at (28, 27.2).
        canvas.Translate(14, 13.2f);
        canvas.Scale(0.28f);
        Symbols.Draw(canvas, "StarUnlocked");
    }

    static SKPath Wax(float radius) => Emblems.Polygon(Enumerable.Range(0, 48).Select(i =>
    {
        // Both waves go round a whole number of times, 5 and 3, so the outline closes without a
        // step. Reach stays within 2 of the radius, 21 to 25 for the seal; point 0 has 23 + 0.93
        // and lies at x = 51.93.
        float angle = i * MathF.Tau / 48, reach = radius + MathF.Sin(angle * 5 + 1) * 1.1f + MathF.Sin(angle * 3) * 0.9f;
        return (28 + MathF.Cos(angle) * reach, 28 + MathF.Sin(angle) * reach);
    }));
}
