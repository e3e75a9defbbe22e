namespace Velmor.Multiplayer;

/// <summary>Returning to running matches and watching them.</summary>
public sealed partial class LobbyLogic
{
    /// <param name="timeLeft">seconds on the own clock; -1 for a game over days</param>
    public void Reconnect(string gameId, int timeLeft, bool ranked, Data.GameType gameType, string thirdPartyPlayerId,
        Action<string> onSuccess, Action<GameServerError> onError)
    {
        if (ReconnectingInProgress)
        {
            onError(new(GameServerErrorKind.Failed, "Reconnecting in progress."));
            return;
        }
        Enter(gameId, InitGame, onSuccess, onError,
            (answered, failed) => LobbyRestAPI.Reconnect(new(gameId, timeLeft, ranked, gameType, thirdPartyPlayerId), answered, failed));
    }

    /// <param name="faction">whose side to watch; -1 for anybody's</param>
    public void SpectateGame(int faction, string roomId, Action<string> onSuccess, Action<GameServerError> onError) =>
        Enter(roomId, InitObserverGame, onSuccess, onError, (answered, failed) => LobbyRestAPI.SpectateGame(new(faction, roomId), answered, failed));

    public void InitGame(Data.GameData gameData, string gameId)
    {
        RunningMatch.TakeUp(gameData, gameId);
        GameStarted = true;
    }

    public void InitObserverGame(Data.GameData gameData, string gameId)
    {
        RunningMatch.Watch(gameData, gameId);
        GameStarted = true;
    }

    /// <summary>Whoever has left the lobby when the answer comes may play something else.</summary>
    void Enter(string gameId, Action<Data.GameData, string> open, Action<string> onSuccess, Action<GameServerError> onError,
        Action<Action<string>, Action<GameServerError>> ask)
    {
        ReconnectingInProgress = true;
        ask(reply =>
        {
            if (!ReconnectingInProgress) return;
            try
            {
                open(Record<Data.GameData>(reply), gameId);
            }
            catch (Exception error)   // a damaged document can fail anywhere in the rules
            {
                Log.Error($"The running match cannot be opened: {error.Message}");
                Failed(new(GameServerErrorKind.Failed, error.Message));
                return;
            }
            ReconnectingInProgress = false;
            onSuccess(reply);
        }, Failed);

        void Failed(GameServerError error)
        {
            ReconnectingInProgress = false;
            onError(error);
        }
    }
}
