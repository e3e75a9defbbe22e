/*
 * Turns a server's record into the live match. Load writes the stored state into the current game,
 * and AddSeats then registers one seat per player of that match with the MultiplayerController.
 * TakeUp also claims the player's own seat, clock and chat, while Watch starts spectator mode and
 * claims no seat. In both, the controller's init call comes after the seats and the room id are
 * set. GameServices.CurrentGame must exist before either is called.
 */
using System.Xml;
using Velmor.GameLogic.Services;
using Velmor.Multiplayer.Messages;

namespace Velmor.Multiplayer;

/// <summary>Makes the match of a server's record the current one, with the seats at its table.</summary>
public static class RunningMatch
{
    /// <summary>The player goes on in a match of his own.</summary>
    public static void TakeUp(Data.GameData record, string gameId)
    {
        GameManager match = Load(record);
        match.SetAmountOfCombatCardsLeft();
        // The callback runs for each human seat, and only the one with this player's id sets
        // faction, room and owner. AddSeats calls it before that seat is handed to the controller.
        AddSeats(record, match, seat =>
        {
            if (seat.Id != PlayerInfo.me.PlayerStats.Id) return;
            PlayerInfo.me.Faction = seat.Faction;
            PlayerInfo.me.RoomId = gameId;
            match.SetOwnerIdFromFaction((Faction)seat.Faction);
        });
        MultiplayerController.Instance.InitAfterReturnToGame(match, record.PlayerClock, record.MessageCounter);
        // A record without chat is read as an empty JSON list, so the controller gets an empty
        // list and not null.
        string talk = string.IsNullOrEmpty(record.ChatInJsonFormat) ? "[]" : record.ChatInJsonFormat;
        MultiplayerController.Instance.RestoredChatMessages(GameSerializer.JsonMessageDeserializer<List<ChatMessage>>(talk) ?? []);
        ReconnectManager.LookForLostStep(match, gameId);
    }

    public static void Watch(Data.GameData record, string gameId)
    {
        GameManager match = Load(record);
        match.StartSpectatorMode();
        AddSeats(record, match, static _ => { });
        PlayerInfo.me.RoomId = gameId;
        MultiplayerController.Instance.InitObserverGame(match, record.MessageCounter);
    }

    static GameManager Load(Data.GameData record)
    {
        Game game = GameServices.CurrentGame!;
        game.LoadFromString(record.GameState);
        return game.GameManager!;
    }

    /// <param name="onPerson">is told the seat of each person</param>
    static void AddSeats(Data.GameData record, GameManager match, Action<PlayerData> onPerson)
    {
        // "3 5" gives the set {3, 5}; a missing text gives an empty set, and a part that is no
        // whole number throws.
        HashSet<int> leavers = [.. (record.LeaversFactions ?? "").Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(int.Parse)];
        foreach (Player player in match.players)
        {
            int faction = (int)player.matFaction.faction;
            PlayerData seat;
            // A seat played by the machine is still told apart: with its faction among the leavers
            // it gets LeaverId, otherwise BotId.
            if (player.IsHuman) onPerson(seat = SeatOf(player, faction, record));
            else seat = NewSeat(player.Name, leavers.Contains(faction) ? PlayerData.LeaverId : PlayerData.BotId, faction);
            MultiplayerController.Instance.AddPlayer(seat);
        }
    }

    static PlayerData SeatOf(Player player, int faction, Data.GameData record)
    {
        // Seats are matched by faction number, not by name or position. A human player whom the
        // record does not list still gets a seat, marked as a leaver, so no player of the match
        // goes without one.
        if (record.Players.Find(seat => seat.Faction == faction) is { } known) return known;
        Log.Warning($"The server names nobody for the seat of {player.matFaction.faction}");
        return NewSeat(player.Name, PlayerData.LeaverId, faction);
    }

    static PlayerData NewSeat(string name, Guid id, int faction) => new() { Name = name, Id = id, Faction = faction, MapLoaded = true };
}
