/*
 * Changes the password of the signed-in account from the old one and a new one typed twice.
 * ChangePassword checks the lengths and the repetition before it calls the login controller. A
 * refusal comes back through the event followed in FollowAnswers, while ChangePasswordSuccess
 * closes the form.
 */
using Multiplayer.AuthApi;

namespace Velmor.UI;

/// <summary>Gives the account another password.</summary>
public sealed class ChangePasswordPanel : AccountPanel
{
    InputField oldPasswordInputField = null!, newPasswordInputField = null!, confirmPasswordInputField = null!;

    public static readonly Template<ChangePasswordPanel> Template = new(parent =>
    {
        var panel = Make<ChangePasswordPanel>(parent, "ChangePassword", "Account/ChangePassword");
        Form form = panel.Form;
        panel.oldPasswordInputField = form.AddField("OldPassword", "Account/OldPassword", AccountRules.LongestPassword, InputKind.Password);
        panel.newPasswordInputField = form.AddField("Password", "Account/NewPassword", AccountRules.LongestPassword, InputKind.Password);
        panel.confirmPasswordInputField = form.AddField("Repeat", "Account/RepeatPassword", AccountRules.LongestPassword, InputKind.Password);
        form.AddFoot("Common/Back", panel.Hide, "Account/Change", panel.ChangePassword);
        return panel;
    });

    /// <summary>
    /// Takes both adding and removing, so that the base class can drop the handler when the form is
    /// hidden; a refusal arriving later is not written here.
    /// </summary>
    protected override void FollowAnswers() =>
        Follow<Action<FailureResponse>>(h => Account.OnPasswordChangeFailure += h, h => Account.OnPasswordChangeFailure -= h, ShowRefusal);

    public void ChangePassword()
    {
        string old = oldPasswordInputField.Text, password = newPasswordInputField.Text, repeated = confirmPasswordInputField.Text;
        // An empty field has length 0 and so fails the first rule. "abcde" against "abcdf" passes
        // it and stops at PasswordMatch.
        if (IsAccepted((!AccountRules.IsPassword(old) || !AccountRules.IsPassword(password) || !AccountRules.IsPassword(repeated), "PasswordRequirements"),
            (password != repeated, "PasswordMatch"))) Account.ChangePassword(old, password);
    }

    public void ChangePasswordSuccess() => Hide();
}
