using Velmor.GameLogic;
using Velmor.Multiplayer.Messages;

namespace Velmor.Server;

/// <summary>
/// The match's own time, and whose clock runs. The devices count by themselves and only when they have replayed what came
/// before; the server's count is there to judge what they claim.
/// </summary>
sealed class MatchClocks(MatchHost host, TimeProvider calendar) : NoSeats
{
    /// <summary>Time is counted every second: when more has passed, the server was off or its machine slept, and nobody could play.</summary>
    static readonly TimeSpan longestSecond = TimeSpan.FromSeconds(10);

    MatchRecord Record => host.Record;

    /// <summary>Those without whom the match does not go on. In a battle that may be the side that is not at turn, or both.</summary>
    public IEnumerable<HostedSeat> Running => host.Seats.Where(seat => seat.IsPerson && Record.Awaited.Contains(seat.Faction));

    /// <summary>After each change. Whoever has committed to a battle only waits for the other side.</summary>
    public void Follow(GameManager match)
    {
        var asked = match.players.Where(match.Awaits).Select(player => (int)player.matFaction.faction);
        Record.Awaited = [.. asked.Where(faction => faction != Record.Held?.Faction)];
        foreach (var seat in host.Seats.Where(seat => !Record.Awaited.Contains(seat.Faction)))
            seat.Unheard = 0;
    }

    public DateTimeOffset Now => Record.Time + Playable(SinceCount);

    TimeSpan SinceCount => calendar.GetUtcNow() - Record.Counted;
    static TimeSpan Playable(TimeSpan passed) => passed > TimeSpan.Zero && passed < longestSecond ? passed : default;

    /// <summary>Adds the time since the last count to the match, and to those whose clocks run.</summary>
    /// <param name="standsStill">nobody could play meanwhile</param>
    public void Count(bool standsStill = false)
    {
        var all = SinceCount;
        var passed = standsStill ? default : Playable(all);
        Record.Time += passed;
        Record.Counted += all;
        foreach (var seat in Running)
            if (host.IsHeard(seat) || (seat.Unheard += passed.TotalSeconds) > HostedSeat.LongestUnheard)
                seat.Spent += passed.TotalSeconds;
        if (all > passed && !host.Settings.IsAsynchronous)
            host.StandStill(all - passed);
    }

    /// <summary>The seat whose turn it is; bots ask when they build their messages.</summary>
    public override int OwnFaction => (int)host.Match.PlayerCurrent!.matFaction.faction;
    public override int OwnTimeLeft => host.SeatOf(OwnFaction)?.TimeLeft ?? 0;
    public override bool Asynchronous => host.Match.IsAsynchronous;
    public override bool Ranked => host.Match.IsRanked;

    /// <summary>Nobody gains time by what his device claims, nor thinks for nothing. Nor does he lose what it counted while the server was away.</summary>
    public override void UpdatePlayerTimeLeft(int faction, int timeLeft)
    {
        if (host.SeatOf(faction) is not { IsPerson: true } seat)
            return;
        seat.Clock = Math.Clamp(timeLeft, seat.TimeLeft, seat.MostTimeLeft);
        // Against bots nobody else is awaited in between.
        seat.Spent = seat.Unheard = 0;
    }
}
