/*
 * Turns combat events into action log entries and network messages. The other stages call
 * HandActivityTo whenever the turn goes to another player, and ReportCombatStart when a battle
 * opens. CleanUpBattle calls CallReportActionLog while the battle's flags, units and commitments
 * are still in place, since the record is built from them.
 */
using Velmor.GameLogic.Actions;
using Velmor.Multiplayer.Messages;

namespace Velmor.GameLogic;

// What others are told: the action log and the other devices of an online game.
public partial class CombatManager
{
    static int FactionOf(Player player) => (int)player.matFaction.faction;

    /// <summary>Online, the clock of the player whose step is due has to run.</summary>
    void HandActivityTo(Player? next, Player? previous)
    {
        if (!gameManager.IsMultiplayer || next == null)
            return;
        // A device with an owner names only the next player. Without an owner both players are
        // needed, and nothing happens if the previous one is unknown.
        if (gameManager.PlayerOwner != null)
            gameManager.ChangeActivePlayer(FactionOf(next));
        else if (previous != null)
            gameManager.ChangeActivePlayer(FactionOf(previous), FactionOf(next));
    }

    /// <summary>
    /// The battlefield is used without a check, so it has to be selected before this is called.
    /// </summary>
    void ReportCombatStart()
    {
        // Only one participant may tell of it: two would answer each other for ever.
        if (gameManager.PlayerCurrent is { } current && attacker != null && gameManager.ReportsStepsOf(attacker))
            gameManager.OnActionSent(new StartCombatMessage(FactionOf(current), selectedBattlefield!.posX, selectedBattlefield.posY));
    }

    void ReportConsolationCard()
    {
        if (actualPlayer == null)
            return;
        // With no cards left the entry reports 0, otherwise 1.
        gameManager.actionLog.LogInfoReported(new GainNonboardResourceLogInfo(gameManager)
        {
            Type = LogInfoType.GainCombatCard,
            ActionPlacement = ActionPositionType.Combat,
            PlayerAssigned = actualPlayer.matFaction.faction,
            Gained = GainType.CombatCard,
            Amount = Math.Min(1, gameManager.CombatCardsLeft()),
        });
    }

    public void CallReportActionLog()
    {
        if (gameManager.PlayerCurrent is not { } current)
            return;
        // The units are copied, because CleanUpBattle empties the list afterwards. The ability
        // flags belong to attacker and defender and are turned into winner and loser here: if the
        // defender won, its flag becomes the winner's.
        var record = new CombatLogInfo(gameManager)
        {
            Type = workersWithoutCombatSupport ? LogInfoType.ForceWorkersToRetreat : LogInfoType.Combat,
            PlayerAssigned = current.matFaction.faction,
            Battlefield = selectedBattlefield,
            Units = [.. units],
            Winner = GetWinner(),
            Defeated = GetDefeated(),
            WinnerAbilityUsed = attackerIsWinner ? attackerAbilityUsed : defenderAbilityUsed,
            DefeatedAbilityUsed = attackerIsWinner ? defenderAbilityUsed : attackerAbilityUsed,
            LostPopularity = KeepsPopularity ? 0 : numberOfWorkersOnBattlefield,
        };
        if (usedPower.Count > 0)
        {
            record.WinnerPower = CommitmentOf(GetWinner());
            record.DefeatedPower = CommitmentOf(GetDefeated());
        }
        gameManager.actionLog.LogInfoReported(record);
    }

    /// <summary>
    /// A winning defender costs nobody popularity. For a winning attacker the flag alone is not
    /// enough, since other abilities set it too, so Camaraderie must be unlocked as well.
    /// </summary>
    bool KeepsPopularity => !attackerIsWinner || (attackerAbilityUsed && attacker?.matFaction.HasUnlocked(AbilityPerk.Camaraderie) == true);
}
