/*
 * Plays moves on a local match of three players and checks steps, cargo, ownership, battles and
 * the log. The constructor gives Dezevez the turn and an action of two moves; Move then selects a
 * unit and takes one step. Three things count separately: the unit its steps, GainMove its moves,
 * and MoveManager remembers the unit whose move is still open. A move is charged and logged when
 * it ends, not at its first step.
 */
using Velmor.GameLogic.Actions;
using Velmor.GameLogic.Tests.Actions;
using Velmor.Utilities;

namespace Velmor.GameLogic.Tests.Rules;

public class MoveActionTests
{
    readonly GameManager match = Matches.Local(Faction.Dezevez, Faction.Rovuzu, Faction.Dovida);
    readonly Player player;
    readonly Player other;
    readonly GainMove gain;

    public MoveActionTests()
    {
        player = match.Turn(Faction.Dezevez);
        other = match.Player(Faction.Rovuzu);
        // Needs the player from above. xUnit runs this constructor before each test, so every one
        // begins with two unused moves.
        gain = Begin(player, 2);
    }

    MoveManager Moves => match.moveManager;

    /// <summary>
    /// SetMoveAction replaces the action that MoveManager works on. After a second call the field
    /// gain is no longer the current one, so such tests ask GetActualAction.
    /// </summary>
    GainMove Begin(Player mover, short units)
    {
        var move = new GainMove(match, units, 1);
        move.SetPlayer(mover);
        match.moveManager.SetMoveAction(move);
        return move;
    }

    /// <summary>
    /// Selecting the unit that is already under way goes on with its move. False means that the
    /// step was refused; with null for resources nothing is loaded.
    /// </summary>
    bool Move(Unit unit, GameHex to, Dictionary<ResourceType, int>? resources = null, params Unit[] workers)
    {
        Moves.SelectUnit(unit);
        return Moves.MoveSelectedUnit(to, resources, workers);
    }

    /// <summary>
    /// Names all four kinds, with zero for those that stay behind.
    /// </summary>
    static Dictionary<ResourceType, int> Load(int wood) => new()
    {
        [ResourceType.oil] = 0,
        [ResourceType.metal] = 0,
        [ResourceType.food] = 0,
        [ResourceType.wood] = wood,
    };

    /// <summary>
    /// Has two steps instead of one. A mech with a single step ends its move at once, so tests of
    /// an open move need this one.
    /// </summary>
    Mech FastMech(GameHex hex)
    {
        var mech = player.AddMech(hex);
        mech.UpgradeMaxMoveCount();
        return mech;
    }

    [Fact]
    public void A_mech_carries_workers_and_resources_and_puts_them_down_at_its_last_hex()
    {
        var (start, goal) = (match.Hex(3, 5), match.Hex(3, 4));
        var mech = player.AddMech(start);
        var worker = player.AddWorker(start);
        start.resources[ResourceType.wood] = 3;

        Assert.True(Move(mech, goal, Load(wood: 2), worker));
        // Two of the three wood travel, one stays.
        Assert.Equal((1, 2), (start.resources[ResourceType.wood], goal.resources[ResourceType.wood]));
        Assert.Equal((goal, goal, false), (mech.position, worker.position, worker.OnMech));
        // Nobody owns the start any more, as neither unit nor structure is left there.
        Assert.Equal((player, null), (goal.Owner, start.Owner));
        // The only step is used, so the move is over: it is charged, and the worker has been put
        // down.
        Assert.Equal((1, 0), (gain.MovesLeft, mech.MovesLeft));
        var log = Assert.IsType<HexUnitResourceLogInfo>(match.actionLog.GetLogHistory().Last());
        Assert.Equal([start, goal], log.Hexes);
        Assert.Equal([mech, worker], log.Units);
    }

    [Fact]
    public void A_hex_that_the_last_unit_leaves_is_whose_structure_stands_there()
    {
        var (own, taken) = (match.Hex(3, 5), match.Hex(3, 4));
        player.AddBuilding(BuildingType.Monument, own);
        other.AddBuilding(BuildingType.Monument, taken);
        var mech = FastMech(own);
        Assert.True(Move(mech, taken));
        // The monument holds the first hex for its builder after the mech has left. On the second
        // hex the mech outweighs the other player's monument, but only while it stands there.
        Assert.Equal((player, player), (own.Owner, taken.Owner));
        Assert.True(Move(mech, match.Hex(3, 3)));
        Assert.Equal(other, taken.Owner);
    }

