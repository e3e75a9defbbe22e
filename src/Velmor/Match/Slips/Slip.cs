namespace Velmor;

/// <summary>
/// The slip of paper that looks out from behind the mat and says what to do next.
/// Each input has one of its own under the canvas <c>Slips</c>; only the one shown last is seen.
/// </summary>
public sealed partial class Slip : Component
{
    static readonly Color warningInk = Color.Hex("#A8322A");

    Label heading = null!, line = null!;
    Label? note;
    SceneObject steps = null!, more = null!;
    LayoutElement textRoom = null!;
    /// <summary>Of the texts: what they would like, and what everything else leaves them.</summary>
    float wantedWidth, freeWidth = WidestText;
    Action? clicked;
    Func<(string Heading, string Line)>? words;
    bool isWarning;

    /// <summary>With its button it is always as wide, so that the button has one place whatever is said. Phones have it at the edge.</summary>
    internal bool KeepsPlaceOfButton { get; set; }

    /// <summary>At the left; hidden while steps are shown.</summary>
    public Image Sign { get; private set; } = null!;
    /// <summary>A row for plates and slots of the input. It takes room from the first time somebody asks for it.</summary>
    public SceneObject More
    {
        get
        {
            more.SetActive(true);
            return more;
        }
    }

    /// <summary>None while nobody has asked for it.</summary>
    internal SceneObject? MoreIfUsed => more.ActiveSelf ? more : null;

    /// <summary>Hidden until <see cref="Offer"/>.</summary>
    public Button Button { get; private set; } = null!;
    /// <summary>The button leads on; otherwise it ends the step early.</summary>
    internal bool OffersNextThing { get; private set; }
    /// <summary>Hidden until somebody shows it; phones only.</summary>
    public Button CloseButton { get; private set; } = null!;
    public bool IsShown => Object.ActiveInHierarchy;
    /// <summary>How high things stand on its edge. Whatever lies above it makes room for them.</summary>
    internal float HeightAbove { get; set; }

    internal string Heading => heading.Text;

    /// <summary>Both are texts that are already in the player's language.</summary>
    /// <param name="line">may be empty</param>
    /// <param name="warning">the line says what speaks against it</param>
    public void Say(string heading, string line, bool warning = false)
    {
        (words, isWarning) = (null, warning);
        this.heading.Text = heading;
        this.line.Text = line;
        this.line.Color = warning ? warningInk : Palette.Ink;
        this.line.Object.SetActive(line != "");
        wantedWidth = KeepsPlaceOfButton && Button.Object.ActiveSelf && !IsPhone
            ? WidestText
            : Math.Min(WidestText, MathF.Ceiling(Math.Max(this.heading.PreferredWidth, this.line.PreferredWidth)) + 1);
        textRoom.PreferredWidth = Math.Min(wantedWidth, freeWidth);
    }

    /// <summary>Says it again in each language that is chosen meanwhile.</summary>
    public void Say(Func<(string Heading, string Line)> words, bool warning = false)
    {
        (string heading, string line) = words();
        Say(heading, line, warning);
        this.words = words;
    }

    /// <summary>Tells more on a plate above the slip; an empty text takes that back.</summary>
    public void Explain(string text)
    {
        const float Gap = 5;
        if (note == null && text == "") return;
        note ??= MakeNote();
        note.Text = text;
        note.Object.Parent!.Rect.AnchoredPosition = new(0, Gap + HeightAbove);
        note.Object.Parent!.SetActive(text != "");
    }

    void SayAgain()
    {
        if (words is { } said) Say(said, isWarning);
    }

    /// <summary>Shows how far one has come in place of the sign. Without signs the steps leave.</summary>
    /// <param name="present">counted from 0; those before it are ticked off</param>
    public void SetSteps(int present, params string[] signs)
    {
        steps.DestroyChildren();
        steps.SetActive(signs.Length > 0);
        Sign.Object.SetActive(signs.Length == 0);
        for (int i = 0; i < signs.Length; i++) AddStep(steps, signs[i], i.CompareTo(present));
    }

    /// <summary>Shows the button.</summary>
    /// <param name="isRed">it is the one thing to do next</param>
    public void Offer(string term, Action clicked, bool isRed = true)
    {
        if (clicked != this.clicked) Button.Object.SetActive(false);   // the same words for another thing: a double click must not reach it
        (this.clicked, OffersNextThing) = (clicked, isRed);
        Dress(Button, isRed);
        Button.Label.Term = term;
        Button.Interactable = true;
        Button.Object.SetActive(true);
    }

    /// <summary>Takes the button back.</summary>
    public void OfferNothing()
    {
        clicked = null;
        Button.Object.SetActive(false);
    }

    void OnButtonClicked() => clicked?.Invoke();

    public void Show() => SlipStack.Of(this).Show(this);

    public void Hide()
    {
        if (Object.Parent != null) SlipStack.Of(this).Hide(this);
    }

    /// <summary>Where many things have to lie on it, the texts make room.</summary>
    protected override void OnRectChanged()
    {
        freeWidth = Math.Max(NarrowestText, textRoom.PreferredWidth + WidestSheet - Rect.Width);
        textRoom.PreferredWidth = Math.Min(wantedWidth, freeWidth);
    }

    protected override void OnDisabled() => OptionsManager.OnLanguageChanged -= SayAgain;

    protected override void OnEnabled()
    {
        OptionsManager.OnLanguageChanged += SayAgain;
        SayAgain();
        Tweens.Kill(Rect);
        Rect.AnchoredPosition = Rect.AnchoredPosition with { Y = -Rect.Height };
        Rect.TweenAnchoredY(-Tucked, 0.2f).Unscaled();
    }
}
