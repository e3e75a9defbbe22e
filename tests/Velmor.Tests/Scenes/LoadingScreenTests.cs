/*
 * Checks the loading screen between choosing a match and playing it, in its desktop and phone
 * forms. Each test first sets up a match, then loads the main scene, mostly through OpenMatch, and
 * reads the widgets by their paths. The tests cover the wait for the start button, a steady tip
 * and picture, room for the longest texts, the online countdown and the return to a running online
 * match.
 */
using Velmor.Multiplayer;

namespace Velmor.Tests.Match;

public sealed class LoadingScreenTests : IDisposable
{
    /// <summary>
    /// Not readonly, because tests for the phone put another app in its place.
    /// </summary>
    TestApp app = new();

    public void Dispose() => app.Dispose();

    /// <summary>
    /// The match must be set up before this call. An empty scene to load means that the switch is
    /// over; the extra 0.4 lets the screen settle, and it then stays until someone starts the
    /// match.
    /// </summary>
    void OpenMatch()
    {
        SceneController.Instance.LoadScene(SceneController.SCENE_MAIN_NAME);
        app.RunUntil(() => SceneController.Instance.GetSceneToLoad() == "");
        app.Run(0.4f);
    }

    [Theory]
    [InlineData(false, "LoadingScreen")]
    [InlineData(true, "LoadingScreenMobile")]
    public void A_match_waits_for_its_start_button(bool phone, string screen)
    {
        // The field has already made an app for this test, so that one is disposed before the next
        // begins.
        app.Dispose();
        app = new(phone);
        GameManager match = BotMatch.SetUp(4, seed: 2);
        OpenMatch();
        // People choose their names, so tags in them are no tags.
        IEnumerable<LoadingPlayerInfo> rows = app.Find(screen).GetAllInChildren<LoadingPlayerInfo>().Where(row => row.IsActive);
        // The query runs only when the assertion reads it. Inactive rows are left out, so the
        // names must match the players in number and order, each with Rich off.
        IEnumerable<Label> names = rows.Select(row => row.Object.Find("Texts/Name")!.Get<Label>()!);
        Assert.Equal(match.players.Select(player => (player.Name, false)), names.Select(label => (label.Text, label.Rich)));
        Assert.NotEqual("", app.TextOf(screen + "/Content/Tip"));
        // Time passes without a key, and neither the current player nor the turn count may move:
        // the match really waits.
        app.Run(1);
        Assert.Equal(0, match.playerCurrentId);
        Assert.Equal(0, match.TurnCount);

        // The key removes the canvas at once, but the first turns take time, hence the wait for
        // the turn count.
        app.KeyPress(Key.Space);
        Assert.Null(Scenes.FindObject("LoadingCanvas"));
        app.RunUntil(() => match.TurnCount > 0, 300);
    }

    [Fact]
    public void Tip_and_picture_stay_while_the_match_loads()
    {
        BotMatch.SetUp(2);
        SceneController.Instance.LoadScene(SceneController.SCENE_MAIN_NAME);
        // Stops in the middle of loading, when the screen is there but its start button is not, to
        // have a tip and a picture to compare with later.
        app.RunUntil(() => Scenes.FindObject("LoadingScreen") != null);
        string tip = app.TextOf("LoadingScreen/Content/Tip");
        Sprite? picture = app.Get<Image>("LoadingScreen/Background/Picture").Sprite;
        Assert.Null(Scenes.FindObject("Start"));
        app.RunUntil(() => SceneController.Instance.GetSceneToLoad() == "");
        app.Run(0.4f);
        Assert.Equal(tip, app.TextOf("LoadingScreen/Content/Tip"));
        // Same asks for the very same sprite object, so a picture chosen anew would fail.
        Assert.Same(picture, app.Get<Image>("LoadingScreen/Background/Picture").Sprite);
    }

