using Velmor.Analytics;

namespace Velmor.UI;

/// <summary>The end of a lesson: what comes next, and the way back to the menu. After the last one that is a whole game.</summary>
public sealed partial class LessonEnd : Component
{
    Painting picture = null!;
    Label count = null!, title = null!, description = null!;
    Button nextButton = null!;
    int next;
    double shownSince;

    bool IsLast => next >= LessonDirector.LessonCount;

    public void Show(int mission)
    {
        next = mission + 1;
        bool isLast = IsLast;
        int shown = isLast ? mission : next;
        picture.Sprite = LearnPictures.OfMission(shown);
        count.Text = $"{(isLast ? next : next + 1)} / {LessonDirector.LessonCount}";
        string name = Texts.Get($"Missions/MissionTitle{shown + 1}");
        title.Text = isLast ? Texts.Get("Lessons/AllDone") : string.Format(Texts.Get("Lessons/NextIs"), name);
        description.Text = Texts.Get(isLast ? "Lessons/AllDoneLine" : $"Missions/MissionDescription{shown + 1}").Split('\n')[0];
        nextButton.Label.Term = isLast ? "Lessons/FirstMatch" : "Lessons/NextLesson";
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
        if (IsLast) FirstMatch.SetUp();
        else TutorialMissionSelection.SetUp(next);
        SceneController.Instance.LoadScene(SceneController.SCENE_MAIN_NAME);
    }
}
