using Multiplayer.AuthApi;
using Velmor.Multiplayer.AuthApi.Models;

namespace Velmor.UI;

/// <summary>The account is there, but must be confirmed by the link in a mail. Each way that leads here has one with its own text.</summary>
public sealed class AccountCreatedSuccess : MailNotice
{
    public static AccountCreatedSuccess Make(SceneObject parent, string name, string textTerm) =>
        new Template<AccountCreatedSuccess>(place => Make<AccountCreatedSuccess>(place, name, "Account/ConfirmTitle", textTerm, "Account/ToSignIn"))
            .Make(parent, active: false);

    protected override void FollowAnswers()
    {
        Follow<Action<ResendActivationEmailResponse>>(h => Account.OnResendEmailRegisterAccountSuccess += h,
            h => Account.OnResendEmailRegisterAccountSuccess -= h, OnSent);
        Follow<Action<FailureResponse>>(h => Account.OnResendEmailRegisterAccountFailure += h,
            h => Account.OnResendEmailRegisterAccountFailure -= h, ShowRefusal);
        Follow<Action<string>>(h => Account.OnResendEmailRegisterAccountError += h, h => Account.OnResendEmailRegisterAccountError -= h, ShowError);
    }

    protected override void ResendEmail() => Account.ResendActivationEmail();
}
