namespace Velmor.UI;

/// <summary>Explains what became of the accounts of the older system.</summary>
public sealed class AccountMigrationInfoPopup : AccountNotice
{
    public static readonly Template<AccountMigrationInfoPopup> Template =
        Told<AccountMigrationInfoPopup>("TransferHelp", "Account/Transfer", "Account/TransferHelp", "Common/Ok", leadsToSupport: false);

    public void Show() => Object.SetActive(true);
}
