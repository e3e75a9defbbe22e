using System.Globalization;
using System.Text;

namespace Velmor.Engine;

/// <summary>One line per value: kind, key and value between tabs. The first and last lines tell a whole file from a damaged one.</summary>
static class PrefsFile
{
    const string First = "preferences 1", Last = "end";

    /// <summary>What can be read of a damaged file is written anew, and the file is kept beside it.</summary>
    /// <returns>null when the file can neither be read nor be put aside</returns>
    internal static OrderedDictionary<string, object>? Read(string file)
    {
        if (!File.Exists(file)) return [];
        OrderedDictionary<string, object> values = [];
        string reason = "are damaged";
        try
        {
            if (Parse(WholeFile.ReadText(file), values)) return values;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            reason = $"cannot be read ({error.Message})";
        }
        string aside = $"{file}.damaged-{DateTime.UtcNow.ToString("yyyyMMdd-HHmmss", CultureInfo.InvariantCulture)}";
        try
        {
            File.Move(file, aside, overwrite: true);
            Log.Error($"The preferences {reason}: {values.Count} of them are kept; the old file lies beside them as {Path.GetFileName(aside)}");
            if (values.Count > 0) Write(file, values);
            return values;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error($"The preferences {reason}, and their file cannot be replaced: {error.Message}");
            return File.Exists(file) ? null : values;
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

    /// <summary>Takes what can be read.</summary>
    /// <returns>whether the text is whole</returns>
    static bool Parse(string text, OrderedDictionary<string, object> values)
    {
        string[] lines = text.Split('\n');
        bool isWhole = lines.Length >= 3 && lines[0] == First && lines[^2] == Last && lines[^1] == "";
        foreach (string line in isWhole ? lines[1..^2] : lines[..^1])   // the last one may have been cut off
            if (ParseLine(line) is var (key, value)) values[key] = value;
            else isWhole = false;
        return isWhole;
    }

    static (string Key, object Value)? ParseLine(string line)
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
        return value == null ? null : (key, value);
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
