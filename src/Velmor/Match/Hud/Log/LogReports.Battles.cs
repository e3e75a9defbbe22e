/*
 * Tells a fight or a forced retreat of workers. AddBattle first notes units and hex, then writes
 * either the short form for a retreat or a block from AddFighter for each side, winner first, with
 * the lost popularity between the two.
 */
using static RichTextHelper;

namespace Velmor.UI;

static partial class LogReports
{
    static void AddBattle(LogReport report, CombatLogInfo battle)
    {
        report.Units.AddRange(battle.Units);
        if (battle.Battlefield is { } place) report.Hexes.Add(place);
        // Units and hex are already noted, so a battle without a winner or a loser still points at
        // the board but adds no words.
        if (battle.Winner is not { } winner || battle.Defeated is not { } loser) return;
        string[] lost = battle.LostPopularity > 0 ? [$"{Texts.Get("GameScene/Lost")} {Sign("Popularity", battle.LostPopularity)}"] : [];
        if (battle.Type == LogInfoType.ForceWorkersToRetreat)
        {
            // Counts the units that do not belong to the entry's own faction: two of its own and
            // three others give 3.
            int workers = battle.Units.Count(unit => unit.Owner.matFaction.faction != battle.PlayerAssigned);
            report.Lines.Add($"{Logo(loser.matFaction.faction)} {Texts.Get("GameScene/Withdrawn")} {Sign("Worker", workers)}");
            report.Lines.AddRange(lost.Select(loss => $"{Logo(winner.matFaction.faction)} {loss}"));
            return;
        }
        AddFighter(report, battle, winner, battle.WinnerPower, battle.WinnerAbilityUsed, " " + GetSpriteTag("CombatVictory"));
        report.Lines.AddRange(lost);
        AddFighter(report, battle, loser, battle.DefeatedPower, battle.DefeatedAbilityUsed, "");
    }

    static void AddFighter(LogReport report, CombatLogInfo battle, Player player, PowerSelected power, bool usedAbility, string mark)
    {
        Faction faction = player.matFaction.faction;
        report.Lines.Add($"<size=120%>{Logo(faction)}</size> {GameController.GetFactionName(faction)} {power.selectedPower + power.cardsPower}{mark}");
        // The side the entry is assigned to counts as the attacker, and this decides which ability
        // is looked up.
        if (usedAbility) report.Lines.Add(Ability(player, CombatAbility.Of(player, attacks: faction == battle.PlayerAssigned).Index));
        if (power.selectedPower != 0) report.Lines.Add(Sign("Power", power.selectedPower));
        if (power.selectedCards is { Count: > 0 } cards)
            report.Lines.Add($"{GetSpriteTag("CombatCard")} {string.Join(", ", cards.Select(card => card.CardId))}");
    }
}
