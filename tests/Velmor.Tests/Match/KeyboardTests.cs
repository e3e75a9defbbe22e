/*
 * Plays and steers a match by keys and checks who receives a key when several could: a text line,
 * a question, the menu, the mat or the board. Open loads the scene and clears the banner, which
 * would otherwise swallow the first Space. Take then chooses a top action by the letter of its
 * section and confirms it with a second key. KeyPress stands for a tap, while keys that must stay
 * down are fed as separate press and release events.
 */
namespace Velmor.Tests.Match;

public sealed class KeyboardTests : IDisposable
{
    /// <summary>The keys of the first option, by section.</summary>
    static readonly Key[] firstOptions = [Key.R, Key.T, Key.Y, Key.U];

    readonly TestApp app = new();

    public void Dispose() => app.Dispose();

    static GameController Hub => GameController.Instance;
    static GameManager Match => GameController.GameManager;

    void Open()
    {
        app.Load(SceneController.SCENE_MAIN_NAME);
        app.RunUntil(() => Hub.cameraMovementEffects.presenationFinished);
        app.Run(1);
        app.KeyPress(Key.Space);   // the banner
        app.Run(1);
    }

    /// <summary>
    /// Gives the place of the action among the sections, which also picks its letter from
    /// firstOptions. FindIndex returns -1 for an action that is not on the mat, and the lookup of
    /// the letter then throws.
    /// </summary>
    static int SectionOf(TopActionType type) => Hub.matPlayer.matSection.FindIndex(section => section.topActionPresenter.actionType == type);

    /// <summary>
    /// The letter only selects the action, and the mat then awaits confirmation. The pause between
    /// the keys lets the mat get that far.
    /// </summary>
    void Take(TopActionType type, Key confirmation = Key.Space)
    {
        app.KeyPress(firstOptions[SectionOf(type)]);
        app.Run(0.5f);
        app.KeyPress(confirmation);
        app.Run(1);
    }

    [Theory]
    [InlineData(Key.Space)]
    [InlineData(Key.Return)]
    public void A_turn_is_played_from_the_keyboard_alone(Key confirmation)
    {
        Open();
        Player person = Match.PlayerCurrent!;
        (int power, int turn) = (person.Power, Match.TurnCount);
        Take(TopActionType.Bolster, confirmation);
        Assert.True(person.Power > power);
        app.KeyPress(Key.Return);
        app.Run(0.5f);
        // The question depends on what the turn still offers, so it is answered only if it has
        // come.
        if (YesNoDialog.IsAnyShown) app.KeyPress(Key.Space);
        app.RunUntil(() => Match.PlayerCurrent != person || Match.TurnCount != turn);
    }

    [Fact]
    public void Letters_of_a_line_that_is_written_choose_nothing_on_the_mat()
    {
        Open();
        InputField line = Skin.Input(app.Canvas, "Chat", "");
        line.Activate();
        Key letter = firstOptions[SectionOf(TopActionType.MoveGain)];
        app.KeyPress(letter);
        app.Run(0.5f);
        Assert.False(Hub.matPlayer.AwaitsConfirmation);
        // The letter goes down and Escape follows before a frame has passed. Escape takes the
        // focus from the line, but neither key may act a second time: the letter must not choose
        // on the mat, and Escape must not open the menu.
        Input.Feed(InputEvent.Key(letter, true));
        app.KeyPress(Key.Escape);   // within the same slow frame
        app.Run(0.5f);
        Assert.Equal((false, false, false), (line.IsFocused, Hub.matPlayer.AwaitsConfirmation, Hub.menu.IsMenuElementVisible()));
        Input.Feed(InputEvent.Key(letter, false));
        line.Object.Destroy();
        // The same letter works once the line is gone, which proves that it was the line that held
        // it back before.
        app.KeyPress(letter);
        app.Run(0.5f);
        Assert.True(Hub.matPlayer.AwaitsConfirmation);
    }

