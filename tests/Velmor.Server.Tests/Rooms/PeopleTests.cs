/*
 * Checks what the server keeps about people beyond a single room: friends and requests, presence,
 * ratings and match history, reviews and registered devices. Two guests are in the lobby before
 * each test, and a third is added where needed. Most checks go through the same requests a device
 * sends, while server.Core is used directly to set up friendships, sessions and match results.
 * Where data must last, the test restarts the server and signs the guests in again under the same
 * names before it reads.
 */
using System.Text.Json;
using Velmor.GameLogic;
using Velmor.Multiplayer.Data;
using Velmor.Multiplayer.Messages;
using Velmor.Utilities;

namespace Velmor.Server.Tests.Rooms;

public sealed class PeopleTests : IDisposable
{
    readonly TestServer server = new();
    readonly Guest ann, ben;

    public PeopleTests() => (ann, ben) = (new(server, "Annabel"), new(server, "Benjamin"));

    public void Dispose() => server.Dispose();

    /// <summary>
    /// Ann's device asks for anyone's figures; the player is named only in the query.
    /// </summary>
    PlayerStats StatsOf(Guest guest) => PlayerStats.FromJson(ann.Device.Get($"Lobby/Stats?playerId={guest.Id}").Text);

    [Fact]
    public void Friends_are_shown_where_they_are()
    {
        // Only Ann's list gets the entry; Ben's stays empty, which the last query of this test
        // relies on.
        server.Core.Accounts.Book.Find(ann.Id)!.Friends.Add(ben.Id);
        ben.Create(new("Room", 2, 45, false, 0, 0, true, false, false, true, true));
        // Of the friend, an unknown id and the asker herself, only the friend may come back, hence
        // Single.
        var asked = Uri.EscapeDataString(JsonSerializer.Serialize(new[] { ben.Id, Guid.NewGuid(), ann.Id }));
        var friend = GameSerializer.DeserializeObject<List<PlayerInfo>>(ann.Device.Get("Friends/FriendsData?friendsIds=" + asked).Text)!.Single();
        Assert.Equal((ben.Id, PlayerStatus.InRoom, ben.Room, 1000), (friend.PlayerStats.Id, friend.PlayerStatus, friend.RoomId, friend.PlayerStats.ELO));
        Guest.Ok(ben.Device.Send("PUT", "Lobby/ExitGame", "{}"));
        Assert.Contains("<PlayerStatus>Offline", ann.Device.Get("Friends/FriendsData?friendsIds=" + asked).Text);
        // The ids include Ann's, but she is not on Ben's list, so he learns nothing about her.
        Assert.Equal("<ArrayOfPlayerInfo />", ben.Device.Get("Friends/FriendsData?friendsIds=" + asked).Text);
        Guest.Refused(ann.Device.Get("Friends/FriendsData?friendsIds=all"));
    }

    /// <summary>His game was started anew, and the list was read just before it had signed in.</summary>
    [Fact]
    public void Whoever_comes_back_to_the_lobby_is_found_although_he_never_left_it()
    {
        ann.Read();
        // A new token takes Ben out of the lobby list without his having left. Ann's inbox was
        // emptied before, so the message found at the end can only come from his return.
        server.Core.Alone(() => server.Core.Sessions.NewToken(ben.Id));
        Assert.DoesNotContain("Benjamin", ann.Device.Get("Lobby/PlayerList").Text);
        _ = new Guest(server, "Benjamin");
        Assert.Contains("Benjamin", ann.Read().OfType<LobbyPlayerMessage>().Single().playerInfo);
    }

