/*
 * Checks carrying pieces and resources on the hook: picking up, snapping to a unit, letting go,
 * breaking off and pausing. The constructor starts the hooks with a User that writes down each
 * callback, and puts three wood on the hex of a worker who can still move. A test presses on the
 * pile or attaches a piece itself, moves and releases the pointer, then reads user.Calls. Most end
 * with NothingIsLeft, which shows that neither load nor camera lock stays behind.
 */
namespace Velmor.Tests.Board;

public sealed class DragAndDropTests : IDisposable
{
    readonly TestApp app = new();
    readonly User user = new();
    /// <summary>
    /// The hex in the rules on which the worker stands, while hex is the same place as it is shown
    /// on the board.
    /// </summary>
    readonly GameHex rules;
    readonly GameHexPresenter hex;

    public DragAndDropTests()
    {
        app.Load("main_mobile");
        app.RunUntil(ShowEnemyMoves.Instance.AllAnimationsFinished);
        Hub.SetDragAndDrop(true);
        Hooks.StartWorkWithUser(user);
        Hooks.StartWorkWithUnits(user);
        Hooks.StartWorkWithResources(user);
        Hooks.SetResourceFocusDetectorEnabled(true);
        rules = Worker.position!;
        rules.resources[ResourceType.wood] = 3;
        // The wood was written straight into the rules, so the board has to be refreshed before
        // there is a pile to press on.
        Hub.gameBoardPresenter.UpdateStaticObjects();
        hex = Hub.GetGameHexPresenter(rules);
        // A pile can be lifted only if a unit on its hex has moves left to take it.
        Worker.MovesLeft = 1;
        CameraControler.Instance.Load(new(Piece.Transform.Position.X, 0.5f, Piece.Transform.Position.Z));
        app.Run(1);
    }

    public void Dispose() => app.Dispose();

    static GameController Hub => GameController.Instance;
    static HookController Hooks => Hub.hookController;
    static Player Person => GameController.GameManager.players.Single(player => player.IsHuman);
    static Worker Worker => Person.matPlayer.workers[0];
    static UnitPresenter Piece => GameController.GetUnitPresenter(Worker)!;
    ResourcePresenter Pile => hex.GetResourcePresenter(ResourceType.wood)!;
    /// <summary>
    /// Pooled resource pieces are switched on while in use, so the active ones are those on the
    /// hook or still flying.
    /// </summary>
    static int Carried => ResourcesObjectPoolScript.Instance.Transform.Children.Count(piece => piece.Object.ActiveSelf);

    static Vector2 OnScreen(Vector3 place) => TestApp.PixelOf(place + new Vector3(0, 0.2f, 0));

    /// <summary>
    /// The movement and the press go into the same frame, so the press already counts at the new
    /// point.
    /// </summary>
    void Press(Vector2 point)
    {
        Input.Feed(InputEvent.Move(point));
        Input.Feed(InputEvent.Button(0, true));
        app.Frame();
    }

    /// <summary>
    /// The pointer arrives before the button goes up, so the load is judged by the place where it
    /// is let go.
    /// </summary>
    void Release(Vector2 point)
    {
        app.MoveTo(point);
        Input.Feed(InputEvent.Button(0, false));
        app.Frame();
    }

    void NothingIsLeft()
    {
        // A load that was let go needs time to fly home or land, and it counts as carried until
        // then.
        app.Run(1);
        Assert.Equal((false, 0, false, false), (Hooks.IsSomethingDragged(), Carried, CameraControler.CameraDragMovementBlocked, CameraControler.EdgeScrolling));
        Assert.Null(Pile.tempResource);
    }

    [Fact]
    public void A_resource_let_go_beside_all_units_flies_back_to_its_pile()
    {
        Press(OnScreen(Pile.Transform.Position));
        // One of the three wood is in the air, so the pile shows 2 although the rules still hold
        // 3.
        Assert.Equal((true, 1, 2), (Hooks.IsResourceDragged(), Carried, Pile.temporaryResourceValue));
        Assert.True(CameraControler.CameraDragMovementBlocked);
        app.Run(0.5f);
        // A refresh of the board in the middle of a drag must neither lose the carried piece nor
        // spoil the pile's count.
        Hub.gameBoardPresenter.UpdateStaticObjects();
        Release(new(640, 400));
        NothingIsLeft();
        Assert.Equal(3, Pile.temporaryResourceValue);
        Assert.Empty(user.Calls);
    }

    [Fact]
    public void A_resource_let_go_over_a_unit_of_its_hex_is_loaded()
    {
        Press(OnScreen(Pile.Transform.Position));
        app.MoveTo(OnScreen(Piece.Transform.Position));
        app.Run(0.5f);
        // The load has jumped to the unit, so letting go at the pointer's present place hands it
        // over.
        Assert.True(Hooks.CursorSnapsToObject() && Display.HandPointer);
        Release(Input.Pointer);
        Assert.Equal(["load wood"], user.Calls);
        NothingIsLeft();
        // The loaded wood does not return to the pile, unlike after a miss, where the count goes
        // back to 3.
        Assert.Equal(2, Pile.temporaryResourceValue);
    }

