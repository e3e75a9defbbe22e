/*
 * Answers the kit's calls about accounts: showing and finding them, signing up, changing details,
 * and keeping friends and ignored people. What the account itself does not hold lies in one JSON
 * document per account, a flat dictionary of texts that ProfileOf reads and KeepProfile writes
 * back whole. Request bodies pass through Read, which turns their members into texts, so the
 * methods compare strings only. SignUp takes the server's turn itself, for its last part.
 */
using System.Globalization;
using System.Text.Json;
using System.Web;

namespace Velmor.Server;

/// <summary>People as the kit sees them, and what they change about themselves.</summary>
sealed class KitUsers(ServerCore server)
{
    const string Kind = "profile";
    const string EmailConflict = "API011", LoginConflict = "API013";
    const int LongestDetail = 500;
    const int MostIgnored = 500;
    const int MostSearched = 100, MostFound = 50;
    /// <summary>Whoever looks for somebody knows how his name begins.</summary>
    const int ShortestStart = 2;

    /// <summary>
    /// Details shows these and Change accepts them. A name added here can at once be set by its
    /// owner and is shown to him; others get an empty text for it until Details lists it among the
    /// public ones.
    /// </summary>
    static readonly string[] texts = ["name", "gender", "birthday", "zipcode", "country", "language", "time_zone", "avatar"];
    static readonly string[] flags = ["coppa", "newsletter"];

    AccountBook Accounts => server.Accounts.Book;

    public static ServerReply NoFeatures => KitCall.Refuse(400, "unknown_features", "There are no online features.");

    /// <summary>What concerns nobody else is told to its owner only.</summary>
    public ServerReply Details(KitCall call, Account user)
    {
        var profile = ProfileOf(user);
        var own = call.Caller == user;
        var extras = call.Request.Value("extras").Split(',');
        // The format carries no zone, so the time is turned to UTC first; join_date_ts is the same
        // moment in Unix seconds.
        var date = user.Created.UtcDateTime.ToString("s", CultureInfo.InvariantCulture);
        var details = new Dictionary<string, object?>
        {
            ["user_id"] = user.Number,
            ["login_name"] = user.Login,
            ["email_valid"] = true,
            ["posted_msg_count"] = 0,
            ["last_post_id"] = -1,
            ["validated"] = user.IsActive,
            ["join_date"] = date,
            ["join_date_ts"] = user.Created.ToUnixTimeSeconds(),
            ["email"] = own ? user.Email : "",
        };
        // Each name is present in the answer, even for strangers, who get an empty text for what
        // is private. Only "name" has a fallback of its own, the login.
        foreach (var name in texts)
            details[name] = own || name is "name" or "avatar" or "country" or "language"
                ? profile.GetValueOrDefault(name, name == "name" ? user.Login : "")
                : "";
        details["coppa"] = own && profile.GetValueOrDefault("coppa") == "true";
        // These lists are empty, and appear only if the call asked for them in "extras".
        foreach (var list in (string[])["partners", "boardgames", "onlinegames", "features"])
            if (extras.Contains(list))
                details[list] = Array.Empty<object>();
        return KitCall.Answer(new { user = details });
    }

    /// <summary>
    /// Every copy of the game may look for names and addresses that somebody knows. Numbers could be counted through, so they
    /// need an account.
    /// </summary>
    public ServerReply Search(KitCall call)
    {
        // Separated before they are unescaped: a name may hold a comma.
        var query = call.Request.Query.Split('&').Select(part => part.Split('=', 2)).Where(part => part.Length == 2).DistinctBy(part => part[0])
            .ToDictionary(part => part[0], part => Unescaped(part[1].Split(',').Distinct().Take(MostSearched)));
        // The first of email, ids and login that is present decides, and the others are ignored.
        // Without a signed-in caller "ids" is passed over, so the search goes on to "login" or
        // ends with an empty page.
        IEnumerable<Account?> found =
            query.TryGetValue("email", out var emails) ? emails.Select(Accounts.ByEmail)
            : query.TryGetValue("ids", out var ids) && call.Caller != null ? ids.Select(ByNumber)
            : query.TryGetValue("login", out var logins) ? logins.SelectMany(ByName)
            : [];
        // OfType drops the nulls of searches without a result. Distinct is needed because a full
        // name and a beginning, such as "anna" and "an%", can lead to the same account.
        return call.Page("users", found.OfType<Account>().Distinct().ToList(), user => new
        {
            user_id = user.Number,
            login_name = user.Login,
            avatar = ProfileOf(user).GetValueOrDefault("avatar", ""),
            features = Array.Empty<string>(),
            boardgames = Array.Empty<object>(),
            onlinegames = Array.Empty<object>(),
        });
    }

