using static Velmor.Analytics.StepIDs;

namespace Velmor.UI;

/// <summary>
/// Leads through the lessons of phones. They are those of the desktop, except where something is looked up or pressed at
/// another place.
/// </summary>
public sealed class TutorialController : LessonDirector
{
    protected override Func<Lesson>[] Lessons { get; } =
    [
        () => new Tutorial00(), () => new Tutorial01(), () => new Tutorial02(), () => new FactoryLesson(), () => new Tutorial04(),
        () => new UpgradeLesson(), () => new DeployLesson(), () => new BuildLesson(), () => new Tutorial08(), () => new Tutorial09(),
        () => new Tutorial10(),
    ];

    protected override Velmor.Analytics.StepIDs[] LeftOut { get; } =
        [tut7_02_b_deploy_pay_resources, tut7_09_ability_info_mechs, tut7_11_wait_step, tut7_12_ability_info_workers];

    /// <summary>The lesson closes the top menu itself; in its corner is the way out of the lesson.</summary>
    protected override void OnCreated()
    {
        TopMenuPanelsManager.Instance.CloseButton.Object.SetActive(false);
        base.OnCreated();
    }
}
