using Velmor.Analytics;

namespace Velmor.UI;

/// <summary>
/// The sheet of parchment on which a lesson speaks. It stands at the upper edge; where the lesson speaks of something there,
/// it moves above the mat.
/// </summary>
public sealed partial class LessonSheet : Component
{
    /// <summary>Whoever clicks twice has not read the next step yet.</summary>
    const float ShortestLook = 0.3f;
    const float SlideSeconds = 0.25f;

    Label heading = null!, line = null!, task = null!;
    Image teacher = null!;
    StepIDs shown;
    double shownSince;
    Action? next;

    /// <summary>The lesson's name and how far it has come.</summary>
    public Label MissionProgress { get; private set; } = null!;
    public Button NextButton { get; private set; } = null!;
    public bool IsAtFoot { get; private set; }

    /// <summary>The part of the window that it covers at the upper edge, in shares of its height.</summary>
    internal float CoveredTop => Object.ActiveInHierarchy && !IsAtFoot ? (Height + 2 * Edge) / Room.Y : 0;

    /// <summary>Where it stands unless it has to make room, measured from the lower left corner.</summary>
    internal Area UsualPlace => new((Room.X - Width) / 2, Room.Y - Edge - Height, Width, Height);

    Vector2 Room => ((RectTransform)Rect.Parent!).Size;

    public Faction Teacher
    {
        set => teacher.Sprite = Skin.PortraitOf(value, UnitType.Character);
    }

    /// <param name="next">for steps that only explain; the others wait for what they ask</param>
    public void Show(StepIDs step, Action? next)
    {
        bool slidesIn = !Object.ActiveSelf;
        (shown, this.next, shownSince) = (step, next, Clock.RealTime);
        NextButton.Object.SetActive(next != null);
        Speak();
        Object.SetActive(true);
        if (slidesIn) SlideIn();
    }

    public void Hide()
    {
        next = null;
        Object.SetActive(false);
    }

    /// <param name="atFoot">something at the upper edge must be seen</param>
    public void Stand(bool atFoot)
    {
        if (IsAtFoot == atFoot) return;
        IsAtFoot = atFoot;
        SlideIn();
    }

    void Speak()
    {
        LessonText text = LessonText.Of(shown);
        (heading.Text, line.Text, task.Text) = (text.Heading, text.Line, next == null ? text.Task : "");
    }

    void OnNextClicked()
    {
        if (Clock.RealTime - shownSince < ShortestLook) return;
        WorldSFXManager.PlaySound(SoundEnum.CommonBgGreenButton, AudioSourceType.Buttons);
        next?.Invoke();
    }

    protected override void OnCreated() => OptionsManager.OnLanguageChanged += Speak;
    protected override void OnDestroyed() => OptionsManager.OnLanguageChanged -= Speak;
}
