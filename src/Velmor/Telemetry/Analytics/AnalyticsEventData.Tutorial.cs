/*
 * Keeps the present tutorial step, its sequence number and its timer in static fields, and the
 * finished lessons as bits in Prefs. TutorialStart sets the step and starts the timer; once a
 * step's event is built, UpdateTutorialStep moves on to the next. TutorialFinished sets the bit of
 * the match's mission, and IsTutoComplete compares the stored bits with AllFinished.
 */
namespace Velmor.Analytics;

/// <summary>How far the running lesson has come, and for how long its present step has been shown.</summary>
public static partial class AnalyticsEventData
{
    const string TUTORIALS_FINISHED_VECTOR = "TutorialsFinishedVector";
    /// <summary>
    /// 2047, with bits 0 to 10 set: one for each of eleven missions.
    /// </summary>
    const int AllFinished = (1 << 11) - 1;
    const StepIDs AfterLastStep = StepIDs.tut11_14_ending + 1;

    public static StepIDs currentStep;
    /// <summary>Steps reported in this lesson.</summary>
    public static int currentStepSequence;
    public static bool playerFinishedCurrentTutorialSession;

    static double timeOnStep;
    static double? stepShownSince;

    static void ForgetTutorial()
    {
        (currentStep, currentStepSequence) = (StepIDs.none, 0);
        (timeOnStep, stepShownSince) = (0, null);
        playerFinishedCurrentTutorialSession = false;
    }

    public static void TutorialStart(StepIDs stepId)
    {
        (currentStep, currentStepSequence, playerFinishedCurrentTutorialSession) = (stepId, 0, false);
        TutorialStepStarted();
    }

    /// <summary>The lesson counts as finished from now on.</summary>
    public static void TutorialFinished()
    {
        playerFinishedCurrentTutorialSession = true;
        int mission = Match!.missionId;
        // A negative id would shift into a wrong bit: 1 << -1 sets bit 31.
        if (mission is < 0 or > (int)AfterLastStep) return;
        Prefs.SetInt(TUTORIALS_FINISHED_VECTOR, Prefs.GetInt(TUTORIALS_FINISHED_VECTOR) | 1 << mission);
        Prefs.Save();
    }

    public static bool IsTutoComplete() => Prefs.GetInt(TUTORIALS_FINISHED_VECTOR) == AllFinished;

    public static void TutorialStepStarted() => stepShownSince = Clock.RealTime;

    public static void TutorialStepStoped() => (timeOnStep, stepShownSince) = (TimeOnStep(), null);

    public static void ResetTutorialStepTimer() => (timeOnStep, stepShownSince) = (0, null);

    /// <summary>
    /// The minus binds before ??, so a stopped timer adds 0. With 4 seconds kept and the step shown
    /// since 100, the time 103 gives 7.
    /// </summary>
    public static double TimeOnStep() => timeOnStep + (Clock.RealTime - stepShownSince ?? 0);

    /// <param name="steps">negative ones go forward</param>
    public static void RevertTutorialStepBy(int steps)
    {
        currentStep -= steps;
        currentStepSequence -= steps;
    }

    /// <summary>The present step was reported.</summary>
    public static void UpdateTutorialStep()
    {
        currentStepSequence++;
        // The step stops at AfterLastStep, while the sequence number keeps counting.
        if (currentStep < AfterLastStep) currentStep++;
    }
}
