/*
 * Plays the lessons in the match scene, on the desktop and on a phone, by clicking what the lesson
 * itself highlights. Begin sets the mission and loads the scene, and Play repeats a round of
 * clicking and waiting until a condition holds. Most tests play up to a named step, do something
 * there that the lesson did not ask for, and check the step, the sheet or the match; several then
 * play on to the end to show that the lesson was not derailed. Clicks on the board are pixels
 * worked out from places in the world, so the camera has to rest before they are taken.
 */
namespace Velmor.Tests.Match;

public sealed class LessonTests
{
    const int MostClicks = 300;

    /// <summary>
    /// Looked up anew at each use, since the scene may have changed. Single throws unless there is
    /// exactly one stage, so this works only while a lesson's scene is loaded.
    /// </summary>
    static LessonStage Stage => Scenes.FindAll<LessonStage>().Single();

    /// <summary>Each lesson on the desktop and on a phone.</summary>
    public static TheoryData<int, bool> Lessons()
    {
        TheoryData<int, bool> lessons = [];
        foreach (bool phone in (bool[])[false, true])
            for (int mission = 0; mission < LessonDirector.LessonCount; mission++) lessons.Add(mission, phone);
        return lessons;
    }

    static TestApp Begin(int mission, bool phone)
    {
        var app = new TestApp(phone);
        // The mission is chosen before the scene loads, because the scene starts with whatever is
        // set up by then. The caller owns the app and has to dispose of it.
        TutorialMissionSelection.SetUp(mission);
        app.Load("main_mobile");
        return app;
    }

    /// <summary>Does what each step says until this is true.</summary>
    static void Play(TestApp app, Func<bool> until, Action? before = null)
    {
        // The condition is asked before each round, so a Play whose goal is reached already does
        // nothing. A round without a next click still lets 0.4 pass, which carries the lesson
        // through flights and waits.
        for (int clicks = 0; !until(); clicks++)
        {
            if (clicks > MostClicks) throw new TestFailure($"The lesson does not go on from {Stage.Step?.Id}");
            before?.Invoke();
            if (LessonPlayer.NextClick() is { } point) app.Click(point);
            app.Run(0.4f);
        }
    }

    /// <summary>
    /// Gives a question to be asked again and again, as Play and RunUntil need it; to ask at once,
    /// call the result: IsDone(mission)().
    /// </summary>
    static Func<bool> IsDone(int mission) => () => TutorialMissionSelection.isMissionCompleted(mission);

    [Theory]
    [MemberData(nameof(Lessons))]
    public void A_lesson_is_finished_by_clicking_what_is_highlighted(int mission, bool phone)
    {
        using TestApp app = Begin(mission, phone);
        Play(app, IsDone(mission));
        // The last lesson alone ends with a scoring, so the rest concerns only that one.
        if (mission != LessonDirector.LessonCount - 1) return;
        var stats = GameController.GameManager.CalculateStats();
        Assert.Equal((50, 49, true), (stats[0].totalPoints, stats[1].totalPoints, stats[0].player!.IsHuman));
        // The last words come with the scores, and one may also leave without having read them.
        app.RunUntil(() => Stage.Step?.Id == Analytics.StepIDs.tut11_14_ending, 60);
        app.Run(1);
        // The phone reads the last words to their end, the desktop leaves while they still stand,
        // so both ways out are covered.
        if (phone) Play(app, () => Stage.Step == null);
        app.Click(phone ? "WinnerPanel/Window/Leave" : "ScoreTable/Table/Window/Foot/Answers/Leave");
        app.RunUntil(() => Scenes.Active.Name == SceneController.SCENE_MENU_NAME);
        // The filter belongs to the whole interface, not to the scene. Left behind, it would go on
        // deciding about clicks after the lesson.
        Assert.Null(Engine.Ui.Filter);
    }

