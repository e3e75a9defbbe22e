/*
 * Looks up the texts of objectives, bonuses, encounters and factions by putting ids or enum names
 * into the keys given to Texts.Get. The faction methods build on each other: CreateArrayOfInfo
 * calls GetFactionBasicInfo for each faction, which takes its mech texts from MechTexts. Player
 * names and mech texts also depend on the running match.
 */
using Velmor.Multiplayer;

namespace Velmor.UI;

/// <summary>Texts of cards and factions.</summary>
public sealed partial class GameController
{
    public static string GetObjectiveTitle(int objectiveId) => Texts.Get($"Objectives/ObjectiveTitle{objectiveId}");
    public static string GetObjectiveDescription(int objectiveId) => Texts.Get($"Objectives/ObjectiveDescription{objectiveId}");
    public static string GetStructureBonusName(int bonusId) => Texts.Get($"StructureBonus/BonusName{bonusId}");
    public static string GetStructureBonusDescription(int bonusId) => Texts.Get($"StructureBonus/BonusDescription{bonusId}");
    /// <summary>
    /// Card 12 with option 1 reads the key "Encounters/EncounterDescription12-1".
    /// </summary>
    public static string GetEncounterDescription(int cardId, int option) => Texts.Get($"Encounters/EncounterDescription{cardId}-{option}");
    public static string GetEncounterActionDescription(int cardId, int option) => Texts.Get($"Encounters/EncounterAction{cardId}-{option}");

    /// <summary>What happens, then in bold what it brings. The fonts of East Asia have no bold letters here, so there a new line tells them apart.</summary>
    public static string GetEncounterOption(int cardId, int option) =>
        $"{GetEncounterDescription(cardId, option)}{(Texts.Language is "ja" or "zh-CN" or "zh-TW"
            ? "\n"
            : " ")}<font=\"TextBold\">{GetEncounterActionDescription(cardId, option)}</font>";

    /// <summary>
    /// The enum member's name is part of the key, so renaming a member also changes which text is
    /// looked up.
    /// </summary>
    public static string GetFactionName(Faction faction) => Texts.Get($"FactionMat/{faction}");

    /// <summary>Friends look for each other by name. Bots go by their faction, and so does everybody where only one person plays.</summary>
    public static string GetNameAmongFriends(Faction faction) =>
        NameAmongFriends(faction) is { Length: > 0 } name ? RichText.Plain(name) : GetFactionName(faction);

    /// <summary>
    /// Null means that the faction's name is to be used; the caller treats an empty name the same
    /// way.
    /// </summary>
    static string? NameAmongFriends(Faction faction)
    {
        if (GameManager.IsMultiplayer) return MultiplayerController.Instance.GetPlayerData((int)faction) is { } seat && !seat.IsBot() ? seat.Name : null;
        return GameManager.GetPlayersWithoutAICount() > 1 && GameManager.GetPlayerByFaction(faction) is { IsHuman: true } player ? player.Name : null;
    }

    /// <summary>
    /// The strings are fixed when the object is built, so a change of language needs a new one.
    /// </summary>
    public static FactionBasicInfo GetFactionBasicInfo(Faction faction) => new()
    {
        faction = faction,
        factionName = GetFactionName(faction),
        abilityName = Texts.Get($"FactionMat/{faction}FactionAbilityName"),
        abilityDescription = Texts.Get($"FactionMat/{faction}FactionAbilityDescription"),
        mechAbilityTitles = MechTexts(faction, "MechAbilityTitle"),
        mechAbilityDescriptions = MechTexts(faction, "MechAbilityDescription"),
    };

    /// <summary>
    /// Slots run from 0 to 3, but the keys count from 1: slot 0 reads "MechAbilityTitle1" behind
    /// the name of the faction that OwnerOfMech returns, which need not be the one asked for.
    /// </summary>
    static string[] MechTexts(Faction faction, string term)
    {
        // Without a match, or when the faction does not play in it, a fresh mat stands in, so the
        // texts can also be read outside a game.
        MatFaction mat = GameManager?.GetPlayerByFaction(faction)?.matFaction ?? new(null, faction);
        return [.. Enumerable.Range(0, 4).Select(slot => Texts.Get($"FactionMat/{FactionLooks.OwnerOfMech(mat, slot)}{term}{slot + 1}"))];
    }

    /// <summary>
    /// Covers each enum value, playing or not. Two members sharing one number would make
    /// ToDictionary throw on the duplicate key.
    /// </summary>
    public static Dictionary<Faction, FactionBasicInfo> CreateArrayOfInfo() =>
        Enum.GetValues<Faction>().ToDictionary(faction => faction, GetFactionBasicInfo);
}
