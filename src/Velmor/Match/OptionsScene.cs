namespace Velmor;

/// <summary>The options screen of the match, with the parts of the board whose look they change. Built last: the board must stand.</summary>
static class OptionsScene
{
    public static void Build(Scene scene)
    {
        var hub = scene.First<GameController>();
        SceneObject canvas = PlatformCanvasScaler.FitToPhone(Skin.Canvas("Options", CanvasOrder.PauseMenu));
        OptionsManager options = hub.optionsMenu = OptionsManager.Template.Make(canvas);
        options.mapContainer = hub.gameBoard2d;
        options.traditionalTracksParent = ScoreTracks.Build(hub.cameraControler);
        options.DragAndDropChosen.Bind(hub.SetDragAndDrop);
        options.FastForwardChosen.Bind(fast => ShowEnemyMoves.Instance.OnOptionChanged(fast));
        options.GainsChosen.Bind(() => hub.autoGainPanel.LoadPreferences());
        options.UndoModeChosen.Bind(() =>
        {
            hub.undoController.UpdateUndoType();
            hub.KeepTurnStart();   // the match may be left before the next one
        });
        options.TracksChosen.Bind(hub.cameraControler.RotateTracksToCamera);
        options.resourceTypeLayer = scene.Roots.Select(root => root.GetInChildren<ResourceTypeLayer>()).FirstOrDefault(layer => layer != null);
    }
}
