using System.Globalization;
using System.Text;

namespace Velmor.Engine;

/// <summary>One line per value: kind, key and value between tabs. The first and last lines tell a whole file from a damaged one.</summary>
static class PrefsFile
{
    const string First = "preferences 1", Last = "end";

    internal static OrderedDictionary<string, object> Read(string file)
    {
        if (!File.Exists(file)) return [];
        string reason = "are damaged";
        try
        {
            if (Parse(WholeFile.ReadText(file)) is { } values) return values;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            reason = $"cannot be read ({error.Message})";
        }
        Log.Error($"The preferences {reason}. The game starts with its defaults; the old file {KeepAside(file)}");
        return [];
    }

    /// <summary>The next change would replace it. Returns what became of it.</summary>
    static string KeepAside(string file)
    {
        string aside = $"{file}.damaged-{DateTime.UtcNow.ToString("yyyyMMdd-HHmmss", CultureInfo.InvariantCulture)}";
        try
        {
            File.Move(file, aside, overwrite: true);
            return $"is kept as {Path.GetFileName(aside)}";
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return $"could not be put aside: {error.Message}";
        }
    }

    internal static void Write(string file, OrderedDictionary<string, object> values)
    {
        var text = new StringBuilder(First).Append('\n');
        foreach ((string key, object value) in values)
        {
            (string kind, string written) = value switch
            {
                int number => ("int", number.ToString(CultureInfo.InvariantCulture)),
                float number => ("float", number.ToString("R", CultureInfo.InvariantCulture)),
                _ => ("text", Escape((string)value)),
            };
            text.Append(kind).Append('\t').Append(Escape(key)).Append('\t').Append(written).Append('\n');
        }
        text.Append(Last).Append('\n');
        SafeFile.MakePrivateFolder(Path.GetDirectoryName(file)!);   // tickets that open the player's account stand among them
        SafeFile.Write(file, Encoding.UTF8.GetBytes(text.ToString()));
    }

    static OrderedDictionary<string, object>? Parse(string text)
    {
        string[] lines = text.Split('\n');
        if (lines.Length < 3 || lines[0] != First || lines[^2] != Last || lines[^1] != "") return null;
        var values = new OrderedDictionary<string, object>();
        foreach (string line in lines[1..^2])
        {
            string[] parts = line.Split('\t');
            if (parts.Length != 3 || Unescape(parts[1]) is not { } key) return null;
            object? value = parts[0] switch
            {
                "int" => int.TryParse(parts[2], NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out int number) ? number : null,
                "float" => float.TryParse(parts[2], NumberStyles.Float, CultureInfo.InvariantCulture, out float number) ? number : null,
                "text" => Unescape(parts[2]),
                _ => null,
            };
            if (value == null) return null;
            values[key] = value;
        }
        return values;
    }

    /// <summary>Control characters would break the lines, and half a surrogate pair would not survive UTF-8.</summary>
    static string Escape(string text)
    {
        var escaped = new StringBuilder(text.Length);
        for (int i = 0; i < text.Length; i++)
        {
            char c = text[i];
            if (char.IsHighSurrogate(c) && i + 1 < text.Length && char.IsLowSurrogate(text[i + 1])) escaped.Append(c).Append(text[++i]);
            else if (c == '\\' || char.IsControl(c) || char.IsSurrogate(c)) escaped.Append('\\').Append(((int)c).ToString("x4", CultureInfo.InvariantCulture));
            else escaped.Append(c);
        }
        return escaped.ToString();
    }

    static string? Unescape(string text)
    {
        if (!text.Contains('\\')) return text;
        var plain = new StringBuilder(text.Length);
        for (int i = 0; i < text.Length; i++)
        {
            if (text[i] != '\\')
            {
                plain.Append(text[i]);
                continue;
            }
            if (i + 4 >= text.Length || !ushort.TryParse(text.AsSpan(i + 1, 4), NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out ushort unit))
                return null;
            plain.Append((char)unit);
            i += 4;
        }
        return plain.ToString();
    }
}
