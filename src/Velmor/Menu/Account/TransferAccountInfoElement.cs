namespace Velmor.UI;

/// <summary>Leads to what players of the older system have to know.</summary>
public sealed class TransferAccountInfoElement : Component
{
    public static TransferAccountInfoElement Make(SceneObject parent, AccountMigrationInfoPopup infoPopup)
    {
        Button moreInfoButton = Skin.Button(parent, "OldAccount", "Account/OldAccount", ButtonKind.Small);
        moreInfoButton.Click.Bind(infoPopup.Show);
        return moreInfoButton.Object.Add<TransferAccountInfoElement>();
    }
}
