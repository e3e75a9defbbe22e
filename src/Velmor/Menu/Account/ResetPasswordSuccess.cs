/*
 * Tells that the mail for a password reset is on its way and offers to send it again. ResendEmail
 * starts the request, and its three possible outcomes come back through the events followed here.
 */
using Multiplayer.AuthApi;
using Velmor.Multiplayer.AuthApi.Models;

namespace Velmor.UI;

/// <summary>The new password counts as soon as the link in the mail has been opened.</summary>
public sealed class ResetPasswordSuccess : MailNotice
{
    public static readonly Template<ResetPasswordSuccess> Template = new(parent =>
        Make<ResetPasswordSuccess>(parent, "ResetDone", "Account/ConfirmTitle", "Account/ResetDone", "Account/ToSignIn"));

    protected override void FollowAnswers()
    {
        // Sent, refused and failed are separate events; the last carries a plain string, so it
        // needs ShowError instead of ShowRefusal.
        Follow<Action<ResendPasswordResetEmailResponse>>(h => Account.OnResendEmailResetPasswordSuccess += h,
            h => Account.OnResendEmailResetPasswordSuccess -= h, OnSent);
        Follow<Action<FailureResponse>>(h => Account.OnResendEmailResetPasswordFailure += h, h => Account.OnResendEmailResetPasswordFailure -= h, ShowRefusal);
        Follow<Action<string>>(h => Account.OnResendEmailResetPasswordError += h, h => Account.OnResendEmailResetPasswordError -= h, ShowError);
    }

    protected override void ResendEmail() => Account.ResendEmailResetPassword();

    protected override void ExitWindow()
    {
        // The notice goes first, then Forms decides what is seen next.
        Hide();
        Forms.OnResetPasswordSuccessBackClicked();
    }
}
