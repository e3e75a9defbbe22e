/*
 * Checks rules for cards, objectives, encounters, factory offers and stars on a local match of
 * three factions. xUnit creates a new instance of the class for each test case, so the match in
 * the field starts fresh and a test may change it freely. The tests do not play whole turns: they
 * place a character or set a value, call the game manager directly, and then look at the counts,
 * events and log entries that result. Those that start from PlayerCurrent rely on Matches.Local
 * handing back a match whose first turn has already begun.
 */
using Velmor.GameLogic.Actions;
using Velmor.GameLogic.Tests.Rules;

namespace Velmor.GameLogic.Tests.Flow;

public class CardsInPlayTests
{
    readonly GameManager match = Matches.Local(Faction.Dezevez, Faction.Rovuzu, Faction.Vuveve);

    [Theory]
    [InlineData(false, 23, 28)]
    [InlineData(true, 27, 36)]
    public void The_decks_hold_every_card_once(bool promoCards, int objectives, int encounters)
    {
        // The flag is set before the decks are built. With it the objectives grow by 4 (23 to 27)
        // and the encounters by 8 (28 to 36), while the 42 combat and 4 factory cards stay the
        // same.
        match.promoCardsOn = promoCards;
        match.SetCardDecks(3);
        Assert.Equal((42, objectives, encounters, 4),
            (match.combatCards.CardsLeft(), match.objectiveCards.CardsLeft(), match.encounterCards.CardsLeft(), match.GetFactoryCards().Count));
        Assert.Equal(promoCards ? "encounter_card_29" : "", match.GetUnlockedPromoCards().Split(',')[0]);
    }

    [Fact]
    public void Used_combat_cards_come_back_when_the_deck_runs_short()
    {
        var left = match.CombatCardsLeft();
        Assert.Equal(42 - match.CombatCardsInPlayersHands(), left);
        // Two cards stay in the deck and the rest become used ones, so the next draw of three
        // cannot be met by the deck alone.
        foreach (var card in match.combatCards.GetCards(left - 2))
            match.AddUsedCombatCard(card);

        Assert.Equal(3, match.GetCombatCards(3).Count);
        // Two cards in the deck and left - 2 used ones make left in all. After three are drawn,
        // the remaining left - 3 lie in the deck and the used pile is empty, which shows that it
        // was moved back.
        Assert.Equal((left - 3, 0), (match.combatCards.CardsLeft(), match.usedCombatCards.CardsLeft()));
        // Asking for more than there is gives what is left instead of failing.
        Assert.Equal(left - 3, match.GetCombatCards(100).Count);
    }

    [Fact]
    public void A_gain_of_combat_cards_brings_and_tells_of_no_more_than_are_left()
    {
        var player = match.PlayerCurrent!;
        var before = player.combatCards.Count;
        match.combatCards.GetCards(match.CombatCardsLeft() - 1);
        var gain = new GainCombatCard(match, 2, 0, false, false, false);
        gain.SetPlayer(player);

        // The log entry is read before Execute, so its amount has to come from the one card left
        // and not from the two asked for.
        Assert.Equal(1, Assert.IsType<GainNonboardResourceLogInfo>(gain.GetLogInfo()).Amount);
        gain.Execute();
        Assert.Equal(before + 1, player.combatCards.Count);
    }

    [Fact]
    public void An_objective_waits_for_a_section_and_the_end_of_battles_and_encounters_unless_one_may_act_after_it()
    {
        var player = match.PlayerCurrent!;
        // The dealt cards go first, so that the two added below get the indexes 0 and 1 that the
        // event reports.
        player.objectiveCards.Clear();
        // One may act after the first, for a battle won, but not after the second, for twenty coins.
        player.AddObjectiveCard(new ObjectiveCard(match, 6));
        player.AddObjectiveCard(new ObjectiveCard(match, 12));
        (player.Power, player.Coins, player.wonBattle) = (7, 20, true);
        // An entry keeps its last value between checks, so turning from true to false requires the
        // event to be raised with false.
        bool[] canBeDone = [false, false];
        match.ObjectiveCardGetHighlighted += (index, focus) => canBeDone[index] = focus;

        AssertShown(true, false);
        match.ChooseSection(0);
        AssertShown(true, true);
        // Each obstacle is removed or followed by a stricter one: the battlefield is cleared
        // before the encounter is set up, so the second card is held back by one of them at a
        // time.
        match.combatManager.AddBattlefield(match.gameBoard.factory);
        AssertShown(true, false);
        match.combatManager.Clear();
        player.character.At(match.gameBoard.hexMap.Cast<GameHex>().First(hex => hex.hasEncounter));
        AssertShown(true, false);
        player.topActionInProgress = true;
        AssertShown(false, false);

        void AssertShown(params bool[] expected)
        {
            match.CheckObjectiveCards();
            Assert.Equal(expected, canBeDone);
        }
    }

