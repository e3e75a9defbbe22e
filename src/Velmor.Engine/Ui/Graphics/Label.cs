namespace Velmor.Engine;

/// <summary>A text. Either a term, which follows the language, or what code has set.</summary>
public partial class Label : Graphic, ILayoutInput
{
    string text = "", term = "", font = Fonts.Default;
    string? termLanguage;
    Func<string>? words;
    float size = 12;
    bool rich = true, wrap = true, upperCase, shortens;
    Alignment align;
    (float Smallest, float Largest)? autoSize;

    public Label() => TakesPointerHits = false;

    /// <summary>Looked up in the language's texts until code sets <see cref="Text"/>.</summary>
    public string Term
    {
        get => term;
        set
        {
            term = value ?? "";
            (termLanguage, words) = (null, null);
            if (term == "") Change(ref text, "");
            else FollowLanguage();
        }
    }

    public string Text
    {
        get
        {
            FollowLanguage();
            return text;
        }
        set
        {
            (term, words) = ("", null);
            Change(ref text, value ?? "");
        }
    }

    /// <summary>For what is put together from several texts: worked out now, and again in each language that is chosen.</summary>
    public void Write(Func<string> words)
    {
        (term, termLanguage, this.words) = ("", null, words);
        FollowLanguage();
    }

    /// <summary>Tags are read.</summary>
    public bool Rich { get => rich; set => Change(ref rich, value); }

    /// <summary>"Body", "BodyBold", "Text", "TextBold" or "Headline"; an unknown name changes nothing.</summary>
    public string Font
    {
        get => font;
        set
        {
            if (Fonts.Exists(value)) Change(ref font, value);
        }
    }

    /// <summary>In units; reads back what <see cref="AutoSize"/> found.</summary>
    public float Size
    {
        get
        {
            if (autoSize != null) PlaceLetters();
            return autoSize != null ? foundSize : size;
        }
        set => Change(ref size, value);
    }

    public Alignment Align { get => align; set => Change(ref align, value); }
    public bool Wrap { get => wrap; set => Change(ref wrap, value); }
    /// <summary>The largest size between these two at which the text fits its rectangle.</summary>
    public (float Smallest, float Largest)? AutoSize { get => autoSize; set => Change(ref autoSize, value); }
    /// <summary>A single line without tags that has no room ends in dots. For names, which may be of any length.</summary>
    public bool Shortens { get => shortens; set => Change(ref shortens, value); }
    /// <summary>Changes letters, never tags.</summary>
    public bool UpperCase { get => upperCase; set => Change(ref upperCase, value); }
    /// <summary>Strength of the light behind the letters, from 0 to 1.</summary>
    public float Glow { get; set; }

    /// <summary>Raised when text, style or rectangle have changed, so that the letters will be placed anew.</summary>
    public event Action? LayoutDirty;

    void FollowLanguage()
    {
        if (term == "" && words == null || termLanguage == Texts.Language) return;
        termLanguage = Texts.Language;
        Change(ref text, words?.Invoke() ?? Texts.Get(term));
    }

    void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        Layout.Mark(Rect);
        Forget();
    }

    void Forget()
    {
        placed = false;
        preferredWidth = preferredHeight = -1;
        LayoutDirty?.Invoke();
    }

    protected internal override void OnRectChanged()
    {
        if (placed && Rect.Size != placedSize) Forget();
    }

    void ILayoutInput.CalculateLayoutInputHorizontal() { }
    void ILayoutInput.CalculateLayoutInputVertical() { }
    LayoutSize ILayoutInput.Wanted(int axis) => new(0, axis == 0 ? PreferredWidth : PreferredHeight);
}
