/*
 * Composes the short sounds of the interface, mostly a dry knock of wood or metal with a quieter
 * layer just behind it. Pitches are given directly, except for bells, whose note numbers go
 * through Frequency first. Gain is the shared recipe for receiving something, and Hum makes the
 * lamp's loop from a formula. The class level is that of a click; hovering, confirming and looping
 * sounds set their own.
 */
using Velmor.Content.Sounds.Synthesis;
using static Velmor.Content.Sounds.Synthesis.Instruments;
using static Velmor.Content.Sounds.Synthesis.Materials;

namespace Velmor.Content.Sounds.Effects;

/// <summary>Buttons, switches and belts: small wooden and brass things under a finger.</summary>
[Level(LevelAttribute.Click)]
public static class InterfaceSounds
{
    /// <summary>
    /// At 0.004 seconds the coin can't be heard as a second sound; it only brightens the knock.
    /// </summary>
    public static Sound MenuClick() => Wood(720).Add(Coin(2500, 0.06), 0.004, 0.25);
    /// <summary>
    /// About twice as high as the click and only 0.035 seconds long, so passing over a button stays
    /// lighter than pressing it.
    /// </summary>
    [Level(LevelAttribute.Hover)] public static Sound MenuHoverOverMenu() => Wood(1450, 0.035);
    public static Sound MenuHotSeatButton() => Wood(560).Add(Wood(840), 0.07).Add(Metal(1250, 0.15), 0.07, 0.3);
    public static Sound ExitButton() => Wood(620).Add(Wood(410, 0.14), 0.08);
    public static Sound CommonBgGreenButton() => Wood(500, 0.1).Add(Glass(1318, 0.22), 0.012, 0.35);
    public static Sound CommonCheckBoxV1() => Wood(1050, 0.04).Add(Metal(2100, 0.05), 0.01, 0.3);
    /// <summary>
    /// Rises from 830 to 1240, while the next one falls from 1240 to 820, so the two form a pair.
    /// </summary>
    public static Sound CommonCheckBoxV2() => Wood(830, 0.05).Add(Wood(1240, 0.03), 0.035, 0.6);
    public static Sound CommonCheckBoxV3() => Wood(1240, 0.04).Add(Wood(820, 0.04), 0.035, 0.6);
    public static Sound GuiChatButton() => Drop(720, 0.07).Add(Paper(0.09, 5, 2500, 4000, 0.05), 0.005, 0.6);
    /// <summary>
    /// Three knocks going up; the next method plays the same pitches going down.
    /// </summary>
    public static Sound GuiShowMapMarkers() => Wood(900, 0.04).Add(Wood(1100, 0.04), 0.05).Add(Wood(1350, 0.04), 0.1);
    public static Sound GuiShowHideMapMarkers() => Wood(1350, 0.04).Add(Wood(1100, 0.04), 0.05).Add(Wood(900, 0.04), 0.1);
    public static Sound GuiUpperBeltClick() => Metal(880, 0.11).Add(Wood(430, 0.06), 0, 0.9);
    [Level(LevelAttribute.Hover)] public static Sound GuiUpperBeltHover() => Metal(1900, 0.04);
    /// <summary>
    /// The knock at 0.3 falls just before the cogs stop at 0.32 and sounds like the belt reaching
    /// its end.
    /// </summary>
    public static Sound GuiUpperBeltRoll() => Cogs(0.32, 26, 1).Add(Wood(420, 0.08), 0.3);
    public static Sound GuiOjectivesComplitedClick() =>
        Paper(0.14, 9, peak: 0.05).Add(Bell(Frequency(79), 0.5), 0.04, 0.5).Add(Bell(Frequency(84), 0.6), 0.13, 0.5);
    [Level(LevelAttribute.Confirmation)] public static Sound EndOfTurnButtonClick() =>
        Thud(110, 0.14).Add(Metal(520, 0.3), 0.01, 0.6).Add(Cogs(0.18, 30, 0), 0.09, 0.5);
    [Level(LevelAttribute.Hover)] public static Sound EndOfTurnHover() => Metal(1350, 0.07);
    /// <summary>
    /// The length has to suit the pitch and the beat. Two seconds hold 440 waves of the base tone,
    /// 881 of the one at 440.5, 1320 of the third and one beat of 0.5, all whole numbers. With one
    /// second the second tone would end half way through a wave and the seam would click.
    /// </summary>
    [Loops, Level(0.5)] public static Sound EndOfTurnBulbLoop() => Hum(2, 220, 0.5);
    /// <summary>Goes on while somebody thinks about a place: air without a note, soft and never against the music.</summary>
    [Loops, Level(LevelAttribute.Hover)] public static Sound GlowLoop() => Noise(7, 31).BandPass(1500, 3).Add(Noise(7, 32).BandPass(3100, 5), 0, 0.5).Loop(1);
    /// <summary>
    /// Strikes one note twice; the version that fades out drops to a lower second note and is
    /// shaped to die away.
    /// </summary>
    [Level(LevelAttribute.Confirmation)] public static Sound Alert() => Bell(Frequency(76), 0.5).Add(Bell(Frequency(76), 0.7), 0.16);
    [Level(LevelAttribute.Confirmation)] public static Sound AlertFadeOut() => Bell(Frequency(76), 0.5).Add(Bell(Frequency(71), 0.8), 0.14).Shape(Fade(1.2));
    [Level(LevelAttribute.Confirmation)] public static Sound GameInfooIntro() =>
        Whoosh(0.35, 4).Add(Bell(Frequency(72), 0.7), 0.2, 0.7).Add(Bell(Frequency(79), 0.9), 0.3, 0.6);
    /// <summary>
    /// The four variants differ in their pair of notes, and the second note is the higher one in
    /// all of them.
    /// </summary>
    [Level(LevelAttribute.Confirmation)] public static Sound YouGainInfoV1() => Gain(72, 76);
    [Level(LevelAttribute.Confirmation)] public static Sound YouGainInfoV2() => Gain(74, 79);
    [Level(LevelAttribute.Confirmation)] public static Sound YouGainInfoV3() => Gain(76, 81);
    /// <summary>
    /// The third bell enters at 0.18, twice the 0.09 between the bells in Gain, so the three notes
    /// keep an even pace.
    /// </summary>
    [Level(LevelAttribute.Confirmation)] public static Sound YouGainInfoV4() => Gain(72, 79).Add(Bell(Frequency(84), 0.7), 0.18, 0.5);

    /// <summary>
    /// Takes note numbers, not frequencies. The second bell rings longer than the first, and a
    /// faint coin at a quarter of its strength lies under the start.
    /// </summary>
    static Sound Gain(double first, double second) => Bell(Frequency(first), 0.4).Add(Bell(Frequency(second), 0.7), 0.09).Add(Coin(), 0.02, 0.25);

    // A lamp that glows: whole waves and whole beats in two seconds, so that it goes round without a seam.
    static Sound Hum(double seconds, double pitch, double beat) =>
        Sound.From(seconds,
            t => (Math.Sin(Math.Tau * pitch * t) + 0.5 * Math.Sin(Math.Tau * (pitch * 2 + 0.5) * t) + 0.25 * Math.Sin(Math.Tau * pitch * 3 * t))
                * (0.9 + 0.1 * Math.Sin(Math.Tau * beat * t)));
}
