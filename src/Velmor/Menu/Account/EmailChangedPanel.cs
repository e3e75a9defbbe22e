/*
 * Tells that the new address must be confirmed by mail. The inherited Resend clears the error line
 * and calls ResendEmail, whose three possible answers are followed while the notice is shown.
 */
using Multiplayer.AuthApi;
using Velmor.Multiplayer.AuthApi.Models;

namespace Velmor.UI;

/// <summary>The new address counts as soon as the link in the mail has been opened.</summary>
public sealed class EmailChangedPanel : MailNotice
{
    public static readonly Template<EmailChangedPanel> Template = new(parent =>
        Make<EmailChangedPanel>(parent, "EmailChanged", "Account/ConfirmTitle", "Account/EmailChanged", "Common/Ok"));

    protected override void FollowAnswers()
    {
        // OnSent only writes to the log, so a successful resend leaves the form as it was.
        Follow<Action<ResendEmailChangeEmailResponse>>(h => Account.OnResendEmailChangeSuccess += h, h => Account.OnResendEmailChangeSuccess -= h, OnSent);
        Follow<Action<FailureResponse>>(h => Account.OnResendEmailChangeFailure += h, h => Account.OnResendEmailChangeFailure -= h, ShowRefusal);
        Follow<Action<string>>(h => Account.OnResendEmailChangeError += h, h => Account.OnResendEmailChangeError -= h, ShowError);
    }

    protected override void ResendEmail() => Account.ResendEmailChangeEmail();

    /// <summary>
    /// Replaces the inherited way out, which would also open the multiplayer menu.
    /// </summary>
    protected override void ExitWindow() => Hide();
}
