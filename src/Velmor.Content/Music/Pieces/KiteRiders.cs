/*
 * Composes a travelling theme and a faster-driven battle piece in bars of seven units, from three
 * tunes and a row of chords without one. Each method is a single chain in which Then sets the next
 * section and the calls behind it choose the players and their patterns, until End gives the last
 * chord. The fields are common to both, so a change to a tune has to suit the lute and shawm of
 * Theme as well as the clarinet and violin of Battle.
 */
using Velmor.Content.Music.Playing;
using static Velmor.Content.Music.Playing.Orchestra;

namespace Velmor.Content.Music.Pieces;

/// <summary>Varuza: traders of the wheat plains who steer by kites. Seven quick beats, two, two and three.</summary>
public static class KiteRiders
{
    /// <summary>
    /// The seven units fall into groups of 2, 2 and 3: "d5:2 f#:2 a b a" is 2 + 2 + (1+1+1), and
    /// "b:4 g:3" joins the first two groups. Patterns such as "x.x.x.." strike where the groups
    /// begin, on units 1, 3 and 5. A bar split another way, say 3+2+2, would still pass the length
    /// check but pull against the drums.
    /// </summary>
    static readonly Section Wind = new(7, "D C D G | D C G D",
        "d5:2 f#:2 a b a | g:2 e:2 c e g | f#:2 a:2 d6 c b5 | b:4 g:3 | a:2 f#:2 d e f# | e:2 g:2 c6 b5 g | b:2 g:2 d e g | f#:2 a:2 d:3");
    /// <summary>
    /// Plain is a section here and Plain() a method of sections, so Plain.Plain() in Battle is the
    /// plain variant of this tune, while Wind.Plain() has nothing to do with this field. In bar
    /// three "e d c" follows c6 and stays up there, at 88, 86 and 84, until a5 brings the tune
    /// down.
    /// </summary>
    static readonly Section Plain = new(7, "Am G Am D | G D C D",
        "c6:2 a5:2 e a c6 | b5:2 g:2 d g b | a:2 c6:2 e d c | a5:4 f#:3 | b:2 d6:2 b5 a g | f#:2 a:2 f# e d | e:2 g:2 e d c | d:7");
    /// <summary>
    /// Bars four and eight are written alike, "e:4 c#:3", yet sound an octave apart. Bar four is
    /// still in octave 5 and gives 76 and 73; bar eight follows a c#6 and gives 88 and 85. Copying
    /// or moving a bar can thus change its pitch unless its first note names the octave. Both close
    /// on A, which is written twice at the end because it lasts two bars.
    /// </summary>
    static readonly Section Harvest = new(7, "Bm G D A | Bm G A A",
        "f#5:2 b:2 c#6 b5 a | g:2 d:2 b:3 | a:2 f#:2 d e f# | e:4 c#:3 | f#:2 b:2 d6 c# b5 | g:2 b:2 d6:3 | c#:2 a5:2 e a c#6 | e:4 c#:3");
    /// <summary>
    /// Chords alone, for the breathing spaces between tunes; neither piece asks for a melody over
    /// them. The row ends on two bars of D, the chord on which Wind begins, so the opening of Theme
    /// passes into the first tune without a break in harmony.
    /// </summary>
    static readonly Section Sky = new(7, "D C G D | Am G D D");

