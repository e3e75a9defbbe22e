using Velmor.Analytics;

namespace Velmor.UI;

/// <summary>The end of a lesson: what comes next, and the way back to the menu.</summary>
public sealed partial class LessonEnd : Component
{
    Painting picture = null!;
    Label count = null!, title = null!, description = null!;
    Button nextButton = null!;
    int next;
    double shownSince;

    /// <param name="next">the lesson that is offered</param>
    public void Show(int next)
    {
        this.next = next;
        int number = next + 1;
        picture.Sprite = LearnPictures.OfMission(next);
        count.Text = string.Format(Texts.Get("Missions/Lesson"), $"{number}/{LessonDirector.LessonCount}");
        title.Text = string.Format(Texts.Get("Lessons/NextIs"), Texts.Get($"Missions/MissionTitle{number}"));
        description.Text = Texts.Get($"Missions/MissionDescription{number}").Split('\n')[0];
        shownSince = Clock.RealTime;
        Object.SetActive(true);
    }

    /// <summary>Whoever has read on with these keys goes on with them.</summary>
    protected override void OnFrame()
    {
        const float SecondsToRead = 0.6f;
        if ((Input.KeyDown(Key.Space) || Input.LineHasEnded) && Clock.RealTime - shownSince > SecondsToRead) ScreenKeys.Press(nextButton);
    }

    void ToLessons()
    {
        WorldSFXManager.PlaySound(SoundEnum.CommonBgGreenButton, AudioSourceType.Buttons);
        GameController.Instance.ExitGame();
    }

    /// <summary>What comes next has a match of its own: the old scene still looks at this one while the new one loads.</summary>
    void GoOn()
    {
        WorldSFXManager.PlaySound(SoundEnum.CommonBgGreenButton, AudioSourceType.Buttons);
        AnalyticsEventData.lastNavigationAction = ScreenPreviousNavActions.click_new_game_button;
        AnalyticsEventLogger.Instance.LogMatchStop(EndReasons.game_completed);
        AnalyticsEventData.matchLaunchMethod = MatchLaunchMethods.previousMap;
        TutorialMissionSelection.SetUp(next);
        SceneController.Instance.LoadScene(SceneController.SCENE_MAIN_NAME);
    }
}
