using Velmor.Multiplayer.Messages;

namespace Velmor.Server;

// Who runs out of time.
sealed partial class MatchHost
{
    /// <summary>The devices begin to count later than the server, and their report needs its time.</summary>
    const int SecondsOfGrace = 10;
    /// <summary>So long after the end of his time somebody's device should have reported it.</summary>
    const int SecondsWithoutReport = 60;

    /// <summary>A device asks how much time is left.</summary>
    /// <param name="late">
    /// The faction whose clock it saw run out, if any. All devices report the same end, and the next player may have only a few seconds left.
    /// Its own count may be wrong, and whoever only watches ends nobody's time.
    /// </param>
    public void CheckClocks(Session asker, string late)
    {
        if (IsOver || !IsHere(asker))
            return;
        clocks.Count();
        var over = SeatOf(asker.Id) == null ? null : clocks.Running.FirstOrDefault(seat => $"{seat.Faction}" == late);
        if (over is not { TimeLeft: <= SecondsOfGrace })
        {
            TellClocks(asker);
            return;
        }
        // His own device may still be showing him what the others have seen already. It reports the end itself.
        if (over.Id != asker.Id && IsAtBoard(over))
            return;
        EndTimeOf(over);
        // If he was the last one, he sees the scores at once.
        if (!IsNeeded)
            EndWithoutPeople();
    }

    void TellClocks(Session player)
    {
        foreach (var seat in clocks.Running)
            player.Send(new TimeLeftMessage(seat.TimeLeft, seat.Faction), Id);
    }

    void EndOverdueTimes()
    {
        foreach (var seat in clocks.Running.Where(seat => seat.Clock - seat.Spent < -SecondsWithoutReport).ToList())
            EndTimeOf(seat);
    }

    void EndTimeOf(HostedSeat seat) => Change(() => SendAway(SeatOf(seat.Id)!));

    void SendAway(HostedSeat late)
    {
        if (server.Sessions.Find(late.Id) is { } player && IsHere(player))
        {
            // A device that is off will hardly read it.
            late.KnowsItIsTooLate = SilenceOf(player) <= longestSilence;
            TellOnly(player, new OutOfTimeMessage());
        }
        HandOver(late, Departure.OutOfTime);
    }
}
