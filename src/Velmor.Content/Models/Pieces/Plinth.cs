using Velmor.GameLogic;
using static Velmor.Content.Models.MeshBuilder;

namespace Velmor.Content.Models.Pieces;

static class Plinths
{
    public const float Height = 0.07f;

    /// <summary>A foot in the shape of the faction's emblem: dark wood, a brass edge, the colour, and ground to stand on.</summary>
    public static void Plinth(this MeshBuilder m, FactionLook look, float radius)
    {
        m.Paint("#2e1d14", 0.3f);
        m.Slab(look.Emblem(radius * 1.16f), 0, 0.032f, 0.01f);
        m.Paint("#c98a3c", 0.9f);
        m.Slab(look.Emblem(radius * 1.05f), 0.03f, 0.046f, 0.006f);
        if (look.Faction == Faction.Vuveve) m.PaintAsIs(look.Accent);   // on dark ground, black pieces that stand together could not be counted
        else m.Paint(look.Color, 0.45f);
        m.Slab(look.Emblem(radius), 0.04f, 0.072f, 0.010f);
        m.Uneven = 0.05f;
        m.Paint("#8f7d68");
        m.Slab(look.Emblem(radius * 0.70f), 0.07f, 0.0745f, 0.003f);
        m.Uneven = 0;
    }

    public static Vector3 Color(this FactionLook look) => Hex(look.Color);
    public static Vector3 Dark(this FactionLook look) => Hex(look.Dark);
    public static Vector3 Accent(this FactionLook look) => Hex(look.Accent);
}
