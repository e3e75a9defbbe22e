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
        Assert.Null(Scenes.FindObject("TurnInfo"));
        SceneObject table = app.Find("ScoreTable/Table");
        app.Run(0.6f);
        app.Click("ScoreTable/Table/Window/Foot/Answers/Board");
        app.Run(0.5f);
        Assert.False(table.ActiveSelf);
        app.Click("ScoreTable/Maximize");
        Assert.True(table.ActiveInHierarchy);
    }
}
