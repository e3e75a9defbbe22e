using Velmor.Content.Pictures.Drawing;
using static Velmor.Content.Pictures.Drawing.Brushes;
using static Velmor.Content.Pictures.Drawing.Materials;

namespace Velmor.Content.Pictures;

/// <summary>The parts of a battle: shelf, dial, card slots with their shutters, cards, medals.</summary>
static class BattlePictures
{
    const string Star = "M0 -10.5 L2.6 -2.6 L10.5 0 L2.6 2.6 L0 10.5 L-2.6 2.6 L-10.5 0 L-2.6 -2.6 Z";

    public static IEnumerable<Picture> All =>
    [
        new("Shelf", 120, 60, Shelf, new Border(16, 20, 16, 12)),
        new("DialFace", 124, 70, DialFace),
        .. Segments,
        new("CardSlot", 40, 54, Slot, new Border(8)),
        new("SlotDoorLeft", 20, 54, canvas => Door(canvas, 0)),
        new("SlotDoorRight", 20, 54, canvas => Door(canvas, 20)),
        new("BattleCard", 44, 60, canvas => Card(canvas, "#2F7F88", "#1C5059", back: false)),
        new("BattleCardBack", 44, 60, canvas => Card(canvas, "#2F6F78", "#18434B", back: true)),
        new("Medallion", 48, 48, canvas => Medal(canvas, 48, "#D8443A", "#8F2420")),
        new("MedallionDark", 48, 48, canvas => Medal(canvas, 48, "#6A4A33", "#2C1A11")),
        new("PinPoint", 20, 14, Pin),
        new("Footprint", 64, 20, Footprint),
        new("FadeUp", 4, 64, FadeUp),
    ];

    /// <summary>A plate of walnut with a bright ledge at its top: pieces stand on it.</summary>
    static void Shelf(SKCanvas canvas)
    {
        SKRect plate = new(3, 7, 117, 56.5f);
        Shadow(canvas, plate, 7, 2.4f, 1.6f, 0.7f);
        Walnut(canvas, plate, 7, 4);
        SKRect frame = Inset(plate, 3.2f);
        Outline(canvas, frame, 5, Hex("#160C07", 0.8f), 2);
        BrassLine(canvas, frame, 5, 0.9f);
        SKRect ledge = new(1, 3, 119, 13);
        Shadow(canvas, ledge, 3, 1.4f, 2, 0.6f);
        Inside(canvas, ledge, 3, () =>
        {
            using SKPaint wood = Gradient(3, 13, Hex("#9A6B44"), Hex("#5E3F27"));
            canvas.DrawRect(ledge, wood);
            Grain(canvas, ledge, 0.01f, 0.3f, 9, 0.5f);
        });
        using SKPaint light = Line(Hex("#FFE2A6", 0.75f), 0.8f), dark = Line(Hex("#160C07", 0.7f), 0.8f);
        canvas.DrawLine(4, 3.8f, 116, 3.8f, light);
        canvas.DrawLine(3, 12.8f, 117, 12.8f, dark);
    }

    const float DialX = 62, DialY = 62, Outer = 52, Inner = 33;

    static void DialFace(SKCanvas canvas)
    {
        using SKPath half = SKPath.ParseSvgPathData("M2 62 A60 60 0 0 1 122 62 V68 H2 Z");
        using var shadow = new SKPaint { IsAntialias = true, Color = SKColors.Black.WithAlpha(130), ImageFilter = SKImageFilter.CreateBlur(1.6f, 1.6f) };
        canvas.Save();
        canvas.Translate(0, 1);
        canvas.DrawPath(half, shadow);
        canvas.Restore();
        using SKPaint ground = Gradient(2, 68, Hex("#1A0E08"), Hex("#2E1B11"));
        canvas.DrawPath(half, ground);
        using var brass = new SKPaint
        {
            IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 2.6f, StrokeJoin = SKStrokeJoin.Round,
            Shader = SKShader.CreateLinearGradient(new(2, 2), new(110, 66),
                [Hex("#F7D28C"), Hex("#9A6528"), Hex("#E2AD5C"), Hex("#7D4F1F")], null, SKShaderTileMode.Mirror),
        };
        canvas.DrawPath(half, brass);
        using SKPath inner = SKPath.ParseSvgPathData("M33 62 A29 29 0 0 1 91 62");
        using SKPaint rim = Line(Hex("#9A6528", 0.9f), 1);
        canvas.DrawPath(inner, rim);
    }

