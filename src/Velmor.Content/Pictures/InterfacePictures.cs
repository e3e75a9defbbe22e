/*
 * Draws the window skin (plates, ribbons, buttons, fields, tabs, toggles, sliders, scrollbars,
 * list rows) and joins it with the pictures of sibling classes into the sequence that the
 * interface bundle is written from. An entry pairs a name and size with a drawing delegate, which
 * runs when the bundle job calls ToPng, not when the list is built. The job makes those calls in
 * parallel, so drawing code must not share mutable state. Coordinates are interface units with y
 * pointing down, and later strokes cover earlier ones. A border has to enclose corners and
 * ornaments, because that is the part a stretched picture keeps.
 */
using Velmor.Content.Pictures.Drawing;
using static Velmor.Content.Pictures.Drawing.Brushes;
using static Velmor.Content.Pictures.Drawing.Materials;

namespace Velmor.Content.Pictures;

/// <summary>Frames and controls of the skin. A control's other states bear their name after its own.</summary>
public static class InterfacePictures
{
    /// <summary>
    /// Built anew on each read, and the order here becomes the order in the bundle. Names turn into
    /// file names, so they must not repeat across the spliced lists either. A picture without a
    /// Border, such as SideShade, gets no line in borders.txt. The classes spliced in have their
    /// source files named in the interface job of PictureSet, so a new one needs an entry there
    /// too.
    /// </summary>
    public static IEnumerable<Picture> All =>
    [
        new("Window", 220, 150, Window, new Border(26)),
        new("Panel", 150, 60, Panel, new Border(12)),
        new("Parchment", 110, 80, Paper, new Border(10)),
        new("Ribbon", 160, 38, canvas => Ribbon(canvas, "#D8443A", "#9C1F22", "#F2C878"), new Border(28, 12, 28, 12)),
        new("PaleRibbon", 160, 38, canvas => Ribbon(canvas, "#FFFFFF", "#C4C0BA", "#8F8A84"), new Border(28, 12, 28, 12)),
        new("Separator", 80, 3, Separator, new Border(20, 1, 20, 1)),
        new("SideShade", 128, 4, SideShade),
        .. Button("PlainButton", 52, 28, 6.5f, "#6A4A33", "#46301F", "#80593D", "#5A3E29"),
        .. Button("MainButton", 60, 38, 7.5f, "#CF4A3A", "#8F2420", "#E46450", "#A8322A"),
        .. Button("GreenButton", 52, 28, 6.5f, "#5F8A48", "#3A5A2C", "#76A65B", "#4B7039"),
        .. Button("SmallButton", 36, 21, 5, "#6A4A33", "#46301F", "#80593D", "#5A3E29"),
        .. Button("RoundButton", 30, 31, 13.5f, "#6A4A33", "#46301F", "#80593D", "#5A3E29"),
        .. Fields, .. Tabs, .. Toggles, .. Sliders, .. Scrollbars, .. Rows,
        .. MatPictures.All,
        .. InterfaceIcons.All,
        .. BattlePictures.All,
        .. CardPictures.All,
        .. ScorePictures.All, .. FactionMarkPictures.All,
        .. MenuPictures.All,
        StudioSign.Picture,
    ];

    static void Window(SKCanvas canvas)
    {
        // Leaves 5 units free at the sides, 3.5 above and 6 below. The shadow needs that room,
        // since the canvas cuts off what falls outside it.
        SKRect plate = new(5, 3.5f, 215, 144);
        Shadow(canvas, plate, 10, 2.6f, 1.8f, 0.65f);
        Walnut(canvas, plate, 10, 7);
        Outline(canvas, Inset(plate, 0.5f), 10, Hex("#8D6242", 0.9f), 0.9f);
        SKRect frame = Inset(plate, 5);
        Outline(canvas, frame, 7, Hex("#160C07", 0.8f), 2.4f);
        BrassLine(canvas, frame, 7, 1.1f);
        // The rivets stand on the corners of frame: plate inset by 5 gives left 10, top 8.5, right
        // 210 and bottom 139. The numbers are written out, so they must move along with plate.
        // With a radius of 3 they end 13 units from the side, inside the Border of 26, so
        // stretching leaves them round.
        foreach ((float x, float y) in (ReadOnlySpan<(float, float)>)[(10, 8.5f), (210, 8.5f), (10, 139), (210, 139)]) Rivet(canvas, x, y);
    }

