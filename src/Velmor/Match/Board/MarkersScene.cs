namespace Velmor;

/// <summary>Marker pictures, and the darkness over the board.</summary>
static class MarkersScene
{
    public static void Build(Scene scene)
    {
        var markers = new SceneObject("FlatHexMarkers", ui: false).Add<FlatHexMarkers>();
        markers.markers = [.. Enumerable.Range(0, (int)HexMarkers.MarkerType.Capital + 1).Select(type => BoardPictures.Get($"{(HexMarkers.MarkerType)type}"))];

        // Lies over the board and its far labels, but under everything that asks the player something.
        SceneObject canvas = Skin.Canvas("MapBlackout", CanvasOrder.Blackout, scene.Find("Ui"));
        var blackout = canvas.Add<MapBlackout>();
        var darkness = canvas.Add<MapDarkness>();
        darkness.pools = Skin.Group(canvas, "Darkness").Add<LightPools>();
        (darkness.pools.Color, darkness.pools.TakesPointerHits) = (new(0.04f, 0.02f, 0.012f), false);
        darkness.pools.Object.SetActive(false);
        scene.First<GameController>()!.gameBoardPresenter.mapBlackout = blackout;
    }
}
