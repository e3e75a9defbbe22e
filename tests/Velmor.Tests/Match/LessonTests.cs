namespace Velmor.Tests.Match;

public sealed class LessonTests
{
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    [InlineData(5)]
    [InlineData(6)]
    [InlineData(7)]
    [InlineData(8)]
    [InlineData(9)]
    [InlineData(10)]
    public void A_lesson_is_finished_by_clicking_what_is_highlighted(int mission)
    {
        using var app = new TestApp();
        TutorialMissionSelection.SetUp(mission);
        app.Load("main_mobile");
        var heard = new List<string>();
        for (int clicks = 0; !TutorialMissionSelection.isMissionCompleted(mission); clicks++)
        {
            LessonStep? step = Scenes.FindAll<LessonStage>().First().Step;
            string name = $"{step?.Id}";
            if (heard.Count == 0 || heard[^1] != name) heard.Add(name);
            if (clicks > 400) throw new TestFailure($"Stuck after {string.Join(" > ", heard)} | {LessonPlayer.NextClick()} | {string.Join(",", Engine.Ui.HitsAt(LessonPlayer.NextClick() ?? default).Select(h => h.Object.Name))} | {GameController.GameManager.moveManager.selectedUnit} {GameController.HexSelectionMode} can:{string.Join(",", GameController.GameManager.gameBoard.hexMap.OfType<GameHex>().Where(((MovePresenter)HumanInputHandler.Instance.movePresenter).IsMovePossible).Select(h => $"{h.posX}{h.posY}"))}");
            if (LessonPlayer.NextClick() is { } point) app.Click(point);
            app.Run(0.4f);
        }
    }
}
