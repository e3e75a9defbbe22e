using System.Runtime.InteropServices;
using System.Text;

namespace Velmor.Engine;

/// <summary>Breaks a text into lines and gives every letter its place.</summary>
sealed class TextLayout
{
    // A line that fits by a hair at one time must not break at another.
    const float Tolerance = 0.01f;

    static readonly TextReader reader = new();

    readonly List<Letter> letters = [];
    readonly List<TextLine> lines = [];

    public Span<Letter> Letters => CollectionsMarshal.AsSpan(letters);
    public IReadOnlyList<TextLine> Lines => lines;
    public float Width { get; private set; }
    public float Height { get; private set; }
    /// <summary>Some word was longer than a line.</summary>
    public bool HasBrokenWords { get; private set; }

    /// <param name="room">the width in which lines break and are aligned; without one they keep left</param>
    public void Set(string text, in TextStyle style, float room = float.PositiveInfinity)
    {
        reader.Read(text, style, letters);
        lines.Clear();
        (Width, Height, HasBrokenWords) = (0, 0, false);
        Span<Letter> all = Letters;
        float limit = style.Wrap ? room + Tolerance : float.PositiveInfinity;
        int at = 0;
        while (at < all.Length)
        {
            int next = EndOfLine(all, at, limit);
            AddLine(all, at, next, style, room);
            at = next;
        }
        // An empty text, and the place after a last line break, still have a line for the cursor.
        if (all.Length == 0 || all[^1].IsBreak) AddLine(all, all.Length, all.Length, style, room);
    }

    /// <summary>The first letter of the next line.</summary>
    int EndOfLine(Span<Letter> all, int first, float limit)
    {
        float width = 0;
        int chance = -1, poorChance = -1;
        for (int i = first; i < all.Length; i++)
        {
            if (all[i].IsBreak) return i + 1;
            width += all[i].Advance;
            // Spaces may hang over the edge.
            if (width > limit && !all[i].IsSpace && i > first)
            {
                if (Math.Max(chance, poorChance) > first) return chance > first ? chance : poorChance;
                HasBrokenWords = true;
                return i;
            }
            if (i + 1 == all.Length || !MayBreakBetween(all[i], all[i + 1])) continue;
            if (EndsLoneLetter(all, first, i)) poorChance = i + 1;
            else chance = i + 1;
        }
        return all.Length;
    }

    static bool MayBreakBetween(in Letter one, in Letter next)
    {
        if (next.IsSpace) return false;
        if (one.IsSpace || one.CodePoint is '-' or '/' or 0x2013 or 0x2014) return true;
        return (IsEastern(one) || IsEastern(next)) && !OpensOrCloses(one.CodePoint, next.CodePoint);
    }

    /// <summary>Words of one letter, such as "w" and "z" in Polish, stay with the word after them.</summary>
    static bool EndsLoneLetter(Span<Letter> all, int first, int space) =>
        space > first && all[space].IsSpace && !IsEastern(all[space - 1])
            && Rune.IsValid(all[space - 1].CodePoint) && Rune.IsLetter(new(all[space - 1].CodePoint))
        && (space - 1 == first || all[space - 2].IsSpace || all[space - 2].CodePoint is '(' or '"' or '„' or '«' or '“');

    // Japanese and Chinese have no spaces: lines break between any two letters.
    static bool IsEastern(in Letter letter) =>
        letter.CodePoint is (>= 0x3000 and <= 0x9FFF) or (>= 0xF900 and <= 0xFAFF) or (>= 0xFF00 and <= 0xFF60) or >= 0x20000;

    static bool OpensOrCloses(int one, int next) => "「『（［【〈《“".Contains((char)one) || "、。，．！？：；）］】〉》」』”・·…々ーぁぃぅぇぉっゃゅょァィゥェォッャュョ,.!?:;)".Contains((char)next);

    void AddLine(Span<Letter> all, int first, int end, in TextStyle style, float room)
    {
        float width = 0, seen = 0, ascent = 0, descent = 0;
        for (int i = first; i < end; i++)
        {
            ref Letter letter = ref all[i];
            letter.X = width;
            width += letter.Advance;
            if (!letter.IsSpace && !letter.IsBreak) seen = width;
            ascent = Math.Max(ascent, (letter.Face?.Ascent ?? 1) * letter.Size);
            descent = Math.Max(descent, (letter.Face?.Descent ?? 0.2f) * letter.Size);
        }
        if (first == end)
        {
            FontFace? face = Fonts.FirstOf(style.Font);
            (ascent, descent) = ((face?.Ascent ?? 1) * style.Size, (face?.Descent ?? 0.2f) * style.Size);
        }
        float top = Height, baseline = top + ascent;
        int align = first < end ? all[first].Align : (int)style.Align % 3;
        float start = float.IsFinite(room) ? (room - seen) * align / 2 : 0;
        for (int i = first; i < end; i++)
        {
            all[i].X += start;
            all[i].Y = -baseline + all[i].Raise;
        }
        Height = baseline + descent;
        Width = Math.Max(Width, seen);
        lines.Add(new(first, end, seen, top, baseline, Height));
    }
}
