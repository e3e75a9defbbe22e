/*
 * Plays battles through CombatManager from the choice of a battlefield to the withdrawal of the
 * loser. Battle sets up two players on one hex, Start runs to the first choice, and Fight commits
 * power for both sides and runs on to the first choice after the result. Between these steps a
 * test makes the choice itself and then calls SwitchToNextStage, which passes over stages where
 * nobody has anything to decide. The tests therefore read the stage to see whether a choice was
 * offered.
 */
using Velmor.GameLogic.Tests.Rules;

namespace Velmor.GameLogic.Tests.Combat;

public class CombatTests
{
    [Theory]
    [InlineData(3, 3, true)]
    [InlineData(2, 3, false)]
    [InlineData(0, 0, true)]
    public void The_stronger_side_wins_and_a_tie_goes_to_the_attacker(int attackerPower, int defenderPower, bool attackerWins)
    {
        var battle = new Battle(Faction.Varuza, Faction.Rovuzu).Start();

        battle.Commit(battle.Attacker, attackerPower);
        battle.Commit(battle.Defender, defenderPower);

        Assert.Equal(attackerWins, battle.Combat.AttackerIsWinner());
        // Power is paid as soon as both sides have committed, before the result is processed. With
        // 2 against 3 the attacker keeps 5 - 2 = 3 and the defender 4 - 3 = 1.
        Assert.Equal(5 - attackerPower, battle.Attacker.Power);
        Assert.Equal(4 - defenderPower, battle.Defender.Power);
    }

    [Fact]
    public void The_loser_may_take_a_card_and_goes_home_while_the_winner_gets_the_hex_and_a_star()
    {
        var battle = new Battle(Faction.Varuza, Faction.Rovuzu).Start();
        var combat = battle.Combat;
        var card = new CombatCard(2);
        // A hand of one known card makes the counts exact: it is empty after paying and holds one
        // card after the loser's draw. The defender reaches 1 + 2 = 3 against 5.
        battle.Defender.combatCards = [card];
        battle.Commit(battle.Attacker, 5);
        battle.Commit(battle.Defender, 1, card);
        combat.SwitchToNextStage();

        Assert.DoesNotContain(card, battle.Defender.combatCards);
        Assert.True(combat.CanPlayerGetCombatCard(battle.Defender));
        // The loser's units stay on the hex while the card choice is open; the next
        // SwitchToNextStage sends them home, hands over the hex and counts the star.
        Assert.Same(battle.Hex, battle.Defender.character.position);
        combat.AddCombatCard(true);
        combat.SwitchToNextStage();

        Assert.Single(battle.Defender.combatCards);
        Assert.Equal(battle.Defender.GetCapital(), battle.Defender.character.position);
        Assert.Equal((battle.Attacker, null), (battle.Hex.Owner, battle.Hex.Enemy));
        Assert.Equal((1, 1, 1), (battle.Attacker.GetNumberOfStars(StarType.Combat), battle.Attacker.Victories, battle.Defender.CombatLost));
        Assert.Equal((CombatStage.CombatResovled, false), (combat.stage, combat.IsPlayerInCombat()));
        var record = Assert.Single(battle.Match.actionLog.GetLogHistory().OfType<CombatLogInfo>());
        Assert.Equal((battle.Attacker, 5, 2), (record.Winner, record.WinnerPower.Total, record.Units.Count));
    }

    [Fact]
    public void A_loser_who_committed_nothing_gets_no_card()
    {
        var battle = new Battle(Faction.Varuza, Faction.Rovuzu).Start();

        // The tie goes to the attacker. With neither power nor a card committed the defender has
        // no card to choose, so this one call runs to the end of the battle.
        battle.Fight(0, 0);

        Assert.Equal(CombatStage.CombatResovled, battle.Combat.stage);
        Assert.Equal(battle.Defender.GetCapital(), battle.Defender.character.position);
    }

