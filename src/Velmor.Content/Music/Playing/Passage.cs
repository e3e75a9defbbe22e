namespace Velmor.Content.Music.Playing;

/// <summary>One note as it will be played, with its place in units from the start of the piece.</summary>
readonly record struct Stroke(Voice Voice, double Pitch, double At, double Units, double Strength, int Take, double Late, bool IsTune);

/// <summary>A section as it is played once: who plays what, and how loud it all is.</summary>
/// <param name="Loudness">decibels above the piece's middle</param>
sealed record Passage(Section Section, int Start, double Loudness)
{
    const double TuneAbove = 1.5, MostChange = 2.2;

    public List<Stroke> Strokes { get; } = [];

    /// <summary>Lets the tune stand above the others, and the whole passage as loud as it was written.</summary>
    public (double Tune, double Others) Balance(double unitSeconds)
    {
        double tune = 1e-9, basses = 0, others = 1e-9;
        foreach (Stroke stroke in Strokes)
        {
            double energy = stroke.Voice.Energy(stroke.Pitch, stroke.Units * unitSeconds) * stroke.Strength * stroke.Strength;
            if (stroke.IsTune) tune += energy;
            else if (stroke.Voice.IsBass) basses += energy;
            else others += energy;
        }
        double quieter = tune < 1e-6 ? 1 : Math.Clamp(Math.Sqrt(tune / others) / TuneAbove, 1 / MostChange, 1.3);
        double whole = Math.Sqrt((tune + basses + others * quieter * quieter) / (Section.Length * unitSeconds));
        double gain = Math.Pow(10, Loudness / 20) / whole;
        return (gain, gain * quieter);
    }
}
