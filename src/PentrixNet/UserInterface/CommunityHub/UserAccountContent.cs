/*
 * Shows the signed-in user's account and carries out what its buttons ask. UserAccountContent
 * passes settings in and events out, while the controller asks the OAuthGate once a frame how
 * things stand and turns the answer into _state. Entering ValidUserData fills the labels, and
 * _UpdateDisplay shows the content or a notice to match. Setting _state back to Unknown is how
 * other steps have the details filled in again. OnDisabled does so too and ends running requests,
 * so the panel starts afresh when it is enabled.
 */
using PentrixNet.Foundation;
using PentrixNet.Network;
using PentrixNet.Network.RestApi;
using PentrixNet.Utils;

namespace PentrixNet.UserInterface;

/// <summary>The signed-in user's account and what he can do with it.</summary>
public sealed class UserAccountContent : TemplateContent<UserAccountContentController>
{
    /// <summary>
    /// Handed to the controller in Connect, so it has to be set before that to have an effect
    /// there.
    /// </summary>
    public bool shouldDisplayCloseButton { get; set; } = true;

    public event Action? UserAccountDidClose, UserDidLogOut;

    public override Layout DisplayedLayout => Layout.Tab;
    protected override CommunityHubSkin.PerDisplayModeTemplate TemplatesIn(CommunityHubSkin skin) => skin.userAccountContent;

    protected override void Connect(UserAccountContentController controller, CommunityHubSkin skin)
    {
        TabIcons = skin.userAccountContentIcons;
        controller.shouldDisplayCloseButton = shouldDisplayCloseButton;
        // Wrapped in a lambda that reads the event when it is raised, so those who subscribe after
        // Connect are heard too.
        controller.UserAccountDidClose += () => UserAccountDidClose?.Invoke();
        controller.UserDidLogOut += () => UserDidLogOut?.Invoke();
    }
}

public sealed partial class UserAccountContentController : Component
{
    public enum State { Unknown, NotAuthenticated, Authenticating, FetchingUserData, ValidUserData, Error }

    State _state;
    float _containerAspect;
    bool _needsLayout, _displaySDKVersion;
    ResetPasswordEndpoint? _resetPasswordEndpoint;
    AvatarManager.RetrievalHandle? _avatarRetrievalHandle;

    // Set where the object is built. Labels and indicators may be missing.
    public RectTransform container = null!;
    public bool shouldDisplayCloseButton = true;
    public SceneObject? content, activityIndicator, errorIndicator, notAuthenticatedIndicator, steamContainer, steamWarningStatus, coppaIndicator;
    public Image? avatarImage;
    public Label? title, nameLabel, loginNameLabel, userIdentifierLabel, emailLabel, registeredLabel, steamIdentifierLabel, getMyPasswordResultLabel;
    public FontSizeHomogenizer[] fontSizeHomogenizers = [];
    public Button closeButton = null!, logoutButton = null!, getMyPasswordButton = null!, editMyProfileButton = null!, updateMyEmailButton = null!;

    public event Action? UserAccountDidClose, UserDidLogOut;

    static OAuthGate Gate => CoreApplication.Instance!.OAuthGate;

    protected override void OnFirstRun() => ShowTitle();

    protected override void OnEnabled()
    {
        // Asks for a layout even if the aspect is what it was, and runs a frame at once so that
        // the state and the display are up to date from the start.
        _needsLayout = true;
        OnFrame();
    }

    protected override void OnDisabled()
    {
        _resetPasswordEndpoint?.Abort();
        _resetPasswordEndpoint = null;
        // OnGetMyPasswordButtonClicked blocks the button until the reply; with the request
        // aborted, it has to be freed here.
        getMyPasswordButton.Interactable = true;
        AvatarManager.RetrievalHandle? loading = _avatarRetrievalHandle;
        // Emptied before Abort, so that whatever Abort sets off finds no load under way.
        _avatarRetrievalHandle = null;
        loading?.Abort();
        _state = State.Unknown;
    }

    protected override void OnFrame()
    {
        closeButton.Object.SetActive(shouldDisplayCloseButton);
        TakeAspect(container.Width / MathF.Max(container.Height, 1));
        State before = _state;
        // The order counts: without a token the user is signed out whatever details are still
        // held, and details at hand win over a reported lack of them.
        _state = !Gate.HasPrivateToken ? State.NotAuthenticated
            : Gate.UserDetails != null ? State.ValidUserData
            : Gate.LacksUserDetails ? State.Error
            : State.FetchingUserData;
        // Fills in on entering the state, not in each frame. Details that change while it lasts
        // stay unseen until _state is set to something else, as OnUpdateMyEmailButtonClicked does.
        if (_state == State.ValidUserData && before != State.ValidUserData) FillIn(Gate.UserDetails!);
        _UpdateDisplay();
    }

    void TakeAspect(float aspect)
    {
        if (MathUtils.Approximately(aspect, _containerAspect)) return;
        // Asks for a new layout when the aspect crosses 1, not at each change: from 1.2 to 0.9 it
        // does, from 1.2 to 1.5 it does not. The |= keeps a request that is still waiting.
        _needsLayout |= aspect < 1 != _containerAspect < 1;
        _containerAspect = aspect;
    }

