/*
 * Plays the move action by clicks and keys, from choosing a unit and its loads to driven workers,
 * battles, encounters and the early end of the action. A test opens the action, clicks a unit at
 * the pixel from PixelOf and takes a goal from Reachable, which asks the move presenter and so
 * depends on the unit that is chosen at that moment. Results are read from the match, from the
 * slip and from the board, which AssertBoardAgrees compares once everything has come to rest.
 * Theories with a phone flag repeat the same play on the phone layout. Simulated time matters,
 * because the match changes at once while pieces still walk, and because quick clicks can count as
 * a double click.
 */
using Common.GameSaves;
using Velmor.Tests.Match;

namespace Velmor.Tests.ActionInput;

public sealed class MoveTests : InputTest
{
    const string Slip = "Slips/Move", Loads = Slip + "/More/Loads";

    static MovePresenter Moves => (MovePresenter)HumanInputHandler.Instance.movePresenter;
    /// <summary>
    /// Counts the units that may still be sent, starting at 2. A mech with several steps uses up
    /// one of these however many steps it takes.
    /// </summary>
    static GainMove Step => (GainMove)Person.matPlayer.GetTopAction(TopActionType.MoveGain)!.GetGainAction(0);
    /// <summary>Without the moves that are left.</summary>
    static string Heading(TestApp app) => app.TextOf(Slip + "/Texts/Heading").Split(':')[0];
    static UnitPresenter PieceOf(Unit unit) => GameController.GetUnitPresenter(unit)!;
    /// <summary>
    /// Aims a little above the foot of the piece, so that the ray meets the piece and not the
    /// ground before it.
    /// </summary>
    static Vector2 PixelOf(Unit unit) => TestApp.PixelOf(PieceOf(unit).Transform.Position + new Vector3(0, 0.3f, 0));
    /// <summary>The farthest from the mat.</summary>
    static GameHex Reachable => Match.gameBoard.hexMap.OfType<GameHex>().Where(Moves.IsMovePossible).MaxBy(hex => PixelOf(hex).Y)!;

    static Vector2 PixelOf(GameHex hex)
    {
        // The position of a hex is flat, so its Y is used as the depth Z at height 0.
        Vector2 place = Hub.GetGameHexPresenter(hex).GetWorldPosition();
        return TestApp.PixelOf(new(place.X, 0, place.Y));
    }

    /// <summary>A mech and the character beside the workers on the farm, where goods lie.</summary>
    Mech BeginWithMech(int moves = 1, bool phone = false)
    {
        Begin(phone);
        GameHex farm = Farm;
        // The number of moves is what the mech itself can walk in one action. With 2 it can stop
        // on a hex, change its load and go on.
        var mech = new Mech(Match, Person, (short)moves) { position = farm };
        Person.matFaction.mechs.Add(mech);
        (farm.resources[ResourceType.oil], farm.resources[ResourceType.wood]) = (2, 1);
        // Comes after the mech and the goods are in the match, so that the board has a piece and
        // piles to click on, and before the action is opened.
        Hub.gameBoardPresenter.UpdateBoard(true, true);
        Take(TopActionType.MoveGain);
        app.Run(0.5f);
        return mech;
    }

    /// <summary>Mechs, workers and oil on the map from above.</summary>
    static (string, string, string) Seen(GameHex hex)
    {
        // Reads the texts as they are drawn, hence strings, so a wrong number in the view is found
        // even when the match is right.
        BoardPresenter.StrategicView view = Hub.GetGameHexPresenter(hex).hexStrategicView!;
        return (view.mechs.Count.Text, view.workers.Count.Text, view.resources[(int)ResourceType.oil].Count.Text);
    }

