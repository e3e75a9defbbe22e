namespace Velmor;

/// <summary>Marker pictures, and the darkness over the board.</summary>
static class MarkersScene
{
    public static void Build(Scene scene)
    {
        var markers = new SceneObject("FlatHexMarkers", ui: false).Add<FlatHexMarkers>();
        markers.markers = [.. Enumerable.Range(0, (int)HexMarkers.MarkerType.Capital + 1).Select(type => BoardPictures.Get($"{(HexMarkers.MarkerType)type}"))];

        // Lies over the board and its far labels, but under everything that asks the player something.
        SceneObject darkness = Skin.Canvas("MapBlackout", CanvasOrder.Blackout, scene.Find("Ui"));
        var blackout = darkness.Add<MapBlackout>();
        blackout.blackout = Skin.Group(darkness, "Darkness").Add<Image>();
        (blackout.blackout.Color, blackout.blackout.TakesPointerHits) = (new(0.04f, 0.02f, 0.01f, 0.55f), false);
        blackout.blackout.Object.SetActive(false);
        scene.First<GameController>()!.gameBoardPresenter.mapBlackout = blackout;
    }
}
