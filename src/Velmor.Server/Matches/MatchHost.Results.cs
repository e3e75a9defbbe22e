using Velmor.GameLogic;

namespace Velmor.Server;

// What the end of a match changes for its people.
sealed partial class MatchHost
{
    /// <summary>Nobody will come back. Whoever stayed longest has not left the others alone.</summary>
    public void EndWithoutPeople()
    {
        if (IsOver)
            return;
        using var rules = new RulesOfMatch(Chance, clocks, server.Clock);
        StoreResults(Match.CalculateStats(), lastToLeave: Seats.Where(seat => !seat.IsBot).MaxBy(seat => seat.LastHere));
        IsOver = true;
    }

    void StoreResults(List<PlayerEndGameStats> results, HostedSeat? lastToLeave = null)
    {
        try
        {
            var people = Seats.Where(seat => !seat.IsBot).Select(seat =>
                new FinishedSeat(seat.Id, seat.Name, seat.Faction, seat.TimeLeft, seat.IsTakenOver && seat != lastToLeave));
            server.Rooms.Results.Store(Id, Match, results, [.. people], StartingClock);
        }
        catch (Exception error)
        {
            // Whoever played to the end sees the scores in any case.
            server.Log($"The results of match {Id} could not be stored: {error}");
        }
    }
}