    /// <summary>The seven steps of the dial, and each of them lit.</summary>
    static IEnumerable<Picture> Segments
    {
        get
        {
            for (int i = 0; i < 7; i++)
            {
                int step = i;
                yield return new($"DialStep{i + 1}", 124, 70, canvas => Segment(canvas, step, lit: false));
                yield return new($"DialLit{i + 1}", 124, 70, canvas => Segment(canvas, step, lit: true));
            }
        }
    }

    static void Segment(SKCanvas canvas, int step, bool lit)
    {
        const float each = 180f / 7, gap = 1.6f;
        float from = 180 + step * each + gap, sweep = each - 2 * gap;
        using SKPathBuilder outline = new();
        outline.ArcTo(new SKRect(DialX - Outer, DialY - Outer, DialX + Outer, DialY + Outer), from, sweep, true);
        outline.ArcTo(new SKRect(DialX - Inner, DialY - Inner, DialX + Inner, DialY + Inner), from + sweep, -sweep, false);
        outline.Close();
        using SKPath arc = outline.Detach();
        if (!lit)
        {
            using SKPaint body = Fill(Hex("#FFF3D8", 0.30f)), edge = Line(Hex("#FFF3D8", 0.35f), 0.8f);
            canvas.DrawPath(arc, body);
            canvas.DrawPath(arc, edge);
            return;
        }
        using var glow = new SKPaint { IsAntialias = true, Color = Hex("#FFB43A", 0.75f), ImageFilter = SKImageFilter.CreateBlur(2.4f, 2.4f) };
        canvas.DrawPath(arc, glow);
        using var hot = new SKPaint
        {
            IsAntialias = true,
            Shader = SKShader.CreateRadialGradient(new(DialX, DialY), Outer,
                [Hex("#FFE9A8"), Hex("#FFC94F"), Hex("#F09A1E")], [0.6f, 0.8f, 1], SKShaderTileMode.Clamp),
        };
        canvas.DrawPath(arc, hot);
    }

    static void Slot(SKCanvas canvas)
    {
        SKRect area = new(1, 1, 39, 53);
        using SKPaint ground = Gradient(1, 53, Hex("#0E0704"), Hex("#2A1910"));
        canvas.DrawRoundRect(area, 4, 4, ground);
        Outline(canvas, Inset(area, 0.7f), 3.6f, Hex("#B98343"), 1.2f);
        Outline(canvas, Inset(area, 1.9f), 2.8f, Hex("#160C07", 0.8f), 1);
    }

    /// <summary>Both halves are cut from one drawing, so that they meet.</summary>
    static void Door(SKCanvas canvas, float from)
    {
        canvas.Translate(-from, 0);
        SKRect whole = new(2.5f, 2.5f, 37.5f, 51.5f);
        Inside(canvas, whole, 2.4f, () =>
        {
            using SKPaint steel = Gradient(2, 52, Hex("#6F7A80"), Hex("#3D464C"));
            canvas.DrawRect(whole, steel);
            Grain(canvas, whole, 0.4f, 0.02f, 5, 0.4f);
            using SKPaint light = Line(Hex("#FFFFFF", 0.16f), 0.8f), dark = Line(Hex("#101418", 0.55f), 0.8f);
            for (float y = 8; y < 52; y += 6)
            {
                canvas.DrawLine(2, y, 38, y, dark);
                canvas.DrawLine(2, y + 0.9f, 38, y + 0.9f, light);
            }
            using SKPaint disc = Gradient(16, 38, Hex("#3B484E"), Hex("#262F34")), rim = Line(Hex("#D9A05A"), 1.3f);
            canvas.DrawCircle(20, 27, 10.5f, disc);
            canvas.DrawCircle(20, 27, 10.5f, rim);
            Symbols.Fill(canvas, "M20 18.6 L22 25 L28.4 27 L22 29 L20 35.4 L18 29 L11.6 27 L18 25 Z", Hex("#FFE3A0"));
            using SKPaint seam = Line(Hex("#101418", 0.9f), 1.2f), edge = Line(Hex("#FFFFFF", 0.2f), 0.6f);
            canvas.DrawLine(20, 2, 20, 52, seam);
            canvas.DrawLine(20.9f, 2, 20.9f, 52, edge);
        });
    }

