/*
 * Brings a player back to his seat or lets a spectator look on, answering both with a snapshot of
 * the match, or null when refused. ComeBack alters the seat inside Change and only then takes the
 * snapshot, while Watch just notes whose view the watcher gets.
 */
using Velmor.Multiplayer.Data;
using Velmor.Multiplayer.Messages;

namespace Velmor.Server;

// Who comes back, or watches.
sealed partial class MatchHost
{
    /// <summary>The player takes the match up as it stands here; none if it does not wait for him.</summary>
    public GameData? ComeBack(Session player)
    {
        if (SeatOf(player.Id) is not { } before || !MayReturn(before))
            return null;
        if (IsOver)
            return WithScores(player, before);
        // The seat is looked up by id again inside the change and after it, so don't carry an
        // earlier seat object across.
        var isBack = Change(() =>
        {
            var seat = SeatOf(player.Id)!;
            if (seat.IsTakenOver)
            {
                // Read before Gone is cleared, or the returning player could count as the person
                // who was there.
                var stoodStill = !Seats.Exists(other => other.IsPerson);
                seat.Gone = null;
                Match.OverrideAIWithPlayer(PlayerOf(seat).matFaction.faction);
                Tell(new PlayerReconnectedMessage(seat.Name, seat.Id, seat.Faction, seat.TimeLeft), except: seat);
                TellOnly(player, new SeatReturnedMessage(seat.Name, seat.Faction));
                if (stoodStill && IsStarted)
                    GoOnForLeavers();
            }
            else if (seat.Gone != null)
            {
                WakeUp(seat);
            }
            else if (seat.IsSilent)
            {
                Tell(new PlayerSilentMessage(seat.Faction, isSilent: false), except: seat);
            }
            seat.IsSilent = false;
            Seats.ForEach(person => person.KnowsItIsAlone = false);
            // Restarts the count of the standstill; an excuse survives only while the match is
            // interrupted.
            SeeAtBoard(seat, Now);
            // Withdraws a power choice still held for him, and TakeStep refuses his steps while
            // the board is marked old.
            Forget(seat);
        });
        if (!isBack)
            return null;
        var back = SeatOf(player.Id)!;
        // The bots may have just played it to its end.
        return IsOver ? WithScores(player, back) : Snapshot(back.Faction);
    }

    GameData WithScores(Session player, HostedSeat seat)
    {
        player.Send(Scores, Id);
        return Snapshot(seat.Faction);
    }

    /// <summary>Whoever went last may have left a turn or a battle half done, and his bot had nobody to play for.</summary>
    void GoOnForLeavers()
    {
        // False sorts first, so the current player's bot comes last: with B to move, A, C, B. Once
        // botTurnIsOver is set, the rest are skipped.
        foreach (var leaver in Seats.Where(seat => seat.IsTakenOver).Select(PlayerOf).OrderBy(leaver => leaver == Match.PlayerCurrent))
            if (!botTurnIsOver)
                Match.OverridePlayerWithAI(leaver.matFaction.faction);
    }

    /// <param name="faction">whose cards to see; -1 for anybody's</param>
    public GameData? Watch(Session player, int faction)
    {
        if (!MayBeWatchedBy(player.Id))
            return null;
        // A faction without a seat, such as -1, falls back to the first seat.
        var watched = SeatOf(faction)?.Faction ?? Seats[0].Faction;
        watchers[player.Id] = watched;
        return Snapshot(watched);
    }

    GameData Snapshot(int faction)
    {
        using var rules = new RulesOfMatch(Chance, clocks, server.Clock);
        // Seats that bots took over appear only as factions, as in "0 3". Chat entries are JSON
        // already, and none give "[]".
        return new GameData
        {
            GameState = DocumentFor(faction),
            PlayerClock = Settings.PlayerClockTime,
            Players = [.. Seats.Where(seat => seat.IsPerson).Select(seat => new PlayerData
            {
                Name = seat.Name,
                Id = seat.Id,
                Faction = seat.Faction,
                PlayerClock = seat.TimeLeft,
                HasTurn = seat.Faction == clocks.OwnFaction,
                MapLoaded = seat.MapLoaded,
                IsOnline = seat.Gone == null,
                IsSilent = seat.IsSilent,
                HasCommitted = seat.Faction == record.Held?.Faction,
            })],
            LeaversFactions = string.Join(' ', Seats.Where(seat => seat.IsTakenOver).Select(seat => seat.Faction)),
            ChatInJsonFormat = $"[{string.Join(',', record.Chat)}]",
        };
    }
}