    static void Rivet(SKCanvas canvas, float x, float y)
    {
        using SKPaint edge = Fill(Hex("#160C07")), head = Gradient(y - 2, y + 2, Hex("#FFE2A6"), Hex("#9A6528"));
        // The dark disc goes first and is 0.8 wider than the head, which leaves a ring around it.
        canvas.DrawCircle(x, y, 3, edge);
        canvas.DrawCircle(x, y, 2.2f, head);
    }

    static void Panel(SKCanvas canvas)
    {
        // The rounding ends 9 units from the side (2.5 of margin and a radius of 6.5), which the
        // Border of 12 covers.
        SKRect plate = new(2.5f, 1.5f, 147.5f, 56.5f);
        Shadow(canvas, plate, 6.5f, 1.3f, 1.2f, 0.6f);
        Walnut(canvas, plate, 6.5f, 4);
        SKRect frame = Inset(plate, 2.6f);
        Outline(canvas, frame, 4.5f, Hex("#160C07", 0.8f), 2);
        BrassLine(canvas, frame, 4.5f, 0.9f);
    }

    static void Paper(SKCanvas canvas)
    {
        SKRect sheet = new(1.5f, 1, 108.5f, 77);
        Shadow(canvas, sheet, 4, 1.2f, 1, 0.65f);
        Parchment(canvas, sheet, 4, "#F7ECD2", "#EAD8B2");
        Outline(canvas, Inset(sheet, 0.8f), 3.4f, Hex("#FFFAF0", 0.8f), 0.8f);
    }

    /// <summary>The pale one is tinted by whoever shows it.</summary>
    static void Ribbon(SKCanvas canvas, string top, string bottom, string seam)
    {
        // The notches reach in to x = 14 and x = 146. The side borders of 28 keep them from being
        // stretched, and those of 12 above and below do the same for the threads at 6.4 and 29.6.
        const string shape = "M4 3 H156 L146 18 L156 33 H4 L14 18 Z";
        using SKPath path = SKPath.ParseSvgPathData(shape);
        // This filter draws the shadow without the shape itself, so the cloth has to be drawn over
        // it afterwards.
        using var shadow = new SKPaint
        {
            IsAntialias = true,
            Color = SKColors.Black.WithAlpha(150),
            ImageFilter = SKImageFilter.CreateDropShadowOnly(0, 1.5f, 1.8f, 1.8f, SKColors.Black),
        };
        using SKPaint cloth = Gradient(3, 33, Hex(top), Hex(bottom)), thread = Line(Hex(seam), 1);
        canvas.DrawPath(path, shadow);
        canvas.DrawPath(path, cloth);
        canvas.Save();
        // The grain and the threads are drawn across the full width of 160, and the clip trims
        // them to the notched ends. Save and Restore keep the clip from outlasting this block.
        canvas.ClipPath(path, SKClipOperation.Intersect, antialias: true);
        Grain(canvas, new(0, 0, 160, 38), 0.6f, 0.03f, 2, 0.35f);
        canvas.DrawLine(0, 6.4f, 160, 6.4f, thread);
        canvas.DrawLine(0, 29.6f, 160, 29.6f, thread);
        canvas.Restore();
    }

    static void Separator(SKCanvas canvas)
    {
        // Without given places the three colours spread evenly, at 0, 40 and 80. The ends are the
        // same colour at zero opacity, so the line fades out without changing its hue.
        using var line = new SKPaint { Shader = SKShader.CreateLinearGradient(new(0, 0), new(80, 0),
            [Hex("#E2AD5C", 0), Hex("#E2AD5C"), Hex("#E2AD5C", 0)], null, SKShaderTileMode.Clamp) };
        canvas.DrawRect(0, 1, 80, 1, line);
    }

