using static RichTextHelper;

namespace Velmor.UI;

static partial class LogReports
{
    /// <summary>Where in the list of mech abilities the one for battles stands.</summary>
    const int BattleAbility = 2;

    static void AddBattle(LogReport report, CombatLogInfo battle)
    {
        report.Units.AddRange(battle.Units);
        if (battle.Battlefield is { } place) report.Hexes.Add(place);
        if (battle.Winner is not { } winner || battle.Defeated is not { } loser) return;
        string lost = battle.LostPopularity > 0 ? $"{Named(winner)}  {Texts.Get("GameScene/Lost")} {Sign("Popularity", battle.LostPopularity)}" : "";
        if (battle.Type == LogInfoType.ForceWorkersToRetreat)
        {
            int workers = battle.Units.Count(unit => unit.Owner.matFaction.faction != battle.PlayerAssigned);
            report.Lines.Add($"{Named(loser)}  {Texts.Get("GameScene/Withdrawn")} {Sign("Worker", workers)}");
        }
        else
        {
            AddFighter(report, winner, battle.WinnerPower, battle.WinnerAbilityUsed, " " + GetSpriteTag("CombatVictory"));
            AddFighter(report, loser, battle.DefeatedPower, battle.DefeatedAbilityUsed, "");
        }
        report.Lines.Add(lost);
    }

    static void AddFighter(LogReport report, Player player, PowerSelected power, bool usedAbility, string mark)
    {
        report.Lines.Add($"{Named(player)}  {power.selectedPower + power.cardsPower}{mark}");
        List<string> parts = [];
        if (power.selectedPower != 0) parts.Add(Sign("Power", power.selectedPower));
        if (power.selectedCards is { Count: > 0 } cards) parts.Add($"{GetSpriteTag("CombatCard")} {string.Join(", ", cards.Select(card => card.CardId))}");
        if (usedAbility) parts.Add(Ability(player.matFaction.faction, BattleAbility));
        if (parts.Count > 0) report.Lines.Add("    " + string.Join("   ", parts));
    }

    static string Named(Player player) => Named(player.matFaction.faction);
}
