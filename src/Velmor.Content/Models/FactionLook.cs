using Velmor.GameLogic;

namespace Velmor.Content.Models;

/// <summary>
/// How a faction is told apart: by its colour, and for eyes that mix colours up by the emblem that is the shape of its
/// plinths, stands on its flags and marks its capital.
/// </summary>
public sealed record FactionLook(Faction Faction, string Color, string Dark, string Accent)
{
    public static readonly FactionLook[] All =
    [
        new(Faction.Dezevez, "#f3ecdc", "#cfc3a8", "#3a3140"),
        new(Faction.Raruda, "#12a07c", "#0d7058", "#f6ead0"),
        new(Faction.Rovuzu, "#174a9c", "#10346d", "#f6ead0"),
        new(Faction.Dudaror, "#b3211d", "#7a1815", "#f6ead0"),
        new(Faction.Dovida, "#d27fd3", "#935894", "#f6ead0"),
        new(Faction.Varuza, "#f2b705", "#a97f06", "#3a3140"),
        new(Faction.Vuveve, "#26242b", "#46424f", "#f6ead0"),
    ];

    /// <summary>What unpainted pieces are made of. Real black would hide their shapes.</summary>
    public string Bare => Faction == Faction.Vuveve ? "#575264" : Color;

    public static FactionLook Of(Faction faction) => All[(int)faction];

    /// <summary>The emblem around the origin: X right, Y towards the player, counter-clockwise from above.</summary>
    public Vector2[] Emblem(float radius)
    {
        var points = new List<Vector2>();
        void Add(float angle, float size) => points.Add(new Vector2(MathF.Sin(angle), MathF.Cos(angle)) * size * radius);
        void Corners(int count, Func<int, float> size, float turn = 0)
        {
            for (int i = 0; i < count; i++) Add(turn + i * MathF.Tau / count, size(i));
        }
        switch (Faction)
        {
            case Faction.Dezevez: Corners(20, _ => 0.98f); break;                                  // circle
            case Faction.Raruda: Corners(24, i => 0.74f + 0.34f * MathF.Cos(3 * (i * MathF.Tau / 24 - MathF.PI))); break;   // trefoil
            case Faction.Rovuzu: Corners(4, _ => 1.18f, MathF.PI / 4); break;                      // square
            case Faction.Dudaror:                                                                  // triangle
                for (int i = 0; i < 3; i++)
                {
                    Add(MathF.PI + i * MathF.Tau / 3 - 0.14f, 1.16f);
                    Add(MathF.PI + i * MathF.Tau / 3 + 0.14f, 1.16f);
                }
                break;
            case Faction.Dovida: Corners(4, i => i % 2 == 0 ? 1.25f : 0.86f); break;               // diamond
            case Faction.Varuza: Corners(16, i => i % 2 == 0 ? 1.1f : 0.78f); break;               // sun
            default:                                                                               // crossed picks
                for (int i = 0; i < 4; i++)
                {
                    float arm = (i + 0.5f) * MathF.PI / 2;
                    Add(arm - 0.35f, 1.1f);
                    Add(arm + 0.35f, 1.1f);
                    Add(arm + MathF.PI / 4, 0.52f);
                }
                break;
        }
        return [.. points];
    }
}
