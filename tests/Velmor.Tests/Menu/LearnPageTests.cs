/*
 * Plays lessons and a challenge through the interface and checks what the Learn page shows
 * afterwards. OpenPage has to come first, as it makes the app that the other helpers and Dispose
 * use. A lesson is awaited with ArriveAtLesson, a challenge or a resumed match with Arrive, which
 * presses the start button of the loading screen; Play then clicks through the steps and Leave
 * returns to the menu. Progress and the chosen lesson carry over from one visit to the next, so
 * the order of the steps within a test matters.
 */
namespace Velmor.Tests.Menu;

/// <summary>From the menu into a lesson, to the next one, out of it, and back to the page.</summary>
public sealed class LearnPageTests : IDisposable
{
    /// <summary>
    /// Made in OpenPage and not here, because only the test knows whether it wants a phone.
    /// </summary>
    TestApp app = null!;

    public void Dispose() => app.Dispose();

    /// <summary>
    /// Single throws unless there is exactly one stage, so this can be read only while a lesson is
    /// loaded.
    /// </summary>
    static LessonStage Stage => Scenes.FindAll<LessonStage>().Single();

    void OpenPage(bool phone = false)
    {
        app = new(phone);
        Prefs.SetInt(PrivacyPolicyMobile.PREFFS_KEY_PRIVACY_AND_DATA_USAGE_CONSENT, 1);
        app.Load(SceneController.SCENE_MENU_NAME);
        app.Frame();
        app.Click("Entries/Learn");
        app.Run(0.5f);
    }

    /// <summary>Lessons begin as soon as they are loaded.</summary>
    void ArriveAtLesson()
    {
        // Taken before the wait: the click that led here must already have made the match. If
        // loading replaced it by another, the condition below would never hold. An empty scene
        // name means that nothing is left to load.
        GameManager match = GameController.GameManager;
        app.RunUntil(() => Scenes.Active.Name == SceneController.SCENE_MAIN_NAME && SceneController.Instance.GetSceneToLoad() == ""
            && GameController.GameManager == match && Scenes.FindAll<LessonStage>().Any(stage => stage.Step != null));
        app.Run(1.5f);
    }

    /// <summary>Through the loading screen into the match.</summary>
    void Arrive()
    {
        // The button is fetched from the presenter of the platform while it is still hidden; it
        // becomes active when the match can be entered.
        SceneController scenes = SceneController.Instance;
        Button button = PlatformManager.IsMobile ? scenes.GetLoadingScreenPresenterMobile().StartButton : scenes.GetLoadingScreenPresenterPC().StartButton;
        SceneObject start = button.Object;
        app.RunUntil(() => start.ActiveInHierarchy);
        app.Click(start);
        app.Run(1.5f);
    }

    /// <summary>
    /// Asks for the condition before each round, so nothing is clicked if it already holds. A round
    /// in which LessonPlayer knows no point to click only lets time pass, but counts as well: the
    /// limit of 200 rounds comes to 80 seconds of running.
    /// </summary>
    void Play(Func<bool> until)
    {
        for (int clicks = 0; !until(); clicks++)
        {
            // The message is put together in every round, not just on failure, so Stage must exist
            // for as long as the condition is unmet.
            Assert.True(clicks < 200, $"{Stage.Step}");
            if (LessonPlayer.NextClick() is { } point) app.Click(point);
            app.Run(0.4f);
        }
    }

