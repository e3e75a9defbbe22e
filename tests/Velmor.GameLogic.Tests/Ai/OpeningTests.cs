/*
 * Plays the scripted openings of bots and checks that each step is really carried out, and that
 * the bot falls back on its own judgement when a step is impossible. Start sets up a match of two
 * players in which the tested one is on turn. PlayOpening then repeats this player's turns round
 * by round, compares the bot's recipe with the table and gathers deviations in a list, so that one
 * run reports the faults of all pairs of faction and mat.
 */
using Velmor.Bench;
using Velmor.GameLogic.Tests.Rules;

namespace Velmor.GameLogic.Tests.Ai;

/// <summary>The prescribed first turns of medium and hard bots.</summary>
public class OpeningTests
{
    /// <summary>
    /// The number of an objective that one worker and one recruit meet, but two workers and one
    /// recruit do not.
    /// </summary>
    const int BalancedWorkforce = 15;

    /// <summary>
    /// The counts guard against openings that are silently no longer found, since a pair without
    /// one is no fault.
    /// </summary>
    [Theory]
    [InlineData(AIDifficulty.Medium, 24)]
    [InlineData(AIDifficulty.Hard, 34)]
    public void Undisturbed_every_opening_is_played_step_by_step(AIDifficulty level, int openings)
    {
        var played = 0;
        var faults = new List<string>();
        foreach (var faction in Enum.GetValues<Faction>())
        {
            for (var mat = PlayerMatType.Industrial; mat <= PlayerMatType.Innovative; mat++)
            {
                if (PlayOpening(Start(faction, mat, level), faults))
                    played++;
            }
        }
        // The faults are checked before the count, because their texts tell more.
        Assert.Empty(faults);
        Assert.Equal(openings, played);
    }

    [Fact]
    public void A_hard_bot_plays_for_as_many_recruits_as_workers()
    {
        var player = Start(Faction.Vuveve, PlayerMatType.Mechanical, AIDifficulty.Hard);
        // The hand is replaced before the bot's first look, as the objective decides which opening
        // it picks.
        player.objectiveCards = [new ObjectiveCard(player.gameManager, BalancedWorkforce)];
        player.objectiveCards[0].SetPlayer(player);
        var faults = new List<string>();
        PlayOpening(player, faults);
        Assert.Empty(faults);
        Assert.Same(OpeningTables.VuveveMechForRecruits, player.aiPlayer!.kickstarterAdv.FindOpening(player.aiPlayer));
    }

    [Fact]
    public void A_contested_move_is_left_to_the_bot_but_a_new_mech_still_goes_to_its_place()
    {
        var player = Start(Faction.Raruda, PlayerMatType.Militant, AIDifficulty.Medium);
        var match = player.gameManager;
        // The turn is set directly to the scripted one, and the opponent's character then occupies
        // the hex it concerns.
        match.TurnCount = 3;
        match.players.Find(other => other != player)!.character.At(match.Hex(3, 1));
        Assert.NotEqual("Kickstart", player.aiPlayer!.Bot().description);
        Assert.Equal(match.Hex(3, 1), player.aiPlayer.strategicAnalysis.preferredDeployPosition);
    }

    /// <summary>The script wants the first worker of a hex on which only another player's worker stands.</summary>
    [Fact]
    public void A_move_without_its_units_is_replaced_and_never_moves_another_players_units()
    {
        var player = Start(Faction.Dezevez, PlayerMatType.Patriotic, AIDifficulty.Medium);
        var match = player.gameManager;
        match.TurnCount = 1;
        player.matPlayer.workers.Find(worker => worker.StandsOn(0, 4))!.At(match.Hex(1, 3));
        // The own worker is gone from the hex and a stranger's stands there, so a search that
        // ignores the owner would pick the wrong unit.
        var stranger = match.players.Find(other => other != player)!.matPlayer.workers[0].At(match.Hex(0, 4));

        var recipe = player.aiPlayer!.Bot();
        Assert.Equal("Kickstart", recipe.description);
        player.aiPlayer.PlayAction(recipe);
        // The stranger has not moved, and the bot's character has made a move instead.
        Assert.Equal((match.Hex(0, 4), match.Hex(1, 3)), (stranger.position, player.character.position));
    }

    /// <summary>
    /// The opponent gets a distant faction, to keep out of the way, and another mat, since the
    /// tested one is taken.
    /// </summary>
    static Player Start(Faction faction, PlayerMatType mat, AIDifficulty level)
    {
        var farAway = faction is Faction.Varuza or Faction.Dovida ? Faction.Rovuzu : Faction.Varuza;
        var otherMat = mat == PlayerMatType.Industrial ? PlayerMatType.Engineering : PlayerMatType.Industrial;
        return new SeededMatch(1, true, (faction, mat, level), (farAway, otherMat, AIDifficulty.Easy)).Match.Turn(faction);
    }

    /// <summary>Plays while the other player passes. False when the pair has no opening.</summary>
    static bool PlayOpening(Player player, List<string> faults)
    {
        var match = player.gameManager;
        var bot = player.aiPlayer!;
        // Hard bots have a table of their own.
        ScriptedOpenings openings = player.aiDifficulty == AIDifficulty.Hard ? bot.kickstarterAdv : bot.kickstarter;
        // The loop has no limit; it ends by the return in the first round that has no scripted
        // turn.
        for (var round = 0; ; round++)
        {
            // Setting the round and giving the turn straight back to the player makes the other
            // one pass.
            match.TurnCount = round;
            match.Turn(player.matFaction.faction);
            var recipe = bot.Bot();
            var opening = openings.FindOpening(bot);
            // After the last scripted turn one more recipe is asked for, to show that the bot then
            // decides for itself. Without an opening this happens in round 0.
            if (opening == null || round >= opening.Length)
            {
                Assert.NotEqual("Kickstart", recipe.description);
                return opening != null;
            }
            var turn = opening[round];
            var name = $"{player.matFaction.faction} {player.matPlayer.matType}, turn {round}";
            if (recipe.description != "Kickstart" || recipe.action != bot.AiTopActions[turn.Gain])
                faults.Add($"{name}: {recipe.description}");
            if (!bot.CanPlayTopAction(turn.Gain))
                faults.Add($"{name}: the section was played in the last turn");

            var moved = 0;
            // The handler is attached for this action only, and each round has its own counter.
            match.moveManager.UnitMoved += Count;
            bot.PlayAction(recipe);
            match.moveManager.UnitMoved -= Count;
            if (moved != turn.Steps.OfType<UnitStep>().Count())
                faults.Add($"{name}: {moved} moves");
            match.NextTurn();

            void Count(Unit unit) => moved++;
        }
    }
}
