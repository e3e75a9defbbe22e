/*
 * Plays the move action with drag and drop switched on, feeding raw mouse events and reading the
 * outcome from the match, the exchange panel and the pieces on the board. The constructor gives
 * every test the same start: a mech with one step on the farm, beside the workers and two wood,
 * and the move action open. Press and Release are the two halves of a drag. Press leaves the
 * button down, so a test can look at what is being carried before it lets go.
 */
using Velmor.Tests.Match;

namespace Velmor.Tests.ActionInput;

public sealed class MoveByDraggingTests : InputTest
{
    static MovePresenter Moves => (MovePresenter)HumanInputHandler.Instance.movePresenter;
    /// <summary>
    /// Its MovesLeft starts at 2 and counts units that are sent, while the steps of a single unit
    /// are counted in the MovesLeft of that unit.
    /// </summary>
    static GainMove Step => (GainMove)Person.matPlayer.GetTopAction(TopActionType.MoveGain)!.GetGainAction(0);
    static Vector2 PixelOf(Unit unit) => Above(GameController.GetUnitPresenter(unit)!.Transform.Position);
    static Vector2 Above(Vector3 place) => TestApp.PixelOf(place + new Vector3(0, 0.2f, 0));

    readonly Mech mech;
    readonly GameHex farm;

    /// <summary>
    /// The mech and the wood enter the match before UpdateBoard, which brings the board in line
    /// with it, because a press needs a piece to aim at.
    /// </summary>
    public MoveByDraggingTests()
    {
        Begin();
        farm = Farm;
        mech = new(Match, Person, 1) { position = farm };
        Person.matFaction.mechs.Add(mech);
        farm.resources[ResourceType.wood] = 2;
        Hub.gameBoardPresenter.UpdateBoard(true, true);
        Hub.SetDragAndDrop(true);
        Take(TopActionType.MoveGain);
        app.Run(0.5f);
    }

    /// <summary>
    /// Plays a single frame, so the drag has begun and nothing is dropped yet when a test asks the
    /// hook controller.
    /// </summary>
    void Press(Vector2 point)
    {
        Input.Feed(InputEvent.Move(point));
        Input.Feed(InputEvent.Button(0, true));
        app.Frame();
    }

    /// <summary>
    /// Holds the load over the point for 0.3 seconds before the button goes up, then gives the drop
    /// a second to play out.
    /// </summary>
    void Release(Vector2 point)
    {
        app.MoveTo(point);
        app.Run(0.3f);
        Input.Feed(InputEvent.Button(0, false));
        app.Frame();
        app.Run(1);
    }

    static Vector2 PixelOf(GameHex hex)
    {
        // The position of a hex is flat: its Y is the depth on the board and becomes Z, at height
        // 0.
        Vector2 place = Hub.GetGameHexPresenter(hex).GetWorldPosition();
        return TestApp.PixelOf(new(place.X, 0, place.Y));
    }

    [Fact]
    public void Workers_and_goods_are_dropped_into_the_mech_and_the_mech_on_its_hex()
    {
        Worker worker = farm.GetOwnerWorkers()[0];
        Press(PixelOf(worker));
        Assert.True(Hub.hookController.IsUnitDragged());
        Release(PixelOf(mech));
        Assert.Equal([worker], Moves.exchangePanel.GetContext().LoadedWorkers);

        Press(Above(Hub.GetGameHexPresenter(farm).GetResourcePresenter(ResourceType.wood)!.Transform.Position));
        Assert.True(Hub.hookController.IsResourceDragged());
        Release(PixelOf(mech));
        Assert.Equal(1, Moves.exchangePanel.ValueOf(ResourceType.wood));

        Press(PixelOf(mech));
        // Pixels count upwards, so the largest Y is the goal highest on the screen.
        GameHex target = Match.gameBoard.hexMap.OfType<GameHex>().Where(Moves.IsMovePossible).MaxBy(hex => PixelOf(hex).Y)!;
        Release(PixelOf(target));
        Assert.Equal((target, target), (mech.position, worker.position));
        // One of the two wood went along and one stayed. The worker rode in the mech, so only one
        // of the two moves is spent.
        Assert.Equal((1, 1, 1), (target.resources[ResourceType.wood], farm.resources[ResourceType.wood], Step.MovesLeft));
        app.Run(2);
        Assert.Empty(BoardAgreement.Differences());
    }

