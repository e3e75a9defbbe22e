namespace Velmor.UI;

/// <summary>Name and password lead to the lobby, or to the settings of the account.</summary>
public sealed class LoginPanel : AccountPanel
{
    public const string PLAYER_NAME_KEY = "PlayerName";

    InputField playerName = null!, password = null!;
    Button[] buttons = [];

    public static readonly Template<LoginPanel> Template = new(parent =>
    {
        var panel = Make<LoginPanel>(parent, "Login", "Account/SignIn");
        (Form form, AccountForms forms) = (panel.Form, panel.Forms);
        panel.playerName = form.AddField("Name", "Account/Name", AccountRules.LongestLogin);
        panel.password = form.AddField("Password", "Account/Password", AccountRules.LongestPassword, InputKind.Password);
        Button newAccount = form.AddMore("NewAccount", "Account/NewAccount", () => forms.OnRegisterMenuStateButtonClicked(true));
        Button reset = form.AddMore("ResetPassword", "Account/ForgotPassword", () => forms.ResetPasswordMenu(true));
        form.AddFoot("Common/Back", forms.OnLoginPanelBackClicked, "Account/SignIn", forms.OnPlayOnlineClick);
        panel.buttons = [newAccount, reset, form.BackButton, form.MainButton];
        return panel;
    });

    /// <summary>Leads to an explanation for players of the older system.</summary>
    public void Explain(AccountMigrationInfoPopup infoPopup) => TransferAccountInfoElement.Make(Form, infoPopup);

    public string Name => playerName.Text.Trim();
    public string Password => password.Text;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Prepare();
    }

    /// <summary>Ready for another attempt, with the name of the last one.</summary>
    public void Prepare()
    {
        (playerName.Text, password.Text, Form.Error) = (Prefs.GetText(PLAYER_NAME_KEY), "", "");
        SetButtonsUsable(true);
    }

    /// <summary>Nobody signs in twice at the same time.</summary>
    public void SetButtonsUsable(bool usable)
    {
        foreach (Button button in buttons) button.Interactable = usable;
    }
}