    [Fact]
    public void Return_in_the_name_of_a_save_does_not_end_the_turn()
    {
        Open();
        Take(TopActionType.Bolster);
        // The turn could be ended at this point, so a Return that slipped past the name field
        // would have an effect that the last checks notice.
        Assert.True(Hub.endTurnButton.Interactable);
        app.KeyPress(Key.Escape);
        app.Click("GameMenu/Buttons/Save");
        app.Frame();
        // Clicks into the second entry of the list, as children are counted from 0. The Return
        // below is then meant for the name of that save.
        app.Click(TestApp.CentreOf(app.Find("LoadSaveMenu/Window/Slots").Transform.GetChild(1).Object.Find("Date")!));
        app.Frame();
        app.KeyPress(Key.Return);
        app.Run(1);
        Assert.False(Hub.menu.Object.ActiveInHierarchy);
        Assert.False(YesNoDialog.IsAnyShown);
        Assert.True(Hub.endTurnButton.Interactable);
    }

    [Fact]
    public void A_question_that_a_key_answers_does_not_lead_on_to_the_next_thing()
    {
        Open();
        app.KeyPress(firstOptions[SectionOf(TopActionType.MoveGain)]);
        app.Run(0.5f);
        // The question is laid over an action that already awaits confirmation, so Space has two
        // possible receivers. The first press must answer the question alone, and the second
        // starts the move.
        Hub.endTurnWarning.Ask("?").Show(null, null, null);
        app.Run(0.5f);
        app.KeyPress(Key.Space);
        app.Run(0.5f);
        Assert.False(Match.PlayerCurrent!.ActionInProgress);
        app.KeyPress(Key.Space);
        app.Run(0.5f);
        Assert.True(HumanInputHandler.Instance.GetSelectedPresenter() is MovePresenter);
    }

    [Fact]
    public void Keys_open_tabs_show_other_players_and_hide_everything()
    {
        Open();
        app.KeyPress(Key.F4);
        Assert.True(Hub.tabToggles[(int)PlayerTab.Objectives].IsOn);
        app.KeyPress(Key.F4);
        Assert.False(Hub.tabToggles[(int)PlayerTab.Objectives].IsOn);

        app.KeyPress(Key.F5);
        app.Run(0.5f);
        // The number key is pressed while the tab opened by F5 is showing. It brings up the
        // preview of the final scores, and Escape takes that away again.
        app.KeyPress(Key.D1);
        Assert.True(Hub.endGamePreviewStats.Object.ActiveSelf);
        app.KeyPress(Key.Escape);
        Assert.False(Hub.endGamePreviewStats.Object.ActiveSelf);
        app.KeyPress(Key.F5);

        SceneObject matOfAnother = Hub.playersFactions.matPreview!.canvasGroup.Object;
        // The mat of another player is seen only while the key is down, so press and release are
        // fed apart with time for fading in between. The key hints on the left Alt below work the
        // same way.
        Input.Feed(InputEvent.Key(Key.D2, true));
        app.Run(1);
        Assert.True(matOfAnother.ActiveSelf);
        Input.Feed(InputEvent.Key(Key.D2, false));
        app.Run(1);
        Assert.False(matOfAnother.ActiveSelf);

        Input.Feed(InputEvent.Key(Key.LeftAlt, true));
        app.Frames(2);
        Assert.NotNull(Scenes.FindObject("KeyHint"));
        Input.Feed(InputEvent.Key(Key.LeftAlt, false));
        app.Frames(2);
        Assert.Null(Scenes.FindObject("KeyHint"));

        app.KeyPress(Key.F11);
        Assert.False(Hub.ui!.Enabled);
        app.KeyPress(Key.F11);
        Assert.True(Hub.ui.Enabled);
    }

    [Fact]
    public void What_is_hidden_takes_no_keys()
    {
        Open();
        InputField line = Skin.Input(Hub.ui!.Object, "Chat", "");
        line.Activate();
        string answer = "";
        Hub.endTurnWarning.Ask("?").Show(null, () => answer = "yes", () => answer = "no");
        app.Run(1);
        // F11 hides the interface together with the question and takes the focus from the line, so
        // that nothing can be typed unseen.
        app.KeyPress(Key.F11);
        Assert.False(line.IsFocused);
        app.KeyPress(Key.Space);
        app.KeyPress(Key.Escape);
        // Neither key has answered the hidden question. Escape was spent on bringing the interface
        // back, and the next Space counts as yes because the question can be seen again.
        Assert.Equal((true, ""), (Hub.ui.Enabled, answer));
        app.KeyPress(Key.Space);
        Assert.Equal("yes", answer);
    }

