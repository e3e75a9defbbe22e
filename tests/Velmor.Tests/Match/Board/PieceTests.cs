/*
 * Checks the movements of pieces: walking, riding in a mech, dropping in, and structures being
 * built. The rules come first here: a test changes the position or building in the match, then
 * starts the animation and lets time run. Whatever happens on the way, a piece must finish where
 * its hex places the unit, which StandsInPlace compares. The constructor waits for the opening
 * replay, which moves pieces too.
 */
namespace Velmor.Tests.Board;

public sealed class PieceTests : IDisposable
{
    readonly TestApp app = new();
    readonly Player player;

    public PieceTests()
    {
        app.Load("main_mobile");
        app.RunUntil(ShowEnemyMoves.Instance.AllAnimationsFinished);
        player = GameController.GameManager.players.Single(player => player.IsHuman);
    }

    public void Dispose() => app.Dispose();

    static GameHex Hex(int column, int row) => GameController.GameManager.gameBoard.hexMap[column, row];
    static GameHexPresenter View(GameHex hex) => GameController.Instance.GetGameHexPresenter(hex);
    static UnitPresenter PieceOf(Unit unit) => GameController.GetUnitPresenter(unit)!;

    static void StandsInPlace(UnitPresenter piece)
    {
        // The place is worked out anew at each call, so it is right even if the board has been
        // turned since the move began.
        Vector3 place = View(piece.UnitLogic!.position!).GetUnitPosition(piece.UnitLogic);
        Assert.True(Vector3.Distance(place, piece.Transform.Position) < 0.01f, $"{piece.Transform.Position} is not {place}");
        Vector3 up = piece.Transform.Up;
        // An upward part of 0.999 allows a lean of about 2.5 degrees.
        Assert.True(up.Y > 0.999f, $"it leans {up}");
    }

    /// <summary>Sends a unit over some hexes, as the rules would have done it.</summary>
    static void Walk(UnitPresenter piece, params GameHex[] way)
    {
        Unit unit = piece.UnitLogic!;
        GameHex start = unit.position!;
        // Maps each hex to the one it is entered from, with null for the start. A way over A and B
        // gives start: null, A: start, B: A.
        var entries = new OrderedDictionary<GameHex, GameHex?> { [start] = null };
        GameHex before = start;
        // The right side is read first, so the entry gets the previous hex before the variable
        // moves on.
        foreach (GameHex hex in way) (entries[hex], before) = (before, hex);
        // The unit is at its goal in the rules before the piece sets off, so another Walk starts
        // from that goal even if the piece is still on its way.
        unit.position = way[^1];
        // Marks the unit as moving. The end of the animation has to take this back, or IsMoving
        // would stay true.
        unit.IncreaseMoveAnimationAmount();
        piece.RunTheMoveAnimation(entries, false, false, false, start, way[^1]);
    }

    [Fact]
    public void A_view_turned_on_the_way_does_not_lead_a_unit_astray()
    {
        UnitPresenter[] pieces = [PieceOf(player.character), PieceOf(player.matPlayer.workers[0])];
        foreach (UnitPresenter piece in pieces) Walk(piece, Hex(3, 7));
        app.Run(0.2f);
        Cellwork.CameraControler camera = GameController.Instance.cameraControler;
        camera.RotationAdjustment.X = 30;
        // Turning the template shifts the places within the hexes while the pieces are under way,
        // so a goal fixed at the start would now be wrong.
        GameController.Instance.gameBoardPresenter.positionsTemplate.Transform.LocalEulerAngles = new(90, 270, 0);
        camera.UpdateObjectRotationToCamera();
        app.Run(1);
        Assert.All(pieces, StandsInPlace);
    }

    [Fact]
    public void A_unit_hops_from_hex_to_hex_and_looks_where_it_goes()
    {
        UnitPresenter piece = PieceOf(player.character);
        var states = new List<UnitState>();
        int steps = 0;
        float highest = 0;
        UnitPresenter.UnitStatusChanged += (state, _) => states.Add(state);
        UnitPresenter.MoveStop += (_, _) => steps++;
        Walk(piece, Hex(3, 7), Hex(3, 6), Hex(3, 5));
        // The condition is evaluated as time runs, so it also serves to record the highest point
        // of the hops.
        app.RunUntil(() =>
        {
            highest = Math.Max(highest, piece.Transform.Position.Y);
            return piece.actualState == UnitState.Standing;
        });
        // The whole way is one Moving state, while MoveStop is raised for each of the three hexes
        // entered.
        Assert.Equal([UnitState.PreparingToMove, UnitState.Moving, UnitState.Standing], states);
        Assert.Equal(3, steps);
        Assert.True(highest > 0.5f);
        StandsInPlace(piece);
        Assert.Same(View(Hex(3, 5)), piece.hex);
        Assert.False(player.character.IsMoving());
        // The front of the model points against its Right axis. Going from row 8 towards row 5
        // leads along X, so that is where the front must point.
        Assert.True(-piece.Transform.Right.X > 0.7f, "it went away from the player");
        // The direction is also written back to the unit of the rules.
        Assert.Equal(piece.Transform.EulerAngles.Y, player.character.rotation, 0.1f);
    }

    [Fact]
    public void A_move_that_is_cut_short_leaves_the_piece_at_its_end()
    {
        UnitPresenter piece = PieceOf(player.character);
        Walk(piece, Hex(3, 7), Hex(3, 6), Hex(3, 5));
        app.Run(0.2f);
        piece.ForceFinishMoveAnimation();
        // No frame runs in between: the forced end has to set the state and the place at once.
        Assert.Equal(UnitState.Standing, piece.actualState);
        StandsInPlace(piece);

        // The next order ends the one before it.
        Walk(piece, Hex(3, 4), Hex(3, 3));
        app.Run(0.1f);
        Walk(piece, Hex(4, 3));
        app.Run(2);
        StandsInPlace(piece);
        // Both the move that was cut off and the one that replaced it must have been counted as
        // finished.
        Assert.False(player.character.IsMoving());
    }