    void FillIn(User user)
    {
        Write(nameLabel, user.Name);
        Write(loginNameLabel, user.LoginName);
        Write(userIdentifierLabel, "# " + user.UserId);
        Write(emailLabel, user.Email);
        coppaIndicator?.SetActive(user.Coppa == true);
        Write(registeredLabel, user.JoinDate?.ToString("d", Texts.Culture) ?? "?");
        bool hasSteam = Gate.SteamManager is { HasClient: true };
        steamContainer?.SetActive(hasSteam);
        if (hasSteam)
        {
            PartnerAccount account = Gate.SteamManager!.Me;
            Write(steamIdentifierLabel, "Steam #" + account.PartnerUser);
            // Warns when the account does not list the Steam user who is running the game; a
            // missing list counts as not listed.
            steamWarningStatus?.SetActive(user.Partners?.Contains(account) != true);
        }
        // An unknown EmailValid counts as not valid, so exactly one of the two buttons is shown.
        // They share a place with the result label, which is therefore hidden.
        getMyPasswordButton.Object.SetActive(user.EmailValid == true);
        updateMyEmailButton.Object.SetActive(user.EmailValid != true);
        getMyPasswordResultLabel?.Object.SetActive(false);
        if (avatarImage != null) LoadAvatar(user, avatarImage);
        foreach (FontSizeHomogenizer homogenizer in fontSizeHomogenizers) homogenizer.SetNeedsFontSizeUpdate();

        static void Write(Label? label, string? text)
        {
            if (label != null) label.Text = text ?? "";
        }
    }

    void LoadAvatar(User user, Image image)
    {
        bool hasEnded = false;
        AvatarManager avatars = CoreApplication.Instance!.AvatarManager!;
        AvatarManager.RetrievalHandle? handle = avatars.LoadPlayerAvatar(user.UserId, image, _ => (_avatarRetrievalHandle, hasEnded) = (null, true));
        // The callback may run before LoadPlayerAvatar returns. Storing the handle then would keep
        // one whose load has ended, and OnDisabled would abort it.
        if (!hasEnded) _avatarRetrievalHandle = handle;
    }

    void _UpdateDisplay()
    {
        content?.SetActive(_state == State.ValidUserData);
        activityIndicator?.SetActive(_state == State.FetchingUserData);
        errorIndicator?.SetActive(_state == State.Error);
        notAuthenticatedIndicator?.SetActive(_state is State.Unknown or State.NotAuthenticated or State.Authenticating);
        // The request for a layout stays pending while a notice is shown and is met when the
        // content appears.
        if (_state != State.ValidUserData || !_needsLayout) return;
        _needsLayout = false;
        StartRoutine(_UpdateLayout());
    }

    /// <summary>The two halves stand side by side where there is room, else one below the other.</summary>
    IEnumerator _UpdateLayout()
    {
        SceneObject holder = container.Object;
        holder.SetActive(false);
        foreach (LinearLayoutGroup group in holder.GetAll<LinearLayoutGroup>()) group.Destroy();
        // The old group is given until the end of the frame to go before the next is added, and
        // the holder stays hidden so that the halves are not seen unarranged.
        yield return Wait.EndOfFrame;
        // Exactly 1 counts as wide, in line with the test in TakeAspect. The aspect is read after
        // the wait, so a change during it is taken into account.
        LinearLayoutGroup arranged = _containerAspect >= 1 ? holder.Add<HorizontalLayoutGroup>() : holder.Add<VerticalLayoutGroup>();
        arranged.ChildAlignment = _containerAspect >= 1 ? Alignment.MiddleCenter : Alignment.UpperCenter;
        (arranged.ControlWidth, arranged.ExpandWidth, arranged.Spacing) = (true, true, HalvesApart);
        holder.SetActive(true);
    }

    void ShowTitle()
    {
        if (title == null) return;
        title.Text = _displaySDKVersion
            ? string.Format(Texts.Culture, KitLook.Text("Hub.Account.Version"), SDKVersionManager.Version())
            : KitLook.Text("Hub.Account.Title");
    }

    public void OnToggleSDKVersion()
    {
        _displaySDKVersion = !_displaySDKVersion;
        ShowTitle();
    }

    public void OnCloseButtonClicked() => UserAccountDidClose?.Invoke();

    public void OnLogoutButtonClicked()
    {
        // Logs out first, so that listeners to UserDidLogOut find the gate signed out. The panel
        // itself follows at its next frame.
        Gate.LogOut();
        UserDidLogOut?.Invoke();
    }

    public void OnEditMyAccountButtonClicked() => WebPage.Open(Gate.NetworkParameters.GetApiBaseUrl() + "/profile");

    public void OnUpdateMyEmailButtonClicked() => SSO.SSOManager.InstantiateUpdateEmailPopUp(isUpdated =>
    {
        if (isUpdated) _state = State.Unknown;   // fills in the new details
    });

    public void OnGetMyPasswordButtonClicked()
    {
        // A stored endpoint means that a request is running. It is stored before Execute, so a
        // reply that came at once would still leave the field empty.
        if (_resetPasswordEndpoint != null) return;
        getMyPasswordButton.Interactable = false;
        _resetPasswordEndpoint = new ResetPasswordEndpoint();
        _resetPasswordEndpoint.Execute(error =>
        {
            _resetPasswordEndpoint = null;
            getMyPasswordButton.Interactable = true;
            // Without a label the button stays, ready for another try. With one, the outcome, good
            // or bad, replaces the button until FillIn runs again.
            if (getMyPasswordResultLabel is not { } result) return;
            result.Text = error == null ? KitLook.Text("Hub.Account.PasswordSent") : Refusal.TextOf(error);
            result.Color = error == null ? KitLook.Good : KitLook.Wrong;
            result.Object.SetActive(true);
            getMyPasswordButton.Object.SetActive(false);
        });
    }
}
