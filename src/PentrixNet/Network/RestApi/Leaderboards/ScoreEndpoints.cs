/*
 * Publishes a score to a leaderboard, for one period or for three at once, and reads a user's
 * score for one period. Publishing uses the private token and a body from ScoreReply.Body, which
 * throws in the constructor when no score is set. Reading goes by user id and uses the public
 * token. Replies for a single period go through ScoreReply.Read, whereas the reply for all periods
 * has its own shape with three scores. Neither way validates the built record.
 */
using System.Globalization;

namespace PentrixNet.Network.RestApi;

public sealed class LeaderboardPublishScoreForOnePeriodEndpoint : Endpoint<LeaderboardScoringInfo>
{
    public LeaderboardPublishScoreForOnePeriodEndpoint(string game, string leaderboard,
        Period period, LeaderboardScoringInfo? userRankAndScore, OAuthGate? oauthGate = null)
        : base(true, oauthGate)
    {
        DebugModuleName += ".User.Scores";
        (_HttpMethod, _URL, _Parameters) = ("PUT", $"/main/v1/user/me/scores/{game}/{leaderboard}/{period}", ScoreReply.Body(userRankAndScore));
    }

    protected override void ProcessResponse(Action<LeaderboardScoringInfo?, WebError?>? onCompletion) =>
        Complete<ScoreReply>(onCompletion, reply => ScoreReply.Read(reply.data?.user));
}

/// <summary>For today, this week and ever at once.</summary>
public sealed class LeaderboardPublishScoreForAllPeriodEndpoint : Endpoint<LeaderboardPublishScoreForAllPeriodEndpoint.Result>
{
    public sealed record Result(LeaderboardScoringInfo DailyLeaderboard, LeaderboardScoringInfo WeeklyLeaderboard, LeaderboardScoringInfo ForeverLeaderboard);

    sealed class Reply
    {
        public Data? data;
        public sealed class Data { public Periods? user; }
        /// <summary>
        /// Here "user" holds one score per period, where ScoreReply has a single score in that
        /// place.
        /// </summary>
        public sealed class Periods { public ApiScore? day, week, ever; }
    }

    public LeaderboardPublishScoreForAllPeriodEndpoint(string game, string leaderboard, LeaderboardScoringInfo? userRankAndScore, OAuthGate? oauthGate = null)
        : base(true, oauthGate)
    {
        DebugModuleName += ".User.Scores";
        (_HttpMethod, _URL, _Parameters) = ("PUT", $"/main/v1/user/me/scores/{game}/{leaderboard}", ScoreReply.Body(userRankAndScore));
    }

    /// <summary>
    /// Day, week and ever must all be present. If one is missing the whole result is null, since
    /// Result has no room for a gap.
    /// </summary>
    protected override void ProcessResponse(Action<Result?, WebError?>? onCompletion) => Complete<Reply>(onCompletion, reply =>
        reply.data?.user is { day: { } day, week: { } week, ever: { } ever } ? new Result(Read(day), Read(week), Read(ever)) : null);

    /// <summary>
    /// Unlike ScoreReply.Read, this also takes over isNew. The check of the context's length is
    /// skipped, as it is meant for scores that a game sends.
    /// </summary>
    static LeaderboardScoringInfo Read(ApiScore score) => new LeaderboardScoringInfo.Builder(score).IsNew(score.isNew).Build(mustValidate: false).Value!;
}

public sealed class LeaderboardGetRankAndScoreEndpoint : Endpoint<LeaderboardScoringInfo>
{
    public LeaderboardGetRankAndScoreEndpoint(int userId, string game, string leaderboard, Period period, OAuthGate? oauthGate = null) : base(false, oauthGate)
    {
        DebugModuleName += ".User.Scores";
        _URL = string.Create(CultureInfo.InvariantCulture, $"/main/v1/user/{userId}/scores/{game}/{leaderboard}/{period}");
        // For the log; such a request has no body.
        _Parameters = new() { ["userId"] = userId, ["game"] = game, ["leaderboard"] = leaderboard, ["period"] = period.ToString() };
    }

    /// <summary>
    /// Read just like the reply to publishing for one period, so IsNew stays null here too.
    /// </summary>
    protected override void ProcessResponse(Action<LeaderboardScoringInfo?, WebError?>? onCompletion) =>
        Complete<ScoreReply>(onCompletion, reply => ScoreReply.Read(reply.data?.user));
}

/// <summary>A score for one period, and the body that publishes one.</summary>
sealed class ScoreReply
{
    public Data? data;
    public sealed class Data { public ApiScore? user; }

    /// <summary>
    /// Null goes in and out unchanged, so a reply without a user ends as no result and not as a
    /// record of -1 values.
    /// </summary>
    internal static LeaderboardScoringInfo? Read(ApiScore? score) =>
        score == null ? null : new LeaderboardScoringInfo.Builder(score).Build(mustValidate: false).Value;

    internal static Dictionary<string, object?> Body(LeaderboardScoringInfo? info)
    {
        // The builder starts at -1, so that value means no score was set and can never be
        // published. A score of 0 is accepted, and so are other negative ones.
        if (info == null || info.Score == -1) throw new ArgumentException("A score must be specified to call this endpoint");
        // Rank, When and IsNew are not sent, even if the caller set them. A score of 1500 with an
        // empty context gives {"score":1500}.
        var body = new Dictionary<string, object?> { ["score"] = info.Score };
        if (!string.IsNullOrEmpty(info.Context)) body["context"] = info.Context;
        return body;
    }
}
