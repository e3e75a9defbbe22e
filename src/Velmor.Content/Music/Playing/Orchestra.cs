/*
 * Holds one shared Voice for each instrument, and a Voice keeps the notes it has rendered, so
 * pieces that use the same field also share its cache. Sustained instruments hand over the Render
 * method of a Tone, whose Partial function sets the strength of each overtone, often through Body
 * or Peak. Plucked strings go through Plucked, and struck ones take the samples of a synthesised
 * sound directly. Unpitched ones go through Percussion. The numbers after the renderer are level,
 * place and hall. Initialising the class only stores the renderers; a note is computed when
 * Voice.Note first asks for it.
 */
using Velmor.Content.Sounds.Synthesis;

namespace Velmor.Content.Music.Playing;

/// <summary>The instruments of all pieces.</summary>
public static class Orchestra
{
    /// <summary>
    /// Detune is in cents with one entry for each player, so four players sound here, and Width
    /// sets their two halves apart.
    /// </summary>
    public static readonly Voice Strings = new("Strings", new Tone
    {
        Partial = (n, f) => Math.Pow(n, -1.15) * Body(f, 700, 2600),
        Attack = 0.16,
        Release = 0.35,
        Vibrato = 9,
        Detune = [-9, -3, 4, 10],
        Swell = 0.3,
    }.Render, 0.34, -0.1, 0.5, Width: 0.6);
    /// <summary>The same players with short strokes, for figures that drive on.</summary>
    public static readonly Voice Bows = new("Bows", new Tone
    {
        Partial = (n, f) => Math.Pow(n, -1.05) * Body(f, 700, 2600),
        Attack = 0.014,
        Release = 0.08,
        Detune = [-7, 1, 8],
        Swell = 0.2,
    }.Render, 0.6, -0.1, 0.35, Width: 0.5);
    /// <summary>
    /// With no Detune this is a single player. A Vibrato above 8 makes Tone sway the colour along
    /// with the pitch, which 22 does and the 4 of the horns does not.
    /// </summary>
    public static readonly Voice Violin = new("Violin", new Tone
    {
        Partial = (n, f) => Math.Pow(n, -0.95) * Body(f, 900, 3100),
        Attack = 0.055,
        Release = 0.14,
        Vibrato = 22,
        Swell = 0.45,
        Breath = 0.06,
    }.Render, 0.42, -0.3, 0.45);
    public static readonly Voice Cello = new("Cello", new Tone
    {
        Partial = (n, f) => Math.Pow(n, -1.05) * Body(f, 350, 1500),
        Attack = 0.08,
        Release = 0.2,
        Vibrato = 16,
        Swell = 0.4,
        Breath = 0.06,
    }.Render, 0.55, 0.25, 0.4);
    /// <summary>
    /// IsBass puts the notes in their own sum in Passage.Balance, so they get the gain of the tune
    /// and are not turned down to make room for it. It also makes Piece.End give the voice only the
    /// root, an octave lower.
    /// </summary>
    public static readonly Voice Basses = new("Basses", new Tone
    {
        Partial = (n, f) => Math.Pow(n, -1.5),
        Attack = 0.035,
        Release = 0.12,
        Detune = [-4, 4],
    }.Render, 1, 0.1, 0.2, IsBass: true);
    /// <summary>
    /// The strengths ignore frequency and stop after the fourth partial, so low and high notes
    /// share one recipe.
    /// </summary>
    public static readonly Voice Flute = new("Flute", new Tone
    {
        Partial = (n, _) => n switch { 1 => 1, 2 => 0.32, 3 => 0.14, 4 => 0.04, _ => 0 },
        Attack = 0.045,
        Release = 0.09,
        Vibrato = 14,
        Breath = 0.09,
        Swell = 0.3,
    }.Render, 0.42, 0.2, 0.5);
    /// <summary>
    /// Odd partials count fully and even ones by 0.03 * n, so the second has 0.06 and the fourth
    /// 0.12. The divisor halves what lies at 3000 Hz and leaves 1/65 at 6000 Hz.
    /// </summary>
    public static readonly Voice Clarinet = new("Clarinet", new Tone
    {
        Partial = (n, f) => (n % 2 == 1 ? 1 : 0.03 * n) * (0.25 + Peak(f, 1850, 650)) / (1 + Math.Pow(f / 3000, 6)),
        Attack = 0.04,
        Release = 0.08,
        Vibrato = 5,
        Breath = 0.03,
        Swell = 0.35,
    }.Render, 0.42, 0.3, 0.4);
    /// <summary>
    /// The two reeds lie 16 cents apart, which at 440 Hz makes them beat about four times a second.
    /// </summary>
    public static readonly Voice Accordion = new("Accordion", new Tone
    {
        Partial = (n, f) => Math.Pow(n, -0.8) * Body(f, 600, 2000),
        Attack = 0.03,
        Release = 0.06,
        Detune = [-8, 8],
    }.Render, 0.31, -0.1, 0.3, Width: 0.35);
    public static readonly Voice Horns = new("Horns", new Tone
    {
        Partial = (n, f) => Math.Exp(-n * 0.3) * Body(f, 500, 1300),
        Attack = 0.05,
        Release = 0.14,
        Detune = [-4, 5],
        Vibrato = 4,
        Swell = 0.7,
    }.Render, 0.5, 0.35, 0.5, Width: 0.3);
    /// <summary>
    /// Each partial keeps 0.92 of the one before, against 0.74 for the horns and 0.58 for the tuba,
    /// and this makes it the brightest of the three.
    /// </summary>
    public static readonly Voice Trumpet = new("Trumpet", new Tone
    {
        Partial = (n, f) => Math.Exp(-n * 0.08) * Body(f, 1500, 3000),
        Attack = 0.025,
        Release = 0.08,
        Vibrato = 6,
        Swell = 0.55,
    }.Render, 0.36, 0.15, 0.45);
    public static readonly Voice Tuba = new("Tuba", new Tone
    {
        Partial = (n, _) => Math.Exp(-n * 0.55),
        Attack = 0.04,
        Release = 0.1,
        Swell = 0.5,
    }.Render, 0.6, 0.3, 0.25, IsBass: true);
    /// <summary>
    /// The three peaks stay at fixed frequencies while the note moves, as the resonances of a sung
    /// vowel do. The 0.04 keeps partials between them from vanishing.
    /// </summary>
    public static readonly Voice Choir = new("Choir", new Tone
    {
        Partial = (n, f) => Math.Pow(n, -0.6) * (Peak(f, 620, 130) + 0.6 * Peak(f, 1080, 160) + 0.2 * Peak(f, 2700, 300) + 0.04),
        Attack = 0.2,
        Release = 0.4,
        Vibrato = 12,
        Detune = [-12, -4, 5, 11],
    }.Render, 0.2, 0, 0.7, Width: 0.7);

