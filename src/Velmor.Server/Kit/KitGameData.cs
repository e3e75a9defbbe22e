/*
 * Keeps the texts and the best scores of a person in one JSON document, which Of reads whole and
 * Keep writes whole. Set and Publish first change the copy in memory and then check the limits on
 * the result, so a refusal only has to return before Keep and nothing is stored. Find decides
 * whether a score still counts for its period, both when one is asked for and when a new one is
 * compared with it.
 */
using System.Globalization;
using System.Text.Json;

namespace Velmor.Server;

/// <summary>What the kit lets games keep for a person: texts by name, and scores on boards.</summary>
sealed class KitGameData(ServerCore server)
{
    const string Kind = "kit data";
    const int LongestKey = 32;
    const int LongestValue = 2048;
    const int LongestName = 50;
    const int MostOfPerson = 200;
    const int LongestContext = 200;

    static readonly string[] periods = ["day", "week", "ever"];

    sealed record Result(int Points, string Context, DateTimeOffset When);

    sealed record Kept(Dictionary<string, Dictionary<string, string>> Texts, Dictionary<string, Result> Scores);

    public ServerReply Get(Account user, string game) => Texts(game, Of(user).Texts.GetValueOrDefault(game) ?? []);

    public ServerReply Set(KitCall call, Account caller, string game)
    {
        var texts = call.Request.Json<Dictionary<string, string>>();
        var kept = Of(caller);
        if (!kept.Texts.TryGetValue(game, out var known))
            kept.Texts[game] = known = [];
        foreach (var (name, text) in texts)
            known[name] = text;
        // Each game costs one besides its texts, so empty games count too: two games with ten
        // texts each make 22 of the 200. A null text is refused here as well.
        if (game.Length > LongestName
            || texts.Any(entry => entry.Key.Length > LongestKey || entry.Value is not { Length: <= LongestValue })
            || kept.Texts.Values.Sum(all => 1 + all.Count) > MostOfPerson)
            return KitCall.Refuse(400, "invalid_data", "These texts are too long or too many.");
        Keep(caller, kept);
        return Texts(game, known);
    }

    public ServerReply Remove(KitCall call, Account caller, string game)
    {
        var names = call.Request.Json<List<string>>();
        var kept = Of(caller);
        // An unknown game or name changes nothing and is no error; OfType passes over null names.
        if (kept.Texts.TryGetValue(game, out var known))
            foreach (var name in names.OfType<string>())
                known.Remove(name);
        Keep(caller, kept);
        return KitCall.Done;
    }

    /// <summary>For one period or, without one, for all of them. Only a better score replaces the one before.</summary>
    public ServerReply Publish(KitCall call, Account caller, string game, string board, string[] period)
    {
        // Either no period or exactly one of the known ones; a path with more parts is not found.
        if (period is not [] && (period is not [var one] || !periods.Contains(one)))
            return KitCall.NotFound;
        var sent = call.Request.Json<Dictionary<string, object>>();
        // Only a long from 0 to 2147483647 gets through, on which the cast to int below relies. A
        // context that is no text is not refused but kept as an empty one.
        if (sent.GetValueOrDefault("score") is not long points || points is < 0 or > int.MaxValue
            || sent.GetValueOrDefault("context") is string { Length: > LongestContext })
            return KitCall.Refuse(400, "invalid_score", "A score is a number, its context a short text.");
        var kept = Of(caller);
        var results = new Dictionary<string, object>();
        foreach (var name in period is [] ? periods : period)
        {
            // An equal score is not new. If the day holds 50, the week 80 and ever 90, a 70 sent
            // without a period replaces only that of the day, and the answer carries 80 and 90 for
            // the others.
            var isNew = Find(kept, game, board, name) is not { } before || points > before.Points;
            if (isNew)
                kept.Scores[Key(game, board, name)] = new Result((int)points, sent.GetValueOrDefault("context") as string ?? "", server.Clock.GetUtcNow());
            results[name] = Written(Find(kept, game, board, name)!, isNew);
        }
        // Each period takes a place of its own: a board published without one costs three, so 66
        // such boards fit into the 200.
        if (game.Length > LongestName || board.Length > LongestName || kept.Scores.Count > MostOfPerson)
            return KitCall.Refuse(400, "invalid_score", "These are too many boards.");
        Keep(caller, kept);
        // With one period the loop ran once, so Single finds its result, which goes out without
        // the period's name around it.
        return KitCall.Answer(new { user = period is [] ? results : results.Values.Single() });
    }

    public ServerReply Score(Account user, string game, string board, string period) =>
        Find(Of(user), game, board, period) is { } score ? KitCall.Answer(new { user = Written(score, null) }) : KitCall.NotFound;

    /// <summary>Boards of everybody and catalogues, which no screen of the game shows: they are empty.</summary>
    public ServerReply OfGame(KitCall call, string game, string[] path) => path switch
    {
        ["leaderboards", var board, var period] =>
            KitCall.Answer(new { leaderboard = new { _links = new { }, total = 0, id = board, game, period, players = Array.Empty<object>() } }),
        ["rank", "established" or "provisional"] => call.Page("ranks", Array.Empty<object>(), rank => rank),
        ["achievements"] => call.Page("achievements", Array.Empty<object>(), achievement => achievement),
        _ => KitCall.NotFound,
    };

    static ServerReply Texts(string game, Dictionary<string, string> texts) => KitCall.Answer(new Dictionary<string, object> { [game] = texts });
    // Nobody compares the scores of different people yet, so there is no rank.
    static object Written(Result score, bool? isNew) =>
        new { isNew, rank = -1, score = score.Points, context = score.Context, when = score.When.UtcDateTime.ToString("s", CultureInfo.InvariantCulture) };
    static string Key(string game, string board, string period) => $"{game}/{board}/{period}";

    /// <summary>Scores of an earlier day or week are over.</summary>
    Result? Find(Kept kept, string game, string board, string period)
    {
        var today = server.Clock.GetUtcNow().UtcDateTime.Date;
        // DayOfWeek has Sunday as 0, so adding 6 modulo 7 gives the days since Monday: Monday 0,
        // Wednesday 2, Sunday 6. Days and weeks begin at midnight UTC.
        var start = period switch
        {
            "day" => today,
            "week" => today.AddDays(-(((int)today.DayOfWeek + 6) % 7)),
            _ => DateTime.MinValue,
        };
        // An outdated score stays in the document but counts as absent, so Publish lets even a
        // lower one take its place.
        return kept.Scores.GetValueOrDefault(Key(game, board, period)) is { } score && score.When.UtcDateTime >= start ? score : null;
    }

    Kept Of(Account user) => server.Documents.Read(Kind, user.Id.ToString()) is { } text ? JsonSerializer.Deserialize<Kept>(text)! : new Kept([], []);
    void Keep(Account user, Kept kept) => server.Documents.Write(Kind, user.Id.ToString(), JsonSerializer.Serialize(kept));
}
