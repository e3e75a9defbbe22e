using Multiplayer.AuthApi;
using Velmor.Multiplayer.AuthApi.Models;

namespace Velmor.UI;

/// <summary>The address of a new account already belongs to one of the older system. A mail reminds the player of its name.</summary>
public sealed class EmailInUsePanel : MailNotice
{
    public static readonly Template<EmailInUsePanel> Template = new(parent =>
        Make<EmailInUsePanel>(parent, "EmailInUse", "Account/EmailInUseTitle", "Account/EmailInUse", "Account/ToSignIn"));

    protected override void FollowAnswers()
    {
        Follow<Action<ResendLoginReminderEmailResponse>>(h => Account.OnResendEmailLoginReminderSuccess += h,
            h => Account.OnResendEmailLoginReminderSuccess -= h, OnSent);
        Follow<Action<FailureResponse>>(h => Account.OnResendEmailLoginReminderFailure += h, h => Account.OnResendEmailLoginReminderFailure -= h, ShowRefusal);
        Follow<Action<string>>(h => Account.OnResendEmailLoginReminderError += h, h => Account.OnResendEmailLoginReminderError -= h, ShowError);
    }

    protected override void ResendEmail() => Account.ResendEmailLoginReminder();
}
