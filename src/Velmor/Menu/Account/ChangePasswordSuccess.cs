/*
 * Confirms the changed password; the inherited OnRead just hides it.
 */
namespace Velmor.UI;

public sealed class ChangePasswordSuccess : AccountNotice
{
    public static readonly Template<ChangePasswordSuccess> Template =
        Told<ChangePasswordSuccess>("PasswordChanged", "Account/ChangePassword", "Account/PasswordChanged", "Common/Ok");
}
