using Velmor.Multiplayer;

namespace Velmor.UI;

/// <summary>Name and password lead to the lobby, or to the settings of the account.</summary>
public sealed partial class LoginPanel : AccountPanel
{
    public const string PLAYER_NAME_KEY = "PlayerName";

    InputField playerName = null!, password = null!;
    Label server = null!;
    Button[] buttons = [];

    /// <summary>Leads to an explanation for players of the older system.</summary>
    public void Explain(AccountMigrationInfoPopup infoPopup) => TransferAccountInfoElement.Make(Form, infoPopup);

    public string Name => playerName.Text.Trim();
    public string Password => password.Text;

    /// <summary>Whom the device can sign in by itself; empty for nobody.</summary>
    public string KnownPlayer
    {
        get;
        set
        {
            field = value;
            if (value != "") playerName.Text = value;
            password.Placeholder.Term = value != "" ? "Account/NoPasswordNeeded" : "Account/Password";
        }
    } = "";

    /// <summary>Somebody else who types his name needs his password.</summary>
    public bool NeedsNoPassword => KnownPlayer != "" && (Name, Password) == (KnownPlayer, "");

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Prepare();
    }

    /// <summary>Ready for another attempt, with the name of the last one.</summary>
    public void Prepare()
    {
        (playerName.Text, password.Text, Form.Error) = (Prefs.GetText(PLAYER_NAME_KEY), "", "");
        KnownPlayer = "";
        server.Write(static () => string.Format(Texts.Get("Account/ServerIs"), ServerEndpoints.Server?.Place));
        SetButtonsUsable(true);
        if (PlatformManager.IsStandalone && playerName.Text != "") password.Activate();
    }

    /// <summary>Nobody signs in twice at the same time.</summary>
    public void SetButtonsUsable(bool usable)
    {
        foreach (Button button in buttons) button.Interactable = usable;
    }
}
