/*
 * Looks up names and descriptions of faction abilities, partly in factionBasicInfo of the running
 * match and partly by key through Texts. The player count is read anew on each call, so a match
 * must be running.
 */
namespace Velmor;

/// <summary>What the factions can do in the running match, in words. With more than five players two abilities differ.</summary>
static class FactionTexts
{
    const int ManyPlayers = 6;

    static GameManager Match => UI.GameController.GameManager;
    static bool IsLarge => Match.PlayerCount >= ManyPlayers;

    public static string AbilityName(Faction faction) => Match.factionBasicInfo[faction].abilityName ?? "";

    public static string Ability(Faction faction) =>
        WithBreaks(Texts.Get($"FactionMat/{faction}FactionAbilityDescription{(faction == Faction.Dezevez && IsLarge ? "A" : "")}"));

    public static string MechAbilityName(Faction faction, int ability) => Match.factionBasicInfo[faction].mechAbilityTitles[ability] ?? "";

    /// <summary>
    /// Abilities count from 0, so index 1 is the one with 2 in its key; other indexes keep the
    /// match's text at any player count.
    /// </summary>
    public static string MechAbility(Faction faction, int ability) => WithBreaks(faction == Faction.Varuza && ability == 1 && IsLarge
        ? Texts.Get("FactionMat/VaruzaMechAbilityDescription2A")
        : Match.factionBasicInfo[faction].mechAbilityDescriptions[ability] ?? "");

    static string WithBreaks(string text) => text.Replace('|', '\n');
}
