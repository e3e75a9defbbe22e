/*
 * Shows whether the user is signed in, lets him sign in, and passes on his wish to see his
 * account. LoginBannerContent keeps the settings and relays the event, while the controller does
 * the work on the built objects. In each frame the controller reads the sign-in state from the
 * gate, and a change of state picks a display state, which in turn picks the mark the content
 * glides to. Avatar loads and token requests run meanwhile and are given up when the controller is
 * disabled.
 */
using PentrixNet.Foundation;
using PentrixNet.Network;
using PentrixNet.Network.RestApi;
using PentrixNet.Utils;

namespace PentrixNet.UserInterface;

/// <summary>The strip that tells who is signed in.</summary>
public sealed class LoginBannerContent : TemplateContent<LoginBannerContentController>
{
    /// <summary>
    /// Kept here as well as in the controller, because it may be set before a controller exists;
    /// Connect then hands it over.
    /// </summary>
    bool _allowAutoCollapse = true;

    public event Action? LoginBannerDidSelectAccount;

    /// <summary>It draws itself in after a while.</summary>
    public bool AllowAutoCollapse
    {
        get => _allowAutoCollapse;
        set
        {
            _allowAutoCollapse = value;
            if (Controller is { } controller) controller.AllowAutoCollapse = value;
        }
    }

    public override Layout DisplayedLayout => Layout.Header;
    protected override CommunityHubSkin.PerDisplayModeTemplate TemplatesIn(CommunityHubSkin skin) => skin.loginBannerContent;

    protected override void Connect(LoginBannerContentController controller, CommunityHubSkin skin)
    {
        controller.AllowAutoCollapse = _allowAutoCollapse;
        controller.LoginBannerDidSelectAccount += () => LoginBannerDidSelectAccount?.Invoke();
    }
}

public sealed partial class LoginBannerContentController : Component
{
    /// <summary>
    /// Unknown is only the starting value. FindState never returns it, so the first frame always
    /// counts as a change.
    /// </summary>
    public enum State { Unknown, Error, NotAuthenticated, Authenticating, Authenticated }
    /// <summary>
    /// TemporaryFull stands in the same place as Full but may shrink to Partial when the timer
    /// ends. Hidden is the starting value, and no transition leads back to it.
    /// </summary>
    public enum DisplayState { Hidden, Partial, Full, TemporaryFull }

    const float _collapseAnimationSmoothing = 10, _collapseTimerDuration = 4;

    State _state;
    DisplayState _displayState;
    bool _allowAutoCollapse = true, _collapseTimeRunning;
    float _collapseTimer;
    RectTransform _targetTransform = null!;
    /// <summary>
    /// Not null only while an avatar is loading; _UpdateIndicator shows the spinner by it.
    /// </summary>
    AvatarManager.RetrievalHandle? _avatarRetrievalHandle;
    /// <summary>
    /// The pending sign-in request, kept so that OnDisabled can cancel it.
    /// </summary>
    int? _getTokenCallbackId;

    // Set where the object is built.
    public RectTransform contentTransform = null!, expandedTransformRef = null!, collapsedTransformRef = null!, hiddenTransformRef = null!;
    public SceneObject networkErrorIndicator = null!, notAuthenticatedAvatarGroup = null!, authenticatingAvatarGroup = null!, authenticatedAvatarGroup = null!;
    public Image avatarImage = null!;
    public Button loginButton = null!, accountButton = null!;
    public Label accountButtonText = null!;

    /// <summary>The user wants to see his account.</summary>
    public event Action? LoginBannerDidSelectAccount;

    static OAuthGate Gate => CoreApplication.Instance!.OAuthGate;

    public bool AllowAutoCollapse
    {
        get => _allowAutoCollapse;
        // Stops the countdown first; _UpdateTargetTransform starts a full one again if the banner
        // is in TemporaryFull and collapsing is allowed.
        set
        {
            (_allowAutoCollapse, _collapseTimeRunning) = (value, false);
            _UpdateTargetTransform();
        }
    }

    public State _State
    {
        get => _state;
        private set
        {
            // Only a real change may touch the display state. Otherwise the state found in each
            // frame would undo a collapse by timer or an expansion by click.
            if (value == _state) return;
            _state = value;
            // Signing in from Full goes to TemporaryFull and starts the 4 seconds. If they run out
            // first, the banner is Partial and Authenticated opens it again; if not, it is already
            // TemporaryFull and the running countdown simply goes on.
            _DisplayState = value switch
            {
                State.NotAuthenticated => DisplayState.Full,
                State.Authenticated => DisplayState.TemporaryFull,
                State.Authenticating => _displayState switch
                {
                    DisplayState.Full => DisplayState.TemporaryFull,
                    DisplayState.Hidden => DisplayState.Partial,
                    _ => _displayState,
                },
                _ => DisplayState.Partial,
            };
        }
    }

    public DisplayState _DisplayState
    {
        get => _displayState;
        private set
        {
            if (value == _displayState) return;
            (_displayState, _collapseTimeRunning) = (value, false);
            _UpdateTargetTransform();
        }
    }

    protected override void OnEnabled()
    {
        _collapseTimeRunning = false;
        _UpdateTargetTransform();
        // Jumps straight to the target, so that enabling shows no slide from an old position.
        contentTransform.AnchoredPosition = _targetTransform.AnchoredPosition;
    }

