/*
 * Plays the stage between a full room and the game, where seats are put in order and each seat
 * gets a faction and a mat. The constructor seats Ann, Ben, the bot and Cid and shows that an
 * order is refused until the guests are ready; Dan stays in the lobby as an onlooker. A test calls
 * Begin for the accepted order, then sends picks, lets time pass or makes guests leave, and
 * compares replies and messages. Forget empties the inboxes, so later checks see only what came
 * after it.
 */
using Velmor.GameLogic;
using Velmor.Multiplayer.Data;
using Velmor.Multiplayer.Messages;
using static Velmor.Server.Tests.Rooms.Guest;

namespace Velmor.Server.Tests.Rooms;

/// <summary>Ann, Ben and Cid with a bot in a room of five seats; after the new order Ben sits first, then the bot, Ann and Cid.</summary>
public sealed class ChoiceTests : IDisposable
{
    /// <summary>
    /// xUnit builds a new instance for each test and disposes it afterwards, so no test sees
    /// another's rooms or clock.
    /// </summary>
    readonly TestServer server = new();
    readonly Guest ann, ben, cid, dan;

    public ChoiceTests()
    {
        ann = new(server, "Ann");
        ben = new(server, "Ben");
        cid = new(server, "Cid");
        dan = new(server, "Dan");
        ann.Create(new("Choice", 5, 45, false, 0, 0, true, false, false, false, false));
        ben.Join(ann.Room);
        Ok(ann.AddBot(3));
        cid.Join(ann.Room);
        Refused(Order([0, 1, 2, 3], [2, 0, 3, 1]));
        Ok(ben.Call("SetReady"));
        Ok(cid.Call("SetReady"));
        Forget();
    }

    public void Dispose() => server.Dispose();

    void Forget()
    {
        foreach (var guest in (Guest[])[ann, ben, cid, dan])
            guest.Read();
    }

    /// <summary>
    /// Ann sends it. Equal positions belong together: [0, 1, 2, 3] with [2, 0, 3, 1] moves Ann from
    /// 0 to 2, Ben from 1 to 0, Cid from 2 to 3 and the bot from 3 to 1.
    /// </summary>
    ServerReply Order(int[] before, int[] after) => ann.Call("StartSelectingMats", new StartingOrder(before, after, []));

    void Begin()
    {
        Ok(Order([0, 1, 2, 3], [2, 0, 3, 1]));
        Forget();
    }

    [Fact]
    public void Only_an_order_that_fits_the_seats_is_taken()
    {
        // Each refusal breaks one thing: a player is missing, seat 4 is empty, two players get
        // seat 1, and Ben does not run the room.
        Refused(Order([0, 1, 2], [0, 1, 2]));
        Refused(Order([0, 1, 2, 4], [0, 1, 2, 3]));
        Refused(Order([0, 1, 2, 3], [0, 1, 1, 3]));
        Refused(ben.Call("StartSelectingMats", new StartingOrder([0, 1, 2, 3], [0, 1, 2, 3], [])));
        Ok(Order([0, 1, 2, 3], [2, 0, 3, 1]));
        Assert.Equal(("", "RoomClosed"), (ann.News(), dan.News()));   // her way back stays in the list
        var order = (StartingOrderMessage)ben.Read()[0];
        // The ids follow the seats before the move, not after it.
        Assert.Equal([ann.Id, ben.Id, cid.Id, PlayerData.BotId], order.ids!);
        Assert.Equal((int)JoinRoomErrorStatus.PlayersAreChoosingMats, dan.JoinRefusal(ann.Room));
        Refused(Order([0, 1, 2, 3], [0, 1, 2, 3]));
        Refused(ann.AddBot(4));
    }

    [Fact]
    public void The_first_valid_pick_of_the_seat_at_turn_counts()
    {
        Begin();
        // Seat 0 is Ben's, and in the next line Ann's own seat 2 is not yet at turn.
        Refused(ann.Pick(0, Faction.Varuza, PlayerMatType.Industrial));
        Refused(ann.Pick(2, Faction.Varuza, PlayerMatType.Industrial));
        // Patriotic is not refused as such, since Ann gets it with Rovuzu below; it is the pair
        // with Varuza that fails.
        Refused(ben.Pick(0, Faction.Varuza, PlayerMatType.Patriotic));
        Refused(ben.Pick(0, (Faction)7, PlayerMatType.Patriotic));
        Refused(ben.Pick(0, Faction.Raruda, PlayerMatType.Industrial));
        Ok(ben.Pick(0, Faction.Varuza, PlayerMatType.Industrial));
        foreach (var guest in (Guest[])[ann, ben, cid])
        {
            // Single also proves that the refused picks sent nothing, and that Ben hears of his
            // own pick too.
            var pick = (MatAndFactionChoosenMessage)guest.Read().Single();
            Assert.Equal((0, (int)Faction.Varuza, (int)PlayerMatType.Industrial), (pick.slot, pick.faction, pick.playerMat));
        }
        // All phones pick for a bot.
        Ok(cid.Pick(1, Faction.Dezevez, PlayerMatType.Mechanical));
        // The late pick for the bot is answered with success but changes nothing: Ben hears of one
        // pick only, Dezevez is taken, and Rovuzu with Patriotic is still free for Ann.
        Ok(ann.Pick(1, Faction.Rovuzu, PlayerMatType.Patriotic));
        Assert.Equal("MatAndFactionChoosen", ben.News());
        Refused(ann.Pick(2, Faction.Dezevez, PlayerMatType.Patriotic));
        Ok(ann.Pick(2, Faction.Rovuzu, PlayerMatType.Patriotic));
        Refused(ann.Call("StartGame"));
        Refused(ben.Pick(3, Faction.Vuveve, PlayerMatType.Agricultural));
        Ok(cid.Pick(3, Faction.Vuveve, PlayerMatType.Agricultural));
        // Cid has three messages since his last reading, for the bot, Ann and himself; the slice
        // cuts off the first.
        Assert.Equal("MatAndFactionChoosen MatAndFactionChoosen", cid.News()["MatAndFactionChoosen ".Length..]);
    }

