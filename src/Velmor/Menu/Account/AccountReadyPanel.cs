namespace Velmor.UI;

/// <summary>The new account needs no mail to confirm it.</summary>
public sealed class AccountReadyPanel : AccountNotice
{
    public static readonly Template<AccountReadyPanel> Template = Told<AccountReadyPanel>("AccountReady", "Account/NewAccount", "Account/Ready", "Account/ToSignIn", leadsToSupport: false);

    protected override void OnRead()
    {
        Hide();
        Forms.ShowDefaultMultiplayerMenu();
    }
}
