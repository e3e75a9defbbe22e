using PentrixNet.Foundation;
using PentrixNet.Network.RestApi;
using PentrixNet.Utils;
using Velmor;
using static PentrixNet.UserInterface.KitLook;
using ButtonStyle = PentrixNet.UserInterface.AlertController.ButtonStyle;

namespace PentrixNet.UserInterface.SSO;

/// <summary>Asks a signed-in user for an address at which he can be reached.</summary>
public sealed class UpdateEmailPopUp : Component
{
    EmailAndNewsletterEndpoint? update;
    bool hasEnded;

    // Set where the object is built.
    public InputField emailInputField = null!;
    public ToggleButton subscribeToNewsletterButton = null!;
    public Button submitButton = null!;

    /// <summary>Told whether there is a new address.</summary>
    internal Action<bool>? onComplete;

    protected override void OnCreated() => ModifyInputFieldOnEndEditBehaviour.ModifyBehaviour(emailInputField);

    internal void UpdateSubmitButton() => submitButton.Interactable = update == null && EmailFormatValidator.IsValidEmail(emailInputField.Text);

    public void Submit()
    {
        if (update != null || hasEnded || !EmailFormatValidator.IsValidEmail(emailInputField.Text)) return;
        update = new UpdateEmailAndNewsletterEndpoint(emailInputField.Text, subscribeToNewsletterButton.IsOn);
        ShowWaiting(true);
        update.Execute(error =>
        {
            update = null;
            ShowWaiting(false);
            End(error == null);
        });
    }

    public void Cancel()
    {
        update?.Abort();
        update = null;
        ShowWaiting(false);
        End(false);
    }

    void End(bool isUpdated)
    {
        if (hasEnded) return;
        hasEnded = true;
        onComplete?.Invoke(isUpdated);
    }

    void ShowWaiting(bool isWaiting)
    {
        if (submitButton.Object.Get<ActivityIndicatorButton>() is { } indicator) indicator.Waiting = isWaiting;
        UpdateSubmitButton();
    }

    internal static UpdateEmailPopUp Make(SceneObject _)
    {
        ResponsivePopUp frame = PopUpFrame.Make("UpdateEmail", SSOManager.Width, SSOManager.Height);
        SceneObject box = frame.container.Object;
        PopUpFrame.Plate(box);
        PopUpFrame.Heading(box, "SSO.UpdateEmail.Title");
        var popUp = frame.Object.Add<UpdateEmailPopUp>();
        Write(box, "Explanation", "SSO.UpdateEmail.Explanation", 15, Faded, wrap: true).Across(60, 48, SSOManager.Margin, SSOManager.Margin);
        popUp.emailInputField = Field(box, "Email", "Hub.Account.Email", 116);
        popUp.emailInputField.Kind = InputKind.Address;
        popUp.subscribeToNewsletterButton = Switch(box, "Newsletter", "SSO.WelcomePanel.Newsletter", 200);
        popUp.emailInputField.MaxLength = SSOChooseALoginNamePanel.LongestEmail;
        popUp.submitButton = Push(box, "Yes", "SSO.UpdateEmail.Save", ButtonStyle.Default).At(134, 312, 176, 44).CanWait();
        Button later = Push(box, "No", "SSO.UpdateEmail.Later", ButtonStyle.Cancel).At(SSOManager.Margin, 312, 104, 44), close = PopUpFrame.CloseButton(box);
        TabOrder(popUp.emailInputField, popUp.subscribeToNewsletterButton.Object.Get<Button>()!, popUp.submitButton, later);
        popUp.emailInputField.Changed.Bind(_ => popUp.UpdateSubmitButton());
        popUp.emailInputField.EndEdit.Bind(_ => popUp.Submit());
        popUp.submitButton.Click.Bind(popUp.Submit);
        later.Click.Bind(popUp.Cancel);
        close.Click.Bind(popUp.Cancel);
        var layer = frame.Object.Add<FocusableLayer>();
        layer.OnBackAction = new();
        layer.OnBackAction.Bind(popUp.Cancel);
        return popUp;
    }
}

public sealed partial class SSOManager
{
    /// <param name="onComplete">told whether there is a new address</param>
    public static void InstantiateUpdateEmailPopUp(Action<bool>? onComplete)
    {
        if (!SingleScreen.TryMake(skin => skin.UpdateEmail, ModuleName, "Try to InstantiateUpdateEmailPopUp twice", out UpdateEmailPopUp popUp))
        {
            onComplete?.Invoke(false);
            return;
        }
        popUp.Object.SurviveSceneChanges();
        popUp.onComplete = isUpdated =>
        {
            Action end = () => Close(popUp, () => onComplete?.Invoke(isUpdated));
            if (isUpdated) CoreApplication.Instance!.OAuthGate.UpdateUserDetails(end);
            else end();
        };
        popUp.UpdateSubmitButton();
        if (Preferences.IsDesktop) popUp.emailInputField.Activate();
    }
}
