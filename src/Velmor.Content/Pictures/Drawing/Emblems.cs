using System.Globalization;

namespace Velmor.Content.Pictures.Drawing;

/// <summary>The seven factions' colours and signs: told apart by shape as well, for players who see few colours.</summary>
public static class Emblems
{
    /// <summary>In the order of the factions' numbers.</summary>
    public static readonly string[] Factions = ["Dezevez", "Raruda", "Rovuzu", "Dudaror", "Dovida", "Varuza", "Vuveve"];
    public static readonly string[] Colors = ["#F3ECDC", "#1F9D6B", "#2158B5", "#C8322B", "#C86FC9", "#F2A705", "#3A3742"];

    /// <summary>The sign around a centre: circle, trefoil, square, triangle, diamond, sun, cross.</summary>
    public static SKPath Shape(int faction, float x, float y, float radius)
    {
        IEnumerable<(float Turn, float Reach)> points = faction switch
        {
            0 => Enumerable.Range(0, 40).Select(i => (i / 40f, 0.98f)),
            1 => Enumerable.Range(0, 48).Select(i => (i / 48f, 0.74f + 0.34f * MathF.Cos(3 * i / 48f * MathF.Tau))),
            2 => Enumerable.Range(0, 4).Select(i => (0.125f + i / 4f, 1.18f)),
            3 => Enumerable.Range(0, 6).Select(i => (i / 2 / 3f + (i % 2 * 2 - 1) * 0.022f, 1.16f)),
            4 => Enumerable.Range(0, 4).Select(i => (i / 4f, i % 2 == 0 ? 1.25f : 0.86f)),
            5 => Enumerable.Range(0, 16).Select(i => (i / 16f, i % 2 == 0 ? 1.15f : 0.8f)),
            _ => Enumerable.Range(0, 12).Select(Cross),
        };
        return Polygon(points.Select(point =>
        {
            (float sin, float cos) = MathF.SinCos(point.Turn * MathF.Tau);
            return (x + sin * point.Reach * radius, y - cos * point.Reach * radius);
        }));
    }

    // Each arm has two outer corners; between two arms lies an inner one.
    static (float, float) Cross(int corner) => (corner % 3) switch
    {
        0 => (corner / 3 / 4f - 0.056f, 1.1f),
        1 => (corner / 3 / 4f + 0.056f, 1.1f),
        _ => (corner / 3 / 4f + 0.125f, 0.54f),
    };

    public static SKPath Polygon(IEnumerable<(float X, float Y)> points) =>
        SKPath.ParseSvgPathData("M" + string.Join("L", points.Select(point => string.Create(CultureInfo.InvariantCulture, $"{point.X:0.##} {point.Y:0.##}"))) + "Z");

    /// <summary>The faction's logo in a space of 100 by 100: its sign on a parchment disc.</summary>
    public static void Draw(SKCanvas canvas, int faction)
    {
        using SKPaint disc = Brushes.Gradient(5, 95, Brushes.Hex("#F3E4C4"), Brushes.Hex("#C9B088"));
        using SKPaint ink = Brushes.Line(Brushes.Hex("#2A1A12"), 6), edge = Brushes.Line(Brushes.Hex("#2A1A12"), 7), color = Brushes.Fill(Brushes.Hex(Colors[faction]));
        using SKPath shape = Shape(faction, 50, 50, 28);
        canvas.DrawCircle(50, 50, 44, disc);
        canvas.DrawCircle(50, 50, 44, ink);
        canvas.DrawPath(shape, edge);
        canvas.DrawPath(shape, color);
    }
}
