namespace Velmor;

/// <summary>How the factions are told apart on every screen.</summary>
static class FactionLooks
{
    static readonly Color dark = Color.Hex("#3A3140");

    public static GameController.FactionInfo[] All =>
    [
        Look(Faction.Dezevez, "#F3ECDC", "#3A3140"),
        Look(Faction.Raruda, "#12A07C", "#F6EAD0"),
        Look(Faction.Rovuzu, "#174A9C", "#F6EAD0"),
        Look(Faction.Dudaror, "#B3211D", "#F6EAD0"),
        Look(Faction.Dovida, "#D27FD3", "#3A3140"),
        Look(Faction.Varuza, "#F2B705", "#3A3140"),
        Look(Faction.Vuveve, "#26242B", "#F6EAD0"),
    ];

    /// <summary>Turns a ribbon into one of this faction.</summary>
    public static void Wear(Label ribbon, Faction faction)
    {
        GameController.FactionInfo look = GameController.factionInfo[faction];
        Image cloth = ribbon.Object.Parent!.Get<Image>()!;
        (cloth.Sprite, cloth.Color) = (SkinPictures.Get("PaleRibbon"), look.color);
        bool isPale = Brightness(look.color) > 0.55f;
        ribbon.Color = isPale ? dark : look.colorAccent;
    }

    /// <summary>Its colour for words on wood, where the darkest ones could not be read.</summary>
    public static Color OnWood(Faction faction)
    {
        const float Needed = 0.45f;
        Color color = GameController.factionInfo[faction].color;
        float bright = Brightness(color);
        return bright >= Needed ? color : Color.Lerp(color, Color.White, (Needed - bright) / (1 - bright));
    }

    static float Brightness(Color color) => 0.3f * color.R + 0.59f * color.G + 0.11f * color.B;

    /// <summary>With more than five players Varuza's second ability leads to farms.</summary>
    public static Sprite? Wayfare(bool isForMany) => SkinPictures.Get(isForMany ? "VaruzaWayfareA" : "Wayfare");

    static GameController.FactionInfo Look(Faction faction, string color, string accent) => new()
    {
        faction = faction,
        logo = SkinPictures.Get($"{faction}Logo"),
        color = Color.Hex(color),
        colorAccent = Color.Hex(accent),
        mechAbilityIcons = MechSigns(new MatFaction(null, faction)),
    };

    public static Sprite?[] MechSigns(MatFaction mat) => [.. mat.abilities.Select((_, slot) => SkinPictures.Get(MechSign(mat, slot)))];

    /// <summary>The first ability of most factions joins two terrains and has a sign of its own.</summary>
    public static string MechSign(MatFaction mat, int slot) =>
        Enum.IsDefined(mat.abilities[slot]) ? $"{mat.abilities[slot]}" : $"{OwnerOfMech(mat, slot)}Riverwalk";

    /// <summary>The faction whose mech this is: lessons and challenges lend some factions the mechs of others.</summary>
    public static Faction OwnerOfMech(MatFaction mat, int slot) =>
        Enum.GetValues<Faction>().Prepend(mat.faction).First(owner => new MatFaction(null, owner).abilities[slot] == mat.abilities[slot]);
}
