using Velmor.GameLogic;
using Velmor.GameLogic.Services;
using Velmor.Multiplayer.Messages;

namespace Velmor.Server;

// What the end of a match changes for its people.
sealed partial class MatchHost
{
    DateTimeOffset ended;

    PointsMessage Scores => new(record.Scores!);

    /// <summary>The lines hold the ratings that the results have just got.</summary>
    void End(List<PlayerEndGameStats> standings)
    {
        record.Scores = standings.ConvertAll(PointsMessage.LineOf);
        ended = Now;
    }

    /// <summary>Nobody will come back. Whoever stayed longest has not left the others alone.</summary>
    public void EndWithoutPeople()
    {
        if (IsOver)
            return;
        if (Seats.Exists(static seat => seat.IsPerson))
        {
            server.Log($"Match {Id} ends without a result: for a day nobody has come back.");
            return;
        }
        using var rules = new RulesOfMatch(Chance, clocks, server.Clock);
        Match.GameLength = GameServices.UtcNow - Match.GameStartTime;
        var last = Seats.Where(seat => !seat.IsBot).MaxBy(seat => seat.LastHere)!;
        // Whoever stayed longest has won, whatever his points.
        List<PlayerEndGameStats> standings = [.. Match.CalculateStats().OrderByDescending(result => result.player == PlayerOf(last))];
        for (var i = 0; i < standings.Count; i++)
            standings[i].place = i + 1;
        StoreResults(standings, last);
        End(standings);
        StoreRecord();
        Announce(new EverybodyLeftMessage());
        Announce(Scores);
    }

    void StoreResults(List<PlayerEndGameStats> results, HostedSeat? lastToLeave = null)
    {
        var people = Seats.FindAll(seat => seat is { IsBot: false, IsExcused: false })
            .ConvertAll(seat => new FinishedSeat(seat.Id, seat.Name, seat.Faction, seat.TimeLeft, HasLeft: seat.IsTakenOver && seat != lastToLeave));
        // The match will be gone when they come back.
        foreach (var seat in Seats.Where(seat => seat is { IsBot: false, IsExcused: false, IsTakenOver: true, KnowsItIsTooLate: false } && seat != lastToLeave))
            server.Matches.TellLater(seat.Id, TooLate(seat));
        try
        {
            server.Rooms.Results.Store(Id, Match, results, people, StartingClock);
        }
        catch (Exception error)
        {
            // Whoever played to the end sees the scores in any case.
            server.Log($"The results of match {Id} could not be stored: {error}");
        }
    }
}
