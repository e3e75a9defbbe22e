using Multiplayer.AuthApi;
using Velmor.Multiplayer.AuthApi;
using Velmor.Multiplayer.AuthApi.Models;

namespace Velmor.Tests.Menu.Account;

/// <summary>An account service that accepts everything, unless it is told otherwise.</summary>
sealed class MadeUpAccounts : IAccountService
{
    /// <summary>Each request with its properties.</summary>
    public List<string> Requests { get; } = [];

    /// <summary>Answers by the last part of the path. An exception stands for a broken connection.</summary>
    public Dictionary<string, object> Answers { get; } = [];

    /// <summary>It never answers.</summary>
    public bool IsSilent { get; set; }

    public void Refuse(string operation, string reason, Error error = Error.None)
    {
        var refusal = new FailureResponse { Error = error };
        refusal.Errors.Add(reason);
        Answers[operation] = refusal;
    }

    public void Post<TReply>(string path, object request, Action<TReply> onSuccess, Action<FailureResponse> onFailure, Action<Exception> onError) where TReply : class
    {
        string operation = path[(path.LastIndexOf('/') + 1)..];
        Requests.Add(operation + request);
        if (IsSilent) return;
        MainThread.Post(() =>
        {
            switch (Answers.GetValueOrDefault(operation))
            {
                case FailureResponse refusal: onFailure(refusal); break;
                case Exception error: onError(error); break;
                case TReply reply: onSuccess(reply); break;
                default: onSuccess(AccountJson.Read<TReply>("{}")!); break;
            }
        });
    }
}