    [Fact]
    public void Piles_without_a_unit_that_can_take_them_stay_where_they_are()
    {
        foreach (Unit unit in rules.GetOwnerUnits()) unit.MovesLeft = 0;
        Press(OnScreen(Pile.Transform.Position));
        Assert.False(Hooks.IsSomethingDragged());
        NothingIsLeft();
    }

    [Fact]
    public void Escape_and_the_end_of_the_action_bring_everything_back()
    {
        Vector3 home = Piece.GetDefaultPosition();
        user.Selected = Worker;
        // Attached by a call instead of a press, so the hook carries the unit with no mouse button
        // held.
        Hooks.Attach(Piece.Object, Piece);
        app.MoveTo(new(200, 500));
        app.Run(1);
        Assert.True(Hooks.IsUnitDragged() && Vector3.Distance(home, Piece.Transform.Position) > 2);
        app.KeyPress(Key.Escape);
        Assert.Equal(["broken"], user.Calls);
        NothingIsLeft();
        Assert.True(Vector3.Distance(home, Piece.Transform.Position) < 0.01f);

        Press(OnScreen(Pile.Transform.Position));
        Hooks.FinishWork();
        NothingIsLeft();
        Assert.Equal(3, Pile.temporaryResourceValue);
        Press(OnScreen(Pile.Transform.Position));
        // After FinishWork the pile no longer answers to a press, even though the worker still has
        // his move.
        Assert.False(Hooks.IsSomethingDragged());
    }

    [Fact]
    public void Who_drags_a_unit_hears_over_what_it_was_let_go()
    {
        user.Selected = Worker;
        Press(new(640, 400));
        Hooks.Attach(Piece.Object, Piece);
        Release(OnScreen(Hub.GetGameHexPresenter(GameController.GameManager.gameBoard.hexMap[4, 5]).GetTokenPosition()));
        Press(new(640, 400));
        Hooks.Attach(Piece.Object, Piece);
        // The corner of the window lies beside the board, so neither a unit nor a hex is hit.
        Release(new(1278, 2));
        Assert.Equal(["hex", "nothing"], user.Calls);
        NothingIsLeft();
    }

    [Fact]
    public void Pieces_take_a_worker_on_its_own_hex_and_are_no_obstacle_elsewhere()
    {
        var mech = new Mech(GameController.GameManager, Person, 1) { position = rules, MovesLeft = 1 };
        Person.matFaction.mechs.Add(mech);
        // The mech was added to the rules only, and this refresh gives it the piece that is looked
        // up next.
        Hub.gameBoardPresenter.UpdateUnits(true);
        Vector3 target = GameController.GetUnitPresenter(mech)!.Transform.Position;
        user.Selected = Worker;
        Press(new(640, 400));
        Hooks.Attach(Piece.Object, Piece);
        app.MoveTo(OnScreen(target));
        app.Run(0.5f);
        Assert.True(Hooks.CursorSnapsToObject());
        Release(Input.Pointer);
        app.Run(1);

        mech.position = GameController.GameManager.gameBoard.hexMap[4, 5];
        Hub.gameBoardPresenter.UpdateUnits(true);
        Press(new(640, 400));
        Hooks.Attach(Piece.Object, Piece);
        Release(OnScreen(GameController.GetUnitPresenter(mech)!.Transform.Position));
        // The second drop is over the mech's piece just like the first, but the mech now stands on
        // another hex, so the hex beneath it is reported instead.
        Assert.Equal(["unit", "hex"], user.Calls);
        NothingIsLeft();
    }

    [Fact]
    public void A_piece_put_back_looks_where_it_looked_and_a_worker_at_the_player()
    {
        UnitPresenter character = GameController.GetUnitPresenter(Person.character)!;
        Person.character.rotation = 200;
        character.ReadRotationFromLogicUnit();
        CameraControler camera = Hub.cameraControler;
        Hooks.Attach(Piece.Object, Piece);
        app.Run(0.5f);
        camera.RotationAdjustment.X = -90;
        Hub.gameBoardPresenter.positionsTemplate.Transform.LocalEulerAngles = new(90, 150, 0);
        camera.UpdateObjectRotationToCamera();
        Assert.True(Piece.Transform.Position.Y > 1, "it fell off the hook");
        Hooks.Break();
        Hooks.Attach(character.Object, character);
        app.Run(0.5f);
        Hooks.Break();
        app.Run(1);
        // The worker's 60 is 150 - 90, from the two angles set above, so he follows the camera
        // even though it turned while he hung. The character returns to the 200 of its own unit.
        foreach ((UnitPresenter piece, float heading) in new[] { (Piece, 60f), (character, 200f) })
        {
            Assert.Equal(heading, piece.Transform.EulerAngles.Y, 0.1f);
            Assert.True(Vector3.Distance(piece.GetDefaultPosition(), piece.Transform.Position) < 0.01f);
        }
    }

