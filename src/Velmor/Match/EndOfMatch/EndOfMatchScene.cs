/*
 * Builds the end-of-match sequence and the score preview on one popup canvas and stores both in
 * the game controller.
 */
namespace Velmor;

/// <summary>The counting of points, the winner and the scores.</summary>
static class EndOfMatchScene
{
    public static void Build(Scene scene)
    {
        var hub = scene.First<GameController>()!;
        SceneObject canvas = Skin.Canvas("EndOfGame", CanvasOrder.Popup, scene.Find("Ui"));
        hub.endGameSequencePresenter = EndGameSequencePresenter.Make(canvas);
        // IsQuiet reads the same object, so both follow one switch.
        hub.cameraControler.tooltipBlockers.Add(hub.endGameSequencePresenter.quiet);
        hub.endGamePreviewStats = EndGameStatsPresenter.Make(canvas, "ScorePreview", isPreview: true);
    }
}
