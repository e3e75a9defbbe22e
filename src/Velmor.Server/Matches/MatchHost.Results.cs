using Velmor.GameLogic;
using Velmor.Multiplayer.Messages;

namespace Velmor.Server;

// What the end of a match changes for its people.
sealed partial class MatchHost
{
    /// <summary>How long the scores wait for those whose connection broke as the match ended.</summary>
    static readonly TimeSpan timeForScores = TimeSpan.FromSeconds(60);

    DateTimeOffset ended;

    PointsMessage Scores => new(record.Scores!);

    /// <summary>The lines hold the ratings that the results have just got.</summary>
    void End(List<PlayerEndGameStats> standings)
    {
        record.Scores = standings.ConvertAll(PointsMessage.LineOf);
        ended = ServerNow;
    }

    /// <summary>Nobody will come back. Whoever stayed longest has won.</summary>
    public void EndWithoutPeople()
    {
        if (IsOver)
            return;
        // Not back after an outage, and no bot plays for him yet. If his device still shows the match, it learns that it is out.
        foreach (var seat in Seats.Where(seat => seat.IsPerson))
        {
            Announce(new PlayerLeftMessage(seat.Id, seat.Faction, Departure.Silent));
            seat.Gone = Departure.Silent;
        }
        // Nobody came back after his time had run out.
        if (!IsInterrupted && !Seats.Exists(seat => seat.Gone == Departure.Won)
            && Seats.Where(seat => seat.Gone == Departure.OutOfTime).MaxBy(seat => seat.LastHere) is { } last)
            last.Gone = Departure.Won;
        var winner = Seats.Find(seat => seat.Gone == Departure.Won);
        Announce(new EverybodyLeftMessage(winner?.Id ?? default, winner?.Faction ?? -1));
        if (IsInterrupted)
        {
            server.Log($"Match {Id} ends without a result: after an outage no two have come back.");
            // Also those who had lost it before: now they have not.
            foreach (var seat in Seats.Where(seat => !seat.IsBot))
                server.Matches.TellLater(seat.Id, DoesNotCount);
            return;
        }
        using var rules = new RulesOfMatch(Chance, clocks, server.Clock);
        // Whatever his points.
        List<PlayerEndGameStats> standings = [.. Match.CalculateStats().OrderByDescending(result => SeatOf(result.faction) == winner)];
        for (var i = 0; i < standings.Count; i++)
            standings[i].place = i + 1;
        StoreResults(standings);
        End(standings);
        StoreRecord();
        Announce(Scores);
        // His time ran out, and he has not left the board yet.
        if (winner != null)
            AtBoard(winner)?.Send(Scores, Id);
    }

    /// <summary>By the server's count some seconds may be left to whoever has run out of time, and his result would not show why he has lost.</summary>
    static int TimeLeftOf(HostedSeat seat) => seat.Gone == Departure.OutOfTime ? 0 : seat.TimeLeft;

    void StoreResults(List<PlayerEndGameStats> results)
    {
        var people = Seats.FindAll(seat => !seat.IsBot && !(seat.HasLeft && seat.IsExcused))
            .ConvertAll(seat => new FinishedSeat(seat.Id, seat.Name, seat.Faction, TimeLeftOf(seat), seat.LastHere - record.Dealt, seat.HasLeft));
        // The match will be gone when they come back.
        foreach (var seat in Seats.Where(seat => seat.HasToLearnIt))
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
