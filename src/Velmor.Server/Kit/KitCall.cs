using System.Globalization;

namespace Velmor.Server;

/// <summary>A call of the account-services kit, with the forms of its answers.</summary>
/// <param name="Caller">whose private token came with it; null with the public one</param>
sealed record KitCall(ServerRequest Request, Account? Caller, string Address)
{
    const int MostOnPage = 100;

    public static ServerReply Answer(object data) => ServerReply.Json(new { error = false, status = 200, data });
    public static ServerReply Done => Answer(new { });

    /// <param name="code">one of the kit's own, by which it chooses its text</param>
    public static ServerReply Refuse(int status, string name, string description, string code = "", object? details = null) =>
        ServerReply.Json(new { error = name, status, error_description = description, error_code = code, error_details = details }, status);

    public static ServerReply NotFound => Refuse(404, "not_found", "There is no such thing.");

    /// <summary>The part of a list that was asked for, with the addresses of the parts around it.</summary>
    public ServerReply Page<T>(string name, IReadOnlyList<T> all, Func<T, object> write, int usual = MostOnPage)
    {
        var offset = Math.Max(Number("offset") ?? 0, 0);
        var limit = Math.Clamp(Number("limit") ?? usual, 1, MostOnPage);
        var links = new Dictionary<string, string> { ["first"] = At(0), ["last"] = At(Math.Max(all.Count - 1, 0) / limit * limit) };
        if (offset + limit < all.Count)
            links["next"] = At(offset + limit);
        if (offset > 0)
            links["prev"] = At(Math.Max(offset - limit, 0));
        return Answer(new Dictionary<string, object> { ["total"] = all.Count, ["_links"] = links, [name] = all.Skip(offset).Take(limit).Select(write) });

        // The rest of the query stays as it came: escaped commas would no longer separate.
        string At(int start)
        {
            var kept = Request.Query.Split('&').Where(part => part != "" && part.Split('=')[0] is not ("offset" or "limit"));
            return $"{Address}{Request.Path}?{string.Join('&', [.. kept, string.Create(CultureInfo.InvariantCulture, $"offset={start}&limit={limit}")])}";
        }
    }

    public int? Number(string name) =>
        int.TryParse(Request.Value(name), NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var number) ? number : null;
}
