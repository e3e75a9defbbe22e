/*
 * Hands each request on to RequestController unchanged and returns its HttpCall, so the account
 * code depends only on the interface. It keeps no state of its own.
 */
namespace Velmor.Multiplayer;

/// <summary>Lets the account, which stands below online games, talk to the game server.</summary>
public sealed class GameServerForAccount : IGameServerAccess
{
    public HttpCall Get(string path, Action<string> onSuccess, Action<GameServerError>? onError) => RequestController.RequestGetCall(path, onSuccess, onError);

    public HttpCall Post(string path, string body, bool asJson, Action<string> onSuccess, Action<GameServerError>? onError) =>
        RequestController.RequestPostCall(path, body, asJson, onSuccess, onError);

    public HttpCall Put(string path, string body, bool asJson, Action<string> onSuccess, Action<GameServerError>? onError) =>
        RequestController.RequestPutCall(path, body, asJson, onSuccess, onError);

    public HttpCall GetFunction(string path, Action<string> onSuccess, Action<GameServerError>? onError) =>
        RequestController.RequestGetCallForAzureFunction(path, onSuccess, onError);

    /// <summary>
    /// Resets the request side and the counter of the last message together, so that neither goes
    /// on from an earlier count while the other starts afresh.
    /// </summary>
    public void BeginNumbering()
    {
        RequestController.Reset();
        MessageExecutor.ResetLastMessageCounter();
    }
}
