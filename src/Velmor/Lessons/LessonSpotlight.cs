namespace Velmor.UI;

/// <summary>
/// Points at controls: a golden frame round each, an arrow over the first, and all else on the screen in the dark. It goes
/// where the controls go, whatever the window's size.
/// </summary>
public sealed partial class LessonSpotlight : Component
{
    /// <summary>Between a control and the line round it.</summary>
    const float Gap = 3;
    const float Darkness = 0.56f, DarknessOnDark = 0.3f;

    /// <summary>The arrow never hides behind it.</summary>
    internal LessonSheet Sheet = null!;

    readonly List<Image> frames = [];
    readonly List<Area> places = [];
    readonly List<SceneObject?> found = [];
    /// <summary>Which of them are round buttons.</summary>
    readonly List<bool> areRound = [];
    Func<SceneObject?>[] controls = [];
    double lookAgain;
    TutorialArrow arrow = null!;
    LessonArrow wantedArrow;

    public DarkSheet DarkenUI { get; private set; } = null!;

    /// <summary>Where the controls are shown now, measured from the lower left corner.</summary>
    public IReadOnlyList<Area> Places => places;

    /// <param name="darkens">all the rest of the screen is dark</param>
    public void Show(Func<SceneObject?>[] controls, bool darkens, LessonArrow wantedArrow = LessonArrow.Above)
    {
        this.wantedArrow = wantedArrow;
        (this.controls, DarkenUI.IsWanted, lookAgain) = (controls, darkens, 0);
        Follow();
    }

    public void Hide()
    {
        (controls, DarkenUI.IsWanted, lookAgain) = ([], false, 0);
        Follow();
    }

    /// <summary>The rectangle in which something is seen, in units of this canvas. None when it is hidden.</summary>
    public Area? PlaceOf(SceneObject? target)
    {
        if (target.Alive() is not { ActiveInHierarchy: true } shown) return null;
        Span<Vector3> corners = stackalloc Vector3[4];
        shown.Rect.GetWorldCorners(corners);
        bool inWorld = Canvas.Of(shown.Transform) is { Mode: CanvasMode.World };
        Vector3 least = new(float.MaxValue), most = new(float.MinValue);
        foreach (Vector3 corner in corners)
        {
            Vector3 pixel = inWorld ? Camera.Main!.WorldToScreen(corner) : corner;
            (least, most) = (Vector3.Min(least, pixel), Vector3.Max(most, pixel));
        }
        float unit = Canvas.Of(Transform)!.Root.ScaleFactor;
        return Area.Between(least.X / unit, least.Y / unit, most.X / unit, most.Y / unit);
    }

    protected override void OnLateFrame() => Follow();

    void Follow()
    {
        LookForControls();
        places.Clear();
        areRound.Clear();
        foreach (SceneObject? control in found)
        {
            if (PlaceOf(control) is not { Width: > 0 } place) continue;
            places.Add(Widen(place, Gap));
            areRound.Add(Skin.IsRound(control!));
        }
        if (DarkenUI.IsWanted)   // while it fades away the holes stay
        {
            // The board may be dark already, because the running step darkens it.
            DarkenUI.Darkness = MapDarkness.Instance is { pools.IsActive: true } ? DarknessOnDark : Darkness;
            DarkenUI.Holes.Clear();
            for (int i = 0; i < places.Count; i++) Lighten(places[i], areRound[i]);
        }
        for (int i = 0; i < Math.Max(frames.Count, places.Count); i++) ShowFrame(i);
        ShowArrow();
    }

    /// <summary>Round ones are lit by slices, so thin that their steps lie under the frame.</summary>
    void Lighten(Area place, bool isRound)
    {
        const int Slices = 16;
        if (!isRound)
        {
            DarkenUI.Holes.Add(place);
            return;
        }
        for (int i = 0; i < Slices; i++)
        {
            float height = (i + 0.5f) / Slices * 2 - 1, half = place.Width / 2 * MathF.Sqrt(1 - height * height);
            float foot = place.Y + place.Height * i / Slices, top = place.Y + place.Height * (i + 1) / Slices;
            DarkenUI.Holes.Add(Area.Between(place.Center.X - half, foot, place.Center.X + half, top));
        }
    }

    /// <summary>Controls come and go, but not in every frame.</summary>
    void LookForControls()
    {
        const double Pause = 0.1;
        if (Clock.RealTime < lookAgain) return;
        lookAgain = Clock.RealTime + Pause;
        found.Clear();
        foreach (Func<SceneObject?> control in controls) found.Add(control());
    }

    static Area Widen(Area area, float by) => new(area.X - by, area.Y - by, area.Width + 2 * by, area.Height + 2 * by);

    void ShowFrame(int index)
    {
        if (index == frames.Count) frames.Add(MakeFrame());
        frames[index].Object.SetActive(index < places.Count);
        if (index >= places.Count) return;
        Dress(frames[index], areRound[index]);
        // It breathes outwards, so that its line never covers the control.
        float margin = areRound[index] ? places[index].Width * RoundMargin : FrameMargin;
        Area place = Widen(places[index], margin + 2.5f * TutorialArrow.Swing);
        frames[index].Place(default, place.Size, place.Center);
    }

    /// <summary>Over the first control; under it where there is no room above. Not at all where it would lie on the next control.</summary>
    void ShowArrow()
    {
        bool isShown = places.Count > 0 && wantedArrow != LessonArrow.None;
        arrow.Object.SetActive(isShown);
        if (!isShown) return;
        Area first = places[0];
        bool fromBelow = wantedArrow == LessonArrow.Below || first.Top + TutorialArrow.Reach > Sheet.CeilingAt(first.Center.X) || IsTaken(first, first.Top);
        if (fromBelow && IsTaken(first, first.Y - TutorialArrow.Reach)) arrow.Object.SetActive(false);
        else arrow.PointAt(new(first.Center.X, fromBelow ? first.Y : first.Top), fromBelow);
    }

    bool IsTaken(Area control, float foot)
    {
        Area wanted = new(control.Center.X - TutorialArrow.Size / 2, foot, TutorialArrow.Size, TutorialArrow.Reach);
        foreach (Area place in places)
            if (place != control && place.Cut(wanted) is { Width: > 0, Height: > 6 }) return true;
        return false;
    }
}
