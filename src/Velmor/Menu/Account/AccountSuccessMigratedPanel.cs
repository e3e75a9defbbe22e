/*
 * Confirms a finished transfer; the inherited OnRead just hides it.
 */
namespace Velmor.UI;

public sealed class AccountSuccessMigratedPanel : AccountNotice
{
    public static readonly Template<AccountSuccessMigratedPanel> Template = Told<AccountSuccessMigratedPanel>("Transferred", "Account/Transfer", "Account/Transferred", "Common/Ok");
}
