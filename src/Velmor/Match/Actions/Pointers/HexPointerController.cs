namespace Velmor.UI;

/// <summary>Points at hexes that can be chosen but lie outside the visible part of the board, with arrows at its edges.</summary>
public sealed partial class HexPointerController : Component
{
    readonly List<SceneObject> arrows = [];
    List<GameHexPresenter> hexesWithResource = [];

    /// <summary>Hexes inside count as visible.</summary>
    public RectTransform PointerArea = null!;

    /// <param name="hexesWithResource">kept, not copied: <see cref="Clear"/> empties it</param>
    public void SetHexesWithResource(List<GameHexPresenter> hexesWithResource)
    {
        this.hexesWithResource = hexesWithResource;
        HideArrows(0);
        UpdateResourceFieldPointers();
    }

    public void Clear()
    {
        hexesWithResource.Clear();
        HideArrows(0);
    }

    protected override void OnCreated()
    {
        if (GameController.GameManager is not { IsCampaign: true }) return;
        if (PlatformManager.IsMobile) Object.SetActive(false);
        else Object.Fill(SideInLessons, 138, SideInLessons, 50);
    }

    protected override void OnLateFrame()
    {
        if (hexesWithResource.Count > 0) UpdateResourceFieldPointers();
    }

    void UpdateResourceFieldPointers()
    {
        if (Camera.Main is not { } camera) return;
        int shown = 0;
        foreach (GameHexPresenter hex in hexesWithResource)
        {
            Vector3 seen = camera.WorldToScreen(VectorUtils.Vector2To3D(hex.GetWorldPosition()));
            Vector2 pixel = new(seen.X, seen.Y);
            if (seen.Z < 0) pixel = -pixel;   // behind the camera everything is seen the other way round
            Vector2 point = PointerArea.ToLocal(pixel);
            if (IsInside(point, PointerArea.Area)) continue;
            if (shown == arrows.Count) arrows.Add(MakeArrow(Object));
            Point(arrows[shown++], point, PointerArea.Area);
        }
        HideArrows(shown);
    }

    static bool IsInside(Vector2 point, Area area) => point.X > area.X && point.X < area.Right && point.Y > area.Y && point.Y < area.Top;

    static void Point(SceneObject arrow, Vector2 point, Area area)
    {
        float left = area.X + ArrowSize, right = area.Right - ArrowSize, bottom = area.Y + ArrowSize, top = area.Top - ArrowSize;
        int across = point.X > right ? 1 : point.X < left ? -1 : 0, up = point.Y > top ? 1 : point.Y < bottom ? -1 : 0;
        arrow.Rect.AnchoredPosition = new(Math.Clamp(point.X, left, right), Math.Clamp(point.Y, bottom, top));
        arrow.Transform.LocalEulerAngles = new(0, 0, TurnTowards(across, up));
        arrow.SetActive(true);
    }

    /// <summary>The picture of the arrow points down. Between two edges it points into the corner.</summary>
    static float TurnTowards(int across, int up) => (across, up) switch
    {
        (0, 1) => 180,
        (_, 1) => across * 135,
        (_, -1) => across * 45,
        _ => across * 90,
    };

    void HideArrows(int from)
    {
        for (int i = from; i < arrows.Count; i++) arrows[i].SetActive(false);
    }
}
