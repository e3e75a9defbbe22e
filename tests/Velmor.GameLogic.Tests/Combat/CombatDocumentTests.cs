/*
 * Saves a match in the middle of a battle, loads it and checks that the battle goes on from the
 * same point. Battle brings the match to the wanted stage, Reload passes it through text, and the
 * assertions then work on the loaded CombatManager. Loading creates new players, cards and hexes,
 * so these have to be looked up again in the loaded match or compared by CardId.
 */
using Velmor.Utilities;

namespace Velmor.GameLogic.Tests.Combat;

public class CombatDocumentTests
{
    static GameManager Reload(GameManager match)
    {
        // Saving the loaded game must give the same text again, so a value lost or changed on
        // loading fails here, before a test looks at the battle.
        var text = GameSerializer.Serialize(match);
        var game = new Game();
        game.LoadFromString(text);
        Assert.Equal(text, game.SaveToString());
        return game.GameManager!;
    }

    [Fact]
    public void A_battle_saved_between_two_commitments_goes_on_after_loading()
    {
        var battle = new Battle(Faction.Dezevez, Faction.Rovuzu).Start();
        var cards = battle.Attacker.combatCards.Take(2).ToArray();
        battle.Commit(battle.Attacker, 1, cards);

        var match = Reload(battle.Match);

        var combat = match.combatManager;
        var attacker = match.PlayerCurrent!;
        Assert.Equal((attacker, CombatStage.Preparation), (combat.GetAttacker()!, combat.stage));
        var committed = combat.GetUsedPowers()[attacker].selectedCards!;
        Assert.Equal(cards.Select(card => card.CardId), committed.Select(card => card.CardId));
        // The committed cards must be two different cards that are still in the hand: they are
        // paid only when the defender has committed as well, which leaves one card below.
        Assert.Equal(2, committed.Distinct().Count(attacker.combatCards.Contains));
        Assert.Equal((attacker, combat.GetDefender()), (match.gameBoard.hexMap[2, 1].Enemy, match.gameBoard.hexMap[2, 1].Owner));
        combat.AddPlayerPowerInBattle(combat.GetDefender()!, new PowerSelected([], 0, 0));
        combat.SwitchToNextStage();
        Assert.Equal((CombatStage.DeterminatingTheWinner, 1), (combat.stage, attacker.combatCards.Count));
    }

    [Fact]
    public void What_both_sides_have_used_and_taken_is_not_offered_again()
    {
        var battle = new Battle(Faction.Varuza, Faction.Rovuzu);
        Battle.Unlock(battle.Attacker, 2);
        Battle.Unlock(battle.Defender, 1);
        Battle.Unlock(battle.Defender, 2);
        var combat = battle.Start().Combat;
        combat.StealCombatCardFromEnemy(battle.Defender.combatCards[0]);
        combat.SwitchToNextStage();
        combat.RemovePowerFromEnemy(1);
        combat.SwitchToNextStage();
        // The attacker starts with 5 power and the defender with 4. The ability costs the defender
        // 1 and the attacker 2, so both hold 3 and the attacker commits all of it.
        battle.Fight(3, 1);
        combat.AddCombatCard(true);

        combat = Reload(battle.Match).combatManager;

        Assert.False(combat.CanActualPlayerGetCombatCard());
        Assert.All([combat.attacker!, combat.defender!], side => Assert.False(combat.CanUseAbility(side, combat.selectedBattlefield!)));
    }

    [Fact]
    public void Cards_already_paid_come_back_as_cards_of_the_battle_only()
    {
        var battle = new Battle(Faction.Varuza, Faction.Rovuzu).Start();
        var card = battle.Defender.combatCards[0];
        battle.Commit(battle.Attacker, 5);
        battle.Commit(battle.Defender, 0, card);

        var match = Reload(battle.Match);

        var loser = match.combatManager.GetDefeated()!;
        Assert.Equal([card.CardId], match.combatManager.GetUsedPowers()[loser].selectedCards!.Select(paid => paid.CardId));
        // Both sides had committed before saving, so the card was already paid and must not return
        // to the hand.
        Assert.Empty(loser.combatCards);
    }

    [Fact]
    public void A_battle_whose_winner_was_already_counted_ends_without_a_second_star()
    {
        var battle = new Battle(Faction.Varuza, Faction.Rovuzu).Start();
        battle.Commit(battle.Attacker, 5);
        battle.Commit(battle.Defender, 1);
        battle.Combat.SwitchToNextStage();
        // Replace leaves the text as it is when nothing matches, so the attribute order and the
        // stage number must be exactly those of the saved battle.
        var text = GameSerializer.Serialize(battle.Match).Replace("CombatManager Stage=\"4\"", "CombatManager Star=\"\" Stage=\"4\"");
        var game = new Game();
        game.LoadFromString(text);
        var combat = game.GameManager!.combatManager;

        combat.AddCombatCard(false);
        combat.SwitchToNextStage();

        // The attacker won 5 to 1, yet Victories stays 0 because the Star attribute tells the
        // loaded battle that the win has been counted.
        Assert.Equal((CombatStage.CombatResovled, 0), (combat.stage, game.GameManager.PlayerCurrent!.Victories));
    }
}
