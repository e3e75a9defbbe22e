/*
 * Walks a text once from front to back and fills the caller's list with a Letter for each
 * character that is not silent and each picture that is found. Opening tags push values on stacks
 * and closing tags pop them; the next letter takes the tops, or the style's values where a stack
 * is empty. Face, glyph and advance are settled here, but not the pen: PictureArea reads X and Y,
 * so letters must be placed before it is called. The stacks belong to the reader and are cleared
 * at the start of a Read, so one reader serves texts in turn, not two at once.
 */
using System.Globalization;
using System.Text;

namespace Velmor.Engine;

/// <summary>Turns a text with its tags into letters with their faces, sizes and colours.</summary>
sealed class TextReader
{
    // Size of a picture in the text, and how far it reaches below the baseline.
    const float PictureSize = 1.3f;

    /// <summary>The headline face's small letters are small capitals; of i it has one without a dot, and this one for Turkish.</summary>
    const int DottedSmallI = 0xE069;

    /// <summary>
    /// A null entry stands for the label's own colour; an unreadable colour tag outside all others
    /// pushes one.
    /// </summary>
    readonly Stack<Color?> colors = new();
    readonly Stack<float> sizes = new(), spacings = new(), raises = new();
    readonly Stack<string> fonts = new();
    readonly Stack<int> aligns = new();
    /// <summary>
    /// Counts open bold tags, so that closing an inner one leaves the outer one in force.
    /// </summary>
    int bold;

    public void Read(string text, in TextStyle style, List<Letter> letters)
    {
        letters.Clear();
        Forget();
        CultureInfo culture = style.UpperCase ? Texts.Culture : CultureInfo.InvariantCulture;
        for (int at = 0; at < text.Length;)
        {
            // An empty result means that this '<' begins no tag; it then becomes an ordinary
            // letter below.
            if (text[at] == '<' && style.Rich && RichText.Read(text.AsSpan(at)) is { Length: > 0 } tag)
            {
                Apply(tag, style, at, letters);
                at += tag.Length;
                continue;
            }
            // Half a surrogate pair becomes the replacement character and still uses up one char,
            // so the loop moves on.
            if (Rune.DecodeFromUtf16(text.AsSpan(at), out Rune rune, out int used) != System.Buffers.OperationStatus.Done) rune = Rune.ReplacementChar;
            if (style.UpperCase) rune = Rune.ToUpper(rune, culture);
            // Silent characters leave no letter, but the position passes over them, so the Index
            // of later letters still fits the text.
            if (!IsSilent(rune.Value)) letters.Add(LetterFor(rune.Value, at, style));
            at += used;
        }
    }

    /// <summary>Among them what joins and colours faces and hands.</summary>
    static bool IsSilent(int codePoint) => codePoint is '\r' or 0x200B or 0x200C or 0x200D or 0x2060 or 0xFEFF
        or (>= 0xFE00 and <= 0xFE0F) or (>= 0x1F3FB and <= 0x1F3FF);

    Letter LetterFor(int codePoint, int index, in TextStyle style)
    {
        string font = Top(fonts, style.Font);
        // Done after the font tag is looked up, so bold holds for whichever font is in force; the
        // test for "Headline" sees the name after this change.
        if (bold > 0) font = Fonts.BoldOf(font);
        Letter letter = Begin(index, style);
        letter.CodePoint = codePoint;
        bool isBreak = codePoint == '\n';
        // Only the search for the glyph gets the substitute: the letter has already kept its 'i'
        // as CodePoint.
        if (codePoint == 'i' && font == "Headline" && Texts.Language == "tr") codePoint = DottedSmallI;
        letter.Face = Fonts.FaceFor(font, isBreak || codePoint == '\t' ? ' ' : codePoint, out letter.Glyph, out float advance);
        // A tab is four spaces wide with the spacing added once: 0.25 at size 20 with spacing 1
        // gives 0.25 * 20 * 4 + 1 = 21. A break takes neither width nor spacing.
        letter.Advance = isBreak ? 0 : advance * letter.Size * (codePoint == '\t' ? 4 : 1) + Top(spacings, 0);
        return letter;
    }