    /// <summary>A lost connection, or the news of another match, leads out while something is asked.</summary>
    [Fact]
    public void Escape_closes_the_menu_over_a_question_and_then_answers_it()
    {
        Open();
        string answer = "";
        Hub.endTurnWarning.Ask("?").Show(null, null, () => answer += "no");
        app.Run(1);
        Hub.menu.FollowOut(() => answer += "left");
        app.Run(1);
        // Three presses peel off three layers: the first leaves the menu open, the second closes
        // it, and the third answers the question below with no. The text "left" never appears, as
        // leaving was not confirmed.
        app.KeyPress(Key.Escape);
        Assert.Equal((true, ""), (Hub.menu.IsMenuElementVisible(), answer));
        app.KeyPress(Key.Escape);
        Assert.Equal((false, ""), (Hub.menu.IsMenuElementVisible(), answer));
        app.KeyPress(Key.Escape);
        Assert.Equal((false, "no"), (Hub.menu.IsMenuElementVisible(), answer));
    }

    [Theory]
    [InlineData(false, Key.F11)]
    [InlineData(true, Key.Escape)]
    public void Only_the_board_is_left_of_a_lesson_or_a_challenge_too(bool isLesson, Key back)
    {
        if (isLesson) TutorialMissionSelection.SetUp(0);
        else
        {
            // A new GameManager has to exist before the challenge is set up, because Match reads
            // the current one. Both kinds must be ready before the scene is loaded.
            GameController.Game.CreateNewGameManager();
            Match.challengesLogicStarter.InitChallenge(Match, 1, 0);
        }
        app.Load(SceneController.SCENE_MAIN_NAME);
        app.RunUntil(() => Scenes.FindObject("LessonSheet") != null, 60);
        app.Run(1);
        SceneObject next = app.Find("LessonSheet/Next");
        Assert.True(TestApp.CanBeClicked(next));
        app.KeyPress(Key.F11);
        // Hiding has to cover the sheet of a lesson or challenge as well, not just the usual
        // display. F11 and Escape are both tried as the way back.
        Assert.False(TestApp.CanBeClicked(next));
        app.KeyPress(back);
        Assert.True(TestApp.CanBeClicked(next));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Only_the_menu_key_is_left_where_they_are_switched_off(bool byCampaign)
    {
        Open();
        // The switch is thrown after the scene is open, so it has to take effect during play.
        // Escape must go on working in either case, or the menu could not be reached by key.
        if (byCampaign) Match.IsCampaign = true;
        else Prefs.SetInt(OptionsManager.PREFS_KEY_SHORTCUTS_ENABLED, 0);
        app.KeyPress(Key.F4);
        Assert.False(Hub.tabToggles[(int)PlayerTab.Objectives].IsOn);
        app.KeyPress(Key.Escape);
        Assert.True(Hub.menu.IsMenuElementVisible());
    }

    [Fact]
    public void Space_clicks_where_the_pointer_is_when_nothing_waits_for_an_answer()
    {
        Open();
        Take(TopActionType.MoveGain);
        Unit character = Match.PlayerCurrent!.character;
        // The pointer is aimed 0.4 above the foot of the figure, so that it meets the piece and
        // not the ground beneath it.
        app.MoveTo(TestApp.PixelOf(GameController.GetUnitPresenter(character)!.Transform.Position + new Vector3(0, 0.4f, 0)));
        app.KeyPress(Key.Space);
        app.Frames(3);
        // The click made by Space must also let go of the mouse button, otherwise the board would
        // take it for a drag that never ends.
        Assert.False(Input.Button(0));
        Assert.Same(character, ((MovePresenter)HumanInputHandler.Instance.movePresenter).exchangePanel.GetContext().containerUnit);
    }
}
