using Velmor.Analytics;

namespace Velmor.UI;

/// <summary>The lessons and the challenges: two lists, and beside them what the chosen entry is about.</summary>
public sealed partial class LearnPage : Component
{
    TutorialMissionSelection lessons = null!;
    ChallengesMissionPanel challenges = null!;
    CampaignMenuTutorialBox box = null!;

    /// <summary>The list that holds the chosen entry.</summary>
    public MissionPanel Chosen { get; private set; } = null!;

    /// <summary>What the progress on the menu's button leaves for its texts.</summary>
    public const float BesideProgress = 112;

    /// <summary>Says on the menu's button how far the player has come.</summary>
    public static void AddProgress(SceneObject face)
    {
        int finished = Enumerable.Range(0, TutorialMissionSelection.LessonCount).Count(TutorialMissionSelection.isMissionCompleted);
        SceneObject pill = Skin.Pill(face, "Progress").Place(new(1, 0.5f), new(finished == 0 ? 66 : 50, 22), new(finished == 0 ? -43 : -36, 1));
        Label text = Skin.Text(pill, "Text", finished == 0 ? "MainMenu/StartHere" : "", 11).Fill(4, 1, 4, 1);
        text.Font = "BodyBold";
        text.Color = Palette.Brass;
        text.Align = Alignment.MiddleCenter;
        text.Wrap = false;
        text.AutoSize = (7, 11);
        if (finished > 0) text.Text = $"{finished} / {TutorialMissionSelection.LessonCount}";
    }

    void Show(MissionPanel panel)
    {
        Chosen = panel;
        box.FillTutorialBox(panel.Selected, panel.IsCompleted(panel.SelectedMission));
    }

    /// <summary>Whoever returns from a lesson finds the next one marked, or the same if it is not finished.</summary>
    public void GoOnAfter(int lesson) =>
        lessons.ChangeMission(Math.Clamp(lessons.IsCompleted(lesson) ? lesson + 1 : lesson, 0, TutorialMissionSelection.LessonCount - 1));

    void ShowAgain() => Show(Chosen);

    void Start()
    {
        AnalyticsEventData.lastNavigationAction = ScreenPreviousNavActions.click_new_game_button;
        AnalyticsEventData.matchLaunchMethod = MatchLaunchMethods.main;
        Chosen.OnStartSelectedMission();
    }

    protected override void OnCreated() => lessons.ChangeMission(0);

    /// <summary>Phones begin with the first lesson each time; the lists of the desktop stay as they were left.</summary>
    protected override void OnEnabled()
    {
        lessons.ShowProgress();
        challenges.ShowProgress();
        if (PlatformManager.IsMobile) lessons.ChangeMission(0);
        Show(Chosen);
        OptionsManager.OnLanguageChanged += ShowAgain;
    }

    protected override void OnDisabled() => OptionsManager.OnLanguageChanged -= ShowAgain;
}
