/*
 * Turns one log entry into a hint beside it and marks on the board. InterpretLog clears the
 * previous explanation, takes a LogReport for the entry, fills and places the hint, and passes
 * hexes, units, structure and path to BoardMarks, which also undoes them. One explanation is shown
 * at a time, and the remaining public methods reach the marks without touching the hint, except
 * Clear.
 */
namespace Velmor.UI;

/// <summary>Explains an entry of the log beside it and shows on the board what it tells of.</summary>
public sealed partial class ActionLogInterpreter : Component
{
    const float Beside = 4;

    static ActionLogInterpreter? instance;
    public static ActionLogInterpreter Instance => instance.Alive()!;
    /// <summary>
    /// Instance can be null in spite of its type, so this is the test to make before using it.
    /// </summary>
    public static bool IsSupported => Instance != null;

    SceneObject hint = null!;
    Label title = null!, body = null!;
    BoardMarks marks = null!;

    protected override void OnCreated() => instance = this;

    /// <param name="singleLog">the hint stands beside it</param>
    public void InterpretLog(LogInfo log, SceneObject singleLog)
    {
        HideInterpretation();
        LogReport report = LogReports.Of(log);
        title.Color = FactionLooks.OnWood(log.PlayerAssigned);
        title.Text = $"{RichTextHelper.GetSpriteTag($"{log.PlayerAssigned}Logo")} {LogTitles.Of(log)}";
        body.Text = report.Text;
        body.Object.SetActive(body.Text != "");
        hint.SetActive(true);
        // PlaceBeside measures the hint, whose height depends on the new text. Without the rebuild
        // it would work with the size of the previous one.
        Layout.RebuildNow(hint.Rect);
        PlaceBeside(singleLog.Rect);

        marks.ShowHexes(report.Hexes);
        marks.Outline(report.Units);
        // Must follow Outline, which begins by hiding all outlines, that of a structure included.
        if (report.Structure is { } place) marks.OutlineStructure(place);
        marks.ShowPath(report.Path);
    }

    public void HideInterpretation()
    {
        hint.SetActive(false);
        marks.HideAll();
    }

    public void Clear() => HideInterpretation();
    public void HideMarkers() => marks.HideHexes();
    public void ShowMarkers(ICollection<GameHex> hexes) => marks.ShowHexes(hexes);
    public void ShowOutlineOnUnits(List<Unit> units) => marks.Outline(units);
    public void HideOutlineOnUnits() => marks.HideOutlines();

    /// <summary>To the left of the list; on phones, where the list is at the left edge, to its right. Never beyond the window.</summary>
    void PlaceBeside(RectTransform entry)
    {
        // Corner 0 is the lower left and corner 2 the upper right. Rect, the component's own area,
        // serves as the window.
        Vector3[] corners = entry.GetWorldCorners(), own = hint.Rect.GetWorldCorners(), window = Rect.GetWorldCorners();
        float scale = (window[2].Y - window[0].Y) / Rect.Height, half = (own[2].Y - own[0].Y) / 2;
        // The scale turns layout units into world units. With scale 1, a window from 0 to 600 and
        // a hint 60 high, an entry at 10 puts the middle at 34, so 4 units stay free below.
        float middle = Math.Clamp((corners[0].Y + corners[2].Y) / 2, window[0].Y + half + Beside * scale, window[2].Y - half - Beside * scale);
        float width = own[2].X - own[0].X;
        float side = PlatformManager.IsMobile
            ? corners[2].X + (Beside + 6) * scale + width / 2
            : corners[0].X - (Beside + 6) * scale - width / 2;
        hint.Transform.Position = new(side, middle, 0);
    }
}