    [Fact]
    public void A_piece_let_go_where_it_cannot_stand_goes_home_and_can_be_taken_again()
    {
        for (int i = 0; i < 2; i++)
        {
            Press(PixelOf(mech));
            Release(new(1270, 400));
            Assert.Equal((farm, 2), (mech.position, Step.MovesLeft));
            Assert.False(Hub.hookController.IsSomethingDragged());
            Assert.Empty(BoardAgreement.Differences());
        }
        Press(PixelOf(mech));
        // Ends the drag although the button is still down, so the release has to be fed separately
        // afterwards.
        Hub.SetDragAndDrop(false);
        app.Run(1);
        Assert.False(Hub.hookController.IsSomethingDragged());
        Input.Feed(InputEvent.Button(0, false));   // is a click on it, which lets go of it
        app.Frame();
        app.Click(PixelOf(mech));
        app.Click(PixelOf(Match.gameBoard.hexMap.OfType<GameHex>().Where(Moves.IsMovePossible).MaxBy(hex => PixelOf(hex).Y)!));
        Assert.NotEqual(farm, mech.position);
    }

    [Fact]
    public void A_piece_let_go_over_land_below_the_window_goes_home()
    {
        CameraControler.Instance.Load(new(0, 0.3f, 0));
        Press(PixelOf(mech));
        // Y grows upwards, so -1 lies just under the lower edge of the window.
        app.MoveTo(new(600, -1));
        Input.Feed(InputEvent.Button(0, false));
        app.Frame();
        Assert.False(Hub.hookController.IsSomethingDragged());
    }

    static int PileOfWood(GameHex hex) => Hub.GetGameHexPresenter(hex).GetResourcePresenter(ResourceType.wood)!.temporaryResourceValue;

    [Fact]
    public void A_pile_that_was_put_down_on_the_way_stays_when_it_is_picked_up_and_let_go()
    {
        // A second step keeps the mech in its move after the first one, so that its load can still
        // be changed where it stopped.
        mech.MovesLeft = 2;
        Press(PixelOf(mech));
        Release(PixelOf(mech));
        app.KeyPress(Key.Z);
        app.Run(1);
        Press(PixelOf(mech));
        Release(PixelOf(Match.gameBoard.hexMap.OfType<GameHex>().Where(Moves.IsMovePossible).MaxBy(hex => PixelOf(hex).Y)!));
        GameHex place = mech.position!;
        Assert.NotEqual(farm, place);
        // Puts one of the two loaded wood on the ground. The pile therefore shows 1, then 0 while
        // it is dragged, and 1 again after the failed drop.
        app.Click("Slips/Move/More/Loads/Back/wood/Less");
        app.Run(1);
        Press(Above(Hub.GetGameHexPresenter(place).GetResourcePresenter(ResourceType.wood)!.Transform.Position));
        Assert.Equal((true, 0), (Hub.hookController.IsResourceDragged(), PileOfWood(place)));
        Hub.gameBoardPresenter.UpdateStaticObjects();   // another good has landed somewhere
        Assert.Equal(0, PileOfWood(place));
        Release(new(1270, 400));
        Assert.Equal(1, PileOfWood(place));
    }

    [Fact]
    public void The_slip_follows_when_dragging_is_switched_in_the_midst_of_a_move()
    {
        Press(PixelOf(mech));
        Release(PixelOf(mech));
        foreach ((bool dragging, string line) in ((bool, string)[])[(false, "Click a hex."), (true, "Drag loads onto a unit, then the unit to a hex.")])
        {
            Hub.SetDragAndDrop(dragging);
            Assert.Equal(line, app.TextOf("Slips/Move/Texts/Line"));
        }
    }

    static int WoodInBar => int.Parse(Hub.dragAndDropPanel.GetButton((int)ResourceType.wood)!.GetText());

    [Fact]
    public void A_chosen_piece_is_also_loaded_by_keys()
    {
        Press(PixelOf(mech));
        Release(PixelOf(mech));
        app.KeyPress(Key.Z);
        Assert.Equal((2, 2), (WoodInBar, Moves.exchangePanel.GetContext().LoadedWorkers.Count));
        // Both wood are aboard already, so one more press on their plate goes round to 0.
        app.KeyPress(Key.D2);   // the second plate on the slip
        Assert.Equal(0, WoodInBar);
    }

    [Fact]
    public void The_slip_loads_the_piece_that_was_chosen_last()
    {
        Worker worker = farm.GetOwnerWorkers()[0];
        // The worker comes second, so a slip that still held on to the mech would give the wrong
        // unit here. The bar must also start at 0 for it, whatever the mech had loaded.
        foreach (Unit unit in (Unit[])[mech, worker])
        {
            Press(PixelOf(unit));
            Release(new(1270, 400));
            Assert.Equal(0, WoodInBar);
            app.Click("Slips/Move/More/Loads/wood");
            Assert.Equal((unit, 1), (Hub.dragAndDropPanel.GetUnit()?.UnitLogic, WoodInBar));
        }
    }
}
