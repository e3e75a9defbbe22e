using System.Globalization;

namespace PentrixNet.Network.RestApi;

/// <summary>An account as the services send it.</summary>
sealed class ApiUser
{
    public int user_id = -1, posted_msg_count = -1, last_post_id = -1;
    public string? login_name, country, language, time_zone, avatar, join_date, last_visit, zipcode, birthday, email, gender, name;
    public bool email_valid, validated, coppa;
    public List<string>? features;
    public List<ApiBoardGame>? boardgames;
    public List<ApiOnlineGame>? onlinegames;
    public List<ApiPartner>? partners;
}

sealed class ApiBoardGame
{
    public string? code, name, registered_date;
}

sealed class ApiOnlineGame
{
    public string? game, lastgame, variant;
    public int nbgames, karma, rank;
    public float rankscore;
}

sealed class ApiPartner
{
    public int partner_id;
    public string? partner_user_id, created_at;
}

/// <summary>Reads values that the services write as texts. An empty, missing or unreadable one is null.</summary>
static class ApiText
{
    internal static string? Text(string? text) => text == "" ? null : text;
    internal static DateTime? Date(string? text) => DateTime.TryParse(text, CultureInfo.InvariantCulture, out DateTime date) ? date : null;
    /// <summary>Entries that are missing in the middle are passed over.</summary>
    internal static TResult[] List<T, TResult>(IEnumerable<T?>? entries, Func<T, TResult> read) where T : class =>
        [.. (entries ?? []).OfType<T>().Select(read)];
    /// <summary>By its exact name.</summary>
    internal static T? Name<T>(string? text) where T : struct, Enum => Enum.GetNames<T>().Contains(text) ? Enum.Parse<T>(text!) : null;
}
