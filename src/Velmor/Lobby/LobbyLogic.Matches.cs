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
        ReconnectingInProgress = true;
        LobbyRestAPI.Reconnect(new(gameId, timeLeft, ranked, gameType, thirdPartyPlayerId),
            Answered(Opening(gameId, InitGame, onSuccess, onError)), Answered(onError));

        Action<T> Answered<T>(Action<T> goOn) => InThisVisit<T>(answer =>
        {
            ReconnectingInProgress = false;
            goOn(answer);
        });
    }

    /// <param name="faction">whose side to watch; -1 for anybody's</param>
    public void SpectateGame(int faction, string roomId, Action<string> onSuccess, Action<GameServerError> onError) =>
        LobbyRestAPI.SpectateGame(new(faction, roomId), InThisVisit(Opening(roomId, InitObserverGame, onSuccess, onError)), InThisVisit(onError));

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

    static Action<string> Opening(string gameId, Action<Data.GameData, string> open, Action<string> onSuccess, Action<GameServerError> onError) => reply =>
    {
        try
        {
            open(Record<Data.GameData>(reply), gameId);
        }
        catch (Exception error)   // a damaged document can fail anywhere in the rules
        {
            Log.Error($"The running match cannot be opened: {error.Message}");
            onError(new(GameServerErrorKind.Failed, error.Message));
            return;
        }
        onSuccess(reply);
    };

    /// <summary>Whoever has left the lobby when the answer comes may play something else, or ask for it.</summary>
    Action<T> InThisVisit<T>(Action<T> answered)
    {
        int askedIn = visit;
        return answer =>
        {
            if (askedIn == visit) answered(answer);
        };
    }
}