    /// <summary>A double reed of the plains: sharp, nasal and proud.</summary>
    public static readonly Voice Shawm = new("Shawm", new Tone
    {
        Partial = (n, f) => Math.Exp(-n * 0.06) * (0.12 + Peak(f, 1150, 380) + 0.9 * Peak(f, 2900, 700)),
        Attack = 0.03,
        Release = 0.07,
        Vibrato = 11,
        Breath = 0.02,
        Swell = 0.25,
    }.Render, 0.36, 0.2, 0.35);
    /// <summary>A bag with reeds. It never breathes, so notes run into each other, and two of its pipes hold their note all the time.</summary>
    public static readonly Voice Pipes = new("Pipes", new Tone
    {
        Partial = (n, f) => Math.Pow(n, -0.45) * Body(f, 950, 2100),
        Attack = 0.02,
        Release = 0.03,
        Detune = [-3, 4],
    }.Render, 0.3, 0.1, 0.3);
    public static readonly Voice DronePipes = new("DronePipes", new Tone
    {
        Partial = (n, f) => Math.Pow(n, -0.9) * Body(f, 420, 1100),
        Attack = 0.12,
        Release = 0.2,
        Detune = [-5, 0, 4],
    }.Render, 0.3, -0.15, 0.3, Width: 0.4);
    /// <summary>A wide flute of bamboo, half tone and half air.</summary>
    public static readonly Voice Bamboo = new("Bamboo", new Tone
    {
        Partial = (n, _) => n switch { 1 => 1, 2 => 0.08, 3 => 0.2, 5 => 0.05, _ => 0 },
        Attack = 0.09,
        Release = 0.2,
        Vibrato = 30,
        Breath = 0.3,
        Swell = 0.5,
    }.Render, 0.42, -0.2, 0.7);

    /// <summary>
    /// The string rings on past its written length, and for at least half a second: a note of 0.25
    /// s would get 0.4 and so gets 0.5, while one of 1 s gets 1.6.
    /// </summary>
    public static readonly Voice Lute = new("Lute", (pitch, seconds) => Plucked(pitch, Math.Max(0.5, seconds * 1.6), 1.1), 1.15, -0.4, 0.3);
    public static readonly Voice Harp = new("Harp", (pitch, seconds) => Plucked(pitch, Math.Max(1.1, seconds * 2.2), 1.6), 0.95, 0.45, 0.5);
    /// <summary>
    /// The length is ignored here, but Voice still keys its cache by it, so the same pluck is
    /// rendered again for each new length.
    /// </summary>
    public static readonly Voice Pizzicato = new("Pizzicato", (pitch, _) => Plucked(pitch, 0.4, 1.7), 0.8, -0.1, 0.35);
    public static readonly Voice PluckedBass = new("PluckedBass",
        (pitch, seconds) => Plucked(pitch, Math.Max(0.5, seconds), 1.6), 1.2, 0.05, 0.12, IsBass: true);
    public static readonly Voice Dulcimer = new("Dulcimer",
        (pitch, _) => Materials.Struck(Instruments.Frequency(pitch), 0.9, [1, 2.003, 3.01, 4.03, 5.06], 0.58, 1.3).Samples, 0.22, 0.25, 0.45);
    public static readonly Voice MusicBox = new("MusicBox", (pitch, _) => Materials.Glass(Instruments.Frequency(pitch), 1).Samples, 0.24, 0.35, 0.55);
    public static readonly Voice Bells = new("Bells", (pitch, _) => Materials.Bell(Instruments.Frequency(pitch), 1.8).Samples, 0.16, -0.35, 0.6);