    [Fact]
    public void Two_steps_are_one_move_with_one_entry_in_the_log()
    {
        var mech = FastMech(match.Hex(3, 5));
        Assert.True(Move(mech, match.Hex(3, 4)));
        // One step is left, so the move is still open and not yet charged.
        Assert.Equal(2, gain.MovesLeft);
        Assert.Same(mech, Moves.GetLastMovedUnit());
        Assert.True(Move(mech, match.Hex(3, 3)));
        Assert.Equal((1, null), (gain.MovesLeft, Moves.GetLastMovedUnit()));
        var log = Assert.IsType<HexUnitResourceLogInfo>(Assert.Single(match.actionLog.GetLogHistory()));
        // The entry names start and end; the hex in between is left out.
        Assert.Equal([match.Hex(3, 5), match.Hex(3, 3)], log.Hexes);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_move_that_could_have_gone_on_is_in_the_log_before_the_battles_it_leaves(bool isBrokenOff)
    {
        // A real top action is needed here, since the action manager is what ends it below.
        match.StartTop(TopActionType.MoveGain, 0);
        other.AddMech(match.Hex(3, 3));
        Assert.True(Move(FastMech(match.Hex(3, 2)), match.Hex(3, 3)));
        // This mech could go one step further, so its move has no entry until the action ends.
        Assert.True(Move(FastMech(match.Hex(3, 5)), match.Hex(3, 4)));
        // No unit is selected when the action ends, and the open move must be logged all the same.
        Moves.SelectUnit(null);

        if (isBrokenOff)
            match.actionManager.BreakSectionAction(false);
        else
            match.actionManager.PrepareNextAction();

        // The cast would throw if an entry of another kind, such as one for a battle, stood in the
        // log by now.
        Assert.Equal([[match.Hex(3, 2), match.Hex(3, 3)], [match.Hex(3, 5), match.Hex(3, 4)]],
            match.actionLog.GetLogHistory().Cast<HexUnitResourceLogInfo>().Select(move => move.Hexes));
    }

    [Fact]
    public void Another_unit_ends_the_move_in_progress()
    {
        var first = FastMech(match.Hex(3, 5));
        var second = FastMech(match.Hex(3, 5));
        var third = FastMech(match.Hex(3, 5));
        match.Hex(3, 5).resources[ResourceType.wood] = 1;

        Assert.True(Move(first, match.Hex(3, 4), Load(wood: 1)));
        Moves.SelectUnit(second);
        // Selecting another unit is not enough to end the move: the first mech keeps its second
        // step.
        Assert.Equal((1, 1), (first.MovesLeft, match.Hex(3, 4).resources[ResourceType.wood]));
        Assert.True(Move(second, match.Hex(3, 4)));
        // The step of the second mech ends the first one's move. It loses the step it had left,
        // and one of the two moves is charged.
        Assert.Equal((0, 1), (first.MovesLeft, gain.MovesLeft));

        // One move is left in the count, but the second mech is already using it. Only that mech
        // may go on.
        Assert.Equal((false, true), (Moves.CanUnitMove(third), Moves.CanUnitMove(second)));
        Assert.False(Move(third, match.Hex(3, 4)));
        // The refused step changes nothing, although Move had selected the third mech before it.
        Assert.Equal((1, 1), (gain.MovesLeft, second.MovesLeft));
        Assert.Same(second, Moves.GetLastMovedUnit());
        Assert.True(Move(second, match.Hex(3, 3)));
        Assert.Equal(0, gain.MovesLeft);
    }

    [Fact]
    public void What_a_refused_step_had_loaded_stays_on_the_hex()
    {
        var lake = match.Hex(4, 3);
        player.UnlockSkills(1);
        var mech = player.AddMech(lake);
        var (left, taken) = (player.AddWorker(lake), player.AddWorker(lake));
        lake.resources[ResourceType.wood] = 2;

        // One worker would be left behind on the lake, so the whole step is refused, and the wood
        // and the worker already loaded have to be unloaded again.
        Assert.False(Move(mech, match.Hex(3, 3), Load(wood: 2), taken));
        Assert.Equal((2, false, 1), (lake.resources[ResourceType.wood], taken.OnMech, mech.MovesLeft));
        Assert.True(Moves.DoesUnitCannotMoveBecauseOfTheLakeCase());
        // The worker cannot leave the lake on foot either.
        Assert.False(Move(left, match.Hex(3, 3)));
        // Now both workers ride, but the wood would stay. The next call differs only in taking it
        // along, and succeeds.
        Assert.False(Move(mech, match.Hex(3, 3), null, left, taken));
        Assert.True(Move(mech, match.Hex(3, 3), Load(wood: 2), left, taken));
    }

    [Fact]
    public void Units_stop_where_they_meet_others()
    {
        var mech = FastMech(match.Hex(3, 5));
        var worker = player.AddWorker(match.Hex(3, 5));
        other.AddWorker(match.Hex(3, 4));
        // A worker may not walk onto a hex that another player's worker holds; it gets there only
        // on the mech.
        Assert.False(Move(worker, match.Hex(3, 4)));
        Assert.True(Move(mech, match.Hex(3, 4), null, worker));
        // The mech loses its second step on meeting the other player, while the worker has spent
        // none by riding.
        Assert.Equal((0, 1), (mech.MovesLeft, worker.MovesLeft));
        Assert.Equal((other, player), (match.Hex(3, 4).Owner, match.Hex(3, 4).Enemy));
        // The hex is listed as a battlefield although only a worker stands against the mech, which
        // does not count as combat.
        Assert.Equal([match.Hex(3, 4)], match.combatManager.GetBattlefields());
        Assert.False(Moves.CombatOnTheHex(match.Hex(3, 4)));

        other.AddMech(match.Hex(3, 3));
        var second = FastMech(match.Hex(3, 2));
        var rider = player.AddWorker(match.Hex(3, 2));
        Assert.True(Move(second, match.Hex(3, 3), null, rider));
        // Against a mech the rider loses its step too, unlike the worker above.
        Assert.Equal((0, 0), (second.MovesLeft, rider.MovesLeft));
        Assert.True(Moves.CombatOnTheHex(match.Hex(3, 3)));
        Assert.False(Moves.DoesWorkersNeedToRetreat(match.Hex(3, 3)));
    }

    [Fact]
    public void Encounters_stop_the_character_and_traps_everybody()
    {
        player.character.UpgradeMaxMoveCount();
        // The character had two steps; the encounter on this hex takes the one that was left.
        Assert.True(Move(player.character.At(match.Hex(0, 4)), match.Hex(1, 4)));
        Assert.Equal(0, player.character.MovesLeft);

        // The trap belongs to a third player. It costs 2 of the 5 coins, is no longer armed
        // afterwards and stops a mech that had a step left.
        var trap = new TrapToken(match, PayType.Coin, 2) { Owner = match.Player(Faction.Dovida), Armed = true, Position = match.Hex(3, 4) };
        match.Hex(3, 4).Token = trap;
        player.Coins = 5;
        var mech = FastMech(match.Hex(3, 5));
        Assert.True(Move(mech, match.Hex(3, 4)));
        Assert.Equal((0, false, 3), (mech.MovesLeft, trap.Armed, player.Coins));
    }

    [Fact]
    public void The_end_of_the_action_gives_the_moves_back()
    {
        var mech = FastMech(match.Hex(3, 5));
        var worker = player.AddWorker(match.Hex(3, 5));
        Assert.True(Move(mech, match.Hex(3, 4), null, worker));
        // The mech could still go on, so the worker has not been put down yet.
        Assert.True(worker.OnMech);
        gain.Execute();
        Assert.Equal((2, false), (mech.MovesLeft, worker.OnMech));
        // Execute gives the steps back but keeps the hex where the move began, (3, 5). That is
        // forgotten only with the two calls of Clear below, which also restore the two moves.
        Assert.Equal((3, 5), (mech.lastX, mech.lastY));
        gain.Clear();
        Moves.Clear();
        Assert.Equal((-1, 2, 0), (mech.lastX, gain.MovesLeft, gain.UsedUnits.Count));
        Assert.Empty(Moves.possibleMoves);
    }

    [Fact]
    public void Dovida_crosses_one_river_in_an_action_besides_those_to_its_traps()
    {
        var mover = match.Turn(Faction.Dovida);
        mover.UnlockSkills(0);
        Begin(mover, 2);
        // A crossing to the mover's own trap is not counted, so the one river per action is still
        // free after this step.
        match.Hex(2, 5).Token = new TrapToken(match) { Owner = mover };
        Assert.True(Move(mover.AddMech(match.Hex(1, 4)), match.Hex(2, 5)));
        // Without the trap the same way counts, and the next step uses up the crossing.
        match.Hex(2, 5).Token = null;
        Assert.True(Move(mover.AddMech(match.Hex(1, 4)), match.Hex(2, 5)));
        // CheckLogic only asks and moves nothing, so the mech stays where it is for the second
        // question.
        Assert.False(GainMove.MoveUnit.CheckLogic(match, mover.AddMech(match.Hex(1, 4)), match.Hex(2, 5), 1));
        // Clear also forgets the crossing. The last line asks for the very mech that was refused
        // before.
        Moves.GetActualAction()!.Clear();
        Assert.True(GainMove.MoveUnit.CheckLogic(match, mover.matFaction.mechs[^1], match.Hex(2, 5), 1));
    }

    [Fact]
    public void A_defeated_player_withdraws_home_or_over_water()
    {
        var mech = other.AddMech(match.Hex(3, 3));
        var worker = other.AddWorker(match.Hex(3, 3));
        mech.LoadWorker(worker);
        // Never handed to MoveManager: a retreat does not depend on an action in progress.
        var retreat = new GainMove(match, 1, 0);
        retreat.SetPlayer(other);
        // Neither plain land nor the capital of another player will do. Hex (4, 3) is a lake and
        // is accepted.
        Assert.False(retreat.WithdrawDefeatedPlayer(other, [mech], match.Hex(3, 4)));
        Assert.False(retreat.WithdrawDefeatedPlayer(other, [mech], player.GetCapital()!));
        Assert.True(retreat.WithdrawDefeatedPlayer(other, [mech], match.Hex(4, 3)));
        // Only the mech was named, but the worker it carries comes along and is put down.
        Assert.Equal((match.Hex(4, 3), match.Hex(4, 3), false), (mech.position, worker.position, worker.OnMech));
        Assert.True(retreat.WithdrawDefeatedPlayer(other, [mech, worker], other.GetCapital()!));
        Assert.Null(match.Hex(4, 3).Owner);
    }

    [Fact]
    public void A_match_saved_in_the_middle_of_a_move_goes_on_with_it()
    {
        Assert.Equal("<Item NotUsed=\"\" />", XmlText.Write(new MoveManager(match)));
        // Starts the action through the match, so that it is saved with it; the one made in the
        // constructor would not be part of the turn.
        match.StartTop(TopActionType.MoveGain, 0);
        var mech = FastMech(match.Hex(3, 5));
        player.UnlockSkills(3);
        Assert.True(Move(mech, match.Hex(3, 4), null, player.AddWorker(match.Hex(3, 5))));
        // The selected unit and the one whose move is open are the same mech, so it is written
        // twice, with the hex it has reached.
        Assert.Equal("<Item X=\"3\" Y=\"4\"><SelectedUnit X=\"3\" Y=\"4\" Id=\"0\" Type=\"1\" /><MovedUnit X=\"3\" Y=\"4\" Id=\"0\" Type=\"1\" /></Item>",
            XmlText.Write(Moves));

        var text = GameSerializer.Serialize(match);
        var game = new Game();
        game.LoadFromString(text);
        var loaded = game.GameManager!;
        // Loading makes new objects, so from here on units and hexes must come from the loaded
        // match.
        var moved = Assert.IsType<Mech>(loaded.moveManager.GetLastMovedUnit());
        // One step left and both moves uncharged: the move is still open, just as it was before
        // saving.
        Assert.Equal((1, 2), (moved.MovesLeft, loaded.moveManager.GetMovesLeft()));
        Assert.Contains(moved, loaded.moveManager.GetActualAction()!.UsedUnits);
        // Loads nothing new, yet the worker already on the mech must arrive with it. This last
        // step then charges the move.
        Assert.True(loaded.moveManager.MoveSelectedUnit(loaded.Hex(3, 3), null, null));
        Assert.Equal(loaded.Hex(3, 3), loaded.PlayerCurrent!.matPlayer.workers[^1].position);
        Assert.Equal(1, loaded.moveManager.GetMovesLeft());
    }
}
