/*
 * Hands messages to PushMessage.Receiver as text and watches which banner appears, what it says
 * and where a click on it leads. Receive writes such a message, and Shown and Text read the banner
 * on the screen. Time passes only while the app runs, so the tests wait in the lengths of the
 * banner's stages. Later tests add an online match, a made-up lobby or a made-up server line, and
 * the last one fetches its message from that line instead of receiving it.
 */
using System.Text.Json;
using Velmor.GameLogic.Tests;
using Velmor.Multiplayer;
using Velmor.Multiplayer.Data;
using Velmor.Multiplayer.Messages;
using Velmor.Multiplayer.Notifications;
using Velmor.Tests.Online;

namespace Velmor.Tests.Notifications;

public sealed class NotificationTests : IDisposable
{
    /// <summary>In seconds; once it is in view it can be clicked.</summary>
    const float SlidesIn = 2.1f, Stays = 5, SlidesOut = 2;

    readonly TestApp app = new();
    public void Dispose() => app.Dispose();

    /// <summary>As the game server sends it.</summary>
    static void Receive(string kind, string game = "Winter", int place = 2, string id = "g1")
    {
        string type = $"Velmor.Multiplayer.Notifications.{kind}, Velmor.GameLogic";
        // The name of the game is serialised because it may contain quotation marks. Kind and id
        // go in as they are and must not contain any.
        PushMessage.Receiver($$"""{"$type":"{{type}}","GameId":"{{id}}","GameName":{{JsonSerializer.Serialize(game)}},"PlayerPlace":{{place}}}""");
    }

    /// <summary>
    /// SingleOrDefault throws if two banners are active, so each look at this also checks that
    /// notices do not overlap.
    /// </summary>
    SceneObject? Shown =>
        Scenes.FindAll<NotificationUI>().Select(static notice => notice.Object.Find("Banner")!).SingleOrDefault(static banner => banner.ActiveSelf);
    string? Text => Shown?.Find("Body")!.Get<Label>()!.Text;

    [Fact]
    public void They_are_shown_one_after_another_and_say_what_happened()
    {
        // A name that looks like markup or a placeholder has to appear letter for letter: neither
        // bold nor filled in with the place.
        Receive("YourTurnNotification", "<b>\"Ann's\"</b> {[PLAYER_PLACE]}");
        Receive("CombatNotification");
        // This one gets no banner and must not hold up the queue: the result of place 0, the last
        // place, follows directly after the battle.
        Receive("GameOverNotification", place: 9);   // nobody has a word for it
        Receive("GameOverNotification", place: 0);
        app.Run(SlidesIn);
        Assert.Equal("It is your turn in “<b>\"Ann's\"</b> {[PLAYER_PLACE]}”.", Text);
        Assert.False(Shown!.Find("Body")!.Get<Label>()!.Rich);
        // The first notice runs its full time before the second slides in. Closing the second by
        // hand below shortens that to half a second.
        app.Run(Stays + SlidesOut + SlidesIn);
        Assert.Equal("In “Winter” you are drawn into a battle.", Text);
        app.Click(Shown!.Find("Close")!);
        app.Run(0.5f + SlidesIn);
        Assert.Equal("“Winter” has ended. Your result: last place.", Text);
        Vector2 middle = TestApp.CentreOf(Shown!);
        // The direction decides: 40 down leaves the notice where it is, 40 up puts it away.
        app.Drag(middle, middle + new Vector2(0, -40));
        app.Run(0.5f);
        Assert.NotNull(Shown);
        app.Drag(middle, middle + new Vector2(0, 40));
        app.Run(0.5f);
        Assert.Null(Shown);
    }

    /// <summary>
    /// A type that is no notification, a word where a number belongs, broken JSON and an empty
    /// text: each has to end without a banner and without an exception.
    /// </summary>
    [Theory]
    [InlineData("""{"$type":"System.IO.FileInfo, System.Private.CoreLib","fileName":"x"}""")]
    [InlineData("""{"$type":"Velmor.Multiplayer.Notifications.GameOverNotification","PlayerPlace":"first"}""")]
    [InlineData("[1")]
    [InlineData("")]
    public void Nothing_else_is_made_of_a_text_from_outside(string text)
    {
        PushMessage.Receiver(text);
        app.Run(1);
        Assert.Null(Shown);
    }

    [Fact]
    public void Some_services_put_a_backslash_before_quotation_marks()
    {
        // The assembly named after the comma is a different one here, and the notice is still
        // recognised by its type.
        PushMessage.Receiver("""{\"$type\":\"Velmor.Multiplayer.Notifications.YourTurnNotification, Server\",\"GameName\":\"Winter\"}""");
        app.Run(1);
        Assert.Equal("It is your turn in “Winter”.", Text);
    }

