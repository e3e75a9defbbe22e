/*
 * Checks when faction tokens may be placed, how traps spring and are armed again, and what a saved
 * game keeps of them. The constructor puts the character of the trap owner, Dovida, on one hex for
 * each test, with Rovuzu as the victim. PlaceTrap lays a trap there, and the tests spring it by
 * calling OnTokenTriggered instead of moving a unit. Tests about permission to place go through
 * the move manager, because that permission depends on a move.
 */
using Velmor.GameLogic.Actions;
using Velmor.GameLogic.Tests.Flow;

namespace Velmor.GameLogic.Tests.Combat;

public class TokenTests
{
    readonly GameManager match = Matches.Local(Faction.Dovida, Faction.Rovuzu);
    readonly GameHex hex;
    readonly Player owner;
    readonly Player victim;
    TokenManager Tokens => match.tokenManager;

    public TokenTests()
    {
        owner = match.PlayerCurrent!;
        victim = match.GetPlayerByFaction(Faction.Rovuzu)!;
        hex = match.gameBoard.hexMap[2, 1];
        owner.character.MoveTo(hex);
    }

    TrapToken PlaceTrap(PayType penalty)
    {
        // Clear forgets a token placed earlier in the action; otherwise PlaceToken would return
        // null.
        Tokens.Clear();
        return Assert.IsType<TrapToken>(Tokens.PlaceToken(hex, (int)penalty));
    }

    [Theory]
    [InlineData(PayType.Coin, 6, 2)]
    [InlineData(PayType.Popularity, 1, 0)]
    [InlineData(PayType.Power, 2, 0)]
    public void A_trap_takes_its_penalty_once_and_never_more_than_there_is(PayType penalty, int before, int after)
    {
        (victim.Coins, victim.Popularity, victim.Power) = (before, before, before);
        var trap = PlaceTrap(penalty);

        // A unit of the trap's owner leaves it armed. The victim's first step springs it, and the
        // second finds it sprung and takes nothing more.
        trap.OnTokenTriggered(owner.character);
        Assert.True(trap.Armed);
        trap.OnTokenTriggered(victim.character);
        trap.OnTokenTriggered(victim.character);

        Assert.False(trap.Armed);
        Assert.Equal((victim.character, before - after), (trap.Victim, trap.Taken));
        // The running match logs what was really taken, while the reloaded log gives the trap's
        // full Amount. With 2 power left the two differ: 2 taken against an Amount of 3.
        Assert.Equal((before - after, trap.Amount), (LostIn(match.actionLog), LostIn(match.Reload().actionLog)));
        Assert.Equal(after, penalty switch { PayType.Coin => victim.Coins, PayType.Popularity => victim.Popularity, _ => victim.Power });

        static int LostIn(ActionLog log) => Assert.IsType<TokenActionLogInfo>(log.GetLogInfo(log.GetLogAmount() - 1)).lost;
    }

    [Fact]
    public void A_card_trap_takes_what_the_hand_holds_and_puts_it_on_the_used_cards()
    {
        var card = Assert.Single(victim.combatCards);

        PlaceTrap(PayType.CombatCard).OnTokenTriggered(victim.character);

        Assert.Empty(victim.combatCards);
        // The pile of used cards hands out the very card that the trap took.
        Assert.Same(card, match.usedCombatCards.GetCard());
    }

    [Fact]
    public void One_token_is_placed_in_a_section_action_and_only_on_a_free_hex()
    {
        var trap = PlaceTrap(PayType.Coin);
        var entries = match.actionLog.GetLogAmount();
        Assert.Null(Tokens.PlaceToken(match.gameBoard.hexMap[1, 1], 1));

        // Opens the action again, so the refusals below come from the occupied hex, the ids 0 and
        // 4, and the lack of a trap to arm, not from the token already placed.
        Tokens.Clear();
        Assert.Null(Tokens.PlaceToken(hex, 1));
        Assert.Null(Tokens.PlaceToken(match.gameBoard.hexMap[1, 1], 0));
        Assert.Null(Tokens.PlaceToken(match.gameBoard.hexMap[1, 1], 4));
        Assert.Null(Tokens.ArmTrap(match.gameBoard.hexMap[1, 1]));

        // A refused attempt must not use up the one token of the action, nor write to the log.
        Assert.False(Tokens.TokenAlreadyPlaced());
        Assert.Equal((trap, hex, entries), (hex.Token, trap.Position, match.actionLog.GetLogAmount()));
    }