    /// <summary>Laid over a bright picture, it makes what stands on its left readable.</summary>
    static void SideShade(SKCanvas canvas)
    {
        // The places are fractions of the width of 128: opacity drops from 0.9 to 0.72 at about
        // 38, to 0.3 at about 87 and to nothing at the right end.
        using var shade = new SKPaint
        {
            Shader = SKShader.CreateLinearGradient(new(0, 0), new(128, 0),
                [Hex("#160C07", 0.9f), Hex("#160C07", 0.72f), Hex("#160C07", 0.3f), Hex("#160C07", 0)], [0, 0.3f, 0.68f, 1], SKShaderTileMode.Clamp),
        };
        canvas.DrawRect(0, 0, 128, 4, shade);
    }

    /// <summary>
    /// Yields five states of one button. The state is appended to the name, and the plain one gets
    /// no suffix, so PlainButton is followed by PlainButtonHovered and so on.
    /// </summary>
    static IEnumerable<Picture> Button(string name, float width, float height, float radius, string top, string bottom, string litTop, string litBottom)
    {
        // The margins grow with the rounding so that the corners stay outside the stretched
        // middle. A radius of 6.5 gives 11.5, 9.5, 11.5 and 11.5, which borders.txt lists as 23,
        // 19, 23 and 23 at double size.
        var border = new Border(radius + 5, radius + 3, radius + 5, radius + 5);
        // Its radius of 13.5 would give side margins of 18.5 each, 37 together on a picture 30
        // wide. The default value stands for no border, and Make turns it into null. The test goes
        // by name, so renaming the button in All would bring the margins back.
        if (name == "RoundButton") border = default;
        Picture Make(string state, Action<SKCanvas> draw) => new(name + state, width, height, draw, border == default ? null : border);
        yield return Make("", canvas => Plate(canvas, width, height, radius, top, bottom, "#F4CF8A", "#9A6528"));
        yield return Make("Hovered", canvas => Plate(canvas, width, height, radius, litTop, litBottom, "#FFE7B4", "#C98A3C"));
        // Top and bottom colours are swapped, so the body is darker above and looks pushed in.
        yield return Make("Pressed", canvas => Plate(canvas, width, height, radius, bottom, top, "#C99A52", "#8A5A24", pressed: true));
        yield return Make("Selected", canvas => Plate(canvas, width, height, radius, top, bottom, "#FFF3D8", "#FFCB62"));
        // The disabled colours are fixed here, so they are the same for every button whatever its
        // own colours are.
        yield return Make("Disabled", canvas => Plate(canvas, width, height, radius, "#54483E", "#3C332C", "#85786A", "#5E5348"));
    }

    /// <summary>A button: a brass rim around a body that stands a little above its dark foot.</summary>
    static void Plate(SKCanvas canvas, float width, float height, float radius, string top,
        string bottom, string rimTop, string rimBottom, bool pressed = false)
    {
        // The 4 units below the rim hold the foot. For a height of 28 the rim ends at 24 and the
        // foot at 26.2.
        SKRect rim = new(1.5f, 1, width - 1.5f, height - 4);
        SKRect foot = rim with { Bottom = rim.Bottom + 2.2f };
        using SKPaint dark = Fill(Hex("#1A0E08")), brass = Gradient(rim.Top, rim.Bottom, Hex(rimTop), Hex(rimBottom));
        canvas.DrawRoundRect(foot, radius, radius, dark);
        // Moves the rim after the foot has been placed, so the button sinks while its foot stays.
        // At a height of 28 the rim then ends at 25.4 and 0.8 of the foot still shows. The body is
        // derived from the moved rim and follows it.
        if (pressed) rim.Offset(0, 1.4f);
        canvas.DrawRoundRect(rim, radius, radius, brass);
        SKRect body = Inset(rim, 1.5f);
        using SKPaint wood = Gradient(body.Top, body.Bottom, Hex(top), Hex(bottom)), light = Line(Hex("#FFFFFF", pressed ? 0.08f : 0.3f), 0.7f);
        canvas.DrawRoundRect(body, radius - 1.3f, radius - 1.3f, wood);
        canvas.DrawLine(body.Left + radius, body.Top + 1, body.Right - radius, body.Top + 1, light);
    }

