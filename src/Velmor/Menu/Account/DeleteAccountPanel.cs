/*
 * Takes the password and asks the login controller to delete the account. Both ways of failing are
 * followed while the form is shown and end in its error line. Nothing here reacts to success.
 */
using Multiplayer.AuthApi;

namespace Velmor.UI;

/// <summary>Asks for the password before the account is gone for good.</summary>
public sealed class DeleteAccountPanel : AccountPanel
{
    InputField passwordInputField = null!;

    public static readonly Template<DeleteAccountPanel> Template = new(parent =>
    {
        var panel = Make<DeleteAccountPanel>(parent, "DeleteAccount", "Account/DeleteAccount");
        Form form = panel.Form;
        form.AddText("Text", "Account/DeleteInfo");
        panel.passwordInputField = form.AddField("Password", "Account/Password", AccountRules.LongestPassword, InputKind.Password);
        form.AddFoot("Lobby/Cancel", panel.Hide, "Account/Delete", panel.DeleteAccount);
        return panel;
    });

    protected override void FollowAnswers()
    {
        // A refusal goes through ReasonOf, which falls back to the generic text when no reason is
        // given; the plain error below is shown as it arrives.
        Follow<Action<FailureResponse>>(h => Account.OnDeleteAccountFailure += h, h => Account.OnDeleteAccountFailure -= h, ShowRefusal);
        Follow<Action<string>>(h => Account.OnDeleteAccountError += h, h => Account.OnDeleteAccountError -= h, ShowError);
    }

    public void DeleteAccount()
    {
        string password = passwordInputField.Text;
        // Only the length is checked here: "abcd" stays on the form, "abcde" is sent.
        if (!AccountRules.IsPassword(password)) ShowError(Texts.Get("MainMenu/PasswordRequirements"));
        else Account.DeleteAccount(password);
    }
}
