using PentrixNet.Utils;

namespace PentrixNet.Network.RestApi;

/// <summary>The error is null on success.</summary>
public delegate void EndpointCallback(WebError? error);

/// <summary>A call that only succeeds or fails.</summary>
public abstract class Endpoint(bool mustUsePrivateScope, OAuthGate? oauthGate) : BaseEndpoint(mustUsePrivateScope, oauthGate)
{
    public void Execute(EndpointCallback? onCompletion = null) => ExecuteWithToken(() => onCompletion?.Invoke(null), error => onCompletion?.Invoke(error));
}

/// <summary>A call that brings something back.</summary>
public abstract class Endpoint<T>(bool mustUsePrivateScope, OAuthGate? oauthGate) : BaseEndpoint(mustUsePrivateScope, oauthGate) where T : class
{
    public void Execute(Action<T?, WebError?>? onCompletion) =>
        ExecuteWithToken(() => ProcessResponse(onCompletion), error => onCompletion?.Invoke(null, error));

    /// <summary>To a whole address, with the token that there is.</summary>
    private protected void _Execute(string fullUrl, Action<T?, WebError?>? onCompletion) =>
        Send(fullUrl, () => ProcessResponse(onCompletion), error => onCompletion?.Invoke(null, error));

    /// <summary>Reads the body and completes.</summary>
    protected abstract void ProcessResponse(Action<T?, WebError?>? onCompletion);

    /// <summary>Completes with what the reply holds; one that lacks it is a failure.</summary>
    private protected void Complete<TReply>(Action<T?, WebError?>? onCompletion, Func<TReply, T?> read) where TReply : class
    {
        T? result = Json.Read<TReply>(_HTTPResponse!.Text) is { } reply ? read(reply) : null;
        onCompletion?.Invoke(result, result == null ? Unreadable() : null);
    }
}
