/*
 * Checks the records of online play as they become XML text and come back, and the tidying of what
 * people type. GameSerializer handles single records and lists of them, ReplyDocument a row of
 * texts in one reply. Where a test compares the whole text, names and order of the elements are
 * part of the format.
 */
using Velmor.Multiplayer;
using Velmor.Multiplayer.Data;
using Velmor.Utilities;

namespace Velmor.GameLogic.Tests.Online;

public class RecordTests
{
    [Fact]
    public void Records_travel_as_plain_elements_in_their_order()
    {
        // The full name keeps it apart from System.Action. Asynchronous is not set, yet it must be
        // written as false.
        var batch = new Velmor.Multiplayer.Data.Action(["one", "two"]) { RoomId = "7", Ranked = true };
        Assert.Equal("<Action><RoomId>7</RoomId><Asynchronous>false</Asynchronous><Ranked>true</Ranked>"
            + "<Actions><string>one</string><string>two</string></Actions></Action>",
            GameSerializer.Serialize(batch));
        var order = GameSerializer.DeserializeObject<StartingOrder>(GameSerializer.Serialize(new StartingOrder([0, 1],
            [1, 0], [Guid.Empty, PlayerData.BotId])))!;
        Assert.Equal([1, 0], order.NewSlots);
        Assert.Equal([Guid.Empty, PlayerData.BotId], order.Ids);
    }

    [Fact]
    public void A_player_as_others_see_him_is_short_and_has_no_secrets()
    {
        // PlayerStats is filled without new, so PlayerInfo has to create that object itself.
        var player = new PlayerInfo
        {
            Token = "secret",
            CurrentLobbyRoom = new LobbyGame { Name = "hidden" },
            PlayerStats = { Name = "Ann", ELO = 1200 },
            Faction = -1,
        };
        var text = GameSerializer.Serialize(player);
        Assert.DoesNotContain("secret", text);
        Assert.DoesNotContain("hidden", text);
        // A limit on size, so that new members do not swell the text unnoticed; a failure tells
        // the length reached.
        Assert.True(text.Length < 1500, $"{text.Length} letters");
        Assert.Equal(1200, GameSerializer.DeserializeObject<PlayerInfo>(text)!.PlayerStats.ELO);
        Assert.Contains("Faction: -1 ELO: 1200", $"{player}");
    }

    [Theory]
    [InlineData("00000000-0000-0000-0000-000000000001", true)]
    [InlineData("00000000-0000-0000-0000-000000000000", true)]
    [InlineData("10000000-0000-0000-0000-000000000000", false)]
    public void Bots_need_no_clock_and_no_board(string id, bool isBot)
    {
        // A person's clock is 25 × 60 = 1500. A bot gets zero and counts as having loaded the
        // board from the start.
        var seat = new PlayerData("Ann", new Guid(id), 3, 25);
        Assert.Equal((isBot, isBot, isBot ? 0 : 1500, true), (seat.IsBot(), seat.MapLoaded, seat.PlayerClock, seat.IsOnline));
    }

    [Fact]
    public void A_list_of_rooms_holds_joined_ones_too()
    {
        // Players says 3 while the list holds one person, so the 3 expected below shows that the
        // count comes from Players.
        var joined = new LobbyGame { RoomId = "7", Name = "Table", MaxPlayers = 5, Players = 3, ChoosingMats = true, PlayersList = [new()] };
        var listed = Assert.Single(GameSerializer.DeserializeObject<List<LobbyRoom>>(GameSerializer.Serialize(new List<LobbyRoom> { joined.ToLobbyRoom() }))!);
        Assert.Equal(("7", "Table", 5, 3, true), (listed.RoomId, listed.Name, listed.MaxPlayers, listed.Players, listed.ChoosingMats));
    }

    /// <summary>
    /// Carriage return, line feed and tab become a space each, while zero characters, lone
    /// surrogates and invisible marks vanish. In the fourth row 19 digits and a surrogate pair make
    /// 21 characters; a cut at 20 would split the pair, so it goes altogether.
    /// </summary>
    [Theory]
    [InlineData("  two\r\nlines\tand\0 more ", "two  lines and more")]
    [InlineData("half \ud83d of a letter", "half  of a letter")]
    [InlineData("cut \ud83d\ude00 off", "cut \ud83d\ude00 off")]
    [InlineData("1234567890123456789\ud83d\ude00", "1234567890123456789")]
    [InlineData(" \n ", "")]
    [InlineData("\u202eAn\u00adna\u200b", "Anna")]
    public void What_people_type_becomes_one_clean_line(string typed, string line) => Assert.Equal(line, CleanText.Line(typed, 20));

    [Fact]
    public void A_reply_carries_any_text_and_none()
    {
        // Quotes, markup and an entity must come back unchanged, and the empty text must remain an
        // entry of its own.
        string[] texts = ["{\"a\":\"<b>&amp;\"}", ""];
        Assert.Equal(texts, ReplyDocument.Read(ReplyDocument.Write(texts)));
        Assert.Equal("<Messages></Messages>", ReplyDocument.Write([]));
        Assert.Throws<System.Xml.XmlException>(() => ReplyDocument.Read("<Messages><string>"));
    }
}
