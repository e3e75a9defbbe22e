namespace Velmor.Engine;

/// <summary>How a label wants its text set.</summary>
readonly record struct TextStyle(string Font, float Size, bool Rich, bool UpperCase, Alignment Align, bool Wrap);

/// <summary>A letter or picture of a text in its place.</summary>
struct Letter
{
    /// <summary>Where its characters begin in the label's text.</summary>
    public int Index;
    public int CodePoint;
    public Sprite? Picture;
    public FontFace? Face;
    public int Glyph;
    public float Size, Advance;
    /// <summary>The colour of a tag; otherwise the label's own.</summary>
    public Color? Color;
    /// <summary>0 left, 1 middle, 2 right.</summary>
    public int Align;
    /// <summary>The pen, measured from the upper left corner of the text's room.</summary>
    public float X, Y;
    public float Raise;
    /// <summary>The picture by which it was last drawn.</summary>
    public Glyph? Shown;

    public readonly bool IsBreak => CodePoint == '\n';
    public readonly bool IsSpace => CodePoint is ' ' or '\t' or 0x3000;
    public readonly bool IsSeen => Picture != null || !IsBreak && !IsSpace && Advance > 0;
}

/// <summary>One line: letters from <see cref="First"/> up to, but without, <see cref="End"/>.</summary>
record struct TextLine(int First, int End, float Width, float Top, float Baseline, float Bottom);
