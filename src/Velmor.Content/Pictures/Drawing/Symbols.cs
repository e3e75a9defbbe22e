/*
 * Draws small signs from SVG path texts, looked up by name in Draw. Each sign is a stack of Body,
 * Fill and Stroke calls, where a later call covers an earlier one, so their order is part of the
 * picture. Card and Hexagon give several signs a common base. Signs that turn, flip or scale the
 * canvas do so between Save and Restore, so the caller gets its transform back. Coordinates are
 * fixed, and a sign's size comes from the transform that the caller has set.
 */
using static Velmor.Content.Pictures.Drawing.Brushes;

namespace Velmor.Content.Pictures.Drawing;

/// <summary>The signs of goods, pieces and deeds, in a space of 100 by 100. They stand in texts, on buttons and on cards.</summary>
public static class Symbols
{
    /// <summary>
    /// Ink is also the edge that Body puts around every shape, so a change here alters nearly all
    /// signs.
    /// </summary>
    static readonly SKColor ink = Hex("#2A1A12"), cream = Hex("#FFF6E0");

    /// <summary>Draws a sign of this name, or returns false if there is none.</summary>
    public static bool Draw(SKCanvas canvas, string name)
    {
        // Names are matched by case, and only the four resources are also known in small letters.
        // Several names can share one drawing and differ in colour: the two encounter signs swap
        // star and eye, so one is dark on light and the other light on dark.
        Action<SKCanvas>? draw = name switch
        {
            "Coin" => Coin,
            "Popularity" => Heart,
            "Power" => Power,
            "CombatCard" => CombatCard,
            "Oil" or "oil" => Oil,
            "Metal" or "metal" => Metal,
            "Food" or "food" => Food,
            "Wood" or "wood" => Wood,
            "AnyResource" => AnyResource,
            "Worker" => Worker,
            "Character" => Character,
            "Mech" => Mech,
            "Building" => Building,
            "Mine" => Mine,
            "Monument" => Monument,
            "Armory" => Armory,
            "Mill" => Mill,
            "Recruit" => Recruit,
            "Produce" => Produce,
            "Move" => Move,
            "Upgrade" or "UpgradeIncrease" => canvas => Arrow(canvas, "#8FC46A", "#4F8A3A"),
            "UpgradeDecrease" => UpgradeDecrease,
            "Inequality" => Inequality,
            "StarUnlocked" => canvas => Star(canvas, "#FFE08A", "#D9962A"),
            "StarLocked" => canvas => Star(canvas, "#8B7B6B", "#5E5045"),
            "Objective" => Objective,
            "CombatVictory" => CombatVictory,
            "FactoryCard" => FactoryCard,
            "FlagFront" => Flag,
            "TrapBack" => Trap,
            "EncounterBlackIcon" => on => Encounter(on, ink, cream),
            "Encounter" => on => Encounter(on, cream, ink),
            _ => null,
        };
        // An unknown name leaves the canvas untouched, so the caller can try another source after
        // false.
        draw?.Invoke(canvas);
        return draw != null;
    }

    /// <summary>A body with a dark edge, lighter at the top.</summary>
    public static void Body(SKCanvas canvas, string path, string top, string bottom, float edge = 7)
    {
        using SKPath shape = SKPath.ParseSvgPathData(path);
        // The path made here is disposed here; the overload that takes an SKPath leaves that to
        // its caller.
        Body(canvas, shape, top, bottom, edge);
    }

    public static void Body(SKCanvas canvas, SKPath shape, string top, string bottom, float edge = 7)
    {
        using SKPaint line = Line(ink, edge * 1.6f), fill = Gradient(shape.Bounds.Top, shape.Bounds.Bottom, Hex(top), Hex(bottom));
        canvas.DrawPath(shape, line);
        canvas.DrawPath(shape, fill);
    }

    /// <summary>
    /// This name hides the imported Brushes.Fill within the class, which is why the paint is
    /// fetched with the class name in front.
    /// </summary>
    public static void Fill(SKCanvas canvas, string path, SKColor color)
    {
        using SKPath shape = SKPath.ParseSvgPathData(path);
        using SKPaint paint = Brushes.Fill(color);
        canvas.DrawPath(shape, paint);
    }

