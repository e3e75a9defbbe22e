using static Velmor.Analytics.StepIDs;

namespace Velmor.UI;

/// <summary>How the game is won: coins, popularity, stars; then a first look at the mat.</summary>
sealed class StarsLesson : Lesson
{
    public override IEnumerable<LessonStep> Steps()
    {
        yield return Explain(tut1_00_introduction);
        yield return Explain(tut1_01_end_game_coins);
        yield return Explain(tut1_02_popularity);
    }
}
