/*
 * Shows the player where the mat went and gives time to look at it before the movement lesson goes
 * on.
 */
using static Velmor.Analytics.StepIDs;

namespace Velmor.UI;

/// <summary>Moving. The mat leaves meanwhile.</summary>
sealed class Tutorial01 : MovementLesson
{
    protected override IEnumerable<LessonStep> WhereTheMatWent()
    {
        const double LongestLook = 6;
        MatStageMobile mat = Hub.matPlayer.Object.GetInParents<MatStageMobile>()!;
        yield return Press(tut2_07_b_player_mat_hint, () => mat.Object.Find("YourMat"), () => mat.IsLooking) with { CanBePassed = true };
        double from = Clock.RealTime;
        // The press can be passed without looking, and then there is nothing to wait for.
        // Otherwise the wait ends after 6 seconds at the latest.
        if (mat.IsLooking) yield return new(none) { Until = () => !mat.IsLooking || Clock.RealTime - from > LongestLook };
    }
}
