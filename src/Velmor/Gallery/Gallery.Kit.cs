/*
 * Opens the sign-on, community hub, alert and game screens of the account-services kit over the
 * main menu. AddInKit readies the shared CoreApplication, choosing between a server and made-up
 * answers, and only then runs the panel's step. SignOn and Enter lead through the sign-on dialogs,
 * while OpenHub builds the community hub for a person who is signed in or not. All of them reach
 * the kit through CoreApplication.Instance, so they may run only after that preparation.
 */
using PentrixNet.Foundation;
using PentrixNet.Network;
using PentrixNet.UserInterface;
using PentrixNet.UserInterface.SSO;
using Velmor.Multiplayer;

namespace Velmor;

public static partial class Gallery
{
    /// <summary>
    /// The screens of the account-services kit, over the menu. Behind a colon stands the display mode: <c>KitHub:Small</c>.
    /// With <c>--server</c> they ask that server, else the answers are made up.
    /// </summary>
    static void AddKit()
    {
        AddInKit("KitSignOn", static _ => SignOn());
        AddInKit("KitLogin", static _ => SignOn().DoYouHaveAnAccountPanel_Yes());
        AddInKit("KitUnknown", static _ => Enter("Nobody"));
        AddInKit("KitPassword", static _ => Enter("dunja.k"));
        AddInKit("KitEmail", static _ =>
        {
            SSOManager manager = SignOn();
            // The answer No leads to the panel with the e-mail field, so it has to be given before
            // the field is filled.
            manager.DoYouHaveAnAccountPanel_No();
            manager.ui.WelcomePanel.emailInputField.Text = "new@example.org";
        });
        AddInKit("KitNewName", static _ =>
        {
            SSOManager manager = SignOn();
            manager.DisplayChooseALoginNamePanel();
            manager.ui.ChooseALoginNamePanel.loginNameInputField.Text = "Wilhelmina";
            manager.ui.ChooseALoginNamePanel.passwordInputField.Text = "korrekt horse";
        });
        AddInKit("KitOffline", static _ =>
        {
            // Both texts are fetched from the kit's own localization and then shown on the sign-on
            // screen, without any connection being tried for them here.
            string title = KitText("Standard.Error.Title"), text = KitText("SSO.Error.UnableToConnect");
            SignOn().DisplayOkPanel(title, text, static () => { }, SSOOKPanel.MessageType.Error);
        });
        AddInKit("KitNewEmail", static _ => SSOManager.InstantiateUpdateEmailPopUp(null));
        AddInKit("KitAlert", static _ =>
        {
            const string Text = "You need an account to play with others. Your games go on as long as your clock runs.";
            AlertController alert = AlertController.InstantiateAlertController("Sign out?", Text);
            // The actions have no handlers, so neither button signs anybody out.
            alert.AddAction("Cancel", AlertController.ButtonStyle.Cancel, null);
            alert.AddAction("Sign out", AlertController.ButtonStyle.Destructive, null);
        });
        AddInKit("KitHub", static menu => OpenHub(menu, isSignedIn: true));
        AddInKit("KitHubSignedOut", static menu => OpenHub(menu, isSignedIn: false));
        AddInKit("KitFriends", static menu =>
        {
            OpenHub(menu, isSignedIn: true);
            // The hub is opened out before its tabs are searched. The delay gives it time to lay
            // them out; then the last tab found supplies the first active toggle, which is
            // switched on.
            CoreApplication.Instance!.CommunityHub!.CommunityHubLayout!.IsCollapsed = false;
            Tweens.After(0.4f, static () => Scenes.FindAll<Tab>()[^1].Object.GetAllInChildren<Toggle>().Find(static toggle => toggle.IsActive)!.IsOn = true);
        });
        AddInKit("KitMoreGames", static _ => MoreGamesPopup.InstantiateMoreGames());
        AddInKit("KitInterstitial", static _ => InterstitialPopup.InstantiateInterstitial());
        AddInKit("KitBanner", static _ => BannerManager.InstantiateBanner());
        AddInKit("KitGame", static _ => GameDetailsPopup.InstantiateGameDetails(MadeUpKit.Products[0], null, static _ => { }));
        AddInKit("KitScreenshot", static _ =>
        {
            GameDetailsPopup game = GameDetailsPopup.InstantiateGameDetails(MadeUpKit.Products[0], null, null);
            // Zooming needs a CrossPromoContainer within the popup's content, so it waits 0.6
            // seconds for the content to be built.
            Tweens.After(0.6f, () => game.Zoom(game.uiGameDetailsPopup.Content.Object.GetInChildren<CrossPromoContainer>()!));
        });
    }