    [Fact]
    public void Nobody_waits_longer_than_75_seconds()
    {
        Begin();
        server.Pass(61);
        Forget();
        // After 61 seconds another guest may pick for the seat at turn, which is refused at the
        // start of a turn.
        Ok(cid.Pick(0, Faction.Varuza, PlayerMatType.Industrial));
        server.Pass(74);
        // The one message is Cid's pick; 74 seconds into the bot's turn the server has not stepped
        // in. Two seconds later it has chosen for seat 1.
        Assert.Equal("MatAndFactionChoosen", ben.News());
        Forget();
        server.Pass(2);
        Assert.Equal(1, ((MatAndFactionChoosenMessage)ben.Read().Single()).slot);
        Forget();
        server.Pass(75);
        Forget();
        server.Pass(75);
        Forget();
        // The turns of seats 2 and 3 have run out by now, so no further choice may follow.
        server.Pass(100);
        Assert.Equal("", ben.News());
    }

    [Fact]
    public void Leavers_give_back_what_they_took_and_pass_their_turn()
    {
        Begin();
        Ok(ben.Pick(0, Faction.Varuza, PlayerMatType.Industrial));
        Ok(ann.Pick(1, Faction.Dezevez, PlayerMatType.Mechanical));
        ben.ReturnToLobby();
        Forget();
        // Ben's pair is free again because he left, although his pick had been accepted.
        Ok(ann.Pick(2, Faction.Varuza, PlayerMatType.Industrial));
        ann.ReturnToLobby();
        // Cid is alone now: he is the admin of a room that everybody finds again.
        Assert.Equal("MatAndFactionChoosen PlayerInRoomLeft NewAdmin NewRoom LobbyPlayer", cid.News());
        var room = dan.Join(cid.Room);
        Assert.Equal((cid.Id, 3, false), (room.AdminId, room.Players, room.ChoosingMats));
        // Cid and the bot keep their new seats 3 and 1, and Dan gets seat 0, the lowest free one.
        // Sorting makes the check independent of the list's order.
        Assert.Equal([(3, true), (0, false)], room.PlayersList.OrderByDescending(player => player.Slot).Select(player => (player.Slot, player.IsReady)));
        Assert.Equal(1, room.BotsList.Single().Slot);
    }

    [Fact]
    public void What_was_chosen_before_nearly_all_had_left_counts_no_more()
    {
        Begin();
        Ok(ben.Pick(0, Faction.Varuza, PlayerMatType.Industrial));
        ann.ReturnToLobby();
        cid.ReturnToLobby();
        dan.Join(ben.Room);
        cid.Join(ben.Room);
        Ok(dan.Call("SetReady"));
        Ok(cid.Call("SetReady"));
        // Ben sits on 0, the bot on 1, Dan on 2 and Cid on 3, so this order puts Dan first and Cid
        // second.
        Ok(ben.Call("StartSelectingMats", new StartingOrder([0, 1, 2, 3], [3, 2, 0, 1], [])));
        Ok(dan.Pick(0, Faction.Varuza, PlayerMatType.Industrial));
        ben.ReturnToLobby();
        // Two people remain after Ben has left, so the choice goes on and Dan's Varuza stays
        // taken.
        Refused(cid.Pick(1, Faction.Varuza, PlayerMatType.Mechanical));
        Ok(cid.Pick(1, Faction.Rovuzu, PlayerMatType.Mechanical));
    }

    [Fact]
    public void The_turn_of_a_leaver_goes_to_the_next()
    {
        Begin();
        ben.ReturnToLobby();
        Ok(ann.Pick(1, Faction.Dezevez, PlayerMatType.Mechanical));
        Forget();
        // Seat 2 can only be at turn if Ben's empty seat was skipped and the bot's was served.
        Ok(ann.Pick(2, Faction.Varuza, PlayerMatType.Industrial));
        Assert.Equal("MatAndFactionChoosen", cid.News());
        Assert.Equal("", dan.News());
    }
}
