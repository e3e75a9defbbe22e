using Velmor.Content.Pictures.Drawing;
using static Velmor.Content.Pictures.Drawing.Brushes;

namespace Velmor.Content.Pictures;

/// <summary>
/// What lies flat on the board or floats above it: hex markers, signs of terrain, the structure bonuses. Markers have a dark
/// and a light edge each, because they must show on snow as well as on soil.
/// </summary>
public static class BoardPictures
{
    const float Width = 174, Height = 200;   // a hex with a corner at the top
    static readonly (float X, float Y) middle = (Width / 2, Height / 2);

    public static IEnumerable<Picture> All =>
    [
        Marker("None", _ => { }),
        Marker("Move", canvas => Ring(canvas, "#C8F55A", 8, 0.24f)),
        Marker("DistanceRange", canvas => Dashes(canvas, "#C8F55A")),
        Marker("MoveToEnemy", canvas => { Ring(canvas, "#E8452F", 9, 0.20f); Wedges(canvas, "#E8452F", inwards: true); }),
        Marker("RetreatWithoutWorkers", canvas => { Ring(canvas, "#5FB8E8", 9, 0.18f); Wedges(canvas, "#5FB8E8", inwards: false); }),
        Marker("PayResource", canvas => { Ring(canvas, "#FFB52E", 9, 0.22f); Corners(canvas, "#FFB52E"); }),
        Marker("DeployTrade", canvas => { Ring(canvas, "#6FD08A", 9, 0.22f); Corners(canvas, "#6FD08A"); }),
        Marker("Battle", canvas => { Ring(canvas, "#C8242A", 12, 0.28f); Wedges(canvas, "#FFD25A", inwards: true); }),
        .. Emblems.Factions.Select((name, faction) => Marker("Owner" + name, canvas => Owner(canvas, faction))),
        Marker("HexBorder", canvas => Band(canvas, 92, 1.6f, Hex("#2A1A12", 0.35f))),
        Marker("Hoover", canvas => Ring(canvas, "#FFFFFF", 4, 0.10f)),
        Marker("FieldSelected", canvas => { Ring(canvas, "#FFD25A", 10, 0.24f); Corners(canvas, "#FFD25A"); }),
        Marker("MoveToEncounter", canvas => Ring(canvas, "#3FC9B0", 8, 0.20f)),
        Marker("Capital", canvas => { Ring(canvas, "#FFD25A", 10, 0.2f); Corners(canvas, "#FFD25A"); }),   // whose turn it is
        Marker("CapitalWaiting", canvas => Band(canvas, 88, 4, Hex("#FFF3D8", 0.8f))),

        .. Terrains.Select(terrain => new Picture("Terrain" + terrain.Name, 48, 48, canvas => Terrain(canvas, terrain.Top, terrain.Bottom, terrain.Shape))),
        new("Tunnel", 64, 64,
            canvas => Badge(canvas,
                () => Symbols.Fill(canvas, "M26 72 V52 A24 24 0 0 1 74 52 V72 H62 V52 A12 12 0 0 0 38 52 V72 Z M44 72 L48 56 H52 L56 72 Z", Hex("#FFF3D8")))),
        new("EncounterTaken", 64, 64, canvas => Badge(canvas, () => Symbols.Stroke(canvas, "M32 52 L45 65 L69 37", Hex("#FFF3D8", 0.85f), 9))),
        .. Bonuses.Select((shape, i) => new Picture($"StructureBonus{i + 1}", 64, 64, canvas => Bonus(canvas, shape))),
        Marker("HexPlate", canvas => HexPlate(canvas, 0.85f)),
        Marker("HexPlateFree", canvas => HexPlate(canvas, 0.40f)),
        new("Arrow", 64, 64, canvas => { canvas.Scale(0.64f); Symbols.Body(canvas, "M50 8 L88 52 H66 V92 H34 V52 H12 Z", "#FFE9A8", "#E0A030"); }),
        new("SoftDot", 32, 32, SoftDot),
        new("CountPill", 40, 21, CountPill),
        new("ShadowDisc", 64, 64, canvas => Disc(canvas, 32, Hex("#000000", 0.55f))),
    ];