    [Fact]
    public void While_a_question_is_open_the_load_hangs_where_it_is()
    {
        user.Selected = Worker;
        Press(new(640, 400));
        Hooks.Attach(Piece.Object, Piece);
        app.Run(1);
        Vector3 before = Piece.Transform.Position;
        Hooks.SetMovingActive(false);
        Hooks.PauseWork(true);
        Release(new(200, 500));
        app.KeyPress(Key.Escape);
        app.Run(1);
        // Neither the release nor Escape is reported during the pause, so the question can be
        // answered without the load having gone.
        Assert.Empty(user.Calls);
        Assert.True(Vector3.Distance(before, Piece.Transform.Position) < 0.5f);
        Hooks.PauseWork(false);
        Hooks.Break();
        NothingIsLeft();
        // Moving was switched off above and never switched on again by the test, so breaking off
        // has to restore it.
        Assert.True(Hooks.work && Hub.hook.canPivotMove);
    }

    [Fact]
    public void A_window_that_loses_the_focus_drops_nothing_on_the_board()
    {
        user.Selected = Worker;
        int chosen = 0;
        GameController.HexSelectionMode = GameController.SelectionMode.MoveAction;
        GameController.HexGetFocused += _ => chosen++;
        Press(new(640, 400));
        Hooks.Attach(Piece.Object, Piece);
        app.Run(0.5f);
        Input.Feed(InputEvent.Interruption());
        app.Frame();
        Assert.Equal(["broken"], user.Calls);
        NothingIsLeft();
        // The mode would let a hex be chosen, so this shows that the interrupted press is not
        // taken for a click on the board.
        Assert.Equal(0, chosen);
    }

    [Fact]
    public void Another_match_finds_nothing_on_the_hook()
    {
        Hooks.Attach(Piece.Object, Piece);
        app.Run(0.5f);
        Hub.ClearOnLoad();
        NothingIsLeft();
    }

    [Theory]
    [InlineData(0.005f)]
    [InlineData(0.05f)]
    public void The_load_comes_to_rest_below_its_pivot_at_any_frame_rate(float frame)
    {
        var load = new SceneObject("Load", ui: false);
        var logic = load.Add<Load>();
        app.MoveTo(new(640, 400));
        Hub.hook.Attach(load, logic);
        // Forty seconds pass either way, in about 8000 short frames or 800 long ones, and the
        // swing must have died down in both.
        for (float passed = 0; passed < 40; passed += frame) app.Frame(frame);
        Vector3 resting = load.Transform.Position;
        // The rod has length 1, so the load rests one unit straight below the pivot.
        Assert.True(Vector3.Distance(new(logic.Pivot.X, logic.Pivot.Y - 1, logic.Pivot.Z), resting) < 0.05f, $"{logic.Pivot} {resting}");
        Assert.True(load.Transform.Up.Y > 0.99f);
        Hub.hook.Break();
    }

    /// <summary>
    /// The barest load the hook accepts. It keeps the pivot it is given at the start and ignores
    /// the other calls, so whatever moves it is the hook's own doing.
    /// </summary>
    sealed class Load : Component, IDraggableObject
    {
        public Vector3 Pivot;
        public void OnDragBegin(Vector3 pivotPosition, float rodLength, float timeToSnap) => Pivot = pivotPosition;
        public void OnDragEnd(Vector3 position, float timeToLand, bool loadingToUnit) { }
        public void PickUpAnimation(Vector3 pivotPosition, float rodLength, float timeToSnap) { }
        public void PutDownAnimation(Vector3 position, float timeToLand, bool loadingToUnit) { }
        public GameHexPresenter GetPosition() => null!;
        public Vector3 GetDefaultPosition() => default;
        public bool SnapsTo(SceneObject? other) => false;
    }

    /// <summary>Writes down what it is told, and lets the load go as a presenter would.</summary>
    sealed class User : IHooksUnitControllerUser, IHooksResourceControllerUser
    {
        public readonly List<string> Calls = [];
        public Unit? Selected;

        /// <summary>
        /// Break lets go of the load from within the callback. The lists in the tests hold no
        /// "broken" after it, so that word stands only for breaks the user did not ask for.
        /// </summary>
        void Note(string call)
        {
            Calls.Add(call);
            Hooks.Break();
        }

        public Unit? GetSelectedUnit() => Selected;
        public bool CursorRaycastBlocked() => false;
        public void CursorHitUnit(UnitPresenter unitUnderTheCursor) => Note("unit");
        public void CursorHitHex() => Note("hex");
        public void CursorNoHit() => Note("nothing");
        /// <summary>
        /// Accepts each unit, so when a drop over a mech is reported as a hex, the refusal came
        /// from the hooks and not from here.
        /// </summary>
        public bool UnitUnderTheCursorIsCorrect(UnitPresenter unitUnderTheCursor) => true;
        public ExchangePanelPresenter GetExchangePanel() => Scenes.FindFirst<ExchangePanelPresenter>()!;
        public void OnConnectionBroken() => Calls.Add("broken");

        public void CursorHitUnit(ResourcePresenter resourcePresenter, UnitPresenter unitPresenter)
        {
            Calls.Add($"load {resourcePresenter.resourceType}");
            // Detach sends the resource to the unit, whereas Break would let it fly back to its
            // pile.
            Hooks.Detach(unitPresenter.Transform.Position, true);
        }
    }
}
