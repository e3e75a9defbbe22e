/*
 * Plays eight turns of random moves and compares the board with the match after each. Play
 * prepares the units and repeats either Move, which calls the presenters directly, or Drag, which
 * feeds pointer input. Both may change the load and leave a dialog for Answer. The choices come
 * from one seeded generator, so changing the number or order of its calls changes the course of a
 * seed.
 */
using Velmor.Tests.Match;

namespace Velmor.Tests.ActionInput;

/// <summary>Many moves without much sense, with changing loads and now and then broken off. The board must show the match afterwards.</summary>
public sealed class ManyMovesTests : InputTest
{
    static readonly ResourceType[] goods = [ResourceType.oil, ResourceType.metal, ResourceType.food, ResourceType.wood];

    /// <summary>
    /// Play replaces this with a seeded generator, so the choices of a failing case can be
    /// repeated.
    /// </summary>
    Random chance = new();

    static MovePresenter Moves => (MovePresenter)HumanInputHandler.Instance.movePresenter;
    static ExchangePanelPresenter Loads => Moves.exchangePanel;
    static Unit[] Movable => [.. Match.moveManager.GetUnitsWithMove().Where(Match.moveManager.CanUnitMove)];

    /// <summary>
    /// The array must not be empty; callers check the length of Movable and Targets first.
    /// </summary>
    T OneOf<T>(T[] things) => things[chance.Next(things.Length)];

    [Theory]
    [InlineData(1, false)]
    [InlineData(2, true)]
    public void The_board_follows_whatever_a_person_moves(int seed, bool phone) => Play(seed, phone, dragging: false, Move);

    [Theory]
    [InlineData(2)]
    [InlineData(21)]
    [InlineData(31)]
    public void The_board_follows_whatever_a_person_drags(int seed) => Play(seed, phone: false, dragging: true, Drag);

    void Play(int seed, bool phone, bool dragging, Action act)
    {
        chance = new(seed);
        Begin(phone);
        // The mechs get the numbers 1, 2 and 1 and all start on the farm, so that they can be
        // loaded from the same hex.
        for (int i = 0; i < 3; i++) Person.matFaction.mechs.Add(new Mech(Match, Person, (short)(1 + i % 2)) { position = Farm });
        Hub.SetDragAndDrop(dragging);
        for (int turn = 0; turn < 8; turn++)
        {
            // The turn may begin only when the other player's moves have been shown and no combat
            // is open.
            app.RunUntil(() => Match.PlayerCurrent == Person && ShowEnemyMoves.Instance.AllAnimationsFinished()
                && !Match.combatManager.IsPlayerInCombat(), 120);
            foreach (GameHex hex in Person.GetAllUnits().Select(unit => unit.position!).Distinct())
                foreach (ResourceType good in goods) hex.resources[good] = chance.Next(3);
            Hub.gameBoardPresenter.UpdateBoard(true, true);
            Take(TopActionType.MoveGain);
            // The limit of 14 ends a turn in which units could still move; the question is then
            // closed below.
            for (int step = 0; Asking == Moves && Movable.Length > 0 && step < 14; step++) act();
            if (Asking == Moves) Moves.OnEndActionConfirmClicked();
            app.Run(4);
            Assert.Empty(BoardAgreement.Differences());
            Assert.All(Person.matFaction.mechs, mech => Assert.Empty(GameController.GetUnitPresenter(mech)!.loadedUnits));
            Assert.False(Hub.hookController.IsSomethingDragged());
            Hub.NextTurn();
        }
    }

    void Move()
    {
        GameController.SetFocusUnit(GameController.GetUnitPresenter(OneOf(Movable))!);
        for (int change = chance.Next(6); change > 0; change--) ChangeLoad();
        if (chance.Next(3) == 0) app.Run(chance.NextSingle());
        // Targets depends on the selected unit, so it is read after the focus was set. In one of
        // five cases no hex is chosen and the unit is left waiting with its load.
        if (chance.Next(5) > 0 && Targets is { Length: > 0 } targets) GameController.SetFocusHex(Hub.GetGameHexPresenter(OneOf(targets)));
        Answer();
        // Without this wait the next step begins while the last one may still be moving on the
        // board.
        if (chance.Next(2) == 0) app.Run(3);
    }