    [Theory]
    [InlineData(false, "LoadingScreen")]
    [InlineData(true, "LoadingScreenMobile")]
    public void The_fullest_panels_leave_tip_and_leader_free(bool phone, string screen)
    {
        app.Dispose();
        app = new(phone);
        // Each faction takes part, which makes the player list as long as it can get.
        IEnumerable<Faction> others = Enum.GetValues<Faction>().Where(faction => faction != Faction.Raruda);
        BattleExample.SetUp([(Faction.Raruda, true), .. others.Select(faction => (faction, false))]);
        GameController.gameFromSave = false;
        OpenMatch();
        // The two longest of the objectives 1 to 28 go into both descriptions, whatever the match
        // itself has dealt.
        string[] longest = [.. Enumerable.Range(1, 28).Select(GameController.GetObjectiveDescription).OrderByDescending(text => text.Length).Take(2)];
        for (int i = 0; i < 2; i++) app.Get<Label>($"{screen}/Content/Panels/Players/Objectives/Description{i + 1}").Text = longest[i];
        app.Run(0.1f);
        Vector3[] content = app.Find(screen + "/Content").Rect.GetWorldCorners();
        // Corner 0 is the lower left and corner 2 the upper right, with Y growing upwards, so this
        // is the tip's upper edge.
        float tip = app.Find(screen + "/Content/Tip").Rect.GetWorldCorners()[2].Y;
        foreach (string panel in (string[])["OwnFaction/MultiplayerInfo", "OwnFaction/StructureBonus", "Players/PlayerList", "Players/Objectives"])
        {
            Vector3[] corners = app.Find($"{screen}/Content/Panels/{panel}").Rect.GetWorldCorners();
            Assert.True(corners[0].Y > tip, $"{panel} ends {tip - corners[0].Y} below the tip's edge");
            // The right half belongs to the leader: with content from 0 to 1920, a panel must end
            // left of 960.
            Assert.True(corners[2].X < (content[0].X + content[2].X) / 2, panel);
        }
    }

    [Fact]
    public void Who_plays_online_has_three_minutes()
    {
        BotMatch.SetUp(2);
        OpenMatch();
        LoadingScreenPresenter screen = SceneController.Instance.GetLoadingScreenPresenterPC();
        screen.DoTimeoutCountdown(180);
        // Outside an online match the countdown is refused with an error, which is taken here; the
        // same call works once multiplayer has started.
        app.TakeError("Condition is not met");
        MultiplayerController.Instance.StartMultiplayer(GameController.GameManager);
        screen.DoTimeoutCountdown(180);
        Assert.Equal("3:00", app.TextOf("LoadingScreen/Content/Countdown/Time"));
        // Parts of a second are cut off, not rounded: 67.9 is 67 seconds, so 1:07 and not 1:08.
        screen.UpdateTextTime(67.9f);
        Assert.Equal("1:07", app.TextOf("LoadingScreen/Content/Countdown/Time"));
        MultiplayerController.Instance.Clear();
        // The countdown notices the end of multiplayer by itself, within one frame.
        app.Frame();
        Assert.False(screen.IsInTimeoutCountdown);
    }

    [Fact]
    public void Whoever_returns_to_a_running_online_match_is_there_without_a_click()
    {
        app.Dispose();
        app = new(phone: true);
        GameManager match = BotMatch.SetUp(2);
        match.SetOwnerIdFromFaction(match.players[0].matFaction.faction);
        MultiplayerController.Instance.StartMultiplayer(match);
        // Set before the scene loads, since it decides whether the screen waits for a click.
        MultiplayerController.Instance.ReturningToStartedGame = true;
        SceneController.Instance.LoadScene(SceneController.SCENE_MAIN_NAME);
        app.RunUntil(() => Scenes.FindObject("LoadingScreenMobile") != null);
        Assert.Equal("You have", app.TextOf("StartingValues/Title"));
        app.RunUntil(() => SceneController.Instance.GetSceneToLoad() == "");
        app.Run(0.4f);
        // No key was pressed and nothing clicked, yet the canvas is gone.
        Assert.Null(Scenes.FindObject("LoadingCanvas"));
    }
}
