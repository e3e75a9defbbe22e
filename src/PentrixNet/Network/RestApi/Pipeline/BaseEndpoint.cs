/*
 * Carries one HTTP call from getting a token to reporting its end. ExecuteWithToken asks the gate
 * for a token, and its callback passes the full address to Send or reports the error. Send builds
 * the request from the URL, method and parameters set by the derived constructor, and Complete
 * sorts the outcome into success, refusal, no response or abort. The pending token id, the request
 * and the response are fields of the object, so that Abort and the status properties can see how
 * far the call has come.
 */
using PentrixNet.Foundation;
using PentrixNet.Utils;

namespace PentrixNet.Network.RestApi;

/// <summary>The answer of the services to a request that they refuse.</summary>
public class ApiResponseError : WebError
{
    public string? error_description, error_code;
}

/// <summary>
/// One call to the account services. It gets a token, sends one request and completes once, on the main thread, unless it is
/// aborted. A derived class says in its constructor what it asks for.
/// </summary>
public abstract class BaseEndpoint
{
    protected const string kRequestFailureError = "request_failure";
    const string InvalidTokenError = "invalid_token";
    const string PatchMediaType = "application/rir.qmr-online-features-patch+json";

    /// <summary>
    /// Decides between the private and the public token in ExecuteWithToken.
    /// </summary>
    readonly bool _MustUsePrivateScope;
    /// <summary>
    /// Set while a token request is waiting and null otherwise, so Abort knows whether there is one
    /// to cancel.
    /// </summary>
    int? _getTokenCallbackId;

    protected BaseEndpoint(bool mustUsePrivateScope, OAuthGate? oauthGate)
    {
        _MustUsePrivateScope = mustUsePrivateScope;
        // The caller's gate comes before the application's. With neither, or with a gate that has
        // no network parameters, construction fails, so later steps use both without null checks.
        _OAuthGate = oauthGate
            ?? (CoreApplication.HasInstance ? CoreApplication.Instance!.OAuthGate : null)
            ?? throw new ArgumentException("'oauthGate' must not be null");
        _NetworkParameters = _OAuthGate.NetworkParameters ?? throw new ArgumentException("'networkParameters' must not be null");
    }

    protected string DebugModuleName { get; set; } = "Endpoint";
    /// <summary>The user is not asked to sign in if this call needs it.</summary>
    public bool SilentFailure { get; set; }
    protected OAuthGate _OAuthGate { get; }
    protected NetworkParameters _NetworkParameters { get; }

    /// <summary>Behind the services' address, with its query.</summary>
    protected internal string _URL { get; protected set; } = "";
    protected internal string _HttpMethod { get; protected set; } = "GET";
    protected internal Dictionary<string, object?>? _Parameters { get; protected set; }
    /// <summary>
    /// Changes nothing but the content type, and that just for PUT; the method on the wire stays
    /// PUT.
    /// </summary>
    protected bool _usePutAsPatch { get; set; }

    protected HttpCall? _HTTPRequest { get; set; }
    /// <summary>
    /// Null until a reply has come, even if the request was sent or failed without an answer.
    /// </summary>
    protected HttpCall? _HTTPResponse { get; set; }

    /// <summary>
    /// Gives -1 without a reply, where ApiResponseStatus gives 0; callers may depend on either.
    /// </summary>
    public int GetHTTPResponseStatus => _HTTPResponse?.Status ?? -1;
    public int ApiResponseStatus => _HTTPResponse?.Status ?? 0;
    public bool Succeeded() => _HTTPResponse is { Status: >= 200 and <= 299 };

    public void Abort()
    {
        // The call may be waiting for its token or already be on its way, so both stages are
        // handled. A request that is not in the Sent state is left alone.
        if (_getTokenCallbackId is { } waiting) _OAuthGate.CancelAccessTokenRequest(waiting);
        _getTokenCallbackId = null;
        if (_HTTPRequest is { State: HttpState.Sent } request) request.Abort();
    }

    /// <summary>With the right token, to the services' address.</summary>
    private protected void ExecuteWithToken(Action onSuccess, Action<WebError> onError)
    {
        // The gate may call OnToken before its own method returns; this records that it has.
        bool answered = false;
        int? id = null;
        // An ArgumentException is swallowed only once OnToken has run. Before that it goes up to
        // the caller, who would otherwise hear nothing.
        try
        {
            id = _MustUsePrivateScope ? _OAuthGate.GetPrivateAccessToken(SilentFailure, OnToken) : _OAuthGate.GetPublicAccessToken(OnToken);
        }
        catch (ArgumentException error) when (answered)
        {
            // The game has no sign-on. Whoever called has been told so by his completion.
            QuorLogger.Warning(DebugModuleName, error.Message);
        }
        // If OnToken ran during the call above, it has already cleared the field. Storing the id
        // now would leave Abort with a request that is over.
        if (!answered) _getTokenCallbackId = id;

        void OnToken(OAuthError? error)
        {
            answered = true;
            _getTokenCallbackId = null;
            if (error != null) onError(error);
            else Send(_NetworkParameters.GetApiBaseUrl() + _URL, onSuccess, onError);
        }
    }

