namespace Velmor.UI;

/// <summary>Measures of the player mat in units of its canvas. The rows are counted from the foot of a section.</summary>
/// <param name="High">with headings, while one chooses on it</param>
/// <param name="Low">without headings</param>
/// <param name="TopRow">its foot in the high form</param>
/// <param name="TopRowLow">its foot in the low form</param>
sealed record MatMeasures(float High, float Low, float RowHeight, float TopRow, float TopRowLow, float DownRow, float Field, float Gap)
{
    public const float Edge = 8;

    static readonly MatMeasures desktop = new(High: 106, Low: 79, RowHeight: 30, TopRow: 51, TopRowLow: 40, DownRow: 8, Field: 28, Gap: 6);
    static readonly MatMeasures phone = new(High: 100, Low: 85, RowHeight: 34, TopRow: 45, TopRowLow: 45, DownRow: 7, Field: 26, Gap: 5);

    public static MatMeasures Now => PlatformManager.IsMobile ? phone : desktop;

    /// <summary>The desktop's row of own faction, four sections and the corner for ending the turn; it keeps together on wide windows.</summary>
    public const float RowWidth = 960, SectionWidth = 153, FirstSection = 163;

    public static float LeftOf(int section) => FirstSection + section * (SectionWidth + desktop.Gap);
}
