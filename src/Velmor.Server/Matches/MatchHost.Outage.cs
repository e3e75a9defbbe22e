namespace Velmor.Server;

// When nobody could play for five minutes, nobody need still be waiting. A match at one sitting is interrupted then, and whoever could still win
// or lose is excused:
//
//   fewer than two are back    one may play with the bots. While nobody is there, the match waits for a day; then it counts for nobody
//   two are there at once      it counts again, for them and for whoever comes to the board later
//   somebody never comes       his seat waits until the match is over, and he has not lost
sealed partial class MatchHost
{
    /// <summary>The people of a match that stands still may meet again on the next evening.</summary>
    static readonly TimeSpan longestStandstill = TimeSpan.FromDays(1);

    bool IsInterrupted => record.Interrupted != null;

    /// <summary>Nobody could play for so long.</summary>
    public void StandStill(TimeSpan time)
    {
        // While the server is off nobody could come back either, but no day passes on which he might have.
        record.StoodStill += time < TimeToReturn ? time : TimeToReturn;
        // Who has won already keeps that, whether he comes back or not.
        if (record.StoodStill < TimeToReturn || Seats.Exists(IsAlone))
            return;
        record.Interrupted = record.Time;
        Seats.FindAll(MayReturn).ForEach(seat => seat.IsExcused = true);
    }

    /// <summary>He was at the board at this moment, by the match's own time.</summary>
    void SeeAtBoard(HostedSeat seat, DateTimeOffset moment)
    {
        seat.LastHere = moment;
        seat.IsExcused &= IsInterrupted;
        record.StoodStill = default;
    }

    void CountAgainWhenTwoAreBack()
    {
        // When the machine has slept, those who were there before still look so.
        if (Seats.FindAll(seat => IsAtBoard(seat) && seat.LastHere > record.Interrupted) is not { Count: > 1 } people)
            return;
        record.Interrupted = null;
        people.ForEach(seat => seat.IsExcused = false);
        StoreRecord();
    }

    /// <summary>If he was the only one who could still come, nobody waits for a day.</summary>
    bool IsWorthWaiting => Seats.Count(MayReturn) is > 0 and var people && record.StoodStill <= (people > 1 ? longestStandstill : TimeToReturn);
}
