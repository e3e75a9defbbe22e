using System.Globalization;
using PentrixNet.Foundation;
using PentrixNet.Utils;

namespace PentrixNet.Network;

public sealed partial class OAuthGate
{
    /// <summary>Sends one token request at a time and keeps its answer.</summary>
    sealed class RequestSender(NetworkParameters parameters)
    {
        HttpCall? request;

        /// <summary>The tokens of the last request that succeeded.</summary>
        internal AuthenticationTokens? Response { get; private set; }
        internal bool IsBusy => request is { IsDone: false };

        internal void SendRequest(string url, Dictionary<string, object?> form, OAuthCallback onComplete)
        {
            ArgumentNullException.ThrowIfNull(onComplete);
            Response = null;
            var call = request = new HttpCall("POST", url);
            call.Headers["User-Agent"] = CoreApplication.GetUserAgent();
            call.Headers["Cache-Control"] = "no-cache";
            call.SetText(Write(form), "application/x-www-form-urlencoded");
            CertificateVerifier verifier = CertificateVerifier.Watch(call, parameters);
            call.Send(_ =>
            {
                if (call != request || call.Outcome == HttpOutcome.Aborted) return;
                OAuthError? error = ErrorOf(call, verifier);
                if (error == null)
                {
                    Response = Json.Read<AuthenticationTokens>(call.Text);
                    Response!.InitExpiration();
                }
                onComplete(error);
            });
        }

        internal void Reset()
        {
            if (IsBusy) request!.Abort();
            (request, Response) = (null, null);
        }

        static string Write(Dictionary<string, object?> form) => string.Join("&", form.Select(field =>
            $"{Uri.EscapeDataString(field.Key)}={Uri.EscapeDataString(Convert.ToString(field.Value, CultureInfo.InvariantCulture) ?? "")}"));

        static OAuthError? ErrorOf(HttpCall call, CertificateVerifier verifier)
        {
            if (call.Outcome == HttpOutcome.Reply)
            {
                if (Json.Read<OAuthError>(call.Text) is { error.Length: > 0 } refused) return refused;
                if (call.Status == 429) return new("too_many_attempts", "Too many calls", call.Status);
                // Whatever stands there instead, such as a page of a proxy, says nothing about the user's refresh token: no status.
                return Json.Read<AuthenticationTokens>(call.Text) is { access_token.Length: > 0 }
                    ? null
                    : new("request_failure", "The answer holds no token", -1);
            }
            if (call.Outcome == HttpOutcome.NoReply) return OAuthError.MakeTimeoutError();
            return verifier.isValid ? OAuthError.MakeNoResponseError() : OAuthError.MakePublicKeyPinningError();
        }
    }
}