    /// <summary>
    /// Ends and corners are round and reach half the width beyond the path's points.
    /// </summary>
    public static void Stroke(SKCanvas canvas, string path, SKColor color, float width)
    {
        using SKPath shape = SKPath.ParseSvgPathData(path);
        using SKPaint paint = Line(color, width);
        canvas.DrawPath(shape, paint);
    }

    static void Coin(SKCanvas canvas)
    {
        Body(canvas, "M50 9 A41 41 0 1 1 49.9 9 Z", "#FFD979", "#CF8A24");
        Stroke(canvas, "M50 20 A30 30 0 1 1 49.9 20 Z", Hex("#8A5414", 0.75f), 4.5f);
        Fill(canvas, "M50 30 L67 40 V60 L50 70 L33 60 V40 Z", Hex("#8A5414", 0.85f));
        Fill(canvas, "M50 37 L61 43.5 V56.5 L50 63 L39 56.5 V43.5 Z", Hex("#FFE9A8"));
    }

    /// <summary>Coins side by side and above each other, in a wider space.</summary>
    public static void Coins(SKCanvas canvas, int count)
    {
        // Rounds up, so that the rows hold all coins: 5 coins make 3 rows and (5 + 2) / 3 = 2
        // columns, filled as 2, 2 and 1. There are at least 2 rows, which keeps the division by
        // rows - 1 below valid. With a count of 0 there are no columns, but the loop that divides
        // by them does not run.
        int rows = count > 4 ? 3 : 2, columns = (count + rows - 1) / rows;
        // Each coin is 12% larger than its row's share, so rows overlap: 2 rows give a size of 56
        // and a step down of only 44.
        float size = 100f / rows * 1.12f;
        for (int i = 0; i < count; i++)
        {
            // The last row may be short and is centred by its own number of coins; of 5 coins, the
            // last has row 2 and inRow 1.
            int row = i / columns, inRow = Math.Min(columns, count - row * columns);
            canvas.Save();
            // Coins stand 0.86 of their size apart, as the drawing leaves a margin around the
            // disc, and the 0.07 taken off is half of the remaining 0.14. A single coin of size 56
            // thus starts at 25.92 - 3.92 = 22, which is the middle. From 10 coins on, a row of 4
            // spreads evenly beyond both sides of the 100.
            canvas.Translate((100 - size * 0.86f * inRow) / 2 + size * 0.86f * (i % columns) - size * 0.07f, (100 - size) / (rows - 1) * row);
            // Comes after the move, which is reckoned in the unscaled space; the other way round,
            // the offsets would shrink as well.
            canvas.Scale(size / 100);
            Coin(canvas);
            canvas.Restore();
        }
    }

    static void Heart(SKCanvas canvas)
    {
        Body(canvas, "M50 90 C20 66 8 50 8 32 C8 17 19 9 30 9 C39 9 46 14 50 22 C54 14 61 9 70 9 C81 9 92 17 92 32 C92 50 80 66 50 90 Z", "#F0644F", "#B3202C");
        Stroke(canvas, "M20 36 C20 27 25 21 32 21", Hex("#FFFFFF", 0.55f), 6);
    }

    static void Power(SKCanvas canvas)
    {
        Body(canvas, "M50 6 L90 20 V50 C90 72 74 86 50 95 C26 86 10 72 10 50 V20 Z", "#6D7F8E", "#3B4956");
        Fill(canvas, "M57 17 L28 55 H46 L39 84 L72 42 H53 Z", Hex("#FFCF5A"));
    }

    /// <summary>
    /// The picture goes in as a callback, so that Card can draw it while the canvas is still
    /// turned.
    /// </summary>
    static void CombatCard(SKCanvas canvas) => Card(canvas, "#2F6F78", () =>
        Fill(canvas, "M50 34 L56 46 L66 50 L56 54 L50 66 L44 54 L34 50 L44 46 Z", Hex("#FFE3A0")));

    static void FactoryCard(SKCanvas canvas) => Card(canvas, "#7A3B2A", () =>
    {
        Fill(canvas, "M38 62 V46 L46 50 V44 L54 48 V36 H62 V62 Z", Hex("#FFE3A0"));
        Fill(canvas, "M36 66 H64 V69 H36 Z", Hex("#FFE3A0"));
    });

