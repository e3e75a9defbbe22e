/*
 * Maps a mission number to its lesson and to the analytics step it starts with. Both arrays follow
 * the order of the missions, so a new lesson needs an entry at the same position in each.
 */
using Velmor.Analytics;

namespace Velmor.UI;

public sealed partial class CampaignPresenter
{
    /// <summary>By mission.</summary>
    static readonly Func<Lesson>[] lessons =
    [
        () => new StarsLesson(), () => new MovementLesson(), () => new CombatLesson(), () => new FactoryLesson(), () => new ProduceLesson(),
        () => new UpgradeLesson(), () => new DeployLesson(), () => new BuildLesson(), () => new EnlistLesson(), () => new ObjectivesLesson(),
        () => new LastTurnLesson(),
    ];

    /// <summary>
    /// Holds 12 entries for 11 lessons: the last is one past the final step, so the steps of
    /// mission 10 end just before entry 11.
    /// </summary>
    static readonly StepIDs[] firstSteps =
    [
        StepIDs.tut1_00_introduction, StepIDs.tut2_00_introduction, StepIDs.tut3_00_introduction, StepIDs.tut4_00_introduction,
        StepIDs.tut5_00_introduction, StepIDs.tut6_00_introduction, StepIDs.tut7_00_introduction, StepIDs.tut8_00_introduction,
        StepIDs.tut9_00_introduction, StepIDs.tut10_00_introduction, StepIDs.tut11_00_introduction, StepIDs.tut11_14_ending + 1,
    ];

    /// <param name="mission">the number of lessons gives the end of the last one</param>
    static StepIDs FirstStepOf(int mission) => firstSteps[mission];

    /// <summary>
    /// Creates a new lesson on each call; -1 or 11 gives null.
    /// </summary>
    static Lesson? LessonOf(int mission) => mission >= 0 && mission < lessons.Length ? lessons[mission]() : null;
}
