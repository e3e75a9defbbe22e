namespace Velmor.UI;

/// <summary>Darkens its rectangle but for some holes in it. It takes no pointer hits.</summary>
public sealed class DarkSheet : Graphic
{
    const float FadeSeconds = 0.25f;

    readonly List<Area> holes = [];
    readonly List<float> edges = [];

    public DarkSheet() => (TakesPointerHits, Color) = (false, Engine.Color.Hex("#0A0503") with { A = 0 });

    /// <summary>It comes and goes softly, as the darkness of the board does.</summary>
    public bool IsWanted { get; set; }
    public float Darkness { get; set; }

    /// <summary>Measured from the lower left corner.</summary>
    public List<Area> Holes => holes;

    protected override void OnLateFrame()
    {
        float wanted = IsWanted ? Darkness : 0, way = Darkness * Clock.UnscaledDeltaTime / FadeSeconds;
        Color = Color with { A = Color.A + Math.Clamp(wanted - Color.A, -way, way) };
    }

    /// <summary>Row by row, from one height at which a hole begins or ends to the next.</summary>
    public override void Draw(QuadList quads)
    {
        if (Color.A == 0) return;
        Area area = Rect.Area;
        edges.Clear();
        edges.Add(0);
        edges.Add(area.Height);
        foreach (Area hole in holes)
        {
            edges.Add(Math.Clamp(hole.Y, 0, area.Height));
            edges.Add(Math.Clamp(hole.Top, 0, area.Height));
        }
        edges.Sort();
        for (int i = 1; i < edges.Count; i++)
            if (edges[i] > edges[i - 1]) DrawRow(quads, area, edges[i - 1], edges[i]);
    }

    void DrawRow(QuadList quads, Area area, float foot, float top)
    {
        for (float from = 0; from < area.Width;)
        {
            // The next hole to the right; what lies over the start moves the start behind it.
            float to = area.Width, behind = from;
            foreach (Area hole in holes)
            {
                if (hole.Y > foot || hole.Top < top || hole.Right <= from) continue;
                if (hole.X <= from) behind = Math.Max(behind, hole.Right);
                else to = Math.Min(to, hole.X);
            }
            if (behind > from) from = behind;
            else
            {
                quads.Add(Area.Between(area.X + from, area.Y + foot, area.X + to, area.Y + top), Color);
                from = to;
            }
        }
    }
}
