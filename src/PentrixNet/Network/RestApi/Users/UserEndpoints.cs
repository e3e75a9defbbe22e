using System.Globalization;

namespace PentrixNet.Network.RestApi;

/// <summary>What a user's details may hold besides.</summary>
[Flags]
public enum Extras { None = 0, Boardgames = 1, Onlinegames = 2, Features = 4, Partners = 8 }

static class ExtrasText
{
    /// <summary>The words of the flags that are set, in the order of the flags given.</summary>
    internal static string Of(Extras extras, params Extras[] order) =>
        string.Join(",", order.Where(extra => extras.HasFlag(extra)).Select(extra => extra.ToString().ToLowerInvariant()));
}

public sealed class GetUserDetailsEndpoint : Endpoint<User>
{
    sealed class Reply
    {
        public Data? data;
        public sealed class Data { public ApiUser? user; }
    }

    /// <summary>Of anybody.</summary>
    public GetUserDetailsEndpoint(int userId, Extras extras = Extras.None, OAuthGate? oauthGate = null)
        : this(false, userId.ToString(CultureInfo.InvariantCulture), extras, oauthGate) { }
    /// <summary>Of the signed-in user.</summary>
    public GetUserDetailsEndpoint(Extras extras = Extras.None, OAuthGate? oauthGate = null) : this(true, "me", extras, oauthGate) { }

    GetUserDetailsEndpoint(bool isPrivate, string who, Extras extras, OAuthGate? oauthGate) : base(isPrivate, oauthGate)
    {
        DebugModuleName += ".User";
        _URL = "/main/v1/user/" + who;
        if (extras != Extras.None) _URL += "?extras=" + ExtrasText.Of(extras, Extras.Partners, Extras.Boardgames, Extras.Onlinegames, Extras.Features);
    }

    protected override void ProcessResponse(Action<User?, WebError?>? onCompletion) =>
        Complete<Reply>(onCompletion, reply => reply.data?.user is { } user ? new User.Builder(user).Build(mustValidate: false).Value : null);
}

public sealed class UpdateUserDetailsEndpoint : Endpoint
{
    public UpdateUserDetailsEndpoint(User userDetails, OAuthGate? oauthGate = null) : base(true, oauthGate)
    {
        if (userDetails == null) throw new ArgumentException("'userDetails' parameter cannot be null.");
        DebugModuleName += ".User";
        (_URL, _HttpMethod, _Parameters) = ("/main/v1/user/me", "PUT", []);
        Add("login_name", userDetails.LoginName);
        Add("name", userDetails.Name);
        Add("gender", userDetails.Gender?.ToString());
        Add("birthday", userDetails.Birthday?.ToString("yyyy-MM-dd", CultureInfo.InvariantCulture));
        Add("zipcode", userDetails.Zipcode);
        Add("country", userDetails.Country);
        Add("language", userDetails.Language?.ToString());
        Add("time_zone", userDetails.TimeZone);
        Add("avatar", userDetails.Avatar);
        Add("coppa", userDetails.Coppa);
        Add("newsletter", userDetails.Newsletter);
    }

    void Add(string name, object? value)
    {
        if (value != null) _Parameters![name] = value;
    }
}

public class EmailAndNewsletterEndpoint : Endpoint
{
    public EmailAndNewsletterEndpoint(string? email, bool? receiveNewsletter, OAuthGate? oauthGate = null) : base(true, oauthGate)
    {
        DebugModuleName += ".User.Mail";
        (_URL, _HttpMethod, _Parameters) = ("/main/v1/user/me/email", "PUT", []);
        if (email != null) _Parameters["email"] = email;
        if (receiveNewsletter != null) _Parameters["newsletter"] = receiveNewsletter;
    }

    private protected static string Needed(string email) => email ?? throw new ArgumentException("\"email\" parameter cannot be null");
}

