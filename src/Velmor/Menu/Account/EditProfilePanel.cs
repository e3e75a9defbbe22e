/*
 * Sends a new mail address together with the password, and opens the form for deleting the
 * account. SaveChanges checks the input and calls the login controller; failures come back through
 * the two events followed while the form is shown. Success is not handled here.
 */
using Multiplayer.AuthApi;

namespace Velmor.UI;

/// <summary>Gives the account another address, or leads to its end.</summary>
public sealed class EditProfilePanel : AccountPanel
{
    InputField changeEmailInputField = null!, enterPasswordInputField = null!;

    public static readonly Template<EditProfilePanel> Template = new(parent =>
    {
        var panel = Make<EditProfilePanel>(parent, "EditProfile", "Account/Profile");
        Form form = panel.Form;
        panel.changeEmailInputField = form.AddField("Email", "Account/NewEmail", AccountRules.LongestEmail, InputKind.Address);
        panel.enterPasswordInputField = form.AddField("Password", "Account/Password", AccountRules.LongestPassword, InputKind.Password);
        form.AddMore("Delete", "Account/DeleteAccount", panel.DeleteAccount);
        form.AddFoot("Common/Back", panel.Hide, "Account/Save", panel.SaveChanges);
        return panel;
    });

    protected override void FollowAnswers()
    {
        Follow<Action<FailureResponse>>(h => Account.OnEmailChangeFailure += h, h => Account.OnEmailChangeFailure -= h, ShowRefusal);
        Follow<Action<string>>(h => Account.OnEmailChangeError += h, h => Account.OnEmailChangeError -= h, ShowError);
    }

    public void SaveChanges()
    {
        // Spaces around the address are dropped, but those in a password stay, since they can
        // belong to it.
        string email = changeEmailInputField.Text.Trim(), password = enterPasswordInputField.Text;
        // Emptiness comes first, or an empty address would be reported as IncorrectEmail. With
        // "a@b" and "abcd" the first two rules hold and PasswordRequirements is shown.
        if (IsAccepted((email == "" || password == "", "EmptyEmail"),
            (!AccountRules.IsEmail(email), "IncorrectEmail"),
            (!AccountRules.IsPassword(password), "PasswordRequirements"))) Account.EmailChange(email, password);
    }

    void DeleteAccount()
    {
        PlayClick();
        // This form does not hide itself here; showing the next one is left to the menu.
        Forms.ShowDeleteAccountPanel();
    }
}
