/*
 * Checks the JSON form of game messages, which devices and server have to agree on. It covers the
 * class name at the start, the members that are left out, the layout of resources, the refusal of
 * foreign types and the unwrapping of replies. Messages go through GameSerializer in both
 * directions, while the counter test uses the static state of MessageExecutor and resets it before
 * and after.
 */
using Newtonsoft.Json.Linq;
using Velmor.Multiplayer;
using Velmor.Multiplayer.Messages;
using Velmor.Utilities;

namespace Velmor.GameLogic.Tests.Messages;

public class MessageTextTests
{
    /// <summary>
    /// Shared by the tests of this class, which is harmless as long as they take no more than a hex
    /// from it and leave the match unchanged.
    /// </summary>
    static readonly GameManager Match = Matches.Local(Faction.Rovuzu, Faction.Varuza);
    static GameHex Hex => Match.gameBoard.hexMap[2, 1];

    static string Write(Message message) => GameSerializer.JsonMessageSerializer(message);
    static T Read<T>(string text) where T : Message => Assert.IsType<T>(GameSerializer.JsonMessageDeserializer<Message>(text));

    [Fact]
    public void A_message_begins_with_its_class_and_leaves_out_flags_that_are_not_set()
    {
        var message = new GainCoinMessage(3, false);
        message.SetCounter(7);

        var text = Write(message);

        Assert.StartsWith("""{"$type":"Velmor.Multiplayer.Messages.GainCoinMessage, VelmorWebRole",""", text);
        // Sorting the names leaves their order open, except that the line above demands $type
        // first. The false encounter flag must be missing, and the next line shows that a true one
        // is written.
        Assert.Equal(["$type", "amount", "counter"], JObject.Parse(text).Properties().Select(member => member.Name).Order());
        Assert.Contains("\"encounter\":true", Write(new GainCoinMessage(3, true)));
        Assert.DoesNotContain("actionEnded", Write(new GainProduceMessage(Hex, 1, 2)));
        Assert.Equal((3, 7), ((int)Read<GainCoinMessage>(text).amount, Read<GainCoinMessage>(text).GetCounter()));
    }

    [Fact]
    public void Resources_of_a_hex_stand_under_their_names_with_or_without_a_class()
    {
        var text = Write(new GainAnyResourceMessage([Hex], [[new(ResourceType.wood, 2), new(ResourceType.oil, 1)]], false));

        Assert.Contains("\"wood\":2,\"oil\":1", text);
        Assert.Contains("\"x\":[2],\"y\":[1]", text);
        // The same resources must come out of three forms: as written, with the core library named
        // differently, and by hand without inner class names and with an unknown member.
        foreach (var form in new[] { text, text.Replace("mscorlib", "System.Private.CoreLib"),
            """{"$type":"Velmor.Multiplayer.Messages.GainAnyResourceMessage, VelmorWebRole","resources":[{"wood":2,"oil":1}],"new":1}""" })
            Assert.Equal([(ResourceType.wood, 2), (ResourceType.oil, 1)],
                Read<GainAnyResourceMessage>(form).getResources![0].Select(entry => (entry.Key, entry.Value)));
    }

    /// <summary>
    /// The class name in the text decides what gets created, so it is limited to messages: a system
    /// class, another class of the game, a list, the base class itself, a missing name and a broken
    /// text must all throw.
    /// </summary>
    [Theory]
    [InlineData("""{"$type":"System.IO.FileInfo, System.Private.CoreLib","fileName":"x"}""")]
    [InlineData("""{"$type":"Velmor.GameLogic.Game, VelmorWebRole"}""")]
    [InlineData("""{"$type":"System.Collections.Generic.List`1[[System.Int32, mscorlib]], mscorlib"}""")]
    [InlineData("""{"$type":"Velmor.Multiplayer.Messages.Message, VelmorWebRole"}""")]
    [InlineData("""{"counter":1}""")]
    [InlineData("""{"$type":""")]
    public void Only_messages_of_the_game_are_read(string text)
        => Assert.ThrowsAny<Exception>(() => GameSerializer.JsonMessageDeserializer<Message>(text));

    [Fact]
    public void The_next_number_is_accepted_and_no_other()
    {
        MessageExecutor.ResetLastMessageCounter();
        bool Accepts(int counter)
        {
            var message = new SkipActionMessage();
            message.SetCounter(counter);
            return MessageExecutor.IsMessageValid(message);
        }

        // Checking a number does not use it up. After a reset 1 is expected, and 2 becomes valid
        // when IncreaseCounter is called, at which point 1 is refused as a repeat and 3 as a gap.
        Assert.Equal((true, false), (Accepts(1), Accepts(2)));
        MessageExecutor.IncreaseCounter();
        Assert.Equal((false, true, false), (Accepts(1), Accepts(2), Accepts(3)));
        MessageExecutor.ResetLastMessageCounter();
    }

    class Notice
    {
        public string? Text { get; set; }
    }

    [Fact]
    public void Replies_wrapped_in_a_text_or_an_element_are_unwrapped()
    {
        // Newtonsoft.Json may turn text that looks like a date into a date and format it anew, so
        // the characters must come back exactly.
        Assert.Equal("2026-01-01T00:00:00Z",
            GameSerializer.JsonMessageDeserializerWithStringDeserialization<Notice>("""{"Text":"2026-01-01T00:00:00Z"}""")!.Text);
        // Here the whole reply is a JSON string with blanks around it, and the object inside has
        // to be read in a second step.
        Assert.Equal("hi", GameSerializer.JsonMessageDeserializerWithStringDeserialization<Notice>("""  "{\"Text\":\"hi\"}" """)!.Text);
        Assert.Equal("abc", GameSerializer.GetInnerTextFromXmlDocument("<string>abc</string>"));
        Assert.Equal("", GameSerializer.Serialize<Notice>(null));
    }
}
