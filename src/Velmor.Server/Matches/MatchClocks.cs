using Velmor.Multiplayer.Messages;

namespace Velmor.Server;

/// <summary>
/// Whose time runs. The devices count by themselves and only when they have replayed what came before; the server's count
/// is there to judge what they claim.
/// </summary>
sealed class MatchClocks(MatchHost host) : NoSeats
{
    const int Nobody = -1;
    /// <summary>In seconds. Time is counted every second: when more has passed, the machine slept, and nobody could play.</summary>
    const double LongestPause = 10;

    DateTimeOffset counted = host.Now;

    int Active { get => host.Record.ActiveFaction; set => host.Record.ActiveFaction = value; }
    int Second { get => host.Record.SecondActiveFaction; set => host.Record.SecondActiveFaction = value; }

    public IEnumerable<HostedSeat> Running => host.Seats.Where(seat => seat.IsPerson && (seat.Faction == Active || seat.Faction == Second));

    /// <summary>Adds the time since the last count to those whose clocks run.</summary>
    public void Count()
    {
        var now = host.Now;
        var passed = Math.Min((now - counted).TotalSeconds, LongestPause);
        foreach (var seat in Running)
            seat.Spent += passed;
        counted = now;
    }

    /// <summary>The time since the last count is nobody's.</summary>
    public TimeSpan Skip()
    {
        var before = counted;
        counted = host.Now;
        return counted - before;
    }

    /// <summary>The seat whose turn it is; bots ask when they build their messages.</summary>
    public override int OwnFaction => (int)host.Match.PlayerCurrent!.matFaction.faction;
    public override int OwnTimeLeft => host.SeatOf(OwnFaction)?.TimeLeft ?? 0;
    public override bool Asynchronous => host.Match.IsAsynchronous;
    public override bool Ranked => host.Match.IsRanked;

    public override void SetCurrentPlayer() => SetCurrentPlayer(OwnFaction);

    public override void SetCurrentPlayer(int faction)
    {
        Count();
        Active = faction;
    }

    public void SetSecondActivePlayer(int faction)
    {
        Count();
        Second = faction;
    }

    public override void DisableActivePlayer(int faction)
    {
        Count();
        if (Active == faction)
            Active = Second != Nobody ? Second : OwnFaction;
        Second = Nobody;
    }

    public override void NextTurn()
    {
        SetCurrentPlayer();
        Second = Nobody;
    }

    /// <summary>Nobody gains time by what his device claims, nor thinks for nothing.</summary>
    public override void UpdatePlayerTimeLeft(int faction, int timeLeft)
    {
        if (host.SeatOf(faction) is not { IsPerson: true } seat)
            return;
        seat.Clock = Math.Clamp(timeLeft, 0, seat.MostTimeLeft);
        seat.Spent = 0;
    }
}
