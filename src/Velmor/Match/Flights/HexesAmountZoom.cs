namespace Velmor.UI;

public class ZoomForHexesAmount
{
    public int amountOfHexes;
    public float zoom;
}

/// <summary>How far away the camera has to be to show so many rows and columns.</summary>
public class HexesAmountZoom
{
    public List<ZoomForHexesAmount> zoomDependentOnHexAmountHeight = [], zoomDependentOnHexAmountWidth = [];
}
