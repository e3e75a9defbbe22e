/*
 * Plays the tutorial missions 0 to 10 on a phone: Play clicks where LessonPlayer.NextClick points,
 * lets the lesson run on and repeats this until the mission counts as completed.
 */
namespace Velmor.Tests.Match;

/// <summary>The lessons in the phone presentation.</summary>
public sealed class PhoneLessonTests
{
    /// <summary>
    /// Limits the rounds, also those in which there was nothing to click: 300 of 0.4 seconds give a
    /// lesson 120 seconds before it counts as stuck.
    /// </summary>
    const int MostClicks = 300;

    static LessonStage Stage => Scenes.FindAll<LessonStage>().Single();

    static TestApp Begin(int mission)
    {
        var app = new TestApp(phone: true);
        TutorialMissionSelection.SetUp(mission);
        app.Load("main_mobile");
        return app;
    }

    /// <summary>Does what each step says until the lesson counts as done.</summary>
    static void Play(TestApp app, int mission, Action? before = null)
    {
        for (int taps = 0; !TutorialMissionSelection.isMissionCompleted(mission); taps++)
        {
            if (taps > MostClicks) throw new TestFailure($"The lesson does not go on from {Stage.Step?.Id}");
            before?.Invoke();
            if (LessonPlayer.NextClick() is { } point) app.Click(point);
            app.Run(0.4f);
        }
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    [InlineData(5)]
    [InlineData(6)]
    [InlineData(7)]
    [InlineData(8)]
    [InlineData(9)]
    [InlineData(10)]
    public void A_lesson_is_finished_by_tapping_what_is_highlighted(int mission)
    {
        using TestApp app = Begin(mission);
        Play(app, mission);
    }
}
