/*
 * Answers what devices ask about the lobby: coming and going, opening, joining and finding rooms,
 * and the lists. Register ties each route to a handler that gets the player and his request and
 * returns a reply, or throws a RefusedException to say no. The handlers check first and then let
 * Lobby move the player and tell the others, because Lobby.Join and Lobby.Open take him out of his
 * match and room without asking whether he may enter. Replies that show a room are made after the
 * move, so he is already in them.
 */
using Velmor.Multiplayer;
using Velmor.Multiplayer.Data;
using Velmor.Multiplayer.Messages;

namespace Velmor.Server;

/// <summary>Coming and going, finding a room, the lists.</summary>
sealed class LobbyCalls(ServerCore server, Lobby lobby, PlayerRecords records)
{
    /// <summary>What a device knows as the room of somebody who is in none.</summary>
    const string LobbyId = "lobby";
    const int LongestName = 60, FewestSeats = 2, MostSeats = 5, MostSeatsOfExpansion = 7;
    /// <summary>In minutes. Devices offer no more, and longer ones would be cut without a word.</summary>
    const int LongestClock = 90, LongestClockOfDays = 31 * 24 * 60;

    public void Register(Action<string, string, PlayerAnswer> add)
    {
        // Three routes share one handler, since Lobby.Enter takes him out of a match or a room,
        // whichever he is in.
        add("POST", "Lobby/JoinLobby", Enter);
        add("POST", "Lobby/LeaveRoomAndJoinLobby", Enter);
        add("POST", "Lobby/LeaveRoom", Enter);
        add("PUT", "Lobby/ExitGame", (player, _) =>
        {
            lobby.Leave(player);
            return ServerReply.Done;
        });
        add("POST", "Lobby/JoinRoom", (player, request) => Join(player, request.Xml<Data>().RoomId));
        add("POST", "Lobby/CreateAndJoinRoom", (player, request) => Create(player, request.Xml<LobbyRoom>()));
        add("POST", "Lobby/QuickPlay", (player, request) => FindRoom(player, request.Xml<Preferences>()));

        // A room he is not known to is refused exactly like one that does not exist, so the answer
        // does not give it away.
        add("GET", "Lobby/Room", (player, request) => lobby.Find(request.Value("roomId")) is { } room && room.IsKnownTo(player.Id)
            ? ServerReply.Xml(room.ForList())
            : throw RefusedException.For(JoinRoomErrorStatus.RoomDoesNotExists));
        // Whoever asks for a page gets everything: devices ask again only while a page brings something new.
        add("GET", "Lobby/RoomList", (_, _) => ServerReply.Xml(lobby.Rooms.Where(room => room.IsListed).Select(room => room.ForList()).ToList()));
        add("GET", "Lobby/PlayerList", (_, _) => ServerReply.Xml(lobby.Visitors.Select(lobby.Describe).ToList()));
        add("GET", "Lobby/GameList", (player, _) => ServerReply.Xml(server.Matches.GamesToWatch(player.Id)));
        add("GET", "Lobby/CurrentGames", (player, request) =>
        {
            // The menu asks for them as soon as it opens, perhaps after a match that he left without a connection.
            if (request.Value("elsewhere") != "" && player.IsOfThisStream(request))
                player.PutMatchAside();
            return ServerReply.Json(server.Matches.GamesOf(player.Id));
        });
        add("GET", "Lobby/Stats", (_, request) => Guid.TryParse(request.Value("playerId"), out var id)
            ? ServerReply.JsonText(records.Tell(id))
            : throw new RefusedException("There is no such player."));
        // Counts more than PlayerList shows: players in a match are included here, while Visitors
        // holds only those in the lobby or a room.
        add("GET", "Velmor/AmountOfConnectedPlayers", (_, _) =>
            ServerReply.Plain($"{server.Sessions.All.Count(player => player is { IsSignedIn: true, Place: not Place.Nowhere })}"));
    }

    ServerReply Enter(Session player, ServerRequest request)
    {
        lobby.Enter(player);
        OfferMatches(player);
        return ServerReply.Xml(LobbyId);
    }

    void OfferMatches(Session player) => server.Matches.OffersFor(player.Id).ForEach(offer => player.Send(offer));

    ServerReply Join(Session player, string roomId)
    {
        // Somebody with a seat passes even if the room is not known to him, and is refused further
        // down. Otherwise the id may be that of a running match: without a seat there he hears
        // GameAlreadyStarted, with one YouAreAlreadyInThisRoom. If no such match runs, the room
        // does not exist.
        if (lobby.Find(roomId) is not { } room || !room.IsKnownTo(player.Id) && room.SlotOf(player.Id) < 0)
            throw RefusedException.For(server.Matches.Find(roomId) is not { IsOver: false } match ? JoinRoomErrorStatus.RoomDoesNotExists
                : match.SeatOf(player.Id) == null ? JoinRoomErrorStatus.GameAlreadyStarted : JoinRoomErrorStatus.YouAreAlreadyInThisRoom);
        if (WhatKeepsOut(player, room) is { } reason)
        {
            // The room hears of those it kept out, but not of a member who merely asked twice.
            if (reason != JoinRoomErrorStatus.YouAreAlreadyInThisRoom)
                room.TellOfRefusal(player, reason);
            throw RefusedException.For(reason);
        }
        // The host of his last room has just started it, and he has not heard of it.
        var isAwaited = player.Place == Place.Match;
        // Sets his place to Room, so whether he was in a match had to be read before.
        lobby.Join(player, room);
        if (isAwaited)
            OfferMatches(player);
        return ServerReply.Xml(room.ForMember(lobby.Describe));
    }