    void ChangeLoad()
    {
        switch (chance.Next(8))
        {
            case 0: Loads.PassAllToUnit(); break;
            case 1: Loads.LoadAllWorkersToMech(); break;
            case 2: Loads.LoadFirstWorkerWithMoveMaxUnload(); break;
            case 3: Loads.LoadFirstWorkerWithoutMoveMaxUnload(); break;
            case 4: Loads.PassOneWorkerToField(notMoved: true); break;
            case 5: Loads.PassOneResourceToField(OneOf(goods)); break;
            // This covers both 6 and 7, so loading a good is twice as likely as each other change.
            default: Loads.PassOneResourceToUnitMaxUnload(OneOf(goods)); break;
        }
    }

    /// <summary>A piece or a good goes to a hex, into a mech or to the table.</summary>
    void Drag()
    {
        Unit unit = OneOf(Movable);
        Vector3 place = GameController.GetUnitPresenter(unit)!.Transform.Position;
        CameraControler.Instance.Load(new(place.X, 0.45f, place.Z));
        app.Run(0.1f);
        bool isGood = chance.Next(3) == 0;
        if (isGood) place = Hub.GetGameHexPresenter(unit.position!).GetResourcePresenter(OneOf(goods))!.Transform.Position;
        app.MoveTo(PixelAbove(place));
        Input.Feed(InputEvent.Button(0, true));
        app.Frame();
        // The piece is let go here, away from hex and mech, unless one of the choices below finds
        // another end.
        Vector2 end = new(1275, 400);
        // Read only after the button went down, since the press is what selects the unit that
        // Targets asks about.
        if (!isGood && chance.Next(2) == 0 && Targets is { Length: > 0 } targets)
            end = PixelAbove(((FlatGameHexPresenter)Hub.GetGameHexPresenter(OneOf(targets))).worldPosition);
        else if (chance.Next(4) > 0 && Movable.FirstOrDefault(other => other is Mech && other.position == unit.position) is { } mech)
            end = PixelAbove(GameController.GetUnitPresenter(mech)!.Transform.Position);
        app.MoveTo(end);
        app.Run(0.2f);
        Input.Feed(InputEvent.Button(0, false));
        app.Frame();
        Answer();
        if (Asking == Moves && Loads.IsActive) ChangeLoad();
        // A worker is either on the hex or loaded, and may not be listed twice.
        Assert.Distinct(Loads.GetContext().HexWorkers.Concat(Loads.GetContext().LoadedWorkers));
        app.Run(chance.NextSingle() * 2);
    }

    static Vector2 PixelAbove(Vector3 place) => TestApp.PixelOf(place + new Vector3(0, 0.25f, 0));

    void Answer()
    {
        // Many moves raise no dialog, and then no key may be pressed. Otherwise Escape is used one
        // time in three, Space in the rest.
        if (!YesNoDialog.IsAnyShown) return;
        app.Run(0.5f);
        app.KeyPress(chance.Next(3) == 0 ? Key.Escape : Key.Space);
    }

    /// <summary>Where nothing else than the move happens.</summary>
    static GameHex[] Targets => Match.moveManager.selectedUnit is not { } unit ? [] : [.. Match.gameBoard.hexMap.OfType<GameHex>().Where(hex =>
        Moves.IsMovePossible(hex) && !hex.Conflict(unit) && !(unit is Character && HasCard(hex)))];

    /// <summary>
    /// The factory and an encounter not yet taken would bring the character a further question,
    /// which these random moves do not answer.
    /// </summary>
    static bool HasCard(GameHex hex) => hex.hexType == HexType.factory || hex is { hasEncounter: true, encounterTaken: false };
}