    static void AddInKit(string name, Action<MainMenu> open) => AddInMenu(name, menu =>
    {
        bool hasServer = ServerEndpoints.Network.RestAPIHostName != "";
        // The made-up answers must be ready before the kit is launched, as it may ask from its
        // first moment.
        if (!hasServer) MadeUpKit.Start();
        // The kit is launched once and then shared by later panels, so its state carries over from
        // one to the next.
        if (!CoreApplication.HasInstance) CoreApplication.Launch(new KitHost(), ServerEndpoints.Network);
        CoreApplication kit = CoreApplication.Instance!;
        // With made-up answers the values are kept in a store that does not persist, so trying a
        // panel leaves nothing behind in it.
        if (!hasServer) KeyValueStore.Instance = new NonPersistentKeyValueStore();
        if (PlatformManager.IsMobile) kit.Preferences.InterfaceDisplayMode = Preferences.DisplayMode.Small;
        // A mode named in the detail comes after the phone default and so wins over it. If the
        // detail names no mode, the preference stays as it was.
        if (Enum.TryParse(detail, out Preferences.DisplayMode mode)) kit.Preferences.InterfaceDisplayMode = mode;
        kit.Object.GetOrAdd<InterfaceSwitcher>();
        // The kit's texts are there after its first frame.
        Tweens.After(0.1f, () => open(menu));
    });

    static string KitText(string key) => CoreApplication.Instance!.LocalizationManager.GetLocalizedText(key);

    static SSOManager SignOn()
    {
        OAuthGate gate = CoreApplication.Instance!.OAuthGate;
        // The handler must be set before a token is asked for, because the gate uses it to sign a
        // person on.
        gate.SetSSOHandler(SSOManager.InstantiateSSO);
        gate.GetPrivateAccessToken(silentFailure: false, static error => Log.Info($"Signed on: {error?.ToString() ?? "yes"}"));
        // The manager is looked up straight after the request, so the request has to have created
        // the dialog by the time it returns.
        return Scenes.FindFirst<SSOManager>()!;
    }

    static void Enter(string text)
    {
        SSOManager manager = SignOn();
        manager.DoYouHaveAnAccountPanel_Yes();
        // The text must be in the field before LoginPanel_Yes, which reads it to decide which
        // panel comes next.
        manager.ui.LoginPanel.Text = text;
        manager.LoginPanel_Yes();
    }

    static void OpenHub(MainMenu menu, bool isSignedIn)
    {
        CoreApplication kit = CoreApplication.Instance!;
        // When signed in, the handler answers for the person without a dialog: no error means
        // success, and an error aborts. When signed out, the usual sign-on dialog takes its place
        // and no token is asked for here.
        kit.OAuthGate.SetSSOHandler(isSignedIn ? static (authenticate, succeeded, abort) => authenticate("dunja.k", "correct horse", error =>
        {
            if (error == null) succeeded();
            else abort();
        }) : SSOManager.InstantiateSSO);
        if (isSignedIn) kit.OAuthGate.GetPrivateAccessToken(silentFailure: false, null);
        kit.CommunityHubLauncher!.LaunchCommunityHub();
        // The hub is read only after the launcher has run, which creates it.
        CommunityHub hub = kit.CommunityHub!;
        // Only in the small display mode may the banner collapse by itself.
        var banner = new LoginBannerContent { AllowAutoCollapse = kit.Preferences.InterfaceDisplayMode == Preferences.DisplayMode.Small };
        var account = new UserAccountContent { shouldDisplayCloseButton = false };
        hub.CommunityHubLayout!.TabBarAlignment = TabBar.TabAlignment.Top;
        foreach (CommunityHubContent content in (CommunityHubContent[])[banner, account, new PlayersListsContent()]) hub.AddContent(content);
        // Choosing the account on the banner opens the hub out, as its content cannot be seen
        // while it is collapsed.
        banner.LoginBannerDidSelectAccount += () => hub.CommunityHubLayout.IsCollapsed = false;
        menu.Object.GetOrAdd<AutoLayoutRectTransform>();
    }
}
