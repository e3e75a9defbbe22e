/*
 * Holds the answers of the account service, each adding its own members to the Result it inherits,
 * which is written first. Constructor arguments fill a reply made in code; AccountJson.Read skips
 * the constructors, starts from a zeroed object and sets what the JSON holds. A member that is
 * missing there ends as null, or as the zero value of its enumeration.
 */
namespace Velmor.Multiplayer.AuthApi.Models;

public sealed class RegisterResponse(Result result = default, string? activationToken = null) : AccountReply(result)
{
    /// <summary>
    /// Null is written as "activationToken": null, not left out.
    /// </summary>
    public string? ActivationToken { get; set; } = activationToken;
}

public sealed class ResetPasswordResponse(Result result = default, string? token = null) : AccountReply(result)
{
    public string? Token { get; set; } = token;
}

public sealed class ResendLoginReminderEmailResponse(Result result = default, string? login = null) : AccountReply(result)
{
    public string? Login { get; set; } = login;
}

public sealed class ResendEmailChangeEmailResponse(Result result = default, string? token = null) : AccountReply(result)
{
    public string? Token { get; set; } = token;
}

public sealed class ChangeEmailResponse(Result result = default, string? token = null) : AccountReply(result)
{
    public string? Token { get; set; } = token;
}

public sealed class ResendPasswordResetEmailResponse(Result result = default, string? token = null) : AccountReply(result)
{
    public string? Token { get; set; } = token;
}

public sealed class ResendActivationEmailResponse(Result result = default, string? token = null) : AccountReply(result)
{
    public string? Token { get; set; } = token;
}

/// <summary>
/// Replies without members of their own carry the result alone: made without arguments, one is
/// written as {"result":"Success"}, because Success is the zero value.
/// </summary>
public sealed class ChangePasswordResponse(Result result = default) : AccountReply(result);
public sealed class DeleteAccountResponse(Result result = default) : AccountReply(result);
public sealed class LinkAccountResponse(Result result = default) : AccountReply(result);
public sealed class UnlinkAccountResponse(Result result = default) : AccountReply(result);
public sealed class SendSupportTicketResponse(Result result = default) : AccountReply(result);
public sealed class LogoutResponse(Result result = default) : AccountReply(result);

/// <summary>A request is refused: status 400.</summary>
public sealed class ErrorResponse(Result result = default, Error error = default, List<string>? validationErrors = null) : AccountReply(result)
{
    /// <summary>
    /// A code that this enumeration does not know is read as UnspecifiedError, while a missing one
    /// stays None, so the two can be told apart.
    /// </summary>
    public Error Error { get; set; } = error;

    /// <summary>Message keys of <see cref="Constants.Validation"/>.</summary>
    public List<string>? ValidationErrors { get; set; } = validationErrors;
}

/// <summary>Status 401: nobody is signed in with this token.</summary>
public sealed class UnauthorizedResponse(Result result = default) : AccountReply(result);

/// <summary>Status 500.</summary>
public sealed class ServerErrorResponse(Result result = default) : AccountReply(result);