    [Fact]
    public void A_character_may_place_a_token_where_it_moved_unless_an_encounter_waits_there()
    {
        var withEncounter = match.gameBoard.hexMap[3, 1];
        Assert.False(Tokens.CanPlaceTrap(hex, owner.character));
        // The listeners are attached before the move so that the token manager hears of it. Before
        // that the answer was no, even on the hex where the character stands.
        Tokens.AttachListeners();
        match.moveManager.SetMoveAction(new GainMove(match, 2, 0));
        match.moveManager.GetActualAction()!.SetPlayer(owner);
        match.moveManager.SelectUnit(owner.character);
        Assert.True(match.moveManager.MoveSelectedUnit(match.gameBoard.hexMap[1, 1], null, null));

        Assert.True(Tokens.CanPlaceTrap(owner.character.position!, owner.character));
        Assert.True(Tokens.HexCondition(owner.character));
        Assert.False(Tokens.CanPlaceFlag(owner.character.position!, owner.character));
        // A mech on the same hex is refused, as only the character places tokens.
        Assert.False(Tokens.CanPlaceTrap(owner.character.position!, Battle.AddMech(owner, owner.character.position!)));
        owner.character.MoveTo(withEncounter);
        Assert.False(Tokens.CanPlaceTrap(withEncounter, owner.character));
        Assert.False(Tokens.HexCondition(owner.character));
    }

    [Fact]
    public void The_end_of_an_encounter_allows_a_token_also_after_loading()
    {
        Tokens.AttachListeners();
        match.moveManager.SetMoveAction(new GainMove(match, 2, 0));
        match.moveManager.GetActualAction()!.SetPlayer(owner);
        match.moveManager.SelectUnit(owner.character);
        Assert.True(match.moveManager.MoveSelectedUnit(match.gameBoard.hexMap[3, 1], null, null));
        // The move is saved with the match; the loaded token manager must still know of it when
        // the encounter ends.
        var loaded = match.Reload();
        Unit? offeredTo = null;
        loaded.tokenManager.CanPlaceTokenInfo += (unit, canPlace) => offeredTo = canPlace ? unit : null;

        // A card has to be set first so that clearing it ends an encounter and raises the event.
        loaded.LastEncounterCard = new EncounterCard(1, loaded);
        loaded.ClearLastEncounterCard();

        Assert.Same(loaded.PlayerCurrent!.character, offeredTo);
    }

    [Fact]
    public void A_sprung_trap_is_armed_again_by_a_unit_of_its_owner_with_the_skill()
    {
        var trap = PlaceTrap(PayType.Power);
        trap.OnTokenTriggered(victim.character);
        // Ownership alone is not enough: the trap is sprung and the owner's character stands on
        // it, but the skill is missing.
        Assert.False(Tokens.CanRearmTrap(hex, Faction.Dovida));
        Battle.Unlock(owner, 3);

        Assert.True(Tokens.CanRearmTrap(hex, Faction.Dovida));
        Assert.False(Tokens.CanRearmTrap(hex, Faction.Raruda));
        Assert.Same(trap, Tokens.ArmTrap(hex));
        // An armed trap cannot be armed again.
        Assert.Equal((true, false), (trap.Armed, Tokens.CanRearmTrap(hex, Faction.Dovida)));
    }

    [Fact]
    public void Tokens_keep_place_and_state_in_a_saved_game()
    {
        PlaceTrap(PayType.Power).OnTokenTriggered(victim.character);
        var game = new Game();

        game.LoadFromString(Velmor.Utilities.GameSerializer.Serialize(match));

        var trap = Assert.IsType<TrapToken>(game.GameManager!.gameBoard.hexMap[2, 1].Token);
        Assert.Equal((false, PayType.Power, 3), (trap.Armed, trap.Penalty, trap.Amount));
        Assert.Same(game.GameManager.PlayerCurrent, trap.Owner);
        // The mark that a token was placed in this action is saved too, so loading does not allow
        // a second one.
        Assert.True(game.GameManager.tokenManager.TokenAlreadyPlaced());
    }
}
