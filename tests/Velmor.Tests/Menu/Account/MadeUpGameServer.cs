using Velmor.Multiplayer;

namespace Velmor.Tests.Menu.Account;

/// <summary>A game server that answers everything with the same text.</summary>
sealed class MadeUpGameServer : IGameServer
{
    public List<string> Requests { get; } = [];
    public string Answer { get; set; } = "";

    public void Send(string endpoint, string? message, Action<string> onSuccess, Action<Exception> onError)
    {
        Requests.Add(endpoint + message);
        MainThread.Post(() => onSuccess(Answer));
    }
}
