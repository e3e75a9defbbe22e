/*
 * Checks two parts of the display over the board: the score table, which can be put aside and
 * called back, and the stats bar, which follows the acting player when bots play among themselves.
 */
namespace Velmor.Tests.Match;

public sealed class HudTests : IDisposable
{
    readonly TestApp app = new();

    public void Dispose() => app.Dispose();

    [Fact]
    public void The_scores_can_be_put_aside_and_called_back()
    {
        app.Load("main_mobile");
        app.Frames(2);
        Assert.NotNull(Scenes.FindObject("TurnInfo"));
        GameController.Instance.endGameSequencePresenter.statsPresenter.ShowStats(GameController.GameManager.CalculateStats());
        app.Frame();
        // The turn information must give way while the scores are shown. FindObject returns null
        // for it here, though it was found before.
        Assert.Null(Scenes.FindObject("TurnInfo"));
        SceneObject table = app.Find("ScoreTable/Table");
        // Gives the table time to appear before its button is clicked. The wait after the click
        // likewise lets it go before its state is read.
        app.Run(0.6f);
        app.Click("ScoreTable/Table/Window/Foot/Answers/Board");
        app.Run(0.5f);
        Assert.False(table.ActiveSelf);
        app.Click("ScoreTable/Maximize");
        Assert.True(table.ActiveInHierarchy);
    }

    [Fact]
    public void Whoever_watches_bots_sees_what_the_acting_one_has()
    {
        BotMatch.SetUp(3, seed: 1);
        app.Load("main_mobile");
        for (int turn = 0; turn < 3; turn++)
        {
            Player acting = GameController.GameManager.PlayerCurrent!;
            // The acting player is taken before the wait, so each round of the loop ends just
            // after a change of turn, when a bar that lags behind would still show the previous
            // player.
            app.RunUntil(() => GameController.GameManager.PlayerCurrent != acting, longest: 60);
            PlayerStatsLine bar = GameController.Instance.playerStats.header;
            Assert.Equal(GameController.GameManager.PlayerCurrent, bar.player);
            // The coin figure is found by its sign and not by its place in the bar. First throws
            // if the bar has none.
            Assert.Equal(bar.player!.Coins, bar.numbers.First(number => number.Number.Sign == "Coin").Value);
        }
    }
}