    [Fact]
    public void Who_is_added_is_asked_and_may_refuse()
    {
        // Looked up at each use, so that no account object is carried over a restart.
        Account AccountOf(Guest guest) => server.Core.Accounts.Book.Find(guest.Id)!;
        // Puts each open request into one line, such as "Benjamin InvitationSent NotDisplayed
        // Offline". Ben is in the lobby at that moment, yet he is shown as offline while the
        // request is open.
        string[] Requests(Guest guest)
        {
            var others = GameSerializer.DeserializeObject<List<PlayerInfo>>(guest.Device.Get("RelationshipService.svc/Relationships").Text)!;
            return [.. others.Select(static other => $"{other.PlayerStats.Name} {other.RelationshipType} {other.Invitation!.Status} {other.PlayerStatus}")];
        }
        // The body is a JSON string with the asker's id; who answers follows from the device that
        // sends it.
        ServerReply Answer(Guest guest, string call, Guest asker) => guest.Device.Send("PUT", "RelationshipService.svc/" + call, $"\"{asker.Id}\"");

        Assert.True(server.Core.Accounts.Friendships.Add(AccountOf(ann), AccountOf(ben)));
        Assert.Equal(["Benjamin InvitationSent NotDisplayed Offline"], Requests(ann));
        Guest.Ok(Answer(ben, "InvitationStatus", ann));
        // Ben's note that he has seen the request must outlast the restart, as the status
        // Displayed shows below.
        server.Restart();
        // From here on these two send the requests, and the first pair serves only for its ids.
        Guest annAgain = new(server, "Annabel"), benAgain = new(server, "Benjamin");
        Assert.Equal(["Annabel InvitationReceived Displayed Offline"], Requests(benAgain));
        Guest.Refused(Answer(annAgain, "Invitation", benAgain));   // he has not asked her
        Guest.Ok(Answer(benAgain, "Invitation", annAgain));
        Assert.Equal([ann.Id], AccountOf(ben).Friends);
        // An accepted request is no longer listed on either side.
        Assert.Empty(Requests(annAgain).Concat(Requests(benAgain)));

        // Who is taken off a list is neither asked nor told.
        Guest.Ok(annAgain.Device.Send("DELETE", $"RelationshipService.svc/Relationship?playerId={ben.Id}", ""));
        Assert.Empty(Requests(annAgain).Concat(Requests(benAgain)));
        // The guest built here only brings the account into being; the next line signs in again
        // under the same name.
        Assert.True(server.Core.Accounts.Friendships.Add(AccountOf(ben), AccountOf(new Guest(server, "Cidney"))));
        var cid = new Guest(server, "Cidney");
        // The same DELETE ends a friendship, turns down a request and withdraws one's own. It
        // clears both sides, so sending it again is refused.
        Guest.Ok(cid.Device.Send("DELETE", $"RelationshipService.svc/Relationship?playerId={ben.Id}", ""));
        Assert.Empty(Requests(cid).Concat(Requests(benAgain)));
        Guest.Refused(cid.Device.Send("DELETE", $"RelationshipService.svc/Relationship?playerId={ben.Id}", ""));

        // Whoever thinks better of it asks no longer.
        Assert.True(server.Core.Accounts.Friendships.Add(AccountOf(annAgain), AccountOf(cid)));
        Assert.Single(Requests(cid));
        Guest.Ok(annAgain.Device.Send("DELETE", $"RelationshipService.svc/Relationship?playerId={cid.Id}", ""));
        server.Restart();
        Assert.Empty(Requests(new Guest(server, "Cidney")));
    }