    static List<string> Unescaped(IEnumerable<string> texts) => [.. texts.Select(text => AccountCalls.Clean(HttpUtility.UrlDecode(text)))];

    /// <summary>
    /// NumberStyles.None lets only digits through: "-1", " 7" or a number too large for an int
    /// gives null instead of an exception.
    /// </summary>
    Account? ByNumber(string text) => int.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out var number) ? Accounts.ByNumber(number) : null;

    /// <summary>With a percent sign at its end it is only the beginning of a name.</summary>
    IEnumerable<Account?> ByName(string text)
    {
        if (!text.EndsWith('%'))
            return [Accounts.ByLogin(text)];
        // "an%" searches for names that begin with "an"; "a%" and "%" are too short and find
        // nothing. All percent signs at the end are cut, so "an%%" is the same as "an%".
        var start = text.TrimEnd('%');
        return start.Length >= ShortestStart ? Accounts.Beginning(start, MostFound) : [];
    }

    /// <summary>Runs outside the server's turn, since a password takes long.</summary>
    public ServerReply SignUp(ServerRequest request)
    {
        var sent = Read(request);
        var email = AccountCalls.Clean(sent.GetValueOrDefault("email"));
        // Without a login the part of the address before the @ serves, filled up with zeros to
        // four characters: "bo" becomes "bo00". It has to pass the same checks below as a typed
        // one.
        var login = AccountCalls.Clean(sent.GetValueOrDefault("login_name") ?? email.Split('@')[0].PadRight(4, '0'));
        var password = sent.GetValueOrDefault("password");
        // The device has a sentence for these two.
        if (AccountCalls.Password(password).OfType<string>().FirstOrDefault() is { } unfit)
            return KitCall.Refuse(400, "invalid_password", unfit);
        if (AccountCalls.Email(email).OfType<string>().FirstOrDefault() is { } unreachable)
            return KitCall.Refuse(400, "invalid_email", unreachable);
        var broken = AccountCalls.Login(login).OfType<string>().ToList();
        if (broken.Count > 0)
            return KitCall.Refuse(400, "invalid_account", string.Join(", ", broken));
        if (!server.Accounts.SignIn.MayTry(login, request))
            return KitCall.Refuse(429, "too_many_attempts", "Please wait a minute.");
        // Comes after the cheap checks, so that a refused request costs no hash, and before the
        // turn, so that nobody waits for it.
        var hash = server.Accounts.Passwords.Hash(password!);
        return server.Alone(() =>
        {
            // Has to come before the two lookups, which decide by what is there afterwards.
            // Lookups and registration share one turn, so two sign-ups cannot both find the same
            // name free.
            server.Accounts.MakeRoomFor(login, email);
            if (Accounts.ByEmail(email) != null)
                return KitCall.Refuse(409, "email_conflict", "There is an account with this address.", EmailConflict);
            if (Accounts.ByLogin(login) != null)
                return KitCall.Refuse(409, "login_conflict", "There is an account with this name.", LoginConflict);
            var account = server.Accounts.Register(login, email, hash);
            // The account is new and has no profile yet, so a dictionary with this single entry
            // overwrites nothing.
            if (sent.GetValueOrDefault("newsletter") == "true")
                KeepProfile(account, new() { ["newsletter"] = "true" });
            return KitCall.Answer(new { user_id = account.Number, login_name = account.Login });
        });
    }

    public ServerReply Change(KitCall call, Account caller)
    {
        var sent = Read(call.Request);
        // Sending the present name along is allowed, as a device may return all the details it was
        // given.
        if (sent.GetValueOrDefault("login_name") is { } login && login != caller.Login)
            return KitCall.Refuse(400, "fixed_login", "The name of an account stays as it is.");
        // The games of others load it: it must not lead them to something on their own machines.
        if (sent.GetValueOrDefault("avatar") is { Length: > 0 } picture && !picture.StartsWith("https://", StringComparison.Ordinal))
            return KitCall.Refuse(400, "invalid_avatar", "The address of a picture begins with https.");
        // A copy is changed, checked and only then written, so a refusal leaves the stored profile
        // as it was.
        var profile = ProfileOf(caller);
        // Only these names are taken from the request; "ignored" lies in the same document and
        // cannot be set from here. A member that is missing or null keeps its old value, an empty
        // text clears it.
        foreach (var name in texts.Concat(flags))
            if (sent.TryGetValue(name, out var text))
                profile[name] = AccountCalls.Clean(text);
        if (profile.Values.Any(text => text.Length > LongestDetail))
            return KitCall.Refuse(400, "too_long", "One of these texts is too long.");
        KeepProfile(caller, profile);
        return KitCall.Done;
    }

    /// <summary>A new address counts when the link that is mailed to it was opened.</summary>
    public ServerReply ChangeEmail(KitCall call, Account caller)
    {
        var sent = Read(call.Request);
        // Compared after cleaning, so the address he has already causes no mail. A refusal in this
        // block returns before the newsletter is touched.
        if (sent.GetValueOrDefault("email") is { } typed && AccountCalls.Clean(typed) is var email && email != caller.Email)
        {
            if (AccountCalls.Email(email).OfType<string>().Any())
                return KitCall.Refuse(400, "invalid_email", "This is no mail address.");
            if (Accounts.ByEmail(email) is { } other && other != caller)
                return KitCall.Refuse(409, "email_conflict", "There is an account with this address.", EmailConflict);
            // Asked last, when nothing but the mail is left to do.
            if (!server.Accounts.SignIn.MayTry(caller.Login, call.Request))
                return KitCall.Refuse(429, "too_many_attempts", "Please wait a minute.");
            // The account is not changed here; the new address only travels with the mail.
            server.Accounts.Mails.Send(caller, MailKind.Email, email);
        }
        if (sent.GetValueOrDefault("newsletter") is { } newsletter)
        {
            var profile = ProfileOf(caller);
            profile["newsletter"] = newsletter;
            KeepProfile(caller, profile);
        }
        return KitCall.Done;
    }

    public ServerReply ResetPassword(KitCall call, Account user)
    {
        // The limit goes by the account that would get the mail, not by whoever asks for it.
        if (!server.Accounts.SignIn.MayTry(user.Login, call.Request))
            return KitCall.Refuse(429, "too_many_attempts", "Please wait a minute.");
        server.Accounts.Mails.Send(user, MailKind.Password, asker: call.Request.Sender);
        return KitCall.Done;
    }

    /// <summary>Whether somebody owns an account elsewhere can only be checked there, so none is linked.</summary>
    public ServerReply Link(KitCall call)
    {
        // Returns each entry with its refusal, so the device can match them. A partner that is
        // missing, no number or no whole int becomes 0; partner_user may be a text or a number.
        List<object> Refused(string name) => [.. Entries(call.Request, name).Select(entry => new
        {
            partner = entry.TryGetProperty("partner", out var partner) && partner.ValueKind == JsonValueKind.Number && partner.TryGetInt32(out var id) ? id : 0,
            partner_user = entry.TryGetProperty("partner_user", out var user) ? user.ToString() : "",
            error_code = "",
            error_description = "Accounts of stores and game services cannot be checked here.",
        })];
        return KitCall.Refuse(400, "link_refused", "Accounts of stores and game services cannot be checked here.",
            details: new { add = Refused("add"), remove = Refused("remove") });
    }

    /// <summary>Friends are those of the game. Whoever is ignored is kept in a list of his own.</summary>
    public ServerReply People(KitCall call, Account caller, string[] path)
    {
        // Any other first part means the ignored people. One part with GET lists them; two parts,
        // the second a person's number, add or remove him.
        var isFriends = path[0] == "buddies";
        var list = isFriends
            ? caller.Friends
            : ProfileOf(caller).GetValueOrDefault("ignored", "").Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(Guid.Parse).ToList();
        // Ids whose account is no longer found are left out of the page but stay in the list.
        if (path.Length == 1 && call.Request.Verb == "GET")
            return call.Page(isFriends ? "buddies" : "ignored", list.Select(Accounts.Find).OfType<Account>().ToList(),
                other => new { id = other.Number, login_name = other.Login });
        if (path.Length != 2 || ByNumber(path[1]) is not { } person || person == caller)
            return KitCall.NotFound;
        // Adding somebody who is listed, removing somebody who is not, and other verbs all fall to
        // false, and so to the 409 below.
        var isChanged = (call.Request.Verb, list.Contains(person.Id)) switch
        {
            ("POST", false) => isFriends ? server.Accounts.Friendships.Add(caller, person) : Ignore(caller, [.. list, person.Id]),
            ("DELETE", true) => isFriends ? server.Accounts.Friendships.Remove(caller, person.Id) : Ignore(caller, list.FindAll(id => id != person.Id)),
            _ => false,
        };
        return isChanged ? KitCall.Done : KitCall.Refuse(409, "unchanged", "The list is like that already, or full.");
    }

    bool Ignore(Account caller, List<Guid> people)
    {
        // Counts the list as it would be afterwards: the 500th person still fits, the 501st is
        // refused and nothing is written.
        if (people.Count > MostIgnored)
            return false;
        var profile = ProfileOf(caller);
        // Ids hold no spaces, so People can split the text again at them.
        profile["ignored"] = string.Join(' ', people);
        KeepProfile(caller, profile);
        return true;
    }

    /// <summary>
    /// Both lists have to be in the body, if only as empty arrays: a missing name, a value that is
    /// no array and broken JSON all end as an unreadable request. Entries that are no objects are
    /// dropped, since TryGetProperty would throw on them.
    /// </summary>
    static IEnumerable<JsonElement> Entries(ServerRequest request, string name)
    {
        try
        {
            return JsonDocument.Parse(request.Text).RootElement.GetProperty(name).EnumerateArray()
                .Where(entry => entry.ValueKind == JsonValueKind.Object).ToList();
        }
        catch (Exception e) when (e is JsonException or InvalidOperationException or KeyNotFoundException)
        {
            throw new UnreadableRequestException("The links cannot be read.", e);
        }
    }

    /// <summary>The members of the body as texts; "true" and "false" for flags.</summary>
    static Dictionary<string, string> Read(ServerRequest request) => request.Json<Dictionary<string, object?>>()
        .Where(entry => entry.Value != null).ToDictionary(entry => entry.Key, entry => TextOf(entry.Value));

    /// <summary>
    /// Convert would write a flag as "True", which the comparisons with "true" would miss. The
    /// invariant culture keeps numbers the same on each server.
    /// </summary>
    static string TextOf(object? value) => value is bool flag ? flag ? "true" : "false" : Convert.ToString(value, CultureInfo.InvariantCulture) ?? "";

    /// <summary>
    /// Gives a new dictionary each time, empty if nothing was stored. Changes to it are lost unless
    /// KeepProfile follows.
    /// </summary>
    Dictionary<string, string> ProfileOf(Account user) =>
        server.Documents.Read(Kind, user.Id.ToString()) is { } text ? JsonSerializer.Deserialize<Dictionary<string, string>>(text)! : [];
    /// <summary>
    /// Replaces the whole document: start from ProfileOf, or the other entries, the ignored people
    /// among them, are gone.
    /// </summary>
    void KeepProfile(Account user, Dictionary<string, string> profile) => server.Documents.Write(Kind, user.Id.ToString(), JsonSerializer.Serialize(profile));
}