public sealed class UpdateEmailEndpoint(string email, OAuthGate? oauthGate = null) : EmailAndNewsletterEndpoint(Needed(email), null, oauthGate);
public sealed class UpdateNewsletterEndpoint(bool receiveNewsletter, OAuthGate? oauthGate = null)
    : EmailAndNewsletterEndpoint(null, receiveNewsletter, oauthGate);
public sealed class UpdateEmailAndNewsletterEndpoint(string email, bool receiveNewsletter, OAuthGate? oauthGate = null)
    : EmailAndNewsletterEndpoint(Needed(email), receiveNewsletter, oauthGate);

/// <summary>Lets the services mail the user a way to a new password.</summary>
public sealed class ResetPasswordEndpoint : Endpoint
{
    public ResetPasswordEndpoint(int userId, OAuthGate? oauthGate = null) : this(false, userId.ToString(CultureInfo.InvariantCulture), oauthGate) { }
    public ResetPasswordEndpoint(OAuthGate? oauthGate = null) : this(true, "me", oauthGate) { }

    ResetPasswordEndpoint(bool isPrivate, string who, OAuthGate? oauthGate) : base(isPrivate, oauthGate)
    {
        DebugModuleName += ".User.ResetPassword";
        (_URL, _HttpMethod, _Parameters) = ($"/main/v1/user/{who}/password", "DELETE", []);
    }
}

public sealed class ApiSignUpResponse
{
    public sealed class Data
    {
        public int user_id;
        public string? login_name;
    }

    public bool error;
    public int status;
    public Data? data;
}

public sealed class UserSignUpEndpoint : Endpoint<ApiSignUpResponse>
{
    public UserSignUpEndpoint(string? loginName, string password, string email, bool subscribeNewsletter, OAuthGate? oauthGate = null) : base(false, oauthGate)
    {
        if (string.IsNullOrEmpty(email)) throw new ArgumentException("'email' must not be null or empty");
        if (string.IsNullOrEmpty(password)) throw new ArgumentException("'password' must not be null or empty");
        DebugModuleName += ".User.SignUp";
        (_URL, _HttpMethod) = ("/main/v2/user", "POST");
        _Parameters = new() { ["password"] = password, ["email"] = email, ["newsletter"] = subscribeNewsletter };
        if (!string.IsNullOrEmpty(loginName)) _Parameters["login_name"] = loginName;
    }

    protected override void ProcessResponse(Action<ApiSignUpResponse?, WebError?>? onCompletion) =>
        Complete<ApiSignUpResponse>(onCompletion, reply => reply.data != null ? reply : null);
}

public sealed class OnlineFeatureAddRemoveMultipleEndpoint : Endpoint
{
    public OnlineFeatureAddRemoveMultipleEndpoint(int userId, string[]? featuresToAdd, string[]? featuresToRemove, OAuthGate? oauthGate = null)
        : this(false, userId.ToString(CultureInfo.InvariantCulture), featuresToAdd, featuresToRemove, oauthGate) { }

    public OnlineFeatureAddRemoveMultipleEndpoint(string[]? featuresToAdd, string[]? featuresToRemove, OAuthGate? oauthGate = null)
        : this(true, "me", featuresToAdd, featuresToRemove, oauthGate) { }

    OnlineFeatureAddRemoveMultipleEndpoint(bool isPrivate, string who, string[]? add, string[]? remove, OAuthGate? oauthGate) : base(isPrivate, oauthGate)
    {
        if (add is not { Length: > 0 } && remove is not { Length: > 0 })
            throw new ArgumentException("'featuresToAdd' and 'featuresToRemove' arguments are both optional, but both cannot be omitted");
        DebugModuleName += ".User.OnlineFeatures";
        (_URL, _HttpMethod, _Parameters) = ($"/main/v1/user/{who}/features", "PATCH", []);
        if (add is { Length: > 0 }) _Parameters["add"] = add;
        if (remove is { Length: > 0 }) _Parameters["remove"] = remove;
    }
}