    /// <summary>
    /// Patterns are seven characters long, one for each unit. As seven is odd, an alternating
    /// "x.o.x.o" ends on a stroke that stands right beside the first one of the next bar. Up also
    /// takes negative steps: Plain.Up(-4) brings A minor down to F minor, and Plain.Up(5) lifts it
    /// to D minor. Wind comes three times running at the end, adorned, as written and plain, and
    /// its last chord is the D (50, 54, 57) that End holds. Seventeen sections make 136 bars before
    /// it.
    /// </summary>
    public static Piece Theme() => new Piece(0.166)
        .Then(Sky, -5).Strum(Lute, "x.o.x.o", 0.5)
        .Then(Wind, -3).Melody(Lute, 1).Beat(HandDrum, "x.o.x..", 0.6).Strum(Lute, "x...x..", 0.4)
        .Then(Wind.Adorned(), -1).Melody(Lute, 1).Strum(Lute, "x.o.x.o", 0.4).Beat(HandDrum, "x.o.x.o", 0.8)
            .Beat(Tambourine, "..x...x").Figure(PluckedBass, "1...1..", 0.6, -12)
        .Then(Plain).Melody(Shawm, 0.9).Strum(Lute, "x.o.xoo", 0.5).Beat(HandDrum, "x.o.x.o", 0.8).Figure(PluckedBass, "1.1.3..", 0.6, -12)
        .Then(Harvest, 1).Melody(Shawm, 0.9).Second(Lute, 0.7).Strum(Lute, "x.x.xoo", 0.5)
            .Beat(HandDrum, "x.oxx.o", 0.8).Figure(PluckedBass, "1.1.3..", 0.6, -12)
        .Then(Harvest.Adorned(), 0).Melody(Lute, 1).Strum(Lute, "x...x..", 0.4, 12).Figure(PluckedBass, "1...3..", 0.6, -12).Beat(Shaker, "xoxoxox")
        .Then(Sky, -6).Strum(Lute, "x......", 0.5)
        .Then(Plain.Up(-4), -3).Melody(Lute, 1).Figure(PluckedBass, "1...1..", 0.7, -12).Beat(HandDrum, "x...o..", 0.6)
        .Then(Wind.Up(5), 1).Melody(Shawm, 0.9, -12).Strum(Lute, "x.o.xoo", 0.5).Beat(HandDrum, "x.oxx.o", 0.8)
            .Beat(Shaker, "xoxoxox").Figure(PluckedBass, "1.1.3..", 0.6, -12)
        .Then(Plain.Up(5), 2).Melody(Shawm, 0.9, -12).Melody(Lute, 0.8).Strum(Lute, "x.x.xoo", 0.5)
            .Beat(HandDrum, "x.oxx.o", 0.8).Beat(Tambourine, "..x...x").Figure(PluckedBass, "1.1.3..", 0.6, -12)
        .Then(Harvest.Plain(), -3).Melody(Shawm, 0.6, -12).Strum(Lute, "x...o..", 0.5)
        .Then(Plain.Adorned(), -1).Melody(Lute, 1).Strum(Lute, "x.o.x.o", 0.4).Beat(HandDrum, "x.o.x.o", 0.7).Figure(PluckedBass, "1.1.3..", 0.6, -12)
        .Then(Harvest.Up(-5), 1).Melody(Shawm, 0.9).Strum(Lute, "x.o.xoo", 0.5).Beat(HandDrum, "x.o.x.o", 0.8).Figure(PluckedBass, "1.1.3..", 0.6, -12)
        .Then(Sky.Up(5), -4).Strum(Lute, "x.o.xoo", 0.6).Beat(HandDrum, "x...o..", 0.5)
        .Then(Wind.Adorned(), 2).Melody(Lute, 1).Second(Shawm, 0.6).Strum(Lute, "x.o.xoo", 0.5)
            .Beat(HandDrum, "x.oxx.o", 0.9).Figure(PluckedBass, "1.1.3..", 0.7, -12)
        .Then(Wind, 3).Melody(Shawm, 0.9).Melody(Lute, 1).Strum(Lute, "x.x.xoo", 0.5).Beat(HandDrum, "x.oxx.o", 0.9)
            .Beat(Tambourine, "..x...x").Figure(PluckedBass, "1.1.3..", 0.7, -12)
        .Then(Wind.Plain(), -4).Melody(Lute, 1).Strum(Lute, "x......", 0.4)
        .End("D", -5, Lute, PluckedBass);

