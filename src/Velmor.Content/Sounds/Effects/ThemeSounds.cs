/*
 * Plays short signals from lists of (note, start, seconds) through Phrase, with Horns or Strings
 * as the instrument and drums or a bell laid over them. Room closes the signals, so their layers
 * share one echo. The ambient is built differently: it has to repeat without a seam, so its length
 * and its frequencies depend on each other.
 */
using Velmor.Content.Sounds.Synthesis;
using static Velmor.Content.Sounds.Synthesis.Instruments;
using static Velmor.Content.Sounds.Synthesis.Materials;

namespace Velmor.Content.Sounds.Effects;

/// <summary>Signals that open a round or a turn and close a match.</summary>
public static class ThemeSounds
{
    public static Sound RoundStart() => Drum(72, 0.5).Add(Horns((55, 0, 0.22), (62, 0.2, 0.6)), 0.05).Room(0.3, 0.6);
    /// <summary>Your turn. Drums only: this comes at any moment of any music and must not rub against it.</summary>
    [Level(0.8)] public static Sound RoundStart1() =>
        Drum(90, 0.3).Add(Wood(520, 0.07), 0, 0.5).Add(Drum(90, 0.25), 0.17, 0.7).Add(Drum(64, 0.7), 0.34, 1.3).Add(Wood(390, 0.12), 0.34, 0.7).Room(0.3, 0.6);

    public static Sound NewTurnVaruzaTheme() =>
        Horns((50, 0, 0.25), (53, 0.25, 0.25), (57, 0.5, 0.8)).Add(Drum(55, 0.6)).Add(Drum(55, 0.6), 0.5).Room(0.35, 0.7);
    public static Sound NewTurnRovuzuTheme() => Phrase(Strings, (62, 0, 0.3), (65, 0.22, 0.3), (64, 0.44, 0.3), (69, 0.66, 1)).Room(0.35, 0.7);
    public static Sound NewTurnDezevezTheme() =>
        Phrase(Strings, (57, 0, 0.4), (64, 0.16, 0.4), (69, 0.32, 0.4), (71, 0.48, 1)).Add(Bell(Frequency(81), 1), 0.5, 0.25).Room(0.4, 0.8);
    /// <summary>
    /// The drums fall on the starts of the first three notes; the long last one at 0.6 stands
    /// alone.
    /// </summary>
    public static Sound NewTurnDudarorTheme() =>
        Horns((55, 0, 0.2), (55, 0.2, 0.2), (59, 0.4, 0.2), (62, 0.6, 0.7)).Add(Drum(95, 0.3)).Add(Drum(95, 0.3), 0.2).Add(Drum(95, 0.3), 0.4).Room(0.3, 0.6);
    public static Sound NewTurnVuveveTheme() =>
        Phrase(Strings, (64, 0, 0.24), (65, 0.14, 0.24), (68, 0.28, 0.24), (71, 0.42, 0.24), (72, 0.56, 1))
            .Add(Drum(120, 0.2), 0, 0.6)
            .Add(Drum(120, 0.2), 0.28, 0.6)
            .Add(Drum(100, 0.3), 0.56, 0.7)
            .Room(0.3, 0.6);

    /// <summary>
    /// The lower horns play an octave beneath the main steps of the tune, at 0, 0.45, 0.9 and 1.35,
    /// and the drums share those times; move them together.
    /// </summary>
    public static Sound WinTheme() =>
        Horns((60, 0, 0.2), (60, 0.22, 0.1), (60, 0.33, 0.1), (64, 0.45, 0.4), (67, 0.9, 0.4), (72, 1.35, 1.5))
            .Add(Horns((48, 0, 0.4), (52, 0.45, 0.4), (55, 0.9, 0.4), (60, 1.35, 1.5)), 0, 0.7)
            .Add(Bell(Frequency(84), 1.4), 1.35, 0.3).Add(Drum(64, 0.5)).Add(Drum(64, 0.5), 0.45).Add(Drum(64, 0.5), 0.9).Add(Drum(55, 0.9), 1.35, 1.3)
            .Room(0.35, 0.9);

    /// <summary>
    /// Loops makes Loudness.Level skip the trimming and the end fades, which would break the seam.
    /// </summary>
    [Loops, Level(0.6)]
    public static Sound FactionsPresentationAmbient()
    {
        // Every tone and every beat fits into the loop a whole number of times; only the air has to be blended.
        const double loop = 7.5;
        double[] chord = [45, 52, 57, 60, 64];
        // Loop takes the 1.5 blended seconds off again, leaving exactly 7.5. The tones added below
        // have that length, so Add does not grow the sound.
        Sound air = Noise(loop + 1.5, 77).BandPass(600, 1.2).Gain(0.5).Loop(1.5);
        for (int i = 0; i < chord.Length; i++)
        {
            // Rounds to whole cycles in the loop: note 52 is about 164.81 hertz, or 1236.1 cycles,
            // and becomes 1236 / 7.5 = 164.8. The beats come to one to five swells a loop.
            double frequency = Math.Round(Frequency(chord[i]) * loop) / loop, beat = (i + 1) / loop;
            air.Add(Sound.From(loop,
                t => (Math.Sin(Math.Tau * frequency * t) + 0.12 * Math.Sin(Math.Tau * (frequency * 2 + 1 / loop) * t))
                    * (0.95 + 0.05 * Math.Sin(Math.Tau * beat * t))), 0, 0.3);
        }
        return air;
    }

    /// <summary>
    /// The lambda is needed because Horn's optional brightness keeps it from fitting Phrase's
    /// two-argument delegate directly.
    /// </summary>
    static Sound Horns(params (double, double, double)[] notes) => Phrase((note, seconds) => Horn(note, seconds), notes);

    /// <summary>
    /// The extra 0.5 seconds lets a note ring on under the next; the octave above enters 8 ms
    /// later.
    /// </summary>
    static Sound Strings(double note, double seconds) => Pluck(note, seconds + 0.5).Add(Pluck(note + 12, seconds + 0.3), 0.008, 0.35);
}
