/*
 * Sends one request that adds and removes partner links of the signed-in user, and describes what
 * comes back when some of them fail. The constructor lays out both lists as parameters, and
 * Execute of the base class sends them. _ParseError reads an error reply into
 * ApiResponseLinkUnlinkMultipleError, whose add and remove arrays PartnerError can turn into lists
 * for callers. UserError is separate: it carries the problems found while a result was being
 * built.
 */
using PentrixNet.Utils;

namespace PentrixNet.Network.RestApi;

/// <summary>Links accounts at platforms to the signed-in user, and takes links away.</summary>
public sealed class LinkUnlinkMultipleEndpoint : Endpoint
{
    public LinkUnlinkMultipleEndpoint(PartnerAccount[]? add, PartnerAccount[]? remove, OAuthGate? oauthGate = null) : base(true, oauthGate)
    {
        // One non-empty array is enough. The pattern fails for null and for length 0 alike, so
        // only a call with nothing to do is refused.
        if (add is not { Length: > 0 } && remove is not { Length: > 0 }) throw new ArgumentException("'add' and 'remove' arrays cannot both be null or empty");
        DebugModuleName += ".User.LinkUnlinkMultiple";
        (_URL, _HttpMethod, _usePutAsPatch) = ("/main/v1/user/me/link", "PUT", true);
        // Both keys are present even when one side has no accounts; that side is then an empty
        // list. An added account has token and app id on top of the entries from Name, a removed
        // one has those entries alone. ToList runs the queries here, so replacing array elements
        // later does not reach the request.
        _Parameters = new()
        {
            ["add"] = (add ?? []).Select(account => new Dictionary<string, object?>(Name(account))
            {
                ["partner_extra[token]"] = account.Token,
                ["partner_extra[app_id]"] = account.App_Id,
            }).ToList(),
            ["remove"] = (remove ?? []).Select(Name).ToList(),
        };
    }

    static Dictionary<string, object?> Name(PartnerAccount account) => new() { ["partner"] = account.PartnerId, ["partner_user"] = account.PartnerUser };

    /// <summary>
    /// Reads the error body as the richer type, so that the details of each failed link are kept.
    /// </summary>
    protected override ApiResponseError? _ParseError() => Json.Read<ApiResponseLinkUnlinkMultipleError>(_HTTPResponse!.Text);
}

/// <summary>Says which of the links failed, and why.</summary>
public sealed class ApiResponseLinkUnlinkMultipleError : ApiResponseError
{
    public class RemoveDetails
    {
        public int partner;
        public string? partner_user, error_code, error_description;
    }

    /// <summary>
    /// Only a failed add can carry a conflict, so removals use the base class alone.
    /// </summary>
    public sealed class AddDetails : RemoveDetails
    {
        public Conflict? error_details;
    }

    /// <summary>The account that has this identity already.</summary>
    public sealed class Conflict
    {
        public int conflict_id;
        public string? conflict_login;
    }

    public sealed class Details
    {
        public AddDetails[]? add;
        public RemoveDetails[]? remove;
    }

    public Details? error_details;
}

/// <summary>One link that could not be made or taken away.</summary>
public sealed class PartnerError
{
    public sealed record AddDetails(string? ConflictLogin, int ConflictId);

    PartnerError(ApiResponseLinkUnlinkMultipleError.RemoveDetails entry) =>
        (Partner, ApiErrorCode, ApiErrorDescription) = (new(entry.partner, entry.partner_user), entry.error_code, entry.error_description);

    public PartnerAccount Partner { get; }
    /// <summary>One of <see cref="ApiErrorCodes"/>, or another.</summary>
    public string? ApiErrorCode { get; }
    public string? ApiErrorDescription { get; }
    public AddDetails? ExtraDetailsForAdd { get; private init; }

    /// <summary>
    /// Null details give null, and an empty array gives an empty list.
    /// </summary>
    public static List<PartnerError>? ExtractRemovePartnerError(ApiResponseLinkUnlinkMultipleError.RemoveDetails[]? details) =>
        details?.Select(entry => new PartnerError(entry)).ToList();

    /// <summary>
    /// The initializer runs after the shared constructor and adds the conflict; without
    /// error_details ExtraDetailsForAdd is null, as it is for removals.
    /// </summary>
    public static List<PartnerError>? ExtractAddPartnerError(ApiResponseLinkUnlinkMultipleError.AddDetails[]? details) =>
        details?.Select(entry => new PartnerError(entry)
        {
            ExtraDetailsForAdd = entry.error_details is { } conflict ? new(conflict.conflict_login, conflict.conflict_id) : null,
        }).ToList();
}

public static class ApiErrorCodes
{
    public const string API_ERR_EMAIL_CONFLICT = "API011", API_ERR_PARTNER_LINK_CONFLICT = "API012", API_ERR_LOGIN_CONFLICT = "API013";
}

/// <summary>The services sent details that do not make a user.</summary>
public sealed class UserError(Builder.BuilderErrors[] buildingErrors) : WebError("Error when building the result.", -1)
{
    public Builder.BuilderErrors[] BuildingErrors => buildingErrors;
}