    static readonly (string Name, string Top, string Bottom, string Shape)[] Terrains =
    [
        ("Mountain", "#A8917C", "#6E5B4D", "M14 76 L42 24 L56 50 L64 38 L86 76 Z"),
        ("Forest", "#5FA04A", "#2F6B34", "M50 12 L70 42 H60 L78 68 H56 V86 H44 V68 H22 L40 42 H30 Z"),
        ("Farm", "#F6C552", "#B5803A",
            "M46 88 V56 C34 56 30 48 30 38 C40 38 46 44 46 52 V36 C38 32 38 22 50 12 C62 22 62 32 54 36 V52 C54 44 60 38 70 38 C70 48 66 56 54 56 V88 Z"),
        ("Tundra", "#DDEBF2", "#8FB4C8",
            "M46 14 H54 V30 L66 22 L70 29 L54 40 V46 L60 42 L74 32 L78 39 L64 47 L78 55 L74 62 L54 52 V60 L70 71 L66 78 L54 70 V86 H46 V70 L34 78 L30 71 "
                + "L46 60 V52 L26 62 L22 55 L36 47 L22 39 L26 32 L46 46 V40 L30 29 L34 22 L46 30 Z"),
        ("Village", "#D2663A", "#A93C2B", "M50 16 L88 48 H78 V82 H58 V62 H42 V82 H22 V48 H12 Z"),
        ("Lake", "#6FC3DC", "#2F7FA8",
            "M8 40 Q22 26 36 36 T64 36 T92 32 V44 Q78 56 64 48 T36 48 T8 52 Z M8 64 Q22 50 36 60 T64 60 T92 56 V68 Q78 80 64 72 T36 72 T8 76 Z"),
        ("Factory", "#8F4A3A", "#4A3230", "M14 84 V48 L34 34 V48 L54 34 V48 L66 40 V14 H80 V84 Z"),
        ("Capital", "#E0C27A", "#A8782E", "M18 84 V30 H30 V40 H40 V30 H60 V40 H70 V30 H82 V84 H58 V64 A8 8 0 0 0 42 64 V84 Z"),
    ];

    // What the six structure bonuses count: tunnels beside, lakes beside, encounters beside, on tunnels, in a line, on farms and tundras.
    static readonly string[] Bonuses =
    [
        "M16 66 V54 A16 16 0 0 1 48 54 V66 H39 V54 A7 7 0 0 0 25 54 V66 Z M70 34 L90 50 H84 V66 H56 V50 H50 Z",
        "M12 48 Q20 40 28 48 T44 48 V56 Q36 64 28 56 T12 56 Z M12 64 Q20 56 28 64 T44 64 V72 Q36 80 28 72 T12 72 Z M70 34 L90 50 H84 V66 H56 V50 H50 Z",
        "M22 42 C22 30 44 30 44 42 C44 50 36 50 36 58 H29 C29 47 36 48 36 42 C36 38 30 38 30 42 Z M29 62 H36 V69 H29 Z M70 34 L90 50 H84 V66 H56 V50 H50 Z",
        "M50 14 L72 32 H66 V46 H34 V32 H28 Z M24 82 V70 A26 20 0 0 1 76 70 V82 H64 V70 A14 10 0 0 0 36 70 V82 Z",
        "M24 40 L38 52 H34 V64 H14 V52 H10 Z M50 40 L64 52 H60 V64 H40 V52 H36 Z M76 40 L90 52 H86 V64 H66 V52 H62 Z",
        "M50 4 L72 22 H66 V38 H34 V22 H28 Z M25.7 92 V73.5 C18.7 73.5 16.4 68.8 16.4 63 C22.2 63 25.7 66.5 25.7 71.2 V61.9 C21 59.6 21 53.8 28 48 C35 53.8 "
            + "35 59.6 30.3 61.9 V71.2 C30.3 66.5 33.8 63 39.6 63 C39.6 68.8 37.3 73.5 30.3 73.5 V92 Z "
                + "M67.8 48.8 H72.2 V57.8 L79 53.3 L81.2 57.2 L72.2 63.4 V66.8 L75.6 64.5 L83.4 58.9 L85.7 62.8 L77.8 67.3 L85.7 71.8 L83.4 75.7 L72.2 "
                    + "70.1 V74.6 L81.2 80.8 L79 84.7 L72.2 80.2 V89.2 H67.8 V80.2 L61 84.7 L58.8 80.8 L67.8 74.6 V70.1 L56.6 75.7 L54.3 71.8 L62.2 67.3 "
                        + "L54.3 62.8 L56.6 58.9 L67.8 66.8 V63.4 L58.8 57.2 L61 53.3 L67.8 57.8 Z",
    ];

    /// <summary>Behind the sign and the number of a pile.</summary>
    static void CountPill(SKCanvas canvas)
    {
        SKRect pill = new(1, 1, 39, 20);
        using SKPaint ground = Fill(Hex("#20130C", 0.88f)), rim = Line(Hex("#E2AD5C"), 1.1f);
        canvas.DrawRoundRect(pill, 9.5f, 9.5f, ground);
        canvas.DrawRoundRect(pill, 9.5f, 9.5f, rim);
    }

    static Picture Marker(string name, Action<SKCanvas> draw) => new(name, Width, Height, draw);

    static SKPath Hexagon(float radius) => Emblems.Polygon(Enumerable.Range(0, 6).Select(i =>
    {
        (float sin, float cos) = MathF.SinCos(i * MathF.PI / 3);
        return (middle.X + sin * radius, middle.Y - cos * radius);
    }));

    static void Band(SKCanvas canvas, float radius, float width, SKColor color)
    {
        using SKPath shape = Hexagon(radius);
        using SKPaint paint = Line(color, width);
        canvas.DrawPath(shape, paint);
    }

