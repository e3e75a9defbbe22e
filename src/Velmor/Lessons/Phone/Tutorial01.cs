using static Velmor.Analytics.StepIDs;

namespace Velmor.UI;

/// <summary>Moving. The mat leaves meanwhile.</summary>
sealed class Tutorial01 : MovementLesson
{
    protected override IEnumerable<LessonStep> WhereTheMatWent() =>
        [PointOut(tut2_07_b_player_mat_hint, () => Hub.matPlayer.Object.GetInParents<MatStageMobile>()?.Object.Find("YourMat"))];
}
