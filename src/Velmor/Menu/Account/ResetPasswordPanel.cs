/*
 * Lets a player choose a new password for an account named by login or mail address. ResetPassword
 * checks the entries and passes them to Account.ResetPassword. A refusal comes back through the
 * event followed in FollowAnswers, while success is told from outside through
 * ResetPasswordSuccess.
 */
using Multiplayer.AuthApi;
using Velmor.Analytics;

namespace Velmor.UI;

/// <summary>Gives an account whose password was forgotten a new one.</summary>
public sealed class ResetPasswordPanel : AccountPanel
{
    InputField loginOrEmailInputField = null!, newPasswordInputField = null!, confirmPasswordInputField = null!;

    public static readonly Template<ResetPasswordPanel> Template = new(parent =>
    {
        var panel = Make<ResetPasswordPanel>(parent, "ResetPassword", "Account/NewPassword");
        Form form = panel.Form;
        form.AddText("Text", "Account/ResetInfo");
        // The field takes a name or a mail address, so its limit is the one for addresses.
        panel.loginOrEmailInputField = form.AddField("Login", "Account/NameOrEmail", AccountRules.LongestEmail);
        panel.newPasswordInputField = form.AddField("Password", "Account/NewPassword", AccountRules.LongestPassword, InputKind.Password);
        panel.confirmPasswordInputField = form.AddField("Repeat", "Account/RepeatPassword", AccountRules.LongestPassword, InputKind.Password);
        form.AddFoot("Common/Back", panel.ExitWindow, "Account/Change", panel.ResetPassword);
        return panel;
    });

    /// <summary>
    /// Follow takes the adding and the removing of the handler as a pair; both have to name the
    /// same event, or the panel would stay subscribed.
    /// </summary>
    protected override void FollowAnswers() =>
        Follow<Action<FailureResponse>>(h => Account.OnPasswordResetFailure += h, h => Account.OnPasswordResetFailure -= h, ShowRefusal);

    public void ResetPassword()
    {
        PlayClick();
        string who = loginOrEmailInputField.Text.Trim(), password = newPasswordInputField.Text, repeated = confirmPasswordInputField.Text;
        // "EmptyEmail" is the message for any of the three fields left empty, not just for the
        // address.
        if (!IsAccepted((who == "" || password == "" || repeated == "", "EmptyEmail"),
            (!AccountRules.IsPassword(password) || !AccountRules.IsPassword(repeated), "PasswordRequirements"),
            (password != repeated, "PasswordMatch"))) return;
        // Reached when all rules hold; the name has been trimmed, the password is passed as typed.
        Account.ResetPassword(who, password);
        AnalyticsEventData.lastNavigationAction = ScreenPreviousNavActions.click_reset_password_button;
    }

    void ExitWindow() => Forms.ResetPasswordMenu(false);

    public void ResetPasswordSuccess() => Hide();
}
