using Velmor.Analytics;

namespace Velmor.UI;

/// <summary>Leads through the lesson of a campaign match, step by step, and ends it.</summary>
public sealed partial class CampaignPresenter : Component
{
    public const int LessonCount = 11;

    readonly Subscriptions subscriptions = new();
    LessonStage stage = null!;
    LessonEnd end = null!;

    /// <summary>The last step was done.</summary>
    public bool TutorialCompleted { get; private set; }

    static GameManager Match => GameController.GameManager;

    public static void Build(Scene scene)
    {
        if (Match is not { IsCampaign: true }) return;
        var presenter = new SceneObject("CampaignPresenter", ui: false).Add<CampaignPresenter>();
        presenter.stage = LessonStage.Template.Make();
        // The way out stays in the light.
        if (scene.First<GameController>()!.menu.OpenButton is { } wayOut) wayOut.Add<Canvas>().Order = CanvasOrder.Lesson + 1;
        presenter.end = LessonEnd.Template.Make(presenter.stage.Object);
    }

    protected override void OnCreated()
    {
        if (Match.missionId >= 0) MainMenu.loadState = MainMenu.State.Campaign;
        if (LessonOf(Match.missionId) is not { } lesson)
        {
            Log.Warning($"Mission with this ID: {Match.missionId} doesn't exist");
            stage.Close();
            return;
        }
        stage.Hide();
        subscriptions.Follow<GameController.OnGameLoad>(add => GameController.OnGameLoaded += add, remove => GameController.OnGameLoaded -= remove, () => Begin(lesson));
    }

    /// <summary>The board stands and the first turn has begun.</summary>
    void Begin(Lesson lesson)
    {
        subscriptions.Dispose();
        stage.Sheet.Teacher = Match.PlayerCurrent!.matFaction.faction;
        // Gains are taken without a question, so that only what the lesson is about has to be answered.
        foreach (GainType gain in Match.PlayerCurrent.automaticGain.Keys.ToArray()) Match.PlayerCurrent.automaticGain[gain] = true;
        AnalyticsEventData.TutorialStart(FirstStepOf(Match.missionId));
        StartRoutine(Lead(lesson));
    }

    IEnumerator Lead(Lesson lesson)
    {
        StepIDs last = StepIDs.none;
        foreach (LessonStep step in lesson.Steps())
        {
            // Some steps have several parts, and are reported once.
            if (last != StepIDs.none && step.Id != last) DefaultTutorialStepLog(StepStatuses.completed, 0);
            last = step.Id;
            ShowProgress(last);
            if (Match.GameFinished) stage.Comment(step.Id);   // the points are counted as after every game
            else yield return stage.Play(step);
        }
        Complete();
    }

    void ShowProgress(StepIDs step)
    {
        if (step == StepIDs.none) return;
        AnalyticsEventData.currentStep = step;
        int mission = Match.missionId, first = (int)FirstStepOf(mission);
        stage.Sheet.MissionProgress.Text = $"{Texts.Get($"Missions/MissionTitle{mission + 1}")}  {(int)step - first + 1} / {(int)FirstStepOf(mission + 1) - first}";
    }

    void Complete()
    {
        TutorialCompleted = true;
        AnalyticsEventData.TutorialFinished();
        DefaultTutorialStepLog(StepStatuses.completed, 0);
        TutorialMissionSelection.MissionCompleted(Match.missionId);
        if (Match.GameFinished) return;
        stage.Hide();
        Match.EndTutorial();
        end.Show(Match.missionId);
    }

    static void DefaultTutorialStepLog(StepStatuses stepStatus, int revertSteps)
    {
        AnalyticsEventData.TutorialStepStoped();
        AnalyticsEventLogger.Instance.LogTutorialStep(stepStatus);
        AnalyticsEventData.ResetTutorialStepTimer();
        AnalyticsEventData.TutorialStepStarted();
        AnalyticsEventData.RevertTutorialStepBy(revertSteps);
    }

    protected override void OnDestroyed() => subscriptions.Dispose();
}