    /// <param name="told">what the question says about going on later</param>
    void Leave(string? told)
    {
        app.KeyPress(Key.Escape);
        app.Run(0.3f);
        app.Click("GameMenu/Buttons/Exit");
        app.Run(0.3f);
        SceneObject secondLine = app.Find("ExitGameDialog/Content").Find("SecondLine")!;
        // With null the second line has to be hidden; otherwise it has to show the text stored
        // under the given key.
        Assert.Equal(told == null ? null : Texts.Get(told), secondLine.ActiveSelf ? secondLine.Get<Label>()!.Text : null);
        app.Click("ExitGameDialog/Content/Answers/Yes");
        app.RunUntil(() => SceneController.Instance.GetSceneToLoad() == "" && Scenes.Active.Name == SceneController.SCENE_MENU_NAME);
        app.Run(0.5f);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_finished_lesson_leads_to_the_next_which_can_be_left_and_begun_again(bool phone)
    {
        OpenPage(phone);
        // Lines and mission ids count from 0, the numbers on the page from 1: Line5 is mission 5,
        // and mission 6 after it is shown as "Lesson 7/11".
        app.Click("CampaignMenu/Sheet/Missions/Lessons/Line5");
        Assert.Equal("Upgrade", app.TextOf("CampaignMenu/Sheet/Picture/Title"));
        app.Click("CampaignMenu/Sheet/Main");
        ArriveAtLesson();
        Assert.Equal(5, GameController.GameManager.missionId);
        Play(() => TutorialMissionSelection.isMissionCompleted(5));
        app.Run(0.5f);
        // Kept to show that the next lesson gets a GameManager of its own instead of going on in
        // this one.
        GameManager first = GameController.GameManager;
        app.Click("LessonEnd/Window/NextLesson");
        ArriveAtLesson();
        Assert.Equal((6, false), (GameController.GameManager.missionId, first == GameController.GameManager));
        // Stops in the middle of the lesson, so the question about leaving has its second line and
        // mission 6 stays undone.
        Play(() => Stage.Step?.Id == Analytics.StepIDs.tut7_04_deploy_select_hex);

        Leave("GameScene/ExitGameLesson");
        Assert.False(TutorialMissionSelection.isMissionCompleted(6));
        // What limits the clicks and the board during a lesson has to be gone when it is left
        // halfway, not just when it is finished.
        Assert.Equal((null, null, null), (Engine.Ui.Filter, BoardGate.Hexes, BoardGate.Pieces));

        // The page is open again, where one was.
        Assert.Equal("1 / 11", app.TextOf("CampaignMenu/Sheet/Missions/Lessons/Count"));
        Assert.Equal("Lesson 7/11", app.TextOf("CampaignMenu/Sheet/Picture/Number/Text"));
        app.Click("CampaignMenu/Sheet/Main");
        ArriveAtLesson();
        // Reaching the step that ends the lesson is enough: the mission counts as done although
        // the lesson is left through the game menu, so 1 of 11 becomes 2 and the page goes on to
        // lesson 8.
        Play(() => Stage.Step is { EndsLesson: true });
        Leave(told: null);   // instead of pressing the last button
        Assert.Equal("2 / 11", app.TextOf("CampaignMenu/Sheet/Missions/Lessons/Count"));
        Assert.Equal("Lesson 8/11", app.TextOf("CampaignMenu/Sheet/Picture/Number/Text"));
        // Plays the finished mission 6 once more, this time to its closing window. The page must
        // again propose lesson 8, the one after it.
        app.Click("CampaignMenu/Sheet/Missions/Lessons/Line6");
        app.Click("CampaignMenu/Sheet/Main");
        ArriveAtLesson();
        Play(() => Scenes.FindObject("LessonEnd") != null);
        app.Run(0.5f);
        app.Click("LessonEnd/Window/ToLessons");
        app.RunUntil(() => SceneController.Instance.GetSceneToLoad() == "" && Scenes.Active.Name == SceneController.SCENE_MENU_NAME);
        Assert.Equal("Lesson 8/11", app.TextOf("CampaignMenu/Sheet/Picture/Number/Text"));
        app.Load(SceneController.SCENE_MENU_NAME);   // back from anywhere else
        app.Frame();
        Assert.Null(Scenes.FindObject("CampaignMenu"));
    }

    [Fact]
    public void A_challenge_begins_from_a_match_of_its_own_and_can_be_resumed()
    {
        OpenPage();
        // Puts another game in place first, whose id the challenge must not take over.
        TutorialMissionSelection.SetUp(3);
        string gameBefore = GameController.Game.GetGameId();
        app.Click("CampaignMenu/Sheet/Missions/Challenges/Line1");
        Assert.Equal("The snow front", app.TextOf("CampaignMenu/Sheet/Picture/Title"));
        app.Click("CampaignMenu/Sheet/Main");
        Arrive();
        GameManager match = GameController.GameManager;
        // A challenge is no campaign mission: missionId is -1, and challengeId counts from 0 like
        // the lines of the page.
        Assert.Equal((true, false, -1, 1), (match.IsChallenge, match.IsCampaign, match.missionId, match.challengeId));
        Assert.NotEqual(gameBefore, GameController.Game.GetGameId());   // or its saves would be offered to go on with that one
        Assert.Empty(Scenes.FindAll<CampaignPresenter>());
        app.RunUntil(() => app.Find("Challenge/Goals").ActiveInHierarchy, 30);   // after the flight over the homes
        Assert.Equal("Take the village from Vuveve", app.TextOf("Challenge/Goals/Goal1"));
        Assert.Equal(["AIVaruza", "AIVuveve", "Player"], match.players.Select(player => player.Name).Order());
        // Bots may move first, and the sheet is clicked only when it is the person's turn.
        app.RunUntil(() => match.PlayerCurrent!.IsHuman, 60);
        app.Run(1);
        app.Click("Challenge/LessonSheet/Next");
        app.Run(1);
        Leave("GameScene/ExitGameSaved");
        app.Click("Entries/Play");
        app.Run(0.5f);
        app.Click("PlayLocal/Resume");
        Arrive();
        // The resumed match has to know from its save that it is challenge 1.
        Assert.Equal((true, 1), (GameController.GameManager.IsChallenge, GameController.GameManager.challengeId));
    }

    [Theory]
    [InlineData(false, "Challenge 3/4")]
    [InlineData(true, "Lesson 1/11")]
    public void The_menu_begins_with_the_first_lesson_and_phones_do_so_each_time(bool phone, string secondTime)
    {
        OpenPage(phone);
        string Chosen() => app.TextOf("CampaignMenu/Sheet/Picture/Number/Text");
        Assert.Equal("Lesson 1/11", Chosen());
        // Although lesson 1 is now done, the page still begins with it later on: without a lesson
        // just played it proposes the first, not the first undone.
        TutorialMissionSelection.MissionCompleted(0);
        // Line2 is the third challenge. Off the phone this choice outlasts closing the page, but
        // not loading the menu anew; a phone forgets it at once.
        app.Click("CampaignMenu/Sheet/Missions/Challenges/Line2");
        app.KeyPress(Key.Escape);
        app.Click("Entries/Learn");
        app.Run(0.5f);
        Assert.Equal(secondTime, Chosen());
        app.Load(SceneController.SCENE_MENU_NAME);
        app.Frame();
        app.Click("Entries/Learn");
        app.Run(0.5f);
        Assert.Equal("Lesson 1/11", Chosen());
    }
}
