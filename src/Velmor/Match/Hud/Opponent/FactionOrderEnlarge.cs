/*
 * Follows the finger along the turn-order strip and reports which player it is over. Show copies
 * the emblems from PlayerOrder and places the lens; from then on Follow runs each frame, slides
 * and scales the emblems and calls Order.Preview. When the finger leaves the strip, Follow calls
 * Order.EndPreview, which leads through EnemyInfoPreview to switching this object off.
 */
namespace Velmor.UI;

/// <summary>
/// Phones: a lens over the finger that shows the emblems of the turn order large.
/// Sliding on to another emblem changes the player who is shown.
/// </summary>
public sealed class FactionOrderEnlarge : Component
{
    const int MostPlayers = 7;
    const float Width = 166, Height = 64, logosPositionOffset = 51, Small = 31, Large = 46, AboveFinger = 22, Edge = 8;

    SceneObject enlargeLogosParent = null!;
    Image[] factionEmblems = [];

    static PlayerOrder Order => GameController.Instance.playersFactions;

    public static FactionOrderEnlarge Make(SceneObject parent)
    {
        SceneObject lens = Skin.Panel(parent, "Lens").Place(default, new(Width, Height));
        var enlarge = lens.Add<FactionOrderEnlarge>();
        SceneObject view = Skin.Group(lens, "View").Fill(5, 5, 5, 5);
        view.Add<ClipRect>();
        Image glow = Skin.Picture(view, "Glow", "Shine").Place(new(0.5f), new(80));
        glow.Color = Palette.Brass with { A = 0.5f };
        enlarge.enlargeLogosParent = Skin.Group(view, "Emblems").Place(new(0.5f), new(10));
        // Emblem 0 sits at 0, emblem 1 at -51, emblem 2 at -102, so moving their parent by place *
        // 51 brings the emblem at that place to the middle.
        enlarge.factionEmblems = [.. Enumerable.Range(0, MostPlayers).Select(id =>
            Skin.Picture(enlarge.enlargeLogosParent, $"Emblem{id}").Place(new(0.5f), new(Small), new(-id * logosPositionOffset, 0)))];
        lens.Add<UiGroup>().TakesPointerHits = false;
        lens.SetActive(false);
        return enlarge;
    }

    public void Show()
    {
        // Follow can lead back here through Order.Preview and TurnOnEnemyPlayerInfo; an open lens
        // needs no second setup.
        if (Object.ActiveSelf) return;
        UpdateStatus();
        // Has to come before Follow: the check above must already see the lens as open, and an
        // EndPreview from within Follow must be able to close it for good.
        Object.SetActive(true);
        Follow();
    }

    /// <summary>As in the turn order: the acting player at the right end.</summary>
    void UpdateStatus()
    {
        int players = GameController.GameManager.players.Count;
        for (int id = 0; id < factionEmblems.Length; id++)
        {
            factionEmblems[id].Object.SetActive(id < players);
            if (id < players) factionEmblems[id].Sprite = Order.logos[id].Sprite;
        }
    }

    protected override void OnFrame() => Follow();

    void Follow()
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        Order.Rect.GetWorldCorners(corners);
        Vector2 finger = Input.Pointer, low = new(corners[0].X, corners[0].Y), high = new(corners[2].X, corners[2].Y);
        // The border counts as outside, so past this point the strip has a width above 0 to divide
        // by.
        if (finger.X <= low.X || finger.X >= high.X || finger.Y <= low.Y || finger.Y >= high.Y)
        {
            Order.EndPreview();
            return;
        }
        int players = GameController.GameManager.players.Count;
        // Counted from the right end, with whole numbers at the middle of each emblem. With 4
        // players and a strip 200 wide, a finger 75 from the right gives 75 / 200 * 4 - 0.5 = 1.
        float place = (high.X - finger.X) / (high.X - low.X) * players - 0.5f;
        enlargeLogosParent.Rect.AnchoredPosition = new(place * logosPositionOffset, 0);
        // Size falls with distance: 46 right under the finger, 38.5 half a place away, 31 from one
        // place on.
        for (int id = 0; id < players; id++) factionEmblems[id].Rect.SizeDelta = new(float.Lerp(Large, Small, Math.Min(1, Math.Abs(id - place))));

        // Pixels for one layout unit, as the corners are in pixels and the constants are not.
        float unit = (high.X - low.X) / Order.Rect.Width, half = (Width / 2 + Edge) * unit;
        // The height is measured from the strip's upper edge, so the lens moves sideways only, and
        // stops 8 units short of the display's sides.
        Transform.Position = new(Math.Clamp(finger.X, half, Display.Width - half), high.Y + (AboveFinger + Height / 2) * unit, 0);
        // Called each frame; PlayerOrder ignores the id that is already held. The clamp keeps the
        // index valid at both ends.
        Order.Preview(Math.Clamp((int)MathF.Round(place), 0, players - 1));
    }
}
