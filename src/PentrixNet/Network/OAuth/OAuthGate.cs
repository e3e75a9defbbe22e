using PentrixNet.Foundation;
using PentrixNet.Network.RestApi;
using PentrixNet.Utils;

namespace PentrixNet.Network;

/// <summary>
/// Owns the tokens for the account services: a public one, which the program gets by itself, and a private one, which stands for
/// a signed-in user. Whoever needs one leaves a callback. There is one request of each kind at a time, and its end answers all.
/// </summary>
public sealed partial class OAuthGate
{
    const string ModuleName = "OAuthGate";
    const string TokenPath = "/main/v2/oauth/token";

    static int nextCallbackID;

    readonly RequestSender _publicRequestSender, _privateRequestSender;
    readonly OrderedDictionary<int, OAuthCallback?> _callbacksForPrivateToken = [], _callbacksForPublicToken = [];
    /// <summary>Those who are just being answered.</summary>
    readonly OrderedDictionary<int, OAuthCallback?> answering = [];
    readonly Queue<Action> afterFlush = [];
    bool isFlushingCallbacks;
    AuthenticationTokens? _PrivateAuthenticationTokens, _PublicAuthenticationTokens;

    public OAuthGate(NetworkParameters networkParameters)
    {
        ArgumentNullException.ThrowIfNull(networkParameters);
        NetworkParameters = networkParameters;
        (_publicRequestSender, _privateRequestSender) = (new(networkParameters), new(networkParameters));
    }

    public NetworkParameters NetworkParameters { get; }
    /// <summary>Allows signing in and linking by the platform's account. Signing out ends it for the rest of the run.</summary>
    public bool AutoConnect { get; private set; } = true;
    public ISteamManager? SteamManager { get; set; }

    AuthenticationTokens? _AuthenticationTokens => _PrivateAuthenticationTokens ?? _PublicAuthenticationTokens;

    public string? AccessToken => _AuthenticationTokens?.access_token;
    /// <summary>What requests carry. An expired private token would spoil those for which the public one is enough.</summary>
    internal string? TokenForRequests =>
        _PrivateAuthenticationTokens is { HasExpired: true } && _PublicAuthenticationTokens is { HasExpired: false } usable ? usable.access_token : AccessToken;
    /// <summary>The services take this token no longer, though its time is not over: a new password ends all tokens. The next call gets another.</summary>
    internal void Forget(string authorization)
    {
        if (authorization.EndsWith(" " + _PrivateAuthenticationTokens?.access_token, StringComparison.Ordinal)) _PrivateAuthenticationTokens = null;
        else if (authorization.EndsWith(" " + _PublicAuthenticationTokens?.access_token, StringComparison.Ordinal)) _PublicAuthenticationTokens = null;
    }

    /// <summary>In seconds.</summary>
    public int TokenLifeSpan => _AuthenticationTokens?.expires_in ?? -1;
    public string? TokenScope => _AuthenticationTokens is { HasExpired: false } tokens ? tokens.scope : null;
    public bool HasPublicToken => _AuthenticationTokens?.HasPublicToken == true;
    public bool HasPrivateToken => _AuthenticationTokens?.HasPrivateToken == true;
    public bool IsRetrievingPublicToken => _publicRequestSender.IsBusy;
    public bool IsRetrievingPrivateToken => _privateRequestSender.IsBusy;

    string TokenUrl => NetworkParameters.GetApiBaseUrl() + TokenPath;

    /// <returns>a number to cancel by; none when the answer came at once</returns>
    public int? GetPublicAccessToken(OAuthCallback? onComplete)
    {
        if (HasPublicToken)
        {
            onComplete?.Invoke(null);
            return null;
        }
        int id = Register(_callbacksForPublicToken, onComplete, out bool isFirst);
        if (isFirst) AfterFlush(RequestPublicToken);
        return id;
    }

    void RequestPublicToken()
    {
        Dictionary<string, object?> form = NewForm("client_credentials"), details = DetailsOf(form);
        QuorLogger.Info("OAuthGate.sender", "Getting public access token", details);
        _publicRequestSender.Reset();
        _publicRequestSender.SendRequest(TokenUrl, form, error =>
        {
            if (error != null) QuorLogger.Error("OAuthGate.receiver", "Public access token failure", With(details, error));
            else
            {
                _PublicAuthenticationTokens = _publicRequestSender.Response;
                QuorLogger.Info("OAuthGate.receiver", "Public access token success", With(details, _PublicAuthenticationTokens!));
            }
            _publicRequestSender.Reset();
            _ExecuteAndFlushCallbacks(_callbacksForPublicToken, error);
        });
    }

    /// <returns>false when nobody waits under this number</returns>
    public bool CancelAccessTokenRequest(int callbackId)
    {
        if (Cancel(_callbacksForPrivateToken, _privateRequestSender)) return true;
        return Cancel(_callbacksForPublicToken, _publicRequestSender) || answering.Remove(callbackId);

        bool Cancel(OrderedDictionary<int, OAuthCallback?> callbacks, RequestSender sender)
        {
            if (!callbacks.Remove(callbackId)) return false;
            if (callbacks.Count == 0) sender.Reset();
            return true;
        }
    }

    static int Register(OrderedDictionary<int, OAuthCallback?> callbacks, OAuthCallback? onComplete, out bool isFirst)
    {
        isFirst = callbacks.Count == 0;
        callbacks.Add(nextCallbackID, onComplete);
        return nextCallbackID++;
    }

    /// <summary>A request that somebody makes while he is being answered begins when all others have been answered, too.</summary>
    void AfterFlush(Action request)
    {
        if (isFlushingCallbacks) afterFlush.Enqueue(request);
        else request();
    }

    void _ExecuteAndFlushCallbacks(OrderedDictionary<int, OAuthCallback?> callbacks, OAuthError? error)
    {
        if (isFlushingCallbacks) throw new InvalidOperationException("Recursive call to _ExecuteAndFlushCallbacks !! ABORTING !");
        isFlushingCallbacks = true;
        foreach ((int id, OAuthCallback? callback) in callbacks) answering.Add(id, callback);
        callbacks.Clear();
        while (answering.Count > 0)
        {
            OAuthCallback? callback = answering.GetAt(0).Value;
            answering.RemoveAt(0);
            try
            {
                callback?.Invoke(error);
            }
            catch (Exception exception)
            {
                QuorLogger.Error(ModuleName, "OAuthGate was executing callbacks (with attached error) when something bad happened" + error);
                QuorLogger.LogException(exception, ModuleName, QuorLogger.Severity.Error);
            }
        }
        isFlushingCallbacks = false;
        while (afterFlush.TryDequeue(out Action? request)) Guarded.Call(request);
    }

    Dictionary<string, object?> NewForm(string grantType) => new()
    {
        ["grant_type"] = grantType,
        ["client_id"] = NetworkParameters.ClientId,
        ["client_secret"] = NetworkParameters.ClientSecret,
    };

    /// <summary>What of a form may be logged.</summary>
    Dictionary<string, object?> DetailsOf(Dictionary<string, object?> form) => new(Json.WithoutSecrets(form)) { ["url"] = TokenUrl };

    static Dictionary<string, object?> With(Dictionary<string, object?> details, OAuthError error) => new(details)
    {
        ["status"] = error.status,
        ["error"] = error.error,
        ["error_description"] = error.error_description,
    };

    static Dictionary<string, object?> With(Dictionary<string, object?> details, AuthenticationTokens tokens) => new(details)
    {
        ["expires_in"] = tokens.expires_in,
        ["scope"] = tokens.scope,
    };
}
