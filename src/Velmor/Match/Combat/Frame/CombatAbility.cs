namespace Velmor.UI;

/// <summary>The ability by which a player's faction can change a battle.</summary>
/// <param name="Index">its place on the faction mat</param>
readonly record struct CombatAbility(Player Owner, int Index)
{
    public AbilityPerk Perk => Owner.matFaction.abilities[Index];
    public bool IsUnlocked => Owner.matFaction.SkillUnlocked[Index];
    public Sprite? Sign => GameController.factionInfo.GetValueOrDefault(Owner.matFaction.faction)?.mechAbilityIcons[Index];
    public string Title => Info.mechAbilityTitles[Index] ?? "";
    public string Description => (Info.mechAbilityDescriptions[Index] ?? "").Replace('|', ' ');

    /// <summary>The name in capitals before what is to be said of it.</summary>
    public string Named(string text) => string.Format(Texts.Get("Inputs/ActionAndRest"), Title.ToUpper(Texts.Culture), text);

    FactionBasicInfo Info => GameController.GameManager.factionBasicInfo[Owner.matFaction.faction];

    /// <summary>In the battle that is fought now.</summary>
    public static CombatAbility Of(Player player) => Of(player, attacks: player == GameController.GameManager.combatManager.attacker);

    /// <summary>The third ability; one faction has another one when it attacks.</summary>
    public static CombatAbility Of(Player player, bool attacks) => new(player, attacks && player.matFaction.abilities[1] == AbilityPerk.Sword ? 1 : 2);
}
