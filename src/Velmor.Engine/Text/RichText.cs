using System.Globalization;

namespace Velmor.Engine;

/// <summary>Tags in texts.</summary>
public static class RichText
{
    /// <summary>Takes no room and belongs to no tag.</summary>
    const char Joiner = '\u2060';

    /// <summary>Keeps the tags of a text from people or servers from being read.</summary>
    public static string Plain(string text) => text.Contains('<') ? text.Replace("<", "<" + Joiner) : text;

    /// <summary>Reads a tag at the start of the text; its length is 0 if there is none.</summary>
    internal static Tag Read(ReadOnlySpan<char> text)
    {
        int end = text.IndexOf('>');
        if (end < 2) return default;
        ReadOnlySpan<char> inside = text[1..end];
        bool closes = inside[0] == '/';
        if (closes) inside = inside[1..];
        int split = inside.IndexOfAny('=', ' ');
        ReadOnlySpan<char> name = split < 0 ? inside : inside[..split], value = split < 0 ? [] : inside[split..];
        TagKind kind = KindOf(name);
        if (kind == TagKind.None || closes != value.IsEmpty && kind != TagKind.Bold || kind == TagKind.Sprite && closes) return default;
        return new(kind, closes, end + 1, value.ToString());
    }

    static TagKind KindOf(ReadOnlySpan<char> name) => name switch
    {
        "b" => TagKind.Bold,
        "color" => TagKind.Color,
        "size" => TagKind.Size,
        "font" => TagKind.Font,
        "align" => TagKind.Align,
        "cspace" => TagKind.Spacing,
        "voffset" => TagKind.Raise,
        "sprite" => TagKind.Sprite,
        _ => TagKind.None,
    };

    /// <summary>The value after the equals sign, without its quotes.</summary>
    internal static string Value(string attributes) => attributes.StartsWith('=') ? Unquoted(attributes.AsSpan(1)) : "";

    /// <summary>The value of an attribute such as name="Power".</summary>
    internal static string Attribute(string attributes, string name)
    {
        int at = attributes.IndexOf(name + "=", StringComparison.Ordinal);
        return at < 0 ? "" : Unquoted(attributes.AsSpan(at + name.Length + 1));
    }

    static string Unquoted(ReadOnlySpan<char> value)
    {
        value = value.TrimStart();
        if (value.IsEmpty) return "";
        if (value[0] is '"' or '\'')
        {
            int close = value[1..].IndexOf(value[0]);
            return (close < 0 ? value[1..] : value.Slice(1, close)).ToString();
        }
        int space = value.IndexOf(' ');
        return (space < 0 ? value : value[..space]).ToString();
    }

    /// <summary>"11", "70%" of the whole, or "0.1em" of the letter.</summary>
    internal static bool TryLength(string value, float whole, float em, out float length)
    {
        bool isShare = value.EndsWith('%'), isEm = value.EndsWith("em");
        ReadOnlySpan<char> number = value.AsSpan(0, value.Length - (isShare ? 1 : isEm ? 2 : 0));
        bool read = float.TryParse(number, NumberStyles.Float, CultureInfo.InvariantCulture, out length) && float.IsFinite(length);
        length *= isShare ? whole / 100 : isEm ? em : 1;
        return read;
    }

    internal static bool TryColor(string value, out Color color)
    {
        if (value.StartsWith('#')) return Color.TryHex(value, out color);
        // Red and green stand on dark wood, where the pure colours cannot be read.
        Color? named = value switch
        {
            "white" => Color.White,
            "black" => Color.Black,
            "red" => Color.Hex("#FF7A66"),
            "green" => Color.Hex("#8FC46A"),
            "blue" => Color.Blue,
            "yellow" => Color.Yellow,
            "orange" => Color.Hex("#FF8000"),
            "purple" => Color.Hex("#A020F0"),
            "grey" or "gray" => Color.Grey,
            _ => null,
        };
        color = named ?? Color.White;
        return named != null;
    }
}

enum TagKind { None, Bold, Color, Size, Font, Align, Spacing, Raise, Sprite }

/// <param name="Length">in characters, brackets included</param>
/// <param name="Attributes">everything after the name</param>
readonly record struct Tag(TagKind Kind, bool Closes, int Length, string Attributes);