    protected override void OnDisabled()
    {
        AvatarManager.RetrievalHandle? loading = _avatarRetrievalHandle;
        // Emptied before Abort, so that nothing running during the abort still sees a load in
        // progress.
        _avatarRetrievalHandle = null;
        loading?.Abort();
        if (_getTokenCallbackId is { } id && CoreApplication.HasInstance) Gate.CancelAccessTokenRequest(id);
        _getTokenCallbackId = null;
    }

    protected override void OnFrame()
    {
        // The left side is tested first, so the timer counts down only while it is running.
        if (_collapseTimeRunning && (_collapseTimer -= Clock.UnscaledDeltaTime) <= 0)
        {
            _collapseTimeRunning = false;
            _DisplayState = DisplayState.Partial;
        }
        // Remembered before the update so that the avatar is loaded once, on entering
        // Authenticated, and not in each frame.
        State before = _state;
        _State = FindState();
        if (_state != before && _state == State.Authenticated) LoadAvatar();
        _UpdateIndicator();
        _UpdateButton();
        _UpdatePosition();
    }

    static State FindState()
    {
        // Reachability comes before the token: offline shows the error even to a signed-in user. A
        // missing hub counts as unreachable.
        if (CoreApplication.Instance!.CommunityHub is not { IsNetworkReachable: true }) return State.Error;
        // A token without user details is still Authenticating, which lets LoadAvatar rely on
        // UserDetails once the state is Authenticated.
        if (Gate.HasPrivateToken) return Gate.UserDetails != null ? State.Authenticated : State.Authenticating;
        return Gate.IsRetrievingPrivateToken ? State.Authenticating : State.NotAuthenticated;
    }

    void LoadAvatar()
    {
        bool hasEnded = false;
        AvatarManager avatars = CoreApplication.Instance!.AvatarManager!;
        AvatarManager.RetrievalHandle? handle =
            avatars.LoadPlayerAvatar(Gate.UserDetails!.UserId, avatarImage, _ => (_avatarRetrievalHandle, hasEnded) = (null, true));
        // The callback may run before LoadPlayerAvatar returns. Storing the handle then would
        // leave the spinner on for good, as nothing would clear it.
        if (!hasEnded) _avatarRetrievalHandle = handle;
    }

    void _UpdateTargetTransform()
    {
        _targetTransform = _displayState switch
        {
            DisplayState.Hidden => hiddenTransformRef,
            DisplayState.Partial => collapsedTransformRef,
            _ => expandedTransformRef,
        };
        // Each call in TemporaryFull starts the 4 seconds anew.
        if (_displayState == DisplayState.TemporaryFull && _allowAutoCollapse) (_collapseTimeRunning, _collapseTimer) = (true, _collapseTimerDuration);
    }

    void _UpdatePosition()
    {
        // Covers a share of the remaining way, so the move slows towards its end. A frame of 0.02
        // s covers 0.2 of it; one of 0.3 s would give 3 and is held at 1, so the content cannot
        // overshoot.
        float share = Math.Clamp(Clock.UnscaledDeltaTime * _collapseAnimationSmoothing, 0, 1);
        contentTransform.AnchoredPosition = Vector2.Lerp(contentTransform.AnchoredPosition, _targetTransform.AnchoredPosition, share);
    }

    void _UpdateIndicator()
    {
        // While the picture loads, the spinner stands in for the avatar; exactly one of the four
        // groups is on at any time.
        bool isLoading = _state == State.Authenticated && _avatarRetrievalHandle != null;
        networkErrorIndicator.SetActive(_state is State.Unknown or State.Error);
        notAuthenticatedAvatarGroup.SetActive(_state == State.NotAuthenticated);
        authenticatingAvatarGroup.SetActive(_state == State.Authenticating || isLoading);
        authenticatedAvatarGroup.SetActive(_state == State.Authenticated && !isLoading);
    }

    void _UpdateButton()
    {
        loginButton.Object.SetActive(_state is State.NotAuthenticated or State.Authenticating);
        // The button stays visible during sign-in but cannot be pressed, which prevents a second
        // request.
        loginButton.Interactable = _state == State.NotAuthenticated;
        accountButton.Object.SetActive(_state == State.Authenticated);
        if (_state == State.Authenticated) accountButtonText.Text = Gate.UserDetails?.LoginName ?? "";
    }

    public void OnLoginButtonClicked()
    {
        bool hasEnded = false;
        int? id = null;
        try
        {
            id = Gate.GetPrivateAccessToken(silentFailure: false, error =>
            {
                (_getTokenCallbackId, hasEnded) = (null, true);
                if (error == null || _state == State.Error || IsDestroyed) return;
                _state = State.Error;
                _DisplayState = DisplayState.Partial;
            });
        }
        catch (ArgumentException error) when (hasEnded)
        {
            // The game has no sign-on; the banner shows that it failed.
            QuorLogger.Warning("LoginBannerContentController", error.Message);
        }
        // If the callback has already run, within the call itself, the id is finished and must not
        // be kept. An ArgumentException is swallowed only in that case; otherwise it goes on to
        // the caller.
        if (!hasEnded) _getTokenCallbackId = id;
    }

    public void OnAccountButtonClicked() => LoginBannerDidSelectAccount?.Invoke();

    public void OnBannerClicked()
    {
        // On a collapsed banner the first click only opens it; the next one acts according to the
        // state.
        if (_displayState == DisplayState.Partial) _DisplayState = DisplayState.TemporaryFull;
        else if (_state == State.Authenticated) OnAccountButtonClicked();
        else if (_state == State.NotAuthenticated) OnLoginButtonClicked();
    }
}
