namespace Velmor.UI;

/// <summary>Where a panel is and how large. An axis between two edges has margins, any other a place and a size.</summary>
public sealed record PanelShape(MinimizingScreen.AnchorPreset Anchor, MinimizingScreen.PivotPreset Pivot)
{
    public float Duration { get; init; } = 1;
    public Vector3 Scale { get; init; } = Vector3.One;
    public float LeftMargin { get; init; }
    public float RightMargin { get; init; }
    public float TopMargin { get; init; }
    public float BottomMargin { get; init; }
    public float PositionX { get; init; }
    public float Width { get; init; }
    public float PositionY { get; init; }
    public float Height { get; init; }
}
