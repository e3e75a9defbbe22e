using System.Globalization;
using PentrixNet.Foundation;
using PentrixNet.Network.RestApi;
using PentrixNet.Utils;

namespace PentrixNet.Network;

/// <summary>What follows on a new private token: the user's details and the link to the platform's account.</summary>
public sealed partial class OAuthGate
{
    const string UpdateEmailKey = "UpdateEmailPopUpDisplayDate";
    static readonly TimeSpan betweenEmailPrompts = TimeSpan.FromDays(7);

    /// <summary>There is a token, but those who wait for it have not been answered yet.</summary>
    bool isFinishingSignIn;

    /// <summary>Null while nobody is signed in.</summary>
    public User? UserDetails { get; private set; }
    /// <summary>Somebody is signed in, but the services did not say who it is.</summary>
    internal bool LacksUserDetails => HasPrivateToken && UserDetails == null && !isFinishingSignIn;

    void _AuthenticationPostProcess()
    {
        isFinishingSignIn = true;
        UpdateUserDetails(OfThisSignIn(LinkPlatform), checkEmailValidity: true);
    }

    /// <summary>Nothing must go on for a user who has signed out meanwhile.</summary>
    Action OfThisSignIn(Action next)
    {
        int asked = signIn;
        return () =>
        {
            if (asked == signIn && isFinishingSignIn) next();
        };
    }

    void LinkPlatform()
    {
        IKitHost? host = CoreApplication.Host;
        Action onLinked = OfThisSignIn(OnLinkComplete);
        if (host == null || UserDetails == null || !AutoConnect) OnLinkComplete();
        else if (host.IsSteam && SteamManager is { HasClient: true } steam)
        {
            if (UserDetails.Partners?.Contains(steam.Me) == true) OnLinkComplete();
            else steam.LinkSteamAccount(this, OfThisSignIn(() => UpdateUserDetails(onLinked, checkEmailValidity: true)));
        }
        else if (host.IsIOS) LinkLoggedAccountWithPartner(new(PartnerAccount.kGameCenterPartner, host.PlayerId));
        else if (host.IsAndroid) host.GetIdentityVerificationSignature(identity =>
        {
            if (identity != "") LinkLoggedAccountWithPartner(new(PartnerAccount.kGooglePlayPartner, host.PlayerId, identity, host.SignInClientId));
            onLinked();
        });
        else OnLinkComplete();
    }

    public void LinkLoggedAccountWithPartner(PartnerAccount account)
    {
        Action onLinked = OfThisSignIn(OnLinkComplete);
        if (CoreApplication.Host is not { } host || UserDetails?.Partners?.Contains(account) == true) onLinked();
        else host.LinkUnlinkMultipleAccounts([account], null, () => UpdateUserDetails(onLinked, checkEmailValidity: true), _ => onLinked());
    }

    public void OnLinkComplete()
    {
        isFinishingSignIn = false;
        _privateRequestSender.Reset();
        _ExecuteAndFlushCallbacks(_callbacksForPrivateToken, null);
    }

    /// <param name="checkEmailValidity">also notes when the user was last told that his e-mail address is not valid</param>
    public void UpdateUserDetails(Action? onComplete, bool checkEmailValidity = false)
    {
        AuthenticationTokens? asked = _PrivateAuthenticationTokens;
        const Extras all = Extras.Boardgames | Extras.Onlinegames | Extras.Features | Extras.Partners;
        new GetUserDetailsEndpoint(all, this).Execute((user, error) =>
        {
            if (error != null) QuorLogger.Error("OAuthGate.receiver", "Unable to retreive the UserDetails", new() { ["error"] = error.ToString() });
            else if (asked == null || asked == _PrivateAuthenticationTokens) UserDetails = user;
            if (error == null && checkEmailValidity && ShouldUpdateEmail() && CanDisplayPopUp()) ShowUpdateEmailPopUp(onComplete);
            else onComplete?.Invoke();
        });
    }

    public bool ShouldUpdateEmail() => UserDetails?.EmailValid == false;

    public static bool CanDisplayPopUp()
    {
        string stored = KeyValueStore.GetString(UpdateEmailKey, "");
        return !DateTime.TryParse(stored, CultureInfo.InvariantCulture, out DateTime last) || Clock.Now - last >= betweenEmailPrompts;
    }

    /// <summary>Only notes the time: a screen for it belongs to the game.</summary>
    public static void ShowUpdateEmailPopUp(Action? onComplete)
    {
        KeyValueStore.SetString(UpdateEmailKey, Clock.Now.ToString(CultureInfo.InvariantCulture));
        onComplete?.Invoke();
    }
}