    /// <summary>
    /// The coloured field runs from 31 to 69 across and from 18 to 82 down, and a picture has to
    /// stay within it, since nothing clips it.
    /// </summary>
    static void Card(SKCanvas canvas, string color, Action picture)
    {
        canvas.Save();
        canvas.RotateDegrees(9, 50, 50);
        Body(canvas, "M31 8 H69 Q78 8 78 17 V83 Q78 92 69 92 H31 Q22 92 22 83 V17 Q22 8 31 8 Z", "#FFF8E6", "#E4D2AB");
        Fill(canvas, "M35 18 H65 Q69 18 69 22 V78 Q69 82 65 82 H35 Q31 82 31 78 V22 Q31 18 35 18 Z", Hex(color));
        picture();
        canvas.Restore();
    }

    static void Hexagon(SKCanvas canvas, string top, string bottom)
    {
        const string shape = "M50 7 L87.2 28.5 V71.5 L50 93 L12.8 71.5 V28.5 Z";
        Body(canvas, shape, top, bottom);
        canvas.Save();
        // Draws the same outline again as a pale inner rim, shrunk towards the centre. The line
        // shrinks too, from 3.5 to about 2.9.
        canvas.Scale(0.84f, 0.84f, 50, 50);
        Stroke(canvas, shape, Hex("#FFFFFF", 0.28f), 3.5f);
        canvas.Restore();
    }

    static void Oil(SKCanvas canvas)
    {
        Hexagon(canvas, "#4A4B58", "#24252D");
        Fill(canvas, "M50 20 C62 38 68 48 68 58 C68 70 60 77 50 77 C40 77 32 70 32 58 C32 48 38 38 50 20 Z", cream);
    }

    static void Metal(SKCanvas canvas)
    {
        Hexagon(canvas, "#8FB0C4", "#4F7187");
        Fill(canvas, "M40 24 H60 L66 45 H34 Z M27 50 H47 L52 74 H18 Z M53 50 H73 L82 74 H57 Z", cream);
    }

    static void Food(SKCanvas canvas)
    {
        Hexagon(canvas, "#F2B53D", "#C67A1C");
        Fill(canvas, "M50 37 C57 28 77 30 77 50 C77 67 65 80 57 80 C54 80 52 78 50 78 C48 78 46 80 43 80 C35 80 23 67 23 50 C23 30 43 28 50 37 Z", cream);
        Fill(canvas, "M50 32 C49 23 56 16 67 16 C66 26 59 32 50 32 Z", cream);
    }

    static void Wood(SKCanvas canvas)
    {
        Hexagon(canvas, "#A8713F", "#6B4020");
        // Three logs, each a cream disc with a brown core. A circle takes two half arcs here, from
        // the left point to the right and back. The centres are whole numbers, so the text has no
        // decimal sign that could change with the culture; Emblems.Polygon, which has fractions,
        // sets the invariant culture.
        foreach ((float x, float y) in new[] { (33f, 64f), (67f, 64f), (50f, 35f) })
        {
            Fill(canvas, $"M{x - 16} {y} A16 16 0 1 0 {x + 16} {y} A16 16 0 1 0 {x - 16} {y} Z", cream);
            Fill(canvas, $"M{x - 6} {y} A6 6 0 1 0 {x + 6} {y} A6 6 0 1 0 {x - 6} {y} Z", Hex("#8A5830"));
        }
    }

    static void AnyResource(SKCanvas canvas)
    {
        Hexagon(canvas, "#D9B27A", "#9A6B34");
        Fill(canvas, "M50 24 L70 35.5 L50 47 L30 35.5 Z", cream);
        Fill(canvas, "M27 41 L47 52.5 V75 L27 63.5 Z", Hex("#F3D9A8"));
        Fill(canvas, "M73 41 L53 52.5 V75 L73 63.5 Z", Hex("#E8C68C"));
    }

    static void Worker(SKCanvas canvas) =>
        Body(canvas, "M50 8 C62 8 70 17 70 28 C70 36 66 42 60 46 C76 50 86 62 88 90 H12 C14 62 24 50 40 46 C34 42 30 36 30 28 C30 17 38 8 50 8 Z",
            "#FFF3D6", "#D8BD8A");

    static void Character(SKCanvas canvas)
    {
        Body(canvas, "M50 20 C60 20 67 27 67 37 C67 44 63 49 58 52 C74 56 84 68 86 92 H14 C16 68 26 56 42 52 C37 49 33 44 33 37 C33 27 40 20 50 20 Z",
            "#FFE9A8", "#D19A3C");
        // The hat comes second, because it has to cover the top of the head.
        Body(canvas, "M30 24 C36 10 64 10 70 24 L82 28 C70 34 30 34 18 28 Z", "#8A4A2C", "#5C2D1A", 5);
    }

