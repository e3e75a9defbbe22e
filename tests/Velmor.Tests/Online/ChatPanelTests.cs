/*
 * Drives the chat panels inside a TestApp and compares what they show with what they send. SetUp
 * names the local player Ann and puts in a carrier that notes the body of a call in posted and
 * answers 200 with nothing. Say types into the input field and clicks Send, Hear lets a message
 * arrive through MultiplayerController, and Lines reads the active lines back. A new panel gets
 * some frames before its lines are read. Two tests replace the app by one for a phone and have to
 * call SetUp again for it.
 */
using System.Text;
using Velmor.Multiplayer;
using Velmor.Multiplayer.Messages;

namespace Velmor.Tests.Online;

public sealed class ChatPanelTests : IDisposable
{
    /// <summary>
    /// Not readonly, since the phone tests dispose it and put another in its place. Dispose closes
    /// whichever is current.
    /// </summary>
    TestApp app = new();
    readonly List<string> posted = [];

    public ChatPanelTests() => SetUp();

    public void Dispose() => app.Dispose();

    void SetUp()
    {
        PlayerInfo.me.PlayerStats.Name = "Ann";
        HttpCall.Carrier = call =>
        {
            // A call without a body is noted as empty text, so posted.Count is the number of calls
            // made.
            posted.Add(Encoding.UTF8.GetString(call.Body ?? []));
            call.Answer(200, []);
        };
    }

    static void Hear(string name, string text, bool inLobby = true, bool isGlobal = false, string prefix = "") =>
        MultiplayerController.Instance.ReceivedChatMessage(new(inLobby, isGlobal, prefix, name, text));

    /// <summary>
    /// Inactive ChatLine objects are left out, so a count of these is a count of what can be seen.
    /// </summary>
    static string[] Lines(SceneObject chat) => [.. chat.GetAllInChildren<ChatLine>().Where(line => line.Object.ActiveInHierarchy).Select(line => line.Text)];

    void Say(SceneObject chat, string text)
    {
        chat.GetInChildren<InputField>()!.Text = text;
        app.Click("Send");
    }

