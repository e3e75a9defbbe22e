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
    public void Bots_play_to_the_end(int seats, int seed, bool phone)
    {
        app = new(phone);
        GameManager match = BotMatch.SetUp(seats, seed: seed);
        app.Load("main_mobile");
        app.RunUntil(() => GameController.Instance.endGameSequencePresenter.playedSequence, 3600);
        Assert.True(match.GameFinished);
        Assert.Equal(seats, GameController.Instance.endGameSequencePresenter.EndGameStats.Count);
    }
}