    [Fact]
    public void A_finished_match_changes_ratings_totals_and_history()
    {
        var cid = new Guest(server, "Cidney");
        var before = StatsOf(ann);
        // The values of a new account: rating 1000, karma 50, no place in the ranking and no
        // games.
        Assert.Equal((1000, 50, 0L, "[1000]", 0), (before.ELO, before.Karma, before.RankingPosition, before.ELOListString, before.GetGamesHistory().Count));
        var match = new GameManager();
        // Seat, faction and mat share one number, so a player's totals are found at
        // FactionStats[seat][seat].
        match.InitServer([.. Enumerable.Range(0, 4)
            .Select(seat => new MatAndFactionSelection.PlayerEntry($"Seat {seat}", seat < 3 ? 0 : 2, true, seat, seat, Guid.Empty))], true, true, true);
        // Marked as finished by hand, as no turn is played. The coins must be set before
        // CalculateStats, and give the order seat 2, 0, 3, 1.
        match.IsRanked = match.EndGamePerformed = true;
        match.players[2].Coins = 40;
        match.players[0].Coins = 30;
        match.players[3].Coins = 25;
        match.players[1].Coins = 20;
        var results = match.CalculateStats();
        // Cid had the most, but a bot earned it for him. Ben is the last of those who stayed, and still comes before him.
        Store("m1");

        // They sit in the lobby, and see it at once.
        var news = ann.Read().OfType<LobbyPlayerMessage>().Select(message => message.playerInfo!);
        Assert.Contains(news, text => text.Contains($"{ann.Id}") && text.Contains("<Karma>55</Karma>"));

        // Everything below is read from what was kept, not from the running server that took the
        // result.
        server.Restart();
        var again = new Guest(server, "Annabel");
        PlayerStats Read(Guid id) => PlayerStats.FromJson(again.Device.Get($"Lobby/Stats?playerId={id}").Text);
        var (first, second, left) = (Read(ann.Id), Read(ben.Id), Read(cid.Id));
        // Ratings rank only the three people, with the leaver last: Ann gains 100, Ben stays level
        // and Cid loses 100, although Cid's seat had the most coins.
        Assert.Equal((1100, 1000, 900), (first.ELO, second.ELO, left.ELO));
        Assert.Equal((1L, 2L, 3L), (first.RankingPosition, second.RankingPosition, left.RankingPosition));
        Assert.Equal((55, 30), (first.Karma, left.Karma));
        // Only Annabel has signed in since the restart, so the lobby list has a single entry.
        var listed = GameSerializer.DeserializeObject<List<PlayerInfo>>(again.Device.Get("Lobby/PlayerList").Text)!.Single().PlayerStats;
        Assert.Equal((1100, 55, 1), (listed.ELO, listed.Karma, listed.RankedGames));
        Assert.Equal(("[1000,1100]", "[0,1]", 1), (first.ELOListString, first.GamesListString, first.RankedGames));
        // Index 1 stands for second place: seat 0 had 30 coins against the 40 of seat 2. Nothing
        // is added to the normal games.
        Assert.Equal((1, 0), (first.FactionStats[0][0].Ranked.PlacesFourPlayersGames[1], first.FactionStats[0][0].Normal.GamesAmount));
        var totals = left.FactionStats[2][2].Ranked;
        Assert.Equal((0, 0), (left.RankedFirstPlaceStreak, left.RankedTopScore));
        // For a leaver the game counts, but no place, score or coins, even though the seat ended
        // with 40 coins.
        Assert.Equal((1, 1, 0, 0, 0), (left.RankedGames, totals.GamesAmount, totals.PlacesFourPlayersGames.Sum(), totals.TopScore, totals.TotalCoins));
        // Play time is each person's own: Cid's ends after the 50 minutes before leaving.
        Assert.Equal((80, 50), (first.FactionStats[0][0].Ranked.PlayTime.TotalMinutes, totals.PlayTime.TotalMinutes));
        var game = first.GetGamesHistory().Single();
        // The history keeps the place at the table, 2, though Ann came first for the rating. Used
        // time is 2700 - 600 = 2100.
        Assert.Equal(("m1", 2, 2100, 2700, false), (game.GameId, game.Place, game.UsedTime, game.PlayerClock, game.Leaver));
        Assert.Equal([("Seat 2", 1000, 900), ("Seat 0", 1000, 1100)], game.GetEndGameStats().Take(2).Select(line => (line.name, line.oldRating, line.rating)));
        Assert.True(left.GetGamesHistory().Single().Leaver);

        for (var number = 2; number <= 102; number++)
            Store($"m{number}");
        // Karma stops at both ends: 102 games at 5 each would take Ann from 50 to 560, but she
        // stays at 100, and Cid, who loses 20 for leaving, stops at -20.
        Assert.Equal((100, -20), (Read(ann.Id).Karma, Read(cid.Id).Karma));
        var last = Read(ann.Id).GetGamesHistory();
        // Of 102 games the latest 100 remain, oldest first, so m1 and m2 are gone.
        Assert.Equal((100, "m3", "m102"), (last.Count, last[0].GameId, last[^1].GameId));

        // Stores the same match again under another id. Each entry has the person, the seat, the
        // time left on the clock, the time played and whether the person left; 2700 is the full
        // clock.
        void Store(string id) => server.Core.Alone(() =>
        {
            server.Core.Rooms.Results.Store(id, match, results,
                [
                    new(ann.Id, "Annabel", 0, 600, TimeSpan.FromMinutes(80), false),
                    new(ben.Id, "Benjamin", 1, 900, TimeSpan.FromMinutes(80), false),
                    new(cid.Id, "Cidney", 2, 0, TimeSpan.FromMinutes(50), true),
                ], 2700);
            return true;
        });
    }

    [Fact]
    public void Reviews_and_devices_belong_to_who_sent_them()
    {
        // The slash arrives encoded, and a player without a review gets an empty answer.
        Assert.Equal("", ann.Device.Get("Reviews%2FReview?reviewerId=x").Text);
        Guest.Refused(ann.Device.Send("POST", "Reviews/Review", "{\"StarsAmount\":99}"));
        Guest.Ok(ann.Device.Send("POST", "Reviews/Review", "{\"ReviewerId\":\"x\",\"StarsAmount\":3,\"Feedback\":\"Too many bots\"}"));
        // The reviewer id x is ignored: Ann gets her own review, and Ben, asking with the same x,
        // gets nothing.
        Assert.Contains("Too many bots", ann.Device.Get("Reviews%2FReview?reviewerId=x").Text);
        Assert.Equal("", ben.Device.Get("Reviews%2FReview?reviewerId=x").Text);

        var device = ann.Device.Send("POST", "Notifications/Register/Device", "{\"handle\":\"abc\"}").Text;
        // Registering the same handle again gives the same id instead of a second entry.
        Assert.Equal(device, ann.Device.Send("POST", "Notifications/Register/Device", "{\"handle\":\"abc\"}").Text);
        // The body is the same as in Ann's call below; Ben is refused because the registration is
        // hers.
        Guest.Refused(ben.Device.Send("PUT", "Notifications/Register/Device?registrationId=" + device, "{\"Handle\":\"abc\",\"Language\":\"German\"}"));
        Guest.Ok(ann.Device.Send("PUT", "Notifications/Register/Device?registrationId=" + device, "{\"Handle\":\"abc\",\"Language\":\"German\"}"));
    }
}
