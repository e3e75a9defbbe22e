namespace Velmor.Multiplayer.AuthApi.Models;

/// <summary>What the account service answers when it has done what it was asked for.</summary>
public abstract class AccountReply
{
    public Result Result { get; set; }
}

public sealed class RegisterResponse : AccountReply;
public sealed class ResendActivationEmailResponse : AccountReply;
public sealed class ResendLoginReminderEmailResponse : AccountReply;
public sealed class ResetPasswordResponse : AccountReply;
public sealed class ResendPasswordResetEmailResponse : AccountReply;
public sealed class ChangePasswordResponse : AccountReply;
public sealed class ChangeEmailResponse : AccountReply;
public sealed class ResendEmailChangeEmailResponse : AccountReply;
public sealed class DeleteAccountResponse : AccountReply;
public sealed class SendSupportTicketResponse : AccountReply;
