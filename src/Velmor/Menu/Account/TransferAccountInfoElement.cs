namespace Velmor.UI;

/// <summary>Leads to what players of the older system have to know.</summary>
public sealed class TransferAccountInfoElement : Component
{
    public static TransferAccountInfoElement Make(Form form, AccountMigrationInfoPopup infoPopup)
    {
        Button moreInfoButton = form.AddMore("OldAccount", "Account/OldAccount", infoPopup.Show);
        return moreInfoButton.Object.Add<TransferAccountInfoElement>();
    }
}