    Letter Begin(int index, in TextStyle style) => new()
    {
        Index = index,
        Size = Top(sizes, style.Size),
        Color = Top(colors, null),
        Align = Top(aligns, (int)style.Align % 3),
        Raise = Top(raises, 0),
    };

    void Apply(Tag tag, in TextStyle style, int index, List<Letter> letters)
    {
        string value = RichText.Value(tag.Attributes);
        float size = Top(sizes, style.Size);
        // An opening tag with an unreadable value pushes the value already in force. Its closing
        // tag then pops that entry and not the one of a tag around it.
        switch (tag.Kind)
        {
            case TagKind.Bold: bold = Math.Max(0, bold + (tag.Closes ? -1 : 1)); break;
            case TagKind.Color: Change(colors, tag, RichText.TryColor(value, out Color color) ? color : Top(colors, null)); break;
            case TagKind.Size: Change(sizes, tag, RichText.TryLength(value, style.Size, size, out float length) && length >= 0 ? length : size); break;
            case TagKind.Spacing: Change(spacings, tag, RichText.TryLength(value, size, size, out float space) ? space : Top(spacings, 0)); break;
            case TagKind.Raise: Change(raises, tag, RichText.TryLength(value, size, size, out float raise) ? raise : Top(raises, 0)); break;
            case TagKind.Font: Change(fonts, tag, Fonts.Exists(value) ? value : Top(fonts, style.Font)); break;
            case TagKind.Align: Change(aligns, tag, AlignOf(value) is >= 0 and int align ? align : Top(aligns, (int)style.Align % 3)); break;
            case TagKind.Sprite: AddPicture(tag, style, index, letters); break;
        }
    }

    static int AlignOf(string value) => value switch { "left" => 0, "center" => 1, "right" => 2, _ => -1 };

    void AddPicture(Tag tag, in TextStyle style, int index, List<Letter> letters)
    {
        string value = RichText.Value(tag.Attributes), name = RichText.Attribute(tag.Attributes, "name");
        // One value alone is the picture's number or name; beside a name it is the sheet.
        Sprite? picture = name == "" ? TextSymbols.Find("", value) : TextSymbols.Find(value, name);
        if (picture == null) return;
        Letter letter = Begin(index, style);
        Vector2 size = picture.Size;
        letter.Picture = picture;
        letter.Color = Top(colors, null) is { A: < 1 } faded ? faded : null;   // colours fade pictures, but never tint them
        letter.Face = Fonts.FirstOf(Top(fonts, style.Font));
        // Width follows the picture's proportions: 40 by 20 at size 10 gives 10 * 1.3 * 2 = 26
        // before spacing. A picture without height counts as square.
        letter.Advance = letter.Size * PictureSize * (size.Y > 0 ? size.X / size.Y : 1) + Top(spacings, 0);
        letters.Add(letter);
    }

    /// <summary>The picture's place around the pen of its letter.</summary>
    public static Area PictureArea(in Letter letter)
    {
        // The letter must hold a picture.
        Vector2 size = letter.Picture!.Size;
        float height = letter.Size * PictureSize;
        return new(letter.X, letter.Y - height * 0.23f, height * (size.Y > 0 ? size.X / size.Y : 1), height);
    }

    /// <summary>
    /// A closing tag ignores the value, and does nothing when no tag of its sort is open.
    /// </summary>
    static void Change<T>(Stack<T> stack, Tag tag, T value)
    {
        if (!tag.Closes) stack.Push(value);
        else if (stack.Count > 0) stack.Pop();
    }

    static T Top<T>(Stack<T> stack, T otherwise) => stack.Count > 0 ? stack.Peek() : otherwise;

    void Forget()
    {
        colors.Clear();
        sizes.Clear();
        spacings.Clear();
        raises.Clear();
        fonts.Clear();
        aligns.Clear();
        bold = 0;
    }
}
