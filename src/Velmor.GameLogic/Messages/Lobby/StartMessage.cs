/*
 * Builds the online match from what the server dealt and moves the player from the lobby into the
 * game. ExecuteLogic checks that a room is joined and the document readable, then stops the
 * lobby's messages, calls InitGame and loads the scene. InitGame fills a new GameManager and
 * OnlineSeats.Current side by side, so both hold the same players.
 */
using Velmor.GameLogic.Services;
using Velmor.Multiplayer.Data;

namespace Velmor.Multiplayer.Messages;

/// <summary>The match of the own room begins.</summary>
public class StartMessage(string data) : AnyRoomMessage
{
    const int Person = 0;
    const int MediumBot = 2;

    /// <summary>What the server dealt, as a document.</summary>
    public string? data = data;

    protected override void ExecuteLogic(ILobby lobby, IPlayerList playerList, IGameList gameList, IAnyGameRoom gameRoom)
    {
        // Who has left the room just before is asked back by the lobby.
        if (PlayerInfo.me.CurrentLobbyRoom == null || Read<GameInit>(data) is not { } start)
            return;
        lobby.OnGameStarted();
        // The match must exist before the scene is loaded below.
        InitGame(start);
        lobby.LoadGameScene();
    }

    public static void InitGame(GameInit start)
    {
        var game = GameServices.CurrentGame ?? throw new InvalidOperationException("No game can hold the match");
        game.CreateNewGameManager();
        var match = game.GameManager!;
        match.InitMultiplayer();
        var (seats, me) = (OnlineSeats.Current, PlayerInfo.me);
        foreach (var player in start.Players.OrderBy(player => player.Faction))
        {
            // The own seat is known by its id; its faction is kept to find the own index after
            // sorting.
            if (player.Id == me.PlayerStats.Id)
                me.Faction = player.Faction;
            seats.AddPlayer(new PlayerData(player.Name, player.Id, player.Faction, start.PlayerClockTime));
            // Bots share one id, so the id alone tells them from people. A bot gets level 2, a
            // person 0.
            var level = player.Id == PlayerData.BotId ? MediumBot : Person;
            match.InitPlayer(player.Faction, player.Mat, player.CombatCards, player.ObjectiveCards, level, player.Name);
        }
        match.SortPlayers();
        // Looked up only after SortPlayers, since sorting can change the positions.
        var ownIndex = match.GetPlayersFactions().FindIndex(faction => (int)faction == me.Faction);
        match.DisableTestingMode();
        // InitGame does not itself require a room; without one, both room options below are false.
        var room = me.CurrentLobbyRoom;
        match.StartMultiplayer(start.NumberOfPlayers, ownIndex, start.StructureBonusCard, start.IsRanked, start.IsAsynchronous,
            room?.IsPrivate == true, room?.PromoCardsEnabled == true);
        seats.StartMultiplayer(match);
        seats.AdjustOwnerPlayer();
        seats.StartingPlayerClock = start.PlayerClockTime;
        // A new match starts with an empty chat and nothing left in the outgoing queue.
        seats.RestoredChatMessages([]);
        seats.ResetOutgoingMessages();
    }
}