    /// <summary>Something sunk into the wood: text fields, tracks, boxes.</summary>
    static void Hollow(SKCanvas canvas, SKRect area, float radius, string color, string rim, float rimWidth = 0.9f)
    {
        using SKPaint ground = Gradient(area.Top, area.Bottom, Hex("#0E0704"), Hex(color));
        // Running from near black at the top to the given colour below makes the area look shaded
        // by its upper edge.
        canvas.DrawRoundRect(area, radius, radius, ground);
        // A stroke lies half on each side of its path, so the inset of half its width keeps the
        // rim within area. A width of 1.4 is inset by 0.7.
        Outline(canvas, Inset(area, rimWidth / 2), radius, Hex(rim), rimWidth);
    }

    static IEnumerable<Picture> Fields
    {
        get
        {
            // The rounding ends 5.5 units in (1 of margin and a radius of 4.5), so a Border of 8
            // leaves the corners whole, even with the wider rim of the selected state.
            Picture Make(string state, string color, string rim, float width = 0.9f) =>
                new("Field" + state, 48, 26, canvas => Hollow(canvas, new(1, 1, 47, 25), 4.5f, color, rim, width), new Border(8));
            yield return Make("", "#24150D", "#9A6B34");
            yield return Make("Hovered", "#2E1B11", "#D9A05A");
            yield return Make("Pressed", "#1A0E08", "#D9A05A");
            yield return Make("Selected", "#2E1B11", "#FFCB62", 1.4f);
            yield return Make("Disabled", "#2A2420", "#5E5348");
        }
    }

    static IEnumerable<Picture> Tabs
    {
        get
        {
            Picture Make(string name, string top, string bottom, string rim) => new(name, 52, 27, canvas =>
            {
                // The tab reaches down to 36 on a canvas 27 high. Its lower corners and lower
                // outline are cut off, which leaves the bottom open.
                SKRect tab = new(1, 1.5f, 51, 36);
                using SKPaint wood = Gradient(1, 27, Hex(top), Hex(bottom));
                canvas.DrawRoundRect(tab, 6, 6, wood);
                Outline(canvas, Inset(tab, 0.6f), 5.6f, Hex(rim), 1.1f);
            }, new Border(12, 11, 12, 3));
            yield return Make("Tab", "#3D2719", "#2A1910", "#8D6242");
            yield return Make("TabHovered", "#55382A", "#3A2518", "#D9A05A");
            yield return Make("TabPressed", "#2A1910", "#3D2719", "#8D6242");
            yield return Make("TabSelected", "#3D2719", "#2A1910", "#C08A48");
            yield return Make("TabDisabled", "#3A332D", "#2B2622", "#5E5348");
            yield return Make("TabOn", "#8A5F38", "#5E3F27", "#F0C67C");
        }
    }

    static IEnumerable<Picture> Toggles
    {
        get
        {
            Picture Box(string state, string color, string rim, float width = 1.1f) =>
                new("ToggleBox" + state, 18, 18, canvas => Hollow(canvas, new(1, 1, 17, 17), 4, color, rim, width));
            yield return Box("", "#2C1A11", "#C08A48");
            yield return Box("Hovered", "#3D2719", "#FFE2A6");
            yield return Box("Pressed", "#160C07", "#C08A48");
            yield return Box("Selected", "#2C1A11", "#FFCB62", 1.5f);
            yield return Box("Disabled", "#2A2420", "#5E5348");
            yield return new("ToggleMark", 18, 18, canvas =>
            {
                // The same path is drawn twice, dark and wide first, so that 0.95 of dark remains
                // on both sides of the bright stroke. The mark has the size of the box, so the two
                // line up when laid over each other.
                Symbols.Stroke(canvas, "M4.8 9.4 L8 12.8 L13.8 4.8", Hex("#160C07"), 4.4f);
                Symbols.Stroke(canvas, "M4.8 9.4 L8 12.8 L13.8 4.8", Hex("#FFCB62"), 2.5f);
            });
        }
    }

