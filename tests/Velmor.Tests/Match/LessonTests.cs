/*
 * Plays the tutorial missions 0 to 10 from start to finish in a TestApp. Begin chooses the mission
 * and loads the match scene; Play then clicks where LessonPlayer points until
 * TutorialMissionSelection records the mission as completed. One theory follows just those hints,
 * while the other passes Play a callback that disturbs the game before each hinted click. The last
 * test needs no play: it lays the step texts on the sheet one after another and measures the
 * labels.
 */
namespace Velmor.Tests.Match;

public sealed class LessonTests
{
    /// <summary>
    /// Play throws once its counter exceeds this, so at most 301 rounds run, which is about 120
    /// seconds of game time at 0.4 seconds a round.
    /// </summary>
    const int MostClicks = 300;

    static LessonStage Stage => Scenes.FindAll<LessonStage>().Single();

    static TestApp Begin(int mission)
    {
        var app = new TestApp();
        // Chosen before the scene is loaded, so that the scene comes up with this mission.
        TutorialMissionSelection.SetUp(mission);
        app.Load("main_mobile");
        return app;
    }

    /// <summary>Does what each step says until this is true.</summary>
    static void Play(TestApp app, Func<bool> until, Action? before = null)
    {
        for (int clicks = 0; !until(); clicks++)
        {
            if (clicks > MostClicks) throw new TestFailure($"The lesson does not go on from {Stage.Step}");
            // Runs before the next point is asked for, so that NextClick answers for the window
            // size and state the disturbance has left behind.
            before?.Invoke();
            // Null means there is nothing to click now; the round still counts and lets time pass.
            if (LessonPlayer.NextClick() is { } point) app.Click(point);
            app.Run(0.4f);
        }
    }

    static Func<bool> IsDone(int mission) => () => TutorialMissionSelection.isMissionCompleted(mission);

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
    public void A_lesson_is_finished_by_clicking_what_is_highlighted(int mission)
    {
        using TestApp app = Begin(mission);
        Play(app, IsDone(mission));
        // The last mission alone is checked for its scores: the person has to win by a single
        // point, 50 to 49.
        if (mission != LessonDirector.LessonCount - 1) return;
        var stats = GameController.GameManager.CalculateStats();
        Assert.Equal((50, 49, true), (stats[0].totalPoints, stats[1].totalPoints, stats[0].player!.IsHuman));
    }

    /// <summary>Clicks anywhere, double clicks, the menu, keys, and windows of other sizes.</summary>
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
    public void A_lesson_survives_whatever_else_is_clicked(int mission)
    {
        using TestApp app = Begin(mission);
        // Seeded with the mission number, so a failing run repeats with the same clicks.
        var random = new Random(mission);
        Vector2[] windows = [new(1280, 720), new(1920, 1080), new(1024, 768), new(1720, 720)];
        Play(app, IsDone(mission), before: () =>
        {
            // Set before the points are drawn, since they are drawn from the range of the new
            // size.
            Display.Size = windows[random.Next(windows.Length)];
            for (int i = 0; i < 4; i++)
            {
                Vector2 point = new(random.Next((int)Display.Width), random.Next((int)Display.Height));
                app.Click(point);
                if (random.Next(3) == 0) app.Click(point);
                app.KeyPress(random.Next(2) == 0 ? Key.Return : Key.Space);
                // Into the menu and out of it again.
                if (random.Next(4) == 0) app.KeyPress(Key.Escape);
                // Looks at the menu itself and not at the draw above, because a random click may
                // have opened it too.
                if (GameController.Instance.menu.Object.ActiveSelf) app.KeyPress(Key.Escape);
            }
        });
    }

    [Fact]
    public void Every_text_fits_on_the_sheet()
    {
        using TestApp app = Begin(0);
        foreach (string step in Enum.GetNames<Analytics.StepIDs>().Skip(1))
        {
            bool hasTask = LessonText.Of($"Lessons/{step}").Task != "";
            Stage.Sheet.Show($"Lessons/{step}", hasTask ? null : () => { });
            app.Frame();
            foreach (Label label in Stage.Sheet.Object.GetAllInChildren<Label>().Where(label => label.Object.Parent == Stage.Sheet.Object))
            {
                // Cleared before measuring, so that the preferred size is compared without
                // automatic sizing. Wrapping labels may then exceed their height by 1, others may
                // not exceed their width.
                label.AutoSize = null;
                Assert.True(label.Wrap ? label.PreferredHeight <= label.Rect.Height + 1 : label.PreferredWidth <= label.Rect.Width, $"{step}: {label.Text}");
            }
        }
    }
}
