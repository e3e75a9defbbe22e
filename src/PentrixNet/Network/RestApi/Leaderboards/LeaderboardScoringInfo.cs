/*
 * Holds a user's score and place on a leaderboard in a read-only record that comes from its nested
 * builder, as the record's own constructor is private. A game fills the builder through chained
 * setters before it publishes a score; the score endpoints fill it from an ApiScore when a reply
 * arrives. Make then copies the builder's values into the record.
 */
using PentrixNet.Utils;

namespace PentrixNet.Network.RestApi;

/// <summary>
/// The names are written into request paths and matched against the period in replies, so they are
/// part of the protocol.
/// </summary>
public enum Period { day, week, ever }

/// <summary>A user's place on a leaderboard; -1 stands for none.</summary>
public sealed record LeaderboardScoringInfo
{
    LeaderboardScoringInfo(Builder builder) =>
        (Score, Context, Rank, When, IsNew) = (builder.GetScore, builder.GetContext, builder.GetRank, builder.GetWhen, builder.GetIsNew);

    public int Rank { get; }
    public int Score { get; }
    /// <summary>Whatever the game sent along with the score.</summary>
    public string? Context { get; }
    public DateTime? When { get; }
    /// <summary>
    /// Null means unknown. Of the score replies, the one for all periods sets it; a reply for a
    /// single period leaves it null.
    /// </summary>
    public bool? IsNew { get; }

    public sealed class Builder : Builder<LeaderboardScoringInfo>
    {
        const int LongestContext = 200;

        public Builder() { }

        /// <summary>
        /// Leaves isNew out, so a reader that wants it must chain IsNew itself.
        /// </summary>
        internal Builder(ApiScore reply) => (GetScore, GetContext, GetRank, GetWhen) = (reply.score, reply.context, reply.rank, ApiText.Date(reply.when));

        public int GetScore { get; private set; } = -1;
        public string? GetContext { get; private set; }
        public int GetRank { get; private set; } = -1;
        public DateTime? GetWhen { get; private set; }
        public bool? GetIsNew { get; private set; }

        public Builder Score(int value) { GetScore = value; return this; }
        public Builder Context(string? value) { GetContext = value; return this; }
        public Builder Rank(int value) { GetRank = value; return this; }
        public Builder When(DateTime? value) { GetWhen = value; return this; }
        public Builder IsNew(bool value) { GetIsNew = value; return this; }

        protected override LeaderboardScoringInfo Make() => new(this);

        /// <summary>
        /// Null means no errors. A context of 200 characters or none at all passes, and one of 201
        /// gives an error.
        /// </summary>
        public override List<Utils.Builder.BuilderErrors>? Validate() =>
            GetContext?.Length > LongestContext ? [new("Context", $"\"context\" length must not exceed {LongestContext} characters")] : null;
    }
}

/// <summary>The services sent a score that does not make a record.</summary>
public sealed class LeaderboardScoringInfoError(Builder.BuilderErrors[] buildingErrors) : WebError("Error when building the result.", -1)
{
    public Builder.BuilderErrors[] BuildingErrors => buildingErrors;
}

sealed class ApiScore
{
    public bool isNew;
    /// <summary>
    /// A rank or score missing from the reply keeps -1, the record's mark for none. A default of 0
    /// would look like a real score.
    /// </summary>
    public int rank = -1, score = -1;
    public string? context, when;
}
