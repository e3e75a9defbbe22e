using Multiplayer.AuthApi;
using Velmor.Multiplayer.AuthApi.Models;

namespace Velmor.Multiplayer.AuthApi;

/// <summary>
/// Carries requests to the account service. Exactly one of the three actions is called, in a later frame: the service has
/// done it, it refuses, or it has not answered. None is for a call that was aborted.
/// </summary>
public static class AuthRequestController
{
    const string Json = "application/json; charset=UTF-8";
    /// <summary>In seconds. Somebody waits for the answer before a window that covers everything.</summary>
    const float LongestAnswer = 20;

    static AuthRequestController() => App.Resetting += () => Address = "";

    /// <summary>Ends without a slash, as all paths begin with one. Empty while it is not known.</summary>
    public static string Address { get; set; } = "";

    public static HttpCall RequestPostCall<TReply>(string path, string message,
        Action<TReply>? onSuccess, Action<FailureResponse>? onFailure, Action<Exception>? onError) where TReply : class =>
        Send(new HttpCall("POST", GetApiUri(path)).SetText(message, Json), onSuccess, onFailure, onError);

    public static HttpCall RequestGetCall<TReply>(string path,
        Action<TReply>? onSuccess, Action<FailureResponse>? onFailure, Action<Exception>? onError) where TReply : class =>
        Send(new HttpCall("GET", GetApiUri(path)), onSuccess, onFailure, onError);

    public static string GetApiUri(string path) => Address + path;

    public static void AddAuthorizationToken(HttpCall request)
    {
        if (PlayerInfo.me.Token is { Length: > 0 } token) request.Headers["AuthToken"] = token;
    }

    static HttpCall Send<TReply>(HttpCall request,
        Action<TReply>? onSuccess, Action<FailureResponse>? onFailure, Action<Exception>? onError) where TReply : class
    {
        AddAuthorizationToken(request);
        request.TimeLimit = LongestAnswer;
        return request.Send(reply => HandleResponse(reply, onSuccess, onFailure, onError));
    }

    static void HandleResponse<TReply>(HttpCall reply,
        Action<TReply>? onSuccess, Action<FailureResponse>? onFailure, Action<Exception>? onError) where TReply : class
    {
        if (reply.IsAborted) return;
        // The account there would be taken for one of the present server, which would get its token.
        if (!reply.Address.StartsWith(Address + "/", StringComparison.Ordinal)) onError?.Invoke(new IOException("Another server is used now"));
        else if (reply.Outcome != HttpOutcome.Reply) onError?.Invoke(new IOException($"{reply.Outcome}: {reply.Error}"));
        else if (reply.Status != 200) onFailure?.Invoke(FailureProcessor.GetResponse(ReadFailure(reply.Status, reply.Text)));
        else if (AccountJson.Read<TReply>(reply.Text) is { } record) onSuccess?.Invoke(record);
        else onError?.Invoke(new InvalidDataException($"The answer is no {typeof(TReply).Name}"));
    }

    /// <summary>Null when there is nothing to read: another program may answer at this address.</summary>
    static AccountReply? ReadFailure(int status, string body) => status switch
    {
        500 => AccountJson.Read<ServerErrorResponse>(body),
        401 => AccountJson.Read<UnauthorizedResponse>(body),
        429 => new ErrorResponse(Result.Error, Error.TooManyTries),
        _ => AccountJson.Read<ErrorResponse>(body),
    };
}
