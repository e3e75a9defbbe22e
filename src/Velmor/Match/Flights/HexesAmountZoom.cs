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

    /// <summary>Measured with the limits of the flights, with a margin for the bars at the edges of the screen.</summary>
    public static HexesAmountZoom ForTheBoard => new()
    {
        zoomDependentOnHexAmountHeight = Table(0.2f, 0.23f, 0.35f, 0.52f, 0.68f, 0.82f, 0.92f, 1, 1),
        zoomDependentOnHexAmountWidth = Table(0.2f, 0.22f, 0.26f, 0.3f, 0.36f, 0.43f, 0.5f, 0.58f),
    };

    static List<ZoomForHexesAmount> Table(params float[] zooms) => [.. zooms.Select((zoom, span) => new ZoomForHexesAmount { amountOfHexes = span + 1, zoom = zoom })];
}
