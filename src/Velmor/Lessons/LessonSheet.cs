namespace Velmor.UI;

/// <summary>
/// The sheet of parchment on which a lesson speaks. It stands in the middle of the upper edge, and makes room where the lesson
/// speaks of something there.
/// </summary>
public sealed partial class LessonSheet : Component
{
    /// <summary>On a slow machine the second click comes a few frames later.</summary>
    const float ShortestLook = 0.3f;
    const int FewestFrames = 3;
    const float SlideSeconds = 0.25f;

    Label heading = null!, line = null!, task = null!;
    Image teacher = null!;
    string shown = "";
    double shownSince;
    long firstFrame;
    bool isNextInCorner;
    Action? next;

    /// <summary>The lesson's name and how far it has come.</summary>
    public Label MissionProgress { get; private set; } = null!;
    public Button NextButton { get; private set; } = null!;
    /// <summary>To the card before.</summary>
    public Button BackButton { get; private set; } = null!;
    public LessonSheetPlace Place { get; private set; }

    /// <summary>The parts of the window that it covers at the upper and the lower edge, in shares of its height.</summary>
    internal (float Top, float Foot) Covered => !Object.ActiveInHierarchy ? default : Place switch
    {
        < LessonSheetPlace.AboveMat => ((Height + 2 * Edge + RoomForArrow) / Room.Y, 0),
        >= LessonSheetPlace.Foot => (0, (Height + 3 * Edge) / Room.Y),
        _ => default,
    };

    /// <summary>How high an arrow may reach at this place without hiding behind the sheet.</summary>
    internal float CeilingAt(float x)
    {
        Area area = AreaAt(Place);
        bool isAtTop = Object.ActiveInHierarchy && Place < LessonSheetPlace.AboveMat;
        bool isAbove = isAtTop && x > area.X - TutorialArrow.Size / 2 && x < area.Right + TutorialArrow.Size / 2;
        return isAbove ? area.Y : Room.Y;
    }

    /// <summary>What it covers there, measured from the lower left corner.</summary>
    internal Area AreaAt(LessonSheetPlace place) => place switch
    {
        LessonSheetPlace.Middle => new((Room.X - Width) / 2, Room.Y - Edge - Height, Width, Height),
        LessonSheetPlace.Left => new(Math.Max(Edge, Room.X / 2 - FarthestNext), Room.Y - Edge - Height, Width, Height),
        LessonSheetPlace.FootLeft => new(Math.Max(Edge, Room.X / 2 - FarthestNext), 2 * Edge, Width, Height),
        LessonSheetPlace.AboveMat => new((Room.X - Width) / 2, AboveMat, Width, Height),
        _ => new(Math.Min((Room.X - Width) / 2, Room.X - Width - (isNextInCorner ? takenByNext : 0)), 2 * Edge, Width, Height),   // covers the slip as a whole
    };

    /// <summary>Whoever clicks twice has not read this step yet.</summary>
    internal bool IsNew => Clock.RealTime - shownSince < ShortestLook || Clock.FrameCount - firstFrame < FewestFrames;

    Vector2 Room => ((RectTransform)Rect.Parent!).Size;

    public Faction Teacher
    {
        set => teacher.Sprite = Portraits.FaceOf(value);
    }

    /// <param name="next">for steps that only explain; the others wait for what they ask</param>
    public void Show(string term, Action? next)
    {
        bool slidesIn = !Object.ActiveSelf;
        shown = term;
        this.next = next;
        shownSince = Clock.RealTime;
        firstFrame = Clock.FrameCount;
        NextButton.Object.SetActive(next != null);
        Speak();
        Object.SetActive(true);
        if (slidesIn) SlideIn();
    }

    public void Hide()
    {
        next = null;
        NextButton.Object.SetActive(false);
        Object.SetActive(false);
    }

    public void Stand(LessonSheetPlace place)
    {
        if (Place == place) return;
        Place = place;
        SlideIn();
    }

    /// <summary>Draws the eye to what is waited for.</summary>
    public void Remind()
    {
        RectTransform asked = next == null ? task.Rect : NextButton.Rect;
        Tweens.Complete(asked);
        Tweens.Sequence(asked).Append(asked.TweenScale(1.1f, 0.1f)).Append(asked.TweenScale(1, 0.25f)).Unscaled();
        WorldSFXManager.PlaySound(SoundEnum.PlayersBoardInactiveScreenClick, AudioSourceType.Buttons);
    }

    void Speak()
    {
        if (shown == "") return;
        LessonText text = LessonText.Of(shown);
        (heading.Text, line.Text, task.Text) = (text.Heading, text.Line, next == null ? text.Task : "");
    }

    void OnNextClicked()
    {
        if (IsNew) return;
        WorldSFXManager.PlaySound(SoundEnum.CommonBgGreenButton, AudioSourceType.Buttons);
        next?.Invoke();
    }

    /// <summary>The keys that go on elsewhere do so here, too.</summary>
    protected override void OnFrame()
    {
        if (Input.KeyDown(Key.Space) || Input.LineHasEnded) ScreenKeys.Press(NextButton);
    }

    protected override void OnCreated() => OptionsManager.OnLanguageChanged += Speak;
    protected override void OnDestroyed() => OptionsManager.OnLanguageChanged -= Speak;
}
