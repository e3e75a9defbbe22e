using System.Globalization;

namespace Velmor.Content.Music.Playing;

/// <summary>A note of a written melody; no pitch is a rest.</summary>
public readonly record struct Note(double? Pitch, int Length);

/// <summary>
/// Melodies are written as letters with an octave where it changes and a length behind a colon: <c>d5:2 f#:1 a:3 | g:6</c>.
/// A dot is a rest. Chords are written one a bar: <c>Dm C G7 Bb</c>.
/// </summary>
public static class Notation
{
    static readonly Dictionary<char, int> Steps = new() { ['c'] = 0, ['d'] = 2, ['e'] = 4, ['f'] = 5, ['g'] = 7, ['a'] = 9, ['b'] = 11 };

    public static Note[] Melody(string text, int barLength)
    {
        var notes = new List<Note>();
        int octave = 5, bar = 0;
        foreach (string written in text.Split('|'))
        {
            int length = 0;
            foreach (string token in written.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            {
                string[] parts = token.Split(':');
                int units = parts.Length > 1 ? int.Parse(parts[1], CultureInfo.InvariantCulture) : 1;
                length += units;
                if (parts[0] == ".")
                {
                    notes.Add(new(null, units));
                    continue;
                }
                if (char.IsDigit(parts[0][^1])) octave = parts[0][^1] - '0';
                notes.Add(new(12 * (octave + 1) + Pitch(parts[0].TrimEnd('0', '1', '2', '3', '4', '5', '6', '7', '8', '9'), out _), units));
            }
            bar++;
            if (length != barLength) throw new InvalidDataException($"Bar {bar} of \"{text}\" has the length {length} instead of {barLength}.");
        }
        return [.. notes];
    }

    /// <summary>The notes of each chord, lowest first, with the root between C and B of the octave below the middle.</summary>
    public static double[][] Chords(string text) => [.. text.Split([' ', '|'], StringSplitOptions.RemoveEmptyEntries).Select(Chord)];

    static double[] Chord(string name)
    {
        int root = 48 + Pitch(char.ToLowerInvariant(name[0]) + name[1..], out string kind);
        int[] steps = kind switch
        {
            "" => [0, 4, 7],
            "m" => [0, 3, 7],
            "7" => [0, 4, 7, 10],
            "m7" => [0, 3, 7, 10],
            "maj7" => [0, 4, 7, 11],
            "sus" => [0, 5, 7],
            "5" => [0, 7, 12],
            "dim" => [0, 3, 6],
            _ => throw new InvalidDataException($"The chord {name} is unknown."),
        };
        return [.. steps.Select(step => (double)(root + step))];
    }

    static int Pitch(string name, out string rest)
    {
        int pitch = Steps[name[0]], used = 1;
        if (name.Length > 1 && name[1] is '#' or 'b' && name.Length > 1)
        {
            pitch += name[1] == '#' ? 1 : -1;
            used = 2;
        }
        rest = name[used..];
        return pitch;
    }
}
