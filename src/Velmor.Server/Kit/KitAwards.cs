/*
 * Keeps the achievements of a person as one JSON document and answers the calls that list, give
 * and take them. A change reads the whole list with Of, compares it with the request by Same and
 * writes the whole list back with Keep. A return before Keep therefore leaves the stored list as
 * it was. Changes for one person must not overlap, or the later write drops the earlier one.
 */
using System.Globalization;
using System.Text.Json;

namespace Velmor.Server;

/// <summary>The achievements that a person has been given. Which there are is known to the game alone.</summary>
sealed class KitAwards(ServerCore server)
{
    const string Kind = "awards";
    const int Most = 1000;
    const int LongestTag = 200;

    /// <param name="Achievement">the tag, or the number as text</param>
    sealed record Award(string Achievement, int Table, int Info, DateTime Given);

    sealed record Named(string Achievement, int Table, int Info);

    public ServerReply List(KitCall call, Account user) => call.Page("awards", Of(user), award =>
    {
        // TagOf stores a number as text, and this turns it back: "12" goes out as id 12 without a
        // tag, "winner" as id -1 with its tag.
        var isNumber = int.TryParse(award.Achievement, NumberStyles.None, CultureInfo.InvariantCulture, out var id);
        return new
        {
            id = isNumber ? id : -1,
            tag = isNumber ? null : award.Achievement,
            table_id = award.Table,
            info_id = award.Info,
            awarded_utc = award.Given.ToString("s", CultureInfo.InvariantCulture),
            awarded_ts = new DateTimeOffset(award.Given, TimeSpan.Zero).ToUnixTimeSeconds(),
        };
    });

    /// <summary>Whoever has one already keeps it as it is.</summary>
    public ServerReply Add(KitCall call, Account caller)
    {
        var held = Of(caller);
        // held grows within the loop, so an award named twice in one request is added once.
        foreach (var named in Read(call.Request))
            if (!held.Exists(award => Same(award, named)))
                held.Add(new Award(named.Achievement, named.Table, named.Info, server.Clock.GetUtcNow().UtcDateTime));
        // Counted after adding, so awards held before cost nothing extra; exactly 1000 still pass.
        if (held.Count > Most)
            return KitCall.Refuse(400, "too_many_awards", "Nobody can have so many awards.");
        Keep(caller, held);
        return KitCall.Done;
    }

    public ServerReply Remove(KitCall call, Account caller)
    {
        var held = Of(caller);
        var named = Read(call.Request);
        // All or nothing: a single award that is not held refuses the request before anything is
        // removed.
        var missing = named.Where(one => !held.Exists(award => Same(award, one))).Select(one => one.Achievement).ToList();
        if (missing.Count > 0)
            return KitCall.Refuse(400, "awards_not_owned", "Not all of these awards are there.",
                details: new { not_owned_awards = missing, invalid_awards = Array.Empty<string>() });
        held.RemoveAll(award => named.Exists(one => Same(award, one)));
        Keep(caller, held);
        return KitCall.Done;
    }

    static bool Same(Award award, Named named) => (award.Achievement, award.Table, award.Info) == (named.Achievement, named.Table, named.Info);

    static List<Named> Read(ServerRequest request)
    {
        try
        {
            using var body = JsonDocument.Parse(request.Text);
            // ToList has to run here: the query reads from body, which is disposed when the block
            // ends, and what it throws must arise inside the try.
            var named = body.RootElement.GetProperty("achievements").EnumerateArray()
                .Select(item => new Named(TagOf(item.GetProperty("achievement")), Number(item, "table_id"), Number(item, "info_id")))
                .ToList();
            if (named.Exists(one => one.Achievement.Length is 0 or > LongestTag))
                throw new UnreadableRequestException("An award has no proper name.");
            return named;
        }
        catch (Exception e) when (e is JsonException or InvalidOperationException or KeyNotFoundException or FormatException)
        {
            throw new UnreadableRequestException("The awards cannot be read.", e);
        }
    }

    /// <summary>
    /// A null becomes the empty name, which Read refuses. A number with a fraction, such as 1.5,
    /// throws the FormatException that Read catches.
    /// </summary>
    static string TagOf(JsonElement named) =>
        named.ValueKind == JsonValueKind.Number ? named.GetInt32().ToString(CultureInfo.InvariantCulture) : named.GetString() ?? "";
    /// <summary>
    /// A missing number counts as -1, in the stored award and in Same alike.
    /// </summary>
    static int Number(JsonElement item, string name) => item.TryGetProperty(name, out var number) ? number.GetInt32() : -1;

    List<Award> Of(Account user) => server.Documents.Read(Kind, user.Id.ToString()) is { } text ? JsonSerializer.Deserialize<List<Award>>(text)! : [];
    void Keep(Account user, List<Award> awards) => server.Documents.Write(Kind, user.Id.ToString(), JsonSerializer.Serialize(awards));
}