    [Fact]
    public void Workers_alone_are_driven_off_without_a_fight_while_other_battles_wait()
    {
        var battle = new Battle(Faction.Dezevez, Faction.Rovuzu);
        var (attacker, defender) = (battle.Attacker, battle.Defender);
        Battle.Unlock(attacker, 2);
        attacker.Popularity = 5;
        // With the character at home only workers are left on the battle hex, so Start ends the
        // matter without a Preparation stage.
        defender.character.MoveTo(defender.GetCapital()!);
        defender.matPlayer.workers.ForEach(worker => worker.MoveTo(battle.Hex));
        battle.AddTo(battle.Match.gameBoard.hexMap[1, 1]);

        battle.Start();

        // The popularity falls from 5 to 3 although the skill is unlocked: Camaraderie is offered
        // after a fight, and here there was none. For the same reason there is no victory and no
        // star.
        Assert.Equal((CombatStage.CombatResovled, 3), (battle.Combat.stage, attacker.Popularity));
        Assert.Equal((0, 0), (attacker.Victories, attacker.GetNumberOfStars()));
        Assert.All(defender.matPlayer.workers, worker => Assert.Equal(defender.GetCapital(), worker.position));
        // The battlefield at [1, 1] is still listed although the stage is already CombatResovled.
        Assert.Single(battle.Combat.GetBattlefields());
        Assert.Equal(LogInfoType.ForceWorkersToRetreat, battle.Match.actionLog.GetLogHistory()[^1].Type);
    }

    [Theory]
    [InlineData(true, 5)]
    [InlineData(false, 3)]
    public void Camaraderie_saves_the_popularity_that_driven_off_workers_cost(bool used, int popularityLeft)
    {
        var battle = new Battle(Faction.Dezevez, Faction.Rovuzu);
        Battle.Unlock(battle.Attacker, 2);
        battle.Attacker.Popularity = 5;
        battle.Defender.matPlayer.workers.ForEach(worker => worker.MoveTo(battle.Hex));
        // The defender commits nothing and so has no card choice, which makes Camaraderie the
        // first choice after the result.
        battle.Start().Fight(2, 0);
        Assert.True(battle.Combat.CanUseAfterBattleAbility(battle.Attacker));

        battle.Combat.DezevezCamaraderieChoice(used);
        battle.Combat.SwitchToNextStage();

        Assert.Equal((popularityLeft, CombatStage.CombatResovled), (battle.Attacker.Popularity, battle.Combat.stage));
        var record = Assert.IsType<CombatLogInfo>(battle.Match.actionLog.GetLogHistory().Find(entry => entry.Type == LogInfoType.Combat));
        // The log must show what was really lost: 0 when the ability was used, 2 when it was
        // declined.
        Assert.Equal(5 - popularityLeft, record.LostPopularity);
    }

    /// <summary>Challenges lend the faction of Camaraderie the mechs of another.</summary>
    [Fact]
    public void An_ability_used_before_the_fight_saves_no_popularity()
    {
        var battle = new Battle(Faction.Dezevez, Faction.Rovuzu);
        battle.Attacker.matFaction.abilities = [.. FixedStart.VuveveMechs];
        battle.Attacker.Popularity = 5;
        battle.Defender.matPlayer.workers.ForEach(worker => worker.MoveTo(battle.Hex));
        // No skill is unlocked, so Start already stands at Preparation and the ability is called
        // directly. The amount 0 marks it as used without changing the power that Fight relies on.
        battle.Start().Combat.RemovePowerFromEnemy(0);
        battle.Fight(2, 0);

        var record = battle.Match.actionLog.GetLogHistory().OfType<CombatLogInfo>().Single();
        // The ability used earlier must not pass for Camaraderie: the attacker still drops from 5
        // to 3, and the record shows the 2 lost.
        Assert.Equal((3, 2), (battle.Attacker.Popularity, record.LostPopularity));
    }