    private protected void Send(string fullUrl, Action onSuccess, Action<WebError> onError)
    {
        // The local variable ties the callback below to this very request, even if the field has
        // been given another one by then.
        var call = _HTTPRequest = new HttpCall(_HttpMethod, fullUrl);
        // Clears the last answer, so the status properties do not report it while this request
        // runs.
        _HTTPResponse = null;
        // Without a token the request still goes out, but with no Authorization header.
        if (_OAuthGate.TokenForRequests is { Length: > 0 } token) call.Headers["Authorization"] = "bearer " + token;
        call.Headers["User-Agent"] = CoreApplication.GetUserAgent();
        if (_HttpMethod is "POST" or "PUT" or "DELETE" or "PATCH")
        {
            call.Headers["Cache-Control"] = "no-cache";
            _SetRequestParameters(call);
            // Set after the body is written, so this type stands even if _SetRequestParameters has
            // put another into the header.
            call.Headers["Content-Type"] = _usePutAsPatch && _HttpMethod == "PUT" ? PatchMediaType : "application/json; charset=UTF-8";
        }
        CertificateVerifier.Watch(call, _NetworkParameters);
        _LogOnSending();
        call.Send(_ => Complete(call, onSuccess, onError));
    }

    /// <summary>Writes the body.</summary>
    protected virtual void _SetRequestParameters(HttpCall request)
    {
        // Without parameters no body is written here. A derived class whose body is no dictionary
        // overrides this method.
        if (_Parameters != null) request.SetText(Json.Write(_Parameters));
    }

    /// <summary>Null when the body is no error of the services.</summary>
    protected virtual ApiResponseError? _ParseError() => Json.Read<ApiResponseError>(_HTTPResponse!.Text);

    void Complete(HttpCall call, Action onSuccess, Action<WebError> onError)
    {
        if (call.Outcome == HttpOutcome.Reply)
        {
            // Must come first, because Succeeded, _ParseError and the logging below read the
            // response from this field.
            _HTTPResponse = call;
            // A status from 200 to 299 is no error. Otherwise the services' own error is used if
            // its text is not empty, and failing that a general one: a 404 with no such text
            // becomes "request_failure" with 404.
            WebError? error = Succeeded() ? null : _ParseError() is { error.Length: > 0 } refused ? refused : new WebError(kRequestFailureError, call.Status);
            _LogOnCompletion(error);
            // Names the token by the header of this request, since the gate may hold a newer one
            // by now. This comes before onError, so the gate has been told when the caller's
            // completion runs.
            if (error is { status: 401, error: InvalidTokenError }) _OAuthGate.Forget(call.Headers.GetValueOrDefault("Authorization") ?? "");
            if (error == null) onSuccess();
            else onError(error);
            return;
        }
        Dictionary<string, object?> details = new(_GetLogDetails()) { ["parameters"] = _GetCopyOfParameters() };
        // An abort is logged but reported to nobody, so the completion stays silent. Any other
        // outcome without a reply ends in onError.
        bool aborted = call.Outcome == HttpOutcome.Aborted;
        QuorLogger.Error(DebugModuleName + ".receiver", aborted ? "Aborting" : "No response", details);
        if (!aborted) onError(WebError.MakeNoResponseError());
    }

    /// <summary>The answer promised success but cannot be read.</summary>
    private protected WebError Unreadable()
    {
        QuorLogger.Error(DebugModuleName + ".receiver", "The answer cannot be read", _GetLogDetails());
        // Carries the status of the reply, so an error made here can have a status in the 200s.
        return new WebError(kRequestFailureError, GetHTTPResponseStatus);
    }

    /// <summary>
    /// An address in _URL that already starts with "http" is logged as it is; others get the base
    /// address in front.
    /// </summary>
    Dictionary<string, object?> _GetLogDetails() => new()
    {
        ["url"] = _URL.StartsWith("http", StringComparison.Ordinal) ? _URL : _NetworkParameters.GetApiBaseUrl() + _URL,
        ["method"] = _HttpMethod,
    };

    /// <summary>
    /// The logs take this copy, stripped by Json.WithoutSecrets, and not _Parameters itself, from
    /// which the body is written. Without parameters it is empty, not null.
    /// </summary>
    Dictionary<string, object?> _GetCopyOfParameters() => _Parameters == null ? [] : Json.WithoutSecrets(_Parameters);

    void _LogOnSending() =>
        QuorLogger.Info(DebugModuleName + ".sender", "Sending Request", new(_GetLogDetails()) { ["parameters"] = _GetCopyOfParameters() });

    void _LogOnCompletion(WebError? error)
    {
        string status = _HTTPResponse?.Status.ToString(System.Globalization.CultureInfo.InvariantCulture) ?? "null";
        Dictionary<string, object?> details = new(_GetLogDetails()) { ["http_status"] = status };
        if (error == null) QuorLogger.Info(DebugModuleName + ".receiver", "Request Success", new(details) { ["result"] = _HTTPResponse!.Text });
        else QuorLogger.Error(DebugModuleName + ".receiver", "Request Failure", new(details) { ["error"] = error.ToString() });
    }
}