    /// <summary>
    /// The added drum stays at 60 whatever the pitch is. This voice is not marked as percussion, so
    /// Voice.Note passes its real pitch on.
    /// </summary>
    public static readonly Voice Timpani = new("Timpani",
        (pitch, _) => Materials.Struck(Instruments.Frequency(pitch), 0.7, [1, 1.5, 1.99, 2.44],
            0.55).Add(Instruments.Drum(60, 0.2), 0, 0.4).Samples, 0.7, 0.3, 0.4, IsBass: true);
    /// <summary>
    /// Percussion does not set IsBass, so unless this drum plays the tune, Balance counts it among
    /// the others and changes its loudness with them.
    /// </summary>
    public static readonly Voice BassDrum = Percussion("BassDrum", () => Instruments.Drum(52, 0.5), 0.95, 0);
    public static readonly Voice HandDrum = Percussion("HandDrum", () => Instruments.Drum(105, 0.22), 0.6, -0.2);
    public static readonly Voice HandDrumRim = Percussion("HandDrumRim", () => Materials.Wood(430, 0.06)
        .Add(Materials.Noise(0.06, 8).BandPass(1800, 1).Shape(Materials.Fade(3)), 0, 0.5), 0.45, -0.2);
    /// <summary>
    /// The filter and the fade come before Add, so they shape only the noise and leave the thud as
    /// it is.
    /// </summary>
    public static readonly Voice Snare = Percussion("Snare", () => Materials.Noise(0.16, 4)
        .BandPass(2600, 0.7)
        .Shape(Materials.Fade(3))
        .Add(Materials.Thud(185, 0.09), 0, 0.6), 1.2, 0.15);
    public static readonly Voice Shaker = Percussion("Shaker", () => Materials.Noise(0.07, 5).HighPass(4500).Shape(Materials.Swell(0.4)), 0.19, 0.4);
    public static readonly Voice Tambourine = Percussion("Tambourine", () => Materials.Metal(3900, 0.09)
        .Add(Materials.Noise(0.1, 6).HighPass(6000).Shape(Materials.Fade(2)), 0, 0.8), 0.13, 0.4);
    public static readonly Voice Anvil = Percussion("Anvil", () => Materials.Metal(880, 0.4), 0.13, -0.4);
    /// <summary>
    /// Tick and Tock sit on opposite sides, and Tock is lower and slightly longer.
    /// </summary>
    public static readonly Voice Tick = Percussion("Tick", () => Materials.Wood(1500, 0.03), 0.62, 0.45);
    public static readonly Voice Tock = Percussion("Tock", () => Materials.Wood(1050, 0.04), 0.75, -0.45);
    public static readonly Voice Cymbal = Percussion("Cymbal", () => Materials.Noise(1.6, 7).HighPass(3800).Shape(Materials.Fade(3.5)), 0.32, 0.2);

    /// <summary>
    /// The renderer drops pitch and length, and Voice.Note fixes both for percussion, so the cache
    /// needs one entry for each take. The sound comes as a function because Voice.Touch changes the
    /// samples in place: each call must give a fresh Sound, or one take would alter another.
    /// </summary>
    static Voice Percussion(string name, Func<Sound> sound, double level, double place) =>
        new(name, (_, _) => sound().Samples, level, place, 0.3, IsPercussion: true);

    /// <summary>
    /// Brings each string to a peak of 0.8, so that the levels of the plucked voices mean the same
    /// at any pitch or softness.
    /// </summary>
    static float[] Plucked(double pitch, double seconds, double softness)
    {
        Sound sound = Instruments.Pluck(pitch, seconds, softness);
        // Max throws on an empty array, so the length must give at least one sample; the callers
        // ask for 0.4 s or more.
        double loudest = sound.Samples.Max(Math.Abs);
        // The floor of 0.05 limits the gain to 16 and avoids a division by zero: a peak of 0.01 is
        // raised to 0.16, not to 0.8.
        return sound.Gain(0.8 / Math.Max(0.05, loudest)).Samples;
    }

    // The wooden or brass body of an instrument favours two regions whatever the note is.
    static double Body(double frequency, double low, double high) => 0.35 + Peak(frequency, low, low * 0.5) + 0.7 * Peak(frequency, high, high * 0.35);

    /// <summary>
    /// Gives 1 at the centre, 0.5 one width away and 0.2 two widths away. It never reaches zero, so
    /// peaks can be added without leaving gaps.
    /// </summary>
    static double Peak(double frequency, double centre, double width) => 1 / (1 + Math.Pow((frequency - centre) / width, 2));
}
