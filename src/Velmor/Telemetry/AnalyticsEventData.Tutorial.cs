/*
 * Tracks the current tutorial step with its number in the sequence, and adds up the time spent on
 * it. TutorialStart resets everything and starts the clock; each TutorialStepStoped then adds the
 * time since the latest TutorialStepStarted.
 */
using Velmor.GameLogic.Services;

namespace Velmor.Analytics;

/// <summary>How far the running lesson has come, and for how long its present step has been shown.</summary>
public static partial class AnalyticsEventData
{
    const string PREFS_FINISHED = "TutorialsFinishedVector";

    public static StepIDs currentStep;
    public static int currentStepSequence;

    static double timeOnStep, stepShownSince;

    public static void TutorialStart(StepIDs stepId)
    {
        (currentStep, currentStepSequence, playerFinishedCurrentTutorialSession) = (stepId, 0, false);
        ResetTutorialStepTimer();
        TutorialStepStarted();
    }

    /// <summary>The lesson counts as finished from now on.</summary>
    public static void TutorialFinished()
    {
        playerFinishedCurrentTutorialSession = true;
        // Needs a current game with a manager. The flag above is set first, so it holds even for a
        // mission outside the range, which is not saved.
        int mission = GameServices.CurrentGame!.GameManager!.missionId;
        if (mission is < 0 or > (int)StepIDs.tut11_14_ending) return;
        // One bit per mission: finishing 0 and 3 gives 1 | 8 = 9, and finishing 3 again changes
        // nothing.
        Prefs.SetInt(PREFS_FINISHED, Prefs.GetInt(PREFS_FINISHED, 0) | 1 << mission);
        Prefs.Save();
    }

    public static void TutorialStepStarted() => stepShownSince = Clock.RealTime;
    public static void TutorialStepStoped() => timeOnStep += Clock.RealTime - stepShownSince;
    public static void ResetTutorialStepTimer() => (timeOnStep, stepShownSince) = (0, Clock.RealTime);

    /// <param name="steps">negative ones go forward</param>
    public static void RevertTutorialStepBy(int steps)
    {
        currentStep -= steps;
        currentStepSequence -= steps;
    }

    static void ForgetTutorial() => (currentStep, currentStepSequence, timeOnStep, stepShownSince) = (StepIDs.none, 0, 0, 0);
}