    static void Ring(SKCanvas canvas, string color, float width, float inside)
    {
        using SKPath shape = Hexagon(88 - width / 2);
        using SKPaint glow = new()
        {
            IsAntialias = true,
            Shader = SKShader.CreateRadialGradient(new SKPoint(middle.X, middle.Y), 88,
                [Hex(color, inside * 0.25f), Hex(color, inside), Hex(color, inside * 2.4f)], [0, 0.7f, 1], SKShaderTileMode.Clamp),
        };
        canvas.DrawPath(shape, glow);
        Band(canvas, 88 - width / 2, width + 5, Hex("#1E120C", 0.75f));
        Band(canvas, 88 - width / 2, width, Hex(color));
        Band(canvas, 88 - width / 2, width * 0.3f, Hex("#FFFFFF", 0.45f));
    }

    static void Dashes(SKCanvas canvas, string color)
    {
        using SKPath shape = Hexagon(84);
        using SKPaint dark = Line(Hex("#1E120C", 0.6f), 8), light = Line(Hex(color), 4);
        dark.PathEffect = light.PathEffect = SKPathEffect.CreateDash([14, 14], 7);
        canvas.DrawPath(shape, dark);
        canvas.DrawPath(shape, light);
    }

    static void Each(SKCanvas canvas, float turn, Action draw)
    {
        for (int i = 0; i < 6; i++)
        {
            canvas.Save();
            canvas.RotateDegrees(turn + i * 60, middle.X, middle.Y);
            canvas.Translate(middle.X, middle.Y);
            draw();
            canvas.Restore();
        }
    }

    /// <summary>Arrow heads in the middle of each edge.</summary>
    static void Wedges(SKCanvas canvas, string color, bool inwards) => Each(canvas, 30, () =>
        Symbols.Body(canvas, inwards ? "M-13 -74 H13 L0 -56 Z" : "M-13 -56 H13 L0 -74 Z", color, color, 3));

    static void Corners(SKCanvas canvas, string color) => Each(canvas, 0, () => Symbols.Body(canvas, "M0 -92 L16 -82 L0 -66 L-16 -82 Z", color, color, 3));

    static void Owner(SKCanvas canvas, int faction)
    {
        string color = Emblems.Colors[faction];
        using SKPath land = Hexagon(92);
        using SKPaint glow = new()
        {
            IsAntialias = true,
            Shader = SKShader.CreateRadialGradient(new SKPoint(middle.X, middle.Y), 92,
                [Hex(color, 0.10f), Hex(color, 0.22f), Hex(color, 0.62f)], [0.45f, 0.75f, 1], SKShaderTileMode.Clamp),
        };
        canvas.DrawPath(land, glow);
        Band(canvas, 90, 15, Hex("#1E120C", 0.6f));
        Band(canvas, 90, 11.5f, Hex(color));
        Band(canvas, 93.5f, 2, Hex("#FFFFFF", 0.35f));
        if (faction is 1 or 6) Band(canvas, 85, 1.6f, Hex("#F6EAD0", 0.85f));   // black, and green for eyes that see it grey, need a light line on dark soil
        Each(canvas, 0, () =>
        {
            using SKPath sign = Emblems.Shape(faction, 0, -80, faction == 1 ? 13 : 11);   // the trefoil is thin
            using SKPaint edge = Line(Hex("#1E120C", 0.8f), 4), fill = Fill(Hex(faction is 0 or 5 ? "#3a3140" : "#f6ead0"));
            canvas.DrawPath(sign, edge);
            canvas.DrawPath(sign, fill);
        });
    }

    /// <summary>Takes the colour of the land's holder. Land without one shows through.</summary>
    static void HexPlate(SKCanvas canvas, float cover)
    {
        using SKPath plate = Hexagon(90);
        using SKPaint ground = Fill(Hex("#FFFFFF", cover));
        canvas.DrawPath(plate, ground);
        Band(canvas, 88, 5, Hex("#FFFFFF", cover + 0.15f));
    }

    static void Terrain(SKCanvas canvas, string top, string bottom, string shape)
    {
        canvas.Scale(0.48f);
        Symbols.Body(canvas, shape, top, bottom);
    }

    static void Badge(SKCanvas canvas, Action sign)
    {
        canvas.Scale(0.64f);
        Symbols.Body(canvas, "M50 8 A42 42 0 1 1 49.9 8 Z", "#6A4A33", "#3A2519");
        Symbols.Stroke(canvas, "M50 15 A35 35 0 1 1 49.9 15 Z", Hex("#E2AD5C"), 3);
        sign();
    }

    static void Bonus(SKCanvas canvas, string shape)
    {
        canvas.Scale(0.64f);
        Symbols.Body(canvas, "M50 6 L88 28 V72 L50 94 L12 72 V28 Z", "#F3E4C4", "#CBAD7B");
        canvas.Scale(0.78f, 0.78f, 50, 50);
        Symbols.Fill(canvas, shape, Hex("#4A2C1A"));
    }

    static void SoftDot(SKCanvas canvas) => Disc(canvas, 16, Hex("#FFFFFF"));

    static void Disc(SKCanvas canvas, float radius, SKColor color)
    {
        using SKPaint paint = new()
        {
            IsAntialias = true,
            Shader = SKShader.CreateRadialGradient(new SKPoint(radius, radius), radius, [color, color.WithAlpha(0)], null, SKShaderTileMode.Clamp),
        };
        canvas.DrawCircle(radius, radius, radius, paint);
    }
}
