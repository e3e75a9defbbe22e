using Multiplayer.AuthApi;
using Velmor.Multiplayer.AuthApi.Models;

namespace Velmor.Multiplayer.AuthApi;

/// <summary>Keeps the accounts, somewhere on a server.</summary>
public interface IAccountService
{
    /// <summary>Calls exactly one of the three, on the main thread and never before this call has returned.</summary>
    void Post<TReply>(string path, AccountRecord request, Action<TReply>? onSuccess, Action<FailureResponse>? onFailure, Action<Exception>? onError) where TReply : AccountReply;
    void Get<TReply>(string path, Action<TReply>? onSuccess, Action<FailureResponse>? onFailure, Action<Exception>? onError) where TReply : class;
}
