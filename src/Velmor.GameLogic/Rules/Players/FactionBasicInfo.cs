namespace Velmor.GameLogic;

/// <summary>The texts that introduce a faction, as the screens show them.</summary>
public class FactionBasicInfo
{
    public Faction faction;
    public string? factionName;
    public string? abilityName;
    public string? abilityDescription;
    /// <summary>One title and one description for each mech skill, in the order of the mat.</summary>
    public string?[] mechAbilityTitles = new string?[4];
    public string?[] mechAbilityDescriptions = new string?[4];
}