    [Fact]
    public void A_mech_takes_a_worker_along_and_lets_it_out()
    {
        var mech = new Mech(GameController.GameManager, player, 1) { position = Hex(3, 7) };
        player.matFaction.mechs.Add(mech);
        Worker worker = player.matPlayer.workers[0];
        worker.position = mech.position;
        UnitPresenter carrier = PieceOf(mech), passenger = PieceOf(worker);
        carrier.SetActive(true);
        carrier.LoadWorker(worker, false);
        // The worker starts towards the mech at once, but is hidden only when it has arrived.
        Assert.Equal(UnitState.MovingToMech, passenger.actualState);
        app.Run(1);
        Assert.False(passenger.Object.ActiveSelf);
        Assert.Equal([worker], carrier.GetWorkersList());

        // The rules move both units, and the carrier's own walk is left out because unloading is
        // what matters here.
        mech.position = worker.position = Hex(3, 6);
        Assert.Same(passenger, carrier.UnloadWorker(0, false));
        // The single passenger is already out, so asking again gives null.
        Assert.Null(carrier.UnloadWorker(0, false));
        app.Run(1);
        Assert.True(passenger.Object.ActiveSelf);
        Assert.Empty(carrier.GetWorkersList());
        Assert.Same(View(Hex(3, 6)), passenger.hex);
        StandsInPlace(passenger);
    }

    [Fact]
    public void A_new_piece_drops_in_and_a_dropped_one_lets_its_neighbours_hop()
    {
        UnitPresenter piece = PieceOf(player.matPlayer.workers[0]), other = PieceOf(player.character);
        piece.UnitSpawnAnimation(false, false);
        // The piece is lifted as soon as the call returns, before a frame has run.
        Assert.True(piece.Transform.Position.Y > 1.5f);
        app.Run(1.1f);
        StandsInPlace(piece);

        piece.Transform.Position += new Vector3(0, 3, 0);
        piece.OnDragEnd(piece.GetDefaultPosition(), 0.2f, false);
        float highest = 0;
        // Watches each frame, because the hop of the neighbour is over by the time the piece has
        // settled.
        for (int i = 0; i < 40; i++)
        {
            app.Frame();
            highest = Math.Max(highest, other.Transform.Position.Y);
        }
        StandsInPlace(piece);
        // A character rests at -0.05, so a height above -0.04 means that it left the ground.
        Assert.True(highest > -0.04f, "the character did not hop");
        StandsInPlace(other);
    }

    [Fact]
    public void A_structure_drops_in_once_and_belongs_to_its_builder()
    {
        GameHex hex = player.matPlayer.workers[0].position!;
        // The hex already holds a presenter for its structure, which stays inactive until there is
        // something to show.
        var slot = View(hex).building!.Get<BuildingPresenter>()!;
        float ground = slot.Transform.Position.Y;
        Assert.False(slot.Object.ActiveSelf);
        var mill = new Building(BuildingType.Mill, GameController.GameManager) { player = player, position = hex };
        hex.Building = mill;
        slot.LaunchSpawnAnimation(mill, View(hex), player.matFaction.faction);
        app.Run(0.3f);
        Assert.True(slot.Transform.Position.Y > ground + 1);
        app.Run(1);
        Assert.Equal(ground, slot.Transform.Position.Y, 0.001f);
        // The presenter has a child for each kind of structure, found by name, and just the one
        // that was built may be active.
        Assert.Equal(["Mill"], slot.Transform.Children.Where(child => child.Object.ActiveSelf).Select(child => child.Object.Name));
        Assert.Equal(($"BuildingMill{player.matFaction.faction}Basic", "BuildingMillFriendAdv"), (slot.InfoBasic(), slot.InfoAdv()));

        // The same structure is announced a second time. Had the drop started again, the slot
        // would be high up after 0.1 seconds.
        slot.LaunchSpawnAnimation(mill, View(hex), player.matFaction.faction);
        app.Run(0.1f);
        Assert.Equal(ground, slot.Transform.Position.Y, 0.001f);
        hex.Building = null;
        GameController.Instance.gameBoardPresenter.UpdateStaticObjects();
        Assert.False(slot.Object.ActiveSelf);
    }

    [Fact]
    public void A_structure_of_another_player_waits_for_the_replay()
    {
        GameHex hex = Hex(3, 3);
        var slot = View(hex).building!.Get<BuildingPresenter>()!;
        Player other = GameController.GameManager.players.First(player => !player.IsHuman);
        // With enemySpawnAnimation set, the update below must leave the structure hidden, although
        // the hex already has it.
        hex.Building = new Building(BuildingType.Mine, GameController.GameManager) { player = other, position = hex, enemySpawnAnimation = true };
        GameController.Instance.gameBoardPresenter.UpdateStaticObjects();
        Assert.False(slot.Object.ActiveSelf);
        // Set by hand in place of a running replay. The spawn animation has to clear it when it
        // ends, so that the replay can go on.
        ShowEnemyMoves.Instance.animationInProgress = true;
        slot.SpawnAnimation(BuildingType.Mine, other.matFaction.faction, true);
        app.Run(1.1f);
        Assert.True(slot.Object.ActiveSelf);
        Assert.False(ShowEnemyMoves.Instance.animationInProgress);
    }
}
