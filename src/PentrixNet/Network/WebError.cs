namespace PentrixNet.Network;

/// <summary>Why a request to the account services came to nothing. The members have the names of the protocol.</summary>
public class WebError
{
    public const string kNoResponseError = "no_response", kTimeoutError = "timeout", kPublicKeyPinningError = "public_key_pinning_error";

    public string? error = "";
    public int status = -1;

    /// <summary>The services take this call again in a while.</summary>
    public bool IsForTooManyTries => status == 429;

    public WebError() { }
    public WebError(string error, int status) => (this.error, this.status) = (error, status);

    public static WebError MakeNoResponseError() => new(kNoResponseError, -1);
    public static WebError MakeTimeoutError() => new(kTimeoutError, -1);
    public static WebError MakePublicKeyPinningError() => new(kPublicKeyPinningError, -1);

    /// <summary>Null when the error does not come from a token request.</summary>
    public OAuthError? GetOAuthError => ToChildError<OAuthError>();
    public T? ToChildError<T>() where T : WebError => this as T;

    public override string ToString() => $"[{status}] {error}";
}

/// <summary>A token could not be had.</summary>
public sealed class OAuthError : WebError
{
    public string? error_description = "";

    public OAuthError() { }
    public OAuthError(string errorName, string errorDescription, int status) : base(errorName, status) => error_description = errorDescription;

    public static new OAuthError MakeNoResponseError() => new(kNoResponseError, "There was no response", -1);
    public static new OAuthError MakeTimeoutError() => new(kTimeoutError, "The request timed out", -1);
    public static new OAuthError MakePublicKeyPinningError() =>
        new(kPublicKeyPinningError, "The signature of the server's SSL certificate doesn't match expectations", -1);
    public static OAuthError MakeSilentAuthError() => new("no_private_token", "The OAuthGate required a private token but silently failed.", -1);
}
