using Velmor.Analytics;

namespace Velmor.UI;

/// <summary>Leads through the lesson of a campaign match, step by step, and ends it. Each presentation has lessons of its own.</summary>
public abstract class LessonDirector : Component
{
    public const int LessonCount = TutorialMissionSelection.LessonCount;

    static readonly StepIDs[] firstSteps =
    [
        StepIDs.tut1_00_introduction, StepIDs.tut2_00_introduction, StepIDs.tut3_00_introduction, StepIDs.tut4_00_introduction,
        StepIDs.tut5_00_introduction, StepIDs.tut6_00_introduction, StepIDs.tut7_00_introduction, StepIDs.tut8_00_introduction,
        StepIDs.tut9_00_introduction, StepIDs.tut10_00_introduction, StepIDs.tut11_00_introduction, StepIDs.tut11_14_ending + 1,
    ];

    readonly Subscriptions subscriptions = new();
    LessonStage stage = null!;
    LessonEnd end = null!;
    Canvas? wayOutInLight;
    /// <summary>Only the button that ends it is left to press in this mission.</summary>
    int? done;

    /// <summary>The last step was done.</summary>
    public bool TutorialCompleted { get; private set; }

    /// <summary>The lessons, by mission.</summary>
    protected abstract Func<Lesson>[] Lessons { get; }
    /// <summary>Steps that this presentation passes over.</summary>
    protected virtual StepIDs[] LeftOut => [];

    static GameManager Match => GameController.GameManager;

    public static void Build(Scene scene)
    {
        if (Match is not { IsCampaign: true }) return;
        var holder = new SceneObject("Lessons", ui: false);
        LessonDirector director = PlatformManager.IsMobile ? holder.Add<TutorialController>() : holder.Add<CampaignPresenter>();
        director.stage = LessonStage.Template.Make();
        if (scene.First<GameController>()!.menu.OpenButton is { } wayOut)
        {
            director.wayOutInLight = wayOut.Add<Canvas>();
            director.wayOutInLight.Order = CanvasOrder.Lesson + 1;
        }
        director.end = LessonEnd.Template.Make(director.stage.Object);
    }

    protected override void OnCreated()
    {
        if (Match.missionId >= 0) MainMenu.loadState = MainMenu.State.Campaign;
        if (Lessons.ElementAtOrDefault(Match.missionId)?.Invoke() is not { } lesson)
        {
            Log.Warning($"Mission with this ID: {Match.missionId} doesn't exist");
            stage.Close();
            return;
        }
        stage.Hide();
        subscriptions.Follow<GameController.OnGameLoad>(
            add => GameController.OnGameLoaded += add, remove => GameController.OnGameLoaded -= remove, () => Begin(lesson));
    }

    /// <summary>The board stands and the first turn has begun.</summary>
    void Begin(Lesson lesson)
    {
        subscriptions.Dispose();
        stage.Sheet.Teacher = Match.PlayerCurrent!.matFaction.faction;
        // Gains are taken without a question, so that only what the lesson is about has to be answered.
        foreach (GainType gain in Match.PlayerCurrent.automaticGain.Keys.ToArray()) Match.PlayerCurrent.automaticGain[gain] = true;
        int mission = Match.missionId;
        stage.Progress = card => $"{Texts.Get($"Missions/MissionTitle{mission + 1}")}  {card} / {StepsOf(mission)}";
        AnalyticsEventData.TutorialStart(firstSteps[mission]);
        StartRoutine(Lead(lesson));
    }

    IEnumerator Lead(Lesson lesson)
    {
        StepIDs last = StepIDs.none;
        foreach (LessonStep step in lesson.Steps().Where(step => !LeftOut.Contains(step.Id)))
        {
            // Some steps have several parts, and are reported once.
            if (last != StepIDs.none && step.Id != last) DefaultTutorialStepLog(StepStatuses.completed, 0);
            last = step.Id;
            if (last != StepIDs.none) AnalyticsEventData.currentStep = last;
            if (step.EndsLesson)
            {
                done = Match.missionId;
                GameController.Instance.menu.LessonIsDone = true;
            }
            if (Match.GameFinished)
            {
                yield return SpeakAfterTheGame(step);
                yield break;
            }
            yield return stage.Play(step);
        }
        Complete();
    }

    /// <summary>The points are counted as after every game, then the last words are said. One may leave without having heard them.</summary>
    IEnumerator SpeakAfterTheGame(LessonStep step)
    {
        stage.Close();
        Complete();
        wayOutInLight?.Destroy();
        EndGameSequencePresenter sequence = GameController.Instance.endGameSequencePresenter;
        yield return Wait.Until(() => sequence.statsPresenter.Object.ActiveInHierarchy || sequence.mobileWinnerPanel is { Object.ActiveInHierarchy: true });
        yield return stage.Play(new(step.Id));
        stage.Close();
    }

    int StepsOf(int mission)
    {
        StepIDs first = firstSteps[mission], next = firstSteps[mission + 1];
        return next - first - LeftOut.Count(step => step >= first && step < next);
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
        end.Show(Match.missionId + 1);
    }

    static void DefaultTutorialStepLog(StepStatuses stepStatus, int revertSteps)
    {
        AnalyticsEventData.TutorialStepStoped();
        AnalyticsEventLogger.Instance.LogTutorialStep(stepStatus);
        AnalyticsEventData.ResetTutorialStepTimer();
        AnalyticsEventData.TutorialStepStarted();
        AnalyticsEventData.RevertTutorialStepBy(revertSteps);
    }

    /// <summary>Whoever leaves by the menu, or closes the window, in place of pressing the last button has finished the lesson, too.</summary>
    protected override void OnDestroyed()
    {
        subscriptions.Dispose();
        if (done is { } mission && !TutorialCompleted) TutorialMissionSelection.MissionCompleted(mission);
    }
}
