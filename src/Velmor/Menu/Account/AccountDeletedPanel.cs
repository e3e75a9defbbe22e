namespace Velmor.UI;

/// <summary>The form for signing in lies behind it.</summary>
public sealed class AccountDeletedPanel : AccountNotice
{
    public static readonly Template<AccountDeletedPanel> Template =
        Told<AccountDeletedPanel>("AccountDeleted", "Account/DeleteAccount", "Account/Deleted", "Account/ToSignIn");
}