    void AssertBoardAgrees()
    {
        // Two seconds let walking pieces and goods come to rest, which would otherwise count as
        // differences from the match.
        app.Run(2);
        Assert.Empty(BoardAgreement.Differences());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Only_its_button_confirms_the_move_that_is_offered(bool phone)
    {
        Begin(phone);
        app.Run(1);
        PlayerTopActionPresenter move = OnMat(TopActionType.MoveGain);
        app.Click(move.gainActionButton[0].Object);
        app.Run(1);
        app.Click(PixelOf(Person.matPlayer.workers[0]));
        app.Run(0.3f);
        // The gain button has only made an offer so far. A click on a worker must not accept it:
        // no section is chosen (-1) and nobody is asking for input.
        Assert.Equal((-1, null), (Person.currentMatSection, Asking));
        app.Click(move.hintAction1!.ConfirmButton.Object);
        Assert.Same(HumanInputHandler.Instance.movePresenter, Asking);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_click_on_another_unit_that_can_move_chooses_it_even_on_a_goal(bool phone)
    {
        Begin(phone);
        Worker there = Person.matPlayer.workers[^1], first = Person.matPlayer.workers[0];
        Take(TopActionType.MoveGain);
        app.Run(0.5f);
        app.Click(PixelOf(first));
        // Puts the other worker by hand on a goal of the first. The click below could now mean the
        // hex or the worker, and the worker has to win because it can still move.
        there.position = Reachable;
        there.position.UpdateOwnership();
        Hub.gameBoardPresenter.UpdateBoard(true, true);
        app.Run(0.6f);
        app.Click(PixelOf(there));
        Assert.Same(there, Match.moveManager.selectedUnit);
    }

    [Fact]
    public void Seen_from_above_a_unit_is_where_it_went_with_all_it_carries_while_the_action_goes_on()
    {
        Mech mech = BeginWithMech(moves: 2);
        GameHex start = mech.position!;
        app.Click(PixelOf(mech));
        app.Click(Loads + "/All");
        app.Run(0.5f);
        // A direct neighbour costs one step, which leaves the mech the second one and keeps its
        // load aboard.
        app.Click(PixelOf(start.GetNeighboursAll().Where(Moves.IsMovePossible).MaxBy(hex => PixelOf(hex).Y)!));
        Assert.Equal((1, 2), (mech.MovesLeft, mech.resources[ResourceType.oil]));   // it can go on
        // The load belongs to the mech and not to a hex at this moment. Still the view must count
        // nothing at the start, and one mech, two workers and two oil where the mech stands.
        Assert.Equal(("0", "0", "0"), Seen(start));
        Assert.Equal(("1", "2", "2"), Seen(mech.position!));
    }

    [Fact]
    public void On_phones_neither_units_nor_their_goals_stay_under_the_bars()
    {
        Begin(phone: true);
        Vector2 farm = Hub.GetGameHexPresenter(Farm).GetWorldPosition();
        // The height is a share of the screen. The tests below put the farm near an edge on
        // purpose, and afterwards units and goals have to be free to tap.
        void LookSoThatTheFarmIsAt(float height) => CameraControler.Instance.Load(CameraAim.PutAt(farm, 0.3f, new(0.7f, height)));
        // A point can be tapped when it lies inside the display and FrontAt finds nothing in front
        // of the board there.
        void AssertCanBeTapped(Vector2 place) =>
            Assert.True(place is { X: > 0, Y: > 0 } && place.X < Display.Width && place.Y < Display.Height && TestApp.FrontAt(place) == null, $"{place}");
        LookSoThatTheFarmIsAt(0.05f);
        Take(TopActionType.MoveGain);
        app.Run(2);
        Assert.All(Match.moveManager.GetUnitsWithMove(), unit => AssertCanBeTapped(PixelOf(unit)));

        LookSoThatTheFarmIsAt(0.8f);
        app.Run(0.1f);
        app.Click(PixelOf(Farm.GetOwnerWorkers()[0]));
        app.Run(2);
        Assert.All(Match.gameBoard.hexMap.OfType<GameHex>().Where(Moves.IsMovePossible), hex => AssertCanBeTapped(PixelOf(hex)));
        Assert.Equal("Move your worker", Heading(app));
    }

    /// <summary>Whoever comes back into a battle has ended the moves that led there, but they are remembered.</summary>
    [Fact]
    public void Moves_that_a_load_remembers_do_not_end_the_next_ones()
    {
        Begin();
        Moves.SetActionOnLoad(new GainMove(Match, 1, 0));
        Take(TopActionType.MoveGain);
        app.Run(0.5f);
        Worker worker = Person.matPlayer.workers[0];
        app.Click(PixelOf(worker));
        Assert.Same(worker, Match.moveManager.selectedUnit);
        app.Click(PixelOf(Reachable));
        // One of the two moves of the new action is spent and it is still going on, so the
        // remembered one has not ended it.
        Assert.Equal(1, Step.MovesLeft);
    }

    /// <summary>A mech on another goal stands so far to the side that one sees the middle of the land.</summary>
    [Theory]
    [InlineData(0.8f, true)]
    [InlineData(0.1f, false)]
    public void Beside_a_piece_the_land_that_one_sees_is_meant(float aside, bool meansLand)
    {
        Mech mech = BeginWithMech();
        Unit walker = Person.matPlayer.workers[0];
        app.Click(PixelOf(walker));
        GameHex land = Reachable, other = Match.gameBoard.hexMap.OfType<GameHex>().First(hex => hex != land && Moves.IsMovePossible(hex));
        // Only the piece is set on the other goal and shifted. In the match the mech stays on the
        // farm and can still be chosen.
        PieceOf(mech).hex = Hub.GetGameHexPresenter(other);
        Vector2 place = Hub.GetGameHexPresenter(land).GetWorldPosition();
        PieceOf(mech).Transform.Position = new(place.X, 0, place.Y + aside);
        app.Run(0.6f);
        // Makes sure that the middle of the land really is covered by the collider of a unit.
        // Without that the first case would pass for a trivial reason.
        Assert.True(Colliders.Cast(Camera.Main!.ScreenToRay(PixelOf(land)), 100, Layer.Units, out _));
        // With 0.8 the click goes to the middle of the land, which one sees, and the walker goes
        // there. With 0.1 the piece stands almost on the middle, and a click 20 pixels to the left
        // of it chooses the mech.
        app.Click(PixelOf(land) - new Vector2(meansLand ? 0 : 20, 0));
        Assert.Equal((meansLand, !meansLand), (walker.position == land, Match.moveManager.selectedUnit == mech));
    }

    /// <summary>The mech could go back to the farm, where the worker stands.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Between_two_steps_a_click_on_another_unit_chooses_that(bool phone)
    {
        Mech mech = BeginWithMech(moves: 2, phone);
        Worker next = Person.matPlayer.workers[0];
        app.Click(PixelOf(mech));
        // Kept in a variable, because Reachable is worked out anew on each call and gives other
        // hexes once the mech has moved.
        GameHex stop = Reachable;
        app.Click(PixelOf(stop));
        app.Run(2);
        // Confirms that the click is ambiguous: the hex of the worker is a goal of the mech at the
        // same time.
        Assert.True(Moves.IsMovePossible(next.position!));
        app.Click(PixelOf(next));
        Assert.Equal((stop, next), (mech.position, Match.moveManager.selectedUnit));
        Assert.Contains(phone ? "><color" : ": 1 move left", app.TextOf(Slip + "/Texts/Heading"));   // the mech has used the other one
    }

    [Fact]
    public void What_the_pointer_explains_on_the_board_leaves_the_slip_readable()
    {
        Begin();
        Take(TopActionType.MoveGain);
        app.Run(0.5f);
        Vector3[] slip = app.Find(Slip).Rect.GetWorldCorners();
        // Corner 0 is the lower left one, 1 the upper left and 2 the upper right. The pointer
        // rests 10 pixels above the middle of the upper edge of the slip.
        app.MoveTo(new((slip[0].X + slip[2].X) / 2, slip[1].Y + 10));
        app.Run(2);
        SceneObject tooltip = CameraControler.Instance.tooltip!;
        // The lower edge of the tooltip may not reach below the upper edge of the slip, with one
        // pixel of tolerance.
        Assert.True(tooltip.ActiveSelf && tooltip.Rect.GetWorldCorners()[0].Y > slip[1].Y - 1);
    }

    /// <summary>Two workers stand where a mech may go.</summary>
    [Fact]
    public void Before_workers_are_driven_away_one_reads_what_that_costs_and_then_they_are_gone()
    {
        Mech mech = BeginWithMech();
        Player other = Match.players.First(player => player != Person);
        app.Click(PixelOf(mech));
        GameHex target = Reachable;
        // Choosing the worker and later the mech again makes the goals of the mech be worked out
        // after the foreign workers stand there.
        app.Click(PixelOf(Person.matPlayer.workers[0]));
        foreach (Worker worker in other.matPlayer.workers.Take(2)) worker.position = target;
        target.UpdateOwnership();
        Hub.gameBoardPresenter.UpdateBoard(true, true);
        // Enough to pay for both workers, who cost 2 together.
        Person.Popularity = 5;
        app.Click(PixelOf(mech));
        app.Run(1);
        // The sign is the typographic minus U+2212 and not a hyphen, so a comparison with "-2"
        // would fail.
        Assert.Equal("\u22122", app.TextOf("FleeCost/Sized/Plate/Amount"));
        app.MoveTo(PixelOf(target));
        Assert.Equal("Driving these workers away costs <sprite name=Popularity> 2.", app.TextOf(Slip + "/Texts/Line"));
        app.Click(PixelOf(target));
        app.Run(3);
        Assert.Same(HumanInputHandler.Instance.movePresenter, Asking);   // others can still move
        // The mech stands there alone: one mech, no workers and no oil.
        Assert.Equal(("1", "0", "0"), Seen(target));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Units_go_where_they_are_sent_until_no_moves_are_left(bool phone)
    {
        Begin(phone);
        (Worker first, Worker second) = (Person.matPlayer.workers[0], Person.matPlayer.workers[1]);
        Take(TopActionType.MoveGain);
        app.Run(0.5f);
        Assert.Equal("Move your units", Heading(app));

        app.Click(PixelOf(first));
        Assert.Equal("Move your worker", Heading(app));
        GameHex target = Reachable;
        app.Click(PixelOf(target));
        // The match has the worker on its goal at once, while its piece is still on the way. That
        // move is already taken off the two.
        Assert.Equal((target, UnitState.Moving, 1), (first.position, PieceOf(first).actualState, Step.MovesLeft));
        AssertBoardAgrees();

        app.Click(PixelOf(second));
        app.Click(PixelOf(first));   // which has moved, and stands for its hex
        Assert.Equal(target, second.position);
        AssertBoardAgrees();
        // Both moves are spent by now, so the action closes by itself without a click on the
        // button of the slip.
        AssertNothingLeftOpen();
        Assert.True(Person.topActionFinished);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_mech_takes_goods_and_workers_along(bool phone)
    {
        Mech mech = BeginWithMech(phone: phone);
        GameHex farm = Farm;
        // Counted before the move, since one of them leaves the farm with the mech.
        int workers = farm.GetOwnerWorkers().Count;
        app.Click(PixelOf(mech));
        app.Click(Loads + "/WorkersWithMove");
        // Each click takes one more aboard, and a click on a full plate starts again at none. Two
        // clicks on oil give 2/2, and two clicks on the single wood end at 0/1.
        app.Click(Loads + "/oil");
        app.Click(Loads + "/oil");
        app.Click(Loads + "/wood");
        app.Click(Loads + "/wood");   // back again
        Assert.Equal(("1/2", "2/2", "0/1"), (app.TextOf(Loads + "/WorkersWithMove"), app.TextOf(Loads + "/oil"), app.TextOf(Loads + "/wood")));
        app.Run(2);
        // The piles on the farm already lack what is loaded, although the mech has not left yet.
        Assert.Equal((0, 1), (Shown(farm, ResourceType.oil), Shown(farm, ResourceType.wood)));

        GameHex target = Reachable;
        app.Click(PixelOf(target));
        // The mech had a single step, so its way ends here and the load is put down on the goal.
        Assert.Equal((target, 2, 0), (mech.position, target.resources[ResourceType.oil], farm.resources[ResourceType.oil]));
        Assert.Equal(1, farm.resources[ResourceType.wood]);
        Assert.Equal((1, workers - 1), (target.GetOwnerWorkers().Count, farm.GetOwnerWorkers().Count));
        AssertBoardAgrees();
    }

    [Fact]
    public void Workers_are_offered_no_other_workers_to_take_along()
    {
        Begin();
        (Worker first, Worker second) = (Person.matPlayer.workers[0], Person.matPlayer.workers[1]);
        second.position = first.position;
        Hub.gameBoardPresenter.UpdateBoard(true, true);
        Take(TopActionType.MoveGain);
        app.Run(0.5f);
        app.Click(PixelOf(first));
        Assert.Equal("Move your worker", Heading(app));
        // States what the last check rests on: there are other workers on the hex and no goods, so
        // a plate for everything could only mean those workers.
        Assert.True(first.position!.GetOwnerWorkers().Count > 1 && first.position.resources.Values.Sum() == 0);
        Assert.False(app.Find(Loads + "/All").ActiveInHierarchy);
    }

    /// <summary>
    /// The number on the pile goes down as soon as goods are picked up, so it can differ from the
    /// resources of the hex while a unit is being loaded.
    /// </summary>
    static int Shown(GameHex hex, ResourceType good) => Hub.GetGameHexPresenter(hex).GetResourcePresenter(good)!.temporaryResourceValue;

    [Fact]
    public void What_a_mech_carries_can_be_changed_on_its_way()
    {
        Mech mech = BeginWithMech(moves: 2);
        GameHex farm = Farm;
        app.Click(PixelOf(mech));
        app.Click(Loads + "/All");
        GameHex first = Reachable;
        app.Click(PixelOf(first));
        app.Run(2);
        // The mech has used one of its own two steps but is still the same unit on its way, so the
        // action keeps both moves.
        Assert.Equal((1, 2), (mech.MovesLeft, Step.MovesLeft));
        Assert.Equal("2/2", app.TextOf(Loads + "/oil"));
        // Both oil are loaded, so one click on the full plate puts all of it down on the hex where
        // the mech has stopped.
        app.Click(Loads + "/oil");
        app.Run(1.5f);
        app.Click(PixelOf(farm));
        app.Click("UnattendedResources/Content/Answers/Yes");   // the oil stays alone
        // The oil stays at the stop, while the wood has travelled there and back and lies on the
        // farm again.
        Assert.Equal((farm, 2, 1), (mech.position, first.resources[ResourceType.oil], farm.resources[ResourceType.wood]));
        // The second step has ended the way of the mech, and only now is one move of the action
        // used.
        Assert.Equal(1, Step.MovesLeft);
        AssertBoardAgrees();
    }

    [Fact]
    public void A_key_loads_everything_whatever_it_did_for_the_unit_before()
    {
        Mech mech = BeginWithMech();
        app.KeyPress(Key.Space);   // the banner
        // The mech is loaded by the key, left for the worker and chosen again. The second press
        // must fill it once more and not count as taking the first load back.
        foreach (Unit next in (Unit[])[mech, Person.matPlayer.workers[^1], mech])
        {
            GameController.SetFocusUnit(PieceOf(next));
            app.Run(0.5f);
            if (next == mech) app.KeyPress(Key.Z);
        }
        Assert.Equal(("2/2", "1/1"), (app.TextOf(Loads + "/oil"), app.TextOf(Loads + "/wood")));
    }

    [Fact]
    public void A_mech_that_is_left_on_its_way_puts_everything_down()
    {
        Mech mech = BeginWithMech(moves: 2);
        Worker other = Person.matPlayer.workers[^1];   // stands elsewhere
        app.Click(PixelOf(mech));
        app.Click(Loads + "/All");
        GameHex stop = Reachable;
        app.Click(PixelOf(stop));
        app.Run(2);
        // Choosing another unit ends the way of the mech, although it has a step left. All it
        // carried has to be on the hex where it stopped.
        GameController.SetFocusUnit(PieceOf(other));
        AssertBoardAgrees();
        Assert.Equal((2, 2), (stop.resources[ResourceType.oil], stop.GetOwnerWorkers().Count));
        Assert.Equal("Move your worker", Heading(app));
        GameController.SetFocusHex(Hub.GetGameHexPresenter(Reachable));
        // The mech took one move and the worker the other. The step that the mech did not walk is
        // lost with its move.
        Assert.Equal((0, 0), (Step.MovesLeft, mech.MovesLeft));
        AssertBoardAgrees();
        AssertNothingLeftOpen();
    }

    [Fact]
    public void Between_actions_a_click_shows_for_a_while_where_a_unit_could_go()
    {
        Begin();
        UnitPresenter piece = PieceOf(Person.matPlayer.workers[0]);
        app.Click(PixelOf(piece.UnitLogic!));
        app.Run(0.8f);
        // No action is open here, so the goals belong to the passing look at the unit. The hex is
        // kept so that the same one can be examined after the marks are gone.
        GameHex near = Reachable;
        Assert.NotNull(HoverMarker(near));
        Assert.True(piece.outline!.Enabled);
        app.Run(4);
        Assert.Null(HoverMarker(near));
        Assert.False(piece.outline.Enabled);
    }

    /// <summary>
    /// The layer is found by its name, spelled "Hoover" in the scene. No sprite means that the hex
    /// is not marked.
    /// </summary>
    static Sprite? HoverMarker(GameHex hex) => ((FlatGameHexPresenter)Hub.GetGameHexPresenter(hex)).layerGroup.Find("Hoover")!.Get<SpriteView>()!.Sprite;

    [Fact]
    public void Marks_of_a_move_make_room_while_an_old_step_is_looked_at()
    {
        Mech mech = BeginWithMech();
        app.Click(PixelOf(mech));
        app.Run(0.5f);
        GameHex near = Reachable;
        Assert.Equal((true, true), (IsMarked(near), PieceOf(mech).outline!.Enabled));
        // The look at an old step brings markers of its own. Meanwhile the marks and the outline
        // of the move are hidden, and HideMarkers has to bring them back without another click on
        // the unit.
        Hub.logInterpreter!.ShowMarkers([Match.gameBoard.factory]);
        Assert.Equal((false, false), (IsMarked(near), PieceOf(mech).outline!.Enabled));
        Hub.logInterpreter.HideMarkers();
        Assert.Equal((true, true), (IsMarked(near), PieceOf(mech).outline!.Enabled));
    }

    static bool IsMarked(GameHex hex) => ((FlatGameHexPresenter)Hub.GetGameHexPresenter(hex)).layerGroup.Find("Action")!.Get<SpriteView>()!.Sprite != null;

    [Fact]
    public void Whoever_leaves_goods_alone_is_asked()
    {
        Mech mech = BeginWithMech();
        GameHex farm = Farm;
        // Sends the workers to the hex of the character, so that nobody would stay with the oil
        // and the wood once the mech leaves.
        foreach (Worker worker in farm.GetOwnerWorkers()) worker.position = Person.character.position;
        Hub.gameBoardPresenter.UpdateBoard(true, true);
        app.Click(PixelOf(mech));
        GameHex target = Reachable;
        app.Click(PixelOf(target));
        // The step waits for the answer: the mech has not left the farm in the match either.
        Assert.Equal(farm, mech.position);
        app.Click("UnattendedResources/Content/Answers/No");
        app.Run(0.5f);
        // After a no the mech stays, and the camera must be free again, so that the same click can
        // be repeated.
        Assert.Equal((farm, false), (mech.position, CameraControler.CameraMovementBlocked));
        app.Click(PixelOf(target));
        app.Click("UnattendedResources/Content/Answers/Yes");
        Assert.Equal(target, mech.position);
        AssertBoardAgrees();
        Assert.False(CameraControler.CameraMovementBlocked);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void What_was_taken_is_put_back_one_by_one_or_all_at_once(bool phone)
    {
        Mech mech = BeginWithMech(phone: phone);
        // Reads goods from the exchange panel, while the workers are counted on the piece itself,
        // so both places have to follow the plates.
        static int TakenOf(ResourceType good) => Moves.exchangePanel.ValueOf(good);
        (int, int, int) Taken() => (PieceOf(mech).loadedUnits.Count, TakenOf(ResourceType.oil), TakenOf(ResourceType.wood));
        Hub.tokensController.flagsPanel.ShowPanel(Hub.GetGameHexPresenter(Farm), PieceOf(mech));   // phones explain it above the slip
        app.Click(PixelOf(mech));
        app.Click(Loads + "/All");
        app.Run(1);
        (int workers, int oil, int wood) = Taken();
        app.Click(Loads + "/Back/oil/Less");
        app.Click(Loads + "/Back/WorkersWithMove/Less");
        // Each plate takes back a single piece of its own kind: two oil become one, and the wood
        // is untouched.
        Assert.Equal((workers - 1, oil - 1, wood), Taken());
        app.Click(Loads + "/Back/All/Less");
        Assert.Equal((0, 0, 0), Taken());
        AssertBoardAgrees();
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Loads_of_two_digits_are_read_in_one_line(bool phone)
    {
        Mech mech = BeginWithMech(phone: phone);
        // Set after the board was drawn and before the mech is chosen, so the slip has to read 12
        // when it opens.
        Farm.resources[ResourceType.oil] = 12;
        app.Click(PixelOf(mech));
        app.Click(Loads + "/All");
        var count = app.Get<Label>(Loads + "/oil/Count");
        // Letters of one line share a baseline, so a count such as 12/12 that was broken in two
        // would give two values.
        Assert.Single(count.Glyphs.ToArray().Select(letter => letter.Baseline).Distinct());
        // Guards against a count that fits on one line only because it has become too small to
        // read.
        Assert.True(count.Size >= 9, $"{count.Size}");
    }

    [Fact]
    public void On_phones_the_plates_that_put_loads_back_cover_no_goal()
    {
        Mech mech = BeginWithMech(moves: 2, phone: true);
        CameraControler.Instance.Load(CameraAim.PutAt(Hub.GetGameHexPresenter(Farm).GetWorldPosition(), 0.6f, new(0.5f, 0.25f)));
        app.Run(0.1f);
        app.Click(PixelOf(mech));
        app.Run(2);
        // The load has to be aboard before the check, because the plates in question are those
        // that put it back.
        app.Click(Loads + "/All");
        app.Run(1);
        Assert.All(Match.gameBoard.hexMap.OfType<GameHex>().Where(Moves.IsMovePossible), hex => Assert.Null(TestApp.FrontAt(PixelOf(hex))));
    }

    /// <summary>At first it has nothing to load, in the midst of the board, where goals lie on all sides.</summary>
    [Fact]
    public void On_phones_they_cover_no_goal_either_when_goods_lie_where_a_unit_stops()
    {
        Mech mech = BeginWithMech(moves: 2, phone: true);
        // Moves the mech from the farm, where goods lie, to the first hex beside the factory that
        // is no lake and has no encounter.
        GameHex start = mech.position = Match.gameBoard.hexMap.OfType<GameHex>().First(hex => hex.hexType == HexType.factory)
            .GetNeighboursAll().First(hex => hex is { hexType: not HexType.lake, hasEncounter: false });
        Hub.gameBoardPresenter.UpdateBoard(true, true);
        CameraControler.Instance.Load(CameraAim.PutAt(Hub.GetGameHexPresenter(start).GetWorldPosition(), 0.6f, new(0.5f, 0.3f)));
        app.Run(0.1f);
        app.Click(PixelOf(mech));
        app.Run(2);
        // The goal lowest on the screen is the hard case, as it is closest to the slip. The
        // factory is left out.
        GameHex stop = start.GetNeighboursAll().Where(hex => Moves.IsMovePossible(hex) && hex.hexType != HexType.factory).MinBy(hex => PixelOf(hex).Y)!;
        // Laid down after the mech was chosen, so these goods are first offered when it stops
        // there. Three kinds make the slip grow in the middle of the move.
        stop.resources[ResourceType.oil] = stop.resources[ResourceType.wood] = stop.resources[ResourceType.food] = 2;
        app.Click(PixelOf(stop));
        app.Run(3);
        app.Click(Loads + "/All");
        app.Run(1);
        // The step that is left matters: without it there would be no goals, and the check below
        // would pass on an empty list.
        Assert.Equal((stop, 1), (mech.position, mech.MovesLeft));
        Assert.All(Match.gameBoard.hexMap.OfType<GameHex>().Where(Moves.IsMovePossible), hex => Assert.Null(TestApp.FrontAt(PixelOf(hex))));
    }

    [Fact]
    public void The_table_of_all_numbers_lies_above_the_plates_that_put_loads_back()
    {
        Mech mech = BeginWithMech();
        app.Click(PixelOf(mech));
        app.Click(Loads + "/All");
        Hub.playerStats.Expand();
        Hub.playerStats.ExpandDown();
        app.Run(1);
        // Corner 0 gives the lower edge of the table and corner 1 the upper edge of the plates, so
        // the two must not overlap.
        float foot = app.Find("PlayerStats/AllPlayers").Rect.GetWorldCorners()[0].Y, top = app.Find(Loads + "/Back").Rect.GetWorldCorners()[1].Y;
        Assert.True(foot > top, $"{foot} {top}");
    }

    [Fact]
    public void The_action_can_be_ended_with_moves_left()
    {
        Mech mech = BeginWithMech(moves: 2);
        app.Click(PixelOf(mech));
        app.Click(Loads + "/All");
        app.Click(PixelOf(Reachable));
        app.Run(2);
        app.Click(Slip + "/Button");
        // Ending early has to be confirmed, because the action still has moves.
        app.Click("EndActionWarning/Content/Answers/Yes");
        AssertBoardAgrees();
        AssertNothingLeftOpen();
        Assert.True(Person.topActionFinished);
        // One step was walked, yet the count is back at 2, so the end of the action has filled it
        // up for the next one.
        Assert.Equal(2, mech.MovesLeft);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_move_that_is_taken_back_leaves_nothing(bool walking)
    {
        Mech mech = BeginWithMech();
        app.Click(PixelOf(mech));
        app.Click(Loads + "/All");
        // No time passes between this click and the load, so in this case the piece is taken back
        // while it is still on its way.
        if (walking) app.Click(PixelOf(Reachable));
        Assert.True(Hub.LoadGame(GameSavesManager.AUTOMATIC_SAVE_FILE));
        app.Run(1);
        app.KeyPress(Key.Space);
        AssertNothingLeftOpen();
        AssertBoardAgrees();
    }

    [Fact]
    public void Clicks_while_a_piece_walks_put_it_down_and_count()
    {
        Mech mech = BeginWithMech();
        Worker worker = Farm.GetOwnerWorkers()[0];
        app.Click(PixelOf(mech));
        // A fixed point on the screen and not a hex, so the four clicks on it hit the same spot
        // whatever has changed on the board.
        Vector2 target = PixelOf(Reachable);
        app.Click(target);
        // Comes while the mech is still walking. It may put the piece down at its goal but must
        // not cost a second move, as the count of 1 below shows.
        app.Click(target);
        app.Click(PixelOf(worker));
        Assert.Equal(("Move your worker", 1), (Heading(app), Step.MovesLeft));
        app.Click(target);
        app.Click(target);
        AssertBoardAgrees();
        AssertNothingLeftOpen();
    }

    /// <summary>Units of the bot on a hex that the mech can reach.</summary>
    GameHex PlaceEnemies(Mech mech, bool withMech)
    {
        // The mech must be chosen before Reachable is asked, and it stays chosen, so a caller can
        // send it with the next click.
        app.Click(PixelOf(mech));
        GameHex hex = Reachable;
        Player bot = Match.players.First(player => !player.IsHuman);
        bot.matPlayer.workers[0].position = hex;
        if (withMech) bot.matFaction.mechs.Add(new Mech(Match, bot, 1) { position = hex });
        // Set by hand together with the positions, before the board is drawn again, so that the
        // land belongs to the bot when the mech enters.
        hex.Owner = bot;
        Hub.gameBoardPresenter.UpdateBoard(true, true);
        app.Run(0.5f);
        return hex;
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Who_has_moved_does_not_stand_in_the_way_of_a_click_on_somebody_who_can(bool phone)
    {
        Mech mech = BeginWithMech(phone: phone);
        Worker worker = Person.matPlayer.workers[0];
        app.Click(PixelOf(mech));
        app.Click(PixelOf(Reachable));
        app.Run(2);
        // The mech must be spent here. If it could still move, a click on it would rightly choose
        // it.
        Assert.Equal(0, mech.MovesLeft);
        Vector3 towardsCamera = Vector3.Normalize(Camera.Main!.Transform.Position - PieceOf(worker).Transform.Position);
        // Sets the piece of the mech 0.8 along the line from the worker to the camera, so it
        // covers the worker at the very pixel that is clicked.
        PieceOf(mech).Transform.Position = PieceOf(worker).Transform.Position + towardsCamera * 0.8f;
        app.Frame();
        app.Click(PixelOf(worker));
        Assert.Same(worker, Match.moveManager.selectedUnit);
    }

    /// <summary>The mech is wide below, so its box covers the character. The front edge of a worker's base lies below the surface of the land.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Where_units_crowd_a_click_chooses_the_one_that_one_sees_there(bool phone)
    {
        Mech mech = BeginWithMech(phone: phone);
        (Unit character, Unit worker) = (Person.character, Person.matPlayer.workers[0]);
        character.position = mech.position;
        Hub.gameBoardPresenter.UpdateBoard(true, true);
        CameraControler.Instance.Load(CameraAim.PutAt(Hub.GetGameHexPresenter(Farm).GetWorldPosition(), 0.3f, new(0.6f, 0.6f)));
        app.Run(0.1f);
        (Unit, Vector3)[] seen = [(character, new(0, 0.8f, 0)), (mech, new(0, 1.2f, 0)), (character, new(0, 1, 0)), (worker, new(-0.45f, 0.03f, 0))];
        // The spots are offsets from the foot of each piece. The order switches between character,
        // mech, character and worker, so each click has to change the choice and none can pass by
        // leaving it as it was.
        foreach ((Unit unit, Vector3 spot) in seen)
        {
            app.Click(TestApp.PixelOf(PieceOf(unit).Transform.Position + spot));
            Assert.Same(unit, Match.moveManager.selectedUnit);
            app.Run(0.6f);
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_piece_that_cannot_be_chosen_leaves_the_click_to_the_hex_behind_it(bool isItself)
    {
        Mech mech = BeginWithMech();
        app.Click(PixelOf(mech));
        GameHex target = Reachable;
        Unit inFront = isItself ? mech : Match.players.First(player => !player.IsHuman).character;   // stands elsewhere, but covers the view
        Vector2 place = Hub.GetGameHexPresenter(target).GetWorldPosition();
        // Moves only the piece to the middle of the goal. In the match the unit stays where it
        // was.
        PieceOf(inFront).Transform.Position = new(place.X, 0, place.Y);
        app.Frame();
        app.Click(PixelOf(inFront));
        Assert.Equal(isItself, mech.position != target);   // a double click is none on the hex
        // Separates the clicks, so that the next one counts as a single click and goes to the hex.
        app.Run(0.6f);
        if (isItself) Assert.NotNull(HoverMarker(target));   // one sees where it would go
        app.Click(PixelOf(inFront));
        Assert.Equal(target, mech.position);
    }

    [Fact]
    public void Workers_alone_are_driven_away_in_the_midst_of_the_action()
    {
        Mech mech = BeginWithMech();
        GameHex hex = PlaceEnemies(mech, withMech: false);
        // Remembered before the fight, since the camera has to be back at this view when the moves
        // go on.
        Vector3 view = CameraControler.Instance.Serialize();
        app.Click(PixelOf(hex));
        app.Run(2);
        // Passes through the stages of the fight. The limit of five makes the test fail instead of
        // running forever if the fight does not end.
        for (int step = 0; step < 5 && Match.combatManager.IsPlayerInCombat(); step++) Match.combatManager.SwitchToNextStage();
        app.Run(2);
        app.Run(8);
        Assert.True(Vector3.Distance(view, CameraControler.Instance.Serialize()) < 0.01f, $"{view} {CameraControler.Instance.Serialize()}");
        // The land has changed hands and only the move of the mech is spent, so the action goes on
        // with the other one.
        Assert.Equal((Person, 1), (hex.Owner, Step.MovesLeft));
        Assert.Same(Moves, Asking);
        app.Click(PixelOf(Farm.GetOwnerWorkers()[0]));
        Assert.Equal("Move your worker", Heading(app));
        Match.actionManager.SetActionProxy(Hub.matPlayer);
        app.Click(Slip + "/Button");
        app.Click("EndActionWarning/Content/Answers/Yes");
        app.Run(0.5f);
        Assert.True(Hub.endTurnButton.Interactable);
    }

    [Fact]
    public void A_battle_waits_for_the_end_of_the_moves_and_locks_the_end_of_the_turn()
    {
        Mech mech = BeginWithMech();
        GameHex hex = PlaceEnemies(mech, withMech: true);
        // The mech of the bot was added last, hence the last index.
        app.Click(PixelOf(Match.players.First(player => !player.IsHuman).matFaction.mechs[^1]));   // its piece stands for the hex
        app.Run(2);
        Assert.Equal(hex, mech.position);
        Assert.Same(Moves, Asking);
        // This stage, spelled as in the code, stands for no battle in progress. The mech shares
        // the hex with its enemy until the moves are over.
        Assert.Equal(CombatStage.CombatResovled, Match.combatManager.stage);
        app.Click(Slip + "/Button");
        app.Click("EndActionWarning/Content/Answers/Yes");
        app.Run(0.5f);
        Assert.Null(Asking);
        // Ending the action starts the battle, with the entered hex as the only battlefield.
        Assert.Equal([hex], Match.combatManager.battlefields);
        Assert.NotEqual(CombatStage.CombatResovled, Match.combatManager.stage);
        // Asks for the button outright, and it must stay locked as long as the battle is open.
        Hub.EndTurnButtonEnable();
        Assert.False(Hub.endTurnButton.Interactable);
    }

    [Fact]
    public void A_character_moved_by_way_of_the_mat_meets_an_encounter()
    {
        Begin();
        // Sets the character among the workers on the farm before the board is drawn, so that its
        // piece is there to be clicked.
        Person.character.position = Farm;
        Hub.gameBoardPresenter.UpdateBoard(true, true);
        PlayerTopActionPresenter top = OnMat(TopActionType.MoveGain);
        app.Click(top.gainActionButton[0].Object);
        app.Run(0.5f);
        // The second button accepts the offer. Choosing the gain on the mat alone does not start
        // the moves.
        app.Click("MoveGain0/Button");
        app.Run(0.5f);
        app.Click(TestApp.PixelOf(PieceOf(Person.character).Transform.Position + new Vector3(0, 1, 0)));   // above the workers
        Assert.Equal("Move your character", Heading(app));
        // The goal must have an encounter and be within reach of the character. First throws if
        // there is none, so the test cannot pass without one.
        GameHex target = Match.gameBoard.hexMap.OfType<GameHex>().First(hex => hex.hasEncounter && Moves.IsMovePossible(hex));
        app.Click(PixelOf(target));
        app.Run(2);
        Assert.Equal((target, 0), (Person.character.position, Person.character.MovesLeft));
        Assert.False(Hub.encounterCardPresenter.Object.ActiveInHierarchy);   // the second move comes first
        app.Click(Slip + "/Button");
        app.Click("EndActionWarning/Content/Answers/Yes");
        app.Run(1);
        // The card had to wait for the end of the action, and while it is open the turn cannot be
        // ended.
        Assert.True(Hub.encounterCardPresenter.Object.ActiveInHierarchy);
        Assert.False(Hub.endTurnButton.Interactable);
    }
}