    /// <summary>Clicks anywhere, double clicks, the menu, keys, other languages, and windows of other sizes.</summary>
    [Theory]
    [MemberData(nameof(Lessons))]
    public void A_lesson_survives_whatever_else_is_clicked(int mission, bool phone)
    {
        using TestApp app = Begin(mission, phone);
        // Seeded with the mission, so a failing run can be repeated with the same draws.
        var random = new Random(mission);
        Vector2[] windows = [new(1280, 720), new(1920, 1080), new(1024, 768), new(1720, 720)];
        Play(app, IsDone(mission), before: () =>
        {
            if (random.Next(4) == 0 && Stage.Sheet.BackButton.Object.ActiveInHierarchy) Stage.Sheet.BackButton.Press();
            Display.Size = windows[random.Next(windows.Length)];
            Texts.Language = random.Next(2) == 0 ? "en" : "de";   // all texts are written anew
            for (int i = 0; i < 4 && !IsDone(mission)(); i++)   // after that the clicks would leave the match
            {
                // Next leaves out its upper bound, so the point lies within the window that was
                // just set.
                Vector2 point = new(random.Next((int)Display.Width), random.Next((int)Display.Height));
                // Every other one just beside what is highlighted.
                if (random.Next(2) == 0 && LessonPlayer.NextClick() is { } asked) point = asked + new Vector2(random.Next(-90, 90), random.Next(-90, 90));
                app.Click(point);
                if (random.Next(3) == 0) app.Click(point);
                app.KeyPress(random.Next(2) == 0 ? Key.Return : Key.Space);
                // Into the menu and out of it again.
                if (random.Next(4) == 0) app.KeyPress(Key.Escape);
                // Escape or a stray click may have left the menu open. It is closed here, so that
                // the click Play makes next reaches the lesson and not the menu.
                if (GameController.Instance.menu.Object.ActiveSelf) app.KeyPress(Key.Escape);
            }
        });
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Cards_that_were_read_can_be_read_again(bool phone)
    {
        using TestApp app = Begin(1, phone);
        Play(app, () => Stage.Step?.Id == Analytics.StepIDs.tut2_09_move_load_workers);
        LessonStep present = Stage.Step!;
        string number = Stage.Sheet.MissionProgress.Text;
        List<Analytics.StepIDs> read = [];
        // Goes back card by card until there is no way further. The list therefore runs from the
        // newest card to the oldest, and its last entry has to be the introduction.
        while (Stage.Sheet.BackButton.Object.ActiveInHierarchy)
        {
            app.Click("Lesson/LessonSheet/Back");
            app.Run(0.4f);
            read.Add(Stage.Step!.Id);
        }
        Assert.Equal(Analytics.StepIDs.tut2_00_introduction, read[^1]);
        // Holds only if no card came twice and their numbers fall all the way. Steps numbered 5,
        // 3, 3 would fail, as Distinct leaves 5, 3. It relies on StepIDs being declared in the
        // order of the lesson.
        Assert.Equal(read.Distinct().OrderDescending(), read);
        Assert.Contains(" 1 / ", Stage.Sheet.MissionProgress.Text);
        // As many clicks on Next as there were on Back. Before each of them an older card must
        // still be shown, and after the last one the lesson stands where it was left, with the
        // same number.
        for (int i = 0; i < read.Count; i++)
        {
            Assert.NotEqual(present, Stage.Step);
            app.Click(TestApp.CentreOf(Stage.Sheet.NextButton.Object));
            app.Run(0.4f);
        }
        Assert.Equal((present, number), (Stage.Step, Stage.Sheet.MissionProgress.Text));
        Play(app, IsDone(1));
    }

    /// <summary>Also where the sheet makes room for an open tab.</summary>
    [Fact]
    public void Who_reads_on_finds_Next_where_it_was_and_on_the_keys()
    {
        using TestApp app = Begin(0, phone: false);
        app.RunUntil(() => Stage.Step != null);
        // A set keeps equal places once, so four measurements of a button that stays put leave a
        // single entry.
        HashSet<Vector2> places = [];
        foreach (Key key in (Key[])[Key.Space, Key.Return, Key.Space, Key.Return])
        {
            app.Run(0.6f);
            places.Add(TestApp.CentreOf(Stage.Sheet.NextButton.Object));
            app.KeyPress(key);
        }
        app.Run(0.6f);
        Assert.Equal(Analytics.StepIDs.tut1_03_stars, Stage.Step?.Id);
        Assert.Single(places);
    }

    /// <summary>There the sheet has to stand above, below and in the middle.</summary>
    [Theory]
    [InlineData(1334, 750)]
    [InlineData(2532, 1170)]
    [InlineData(1024, 768)]
    public void Next_never_moves_on_a_phone(int width, int height)
    {
        using TestApp app = Begin(0, phone: true);
        Display.Size = new(width, height);
        app.Run(0.4f);
        SceneObject next = Stage.Sheet.NextButton.Object;
        HashSet<Vector2> places = [];
        HashSet<LessonSheetPlace> sheets = [];
        Play(app, IsDone(0), before: () =>
        {
            // A hidden button has no place that could be compared, so steps without Next are
            // passed over.
            if (!next.ActiveInHierarchy) return;
            places.Add(TestApp.CentreOf(next));
            sheets.Add(Stage.Sheet.Place);
            // The part that the button and the sheet share. It counts as overlap only if it has
            // both width and height, so edges that merely touch are allowed.
            Area both = Stage.Spotlight.PlaceOf(next)!.Value.Cut(Stage.Sheet.AreaAt(Stage.Sheet.Place));
            Assert.False(both is { Width: > 0, Height: > 0 }, "The sheet lies under it");
        });
        Assert.Single(places);
        // The first argument is the larger set: all three places must have been used, and others
        // may have been too. Without this, a sheet that never moved would pass the test and prove
        // little.
        Assert.Subset(sheets, new HashSet<LessonSheetPlace> { LessonSheetPlace.Middle, LessonSheetPlace.AboveMat, LessonSheetPlace.Foot });
    }

    /// <summary>All of them lie far apart, and a phone is small.</summary>
    [Theory]
    [InlineData(1334, 750)]
    [InlineData(2532, 1170)]
    [InlineData(1024, 768)]
    public void On_a_phone_the_arches_of_the_tunnels_are_seen(int width, int height)
    {
        // Distances in the world from the middle of a hex. The rim lies along Z, yet its distance
        // is measured below in X of the screen, because in this view a step towards lower Z
        // appears as a step to the right.
        Vector3 toTheArch = new(-0.84f, 0, 1.12f), toTheRim = new(0, 0, -1.73f);
        using TestApp app = Begin(1, phone: true);
        Display.Size = new(width, height);
        Play(app, () => Stage.Step?.Id == Analytics.StepIDs.tut2_02_tunnels);
        app.Run(3);
        Vector3[] middles = [.. Stage.Step!.Places.Select(hex => VectorUtils.Vector2To3D(GameController.Instance.GetGameHexPresenter(hex).GetWorldPosition()))];
        Assert.All(middles, middle => Assert.Null(TestApp.FrontAt(TestApp.PixelOf(middle + toTheArch))));
        float halfAHex = middles.Max(middle => TestApp.PixelOf(middle + toTheRim).X - TestApp.PixelOf(middle).X);
        // The spotlight measures in units of the canvas, PixelOf in pixels, so the width is
        // multiplied by the scale first. The lower limit of 1 keeps an arrow from passing by
        // having no size.
        Assert.All(Scenes.FindAll<TutorialArrowBoard>(), arrow =>
            Assert.InRange(Stage.Spotlight.PlaceOf(arrow.Object)!.Value.Width * Canvas.Of(Stage.Transform)!.Root.ScaleFactor, 1, halfAHex));
    }

    /// <summary>On phones the buttons that end turn and lesson come where "Next" was.</summary>
    [Theory]
    [InlineData(3, Analytics.StepIDs.tut4_07_factory_card_info)]
    [InlineData(5, Analytics.StepIDs.tut6_05_upgrade_star)]
    public void A_second_click_on_Next_ends_nothing(int mission, Analytics.StepIDs step)
    {
        using TestApp app = Begin(mission, phone: true);
        Play(app, () => Stage.Step?.Id == step);
        app.Run(1);
        Vector2 next = TestApp.CentreOf(Stage.Sheet.NextButton.Object);
        int turn = GameController.GameManager.TurnCount;
        // The first click goes on to the next step, where another button takes the place of Next.
        // The two that follow hit that button at once and must have no effect.
        for (int i = 0; i < 3; i++) app.Click(next);
        // step + 1 is the following member of StepIDs, so this too depends on their order.
        Assert.Equal((step + 1, turn), (Stage.Step?.Id, GameController.GameManager.TurnCount));
        app.Run(1);
        app.Click(next);
        // After a second the same spot does work. Depending on the mission it ends the turn or the
        // lesson, hence the two conditions.
        app.RunUntil(() => IsDone(mission)() || GameController.GameManager.TurnCount > turn, 5);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_worker_may_use_the_move_that_is_left(bool phone)
    {
        using TestApp app = Begin(3, phone);
        Play(app, () => Stage.Step?.Id == Analytics.StepIDs.tut4_05_move_end);
        app.Run(3);
        GameManager match = GameController.GameManager;
        Worker worker = match.PlayerCurrent!.matPlayer.workers[0];
        GameHex mountain = match.gameBoard.hexMap[4, 2];
        // Brings the mountain into view, since both clicks below are made on pixels. These are
        // worked out after the camera has come to rest.
        ShowEnemyMoves.Instance.AnimateCamToHex(GameController.Instance.GetGameHexPresenter(mountain).GetWorldPosition());
        app.Run(3);
        app.Click(TestApp.PixelOf(GameController.GetUnitPresenter(worker)!.Transform.Position + new Vector3(0, 0.2f, 0)));
        app.Run(0.5f);
        app.Click(TestApp.PixelOf(VectorUtils.Vector2To3D(GameController.Instance.GetGameHexPresenter(mountain).GetWorldPosition())));
        app.RunUntil(() => worker.position == mountain, 5);
        Play(app, IsDone(3));
    }

    /// <summary>The character is taken up already. The other mech may go in its place, with the workers.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Whoever_is_taken_crosses_the_river_as_the_mech_did(bool takesMech)
    {
        using TestApp app = Begin(6, phone: false);
        Play(app, () => Stage.Step?.Id == Analytics.StepIDs.tut7_11_wait_step);
        app.Run(3);
        Player person = GameController.GameManager.PlayerCurrent!;
        GameHexPresenter forest = GameController.Instance.GetGameHexPresenter(1, 5);
        // Picks a mech that can still move, so not one whose moves are spent.
        Unit traveller = takesMech ? person.matFaction.mechs.First(mech => mech.MovesLeft > 0) : person.character;
        if (takesMech)
        {
            app.Click(TestApp.PixelOf(GameController.GetUnitPresenter(traveller)!.Transform.Position + new Vector3(0, 0.3f, 0)));
            app.Run(0.5f);
            app.Click("Loads/All");
        }
        app.Click(TestApp.PixelOf(VectorUtils.Vector2To3D(forest.GetWorldPosition())));
        app.RunUntil(() => traveller.position == forest.GetGameHexLogic(), 10);
        // Loads/All put two workers on the mech, and they have to arrive with it. The character
        // travels alone.
        Assert.Equal(takesMech ? 2 : 0, person.matPlayer.workers.Count(worker => worker.position == traveller.position));
        Play(app, IsDone(6));
    }

    [Fact]
    public void Return_ends_turn_and_lesson_and_begins_the_next_one()
    {
        using TestApp app = Begin(0, phone: false);
        Play(app, () => Stage.Step?.Id == Analytics.StepIDs.tut1_09_end_turn);
        int turn = GameController.GameManager.TurnCount;
        app.Run(1);
        app.KeyPress(Key.Return);
        app.RunUntil(() => GameController.GameManager.TurnCount > turn);
        Play(app, () => Stage.Step is { EndsLesson: true });
        app.Run(1);
        app.KeyPress(Key.Return);
        app.RunUntil(IsDone(0));
        app.Run(1);
        // The same key a third time: first it ended the turn, then the lesson, and now it starts
        // mission 1.
        app.KeyPress(Key.Return);
        app.RunUntil(() => GameController.GameManager.missionId == 1);
    }

    [Fact]
    public void A_card_that_is_read_again_points_at_nothing_that_is_covered()
    {
        using TestApp app = Begin(0, phone: true);
        Play(app, () => Stage.Step?.Id == Analytics.StepIDs.tut1_02_popularity);
        app.Run(0.5f);
        // Shows that the card does point at something when first read; otherwise the zero at the
        // end would prove nothing.
        Assert.Single(Stage.Spotlight.Places);
        Play(app, () => Stage.Step?.Id == Analytics.StepIDs.tut1_02_b_structure_bonus);
        app.Run(0.5f);
        app.Click("Lesson/LessonSheet/Back");   // the page with the structures is open
        app.Run(0.5f);
        Assert.Equal((Analytics.StepIDs.tut1_02_popularity, 0), (Stage.Step?.Id, Stage.Spotlight.Places.Count));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void On_phones_the_menu_of_a_lesson_has_no_options(bool phone)
    {
        using TestApp app = Begin(0, phone);
        app.Run(1);
        app.Click("OpenMenu");
        // The entry is on where phone is false and off where it is true. It has to exist on both,
        // as Find would give null otherwise.
        Assert.NotEqual(phone, app.Find("GameMenu/Buttons").Find("Options")!.ActiveSelf);
    }

    [Fact]
    public void A_click_on_what_is_not_asked_for_is_answered()
    {
        using TestApp app = Begin(6, phone: false);
        Play(app, () => Stage.Step?.Id == Analytics.StepIDs.tut7_08_move_mech);
        app.Run(3);
        SceneObject task = Stage.Sheet.Object.Find("Task")!;
        // Switched on beforehand, so that a click that still toggled the setting would be noticed
        // by its going off.
        Prefs.SetInt(OptionsManager.PREFS_KEY_FAST_FORWARD, 1);
        app.Click("FastForward");
        Assert.True(OptionsManager.IsOn(OptionsManager.PREFS_KEY_FAST_FORWARD));   // lessons have a speed of their own
        app.Run(1);
        app.Click(new Vector2(900, 330));   // some other hex
        // Only a moment, so that the scale is read while the task is still enlarged by the answer.
        app.Run(0.08f);
        Assert.True(task.Transform.LocalScale.X > 1);
        // Only what can be clicked is lit.
        GameHexPresenter[] lit = [.. GameController.Instance.gameBoardPresenter.hexes.Values.Where(hex => IsLit((FlatGameHexPresenter)hex))];
        Assert.Equal([GameController.Instance.GetGameHexPresenter(0, 5)], lit);

        // A hex counts as lit if its action layer bears the marker for moves. Other markers do not
        // count.
        static bool IsLit(FlatGameHexPresenter hex) =>
            hex.layerGroup.Find("Action")!.Get<SpriteView>()!.Sprite == FlatHexMarkers.Instance.markers[(int)HexMarkers.MarkerType.Move];
    }

    [Fact]
    public void Goods_are_also_paid_by_a_click_on_the_number_of_their_pile()
    {
        using TestApp app = Begin(5, phone: false);
        Play(app, () => Stage.Step?.Id == Analytics.StepIDs.tut6_02_upgrade_pay);
        app.Run(2);
        GameHexPresenter tundra = GameController.Instance.GetGameHexPresenter(1, 7);
        for (int i = 0; i < 3; i++)
        {
            // Three goods are owed, and each click on the number pays one. The place is worked out
            // anew each time.
            app.Click(NumberOf(tundra, ResourceType.oil));
            app.Run(0.4f);
        }
        Assert.Equal(Analytics.StepIDs.tut6_03_upgrade_move_action, Stage.Step?.Id);
    }

    [Fact]
    public void Whoever_switches_all_production_off_is_not_asked_for_it_again()
    {
        using TestApp app = Begin(4, phone: false);
        Play(app, () => Stage.Step?.Id == Analytics.StepIDs.tut5_04_production_first_hex);
        app.Run(2);
        ProductionGridPresenter sign = Scenes.FindAll<ProductionGridPresenter>().Single(sign => sign.AttachedHex?.hexType == HexType.mountain);
        // Each click takes one worker out of production, until nothing is left to produce.
        // Confirming that must still carry the lesson on.
        foreach (PlateSwitch worker in sign.toggles.Where(toggle => toggle.Object.ActiveSelf)) app.Click(worker.Object);
        Assert.Equal(0, sign.AmountToProduce);
        app.Click(sign.ShownButton.Object);
        app.Run(0.4f);
        Assert.Equal(Analytics.StepIDs.tut5_05_produced_resources_info, Stage.Step?.Id);
    }

    /// <summary>Where the number of a pile is seen.</summary>
    static Vector2 NumberOf(GameHexPresenter hex, ResourceType kind) =>
        TestApp.PixelOf(hex.resources.First(pile => pile.resourceType == kind).resourceCountInfo.Transform.Position) - new Vector2(0, 4);

    /// <summary>It hangs over the lake below.</summary>
    [Fact]
    public void A_hex_is_also_clicked_on_the_number_of_its_pile()
    {
        using TestApp app = Begin(7, phone: false);
        Play(app, () => Stage.Step?.Id == Analytics.StepIDs.tut8_04_move_character);
        app.Run(2);
        // The number is drawn outside its own hex, so a click judged by the ground alone would
        // pick the neighbour.
        app.Click(NumberOf(GameController.Instance.GetGameHexPresenter(3, 6), ResourceType.wood));
        app.RunUntil(() => Stage.Step?.Id == Analytics.StepIDs.tut8_05_move_end, 5);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Every_text_fits_on_the_sheet(bool phone)
    {
        using TestApp app = Begin(0, phone);
        // Names come in the order of their values, so Skip(1) leaves out the lowest one.
        foreach (string step in Enum.GetNames<Analytics.StepIDs>().Skip(1))
        {
            bool hasTask = LessonText.Of($"Lessons/{step}").Task != "";
            // A text with a task is shown with no action for going on, one without a task with an
            // empty action, so that each is laid out the way it is read.
            Stage.Sheet.Show($"Lessons/{step}", hasTask ? null : () => { });
            app.Frame();
            // Only labels directly on the sheet; those inside its buttons are left out.
            foreach (Label label in Stage.Sheet.Object.GetAllInChildren<Label>().Where(label => label.Object.Parent == Stage.Sheet.Object))
            {
                // Without automatic sizing the text is measured at its set size, not at one shrunk
                // until it fits.
                label.AutoSize = null;
                // Wrapped text may grow only in height, with one unit to spare for rounding: 61 in
                // a room of 60 passes, 62 does not. A single line is judged by its width.
                Assert.True(label.Wrap ? label.PreferredHeight <= label.Rect.Height + 1 : label.PreferredWidth <= label.Rect.Width, $"{step}: {label.Text}");
            }
        }
    }
}
