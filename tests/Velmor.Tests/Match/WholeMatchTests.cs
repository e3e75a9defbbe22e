namespace Velmor.Tests.Match;

/// <summary>Matches that bots play through the scene, from the first turn to the count of the points.</summary>
public sealed class WholeMatchTests : IDisposable
{
    TestApp app = null!;

    public void Dispose() => app.Dispose();

    [Theory]
    [InlineData(2, 1, false)]
    [InlineData(5, 7, false)]
    [InlineData(7, 3, true)]
    public void Bots_play_to_the_end_and_the_board_shows_every_turn_as_it_is(int seats, int seed, bool phone)
    {
        app = new(phone);
        GameManager match = BotMatch.SetUp(seats, seed: seed);
        app.Load("main_mobile");
        var found = new List<string>();
        int compared = 0;

        // Raised when a turn is closed: its last step has been shown, and the next bot has not begun.
        void Compare()
        {
            if (found.Count > 0 || match.GameFinished || !ShowEnemyMoves.Instance.AllAnimationsFinished()) return;
            found.AddRange(BoardAgreement.Differences()
                .Select(difference => $"round {match.TurnCount + 1}, {match.PlayerCurrent!.matFaction.faction}: {difference}"));
            compared++;
        }
        ActionManager.BreakActionInput += Compare;
        try
        {
            PlayToTheEnd(match, () => found.Count > 0);
        }
        finally
        {
            ActionManager.BreakActionInput -= Compare;
        }
        Assert.Empty(found);
        Assert.True(compared >= match.TurnCount * seats, $"{compared} turns compared in {match.TurnCount} rounds");
        Assert.Equal(seats, GameController.Instance.endGameSequencePresenter.EndGameStats.Count);
    }

    /// <summary>Fails when no turn ends for a minute of the game's time.</summary>
    void PlayToTheEnd(GameManager match, Func<bool> stop)
    {
        (int, int) turn = default;
        for (float still = 0; !stop() && !GameController.Instance.endGameSequencePresenter.playedSequence; still += 0.05f)
        {
            app.Frame(0.05f);
            if (turn == (match.TurnCount, match.playerCurrentId))
                Assert.True(still < 60, $"Round {match.TurnCount + 1} stands still in the turn of {match.PlayerCurrent!.matFaction.faction}");
            else (turn, still) = ((match.TurnCount, match.playerCurrentId), 0);
        }
    }
}
