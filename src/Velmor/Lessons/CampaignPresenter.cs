namespace Velmor.UI;

/// <summary>Leads through the lessons of the desktop.</summary>
public sealed class CampaignPresenter : LessonDirector
{
    protected override Func<Lesson>[] Lessons { get; } =
    [
        () => new StarsLesson(), () => new MovementLesson(), () => new CombatLesson(), () => new FactoryLesson(), () => new ProduceLesson(),
        () => new UpgradeLesson(), () => new DeployLesson(), () => new BuildLesson(), () => new EnlistLesson(), () => new ObjectivesLesson(),
        () => new LastTurnLesson(),
    ];
}
