namespace Velmor.Content.Music.Playing;

/// <summary>Some bars of music: their chords and the melody above them.</summary>
public sealed class Section(int barLength, double[][] chords, Note[] melody)
{
    public Section(int barLength, string chords, string melody) : this(barLength, Notation.Chords(chords), Notation.Melody(melody, barLength)) { }

    /// <summary>Chords without a tune: room to breathe.</summary>
    public Section(int barLength, string chords) : this(barLength, Notation.Chords(chords), []) { }

    public int BarLength => barLength;
    public double[][] Chords => chords;
    public Note[] Melody => melody;
    public int Length => chords.Length * barLength;

    /// <summary>The same in another key.</summary>
    public Section Up(int halfTones) =>
        new(barLength, [.. chords.Select(chord => chord.Select(tone => tone + halfTones).ToArray())],
            [.. melody.Select(note => note with { Pitch = note.Pitch + halfTones })]);

    /// <summary>The tune as a player varies it: long notes turn around themselves, shorter ones walk on through their chord.</summary>
    public Section Adorned()
    {
        HashSet<int> scale = [.. melody.Where(note => note.Pitch != null).Select(note => (int)note.Pitch! % 12)];
        var notes = new List<Note>();
        int at = 0;
        for (int i = 0; i < melody.Length; at += melody[i++].Length)
        {
            (double? pitch, int length) = melody[i];
            if (pitch is not { } from || length < 2 || i + 1 == melody.Length || melody[i + 1].Pitch is not { } to)
            {
                notes.Add(melody[i]);
                continue;
            }
            int way = to < from ? -1 : 1, bar = at / barLength;
            if (length >= 4) notes.AddRange([new(from, length - 2), new(Step(from, -way, tone => scale.Contains((int)tone % 12)), 1), new(from, 1)]);
            else notes.AddRange([new(from, length - 1), new(Step(from, way, tone => IsInChord(bar, tone)), 1)]);
        }
        return new(barLength, chords, [.. notes]);

        static double Step(double pitch, int way, Func<double, bool> fits)
        {
            do pitch += way;
            while (!fits(pitch));
            return pitch;
        }
    }

    /// <summary>Only the bones of the tune: each half of a bar keeps one note, if possible one of its chord.</summary>
    public Section Plain()
    {
        int half = (barLength + 1) / 2, at = 0, last = -1;
        var notes = new List<Note>();
        foreach (Note note in melody)
        {
            int bar = at / barLength, here = bar * 2 + (at % barLength < half ? 0 : 1);
            if (here != last) notes.Add(note);
            else
            {
                double? kept = notes[^1].Pitch;
                bool better = note.Pitch is { } pitch && IsInChord(bar, pitch) && !(kept is { } old && IsInChord(bar, old));
                notes[^1] = new(better ? note.Pitch : kept, notes[^1].Length + note.Length);
            }
            last = here;
            at += note.Length;
        }
        return new(barLength, chords, [.. notes]);
    }

    bool IsInChord(int bar, double pitch) => chords[bar].Any(tone => (pitch - tone) % 12 == 0);
}
