namespace Velmor.Content.Music.Playing;

/// <summary>Some bars of music: their chords and the melody above them.</summary>
public sealed class Section(int barLength, string chords, string melody)
{
    public int BarLength => barLength;
    public double[][] Chords { get; } = Notation.Chords(chords);
    public Note[] Melody { get; } = Notation.Melody(melody, barLength);
    public int Length => Chords.Length * barLength;
}