    /// <summary>
    /// Null lets him in. The order decides what he hears when several reasons apply: a full room
    /// that is choosing mats answers PlayersAreChoosingMats. An invitation lifts only the rating
    /// limits, not the tests above it.
    /// </summary>
    JoinRoomErrorStatus? WhatKeepsOut(Session player, Room room)
    {
        if (room.SlotOf(player.Id) >= 0)
            return JoinRoomErrorStatus.YouAreAlreadyInThisRoom;
        if (room.Choice != null)
            return JoinRoomErrorStatus.PlayersAreChoosingMats;
        if (room.IsFull)
            return JoinRoomErrorStatus.RoomIsFull;
        // Whom a member has invited is welcome: two friends are 200 apart after their first ranked game.
        if (!room.Settings.IsRanked || room.HasInvited(player.Id))
            return null;
        var rating = records.StandingOf(player.Id).Rating;
        // Both limits belong to the range: with MinELO 1000 a rating of 1000 gets in and 999 does
        // not.
        if (rating < room.Settings.MinELO)
            return JoinRoomErrorStatus.YourEloIsTooLow;
        return rating > room.Settings.MaxELO ? JoinRoomErrorStatus.YourEloIsTooHigh : null;
    }

    ServerReply Create(Session player, LobbyRoom wish)
    {
        // Tested after cleaning, so a name of which nothing is left is refused too.
        var name = CleanText.Line(wish.Name, LongestName);
        RefusedException.Unless(name != "", "A room needs a name.");
        var mostSeats = wish.Drovenfall ? MostSeatsOfExpansion : MostSeats;
        // Six seats are refused without Drovenfall and allowed with it. A wrong number of seats is
        // an error, whereas a wrong clock below is only moved into its range.
        RefusedException.Unless(wish.MaxPlayers >= FewestSeats && wish.MaxPlayers <= mostSeats, "A room cannot have so many seats.");
        // Copied field by field, so the id is made here and ranked rooms get their fixed rules
        // whatever was wished. The clock is clamped in minutes: 0 becomes 1, 120 becomes 90, and
        // 50000 in an asynchronous room becomes 44640. A value from Faults is taken as it is.
        var room = new Room(new LobbyRoom
        {
            RoomId = Guid.NewGuid().ToString("N"),
            Name = name,
            MaxPlayers = wish.MaxPlayers,
            PlayerClockTime = server.Faults.ClockMinutes ?? Math.Clamp(wish.PlayerClockTime, 1, wish.IsAsynchronous ? LongestClockOfDays : LongestClock),
            IsAsynchronous = wish.IsAsynchronous,
            Drovenfall = wish.Drovenfall,
            IsRanked = wish.IsRanked,
            MinELO = wish.MinELO,
            MaxELO = wish.MaxELO,
            // Ranked games are the same for everybody.
            PromoCardsEnabled = wish.PromoCardsEnabled || wish.IsRanked,
            IsPrivate = wish.IsPrivate && !wish.IsRanked,
            AllRandom = wish.AllRandom || wish.IsRanked,
        }, player);
        // Only now does he leave his match or his old room; a refused wish leaves him where he
        // was.
        lobby.Open(room);
        return ServerReply.Xml(room.ForMember(lobby.Describe));
    }

    /// <summary>Where the fewest are missing. The device joins by itself.</summary>
    ServerReply FindRoom(Session player, Preferences wish)
    {
        if (player.Place != Place.Lobby)
            throw RefusedException.For(QuickPlayErrorStatus.YouAreNotInLobby);
        var rating = records.StandingOf(player.Id).Rating;
        // The number of seats must match exactly, while IncludeDLC also accepts rooms without
        // Drovenfall. Of rooms with two, one and one free seats, MinBy takes the first with one,
        // which is the one opened earlier.
        var found = lobby.Rooms
            .Where(room => room.IsListed && !room.IsFull && room.Settings.MaxPlayers == wish.NumberOfPlayers
                && room.Settings.IsRanked == wish.IsRanked && room.Settings.IsAsynchronous == wish.IsAsynchronous
                && (wish.IncludeDLC || !room.Settings.Drovenfall)
                && (!wish.IsRanked || rating >= room.Settings.MinELO && rating <= room.Settings.MaxELO))
            .MinBy(room => room.Seats.Count(seat => seat.IsFree));
        // Nothing is reserved: the room may fill before the device joins, so Join checks
        // everything again.
        return found != null ? ServerReply.Xml(found.Id) : throw RefusedException.For(QuickPlayErrorStatus.NoGameFound);
    }
}
