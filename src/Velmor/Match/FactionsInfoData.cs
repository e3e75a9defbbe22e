/// <param name="textColor">readable on wood</param>
public readonly record struct FactionNameColor(Faction factionName, Color textColor);

/// <summary>The colours in which the factions' names are written.</summary>
public static class FactionsInfoData
{
    public static readonly IReadOnlyList<FactionNameColor> FactionNameColors =
    [
        new(Faction.Dezevez, Color.Hex("#F3ECDC")),
        new(Faction.Raruda, Color.Hex("#5CCB9C")),
        new(Faction.Rovuzu, Color.Hex("#7FA8E8")),
        new(Faction.Dudaror, Color.Hex("#EB6A5E")),
        new(Faction.Dovida, Color.Hex("#DE97DF")),
        new(Faction.Varuza, Color.Hex("#F2C53D")),
        new(Faction.Vuveve, Color.Hex("#A9A3B5")),
    ];
}
