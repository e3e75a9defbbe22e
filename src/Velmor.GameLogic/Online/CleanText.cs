using System.Globalization;
using System.Text;

namespace Velmor.Multiplayer;

/// <summary>What people type, made fit for every record and label.</summary>
public static class CleanText
{
    /// <summary>One line without half letters and what cannot be seen: names that look the same have to be the same.</summary>
    /// <param name="longest">in UTF-16 units; no letter is cut in two</param>
    public static string Line(string typed, int longest)
    {
        var line = new StringBuilder();
        // Halves of letters arrive here as the replacement character.
        foreach (var letter in typed.EnumerateRunes())
        {
            if (letter == Rune.ReplacementChar || letter.Value is 0xFFFE or 0xFFFF || Rune.GetUnicodeCategory(letter) == UnicodeCategory.Format)
                continue;
            if (Rune.IsWhiteSpace(letter) || Rune.IsControl(letter))
            {
                if (Rune.IsWhiteSpace(letter) && line.Length > 0)
                    line.Append(' ');
                continue;
            }
            if (line.Length + letter.Utf16SequenceLength > longest)
                break;
            line.Append(letter.ToString());
        }
        return line.ToString(0, Math.Min(line.Length, longest)).TrimEnd();
    }
}
