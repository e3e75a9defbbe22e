/*
 * Guides one upgrade through choosing, paying, picking the gain and picking the lower action. Each
 * condition reads the state that the step before leads to, so the order of the steps is fixed.
 */
using static Velmor.Analytics.StepIDs;

namespace Velmor.UI;

/// <summary>One upgrade: more from an upper action, less to pay for a lower one.</summary>
class UpgradeLesson : Lesson
{
    public override IEnumerable<LessonStep> Steps()
    {
        GameHex tundra = Hex(1, 7);
        PlayerTopActionPresenter move = SectionWith(TopActionType.MoveGain).topActionPresenter;
        PlayerDownActionPresenter deploy = SectionWith(DownActionType.Deploy).downActionPresenter;
        yield return Explain(tut6_00_introduction);
        yield return PointOut(tut6_00_b_upgrade_info, () => move.Object, () => deploy.Object);
        yield return Choose(tut6_01_upgrade_select, DownActionType.Upgrade);
        yield return Click(tut6_02_upgrade_pay, () => Asking is UpgradePresenter, tundra);
        // After paying, an UpgradePresenter is already asking, so its type alone would end this
        // step at once; GainIsChosen tells the two stages apart.
        yield return Press(tut6_03_upgrade_move_action, () => OptionOf(move, 0), () => Asking is UpgradePresenter { GainIsChosen: true });
        yield return Press(tut6_04_upgrade_deploy_action, () => OptionOf(deploy, 0), () => Person.matPlayer.UpgradesDone > 0);
        yield return PointOut(tut6_05_upgrade_star, () => move.Object, () => deploy.Object);
        yield return End(tut6_06_ending);
    }
}
