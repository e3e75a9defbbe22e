namespace Velmor.UI;

/// <summary>This device's account at the store belongs to another account of the game.</summary>
public sealed class AccountAlreadyLinkedPanel : AccountNotice
{
    public static readonly Template<AccountAlreadyLinkedPanel> Template =
        Told<AccountAlreadyLinkedPanel>("AlreadyLinked", "MainMenu/Account", "Account/AlreadyLinked", "Common/Ok");
}
