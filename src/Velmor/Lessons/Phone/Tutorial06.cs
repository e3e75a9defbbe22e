using static Velmor.Analytics.StepIDs;

namespace Velmor.UI;

/// <summary>A new mech. Each place is paid from in a step of its own, and less is told.</summary>
sealed class Tutorial06 : DeployLesson
{
    protected override IEnumerable<LessonStep> Pay(GameHex village, GameHex mountain)
    {
        yield return Click(tut7_02_deploy_pay_resources, () => !LessonStage.IsStillOffered(village) || Asking is DeployPresenter, village);
        yield return Click(tut7_02_b_deploy_pay_resources, () => Asking is DeployPresenter, mountain);
    }

    protected override IEnumerable<LessonStep> Aside(LessonStep step) => [];
}