    static void Card(SKCanvas canvas, string top, string bottom, bool back)
    {
        SKRect sheet = new(2, 1.2f, 42, 57);
        Shadow(canvas, sheet, 4.5f, 1.2f, 1.4f, 0.6f);
        using SKPaint paper = Gradient(1, 57, Hex("#FFF8E6"), Hex("#E4D2AB"));
        canvas.DrawRoundRect(sheet, 4.5f, 4.5f, paper);
        SKRect field = Inset(sheet, 2.8f);
        Inside(canvas, field, 2.6f, () =>
        {
            using SKPaint colour = Gradient(field.Top, field.Bottom, Hex(top), Hex(bottom));
            canvas.DrawRect(field, colour);
            Grain(canvas, field, 0.2f, 0.2f, 3, 0.3f);
            canvas.Save();
            canvas.Translate(22, 29.2f);
            if (back)
            {
                using SKPaint ring = Line(Hex("#FFE3A0", 0.8f), 1.1f);
                canvas.DrawCircle(0, 0, 12.5f, ring);
                Symbols.Fill(canvas, Star, Hex("#FFE3A0"));
            }
            else
            {
                canvas.Scale(2.1f);
                Symbols.Fill(canvas, Star, Hex("#FFFFFF", 0.11f));
            }
            canvas.Restore();
        });
        Outline(canvas, Inset(sheet, 0.4f), 4.2f, Hex("#FFFFFF", 0.6f), 0.6f);
    }

    static void Medal(SKCanvas canvas, float size, string top, string bottom)
    {
        float middle = size / 2;
        using var shadow = new SKPaint { IsAntialias = true, Color = SKColors.Black.WithAlpha(170), ImageFilter = SKImageFilter.CreateBlur(1.6f, 1.6f) };
        canvas.DrawCircle(middle, middle + 0.8f, middle - 3.4f, shadow);
        using SKPaint rim = Gradient(2, size - 2, Hex("#FFE2A6"), Hex("#8A5A24"));
        using SKPaint edge = Fill(Hex("#2A120C"));
        using SKPaint body = Gradient(6, size - 6, Hex(top), Hex(bottom));
        canvas.DrawCircle(middle, middle - 0.5f, middle - 3, rim);
        canvas.DrawCircle(middle, middle - 0.5f, middle - 5.4f, edge);
        canvas.DrawCircle(middle, middle - 0.5f, middle - 6.2f, body);
        using var shine = new SKPaint
        {
            IsAntialias = true,
            Shader = SKShader.CreateRadialGradient(new(middle, middle * 0.45f), middle * 0.9f,
                [Hex("#FFFFFF", 0.28f), Hex("#FFFFFF", 0)], SKShaderTileMode.Clamp),
        };
        canvas.DrawCircle(middle, middle - 0.5f, middle - 6.2f, shine);
    }

    static void Pin(SKCanvas canvas)
    {
        using SKPath point = SKPath.ParseSvgPathData("M1 0 H19 L10 13 Z");
        using SKPaint rim = Gradient(0, 13, Hex("#C98A3C"), Hex("#8A5A24"));
        canvas.DrawPath(point, rim);
    }

    static void Footprint(SKCanvas canvas)
    {
        using var dark = new SKPaint { IsAntialias = true, Color = SKColors.Black.WithAlpha(150), ImageFilter = SKImageFilter.CreateBlur(3, 2) };
        canvas.DrawOval(32, 10, 24, 5, dark);
    }

    static void FadeUp(SKCanvas canvas)
    {
        using SKPaint dark = Gradient(0, 64, Hex("#0A0503", 0), Hex("#0A0503", 0.42f), Hex("#0A0503", 0.85f));
        canvas.DrawRect(0, 0, 4, 64, dark);
    }
}
