/*
 * Checks how a running section action behaves when something cuts into it: battles opened by a
 * move, encounter cards with more than one option, and gains that are skipped or broken off. xUnit
 * creates the class anew for each test case, so the match and the counter of finished actions
 * start fresh. The battle tests follow one order: start the move, let Meet place the opponent, let
 * Attack send own units in, close the move with EndMove, then settle the battles by stage steps or
 * through Fight. The other tests drive the action manager directly and then read the players, the
 * card or the action log.
 */
using Velmor.GameLogic.Actions;

namespace Velmor.GameLogic.Tests.Actions;

/// <summary>Battles in the midst of a move, and encounters behind it.</summary>
public sealed class InterruptionTests
{
    readonly GameManager match = Matches.Local(Faction.Dezevez, Faction.Rovuzu);
    readonly Player player;
    readonly Player enemy;
    /// <summary>
    /// Raised by SectionActionFinished alone: 0 means the action is still open, 1 that it closed
    /// exactly once.
    /// </summary>
    int ended;

    public InterruptionTests()
    {
        player = match.PlayerCurrent!;
        enemy = match.players[1];
        match.actionManager.SectionActionFinished += () => ended++;
    }

    [Fact]
    public void A_move_into_a_battle_goes_on_to_its_bonus_after_the_battle()
    {
        var battlefield = player.Field(0);
        match.StartTop(TopActionType.MoveGain, 0);
        Meet(enemy.character, battlefield);
        Attack(player.character, battlefield);
        EndMove();
        // Ending the move does not finish the action while a battle is open: the combat manager
        // waits for a battlefield, nothing has been counted, and the section action stays selected
        // so that it can go on afterwards.
        Assert.Equal((CombatStage.SelectingBattlefield, 0, true), (match.combatManager.stage, ended, match.actionManager.SectionActionSelected()));

        Fight(battlefield);
        Assert.Equal((1, false), (ended, match.actionManager.SectionActionSelected()));
        Assert.Equal((player, player.character.position), (battlefield.Owner, battlefield));
        Assert.Equal(1, player.GetNumberOfStars(StarType.Combat));
    }

    [Fact]
    public void Driving_off_workers_does_not_end_the_other_battle_of_the_move()
    {
        var (first, second) = (player.Field(0), player.Field(1));
        match.StartTop(TopActionType.MoveGain, 0);
        // A lone worker stands on the first hex and the enemy character on the second, so the
        // first clash needs no power from either side while the second is a full battle.
        Meet(enemy.matPlayer.workers[0], first);
        Meet(enemy.character, second);
        // The mech starts beside the character, because Attack asserts that the move to the second
        // hex succeeds and so needs a start within reach.
        var mech = new Mech(match, player, 1) { position = player.character.position };
        player.matFaction.mechs.Add(mech);
        Attack(player.character, first);
        Attack(mech, second);
        EndMove();

        match.combatManager.SelectBattlefield(first);
        match.combatManager.SwitchToNextStage();
        // One stage step settles the hex with the worker. The stage must return to
        // SelectingBattlefield with nothing counted as ended, or the second battle would be lost.
        Assert.Equal((CombatStage.SelectingBattlefield, 0), (match.combatManager.stage, ended));
        Fight(second);
        Assert.Equal((1, player, player), (ended, first.Owner, second.Owner));
    }

    [Theory]
    [InlineData(Faction.Dezevez, 2)]
    [InlineData(Faction.Rovuzu, 1)]
    public void Only_the_wanderer_takes_two_options_of_a_card(Faction faction, int options)
    {
        var current = match.Turn(faction);
        current.Coins = 10;
        var closed = 0;
        // The event is static and outlives this match, so the handler is taken off again after the
        // loop; left on, it would go on counting the input of other matches.
        ActionManager.DisableActionInput += Count;
        match.ShowEncounterCard(13, (int)faction);
        for (var option = 0; option < options; option++)
        {
            Assert.NotNull(match.LastEncounterCard);
            match.actionManager.SetSectionAction(match.LastEncounterCard.GetAction(option), null, option);
            // Input closes with the last permitted option. With two options the count is 0 after
            // option 0 and 1 after option 1; with one option it is already 1 after option 0.
            Assert.Equal(option == options - 1 ? 1 : 0, closed);
        }
        ActionManager.DisableActionInput -= Count;
        Assert.Null(match.LastEncounterCard);
        Assert.True(current.character.position!.encounterTaken);

        void Count() => closed++;
    }

    [Fact]
    public void An_option_with_a_gain_left_out_gives_the_others()
    {
        var popularity = player.Popularity;
        match.ShowEncounterCard(3, (int)player.matFaction.faction);
        match.actionManager.SetSectionAction(match.LastEncounterCard!.GetAction(0), null, 0);
        // Only the food needs a destination from the player; the popularity of the same option
        // arrives without a question, hence 2 food and 1 popularity after a single choice.
        match.Choose<GainResource>(gain => gain.SetDestinationAmount(player.character.position, 2));
        Assert.Equal((2, popularity + 1), (player.character.position!.resources[ResourceType.food], player.Popularity));

        // The second option: a worker costs 2 coins, and is then refused together with the food.
        var workers = player.matPlayer.workers.Count;
        match.actionManager.SetSectionAction(match.LastEncounterCard.GetAction(1), null, 1);
        match.actionManager.PrepareNextAction();
        Assert.Equal((workers, false), (player.matPlayer.workers.Count, match.actionManager.SectionActionSelected()));
    }

