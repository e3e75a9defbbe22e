/// <param name="textColor">readable on wood and on the dark side of paintings</param>
public readonly record struct FactionNameColor(Faction factionName, Color textColor);

/// <summary>The colours in which the factions' names are written.</summary>
public static class FactionsInfoData
{
    public static readonly IReadOnlyList<FactionNameColor> FactionNameColors =
    [
        new(Faction.Dezevez, Color.Hex("#F3ECDC")),
        new(Faction.Raruda, Color.Hex("#35B883")),
        new(Faction.Rovuzu, Color.Hex("#5B8FE8")),
        new(Faction.Dudaror, Color.Hex("#EB6A5E")),
        new(Faction.Dovida, Color.Hex("#D98BDA")),
        new(Faction.Varuza, Color.Hex("#F6BE2C")),
        new(Faction.Vuveve, Color.Hex("#A9A4B5")),
    ];

    public static Color TextColorOf(Faction faction) => FactionNameColors[(int)faction].textColor;
}
