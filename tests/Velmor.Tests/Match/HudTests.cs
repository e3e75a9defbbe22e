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
        app.Click("ScoreTable/Table/Window/Answers/Board");
        app.Frame();
        Assert.False(table.ActiveSelf);
        app.Click("ScoreTable/Maximize");
        Assert.True(table.ActiveInHierarchy);
    }
}
