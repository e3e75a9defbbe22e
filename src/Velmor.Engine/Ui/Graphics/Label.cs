namespace Velmor.Engine;

/// <summary>A text. Either a term, which follows the language, or what code has set.</summary>
public partial class Label : Graphic, ILayoutInput
{
    string text = "", term = "";

    public Label() => TakesPointerHits = false;

    /// <summary>Looked up in the language's texts until code sets <see cref="Text"/>.</summary>
    public string Term
    {
        get => term;
        set
        {
            term = value;
            if (term != "") text = Texts.Get(term);
        }
    }

    public string Text
    {
        get => text;
        set
        {
            text = value ?? "";
            term = "";
        }
    }

    /// <summary>Tags are read.</summary>
    public bool Rich { get; set; } = true;
    /// <summary>"Body", "BodyBold", "Text", "TextBold" or "Headline"; an unknown name changes nothing.</summary>
    public string Font { get; set; } = "Body";
    /// <summary>In units; reads back what <see cref="AutoSize"/> found.</summary>
    public float Size { get; set; } = 12;
    public Alignment Align { get; set; }
    public bool Wrap { get; set; } = true;
    public (float Smallest, float Largest)? AutoSize { get; set; }
    public bool UpperCase { get; set; }
    /// <summary>Strength of the light behind the letters, from 0 to 1.</summary>
    public float Glow { get; set; }

    public float PreferredWidth => 0;
    public float PreferredHeight => 0;

    /// <summary>Raised when text or looks have changed, before the letters are placed anew.</summary>
    public event Action? LayoutDirty;

    /// <summary>Places the letters at once.</summary>
    public void LayoutNow() => LayoutDirty?.Invoke();

    void ILayoutInput.CalculateLayoutInputHorizontal() { }
    void ILayoutInput.CalculateLayoutInputVertical() { }
    LayoutSize ILayoutInput.Wanted(int axis) => new(0, axis == 0 ? PreferredWidth : PreferredHeight);

    public override void Draw(QuadList quads) { }
}