    [Fact]
    public void A_Seaworthy_loser_chooses_between_home_and_a_free_lake()
    {
        var battle = new Battle(Faction.Varuza, Faction.Rovuzu);
        Battle.Unlock(battle.Defender, 1);
        var lake = battle.Hex.GetNeighboursAll().Single(hex => hex.hexType == HexType.lake);
        // A lake the loser owns still counts as free; an Enemy on it, set further down, takes it
        // off the list. The list is worked out anew on each call, so clearing Enemy brings the
        // lake back.
        lake.Owner = battle.Defender;
        battle.Start().Fight(3, 0);
        var positions = battle.Combat.GetWithdrawPositions();
        Assert.Equal([battle.Defender.GetCapital()!, lake], positions);
        lake.Enemy = battle.Attacker;
        Assert.DoesNotContain(lake, battle.Combat.GetWithdrawPositions());
        lake.Enemy = null;
        Assert.Equal(CombatStage.EndingTheBattle, battle.Combat.stage);

        // The capital comes first in the list and the lake last, so positions[^1] withdraws to the
        // lake.
        Assert.True(battle.Combat.WithdrawToPosition(battle.Combat.GetUnitsToWithdraw(), positions[^1]));
        battle.Combat.SwitchToNextStage();

        Assert.Equal((positions[^1], CombatStage.CombatResovled), (battle.Defender.character.position!, battle.Combat.stage));
    }

    /// <summary>The skill, the side that has it, and whether it can be played before the fight.</summary>
    [Theory]
    [InlineData(Faction.Raruda, 1, true, true)]
    [InlineData(Faction.Raruda, 1, false, false)]
    [InlineData(Faction.Raruda, 2, false, true)]
    [InlineData(Faction.Raruda, 2, true, false)]
    [InlineData(Faction.Rovuzu, 2, true, true)]
    [InlineData(Faction.Varuza, 2, true, true)]
    [InlineData(Faction.Dovida, 2, false, true)]
    [InlineData(Faction.Vuveve, 2, true, false)]
    [InlineData(Faction.Dezevez, 2, true, false)]
    public void Abilities_before_the_fight_depend_on_side_and_place(Faction faction, int skill, bool attacks, bool usable)
    {
        // The other side is Dudaror with no skill unlocked here, so a stop at Diversion can only
        // come from the skill under test. Raruda shows the dependence on side: skill 1 works only
        // in attack, skill 2 only in defence.
        var battle = attacks ? new Battle(faction, Faction.Dudaror) : new Battle(Faction.Dudaror, faction);
        Battle.Unlock(attacks ? battle.Attacker : battle.Defender, skill);

        battle.Start();

        Assert.Equal(usable ? CombatStage.Diversion : CombatStage.Preparation, battle.Combat.stage);
    }

    [Fact]
    public void Company_takes_one_ability_away_and_a_mine_gives_another()
    {
        var battle = new Battle(Faction.Dovida, Faction.Vuveve);
        Battle.Unlock(battle.Attacker, 2);
        Battle.Unlock(battle.Defender, 2);
        battle.Start();
        Assert.Equal((true, false), Usable());

        // CanUseAbility looks at the hex at the moment of the call. A second attacking unit ends
        // the ability that the lone character had, and the mine gives the defender one that the
        // bare farm did not.
        Battle.AddMech(battle.Attacker, battle.Hex);
        battle.Defender.AddBuilding(BuildingType.Mine, battle.Hex);
        Assert.Equal((false, true), Usable());

        (bool, bool) Usable() => (battle.Combat.CanUseAbility(battle.Attacker, battle.Hex), battle.Combat.CanUseAbility(battle.Defender, battle.Hex));
    }

