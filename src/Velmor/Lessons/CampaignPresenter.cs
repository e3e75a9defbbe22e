/*
 * Supplies LessonDirector with the lessons in their order and with the steps to leave out; this
 * class adds no flow of its own.
 */
using static Velmor.Analytics.StepIDs;

namespace Velmor.UI;

/// <summary>Leads through the lessons of the desktop.</summary>
public sealed class CampaignPresenter : LessonDirector
{
    /// <summary>
    /// Functions instead of finished objects, so a lesson is created only when its function is
    /// called.
    /// </summary>
    protected override Func<Lesson>[] Lessons { get; } =
    [
        () => new StarsLesson(), () => new MovementLesson(), () => new CombatLesson(), () => new FactoryLesson(), () => new ProduceLesson(),
        () => new UpgradeLesson(), () => new DeployLesson(), () => new BuildLesson(), () => new EnlistLesson(), () => new ObjectivesLesson(),
        () => new LastTurnLesson(),
    ];

    protected override Velmor.Analytics.StepIDs[] LeftOut { get; } =
    [
        tut2_07_b_player_mat_hint, tut3_02_b_open_left_top_menu, tut6_00_b_upgrade_info, tut7_00_b_deploy_info, tut7_02_b_deploy_pay_resources,
        tut7_11_b_end_turn, tut8_00_b_build_info, tut9_00_b_enlist_info,
    ];
}
