namespace Velmor;

/// <summary>Marker pictures, and the darkness over the board.</summary>
static class MarkersScene
{
    public static void Build(Scene scene)
    {
        Bundle? pictures = AssetBundleManager.LoadAssetBundle("board");
        var markers = new SceneObject("FlatHexMarkers", ui: false).Add<FlatHexMarkers>();
        markers.markers = [.. Enumerable.Range(0, (int)HexMarkers.MarkerType.Capital + 1).Select(type => pictures?.Sprite($"{(HexMarkers.MarkerType)type}"))];
    }
}