    [Fact]
    public void An_ability_can_be_declined_or_used_once()
    {
        var battle = new Battle(Faction.Rovuzu, Faction.Dovida);
        Battle.Unlock(battle.Attacker, 2);
        Battle.Unlock(battle.Defender, 2);
        battle.Defender.Power = 3;
        battle.Start();

        Assert.Same(battle.Attacker, battle.Combat.GetActualPlayer());
        // Spending 1 costs the attacker 1 and the enemy 2: the attacker goes from 4 to 3, the
        // defender from 3 to 1.
        battle.Combat.RemovePowerFromEnemy(1);
        Assert.Equal((3, 1), (battle.Attacker.Power, battle.Defender.Power));
        Assert.False(battle.Combat.CanUseAbility(battle.Attacker, battle.Hex));
        battle.Combat.SwitchToNextStage();
        Assert.Same(battle.Defender, battle.Combat.GetActualPlayer());
        // Moving on without using the ability declines it, so the power stays as the attacker left
        // it.
        battle.Combat.SwitchToNextStage();

        Assert.Equal((CombatStage.Preparation, 1), (battle.Combat.stage, battle.Defender.Power));
    }

    [Fact]
    public void Each_unit_that_fights_and_the_peoples_army_allow_a_card_but_never_more_than_the_hand_holds()
    {
        var battle = new Battle(Faction.Dudaror, Faction.Rovuzu);
        var player = battle.Attacker;
        Battle.AddMech(player, battle.Hex);
        Battle.AddMech(player, battle.Hex);
        Battle.Unlock(player, 2);
        battle.Start();

        Assert.Equal(3, battle.Combat.GetPlayerCombatUnitsCount(player));
        // The character and two mechs make 3. The worker counts as a fourth unit only because of
        // the unlocked skill, and the hand then sets the limit for the cards.
        player.matPlayer.workers[0].MoveTo(battle.Hex);
        Assert.Equal(4, battle.Combat.GetPlayerCombatUnitsCount(player));
        Assert.Equal(player.combatCards.Count, battle.Combat.GetPossibleAmountOfCombatCardsToUse(player));
    }

    [Fact]
    public void The_first_commitment_of_a_side_counts()
    {
        var battle = new Battle(Faction.Varuza, Faction.Rovuzu).Start();

        // Both calls come without a stage change between them. The second is ignored, so 2 is
        // neither replaced by 5 nor raised to 7, and only the defender still has a step to make.
        battle.Combat.AddPlayerPowerInBattle(battle.Attacker, new PowerSelected([], 2, 0));
        battle.Combat.AddPlayerPowerInBattle(battle.Attacker, new PowerSelected([], 5, 0));

        Assert.Equal(2, battle.Combat.GetUsedPowers()[battle.Attacker].Total);
        Assert.Equal(2, battle.Attacker.CombatPowerSpent);
        Assert.Equal((false, true), (battle.Combat.CanPerformStep(battle.Attacker), battle.Combat.CanPerformStep(battle.Defender)));
    }

    [Fact]
    public void After_a_battle_the_next_pending_one_can_be_chosen()
    {
        var battle = new Battle(Faction.Varuza, Faction.Rovuzu);
        var second = battle.Match.gameBoard.hexMap[1, 1];
        // Without a unit of the defender the second battlefield would have nobody to fight.
        Battle.AddMech(battle.Defender, second);
        battle.Start();
        battle.AddTo(second);

        // The loser committed nothing and has no choice to make, so the battle closes at once and
        // the attacker is asked for the next battlefield.
        battle.Fight(1, 0);

        Assert.Equal((CombatStage.SelectingBattlefield, battle.Attacker), (battle.Combat.stage, battle.Combat.GetActualPlayer()));
        Assert.Equal([second], battle.Combat.GetBattlefields());
    }

