/*
 * Lets bots play matches against each other, mostly whole ones, and checks that these end, keep
 * the rules and can be repeated. PlayToEnd plays a match and examines its final state, while
 * PlayAndDescribe turns the outcome into text so that two runs can be compared. A seed and the
 * seats fix a match completely, which is what the comparisons and the fingerprint rest on. A
 * SeededMatch is used up by playing, so each run needs a new one.
 */
using Velmor.Bench;
using Velmor.GameLogic.Tests.Flow;

namespace Velmor.GameLogic.Tests.Ai;

/// <summary>Whole matches of bots alone.</summary>
public class BotMatchTests
{
    /// <summary>
    /// Serves as the number of seats and of shifts, and as the modulus that wraps the mats round.
    /// </summary>
    const int Pairs = 7;

    [Theory]
    [InlineData(2, true)]
    [InlineData(3, true)]
    [InlineData(4, true)]
    [InlineData(5, true)]
    [InlineData(6, true)]
    [InlineData(7, true)]
    [InlineData(2, false)]
    [InlineData(5, false)]
    public void Bots_of_all_levels_play_to_the_end(int seats, bool expansion)
    {
        for (var seed = 1; seed <= 4; seed++)
            PlayToEnd(new SeededMatch(seed, seats, null, expansion), $"seed {seed}");
    }

    /// <summary>Seven tables of seven, at which every faction gets every mat once.</summary>
    [Theory]
    [InlineData(AIDifficulty.Easy)]
    [InlineData(AIDifficulty.Medium)]
    [InlineData(AIDifficulty.Hard)]
    public void Every_faction_plays_with_every_mat(AIDifficulty level)
    {
        for (var shift = 0; shift < Pairs; shift++)
        {
            // Each shift moves the mats on by one seat: with shift 3, seat 5 gets mat 8 % 7 = 1.
            // Within a table no mat is dealt twice, and after seven shifts each faction has had
            // them all.
            var seats = Enumerable.Range(0, Pairs).Select(seat => ((Faction)seat, (PlayerMatType)((seat + shift) % Pairs), level));
            PlayToEnd(new SeededMatch(shift, true, [.. seats]), $"shift {shift}");
        }
    }

    [Fact]
    public void The_same_seed_gives_the_same_match()
    {
        // Both matches are built separately from the same arguments; playing one object twice
        // would prove nothing.
        var matches = Enumerable.Range(0, 2).Select(_ => new SeededMatch(5, 4, null, true)).Select(PlayAndDescribe).ToList();
        Assert.Equal(matches[0], matches[1]);
    }

    /// <summary>Whoever changes on purpose how bots play puts the new letters here; <c>bench -- bots</c> tells whether they play better.</summary>
    [Fact]
    public void Bots_decide_as_they_did()
    {
        var outcomes = Enumerable.Range(1, 60).Select(seed =>
        {
            // The seats run from 2 to 7 with the seed: seed 1 gives 3, seed 5 gives 7 and seed 6
            // gives 2. Sixty seeds cover each size ten times.
            var match = new SeededMatch(seed, 2 + seed % 6, null, true);
            match.Play();
            return new BotOutcome(seed, match.Match);
        });
        Assert.Equal("7F3BF6DFC9B3", BotFingerprint.Of(outcomes));
    }

    /// <summary>Each wanted to move workers to a building site although none of them could get there.</summary>
    [Theory]
    [InlineData(AIDifficulty.Easy)]
    [InlineData(null)]
    public void Two_bots_do_not_wait_for_each_other_for_ever(AIDifficulty? level) => PlayToEnd(new SeededMatch(7374, 2, level, true), "seed 7374");

    [Theory]
    [InlineData(AIDifficulty.Easy)]
    [InlineData(AIDifficulty.Medium)]
    [InlineData(AIDifficulty.Hard)]
    public void No_bot_chooses_a_section_twice_in_a_row_unless_its_faction_may(AIDifficulty level)
    {
        var match = new SeededMatch(11, 7, level, true).Match;
        for (var turn = 0; turn < 250 && !match.GameFinished; turn++)
        {
            var bot = match.PlayerCurrent!;
            // Read before the turn, since the check below needs the section of the turn before and
            // not the one chosen now.
            var before = bot.lastMatSection;
            bot.aiPlayer!.PlayTurn();
            Assert.True(bot.PlayerMatSectionSelected());
            // The question goes to the faction, so one that may repeat a section can answer no
            // even when both are the same.
            Assert.False(bot.matFaction.DidPlayerUsedMatLastTurn(before, bot.currentMatSection), $"{bot.matFaction.faction} in turn {turn}");
            match.CheckStars();
            match.NextTurn();
        }
    }

    /// <summary>A game on the server or in an undone turn is read again and again.</summary>
    [Fact]
    public void Bots_decide_the_same_in_a_match_that_was_read()
    {
        var untouched = PlayAndDescribe(new SeededMatch(3, 5, null, true));
        var match = new SeededMatch(3, 5, null, true).Match;
        // The limit on rounds keeps a match that finds no end from running for ever; it would then
        // show up as a difference in the description.
        while (!match.GameFinished && match.TurnCount < SeededMatch.MostRounds)
        {
            // Reload returns another match, so the current player must be fetched from it anew in
            // each turn. Anything a bot remembers that is not restored by reading could make it
            // decide differently from the untouched match.
            match = match.Reload();
            match.PlayerCurrent!.aiPlayer!.PlayTurn();
            match.CheckStars();
            match.NextTurn();
        }
        Assert.Equal(untouched, Describe(match));
    }

    static string PlayAndDescribe(SeededMatch match)
    {
        match.Play();
        return Describe(match.Match);
    }

    /// <summary>
    /// One line per player, then the turn count and the current player, so a failing comparison
    /// shows which of them differs.
    /// </summary>
    static string Describe(GameManager match)
        => string.Join('\n', match.players.Select(player => player.ToString()).Append($"{match.TurnCount} {match.PlayerCurrentId}"));

    static void PlayToEnd(SeededMatch match, string name)
    {
        Assert.True(match.Play(), $"{name}: no end after {match.Match.TurnCount} rounds");
        var results = match.Match.CalculateStats();
        Assert.Equal(match.Match.players.Count, results.Count);
        // A finished match has somebody with the sixth star, and nobody with more.
        Assert.Equal(6, results.Max(result => result.player!.GetNumberOfStars()));
        // The results must be led by the highest total; the order of the rest is not checked.
        Assert.Equal(results.Max(result => result.totalPoints), results[0].totalPoints);
        Assert.All(match.Match.players, player => Assert.All(player.Resources(true).Values, amount => Assert.True(amount >= 0)));
    }
}
