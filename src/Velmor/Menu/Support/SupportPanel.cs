/*
 * Lets a player write to support with an address for the reply. SendSupportMessage checks the
 * fields and hands them to SendPlainMail, which adds details of device and player and passes all
 * to SupportController. The waiting panel is asked for once the message is handed over, and each
 * of the three possible answers asks to hide it. Only success raises OnSupportMailSent; a failure
 * is shown in the form.
 */
using Multiplayer.AuthApi;
using Velmor.Multiplayer;
using Velmor.Multiplayer.AuthApi;

namespace Velmor.UI;

/// <summary>A question to those who make the game. What is known of the device goes with it.</summary>
public sealed class SupportPanel : Component
{
    const string FillFields = "MainMenu/FillFields", IncorrectEmail = "MainMenu/IncorrectEmail";
    /// <summary>
    /// The minimum holds for the address too: "a@bc" has 4 characters and counts as a field not
    /// filled in.
    /// </summary>
    const int ShortestText = 5, LongestMessage = 4000;

    Form form = null!;
    AccountForms forms = null!;
    InputField emailInputField = null!, messageInputField = null!;

    /// <summary>The message is on its way, and its answer is there.</summary>
    public event Action? OnServerCallWaitPanel, OnServerCallWaitPanelHide;
    public event Action? OnSupportMailSent;

    /// <summary>
    /// The parent must lie within an AccountForms, because ExitWindow calls it without a check for
    /// null.
    /// </summary>
    public static readonly Template<SupportPanel> Template = new(parent =>
    {
        Form form = Skin.Form(parent, "Support", "Account/Support");
        var panel = form.Object.Add<SupportPanel>();
        (panel.form, panel.forms) = (form, parent.GetInParents<AccountForms>()!);
        panel.emailInputField = form.AddField("Email", "Account/ReplyTo", AccountRules.LongestEmail, InputKind.Address);
        panel.messageInputField = form.AddMessageField("Message", "Account/YourMessage", LongestMessage, height: 120);
        form.AddFoot("Common/Back", panel.ExitWindow, "MainMenu/Send", panel.SendSupportMessage);
        return panel;
    });

    /// <summary>
    /// Runs at each opening, so text is kept only as long as the panel stays active.
    /// </summary>
    protected override void OnEnabled() => form.Empty();

    public void SendSupportMessage()
    {
        string email = emailInputField.Text.Trim(), message = messageInputField.Text;
        // Length comes first, so that an empty address is reported as missing and not as
        // incorrect.
        if (message.Length < ShortestText || email.Length < ShortestText) ShowInfo(Texts.Get(FillFields));
        else if (!AccountRules.IsEmail(email)) ShowInfo(Texts.Get(IncorrectEmail));
        else if (!AuthRestAPI.IsSetUp) ShowInfo(Texts.Get("Account/NothingSent"));
        else
        {
            // Clears the complaint left by an earlier try.
            ShowInfo("");
            SendPlainMail(email, message);
            OnServerCallWaitPanel?.Invoke();
        }
    }

    /// <summary>
    /// The answers are success, a refusal with a reason for the player, and a failed call, which is
    /// told as a connection error.
    /// </summary>
    void SendPlainMail(string authorEmail, string messageBody) =>
        SupportController.Instance.SendSupportTicket(authorEmail, messageBody + GetInfo(), _ =>
        {
            OnServerCallWaitPanelHide?.Invoke();
            OnSupportMailSent?.Invoke();
        }, refused => OnNotSent(AccountPanel.ReasonOf(refused), $"{refused.Error}"), error => OnNotSent(LoginController.ConnectionError, error.Message));

    /// <summary>The form stays open, with all that was typed.</summary>
    void OnNotSent(string told, string reason)
    {
        // The player reads the translated text, while the technical reason goes only to the log.
        ShowInfo(told);
        Log.Error(reason);
        OnServerCallWaitPanelHide?.Invoke();
    }

    static string GetInfo()
    {
        // Joined to the message after the checks, so it counts neither towards the shortest nor
        // the longest text.
        string deviceInfo = $" {Device.Model}\n{Device.Name}\n{Device.Kind}\n{Device.OperatingSystem}\n";
        return $"Application Version :\n{Device.ProgramVersion}\nDevice info :\n{deviceInfo}\nPlayer name :\n{PlayerInfo.me.PlayerStats.Name}\n";
    }

    public void ShowInfo(string message) => form.Error = message;

    public void Hide() => Object.SetActive(false);

    void ExitWindow()
    {
        forms.OnSupportPanelExit();
        Hide();
    }
}
