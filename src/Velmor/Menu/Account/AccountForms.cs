/*
 * Builds the account and support panels as hidden children of one group and keeps them in fields,
 * through which the other methods switch them on and off. Make is the way in: it adds the
 * component, stores the menu and the options, and lets AddAll create the panels. From then on
 * LoginMenuParent tells where signing in began and so where it leads. Leave closes everything and
 * resets that state for the next visit.
 */
namespace Velmor.UI;

/// <summary>All forms about account and support, and the ways from one to the next. Each is a child with a name of its own.</summary>
public sealed partial class AccountForms : Component
{
    MainMenu menu = null!;
    OptionsManager optionsMenu = null!;
    LoginPanel multiplayerMenu = null!;
    LoginAccounts loginSettings = null!;
    RegisterPanel registerPanel = null!;
    EmailInUsePanel emailInUsePanel = null!;
    ResetPasswordPanel resetPasswordPanel = null!;
    ResetPasswordSuccess resetPasswordSuccess = null!;
    EditProfilePanel editProfilePanel = null!;
    EmailChangedPanel emailChangedPanel = null!;
    ChangePasswordPanel changePasswordPanel = null!;
    ChangePasswordSuccess changePasswordSuccessPanel = null!;
    DeleteAccountPanel deleteAccountPanel = null!;
    AccountDeletedPanel accountDeletedPanel = null!;
    AccountMigrationPanel migrationPanel = null!;
    /// <summary>
    /// Three notices of one type that differ in object name and text: after registering, when a
    /// sign-in needs activation, and after a migration.
    /// </summary>
    AccountCreatedSuccess accountCreatedSuccess = null!, inactiveAccountPanel = null!, migrationSuccessPanel = null!;
    AccountAlreadyLinkedPanel accountAlreadyLinked = null!;
    ServerPanel serverPanel = null!;
    SupportPanel supportPanel = null!;
    SupportMessageSent supportMessageSent = null!;

    /// <summary>All of them hidden. A later one covers those before it.</summary>
    public static AccountForms Make(SceneObject canvas, MainMenu menu, OptionsManager optionsMenu)
    {
        SceneObject group = Skin.Group(canvas, "Forms");
        var forms = group.Add<AccountForms>();
        (forms.menu, forms.optionsMenu) = (menu, optionsMenu);
        forms.AddAll(group);
        return forms;
    }

    /// <summary>
    /// The order of these lines is the order of covering. Notices therefore follow the forms they
    /// appear over, and the support form stands near the end because it opens over whatever is
    /// shown. A new panel belongs after all those it must cover.
    /// </summary>
    void AddAll(SceneObject forms)
    {
        multiplayerMenu = LoginPanel.Template.Make(forms, active: false);
        loginSettings = LoginAccounts.Template.Make(forms, active: false);
        registerPanel = RegisterPanel.Template.Make(forms, active: false);
        resetPasswordPanel = ResetPasswordPanel.Template.Make(forms, active: false);
        editProfilePanel = EditProfilePanel.Template.Make(forms, active: false);
        changePasswordPanel = ChangePasswordPanel.Template.Make(forms, active: false);
        deleteAccountPanel = DeleteAccountPanel.Template.Make(forms, active: false);
        migrationPanel = AccountMigrationPanel.Template.Make(forms, active: false);
        accountCreatedSuccess = AccountCreatedSuccess.Make(forms, "AccountCreated", "Account/Created");
        inactiveAccountPanel = AccountCreatedSuccess.Make(forms, "AccountInactive", "Account/Inactive");
        migrationSuccessPanel = AccountCreatedSuccess.Make(forms, "AccountTransferred", "Account/Transferred");
        emailInUsePanel = EmailInUsePanel.Template.Make(forms, active: false);
        resetPasswordSuccess = ResetPasswordSuccess.Template.Make(forms, active: false);
        emailChangedPanel = EmailChangedPanel.Template.Make(forms, active: false);
        changePasswordSuccessPanel = ChangePasswordSuccess.Template.Make(forms, active: false);
        accountDeletedPanel = AccountDeletedPanel.Template.Make(forms, active: false);
        accountAlreadyLinked = AccountAlreadyLinkedPanel.Template.Make(forms, active: false);
        // The popup has no field here, as only the login form needs it. It is still a child of the
        // group, so Leave hides it too.
        multiplayerMenu.Explain(AccountMigrationInfoPopup.Template.Make(forms, active: false));
        serverPanel = ServerPanel.Template.Make(forms, active: false);
        supportPanel = SupportPanel.Template.Make(forms, active: false);
        supportMessageSent = SupportMessageSent.Template.Make(forms, active: false);
    }

    /// <summary>The player is back at the first screen, wherever he was.</summary>
    public void Leave()
    {
        // Goes through the children and not the fields, so a panel added later is closed without a
        // change here.
        foreach (Transform form in Transform.Children) form.Object.SetActive(false);
        // Login refusals and errors that arrive from now on find no parent and open nothing.
        LoginMenuParent = null;
        // Lets the next way to the lobby try the automatic sign-in again, even if the player had
        // logged out before.
        Account.IsPlayerLoggedOut = false;
    }
}