    [Theory]
    [InlineData(NotificationsSetting.None, false)]
    [InlineData(NotificationsSetting.InvitesOnly, false)]
    [InlineData(NotificationsSetting.All, true)]
    public void The_player_chooses_what_he_wants_to_hear(NotificationsSetting setting, bool isShown)
    {
        Prefs.SetInt(OptionsManager.PREFS_KEY_NOTIFICATIONS, (int)setting);
        // The setting is written past the options, so the change has to be announced as well.
        OptionsManager.TellNotificationsSettingChanged();
        Receive("YourTurnNotification");
        app.Run(1);
        Assert.Equal(isShown, Shown != null);
    }

    [Fact]
    public void An_online_match_on_the_screen_tells_of_the_others_only()
    {
        GameController.Game.CreateNewGameManager();
        GameController.GameManager.StartOnline(Faction.Varuza, [Faction.Varuza, Faction.Rovuzu]);
        MultiplayerController.Instance.StartMultiplayer(GameController.GameManager);
        // The messages below name "g1" and "g2", and this makes "g1" the match on the screen. Its
        // notice is dropped, as the player sees the turn anyway.
        PlayerInfo.me.RoomId = "g1";
        app.Load(SceneController.SCENE_MAIN_NAME);
        Receive("YourTurnNotification");
        app.Run(1);
        Assert.Null(Shown);
        Receive("YourTurnNotification", id: "g2");
        app.Run(1);
        Assert.NotNull(Shown);
    }

    [Fact]
    public void The_end_of_a_game_leads_to_its_results()
    {
        MadeUpLobby server = MadeUpLobby.Evening();
        app.Load(SceneController.SCENE_LOBBY_NAME);
        app.RunUntil(static () => LobbyLogic.Instance.LobbyLoaded());
        // Loading the lobby makes calls of its own. With the list cleared, a call for the
        // statistics found later must come from the click.
        server.Calls.Clear();
        Receive("GameOverNotification");
        app.Run(SlidesIn);
        app.Click(Shown!);
        // This arrives while the click is still leading to the results, and it has to be shown
        // after the change rather than get lost.
        Receive("YourTurnNotification");
        app.RunUntil(static () => Scenes.FindFirst<PlayerStatsScreen>() is { Object.ActiveInHierarchy: true });
        Assert.Contains(server.Calls, static call => call.Contains("Lobby/Stats"));   // what was loaded before does not know the game yet
        app.Run(2);
        Assert.Equal("It is your turn in “Winter”.", Text);

        // Whoever sits in a room is not led away from it.
        PlayerInfo.me.CurrentLobbyRoom = new LobbyGame();
        Assert.False(NotificationLogic.Instance.IsClickable(new GameOverNotification()));
    }

    [Fact]
    public void A_notice_leads_out_of_a_running_match_only_after_a_question()
    {
        app.Load(SceneController.SCENE_MAIN_NAME);
        app.Run(1);
        Receive("GameOverNotification");
        app.Run(SlidesIn);
        app.Click(Shown!);
        app.Run(0.6f);
        Assert.Equal("Leave the game?", app.TextOf("ExitGameDialog/Content/FirstLine"));
        // After No the game menu is still open and has to be closed to go on. The scene is checked
        // only after some more time, so a late change would be noticed.
        app.Click("ExitGameDialog/Content/Answers/No");
        app.Frame();
        app.Click("GameMenu/Buttons/Resume");
        app.Run(Stays);
        Assert.Equal(SceneController.SCENE_MAIN_NAME, Scenes.Active.Name);

        // The answer No used up the first notice, so the way out needs a new one.
        Receive("GameOverNotification");
        app.Run(SlidesIn);
        app.Click(Shown!);
        app.Run(0.6f);
        app.Click("ExitGameDialog/Content/Answers/Yes");
        app.RunUntil(static () => Scenes.Active.Name == SceneController.SCENE_MENU_NAME);
    }

    [Fact]
    public void Outside_of_online_games_the_device_asks_for_them()
    {
        var line = new GameServerLine();
        MultiplayerController online = MultiplayerController.Instance;
        Assert.False(online.IsVisiting);
        // The update holds two numbered messages, and other requests get an empty object. Number 1
        // has nothing to show; number 2 carries the notice as text, just as a push message would.
        line.Answer = path => (200, path == "Velmor/Update" ? GameServerLine.Document((1, new TokenMessage()),
            (2, new PushMessage("""{"$type":"Velmor.Multiplayer.Notifications.YourTurnNotification","GameName":"Winter"}"""))) : "{}");
        RequestController.GetNotifications(static () => { }, static _ => { });
        app.Run(1);
        Assert.Equal("It is your turn in “Winter”.", Text);
        // Both messages have been handled: none is left waiting, and the counter stands at the
        // number of the last, 2.
        Assert.Empty(RequestController.serverUpdates);
        Assert.Equal(2, MessageExecutor.LastMessageCounter);
    }
}
