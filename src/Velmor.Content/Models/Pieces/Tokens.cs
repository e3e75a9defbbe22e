namespace Velmor.Content.Models.Pieces;

/// <summary>Faction tokens: a disc whose upper side says what it does. A trap shows its other side until it is sprung.</summary>
static class Tokens
{
    static void Disc(MeshBuilder m, FactionLook look)
    {
        m.Paint("#2e1d14", 0.3f);
        m.Lathe(20, (0.165f, 0), (0.175f, 0.012f), (0.175f, 0.03f));
        m.Paint("#c98a3c", 0.9f);
        m.Lathe(20, (0.170f, 0.03f), (0.160f, 0.038f));
        m.Paint(look.Color, 0.4f);
        m.Cylinder(20, 0.150f, 0.148f, 0.03f, 0.044f);
    }

    public static void FlagToken(MeshBuilder m, FactionLook look)
    {
        Disc(m, look);
        m.Paint("#6b4a2e");
        m.Bar(new(-0.02f, 0.04f, 0), new(-0.02f, 0.36f, 0), 0.010f, 0.008f);
        Board.Landmarks.Flag(m, look, new(-0.012f, 0.355f, 0), 0.18f, 0.13f);
        m.Paint("#8f7d68");
        m.Ball(new(-0.02f, 0.045f, 0), new(0.045f, 0.025f, 0.045f), 0.1f);
    }

    /// <summary>Waiting: a lantern's lid, closed.</summary>
    public static void TrapArmed(MeshBuilder m, FactionLook look)
    {
        Disc(m, look);
        m.Paint(look.Accent, 0.3f);
        m.Slab(look.Emblem(0.085f), 0.04f, 0.056f, 0.006f);
    }

    /// <summary>Sprung: it shows what it took.</summary>
    public static void TrapSprung(MeshBuilder m, FactionLook look, Action<MeshBuilder> penalty)
    {
        Disc(m, look);
        m.Paint("#f6ead0", 0.2f);
        m.Cylinder(20, 0.125f, 0.124f, 0.04f, 0.048f);
        m.At(Matrix4x4.CreateScale(0.78f) * Matrix4x4.CreateRotationX(-MathF.PI / 2) * Matrix4x4.CreateTranslation(0, 0.062f, 0), () => penalty(m));
    }
}
