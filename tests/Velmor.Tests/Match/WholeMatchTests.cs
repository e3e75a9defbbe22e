namespace Velmor.Tests.Match;

/// <summary>Matches that bots play through the scene, from the first turn to the count of the points.</summary>
public sealed class WholeMatchTests : IDisposable
{
    readonly TestApp app = new();

    public void Dispose() => app.Dispose();

    [Theory]
    [InlineData(2, 1)]
    [InlineData(5, 7)]
    [InlineData(7, 3)]
    public void Bots_play_to_the_end(int seats, int seed)
    {
        GameManager match = BotMatch.SetUp(seats, seed: seed);
        app.Load("main_mobile");
        app.RunUntil(() => GameController.Instance.endGameSequencePresenter.playedSequence, 3600);
        Assert.True(match.GameFinished);
        Assert.Equal(seats, GameController.Instance.endGameSequencePresenter.EndGameStats.Count);
    }
}
