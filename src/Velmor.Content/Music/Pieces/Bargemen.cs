/*
 * Composes the calm theme and the battle piece of Rovuzu from the same four sections. Each Then
 * opens a pass over a section, and the calls up to the next Then add the instruments for that
 * pass; the order of the chain is the order of playing, and End closes on Em. Theme uses
 * Haul.Plain() and Haul.Adorned() before the bare Haul, so these variants must leave the shared
 * field as it was.
 */
using Velmor.Content.Music.Playing;
using static Velmor.Content.Music.Playing.Orchestra;

namespace Velmor.Content.Music.Pieces;

/// <summary>Rovuzu: broad rivers, heavy barges and songs that help with hauling.</summary>
public static class Bargemen
{
    /// <summary>
    /// A note is name, octave, colon and length; a missing length counts 1 and a missing octave
    /// keeps the last one. So "e4:2 g:2 b:3 a" is 2 + 2 + 3 + 1 = 8, one full bar. There is one
    /// chord to each bar of melody, though "|" parts the chords only after four.
    /// </summary>
    static readonly Section Haul = new(8, "Em D C Bm | Em G Am B7",
        "e4:2 g:2 b:3 a | a:2 f#:2 d:4 | e:2 g:2 c5:3 b4 | b:4 f#:4 | g:2 b:2 e5:3 d | d:2 b4:2 g:4 | c5:2 b4:2 a:2 c5:2 | b4:8");
    /// <summary>
    /// A dot in the melody is a rest and must be counted too: "g:6 .:2" fills the bar of 8. The
    /// tune begins on G but ends on Em, the home chord of both pieces.
    /// </summary>
    static readonly Section River = new(8, "G D Am Em | C G Am Em",
        "d5:3 b4 g:4 | a:3 b a:4 | c5:3 b4 a:2 e:2 | g:6 .:2 | e5:3 d c:4 | d:3 c b4:4 | a:2 c5:2 b4:2 a:2 | e:8");
    /// <summary>
    /// The g# in bar 4 is the third of the E chord below it and leads to Am in bar 5; change chord
    /// and note together.
    /// </summary>
    static readonly Section Fog = new(8, "Am G F E | Am C G Em",
        "a4:3 b c5:4 | b4:3 c5 d:4 | c:2 a4:2 f:4 | e:4 g#:4 | a:3 b c5:2 e:2 | g:4 e:4 | d:2 b4:2 g:4 | e:8");
    /// <summary>
    /// Chords without a tune: passes over it use only pads, figures and beats, since there is no
    /// melody to play.
    /// </summary>
    static readonly Section Water = new(8, "Em C G D | Em C Am B7");

    /// <summary>
    /// Opens and closes on Haul.Plain() with few instruments, and grows fuller between. Patterns of
    /// eight characters give one step to each unit of the bar.
    /// </summary>
    public static Piece Theme() => new Piece(0.3)
        .Then(Haul.Plain(), -4).Melody(Choir, 1, -12).Figure(Basses, "1", 0.6, -12).Beat(HandDrum, "x.......", 0.7)
        .Then(Haul.Adorned()).Melody(Accordion, 1).Figure(Accordion, "..3...3.", 0.5, 0, 0.7)
            .Beat(HandDrum, "x...x...", 0.8).Figure(Basses, "1...3...", 0.8, -12, 0.9)
        .Then(River, 1).Melody(Accordion, 1).Figure(Accordion, "..3...3.", 0.5, 0, 0.7)
            .Beat(HandDrum, "x...x...", 0.7).Figure(Basses, "1...3...", 0.8, -12, 0.9)
        .Then(Fog, -3).Melody(Horns, 0.9, -12).Pad(Choir, 0.4, -12).Figure(Basses, "1", 0.6, -12)
        .Then(Water, -6).Pad(Accordion, 0.4, -12).Figure(Basses, "1.......", 0.6, -12, 6)
        .Then(Haul, 2).Melody(Choir, 1).Melody(Horns, 0.8, -12).Beat(HandDrum, "x...x..o", 0.9)
            .Beat(BassDrum, "x.......", 0.6).Figure(Basses, "1...1...", 0.8, -12, 0.9).Accent(Bells, 0.6)
        .Then(River.Up(-5), 0).Melody(Accordion, 0.9).Second(Accordion, 0.6)
            .Figure(Accordion, "..3...3.", 0.5, 0, 0.7).Figure(Basses, "1...3...", 0.8, -12, 0.9)
        .Then(River.Adorned(), 2).Melody(Accordion, 1).Second(Horns, 0.6, -12).Pad(Choir, 0.4, -12)
            .Beat(HandDrum, "x...x..o", 0.8).Figure(Basses, "1...3...", 0.9, -12, 0.9)
        .Then(Haul.Plain(), -4).Melody(Accordion, 1, -12).Figure(Basses, "1", 0.6, -12)
        .End("Em", -5, Accordion, Basses);