    static void Mech(SKCanvas canvas)
    {
        // The legs come first: they start at 60, and the hull, which reaches down to 66, hides
        // their upper ends.
        Body(canvas, "M30 60 L18 74 V92 H34 V78 L44 64 Z M70 60 L82 74 V92 H66 V78 L56 64 Z", "#A9B4BA", "#6C7A83", 6);
        Body(canvas, "M28 14 H72 L88 32 V54 L72 66 H28 L12 54 V32 Z", "#DCE3E5", "#8D9AA1", 6);
        Fill(canvas, "M32 30 H68 V42 H32 Z", ink);
        Fill(canvas, "M38 33 H46 V39 H38 Z M54 33 H62 V39 H54 Z", Hex("#FFCF5A"));
    }

    static void Building(SKCanvas canvas)
    {
        Body(canvas, "M50 10 L92 46 H80 V88 H20 V46 H8 Z", "#E77A52", "#B3452C");
        Fill(canvas, "M42 58 H58 V88 H42 Z", Hex("#FFF3D6"));
    }

    static void Mine(SKCanvas canvas)
    {
        Body(canvas, "M10 88 C10 40 28 14 50 14 C72 14 90 40 90 88 Z", "#A89078", "#6B5844");
        Fill(canvas, "M30 88 V58 C30 46 39 38 50 38 C61 38 70 46 70 58 V88 Z", ink);
        Stroke(canvas, "M30 50 H70 M30 88 V56 M70 88 V56", Hex("#D9A05A"), 7);
    }

    static void Monument(SKCanvas canvas)
    {
        Body(canvas, "M18 78 H82 V92 H18 Z", "#D8C9A8", "#A08C66", 6);
        Body(canvas, "M42 26 L50 8 L58 26 L64 78 H36 Z", "#FFF3D6", "#C8AE7C", 6);
        Fill(canvas, "M50 38 L53 46 L61 47 L55 52 L57 60 L50 56 L43 60 L45 52 L39 47 L47 46 Z", Hex("#B3452C"));
    }

    static void Armory(SKCanvas canvas)
    {
        Body(canvas, "M10 90 V30 H24 V42 H36 V22 H50 V22 H64 V42 H76 V30 H90 V90 Z", "#A9B4BA", "#66757F");
        Fill(canvas, "M38 90 V68 C38 56 62 56 62 68 V90 Z", ink);
    }

    static void Mill(SKCanvas canvas)
    {
        Body(canvas, "M36 40 H64 L74 92 H26 Z", "#E8CFA0", "#B58E55", 6);
        // The sails are drawn twice along one path, 17 wide in ink and then 8 wide in cream, which
        // leaves a dark edge of 4.5 on each side. Both texts must stay the same.
        Stroke(canvas, "M50 38 L18 10 M50 38 L82 10 M50 38 L18 66 M50 38 L82 66", ink, 17);
        Stroke(canvas, "M50 38 L18 10 M50 38 L82 10 M50 38 L18 66 M50 38 L82 66", Hex("#FFF6E0"), 8);
        Fill(canvas, "M50 30 A8 8 0 1 1 49.9 30 Z", Hex("#B3452C"));
    }

    static void Recruit(SKCanvas canvas)
    {
        // The figure has the same outline as Worker's, in other colours, so a change to one
        // belongs in both.
        Body(canvas, "M50 8 C62 8 70 17 70 28 C70 36 66 42 60 46 C76 50 86 62 88 90 H12 C14 62 24 50 40 46 C34 42 30 36 30 28 C30 17 38 8 50 8 Z",
            "#BFD3E6", "#6C8FB3");
        Body(canvas, "M72 52 H84 V64 H96 V76 H84 V88 H72 V76 H60 V64 H72 Z", "#8FC46A", "#4F8A3A", 5);
    }

    static void Produce(SKCanvas canvas)
    {
        Body(canvas, "M50 94 C24 94 12 74 12 56 H88 C88 74 76 94 50 94 Z", "#C98A3C", "#8A5414");
        Body(canvas, "M50 56 C34 50 26 36 30 16 C44 20 52 34 50 56 Z", "#A9D36F", "#5F9A3C", 5);
        Body(canvas, "M50 56 C66 50 74 36 70 16 C56 20 48 34 50 56 Z", "#8FC46A", "#4F8A3A", 5);
    }

