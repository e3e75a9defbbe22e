/*
 * Makes the component created last reachable through Instance and carries the zoom tables for
 * hexes and for bases.
 */
namespace Velmor.UI;

/// <summary>Flies the board camera from where it is to a point and a height.</summary>
public class AnimateCamera : Component
{
    static AnimateCamera? instance;
    /// <summary>
    /// The exclamation mark only quiets the compiler, so callers have to come after OnCreated.
    /// </summary>
    public static AnimateCamera Instance => instance.Alive()!;

    /// <summary>
    /// Both start with empty lists; HexesAmountZoom.ForTheBoard builds a filled one.
    /// </summary>
    public HexesAmountZoom hexesZooms = new(), basesZooms = new();
    public bool camAnim;

    protected override void OnCreated() => instance = this;

    public void AnimateCam(float camXto, float camYto, float camZto, CameraParams camParamsTo, float camAnimLength) { }
    public void StopAnimating() { }
    public void SetCamera(Vector3 position, float posXMin, float posXMax, float posYMin, float posYMax, float zoom,
        float stickMinZoom, float stickMaxZoom, float swivelMinZoom, float swivelMaxZoom, float focalSizeFar) { }
    public Vector3 CalculateCenterOfHexes(ICollection<Vector3> points) => default;
    public float CalculateZoomToShowGivenHexes(ICollection<GameHex> hexes) => 0;
}