    static IEnumerable<Picture> Sliders
    {
        get
        {
            // The margins of 3.9 add up to 7.8 and leave a sliver of the height of 8 as the
            // middle. At 4 each there would be none. SliderFill uses the same margins.
            yield return new("SliderTrack", 24, 8, canvas => Hollow(canvas, new(0.5f, 0.5f, 23.5f, 7.5f), 3.5f, "#24150D", "#8D6242", 0.8f),
                new Border(4, 3.9f, 4, 3.9f));
            yield return new("SliderFill", 24, 8, canvas =>
            {
                using SKPaint brass = Gradient(1.5f, 6.5f, Hex("#FFE2A6"), Hex("#B87A30"));
                canvas.DrawRoundRect(new SKRect(1.5f, 1.5f, 22.5f, 6.5f), 2.5f, 2.5f, brass);
            }, new Border(4, 3.9f, 4, 3.9f));
            Picture Knob(string state, string top, string bottom, string rim) => new("SliderHandle" + state, 18, 18, canvas =>
            {
                using SKPaint foot = Fill(Hex("#160C07", 0.85f));
                using SKPaint edge = Fill(Hex(rim));
                using SKPaint body = Gradient(3, 14, Hex(top), Hex(bottom));
                using SKPaint dent = Fill(Hex("#160C07", 0.25f));
                // The foot is larger than the edge and sits 1.2 lower, so it shows mainly below:
                // it ends at 17.4, the edge at 15.8.
                canvas.DrawCircle(9, 9.8f, 7.6f, foot);
                canvas.DrawCircle(9, 8.6f, 7.2f, edge);
                canvas.DrawCircle(9, 8.6f, 6, body);
                canvas.DrawCircle(9, 8.6f, 2, dent);
            });
            yield return Knob("", "#FFDD9A", "#B87A30", "#6B4320");
            yield return Knob("Hovered", "#FFF3D8", "#E2A850", "#8A5A24");
            yield return Knob("Pressed", "#C98A3C", "#E2AD5C", "#6B4320");
            yield return Knob("Selected", "#FFDD9A", "#B87A30", "#FFF3D8");
            yield return Knob("Disabled", "#85786A", "#5E5348", "#3C332C");
        }
    }

    static IEnumerable<Picture> Scrollbars
    {
        get
        {
            yield return new("ScrollTrack", 10, 24, canvas => Hollow(canvas, new(1, 0.5f, 9, 23.5f), 4, "#24150D", "#6B4A33", 0.7f),
                new Border(4.9f, 6, 4.9f, 6));
            // There is no Selected state here. The colours run from left to right, across the
            // narrow side, so the grip looks round at whatever length it is stretched to.
            Picture Grip(string state, string left, string right) => new("ScrollHandle" + state, 10, 24, canvas =>
            {
                using var brass = new SKPaint
                {
                    IsAntialias = true,
                    Shader = SKShader.CreateLinearGradient(new(2, 0), new(8, 0), [Hex(left), Hex(right)], null, SKShaderTileMode.Clamp),
                };
                canvas.DrawRoundRect(new SKRect(2.2f, 1.5f, 7.8f, 22.5f), 2.8f, 2.8f, brass);
            }, new Border(4.9f, 6, 4.9f, 6));
            yield return Grip("", "#D9A05A", "#8A5A24");
            yield return Grip("Hovered", "#FFE2A6", "#C98A3C");
            yield return Grip("Pressed", "#C98A3C", "#8A5A24");
            yield return Grip("Disabled", "#6B6055", "#4A4038");
        }
    }

    static IEnumerable<Picture> Rows
    {
        get
        {
            // The states differ in colour and opacity over the same shape, and the row below
            // shines through. As with the scroll handle, there is no Selected state.
            Picture Make(string state, string color, float alpha) => new("ListRow" + state, 24, 22, canvas =>
            {
                using SKPaint ground = Fill(Hex(color, alpha));
                canvas.DrawRoundRect(new SKRect(0.5f, 0.5f, 23.5f, 21.5f), 3, 3, ground);
            }, new Border(5));
            yield return Make("", "#160C07", 0.12f);
            yield return Make("Hovered", "#E2AD5C", 0.3f);
            yield return Make("Pressed", "#E2AD5C", 0.5f);
            yield return Make("Disabled", "#160C07", 0.05f);
        }
    }
}
