/*
 * Defines the numbers that the plate and the table show for a player, each with a function that
 * reads it afresh from the player. The order of the two arrays sets the place of each number and
 * its heading. Sign serves as picture name and as the key by which sorting finds a number, so it
 * must be unique across both arrays.
 */
namespace Velmor.UI;

/// <summary>A number that everybody has: its sign, its value, and the star and the gain that belong to it.</summary>
public sealed record PlayerNumber(string Sign, Func<Player, int> Value, StarType? Star = null, GainType? Gain = null)
{
    /// <summary>Always shown.</summary>
    public static readonly PlayerNumber[] Holdings =
    [
        new("Coin", player => player.Coins, null, GainType.Coin),
        new("Power", player => player.Power, StarType.Power, GainType.Power),
        new("Popularity", player => player.Popularity, StarType.Popularity, GainType.Popularity),
        new("CombatCard", player => player.GetCombatCardsCount(), null, GainType.CombatCard),
        Good("Oil", ResourceType.oil), Good("Metal", ResourceType.metal), Good("Food", ResourceType.food), Good("Wood", ResourceType.wood),
    ];

    /// <summary>Shown when the bar is wide.</summary>
    public static readonly PlayerNumber[] Progress =
    [
        new("Upgrade", player => player.matPlayer.UpgradesDone, StarType.Upgrades),
        new("Mech", player => player.matFaction.mechs.Count, StarType.Mechs),
        new("Building", player => player.matPlayer.buildings.Count, StarType.Structures),
        new("Recruit", player => player.matPlayer.RecruitsEnlisted, StarType.Recruits),
        new("Worker", player => player.matPlayer.workers.Count, StarType.Workers),
        new("Objective", player => player.ObjectivesDone, StarType.Objective),
        new("CombatVictory", player => player.Victories, StarType.Combat),
    ];

    /// <summary>
    /// A resource that the player's collection lacks counts as 0. Goods have neither star nor gain,
    /// so a change in them starts no gain animation.
    /// </summary>
    static PlayerNumber Good(string sign, ResourceType type) => new(sign, player => player.Resources(false).GetValueOrDefault(type));
}
