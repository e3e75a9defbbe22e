using System.Globalization;
using Velmor.Content.Models;

namespace Velmor.Content.Pictures.Drawing;

/// <summary>The seven factions' colours and signs: told apart by shape as well, for players who see few colours.</summary>
public static class Emblems
{
    /// <summary>In the order of the factions' numbers.</summary>
    public static readonly string[] Factions = ["Dezevez", "Raruda", "Rovuzu", "Dudaror", "Dovida", "Varuza", "Vuveve"];
    public static readonly string[] Colors = ["#F3ECDC", "#12A07C", "#2158B5", "#B3211D", "#D27FD3", "#F2A705", "#3A3742"];

    /// <summary>The sign around a centre, the same that the faction's pieces stand on.</summary>
    public static SKPath Shape(int faction, float x, float y, float radius) =>
        Polygon(FactionLook.All[faction].Emblem(radius).Select(point => (x + point.X, y + point.Y)));

    public static SKPath Polygon(IEnumerable<(float X, float Y)> points) =>
        SKPath.ParseSvgPathData("M"
            + string.Join("L", points.Select(point => string.Create(CultureInfo.InvariantCulture, $"{point.X:0.##} {point.Y:0.##}"))) + "Z");

    /// <summary>The faction's logo in a space of 100 by 100: its sign on a parchment disc.</summary>
    public static void Draw(SKCanvas canvas, int faction)
    {
        using SKPaint disc = Brushes.Gradient(5, 95, Brushes.Hex("#F3E4C4"), Brushes.Hex("#C9B088"));
        using SKPaint ink = Brushes.Line(Brushes.Hex("#2A1A12"), 6);
        using SKPaint edge = Brushes.Line(Brushes.Hex("#2A1A12"), 7);
        using SKPaint color = Brushes.Fill(Brushes.Hex(Colors[faction]));
        using SKPath shape = Shape(faction, 50, 50, 28);
        canvas.DrawCircle(50, 50, 44, disc);
        canvas.DrawCircle(50, 50, 44, ink);
        canvas.DrawPath(shape, edge);
        canvas.DrawPath(shape, color);
    }
}
