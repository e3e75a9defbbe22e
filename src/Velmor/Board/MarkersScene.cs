namespace Velmor;

/// <summary>Marker pictures, and the darkness over the board.</summary>
static class MarkersScene
{
    public static void Build(Scene scene) => new SceneObject("FlatHexMarkers", ui: false).Add<FlatHexMarkers>();
}
