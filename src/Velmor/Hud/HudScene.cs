/*
 * Hangs the pieces of the HUD under one canvas and stores each in a field of the GameController,
 * through which other code reaches them. The controller must already be in the scene when Build
 * runs, since it is looked up first.
 */
namespace Velmor;

/// <summary>Everything round the board that tells how the match stands.</summary>
static class HudScene
{
    public static void Build(Scene scene)
    {
        var hub = scene.First<GameController>()!;
        SceneObject hud = Skin.Canvas("Hud", CanvasOrder.Hud, scene.Find("Ui"));
        hub.playerStats = Skin.Group(hud, "PlayerStats").Add<PlayerStatsPresenter>();
        hub.turnInfoPanel = Skin.Group(hud, "TurnInfo").Add<TurnInfoPanel>();
        hub.undoController = Skin.Group(hud, "Undo").Add<UndoController>();
        hub.menu = Skin.Group(hud, "Menu").Add<GameMenu>();
        hub.endGameSequencePresenter = Skin.Group(hud, "EndGame").Add<EndGameSequencePresenter>();
        hub.endGamePreviewStats = Skin.Group(hud, "ScorePreview").Add<EndGameStatsPresenter>();
        hub.cameraMovementEffects = Skin.Group(hud, "OpeningFlight").Add<CameraMovementEffects>();
        // The score preview is switched off here and appears only on request.
        hub.endGamePreviewStats.Object.SetActive(false);
    }
}
