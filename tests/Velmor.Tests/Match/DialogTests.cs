/*
 * Checks how questions and the notice of a lost connection take their answers from keys, clicks
 * and passing time. Open puts up a question whose callbacks write to the shared list of answers,
 * so a test reads from it what was answered and how often. The last two tests load the match
 * scene, since they need its own dialog or its connection panel.
 */
using Velmor.Multiplayer;
using Velmor.Multiplayer.Messages;

namespace Velmor.Tests.Match;

public sealed class DialogTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance for each test, so both the app and the list of answers start
    /// fresh.
    /// </summary>
    readonly TestApp app = new();
    readonly List<string> answers = [];

    public void Dispose() => app.Dispose();

    YesNoDialog Open()
    {
        YesNoDialog dialog = YesNoDialog.Template.Make(app.Canvas);
        dialog.Ask("Really?").Show(null, () => answers.Add("yes"), () => answers.Add("no"));
        // Half a second passes before a test may answer, as a question that has only just appeared
        // does not take keys or clicks.
        app.Run(0.5f);
        return dialog;
    }

    [Fact]
    public void A_question_takes_one_answer_and_is_gone()
    {
        YesNoDialog dialog = Open();
        Assert.Equal("Really?", app.TextOf("YesNoDialog/Content/FirstLine"));
        // Both keys arrive within one frame. The first closes the dialog, and the second must not
        // add a "no".
        Input.Feed(InputEvent.Key(Key.Space, true));
        Input.Feed(InputEvent.Key(Key.Escape, true));
        app.Frame();
        Assert.Equal(["yes"], answers);
        Assert.False(dialog.Object.ActiveSelf);
        Assert.False(YesNoDialog.IsAnyShown);
    }

    [Fact]
    public void An_answer_may_ask_the_next_question()
    {
        YesNoDialog dialog = Open();
        dialog.OnYesClick += () => dialog.Ask("And now?").Show(null, null, () => answers.Add("no"));
        // Measured before the first click, so that the second one lands on the same spot after the
        // question has changed.
        Vector2 yes = TestApp.CentreOf(dialog.GetYesButton());
        app.Click(yes);
        app.Click(yes);   // a double click has not read it
        // The second question has no callback for yes, so an answer given too early would show
        // only in the dialog having closed.
        app.KeyPress(Key.Space);
        Assert.True(dialog.Object.ActiveSelf);
        app.Click("YesNoDialog/Content/Answers/No");
        Assert.Equal(["yes", "no"], answers);
        Assert.False(dialog.Object.ActiveSelf);
    }

    /// <summary>It may come while somebody talks to the others.</summary>
    [Fact]
    public void What_is_written_answers_no_question()
    {
        // The field is active before the question comes and keeps the keys: the space is text, the
        // first Escape leaves the field, and only the second one answers.
        Skin.Input(app.Canvas, "Chat", "").Activate();
        Open();
        app.KeyPress(Key.Space);
        app.KeyPress(Key.Escape);   // ends the writing
        Assert.Empty(answers);
        app.KeyPress(Key.Escape);
        Assert.Equal(["no"], answers);
    }

    /// <summary>
    /// Neither callback may run: a question withdrawn by the next turn counts as neither yes nor
    /// no.
    /// </summary>
    [Fact]
    public void The_end_of_a_turn_takes_a_question_back()
    {
        app.Load("main_mobile");
        YesNoDialog dialog = GameController.Instance.endTurnWarning;
        dialog.Ask("End it?").Show(null, () => answers.Add("yes"), () => answers.Add("no"));
        app.Frame();
        GameController.Instance.NextTurn();
        Assert.False(dialog.Object.ActiveSelf);
        Assert.Empty(answers);
    }

    [Theory]
    [InlineData(false, "GameScene/SeatWaitsForYou")]
    [InlineData(true, "GameScene/GameWaitsForYou")]
    public void A_lost_connection_tells_what_becomes_of_the_seat_and_one_may_leave(bool overDays, string outlook)
    {
        app.Load("main_mobile");
        GameController.GameManager.IsAsynchronous = overDays;
        Clock.UtcNow = new(2030, 1, 1);
        ConnectionProblem.Init();
        ConnectionProblem.ShowConnectionProblemPanel();
        // After 20.5 seconds the display reads 25. Another 25 make 45.5 in all, by which time the
        // count is over and TimeLeft has gone.
        app.Run(20.5f);
        string wayBack = Texts.Get("GameScene/WayBackWhileCounting");
        Assert.EndsWith($"{Texts.Get(outlook)}\n\n{wayBack}", app.TextOf("ConnectionProblem/Content/Error"), StringComparison.Ordinal);
        Assert.Equal("25", app.TextOf("ConnectionProblem/Content/TimeLeft"));
        // With an action still waiting to be sent, the closing text tells of a lost step instead
        // of the way back.
        if (overDays) RequestController.AddAction(new EndTurnMessage(null!));   // nobody hears it
        app.Run(25);
        string last = overDays ? "GameScene/StepLost" : "GameScene/WayBackToGame";
        Assert.EndsWith(Texts.Get(last), app.TextOf("ConnectionProblem/Content/Error"), StringComparison.Ordinal);
        Assert.Null(Scenes.FindObject("TimeLeft"));
        app.Click("ConnectionProblem/Content/Answers/Ok");
        Assert.Equal(SceneController.SCENE_MENU_NAME, SceneController.Instance.GetSceneToLoad());
    }
}
