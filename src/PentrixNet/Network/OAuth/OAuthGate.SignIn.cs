using System.Security.Cryptography;
using PentrixNet.Foundation;
using PentrixNet.Utils;

namespace PentrixNet.Network;

/// <summary>The ways to a private token: the stored refresh token, the platform's account, login and password.</summary>
public sealed partial class OAuthGate
{
    const string RefreshTokenKey = "RefreshToken";

    /// <summary>Answers that still come for an earlier one are ignored.</summary>
    int signIn;
    Dictionary<string, object?> _logParamsForPrivateToken = [];
    SSOHandler? _ssoHandler;

    public string? RefreshToken
    {
        get
        {
            if (_PrivateAuthenticationTokens?.refresh_token is { Length: > 0 } present) return present;
            string stored = KeyValueStore.GetString(RefreshTokenKey, "");
            if (stored == "") return null;
            try
            {
                return StringCipher.Decrypt(stored, UniqueId.GetUniqueId()) is { Length: > 0 } token ? token : null;
            }
            catch (CryptographicException)
            {
                QuorLogger.Warning(ModuleName, "The stored refresh token belongs to another version of the program. The user has to sign in again");
                _DeleteRefreshTokenFromDisk();
                return null;
            }
        }
    }

    public void SetSSOHandler(SSOHandler handler)
    {
        QuorLogger.Info("OAuthGate.SSO", $"Setting ssoHandler to {handler.Method}");
        _ssoHandler = handler;
    }

    public void LogOut()
    {
        signIn++;
        (_PrivateAuthenticationTokens, UserDetails, isFinishingSignIn) = (null, null, false);
        _DeleteRefreshTokenFromDisk();
        AutoConnect = false;
        _privateRequestSender.Reset();
        // Otherwise a sign-in that is under way would bring the user back.
        if (_callbacksForPrivateToken.Count > 0) AfterFlush(() => _ExecuteAndFlushCallbacks(_callbacksForPrivateToken, OAuthError.MakeSilentAuthError()));
    }

    /// <param name="silentFailure">true: the user is not asked for his login and password</param>
    /// <returns>a number to cancel by; none when the answer came at once</returns>
    public int? GetPrivateAccessToken(bool silentFailure, OAuthCallback? onComplete)
    {
        // What finishes a sign-in must not wait for its end.
        if (HasPrivateToken || isFinishingSignIn)
        {
            onComplete?.Invoke(null);
            return null;
        }
        QuorLogger.Info(ModuleName, "Looking for a private access token...");
        int id = Register(_callbacksForPrivateToken, onComplete, out bool isFirst);
        if (isFirst) AfterFlush(() => SignIn(silentFailure));
        return _callbacksForPrivateToken.ContainsKey(id) ? id : null;
    }

    void SignIn(bool silentFailure)
    {
        signIn++;
        IKitHost? host = CoreApplication.Host;
        if (RefreshToken is { } refreshToken) _AuthenticateWithRefreshToken(refreshToken, silentFailure);
        else if (!AutoConnect || host is not { IsPlayerSignedIn: true }) FallBack(silentFailure);
        else if (host.IsSteam && SteamManager != null) _AuthenticateWithSteam(SteamManager, silentFailure);
        else if (host.IsIOS) AuthenticateWithIdentity(host, "Game Center", "gamecenter_partner", silentFailure);
        else if (host.IsAndroid) AuthenticateWithIdentity(host, "Google Play", "googleplay_partner", silentFailure);
        else FallBack(silentFailure);
    }

    void FallBack(bool silentFailure, string module = ModuleName, string why = "Silently failed to find a private access token")
    {
        if (!silentFailure)
        {
            StartSSO();
            return;
        }
        QuorLogger.Warning(module, why);
        _ExecuteAndFlushCallbacks(_callbacksForPrivateToken, OAuthError.MakeSilentAuthError());
    }

    /// <exception cref="ArgumentException">The game has no sign-on. Everybody who waits has been answered then.</exception>
    void StartSSO()
    {
        if (_ssoHandler != null)
        {
            _ssoHandler(_AuthenticateUser, _OnSSOSucceeded, _AbortSSO);
            return;
        }
        _ExecuteAndFlushCallbacks(_callbacksForPrivateToken, OAuthError.MakeSilentAuthError());
        throw new ArgumentException("SetSSOHandler() must be called first with a valid SSO starter function", nameof(SetSSOHandler));
    }

    void _AuthenticateWithRefreshToken(string refreshToken, bool silentFailure)
    {
        Dictionary<string, object?> form = NewForm("refresh_token"), details = DetailsOf(form);
        form["refresh_token"] = refreshToken;
        QuorLogger.Info("OAuthGate.sender", "Requesting an access token by refresh token", details);
        _privateRequestSender.Reset();
        _privateRequestSender.SendRequest(TokenUrl, form, error =>
        {
            if (error == null)
            {
                Accept(_privateRequestSender.Response!, "Authentication successful", details);
                return;
            }
            QuorLogger.Error("OAuthGate.receiver", "Private access token failure", With(details, error));
            if (error is { status: >= 400, IsForTooManyTries: false }) _DeleteRefreshTokenFromDisk();
            FallBack(silentFailure);
        });
    }

