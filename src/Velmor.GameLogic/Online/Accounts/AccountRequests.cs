/*
 * Holds the requests about an account: registering, passwords, email addresses, deletion and
 * support. A constructor passes what is required through Needed, which throws InvalidDataException
 * on null; empty texts and wrong lengths pass. The setters do not check, so a member can become
 * null later and is then written as null.
 */
using Newtonsoft.Json;

namespace Velmor.Multiplayer.AuthApi.Models;

public sealed class RegisterRequest(string? login, string? password, string? email) : AccountRequest<RegisterRequest>
{
    /// <summary>
    /// Initializers run from top to bottom, so with several nulls the first is reported: "Login is
    /// a required property for RegisterRequest and cannot be null". The name comes from the
    /// constructor parameter, and renaming that changes the message.
    /// </summary>
    public string? Login { get; set; } = Needed(login);
    public string? Password { get; set; } = Needed(password);
    public string? Email { get; set; } = Needed(email);
}

public sealed class ResetPasswordRequest(string? loginOrEmail, string? newPassword) : AccountRequest<ResetPasswordRequest>
{
    public string? LoginOrEmail { get; set; } = Needed(loginOrEmail);
    public string? NewPassword { get; set; } = Needed(newPassword);
}

public sealed class ChangePasswordRequest(string? oldPassword, string? newPassword) : AccountRequest<ChangePasswordRequest>
{
    public string? OldPassword { get; set; } = Needed(oldPassword);
    public string? NewPassword { get; set; } = Needed(newPassword);
}

public sealed class ChangeEmailRequest(string? newEmail, string? password) : AccountRequest<ChangeEmailRequest>
{
    public string? NewEmail { get; set; } = Needed(newEmail);
    public string? Password { get; set; } = Needed(password);
}

public sealed class DeleteAccountRequest(string? password) : AccountRequest<DeleteAccountRequest>
{
    public string? Password { get; set; } = Needed(password);
}

public sealed class ResendActivationEmailRequest(string? login) : AccountRequest<ResendActivationEmailRequest>
{
    public string? Login { get; set; } = Needed(login);
}

public sealed class ResendLoginReminderEmailRequest(string? email) : AccountRequest<ResendLoginReminderEmailRequest>
{
    public string? Email { get; set; } = Needed(email);
}

public sealed class ResendPasswordResetEmailRequest(string? loginOrEmail) : AccountRequest<ResendPasswordResetEmailRequest>
{
    public string? LoginOrEmail { get; set; } = Needed(loginOrEmail);
}

/// <summary>
/// Has no members and is written as {}.
/// </summary>
public sealed class ResendEmailChangeEmailRequest : AccountRequest<ResendEmailChangeEmailRequest>;

public sealed class SendSupportTicketRequest(string? authorEmail, string? messageBody) : AccountRequest<SendSupportTicketRequest>
{
    /// <summary>
    /// Fixes the name in small letters, where the resolver would write "authorEmail". Neither
    /// member goes through Needed, so null is accepted here.
    /// </summary>
    [JsonProperty("authoremail")]
    public string? AuthorEmail { get; set; } = authorEmail;

    [JsonProperty("messagebody")]
    public string? MessageBody { get; set; } = messageBody;
}
