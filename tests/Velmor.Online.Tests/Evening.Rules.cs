using Velmor.Multiplayer.Data;
using Velmor.Server;

namespace Velmor.Online.Tests;

/// <summary>What is right.</summary>
sealed partial class Evening
{
    /// <summary>After a minute a bot plays for whoever is silent, and at once for whoever said goodbye. The rest is for the way of the news.</summary>
    const int LongestWait = 80, LongestWaitAfterGoodbye = 12;
    const int Tolerance = 20, LongOutage = 310;
    /// <summary>So long in one turn the clock of somebody who is away stands still, however often his line comes back.</summary>
    const int LongestStandOfClock = 60;

    public SortedDictionary<string, string> Wrongs { get; } = [];

    /// <summary>So many seconds nobody has been at the board, and whether the match has outlasted that: then all had lost it at once.</summary>
    int deserted;
    bool wasInterrupted;

    void Blame(string rule, string what)
    {
        if (Wrongs.TryAdd(rule, $"{rule} ({what})")) Note($"WRONG: {rule} ({what})");
    }

    void Watch(int seconds = 1)
    {
        foreach (Person person in people)
        {
            bool isReached = person.Device != null && Reaches(person), isHere = person.Sees == "board" && isReached;
            // It heard him, and does not know yet whether he is there to stay.
            if (isReached && !person.IsReached) person.Awaited = 0;
            person.IsReached = isReached;
            person.HereSince = isHere ? person.HereSince ?? now : null;
            person.IsExcused &= !isHere;
            person.SaidGoodbye &= person.Sees != "board";
            // If his board was open all the time, the server may not have taken him up again yet, or no longer does.
            if (now - person.HereSince >= SignIn || person.SeesSince >= person.HereSince) person.LastHere = now;
        }
        if (began == 0 || serverIsOff || Match is not { IsOver: false } match) return;
        deserted = people.Exists(static person => person.HereSince != null) ? 0 : deserted + seconds;
        wasInterrupted |= deserted > LongOutage + Tolerance;
        foreach (Person person in people)
        {
            HostedSeat seat = match.Seats.Find(seat => seat.Name == person.Name)!;
            bool isHere = person.HereSince != null, othersAreHere = people.Exists(other => other != person && other.HereSince != null);
            if (seat.IsLost) person.SeatLost ??= now;
            person.HasLostByTime |= seat is { IsLost: true, TimeLeft: <= Tolerance };
            person.Alone = othersAreHere ? 0 : isHere ? person.Alone + seconds : person.Alone;
            person.Absent = isHere ? 0 : person.Absent + seconds;
            person.Awaited = seat.IsPerson && !isHere && othersAreHere ? person.Awaited + seconds : 0;
            if (match.IsTurnOf(seat))
            {
                if (!isHere) person.AwayInTurn += seconds;
                if (isHere || plan.OverDays || person.Absent < Tolerance || person.AwayInTurn > LongestStandOfClock) person.Used += seconds;
            }
            else if (seat.IsPerson) person.AwayInTurn = 0;
            if (person.Sees == "out of time" && seat.TimeLeft > Tolerance)
                Blame("Somebody is sent away with time left", $"{person.Name} with {seat.TimeLeft} s");
            if (seat.IsPerson) Judge(person, seat);
        }
    }

    void Judge(Person person, HostedSeat seat)
    {
        if (!plan.OverDays && person.Awaited > (person.SaidGoodbye ? LongestWaitAfterGoodbye : LongestWait))
            Blame("Somebody waits too long", $"for {person.Name}, who sees {person.Sees}");
        int used = plan.ClockMinutes * 60 - seat.TimeLeft;
        if (used > person.Used + Tolerance) Blame("Time is taken from somebody", $"{used} s from {person.Name} instead of {person.Used} s");
        // A device begins to count when it has shown what the others did. Over days some minutes of sleep do not matter.
        if (now - person.HereSince > 25 && person.Device!.Ask<int>(nameof(DeviceSide.TimeLeft)) is var left
            && (left < seat.TimeLeft - Tolerance || left > seat.TimeLeft + LongestWait && !plan.OverDays))
            Blame("A device shows the wrong time", $"{person.Name}'s {left} s instead of {seat.TimeLeft} s");
    }

    PlayerStats RecordOf(Person person) => server.Core.Rooms.Records.Read(server.Core.Accounts.Book.ByLogin(person.Name)!.Id);
    List<GameHistoryEntry> ResultsOf(Person person) => [.. RecordOf(person).GetGamesHistory().Where(game => game.GameId == matchId)];
    int GamesInTotals(Person person) => RecordOf(person).FactionStats.SelectMany(row => row).Sum(part => part.Normal.GamesAmount + part.Ranked.GamesAmount);
    bool HasLost(Person person) => ResultsOf(person) is [{ Leaver: true }, ..];

    void JudgeResults()
    {
        Note($"Ratings: {string.Join(", ", people.Select(person => $"{person.Name} {RecordOf(person).ELO}"))}");
        if (Match != null) Blame("The match never ends", "");
        if (people.Find(person => ResultsOf(person).Count > 1) is { } rich) Blame("Results are stored twice", rich.Name);
        if (people.Find(person => GamesInTotals(person) != RecordOf(person).GetGamesHistory().Count) is { } miscounted)
            Blame("The totals count other games than the results", miscounted.Name);
        bool hasResult = people.Exists(person => ResultsOf(person).Count > 0);
        // An outage of the server may excuse people.
        bool isClear = !wasInterrupted && !plan.Events.Any(one => one.What >= Trouble.NewServer);
        if (!hasResult && isClear && people.Find(person => person.Alone > Tolerance && !person.HasGivenUp) is { } last)
            Blame("Somebody has left and not lost", $"{last.Name} stayed for {last.Alone} s");
        if (people.Find(person => person.IsExcused && HasLost(person)) is { } absent) Blame("Somebody has lost by an outage", absent.Name);
        if (!hasResult) return;
        foreach (Person winner in people.Where(person => ResultsOf(person) is [{ Leaver: false }]))
            foreach (Person loser in people.Where(person => HasLost(person) && !person.HasGivenUp))
                if (plan.OverDays ? loser.SeatLost > winner.SeatLost + 61 : loser.LastHere > winner.LastHere + Tolerance)
                    Blame("Somebody has won who left first", $"{winner.Name} before {loser.Name}");
    }

    void JudgeNews(Person person)
    {
        bool knows = person.HasGivenUp || person.HasLostByTime;
        if (person.Sees == "offer") Blame("A match that is over is offered", person.Name);
        // An outage may have taken it back since.
        bool wasTrue = HasLost(person) || person.KnowsItDoesNotCount;
        if (person.TimesTold > 1 || person.TimesTold > 0 && !wasTrue) Blame("Somebody reads twice or for nothing that he has lost", person.Name);
        if (ResultsOf(person).Count == 0 != person.KnowsItDoesNotCount && !person.HasGivenUp)
            Blame("Somebody reads the wrong thing of a game without a result", person.Name);
        if (person.TimesTold == 0 && HasLost(person) && !knows) Blame("Somebody does not learn that he has lost", person.Name);
    }

    void JudgeStore()
    {
        string left = string.Join(", ", new[] { "match", "board", "missed" }.Where(kind => server.Core.Documents.Ids(kind).Any()));
        if (left != "") Blame("Something is kept for ever", left);
    }
}