    [Fact]
    public void A_typed_line_stands_there_at_once_and_is_sent_censored()
    {
        SceneObject chat = Chat.Make(app.Canvas, isGlobal: false).Object;
        app.Frames(2);
        Say(chat, "Hello 卐 <b>");
        // The line stands here before the call has gone out, so the sign is still in it. The word
        // joiner behind "<" keeps "<b>" from being read as markup.
        Assert.Equal(["<color=#F2C94C>Ann: Hello 卐 <\u2060b></color>"], Lines(chat));
        // Once the call is out, the censored text has taken the place of the first one; it is
        // still a single line.
        app.WaitFor(() => posted.Count == 1);
        Assert.Equal(["<color=#F2C94C>Ann: Hello * <\u2060b></color>"], Lines(chat));
        Assert.Contains("Hello *", posted[0], StringComparison.Ordinal);
        Assert.Contains("VelmorWebRole", posted[0], StringComparison.Ordinal);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_next_line_may_begin_before_Return_is_let_go(bool phone)
    {
        SceneObject chat = phone ? ChatUIMobile.Make(app.Canvas, ChatLogic.ChatType.Room).Object : Chat.Make(app.Canvas, isGlobal: false).Object;
        // The mobile panel gets its ChatLogic from the test, while the other panel is used as
        // Chat.Make returns it.
        if (phone) chat.Add<ChatLogic>();
        app.Frames(2);
        InputField field = chat.GetInChildren<InputField>()!;
        field.Activate();
        app.Frame();
        app.Type("one");
        // Return is still down while "two" is typed and comes up a frame later. "one" must go out
        // alone, and "two" must stay in the field.
        Input.Feed(InputEvent.Key(Key.Return, true));
        app.Type("two");
        app.Frame();
        Input.Feed(InputEvent.Key(Key.Return, false));
        app.Frames(2);
        Assert.Equal("two", field.Text);
        app.WaitFor(() => posted.Count == 1);
        Assert.DoesNotContain("two", posted[0], StringComparison.Ordinal);
    }

    [Fact]
    public void A_panel_of_the_lobby_shows_its_own_channel_and_the_newest_lines()
    {
        SceneObject chat = Chat.Make(app.Canvas, isGlobal: true).Object;
        app.Frames(2);
        Hear("Ben", "to the room");
        Hear("Ann", "own line comes back", isGlobal: true);
        // With the notice these are 22 lines for a panel that shows 20, so 1 and 2 drop out and 3
        // is the first. The name is escaped like any text.
        for (int i = 1; i <= 21; i++) Hear("<b>Ben", $"{i}", isGlobal: true);
        // A message without a name appears as its bare text, without colour or colon.
        Hear("", "A notice", isGlobal: true);
        app.Frames(3);
        string[] lines = Lines(chat);
        Assert.Equal((20, "A notice"), (lines.Length, lines[^1]));
        Assert.Equal("<color=#888785><\u2060b>Ben</color>: 3", lines[0]);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Who_writes_too_much_is_warned_and_has_to_wait(bool phone)
    {
        if (phone)
        {
            app.Dispose();
            app = new(phone: true);
            SetUp();
        }
        SceneObject chat = phone ? ChatUIMobile.Make(app.Canvas, ChatLogic.ChatType.Room).Object : Chat.Make(app.Canvas, isGlobal: false).Object;
        if (phone) chat.Add<ChatLogic>();
        app.Frames(2);
        // Five of the seven go out. The sixth and the seventh each leave a warning instead, hence
        // the two counted below.
        for (int i = 1; i <= 7; i++) Say(chat, $"line {i}");
        app.WaitFor(() => posted.Count == 5);
        app.Frames(3);
        Assert.Equal(2, Lines(chat).Count(line => line.Contains("Not so fast")));
        // After five more seconds the lock is over, and the next line becomes the sixth call.
        app.Run(5);
        Say(chat, "again");
        app.WaitFor(() => posted.Count == 6);
    }

    [Fact]
    public void A_warning_in_a_match_comes_from_no_faction()
    {
        Chat chat = Chat.MakeWindow(app.Canvas);
        chat.ShowMessages(true);
        app.Frames(2);
        // The sixth line is refused, so the last entry is the warning and the one before it the
        // player's own fifth line, which has an emblem.
        for (int i = 1; i <= 6; i++)
        {
            chat.inputField.Text = $"{i}";
            chat.SendChatMessage();
        }
        ChatLine[] lines = [.. chat.Object.GetAllInChildren<ChatLine>()];
        Assert.Contains("Not so fast", lines[^1].Text, StringComparison.Ordinal);
        Assert.Equal((true, false), (HasEmblem(lines[^2]), HasEmblem(lines[^1])));

        static bool HasEmblem(ChatLine line) => line.Object.Find("Place/Emblem")!.ActiveSelf;
    }

    [Fact]
    public void The_talk_of_a_match_stays_within_reach_when_the_window_gets_smaller()
    {
        Display.Size = new(2560, 1080);
        Chat chat = Chat.MakeWindow(Skin.Group(app.Canvas, "Match"));
        chat.ShowMessages(true);
        app.Frame();
        SceneObject header = app.Find("Window/Header");
        // A height of 1000 fits into 1080 but lies outside 720, so the header is out of reach
        // after the change unless the window is moved back.
        app.Drag(TestApp.CentreOf(header), new(300, 1000));
        Display.Size = new(1280, 720);
        app.Frames(2);
        Assert.True(TestApp.CanBeClicked(header));
    }

    [Fact]
    public void Somebody_who_reads_further_up_on_a_phone_stays_there()
    {
        app.Dispose();
        app = new(phone: true);
        SetUp();
        // The panel is small so that thirty lines do not fit and the list can be scrolled.
        SceneObject chat = ChatUIMobile.Make(Skin.Panel(app.Canvas, "Panel").Place(new(0.5f), new(300, 200)), ChatLogic.ChatType.Room).Object;
        chat.Add<ChatLogic>();
        for (int i = 1; i <= 30; i++) Hear("Ben", $"{i}");
        app.Frames(3);
        var list = chat.GetInChildren<ScrollView>()!;
        // Position 0 is the end with the newest line. The list stands there by itself until
        // somebody scrolls away from it.
        Assert.Equal(0, list.Position.Y, 0.01f);
        list.Position = new(0, 0.5f);
        app.Frames(3);
        ChatLine middle = chat.GetAllInChildren<ChatLine>()[15];
        // The place of one line in the middle is compared, because a list that followed the new
        // line or kept its relative position would shift it.
        float height = middle.Transform.Position.Y;
        Hear("Ben", "more");
        app.Frames(3);
        Assert.Equal(height, middle.Transform.Position.Y, 1f);
        app.Click("Down");
        app.Frames(2);
        Assert.Equal(0, list.Position.Y, 0.01f);
        Assert.Null(Scenes.FindObject("Down"));
    }
}
