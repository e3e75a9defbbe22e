using Velmor.GameLogic;
using Velmor.Multiplayer.Data;

namespace Velmor.Multiplayer.Messages;

/// <summary>A match waits for this player.</summary>
public class GameInProgressMessage(string roomId, int timeLeftInSeconds, GameType gameType, bool rankedGame) : AnyRoomMessage
{
    public string? roomId = roomId;
    public int timeLeftInSeconds = timeLeftInSeconds;
    public GameType gameType = gameType;
    public bool rankedGame = rankedGame;
    /// <summary>All others have left for good: whoever ends it now has won.</summary>
    public bool isLastPlayer;
    /// <summary>After an outage: the seat waits as long as the match lasts, and he loses nothing by staying away.</summary>
    public bool isExcused;
    // No device reads these.
    public bool drovenfall;
    public Faction playerFaction;
    public PlayerMatType playerMatType;

    protected override void ExecuteLogic(ILobby lobby, IPlayerList playerList, IGameList gameList, IAnyGameRoom gameRoom)
    {
        if (gameType == GameType.Asynchronous)
            lobby.ShowPlayAndGoReconnectPanel(roomId ?? "", timeLeftInSeconds, gameType, rankedGame);
        else
            lobby.ShowPlayAndStayReconnectPanel(roomId ?? "", timeLeftInSeconds, GameType.Synchronous, rankedGame, isLastPlayer, isExcused);
    }
}

/// <summary>A match has not waited any longer.</summary>
public class TimeToReconnectPassedMessage(int timeToReconnectInMinutes, bool rankedGame, GameType gameType) : AnyRoomMessage
{
    /// <summary>In place of the minutes: for a long time nobody could go on, and so he has not lost.</summary>
    public const int DoesNotCount = 0;

    public int timeToReconnectInMinutes = timeToReconnectInMinutes;
    public bool rankedGame = rankedGame;
    public GameType gameType = gameType;

    protected override void ExecuteLogic(ILobby lobby, IPlayerList playerList, IGameList gameList, IAnyGameRoom gameRoom)
        => lobby.ShowGameInterruptedPanel(gameType, rankedGame, timeToReconnectInMinutes);
}
