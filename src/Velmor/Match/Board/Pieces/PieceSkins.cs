namespace Velmor.UI;

/// <summary>How the player wants the figures of each faction: 0 in one colour, 1 painted.</summary>
public static class PieceSkins
{
    public const int Plain = 0, Painted = 1;

    /// <summary>Mechs came first, so their key names no kind.</summary>
    public static string KeyOf(Faction faction, UnitType type) => $"{faction}ModelType{(type == UnitType.Mech ? "" : $"{type}")}";

    public static int Get(Faction faction, UnitType type) => Prefs.GetInt(KeyOf(faction, type), Plain);

    public static void Set(Faction faction, UnitType type, int skin) => Prefs.SetInt(KeyOf(faction, type), skin);

    public static Mesh[] VariantsOf(Faction faction, UnitType type) => [Mesh.Load($"{type}{faction}Plain"), Mesh.Load($"{type}{faction}")];
}
