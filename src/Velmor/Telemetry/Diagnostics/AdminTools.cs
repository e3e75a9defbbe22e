/*
 * Sends DELETE requests to the admin service of the staging server and sorts the answers into
 * success and error. ClearStagingCache builds on RequestDeleteCall, which returns the call at
 * once; Finish later invokes at most one of the two callbacks, and both may be null.
 */
using System.Xml;

namespace Velmor.Multiplayer.Admin;

/// <summary>Calls for the people who look after the test server.</summary>
public static class AdminTools
{
    public const string ENDPOINT = "https://staging.velmor.example/services/";
    public const string ADMIN_SERVICE = "AdminService.svc/";
    public const string CLEAR_STAGING_ENDPOINT = "ClearStagingCache";

    public static void ClearStagingCache(Action<string>? onSuccess, Action<Exception>? onError) =>
        RequestDeleteCall(ADMIN_SERVICE + CLEAR_STAGING_ENDPOINT, "", onSuccess, onError);

    public static HttpCall RequestDeleteCall(string endpoint, string message, Action<string>? onSuccess, Action<Exception>? onError) =>
        new HttpCall("DELETE", GetApiUri(endpoint).AbsoluteUri)
            .SetText(message, "application/xml; charset=UTF-8")
            .Send(call => Finish(call, onSuccess, onError));

    /// <summary>
    /// The base ends with a slash, so the endpoint is given without one in front.
    /// </summary>
    public static Uri GetApiUri(string endpoint) => new(ENDPOINT + endpoint);

    internal static void Finish(HttpCall call, Action<string>? onSuccess, Action<Exception>? onError)
    {
        // Only a failed call with a handler passes on its own error text. Without a handler it
        // falls to the next branch and is logged.
        if (call.Outcome == HttpOutcome.Failed && onError != null) onError(new HttpRequestException(call.Error));
        else if (call.Outcome != HttpOutcome.Reply)
        {
            DebugLog.LogError("No response from " + call.Address);
            onError?.Invoke(new HttpRequestException(""));
        }
        else if (call.Status == 200) onSuccess?.Invoke(call.Text);
        else
        {
            string text = MessageOf(call.Text);
            // Any status but 200 ends here, even 204; 408 gets its own exception type so that
            // callers can tell a timeout.
            Exception error = call.Status == 408 ? new TimeoutException(text) : new HttpRequestException(text);
            if (onError != null) onError(error);
            else DebugLog.LogError(error.Message);
        }
    }

    /// <summary>The server wraps its messages in an element; whatever stands before it sends plain text.</summary>
    static string MessageOf(string body)
    {
        // An element such as <string>Busy</string> gives "Busy". Plain text or an empty body is no
        // XML, so the reader throws and the body is returned as it came.
        try
        {
            using var reader = XmlReader.Create(new StringReader(body));
            var document = new XmlDocument { XmlResolver = null };
            document.Load(reader);
            return document.DocumentElement?.InnerText ?? body;
        }
        catch (XmlException)
        {
            return body;
        }
    }
}