    [Fact]
    public void An_option_logs_only_what_the_player_had_room_for()
    {
        player.Power = 16;
        match.ShowEncounterCard(25, (int)player.matFaction.faction);
        match.actionManager.SetSectionAction(match.LastEncounterCard!.GetAction(0), null, 0);
        // With power at 16 the first gain is logged with amount 0 instead of its nominal size, and
        // the option's other gain hangs on the same entry as its single additional gain.
        var entry = Assert.IsType<GainNonboardResourceLogInfo>(match.actionLog.GetLogHistory()[^1]);
        Assert.Equal((GainType.Power, 0), (entry.Gained, entry.Amount));
        Assert.Equal(1, Assert.IsType<GainNonboardResourceLogInfo>(Assert.Single(entry.AdditionalGain)).Amount);
    }

    [Fact]
    public void A_payment_whose_gain_was_left_out_is_logged_without_a_gain()
    {
        // With the automatic gain off, the action stops at the power question after paying.
        // PrepareNextAction then passes over it unanswered, which leaves an entry with amount 0
        // and one payment.
        player.automaticGain[GainType.Power] = false;
        match.StartTop(TopActionType.Bolster, 0);
        match.actionManager.PrepareNextAction();
        var entry = Assert.IsType<GainNonboardResourceLogInfo>(Assert.Single(match.actionLog.GetLogHistory()));
        Assert.Equal((LogInfoType.BolsterPower, 0, 1), (entry.Type, entry.Amount, entry.PayLogInfos.Count));
    }

    [Fact]
    public void What_was_chosen_but_never_came_about_is_not_logged()
    {
        // Switching off the automatic coins makes the deploy action stop once more after the mech
        // has been chosen. That is the moment at which one round breaks off and the other goes on.
        player.automaticGain[GainType.Coin] = false;
        foreach (var isBrokenOff in new[] { true, false })
        {
            match.StartBottom(DownActionType.Deploy);
            match.PayFrom(player.Field());
            match.Choose<GainMech>(deploy => deploy.SetMechAndLocation(new Mech(match, player, 1), player.Field(), 0));
            Assert.IsType<GainCoin>(match.actionManager.GetLastSelectedGainAction());
            if (isBrokenOff)
                match.actionManager.BreakSectionAction(false);
            else
                match.actionManager.PrepareNextAction();
            match.TurnCount++;
        }

        // Entry 0 comes from the broken-off round and entry 1 from the completed one. The first
        // keeps its payment but names no mech; the faction's single mech must be the very object
        // named in the second, so the mech of the first round never joined.
        var (brokenOff, withoutCoins) = ((DeployLogInfo)match.actionLog.GetLogInfo(0), (DeployLogInfo)match.actionLog.GetLogInfo(1));
        Assert.Equal((null, 1), (brokenOff.DeployedMech, brokenOff.PayLogInfos.Count));
        Assert.Same(Assert.Single(player.matFaction.mechs), withoutCoins.DeployedMech);
        Assert.Equal(0, Assert.IsType<GainNonboardResourceLogInfo>(Assert.Single(withoutCoins.AdditionalGain)).Amount);
    }

    void Meet(Unit unit, GameHex hex)
    {
        // Own workers leave the hex first, so that it belongs to the opponent alone before the
        // attack. Positions are set directly here, past the move manager, so ownership has to be
        // recalculated afterwards.
        foreach (var worker in player.matPlayer.workers.Where(worker => worker.position == hex))
            worker.position = player.character.position;
        unit.position = hex;
        match.gameBoard.UpdateHexOwnerships();
    }

    void Attack(Unit unit, GameHex hex)
    {
        // The unit has to be selected before it can be moved. Afterwards the attacker is noted as
        // the hex's Enemy, which marks the hex as contested.
        match.moveManager.SelectUnit(unit);
        Assert.True(match.moveManager.MoveSelectedUnit(hex, null, null));
        Assert.Equal(player, hex.Enemy);
    }

    void EndMove() => match.Choose<GainMove>(move =>
    {
        move.SelectAction();
        return true;
    });

    /// <summary>The attacker wins by one point of power; the loser declines the card it could draw.</summary>
    void Fight(GameHex battlefield)
    {
        // The order is fixed: battlefield, attacker's power of 1, defender's power of 0, then the
        // winner, with a stage step after each. EndingTheBattle is not reached in each battle, so
        // the card question is answered, with false, only if that stage comes up.
        var combat = match.combatManager;
        combat.SelectBattlefield(battlefield);
        combat.SwitchToNextStage();
        combat.AddPlayerPowerInBattle(player, new([], 1, 0));
        combat.SwitchToNextStage();
        combat.AddPlayerPowerInBattle(enemy, new([], 0, 0));
        combat.SwitchToNextStage();
        Assert.Equal(CombatStage.DeterminatingTheWinner, combat.stage);
        combat.SwitchToNextStage();
        if (combat.stage == CombatStage.EndingTheBattle)
        {
            combat.AddCombatCard(false);
            combat.SwitchToNextStage();
        }
    }
}
