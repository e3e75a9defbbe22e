using Multiplayer.AuthApi;
using Velmor.Multiplayer.AuthApi.Models;

namespace Velmor.Multiplayer.AuthApi;

/// <summary>Speaks with the account service.</summary>
/// <param name="address">ends without a slash; the paths begin with one</param>
public sealed class AuthRequestController(string address) : IAccountService
{
    const string Json = "application/json; charset=UTF-8";
    /// <summary>In seconds. Somebody waits for the answer before a window that covers everything.</summary>
    const float LongestAnswer = 20;

    public void Post<TReply>(string path, AccountRecord request, Action<TReply>? onSuccess, Action<FailureResponse>? onFailure, Action<Exception>? onError) where TReply : AccountReply =>
        Send(new HttpCall("POST", address + path).SetText(AccountJson.Write(request), Json), onSuccess, onFailure, onError);

    public void Get<TReply>(string path, Action<TReply>? onSuccess, Action<FailureResponse>? onFailure, Action<Exception>? onError) where TReply : class =>
        Send(new HttpCall("GET", address + path), onSuccess, onFailure, onError);

    static void Send<TReply>(HttpCall call, Action<TReply>? onSuccess, Action<FailureResponse>? onFailure, Action<Exception>? onError) where TReply : class
    {
        if (PlayerInfo.me.Token is { Length: > 0 } token) call.Headers["AuthToken"] = token;
        call.TimeLimit = LongestAnswer;
        call.Send(reply => HandleResponse(reply, onSuccess, onFailure, onError));
    }

    static void HandleResponse<TReply>(HttpCall reply, Action<TReply>? onSuccess, Action<FailureResponse>? onFailure, Action<Exception>? onError) where TReply : class
    {
        if (reply.Outcome != HttpOutcome.Reply) onError?.Invoke(new IOException($"{reply.Outcome}: {reply.Error}"));
        else if (reply.Status != 200) onFailure?.Invoke(FailureProcessor.GetResponse(ReadFailure(reply.Status, reply.Text)));
        else if (AccountJson.Read<TReply>(reply.Text) is { } record) onSuccess?.Invoke(record);
        else onError?.Invoke(new InvalidDataException($"The answer is no {typeof(TReply).Name}"));
    }

    /// <summary>Null when there is nothing to read: another program may answer at this address.</summary>
    static AccountReply? ReadFailure(int status, string body) => status switch
    {
        500 => AccountJson.Read<ServerErrorResponse>(body),
        401 => AccountJson.Read<UnauthorizedResponse>(body),
        _ => AccountJson.Read<ErrorResponse>(body),
    };
}
