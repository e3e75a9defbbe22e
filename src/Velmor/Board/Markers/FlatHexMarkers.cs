/*
 * Keeps the pictures and fade curves of the flat board's markers behind one shared instance, which
 * is null until the first run. MarkersScene fills the pictures by the number of the marker type,
 * so None is entry 0 and Capital entry 20.
 */
namespace Velmor.BoardPresenter;

/// <summary>Chooses, tints and fades the marker pictures that lie on the hexes.</summary>
public class FlatHexMarkers : Component
{
    static FlatHexMarkers? instance;
    public static FlatHexMarkers Instance => instance.Alive()!;

    /// <summary>By marker type.</summary>
    public Sprite?[] markers = [];
    public Curve fadeInAnimationCurve = null!, fadeOutAnimationCurve = null!;

    protected override void OnFirstRun()
    {
        // A component that is no longer alive counts as none and is replaced; a second one beside
        // a living one does not take over.
        if (Instance == null) instance = this;
    }

    public static void SetMarkerType(SceneObject layerGroup, HexMarkers.MarkerType type) { }
    public static void ClearMarkerType(SceneObject layerGroup, HexMarkers.MarkerType type) { }
    public static void SetMarkerType(SceneObject layerGroup, HexMarkers.MarkerType type, HexMarkers.Layer layer) { }
    public static void ClearMarkerLayer(SceneObject layerGroup, HexMarkers.Layer layer) { }
    public void FadeInAnimation(SceneObject layerGroup, HexMarkers.MarkerType type, float animationTime) { }
    public void FadeOutAnimation(SceneObject layerGroup, HexMarkers.MarkerType type, float animationTime) { }
}
