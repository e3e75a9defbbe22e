/*
 * Plays the lessons from the menu to their end at three window sizes and looks on the way for
 * things a player could not see or would press in vain. Each round of the test looks at the step
 * if it is new, clicks what LessonPlayer proposes and lets time pass. FaultsOf turns a step into
 * messages, with IsHidden judging places and IsLitAndDead judging buttons. The messages are
 * gathered and judged at the end, so one run can tell of several faults.
 */
namespace Velmor.Tests.Match;

/// <summary>Walks through the lessons as they are begun from the menu, and looks at each step as a player would.</summary>
public sealed class LessonSightTests
{
    const int MostClicks = 300;

    static LessonStage Stage => Scenes.FindAll<LessonStage>().Single();

    public static TheoryData<int, bool, int, int> Walks()
    {
        TheoryData<int, bool, int, int> walks = [];
        foreach ((bool phone, int width, int height) in ((bool, int, int)[])[(false, 1280, 720), (false, 2560, 1440), (true, 1334, 750)])
            for (int mission = 0; mission < LessonDirector.LessonCount; mission++) walks.Add(mission, phone, width, height);
        return walks;
    }

    [Theory]
    [MemberData(nameof(Walks))]
    public void What_a_step_speaks_of_is_seen_and_nothing_dead_is_lit(int mission, bool phone, int width, int height)
    {
        using var app = new TestApp(phone);
        Display.Size = new(width, height);
        app.Load(SceneController.SCENE_MENU_NAME);
        TutorialMissionSelection.SetUp(mission);
        MainMenu.StartGame();
        // Any copes with a scene that has no stage yet, where Stage would throw in Single.
        app.RunUntil(() => Scenes.FindAll<LessonStage>().Any(stage => stage.Step != null), 30);
        List<string> faults = [];
        LessonStep? seen = null;
        for (int clicks = 0; !TutorialMissionSelection.isMissionCompleted(mission); clicks++)
        {
            Assert.True(clicks < MostClicks, $"The lesson does not go on from {Stage.Step?.Id}");
            // A step is looked at when it first shows; later rounds in which it still waits for
            // clicks skip this.
            if (Stage.Step is { } step && step != seen)
            {
                seen = step;
                app.Run(2.5f);   // a flight, and what flies before it
                // The step may have gone on by itself during the wait. Then the board no longer
                // shows what it speaks of, and it is not judged.
                if (Stage.Step == step) faults.AddRange(FaultsOf(step).Select(fault => $"{step.Id}: {fault}"));
            }
            if (LessonPlayer.NextClick() is { } point) app.Click(point);
            app.Run(0.4f);
        }
        Assert.Empty(faults);
    }

    static IEnumerable<string> FaultsOf(LessonStep step)
    {
        GameController hub = GameController.Instance;
        foreach (GameHex hex in step.Places)
        {
            Vector3 middle = VectorUtils.Vector2To3D(hub.GetGameHexPresenter(hex).GetWorldPosition());
            if (IsHidden(middle) || IsHidden(middle with { Y = 1 })) yield return $"the hex {hex.posX}, {hex.posY} is hidden";
        }
        foreach (UnitPresenter piece in step.Pieces.Select(GameController.GetUnitPresenter).OfType<UnitPresenter>())
            if (IsHidden(piece.Transform.Position + new Vector3(0, 0.3f, 0))) yield return $"{piece.Object.Name} is hidden";

        // Where controls are asked for, all others lie in the dark.
        IEnumerable<Button> onBoard = step.IsOnBoard ? hub.gameBoardPresenter.Object.GetAllInChildren<Button>() : [];
        foreach (Button sign in onBoard.Where(IsLitAndDead)) yield return $"{sign.Object.Parent?.Parent?.Name}/{sign.Object.Name} is lit on the board";
        if (!step.EndsLesson && hub.endTurnButton.Object.GetAllInChildren<Button>().Exists(IsLitAndDead)) yield return "the button that ends the turn is lit";
        IEnumerable<Button> onMat = hub.matPlayer.matSection.SelectMany(section => section.downActionPresenter.gainActionButton);
        if (step.EndsLesson && onMat.Any(IsLitAndDead)) yield return "the mat still offers something";
        // What follows concerns the slip in front alone, so without one the faults end here.
        if (hub.slips.Get<SlipStack>()?.Front is not { } slip) yield break;
        bool isSeen = hub.slips.GetAll<UiGroup>().All(group => group.Alpha > 0);
        if (step.OnlyExplains && isSeen) yield return $"the slip {slip.Object.Name} asks for something";
        if (step.Controls.Length == 0 && isSeen && IsLitAndDead(slip.Button)) yield return $"the button of the slip {slip.Object.Name} is lit";
    }

    /// <summary>
    /// Usable, and so shown as if it could be pressed, while the filter refuses the click. A filter
    /// has to be set when this is called, as it is while a lesson runs.
    /// </summary>
    static bool IsLitAndDead(Button button) => button.IsUsable && !Engine.Ui.Filter!(button.Object);

    /// <summary>Behind the edge of the window, or behind a part of the interface.</summary>
    static bool IsHidden(Vector3 place)
    {
        Vector2 pixel = TestApp.PixelOf(place);
        // && binds before ||: a place off the screen is hidden at once, one on it only if a canvas
        // lies in front that is not part of the world. Pieces and signs on the board do not count
        // as cover.
        return !TestApp.IsOnScreen(pixel) || TestApp.FrontAt(pixel) is { } front && Canvas.Of(front.Transform) is { Mode: not CanvasMode.World };
    }
}