    [Fact]
    public void Each_battle_of_a_turn_has_its_own_abilities_star_and_card_for_the_loser()
    {
        var battle = new Battle(Faction.Rovuzu, Faction.Varuza);
        var (combat, attacker, defender) = (battle.Combat, battle.Attacker, battle.Defender);
        // The defender steals combatCards[0] in each of the two battles, so the attacker needs a
        // second card. It is added before the counts are noted.
        attacker.AddCombatCard(new CombatCard(2));
        var (power, cards) = (attacker.Power, defender.combatCards.Count);
        Battle.Unlock(attacker, 2);
        Battle.Unlock(defender, 2);
        var second = battle.Match.gameBoard.hexMap[1, 1];
        Battle.AddMech(attacker, second);
        Battle.AddMech(defender, second);
        // Start would add and select only its own hex, so both battlefields are registered by hand
        // before the first stage change.
        battle.AddTo(battle.Hex);
        battle.AddTo(second);
        combat.SwitchToNextStage();

        foreach (var hex in new[] { battle.Hex, second })
        {
            Assert.True(combat.SelectBattlefield(hex));
            combat.SwitchToNextStage();
            combat.RemovePowerFromEnemy(1);
            combat.SwitchToNextStage();
            // The defender already used this ability in the first battle; it must be usable again
            // in the second.
            Assert.True(combat.CanUseAbility(defender, hex));
            combat.StealCombatCardFromEnemy(attacker.combatCards[0]);
            combat.SwitchToNextStage();
            battle.Fight(1, 1);
            Assert.True(combat.CanPlayerGetCombatCard(defender));
            combat.AddCombatCard(true);
            combat.SwitchToNextStage();
        }

        Assert.Equal((CombatStage.CombatResovled, 2), (combat.stage, attacker.GetNumberOfStars(StarType.Combat)));
        // Each battle costs the attacker 1 for the ability and 1 committed, 4 in all. The defender
        // gains a stolen card and a loser's card each time, also 4.
        Assert.Equal((power - 4, cards + 4), (attacker.Power, defender.combatCards.Count));
        var records = battle.Match.actionLog.GetLogHistory().OfType<CombatLogInfo>();
        Assert.Equal([(true, true), (true, true)], records.Select(record => (record.WinnerAbilityUsed, record.DefeatedAbilityUsed)));
    }

    [Fact]
    public void The_sixth_star_takes_the_attackers_other_units_back_with_what_they_carried()
    {
        var battle = new Battle(Faction.Varuza, Faction.Rovuzu);
        var attacker = battle.Attacker;
        var second = battle.Match.gameBoard.hexMap[1, 1];
        var home = battle.Match.gameBoard.hexMap[2, 2];
        var mech = Battle.AddMech(attacker, home);
        // The order matters: position and load are saved while the mech is at home with 2 wood.
        // Only then is the wood moved to the second hex and the mech sent after it, as if it had
        // carried and unloaded it there.
        mech.resources[ResourceType.wood] = 2;
        mech.SavePosition();
        mech.SaveResources();
        mech.resources[ResourceType.wood] = 0;
        second.resources[ResourceType.wood] = 2;
        mech.MoveTo(second);
        Battle.AddMech(battle.Defender, second);
        // Five stars are set, so the one for winning this battle is the sixth and ends the game
        // while the second battlefield is still waiting.
        foreach (var star in new[] { StarType.Upgrades, StarType.Mechs, StarType.Structures, StarType.Recruits, StarType.Workers })
            attacker.stars[star] = 1;
        battle.Start();
        battle.AddTo(second);

        battle.Fight(1, 0);

        Assert.True(battle.Match.GameFinished);
        // The wood goes back to the hex the mech came from and is taken off the second hex, so
        // none is doubled or lost.
        Assert.Equal((home, 2, 0), (mech.position!, home.resources[ResourceType.wood], second.resources[ResourceType.wood]));
        Assert.Equal((0, battle.Defender), (battle.Combat.GetBattlefields().Count, second.Owner));
    }

    [Fact]
    public void A_battlefield_without_anybody_to_fight_is_dropped()
    {
        var battle = new Battle(Faction.Varuza, Faction.Rovuzu);
        battle.Defender.character.MoveTo(battle.Defender.GetCapital()!);

        battle.Start();

        Assert.Equal((CombatStage.CombatResovled, false), (battle.Combat.stage, battle.Combat.IsPlayerInCombat()));
        // AddTo had entered the defender as owner; dropping the battle has to give the hex to the
        // attacker.
        Assert.Same(battle.Attacker, battle.Hex.Owner);
    }
}