    /// <summary>Low brass, accordion and the choir of the haulers: one long pull after another.</summary>
    public static Piece Battle() => new Piece(0.176)
        .Then(Haul, 2).Accent(BassDrum).Figure(Tuba, "1..1..1.", 0.9, -12, 0.7).Beat(BassDrum, "x..x..x.", 1)
            .Figure(Accordion, "1.11.11.", 0.7, 12, 0.5).Melody(Horns, 1)
        .Then(River, 0).Figure(Accordion, "1.31.31.", 0.8, 12, 0.5).Beat(BassDrum, "x...x...", 0.9).Beat(HandDrumRim, "..x...x.", 1)
            .Melody(Cello, 1).Second(Horns, 0.7).Figure(Tuba, "1...3...", 0.9, -12, 0.7)
        .Then(Haul.Adorned(), 1).Figure(Basses, "11.11.11", 0.9, -12, 0.6).Beat(BassDrum, "x..x..x.", 1)
            .Beat(Anvil, "......x.", 0.9).Melody(Horns, 1).Pad(Choir, 0.8)
        .Then(Fog, -3).Pad(Choir, 0.7).Beat(Timpani, "x.....oo", 0.9, -12).Melody(Cello, 1).Figure(Basses, "1...1...", 0.7, -12)
        .Then(Fog.Adorned(), 1).Figure(Basses, "1.111.11", 0.9, -12, 0.6).Beat(BassDrum, "x..x..x.", 1)
            .Melody(Accordion, 1).Melody(Horns, 0.9).Fill(Timpani, "o.o.xxxx")
        .Then(Haul.Up(2), 2).Accent(Cymbal).Figure(Tuba, "1..1..1.", 0.9, -12, 0.7).Beat(BassDrum, "x..x..x.", 1)
            .Beat(Anvil, "..x...x.", 0.9).Melody(Horns, 1).Second(Accordion, 0.8).Pad(Choir, 0.6)
        .Then(Water, -5).Beat(BassDrum, "x.......", 1).Beat(HandDrumRim, "...x..x.", 1)
            .Figure(Accordion, "1", 0.5, 12).Figure(Basses, "1..1....", 0.8, -12, 0.7)
        .Then(River.Adorned(), 1).Beat(BassDrum, "x...x...", 1).Beat(HandDrumRim, "..x...xo", 1).Figure(Accordion, "1.31.31.", 0.7, 12, 0.5)
            .Melody(Horns, 1).Melody(Cello, 0.8).Figure(Tuba, "1...3...", 0.9, -12, 0.7)
        .Then(Haul, 3).Accent(Cymbal).Figure(Basses, "11.11.11", 0.9, -12, 0.6).Figure(Tuba, "1..1..1.", 0.8, -12, 0.7)
            .Beat(BassDrum, "x..x..x.", 1).Beat(Anvil, "..x...x.", 0.9).Melody(Horns, 1).Melody(Accordion, 0.9, 12).Pad(Choir, 0.7)
        .End("Em", 1, Horns, Choir, Tuba, BassDrum);
}
