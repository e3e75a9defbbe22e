namespace Velmor.UI;

public class ZoomForHexesAmount
{
    public int amountOfHexes;
    public float zoom;
}

/// <summary>How far away the camera has to be to show so many rows and columns. An entry's place is the step from the first to the last.</summary>
public class HexesAmountZoom
{
    public List<ZoomForHexesAmount> zoomDependentOnHexAmountHeight = [], zoomDependentOnHexAmountWidth = [];

    /// <summary>Where a flight begins to look for the zoom that shows the hexes beside all panels. Near things are seen from one height.</summary>
    public static HexesAmountZoom ForTheBoard => new()
    {
        zoomDependentOnHexAmountHeight = Table(0.3f, 0.3f, 0.3f, 0.34f, 0.4f, 0.46f, 0.52f, 0.6f, 0.66f),
        zoomDependentOnHexAmountWidth = Table(0.3f, 0.3f, 0.3f, 0.3f, 0.3f, 0.34f, 0.4f, 0.46f),
    };

    static List<ZoomForHexesAmount> Table(params float[] zooms) =>
        [.. zooms.Select((zoom, span) => new ZoomForHexesAmount { amountOfHexes = span + 1, zoom = zoom })];
}