    void _AuthenticateUser(string login, string password, OAuthCallback onComplete)
    {
        CoreApplication.Host?.SignInToGameAccount(login, password);
        Dictionary<string, object?> form = NewForm("password");
        (form["username"], form["password"]) = (login, password);
        _logParamsForPrivateToken = DetailsOf(form);
        QuorLogger.Info("OAuthGate.sender", "Getting private access token", _logParamsForPrivateToken);
        _privateRequestSender.Reset();
        _privateRequestSender.SendRequest(TokenUrl, form, onComplete);
    }

    void _OnSSOSucceeded()
    {
        if (_privateRequestSender.Response is { } tokens) Accept(tokens, "Private access token success", _logParamsForPrivateToken);
        else if (HasPrivateToken) _AuthenticationPostProcess();   // the sign-on found that there was one already
        else _ExecuteAndFlushCallbacks(_callbacksForPrivateToken, OAuthError.MakeSilentAuthError());
    }

    void _AbortSSO()
    {
        var error = new OAuthError("aborted_by_user", "User didn't complete the SSO", -1);
        QuorLogger.Warning("OAuthGate.receiver", "Private access token failure", With([], error));
        _privateRequestSender.Reset();
        _ExecuteAndFlushCallbacks(_callbacksForPrivateToken, error);
    }

    void _AuthenticateWithSteam(ISteamManager steam, bool silentFailure)
    {
        if (!steam.HasClient)
        {
            if (!silentFailure) QuorLogger.Info("OAuthGate.Steam", "Falling back on traditional SSO flow (no Steam client)");
            FallBack(silentFailure, "OAuthGate.Steam", "Silently failed to find a private access token (no Steam client)");
            return;
        }
        Dictionary<string, object?> form = NewForm("steam_partner");
        (form["app_id"], form["session_ticket"]) = (steam.SteamAppID, steam.SessionTicket);
        _AuthenticateUserWithPartnerAccount(form, "Steam", silentFailure);
    }

    /// <summary>The platform's game service proves who plays.</summary>
    void AuthenticateWithIdentity(IKitHost host, string service, string grantType, bool silentFailure)
    {
        int asked = signIn;
        string partner = service.Replace(" ", "");
        host.GetIdentityVerificationSignature(identity =>
        {
            if (asked != signIn || _callbacksForPrivateToken.Count == 0) return;
            if (identity == "")
            {
                QuorLogger.Info($"OAuthGate.{partner}", $"Falling back on traditional SSO flow ({service} Id Token is empty)");
                StartSSO();
                return;
            }
            Dictionary<string, object?> form = NewForm(grantType);
            (form["app_id"], form["session_ticket"]) = (host.SignInClientId, identity);
            _AuthenticateUserWithPartnerAccount(form, partner, silentFailure);
        });
    }

    void _AuthenticateUserWithPartnerAccount(Dictionary<string, object?> form, string partner, bool silentFailure)
    {
        string receiver = $"OAuthGate.{partner}.receiver";
        Dictionary<string, object?> details = DetailsOf(form);
        QuorLogger.Info($"OAuthGate.{partner}.sender", $"Requesting an access token by {partner} partner", details);
        _privateRequestSender.Reset();
        _privateRequestSender.SendRequest(TokenUrl, form, error =>
        {
            if (error == null && _privateRequestSender.Response is { HasPrivateToken: true } tokens)
            {
                Accept(tokens, "Authentication successful", details, receiver);
                return;
            }
            if (error != null)
                QuorLogger.Error(receiver, $"{error} {error.error_description}", new(details) { ["error"] = $"{error} {error.error_description}" });
            else QuorLogger.Info(receiver, "Authentication partial: only has public token", details);
            if (!silentFailure) QuorLogger.Info(receiver, "Falling back on traditional SSO flow", details);
            FallBack(silentFailure, receiver);
        });
    }

    void Accept(AuthenticationTokens tokens, string message, Dictionary<string, object?> details, string module = "OAuthGate.receiver")
    {
        _PrivateAuthenticationTokens = tokens;
        _WriteRefreshTokenToDisk(tokens.refresh_token);
        QuorLogger.Info(module, message, With(details, tokens));
        _AuthenticationPostProcess();
    }

    static void _WriteRefreshTokenToDisk(string? refreshToken)
    {
        if (string.IsNullOrEmpty(refreshToken)) return;
        KeyValueStore.SetString(RefreshTokenKey, StringCipher.Encrypt(refreshToken, UniqueId.GetUniqueId()));
        KeyValueStore.Save();
    }

    static void _DeleteRefreshTokenFromDisk()
    {
        KeyValueStore.DeleteKey(RefreshTokenKey);
        KeyValueStore.Save();
    }
}
