/*
 * Starts missions and challenges and compares the opening position with fixed figures, so a change
 * in their data shows up here. Missions start through InitCampaign, challenges through
 * challengesLogicStarter.InitChallenge, both on a GameManager that the test makes for itself.
 * Several tests also save and reload the match, because what a start has set up must survive that
 * too.
 */
using Velmor.GameLogic.Tests.Flow;

namespace Velmor.GameLogic.Tests.Missions;

public class MissionTests
{
    // Mission, players, factory cards, encounters on the board, objectives left, then the person's workers, mechs and cards in hand.
    [Theory]
    [InlineData(0, 1, 2, 11, 27, 5, 3, 3)]
    [InlineData(1, 1, 2, 0, 27, 4, 1, 3)]
    [InlineData(2, 2, 3, 0, 0, 2, 1, 4)]
    [InlineData(3, 1, 2, 1, 0, 2, 0, 1)]
    [InlineData(4, 1, 0, 1, 0, 6, 0, 0)]
    [InlineData(5, 1, 0, 0, 0, 2, 0, 4)]
    [InlineData(6, 1, 0, 0, 0, 2, 1, 4)]
    [InlineData(7, 1, 0, 0, 0, 3, 0, 0)]
    [InlineData(8, 3, 0, 0, 0, 2, 0, 3)]
    [InlineData(9, 1, 0, 1, 0, 2, 0, 1)]
    [InlineData(10, 2, 0, 0, 0, 2, 0, 3)]
    public void A_mission_starts_from_its_position(int mission, int players, int factoryCards, int encounters, int objectives, int workers, int mechs, int hand)
    {
        var match = new GameManager();
        match.InitCampaign(mission, 0);

        var person = match.PlayerCurrent!;
        Assert.True(person.IsHuman);
        Assert.Equal(players, match.PlayerCount);
        Assert.Equal(factoryCards, match.GetFactoryCards().Count);
        Assert.Equal(encounters, match.gameBoard.hexMap.Cast<GameHex>().Count(hex => hex.hasEncounter));
        Assert.Equal(objectives, match.objectiveCards.CardsLeft());
        Assert.Equal((workers, mechs, hand), (person.matPlayer.workers.Count, person.matFaction.mechs.Count, person.combatCards.Count));
        // Finds what is written but not read back properly. A value that is never written would
        // not show up in this comparison.
        Assert.Equal(match.Write(), match.Reload().Write());
    }

    [Fact]
    public void The_last_mission_starts_with_both_players_one_star_from_the_end()
    {
        var match = new GameManager();
        match.InitCampaign(10, 0);
        var (person, bot) = (match.players[0], match.players[1]);

        // Stars, coins, popularity, power, cards in hand and victories. Both sides stand at five
        // stars, and the match must still count as unfinished.
        Assert.Equal((5, 9, 2, 2, 3, 2), Describe(person));
        Assert.Equal((5, 12, 18, 3, 5, 2), Describe(bot));
        Assert.Equal(3, person.matPlayer.buildings.Count);
        Assert.Equal([ObjectiveCard.ObjectiveStatus.Completed, ObjectiveCard.ObjectiveStatus.Disabled], person.objectiveCards.Select(card => card.status));
        Assert.False(match.GameFinished);

        static (int, int, int, int, int, int) Describe(Player player)
            => (player.GetNumberOfStars(), player.Coins, player.Popularity, player.Power, player.combatCards.Count, player.Victories);
    }

    [Fact]
    public void A_mission_that_does_not_exist_leaves_the_last_one_on_the_board()
    {
        // Mission 10 fills the board first. The call for 11 changes missionId but builds nothing,
        // so the two players counted below are those of mission 10.
        var match = new GameManager();
        match.InitCampaign(10, 0);
        match.InitCampaign(11, 0);
        Assert.Equal((11, 2), (match.missionId, match.PlayerCount));
    }

    [Theory]
    [InlineData(0, "Player 5, AIDudaror 4, AIVuveve 4")]
    [InlineData(1, "Player 0, AIVaruza 0, AIVuveve 0")]
    [InlineData(2, "AIDudaror 4, AIVuveve 4, Player 5")]
    [InlineData(3, "AIDudaror 4, AIVuveve 4, Player 5")]
    public void A_challenge_starts_with_its_players_in_order_and_their_stars(int challenge, string players)
    {
        // The match pretends to be in a campaign, so that the check below proves that
        // InitChallenge takes the flag away.
        var match = new GameManager { IsCampaign = true, missionId = 3 };
        match.challengesLogicStarter.InitChallenge(match, challenge, 0);

        Assert.Equal(players, string.Join(", ", match.players.Select(player => $"{player.Name} {player.GetNumberOfStars()}")));
        Assert.DoesNotContain(match.gameBoard.hexMap.Cast<GameHex>(), hex => hex.hasEncounter);
        Assert.All(match.players, player => Assert.Empty(player.objectiveCards));
        Assert.False(match.IsCampaign);
        // The perk goes in front of the abilities of the same player, and the list follows the
        // order of players. Loading must therefore give back the same perks and abilities at the
        // same places.
        var lent = match.players.SelectMany(player => player.matFaction.abilities.Prepend(player.matFaction.factionPerk)).ToList();
        Assert.Equal(lent, match.Reload().players.SelectMany(player => player.matFaction.abilities.Prepend(player.matFaction.factionPerk)));
    }

    /// <summary>There are no cards for encounters, and whoever stops on one could not end the turn.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_saved_challenge_goes_on_without_encounters_and_against_the_same_opponents(bool isOlderSave)
    {
        var game = new Game();
        game.CreateNewGameManager();
        game.GameManager!.challengesLogicStarter.InitChallenge(game.GameManager, 1, 0);
        var save = game.SaveToString();
        // Without these two attributes the loaded match does not know that it is a challenge. If
        // the format changed, Replace would find nothing, IsChallenge would stay true and the
        // check below would fail.
        if (isOlderSave)
            save = save.Replace(" Challenge=\"1\" ChallengeGoals=\"0\"", "");
        game.LoadFromString(save);

        var match = game.GameManager;
        Assert.Equal(!isOlderSave, match.IsChallenge);
        // The character is put on the hex directly, without a move. No encounter may wait there
        // even for the older save, whose match is not marked as a challenge.
        match.PlayerCurrent!.character.position = match.gameBoard.hexMap[3, 1];
        Assert.False(match.EncounterWaits);
        // Exactly one of the two must hold for a player: a person has no such opponent logic, and
        // a bot must get it back on loading.
        if (!isOlderSave)
            Assert.All(match.players, player => Assert.NotEqual(player.IsHuman, player.aiPlayer is AiPlayerTutorial03));
    }
}