    static void Move(SKCanvas canvas)
    {
        const string way = "M14 78 C22 42 46 32 76 34 M60 14 L80 34 L62 56";
        // Open lines have no inside that Body could fill, so the edge is a wider stroke below: 19
        // under 10 leaves 4.5 on each side.
        Stroke(canvas, way, ink, 19);
        Stroke(canvas, way, Hex("#F6EAD0"), 10);
    }

    static void Arrow(SKCanvas canvas, string top, string bottom) => Body(canvas, "M50 10 L86 50 H64 V88 H36 V50 H14 Z", top, bottom);

    static void UpgradeDecrease(SKCanvas canvas)
    {
        canvas.Save();
        // Mirrors the arrow about the middle line at y = 50, so it points down.
        canvas.Scale(1, -1, 50, 50);
        // The flip turns the gradient over as well, so the dark red is given as the top colour and
        // ends up at the bottom.
        Arrow(canvas, "#B3202C", "#F0644F");
        canvas.Restore();
    }

    static void Inequality(SKCanvas canvas)
    {
        const string sign = "M18 38 H82 M18 64 H82 M66 16 L34 86";
        Stroke(canvas, sign, ink, 20);
        Stroke(canvas, sign, Hex("#F6EAD0"), 10);
    }

    static void Star(SKCanvas canvas, string top, string bottom)
    {
        using SKPath star = Emblems.Polygon(Enumerable.Range(0, 10).Select(i =>
        {
            (float sin, float cos) = MathF.SinCos(i * MathF.Tau / 10);
            // Ten points, 36 degrees apart, alternate between tip and notch. The first tip is
            // straight up at (50, 52 - 45 = 7), as y grows downwards.
            float reach = i % 2 == 0 ? 45 : 20;
            return (50 + sin * reach, 52 - cos * reach);
        }));
        Body(canvas, star, top, bottom);
    }

    static void Objective(SKCanvas canvas)
    {
        Body(canvas, "M22 10 H72 Q82 10 82 22 V90 H30 Q18 90 18 78 V14 Z", "#FFF3D6", "#D8BD8A");
        Stroke(canvas, "M32 30 L38 37 L48 24 M32 54 L38 61 L48 48 M56 32 H70 M56 56 H70 M34 76 H70", Hex("#6B4A33"), 6);
    }

    static void CombatVictory(SKCanvas canvas)
    {
        const string blades = "M16 12 L76 74 M84 12 L24 74";
        // Blades and guards of both swords get their dark edge in one pass, before any light
        // colour. Were the swords finished one by one, the edge of the second would cut across the
        // blade of the first.
        Stroke(canvas, blades + " M62 84 L86 60 M38 84 L14 60", ink, 20);
        Stroke(canvas, blades, Hex("#DCE3E5"), 10);
        Stroke(canvas, "M62 84 L86 60 M38 84 L14 60 M74 74 L86 88 M26 74 L14 88", Hex("#D9962A"), 9);
    }

    static void Flag(SKCanvas canvas)
    {
        Stroke(canvas, "M24 10 V92", ink, 16);
        Body(canvas, "M26 14 C44 6 58 24 88 14 V54 C58 64 44 46 26 54 Z", "#F2A23A", "#C8641C", 6);
        // The pole's light core comes after the cloth, to cover the dark edge that the cloth lays
        // over it.
        Stroke(canvas, "M24 10 V92", Hex("#D8BD8A"), 7);
    }

    static void Trap(SKCanvas canvas)
    {
        Body(canvas, "M50 8 A42 42 0 1 1 49.9 8 Z", "#8A3FA8", "#4B1C66");
        Fill(canvas, "M22 42 L32 56 L41 42 L50 56 L59 42 L68 56 L78 42 V50 C74 66 64 76 50 76 C36 76 26 66 22 50 Z", cream);
    }

    /// <summary>
    /// Has no ink edge from Body, since the star itself may be ink.
    /// </summary>
    static void Encounter(SKCanvas canvas, SKColor star, SKColor eye)
    {
        Fill(canvas, "M50 4 L60 40 L96 50 L60 60 L50 96 L40 60 L4 50 L40 40 Z", star);
        Fill(canvas, "M50 42 A8 8 0 1 1 49.9 42 Z", eye);
    }
}