    [Theory]
    [InlineData(Faction.Dezevez, ObjectiveCard.ObjectiveStatus.Disabled, 2)]
    [InlineData(Faction.Vuveve, ObjectiveCard.ObjectiveStatus.Open, 3)]
    public void Most_factions_get_stars_for_one_objective_and_two_battles_only(Faction faction, ObjectiveCard.ObjectiveStatus other, int battles)
    {
        var player = match.Turn(faction);
        match.OnObjectiveCompleted(1);
        Assert.Equal([other, ObjectiveCard.ObjectiveStatus.Completed], player.objectiveCards.Select(card => card.status));
        // Three battles are tried in both rows. The first row stops at two stars, the second gets
        // all three.
        for (var battle = 0; battle < 3; battle++)
            player.CheckCombatStar();
        Assert.Equal((1, 1, battles), (player.ObjectivesDone, player.GetNumberOfStars(StarType.Objective), player.GetNumberOfStars(StarType.Combat)));
    }

    [Fact]
    public void An_encounter_is_taken_once()
    {
        var hex = match.gameBoard.hexMap.Cast<GameHex>().First(hex => hex.hasEncounter);
        match.PlayerCurrent!.character.At(hex);
        Assert.True(match.CheckEncounter(true));
        match.OnEncounter();
        Assert.False(match.CheckEncounter(true));

        var closed = 0;
        match.EncounterClosed += () => closed++;
        // Arguments are evaluated from left to right, so the card is drawn before
        // LastEncounterCard is read.
        Assert.Same(match.GetEncounterCard(), match.LastEncounterCard);
        Assert.False(match.CanGameBeSaved());
        // Ending the turn with the card still open closes it: the event comes once and the hex
        // counts as taken.
        match.NextTurn();
        Assert.Equal((1, true, false), (closed, hex.encounterTaken, match.EncounterIsBeignResolved()));
    }

    [Fact]
    public void A_character_at_the_factory_takes_one_card()
    {
        var player = match.PlayerCurrent!;
        player.character.At(match.gameBoard.factory);
        Assert.True(match.CheckFactory(false));
        // The check with false leaves the offer as it was, so the first one with true still
        // succeeds. The second is refused because the cards are already shown.
        Assert.True(match.CheckFactory(true));
        Assert.False(match.CheckFactory(true));
        var card = match.GetFactoryCards()[1];
        match.AddFactoryCard(1);
        Assert.Same(card, player.matPlayer.GetPlayerMatSection(4));
        Assert.Equal((3, false, false), (match.GetFactoryCards().Count, match.FactoryCardsShown, match.CheckFactory(true)));
        Assert.Equal(LogInfoType.FactoryCardGain, match.actionLog.GetLogHistory()[^1].Type);
    }

    [Fact]
    public void Who_ends_the_turn_without_a_factory_card_leaves_the_offer_to_the_next_one()
    {
        match.PlayerCurrent!.character.At(match.gameBoard.factory);
        Assert.True(match.CheckFactory(true));
        match.NextTurn();
        match.PlayerCurrent!.character.At(match.gameBoard.factory);
        // Had the offer stayed marked as shown after the turn, this check would be refused like a
        // repeated one.
        Assert.True(match.CheckFactory(true));
    }

    [Fact]
    public void Power_and_popularity_stay_on_their_tracks_and_bring_one_star_each()
    {
        var player = match.PlayerCurrent!;
        player.Power = 20;
        // The 20 was already cut to 16 and brought the star, so reaching 16 again must not bring
        // another. Popularity adds the second of the two stars.
        player.Power = 16;
        player.Popularity = 18;
        Assert.Equal((16, 18, 2), (player.Power, player.Popularity, player.GetNumberOfStars()));
        player.Power = -3;
        Assert.Equal(0, player.Power);
    }

    [Fact]
    public void The_match_ends_when_the_step_that_brought_the_sixth_star_is_done()
    {
        var ends = 0;
        match.GameHasEnded += () => ends++;
        var player = match.PlayerCurrent!;
        for (var i = 0; i < 5; i++)
            player.GainStar(StarType.Combat);
        Assert.False(match.GameFinished);
        var input = true;
        match.InputWasEnabled += enable => input = enable;

        player.GainStar(StarType.Power);
        match.CheckStars();
        // This seventh star comes after the end, so the count must stay at 6 and the event must
        // not be raised again.
        player.GainStar(StarType.Workers);
        // Input starts as true in this test, so the false expected below can come from the event
        // alone, even though true is asked for here.
        match.OnInputEnabled(true);

        Assert.Equal((1, true, 6, false), (ends, match.EndGamePerformed, player.GetNumberOfStars(), input));
        Assert.InRange(match.GameLength, TimeSpan.Zero, TimeSpan.FromMinutes(1));
        Assert.Null(match.NextTurn());
    }
}
