/*
 * Defines the notice that confirms a sent support message, with an Ok button.
 */
namespace Velmor.UI;

public sealed class SupportMessageSent : AccountNotice
{
    public static readonly Template<SupportMessageSent> Template =
        Told<SupportMessageSent>("SupportSent", "Account/Support", "Account/SupportSent", "Common/Ok", leadsToSupport: false);
}
