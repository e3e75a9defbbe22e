namespace Velmor.UI;

/// <summary>A new mech. Less is told.</summary>
sealed class Tutorial06 : DeployLesson
{
    protected override IEnumerable<LessonStep> Aside(LessonStep step) => [];
}