    /// <summary>Lutes, a shawm-like clarinet and riders' drums, always a step too fast.</summary>
    public static Piece Battle() => new Piece(0.148)
        .Then(Plain, 2).Accent(BassDrum).Beat(BassDrum, "x.x.x..", 1).Beat(HandDrum, ".x.x.xx", 1)
            .Figure(Lute, "1.1.135", 0.8).Figure(Basses, "1.1.1..", 0.9, -12, 0.6).Melody(Clarinet, 1)
        .Then(Wind, 1).Beat(HandDrum, "x.xxx.x", 1.1).Beat(Tambourine, "..x...x", 1.2)
            .Figure(PluckedBass, "1.1.1..", 0.9, -12).Melody(Lute, 1).Melody(Clarinet, 0.7)
        .Then(Wind.Adorned(), 1).Beat(HandDrum, "x.xxx.x", 1.1).Beat(BassDrum, "x.x.x..", 0.9).Figure(Lute, "1313135", 0.7)
            .Figure(Basses, "1.1.1..", 0.9, -12, 0.6).Melody(Violin, 1).Second(Clarinet, 0.7)
        .Then(Sky, -5).Beat(HandDrum, "x.x.x..", 1).Beat(HandDrumRim, ".o.o.xx", 1).Figure(Lute, "1......", 0.8).Fill(HandDrum, "x.x.xxx", 1)
        .Then(Harvest, 1).Beat(HandDrum, "x.xxx.x", 1.1).Figure(Accordion, "1.1.1.1", 0.7, 12, 0.5).Melody(Clarinet, 1).Figure(PluckedBass, "1.1.3..", 0.9, -12)
        .Then(Harvest.Adorned(), 2).Beat(HandDrum, "x.xxx.x", 1.1).Beat(BassDrum, "x.x.x..", 1).Figure(Lute, "1313135", 0.7)
            .Melody(Violin, 1).Melody(Clarinet, 0.8).Figure(Basses, "1.1.1.1", 0.9, -12, 0.6)
        .Then(Plain.Plain(), -3).Beat(BassDrum, "x......", 1).Melody(Cello, 1, -12).Figure(Lute, "1.3.535", 0.7).Figure(Basses, "1...1..", 0.8, -12)
        .Then(Wind.Up(2), 2).Beat(HandDrum, "x.xxx.x", 1.1).Beat(Tambourine, "..x...x", 1.2).Figure(Lute, "1.1.135", 0.8)
            .Melody(Clarinet, 1).Melody(Lute, 0.9).Figure(PluckedBass, "1.1.1..", 0.9, -12)
        .Then(Plain.Up(2), 1).Beat(HandDrum, "x.xxx.x", 1.1).Beat(Shaker, "xoxoxox", 1.2).Figure(Accordion, "1.1.1.1", 0.6, 12, 0.5)
            .Melody(Violin, 1).Second(Lute, 0.8).Figure(Basses, "1.1.1..", 0.9, -12, 0.6)
        .Then(Sky.Up(2), -4).Beat(BassDrum, "x.x.x..", 1).Beat(HandDrumRim, ".x.x.xx", 1).Figure(Lute, "1.1.135", 0.8).Figure(PluckedBass, "1......", 0.9, -12)
        .Then(Plain.Adorned(), 1).Beat(HandDrum, "x.xxx.x", 1.1).Figure(Lute, "1313135", 0.7)
            .Melody(Clarinet, 1).Second(Violin, 0.8).Figure(Basses, "1.1.1..", 0.9, -12, 0.6)
        .Then(Harvest, 0).Beat(HandDrum, "x.x.x.x", 1).Figure(Pizzicato, "1.3.535", 0.8).Melody(Clarinet, 1).Figure(PluckedBass, "1.1.3..", 0.9, -12)
        .Then(Wind, 3).Accent(Cymbal).Beat(HandDrum, "x.xxx.x", 1.1).Beat(BassDrum, "x.x.x..", 1).Beat(Tambourine, "..x...x", 1.2)
            .Figure(Lute, "1313135", 0.8).Melody(Violin, 1, 12).Melody(Clarinet, 1).Figure(Basses, "1.1.1..", 0.9, -12, 0.6)
        .End("D", 1, Lute, Accordion, Basses, BassDrum);
}
